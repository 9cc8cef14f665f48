import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure, title } from './texts.ts'

/** The frame's back button, and the screens that say what has gone wrong. */
export const frame: CompositeTable = {
  appBackButton: {
    cols: 4,
    rows: 0.4,
    components: [
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.015, y: 0.15, width: 0.08, height: 0.7 },
        runtime: { ...image, image: 'gen_icon_back', halign: 'min' },
      },
      {
        design: {
          id: 'label',
          type: 'TextComponent',
          x: 0.1,
          y: 0.2,
          width: 0.5,
          height: 0.6,
          ...title,
          halign: 'min',
        },
        runtime: { text: '::button_label_back' },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  errorMessage: {
    cols: 4,
    rows: 2,
    components: [
      {
        design: { id: 'plate', type: 'ShapeComponent', x: 0, y: 0, width: 1, height: 1 },
        runtime: box,
        styles: { fillStyle: style('161616'), strokeStyle: style('313131') },
      },
      {
        design: { id: 'error', type: 'TextComponent', x: 0.05, y: 0.12, width: 0.9, height: 0.18, ...title },
        styles: { TextColor: style('FF6600') },
      },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.1, y: 0.36, width: 0.8, height: 0.03 },
        runtime: { rowType: 2, radius: 0.15 },
        styles: { style: style('greyGradient') },
      },
      {
        design: {
          id: 'description',
          type: 'TextComponent',
          x: 0.07,
          y: 0.46,
          width: 0.86,
          height: 0.1,
          ...caption,
          valign: 'min',
        },
        runtime: { multiline: true, maxLines: 4 },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  errorButton: {
    cols: 4,
    rows: 0.75,
    components: [
      {
        design: { id: 'plate', type: 'ShapeComponent', x: 0.1, y: 0.12, width: 0.8, height: 0.76 },
        runtime: { ...box, borderTop: false, borderLeft: false, borderRight: false, lineWidth: 0.08 },
        styles: { fillStyle: style('FF6600'), strokeStyle: style('CC3300') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.15, y: 0.3, width: 0.7, height: 0.4, ...title },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  DebugMemoryDisplay: {
    cols: 4,
    rows: 1,
    components: [
      {
        design: { id: 'usedLabel', type: 'TextComponent', x: 0, y: 0.2, width: 0.5, height: 0.15, ...caption },
        runtime: { text: '!!Used !!memory' },
        styles: { TextColor: style('666666') },
      },
      {
        design: { id: 'freeLabel', type: 'TextComponent', x: 0.5, y: 0.2, width: 0.5, height: 0.15, ...caption },
        runtime: { text: '!!Free !!memory' },
        styles: { TextColor: style('666666') },
      },
      {
        design: { id: 'UsedMemory', type: 'TextComponent', x: 0, y: 0.45, width: 0.5, height: 0.25, ...figure },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'FreeMemory', type: 'TextComponent', x: 0.5, y: 0.45, width: 0.5, height: 0.25, ...figure },
        styles: { TextColor: style('999999') },
      },
    ],
  },
}
