/*
 * Lays out what the encyclopedia shows of a vehicle: a tile for a package with its weight, hit
 * points, experience and price, and smaller rows for single figures. In the package tile a line at
 * 0.349 parts the heading from four rows of label and figure, whose labels start about 0.14 apart:
 * 0.439, 0.579, 0.719 and 0.858. A further row would need all of them moved closer or `rows`
 * raised. Pictures made without a name get theirs from the tile's data.
 */
import { picture, solidLine } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, dim, leftCaption, leftTitle, orange, rightFigure, white } from './texts.ts'

/**
 * For the weights and the figures above the bars, which can have fractions: 12.346 rounds to
 * 12.35. Hit points, experience and price don't use it and keep the settings of `rightFigure`.
 */
const upToTwoDecimals = { roundingMode: 'round', digits: 2 } as const

/**
 * Shared by the two tiles with a bar, each of which adds the place. Both bars lie at 0.64 of the
 * height and end at 0.96 of the width; `treadexStatStandAlone` starts its bar at 0.15 instead of
 * 0.04, to clear the picture that ends at 0.12. Only the look is set here, no value. Gain and loss
 * have colours of their own, so either can be changed alone.
 */
const deltaBar = {
  type: 'DeltaBarComponent',
  runtime: { rowType: 1, borderPct: 0, deltaThickness: 1 },
  styles: {
    backgroundColor: style('1E1E1E'),
    barColor: style('cG_DeltaBar'),
    gainDeltaColor: style('FFD657'),
    loseDeltaColor: style('990000'),
  },
} as const

/** One vehicle of the encyclopedia: its package, and its figures as bars. */
export const encyclopedia = {
  tankPackageInfo: {
    cols: 4,
    rows: 1.75,
    components: {
      NationImage: { ...picture(), at: [0.04, 0.076, 0.18, 0.216] },
      PackageName: { ...leftTitle, at: [0.26, 0.075, 0.71, 0.127], styles: white },
      NationName: { ...leftCaption, at: [0.26, 0.223, 0.71, 0.083] },
      line: { ...solidLine(style('313131'), 0.125), at: [0.04, 0.349, 0.92, 0.025] },
      WeightLabel: { ...leftCaption, at: [0.04, 0.439, 0.5, 0.083], runtime: { text: '::label_weight_load_limit' } },
      WeightCurrent: { ...rightFigure, at: [0.54, 0.432, 0.25, 0.095], runtime: upToTwoDecimals },
      of: { ...caption, at: [0.8, 0.432, 0.03, 0.095], runtime: { text: '??/' }, styles: dim },
      WeightMax: { ...rightFigure, at: [0.83, 0.432, 0.13, 0.095], runtime: upToTwoDecimals },
      HPLabel: { ...leftCaption, at: [0.04, 0.579, 0.5, 0.083], runtime: { text: '::label_hit_points' } },
      HP: { ...rightFigure, at: [0.54, 0.574, 0.42, 0.095] },
      packageXPLabel: { ...leftCaption, at: [0.04, 0.719, 0.5, 0.083], runtime: { text: '::label_xp_needed' } },
      packageXP: { ...rightFigure, at: [0.54, 0.713, 0.35, 0.095] },
      experience: { ...picture('xp'), at: [0.92, 0.698, 0.04, 0.102] },
      packageCostLabel: { ...leftCaption, at: [0.04, 0.858, 0.5, 0.083], runtime: { text: '::label_package_price' } },
      packageCost: { ...rightFigure, at: [0.54, 0.853, 0.35, 0.095] },
      credits: { ...picture('credit'), at: [0.92, 0.838, 0.04, 0.102] },
    },
  },

  treadexStatLabel: {
    cols: 4,
    rows: 0.4,
    components: {
      label: { ...picture(), at: [0.04, 0.14, 0.07, 0.72] },
      valueTop: { ...leftTitle, at: [0.14, 0.29, 0.82, 0.5], styles: orange },
    },
  },

  armorDetailsTitle: {
    cols: 4,
    rows: 0.25,
    components: {
      HULL: { ...leftTitle, at: [0.04, 0.2, 0.92, 0.71] },
    },
  },

  deltaBarGraph: {
    cols: 4,
    rows: 0.5,
    components: {
      graphLabel: { ...leftCaption, at: [0.04, 0.18, 0.62, 0.35] },
      graphValue: { ...rightFigure, at: [0.67, 0.16, 0.29, 0.37], runtime: upToTwoDecimals },
      graph: { ...deltaBar, at: [0.04, 0.64, 0.92, 0.16] },
    },
  },

  treadexStatStandAlone: {
    cols: 4,
    rows: 0.5,
    components: {
      label: { ...picture(), at: [0.04, 0.18, 0.08, 0.62] },
      valueTop: { ...leftCaption, at: [0.15, 0.18, 0.51, 0.35] },
      graphValue: { ...rightFigure, at: [0.67, 0.16, 0.29, 0.37], runtime: upToTwoDecimals },
      graph: { ...deltaBar, at: [0.15, 0.64, 0.81, 0.16] },
    },
  },
} satisfies CompositeTable
