/*
 * Builds the two top bars, the spacers and lines between the parts of a screen, and the button
 * that refreshes figures. Both bars spread the same element settings, then the same data, and add
 * only a compositeId and their buttons. They differ in the menu that the first button opens:
 * 'drawerMenu' or 'guestDrawerMenu'. The bar's title starts as '::label_home' in the context item
 * 'TopTitle', until a screen writes another.
 */
import type { ElementTable } from '../../core/tilex/layout_types.ts'

/** The next tile stands right below. */
const noGap = { marginBottom: 0 }

/** Its tile listens to the context: screens change the title and the first button by writing there. */
const topbar = {
  renderer: 'SimpleComposite',
  touchHandler: 'TopBar',
  dataResolver: { resolver: 'ContextInitializer', contextItem: 'TopTitle', value: '::label_home', always: true },
} as const

/**
 * The expression works as a choice: with backButton set, the && yields 'icon_arrow_left_02', and
 * otherwise the || falls through to 'icon_hamburger'. That holds because the first icon's name
 * isn't an empty string. Each bar adds its components after spreading this, so components put here
 * would be replaced.
 */
const topbarData = {
  buttonGroup: 'pageTopbar',
  controlStyle: { border: 'none' },
  sourceDataRef: 'context',
  transforms: {
    transform: {
      'components.backButton.enabledImage': {
        expression: "(backButton && 'icon_arrow_left_02') || 'icon_hamburger'",
      },
    },
  },
}

/**
 * Lacks the layout to open, since that is where the bars differ; each adds its popUpLayout and the
 * measures in drawer.
 */
const menuButton = { controller: 'ButtonController', eventData: 'topbarDefault' }
/** The menu's pop-up. */
export const drawer = { popupWidth: 0.9, popupHeight: 1, popupTopOffset: 0, popupLeftOffset: 0, allowscroll: true }

/**
 * Shared by both bars, and statsRefreshButton spreads papiClearData into its own data. A method
 * added to the list therefore counts for all three buttons, and so does a change of target.
 */
const topbarButtons = {
  refreshButton: {
    controller: 'ButtonController',
    eventData: 'papiClear',
    papiClearData: {
      methods: { 'account/info': '', 'ships/stats': '' },
      target: '@curr',
      targetLayout: '@curr',
      sourceDataRef: 'context',
    },
  },
  notification: { controller: 'ButtonController', eventData: 'notifications', popUpLayout: 'notification_Stub' },
}

/** The frame's bar, and what stands between the parts of most screens. */
export const pageElements = {
  pageTopbar: {
    ...topbar,
    data: {
      ...topbarData,
      compositeId: 'appTopBar',
      components: {
        backButton: { ...menuButton, popUpLayout: 'drawerMenu', popupData: drawer },
        ...topbarButtons,
      },
    },
  },
  guestPageTopbar: {
    ...topbar,
    data: {
      ...topbarData,
      compositeId: 'guest_appTopBar',
      components: {
        backButton: { ...menuButton, popUpLayout: 'guestDrawerMenu', popupData: drawer },
        ...topbarButtons,
      },
    },
  },

  pageSpacer: { renderer: 'Text' },
  encycSpacer: { renderer: 'Text', styleClass: 'tilex9' },
  pageSBlueline: { renderer: 'SimpleComposite', layout: noGap, data: { compositeId: 'line_SolidBlue' } },
  pageSBlueline_Bottom: { renderer: 'SimpleComposite', layout: noGap, data: { compositeId: 'line_SolidBlue_bottom' } },
  pageSBluelineLong: { renderer: 'SimpleComposite', layout: noGap, data: { compositeId: 'line_SolidBlueLong' } },
  pageSBlue_long_centered: {
    renderer: 'SimpleComposite',
    layout: noGap,
    data: { compositeId: 'line_SolidBlueLong_centered' },
  },
  pageGGreyLine: { renderer: 'SimpleComposite', layout: noGap, data: { compositeId: 'line_GradlightGrey' } },
  pageDottedGreyLine: { renderer: 'SimpleComposite', data: { compositeId: 'greyDashLine' } },

  /** Drops the account's cached figures and shows the screen again. */
  statsRefreshButton: {
    renderer: 'Button',
    touchHandler: 'ClearPAPICache',
    data: { img: 'icon_refresh', ...topbarButtons.refreshButton.papiClearData },
  },
  TestZeph: { renderer: 'Text', data: { text: 'Deepline', fontEm: 3 } },
} satisfies ElementTable
