/*
 * Writes the trial composites in the short form, where `components` is keyed by id and `at` lists
 * left, top, width and height. What the long form in `samples` keeps in `design` stands here
 * directly on the part, such as `borderPct` on the delta bar, while `runtime` and `styles` stay
 * objects of their own. JavaScript keeps such keys in the order they are written because none is a
 * plain whole number; a key of digits alone would move to the front.
 */
import { picture, text } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { sampleTanks } from './comparison.ts'
import { style } from './palette.ts'

/**
 * Holds no place, because `at` is one value and can't be shared in part: each row gives all four
 * numbers, 0 or 0.9 for the top and 0.09 for the height.
 */
const dots = {
  type: 'DotRowComponent',
  radius: 0.4,
  separation: 0.2,
  rowType: 0,
  linecap: 0,
  length: 0.4,
} as const

/**
 * Has the top left alignment that the three texts share; each adds `at` and the default text
 * `runtime`.
 */
const sampleText = { type: 'TextComponent', font: 'fontnormal', align: 'left', halign: 'min', valign: 'min' } as const

/**
 * Each wheel adds a full-height `at` and its own `runtime`. The item sizes differ, 0.21 without
 * separation for nations and 0.16 with 0.05 for the rest, which makes the same step of 0.21 in
 * each.
 */
const wheel = { type: 'ScrollWheelComponent', orientation: 'vertical' } as const

/** To try components with; no screen shows them. */
export const trials = {
  TestComposite: {
    id: 'fd5d53',
    cols: 4,
    rows: 1,
    components: {
      ddd1ef: { ...dots, at: [0, 0, 1, 0.09] },
      '49d598': { ...dots, at: [0, 0.9, 1, 0.09] },
      MainText: { ...sampleText, at: [0, 0.089, 0.555, 0.53], runtime: text },
      BottomText: { ...sampleText, at: [0, 0.631, 0.555, 0.267], runtime: text },
      RightText: { ...sampleText, at: [0.555, 0.093, 0.448, 0.81], runtime: text },
      '58bf4': { ...picture('top_modules_suspension'), at: [0, 0, 1, 1] },
      '818vo7a8e8': {
        type: 'DeltaBarComponent',
        at: [0, 0, 1, 0.216],
        borderPct: 0,
        runtime: { start: 0.6, end: 0.7, maxValue: 1392, rowType: 0 },
        styles: {
          backgroundColor: style('666666'),
          barColor: style('911D49'),
          gainDeltaColor: style('999999'),
          loseDeltaColor: style('B40F0F'),
        },
      },
    },
  },

  TestScroll: {
    id: '784687',
    cols: 3,
    rows: 1,
    components: {
      TankType: {
        ...wheel,
        at: [0.03, 0, 0.15, 1],
        runtime: {
          itemClass: 'type',
          items: ['', 'lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG'],
          itemSize: 0.16,
          itemSeparation: 0.05,
        },
      },
      TankNation: {
        ...wheel,
        at: [0.22, 0, 0.15, 1],
        runtime: { itemClass: 'nation', items: ['', 'usa', 'uk', 'fr', 'ussr'], itemSize: 0.21, itemSeparation: 0 },
      },
      TankTier: {
        ...wheel,
        at: [0.41, 0, 0.15, 1],
        runtime: {
          itemClass: 'tier',
          items: ['', 1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
          itemSize: 0.16,
          itemSeparation: 0.05,
        },
      },
      Tank: {
        ...wheel,
        at: [0.6, 0, 0.369, 1],
        runtime: { itemClass: 'tank', items: sampleTanks, itemSize: 0.16, itemSeparation: 0.05 },
      },
    },
  },

  ButtonTest: {
    id: 'bf6a4c',
    cols: 3,
    rows: 1,
    components: {
      f8ae67: {
        type: 'ButtonComponent',
        at: [0, 0, 1, 1],
        runtime: {
          label: '::button_label_cancel',
          label_x: 0.369,
          label_y: 0,
          label_w: 0.445,
          label_h: 1,
          image: 'top_modules_suspension',
          image_x: 0,
          image_y: 0,
          image_w: 0.352,
          image_h: 1,
          value: '',
          font: 'fontnormal',
          enabledImage: '',
          enabledShadowSize: 0,
          enabled: false,
        },
        styles: { textColor: style('666666') },
      },
    },
  },
} satisfies CompositeTable
