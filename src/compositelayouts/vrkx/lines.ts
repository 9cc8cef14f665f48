import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

const row = { type: 'DotRowComponent', x: 0, y: 0, width: 1, height: 1 } as const

/** Between the parts of a screen, in tiles a tenth as high as a column is wide. */
export const lines: CompositeTable = {
  greyDashLine: {
    cols: 4,
    rows: 0.1,
    components: [
      {
        design: { id: 'line', ...row },
        runtime: { rowType: 1, radius: 0.06, length: 0.8, separation: 0.5 },
        styles: { style: style('444444') },
      },
    ],
  },
  dottedLine: {
    cols: 4,
    rows: 0.1,
    components: [
      {
        design: { id: 'line', ...row },
        runtime: { rowType: 0, radius: 0.12, separation: 0.5 },
        styles: { style: style('444444') },
      },
    ],
  },
  gradientLine: {
    cols: 4,
    rows: 0.1,
    components: [
      {
        design: { id: 'line', ...row },
        runtime: { rowType: 2, radius: 0.06 },
        styles: { style: style('cg_greyLine') },
      },
    ],
  },
  redGradientLine: {
    cols: 4,
    rows: 0.1,
    components: [
      {
        design: { id: 'line', ...row },
        runtime: { rowType: 2, radius: 0.1 },
        styles: { style: style('cg_redLine') },
      },
    ],
  },
  DarkOrangeLine: {
    cols: 4,
    rows: 0.1,
    components: [
      {
        design: { id: 'line', ...row },
        runtime: { rowType: 2, radius: 0.1 },
        styles: { style: style('DarkOrange') },
      },
    ],
  },
}
