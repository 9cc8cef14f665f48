import { type ComponentData, InfographicComponentBase } from './base.ts'

/** Sizes are shares of the component's height. */
export interface DotRowData extends ComponentData {
  /** 0: dots, 1: dashes, 2: one solid line. */
  rowType?: 0 | 1 | 2
  /** Of a dot; half the thickness of a line. */
  radius?: number
  /** Between two dots or dashes. */
  separation?: number
  /** Of a dash. */
  length?: number
  /** How lines end. 0: flat, 1: round, 2: square. */
  linecap?: 0 | 1 | 2
}

const lineCaps = ['butt', 'round', 'square'] as const

/** A dotted, dashed or solid line across the component. Its colour is "style". */
export class DotRowComponent extends InfographicComponentBase<DotRowData, 'style'> {
  update(pct: number): void {
    const { ctx, width, height } = this
    const { rowType = 0, radius = 0.8, separation = 0.2, length = 0.5, linecap = 0 } = this.componentData
    const isDotted = rowType === 0
    const itemLength = (isDotted ? 2 * radius : length) * height
    const stride = itemLength + separation * height
    const count = Math.max(1, Math.floor(width / stride))
    if (!Number.isFinite(count)) return

    const firstCenter = (width - (count - 1) * stride) / 2
    const centers = Array.from({ length: count }, (_, index) => firstCenter + index * stride)
    ctx.beginPath()
    if (isDotted) {
      const y = Math.round(height / 2)
      for (const x of centers) {
        ctx.moveTo(x, y)
        ctx.arc(x, y, radius * height, 0, 2 * Math.PI)
      }
      ctx.fillStyle = this.getStyle('style', pct)
      ctx.fill()
      return
    }

    // Whole pixels keep thin lines sharp.
    const thickness = Math.max(1, Math.round(2 * radius * height))
    const y = Math.round((height - thickness) / 2) + thickness / 2
    const lines = rowType === 1 ? centers.map((x) => [x - itemLength / 2, x + itemLength / 2] as const) : []
    if (rowType === 2) lines.push([0, width])
    for (const [from, to] of lines) {
      ctx.moveTo(from, y)
      ctx.lineTo(to, y)
    }
    ctx.lineWidth = thickness
    ctx.lineCap = lineCaps[linecap]
    ctx.strokeStyle = this.getStyle('style', pct)
    ctx.stroke()
  }
}
