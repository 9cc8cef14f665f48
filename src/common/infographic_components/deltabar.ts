import { nearZero } from '../../core/mathtools.ts'
import { type ComponentData, InfographicComponentBase } from './base.ts'
import { type DeltaAnimation, type DeltaState, drawDots, plotAnimation } from './delta_animation.ts'

export interface DeltaBarData extends ComponentData {
  /** The old and the new value. */
  start?: number
  end?: number
  /** The value of the full track; 1 by default. */
  maxValue?: number
  /** What stands for the change. 0: dots, 1: a strip. */
  rowType?: 0 | 1
  /** The border above and below the track together, as a share of the component's shorter side. */
  borderPct?: number
  /** The thickness of the dots or the strip, as a share of what the border leaves. */
  deltaThickness?: number
}

/** Shows a value and what it has gained or lost. */
export class DeltaBarComponent extends InfographicComponentBase<
  DeltaBarData,
  'backgroundColor' | 'barColor' | 'gainDeltaColor' | 'loseDeltaColor'
> {
  private animation: DeltaAnimation = plotAnimation(undefined, 0, 0)

  /** New values are reached from what was drawn last. */
  override initialize(data: DeltaBarData, ready?: () => void): void {
    const shareOf = (value?: number) => (Number.isFinite(value) ? value! / (data.maxValue || 1) : 0)
    const drawn = this.composite.loadCacheData(this.id) as DeltaState | undefined
    this.animation = plotAnimation(drawn, shareOf(data.start), shareOf(data.end))
    ready?.()
  }

  update(pct: number): void {
    const { ctx, width, componentData } = this
    const height = Math.round(this.height)
    const state = this.animation(pct)
    this.composite.saveCacheData(this.id, state)
    const background = this.getStyle('backgroundColor', pct)
    if (background) {
      ctx.fillStyle = background
      ctx.fillRect(0, 0, width, height)
    }

    const shortSide = Math.min(width, height)
    const border = Math.round(((componentData.borderPct ?? 0.02) / 2) * shortSide)
    const thickness = Math.round(Math.max(1, (shortSide - 2 * border) * (componentData.deltaThickness ?? 0.8)))
    ctx.translate(border, border)
    this.drawTrack(pct, state, width - 2 * border, height - 2 * border, thickness)
  }

  private drawTrack(pct: number, state: DeltaState, width: number, height: number, thickness: number): void {
    const { ctx } = this
    const { barEnd, runEnd, direction } = state
    if (nearZero(runEnd - barEnd) !== 0) {
      const [from, to] = [barEnd * width, runEnd * width]
      ctx.fillStyle = this.getStyle(direction > 0 ? 'gainDeltaColor' : 'loseDeltaColor', pct, '#000000')
      if (this.componentData.rowType) ctx.fillRect(from, 0, to - from, thickness)
      else drawDots(ctx, from, to, width, thickness, height / 2)
    }
    if (!(barEnd > 0)) return
    // Scaled, the bar shows all of a gradient. It lies over the dots, which come out from behind it.
    ctx.scale(barEnd, 1)
    ctx.fillStyle = this.getStyle('barColor', pct, '#000000')
    ctx.fillRect(0, 0, width, height)
  }
}
