import { box } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

const centered = { halign: 'center', valueMode: 'text' } as const

/** What frames every screen, and the screens that say what has gone wrong. */
export const frame: CompositeTable = {
  errorMessage: {
    cols: 4,
    rows: 2,
    components: [
      {
        design: { id: 'plate', type: 'ShapeComponent', x: 0, y: 0, width: 1, height: 1 },
        runtime: box,
        styles: { fillStyle: style('#0D3F51'), strokeStyle: style('#19A5A5') },
      },
      {
        design: {
          id: 'error',
          type: 'TextComponent',
          x: 0.05,
          y: 0.14,
          width: 0.9,
          height: 0.16,
          font: 'roboto-bold',
          valign: 'center',
          ...centered,
        },
        styles: { TextColor: style('#FBB041') },
      },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.1, y: 0.36, width: 0.8, height: 0.03 },
        runtime: { rowType: 2, radius: 0.15 },
        styles: { style: style('#19A5A5') },
      },
      {
        design: {
          id: 'description',
          type: 'TextComponent',
          x: 0.07,
          y: 0.46,
          width: 0.86,
          height: 0.095,
          font: 'roboto-regular',
          valign: 'min',
          ...centered,
        },
        runtime: { multiline: true, maxLines: 4 },
        styles: { TextColor: style('#FFFFFF') },
      },
    ],
  },

  greyDashLine: {
    cols: 4,
    rows: 0.1,
    components: [
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0, y: 0, width: 1, height: 1 },
        runtime: { rowType: 1, radius: 0.06, length: 0.8, separation: 0.5 },
        styles: { style: style('#458497') },
      },
    ],
  },
}
