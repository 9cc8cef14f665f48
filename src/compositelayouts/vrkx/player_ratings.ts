import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure, leftCaption, leftFigure, leftTitle, rightFigure, rightTitle } from './texts.ts'

/** Long numbers are told in thousands and millions. */
const short = { ...figure, valueMode: 'scale', beginScalePoint: 2, roundingMode: 'round', digits: 1 } as const
const leftShort = { ...short, halign: 'min' } as const
const rightShort = { ...short, halign: 'max' } as const

/** All but the value itself. */
const rating = [
  {
    design: { id: 'icon', type: 'ImageComponent', x: 0.04, y: 0.25, width: 0.1, height: 0.5 },
    runtime: image,
  },
  {
    design: { id: 'statLabel', type: 'TextComponent', x: 0.18, y: 0.23, width: 0.48, height: 0.19, ...leftCaption },
    styles: { TextColor: style('999999') },
  },
  {
    design: { id: 'line', type: 'ShapeComponent', x: 0.68, y: 0.22, width: 0.003, height: 0.56 },
    runtime: { ...box, border: false },
    styles: { fillStyle: style('313131') },
  },
  {
    design: { id: 'rank', type: 'TextComponent', x: 0.71, y: 0.21, width: 0.25, height: 0.31, ...rightShort },
    styles: { TextColor: style('FF9900') },
  },
  {
    design: { id: 'change', type: 'TextComponent', x: 0.71, y: 0.6, width: 0.19, height: 0.19, ...rightShort },
    runtime: { signMode: 'always' },
  },
  {
    design: { id: 'arrow', type: 'ImageComponent', x: 0.92, y: 0.58, width: 0.04, height: 0.19 },
    runtime: image,
  },
] as const

const whiteFigure = {
  design: { id: 'figure', type: 'TextComponent', x: 0.07, y: 0.33, width: 0.87, height: 0.44, ...short },
  styles: { TextColor: style('FFFFFF') },
} as const

/** Where a player stands among all others, with the change since the day before. */
export const playerRatings: CompositeTable = {
  ratingStatG: {
    cols: 4,
    rows: 0.8,
    components: [
      ...rating,
      {
        design: { id: 'statValue', type: 'TextComponent', x: 0.18, y: 0.51, width: 0.48, height: 0.31, ...leftShort },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  ratingStat: {
    cols: 4,
    rows: 0.8,
    components: [
      ...rating,
      {
        design: { id: 'statValue', type: 'TextComponent', x: 0.18, y: 0.51, width: 0.48, height: 0.31, ...leftTitle },
        runtime: { text: '${rankValue}' },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  rankDelta: {
    cols: 1,
    rows: 0.5,
    components: [
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.12, y: 0.31, width: 0.18, height: 0.36 },
        runtime: { ...image, halign: 'max' },
      },
      {
        design: { id: 'change', type: 'TextComponent', x: 0.36, y: 0.34, width: 0.57, height: 0.36, ...leftShort },
        runtime: { signMode: 'always' },
      },
    ],
  },

  rankDelta2Wide: {
    cols: 2,
    rows: 0.5,
    components: [
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.12, y: 0.27, width: 0.11, height: 0.44 },
        runtime: { ...image, halign: 'max' },
      },
      {
        design: { id: 'change', type: 'TextComponent', x: 0.26, y: 0.31, width: 0.7, height: 0.44, ...leftShort },
        runtime: { signMode: 'always' },
      },
    ],
  },

  rankDeltaBottom: {
    cols: 2,
    rows: 0.5,
    components: [
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.12, y: 0.56, width: 0.09, height: 0.36 },
        runtime: { ...image, halign: 'max' },
      },
      {
        design: { id: 'change', type: 'TextComponent', x: 0.24, y: 0.59, width: 0.72, height: 0.36, ...leftShort },
        runtime: { signMode: 'always' },
      },
    ],
  },

  rankDeltaBottomPhone: {
    cols: 1,
    rows: 0.5,
    components: [
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.12, y: 0.6, width: 0.16, height: 0.31 },
        runtime: { ...image, halign: 'max' },
      },
      {
        design: { id: 'change', type: 'TextComponent', x: 0.34, y: 0.63, width: 0.59, height: 0.31, ...leftShort },
        runtime: { signMode: 'always' },
      },
    ],
  },

  rankRank: {
    cols: 1,
    rows: 0.5,
    components: [
      {
        design: { id: 'figure', type: 'TextComponent', x: 0.07, y: 0.33, width: 0.87, height: 0.44, ...short },
        styles: { TextColor: style('FF9900') },
      },
    ],
  },

  rankValue: {
    cols: 1,
    rows: 0.5,
    components: [whiteFigure],
  },

  ratingBattleValue: {
    cols: 1,
    rows: 0.5,
    components: [whiteFigure],
  },

  ratingGlobalRatingPhone: {
    cols: 2,
    rows: 0.5,
    components: [
      {
        design: { id: 'figure', type: 'TextComponent', x: 0.06, y: 0.26, width: 0.89, height: 0.62, ...figure },
        runtime: { pctScaleValue: true },
        styles: { TextColor: style('FF6600') },
      },
    ],
  },

  ratingGlobalRatingTablet: {
    cols: 2,
    rows: 0.5,
    components: [
      {
        design: { id: 'figure', type: 'TextComponent', x: 0.06, y: 0.31, width: 0.89, height: 0.49, ...figure },
        runtime: { pctScaleValue: true },
        styles: { TextColor: style('FF6600') },
      },
    ],
  },

  ratingXPElement: {
    cols: 2,
    rows: 1,
    components: [
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.08, y: 0.27, width: 0.22, height: 0.44 },
        runtime: { ...image, image: 'gen_icon_avgxp' },
      },
      {
        design: { id: 'figure', type: 'TextComponent', x: 0.36, y: 0.25, width: 0.6, height: 0.29, ...leftFigure },
        runtime: { roundingMode: 'round', digits: 0, pctScaleValue: true },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.36, y: 0.61, width: 0.6, height: 0.13, ...leftCaption },
        runtime: { text: '::label_avg_xp_per_battle' },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  /** `end` is the rank. */
  splitCircleValueGraph: {
    cols: 2,
    rows: 2,
    components: [
      {
        design: {
          id: 'graph',
          type: 'CircleValueComponent',
          x: 0.19,
          y: 0.033,
          width: 0.61,
          height: 0.611,
          font: 'fontbold',
          labelfont: 'fontnormal',
        },
        runtime: { segments: 20, units: '??%' },
        styles: { emptyColor: style('222222'), circleColor: style('7F3300') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.04, y: 0.696, width: 0.91, height: 0.083, ...caption },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'rank',
          type: 'TextComponent',
          x: 0.04,
          y: 0.82,
          width: 0.43,
          height: 0.1,
          ...rightTitle,
          text: '${end}',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'change',
          type: 'TextComponent',
          x: 0.54,
          y: 0.829,
          width: 0.41,
          height: 0.078,
          ...leftTitle,
          text: '${delta}',
        },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  splitCircleValueGraphSmall: {
    cols: 1,
    rows: 1.5,
    components: [
      {
        design: {
          id: 'graph',
          type: 'CircleValueComponent',
          x: 0.08,
          y: 0.044,
          width: 0.84,
          height: 0.563,
          font: 'fontbold',
          labelfont: 'fontnormal',
        },
        runtime: { segments: 20, units: '??%' },
        styles: { emptyColor: style('222222'), circleColor: style('7F3300') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.04, y: 0.66, width: 0.91, height: 0.089, ...caption },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'rank',
          type: 'TextComponent',
          x: 0.04,
          y: 0.786,
          width: 0.47,
          height: 0.089,
          ...rightTitle,
          text: '${end}',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'change',
          type: 'TextComponent',
          x: 0.58,
          y: 0.792,
          width: 0.38,
          height: 0.074,
          ...leftTitle,
          text: '${delta}',
        },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  battlesNeeded: {
    cols: 4,
    rows: 2.25,
    components: [
      {
        design: { id: 'plate', type: 'ShapeComponent', x: 0.04, y: 0.049, width: 0.92, height: 0.899 },
        runtime: box,
        styles: { fillStyle: style('161616'), strokeStyle: style('313131') },
      },
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.44, y: 0.109, width: 0.11, height: 0.178 },
        runtime: { ...image, image: 'gen_icon_fight' },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.08, y: 0.342, width: 0.83, height: 0.069, ...caption },
        runtime: { text: '::label_battles_needed' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'neededCount', type: 'TextComponent', x: 0.08, y: 0.452, width: 0.83, height: 0.198, ...figure },
        styles: { TextColor: style('FF6600') },
      },
      {
        design: {
          id: 'explanation',
          type: 'TextComponent',
          x: 0.09,
          y: 0.688,
          width: 0.81,
          height: 0.069,
          ...caption,
          valign: 'min',
        },
        runtime: {
          text: '::text_you_have_not_been_in_enough_battles_to_be_included_in_this_rating',
          multiline: true,
          maxLines: 3,
        },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  /** A rank and its change, as the ratings show them. */
  ratingRankHelp: {
    cols: 4,
    rows: 0.75,
    components: [
      {
        design: { id: 'rank', type: 'TextComponent', x: 0.04, y: 0.15, width: 0.22, height: 0.33, ...rightFigure },
        runtime: { value: 1234 },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'rankDescription',
          type: 'TextComponent',
          x: 0.31,
          y: 0.2,
          width: 0.65,
          height: 0.21,
          ...leftCaption,
        },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'change', type: 'TextComponent', x: 0.04, y: 0.63, width: 0.17, height: 0.21, ...rightFigure },
        runtime: { value: 56, signMode: 'always' },
        styles: { TextColor: style('deltaGreen') },
      },
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.22, y: 0.61, width: 0.04, height: 0.21 },
        runtime: { ...image, image: 'gen_arrow_increase' },
      },
      {
        design: {
          id: 'deltaDescription',
          type: 'TextComponent',
          x: 0.31,
          y: 0.63,
          width: 0.65,
          height: 0.21,
          ...leftCaption,
        },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  helpRatingArrows: {
    cols: 4,
    rows: 0.75,
    components: [
      {
        design: { id: 'fall', type: 'ImageComponent', x: 0.21, y: 0.13, width: 0.06, height: 0.3 },
        runtime: { ...image, image: 'gen_arrow_decrease' },
      },
      {
        design: { id: 'redText', type: 'TextComponent', x: 0.31, y: 0.2, width: 0.65, height: 0.21, ...leftCaption },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'rise', type: 'ImageComponent', x: 0.21, y: 0.56, width: 0.06, height: 0.3 },
        runtime: { ...image, image: 'gen_arrow_increase' },
      },
      {
        design: { id: 'greenText', type: 'TextComponent', x: 0.31, y: 0.63, width: 0.65, height: 0.21, ...leftCaption },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },
}
