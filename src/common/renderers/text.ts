import { TileRenderer } from '../../core/elementBase.ts'
import { formatNumberForLocale } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'
import {
  type DisplayText,
  getFinaCalcHt,
  insertElementBeforeTextElem,
  makeTilePattern,
  type PatternData,
  type PatternTile,
  renderSingleLineTextDiv,
  renderTextDiv,
  styleSizeString,
  toggleClasses,
  updateEnabled,
  updateSingleLineTextDiv,
  updateTextForTextElem,
  writeStyleClass,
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
  pattern?: PatternTile
  /** The classes that the last render gave the tile's element, and the text for its sign. */
  classes?: string
  signClass?: string
}

/** px; a tile that is as high as its content leaves the height open. */
interface TextBox {
  width: number
  height: number | null
  left: number
}

const dataOf = (tile: Tile) => tile.data as TextData
const cacheOf = (tile: Tile) => tile.cache as TextCache

/** A label, or a number in the user's locale. */
export class Text_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['text']

  override RenderHTML(tile: Tile): void {
    const { multiline, styleClass } = dataOf(tile)
    const cache = cacheOf(tile)
    const text = this.GenerateText(tile)
    const box = fitTextBox(tile)
    if (!cache.textDiv) buildText(tile, text, box)
    else if (multiline) updateTextForTextElem(cache.textDiv, text)
    else updateSingleLineTextDiv(cache.textDiv, text)
    cache.pattern?.render()

    if (cache.textDiv && styleClass) cache.textDiv.className = styleClass
    showSign(tile)
    const tileClasses = this.GetStyleClass(tile)
    if (tile.element) writeStyleClass(tile, tile.element, tileClasses, cache)
  }

  protected GenerateText(tile: Tile): DisplayText {
    const data = dataOf(tile)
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
    const { styleClass, enabledStyle, disabledStyle } = dataOf(tile)
    return [styleClass, updateEnabled(tile) ? enabledStyle : disabledStyle].filter(Boolean).join(' ')
  }
}

/** The text's room. A border that comes with the style class takes its width from the tile's element. */
function fitTextBox(tile: Tile): TextBox {
  const { textPct, textBorderSize = 0, styleClass } = dataOf(tile)
  const tileWidth = tile.width ?? 0
  const contentHeight = tile.ContentHeight()
  const border = styleClass?.includes('border') ? 2 : 0
  if (border && tile.element) {
    const { style } = tile.element
    style.borderWidth = '1px'
    style.width = styleSizeString(tileWidth - border, 'px')
    if (contentHeight !== null) style.height = styleSizeString(contentHeight - border, 'px')
  }
  const width = textPct ? tileWidth * textPct : tileWidth
  const borders = border + 2 * textBorderSize
  return {
    width: width - borders,
    height: contentHeight === null ? null : contentHeight - borders,
    left: (tileWidth - width) / 2,
  }
}

function buildText(tile: Tile, text: DisplayText, { width, height, left }: TextBox): void {
  const { styleClass, textAlign = 'center', multiline, fontEm, textBorderSize = 0, pattern } = dataOf(tile)
  const cache = cacheOf(tile)
  const textDiv = multiline
    ? renderTextDiv(text, { width, textAlign, fontEm, tile, styleClass })
    : renderSingleLineTextDiv(text, { width, height, textAlign, fontEm, tile })
  if (left) textDiv.style.marginLeft = styleSizeString(left, 'px')
  // The tile's border has the same class.
  textDiv.style.borderWidth = `${textBorderSize}px`
  alignToBottom(tile, textDiv)
  tile.element?.append(textDiv)
  cache.textDiv = textDiv
  const patternHeight = height ?? getFinaCalcHt(textDiv) ?? 0
  cache.pattern = pattern && makeTilePattern(width, patternHeight, pattern)
  insertElementBeforeTextElem(textDiv, cache.pattern?.element)
}

function alignToBottom(tile: Tile, textDiv: HTMLElement): void {
  const { verticalAlign, bottomPadding = 0 } = dataOf(tile)
  if (verticalAlign !== 'bottom') return
  // A single line is as high as its room, and the margin would push it out of the tile.
  textDiv.style.height = ''
  const room = (tile.ContentHeight() ?? 0) - (getFinaCalcHt(textDiv) ?? 0) - bottomPadding
  if (room > 0) textDiv.style.marginTop = styleSizeString(room, 'px')
}

function showSign(tile: Tile): void {
  const { value, dynamicStyleClass } = dataOf(tile)
  const { textDiv, signClass } = cacheOf(tile)
  if (!textDiv || !dynamicStyleClass) return
  const { negative, positive } = dynamicStyleClass
  const current = Number(value) < 0 && negative ? negative : positive
  toggleClasses(textDiv, signClass, false)
  toggleClasses(textDiv, current, true)
  cacheOf(tile).signClass = current
}
