import { calcAlignment } from '../../core/alignment.ts'
import type { Rect } from '../../core/apptools.ts'

/** Where a box of that size stands within a larger one. */
export function alignInBox(
  halign: unknown,
  valign: unknown,
  boxWidth: number,
  boxHeight: number,
  width: number,
  height: number,
): { x: number; y: number } {
  return { x: calcAlignment(halign, boxWidth, width), y: calcAlignment(valign, boxHeight, height) }
}

/** The largest rectangle of the area's proportions that fits into the box. */
export function getFitSize(
  halign: unknown,
  valign: unknown,
  boxWidth: number,
  boxHeight: number,
  areaWidth: number,
  areaHeight: number,
): Rect {
  const scale = Math.min(boxWidth / areaWidth, boxHeight / areaHeight)
  const [width, height] = [areaWidth * scale, areaHeight * scale]
  return { ...alignInBox(halign, valign, boxWidth, boxHeight, width, height), width, height }
}
