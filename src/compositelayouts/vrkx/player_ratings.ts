import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure, title } from './texts.ts'

/** Long numbers are told in thousands and millions. */
const short = { beginScalePoint: 2, roundingMode: 'round', digits: 1 } as const

/** Where a player stands among all others, with the change since the day before. */
export const playerRatings: CompositeTable = {
  ratingStatG: {
    cols: 4,
    rows: 0.8,
    components: [
      {
        design: { id: 'icon', type: 'ImageComponent', x: 0.039, y: 0.25, width: 0.1, height: 0.5 },
        runtime: image,
      },
      {
        design: {
          id: 'statLabel',
          type: 'TextComponent',
          x: 0.178,
          y: 0.208,
          width: 0.478,
          height: 0.194,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'statValue',
          type: 'TextComponent',
          x: 0.178,
          y: 0.486,
          width: 0.478,
          height: 0.306,
          ...figure,
          valueMode: 'scale',
          halign: 'min',
        },
        runtime: short,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'line', type: 'ShapeComponent', x: 0.683, y: 0.222, width: 0.003, height: 0.556 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('313131') },
      },
      {
        design: {
          id: 'rank',
          type: 'TextComponent',
          x: 0.711,
          y: 0.181,
          width: 0.25,
          height: 0.306,
          ...figure,
          valueMode: 'scale',
          halign: 'max',
        },
        runtime: short,
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'change',
          type: 'TextComponent',
          x: 0.711,
          y: 0.583,
          width: 0.194,
          height: 0.194,
          ...figure,
          valueMode: 'scale',
          halign: 'max',
        },
        runtime: { ...short, signMode: 'always' },
      },
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.922, y: 0.583, width: 0.039, height: 0.194 },
        runtime: image,
      },
    ],
  },

  ratingStat: {
    cols: 4,
    rows: 0.8,
    components: [
      {
        design: { id: 'icon', type: 'ImageComponent', x: 0.039, y: 0.25, width: 0.1, height: 0.5 },
        runtime: image,
      },
      {
        design: {
          id: 'statLabel',
          type: 'TextComponent',
          x: 0.178,
          y: 0.208,
          width: 0.478,
          height: 0.194,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'statValue',
          type: 'TextComponent',
          x: 0.178,
          y: 0.486,
          width: 0.478,
          height: 0.306,
          ...title,
          halign: 'min',
        },
        runtime: { text: '${rankValue}' },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'line', type: 'ShapeComponent', x: 0.683, y: 0.222, width: 0.003, height: 0.556 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('313131') },
      },
      {
        design: {
          id: 'rank',
          type: 'TextComponent',
          x: 0.711,
          y: 0.181,
          width: 0.25,
          height: 0.306,
          ...figure,
          valueMode: 'scale',
          halign: 'max',
        },
        runtime: short,
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'change',
          type: 'TextComponent',
          x: 0.711,
          y: 0.583,
          width: 0.194,
          height: 0.194,
          ...figure,
          valueMode: 'scale',
          halign: 'max',
        },
        runtime: { ...short, signMode: 'always' },
      },
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.922, y: 0.583, width: 0.039, height: 0.194 },
        runtime: image,
      },
    ],
  },

  rankDelta: {
    cols: 1,
    rows: 0.5,
    components: [
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.12, y: 0.311, width: 0.178, height: 0.356 },
        runtime: { ...image, halign: 'max' },
      },
      {
        design: {
          id: 'change',
          type: 'TextComponent',
          x: 0.364,
          y: 0.311,
          width: 0.569,
          height: 0.356,
          ...figure,
          valueMode: 'scale',
          halign: 'min',
        },
        runtime: { ...short, signMode: 'always' },
      },
    ],
  },

  rankDelta2Wide: {
    cols: 2,
    rows: 0.5,
    components: [
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.12, y: 0.267, width: 0.111, height: 0.444 },
        runtime: { ...image, halign: 'max' },
      },
      {
        design: {
          id: 'change',
          type: 'TextComponent',
          x: 0.264,
          y: 0.267,
          width: 0.702,
          height: 0.444,
          ...figure,
          valueMode: 'scale',
          halign: 'min',
        },
        runtime: { ...short, signMode: 'always' },
      },
    ],
  },

  rankDeltaBottom: {
    cols: 2,
    rows: 0.5,
    components: [
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.12, y: 0.556, width: 0.089, height: 0.356 },
        runtime: { ...image, halign: 'max' },
      },
      {
        design: {
          id: 'change',
          type: 'TextComponent',
          x: 0.242,
          y: 0.556,
          width: 0.724,
          height: 0.356,
          ...figure,
          valueMode: 'scale',
          halign: 'min',
        },
        runtime: { ...short, signMode: 'always' },
      },
    ],
  },

  rankDeltaBottomPhone: {
    cols: 1,
    rows: 0.5,
    components: [
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.12, y: 0.6, width: 0.156, height: 0.311 },
        runtime: { ...image, halign: 'max' },
      },
      {
        design: {
          id: 'change',
          type: 'TextComponent',
          x: 0.342,
          y: 0.6,
          width: 0.591,
          height: 0.311,
          ...figure,
          valueMode: 'scale',
          halign: 'min',
        },
        runtime: { ...short, signMode: 'always' },
      },
    ],
  },

  rankRank: {
    cols: 1,
    rows: 0.5,
    components: [
      {
        design: {
          id: 'figure',
          type: 'TextComponent',
          x: 0.067,
          y: 0.289,
          width: 0.867,
          height: 0.444,
          ...figure,
          valueMode: 'scale',
        },
        runtime: short,
        styles: { TextColor: style('FF9900') },
      },
    ],
  },

  rankValue: {
    cols: 1,
    rows: 0.5,
    components: [
      {
        design: {
          id: 'figure',
          type: 'TextComponent',
          x: 0.067,
          y: 0.289,
          width: 0.867,
          height: 0.444,
          ...figure,
          valueMode: 'scale',
        },
        runtime: short,
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  ratingBattleValue: {
    cols: 1,
    rows: 0.5,
    components: [
      {
        design: {
          id: 'figure',
          type: 'TextComponent',
          x: 0.067,
          y: 0.289,
          width: 0.867,
          height: 0.444,
          ...figure,
          valueMode: 'scale',
        },
        runtime: short,
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  ratingGlobalRatingPhone: {
    cols: 2,
    rows: 0.5,
    components: [
      {
        design: { id: 'figure', type: 'TextComponent', x: 0.056, y: 0.2, width: 0.889, height: 0.622, ...figure },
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
        design: { id: 'figure', type: 'TextComponent', x: 0.056, y: 0.267, width: 0.889, height: 0.489, ...figure },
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
        design: { id: 'picture', type: 'ImageComponent', x: 0.078, y: 0.267, width: 0.222, height: 0.444 },
        runtime: { ...image, image: 'gen_icon_avgxp' },
      },
      {
        design: {
          id: 'figure',
          type: 'TextComponent',
          x: 0.356,
          y: 0.222,
          width: 0.6,
          height: 0.289,
          ...figure,
          halign: 'min',
        },
        runtime: { roundingMode: 'round', digits: 0, pctScaleValue: true },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'label',
          type: 'TextComponent',
          x: 0.356,
          y: 0.6,
          width: 0.6,
          height: 0.133,
          ...caption,
          halign: 'min',
        },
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
          x: 0.194,
          y: 0.033,
          width: 0.611,
          height: 0.611,
          font: 'fontbold',
          labelfont: 'fontnormal',
        },
        runtime: { segments: 20, units: '??%' },
        styles: { emptyColor: style('222222'), circleColor: style('7F3300') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.044, y: 0.689, width: 0.911, height: 0.083, ...caption },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'rank',
          type: 'TextComponent',
          x: 0.044,
          y: 0.811,
          width: 0.433,
          height: 0.1,
          ...title,
          halign: 'max',
          text: '${end}',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'change',
          type: 'TextComponent',
          x: 0.544,
          y: 0.822,
          width: 0.411,
          height: 0.078,
          ...title,
          halign: 'min',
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
          x: 0.078,
          y: 0.044,
          width: 0.844,
          height: 0.563,
          font: 'fontbold',
          labelfont: 'fontnormal',
        },
        runtime: { segments: 20, units: '??%' },
        styles: { emptyColor: style('222222'), circleColor: style('7F3300') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.044, y: 0.652, width: 0.911, height: 0.089, ...caption },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'rank',
          type: 'TextComponent',
          x: 0.044,
          y: 0.778,
          width: 0.467,
          height: 0.089,
          ...title,
          halign: 'max',
          text: '${end}',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'change',
          type: 'TextComponent',
          x: 0.578,
          y: 0.785,
          width: 0.378,
          height: 0.074,
          ...title,
          halign: 'min',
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
        design: { id: 'plate', type: 'ShapeComponent', x: 0.039, y: 0.049, width: 0.922, height: 0.899 },
        runtime: box,
        styles: { fillStyle: style('161616'), strokeStyle: style('313131') },
      },
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.444, y: 0.109, width: 0.111, height: 0.178 },
        runtime: { ...image, image: 'gen_icon_fight' },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.083, y: 0.336, width: 0.833, height: 0.069, ...caption },
        runtime: { text: '::label_battles_needed' },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'neededCount',
          type: 'TextComponent',
          x: 0.083,
          y: 0.435,
          width: 0.833,
          height: 0.198,
          ...figure,
        },
        styles: { TextColor: style('FF6600') },
      },
      {
        design: {
          id: 'explanation',
          type: 'TextComponent',
          x: 0.094,
          y: 0.681,
          width: 0.811,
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
        design: {
          id: 'rank',
          type: 'TextComponent',
          x: 0.039,
          y: 0.119,
          width: 0.222,
          height: 0.326,
          ...figure,
          halign: 'max',
        },
        runtime: { value: 1234 },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'rankDescription',
          type: 'TextComponent',
          x: 0.311,
          y: 0.178,
          width: 0.65,
          height: 0.207,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: {
          id: 'change',
          type: 'TextComponent',
          x: 0.039,
          y: 0.607,
          width: 0.167,
          height: 0.207,
          ...figure,
          halign: 'max',
        },
        runtime: { value: 56, signMode: 'always' },
        styles: { TextColor: style('deltaGreen') },
      },
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.222, y: 0.607, width: 0.039, height: 0.207 },
        runtime: { ...image, image: 'gen_arrow_increase' },
      },
      {
        design: {
          id: 'deltaDescription',
          type: 'TextComponent',
          x: 0.311,
          y: 0.607,
          width: 0.65,
          height: 0.207,
          ...caption,
          halign: 'min',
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
        design: { id: 'fall', type: 'ImageComponent', x: 0.206, y: 0.133, width: 0.056, height: 0.296 },
        runtime: { ...image, image: 'gen_arrow_decrease' },
      },
      {
        design: {
          id: 'redText',
          type: 'TextComponent',
          x: 0.311,
          y: 0.178,
          width: 0.65,
          height: 0.207,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'rise', type: 'ImageComponent', x: 0.206, y: 0.563, width: 0.056, height: 0.296 },
        runtime: { ...image, image: 'gen_arrow_increase' },
      },
      {
        design: {
          id: 'greenText',
          type: 'TextComponent',
          x: 0.311,
          y: 0.607,
          width: 0.65,
          height: 0.207,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },
}
