import type { DataRecord } from '../../core/data.ts'
import { styleSizeString } from '../../core/render/fonts.ts'
import { type PictureData, priceOf, RenderImgToElement } from '../../core/render/picture.ts'
import { renderTextSpan } from '../../core/render/text.ts'
import { formatNumber } from './numbers.ts'

export interface ItemData extends PictureData {
  bodyFontEm?: number
  fontEm?: number
}

/** A price's icon and its number meet that far right of the middle, px. */
const COST_OFFSET = 3

/**
 * A box with the item's picture; for prices, with the currency's icon beside the number.
 *
 * @param border style text
 * @param cache keeps the picture's element as `imgElem`
 */
export function createItemElement(
  itemdata: ItemData,
  width: number,
  height: number,
  border?: string | null,
  backgroundColor?: string | null,
  cache?: DataRecord | null,
): HTMLElement {
  const item = createBox(width, height)
  if (border) item.style.border = border
  if (backgroundColor) item.style.backgroundColor = backgroundColor
  const { img, image, images, costImg } = itemdata
  if (!img && !image && !images && !costImg) return item

  const imgElem = document.createElement('img')
  if (cache) cache['imgElem'] = imgElem
  RenderImgToElement(imgElem, itemdata, width, height)
  item.append(imgElem)
  return costImg ? createCostElement(item, itemdata, width, height) : item
}

function createCostElement(icon: HTMLElement, itemdata: ItemData, width: number, height: number): HTMLElement {
  const { price_gold = 0, price_credit = 0 } = priceOf(itemdata)
  const { bodyFontEm, fontEm } = itemdata
  const middle = Math.floor(width / 2)
  // Without a size of its own, the icon's box grows to the left when the icon has loaded.
  Object.assign(icon.style, { position: 'absolute', display: 'block', width: '', height: '' })
  icon.style.right = styleSizeString(middle - COST_OFFSET, 'px')

  const [cost, color] = price_gold > 0 ? [price_gold, 'color9'] : price_credit > 0 ? [price_credit, 'color2'] : ['', '']
  const text = renderTextSpan('', { styleClass: `${color} font1`, fontEm: bodyFontEm || fontEm || 1 })
  text.textContent = String(formatNumber(cost))
  Object.assign(text.style, { display: 'table-cell', textAlign: 'center', verticalAlign: 'middle' })
  const textBox = document.createElement('div')
  Object.assign(textBox.style, { position: 'absolute', display: 'table' })
  textBox.style.height = styleSizeString(height, 'px')
  textBox.style.left = styleSizeString(middle + COST_OFFSET, 'px')
  textBox.append(text)

  const item = createBox(width, height)
  item.append(icon, textBox)
  return item
}

function createBox(width: number, height: number): HTMLElement {
  const box = document.createElement('div')
  Object.assign(box.style, { position: 'relative', display: 'inline-block' })
  box.style.width = styleSizeString(width, 'px')
  box.style.height = styleSizeString(height, 'px')
  return box
}
