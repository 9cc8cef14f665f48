import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, leftCaption, leftFigure, leftTitle, rightFigure, rightTitle, title } from './texts.ts'

const upToTwoDecimals = { roundingMode: 'round', digits: 2 } as const

/** Says what the values on its two sides are. */
const labelBetween = {
  design: { id: 'label', type: 'TextComponent', x: 0.31, y: 0.19, width: 0.38, height: 0.74, ...caption },
  styles: { TextColor: style('999999') },
} as const

/** What a vehicle is made of, with its figures. */
export const modules: CompositeTable = {
  treadexModuleItem: {
    cols: 2,
    rows: 1,
    components: [
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.32, y: 0.11, width: 0.36, height: 0.51 },
        runtime: image,
      },
      {
        design: {
          id: 'moduleTier',
          type: 'TextComponent',
          x: 0.06,
          y: 0.13,
          width: 0.22,
          height: 0.16,
          ...leftFigure,
          valueMode: 'romanize',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: { id: 'moduleName', type: 'TextComponent', x: 0.06, y: 0.73, width: 0.89, height: 0.18, ...title },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  TreadexConfig: {
    cols: 4,
    rows: 2,
    components: [
      {
        design: { id: 'Gun', type: 'ImageComponent', x: 0.04, y: 0.089, width: 0.14, height: 0.322 },
        runtime: { ...image, image: 'top_modules_gun' },
      },
      {
        design: {
          id: 'ConfigGunTier',
          type: 'TextComponent',
          x: 0.22,
          y: 0.119,
          width: 0.26,
          height: 0.089,
          ...leftFigure,
          valueMode: 'romanize',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'ConfigGunName',
          type: 'TextComponent',
          x: 0.22,
          y: 0.251,
          width: 0.26,
          height: 0.078,
          ...leftTitle,
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 3 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'Turret', type: 'ImageComponent', x: 0.54, y: 0.089, width: 0.14, height: 0.322 },
        runtime: { ...image, image: 'top_modules_turret' },
      },
      {
        design: {
          id: 'ConfigTurretTier',
          type: 'TextComponent',
          x: 0.72,
          y: 0.119,
          width: 0.26,
          height: 0.089,
          ...leftFigure,
          valueMode: 'romanize',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'ConfigTurretName',
          type: 'TextComponent',
          x: 0.72,
          y: 0.251,
          width: 0.26,
          height: 0.078,
          ...leftTitle,
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 3 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'Engine', type: 'ImageComponent', x: 0.04, y: 0.589, width: 0.14, height: 0.322 },
        runtime: { ...image, image: 'top_modules_engine' },
      },
      {
        design: {
          id: 'ConfigEngineTier',
          type: 'TextComponent',
          x: 0.22,
          y: 0.619,
          width: 0.26,
          height: 0.089,
          ...leftFigure,
          valueMode: 'romanize',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'ConfigEngineName',
          type: 'TextComponent',
          x: 0.22,
          y: 0.751,
          width: 0.26,
          height: 0.078,
          ...leftTitle,
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 3 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'Suspension', type: 'ImageComponent', x: 0.54, y: 0.589, width: 0.14, height: 0.322 },
        runtime: { ...image, image: 'top_modules_suspension' },
      },
      {
        design: {
          id: 'ConfigSuspensionTier',
          type: 'TextComponent',
          x: 0.72,
          y: 0.619,
          width: 0.26,
          height: 0.089,
          ...leftFigure,
          valueMode: 'romanize',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'ConfigSuspensionName',
          type: 'TextComponent',
          x: 0.72,
          y: 0.751,
          width: 0.26,
          height: 0.078,
          ...leftTitle,
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 3 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'acrossLine', type: 'DotRowComponent', x: 0.04, y: 0.489, width: 0.92, height: 0.022 },
        runtime: { rowType: 2, radius: 0.125 },
        styles: { style: style('313131') },
      },
      {
        design: { id: 'uprightLine', type: 'ShapeComponent', x: 0.5, y: 0.078, width: 0.003, height: 0.844 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('313131') },
      },
    ],
  },

  moduleDetailPhone: {
    cols: 4,
    rows: 0.9,
    components: [
      {
        design: { id: 'modulePic', type: 'ImageComponent', x: 0.39, y: 0.02, width: 0.22, height: 0.95 },
        runtime: image,
      },
      {
        design: {
          id: 'moduleTier',
          type: 'TextComponent',
          x: 0.65,
          y: 0.37,
          width: 0.19,
          height: 0.3,
          ...leftFigure,
          valueMode: 'romanize',
        },
        styles: { TextColor: style('FF9900') },
      },
    ],
  },

  moduleInfoTablet: {
    cols: 2,
    rows: 0.8,
    components: [
      {
        design: { id: 'modulePic', type: 'ImageComponent', x: 0.06, y: 0.14, width: 0.28, height: 0.72 },
        runtime: image,
      },
      {
        design: {
          id: 'moduleTier',
          type: 'TextComponent',
          x: 0.4,
          y: 0.17,
          width: 0.54,
          height: 0.19,
          ...leftFigure,
          valueMode: 'romanize',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'moduleName',
          type: 'TextComponent',
          x: 0.4,
          y: 0.45,
          width: 0.54,
          height: 0.18,
          ...leftTitle,
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 3 },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  moduleStatInfo: {
    cols: 4,
    rows: 0.25,
    components: [
      {
        design: { id: 'label', type: 'TextComponent', x: 0.04, y: 0.23, width: 0.63, height: 0.62, ...leftCaption },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'value', type: 'TextComponent', x: 0.68, y: 0.24, width: 0.28, height: 0.67, ...rightFigure },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  moduleStatInfoText: {
    cols: 4,
    rows: 0.25,
    components: [
      {
        design: { id: 'label', type: 'TextComponent', x: 0.04, y: 0.23, width: 0.49, height: 0.62, ...leftCaption },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'value', type: 'TextComponent', x: 0.54, y: 0.24, width: 0.42, height: 0.67, ...rightTitle },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  moduleStatInfoTablet: {
    cols: 2,
    rows: 0.18,
    components: [
      {
        design: { id: 'label', type: 'TextComponent', x: 0.06, y: 0.24, width: 0.62, height: 0.62, ...leftCaption },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'value', type: 'TextComponent', x: 0.69, y: 0.24, width: 0.26, height: 0.65, ...rightFigure },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  moduleStatInfoTextTablet: {
    cols: 2,
    rows: 0.18,
    components: [
      {
        design: { id: 'label', type: 'TextComponent', x: 0.06, y: 0.24, width: 0.46, height: 0.62, ...leftCaption },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'value', type: 'TextComponent', x: 0.52, y: 0.24, width: 0.42, height: 0.65, ...rightTitle },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  moduleValueCompare: {
    cols: 4,
    rows: 0.18,
    components: [
      {
        design: { id: 'valueLeft', type: 'TextComponent', x: 0.03, y: 0.19, width: 0.26, height: 0.74, ...rightFigure },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
      labelBetween,
      {
        design: { id: 'valueRight', type: 'TextComponent', x: 0.71, y: 0.19, width: 0.26, height: 0.74, ...leftFigure },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  moduleTextCompare: {
    cols: 4,
    rows: 0.18,
    components: [
      {
        design: { id: 'valueLeft', type: 'TextComponent', x: 0.03, y: 0.19, width: 0.26, height: 0.74, ...rightTitle },
        styles: { TextColor: style('FFFFFF') },
      },
      labelBetween,
      {
        design: { id: 'valueRight', type: 'TextComponent', x: 0.71, y: 0.19, width: 0.26, height: 0.74, ...leftTitle },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },
}
