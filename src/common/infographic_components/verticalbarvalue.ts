import { makeFont } from '../infographic_tools.ts'
import { HatchedBar, type HatchedBarData } from './hatched_bar.ts'

export interface VerticalBarData extends HatchedBarData {
  /** The bar's width as a share of the component's height. */
  barWidthRatio?: number
  /** Writes the percentage upwards along the bar. */
  rotateValue?: boolean
}

/** An upright bar with its percentage. */
export class VerticalBarValue extends HatchedBar<VerticalBarData> {
  update(pct: number): void {
    const { ctx, width, height, share, percentage, componentData } = this
    const { font = 'sans-serif', barWidthRatio = 0.3, valueOffsetX = 0, valueOffsetY = 0, rotateValue } = componentData
    const barWidth = Math.round(barWidthRatio * height)
    const bar = {
      // The further right the component is placed, the further right the bar stands in it.
      x: Math.round((width - barWidth) * (Number(componentData['x']) || 0)),
      y: Math.round(0.125 * height),
      width: barWidth,
      height: Math.round(0.97 * height),
    }
    const filledHeight = bar.height * share * pct
    this.drawBar(pct, bar, { ...bar, y: bar.y + bar.height - filledHeight, height: filledHeight })

    ctx.font = makeFont(font, 0.2 * height)
    ctx.textBaseline = 'middle'
    ctx.fillStyle = this.getStyle('valueColor', pct, '#444444')
    ctx.translate(bar.x + barWidth / 2 + valueOffsetX * width, bar.y + valueOffsetY * height)
    if (rotateValue) ctx.rotate(-Math.PI / 2)
    ctx.textAlign = rotateValue ? 'right' : 'center'
    ctx.fillText(percentage, 0, 0)
  }
}
