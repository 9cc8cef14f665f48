import { hasMembers } from '../../core/data.ts'
import {
  SpaceFiller,
  type SpaceFillStyle,
  TextFormatter,
  type TextLayout,
  TextMeasure_Canvas,
} from '../../core/text_formatting.ts'
import {
  type Alignment,
  calcAlignment,
  legibleHeight,
  makeFont,
  textComponentSelectScalePoint,
} from '../infographic_tools.ts'
import { formatNumber, romanizeNumber, scaleNumber, simplifyDecimal } from '../render_helper/numbers.ts'
import { type ComponentData, type ComponentDescriptor, InfographicComponentBase } from './base.ts'

/** Every key that is missing or empty takes its default. */
export interface TextData extends ComponentData {
  /** Family name. */
  font?: string
  /** "min" by default. */
  halign?: Alignment
  /** Composites may name it beside `halign`. Nothing reads it. */
  align?: string
  valign?: Alignment
  /** "scale" (the default) shrinks the font until the text fits, "truncate" cuts the text. */
  fitMode?: 'scale' | 'truncate'
  /** The component's height is that of one line; the others stand below it. */
  multiline?: boolean
  /** 0, the default: any number. */
  maxLines?: number

  /** "text" shows `text`. All others show `value`: as it is, as a Roman numeral, or shortened to thousands. */
  valueMode?: 'text' | 'normal' | 'romanize' | 'scale'
  text?: unknown
  /** A text from the tile's data may change its colour and font on the way, as those of composites may. */
  styled?: boolean
  value?: unknown
  /** Stands behind the value, without a blank. */
  units?: unknown
  /** The value counts up with the composite's animation. */
  pctScaleValue?: boolean
  multiplyBy100?: boolean
  signMode?: 'normal' | 'never' | 'always'
  roundingMode?: 'none' | 'truncate' | 'round'
  /** Decimals. */
  digits?: number
  /** From which value on "scale" shortens: 0 any, 1 from 1,000, 2 from 10,000 and so on. */
  beginScalePoint?: number
  /** "replace" (the default) shows `badDataReplace` where there is no value. */
  badDataHandling?: 'ignore' | 'replace'
  /** "--" by default. */
  badDataReplace?: string | number

  /** Fills the line beside the text with copies of `spaceFillString`. */
  spaceFillStyle?: 'none' | SpaceFillStyle
  spaceFillString?: string
  /** The size of the glow, as a share of the font size. */
  shadowScale?: number
  /** Takes the lit colour. */
  lit?: boolean
  /** Where the palette gives none; white by default. */
  color?: string
}

/** Shows where a text was cut. */
const ENDING = '...'

/** Sizes and widths that were measured before a typeface came are wrong. */
let fontsLoaded = 0
document.fonts.addEventListener('loadingdone', () => fontsLoaded++)

/** Shows a text or a formatted value. */
export class TextComponent extends InfographicComponentBase<TextData, 'TextColor' | 'litTextColor' | 'shadowColor'> {
  static override readonly descriptor: ComponentDescriptor = { localeTexts: ['text', 'units'] }

  /** Whoever holds the component may write into it: the next draw shows it. */
  design: TextData = {}
  private layout: TextLayout = { fontSize: 0, lines: [], specialFormatting: false }
  private laidOutText: string | undefined
  /** What the text is when the animation has ended, and the font size that it needs. */
  private finalText: string | undefined
  private finalSize = 0
  private fontsKnown = 0

  override initialize(designData: TextData, ready?: () => void): void {
    this.design = { ...designData }
    this.finalText = undefined
    ready?.()
  }

  getText(pct: number): string {
    const { valueMode, text, badDataHandling } = this.design
    if (valueMode !== 'text') return this.getValueText(pct)
    if (!text) return ''
    if (typeof text === 'string') return text
    const isShown = Number.isFinite(text) || (badDataHandling === 'ignore' && !hasMembers(text))
    return isShown ? String(text) : this.replacement
  }

  private get replacement(): string {
    return String(this.design.badDataReplace || '--')
  }

  private getValueText(pct: number): string {
    const { badDataHandling, multiplyBy100, valueMode, pctScaleValue, beginScalePoint, digits, units } = this.design
    let { value } = this.design
    if (!holdsNumber(value) && (badDataHandling !== 'ignore' || hasMembers(value))) {
      value = this.replacement
      if (!holdsNumber(value)) return this.replacement
    }
    if (!holdsNumber(value)) return `${value ?? ''}${units || ''}`
    const number = Number(value) * (multiplyBy100 ? 100 : 1)
    if (valueMode === 'romanize') return romanizeNumber(Math.round(number))

    // Whole numbers count up in whole steps: with decimals on the way they would need more room than in the end.
    const reached = Number.isInteger(number) ? Math.round(number * pct) : number * pct
    const shown = pctScaleValue ? reached : number
    const text =
      valueMode === 'scale'
        ? scaleNumber(shown, textComponentSelectScalePoint(beginScalePoint || 0), digits || 0)
        : formatNumber(this.applyRounding(shown))
    return this.withSign(`${text}${units || ''}`, shown)
  }

  private applyRounding(value: number): number {
    const { digits, roundingMode } = this.design
    return simplifyDecimal(value, digits || 0, roundingMode)
  }

  private withSign(text: string, value: number): string {
    const { signMode } = this.design
    if (signMode === 'never') return text.replace(/^[-\u2212]/, '')
    return signMode === 'always' && value > 0 ? `+${text}` : text
  }

  /** Lays the text out when it is another one. A value that counts up keeps the font size that its end needs. */
  private setupText(pct: number): void {
    const finalText = this.getText(1)
    if (finalText !== this.finalText || fontsLoaded !== this.fontsKnown) {
      // On small phones a low place may be lower than letters that can be read.
      this.layout = this.fit(finalText, this.height < 1 ? 0 : Math.floor(Math.max(this.height, legibleHeight)))
      this.finalSize = this.layout.fontSize
      this.finalText = this.laidOutText = finalText
      this.fontsKnown = fontsLoaded
    }
    const text = this.design.pctScaleValue ? this.getText(pct) : finalText
    if (text === this.laidOutText) return
    this.layout = this.fit(text, this.finalSize)
    this.laidOutText = text
  }

  private fit(text: string, fontSize: number): TextLayout {
    const { fitMode, multiline, maxLines, halign, spaceFillStyle, spaceFillString } = this.design
    const measure = new TextMeasure_Canvas(this.ctx)
    const filler =
      spaceFillStyle && spaceFillStyle !== 'none' && spaceFillString
        ? new SpaceFiller(measure, spaceFillStyle, spaceFillString, halign, this.width)
        : undefined
    return new TextFormatter(measure, filler).splitLines(
      text,
      fontSize,
      this.font,
      this.width,
      multiline ? maxLines || 0 : 1,
      (fitMode || 'scale') === 'scale',
      ENDING,
    )
  }

  private get font(): string {
    return this.design.font || 'sans-serif'
  }

  update(pct: number): void {
    this.setupText(pct)
    const { ctx, width, height, design, layout } = this
    const { fontSize, lines, specialFormatting } = layout
    const { halign, valign, lit, shadowScale = 0 } = design
    const color = design.color || '#ffffff'
    ctx.textBaseline = 'bottom'
    ctx.font = makeFont(this.font, fontSize)
    ctx.fillStyle = this.getStyle(lit ? 'litTextColor' : 'TextColor', pct, color)
    if (shadowScale > 0) {
      ctx.shadowBlur = shadowScale * fontSize
      ctx.shadowColor = this.getStyle('shadowColor', pct) as string
    }

    const top = calcAlignment(valign, height - fontSize * (lines.length - 1), fontSize)
    for (const [index, line] of lines.entries()) {
      let x = calcAlignment(halign, width, line.size)
      const y = Math.round(top) + fontSize * (index + 1)
      if (!specialFormatting) {
        ctx.fillText(line.text, x, y)
        continue
      }
      for (const word of line.words) {
        ctx.font = makeFont(word.font, fontSize)
        if (word.color) ctx.fillStyle = this.getStyle('TextColor', pct, word.color)
        ctx.fillText(word.text, x, y)
        x += word.width
      }
    }
  }
}

/** Numeric texts count, and null counts as 0. */
const holdsNumber = (value: unknown): boolean => value !== undefined && value !== '' && Number.isFinite(Number(value))
