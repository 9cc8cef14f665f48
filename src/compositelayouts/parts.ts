import type { StyleSlotRef } from '../common/composite/definitions.ts'
import type { Values } from './written_composite.ts'

/** What the composites of both games are put together from. Each part still needs its place. */

export const text = { valueMode: 'text', beginScalePoint: 1, digits: 2 } as const

export const image = { scaleMode: 'fit', halign: 'center', valign: 'center', litState: 1 } as const

const allEdges = { borderTop: true, borderBottom: true, borderLeft: true, borderRight: true } as const

export const box = { shape: 'box', scaleMode: 'stretch', border: true, ...allEdges } as const

/** The place of such a text is as high as its first line. */
export const twoLines = { multiline: true, maxLines: 2 } as const
export const threeLines = { multiline: true, maxLines: 3 } as const
export const fourLines = { multiline: true, maxLines: 4 } as const

/** As large as its place allows. Without a name the tile's data gives the picture. */
export const picture = (name?: string, more?: Values<'ImageComponent'>) =>
  ({ type: 'ImageComponent', runtime: { ...image, image: name, ...more } }) as const

/** A box without a border. */
export const filled = (fillStyle: StyleSlotRef) =>
  ({ type: 'ShapeComponent', runtime: { ...box, border: false }, styles: { fillStyle } }) as const

/** A box with a fine border. */
export const framed = (fillStyle: StyleSlotRef, strokeStyle: StyleSlotRef) =>
  ({ type: 'ShapeComponent', runtime: box, styles: { fillStyle, strokeStyle } }) as const

/** Across its place. The radius is half the line's thickness, as a share of the place's height. */
export const solidLine = (style: StyleSlotRef, radius: number) =>
  ({ type: 'DotRowComponent', runtime: { rowType: 2, radius }, styles: { style } }) as const

/** The names of tabs. Each swipe turns it by one. */
export const tabWheel = (font: string) =>
  ({
    type: 'ScrollWheelComponent',
    runtime: {
      itemClass: 'tabtext',
      font,
      sizingBehavior: 'variable',
      itemSeparation: 0.25,
      allowDrag: true,
      maxItemScroll: 1,
      minScrollTime: 300,
      maxScrollTime: 600,
    },
  }) as const
