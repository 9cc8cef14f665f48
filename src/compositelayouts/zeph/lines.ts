/*
 * Thin tiles that hold a single line each, under the names layouts use. They combine a kind of
 * line with one of two places, so the parts below have either a look or a place, never both.
 */
import { solidLine } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

/**
 * From edge to edge.
 */
const whole = [0, 0, 1, 1] as const
/**
 * Leaves 0.04 free at either side, as 0.04 + 0.92 = 0.96; in a tile four columns wide that is 0.16
 * of a column.
 */
const inset = [0.04, 0, 0.92, 1] as const

/**
 * Used for the inset and the long lines. `line_SolidBlue_bottom` passes 0.3 instead of 0.06, but
 * for a component only 0.2 as high: 0.3 × 0.2 is 0.06 again.
 */
const blue = solidLine(style('#19A5A5'), 0.06)
const paleGrey = solidLine(style('cg_ltGreyline'), 0.06)
/**
 * The measures stand in `runtime`, so a tile's data may replace them, while the type stays fixed.
 */
const dashes = {
  type: 'DotRowComponent',
  runtime: { rowType: 1, radius: 0.06, length: 0.8, separation: 0.5 },
  styles: { style: style('#458497') },
} as const

/** Between the parts of a screen, in tiles a tenth as high as a column is wide. */
export const lines = {
  greyDashLine: { cols: 4, rows: 0.1, components: { line: { ...dashes, at: whole } } },
  line_SolidBlue: { cols: 4, rows: 0.1, components: { line: { ...blue, at: inset } } },
  /** Closes what stands above it. */
  line_SolidBlue_bottom: {
    cols: 4,
    rows: 0.1,
    components: { line: { ...solidLine(style('#19A5A5'), 0.3), at: [0.04, 0.8, 0.92, 0.2] } },
  },
  line_SolidBlueLong: { cols: 4, rows: 0.1, components: { line: { ...blue, at: whole } } },
  line_SolidBlueLong_centered: { cols: 4, rows: 0.1, components: { line: { ...blue, at: whole } } },
  line_GradlightGrey: { cols: 4, rows: 0.1, components: { line: { ...paleGrey, at: inset } } },
} satisfies CompositeTable
