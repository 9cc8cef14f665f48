import { box, image, text } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

const centered = { halign: 'center', valign: 'center' } as const

/** One of the two vehicles that are compared. */
const vehicleCard = {
  cols: 1,
  rows: 1,
  components: [
    {
      design: { id: 'TankBG', type: 'ImageComponent', x: 0, y: 0, width: 1, height: 0.86 },
      runtime: { ...image, image: '' },
    },
    {
      design: { id: 'Textbox', type: 'ShapeComponent', x: 0, y: 0.805, width: 1, height: 0.19 },
      runtime: { ...box, lineWidth: 0.03 },
      styles: { fillStyle: style('1a1a1a'), strokeStyle: style('313131') },
    },
    {
      design: { id: 'TankImage', type: 'ImageComponent', x: 0.174, y: 0.089, width: 0.648, height: 0.648 },
      runtime: { ...image, image: 'gen_infographic_tank' },
    },
    {
      design: { id: 'TankType', type: 'ImageComponent', x: 1, y: 0.853, width: 0.11, height: 0.11 },
      runtime: { ...image, image: '' },
    },
    {
      design: {
        id: 'TankTier',
        type: 'TextComponent',
        x: 0,
        y: 0.84,
        width: 0.14,
        height: 0.14,
        font: 'fontbold',
        ...centered,
      },
      runtime: { ...text, text: '::iv', valueMode: 'romanize' },
      styles: { TextColor: style('666666') },
    },
    {
      design: {
        id: 'TankName',
        type: 'TextComponent',
        x: 0.14,
        y: 0.845,
        width: 0.75,
        height: 0.13,
        font: 'fontbold',
        ...centered,
      },
      runtime: { ...text, text: '??-' },
      styles: { TextColor: style('CCCCCC') },
    },
  ],
} as const

/** The vehicle wheel follows the others by their ids. */
const wheel = {
  drawSelectionBars: true,
  maxItemScroll: 0,
  minScrollTime: 600,
  maxScrollTime: 1500,
  allowDrag: true,
  dontWrap: false,
  font: 'fontbold',
} as const

const wheelStyles = { selectionColor: style('FF6600'), defaultColor: style('666666') }

/** The picture and the label of a button, side by side. */
const buttonParts = {
  label_x: 0.403,
  label_y: 0,
  label_w: 0.504,
  label_h: 1,
  image_x: 0.03,
  image_y: 0.326,
  image_w: 0.301,
  image_h: 0.301,
  font: 'fontbold',
  enabled: true,
} as const

/** Two vehicles side by side, and the selector that chooses each. */
export const comparison: CompositeTable = {
  TankCompareLeft: { id: 'c24d58', ...vehicleCard },
  TankCompareRight: { id: '2258ec', ...vehicleCard },

  TankCompareSelector: {
    id: '6fdd52',
    cols: 3,
    rows: 2,
    captureInputEvents: true,
    components: [
      {
        design: {
          id: 'TankType',
          type: 'ScrollWheelComponent',
          x: 0.03,
          y: 0,
          width: 0.15,
          height: 0.8,
          orientation: 'vertical',
        },
        runtime: {
          ...wheel,
          itemClass: 'type',
          items: ['', 'lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG'],
          itemSize: 0.5,
          itemSeparation: 0.055,
        },
        styles: wheelStyles,
      },
      {
        design: {
          id: 'TankNation',
          type: 'ScrollWheelComponent',
          x: 0.22,
          y: 0,
          width: 0.15,
          height: 0.8,
          orientation: 'vertical',
        },
        runtime: {
          ...wheel,
          itemClass: 'nation',
          items: ['', 'usa', 'uk', 'fr', 'ussr'],
          itemSize: 0.5,
          itemSeparation: 0.055,
        },
        styles: wheelStyles,
      },
      {
        design: {
          id: 'TankTier',
          type: 'ScrollWheelComponent',
          x: 0.41,
          y: 0,
          width: 0.15,
          height: 0.8,
          orientation: 'vertical',
        },
        runtime: {
          ...wheel,
          itemClass: 'tier',
          items: ['', 1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
          itemSize: 0.5,
          itemSeparation: 0.055,
        },
        styles: wheelStyles,
      },
      {
        design: {
          id: 'Tank',
          type: 'ScrollWheelComponent',
          x: 0.6,
          y: 0,
          width: 0.369,
          height: 0.8,
          orientation: 'vertical',
        },
        runtime: { ...wheel, itemClass: 'tank', itemSize: 0.178, itemSeparation: 0.064 },
        styles: wheelStyles,
      },
      {
        design: { id: 'OkayButton', type: 'ButtonComponent', x: 0.097, y: 1, width: 0.35, height: 0.2 },
        runtime: {
          ...buttonParts,
          label: '::button_label_update',
          image: 'gen_accept',
          value: 'ok',
          enabledImage: 'gen_accept_lit1',
          enabledShadowSize: 0.4,
        },
        styles: { textColor: style('444444'), enabledColor: style('FFFFFF'), shadowColor: style('FF6600') },
      },
      {
        design: { id: 'CancelButton', type: 'ButtonComponent', x: 0.555, y: 1, width: 0.35, height: 0.2 },
        runtime: {
          ...buttonParts,
          label: '::button_label_cancel',
          image: 'gen_decline',
          value: 'cancel',
          enabledImage: 'gen_decline',
          enabledShadowSize: 0,
        },
        styles: { textColor: style('444444') },
      },
      {
        design: { id: 'topGradient', type: 'ImageComponent', x: 0, y: 0, width: 1, height: 0.3 },
        runtime: { ...image, image: 'gen_linegradT', scaleMode: 'stretch' },
      },
      {
        design: { id: 'bottomGradient', type: 'ImageComponent', x: 0, y: 0.509, width: 1, height: 0.3 },
        runtime: { ...image, image: 'gen_linegradB', scaleMode: 'stretch' },
      },
    ],
  },

  TankStatComparison: {
    id: '5178a',
    cols: 4,
    rows: 1,
    components: [
      {
        design: {
          id: 'TankComparison',
          type: 'ComparisonBarsComponent',
          x: 0,
          y: 0,
          width: 1,
          height: 0.96,
          font: 'fontbold',
        },
        runtime: { image: '', text: '', units: '', left: 0, right: 0, biggerIsBetter: true },
        styles: {
          loserColor: style('TankCompareLoser'),
          loserTextColor: style('666666'),
          leftWinnerColor: style('FF6600'),
          leftWinnerTextColor: style('FFFFFF'),
          leftWinnerGlow: style('FF6600'),
          rightWinnerColor: style('FF6600'),
          rightWinnerTextColor: style('FFFFFF'),
          rightWinnerGlow: style('FF6600'),
          circleColor: style('7F3300'),
          textColor: style('666666'),
        },
      },
      {
        design: { id: 'Icon', type: 'ImageComponent', x: 0.45, y: 0.336, width: 0.1, height: 0.3 },
        runtime: { ...image, image: 'top_modules_suspension' },
      },
      {
        design: {
          id: 'label',
          type: 'TextComponent',
          x: 0,
          y: 0.843,
          width: 1,
          height: 0.15,
          font: 'fontnormal',
          ...centered,
        },
        runtime: { ...text, text: '!!Damage' },
        styles: { TextColor: style('666666') },
      },
    ],
  },
}
