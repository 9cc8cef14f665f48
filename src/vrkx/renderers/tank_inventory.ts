/*
 * Shows a tile's inventory as a row of icons and opens a pop-up with the details of the one that
 * is tapped. The renderer registers an item's index with its icon; the handler gets that index
 * back and looks the item up in the same `tile.data`, so both must read the list in the same
 * order. The top of the pop-up is laid out downwards, with a running `y` that says where the next
 * part begins.
 */
import {
  fontEmToPx,
  formatNumber,
  getRequestedFontEmSize,
  RenderImgToElement,
  renderTextSpan,
} from '../../common/render_helper.ts'
import { createTitleWithIconsDiv } from '../../common/renderers/title_row.ts'
import { app } from '../../core/app.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { iconResolve } from '../../core/image_resolver.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { DetailPopup_Handler, type Details, LINE_GAP } from './detail_popup.ts'

/** A consumable or a piece of equipment. */
interface InventoryItem {
  name: string
  image?: string
  description?: string
  price_gold?: number
  price_credit?: number
}

/** What is registered for an item's icon: its place in the inventory. */
interface ItemTouch {
  item: number
}

/** px */
const ICON_SIZE = 44
const DETAIL_ICON_SIZE = 66

/** Undefined when it is not known. */
function inventoryOf({ data }: Tile): readonly InventoryItem[] | undefined {
  const { inventory } = data
  return Array.isArray(inventory) ? inventory : undefined
}

/** A title, and below it an icon for each item that has one. */
export class TankInventory_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['title']

  override RenderHTML(tile: Tile): void {
    // The icons are appended to the tile, not exchanged, so a second run would double them. The
    // flag lets only the first run through for as long as the cache keeps it.
    if (tile.cache['inventoryadded']) return
    tile.cache['inventoryadded'] = true
    const height = tile.ContentHeight() ?? 0
    // A height of 15 px or less, an unknown one included, sets no limit and gives the full 44 px.
    // Otherwise an icon takes at most half of it: 60 px give 30, 100 px give 44.
    const size = height <= 15 ? ICON_SIZE : Math.min(ICON_SIZE, Math.floor(height / 2))
    const icons = document.createElement('div')
    icons.className = 'inventory'
    const inventory = inventoryOf(tile)
    // Dashes stand for an inventory that isn't known. One that is known but empty leaves the row
    // empty.
    if (!inventory) icons.append('--')
    // The index counts the items without an image too, because the handler applies it to the whole
    // array. If the second of three items has none, the icons carry 0 and 2.
    for (const [index, item] of inventory?.entries() ?? []) {
      if (item.image) icons.append(createIcon(tile, item, index, size))
    }
    const title = String(tile.data['title'] ?? '')
    tile.element?.append(createTitleWithIconsDiv(tile.width ?? 0, null, title), icons)
  }
}

function createIcon(tile: Tile, { name, image }: InventoryItem, index: number, size: number): HTMLElement {
  const holder = document.createElement('div')
  holder.id = `${tile.elementId}_inventory_${name}`
  Object.assign(holder.style, { width: `${size}px`, height: `${size}px` })
  const icon = document.createElement('img')
  icon.setAttribute('itemname', name)
  RenderImgToElement(icon, { image }, size, size)
  holder.append(icon)
  tile.RegisterTouchElementData(holder, { item: index } satisfies ItemTouch)
  return holder
}

/** Opens a pop-up on the item whose icon is tapped. */
export class TankInventory_Handler extends DetailPopup_Handler<ItemTouch> {
  protected override describe(tile: Tile, { item: index }: ItemTouch): Details | undefined {
    const item = inventoryOf(tile)?.[index]
    // The index may find nothing when the tile's inventory has changed since the icons were drawn.
    if (!item) return undefined
    const fontEm = getRequestedFontEmSize(tile, 1, 'body')
    // The wide form takes half of the current width but at least 400 px: 1000 px give 500, 700 px
    // give 400.
    return {
      wideFrom: 600,
      wideWidth: Math.max(400, Math.floor(app.controller.curWidth / 2)),
      renderTop: (width) => this.renderTop(tile, item, width, fontEm),
      description: { text: item.description, fontEm, styleClass: 'font2 color3' },
      closeClass: 'font1 color2',
    }
  }

  /** The icon on the left, beside it the name and the price. */
  private renderTop(tile: Tile, item: InventoryItem, popupWidth: number, fontEm: number): number {
    // A quarter of the width less 10 px, up to 66. A pop-up of 250 px gets an icon of 60 and
    // leaves 160 for the name and the price; one of 400 px gets 66 and leaves 304.
    const size = Math.min(DETAIL_ICON_SIZE, Math.floor((popupWidth - 10) / 4))
    const width = popupWidth - size - 30
    let y = 10
    y += this.addName(tile, item.name, width, { top: y, right: 10 }) + 5
    this.addLine(tile, 1, width, null, { top: y, right: 10 }, { start: 20 })
    y += LINE_GAP

    const price = this.RenderPriceDiv(item, fontEmToPx(fontEm) + 6, y, fontEm)
    Object.assign(price.style, { right: '10px', width: `${width}px` })
    this.add(tile, price)
    // The price must have been added before its `offsetHeight` is read, as an element outside the
    // document measures 0. The second bound makes room for the icon when the text is short: with
    // 66 px, `y` is at least 91.
    y = Math.max(y + price.offsetHeight + LINE_GAP, size + 25)

    const icon = document.createElement('img')
    RenderImgToElement(icon, { image: item.image }, size, size)
    const holder = document.createElement('div')
    // Centred on the final `y`, which is why the icon comes after the price although it stands
    // beside it. With `y` at 91 and a size of 66 its top is at 12.
    Object.assign(holder.style, { position: 'absolute', left: '15px', top: `${Math.floor((y - size) / 2)}px` })
    holder.append(icon)
    this.add(tile, holder)
    this.addLine(tile, 2, popupWidth, 'grey', { top: y })
    return y + LINE_GAP
  }

  /** In gold, in credits, or either way. */
  RenderPriceDiv(item: InventoryItem, iconSize: number, top: number, fontEm: number): HTMLElement {
    // A missing price counts as 0, and an amount of 0 is left out, so the slash appears only
    // between two amounts. With neither, the label stands alone.
    const { price_gold = 0, price_credit = 0 } = item
    const row = document.createElement('div')
    row.className = 'inventoryprice'
    row.style.top = `${top}px`
    const addText = (text: string, styleClass: string) => row.append(renderTextSpan(text, { styleClass, fontEm }))
    const addAmount = (currency: string, amount: number, color: string) => {
      const icon = document.createElement('img')
      icon.src = iconResolve(currency) ?? ''
      icon.width = icon.height = iconSize
      row.append(icon)
      addText(String(formatNumber(amount)), `${color} font1`)
    }
    addText(`${textResolve('::label_price')}:`, 'font2 color3')
    if (price_gold > 0) addAmount('gold', price_gold, 'color9')
    if (price_gold > 0 && price_credit > 0) addText('/', 'color2 font1')
    if (price_credit > 0) addAmount('credit', price_credit, 'color2')
    return row
  }
}
