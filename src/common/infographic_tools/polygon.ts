/** Shapes that a straight edge uncovers bit by bit. Angles in radians from the x axis towards the y axis. */

export type Point = readonly [x: number, y: number]

/** The edge starts and ends just outside the shape, whatever the rounding. */
const OVERLAP = 1.001

/** The part of the polygon that the edge has passed when it has gone a share of its way in the direction. */
export function createPoly(points: readonly Point[], pct: number, direction: number): Point[] {
  const [cos, sin] = [Math.cos(direction), Math.sin(direction)]
  const { min, max } = calcExtents(points)
  const sweep = ((max.x - min.x) * Math.abs(cos) + (max.y - min.y) * Math.abs(sin)) * OVERLAP
  /** How far a point lies ahead of the edge. */
  const ahead = ([x, y]: Point) =>
    (x - (min.x + max.x) / 2) * cos + (y - (min.y + max.y) / 2) * sin - sweep * (pct - 0.5)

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

/** The corners of the rectangle around the points. */
export function calcExtents(points: readonly Point[]) {
  const [x, y] = [points.map(([x]) => x), points.map(([, y]) => y)]
  return { min: { x: Math.min(...x), y: Math.min(...y) }, max: { x: Math.max(...x), y: Math.max(...y) } }
}

/** To hundredths. */
export const roundCoordinates = (a: number): number => Math.round(a * 100) / 100

/** On which side of the line from a to b a point lies: -1, 0 for the line itself, or 1. */
export const getLineSide = (ax: number, ay: number, bx: number, by: number, x: number, y: number): number =>
  Math.sign((bx - ax) * (y - ay) - (by - ay) * (x - ax))

/** Where the line through two points meets that through two others; nowhere when they are parallel. */
export function getIntersection(
  ax1: number,
  ay1: number,
  ax2: number,
  ay2: number,
  bx1: number,
  by1: number,
  bx2: number,
  by2: number,
): Point | undefined {
  // What is vertical but for rounding counts as vertical.
  const [x, toX, otherX, otherToX] = [ax1, ax2, bx1, bx2].map(roundCoordinates) as [number, number, number, number]
  const [width, height] = [toX - x, ay2 - ay1]
  const [otherWidth, otherHeight] = [otherToX - otherX, by2 - by1]
  const cross = width * otherHeight - height * otherWidth
  if (!cross) return undefined
  const t = ((otherX - x) * otherHeight - (by1 - ay1) * otherWidth) / cross
  return [x + t * width, ay1 + t * height]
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
