import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

const row = { type: 'DotRowComponent', y: 0, height: 1 } as const
const inset = { x: 0.04, width: 0.92 } as const
const fullWidth = { x: 0, width: 1 } as const

const blue = { runtime: { rowType: 2, radius: 0.06 }, styles: { style: style('#19A5A5') } } as const

const longBlueLine = {
  cols: 4,
  rows: 0.1,
  components: [{ design: { id: 'line', ...row, ...fullWidth }, ...blue }],
} as const

/** Between the parts of a screen, in tiles a tenth as high as a column is wide. */
export const lines: CompositeTable = {
  greyDashLine: {
    cols: 4,
    rows: 0.1,
    components: [
      {
        design: { id: 'line', ...row, ...fullWidth },
        runtime: { rowType: 1, radius: 0.06, length: 0.8, separation: 0.5 },
        styles: { style: style('#458497') },
      },
    ],
  },
  line_SolidBlue: {
    cols: 4,
    rows: 0.1,
    components: [{ design: { id: 'line', ...row, ...inset }, ...blue }],
  },
  /** Closes what stands above it. */
  line_SolidBlue_bottom: {
    cols: 4,
    rows: 0.1,
    components: [
      {
        design: { id: 'line', ...row, ...inset, y: 0.8, height: 0.2 },
        runtime: { rowType: 2, radius: 0.3 },
        styles: { style: style('#19A5A5') },
      },
    ],
  },
  line_SolidBlueLong: longBlueLine,
  line_SolidBlueLong_centered: longBlueLine,
  line_GradlightGrey: {
    cols: 4,
    rows: 0.1,
    components: [
      {
        design: { id: 'line', ...row, ...inset },
        runtime: { rowType: 2, radius: 0.06 },
        styles: { style: style('cg_ltGreyline') },
      },
    ],
  },
}
