/*
 * Lays out a player's ratings from a few shared pieces. `ratingStatG` and `ratingStat` both spread
 * `rating` and add their own `statValue`, a scaled number in the first and the text of `rankValue`
 * in the second, so a change to `rating` moves both. Strings such as '${change}' stand in plain
 * quotes, so JavaScript does not fill them in and the braces reach the component as written. The
 * `change` piece sets `styles` to undefined after the spread, which removes the light colour that
 * `leftTitle` brings. In the delta tiles the arrow is aligned right and the text left, so they
 * meet: 0.30 against 0.36 in `rankDelta`.
 */
import { filled, framed, image, picture, threeLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import {
  amber,
  caption,
  figure,
  grey,
  leftCaption,
  leftFigure,
  leftTitle,
  light,
  orange,
  rightFigure,
  rightTitle,
  white,
} from './texts.ts'

/** Long numbers are told in thousands and millions. */
const short = { ...figure, valueMode: 'scale', beginScalePoint: 2, roundingMode: 'round', digits: 1 } as const

/** Its colour comes with the data. */
const change = { ...leftTitle, runtime: { text: '${change}' }, styles: undefined } as const

/**
 * Shared by the two split circle graphs, which add only `at`. Their boxes are chosen to come out
 * nearly square, since shares of the width and of the height count against different sizes: the
 * large one is 0.61 of 2 columns by 0.611 of 2 rows, about 1.22 each way, and the small one 0.84
 * of 1 column by 0.563 of 1.5 rows, about 0.84 each way. If `cols` or `rows` changes, `at` has to
 * be worked out again. No value is set here, and a `runtime` added by a graph would replace this
 * one, with its segments and units, rather than join it.
 */
const gauge = {
  type: 'CircleValueComponent',
  font: 'fontbold',
  labelfont: 'fontnormal',
  runtime: { segments: 20, units: '??%' },
  styles: { emptyColor: style('222222'), circleColor: style('7F3300') },
} as const

/** All but the value itself. */
const rating = {
  icon: { ...picture(), at: [0.04, 0.25, 0.1, 0.5] },
  statLabel: { ...leftCaption, at: [0.18, 0.23, 0.48, 0.19] },
  line: { ...filled(style('313131')), at: [0.68, 0.22, 0.003, 0.56] },
  rank: { ...short, at: [0.71, 0.21, 0.25, 0.31], halign: 'max', styles: amber },
  change: { ...change, at: [0.71, 0.6, 0.19, 0.19], halign: 'max' },
  arrow: { ...picture(), at: [0.92, 0.58, 0.04, 0.19] },
} as const

/**
 * One number in a tile of 1 column by 0.5 rows, used by `rankRank`, `rankValue` and
 * `ratingBattleValue`. It spans 0.07 to 0.94 across and 0.33 to 0.77 down. Scaling and rounding
 * come from `short` and the white colour from `figure`, through two spreads; `rankRank` spreads it
 * once more to put amber in place of the white, while the other two use this very object, so they
 * stay alike. The scaling keys lie beside `type` here, whereas `ratingXPElement` gives its
 * rounding inside `runtime`; keep the two places apart when copying settings from one to the
 * other.
 */
const rankFigure = { ...short, at: [0.07, 0.33, 0.87, 0.44] } as const

/** Where a player stands among all others, with the change since the day before. */
export const playerRatings = {
  ratingStatG: {
    cols: 4,
    rows: 0.8,
    components: {
      ...rating,
      statValue: { ...short, at: [0.18, 0.51, 0.48, 0.31], halign: 'min' },
    },
  },

  ratingStat: {
    cols: 4,
    rows: 0.8,
    components: {
      ...rating,
      statValue: { ...leftTitle, at: [0.18, 0.51, 0.48, 0.31], runtime: { text: '${rankValue}' }, styles: white },
    },
  },

  rankDelta: {
    cols: 1,
    rows: 0.5,
    components: {
      arrow: { type: 'ImageComponent', at: [0.12, 0.31, 0.18, 0.36], runtime: { ...image, halign: 'max' } },
      change: { ...change, at: [0.36, 0.34, 0.57, 0.36] },
    },
  },

  rankDelta2Wide: {
    cols: 2,
    rows: 0.5,
    components: {
      arrow: { type: 'ImageComponent', at: [0.12, 0.27, 0.11, 0.44], runtime: { ...image, halign: 'max' } },
      change: { ...change, at: [0.26, 0.31, 0.7, 0.44] },
    },
  },

  rankDeltaBottom: {
    cols: 2,
    rows: 0.5,
    components: {
      arrow: { type: 'ImageComponent', at: [0.12, 0.56, 0.09, 0.36], runtime: { ...image, halign: 'max' } },
      change: { ...change, at: [0.24, 0.59, 0.72, 0.36] },
    },
  },

  rankDeltaBottomPhone: {
    cols: 1,
    rows: 0.5,
    components: {
      arrow: { type: 'ImageComponent', at: [0.12, 0.6, 0.16, 0.31], runtime: { ...image, halign: 'max' } },
      change: { ...change, at: [0.34, 0.63, 0.59, 0.31] },
    },
  },

  rankRank: {
    cols: 1,
    rows: 0.5,
    components: {
      figure: { ...rankFigure, styles: amber },
    },
  },

  rankValue: {
    cols: 1,
    rows: 0.5,
    components: {
      figure: rankFigure,
    },
  },

  ratingBattleValue: {
    cols: 1,
    rows: 0.5,
    components: {
      figure: rankFigure,
    },
  },

  ratingGlobalRatingPhone: {
    cols: 2,
    rows: 0.5,
    components: {
      figure: { ...figure, at: [0.06, 0.26, 0.89, 0.62], runtime: { pctScaleValue: true }, styles: orange },
    },
  },

  ratingGlobalRatingTablet: {
    cols: 2,
    rows: 0.5,
    components: {
      figure: { ...figure, at: [0.06, 0.31, 0.89, 0.49], runtime: { pctScaleValue: true }, styles: orange },
    },
  },

  ratingXPElement: {
    cols: 2,
    rows: 1,
    components: {
      picture: { ...picture('gen_icon_avgxp'), at: [0.08, 0.27, 0.22, 0.44] },
      figure: {
        ...leftFigure,
        at: [0.36, 0.25, 0.6, 0.29],
        runtime: { roundingMode: 'round', digits: 0, pctScaleValue: true },
      },
      label: { ...leftCaption, at: [0.36, 0.6, 0.6, 0.14], runtime: { text: '::label_avg_xp_per_battle' } },
    },
  },

  /** `end` is the rank. */
  splitCircleValueGraph: {
    cols: 2,
    rows: 2,
    components: {
      graph: { ...gauge, at: [0.19, 0.033, 0.61, 0.611] },
      label: { ...caption, at: [0.04, 0.696, 0.91, 0.083] },
      rank: { ...rightTitle, at: [0.04, 0.82, 0.43, 0.1], text: '${end}', styles: amber },
      change: { ...leftTitle, at: [0.54, 0.829, 0.41, 0.078], text: '${delta}', styles: grey },
    },
  },

  splitCircleValueGraphSmall: {
    cols: 1,
    rows: 1.5,
    components: {
      graph: { ...gauge, at: [0.08, 0.044, 0.84, 0.563] },
      label: { ...caption, at: [0.04, 0.66, 0.91, 0.089] },
      rank: { ...rightTitle, at: [0.04, 0.786, 0.47, 0.089], text: '${end}', styles: amber },
      change: { ...leftTitle, at: [0.58, 0.792, 0.38, 0.074], text: '${delta}', styles: grey },
    },
  },

  battlesNeeded: {
    cols: 4,
    rows: 2.25,
    components: {
      plate: { ...framed(style('161616'), style('313131')), at: [0.04, 0.049, 0.92, 0.899] },
      picture: { ...picture('gen_icon_fight'), at: [0.44, 0.109, 0.11, 0.178] },
      label: { ...caption, at: [0.08, 0.342, 0.83, 0.069], runtime: { text: '::label_battles_needed' } },
      neededCount: { ...figure, at: [0.08, 0.452, 0.83, 0.198], styles: orange },
      explanation: {
        ...caption,
        at: [0.09, 0.688, 0.81, 0.069],
        valign: 'min',
        runtime: { text: '::text_you_have_not_been_in_enough_battles_to_be_included_in_this_rating', ...threeLines },
        styles: light,
      },
    },
  },

  /** A rank and its change, as the ratings show them. */
  ratingRankHelp: {
    cols: 4,
    rows: 0.75,
    components: {
      rank: { ...rightFigure, at: [0.04, 0.15, 0.22, 0.33], runtime: { value: 1234 }, styles: amber },
      rankDescription: { ...leftCaption, at: [0.31, 0.2, 0.65, 0.21], styles: light },
      change: {
        ...rightFigure,
        at: [0.04, 0.63, 0.17, 0.21],
        runtime: { value: 56, signMode: 'always' },
        styles: { TextColor: style('deltaGreen') },
      },
      arrow: { ...picture('gen_arrow_increase'), at: [0.22, 0.61, 0.04, 0.21] },
      deltaDescription: { ...leftCaption, at: [0.31, 0.63, 0.65, 0.21], styles: light },
    },
  },

  helpRatingArrows: {
    cols: 4,
    rows: 0.75,
    components: {
      fall: { ...picture('gen_arrow_decrease'), at: [0.21, 0.13, 0.06, 0.3] },
      redText: { ...leftCaption, at: [0.31, 0.2, 0.65, 0.21], styles: light },
      rise: { ...picture('gen_arrow_increase'), at: [0.21, 0.56, 0.06, 0.3] },
      greenText: { ...leftCaption, at: [0.31, 0.63, 0.65, 0.21], styles: light },
    },
  },
} satisfies CompositeTable
