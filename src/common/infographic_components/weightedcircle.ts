import { clamp, DEG2RAD } from '../../core/mathtools.ts'
import { makeFont } from '../infographic_tools.ts'
import { type ComponentData, InfographicComponentBase } from './base.ts'

export interface WeightedCircleData extends ComponentData {
  font?: string
  /** Shares that add up to 1. */
  values?: readonly number[]
  /** The ring's width as a share of its radius. */
  outerCircleThickness?: number
  /** Between two arcs, degrees. */
  segmentPadding?: number
  /** A dashed circle within the ring. */
  showInnerCircle?: boolean
  /** Writes its percentage beside each arc. */
  showPercentageText?: boolean
}

const arcColors = ['#FFF2A4', '#FFD657', '#F29F22', '#FF3A12', '#911D49']

/** The drawing's own units: half of its side, and where its parts stand. */
const HALF = 200
const TEXT_RADIUS = 180
const FONT_SIZE = 25
const DASH = { width: 2, length: 5, gap: 3 }

/** A ring of one arc for each share. "color0" is the colour of the first arc, "text0" that of its percentage. */
export class WeightedCircleComponent extends InfographicComponentBase<
  WeightedCircleData,
  `color${number}` | `text${number}` | 'innerCircleColor'
> {
  private percentages: number[] = []

  override initialize(data: WeightedCircleData, ready?: () => void): void {
    this.percentages = prepTextValues(data.values ?? [])
    ready?.()
  }

  update(value: number): void {
    const pct = clamp(Math.abs(value), 0, 1)
    const { ctx, width, height } = this
    const { outerCircleThickness = 0.3, showInnerCircle, showPercentageText } = this.componentData
    ctx.scale(width / (2 * HALF), height / (2 * HALF))
    ctx.translate(HALF, HALF)
    const outer = showPercentageText ? 0.85 * TEXT_RADIUS : TEXT_RADIUS
    const inner = outer * (1 - outerCircleThickness)
    const middles = this.drawSegmentedCircleGraph(pct, (outer + inner) / 2, outer - inner)
    if (showInnerCircle) this.drawDashedCircle(pct, 0.9 * inner)
    if (showPercentageText) this.drawText(pct, middles)
  }

  /**
   * From the left the ring goes down and around, as far as the animation has come.
   *
   * @returns the middle of each arc that shows, as an angle
   */
  private drawSegmentedCircleGraph(pct: number, radius: number, lineWidth: number): (number | undefined)[] {
    const { ctx } = this
    const { values = [], segmentPadding = 3 } = this.componentData
    const hasGaps = values.filter((value) => value > 0).length > 1
    const gap = segmentPadding * DEG2RAD
    let left = 2 * Math.PI * pct
    let angle = -Math.PI
    ctx.lineWidth = lineWidth
    return values.map((value, index) => {
      const length = Math.max(0, 2 * Math.PI * value - (hasGaps ? gap : 0))
      if (!length || left <= 0) return undefined
      const from = angle - gap / 2
      const to = from - Math.min(length, left)
      left -= length
      angle -= length + gap
      const fallback = this.getStyle('color0', pct) || (arcColors[index] ?? arcColors[0]!)
      ctx.strokeStyle = this.getStyle(`color${index}`, pct) || fallback
      ctx.beginPath()
      ctx.arc(0, 0, radius, from, to, true)
      ctx.stroke()
      return (from + to) / 2
    })
  }

  /** As many dashes as fit, evenly spread. */
  private drawDashedCircle(pct: number, outerRadius: number): void {
    const { ctx } = this
    const radius = outerRadius - DASH.width / 2
    if (radius <= 0) return
    const dash = Math.atan(DASH.length / radius)
    const count = Math.floor((2 * Math.PI) / (dash + Math.atan(DASH.gap / radius)))
    ctx.setLineDash([dash * radius, ((2 * Math.PI) / count - dash) * radius])
    ctx.lineWidth = DASH.width
    ctx.strokeStyle = this.getStyle('innerCircleColor', pct, '#990000')
    ctx.beginPath()
    ctx.arc(0, 0, radius, 0, 2 * Math.PI)
    ctx.stroke()
  }

  /** The percentages beside the arcs. Together they count up to 100. */
  private drawText(pct: number, middles: readonly (number | undefined)[]): void {
    const { ctx } = this
    ctx.font = makeFont(this.componentData.font || 'sans-serif', FONT_SIZE)
    ctx.textAlign = 'center'
    ctx.textBaseline = 'middle'
    let left = 100 * pct
    for (const [index, percentage] of this.percentages.entries()) {
      const middle = middles[index]
      if (left <= 0) return
      if (!percentage || middle === undefined) continue
      const shown = Math.round(Math.min(percentage, left))
      left -= percentage
      ctx.fillStyle = this.getStyle(`text${index}`, pct, '#666666')
      ctx.fillText(`${shown}%`, TEXT_RADIUS * Math.cos(middle), TEXT_RADIUS * Math.sin(middle))
    }
  }
}

/** Whole percentages that add up to 100. What rounding leaves over goes to the largest one. */
export function prepTextValues(values: readonly number[]): number[] {
  const percentages = values.map((value) => Math.round(100 * value))
  const sum = percentages.reduce((total, percentage) => total + percentage, 0)
  const largest = percentages.lastIndexOf(Math.max(...percentages))
  if (sum && largest >= 0) percentages[largest]! += 100 - sum
  return percentages
}
