import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure, title } from './texts.ts'

const upToTwoDecimals = { roundingMode: 'round', digits: 2 } as const

/** What a vehicle is made of, with its figures. */
export const modules: CompositeTable = {
  treadexModuleItem: {
    cols: 2,
    rows: 1,
    components: [
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.322, y: 0.111, width: 0.356, height: 0.511 },
        runtime: image,
      },
      {
        design: {
          id: 'moduleTier',
          type: 'TextComponent',
          x: 0.056,
          y: 0.111,
          width: 0.222,
          height: 0.156,
          ...figure,
          valueMode: 'romanize',
          halign: 'min',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: { id: 'moduleName', type: 'TextComponent', x: 0.056, y: 0.711, width: 0.889, height: 0.178, ...title },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  TreadexConfig: {
    cols: 4,
    rows: 2,
    components: [
      {
        design: { id: 'Gun', type: 'ImageComponent', x: 0.044, y: 0.089, width: 0.144, height: 0.322 },
        runtime: { ...image, image: 'top_modules_gun' },
      },
      {
        design: {
          id: 'ConfigGunTier',
          type: 'TextComponent',
          x: 0.222,
          y: 0.111,
          width: 0.256,
          height: 0.089,
          ...figure,
          valueMode: 'romanize',
          halign: 'min',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'ConfigGunName',
          type: 'TextComponent',
          x: 0.222,
          y: 0.244,
          width: 0.256,
          height: 0.078,
          ...title,
          halign: 'min',
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 3 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'Turret', type: 'ImageComponent', x: 0.544, y: 0.089, width: 0.144, height: 0.322 },
        runtime: { ...image, image: 'top_modules_turret' },
      },
      {
        design: {
          id: 'ConfigTurretTier',
          type: 'TextComponent',
          x: 0.722,
          y: 0.111,
          width: 0.256,
          height: 0.089,
          ...figure,
          valueMode: 'romanize',
          halign: 'min',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'ConfigTurretName',
          type: 'TextComponent',
          x: 0.722,
          y: 0.244,
          width: 0.256,
          height: 0.078,
          ...title,
          halign: 'min',
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 3 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'Engine', type: 'ImageComponent', x: 0.044, y: 0.589, width: 0.144, height: 0.322 },
        runtime: { ...image, image: 'top_modules_engine' },
      },
      {
        design: {
          id: 'ConfigEngineTier',
          type: 'TextComponent',
          x: 0.222,
          y: 0.611,
          width: 0.256,
          height: 0.089,
          ...figure,
          valueMode: 'romanize',
          halign: 'min',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'ConfigEngineName',
          type: 'TextComponent',
          x: 0.222,
          y: 0.744,
          width: 0.256,
          height: 0.078,
          ...title,
          halign: 'min',
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 3 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'Suspension', type: 'ImageComponent', x: 0.544, y: 0.589, width: 0.144, height: 0.322 },
        runtime: { ...image, image: 'top_modules_suspension' },
      },
      {
        design: {
          id: 'ConfigSuspensionTier',
          type: 'TextComponent',
          x: 0.722,
          y: 0.611,
          width: 0.256,
          height: 0.089,
          ...figure,
          valueMode: 'romanize',
          halign: 'min',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'ConfigSuspensionName',
          type: 'TextComponent',
          x: 0.722,
          y: 0.744,
          width: 0.256,
          height: 0.078,
          ...title,
          halign: 'min',
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 3 },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'acrossLine', type: 'DotRowComponent', x: 0.039, y: 0.489, width: 0.922, height: 0.022 },
        runtime: { rowType: 2, radius: 0.125 },
        styles: { style: style('313131') },
      },
      {
        design: { id: 'uprightLine', type: 'ShapeComponent', x: 0.499, y: 0.078, width: 0.003, height: 0.844 },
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
        design: { id: 'modulePic', type: 'ImageComponent', x: 0.389, y: 0.025, width: 0.222, height: 0.951 },
        runtime: image,
      },
      {
        design: {
          id: 'moduleTier',
          type: 'TextComponent',
          x: 0.65,
          y: 0.346,
          width: 0.194,
          height: 0.296,
          ...figure,
          valueMode: 'romanize',
          halign: 'min',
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
        design: { id: 'modulePic', type: 'ImageComponent', x: 0.056, y: 0.139, width: 0.278, height: 0.722 },
        runtime: image,
      },
      {
        design: {
          id: 'moduleTier',
          type: 'TextComponent',
          x: 0.4,
          y: 0.153,
          width: 0.544,
          height: 0.194,
          ...figure,
          valueMode: 'romanize',
          halign: 'min',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'moduleName',
          type: 'TextComponent',
          x: 0.4,
          y: 0.431,
          width: 0.544,
          height: 0.181,
          ...title,
          halign: 'min',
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
        design: {
          id: 'label',
          type: 'TextComponent',
          x: 0.039,
          y: 0.178,
          width: 0.628,
          height: 0.622,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'value',
          type: 'TextComponent',
          x: 0.683,
          y: 0.178,
          width: 0.278,
          height: 0.667,
          ...figure,
          halign: 'max',
        },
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
        design: {
          id: 'label',
          type: 'TextComponent',
          x: 0.039,
          y: 0.178,
          width: 0.489,
          height: 0.622,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'value',
          type: 'TextComponent',
          x: 0.544,
          y: 0.178,
          width: 0.417,
          height: 0.667,
          ...title,
          halign: 'max',
        },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  moduleStatInfoTablet: {
    cols: 2,
    rows: 0.18,
    components: [
      {
        design: {
          id: 'label',
          type: 'TextComponent',
          x: 0.056,
          y: 0.185,
          width: 0.622,
          height: 0.617,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'value',
          type: 'TextComponent',
          x: 0.689,
          y: 0.185,
          width: 0.256,
          height: 0.648,
          ...figure,
          halign: 'max',
        },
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
        design: {
          id: 'label',
          type: 'TextComponent',
          x: 0.056,
          y: 0.185,
          width: 0.456,
          height: 0.617,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'value',
          type: 'TextComponent',
          x: 0.522,
          y: 0.185,
          width: 0.422,
          height: 0.648,
          ...title,
          halign: 'max',
        },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  moduleValueCompare: {
    cols: 4,
    rows: 0.18,
    components: [
      {
        design: {
          id: 'valueLeft',
          type: 'TextComponent',
          x: 0.028,
          y: 0.123,
          width: 0.261,
          height: 0.741,
          ...figure,
          halign: 'max',
        },
        runtime: upToTwoDecimals,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.311, y: 0.123, width: 0.378, height: 0.741, ...caption },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'valueRight',
          type: 'TextComponent',
          x: 0.711,
          y: 0.123,
          width: 0.261,
          height: 0.741,
          ...figure,
          halign: 'min',
        },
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
        design: {
          id: 'valueLeft',
          type: 'TextComponent',
          x: 0.028,
          y: 0.123,
          width: 0.261,
          height: 0.741,
          ...title,
          halign: 'max',
        },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.311, y: 0.123, width: 0.378, height: 0.741, ...caption },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'valueRight',
          type: 'TextComponent',
          x: 0.711,
          y: 0.123,
          width: 0.261,
          height: 0.741,
          ...title,
          halign: 'min',
        },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },
}
