/*
 * Lays out the strip with the player's balances and the selector below which the wares change. In
 * the strip, `standardLabel` covers 0.74 to 0.99, the same ground as `premValue` and `premLabel`;
 * those two start hidden, so the states must be switched together or their texts overlap.
 */
import { picture, solidLine, tabWheel } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { plate } from './plate.ts'
import { figure, leftCaption, leftFigure } from './texts.ts'

/**
 * Cuts the fraction off instead of rounding it: 12.9 shows as 12, so a balance never looks larger
 * than it is.
 */
const rounded = { roundingMode: 'truncate', digits: 0 } as const
/**
 * Brings its `runtime` along. `premValue` needs another key there and so spreads `rounded` itself,
 * since a new `runtime` replaces the old one whole.
 */
const amount = { ...leftFigure, runtime: rounded } as const

/**
 * Leaves `at` and `value` to the caller. The icon fills the middle 0.4 of the button each way,
 * while the button itself takes the full height of the selector and 0.14 of its width.
 */
const pageButton = (enabledImage: string) =>
  ({
    type: 'ButtonComponent',
    runtime: { enabled: true, enabledImage, image_x: 0.3, image_y: 0.3, image_w: 0.4, image_h: 0.4 },
  }) as const

/** What stands above the wares of both shops. */
export const shop = {
  /** The player's money, and what his account still holds of premium time. */
  shopCurrency: {
    cols: 4,
    rows: 0.4,
    components: {
      plate,
      line: { ...solidLine(style('#19A5A5'), 0.2), at: [0, 0.94, 1, 0.06] },
      goldIcon: { ...picture('gen_icon_gold'), at: [0.03, 0.27, 0.07, 0.46] },
      goldValue: { ...amount, at: [0.11, 0.33, 0.2, 0.36] },
      xpIcon: { ...picture('icon_freexp'), at: [0.34, 0.27, 0.07, 0.46] },
      xpValue: { ...amount, at: [0.42, 0.33, 0.2, 0.36] },
      premIcon: { ...picture('icon_standardaccount'), at: [0.65, 0.27, 0.07, 0.46] },
      premValue: { ...figure, at: [0.725, 0.33, 0.08, 0.36], runtime: { ...rounded, visible: false } },
      premLabel: {
        ...leftCaption,
        at: [0.81, 0.35, 0.18, 0.32],
        runtime: { text: '::measurement_days', visible: false },
      },
      standardLabel: { ...leftCaption, at: [0.74, 0.35, 0.25, 0.32], runtime: { text: '::label_standard' } },
    },
  },

  /** `TabText` is turned by a swipe or by the buttons beside it. */
  shopSelector: {
    cols: 4,
    rows: 0.6,
    components: {
      TabText: {
        ...tabWheel('roboto-medium'),
        at: [0.14, 0.32, 0.72, 0.4],
        styles: { selectionColor: style('#FBB041'), defaultColor: style('#458497') },
      },
      previous: { ...pageButton('icon_arrow_left_02'), at: [0, 0, 0.14, 1], value: 'decrement' },
      next: { ...pageButton('icon_arrow_right_02'), at: [0.86, 0, 0.14, 1], value: 'increment' },
      line: { ...solidLine(style('#115159'), 0.2), at: [0, 0.95, 1, 0.05] },
    },
  },
} satisfies CompositeTable
