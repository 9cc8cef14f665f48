/*
 * Lays out the screen that compares two vehicles: a card for each side, a selector to choose a
 * vehicle, and a row of bars for one figure. Both cards spread the same `vehicleCard` and differ
 * only in their `id`, so an edit to the card changes both sides. The selector's four wheels are
 * put together from `wheel` for the look and `turning` for the movement, and each adds its own
 * entries. Places may reach past the tile: the two buttons start at a height of 1 and end at 1.2,
 * below the selector's own rows.
 */
import { box, picture, text } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { dim, light } from './texts.ts'

/**
 * Goes on the text component itself, beside `at` and `font`, and not into `runtime`, where `image`
 * keeps its alignment. The texts that use it are built from the bare `text` settings, so they have
 * to name their type, font and alignment themselves.
 */
const centered = { halign: 'center', valign: 'center' } as const

/** One of the two vehicles that are compared. */
const vehicleCard = {
  cols: 1,
  rows: 1,
  components: {
    TankBG: { ...picture('', { scaleMode: 'stretch' }), at: [0, 0, 1, 0.86] },
    Textbox: {
      type: 'ShapeComponent',
      at: [0, 0.805, 1, 0.19],
      runtime: { ...box, lineWidth: 0.03 },
      styles: { fillStyle: style('1a1a1a'), strokeStyle: style('313131') },
    },
    TankImage: { ...picture('gen_infographic_tank'), at: [0.174, 0.089, 0.648, 0.648] },
    TankType: { ...picture(''), at: [1, 0.853, 0.11, 0.11] },
    TankTier: {
      type: 'TextComponent',
      at: [0, 0.84, 0.14, 0.14],
      font: 'fontbold',
      ...centered,
      runtime: { ...text, text: '::iv', valueMode: 'romanize' },
      styles: dim,
    },
    TankName: {
      type: 'TextComponent',
      at: [0.14, 0.845, 0.75, 0.13],
      font: 'fontbold',
      ...centered,
      runtime: { ...text, text: '??-' },
      styles: light,
    },
  },
} as const

/** The vehicle wheel follows the others by their ids. */
const wheel = {
  type: 'ScrollWheelComponent',
  orientation: 'vertical',
  styles: { selectionColor: style('FF6600'), defaultColor: style('666666') },
} as const

/**
 * Spread first into the `runtime` of each wheel, which then adds `itemClass`, `items` and its
 * sizes. It is kept apart from `wheel` because spreads are shallow: a `runtime` inside `wheel`
 * would be replaced whole by the one each wheel writes, and these settings would be lost. The
 * turns take longer than those of `tabWheel`, 600 to 1500 against 300 to 600.
 */
const turning = {
  drawSelectionBars: true,
  maxItemScroll: 0,
  minScrollTime: 600,
  maxScrollTime: 1500,
  allowDrag: true,
  dontWrap: false,
  font: 'fontbold',
} as const

/**
 * Handed to the wheel as they stand, in this order. They are plain ids and not text keys with `::`
 * like the button labels, so their spelling matters, down to the hyphen in `AT-SPG`.
 */
const types = ['', 'lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG']
/**
 * Ids as well; the wheel gets them with the item class `nation`, which tells them apart from the
 * entries of the other wheels.
 */
const nations = ['', 'usa', 'uk', 'fr', 'ussr']
/**
 * The entry in front takes index 0, so each tier stands at the index of its own number: `tiers[4]`
 * is 4. The numbers stay numbers, which makes this a list of mixed strings and numbers, unlike the
 * two above.
 */
const tiers = ['', 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]
/** The wheel of the vehicles builds entries of its own, so that these never show. */
export const sampleTanks = ['Ant', 'Bee', 'Cricket', 'Dragonfly', 'Earwig', 'Firefly', 'Grasshopper', 'Hornet', 'Ibis']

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

/**
 * Exported because the smaller bars in `comparisonRows` use the same colours, so a change here
 * reaches both tiles. `TankStatComparison` spreads it and adds `textColor` in a new object, which
 * leaves this one as it is. Left and right winners have separate keys but equal values at present;
 * to tell the sides apart by colour, change one set.
 */
export const barColors = {
  loserColor: style('TankCompareLoser'),
  loserTextColor: style('666666'),
  leftWinnerColor: style('FF6600'),
  leftWinnerTextColor: style('FFFFFF'),
  leftWinnerGlow: style('FF6600'),
  rightWinnerColor: style('FF6600'),
  rightWinnerTextColor: style('FFFFFF'),
  rightWinnerGlow: style('FF6600'),
  circleColor: style('7F3300'),
} as const

/** Two vehicles side by side, and the selector that chooses each. */
export const comparison = {
  TankCompareLeft: { id: 'c24d58', ...vehicleCard },
  TankCompareRight: { id: '2258ec', ...vehicleCard },

  TankCompareSelector: {
    id: '6fdd52',
    cols: 3,
    rows: 2,
    captureInputEvents: true,
    components: {
      TankType: {
        ...wheel,
        at: [0.03, 0, 0.15, 0.8],
        runtime: { ...turning, itemClass: 'type', items: types, itemSize: 0.5, itemSeparation: 0.055 },
      },
      TankNation: {
        ...wheel,
        at: [0.22, 0, 0.15, 0.8],
        runtime: { ...turning, itemClass: 'nation', items: nations, itemSize: 0.5, itemSeparation: 0.055 },
      },
      TankTier: {
        ...wheel,
        at: [0.41, 0, 0.15, 0.8],
        runtime: { ...turning, itemClass: 'tier', items: tiers, itemSize: 0.5, itemSeparation: 0.055 },
      },
      Tank: {
        ...wheel,
        at: [0.6, 0, 0.369, 0.8],
        runtime: { ...turning, itemClass: 'tank', items: sampleTanks, itemSize: 0.178, itemSeparation: 0.064 },
      },
      OkayButton: {
        type: 'ButtonComponent',
        at: [0.097, 1, 0.35, 0.2],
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
      CancelButton: {
        type: 'ButtonComponent',
        at: [0.555, 1, 0.35, 0.2],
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
      topGradient: { ...picture('gen_linegradT', { scaleMode: 'stretch' }), at: [0, 0, 1, 0.3] },
      bottomGradient: { ...picture('gen_linegradB', { scaleMode: 'stretch' }), at: [0, 0.509, 1, 0.3] },
    },
  },

  TankStatComparison: {
    id: '5178a',
    cols: 4,
    rows: 1,
    components: {
      TankComparison: {
        type: 'ComparisonBarsComponent',
        at: [0, 0, 1, 0.96],
        font: 'fontbold',
        runtime: { image: '', text: '', units: '', left: 0, right: 0, biggerIsBetter: true },
        styles: { ...barColors, textColor: style('666666') },
      },
      Icon: { ...picture('top_modules_suspension'), at: [0.45, 0.336, 0.1, 0.3] },
      label: {
        type: 'TextComponent',
        at: [0, 0.843, 1, 0.15],
        font: 'fontnormal',
        ...centered,
        runtime: { ...text, text: '!!Damage' },
        styles: dim,
      },
    },
  },
} satisfies CompositeTable
