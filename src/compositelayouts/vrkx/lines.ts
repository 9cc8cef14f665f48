/*
 * Thin dividers for stacking between other tiles, four columns wide and 0.1 rows high, with one
 * part named `line` in each. Two are rows of dots or dashes and three are solid lines, whose
 * second argument varies from 0.06 to 0.1.
 */
import { solidLine } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

/**
 * Left, top, width and height as shares of the tile, so the line fills it.
 */
const at = [0, 0, 1, 1] as const

const dark = { style: style('444444') }
const dashes = { type: 'DotRowComponent', runtime: { rowType: 1, radius: 0.06, length: 0.8, separation: 0.5 } } as const
const dots = { type: 'DotRowComponent', runtime: { rowType: 0, radius: 0.12, separation: 0.5 } } as const

/** Between the parts of a screen, in tiles a tenth as high as a column is wide. */
export const lines = {
  greyDashLine: { cols: 4, rows: 0.1, components: { line: { ...dashes, at, styles: dark } } },
  dottedLine: { cols: 4, rows: 0.1, components: { line: { ...dots, at, styles: dark } } },
  gradientLine: { cols: 4, rows: 0.1, components: { line: { ...solidLine(style('cg_greyLine'), 0.06), at } } },
  redGradientLine: { cols: 4, rows: 0.1, components: { line: { ...solidLine(style('cg_redLine'), 0.1), at } } },
  DarkOrangeLine: { cols: 4, rows: 0.1, components: { line: { ...solidLine(style('DarkOrange'), 0.1), at } } },
} satisfies CompositeTable
