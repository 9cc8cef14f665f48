/*
 * Lays out the search for players by name, with the results either in a layout of their own or
 * beside the record they lead to. The text box stores what is typed under 'playerSearch', and the
 * tile list looks up the same key, so both strings have to change together. By default the list is
 * a separate layout, player_list_sub, drawn into the scrolling part below the box. The
 * tablet_noNavX variant holds the list itself and opens records in 'main_area', the id that
 * player_search_main_sub gives to its wider part.
 */
import type { LayoutConfig, LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { seaBackground } from './app.ts'
import { screenTitle } from './title.ts'

const loadingLayout = 'genericLoadingScreen'
/**
 * Four columns, so an entry such as [4, 0.1] takes a whole row. The rows themselves are left out,
 * and each layout that spreads this adds its own layoutList.
 */
const grid = { numColumns: 4, tileAspectRatio: 1, padding: 0, borderSize: 0 } satisfies Partial<LayoutConfig>

const tabletSea = { image: 'downloaded/assets/zeph/bg/tablet_bg_bot.png', width: 2732, height: 2048 }

const title = screenTitle('::button_label_players')

/**
 * What the two boxes have in common; minLength and fontScale are added where a box is used. By
 * default the box has updateOnChange and a minLength of 0, while the tablet box asks for 3
 * characters and leaves updateOnChange out.
 */
const searchBox = {
  updateContext: 'playerSearch',
  valueRef: 'playerSearch',
  textType: 'search',
  // The service finds nobody by a longer text.
  max: 24,
  defaultText: '::header_search',
  boxPadding: 10,
  style: {
    backgroundColor: '#001e28',
    color: '#ffffff',
    border: '0 solid #001e28',
    borderWidth: '0 10px',
    fontFamily: 'roboto-thin, sans-serif',
  },
}

const hint = (fontEm: number) => ({
  renderer: 'HtmlTemplate',
  data: { html: '<div class="font2 color3 hint">{{locstr.::label_search_hint}}</div>', fontEm },
})

/** A private record doesn't open. */
const isPrivate = 'hidden_profile == true'

/**
 * Maps a search result to a row: the keys are places in the row, the values are fields or
 * expressions on the result. With hidden_profile true, name.visible turns false, name_hide and
 * reason are shown, the icon becomes undefined and the button is disabled. Otherwise the plain
 * name shows, with levelIcon if there is one. The brackets around the inserted condition make the
 * negation cover the whole comparison and not just its first word.
 */
const playerItem = {
  'components.name.text': 'nickname',
  'components.name.visible': `!(${isPrivate})`,
  'components.name_hide.playerName': 'nickname',
  'components.name_hide.visible': isPrivate,
  'components.reason.visible': isPrivate,
  'components.icon.image': `(!(${isPrivate}) && levelIcon) || undefined`,
  'targetContext.statId': 'account_id',
  'targetContext.stat_id': 'account_id',
  disableButton: isPrivate,
}

/**
 * The target is the container where a touched row opens the record: 'maincontent' for the separate
 * list, 'main_area' for the one beside the record. The item is the mapping applied to the results,
 * at most 25 of them, on their way into listdata. What is equal for all rows stands in
 * listDataTemplate instead.
 */
const playerList = (target: string, item: Record<string, string>) =>
  ({
    renderer: 'MultiColumnTileList',
    dataResolver: {
      resolver: 'Player_Search',
      searchContextRef: 'playerSearch',
      resultsCap: 25,
      saveToRef: { listdata: item },
    },
    data: {
      numColumns: 1,
      listAspectRatio: 6,
      listItemGutter: 4,
      listItemBorderSize: 0,
      listItemRenderer: 'SimpleComposite',
      listDataTemplate: {
        compositeId: 'playerListItem',
        target,
        targetLayout: 'serviceRecordOther',
        listItemTouchHandler: 'Button',
      },
      noDataText: '::text_no_search_results',
      // Nobody has been looked for yet.
      noSearchTermText: ' ',
    },
  }) satisfies LayoutElement

/**
 * A copy of the mapping without two of its keys; playerItem itself stays as it is. The value taken
 * out, 'nickname', goes back in under 'components.name_hide.text' where the tablet list is built,
 * and the account id is then passed on as statId alone. A key added to playerItem reaches both
 * lists through the rest pattern.
 */
const { 'components.name_hide.playerName': hiddenName, 'targetContext.stat_id': _, ...narrowItem } = playerItem

/** Finds players by the beginnings of their names. */
export const layoutdefs = {
  player_search: {
    default: {
      layout: {
        ...grid,
        noBottomMargin: true,
        layoutList: [
          [4, 0],
          [4, 0.1],
          [4, 0.55],
          [4, '#'],
          [4, '*'],
        ],
      },
      scrolling: false,
      childStyleClass: '',
      background: seaBackground,
      loadingLayout,
      elements: [
        title,
        'pageSpacer',
        { renderer: 'TextBox', data: { ...searchBox, updateOnChange: true, minLength: 0, fontScale: 0.5 } },
        hint(1),
        { id: 'playerList', content: 'player_list_sub', allowscroll: true },
      ],
    },
    tablet_noNavX: {
      layout: {
        ...grid,
        layoutList: [
          [4, 0],
          [4, 0.1],
          [4, 0.55],
          [4, '#'],
        ],
      },
      childStyleClass: '',
      background: seaBackground,
      loadingLayout,
      elements: [
        title,
        'pageSpacer',
        { renderer: 'TextBox', data: { ...searchBox, minLength: 3, fontScale: 0.55 } },
        hint(0.75),
        playerList('main_area', { ...narrowItem, 'components.name_hide.text': hiddenName }),
      ],
    },
  },

  player_list_sub: {
    default: {
      layout: { ...grid, layoutList: [[4, '#']] },
      childStyleClass: '',
      loadingLayout,
      elements: [playerList('maincontent', playerItem)],
    },
  },

  // Nothing opens the rest: a search beside the record that it leads to.

  player_search_Tablet: {
    default: {
      layout: {
        numColumns: 5,
        tileAspectRatio: 1,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [5, 0],
          [1, '#'], [3, '#'], [1, '#'],
        ],
      },
      background: { color: seaBackground.color, top: tabletSea, bottom: tabletSea },
      loadingLayout,
      elements: [title, { content: 'homeSideFillers' }, { content: 'player_search' }, { content: 'homeSideFillers' }],
    },
  },

  player_search_overwrite: {
    default: {
      layout: { numColumns: 1, tileAspectRatio: 4, layoutList: [[1, '*']], borderSize: 0 },
      background: { color: seaBackground.color },
      loadingLayout,
      elements: [{ id: 'container_no_scroll', content: 'player_search_main_sub' }],
    },
  },

  player_search_main_sub: {
    default: {
      layout: {
        numColumns: 3,
        tileAspectRatio: 4,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [1, '*'], [2, '#'],
        ],
        borderSize: 0,
      },
      loadingLayout,
      elements: [
        { id: 'sidbar', content: 'player_search', allowscroll: true },
        { id: 'main_area', content: 'player_search_select_sub', allowscroll: true },
      ],
    },
  },

  player_search_select_sub: {
    default: {
      layout: { numColumns: 1, tileAspectRatio: 4, layoutList: [[1, '#']], borderSize: 0 },
      loadingLayout,
      elements: [
        {
          renderer: 'HtmlTemplate',
          layout: { marginBottom: 1 },
          data: { html: '<div>Select a player to view player stats.</div>' },
        },
      ],
    },
  },
} satisfies LayoutTable
