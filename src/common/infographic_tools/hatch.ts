import { DEG2RAD } from '../../core/mathtools.ts'
import { createCanvas } from './canvas.ts'

/** A hatch as the small tile that it repeats. */
interface HatchTile {
  /** The lines rise instead of falling. */
  needsMirror: boolean
  /** Radians. */
  angle: number
  /** Between the lines. It differs a little from what was asked for, so that the tiles join without a seam. */
  separation: number
  /** Whole pixels. */
  width: number
  height: number
}

/** Tiles of lines closer than this to an axis would grow without end. */
const NEARLY_FLAT = DEG2RAD

const isNearlyFlat = (angle: number) => angle < NEARLY_FLAT || angle > Math.PI / 2 - NEARLY_FLAT

/** Lines repeat along each axis at a distance of their own; a tile of both distances continues on all four sides. */
function calcDimensions(angle: number, separation: number): [width: number, height: number] {
  if (isNearlyFlat(angle)) return [separation, separation]
  const height = separation / Math.cos(angle)
  const whole = (length: number) => Math.round(Math.max(length, 1))
  return [whole(height / Math.tan(angle)), whole(height)]
}

/** The same direction as an angle from 0 to a full turn. */
function constrainToCircle(angle: number): number {
  const turn = 2 * Math.PI
  return ((angle % turn) + turn) % turn
}

/** @param degrees any direction */
export function calcParameters(degrees: number, separation: number): HatchTile {
  let angle = constrainToCircle(degrees * DEG2RAD)
  // A line has no direction.
  if (angle > Math.PI) angle -= Math.PI
  const needsMirror = angle > Math.PI / 2 && angle < Math.PI
  if (needsMirror) angle = Math.PI - angle
  const [width, height] = calcDimensions(angle, separation)
  if (!isNearlyFlat(angle)) angle = Math.asin(height / Math.hypot(width, height))
  return { needsMirror, angle, separation: Math.cos(angle) * height, width, height }
}

function createFillPattern(
  ctx: CanvasRenderingContext2D,
  { needsMirror, angle, separation, width, height }: HatchTile,
  fillColor: string,
  strokeColor: string,
): void {
  ctx.fillStyle = fillColor
  ctx.fillRect(0, 0, width, height)
  ctx.strokeStyle = strokeColor
  ctx.rotate(needsMirror ? Math.PI - angle : angle)
  const reach = 1.5 * Math.max(width, height)
  ctx.beginPath()
  for (let line = -3; line <= 2; line++) {
    ctx.moveTo(-reach, line * separation)
    ctx.lineTo(reach, line * separation)
  }
  ctx.stroke()
}

/**
 * A repeating hatch for each fill colour.
 *
 * @param strokeColors one for each fill colour, or one for all
 * @param angle degrees; without it there is no hatch
 */
export function generateFillPatterns(
  fillColors: readonly string[],
  strokeColors: readonly string[],
  angle: number | undefined,
  separation: number,
  lineWidth: number,
): CanvasPattern[] {
  const hasPairs = strokeColors.length === fillColors.length
  if (!hasPairs && strokeColors.length !== 1) {
    console.log(
      'Pattern Generator: stroke color count is not the same as color count nor is it 1, so I will only use the first color.',
    )
  }
  if (angle === undefined) return []
  const tile = calcParameters(angle, separation)
  const canvas = createCanvas(tile.width, tile.height)
  const ctx = canvas.getContext('2d')!
  ctx.lineWidth = lineWidth
  return fillColors.map((fillColor, index) => {
    ctx.resetTransform()
    createFillPattern(ctx, tile, fillColor, strokeColors[hasPairs ? index : 0] || '#000000')
    return ctx.createPattern(canvas, 'repeat')!
  })
}
