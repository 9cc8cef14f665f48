import { legibleHeight, makeFont } from '../infographic_tools.ts'
import type { ComponentDescriptor } from './base.ts'
import { HatchedBar, type HatchedBarData } from './hatched_bar.ts'

export interface BargraphData extends HatchedBarData {
  text?: string
  /** The bar's height as a share of the component's. */
  barHeightRatio?: number
}

/** A horizontal bar with a text and a percentage below it. */
export class BargraphImageText extends HatchedBar<BargraphData, 'textColor'> {
  static override readonly descriptor: ComponentDescriptor = { localeTexts: ['text'] }

  update(pct: number): void {
    const { ctx, width, height, share, percentage, componentData } = this
    const { font = 'sans-serif', text = '', barHeightRatio = 0.3, valueOffsetX = 0, valueOffsetY = 0 } = componentData
    const bar = {
      x: Math.round(0.015 * width),
      y: Math.round(0.125 * height),
      width: Math.round(0.97 * width),
      height: Math.round(barHeightRatio * height),
    }
    this.drawBar(pct, bar, { ...bar, width: bar.width * share * pct })

    ctx.font = makeFont(font, Math.max(0.2 * height, legibleHeight))
    ctx.textBaseline = 'middle'
    // To the left of the text there is room for an icon.
    const [x, y] = [5 + 0.33 * height, 0.73 * height]
    const end = width - 1.1 * ctx.measureText(percentage).width
    ctx.fillStyle = this.getStyle('textColor', pct, '#cccccc')
    ctx.fillText(text, x, y, 0.95 * (end - x))
    ctx.fillStyle = this.getStyle('valueColor', pct, '#444444')
    ctx.fillText(percentage, end + valueOffsetX * width, y + valueOffsetY * height)
  }
}
