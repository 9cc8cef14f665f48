/*
 * Describes the buttons that lead from one main screen to another, as a table of named entries
 * that layouts place by key, the way `fixedMenu` in `app.ts` lists `bottomBarHome`. An entry names
 * its renderer and touch handler and holds the data for both. The bottom bar buttons also go
 * through the `NavButton` resolver and share one base, while the option and language buttons carry
 * full data of their own.
 */
import type { ElementTable } from '../../core/tilex/layout_types.ts'

/** The bottom menu's buttons are lit while the content area shows their screen or one of its child targets. */
const menuButton = { haslit: true, imgPct: 0.6, target: 'maincontent', buttonGroup: 'MainMenu' }

/**
 * In the bottom bar entries the shared base is spread first, so a key written after it wins. The
 * home button alone starts with `litState: 1`. A screen reached from within a section has to be
 * listed in `childTargets`, or its button won't count it: `aboutScreen` belongs to the options
 * button this way.
 */
export const menuElements = {
  bottomBarHome: {
    renderer: 'Button',
    touchHandler: 'Button',
    dataResolver: 'NavButton',
    data: { ...menuButton, img: 'bottombar_home', litState: 1, targetLayout: 'homeScreen' },
  },
  bottomBarFriend: {
    renderer: 'Button',
    touchHandler: 'Button',
    dataResolver: 'NavButton',
    data: { ...menuButton, img: 'bottombar_friend', targetLayout: 'friendScreen' },
  },
  bottomBarNews: {
    renderer: 'Button',
    touchHandler: 'Button',
    dataResolver: 'NavButton',
    data: { ...menuButton, img: 'bottombar_news', targetLayout: 'newsScreen' },
  },
  bottomBarTreadex: {
    renderer: 'Button',
    touchHandler: 'Button',
    dataResolver: 'NavButton',
    data: {
      ...menuButton,
      img: 'bottombar_treadex',
      targetLayout: 'encyclopediaVehicleSelectorScreen',
      childTargets: ['encyclopediaTankScreen'],
    },
  },
  bottomBarOption: {
    renderer: 'Button',
    touchHandler: 'Button',
    dataResolver: 'NavButton',
    data: {
      ...menuButton,
      img: 'bottombar_options',
      targetLayout: 'optionHomeScreen',
      childTargets: ['aboutScreen'],
    },
  },
  bottomBarVideoGuide: {
    renderer: 'Button',
    touchHandler: 'Button',
    dataResolver: 'NavButton',
    data: { ...menuButton, img: 'bottombar_vid', targetLayout: 'videoGuideHomeScreen' },
  },

  /** Each use gives its own picture, title and destination. */
  optionMenuButton: {
    renderer: 'Button',
    touchHandler: 'Button',
    data: {
      styleClass: 'tilex4 border3 font1 color7',
      img: 'opt_icon_logout',
      imgPct: 0.6,
      title: '::label_log_out',
      titleAlign: 'right',
      titlePct: 0.7,
      textAlign: 'left',
      sideMargins: 6,
      fontEm: 2,
      target: 'maincontent',
      targetLayout: 'guestOptionHomeScreen',
    },
  },
  languageMenuButton: {
    renderer: 'LanguageButton',
    styleClass: 'tilex4',
    touchHandler: 'LanguageButton',
    data: {
      styleClass: 'font1 color7',
      img: 'opt_icon_logout',
      titleBackground: '#000000',
      showFlag: true,
      fontEm: 2.5,
    },
  },
} satisfies ElementTable
