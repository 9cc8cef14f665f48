/*
 * Defines the app's frame, loading and error screens and small pop-ups as plain data, with the
 * backgrounds and settings that screens share. Each screen has named sets, 'default' among them,
 * and a set pairs its layoutList with its elements in order. Messages use messageGrid, where a
 * screen without a button simply gives two elements. In fleetBackground the horizon is measured on
 * the grid, whose width shrinks on low pages: at 400 by 600 pixels, with leastHeight 2 and horizon
 * 1.2, the grid is 300 wide, the horizon lies at 360, and the picture is moved down by 360 - 300 =
 * 60.
 */
import { errorMessage, loginErrorMessage } from '../../common/error_message.ts'
import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutBackground, LayoutConfig, LayoutDefinition, LayoutTable } from '../../core/tilex/layout_types.ts'
import { drawer } from '../element_definitions/page.ts'

/** Behind most screens: the sky above, and the sea at the foot of the page. */
export const seaBackground = {
  color: '#0D3F51',
  top: { image: 'downloaded/assets/zeph/bg/phone_bg_top.png', width: 640, height: 1136 },
  bottom: { image: 'downloaded/assets/zeph/bg/phone_bg_bot.png', width: 640, height: 825 },
} satisfies LayoutBackground

/**
 * The fleet at dawn, behind the screens before the app itself.
 *
 * @param horizon where it lies on the page, as a share of the grid's width
 * @param leastHeight the grid's own: the picture is always as wide as the page
 */
export const fleetBackground = (horizon: number, leastHeight: number): LayoutBackground => ({
  top: {
    image: 'downloaded/assets/zeph/bg/bg_login.png',
    position: `0 calc(${horizon} * min(100vw, 100vh / ${leastHeight}) - 75vw)`,
  },
})

/** The pop-ups that tell of an icon. */
export const iconPopUp = {
  controlStyle: { backgroundColor: '#094c5f', border: '1px solid #19a5a5', borderRadius: '10px' },
  nameStyleClass: 'font3 color9',
  descriptionStyleClass: 'font1 color3',
  closeStyleClass: 'font3 color9',
}

/**
 * Both sets of the app spread this, so the two rows must go on matching their two elements: the
 * top bar, then 'maincontent'. That id is the target which buttons all over the app name, so it
 * has to be the same in each set. The spread is shallow, and a set with its own layout would have
 * to repeat the columns and the ratio. The tablet's set narrows the menu's pop-up from 0.9 to 0.6
 * and keeps the other measures of drawer. The title '${context.TopTitle}' is plain text here, in
 * single quotes, to be filled in from the context later.
 */
const frame = {
  layout: {
    numColumns: 1,
    tileAspectRatio: 4,
    layoutList: [
      [1, '#'],
      [1, '*'],
    ],
  },
  childStyleClass: 'appcontainer',
  loadingLayout: 'genericLoadingScreen',
} as const

/** A space, the message, and the button where there is one. */
const messageGrid = {
  numColumns: 1,
  tileAspectRatio: 4,
  leastHeight: 0.9,
  layoutList: [
    [1, 1],
    [1, '#'],
    [1, 0.35],
  ],
} satisfies LayoutConfig

/** The server's fault, or the network's. */
const serverError = [
  'pageSpacer',
  errorMessage('::header_error', '::text_there_was_an_error_accessing_the_quelmar_servers_try_again_in_a_few_minutes'),
  {
    renderer: 'SimpleComposite',
    touchHandler: 'BackButton',
    data: { compositeId: 'genericButton', text: '::button_label_back' },
  },
] satisfies LayoutDefinition['elements']

/** What most screens have in common. */
export const seaPage = { background: seaBackground, loadingLayout: 'genericLoadingScreen' }

/** The app's frame, its first screens, and what it shows when something is wrong. */
export const layoutdefs = {
  app: {
    default: {
      ...frame,
      elements: [
        {
          elementDef: 'pageTopbar',
          data: { listenForContextChange: true, components: { header: { text: '${context.TopTitle}' } } },
        },
        { id: 'maincontent', content: 'homeScreen', touchHandler: 'Scroll', allowscroll: true },
      ],
    },
    tablet_noNav: {
      ...frame,
      elements: [
        {
          elementDef: 'pageTopbar',
          data: {
            compositeId: 'appTopBar_Tablet',
            listenForContextChange: true,
            components: {
              header: { text: '${context.TopTitle}' },
              backButton: { popupData: { ...drawer, popupWidth: 0.6 } },
            },
          },
        },
        { id: 'maincontent', content: 'homeScreen', allowscroll: true },
      ],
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
      childStyleClass: 'tilex2',
      elements: [
        { renderer: 'FontPreloader', data: { preloadFonts: ['fontbold', 'fontnormal'] } },
        {
          renderer: 'LoadingAnim',
          data: { imgsrc: 'downloaded/assets/zeph/bg/phone_bg_bot.png', styleClass: 'loading' },
        },
      ],
    },
  },

  genericLoadingScreen: {
    default: {
      layout: { numColumns: 3, pinBottom: true, layoutList: [[3, '*']] },
      background: seaBackground,
      // As a page of its own it waits for the app's start.
      keepOnRefresh: true,
      elements: [
        { renderer: 'LoadingAnim', data: { text: '', styleClass: 'loading', imageHeight: 128, imageWidth: 128 } },
      ],
    },
  },

  mustUpgradeErrorScreen: {
    default: {
      ...seaPage,
      layout: messageGrid,
      elements: [
        'pageSpacer',
        errorMessage('::header_new_version_available', '::button_label_you_must_upgrade_the_app'),
      ],
    },
  },

  networkInitFailureErrorScreen: {
    default: {
      ...seaPage,
      layout: { ...messageGrid, sideGutters: true },
      elements: [
        'pageSpacer',
        errorMessage('::header_error', '::networkInitFailureErrorScreen'),
        {
          renderer: 'SimpleComposite',
          touchHandler: 'BackButton',
          data: { compositeId: 'genericButton', text: '::button_label_reload' },
        },
      ],
    },
  },

  genErrorScreen: {
    default: { ...seaPage, layout: messageGrid, elements: serverError },
    // Nothing chooses this set yet.
    tablet_noNavX: {
      ...seaPage,
      layout: {
        ...messageGrid,
        tileAspectRatio: 8,
        layoutList: [
          [1, 0.5],
          [1, '#'],
          [1, 0.35],
        ],
      },
      elements: serverError,
    },
  },

  loginErrorScreen: {
    default: {
      ...seaPage,
      layout: messageGrid,
      elements: [
        'pageSpacer',
        loginErrorMessage,
        {
          renderer: 'SimpleComposite',
          touchHandler: 'Button',
          data: {
            compositeId: 'genericButton',
            text: '::text_return_to_login_page',
            target: 'content',
            targetLayout: 'loginScreen',
          },
        },
      ],
    },
  },

  playStoreErrorScreen: {
    default: {
      ...seaPage,
      layout: { ...messageGrid, sideGutters: true },
      elements: [
        'pageSpacer',
        errorMessage('::label_warning', '::googleplaystoreneeded'),
        {
          renderer: 'SimpleComposite',
          touchHandler: 'Button',
          data: {
            compositeId: 'genericButton',
            text: '::button_label_ok',
            components: { button: { label: '::button_label_ok' } },
            target: '@curr',
            targetLayout: '@curr',
            addPageToNavHistory: false,
          },
        },
      ],
    },
  },

  notification_Stub: {
    default: {
      layout: { numColumns: 4, layoutList: [[4, 1]] },
      elements: [
        {
          renderer: 'HtmlTemplate',
          styleClass: 'tilex10',
          layout: { marginBottom: 1 },
          data: { html: '<div style="text-align: center">Notification Stub</div>' },
        },
      ],
    },
  },

  /** Says that wheels of modules have turned by themselves, and can be switched off. */
  module_Stub: {
    default: {
      ...tilesOnGrid({ numColumns: 8, tileAspectRatio: 0.5 }, [
        [[8, 0.1], 'pageSpacer'],
        [
          [8, 2],
          {
            renderer: 'HtmlTemplate',
            styleClass: 'modulePopUp',
            layout: { marginBottom: 1 },
            data: {
              html: '<img src="{{img.alert}}" style="display: block; width: 35%; margin: 0 auto; padding-top: 20px">',
            },
          },
        ],
        [
          [8, 0.5],
          {
            renderer: 'HtmlTemplate',
            styleClass: 'modulePopUp',
            layout: { marginBottom: 1 },
            data: { html: '<div style="margin: 0 10px; text-align: center">{{locstr.::text_modules_moved}}</div>' },
          },
        ],
        [[8, 0.3], 'pageSpacer'],
        [
          [1, 0.4],
          {
            renderer: 'Button',
            touchHandler: 'Button',
            styleClass: 'font3',
            data: {
              img: 'icon_button1',
              imgPct: 1,
              haslit: true,
              litState: 0,
              contextToggle: { on: { disableModulePopUp: true }, off: { disableModulePopUp: false } },
            },
          },
        ],
        [
          [7, 0.4],
          {
            renderer: 'HtmlTemplate',
            data: {
              html: '<div style="font-size: 12px; line-height: 22px">{{locstr.::text_dont_show_me_this_again}}</div>',
            },
          },
        ],
        [[8, 0.05], 'pageSpacer'],
        [[8, 0.15], 'pageSBlueline'],
      ]),
    },
  },
} satisfies LayoutTable
