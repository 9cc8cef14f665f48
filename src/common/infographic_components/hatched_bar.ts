import type { Rect } from '../../core/apptools.ts'
import { createGradient, type DrawingStyle, PatternGenerator } from '../infographic_tools.ts'
import { formatNumber } from '../render_helper/numbers.ts'
import { type ComponentData, InfographicComponentBase } from './base.ts'

export interface HatchedBarData extends ComponentData {
  font?: string
  /** 0 to 1 */
  value?: number | null
  /** Move the percentage, as shares of the component's size. */
  valueOffsetX?: number
  valueOffsetY?: number
  /** Of the glow around the filled part, drawing pixels. */
  shadowSize?: number
}

type BarColor = 'barBackground' | 'barColor' | 'barGlowColor' | 'borderStyle' | 'valueColor'

const colors = createGradient([
  [0, '#ff0000'],
  [0.3, '#bf1918'],
  [1, '#bf1918'],
])

let hatch: CanvasPattern | undefined

/** The ground of all bars for which the palette gives none. */
function getHatch(): DrawingStyle {
  hatch ??= PatternGenerator.generateFillPatterns(['#555555'], ['#151515'], 150, 6, 2)[0]
  return hatch ?? ''
}

/** What the bars have in common that show a share as their filled part, over a hatch. */
export abstract class HatchedBar<
  Data extends HatchedBarData,
  Color extends string = never,
> extends InfographicComponentBase<Data, BarColor | Color> {
  protected get share(): number {
    return Number(this.componentData.value) || 0
  }

  protected get percentage(): string {
    return `${formatNumber(Math.round(this.share * 10000) / 100)}%`
  }

  /** @param filled the part of the bar that stands for the value */
  protected drawBar(pct: number, bar: Rect, filled: Rect): void {
    const { ctx, share } = this
    ctx.strokeStyle = this.getStyle('borderStyle', pct, '#5f5f5f')
    ctx.strokeRect(bar.x - 0.5, bar.y - 0.5, bar.width + 1, bar.height + 1)
    ctx.fillStyle = this.getStyle('barBackground', pct) || getHatch()
    ctx.fillRect(bar.x, bar.y, bar.width, bar.height)

    ctx.save()
    const glow = this.getStyle('barGlowColor', pct)
    if (typeof glow === 'string') ctx.shadowColor = glow
    ctx.shadowBlur = this.componentData.shadowSize ?? 0
    ctx.fillStyle = this.getStyle('barColor', pct, colors.getColor(share))
    ctx.fillRect(filled.x, filled.y, filled.width, filled.height)
    ctx.restore()
  }
}
