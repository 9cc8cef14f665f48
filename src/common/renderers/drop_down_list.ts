import { app } from '../../core/app.ts'
import { looselyEqual } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { intelligentResolver } from '../../core/image_resolver.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'
import {
  getFinaCalcWd,
  getRequestedFontEmSize,
  RenderImgToElement,
  renderSingleLineTextDiv,
  updateSingleLineTextDiv,
} from '../render_helper.ts'

export interface DropDownItem {
  /** What the choice writes into the context. */
  context: unknown
  /** Token string. */
  text?: string
  /** Icon names; the right one shows in the open list only. */
  imageLeft?: string
  imageRight?: string
}

/** What the line and its list have in common. */
export interface DropDownData {
  items: DropDownItem[]
  /** The context key that holds the choice. */
  contextItem: string
  listStyleClass?: string
}

interface LineData extends DropDownData {
  label?: string
  labelTextAlign?: 'left' | 'right' | 'center'
  labelStyleClass?: string
  arrowImage?: string
  /** Takes the arrow's place while the list is open. */
  enabledArrowImage?: string
  rightAlignArrow?: boolean
}

/** The elements of the line, as the tile's cache keeps them. */
interface Line {
  label: HTMLElement
  choice: HTMLElement
  choiceIcon: HTMLElement | undefined
  arrow: HTMLElement
  openArrow: HTMLElement | undefined
}

/** Between label, choice and icons, px. */
const GAP = 20

const dataOf = (tile: Tile) => tile.data as unknown as LineData
const cacheOf = (tile: Tile) => tile.cache as Partial<Line>

/** One line with the current one of several choices, which a context key holds. */
export class DropDownList_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { choice, choiceIcon } = cacheOf(tile)
    const item = currentItem(tile)
    if (!choice) buildLine(tile, item)
    else updateSingleLineTextDiv(choice, textResolve(item?.text))
    if (choiceIcon) showIcon(choiceIcon, item?.imageLeft, tile.height ?? 0)
  }

  /** @param id what the choice writes into the context */
  GetTextIdForItemId(tile: Tile, id: unknown): string | undefined {
    return findItem(tile, id)?.text
  }

  GetImageLeftForItemId(tile: Tile, id: unknown): string | undefined {
    return findItem(tile, id)?.imageLeft
  }
}

const findItem = (tile: Tile, id: unknown): DropDownItem | undefined =>
  dataOf(tile).items.find(({ context }) => looselyEqual(context, id))

/** Until there is a choice, it is the first item. */
function currentItem(tile: Tile): DropDownItem | undefined {
  const { controller } = app
  const { items, contextItem } = dataOf(tile)
  if ((controller.context[contextItem] ?? null) === null) controller.UpdateContext({ [contextItem]: items[0]?.context })
  return findItem(tile, controller.context[contextItem])
}

function buildLine(tile: Tile, item: DropDownItem | undefined): void {
  const { items, label, labelStyleClass, listStyleClass, labelTextAlign, ...arrows } = dataOf(tile)
  const height = tile.height ?? 0
  const fontEm = getRequestedFontEmSize(tile, 1.5, 'label')
  const styling = { height, tight: true, textAlign: labelTextAlign ?? 'left', fontEm, pos: { top: 0 }, tile }
  const line: Line = {
    label: renderSingleLineTextDiv(textResolve(label), { ...styling, styleClass: labelStyleClass }),
    choice: renderSingleLineTextDiv(textResolve(item?.text), {
      ...styling,
      styleClass: listStyleClass,
      // As wide as the longest text, so that nothing moves when the choice changes.
      altText: items.map(({ text }) => textResolve(text)),
    }),
    choiceIcon: items[0]?.imageLeft ? createIcon(item?.imageLeft, height) : undefined,
    arrow: createIcon(arrows.arrowImage ?? 'gen_arrow_dropdown_grey', height),
    openArrow: arrows.enabledArrowImage ? createIcon(arrows.enabledArrowImage, height) : undefined,
  }
  placeLine(tile, line)
  tile.element?.append(...Object.values(line).filter((part) => part !== undefined))
  Object.assign(tile.cache, line)
  showArrow(tile, false)
}

/** Stands the line in the tile's middle. Icons are as wide as the tile is high. */
function placeLine(tile: Tile, { label, choice, choiceIcon, arrow, openArrow }: Line): void {
  const { labelTextAlign, rightAlignArrow } = dataOf(tile)
  const width = tile.width ?? 0
  const height = tile.height ?? 0
  const labelWidth = getFinaCalcWd(label) ?? 0
  const choiceWidth = getFinaCalcWd(choice) ?? 0
  const iconRoom = choiceIcon ? height + GAP : 0
  const labelRoom = labelWidth ? labelWidth + GAP : 0
  const left = Math.floor((width - iconRoom - labelRoom - choiceWidth - GAP - height) / 2)
  const choiceLeft = left + iconRoom + labelRoom
  const px = (value: number) => `${value}px`

  label.style.left = px(left + iconRoom)
  if (choiceIcon) choiceIcon.style.left = px(rightAlignArrow && labelTextAlign === 'center' ? left + height / 2 : left)
  choice.style.left = px(choiceLeft)
  if (!choiceIcon && labelTextAlign === 'center') choice.style.left = px(choiceLeft + (height + GAP) / 2)
  if (!choiceIcon && labelTextAlign === 'right') choice.style.left = px(width - height - choiceWidth + GAP / 2)
  for (const icon of [arrow, openArrow]) {
    // The box reaches past the edge, the icon in it doesn't.
    if (rightAlignArrow) icon?.style.setProperty('right', px(4 - height / 4))
    else icon?.style.setProperty('left', px(choiceLeft + choiceWidth + GAP))
  }
}

/** Shows the arrow for an open list or for a closed one. */
export function showArrow(tile: Tile, isOpen: boolean): void {
  const { arrow, openArrow } = cacheOf(tile)
  if (!arrow || !openArrow) return
  arrow.style.display = isOpen ? 'none' : ''
  openArrow.style.display = isOpen ? '' : 'none'
}

/** A box with an icon of half its size. */
function createIcon(name: string | undefined, size: number): HTMLElement {
  const box = document.createElement('div')
  Object.assign(box.style, { position: 'absolute', top: '0px', width: `${size}px`, height: `${size}px` })
  box.append(document.createElement('img'))
  showIcon(box, name, size)
  return box
}

function showIcon(box: HTMLElement, name: string | undefined, size: number): void {
  const picture = box.querySelector('img')
  if (picture) RenderImgToElement(picture, { image: intelligentResolver(name) ?? '', imgPct: 0.5 }, size, size)
}
