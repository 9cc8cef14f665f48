import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { leftTitle, rightTitle, title } from './texts.ts'

/** Buttons and titles that stand between the parts of a screen. */
export const buttons: CompositeTable = {
  helpButton: {
    cols: 1,
    rows: 0.2,
    components: [
      {
        design: { id: 'label', type: 'TextComponent', x: 0, y: 0.2, width: 0.74, height: 0.68, ...rightTitle },
        runtime: { text: '::button_label_help' },
        styles: { TextColor: style('FF6600') },
      },
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.79, y: 0.06, width: 0.18, height: 0.88 },
        runtime: { ...image, image: 'gen_icon_help' },
      },
    ],
  },

  textButton: {
    cols: 4,
    rows: 0.75,
    components: [
      {
        design: { id: 'plate', type: 'ShapeComponent', x: 0.04, y: 0.12, width: 0.92, height: 0.76 },
        runtime: box,
        styles: { fillStyle: style('1a1a1a'), strokeStyle: style('444444') },
      },
      {
        design: { id: 'edge', type: 'ShapeComponent', x: 0.04, y: 0.12, width: 0.011, height: 0.76 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('FF6600') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.12, y: 0.38, width: 0.76, height: 0.28, ...title },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.89, y: 0.36, width: 0.05, height: 0.28 },
        runtime: { ...image, image: 'gen_icon_wheelnext' },
      },
    ],
  },

  redSubTitle: {
    cols: 4,
    rows: 0.35,
    components: [
      {
        design: { id: 'label', type: 'TextComponent', x: 0.03, y: 0.16, width: 0.94, height: 0.55, ...leftTitle },
        styles: { TextColor: style('FF3A12') },
      },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.03, y: 0.86, width: 0.94, height: 0.1 },
        runtime: { rowType: 2, radius: 0.1 },
        styles: { style: style('333333') },
      },
    ],
  },

  /** `TabText` is turned by a swipe or by the buttons beside it. */
  TabTextWheel: {
    cols: 4,
    rows: 0.5,
    components: [
      {
        design: { id: 'TabText', type: 'ScrollWheelComponent', x: 0.14, y: 0.3, width: 0.72, height: 0.48 },
        runtime: {
          itemClass: 'tabtext',
          font: 'fontbold',
          itemSize: 12,
          itemSeparation: 0,
          allowDrag: true,
          maxItemScroll: 1,
          minScrollTime: 300,
          maxScrollTime: 600,
        },
        styles: { selectionColor: style('FF6600'), defaultColor: style('444444') },
      },
      {
        design: { id: 'previous', type: 'ButtonComponent', value: 'decrement', x: 0, y: 0, width: 0.14, height: 1 },
        runtime: { image: 'gen_icon_wheelprev', image_y: 0.28, image_h: 0.44 },
      },
      {
        design: { id: 'next', type: 'ButtonComponent', value: 'increment', x: 0.86, y: 0, width: 0.14, height: 1 },
        runtime: { image: 'gen_icon_wheelnext', image_y: 0.28, image_h: 0.44 },
      },
    ],
  },
}
