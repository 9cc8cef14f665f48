/*
 * Describes the elements of the statistics and ratings screens: titles, column headers, figures,
 * graphs, arrows for change, and the tabs that choose a period. Data entries start with plain
 * values, and a `PlayerStat` resolver names what replaces them. In its maps the key is a place in
 * the element's data and the value a field of the rating, so `end: 'rank'` puts the rank into
 * `end`, and a dotted key such as `components.rank.value` reaches into a component. The tabs pair
 * with `tabContext` by position: the third tab, for 7 days, sets `timetype` to `'7'`. Both lists
 * must keep the same order and length.
 */
import type { ElementTable } from '../../core/tilex/layout_types.ts'

/**
 * The look that `statsSubHeader` and `ratingBattlePerformanceTitle` have in common; they add their
 * text, and the first a red divider as well. It is spread before the element's own keys, so an
 * element can replace a value by naming it again. The same pattern serves the sets below:
 * `ratingTotalXpRankLabel` spreads `columnHeader` and then gives its own `fontGroup`, so it ends
 * with `totalXpRankLabel` and no longer with `battlePerfHeaders`. A key moved above the spread
 * would lose to the shared one. The copy is shallow: the arrays in `change` are the same objects
 * in the elements that spread it.
 */
const sectionTitle = {
  styleClass: 'font1 color2',
  fontEm: 2,
  fontGroup: 'statSubHeader',
  textAlign: 'left',
  textPct: 0.92,
  bottomdivider: 'scanlight',
}

/** Of the three columns of the ratings list. */
const columnHeader = { styleClass: 'font1 color4', fontEm: 1.3, fontGroup: 'battlePerfHeaders' }

/**
 * The data of both figures in a row of the ratings list. `ratingBattlePerfValue` and
 * `ratingBattlePerfRanking` differ in their resolver alone: from `spotted_avg` one takes `value`
 * and the other `rank`, and both put it into the data's `value`, which is 0 until then. Unlike the
 * sets around it, this object is handed over without a spread, so the two definitions hold the
 * very same object. A write to the data of one definition would show in the other. To give one of
 * them a key of its own, spread this into a new object first, as the headers do.
 */
const figure = { value: 0, formatDigits: '0', styleClass: 'font2 color2', fontEm: 1.5, fontGroup: 'battlePerfValue' }

/** How far a rating has risen or fallen: the first entries stand for a rise. */
const change = {
  value: 0,
  images: ['gen_arrow_increase', 'gen_arrow_decrease'],
  colors: ['#FFFF89', '#FF8989'],
}

/** Most uses bring a resolver of their own. */
export const statisticsElements = {
  statsSubHeader: {
    renderer: 'Text',
    data: { ...sectionTitle, text: '::label_battle_performance', dividerstyle: 'red' },
  },
  statRatioStatValue: { renderer: 'SimpleComposite', data: { compositeId: 'ratioStat' } },

  ratingBattlePerformanceTitle: {
    renderer: 'Text',
    data: { ...sectionTitle, text: '::label_battle_performance' },
  },
  ratingValueHeader: { renderer: 'Text', data: { ...columnHeader, text: '::label_value' } },
  ratingPositionHeader: { renderer: 'Text', data: { ...columnHeader, text: '::label_ratings' } },
  ratingChangeHeader: { renderer: 'Text', data: { ...columnHeader, text: '::label_change' } },

  ratingBattlePerfTitle: {
    renderer: 'Button',
    data: {
      styleClass: 'font2 color3',
      img: 'gen_icon_tankspotted',
      title: '::label_avg_vehicles_spotted',
      titleAlign: 'right',
      titlePct: 0.75,
      textAlign: 'left',
      fontEm: 1.5,
      fontGroup: 'battlePerfTitle',
    },
  },
  ratingBattlePerfValue: {
    renderer: 'Text',
    dataResolver: { resolver: 'PlayerStat', playerRatingsRequired: { spotted_avg: { value: 'value' } } },
    data: figure,
  },
  ratingBattlePerfRanking: {
    renderer: 'Text',
    dataResolver: { resolver: 'PlayerStat', playerRatingsRequired: { spotted_avg: { value: 'rank' } } },
    data: figure,
  },

  ratingsWinRateGraph: {
    renderer: 'SimpleComposite',
    dataResolver: {
      resolver: 'PlayerStat',
      account_idRef: 'stat_id',
      playerRatingsRequired: { wins_ratio: { value: 'value', end: 'rank', delta: 'rank_delta' } },
    },
    data: { compositeId: 'splitCircleValueGraphSmall', text: '::label_victories', value: 0, end: 0, delta: 0 },
  },
  ratingsHitRateGraph: {
    renderer: 'SimpleComposite',
    dataResolver: {
      resolver: 'PlayerStat',
      account_idRef: 'stat_id',
      playerRatingsRequired: { hits_ratio: { value: 'value', end: 'rank', delta: 'rank_delta' } },
    },
    data: {
      compositeId: 'splitCircleValueGraph',
      text: '::label_hit_ratio',
      unit: '%',
      maxvalue: 1,
      value: 0,
      end: 0,
      delta: 0,
    },
  },
  ratingsSurviveRateGraph: {
    renderer: 'SimpleComposite',
    dataResolver: {
      resolver: 'PlayerStat',
      account_idRef: 'stat_id',
      playerRatingsRequired: { survived_ratio: { value: 'value', end: 'rank', delta: 'rank_delta' } },
    },
    data: {
      compositeId: 'splitCircleValueGraphSmall',
      text: '::label_battles_survived',
      unit: '%',
      maxvalue: 1,
      value: 0,
      end: 0,
      delta: 0,
    },
  },
  ratingsRatioValue: { renderer: 'SimpleComposite', data: { compositeId: 'rankRank', value: 0 } },

  ratingGlobalRatingHeader: {
    renderer: 'Text',
    data: { text: '::label_global_rating', styleClass: 'font1 color2', fontEm: 2, multiline: true },
  },
  ratingGlobalRatingValue: {
    renderer: 'SimpleComposite',
    dataResolver: { resolver: 'PlayerStat', playerDataRequired: { value: 'Global_Rating' } },
    data: { compositeId: 'ratingGlobalRatingTablet', value: 0 },
  },
  ratingGlobalRatingRank: {
    renderer: 'SimpleComposite',
    dataResolver: {
      resolver: 'PlayerStat',
      playerRatingsRequired: { global_rating: { value: 'rank' } },
      timetype: 'all',
    },
    data: { compositeId: 'rankRank', value: 0 },
  },
  ratingTotalXpLabel: { renderer: 'Text', data: { text: '::XP', styleClass: 'font1 color2', fontEm: 2 } },
  ratingTotalXpValue: {
    renderer: 'OdometerInfographic',
    dataResolver: { resolver: 'PlayerStat', playerRatingsRequired: { xp_amount: { value: 'value' } } },
    data: { value: 0 },
  },
  ratingTotalXpRankLabel: {
    renderer: 'Text',
    data: { ...columnHeader, fontGroup: 'totalXpRankLabel', text: '::label_ratings' },
  },
  ratingTotalXpRank: {
    renderer: 'SimpleComposite',
    dataResolver: { resolver: 'PlayerStat', playerRatingsRequired: { xp_amount: { value: 'rank' } } },
    data: { compositeId: 'rankValue', value: 0 },
  },
  ratingTotalXpRankingLabel: {
    renderer: 'Text',
    data: { ...columnHeader, fontGroup: 'totalXpRankLabel', text: '::label_change' },
  },

  ratingAvgXpIcon: { renderer: 'Img', data: { imgsrc: 'downloaded/assets/icons/gen_icon_xp.png' } },
  ratingTotalBattleIcon: { renderer: 'Img', data: { imgsrc: 'downloaded/assets/icons/gen_icon_fight.png' } },
  ratingCaptureIcon: { renderer: 'Img', data: { imgsrc: 'downloaded/assets/icons/gen_icon_flag.png' } },
  ratingBattleStatLabel: {
    renderer: 'Text',
    data: {
      text: '::label_avg_xp_per_battle',
      styleClass: 'font2 color3',
      fontEm: 1.3,
      fontGroup: 'ratingBattleStatLabels',
    },
  },
  ratingBattleStatValue: {
    renderer: 'SimpleComposite',
    dataResolver: { resolver: 'PlayerStat', playerRatingsRequired: { xp_avg: { value: 'value' } } },
    data: { compositeId: 'ratingBattleValue', value: 0 },
  },
  ratingBattleStatRank: {
    renderer: 'SimpleComposite',
    dataResolver: { resolver: 'PlayerStat', playerRatingsRequired: { xp_avg: { value: 'rank' } } },
    data: { compositeId: 'rankRank', value: 0 },
  },
  ratingXPElement: {
    renderer: 'SimpleComposite',
    touchHandler: 'Button',
    dataResolver: { resolver: 'PlayerStat', playerDataRequired: { value: 'battle_avg_xp' } },
    data: {
      compositeId: 'ratingXPElement',
      value: 0,
      target: 'maincontent',
      targetLayout: 'serviceRecordScreen',
      targetContext: { ServiceRecord_tab: 'one' },
    },
  },

  ratingsDeltaPerfPhone: {
    renderer: 'DeltaValueInfographic',
    data: { ...change, compositeId: 'rankDeltaBottomPhone' },
  },
  ratingsDeltaPerfTablet: { renderer: 'DeltaValueInfographic', data: { ...change, compositeId: 'rankDeltaBottom' } },
  ratingDelta: { renderer: 'DeltaValueInfographic', data: { ...change, compositeId: 'rankDelta' } },
  ratingDetails: {
    renderer: 'DeltaValueInfographic',
    dataResolver: {
      resolver: 'PlayerStat',
      account_idRef: 'stat_id',
      playerRatingsRequired: {
        xp_avg: {
          value: 'rank_delta',
          'components.rank.value': 'rank',
          'components.statValue.rankValue': 'value',
        },
      },
      timetype: 'all',
    },
    data: {
      ...change,
      compositeId: 'ratingStat',
      value: 125,
      components: {
        icon: { image: 'gen_icon_avgxp' },
        statLabel: { text: '::label_avg_xp_per_battle' },
      },
    },
  },

  playerCompareRatingTimeTabFilter: {
    renderer: 'TabDataSelector',
    touchHandler: 'TabDataSelector',
    dataResolver: { resolver: 'ContextInitializer', contextItem: 'timetype', value: 'all' },
    data: {
      tabs: ['button_label_all_time', '_ 28 ::measurement_days', '_ 7 ::measurement_days', '_ 1 ::measurement_day'],
      tabContext: [{ timetype: 'all' }, { timetype: '28' }, { timetype: '7' }, { timetype: '1' }],
      target: 'playerCompareScreen',
    },
  },
} satisfies ElementTable
