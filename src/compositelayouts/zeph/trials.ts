import { image, picture, text } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'

const sampleText = { type: 'TextComponent', font: 'roboto-medium', halign: 'min', valign: 'min' } as const

const ship = { ...image, image: 'placeholder/icon_placeholder' }

/** Tiles that take turns in a rotating element; no screen shows them. */
export const trials = {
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
