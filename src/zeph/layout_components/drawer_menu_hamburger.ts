/*
 * Describes the side menu, for players and for guests, as tables of buttons and rows that name the
 * layout to open. Two builders make the tiles, and both set closePopup, so a choice also closes
 * the drawer. Each drawer starts with a nested layout of three large buttons, found by its name in
 * content, and goes on with full-width rows.
 */
import type {
  LayoutBackground,
  LayoutConfig,
  LayoutElement,
  LayoutTable,
  TileData,
} from '../../core/tilex/layout_types.ts'
import { seaBackground } from './app.ts'
import { shopEntry } from './shop.ts'

/** The sea at the drawer's foot, let down so far that the rows leave its ships free. */
const seaBelow = (depth: string): LayoutBackground => ({
  color: '#13313C',
  top: { image: seaBackground.bottom.image, position: `left 0 bottom -${depth}` },
})

/**
 * Its one layoutList entry spans all three columns, so the tiles lie one below the other. Spread
 * it before a drawer's own keys: the guest drawer replaces the 14vw background with its 30vw one
 * that way.
 */
const list = {
  layout: { numColumns: 3, tileAspectRatio: 1.25, layoutList: [[3, '#']] } satisfies LayoutConfig,
  background: seaBelow('14vw'),
  loadingLayout: 'genericLoadingScreen',
}

/**
 * Keeps the three columns of the list, but gives a tile only one of them, so three buttons fill
 * exactly one line and a fourth would start another.
 */
const sideBySide = {
  layout: { ...list.layout, bottomMargin: 0, layoutList: [[1, '#']] } satisfies LayoutConfig,
  childStyleClass: 'tilex13',
  loadingLayout: 'genericLoadingScreen',
}

/** One of the large buttons at the top. */
const button = (text: string, image: string, data: TileData) =>
  ({
    renderer: 'SimpleComposite',
    touchHandler: 'Button',
    layout: { marginBottom: 0 },
    data: {
      compositeId: 'drawMainButton',
      components: { image: { image }, label: { text } },
      closePopup: true,
      target: 'maincontent',
      ...data,
    },
  }) satisfies LayoutElement

/**
 * The caller's data come last and are merged only at the top level: passing components would drop
 * both image and label. Unlike the large buttons it names no target, so the login row passes
 * 'content' itself.
 */
const row = (text: string, image: string, data: TileData) =>
  ({
    elementDef: 'drawerListButton',
    data: { components: { image: { image }, label: { text } }, closePopup: true, ...data },
  }) satisfies LayoutElement

/**
 * This row and the next three stand in both drawers, so a target that needs an account would reach
 * guests too.
 */
const news = row('::header_news', 'icon_news', { targetLayout: 'newsScreen' })
const players = row('::button_label_players', 'icon_players_lit1', { targetLayout: 'player_search' })
const skills = row('::header_commander_skills', 'icon_commanders', { targetLayout: 'commanderSkillsList' })
const options = row('::header_options', 'icon_options', { targetLayout: 'optionMainScreen' })

const ships = { targetLayout: 'encyclopediaShipList' }

/**
 * Has no targetLayout of its own and leaves the way in to the shopEntry resolver, whereas the
 * guest's shop button names a fixed screen.
 */
const shop = { ...button('::header_shop', 'icon_shop', {}), dataResolver: shopEntry }

/**
 * The const assertion keeps [1, '#'] a tuple; without it the entry would widen to an array of
 * strings and numbers.
 */
const debugList = {
  numColumns: 1,
  tileAspectRatio: 4,
  borderSize: 0,
  sideGutters: false,
  bottomMargin: 0,
  layoutList: [[1, '#']],
} as const

/** Empty, until a plug-in gives its layout something to show. */
const debugSection = { id: 'drawerDebugMenuSection', content: 'drawer_debug_selector', layout: { marginBottom: 0 } }

/**
 * The order here is the order on the screen. Logout sets its touchHandler outside the call, since
 * the builder takes only data.
 */
const drawerMenu: readonly LayoutElement[] = [
  { id: 'drawerTop', content: 'drawerMenu_TopButtons', layout: { marginBottom: 0 } },
  row('::header_service_record', 'icon_profile', { targetLayout: 'serviceRecordLogIn' }),
  news,
  players,
  skills,
  row('::button_label_ship_list', 'icon_missions', { targetLayout: 'gold_purchase' }),
  options,
  { ...row('::header_logout', 'icon_log_out', {}), touchHandler: 'Logout' },
]

/** The menu at the left edge, which the bar above the screens opens. */
export const layoutdefs = {
  drawerMenu: {
    default: { ...list, elements: [...drawerMenu, debugSection] },
    tablet_noNav: { ...list, elements: drawerMenu },
  },
  drawerMenu_TopButtons: {
    default: {
      ...sideBySide,
      elements: [
        button('::header_ships', 'icon_port', { ...ships, shortAnimation: true }),
        button('::label_home', 'icon_home', { targetLayout: 'homeScreen' }),
        shop,
      ],
    },
    tablet_noNav: {
      ...sideBySide,
      elements: [
        button('::header_ships', 'icon_port', ships),
        button('::label_home', 'icon_home', { targetLayout: 'homeScreen' }),
        shop,
      ],
    },
  },

  guestDrawerMenu: {
    default: {
      ...list,
      // On tablets too this drawer is nearly as wide as the screen, and its rows are as high.
      background: seaBelow('30vw'),
      elements: [
        { id: 'drawerTop', content: 'guestDrawerMenu_TopButtons', layout: { marginBottom: 0 } },
        news,
        players,
        skills,
        options,
        row('::header_login', 'icon_log_out', { target: 'content', targetLayout: 'loginScreen' }),
        debugSection,
      ],
    },
  },
  guestDrawerMenu_TopButtons: {
    default: {
      ...sideBySide,
      elements: [
        button('::header_ships', 'icon_port', ships),
        button('::label_home', 'icon_home', { targetLayout: 'guestHomeScreen' }),
        button('::header_shop', 'icon_shop', { targetLayout: 'guest_shop_error_screen' }),
      ],
    },
  },

  drawer_debug_selector: {
    default: {
      childStyleClass: 'tilex13',
      layout: debugList,
      elements: [{ id: 'drawerDebugMenuSelector' }],
    },
  },

  /** The way to the developers' screens, for who puts it into a menu. */
  drawer_debug_menu: {
    default: {
      layout: debugList,
      elements: [
        { ...row('Debug', 'icon_commanders', { targetLayout: 'debugMenu' }), debug: true },
        { ...row('Shop ByPass', 'icon_commanders', { targetLayout: 'shopMain_Guest' }), debug: true },
      ],
    },
  },
} satisfies LayoutTable
