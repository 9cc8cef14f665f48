import {
  type DisplayText,
  formatNumber,
  getFinaCalcWd,
  getRequestedFontEmSize,
  renderSingleLineTextDiv,
} from '../../common/render_helper.ts'
import { createTitleWithIconsDiv } from '../../common/renderers/title_row.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { iconResolve } from '../../core/image_resolver.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** The tile data keys that hold amounts. They are the names of the icons too. */
const currencies = ['gold', 'credit', 'freexp']

/** Of each amount, the share of the tile's width. */
const COLUMN_SHARE = 0.33

/** px */
const MARGIN = 10
const GAP = 5

/** What the player has of each currency, or dashes when that is not known. */
export class PlayerMoney_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['title']

  override RenderHTML(tile: Tile): void {
    if (tile.cache['priceadded']) return
    tile.cache['priceadded'] = true
    const { data, element } = tile
    const width = tile.width ?? 0
    const title = data['title'] as string | undefined
    if (title) element?.append(createTitleWithIconsDiv(width, null, title, null, null, tile))

    const row = document.createElement('div')
    Object.assign(row.style, { position: 'relative', marginTop: `${MARGIN}px`, marginLeft: `${MARGIN}px` })
    const columnWidth = Math.floor(COLUMN_SHARE * width)
    const known = Object.keys(data).filter((key) => currencies.includes(key))
    const shown = known.length ? known : currencies
    const ends = shown.map((currency, index) => addAmount(row, tile, currency, index * columnWidth, columnWidth))
    // The amounts take no room themselves.
    const marginRight = `${Math.max(...ends)}px`
    if (data['textAlign'] === 'right') Object.assign(row.style, { float: 'right', marginRight })
    element?.append(row)
  }
}

/** Puts icon and amount into the middle of their column, and returns where they end. */
function addAmount(row: HTMLElement, tile: Tile, currency: string, columnLeft: number, columnWidth: number): number {
  const size = Math.floor(((tile.ContentHeight() ?? 0) / 5) * 4)
  const amount = renderSingleLineTextDiv(formatNumber((tile.data[currency] ?? '--') as DisplayText), {
    height: size,
    styleClass: `font2 ${currency === 'gold' ? 'color9' : 'color2'}`,
    fontEm: getRequestedFontEmSize(tile, 1),
  })
  const entryWidth = size + GAP + (getFinaCalcWd(amount) ?? 0)
  const left = columnLeft + Math.floor((columnWidth - entryWidth) / 2)

  const icon = document.createElement('img')
  icon.src = iconResolve(currency) ?? ''
  Object.assign(icon.style, { position: 'absolute', left: `${left}px`, width: `${size}px`, height: `${size}px` })
  Object.assign(amount.style, { position: 'absolute', left: `${left + size + GAP}px` })
  row.append(icon, amount)
  return left + entryWidth
}
