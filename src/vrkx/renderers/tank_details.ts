/*
 * Draws a vehicle's picture and its price. Both renderers keep an element with the tile through
 * `keptElement` and replace its content only when something differs: the picture compares its path
 * with the one in `tile.cache`, the price builds its amounts and compares them with what the row
 * already holds. The price also keeps its title in the cache, because the title's height decides
 * how much is left for the amounts.
 */
import {
  type DisplayText,
  formatNumber,
  getFinaCalcHt,
  getRequestedFontEmSize,
  RenderImgElementWithLoadingAnim,
  renderSingleLineTextDiv,
} from '../../common/render_helper.ts'
import { keptElement } from '../../common/renderers/kept_element.ts'
import { hasMembers } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { iconResolve } from '../../core/image_resolver.ts'
import type { Tile } from '../../core/tilex/index.ts'

/**
 * The vehicle's picture, as large as the tile allows. A silhouette stands in for one that hasn't come yet, or that isn't
 * there.
 */
export class TankPicture_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const image = tile.data['image'] as string | undefined
    const frame = keptElement(tile, 'picture', 'div')
    // Both conditions are needed. Without an image the empty cache already equals `undefined`, and
    // only the missing child tells that nothing has been drawn yet.
    if (frame.childElementCount && tile.cache['image'] === image) return
    tile.cache['image'] = image
    frame.className = 'tankpicture'
    frame.replaceChildren()
    const height = tile.ContentHeight() ?? 0
    RenderImgElementWithLoadingAnim(frame, { image }, tile.width ?? 0, height, null, null, 'tempTankImage')
  }
}

/** On the smallest phones, px. */
const MIN_ICON_SIZE = 14
const MIN_AMOUNT_HEIGHT = 16

/** What a vehicle costs, in up to three currencies side by side. */
export class TankPrice_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['title']

  override RenderHTML(tile: Tile): void {
    const { data, cache } = tile
    cache['title'] ??= createTitle(tile)
    // The title has to exist by now, since its height is taken off together with 10 px: a tile of
    // 60 px with a title of 20 px leaves 30 for the amounts.
    const height = (tile.ContentHeight() ?? 0) - 10 - (getFinaCalcHt(cache['title'] as HTMLElement) ?? 0)
    const price = hasMembers(data['price']) ? Object.entries(data['price']) : []
    // A missing or empty price shows as 0 credits, not as an empty row.
    const amounts = price.length ? price : [['credit', 0] as const]
    const row = keptElement(tile, 'price', 'div')
    row.className = 'tankprice'
    const entries = amounts.map(([currency, amount]) => createAmount(tile, currency, amount as DisplayText, height))
    // Icons that are put in anew can flicker.
    const shown = [...row.children]
    // The lengths come first, because `every` looks only at the new entries and would miss a
    // currency that has gone from the end.
    const isShown = entries.length === shown.length && entries.every((entry, index) => entry.isEqualNode(shown[index]!))
    if (!isShown) row.replaceChildren(...entries)
  }
}

/**
 * Appends the line itself, so a second call for the same tile would add a second title.
 * `RenderHTML` prevents that by keeping the result in the cache.
 */
function createTitle(tile: Tile): HTMLElement {
  const { title, titlestyle, titleAlign } = tile.data
  const line = renderSingleLineTextDiv(title as DisplayText, {
    width: tile.width,
    styleClass: titlestyle as string | undefined,
    textAlign: titleAlign as string | undefined,
    fontEm: getRequestedFontEmSize(tile, 1, 'header'),
  })
  line.style.marginLeft = '10px'
  tile.element?.append(line)
  return line
}

function createAmount(tile: Tile, currency: string, amount: DisplayText, height: number): HTMLElement {
  // A height of 30 px gives an icon of 18; 20 px would give 12, which is raised to 14. The minimum
  // also catches a height that has fallen to zero or below.
  const size = Math.max(MIN_ICON_SIZE, Math.floor(0.6 * height))
  const icon = document.createElement('img')
  icon.src = iconResolve(currency) ?? ''
  icon.width = icon.height = size
  const text = renderSingleLineTextDiv(formatNumber(amount), {
    height: Math.max(MIN_AMOUNT_HEIGHT, height),
    styleClass: `font2 ${currency.toLowerCase() === 'gold' ? 'color9' : 'color2'}`,
    fontEm: getRequestedFontEmSize(tile, 1),
  })
  const entry = document.createElement('div')
  entry.append(icon, text)
  return entry
}
