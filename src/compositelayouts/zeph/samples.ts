/*
 * Defines three small sample composites, each a picture with a label, a text and a ship icon in
 * differing places; the third adds a currency picture. They are written in the long form, with
 * position and size under design and content under runtime, where the other layouts give a single
 * at. The runtime parts start from the shared defaults, and an entry spreads them before its own
 * keys so that its own win.
 */
import { image, text } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'

/**
 * Belongs to the design half, so it carries the font and alignment but no content. It has no id or
 * geometry either, which leaves those to each entry.
 */
const sampleText = { type: 'TextComponent', font: 'roboto-medium', halign: 'min', valign: 'min' } as const

/**
 * The image key comes after the spread, so it wins over one in the defaults. The three samples
 * hold this same object as their runtime, not copies of it.
 */
const ship = { ...image, image: 'placeholder/icon_placeholder' }

/** Tiles that take turns in a rotating element; no screen shows them. */
export const samples: CompositeTable = {
  zeph_TestRotate1: {
    id: '10z4t54rchr',
    cols: 4,
    rows: 1,
    components: [
      { design: { id: 'image', type: 'ImageComponent', x: 0, y: 0, width: 0.36, height: 0.936 }, runtime: ship },
      { design: { id: 'label', ...sampleText, x: 0.826, y: 0.03, width: 0.691, height: 0.318 }, runtime: text },
      { design: { id: 'text1', ...sampleText, x: 0.386, y: 0.555, width: 0.504, height: 0.284 }, runtime: text },
      {
        design: { id: 'shipIcon', type: 'ImageComponent', x: 0.021, y: 0.097, width: 0.182, height: 0.225 },
        runtime: { ...image, image: 'ship_lg_dd' },
      },
    ],
  },

  zeph_TestRotate2: {
    id: 'zauia8xmgv',
    cols: 4,
    rows: 1,
    components: [
      { design: { id: 'image', type: 'ImageComponent', x: 0.869, y: 0, width: 0.53, height: 0.936 }, runtime: ship },
      { design: { id: 'label', ...sampleText, x: 0.165, y: 0.021, width: 0.691, height: 0.352 }, runtime: text },
      {
        design: { id: 'text1', ...sampleText, x: 0.021, y: 0.411, width: 0.487, height: 0.191 },
        runtime: { ...text, multiline: true },
      },
      {
        design: { id: 'shipIcon', type: 'ImageComponent', x: 0, y: 0.021, width: 0.182, height: 0.225 },
        runtime: { ...image, image: 'ship_lg_bs' },
      },
    ],
  },

  zeph_TestRotate3: {
    id: '8yy36cz08w',
    cols: 4,
    rows: 1,
    components: [
      { design: { id: 'image', type: 'ImageComponent', x: 0, y: 0.021, width: 0.445, height: 0.936 }, runtime: ship },
      {
        design: { id: 'label', ...sampleText, x: 0.165, y: 0, width: 0.691, height: 0.352 },
        runtime: { ...text, text: '::_o' },
      },
      {
        design: { id: 'text1', ...sampleText, x: 0.428, y: 0.513, width: 0.487, height: 0.191 },
        runtime: { ...text, multiline: true, text: '::_x' },
      },
      {
        design: { id: 'shipIcon', type: 'ImageComponent', x: 0, y: 0.021, width: 0.182, height: 0.225 },
        runtime: { ...image, image: 'ship_lg_ca' },
      },
      {
        design: { id: 'currency', type: 'ImageComponent', x: 0.883, y: 0.538, width: 0.089, height: 0.148 },
        runtime: { ...image, image: 'currency_token' },
      },
    ],
  },
}
