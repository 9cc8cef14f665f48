import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

/** The frame's back button, and the screens that say what has gone wrong. */
export const frame = {
  errorMessage: {
    cols: 4,
    rows: 2,
    components: [
      {
        design: {
          id: 'error',
          type: 'TextComponent',
          x: 0.05,
          y: 0.12,
          width: 0.9,
          height: 0.2,
          font: 'fontbold',
          halign: 'center',
          valign: 'center',
        },
        runtime: { valueMode: 'text' },
        styles: { TextColor: style('FF6600') },
      },
      {
        design: {
          id: 'description',
          type: 'TextComponent',
          x: 0.08,
          y: 0.42,
          width: 0.84,
          height: 0.11,
          font: 'fontnormal',
          halign: 'center',
          valign: 'min',
        },
        runtime: { valueMode: 'text', multiline: true, maxLines: 4 },
        styles: { TextColor: style('999999') },
      },
    ],
  },
} satisfies CompositeTable
