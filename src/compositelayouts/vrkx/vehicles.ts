import { image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure, leftCaption, leftFigure, leftTitle, rightCaption } from './texts.ts'

const experience = { roundingMode: 'round', digits: 0, pctScaleValue: true } as const

/** The chosen entry stands in the middle, underlined. */
const wheel = { allowDrag: true, drawUnderline: true, minScrollTime: 300, maxScrollTime: 900 } as const

/** Over a wheel, whose entries fade out towards both sides. */
const fadingEdges = [
  {
    design: { id: 'leftEdge', type: 'ImageComponent', x: 0, y: 0, width: 0.17, height: 1 },
    runtime: { ...image, image: 'gen_linegradL', scaleMode: 'stretch' },
  },
  {
    design: { id: 'rightEdge', type: 'ImageComponent', x: 0.83, y: 0, width: 0.17, height: 1 },
    runtime: { ...image, image: 'gen_linegradR', scaleMode: 'stretch' },
  },
] as const

/** A player's vehicles, and what leads to them. */
export const vehicles: CompositeTable = {
  MyTanksSort: {
    cols: 4,
    rows: 0.8,
    captureInputEvents: true,
    components: [
      {
        design: { id: 'sortItems', type: 'ScrollWheelComponent', x: 0, y: 0.17, width: 1, height: 0.67 },
        runtime: { ...wheel, itemClass: 'generic', itemSize: 0.8, itemSeparation: 0.075 },
        styles: { selectionColor: style('FF6600') },
      },
      ...fadingEdges,
    ],
  },

  NationSelector: {
    cols: 4,
    rows: 0.6,
    captureInputEvents: true,
    components: [
      {
        design: { id: 'TankNation', type: 'ScrollWheelComponent', x: 0, y: 0.07, width: 1, height: 0.85 },
        runtime: { ...wheel, itemClass: 'nation', itemSize: 0.9, itemSeparation: 0.06 },
        styles: { selectionColor: style('FF6600') },
      },
      ...fadingEdges,
    ],
  },

  PackageSelector: {
    cols: 4,
    rows: 1,
    captureInputEvents: true,
    components: [
      {
        design: { id: 'TankPackage', type: 'ScrollWheelComponent', x: 0, y: 0.13, width: 1, height: 0.73 },
        runtime: { ...wheel, itemClass: 'package', itemSize: 0.8, itemSeparation: 0.07 },
        styles: { selectionColor: style('FF6600') },
      },
      ...fadingEdges,
    ],
  },

  /** The flag lies behind the vehicle. */
  myTankList: {
    cols: 4,
    rows: 1,
    components: [
      {
        design: { id: 'tankBG', type: 'ImageComponent', x: 0, y: 0.1, width: 0.4, height: 0.8 },
        runtime: { ...image, alpha: 0.5 },
      },
      {
        design: { id: 'tankImage', type: 'ImageComponent', x: 0.03, y: 0.07, width: 0.34, height: 0.87 },
        runtime: image,
      },
      {
        design: { id: 'tankName', type: 'TextComponent', x: 0.44, y: 0.16, width: 0.43, height: 0.2, ...leftTitle },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'tankMastery', type: 'ImageComponent', x: 0.88, y: 0.11, width: 0.08, height: 0.33 },
        runtime: image,
      },
      {
        design: { id: 'tankIcon', type: 'ImageComponent', x: 0.43, y: 0.37, width: 0.08, height: 0.31 },
        runtime: image,
      },
      {
        design: {
          id: 'tankTier',
          type: 'TextComponent',
          x: 0.53,
          y: 0.46,
          width: 0.17,
          height: 0.16,
          ...leftFigure,
          valueMode: 'romanize',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'victories', type: 'ImageComponent', x: 0.44, y: 0.72, width: 0.04, height: 0.16 },
        runtime: { ...image, image: 'gen_icon_victory' },
      },
      {
        design: {
          id: 'victoryValue',
          type: 'TextComponent',
          x: 0.49,
          y: 0.74,
          width: 0.15,
          height: 0.16,
          ...leftFigure,
        },
        runtime: { units: '%' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'battles', type: 'ImageComponent', x: 0.67, y: 0.72, width: 0.04, height: 0.16 },
        runtime: { ...image, image: 'gen_icon_fight' },
      },
      {
        design: {
          id: 'battleFoughtValue',
          type: 'TextComponent',
          x: 0.72,
          y: 0.74,
          width: 0.25,
          height: 0.16,
          ...leftFigure,
        },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  tankTitle: {
    cols: 4,
    rows: 0.4,
    components: [
      {
        design: { id: 'TankType', type: 'ImageComponent', x: 0.04, y: 0, width: 0.11, height: 1 },
        runtime: image,
      },
      {
        design: {
          id: 'TankTier',
          type: 'TextComponent',
          x: 0.16,
          y: 0.29,
          width: 0.09,
          height: 0.5,
          ...figure,
          valueMode: 'romanize',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'TankName', type: 'TextComponent', x: 0.28, y: 0.25, width: 0.53, height: 0.61, ...leftTitle },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'TankImage', type: 'ImageComponent', x: 0.82, y: 0.06, width: 0.14, height: 0.89 },
        runtime: image,
      },
    ],
  },

  /** The flag is higher than the picture: its foot stands on that of the picture. */
  tankStatPic: {
    cols: 4,
    rows: 1.5,
    components: [
      {
        design: { id: 'TankBG', type: 'ImageComponent', x: 0, y: -0.333, width: 1, height: 1.333 },
        runtime: { ...image, alpha: 0.6 },
      },
      {
        design: { id: 'shade', type: 'ImageComponent', x: 0, y: 0.556, width: 1, height: 0.444 },
        runtime: { ...image, image: 'gen_linegradB', scaleMode: 'stretch' },
      },
      {
        design: { id: 'TankImage', type: 'ImageComponent', x: 0.23, y: 0.059, width: 0.53, height: 0.889 },
        runtime: image,
      },
      {
        design: { id: 'TankMastery', type: 'ImageComponent', x: 0.83, y: 0.385, width: 0.13, height: 0.356 },
        runtime: image,
      },
      {
        design: {
          id: 'mastery',
          type: 'TextComponent',
          x: 0.59,
          y: 0.823,
          width: 0.37,
          height: 0.096,
          ...rightCaption,
        },
        runtime: { text: '${name}' },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  MyTanksXP_Phone: {
    cols: 4,
    rows: 2.5,
    components: [
      {
        design: { id: 'total', type: 'ImageComponent', x: 0.07, y: 0.107, width: 0.18, height: 0.293 },
        runtime: { ...image, image: 'gen_icon_xp' },
      },
      {
        design: {
          id: 'totalXPValue',
          type: 'TextComponent',
          x: 0.3,
          y: 0.123,
          width: 0.66,
          height: 0.187,
          ...leftFigure,
        },
        runtime: experience,
        styles: { TextColor: style('FF6600') },
      },
      {
        design: {
          id: 'totalXPLabel',
          type: 'TextComponent',
          x: 0.3,
          y: 0.335,
          width: 0.66,
          height: 0.071,
          ...leftCaption,
        },
        runtime: { text: '::label_xp' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.04, y: 0.516, width: 0.92, height: 0.018 },
        runtime: { rowType: 2, radius: 0.125 },
        styles: { style: style('222222') },
      },
      {
        design: { id: 'avg', type: 'ImageComponent', x: 0.04, y: 0.667, width: 0.11, height: 0.178 },
        runtime: { ...image, image: 'gen_icon_avgxp' },
      },
      {
        design: {
          id: 'avgXPValue',
          type: 'TextComponent',
          x: 0.18,
          y: 0.676,
          width: 0.31,
          height: 0.107,
          ...leftFigure,
        },
        runtime: experience,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'avgXPLabel',
          type: 'TextComponent',
          x: 0.18,
          y: 0.805,
          width: 0.31,
          height: 0.053,
          ...leftCaption,
        },
        runtime: { text: '::label_avg_xp_per_battle' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'max', type: 'ImageComponent', x: 0.53, y: 0.667, width: 0.11, height: 0.178 },
        runtime: { ...image, image: 'gen_icon_maxxp' },
      },
      {
        design: {
          id: 'maxXPValue',
          type: 'TextComponent',
          x: 0.67,
          y: 0.676,
          width: 0.31,
          height: 0.107,
          ...leftFigure,
        },
        runtime: experience,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'maxXPLabel',
          type: 'TextComponent',
          x: 0.67,
          y: 0.805,
          width: 0.31,
          height: 0.053,
          ...leftCaption,
        },
        runtime: { text: '::label_max_xp_per_battle' },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  MyTanksXP_Tablet: {
    cols: 4,
    rows: 1.5,
    components: [
      {
        design: { id: 'total', type: 'ImageComponent', x: 0.03, y: 0.104, width: 0.31, height: 0.311 },
        runtime: { ...image, image: 'gen_icon_xp' },
      },
      {
        design: { id: 'totalXPValue', type: 'TextComponent', x: 0.03, y: 0.505, width: 0.31, height: 0.178, ...figure },
        runtime: experience,
        styles: { TextColor: style('FF6600') },
      },
      {
        design: {
          id: 'totalXPLabel',
          type: 'TextComponent',
          x: 0.03,
          y: 0.734,
          width: 0.31,
          height: 0.089,
          ...caption,
        },
        runtime: { text: '::label_xp' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'avg', type: 'ImageComponent', x: 0.35, y: 0.104, width: 0.31, height: 0.311 },
        runtime: { ...image, image: 'gen_icon_avgxp' },
      },
      {
        design: { id: 'avgXPValue', type: 'TextComponent', x: 0.35, y: 0.505, width: 0.31, height: 0.178, ...figure },
        runtime: experience,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'avgXPLabel', type: 'TextComponent', x: 0.35, y: 0.734, width: 0.31, height: 0.089, ...caption },
        runtime: { text: '::label_avg_xp_per_battle' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'max', type: 'ImageComponent', x: 0.67, y: 0.104, width: 0.31, height: 0.311 },
        runtime: { ...image, image: 'gen_icon_maxxp' },
      },
      {
        design: { id: 'maxXPValue', type: 'TextComponent', x: 0.67, y: 0.505, width: 0.31, height: 0.178, ...figure },
        runtime: experience,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'maxXPLabel', type: 'TextComponent', x: 0.67, y: 0.734, width: 0.31, height: 0.089, ...caption },
        runtime: { text: '::label_max_xp_per_battle' },
        styles: { TextColor: style('999999') },
      },
    ],
  },
}
