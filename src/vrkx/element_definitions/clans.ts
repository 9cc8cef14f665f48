/*
 * Declares the tiles of the clan screens as plain data: an element's name leads to its renderer
 * and, where needed, to a touch handler, a data resolver and the data to draw. Elements work
 * together through shared strings. The name box and its length counter carry the same
 * textLengthGroup, and texts are tied to one another by fontGroup. In a resolver's dataRequired
 * the key is the place to fill and the value is what to read, for the account that account_idRef
 * names.
 */
import type { ElementTable } from '../../core/tilex/layout_types.ts'

/** Name and tag are typed in as they are: no keyboard knows better. */
const textBox = { autocomplete: false, outline: false, defaultText: ' ' }

/**
 * Spread first into clanCancelButton and wideButton, so whatever an element states after it wins.
 * Their fontGroup is also that of textBoxHint; renaming it here alone would part the buttons from
 * the hint.
 */
const buttonLine = { styleClass: 'clanButtonEnabled font1', fontEm: 2.5, fontGroup: 'clanButtons' }

/**
 * The satisfies at the end checks the table but keeps its exact keys in the type. The limits 70
 * and 5 stand once as max and again in the captions 2-70 and 2-5, so change both together. In
 * clanHomePageTitleInfo, clanPosition and clanDays are named by the resolver, by the html and as
 * empty starting values; a rename has to reach all three. Only clanHomePageTitle also asks for
 * context.player_clan_id, which the shorter clanHomePageTitleName does not.
 */
export const clanElements = {
  clanNameTextBox: {
    renderer: 'TextBox',
    layout: { marginBottom: 20 },
    data: {
      ...textBox,
      validation: { regex: '.+' },
      max: 70,
      multiline: true,
      rows: 5,
      fontScale: 0.3,
      lengthLabel: '::label_characters_remaining',
      textLengthGroup: 'clan_name_length',
    },
  },
  clanTagTextbox: {
    renderer: 'TextBox',
    data: { ...textBox, validation: { regex: '[a-zA-Z0-9_\\r\\n\\[\\]-]+' }, max: 5, fontScale: 0.5 },
  },
  clanTextBoxTitle: {
    renderer: 'Text',
    layout: { marginBottom: 0 },
    data: { text: '::button_label_clan_name', textAlign: 'left', styleClass: 'font1 color2', fontEm: 3 },
  },
  clanTextLengthCounter: {
    renderer: 'Text',
    touchHandler: 'TextBoxLengthController',
    layout: { marginBottom: 0 },
    data: {
      text: '::label_length 2-70',
      textAlign: 'right',
      styleClass: 'font2 color3',
      fontEm: 1.7,
      fontGroup: 'clanTextLengths',
      textLengthGroup: 'clan_name_length',
    },
  },
  clanTextHint: {
    renderer: 'Html',
    layout: { marginBottom: 15 },
    data: { html: '::label_use_latin_characters', styleClass: 'font2 color3', fontEm: 1.7 },
  },
  clanTagTitle: {
    renderer: 'Text',
    data: { text: '::label_tag', textAlign: 'left', styleClass: 'font1 color2', fontEm: 3 },
  },
  clanTagCounter: {
    renderer: 'Text',
    data: {
      text: '::label_length 2-5',
      textAlign: 'right',
      styleClass: 'font2 color3',
      fontEm: 1.7,
      fontGroup: 'clanTextLengths',
    },
  },
  clanCancelButton: {
    renderer: 'Text',
    touchHandler: 'Button',
    data: {
      ...buttonLine,
      text: '::button_cancel_changes',
      target: 'maincontent',
      targetLayout: 'clan_Test',
      addPageToNavHistory: false,
    },
  },
  wideButton: {
    renderer: 'Text',
    touchHandler: 'Button',
    data: { ...buttonLine, text: '', target: 'maincontent', targetLayout: 'clanCommander' },
  },

  clanPageTitles: {
    renderer: 'Text',
    data: { text: '::button_edit_clan_data', styleClass: 'font1 color2', fontEm: 3.2 },
  },
  clanHomePageTitle: {
    renderer: 'SimpleComposite',
    dataResolver: {
      resolver: 'PlayerClan',
      account_idRef: 'loggedInId',
      dataRequired: {
        'components.clanName.clanTag': 'clan.tag',
        'components.clanName.clanName': 'clan.name',
        'components.clanPosition.text': 'RoleDisplayName',
        'components.clanDays.text': 'DaysInClan',
        'context.player_clan_id': 'clan_id',
      },
    },
    data: { compositeId: 'clanHomeTitle' },
  },
  clanHomePageTitleName: {
    renderer: 'SimpleComposite',
    dataResolver: {
      resolver: 'PlayerClan',
      account_idRef: 'loggedInId',
      dataRequired: {
        'components.clanName.clanTag': 'clan.tag',
        'components.clanName.clanName': 'clan.name',
      },
    },
    data: { compositeId: 'clanHomeTitle2' },
  },
  clanHomePageTitleInfo: {
    renderer: 'HtmlTemplate',
    dataResolver: {
      resolver: 'PlayerClan',
      account_idRef: 'loggedInId',
      dataRequired: { clanPosition: 'RoleDisplayName', clanDays: 'DaysInClan' },
    },
    data: {
      html:
        '<div><span class="color3">{{locstr.::button_position}}</span>' +
        ' <span class="color2">{{data.clanPosition}}</span></div>' +
        '<div><span class="color3">{{locstr.::label_days_in_clan}}</span>' +
        ' <span class="color2">{{data.clanDays}}</span></div>',
      clanPosition: '',
      clanDays: '',
      styleClass: 'font2 center',
      fontEm: 1.7,
    },
  },
  clanMemberItem: { renderer: 'Accordion', data: {} },
  textBoxHint: {
    renderer: 'HtmlTemplate',
    data: {
      html: '<div>{{locstr.::label_search_hint}}</div>',
      styleClass: 'font2 color3',
      fontGroup: 'clanButtons',
    },
  },
} satisfies ElementTable
