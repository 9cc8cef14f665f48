import { hasMembers } from '../../core/data.ts'
import { legibleHeight, makeFont } from '../infographic_tools.ts'
import { formatNumber, isPercentage } from '../render_helper/numbers.ts'
import { type ComponentData, type ComponentDescriptor, InfographicComponentBase } from './base.ts'

type Value = number | string

export interface ComparisonBarsData extends ComponentData {
  font?: string
  left?: Value
  right?: Value
  /** With a "%" in it the values are shares and show as hundredths. */
  units?: string
  biggerIsBetter?: boolean
  /** For the label and the icon that other components show: the bars stand in the same tile. */
  text?: string
  image?: string
}

type Side = 'left' | 'right'
type BarColor =
  `loser${'' | 'Text'}Color` | `${Side}Winner${'Color' | 'TextColor' | 'Glow'}` | 'circleColor' | 'textColor'

/** Lengths, as shares of the drawing's height. */
const RADIUS = 0.3
const BAR_LENGTH = 1.15
const BAR_WIDTH = 0.35
const GLOW = 0.1

/** The colours of a bar, the number on it and the glow around it, where the palette gives none. */
const fallbacks = {
  loser: { bar: '#333333', text: '#666666', glow: '' },
  leftWinner: { bar: '#ffffff', text: '#cc3300', glow: '#ffffff' },
  rightWinner: { bar: '#ff6600', text: '#ffffff', glow: '#ff6600' },
}

type ColorSet = keyof typeof fallbacks

/** The number that a value begins with. */
const numberOf = (value: unknown) => Number.parseFloat(String(value)) || 0

/** Compares two values by bars that grow from a ring to the left and to the right. */
export class ComparisonBarsComponent extends InfographicComponentBase<ComparisonBarsData, BarColor> {
  static override readonly descriptor: ComponentDescriptor = { localeTexts: ['units'] }

  /** The drawing is three times as wide as high; one px of it is a share of its height. */
  update(pct: number): void {
    const { ctx, width, height } = this
    const size = Math.min(width / 3, height)
    ctx.translate(width / 2, height / 2)
    const [left, right] = this.pickColors(numberOf(this.componentData.left), numberOf(this.componentData.right))
    this.drawBar(pct, size, 'left', left)
    this.drawBar(pct, size, 'right', right)
    this.drawCenter(pct, size)
  }

  private pickColors(left: number, right: number): readonly [left: ColorSet, right: ColorSet] {
    if (left === right) return left > 0 ? ['leftWinner', 'rightWinner'] : ['loser', 'loser']
    return left > right === !!this.componentData.biggerIsBetter ? ['leftWinner', 'loser'] : ['loser', 'rightWinner']
  }

  private drawBar(pct: number, size: number, side: Side, set: ColorSet): void {
    const { ctx, componentData } = this
    const value = hasMembers(componentData[side]) ? '--' : (componentData[side] ?? 0)
    const number = numberOf(value)
    const longest = Math.max(numberOf(componentData.left), numberOf(componentData.right))
    const direction = side === 'left' ? -1 : 1
    const colors = fallbacks[set]

    if (longest > 0) {
      ctx.save()
      // The bar begins below the ring, and ends where its glow still has room.
      const start = 0.9 * RADIUS * size
      const length = (number / longest) * (BAR_LENGTH * size - 2) * pct
      ctx.lineWidth = BAR_WIDTH * size
      ctx.strokeStyle = this.getStyle(`${set}Color`, pct, colors.bar)
      if (set !== 'loser') {
        ctx.shadowBlur = GLOW * size
        ctx.shadowColor = this.getStyle(`${set}Glow`, pct, colors.glow) as string
      }
      ctx.beginPath()
      ctx.moveTo(direction * start, 0)
      ctx.lineTo(direction * (start + length), 0)
      ctx.stroke()
      ctx.restore()
    }

    ctx.font = makeFont(componentData.font || 'sans-serif', Math.max(0.15 * size, legibleHeight))
    ctx.textBaseline = 'middle'
    ctx.textAlign = side === 'left' ? 'right' : 'left'
    ctx.fillStyle = this.getStyle(`${set}TextColor`, pct, colors.text)
    ctx.fillText(this.textOf(value, pct), direction * 1.2 * RADIUS * size, 0)
  }

  /** Shares and fractions count up. */
  private textOf(value: Value, pct: number): string {
    const { units = '' } = this.componentData
    const number = Number(value)
    if (Number.isNaN(number)) return `${value}${units}`
    if (isPercentage(units)) return `${Math.round(number * pct * 100)}${units}`
    const isWhole = Math.abs(number - Math.round(number)) <= 0.01
    return `${formatNumber(isWhole ? value : Math.round(number * pct * 10) / 10)}${units}`
  }

  /** A ring around an empty disc, with three dashes standing on it. */
  private drawCenter(pct: number, size: number): void {
    const { ctx } = this
    const radius = RADIUS * size
    ctx.beginPath()
    ctx.arc(0, 0, radius, 0, 2 * Math.PI)
    ctx.globalCompositeOperation = 'destination-out'
    ctx.fillStyle = '#000000'
    ctx.fill()
    ctx.globalCompositeOperation = 'source-over'
    ctx.lineCap = 'round'
    ctx.strokeStyle = this.getStyle('circleColor', pct, '#ff6600')
    ctx.lineWidth = 0.06 * size
    ctx.stroke()

    ctx.beginPath()
    for (let dash = 0; dash < 3; dash++) {
      const bottom = -(radius + dash * 0.06 * size)
      ctx.moveTo(0, bottom)
      ctx.lineTo(0, bottom - 0.03 * size)
    }
    ctx.lineWidth = 0.02 * size
    ctx.stroke()
  }
}
