import { lerp } from '../../core/mathtools.ts'

/** A bar up to the lower of two values, and a run from there to the higher one. Places are shares of the track. */
export interface DeltaState {
  barEnd: number
  runEnd: number
  /** 1 where the run stands for a gain, -1 for a loss, 0 for no change. */
  direction: number
}

/** What a delta bar looks like when a share of its animation has passed. */
export type DeltaAnimation = (pct: number) => DeltaState

/** The share of the whole at which the bar ends and the run begins. */
const turnOf = ({ barEnd, runEnd }: DeltaState) => barEnd / (runEnd || 1)

/**
 * Plans the way from what is drawn to the new values. A run that changes its direction closes first, then it opens again
 * in the other colour.
 *
 * @param from nothing while there is nothing drawn
 */
export function plotAnimation(
  from: DeltaState | undefined,
  start: number,
  end: number,
  direction = Math.sign(end - start),
): DeltaAnimation {
  const to: DeltaState = { barEnd: Math.min(start, end), runEnd: Math.max(start, end), direction }
  const oldDirection = from && from.runEnd > from.barEnd ? from.direction : 0
  if (from && (oldDirection === direction || !oldDirection || !direction)) {
    return (pct) => move(from, to, pct, oldDirection || direction)
  }
  const begin = from ?? { barEnd: 0, runEnd: 0, direction }
  const isGain = oldDirection > 0
  const { barEnd } = isGain ? begin : to
  const closed = { ...begin, barEnd, runEnd: barEnd }
  const turn = turnOf(isGain ? begin : to)
  return (pct) =>
    pct < turn
      ? move(begin, closed, calcPhasePct(pct, 0, turn))
      : move(closed, to, calcPhasePct(pct, turn, 1), direction)
}

/** How much of a phase of the animation has passed. */
const calcPhasePct = (pct: number, startPct: number, endPct: number): number =>
  (pct - startPct) / (endPct - startPct || 1)

const move = (from: DeltaState, to: DeltaState, share: number, direction = from.direction): DeltaState => ({
  barEnd: lerp(from.barEnd, to.barEnd, share),
  runEnd: lerp(from.runEnd, to.runEnd, share),
  direction,
})

/** Draws a run as dots that overlap a little: flat ellipses around a line at height `y`, all within the track. */
export function drawDots(
  ctx: CanvasRenderingContext2D,
  from: number,
  to: number,
  trackLength: number,
  size: number,
  y: number,
): void {
  const count = Math.max(1, Math.ceil((to - from) / (size - 0.25)) || 1)
  const stride = (to - from) / count
  ctx.beginPath()
  for (let index = 0; index < count; index++) {
    const x = Math.min(from + index * stride, trackLength - size) + size / 2
    ctx.moveTo(x, y)
    ctx.ellipse(x, y, size / 2, size / 4, 0, 0, 2 * Math.PI)
  }
  ctx.fill()
}
