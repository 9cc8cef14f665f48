/*
 * Merges the layout tables of four clan modules with a confirmation pop-up, the buttons for
 * leaving or disbanding, and the provider notes. Everything is plain data built once when the
 * module loads. The definitions written here come after the spreads, so one that repeats a name
 * from those modules replaces theirs without an error. A layoutList and its elements run in
 * parallel, so a size must be added or removed together with its element.
 */
import { type SizedElement, tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutElement, LayoutGroup, LayoutTable } from '../../core/tilex/layout_types.ts'
import { clanForms } from './clan_forms.ts'
import { clanHomes } from './clan_homes.ts'
import { clanMembers } from './clan_members.ts'
import { confirmation, ownMembership } from './clan_parts.ts'
import { clanRecruiting } from './clan_recruiting.ts'

/**
 * The key sits inside double braces because it ends up in the middle of an HTML string, while the
 * text fields of the buttons below take the bare key. The same holds for the next constant, and
 * providerSearchHintPs4 joins the two with a line break.
 */
const searchHint = '{{locstr.::label_search_hint}}'
const poweredBy = '{{locstr.::label_powered_by_playstation}}'

/**
 * The html goes in as it is, without escaping, so it may carry markup and must not be text that a
 * user typed. The callers here pass only the constants above.
 */
const note = (html: string): LayoutElement => ({
  renderer: 'HtmlTemplate',
  data: { html: `<div>${html}</div>`, styleClass: 'font2 color3 center', fontEm: 1 },
})

/**
 * Each row pairs a size with its element, which keeps the two from drifting apart. With four
 * columns a size such as [4, 0.1] fills the whole width, so the rows stack in the order of the
 * arguments: providerPs4 has its spacer first and the note below it.
 */
const notes = (...rows: SizedElement[]): LayoutGroup => ({
  default: { childStyleClass: '', ...tilesOnGrid({ numColumns: 4, borderSize: 0, tileAspectRatio: 1 }, rows) },
})

/** Needs the clan's id for what it asks of the server. */
const clanIdResolver = { ...ownMembership, dataRequired: { 'data.clan_id': 'clan_id' } }

/**
 * Both the leave and the disband layout hold this same object as their first tile, so a change
 * here shows in both.
 */
const memberListButton = {
  elementDef: 'wideButton',
  data: { text: '::button_view_member_list', targetLayout: 'clanPersonnelList' },
}

/** The clans, and what their screens share with those of the friends. */
export const layoutdefs = {
  ...clanHomes,
  ...clanForms,
  ...clanMembers,
  ...clanRecruiting,

  /** Asks or tells something, in the words of the pop-up's data. */
  clanConfirmationDialog: {
    default: {
      background: {},
      childStyleClass: 'tilex font1',
      layout: {
        numColumns: 2,
        borderSize: 0,
        tileAspectRatio: 2,
        layoutList: [
          [2, 1.5],
          [2, 1.5],
          [2, 0.05],
        ],
      },
      elements: [
        {
          renderer: 'SimpleComposite',
          layout: { marginBottom: 0 },
          dataResolver: {
            resolver: 'ParentData',
            parentTileId: '_popupcontrol',
            dataNeeded: { 'components.label.text': 'titleHtml' },
          },
          data: { compositeId: 'confirmHeader' },
        },
        {
          renderer: 'Html',
          layout: { marginBottom: 0 },
          dataResolver: {
            resolver: 'ParentData',
            parentTileId: '_popupcontrol',
            dataNeeded: { html: 'msgHtml' },
          },
          data: { html: '::header_error', styleClass: 'font2 popupmessage', fontEm: 1.3 },
        },
        'pageGreySolid',
      ],
    },
  },

  clanEmptyButton: {
    default: {
      layout: { numColumns: 4, borderSize: 0, tileAspectRatio: 1, layoutList: [[2, 0.05]] },
      elements: ['pageSpacer'],
    },
  },

  clanLeaveButton: {
    default: {
      childStyleClass: 'tilex3',
      layout: {
        numColumns: 4,
        borderSize: 2,
        tileAspectRatio: 1,
        sideGutters: false,
        layoutList: [
          [4, 0.6],
          [4, 0.6],
        ],
      },
      elements: [
        memberListButton,
        {
          elementDef: 'wideButton',
          touchHandler: 'ClanLeave',
          dataResolver: clanIdResolver,
          data: {
            text: '::label_leave_clan',
            styleClass: 'clanExitButton font1',
            ...confirmation('::label_warning', '::button_label_leave_clan_warning'),
            targetLayout: 'clanop_test',
          },
        },
      ],
    },
  },

  clanLeaveDisbandButton: {
    default: {
      childStyleClass: 'tilex3',
      layout: {
        numColumns: 4,
        borderSize: 2,
        tileAspectRatio: 1,
        layoutList: [
          [4, 0.6],
          [4, 0.6],
        ],
      },
      elements: [
        memberListButton,
        {
          elementDef: 'wideButton',
          touchHandler: 'ClanDisband',
          dataResolver: clanIdResolver,
          data: {
            text: '::label_disband_clan',
            styleClass: 'clanExitButton font1',
            ...confirmation('::label_disband_clan', '::text_warning_disband'),
            targetLayout: 'clanop_test',
          },
        },
      ],
    },
  },

  // What the login's platform wants said above lists of players and below the boxes that search for them
  providerSpacer: notes([[4, 0.1], 'pageSpacer']),
  providerPs4: notes([[4, 0.1], 'pageSpacer'], [[4, '#'], note(poweredBy)]),
  providerSearchHint: notes([[4, '#'], note(searchHint)]),
  providerSearchHintPs4: notes([[4, '#'], note(`${searchHint}<br>${poweredBy}`)]),
} satisfies LayoutTable
