/** Shapes that a straight edge uncovers bit by bit. Angles in radians from the x axis towards the y axis. */

export type Point = readonly [x: number, y: number]

/** The edge starts and ends just outside the shape, whatever the rounding. */
const OVERLAP = 1.001

/** The part of the polygon that the edge has passed when it has gone a share of its way in the direction. */
export function createPoly(points: readonly Point[], pct: number, direction: number): Point[] {
  const [cos, sin] = [Math.cos(direction), Math.sin(direction)]
  const x = extentOf(points.map(([x]) => x))
  const y = extentOf(points.map(([, y]) => y))
  const sweep = (x.size * Math.abs(cos) + y.size * Math.abs(sin)) * OVERLAP
  /** How far a point lies ahead of the edge. */
  const ahead = ([px, py]: Point) => (px - x.middle) * cos + (py - y.middle) * sin - sweep * (pct - 0.5)

  return points.flatMap((point, index) => {
    const previous = points.at(index - 1)!
    const [from, to] = [ahead(previous), ahead(point)]
    const isKept = to <= 0
    if (isKept === from <= 0) return isKept ? [point] : []
    const t = from / (from - to)
    const crossing: Point = [previous[0] + (point[0] - previous[0]) * t, previous[1] + (point[1] - previous[1]) * t]
    return isKept ? [crossing, point] : [crossing]
  })
}

function extentOf(values: readonly number[]): { size: number; middle: number } {
  const [min, max] = [Math.min(...values), Math.max(...values)]
  return { size: max - min, middle: (min + max) / 2 }
}

export const createRectangle = (width: number, height: number, pct: number, direction: number): Point[] =>
  createPoly(
    [
      [0, 0],
      [width, 0],
      [width, height],
      [0, height],
    ],
    pct,
    direction,
  )
