import { image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure, title } from './texts.ts'

const upToTwoDecimals = { roundingMode: 'round', digits: 2 } as const

/** One vehicle of the encyclopedia: its package, and its figures as bars. */
export const encyclopedia: CompositeTable = {
  tankPackageInfo: {
    cols: 4,
    rows: 1.75,
    components: [
      {
        design: { id: 'NationImage', type: 'ImageComponent', x: 0.039, y: 0.076, width: 0.178, height: 0.216 },
        runtime: image,
      },
      {
        design: {
          id: 'PackageName',
          type: 'TextComponent',
          x: 0.256,
          y: 0.063,
          width: 0.706,
          height: 0.127,
          ...title,
          halign: 'min',
        },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'NationName',
          type: 'TextComponent',
          x: 0.256,
          y: 0.216,
          width: 0.706,
          height: 0.083,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.039, y: 0.349, width: 0.922, height: 0.025 },
        runtime: { rowType: 2, radius: 0.125 },
        styles: { style: style('313131') },
      },
      {
        design: {
          id: 'WeightLabel',
          type: 'TextComponent',
          x: 0.039,
          y: 0.432,
          width: 0.5,
          height: 0.083,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_weight_load_limit' },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'WeightCurrent',
          type: 'TextComponent',
          x: 0.544,
          y: 0.425,
          width: 0.25,
          height: 0.095,
          ...figure,
          halign: 'max',
        },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'of', type: 'TextComponent', x: 0.803, y: 0.425, width: 0.028, height: 0.095, ...caption },
        runtime: { text: '??/' },
        styles: { TextColor: style('666666') },
      },
      {
        design: {
          id: 'WeightMax',
          type: 'TextComponent',
          x: 0.833,
          y: 0.425,
          width: 0.128,
          height: 0.095,
          ...figure,
          halign: 'max',
        },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'HPLabel',
          type: 'TextComponent',
          x: 0.039,
          y: 0.571,
          width: 0.5,
          height: 0.083,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_hit_points' },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'HP',
          type: 'TextComponent',
          x: 0.544,
          y: 0.565,
          width: 0.417,
          height: 0.095,
          ...figure,
          halign: 'max',
        },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'packageXPLabel',
          type: 'TextComponent',
          x: 0.039,
          y: 0.711,
          width: 0.5,
          height: 0.083,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_xp_needed' },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'packageXP',
          type: 'TextComponent',
          x: 0.544,
          y: 0.705,
          width: 0.35,
          height: 0.095,
          ...figure,
          halign: 'max',
        },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'experience', type: 'ImageComponent', x: 0.917, y: 0.698, width: 0.044, height: 0.102 },
        runtime: { ...image, image: 'xp' },
      },
      {
        design: {
          id: 'packageCostLabel',
          type: 'TextComponent',
          x: 0.039,
          y: 0.851,
          width: 0.5,
          height: 0.083,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_package_price' },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'packageCost',
          type: 'TextComponent',
          x: 0.544,
          y: 0.844,
          width: 0.35,
          height: 0.095,
          ...figure,
          halign: 'max',
        },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'credits', type: 'ImageComponent', x: 0.917, y: 0.838, width: 0.044, height: 0.102 },
        runtime: { ...image, image: 'credit' },
      },
    ],
  },

  treadexStatLabel: {
    cols: 4,
    rows: 0.4,
    components: [
      {
        design: { id: 'label', type: 'ImageComponent', x: 0.039, y: 0.139, width: 0.072, height: 0.722 },
        runtime: image,
      },
      {
        design: {
          id: 'valueTop',
          type: 'TextComponent',
          x: 0.139,
          y: 0.25,
          width: 0.822,
          height: 0.5,
          ...title,
          halign: 'min',
        },
        styles: { TextColor: style('FF6600') },
      },
    ],
  },

  armorDetailsTitle: {
    cols: 4,
    rows: 0.25,
    components: [
      {
        design: {
          id: 'HULL',
          type: 'TextComponent',
          x: 0.039,
          y: 0.133,
          width: 0.922,
          height: 0.711,
          ...title,
          halign: 'min',
        },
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
          x: 0.039,
          y: 0.178,
          width: 0.617,
          height: 0.311,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'graphValue',
          type: 'TextComponent',
          x: 0.667,
          y: 0.156,
          width: 0.294,
          height: 0.333,
          ...figure,
          halign: 'max',
        },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'graph', type: 'DeltaBarComponent', x: 0.039, y: 0.644, width: 0.922, height: 0.156 },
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
        design: { id: 'label', type: 'ImageComponent', x: 0.039, y: 0.178, width: 0.078, height: 0.622 },
        runtime: image,
      },
      {
        design: {
          id: 'valueTop',
          type: 'TextComponent',
          x: 0.15,
          y: 0.178,
          width: 0.506,
          height: 0.311,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'graphValue',
          type: 'TextComponent',
          x: 0.667,
          y: 0.156,
          width: 0.294,
          height: 0.333,
          ...figure,
          halign: 'max',
        },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'graph', type: 'DeltaBarComponent', x: 0.15, y: 0.644, width: 0.811, height: 0.156 },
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
