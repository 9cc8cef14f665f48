/*
 * Lays out a player's or a vehicle's results as pictures, figures and labels placed by shares of
 * the tile. `tripleGauge` is symmetrical about 0.5: the gauges take 0.02 to 0.32 and 0.68 to 0.98,
 * with the disc from 0.39 to 0.61 behind its count. `playerStatAvgStats` repeats one block of
 * picture, value and label four times, 0.49 further right and 0.48 or 0.49 further down, around a
 * line at 0.48. In `ratioStat` the upper number is aligned right and the lower one left, so both
 * keep close to the sign between them however long they are.
 */
import { box, picture, solidLine, twoLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, dim, figure, grey, leftCaption, leftFigure, light, orange, rightFigure } from './texts.ts'

/**
 * Rounds to whole numbers, for the global rating, the count of battles and the four badges. `part`
 * repeats the rounding without `pctScaleValue`, so it can't simply take this object. The badges
 * stand 0.24 apart, at 0.05, 0.29, 0.53 and 0.77, each with its count in a box of the same left
 * edge and width.
 */
const counting = { roundingMode: 'round', digits: 0, pctScaleValue: true } as const
/**
 * Rounds to two digits, for averages and ratios. `imageStat` spreads it and then sets `digits` to
 * 1; the order matters, because with the spread last the 2 would win again. The other users take
 * the object as it is, so a new number of digits here reaches the four averages and the ratio, but
 * not `imageStat`.
 */
const mean = { roundingMode: 'round', digits: 2, pctScaleValue: true } as const

/** One of the two numbers that a ratio comes from. */
const part = {
  ...figure,
  font: 'fontnormal',
  runtime: { roundingMode: 'round', digits: 0 },
  styles: grey,
} as const

/** Below its figure. */
const label = { ...leftCaption, valign: 'min' } as const

/**
 * Has no `runtime`, unlike the gauge of the player ratings, because the two users need different
 * labels and a part's `runtime` is replaced whole, not merged. Each therefore writes segments,
 * units and label together. A change to the segments has to be made in both, or the left and right
 * gauges of `tripleGauge` no longer match.
 */
const gauge = {
  type: 'CircleValueComponent',
  font: 'fontbold',
  labelfont: 'fontnormal',
  styles: { emptyColor: style('222222'), circleColor: style('7F3300'), labelColor: style('999999') },
} as const

/** What a player has achieved, on the whole and with one vehicle. */
export const serviceRecord = {
  statGlobalRating: {
    cols: 4,
    rows: 1,
    components: {
      picture: { ...picture('gen_icon_globalrating'), at: [0.07, 0.13, 0.18, 0.73] },
      figure: { ...leftFigure, at: [0.3, 0.15, 0.66, 0.47], runtime: counting, styles: orange },
      label: { ...leftCaption, at: [0.3, 0.68, 0.66, 0.18], runtime: { text: '::label_global_rating' } },
    },
  },

  /** Shares to the left and to the right of a count. */
  tripleGauge: {
    cols: 4,
    rows: 1.5,
    components: {
      graph1: {
        ...gauge,
        at: [0.02, 0.089, 0.3, 0.83],
        runtime: { segments: 20, units: '??%', label: '::label_victories' },
      },
      disc: {
        type: 'ShapeComponent',
        at: [0.39, 0.104, 0.22, 0.593],
        runtime: { ...box, shape: 'circle', lineWidth: 0.04 },
        styles: { fillStyle: style('161616'), strokeStyle: style('7F3300') },
      },
      graph2: { ...figure, at: [0.4, 0.339, 0.2, 0.148], runtime: counting },
      battles: { ...caption, at: [0.35, 0.799, 0.3, 0.104], runtime: { text: '::label_battles' } },
      graph3: {
        ...gauge,
        at: [0.68, 0.089, 0.3, 0.83],
        runtime: { segments: 20, units: '??%', label: '::label_survived' },
      },
    },
  },

  barGraph: {
    cols: 4,
    rows: 0.75,
    components: {
      bar: {
        type: 'BargraphImageText',
        at: [0.03, 0.03, 0.94, 0.95],
        font: 'fontbold',
        runtime: { barHeightRatio: 0.28 },
        styles: {
          barBackground: style('BarBackground'),
          barColor: style('cG_DeltaBar'),
          borderStyle: style('333333'),
          valueColor: style('FFFFFF'),
          textColor: style('999999'),
        },
      },
      picture: { ...picture(), at: [0.03, 0.58, 0.05, 0.27] },
    },
  },

  imageStat: {
    cols: 4,
    rows: 0.5,
    components: {
      picture: { ...picture(), at: [0.04, 0.2, 0.1, 0.6] },
      label: { ...leftCaption, at: [0.17, 0.36, 0.49, 0.33] },
      figure: { ...rightFigure, at: [0.67, 0.29, 0.29, 0.51], runtime: { ...mean, digits: 1 } },
    },
  },

  playerStatAvgStats: {
    cols: 4,
    rows: 1.4,
    components: {
      vehicleDestroy: { ...picture('gen_icon_destroytanks'), at: [0.04, 0.11, 0.1, 0.3] },
      vehicleDestroyValue: { ...leftFigure, at: [0.17, 0.08, 0.31, 0.18], runtime: mean },
      vehicleDestroyLabel: {
        ...label,
        at: [0.17, 0.27, 0.31, 0.1],
        runtime: { text: '::label_vehicles_destroyed', ...twoLines },
      },
      spottedVehicles: { ...picture('gen_icon_tankspotted'), at: [0.53, 0.11, 0.1, 0.3] },
      spottedVehiclesValue: { ...leftFigure, at: [0.66, 0.08, 0.31, 0.18], runtime: mean },
      spottedVehiclesLabel: {
        ...label,
        at: [0.66, 0.27, 0.31, 0.1],
        runtime: { text: '::label_vehicles_spotted', ...twoLines },
      },
      line: { ...solidLine(style('222222'), 0.125), at: [0.04, 0.48, 0.92, 0.03] },
      baseCapture: { ...picture('gen_icon_flag'), at: [0.04, 0.59, 0.1, 0.3] },
      baseCaptureValue: { ...leftFigure, at: [0.17, 0.57, 0.31, 0.18], runtime: mean },
      baseCaptureLabel: {
        ...label,
        at: [0.17, 0.76, 0.31, 0.1],
        runtime: { text: '::label_base_capture_points', ...twoLines },
      },
      baseDefense: { ...picture('gen_defense'), at: [0.53, 0.59, 0.1, 0.3] },
      baseDefenseValue: { ...leftFigure, at: [0.66, 0.57, 0.31, 0.18], runtime: mean },
      baseDefenseLabel: {
        ...label,
        at: [0.66, 0.76, 0.31, 0.1],
        runtime: { text: '::label_base_defense_points', ...twoLines },
      },
    },
  },

  ratioStat: {
    cols: 2,
    rows: 0.5,
    components: {
      ratio: { ...figure, at: [0.1, 0.09, 0.8, 0.53], runtime: mean },
      ratioTop: { ...part, at: [0.03, 0.69, 0.42, 0.27], halign: 'max' },
      to: { ...caption, at: [0.46, 0.69, 0.08, 0.27], runtime: { text: '??/' }, styles: dim },
      ratioBottom: { ...part, at: [0.55, 0.69, 0.42, 0.27], halign: 'min' },
    },
  },

  MasteryBadges: {
    cols: 4,
    rows: 1,
    components: {
      masterClass: { ...picture('gen_badge_master'), at: [0.05, 0.11, 0.18, 0.49] },
      valueMasterClass: {
        ...figure,
        at: [0.05, 0.69, 0.18, 0.24],
        runtime: counting,
        styles: { TextColor: style('FFD657') },
      },
      '1stClass': { ...picture('gen_badge_1st'), at: [0.29, 0.11, 0.18, 0.49] },
      value1stClass: { ...figure, at: [0.29, 0.69, 0.18, 0.24], runtime: counting, styles: light },
      '2ndClass': { ...picture('gen_badge_2nd'), at: [0.53, 0.11, 0.18, 0.49] },
      value2ndClass: { ...figure, at: [0.53, 0.69, 0.18, 0.24], runtime: counting, styles: light },
      '3rdClass': { ...picture('gen_badge_3rd'), at: [0.77, 0.11, 0.18, 0.49] },
      value3rdClass: { ...figure, at: [0.77, 0.69, 0.18, 0.24], runtime: counting, styles: light },
    },
  },
} satisfies CompositeTable
