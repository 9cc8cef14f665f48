/*
 * Spells out three trial composites in the long form, where `components` is a list and each entry
 * keeps its id, type and place in `design`, apart from `runtime` and `styles`. Places are shares
 * of the tile, so `BottomText` at 0.631 with a height of 0.267 ends at 0.898, just above the lower
 * row of dots at 0.9. The table is annotated with its type instead of checked by `satisfies`, so
 * the compiler knows it as a `CompositeTable` and not by its exact entries.
 */
import { image, text } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

/**
 * Everything but the id and `y`, which the two rows add: one covers 0 to 0.09, the other 0.9 to
 * 0.99. The measures of the dots belong to `design` here, not to `runtime`.
 */
const dots = {
  type: 'DotRowComponent',
  x: 0,
  width: 1,
  height: 0.09,
  radius: 0.4,
  separation: 0.2,
  rowType: 0,
  linecap: 0,
  length: 0.4,
} as const

/**
 * Aligned to the top left of its box; the three texts add their id and place.
 */
const sampleText = { type: 'TextComponent', font: 'fontnormal', halign: 'min', valign: 'min' } as const

/**
 * Full height, so a wheel adds `x` and `width`. The four stand 0.04 apart: the first ends at 0.18
 * and the next starts at 0.22.
 */
const wheel = { type: 'ScrollWheelComponent', y: 0, height: 1, orientation: 'vertical' } as const

/** To try components with; no screen shows them. */
export const samples: CompositeTable = {
  TestComposite: {
    id: 'fd5d53',
    cols: 4,
    rows: 1,
    components: [
      { design: { id: 'ddd1ef', ...dots, y: 0 } },
      { design: { id: '49d598', ...dots, y: 0.9 } },
      { design: { id: 'MainText', ...sampleText, x: 0, y: 0.089, width: 0.555, height: 0.53 }, runtime: text },
      { design: { id: 'BottomText', ...sampleText, x: 0, y: 0.631, width: 0.555, height: 0.267 }, runtime: text },
      { design: { id: 'RightText', ...sampleText, x: 0.555, y: 0.093, width: 0.448, height: 0.81 }, runtime: text },
      {
        design: { id: '58bf4', type: 'ImageComponent', x: 0, y: 0, width: 1, height: 1 },
        runtime: { ...image, image: 'top_modules_suspension' },
      },
      {
        design: { id: '818vo7a8e8', type: 'DeltaBarComponent', x: 0, y: 0, width: 1, height: 0.216, borderPct: 0 },
        runtime: { start: 0.6, end: 0.7, maxValue: 1392, rowType: 0 },
        styles: {
          backgroundColor: style('666666'),
          barColor: style('911D49'),
          gainDeltaColor: style('999999'),
          loseDeltaColor: style('B40F0F'),
        },
      },
    ],
  },

  TestScroll: {
    id: '784687',
    cols: 3,
    rows: 1,
    components: [
      {
        design: { id: 'TankType', ...wheel, x: 0.03, width: 0.15 },
        runtime: {
          itemClass: 'type',
          items: ['', 'lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG'],
          itemSize: 0.16,
          itemSeparation: 0.05,
        },
      },
      {
        design: { id: 'TankNation', ...wheel, x: 0.22, width: 0.15 },
        runtime: {
          itemClass: 'nation',
          items: ['', 'usa', 'uk', 'fr', 'ussr'],
          itemSize: 0.21,
          itemSeparation: 0,
        },
      },
      {
        design: { id: 'TankTier', ...wheel, x: 0.41, width: 0.15 },
        runtime: {
          itemClass: 'tier',
          items: ['', 1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
          itemSize: 0.16,
          itemSeparation: 0.05,
        },
      },
      {
        design: { id: 'Tank', ...wheel, x: 0.6, width: 0.369 },
        runtime: { itemClass: 'tank', itemSize: 0.16, itemSeparation: 0.05 },
      },
    ],
  },

  ButtonTest: {
    id: 'bf6a4c',
    cols: 3,
    rows: 1,
    components: [
      {
        design: { id: 'f8ae67', type: 'ButtonComponent', x: 0, y: 0, width: 1, height: 1 },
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
    ],
  },
}
