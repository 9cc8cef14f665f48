/*
 * Describes the tiles of the home screens as data: the player's header, premium time and money,
 * graphs, and buttons that lead elsewhere. Most buttons spread homeButton first and then add their
 * picture, title and goal, so a later entry overrides the shared one: homeCompareLink turns haslit
 * to true and imgPct from 0.8 to 1.2. Player figures come through PlayerStat resolvers, whose
 * playerDataRequired maps a field of data to the figure wanted for the account behind loggedInId.
 * Navigation is described by target, targetLayout and, for some, targetContext.
 */
import type { ElementTable } from '../../core/tilex/layout_types.ts'

/** What the buttons of the home screens share. */
const homeButton = {
  styleClass: 'tilex4 border3 font1 color7',
  fontEm: 2.5,
  fontGroup: 'homeButtonsLabel',
  titlePct: 0.25,
  imgPct: 0.8,
  haslit: false,
  litState: 0,
  delightOnSelect: true,
  target: 'maincontent',
}

/**
 * Several tiles open serviceRecordScreen and differ only in ServiceRecord_tab: one for statistics,
 * two for ratings, three for vehicles, four for awards. Each sends stat_idRef along with it, so
 * keep the pair together. The header, premium and money resolvers are marked optional, while
 * homeTabletStats is not and starts from a value of 0. homeForums has no targetLayout: its Config
 * resolver names link as the place for forumURL, and its touch handler is ExternalLink. homeClan
 * has a fontGroup of its own, apart from the other buttons, and homeGuestMainInfograph targets
 * content instead of maincontent.
 */
export const homeElements = {
  userHeader: {
    renderer: 'User',
    styleClass: 'tilex',
    dataResolver: {
      resolver: 'PlayerStat',
      optional: true,
      account_idRef: 'loggedInId',
      playerDataRequired: { title: 'UserNameWithClan' },
    },
    data: {
      background: 'header_page_main',
      title: '',
      clan: '',
      nameFontEm: 2,
      target: 'maincontent',
      targetLayout: 'serviceRecordScreen',
      targetContext: { ServiceRecord_tab: 'one', stat_idRef: 'loggedInId' },
    },
  },
  premiumStatus: {
    renderer: 'PremiumStatus',
    styleClass: 'tilex',
    dataResolver: {
      resolver: 'PlayerStat',
      optional: true,
      account_idRef: 'loggedInId',
      playerDataRequired: { AccountType: 'AccountType', PremiumMinutesLeft: 'PremiumMinutesLeft' },
    },
    data: { expires: '', imgPct: 0.75, align: 'center', fontEm: 1.2, styleClass: 'font2 color9' },
  },
  playerMoney: {
    renderer: 'PlayerMoney',
    styleClass: 'tilex',
    dataResolver: {
      resolver: 'PlayerStat',
      optional: true,
      account_idRef: 'loggedInId',
      playerDataRequired: { gold: 'gold', credit: 'credit', freexp: 'freexp' },
    },
    data: { topdivider: 'scanlight', fontEm: 1.3 },
  },

  homeStatInfograph: {
    renderer: 'SimpleComposite',
    styleClass: 'tilex',
    touchHandler: 'Button',
    data: {
      compositeId: 'MainPageStatsButton',
      text: '::label_stats',
      target: 'maincontent',
      targetLayout: 'serviceRecordScreen',
      targetContext: { ServiceRecord_tab: 'one', stat_idRef: 'loggedInId' },
    },
  },
  homeCompareLink: {
    renderer: 'Button',
    touchHandler: 'Button',
    data: {
      ...homeButton,
      img: 'gen_iconcompare',
      haslit: true,
      imgPct: 1.2,
      title: '::button_label_tank_comparison',
      targetLayout: 'tankComparisonScreen',
    },
  },
  homeVideoGuide: {
    renderer: 'Button',
    touchHandler: 'Button',
    data: {
      ...homeButton,
      img: 'main_videoguide',
      title: '::button_label_video_guides',
      targetLayout: 'videoGuideHomeScreen',
    },
  },
  homeServiceRatings: {
    renderer: 'Button',
    touchHandler: 'Button',
    data: {
      ...homeButton,
      img: 'gen_iconrating',
      title: '::label_ratings',
      targetLayout: 'serviceRecordScreen',
      targetContext: { ServiceRecord_tab: 'two', stat_idRef: 'loggedInId' },
    },
  },
  homeClan: {
    renderer: 'Button',
    touchHandler: 'Button',
    data: {
      ...homeButton,
      fontGroup: 'homeButtonsLabel2',
      img: 'clan_management_militarypersonnel',
      title: '::button_label_clan_management',
      titleAlign: 'left',
      titlePct: 0.75,
      textAlign: 'center',
      sideMargins: 6,
      targetLayout: 'clan_Test',
    },
  },
  homeServiceVehicle: {
    renderer: 'Button',
    touchHandler: 'Button',
    data: {
      ...homeButton,
      img: 'main_personalvehicles',
      title: '::label_my_tanks',
      titleAlign: 'right',
      titlePct: 0.5,
      textAlign: 'left',
      sideMargins: 6,
      targetLayout: 'serviceRecordScreen',
      targetContext: { ServiceRecord_tab: 'three', stat_idRef: 'loggedInId' },
    },
  },
  homeServiceAward: {
    renderer: 'Button',
    touchHandler: 'Button',
    data: {
      ...homeButton,
      img: 'gen_achievement',
      title: '::label_awards',
      targetLayout: 'serviceRecordScreen',
      targetContext: { ServiceRecord_tab: 'four', stat_idRef: 'loggedInId' },
    },
  },
  homeForums: {
    renderer: 'Button',
    touchHandler: 'ExternalLink',
    dataResolver: {
      resolver: 'Config',
      value: 'forumURL',
      language: false,
      defaultLanguage: 'en',
      saveToRef: 'link',
    },
    data: { ...homeButton, img: 'gen_icon_forums', title: '::button_label_forums' },
  },
  homeTabletStats: {
    renderer: 'SimpleComposite',
    styleClass: 'tilex',
    dataResolver: {
      resolver: 'PlayerStat',
      account_idRef: 'loggedInId',
      playerDataRequired: { value: 'battle_avg_xp' },
    },
    data: {
      compositeId: 'xpElement',
      text: '::label_average_xp_per_battle',
      value: 0,
      image: 'gen_icon_avgxp',
      target: 'maincontent',
      targetLayout: 'serviceRecordScreen',
      targetContext: { ServiceRecord_tab: 'one', stat_idRef: 'loggedInId' },
    },
  },
  homeGuestMainInfograph: {
    renderer: 'SimpleComposite',
    styleClass: 'tilex',
    touchHandler: 'Button',
    data: { compositeId: 'HomeGuestCircleValueGraph', target: 'content', targetLayout: 'loginScreen' },
  },
  homeTestButton: {
    renderer: 'Text',
    touchHandler: 'Button',
    data: { text: 'Test Tank Stats', fontEm: 2, target: 'maincontent', targetLayout: 'tankStatScreen' },
  },
} satisfies ElementTable
