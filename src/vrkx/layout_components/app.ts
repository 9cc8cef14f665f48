/*
 * Builds the app's frame, its bottom menu and the home, splash, login and error screens as layout
 * tables. A screen pairs the entries of `layoutList` with its elements by position, an entry
 * giving columns and height, so the two lists have to change together. `frames` and `bottomMenu`
 * make the groups of layouts for the different devices, and the constants between them hold what
 * several layouts share. The frame places a screen in `maincontent` and the menu below it, and the
 * menu's buttons then change what `maincontent` shows.
 */
import { errorMessage, loginErrorMessage } from '../../common/error_message.ts'
import type {
  LayoutBackground,
  LayoutConfig,
  LayoutDefinition,
  LayoutGroup,
  LayoutTable,
} from '../../core/tilex/layout_types.ts'

/**
 * The frame of the app, for players and for guests: the page above the bottom menu, and above both the back button where
 * the device has none.
 */
export function frames(homeScreen: string, menu: string, more: Partial<LayoutDefinition> = {}): LayoutGroup {
  // `more` comes after the style class and may replace it, but the frames add `layout` and
  // `elements` after this spread, so those two can't be changed through it. The `loadingLayout`
  // that `app` passes reaches all four frames this way.
  const common = { childStyleClass: 'appcontainer', ...more }
  const grid = { numColumns: 4, pinBottom: true }
  // The id `maincontent` is the target that the menu buttons and many links name, so renaming it
  // here would cut them off from the content area. The order matters too: the first element takes
  // the `'*'` row and the menu the row with a percentage.
  const elements = [
    { id: 'maincontent', content: homeScreen, touchHandler: 'Scroll', allowscroll: true },
    { content: menu, styleClass: 'menubar' },
  ]
  // The back button's bar has to come first, because the frames that use this list put its row at
  // the top. That row is 0.3 high on tablets and 0.4 on phones, the same heights that `navMenu`
  // gives its own row, so a change in one place needs the other.
  const withNavbar = [{ id: 'navbar', content: 'navMenu' }, ...elements]
  // biome-ignore format: a line is a frame
  return {
    default: { ...common, layout: { ...grid, layoutList: [[4, '*'], [4, '18%']] }, elements },
    tablet_noNav: { ...common, layout: { ...grid, layoutList: [[4, '*'], [4, '12%']] }, elements },
    tablet_withNav: { ...common, layout: { ...grid, layoutList: [[4, 0.3], [4, '*'], [4, '12%']] }, elements: withNavbar },
    phone_withNav: { ...common, layout: { ...grid, layoutList: [[4, 0.4], [4, '*'], [4, '18%']] }, elements: withNavbar },
  }
}

/** Square buttons. On tablets they are as high as the menu and stand in its middle. */
export function bottomMenu(...elements: LayoutDefinition['elements']): LayoutGroup {
  // The number of columns follows from the number of buttons: the five names of `fixedMenu` make
  // five columns, and the single entry `[1, 1]` serves for all of them. The tablet layout is a
  // copy with `fitToHeight` added, which leaves the default one as it is.
  const layout: LayoutConfig = { numColumns: elements.length, layoutList: [[1, 1]] }
  return { default: { layout, elements }, tablet_noNav: { layout: { ...layout, fitToHeight: true }, elements } }
}

/** A landscape at the foot of screens that leave room there. There is none without one at the top too: a dark edge. */
export const horizon = {
  top: { image: 'downloaded/assets/vrkx/icons/gen_linegradT.png', width: 1, height: 1 },
  bottom: { image: 'downloaded/assets/vrkx/bg/header_page_main.png', width: 1440, height: 360, needsRoom: true },
} satisfies LayoutBackground

/**
 * Both home layouts use this list, so its eleven elements must fit the eleven entries of each
 * `layoutList`. In the default one `userHeader` and `premiumStatus` take 4 and 2 of the 6 columns
 * and fill a row. `homeStatInfograph` is 2 high, and beside it `homeCompareLink` and
 * `homeServiceVehicle` add up to the same, 1.25 + 0.75. Moving a name gives it another tile's
 * size.
 */
const homeElements = [
  'pageSpacer',
  { elementDef: 'userHeader', touchHandler: 'Button' },
  'premiumStatus',
  'playerMoney',
  'homeStatInfograph',
  'homeCompareLink',
  'homeServiceVehicle',
  'homeClan',
  'homeServiceRatings',
  'homeServiceAward',
  'homeVideoGuide',
]

/**
 * The splash screen and both login layouts show this same picture; the login layouts differ in its
 * position, 32% from the top by default and 20% on tablets.
 */
const loginPicture = 'downloaded/assets/vrkx/bg/header_page_login.png'

const loginElements = [
  {
    renderer: 'Img',
    data: {
      imgsrc: 'downloaded/assets/vrkx/logos/en/vrklogo.png',
      logo: 'true',
      verticalAlign: 'bottom',
      bottomdivider: 'scanlight',
    },
  },
  'pageSpacer',
  {
    renderer: 'ProviderLoginButton',
    touchHandler: 'ProviderLoginButton',
    data: { providerId: 'xbox', img: 'xboxlogo_ver2' },
  },
  'pageSpacer',
  {
    renderer: 'ProviderLoginButton',
    touchHandler: 'ProviderLoginButton',
    data: { providerId: 'psn', img: 'playstationlogo_ver2' },
  },
  'pageSpacer',
  {
    renderer: 'LoginGuestButton',
    touchHandler: 'LoginGuestButton',
    data: { styleClass: 'guestloginbutton font1', fontEm: 1.5 },
  },
  'pageRedline',
  { renderer: 'LoginLanguageButton', touchHandler: 'LoginLanguageButton' },
  'pageSpacer',
  {
    renderer: 'Text',
    data: {
      text: '::label_copyright\n::label_quelmar_limited',
      multiline: true,
      verticalAlign: 'bottom',
      styleClass: 'font2 color3',
      fontEm: 1,
    },
  },
  'pageSpacer',
]

/**
 * Shared by the login, upgrade and connection error screens, which all list a spacer, the message,
 * a spacer and a button. The message gets the row of height 2 and the button the one of 0.75.
 * `genErrorScreen` starts with a page header and so has five elements, which is why it brings a
 * grid of its own.
 */
const errorGrid = {
  numColumns: 4,
  sideGutters: true,
  leastHeight: 1,
  layoutList: [
    [4, 1],
    [4, 2],
    [4, 0.1],
    [4, 0.75],
  ],
} satisfies LayoutConfig

/** The app's frames, its first screens, and what it shows when something is wrong. */
export const layoutdefs = {
  app: frames('homeScreen', 'fixedMenu', { loadingLayout: 'genericLoadingScreen' }),

  navMenu: {
    default: {
      layout: { numColumns: 4, borderSize: 1, layoutList: [[4, 0.4]] },
      elements: ['pageBackButton'],
    },
    tablet_withNav: {
      layout: { numColumns: 4, borderSize: 1, layoutList: [[4, 0.3]] },
      elements: ['pageBackButton'],
    },
  },

  fixedMenu: bottomMenu('bottomBarHome', 'bottomBarNews', 'bottomBarFriend', 'bottomBarTreadex', 'bottomBarOption'),

  homeScreen: {
    default: {
      layout: {
        numColumns: 6,
        tileAspectRatio: 0.65,
        borderSize: 1,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [6, 0],
          [4, 0.75], [2, 0.75],
          [6, 0.4],
          [3, 2], [3, 1.25], [3, 0.75],
          [6, 1],
          [2, 1], [2, 1], [2, 1],
        ],
      },
      background: horizon,
      loadingLayout: 'genericLoadingScreen',
      elements: homeElements,
    },
    tablet_noNav: {
      layout: {
        numColumns: 6,
        tileAspectRatio: 0.65,
        borderSize: 1,
        sideGutters: true,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [6, 0],
          [4, 0.5], [2, 0.5],
          [6, 0.3],
          [3, 2], [3, 1.25], [3, 0.75],
          [6, 1],
          [2, 1], [2, 1], [2, 1],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: homeElements,
    },
  },

  genericLoadingScreen: {
    default: {
      layout: { numColumns: 3, pinBottom: true, layoutList: [[3, '*']] },
      elements: [{ renderer: 'LoadingAnim', data: { text: '', styleClass: 'loading' } }],
    },
  },

  splashScreen: {
    default: {
      layout: {
        numColumns: 3,
        pinBottom: true,
        layoutList: [
          [3, 0],
          [3, '*'],
        ],
      },
      elements: [
        { renderer: 'FontPreloader', data: { preloadFonts: ['fontbold', 'fontnormal'] } },
        { renderer: 'LoadingAnim', data: { imgsrc: loginPicture, styleClass: 'loading' } },
      ],
    },
  },

  loginScreen: {
    default: {
      layout: {
        numColumns: 3,
        pinBottom: true,
        leastHeight: 1.15,
        layoutList: [
          [3, '32%h'],
          [3, 0.05],
          [3, 0.4],
          [3, 0.1],
          [3, 0.4],
          [3, 0.1],
          [3, 0.3],
          [3, 0.15],
          [3, 0.6],
          [3, 0.05],
          [3, '*'],
          [3, 0.05],
        ],
      },
      background: { top: { image: loginPicture, position: 'center 32%' } },
      elements: loginElements,
    },
    tablet_noNav: {
      layout: {
        numColumns: 3,
        pinBottom: true,
        leastHeight: 1.25,
        layoutList: [
          [3, '40%h'],
          [3, 0.02],
          [3, 0.4],
          [3, 0.01],
          [3, 0.4],
          [3, 0.01],
          [3, 0.2],
          [3, 0.1],
          [3, 0.4],
          [3, 0.05],
          [3, '*'],
          [3, 0.05],
        ],
      },
      background: { top: { image: loginPicture, position: 'center 20%' } },
      elements: loginElements,
    },
  },

  genErrorScreen: {
    default: {
      layout: {
        numColumns: 4,
        sideGutters: true,
        leastHeight: 1.15,
        layoutList: [
          [4, 1],
          [4, 0.7],
          [4, 2],
          [4, 0.1],
          [4, 0.75],
        ],
      },
      background: horizon,
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          elementDef: 'pageHeader',
          data: { icon: 'languageIcon', title: '::header_error', background: 'header_page_options' },
        },
        'pageSpacer',
        errorMessage(
          '::header_error',
          '::text_there_was_an_error_accessing_the_quelmar_servers_try_again_in_a_few_minutes',
        ),
        'pageSpacer',
        {
          renderer: 'SimpleComposite',
          touchHandler: 'BackButton',
          data: { compositeId: 'errorButton', text: '::button_label_back' },
        },
      ],
    },
  },

  loginErrorScreen: {
    default: {
      layout: errorGrid,
      background: horizon,
      loadingLayout: 'genericLoadingScreen',
      elements: [
        'pageSpacer',
        loginErrorMessage,
        'pageSpacer',
        {
          renderer: 'SimpleComposite',
          touchHandler: 'Button',
          data: {
            compositeId: 'errorButton',
            text: '::text_return_to_login_page',
            target: 'content',
            targetLayout: 'loginScreen',
          },
        },
      ],
    },
  },

  mustUpgradeErrorScreen: {
    default: {
      layout: errorGrid,
      background: horizon,
      loadingLayout: 'genericLoadingScreen',
      elements: [
        'pageSpacer',
        errorMessage('::label_update_available', '::button_label_you_must_upgrade_the_app'),
        'pageSpacer',
        {
          renderer: 'SimpleComposite',
          touchHandler: 'UpgradeApp',
          data: { compositeId: 'errorButton', text: '::button_label_upgrade' },
        },
      ],
    },
  },

  networkInitFailureErrorScreen: {
    default: {
      layout: errorGrid,
      background: horizon,
      loadingLayout: 'genericLoadingScreen',
      elements: [
        'pageSpacer',
        errorMessage(
          '::label_connection_error',
          '::text_there_was_an_error_accessing_the_quelmar_servers_try_again_in_a_few_minutes',
        ),
        'pageSpacer',
        {
          renderer: 'SimpleComposite',
          touchHandler: 'BackButton',
          data: { compositeId: 'errorButton', text: '::button_label_reload' },
        },
      ],
    },
  },
} satisfies LayoutTable
