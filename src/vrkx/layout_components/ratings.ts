import type { LayoutConfig, LayoutTable } from '../../core/tilex/layout_types.ts'

/** Of the player whose record is open. */
const statistics = { resolver: 'PlayerStat', account_idRef: 'stat_id' }

const allTime = { ...statistics, timetype: 'all' }
const lastDays = { ...statistics, timetype: '28' }

/** What a tile shows of its category: the change of position first, then the position and the player's value. */
const standing = {
  value: 'rank_delta',
  'components.rank.value': 'rank',
  'components.statValue.value': 'value',
}

/** The first entries are for a rise. */
const rating = {
  compositeId: 'ratingStatG',
  value: '--',
  images: ['gen_arrow_increase', 'gen_arrow_decrease'],
  colors: ['#ffff89', '#Ff8989'],
}

const percentage = { units: '%', multiplyBy100: '1' }

const ratingList = {
  numColumns: 4,
  tileAspectRatio: 1.25,
  borderSize: 1,
  padding: 0,
  containerBorderSize: 0,
  layoutList: [[4, 1]],
} satisfies LayoutConfig

const helpText = { styleClass: 'notice font2 color3', fontEm: 1.3 }

/** The ratings tab of a player's record: where the player stands among all others. */
export const layoutdefs = {
  ratingsContainer: {
    default: {
      layout: {
        numColumns: 3,
        containerBorderSize: 0,
        containerBorderNoTop: true,
        paddingTop: 0,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [3, 0.01],
          [2, 0.2], [1, 0.2],
          [3, 0.85],
          [3, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        'pageSpacer',
        {
          renderer: 'Text',
          dataResolver: { resolver: 'Date', saveTo: 'text' },
          data: { text: '', textAlign: 'left', textPct: 0.88, styleClass: 'font2 color3', fontEm: 1.3 },
        },
        {
          renderer: 'SimpleComposite',
          touchHandler: 'Button',
          data: { compositeId: 'helpButton', target: 'maincontent', targetLayout: 'ratingsHelp' },
        },
        {
          renderer: 'ItemPicker',
          touchHandler: 'ModuleGroupPicker',
          data: {
            selectedItemId: 'alltime',
            contextItem: 'ratingDetail',
            numVisibleItems: 2,
            gutterSize: 0,
            imgPct: 0.8,
            selectedBorderColor: '#7F3300',
            selectedBackgroundColor: '#000000',
            unselectedBorderColor: '#313131',
            unselectedBackgroundColor: '#161616',
            listdata: [
              {
                id: 'alltime',
                img: 'gen_timefilter_all',
                haslit: true,
                refresh: true,
                targetContext: { timetype: 'all', ratingDetail: 'alltime' },
              },
              {
                id: 'day30',
                img: 'gen_timefilter_28days',
                haslit: true,
                refresh: true,
                targetContext: { timetype: '28', ratingDetail: 'day30' },
              },
            ],
          },
        },
        {
          id: 'ratingDetail',
          dataResolver: {
            pipeline: [
              // A zero must stay one: its replacement would count as enough battles.
              {
                ...statistics,
                hideZeroStats: false,
                playerRatingsRequired: { enough_data: { enough_data: 'value' } },
              },
              'SelectRatingsLayout',
            ],
          },
          content: {
            contextItem: 'ratingDetail',
            defaultLayout: 'ratingStatContainer_Sub',
            targetLayout: {
              notenoughdata: 'ratingLackBattleScreen',
              alltime: 'ratingStatContainer_Sub',
              day30: 'ratingStatContainer30_Sub',
            },
          },
        },
      ],
    },
  },

  ratingStatContainer_Sub: {
    default: {
      layout: ratingList,
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...allTime, playerRatingsRequired: { global_rating: standing } },
          data: {
            ...rating,
            components: { icon: { image: 'gen_icon_globalrating' }, statLabel: { text: '::label_global_rating' } },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...allTime, playerRatingsRequired: { battles_count: standing } },
          data: {
            ...rating,
            components: { icon: { image: 'gen_icon_fight' }, statLabel: { text: '::label_battles' } },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...allTime, playerRatingsRequired: { frags_count: standing } },
          data: {
            ...rating,
            components: { icon: { image: 'gen_icon_destroytanks' }, statLabel: { text: '::label_vehicles_destroyed' } },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...allTime, playerRatingsRequired: { damage_dealt: standing } },
          data: {
            ...rating,
            components: { icon: { image: 'gen_icon_damagecaused' }, statLabel: { text: '::label_damage_caused' } },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...allTime, playerRatingsRequired: { xp_max: standing } },
          data: {
            ...rating,
            components: { icon: { image: 'gen_icon_maxxp' }, statLabel: { text: '::label_max_xp_per_battle' } },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...allTime, playerRatingsRequired: { wins_ratio: standing } },
          data: {
            ...rating,
            components: {
              icon: { image: 'gen_icon_victory' },
              statLabel: { text: '::label_victories' },
              statValue: percentage,
            },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...allTime, playerRatingsRequired: { hits_ratio: standing } },
          data: {
            ...rating,
            components: {
              icon: { image: 'gen_icon_target' },
              statLabel: { text: '::label_hit_ratio' },
              statValue: percentage,
            },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...allTime, playerRatingsRequired: { xp_avg: standing } },
          data: {
            ...rating,
            components: { icon: { image: 'gen_icon_avgxp' }, statLabel: { text: '::label_avg_xp_per_battle' } },
          },
        },
      ],
    },
  },

  ratingStatContainer30_Sub: {
    default: {
      layout: ratingList,
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...lastDays, playerRatingsRequired: { battles_count: standing } },
          data: {
            ...rating,
            components: { icon: { image: 'gen_icon_fight' }, statLabel: { text: '::label_battles' } },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...lastDays, playerRatingsRequired: { frags_count: standing } },
          data: {
            ...rating,
            components: { icon: { image: 'gen_icon_destroytanks' }, statLabel: { text: '::label_vehicles_destroyed' } },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...lastDays, playerRatingsRequired: { damage_avg: standing } },
          data: {
            ...rating,
            components: { icon: { image: 'gen_icon_damagecaused' }, statLabel: { text: '::label_avg_damage_caused' } },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...lastDays, playerRatingsRequired: { wins_ratio: standing } },
          data: {
            ...rating,
            components: {
              icon: { image: 'gen_icon_victory' },
              statLabel: { text: '::label_victories' },
              statValue: percentage,
            },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...lastDays, playerRatingsRequired: { hits_ratio: standing } },
          data: {
            ...rating,
            components: {
              icon: { image: 'gen_icon_target' },
              statLabel: { text: '::label_hit_ratio' },
              statValue: percentage,
            },
          },
        },
        {
          renderer: 'DeltaValueInfographic',
          dataResolver: { ...lastDays, playerRatingsRequired: { xp_avg: standing } },
          data: {
            ...rating,
            components: { icon: { image: 'gen_icon_avgxp' }, statLabel: { text: '::label_avg_xp_per_battle' } },
          },
        },
      ],
    },
  },

  ratingLackBattleScreen: {
    default: {
      layout: { numColumns: 4, paddingTop: 0, layoutList: [[4, 2.25]] },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          renderer: 'SimpleComposite',
          dataResolver: {
            ...statistics,
            playerRatingsRequired: { battles_to_play: { 'components.neededCount.value': 'value' } },
          },
          data: { compositeId: 'battlesNeeded' },
        },
      ],
    },
  },

  ratingsHelp: {
    default: {
      layout: {
        numColumns: 4,
        sideGutters: true,
        paddingTop: 0,
        // biome-ignore format: a line is a section of the screen
        layoutList: [
          [4, 1],
          [4, 0.35], [4, '#'], [4, 0.1],
          [4, 0.35], [4, '#'], [4, 0.1],
          [4, 0.35], [4, '#'], [4, 0.1],
          [4, 0.35], [4, '#'], [4, 0.1],
          [4, 0.35], [4, 0.75], [4, '#'], [4, 0.75], [4, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          elementDef: 'pageHeader',
          data: { icon: 'helpIcon', title: '::header_ratings', background: 'header_page_stats' },
        },
        { renderer: 'SimpleComposite', data: { compositeId: 'redSubTitle', text: '::sub_header_ratings_page' } },
        { renderer: 'Html', data: { ...helpText, html: '::helptext_the_ratings_page' } },
        'pageSpacer',
        { renderer: 'SimpleComposite', data: { compositeId: 'redSubTitle', text: '::sub_header_personal_rating' } },
        { renderer: 'Html', data: { ...helpText, html: '::helptext_global_rating' } },
        'pageSpacer',
        { renderer: 'SimpleComposite', data: { compositeId: 'redSubTitle', text: '::sub_header_induction_criteria' } },
        { renderer: 'Html', data: { ...helpText, html: '::helptext_induction_criteria' } },
        'pageSpacer',
        { renderer: 'SimpleComposite', data: { compositeId: 'redSubTitle', text: '::sub_header_ratings_periods' } },
        { renderer: 'Html', data: { ...helpText, html: '::helptext_ratings_periods' } },
        'pageSpacer',
        { renderer: 'SimpleComposite', data: { compositeId: 'redSubTitle', text: '::sub_header_ratings_delta' } },
        {
          renderer: 'SimpleComposite',
          data: {
            compositeId: 'ratingRankHelp',
            components: {
              rankDescription: { text: '::helptext_your_current_rank' },
              deltaDescription: { text: '::helptext_change_since_last_rating_update' },
            },
          },
        },
        { renderer: 'Html', data: { ...helpText, html: '::helptext_the_ratings_delta' } },
        {
          renderer: 'SimpleComposite',
          data: {
            compositeId: 'helpRatingArrows',
            components: {
              redText: { text: '::helptext_red_means_a_drop_in_rating' },
              greenText: { text: '::helptext_green_means_a_rise_in_rating' },
            },
          },
        },
        { renderer: 'Html', data: { ...helpText, html: '::helptext_values_rounding' } },
      ],
    },
  },
} satisfies LayoutTable
