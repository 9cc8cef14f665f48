/*
 * Describes two form pages as plain data: one founds a clan, the other renames it. Each page pairs
 * sizes with elements on an eight-column grid, so the tag row holds widths 2, 3, 1 and 2, the last
 * two coming from the shared hints. The boxes send their values under the groups clan_name and
 * clan_tag, and the submit button listens to those same two names and passes them on as name and
 * tag, so a group must be renamed in the boxes and the button together. Both submit buttons ask
 * for confirmation first. The founding form starts without a clan record, while the rename form
 * fills its boxes from one.
 */
import { type SizedElement, tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutTable } from '../../core/tilex/layout_types.ts'
import { horizon } from './app.ts'
import { clanHeader, clanTitle, confirmation } from './clan_parts.ts'

/** A button that works while name and tag, as the boxes send them, are valid. */
const submitButton = {
  enabledIf: [{ enabled: true }],
  enabledStyle: 'clanButtonEnabled',
  disabledStyle: 'clanButtonDisabled',
  editorValueGroups: ['clan_name', 'clan_tag'],
  editorData: { clan_name: 'name', clan_tag: 'tag' },
  target: 'maincontent',
  targetLayout: 'clanop_test',
}

/**
 * Shared by the name box, the tag box and the submit button of the rename form, which all refer to
 * this one object. The saveTo name is half of a contract: the boxes read data.clan_info.name and
 * data.clan_info.tag, and the button takes data.clan_info as the original data, so a new name here
 * must also go into those three paths. The id comes from context.player_clan_id, which
 * buttonsByRole in clan_members.ts fills from the player's own clan_id. The founding form has no
 * use for this, and its boxes carry an updateContext path instead of a valueRef.
 */
const clanResolver = { resolver: 'ClanInfo', clan_idRef: 'context.player_clan_id', saveTo: 'clan_info' }

/** To the right of the tag's box and below it. */
const tagHints: SizedElement[] = [
  [[1, 1.04], 'pageSpacer'],
  [[2, 1.04], 'clanTagCounter'],
  [[8, 0.15], 'pageSpacer'],
  [[8, '#'], 'clanTextHint'],
]

/** The forms that found and rename a clan. */
export const clanForms = {
  clanCreate: {
    default: {
      background: horizon,
      childStyleClass: '',
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 8, borderSize: 2, tileAspectRatio: 1, sideGutters: true }, [
        [[8, 2], clanHeader],
        [
          [4, 0.8],
          {
            renderer: 'Text',
            data: { text: '::label_gold_available', textAlign: 'left', styleClass: 'font1 color2', fontEm: 1.7 },
          },
        ],
        [
          [4, 0.8],
          {
            renderer: 'PlayerMoney',
            dataResolver: { resolver: 'PlayerStat', account_idRef: 'loggedInId', playerDataRequired: { gold: 'gold' } },
            data: { textAlign: 'right', fontEm: 1.7 },
          },
        ],
        [[8, 0.5], 'pageDottedGreyLine'],
        [[8, 1.2], clanTitle('::button_label_create_clan')],
        [[4, 1.04], 'clanTextBoxTitle'],
        [[4, 1.04], 'clanTextLengthCounter'],
        [
          [8, 1.8],
          {
            elementDef: 'clanNameTextBox',
            data: { updateContext: 'createClan.clanName', valueGroup: 'clan_name' },
          },
        ],
        [[2, 1.04], 'clanTagTitle'],
        [
          [3, 1.04],
          {
            elementDef: 'clanTagTextbox',
            data: { updateContext: 'createClan.clanTag', valueGroup: 'clan_tag' },
          },
        ],
        ...tagHints,
        [
          [8, 1.3],
          {
            renderer: 'Button',
            touchHandler: 'CreateClan',
            // The price stands in the place of a picture.
            dataResolver: { resolver: 'PriceInfo', item: 'createClan', format: 'both', saveTo: 'costImg' },
            data: {
              ...submitButton,
              ...confirmation('::button_label_create_clan', '::text_warning_clan_create'),
              title: '::button_label_create_clan',
              styleClass: 'font1',
              fontEm: 2.2,
              titleAlign: 'left',
              titlePct: 0.7,
              imgPct: 0.6,
              sideMargins: 20,
            },
          },
        ],
        [[8, 1.3], { elementDef: 'clanCancelButton', data: { text: '::button_label_cancel' } }],
      ]),
    },
  },

  clanModifyData: {
    default: {
      background: horizon,
      childStyleClass: '',
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 8, borderSize: 2, tileAspectRatio: 1, sideGutters: true }, [
        [[8, 2], clanHeader],
        [[8, 1.2], clanTitle('::button_edit_clan_data')],
        [[4, 1.04], 'clanTextBoxTitle'],
        [[4, 1.04], 'clanTextLengthCounter'],
        [
          [8, 2],
          {
            elementDef: 'clanNameTextBox',
            dataResolver: clanResolver,
            data: { valueRef: 'data.clan_info.name', valueGroup: 'clan_name' },
          },
        ],
        [[2, 1.04], 'clanTagTitle'],
        [
          [3, 1.04],
          {
            elementDef: 'clanTagTextbox',
            dataResolver: clanResolver,
            data: { valueRef: 'data.clan_info.tag', valueGroup: 'clan_tag' },
          },
        ],
        ...tagHints,
        [
          [8, 1.4],
          {
            renderer: 'Text',
            touchHandler: 'UpdateClan',
            dataResolver: clanResolver,
            data: {
              ...submitButton,
              ...confirmation('::label_update_clan_data', '::text_warning_update_clan_data'),
              text: '::label_update_clan_data',
              styleClass: 'font1',
              fontEm: 2.5,
              fontGroup: 'clanButtons',
              originalDataRef: 'data.clan_info',
              clan_idRef: 'context.player_clan_id',
            },
          },
        ],
        [[8, 1.4], 'clanCancelButton'],
      ]),
    },
  },
} satisfies LayoutTable
