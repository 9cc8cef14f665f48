import { clamp } from '../../core/mathtools.ts'
import { createGradient, type DrawingStyle, drawWithRaisedSign, makeFont } from '../infographic_tools.ts'
import { formatText, isPercentage } from '../render_helper/numbers.ts'
import { type ComponentData, type ComponentDescriptor, InfographicComponentBase } from './base.ts'

export interface CircleValueData extends ComponentData {
  /** Of the value. */
  font?: string
  /** Of the units and the label. */
  labelfont?: string
  value?: number | string
  /** The value that lights all segments; 1 by default. */
  maxvalue?: number
  /** 16 by default. */
  segments?: number
  /** Stands below the ring. */
  label?: string
  /** With a "%" in it the value is a share and shows as hundredths. */
  units?: string
  /** Where the ring begins: clockwise from the right, radians. At the top by default. */
  startAngleRadians?: number
  /** What the ring leaves open at its end. */
  endOffsetAngleRadians?: number
}

const ramp = createGradient([
  [0, '#710B03'],
  [0.25, '#A30700'],
  [0.5, '#DE4500'],
  [0.75, '#D97B0E'],
  [1, '#FFFF00'],
])

/** The gap between two segments, as a share of both. */
const GAP = 0.1

/** The sizes of the texts, as shares of the component's height. */
const VALUE_SIZE = 0.2
const LABEL_SIZE = 0.125

/**
 * A gauge: a ring of segments that light up one after the other, and the value in its middle. "segmentColor" is sampled
 * along the ring.
 */
export class CircleValueComponent extends InfographicComponentBase<
  CircleValueData,
  'emptyColor' | 'circleColor' | 'segmentColor' | 'valueColor' | 'labelColor'
> {
  static override readonly descriptor: ComponentDescriptor = { localeTexts: ['label', 'units'] }

  /** Of the lit segments. */
  private colors: DrawingStyle[] = []

  override initialize(data: CircleValueData, ready?: () => void): void {
    this.colors = this.generateColors(data.segments || 16)
    ready?.()
  }

  private generateColors(length: number): DrawingStyle[] {
    return Array.from({ length }, (_, index) => {
      const place = length > 1 ? index / (length - 1) : 0.5
      return this.getStyle('segmentColor', place, ramp.getColor(place))
    })
  }

  update(value: number): void {
    const pct = clamp(Math.abs(value), 0, 1)
    this.render(pct)
    this.renderLabel(pct)
  }

  private render(pct: number): void {
    const { ctx, width, height, componentData } = this
    ctx.save()
    const ringHeight = componentData.label ? 0.75 * height : height
    ctx.translate(width / 2, ringHeight / 2)
    this.drawRing(pct, Math.min(width, ringHeight))
    this.drawValue(pct)
    ctx.restore()
  }

  private renderLabel(pct: number): void {
    const { ctx, width, height, componentData } = this
    if (!componentData.label) return
    ctx.font = makeFont(componentData.labelfont || 'sans-serif', LABEL_SIZE * height)
    ctx.textAlign = 'center'
    ctx.fillStyle = this.getStyle('labelColor', pct, '#666666')
    ctx.fillText(componentData.label, width / 2, 0.95 * height, width)
  }

  private drawRing(pct: number, diameter: number): void {
    const { ctx, colors } = this
    const { value, maxvalue } = this.componentData
    const lit = Math.floor(pct * (Number(value) / (maxvalue || 1)) * colors.length)
    const lineWidth = 0.1 * diameter
    const radius = (diameter - lineWidth) / 2
    ctx.lineWidth = lineWidth
    this.drawCanvasSegments(radius, lit, pct)

    // The colour that comes next; at the end there is none, and that of the last segment stays.
    ctx.strokeStyle = this.getStyle('circleColor', pct) || (colors[lit] ?? ctx.strokeStyle)
    const outer = 0.85 * (radius - lineWidth / 2)
    const inner = 0.87 * outer
    ctx.lineWidth = outer - inner
    this.strokeArc((outer + inner) / 2, 0, 2 * Math.PI)
  }

  private drawCanvasSegments(radius: number, lit: number, pct: number): void {
    const { ctx, colors } = this
    const { startAngleRadians = -Math.PI / 2, endOffsetAngleRadians = 0 } = this.componentData
    const emptyColor = this.getStyle('emptyColor', pct, '#333333')
    const segment = (2 * Math.PI - endOffsetAngleRadians) / colors.length
    for (const [index, color] of colors.entries()) {
      const from = startAngleRadians + (index + GAP / 2) * segment
      ctx.strokeStyle = index < lit ? color : emptyColor
      this.strokeArc(radius, from, from + (1 - GAP) * segment)
    }
  }

  private strokeArc(radius: number, from: number, to: number): void {
    const { ctx } = this
    ctx.beginPath()
    ctx.arc(0, 0, Math.max(0, radius), from, to)
    ctx.stroke()
  }

  /** A percent sign stands raised beside the number, other units behind it. */
  private drawValue(pct: number): void {
    const { ctx, height } = this
    const { value, units = '', font = 'sans-serif', labelfont = 'sans-serif' } = this.componentData
    const isPercent = isPercentage(units)
    const number = formatText(value, units, pct, !isPercent)
    const sign = isPercent && number !== '--' ? units : ''
    const [numberFont, signFont] = [makeFont(font, VALUE_SIZE * height), makeFont(labelfont, LABEL_SIZE * height)]
    ctx.fillStyle = this.getStyle('valueColor', pct, '#eeeeee')
    drawWithRaisedSign(ctx, number, numberFont, sign, signFont)
  }
}
