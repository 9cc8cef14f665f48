import { DoTween } from '../../core/apptools.ts'
import type { Tween } from '../../platform/tween.ts'
import {
  type DeltaAnimation,
  type DeltaState,
  drawDots,
  plotAnimation,
} from '../infographic_components/delta_animation.ts'
import { createSharpCanvas } from '../infographic_tools.ts'

/** The drawing's own units; it is scaled to fit its canvas. */
const WIDTH = 600
const HEIGHT = 12
const BORDER = { x: 6, y: 3 }
const TRACK = { width: WIDTH - 2 * BORDER.x, height: HEIGHT - 2 * BORDER.y }
const DOT_SIZE = 8

/** Seconds. */
const ANIMATION_TIME = 1.5

const shareOf = (value: number) => (Number.isFinite(value) ? value : 0)

/** A delta bar on a canvas of its own, for tiles that show no composite. */
export class DeltaBarInfograph {
  private ctx: CanvasRenderingContext2D | undefined
  private gradient: CanvasGradient | undefined
  /** As drawn last. */
  private state: DeltaState | undefined
  private animation: DeltaAnimation = plotAnimation(undefined, 0, 0)
  private running: Tween | undefined

  /** Adds the canvas to the element. Sizes in px. */
  create(element: HTMLElement, width: number, height: number): void {
    const canvas = createSharpCanvas(width, height)
    element.append(canvas)
    const ctx = canvas.getContext('2d')!
    const scale = Math.min(width / WIDTH, height / (2 * HEIGHT))
    ctx.scale(scale, scale)
    const gradient = ctx.createLinearGradient(0, 0, TRACK.width, 0)
    gradient.addColorStop(0, '#ff9900')
    gradient.addColorStop(0.7, '#ff6600')
    gradient.addColorStop(1, '#ea5100')
    this.ctx = ctx
    this.gradient = gradient
  }

  /** Takes the old and the new value, as shares of the track. They are reached from what is drawn. */
  setTargetState(start: number, end: number): void {
    this.running?.kill()
    this.animation = plotAnimation(this.state, shareOf(start), shareOf(end), end > start ? 1 : -1)
  }

  /** @param delay seconds */
  tween(delay?: number): void {
    this.running = DoTween(ANIMATION_TIME, 0, 1, undefined, (pct) => this.update(pct), delay)
  }

  update(pct: number): void {
    const { ctx } = this
    const state = this.animation(pct)
    this.state = state
    if (!ctx) return
    ctx.fillStyle = '#1e1e1e'
    ctx.fillRect(0, 0, WIDTH, HEIGHT)
    ctx.save()
    ctx.translate(BORDER.x, BORDER.y)
    const [from, to] = [state.barEnd * TRACK.width, state.runEnd * TRACK.width]
    if (to > from) {
      ctx.fillStyle = state.direction > 0 ? '#ffff00' : '#990000'
      drawDots(ctx, from, to, TRACK.width, DOT_SIZE, TRACK.height / 2)
    }
    this.drawGradientBar(ctx, state.barEnd)
    ctx.restore()
  }

  /** Scaled, the bar shows all of its gradient. */
  private drawGradientBar(ctx: CanvasRenderingContext2D, share: number): void {
    ctx.scale(share, 1)
    ctx.fillStyle = this.gradient ?? ''
    ctx.fillRect(0, 0, TRACK.width, TRACK.height)
  }
}
