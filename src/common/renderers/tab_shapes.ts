/** The grounds and outlines of a row of tabs, drawn below its titles. All lengths are px. */

import type { Size } from '../../core/apptools.ts'
import { clamp } from '../../core/mathtools.ts'

export interface TabColors {
  selected?: string | undefined
  unselected?: string | undefined
}

type Point = readonly [x: number, y: number]

const colorOf = ({ selected, unselected }: TabColors, isSelected: boolean) => (isSelected ? selected : unselected)

/** How far the sides of an angled tab lean over, to either side of its edge. */
export const slopeOf = (height: number): number => Math.floor(height / 4)

/** Raised trapezoids: a selected tab stands out above a line that runs below the whole row. */
export function drawAngledTabs(
  ctx: CanvasRenderingContext2D,
  row: Size,
  tabWidth: number,
  states: readonly boolean[],
  borderColor?: string,
): void {
  ctx.strokeStyle = borderColor || '#000000'
  ctx.lineWidth = 2
  for (const index of states.keys()) {
    ctx.beginPath()
    for (const [x, y] of angledOutline(row, tabWidth, states, index)) {
      // On the very edge, half of the line would be cut off.
      ctx.lineTo(clamp(x, 1, row.width - 1), y)
    }
    ctx.stroke()
  }
}

function angledOutline({ width, height }: Size, tabWidth: number, states: readonly boolean[], index: number): Point[] {
  const slope = slopeOf(height)
  const bottom = height - 1
  const left = index * tabWidth
  const right = left + tabWidth
  const isFirst = index === 0
  const isLast = index === states.length - 1
  if (states[index]) {
    const leftEdge: Point[] = isFirst
      ? [[0, 1]]
      : [
          [left - slope, bottom],
          [left + slope, 1],
        ]
    const rightEdge: Point[] =
      isLast && !isFirst
        ? [[width, 1]]
        : [
            [right - slope, 1],
            [right + slope, bottom],
          ]
    return [[0, bottom], ...leftEdge, ...rightEdge, [width, bottom]]
  }

  // Beside a selected tab the line ends at that tab's slope.
  const isAfterSelected = states[index - 1]
  const isBeforeSelected = states[index + 1]
  if (isFirst) {
    const end: Point = isBeforeSelected ? [right + slope - 2, 5] : [right + slope - 2, bottom]
    return [[3, bottom], [3, 5], [right - slope, 5], end]
  }
  if (isLast) {
    const start: Point[] = isAfterSelected
      ? [[left - slope + 2, 5]]
      : [
          [left - slope, 5],
          [left + slope, 5],
        ]
    return [...start, [width - 3, 5], [width - 3, bottom]]
  }
  const start: Point[] = [[left - slope + 2, 5]]
  if (!isAfterSelected) start.push([left + slope - 2, 5])
  const end: Point[] = isBeforeSelected
    ? [[right + slope - 2, 5]]
    : [
        [right - slope - 2, 5],
        [right + slope - 2, bottom],
      ]
  return [...start, ...end]
}

interface RoundedRow {
  height: number
  /** Where the first tab begins. */
  left: number
  tabWidth: number
  /** Of the ends. */
  radius: number
  gap: number
  gapColor?: string | undefined
}

/** Filled tabs side by side; the row's two ends are round. */
export function drawRoundedTabs(
  ctx: CanvasRenderingContext2D,
  { left, height, tabWidth, radius, gap, gapColor }: RoundedRow,
  states: readonly boolean[],
  colors: TabColors,
  borderColor?: string,
): void {
  // The whole outline lies within the tab.
  const end = radius - 1
  ctx.lineWidth = 2
  for (const [index, isSelected] of states.entries()) {
    const x = left + index * (tabWidth + gap)
    const fill = colorOf(colors, isSelected) || 'transparent'
    const isFirst = index === 0
    const isLast = index === states.length - 1
    ctx.fillStyle = fill
    ctx.strokeStyle = borderColor || fill
    ctx.beginPath()
    const box = [x + 1, 1, tabWidth - 2, height - 2] as const
    if (isFirst) ctx.roundRect(...box, [end, 0, 0, end])
    else ctx.roundRect(...box, isLast ? [0, end, end, 0] : 0)
    ctx.fill()
    ctx.stroke()
    if (isLast || !gapColor) continue
    ctx.fillStyle = gapColor
    ctx.fillRect(x + tabWidth, 0, gap, height)
  }
}

interface TabGrounds {
  backgrounds: TabColors
  underlines: TabColors
  underlineThickness: number
}

/** Plain grounds with a line along the bottom, for tabs that show icons. */
export function drawTabGrounds(
  ctx: CanvasRenderingContext2D,
  { height }: Size,
  tabWidth: number,
  states: readonly boolean[],
  { backgrounds, underlines, underlineThickness }: TabGrounds,
): void {
  const fill = (color: string | undefined, index: number, top: number, fillHeight: number) => {
    if (!color) return
    ctx.fillStyle = color
    ctx.fillRect(index * tabWidth, top, tabWidth, fillHeight)
  }
  for (const [index, isSelected] of states.entries()) {
    fill(colorOf(backgrounds, isSelected), index, 0, height)
    fill(colorOf(underlines, isSelected), index, height - underlineThickness, underlineThickness)
  }
}
