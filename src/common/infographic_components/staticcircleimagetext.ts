/*
 * Paints a disc as wide as the component's shorter side, then a number in its middle and a smaller
 * text lower down, both sized from the disc's diameter.
 */
import { makeFont } from '../infographic_tools.ts'
import { formatNumber } from '../render_helper/numbers.ts'
import { type ComponentData, type ComponentDescriptor, InfographicComponentBase } from './base.ts'

export interface StaticCircleData extends ComponentData {
  value?: number | string
  text?: string
  valueFont?: string
  textFont?: string
}

/** A number in a dark disc, with a text below the number. */
export class StaticCircleImageTextComponent extends InfographicComponentBase<StaticCircleData, never> {
  static override readonly descriptor: ComponentDescriptor = { localeTexts: ['text'] }

  update(): void {
    const { ctx, width, height } = this
    const { value = '', text = '', valueFont = 'sans-serif', textFont = 'sans-serif' } = this.componentData
    const diameter = Math.min(width, height)
    ctx.fillStyle = '#222222'
    ctx.beginPath()
    ctx.arc(width / 2, height / 2, diameter / 2, 0, 2 * Math.PI)
    ctx.fill()

    ctx.textBaseline = 'middle'
    ctx.textAlign = 'center'
    // In 200 by 100 the number gets 25 px and the text 10 px; a number wider than the disc is
    // squeezed into it.
    ctx.font = makeFont(valueFont, 0.25 * diameter)
    ctx.fillStyle = '#ffffff'
    ctx.fillText(String(formatNumber(value)), width / 2, height / 2, diameter)
    ctx.font = makeFont(textFont, 0.1 * diameter)
    ctx.fillStyle = '#666666'
    // The height places this line and the full width limits it, so it may be wider than the disc.
    ctx.fillText(text, width / 2, 0.77 * height, width)
  }
}
