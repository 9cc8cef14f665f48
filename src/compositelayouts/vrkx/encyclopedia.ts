import { image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, leftCaption, leftTitle, rightFigure } from './texts.ts'

const upToTwoDecimals = { roundingMode: 'round', digits: 2 } as const

/** One vehicle of the encyclopedia: its package, and its figures as bars. */
export const encyclopedia: CompositeTable = {
  tankPackageInfo: {
    cols: 4,
    rows: 1.75,
    components: [
      {
        design: { id: 'NationImage', type: 'ImageComponent', x: 0.04, y: 0.076, width: 0.18, height: 0.216 },
        runtime: image,
      },
      {
        design: {
          id: 'PackageName',
          type: 'TextComponent',
          x: 0.26,
          y: 0.075,
          width: 0.71,
          height: 0.127,
          ...leftTitle,
        },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'NationName',
          type: 'TextComponent',
          x: 0.26,
          y: 0.223,
          width: 0.71,
          height: 0.083,
          ...leftCaption,
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.04, y: 0.349, width: 0.92, height: 0.025 },
        runtime: { rowType: 2, radius: 0.125 },
        styles: { style: style('313131') },
      },
      {
        design: {
          id: 'WeightLabel',
          type: 'TextComponent',
          x: 0.04,
          y: 0.439,
          width: 0.5,
          height: 0.083,
          ...leftCaption,
        },
        runtime: { text: '::label_weight_load_limit' },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'WeightCurrent',
          type: 'TextComponent',
          x: 0.54,
          y: 0.432,
          width: 0.25,
          height: 0.095,
          ...rightFigure,
        },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'of', type: 'TextComponent', x: 0.8, y: 0.432, width: 0.03, height: 0.095, ...caption },
        runtime: { text: '??/' },
        styles: { TextColor: style('666666') },
      },
      {
        design: {
          id: 'WeightMax',
          type: 'TextComponent',
          x: 0.83,
          y: 0.432,
          width: 0.13,
          height: 0.095,
          ...rightFigure,
        },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'HPLabel', type: 'TextComponent', x: 0.04, y: 0.579, width: 0.5, height: 0.083, ...leftCaption },
        runtime: { text: '::label_hit_points' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'HP', type: 'TextComponent', x: 0.54, y: 0.574, width: 0.42, height: 0.095, ...rightFigure },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'packageXPLabel',
          type: 'TextComponent',
          x: 0.04,
          y: 0.719,
          width: 0.5,
          height: 0.083,
          ...leftCaption,
        },
        runtime: { text: '::label_xp_needed' },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'packageXP',
          type: 'TextComponent',
          x: 0.54,
          y: 0.713,
          width: 0.35,
          height: 0.095,
          ...rightFigure,
        },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'experience', type: 'ImageComponent', x: 0.92, y: 0.698, width: 0.04, height: 0.102 },
        runtime: { ...image, image: 'xp' },
      },
      {
        design: {
          id: 'packageCostLabel',
          type: 'TextComponent',
          x: 0.04,
          y: 0.858,
          width: 0.5,
          height: 0.083,
          ...leftCaption,
        },
        runtime: { text: '::label_package_price' },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'packageCost',
          type: 'TextComponent',
          x: 0.54,
          y: 0.853,
          width: 0.35,
          height: 0.095,
          ...rightFigure,
        },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'credits', type: 'ImageComponent', x: 0.92, y: 0.838, width: 0.04, height: 0.102 },
        runtime: { ...image, image: 'credit' },
      },
    ],
  },

  treadexStatLabel: {
    cols: 4,
    rows: 0.4,
    components: [
      {
        design: { id: 'label', type: 'ImageComponent', x: 0.04, y: 0.14, width: 0.07, height: 0.72 },
        runtime: image,
      },
      {
        design: { id: 'valueTop', type: 'TextComponent', x: 0.14, y: 0.29, width: 0.82, height: 0.5, ...leftTitle },
        styles: { TextColor: style('FF6600') },
      },
    ],
  },

  armorDetailsTitle: {
    cols: 4,
    rows: 0.25,
    components: [
      {
        design: { id: 'HULL', type: 'TextComponent', x: 0.04, y: 0.2, width: 0.92, height: 0.71, ...leftTitle },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  deltaBarGraph: {
    cols: 4,
    rows: 0.5,
    components: [
      {
        design: {
          id: 'graphLabel',
          type: 'TextComponent',
          x: 0.04,
          y: 0.21,
          width: 0.62,
          height: 0.31,
          ...leftCaption,
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'graphValue',
          type: 'TextComponent',
          x: 0.67,
          y: 0.19,
          width: 0.29,
          height: 0.33,
          ...rightFigure,
        },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'graph', type: 'DeltaBarComponent', x: 0.04, y: 0.64, width: 0.92, height: 0.16 },
        runtime: { rowType: 1, borderPct: 0, deltaThickness: 1 },
        styles: {
          backgroundColor: style('1E1E1E'),
          barColor: style('cG_DeltaBar'),
          gainDeltaColor: style('FFD657'),
          loseDeltaColor: style('990000'),
        },
      },
    ],
  },

  treadexStatStandAlone: {
    cols: 4,
    rows: 0.5,
    components: [
      {
        design: { id: 'label', type: 'ImageComponent', x: 0.04, y: 0.18, width: 0.08, height: 0.62 },
        runtime: image,
      },
      {
        design: { id: 'valueTop', type: 'TextComponent', x: 0.15, y: 0.21, width: 0.51, height: 0.31, ...leftCaption },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'graphValue',
          type: 'TextComponent',
          x: 0.67,
          y: 0.19,
          width: 0.29,
          height: 0.33,
          ...rightFigure,
        },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'graph', type: 'DeltaBarComponent', x: 0.15, y: 0.64, width: 0.81, height: 0.16 },
        runtime: { rowType: 1, borderPct: 0, deltaThickness: 1 },
        styles: {
          backgroundColor: style('1E1E1E'),
          barColor: style('cG_DeltaBar'),
          gainDeltaColor: style('FFD657'),
          loseDeltaColor: style('990000'),
        },
      },
    ],
  },
}
