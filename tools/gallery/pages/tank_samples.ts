/*
 * Holds made-up data for the tank composites, looked up by the name of the composite. Simple
 * composites get their values at the top level; those with several members get a components object
 * with one record per member. Data that several composites share is declared first and then used
 * as it is, wrapped or spread in tankSamples. Where it is used as it is, the entries hold the same
 * object, so changing it through one of them changes the others. The keys are typed as plain
 * strings, so the compiler does not notice a misspelt name.
 */
import type { DataRecord } from '../../../src/core/data.ts'

/**
 * Makes a full address on the host that serves the page. The leading slash drops the path of the
 * page, so 'vehicle/1052' gives /services/pictures/vehicle/1052.png from whatever folder the page
 * is in. It runs while the module loads, so importing this module needs a global location, as in a
 * browser.
 */
const picture = (name: string) => new URL(`/services/pictures/${name}.png`, location.href).href

/**
 * Used by NewsComponent and NewsComponentTablet alike, so both show the same story. Its icon is a
 * full address from picture(), while images such as 'gen_icon_target' are given by bare name.
 */
const article = {
  components: {
    NewsIcon: { image: picture('news/event') },
    NewsTitle: { text: 'Weekend of Double Experience for Every First Victory of the Day' },
    NewsStory: {
      text: 'From Friday noon to Monday noon the first victory with each vehicle counts twice. Bring your friends, your spare tracks and a flask of tea: the nights will be long and the convoys short.',
    },
    NewsType: { text: 'Events' },
    NewsDate: { text: '3 March 2015' },
  },
}

/**
 * The arrow and colour are set by hand and do not follow from the value, so a change of sign here
 * means changing all three. It stands alone in rankDelta and rankDeltaBottom, and ratingStatG
 * spreads it beside its components.
 */
const rise = { value: 15_323, image: 'gen_arrow_increase', color: '#ffff89' }
/**
 * The counterpart of rise for a loss, with the same three fields. It stands alone in
 * rankDelta2Wide and rankDeltaBottomPhone, and ratingStat spreads it.
 */
const fall = { value: -27, image: 'gen_arrow_decrease', color: '#Ff8989' }

/**
 * Shared by the phone and tablet forms of MyTanksXP. The average of 586 has to stay below the
 * maximum of 3871 for the figures to make sense.
 */
const experience = {
  components: { totalXPValue: { value: 1234567 }, maxXPValue: { value: 3871 }, avgXPValue: { value: 586 } },
}

/**
 * Has no components object around it, unlike experience and moduleData, because tankStatPic adds a
 * background and a badge among these members. Each use therefore has to wrap it: tankTitle as it
 * is, tankStatPic after the spread. The myTankList entry repeats the same tank under its own
 * member names and does not follow changes made here.
 */
const vehicle = {
  TankName: { text: 'DV-52 Woodpecker' },
  TankType: { image: 'heavyTank' },
  TankTier: { value: 8 },
  TankImage: { image: picture('vehicle/1052') },
}

/**
 * Already wrapped in components, so moduleDetailPhone and moduleInfoTablet take it as it is. For
 * treadexModuleItem it is spread to add an image at the top level, beside components; that image
 * has the same name as the one in modulePic, so the two should be changed together.
 */
const moduleData = {
  components: {
    modulePic: { image: 'top_modules_gun' },
    moduleTier: { value: 7 },
    moduleName: { text: '85 mm D-5S-85BM' },
  },
}

/**
 * A rise from 0.42 to 0.61 in deltaBarGraph. For treadexStatStandAlone the graph is replaced by
 * one that falls from 0.72 to 0.61. That works because graph comes after the spread, and since a
 * spread is shallow, the new graph has to give both start and end. The units begin with a space to
 * part them from the number.
 */
const bar = {
  graph: { start: 0.42, end: 0.61 },
  graphLabel: { text: '::label_firepower' },
  graphValue: { value: 1834, units: ' ::measurement_dpm' },
  valueTop: { text: '::label_view_range' },
  label: { image: 'gen_scout' },
}

/**
 * Used by moduleStatInfo and its tablet form. The label is also taken by moduleValueCompare, which
 * sets 7.06 against 5.2, so a new label here changes that comparison as well.
 */
const row = { label: { text: '::label_rate_of_fire ??(::measurement_r_min??)' }, value: { value: 7.06 } }
/**
 * The same shape as row, but the value is given as text, since '120/161/43' is three figures and
 * not one number. Its label is reused by moduleTextCompare, where the right side is '--'.
 */
const textRow = { label: { text: '::label_penetration ??(::measurement_mm??)' }, value: { text: '120/161/43' } }

/**
 * Shared by clanHomeTitle and clanHomeTitle2. The clanName member takes two fields, the tag and
 * the name, and clanDays has a number under text where the position has a string.
 */
const clanTitle = {
  components: {
    clanName: { clanTag: 'HEDGE', clanName: 'Hedgehogs of the Lower Road' },
    clanPosition: { text: 'Executive Officer' },
    clanDays: { text: 215 },
  },
}

/**
 * Fills five composites, from the personnel header to the demotion form. The victory share is a
 * fraction, 0.534 for 53.4 per cent, whereas myTankList gives its victoryValue as the whole number
 * 53; the two forms are not interchangeable. Clan_PersonnelHeader puts group and selected beside
 * components, so they do not belong in here.
 */
const member = {
  username: { text: 'GravelRoad_77' },
  role: { text: 'Executive Officer' },
  victory: { value: 0.534 },
  avgXp: { value: 586.3 },
  rating: { value: 7421 },
  battles: { value: 12345 },
}

/** What the tank applet's screens give the composites. */
export const tankSamples: Record<string, DataRecord> = {
  textButton: { text: '::button_label_compare_tanks' },
  redSubTitle: { text: '::sub_header_induction_criteria' },
  TabTextWheel: { TabText: 0, tabs: ['::button_label_per_battle', '::button_label_all_time'] },

  statGlobalRating: { value: 7421 },
  tripleGauge: { components: { graph1: { value: 0.534 }, graph2: { value: 12345 }, graph3: { value: 0.287 } } },
  barGraph: { text: '::label_hit_ratio', value: 0.6734, image: 'gen_icon_target' },
  imageStat: { text: '::label_damage_caused', value: 1234567, image: 'gen_icon_damagecaused' },
  playerStatAvgStats: {
    components: {
      vehicleDestroyValue: { value: 1.2345 },
      spottedVehiclesValue: { value: 2.01 },
      baseCaptureValue: { value: 123456 },
      baseDefenseValue: { value: '--' },
    },
  },
  ratioStat: {
    components: { ratio: { value: 1.472 }, ratioTop: { value: 12345678 }, ratioBottom: { value: 8386942 } },
  },
  MasteryBadges: {
    components: {
      valueMasterClass: { value: 7 },
      value1stClass: { value: 23 },
      value2ndClass: { value: 48 },
      value3rdClass: { value: 104 },
    },
  },
  vehicleUsedGraph: { values: [0.08, 0.32, 0.41, 0.19, 0] },

  friendListing: {
    components: {
      friendPic: { image: picture('avatar/1') },
      friendName: { text: 'GravelRoad_77' },
      lastPlayedLabel: { lastPlayDate: '3/12/2015', visible: true },
      doyouVRKmate: { image: 'gen_icon_vrk' },
    },
  },
  friendSearchList: { components: { friendName: { text: '[HEDGE] GravelRoad_77' } } },
  friendsHeader: {
    components: {
      friendPic: { image: picture('avatar/1') },
      friendName: { text: 'GravelRoad_77 [HEDGE]' },
      lastPlayedLabel: { lastplayedTime: '3/12/2015' },
      clanRole: { text: 'Executive Officer' },
    },
  },
  NewsComponent: article,
  NewsComponentTablet: article,
  videoGuideLarge: {
    components: {
      videoImage: { image: picture('film/1') },
      videoName: { text: 'How to Use the Terrain When Nobody Else Does' },
      videoDate: { text: '3 March 2015' },
    },
  },

  ratingStatG: {
    ...rise,
    components: {
      icon: { image: 'gen_icon_victory' },
      statLabel: { text: '::label_victories' },
      rank: { value: 123456 },
      statValue: { value: 0.534, units: '%', multiplyBy100: '1' },
    },
  },
  ratingStat: {
    ...fall,
    components: {
      icon: { image: 'gen_icon_avgxp' },
      statLabel: { text: '::label_avg_xp_per_battle' },
      rank: { value: 1234 },
      statValue: { rankValue: 586 },
    },
  },
  rankDelta: rise,
  rankDelta2Wide: fall,
  rankDeltaBottom: rise,
  rankDeltaBottomPhone: fall,
  rankRank: { value: 123456 },
  rankValue: { value: 586 },
  ratingBattleValue: { value: 1204 },
  ratingGlobalRatingPhone: { value: 7421 },
  ratingGlobalRatingTablet: { value: 7421 },
  ratingXPElement: { value: 586 },
  splitCircleValueGraph: { value: 0.534, end: 12345, delta: -27, text: '::label_hit_ratio' },
  splitCircleValueGraphSmall: { value: 0.534, end: 12345, delta: 56, text: '::label_victories' },
  battlesNeeded: { components: { neededCount: { value: 12 } } },
  ratingRankHelp: {
    components: {
      rankDescription: { text: '::helptext_your_current_rank' },
      deltaDescription: { text: '::helptext_change_since_last_rating_update' },
    },
  },
  helpRatingArrows: {
    components: {
      redText: { text: '::helptext_red_means_a_drop_in_rating' },
      greenText: { text: '::helptext_green_means_a_rise_in_rating' },
    },
  },

  MyTanksSort: {
    items: ['a-z', 'victory', 'battle', 'nation', 'type', 'tier'].map((order) => ({
      image: `gen_icon_by${order}`,
      value: order,
    })),
  },
  NationSelector: {
    TankNation: 'usa',
    noBlankEntry: true,
    allNations: ['usa', 'uk', 'fr', 'ussr', 'germany', 'japan', 'china'].map((id) => ({ id })),
  },
  PackageSelector: {
    noBlankEntry: true,
    packages: ['Stock', 'Recon', 'Attack', 'Speed'].map((type, package_id) => ({ type, package_id })),
  },
  myTankList: {
    components: {
      tankName: { text: 'DV-52 Woodpecker' },
      tankBG: { image: 'bg/bg_flag_ussr' },
      tankImage: { image: picture('vehicle/1052') },
      tankIcon: { image: 'heavyTank' },
      tankMastery: { image: 'gen_badge_master' },
      tankTier: { value: 8 },
      victoryValue: { value: 53 },
      battleFoughtValue: { value: 1234 },
    },
  },
  tankTitle: { components: vehicle },
  tankStatPic: {
    name: 'Ace Tanker',
    components: { ...vehicle, TankBG: { image: 'bg/bg_flag_ussr' }, TankMastery: { image: 'gen_badge_master' } },
  },
  MyTanksXP_Phone: experience,
  MyTanksXP_Tablet: experience,

  tankPackageInfo: {
    components: {
      PackageName: { text: 'Attack' },
      NationName: { text: 'U.S.S.R.' },
      NationImage: { image: 'bg/bg_flag_ussr' },
      WeightCurrent: { value: 45720 },
      WeightMax: { value: 46500 },
      HP: { value: 1420 },
      packageXP: { value: 22500 },
      packageCost: { value: 96400 },
    },
  },
  treadexStatLabel: { components: { valueTop: { text: '::label_armament' }, label: { image: 'gen_attack' } } },
  armorDetailsTitle: { text: '::label_configuration' },
  deltaBarGraph: { components: bar },
  treadexStatStandAlone: { components: { ...bar, graph: { start: 0.72, end: 0.61 } } },
  treadexModuleItem: { ...moduleData, image: 'top_modules_gun' },
  TreadexConfig: {
    components: {
      ConfigGunName: { text: '85 mm D-5S-85BM' },
      ConfigTurretName: { text: 'DV-52 Woodpecker, second pattern' },
      ConfigEngineName: { text: 'V-2-34' },
      ConfigSuspensionName: { text: 'DV-52' },
      ConfigGunTier: { value: 7 },
      ConfigTurretTier: { value: 8 },
      ConfigEngineTier: { value: 6 },
      ConfigSuspensionTier: { value: 8 },
    },
  },
  moduleDetailPhone: moduleData,
  moduleInfoTablet: moduleData,
  moduleStatInfo: { components: row },
  moduleStatInfoText: { components: textRow },
  moduleStatInfoTablet: { components: row },
  moduleStatInfoTextTablet: { components: textRow },
  moduleValueCompare: {
    components: { label: row.label, valueLeft: { value: 7.06 }, valueRight: { value: 5.2 } },
  },
  moduleTextCompare: {
    components: { label: textRow.label, valueLeft: { text: '120/161/43' }, valueRight: { text: '--' } },
  },

  TankStatComparisonSmall: {
    text: '::label_hull_front',
    units: ' ::measurement_mm',
    image: 'gen_defense',
    left: 75,
    right: 100,
  },
  TankComparePrice: {
    components: {
      LeftCoin: { image: 'credit' },
      LeftNumber: { value: 2500000 },
      RightCoin: { image: 'gold' },
      RightNumber: { value: 9500 },
    },
  },

  clanLargeButton: { image: 'clan_management_militarypersonnel', text: '::button_label_military_personnel' },
  clanHomeTitle: clanTitle,
  clanHomeTitle2: clanTitle,
  clanPageInfo2: { components: { clanName: { text: 'Hedgehogs of the Lower Road' }, clanTag: { tag: 'HEDGE' } } },
  clanCommander: { components: { commanderName: { text: 'GravelRoad_77' } } },
  clanInfoMembers: { components: { memberValue: { value: 87 }, createdDate: { text: '3/12/2015' } } },
  confirmHeader: { components: { label: { text: '::button_dismiss' } } },
  Clan_PersonnelHeader: { group: 'gallery', selected: true, components: member },
  clan_PersonalStats: { components: member },
  clan_PersonalStats_Private: { components: member },
  clan_PersonalStats_Promote: { components: member },
  clan_PersonalStats_Demote: { components: member },
  Clan_InvitationListItem: {
    components: {
      username: { text: 'GravelRoad_77 [HEDGE]' },
      statValue: { value: 12345 },
      indicator: { visible: true },
    },
  },
  friendSearchInviteList: { nickname: 'GravelRoad_77', clan_tag: 'HEDGE' },
}
