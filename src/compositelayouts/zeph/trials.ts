/*
 * Lays out buttons, selectors and sample tiles from the shared presets and helpers. The selectors
 * and simple tiles take their texts from the naval presets, while the three `zeph_TestRotate`
 * tiles use the plain `sampleText` and share one placeholder picture. `statsMedalBanner` is not a
 * copy but the very object in `serviceRecord`, so an edit there shows here too. It is read while
 * this module loads, so `service_record.ts` has to be evaluated first; an import from there back
 * to here could break that.
 */
import { image, picture, tabWheel, text } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { buttonPlate, plate } from './plate.ts'
import { serviceRecord } from './service_record.ts'
import { buttonTitle, leftTitle, rightTitle, title } from './texts.ts'

/**
 * Starts at the top left of its box, unlike the vertically centred presets of `texts.ts`, so a
 * `text1` with `multiline` grows downwards from a fixed first line. It names no colour, and the
 * tiles that use it add none.
 */
const sampleText = { type: 'TextComponent', font: 'roboto-medium', halign: 'min', valign: 'min' } as const

/**
 * The three rotating tiles hold this same object as their `runtime`, so a write through one would
 * reach the others. The later `image` key replaces whatever the spread brings under that name.
 */
const ship = { ...image, image: 'placeholder/icon_placeholder' }

/**
 * Shared by `previous` and `next`, which differ in place, `value` and icon. Both must spread
 * `turn.runtime` again when they add the icon: `runtime: { image }` alone would replace the nested
 * object and lose `image_y` and `image_h`. Those two keep the icon in the middle of the height,
 * with 0.3 above, 0.4 for the icon and 0.3 below. The buttons take 0.14 on each side, and
 * `TabText` fills the 0.72 between them.
 */
const turn = { type: 'ButtonComponent', runtime: { image_y: 0.3, image_h: 0.4 } } as const

/** For the developers' screens; of the tiles that take turns in a rotating element, no screen shows any. */
export const trials = {
  filterButton: {
    cols: 4,
    rows: 0.5,
    components: {
      plate: { ...buttonPlate, at: [0.05, 0.1, 0.9, 0.8] },
      label: { ...buttonTitle, at: [0.09, 0.32, 0.82, 0.34] },
    },
  },
  title_Test: {
    cols: 4,
    rows: 0.5,
    components: {
      plate,
      label: { ...leftTitle, at: [0.04, 0.3, 0.75, 0.4] },
      image: { ...picture('icon_arrow_right_02'), at: [0.85, 0.2, 0.12, 0.6] },
    },
  },
  statTypeSelector: {
    cols: 1,
    rows: 1,
    components: {
      icon: {
        type: 'ButtonComponent',
        at: [0.1, 0.1, 0.8, 0.8],
        runtime: { image: 'icon_stats', enabledImage: 'icon_stats_lit1', disableBehavior: 'darken' },
      },
    },
  },
  statGametypeSelector: {
    cols: 4,
    rows: 0.5,
    components: { plate, label: { ...title, at: [0.04, 0.3, 0.92, 0.4], runtime: { text: '::text_random_battles' } } },
  },
  shipSubStats: {
    cols: 4,
    rows: 0.5,
    components: {
      plate,
      label: { ...leftTitle, at: [0.04, 0.3, 0.5, 0.4] },
      value: { ...rightTitle, at: [0.55, 0.3, 0.41, 0.4] },
    },
  },
  statsMedalBanner: serviceRecord.statsMedalBanner_phone2,

  /** `TabText` is turned by a swipe or by the buttons beside it. */
  graphSelector: {
    cols: 4,
    rows: 0.5,
    components: {
      plate,
      TabText: {
        ...tabWheel('roboto-medium'),
        at: [0.14, 0.3, 0.72, 0.4],
        styles: { selectionColor: style('#FBB041'), defaultColor: style('#19A5A5') },
      },
      previous: {
        ...turn,
        at: [0, 0, 0.14, 1],
        value: 'decrement',
        runtime: { ...turn.runtime, image: 'icon_arrow_left_02' },
      },
      next: {
        ...turn,
        at: [0.86, 0, 0.14, 1],
        value: 'increment',
        runtime: { ...turn.runtime, image: 'icon_arrow_right_02' },
      },
    },
  },

  zeph_TestRotate1: {
    id: '10z4t54rchr',
    cols: 4,
    rows: 1,
    components: {
      image: { type: 'ImageComponent', at: [0, 0, 0.36, 0.936], runtime: ship },
      label: { ...sampleText, at: [0.826, 0.03, 0.691, 0.318], runtime: text },
      text1: { ...sampleText, at: [0.386, 0.555, 0.504, 0.284], runtime: text },
      shipIcon: { ...picture('ship_lg_dd'), at: [0.021, 0.097, 0.182, 0.225] },
    },
  },

  zeph_TestRotate2: {
    id: 'zauia8xmgv',
    cols: 4,
    rows: 1,
    components: {
      image: { type: 'ImageComponent', at: [0.869, 0, 0.53, 0.936], runtime: ship },
      label: { ...sampleText, at: [0.165, 0.021, 0.691, 0.352], runtime: text },
      text1: { ...sampleText, at: [0.021, 0.411, 0.487, 0.191], runtime: { ...text, multiline: true } },
      shipIcon: { ...picture('ship_lg_bs'), at: [0, 0.021, 0.182, 0.225] },
    },
  },

  zeph_TestRotate3: {
    id: '8yy36cz08w',
    cols: 4,
    rows: 1,
    components: {
      image: { type: 'ImageComponent', at: [0, 0.021, 0.445, 0.936], runtime: ship },
      label: { ...sampleText, at: [0.165, 0, 0.691, 0.352], runtime: { ...text, text: '::_o' } },
      text1: { ...sampleText, at: [0.428, 0.513, 0.487, 0.191], runtime: { ...text, multiline: true, text: '::_x' } },
      shipIcon: { ...picture('ship_lg_ca'), at: [0, 0.021, 0.182, 0.225] },
      currency: { ...picture('currency_token'), at: [0.883, 0.538, 0.089, 0.148] },
    },
  },
} satisfies CompositeTable
