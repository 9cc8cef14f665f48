import type { DataRecord } from '../../../src/core/data.ts'

const picture = (name: string) => new URL(`/services/pictures/${name}.png`, location.href).href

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

const rise = { value: 15_323, image: 'gen_arrow_increase', color: '#ffff89' }
const fall = { value: -27, image: 'gen_arrow_decrease', color: '#Ff8989' }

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
}
