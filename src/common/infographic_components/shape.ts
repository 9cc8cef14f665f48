import type { Rect } from '../../core/apptools.ts'
import { type Alignment, getFitSize } from '../infographic_tools.ts'
import { type ComponentData, InfographicComponentBase } from './base.ts'

export interface ShapeData extends ComponentData {
  shape?: 'box' | 'circle'
  /** "stretch" fills the component. Any other shape is as wide as high. */
  scaleMode?: 'fit' | 'stretch'
  halign?: Alignment
  valign?: Alignment
  /** 0 to 1 */
  alpha?: number
  /** Lets a shape that has an `alpha` fade in with the composite's animation. */
  pctAlpha?: boolean

  border?: boolean
  /** The edges of a box that its border covers. */
  borderTop?: boolean
  borderBottom?: boolean
  borderLeft?: boolean
  borderRight?: boolean
  /** As a share of the shape's shorter side; 0 or none: one drawing pixel. */
  lineWidth?: number

  /** The shadow's blur, as a share of the shorter side, or of the border where there is no fill. */
  shadowScale?: number
  /** Shares of the shape's size. */
  shadowOffsetX?: number
  shadowOffsetY?: number
}

/** A box or a circle, empty without a "fillStyle". */
export class ShapeComponent extends InfographicComponentBase<ShapeData, 'fillStyle' | 'strokeStyle' | 'shadowColor'> {
  update(pct: number): void {
    const { ctx } = this
    const { shape, alpha, pctAlpha, border, lineWidth = 0 } = this.componentData
    const rect = this.place()
    const shortSide = Math.min(rect.width, rect.height)
    const line = Math.max(1, Math.round(lineWidth * shortSide))
    const fill = this.getStyle('fillStyle', pct)
    if (typeof alpha === 'number') ctx.globalAlpha = pctAlpha ? alpha * pct : alpha
    this.setShadow(pct, rect, fill ? shortSide : line)

    ctx.beginPath()
    if (shape === 'circle') addCircle(ctx, rect)
    else ctx.rect(rect.x, rect.y, rect.width, rect.height)
    if (fill) {
      ctx.fillStyle = fill
      ctx.fill()
      ctx.shadowColor = 'transparent'
    }
    if (!border) return
    const stroke = this.getStyle('strokeStyle', pct, '#000000')
    if (shape === 'circle') {
      ctx.lineWidth = line
      ctx.strokeStyle = stroke
      ctx.stroke()
    } else {
      ctx.beginPath()
      this.addEdges(rect, line)
      ctx.fillStyle = stroke
      ctx.fill()
    }
  }

  /** On whole pixels, which keeps the edges sharp. */
  private place(): Rect {
    const { width, height } = this
    const { scaleMode, halign, valign } = this.componentData
    let rect = { x: 0, y: 0, width, height }
    if (scaleMode === 'fit') rect = getFitSize(halign, valign, width, height, 1, 1)
    else if (scaleMode !== 'stretch') rect.width = rect.height = Math.min(width, height)
    const [x, y] = [Math.round(rect.x), Math.round(rect.y)]
    return { x, y, width: Math.round(rect.x + rect.width) - x, height: Math.round(rect.y + rect.height) - y }
  }

  private setShadow(pct: number, { width, height }: Rect, size: number): void {
    const { ctx } = this
    const { shadowScale = 0, shadowOffsetX = 0, shadowOffsetY = 0 } = this.componentData
    const color = this.getStyle('shadowColor', pct)
    if (!(shadowScale > 0) || typeof color !== 'string') return
    ctx.shadowColor = color
    ctx.shadowBlur = shadowScale * size
    ctx.shadowOffsetX = shadowOffsetX * width
    ctx.shadowOffsetY = shadowOffsetY * height
  }

  /**
   * Strips along the edges, half of them outside. One path holds them all, so that nothing shows where they overlap. An
   * odd pixel goes inwards: outside there may be no canvas.
   */
  private addEdges({ x, y, width, height }: Rect, line: number): void {
    const { borderTop, borderBottom, borderLeft, borderRight } = this.componentData
    const outside = Math.floor(line / 2)
    const left = borderLeft ? x - outside : x
    const right = x + width + (borderRight ? outside : 0)
    const top = borderTop ? y - outside : y
    const bottom = y + height + (borderBottom ? outside : 0)
    const { ctx } = this
    if (borderTop) ctx.rect(left, top, right - left, line)
    if (borderBottom) ctx.rect(left, bottom - line, right - left, line)
    if (borderLeft) ctx.rect(left, top, line, bottom - top)
    if (borderRight) ctx.rect(right - line, top, line, bottom - top)
  }
}

/** Fills the rectangle; the border gets thinner where the circle is flattened. */
function addCircle(ctx: CanvasRenderingContext2D, { x, y, width, height }: Rect): void {
  const diameter = Math.min(width, height)
  if (!diameter) return
  const [centerX, centerY] = [x + width / 2, y + height / 2]
  ctx.translate(centerX, centerY)
  ctx.scale(width / diameter, height / diameter)
  ctx.translate(-centerX, -centerY)
  ctx.arc(centerX, centerY, diameter / 2, 0, 2 * Math.PI)
}
