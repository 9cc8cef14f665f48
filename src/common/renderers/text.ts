import { TileRenderer } from '../../core/elementBase.ts'
import { formatNumberForLocale } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'
import {
  type DisplayText,
  getFinaCalcHt,
  insertElementBeforeTextElem,
  makeTilePattern,
  type PatternData,
  renderSingleLineTextDiv,
  renderTextDiv,
  styleSizeString,
  type TilePattern,
  toggleClasses,
  updateEnabled,
  updateSingleLineTextDiv,
  updateTextForTextElem,
} from '../render_helper.ts'

interface TextData {
  /** Wins over `text`, also when it is null. */
  value?: unknown
  text?: string
  /** "always" shows a plus sign, "never" no sign at all. */
  formatSigned?: string
  formatAsPercent?: boolean
  formatDigits?: number | string
  /** Classes by the sign of `value`. */
  dynamicStyleClass?: { negative?: string; positive?: string }
  styleClass?: string
  enabledStyle?: string
  disabledStyle?: string
  /** The text's share of the tile's width. */
  textPct?: number
  textBorderSize?: number
  textAlign?: string
  multiline?: boolean
  fontEm?: number
  verticalAlign?: string
  bottomPadding?: number
  pattern?: true | PatternData
}

interface TextCache {
  textDiv?: HTMLElement
  pattern?: TilePattern
}

/** A label, or a number in the user's locale. */
export class Text_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['text']

  override RenderHTML(tile: Tile): void {
    const data = tile.data as TextData
    const cache = tile.cache as TextCache
    const text = this.GenerateText(tile)
    if (!cache.textDiv) this.buildText(tile, text)
    else if (data.multiline) updateTextForTextElem(cache.textDiv, text)
    else updateSingleLineTextDiv(cache.textDiv, text)
    const textDiv = cache.textDiv!

    if (data.styleClass) textDiv.className = data.styleClass
    const styleClass = this.GetStyleClass(tile)
    if (styleClass && tile.element) tile.element.className = `${tile.MakeClassString()} ${styleClass}`
    cache.pattern?.render()
    const { negative, positive } = data.dynamicStyleClass ?? {}
    const isNegative = Number(data.value) < 0
    toggleClasses(textDiv, isNegative && negative ? positive : negative, false)
    toggleClasses(textDiv, isNegative && negative ? negative : positive, true)
  }

  protected GenerateText(tile: Tile): DisplayText {
    const data = tile.data as TextData
    if (!('value' in data)) return data.text ?? ''
    if (typeof data.value !== 'number') return data.value as DisplayText
    const { formatSigned, formatAsPercent, formatDigits = 2 } = data
    const value = formatSigned === 'never' ? Math.abs(data.value) : data.value
    const prefix = formatSigned === 'always' && value > 0 ? '+' : ''
    const digits = Number(formatDigits)
    if (formatAsPercent) return prefix + (value * 100).toFixed(digits)
    const fixed = value.toFixed(digits)
    return Number(fixed) === 0 ? fixed : prefix + formatNumberForLocale(fixed)
  }

  /** Tests whether the tile is enabled and gives the classes that follow. */
  protected GetStyleClass(tile: Tile): string {
    const { styleClass, enabledStyle, disabledStyle } = tile.data as TextData
    return [styleClass, updateEnabled(tile) ? enabledStyle : disabledStyle].filter(Boolean).join(' ')
  }

  private buildText(tile: Tile, text: DisplayText): void {
    const data = tile.data as TextData
    const cache = tile.cache as TextCache
    const { textPct, textBorderSize = 0, textAlign = 'center', fontEm, styleClass, pattern } = data
    const tileWidth = tile.width ?? 0
    const contentHeight = tile.ContentHeight() ?? 0
    const borders = (styleClass?.includes('border') ? 2 : 0) + 2 * textBorderSize
    const width = (textPct ? tileWidth * textPct : tileWidth) - borders
    const height = contentHeight - borders
    if (styleClass?.includes('border') && tile.element) {
      tile.element.style.width = styleSizeString(width + 2 * textBorderSize, 'px')
      tile.element.style.height = styleSizeString(height + 2 * textBorderSize, 'px')
    }

    const textDiv = data.multiline
      ? renderTextDiv(text, { width, textAlign, fontEm, tile, styleClass })
      : renderSingleLineTextDiv(text, { width, height, textAlign, fontEm, tile })
    cache.textDiv = textDiv
    if (textPct) textDiv.style.marginLeft = styleSizeString((tileWidth * (1 - textPct)) / 2, 'px')
    if (textBorderSize) textDiv.style.borderWidth = `${textBorderSize}px`
    if (data.verticalAlign === 'bottom') {
      const room = contentHeight - (getFinaCalcHt(textDiv) ?? 0) - (data.bottomPadding ?? 0)
      if (room > 0) textDiv.style.marginTop = styleSizeString(room, 'px')
    }
    tile.element?.append(textDiv)
    cache.pattern = pattern && makeTilePattern(width, height, pattern === true ? {} : pattern)
    insertElementBeforeTextElem(textDiv, cache.pattern?.element)
  }
}
