import { image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure, title } from './texts.ts'

const experience = { roundingMode: 'round', digits: 0, pctScaleValue: true } as const

/** The chosen entry stands in the middle, underlined. */
const wheel = { allowDrag: true, drawUnderline: true, minScrollTime: 300, maxScrollTime: 900 } as const

/** A player's vehicles, and what leads to them. */
export const vehicles: CompositeTable = {
  MyTanksSort: {
    cols: 4,
    rows: 0.8,
    captureInputEvents: true,
    components: [
      {
        design: { id: 'sortItems', type: 'ScrollWheelComponent', x: 0, y: 0.167, width: 1, height: 0.667 },
        runtime: { ...wheel, itemClass: 'generic', itemSize: 0.8, itemSeparation: 0.075 },
        styles: { selectionColor: style('FF6600') },
      },
      {
        design: { id: 'leftEdge', type: 'ImageComponent', x: 0, y: 0, width: 0.167, height: 1 },
        runtime: { ...image, image: 'gen_linegradL', scaleMode: 'stretch' },
      },
      {
        design: { id: 'rightEdge', type: 'ImageComponent', x: 0.833, y: 0, width: 0.167, height: 1 },
        runtime: { ...image, image: 'gen_linegradR', scaleMode: 'stretch' },
      },
    ],
  },

  NationSelector: {
    cols: 4,
    rows: 0.6,
    captureInputEvents: true,
    components: [
      {
        design: { id: 'TankNation', type: 'ScrollWheelComponent', x: 0, y: 0.074, width: 1, height: 0.852 },
        runtime: { ...wheel, itemClass: 'nation', itemSize: 0.9, itemSeparation: 0.06 },
        styles: { selectionColor: style('FF6600') },
      },
      {
        design: { id: 'leftEdge', type: 'ImageComponent', x: 0, y: 0, width: 0.167, height: 1 },
        runtime: { ...image, image: 'gen_linegradL', scaleMode: 'stretch' },
      },
      {
        design: { id: 'rightEdge', type: 'ImageComponent', x: 0.833, y: 0, width: 0.167, height: 1 },
        runtime: { ...image, image: 'gen_linegradR', scaleMode: 'stretch' },
      },
    ],
  },

  PackageSelector: {
    cols: 4,
    rows: 1,
    captureInputEvents: true,
    components: [
      {
        design: { id: 'TankPackage', type: 'ScrollWheelComponent', x: 0, y: 0.133, width: 1, height: 0.733 },
        runtime: { ...wheel, itemClass: 'package', itemSize: 0.8, itemSeparation: 0.07 },
        styles: { selectionColor: style('FF6600') },
      },
      {
        design: { id: 'leftEdge', type: 'ImageComponent', x: 0, y: 0, width: 0.167, height: 1 },
        runtime: { ...image, image: 'gen_linegradL', scaleMode: 'stretch' },
      },
      {
        design: { id: 'rightEdge', type: 'ImageComponent', x: 0.833, y: 0, width: 0.167, height: 1 },
        runtime: { ...image, image: 'gen_linegradR', scaleMode: 'stretch' },
      },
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
        design: { id: 'tankImage', type: 'ImageComponent', x: 0.028, y: 0.067, width: 0.344, height: 0.867 },
        runtime: image,
      },
      {
        design: {
          id: 'tankName',
          type: 'TextComponent',
          x: 0.439,
          y: 0.144,
          width: 0.428,
          height: 0.2,
          ...title,
          halign: 'min',
        },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'tankMastery', type: 'ImageComponent', x: 0.883, y: 0.111, width: 0.083, height: 0.333 },
        runtime: image,
      },
      {
        design: { id: 'tankIcon', type: 'ImageComponent', x: 0.433, y: 0.367, width: 0.078, height: 0.311 },
        runtime: image,
      },
      {
        design: {
          id: 'tankTier',
          type: 'TextComponent',
          x: 0.528,
          y: 0.444,
          width: 0.167,
          height: 0.156,
          ...figure,
          valueMode: 'romanize',
          halign: 'min',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'victories', type: 'ImageComponent', x: 0.439, y: 0.722, width: 0.039, height: 0.156 },
        runtime: { ...image, image: 'gen_icon_victory' },
      },
      {
        design: {
          id: 'victoryValue',
          type: 'TextComponent',
          x: 0.492,
          y: 0.722,
          width: 0.153,
          height: 0.156,
          ...figure,
          halign: 'min',
        },
        runtime: { units: '%' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'battles', type: 'ImageComponent', x: 0.667, y: 0.722, width: 0.039, height: 0.156 },
        runtime: { ...image, image: 'gen_icon_fight' },
      },
      {
        design: {
          id: 'battleFoughtValue',
          type: 'TextComponent',
          x: 0.719,
          y: 0.722,
          width: 0.247,
          height: 0.156,
          ...figure,
          halign: 'min',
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
        design: { id: 'TankType', type: 'ImageComponent', x: 0.039, y: 0, width: 0.106, height: 1 },
        runtime: image,
      },
      {
        design: {
          id: 'TankTier',
          type: 'TextComponent',
          x: 0.161,
          y: 0.25,
          width: 0.094,
          height: 0.5,
          ...figure,
          valueMode: 'romanize',
        },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'TankName',
          type: 'TextComponent',
          x: 0.278,
          y: 0.194,
          width: 0.528,
          height: 0.611,
          ...title,
          halign: 'min',
        },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'TankImage', type: 'ImageComponent', x: 0.822, y: 0.056, width: 0.139, height: 0.889 },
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
        design: { id: 'TankImage', type: 'ImageComponent', x: 0.233, y: 0.059, width: 0.533, height: 0.889 },
        runtime: image,
      },
      {
        design: { id: 'TankMastery', type: 'ImageComponent', x: 0.828, y: 0.385, width: 0.133, height: 0.356 },
        runtime: image,
      },
      {
        design: {
          id: 'mastery',
          type: 'TextComponent',
          x: 0.589,
          y: 0.815,
          width: 0.372,
          height: 0.096,
          ...caption,
          halign: 'max',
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
        design: { id: 'total', type: 'ImageComponent', x: 0.067, y: 0.107, width: 0.183, height: 0.293 },
        runtime: { ...image, image: 'gen_icon_xp' },
      },
      {
        design: {
          id: 'totalXPValue',
          type: 'TextComponent',
          x: 0.3,
          y: 0.107,
          width: 0.656,
          height: 0.187,
          ...figure,
          halign: 'min',
        },
        runtime: experience,
        styles: { TextColor: style('FF6600') },
      },
      {
        design: {
          id: 'totalXPLabel',
          type: 'TextComponent',
          x: 0.3,
          y: 0.329,
          width: 0.656,
          height: 0.071,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_xp' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.039, y: 0.516, width: 0.922, height: 0.018 },
        runtime: { rowType: 2, radius: 0.125 },
        styles: { style: style('222222') },
      },
      {
        design: { id: 'avg', type: 'ImageComponent', x: 0.039, y: 0.667, width: 0.111, height: 0.178 },
        runtime: { ...image, image: 'gen_icon_avgxp' },
      },
      {
        design: {
          id: 'avgXPValue',
          type: 'TextComponent',
          x: 0.178,
          y: 0.667,
          width: 0.306,
          height: 0.107,
          ...figure,
          halign: 'min',
        },
        runtime: experience,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'avgXPLabel',
          type: 'TextComponent',
          x: 0.178,
          y: 0.8,
          width: 0.306,
          height: 0.053,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_avg_xp_per_battle' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'max', type: 'ImageComponent', x: 0.528, y: 0.667, width: 0.111, height: 0.178 },
        runtime: { ...image, image: 'gen_icon_maxxp' },
      },
      {
        design: {
          id: 'maxXPValue',
          type: 'TextComponent',
          x: 0.667,
          y: 0.667,
          width: 0.306,
          height: 0.107,
          ...figure,
          halign: 'min',
        },
        runtime: experience,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'maxXPLabel',
          type: 'TextComponent',
          x: 0.667,
          y: 0.8,
          width: 0.306,
          height: 0.053,
          ...caption,
          halign: 'min',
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
        design: { id: 'total', type: 'ImageComponent', x: 0.028, y: 0.104, width: 0.306, height: 0.311 },
        runtime: { ...image, image: 'gen_icon_xp' },
      },
      {
        design: {
          id: 'totalXPValue',
          type: 'TextComponent',
          x: 0.028,
          y: 0.489,
          width: 0.306,
          height: 0.178,
          ...figure,
        },
        runtime: experience,
        styles: { TextColor: style('FF6600') },
      },
      {
        design: {
          id: 'totalXPLabel',
          type: 'TextComponent',
          x: 0.028,
          y: 0.726,
          width: 0.306,
          height: 0.089,
          ...caption,
        },
        runtime: { text: '::label_xp' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'avg', type: 'ImageComponent', x: 0.347, y: 0.104, width: 0.306, height: 0.311 },
        runtime: { ...image, image: 'gen_icon_avgxp' },
      },
      {
        design: { id: 'avgXPValue', type: 'TextComponent', x: 0.347, y: 0.489, width: 0.306, height: 0.178, ...figure },
        runtime: experience,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'avgXPLabel',
          type: 'TextComponent',
          x: 0.347,
          y: 0.726,
          width: 0.306,
          height: 0.089,
          ...caption,
        },
        runtime: { text: '::label_avg_xp_per_battle' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'max', type: 'ImageComponent', x: 0.667, y: 0.104, width: 0.306, height: 0.311 },
        runtime: { ...image, image: 'gen_icon_maxxp' },
      },
      {
        design: { id: 'maxXPValue', type: 'TextComponent', x: 0.667, y: 0.489, width: 0.306, height: 0.178, ...figure },
        runtime: experience,
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'maxXPLabel',
          type: 'TextComponent',
          x: 0.667,
          y: 0.726,
          width: 0.306,
          height: 0.089,
          ...caption,
        },
        runtime: { text: '::label_max_xp_per_battle' },
        styles: { TextColor: style('999999') },
      },
    ],
  },
}
