/*
 * Shows a player's ratings for a chosen period, with a help page beside them. The picker writes
 * two context items at once: `timetype`, and `ratingDetail`, by which the area below picks its
 * layout. Before that choice the area's pipeline asks for `enough_data` and then runs
 * `SelectRatingsLayout`, which therefore has to come second; the key `notenoughdata` leads to the
 * screen with the number of battles still needed. The ids in the picker must match the keys of
 * `targetLayout`. The two lists of ratings do not read the period from the context: their tiles
 * carry it as a fixed argument.
 */
import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutConfig, LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { twoIcons } from './icon_choice.ts'

/** Of the player whose record is open. */
const statistics = { resolver: 'PlayerStat', account_idRef: 'stat_id' }

/** Shares of battles and shots come as fractions of 1. */
const percentage = { units: '%', multiplyBy100: '1' }

/** A rating of the player in a period: the value, the position among all players, and how far it has changed. */
function ratingTile(timetype: string, name: string, image: string, text: string, statValue?: object): LayoutElement {
  // `name` becomes the key of the requested rating, and the object under it says where its fields
  // go: `rank_delta` to the tile's main value, `rank` and `value` to two components. The main
  // value is thus the change in position, not the rating itself, and starts as `--`. `timetype`
  // must be the code that the data uses: the list called `day30` passes `28`. The optional
  // `statValue` formats the figure: with `percentage`, a share of 0.53 is multiplied by 100 and
  // reads 53%. Left out, it spreads as undefined, which adds no key at all to `components`.
  return {
    renderer: 'DeltaValueInfographic',
    dataResolver: {
      ...statistics,
      timetype,
      playerRatingsRequired: {
        [name]: { value: 'rank_delta', 'components.rank.value': 'rank', 'components.statValue.value': 'value' },
      },
    },
    data: {
      compositeId: 'ratingStatG',
      value: '--',
      images: ['gen_arrow_increase', 'gen_arrow_decrease'],
      colors: ['#ffff89', '#Ff8989'],
      components: { icon: { image }, statLabel: { text }, ...(statValue && { statValue }) },
    },
  }
}

/**
 * Both periods use this same object, so a change here alters the two lists alike. The single entry
 * of `layoutList` spans all 4 columns and serves every tile, eight for all time and six for the
 * shorter period; a rating can be added to either list without touching it. `satisfies` checks the
 * shape against `LayoutConfig` and still keeps the exact type of the literal.
 */
const ratingList = {
  numColumns: 4,
  tileAspectRatio: 1.25,
  borderSize: 1,
  padding: 0,
  containerBorderSize: 0,
  layoutList: [[4, 1]],
} satisfies LayoutConfig

/**
 * Heads a section of the help page. The tiles that hold it are 0.35 high there, with the
 * explanation following directly and a spacer of 0.1 before the next heading, so a new section
 * needs its tiles in that order.
 */
const subTitle = (text: string): LayoutElement => ({
  renderer: 'SimpleComposite',
  data: { compositeId: 'redSubTitle', text },
})

/**
 * The text goes to the `Html` renderer, so tags in a help text count as markup, and a literal `<`
 * or `&` in it has to be written as an entity. The help page gives these tiles `#` in place of a
 * number for their height, because the length of the text is not known here; the illustrated rows
 * between them have a fixed height of 0.75.
 */
const help = (html: string): LayoutElement => ({
  renderer: 'Html',
  data: { html, styleClass: 'notice font2 color3', fontEm: 1.3 },
})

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
            ...twoIcons,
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
        ratingTile('all', 'global_rating', 'gen_icon_globalrating', '::label_global_rating'),
        ratingTile('all', 'battles_count', 'gen_icon_fight', '::label_battles'),
        ratingTile('all', 'frags_count', 'gen_icon_destroytanks', '::label_vehicles_destroyed'),
        ratingTile('all', 'damage_dealt', 'gen_icon_damagecaused', '::label_damage_caused'),
        ratingTile('all', 'xp_max', 'gen_icon_maxxp', '::label_max_xp_per_battle'),
        ratingTile('all', 'wins_ratio', 'gen_icon_victory', '::label_victories', percentage),
        ratingTile('all', 'hits_ratio', 'gen_icon_target', '::label_hit_ratio', percentage),
        ratingTile('all', 'xp_avg', 'gen_icon_avgxp', '::label_avg_xp_per_battle'),
      ],
    },
  },

  ratingStatContainer30_Sub: {
    default: {
      layout: ratingList,
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      elements: [
        ratingTile('28', 'battles_count', 'gen_icon_fight', '::label_battles'),
        ratingTile('28', 'frags_count', 'gen_icon_destroytanks', '::label_vehicles_destroyed'),
        ratingTile('28', 'damage_avg', 'gen_icon_damagecaused', '::label_avg_damage_caused'),
        ratingTile('28', 'wins_ratio', 'gen_icon_victory', '::label_victories', percentage),
        ratingTile('28', 'hits_ratio', 'gen_icon_target', '::label_hit_ratio', percentage),
        ratingTile('28', 'xp_avg', 'gen_icon_avgxp', '::label_avg_xp_per_battle'),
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
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 4, sideGutters: true, paddingTop: 0 }, [
        [
          [4, 1],
          {
            elementDef: 'pageHeader',
            data: { icon: 'helpIcon', title: '::header_ratings', background: 'header_page_stats' },
          },
        ],
        [[4, 0.35], subTitle('::sub_header_ratings_page')],
        [[4, '#'], help('::helptext_the_ratings_page')],
        [[4, 0.1], 'pageSpacer'],
        [[4, 0.35], subTitle('::sub_header_personal_rating')],
        [[4, '#'], help('::helptext_global_rating')],
        [[4, 0.1], 'pageSpacer'],
        [[4, 0.35], subTitle('::sub_header_induction_criteria')],
        [[4, '#'], help('::helptext_induction_criteria')],
        [[4, 0.1], 'pageSpacer'],
        [[4, 0.35], subTitle('::sub_header_ratings_periods')],
        [[4, '#'], help('::helptext_ratings_periods')],
        [[4, 0.1], 'pageSpacer'],
        [[4, 0.35], subTitle('::sub_header_ratings_delta')],
        [
          [4, 0.75],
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
        ],
        [[4, '#'], help('::helptext_the_ratings_delta')],
        [
          [4, 0.75],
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
        ],
        [[4, '#'], help('::helptext_values_rounding')],
      ]),
    },
  },
} satisfies LayoutTable
