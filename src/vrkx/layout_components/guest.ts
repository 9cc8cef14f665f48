/*
 * Lays out the app for someone without an account: frame, bottom menu, home page, options and
 * awards. The menu reuses the shared bar buttons and overrides the target of just two, home and
 * options, so that they stay within the guest layouts. Both variants of the home page begin with
 * the same five player elements, so the first five sizes of each layoutList belong to these, and a
 * change to their number shifts every tile after them. The header and the log-in option put
 * loginScreen into content. One function builds the awards and the ribbons page, which differ only
 * in the category given to the resolver.
 */
import type { DataRecord } from '../../core/data.ts'
import type { LayoutGroup, LayoutTable } from '../../core/tilex/layout_types.ts'
import { bottomMenu, frames, horizon } from './app.ts'
import { optionsScreen } from './settings.ts'

/** Every tap on them leads to the login. */
const playerElements = [
  'pageSpacer',
  { elementDef: 'userHeader', touchHandler: 'Button', data: { target: 'content', targetLayout: 'loginScreen' } },
  'pageRedline',
  { renderer: 'SimpleComposite', styleClass: 'tilex', data: { compositeId: 'playerResources' } },
  'homeGuestMainInfograph',
]

/**
 * Both variants of the home page spread this into their homeServiceAward tile and add their own
 * proportions after it: titlePct 0.3 by default, titlePct 0.225 with imgPct 0.75 on the tablet.
 * The tile itself is the eighth element and measures [4, 1.25] in both. The targetLayout must stay
 * a key of the table below, where guestAwards is built without a category.
 */
const awardsGuide = {
  img: 'main_awardswiki',
  title: '::button_label_awards_guide',
  targetLayout: 'guestAwards',
}

/**
 * Fills the two half-width tiles that end the tablet's home page, which differ only in their
 * image. The value is a fixed text and not a number, since a zero would read as a real result. The
 * default variant has no such tiles and closes with a single bar across all four columns instead.
 */
const noStats = { text: '::label_log_in_to_see_stats', value: '--' }

/** Everything that can be won, all lit. */
const awards = (more?: DataRecord): LayoutGroup => ({
  default: {
    layout: {
      numColumns: 3,
      tileAspectRatio: 1.333,
      containerBorderSize: 0,
      paddingTop: 0,
      layoutList: [
        [3, 1],
        [3, '#'],
      ],
    },
    loadingLayout: 'genericLoadingScreen',
    elements: [
      {
        elementDef: 'pageHeader',
        data: { icon: 'achievementsIcon', title: '::header_awards', background: 'header_page_achievements' },
      },
      {
        id: 'achievementList',
        renderer: 'PlayerAchievement',
        touchHandler: 'PlayerAchievement',
        dataResolver: [{ resolver: 'AllAchievements', group: true, ...more }],
        data: {
          showAll: 'showAllAchievements',
          styleClass: 'font1 color2 tight',
          borderColor: '#000000',
          fontEm: 2,
          headerFontEm: 2.5,
          bodyFontEm: 1.25,
        },
      },
    ],
  },
})

/** The app without an account: what needs one invites to log in. */
export const layoutdefs = {
  guestApp: frames('guestHomeScreen', 'guestFixedMenu'),

  guestFixedMenu: bottomMenu(
    { elementDef: 'bottomBarHome', data: { targetLayout: 'guestHomeScreen' } },
    'bottomBarVideoGuide',
    'bottomBarNews',
    'bottomBarTreadex',
    { elementDef: 'bottomBarOption', data: { targetLayout: 'guestOptionHomeScreen' } },
  ),

  guestHomeScreen: {
    default: {
      layout: {
        numColumns: 4,
        sideGutters: true,
        borderSize: 1,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [4, 0],
          [4, 0.75],
          [4, 0.15],
          [4, 0.25],
          [2, 2], [2, 1], [2, 1],
          [4, 1.25],
          [4, 1],
        ],
      },
      background: horizon,
      loadingLayout: 'genericLoadingScreen',
      elements: [
        ...playerElements,
        'homeCompareLink',
        'homeForums',
        { elementDef: 'homeServiceAward', data: { ...awardsGuide, titlePct: 0.3 } },
        { renderer: 'SimpleComposite', styleClass: 'tilex', data: { compositeId: 'GuestHome_DisabledBar' } },
      ],
    },
    tablet_noNav: {
      layout: {
        numColumns: 4,
        sideGutters: true,
        borderSize: 1,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [4, 0],
          [4, 0.5],
          [4, 0.15],
          [4, 0.3],
          [2, 2], [2, 1.25], [2, 0.75],
          [4, 1.25],
          [2, 1], [2, 1],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        ...playerElements,
        'homeCompareLink',
        { elementDef: 'homeForums', data: { titleAlign: 'right', titlePct: 0.6, imgPct: 0.9 } },
        { elementDef: 'homeServiceAward', data: { ...awardsGuide, titlePct: 0.225, imgPct: 0.75 } },
        { elementDef: 'homeTabletStats', data: { ...noStats, image: 'gen_icon_avgxp' } },
        { elementDef: 'homeTabletStats', data: { ...noStats, image: 'gen_icon_maxxp' } },
      ],
    },
  },

  guestOptionHomeScreen: optionsScreen({
    elementDef: 'optionMenuButton',
    data: { img: 'opt_icon_login', title: '::button_label_log_in', target: 'content', targetLayout: 'loginScreen' },
  }),

  guestAwards: awards(),

  /** A choice between awards and ribbons. Nothing opens it. */
  guestAwardTypeSelector: {
    default: {
      layout: {
        numColumns: 4,
        layoutList: [
          [4, 0.5],
          [4, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          renderer: 'TabDataWheelSelector',
          data: {
            compositeId: 'TabTextWheel',
            TabText: 0,
            tabs: ['::header_awards', '::button_label_battle_ribbons'],
            tabContext: [{ guestAwardType: 'awards' }, { guestAwardType: 'ribbons' }],
            target: 'guestAwardList',
            targetLayout: ['guestAwards', 'guestRibbons'],
          },
        },
        { id: 'guestAwardList', content: 'guestAwards' },
      ],
    },
  },
  guestRibbons: awards({ category: 'ribbons' }),
} satisfies LayoutTable
