import { app } from '../../core/app.ts'
import {
  applyStyleToElement,
  type ControlStyle,
  CreateControl,
  DestroyControl,
  ShowControl,
} from '../../core/controls.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import { iconResolveName } from '../../core/image_resolver.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { getBodyPos, getRequestedFontEmSize, renderSingleLineTextDiv } from '../render_helper.ts'
import { navigate } from './button.ts'
import { type DropDownData, type DropDownItem, showArrow } from './drop_down_list.ts'
import { createTitleWithIconsDiv } from './title_row.ts'

/** What is registered for an entry of the open list. */
interface Entry {
  selectedId: unknown
}

interface ListData extends DropDownData {
  selectedItemId?: unknown
  /** Of entries that have an icon. */
  listStyling?: ControlStyle
  /** The list reaches down to the bottom of the screen. */
  fullHeightList?: boolean
}

const dataOf = (tile: Tile) => tile.data as unknown as ListData
const cacheOf = (tile: Tile) => tile.cache as { expandedList?: HTMLElement | undefined }

/** Opens the list of choices over the screen. A tap in it writes the choice into the context. */
export class DropDownList_Handler extends TouchHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): true {
    const { expandedList } = cacheOf(tile)
    showArrow(tile, !expandedList)
    if (!expandedList) {
      this.open(tile)
      return true
    }
    const { touchElement } = touchController
    const entry = tile.GetTouchElementData(touchElement) as Entry | null
    // The arrow that was touched has gone, and its feedback would never end.
    this.ShowUIFeedback(tile, entry && touchElement).then(() => {
      // Of two quick taps the first one counts.
      if (!cacheOf(tile).expandedList) return
      this.OnCancel(tile)
      if (entry) this.choose(tile, entry)
    })
    return true
  }

  private open(tile: Tile): void {
    const element = tile.EnsureElement()
    const { left, top, width } = this.placeList(tile, element)
    const list = this.createList(tile, width)
    list.style.maxHeight = `${app.controller.curHeight - top}px`
    if (dataOf(tile).fullHeightList) list.style.height = list.style.maxHeight
    // The line stays in sight. Lifted with it, the tiles around it would cover the list.
    ShowControl(list, left, top, tile, element)
    cacheOf(tile).expandedList = list
  }

  /** Below the line, and unless the data says otherwise with its right edge under that of the line. All px. */
  private placeList(tile: Tile, element: HTMLElement): { left: number; top: number; width: number } {
    const { curWidth } = app.controller
    const line = getBodyPos(element)
    const tileWidth = tile.width ?? 0
    const listWidth = this.getValue('listWidth')
    const share = typeof listWidth === 'number' ? listWidth : 1
    const width = listWidth === 'full' ? curWidth : Math.floor(share * tileWidth)
    const leftEdges: Record<string, number> = { left: 0, right: curWidth - width, center: (curWidth - width) / 2 }
    return {
      left: leftEdges[String(this.getValue('listAlign'))] ?? Math.max(0, line.left + tileWidth - width),
      top: line.top + (tile.height ?? element.offsetHeight),
      width,
    }
  }

  private createList(tile: Tile, width: number): HTMLElement {
    const list = CreateControl(this.getValue('controlStyle') as ControlStyle | undefined)
    Object.assign(list.style, { boxSizing: 'border-box', width: `${width}px`, overflowY: 'auto' })
    const widthInside = list.clientWidth
    for (const [index, item] of dataOf(tile).items.entries()) {
      const entry = this.createEntry(tile, item, widthInside)
      entry.id = `${tile.elementId}_dropdown_${index}`
      tile.RegisterTouchElementData(entry, { selectedId: item.context } satisfies Entry)
      list.append(entry)
    }
    return list
  }

  private createEntry(tile: Tile, { text, imageLeft, imageRight }: DropDownItem, width: number): HTMLElement {
    const { listStyleClass, listStyling } = dataOf(tile)
    const padding = (this.getValue('listItemPadding') ?? { horz: 20, vert: 20 }) as { horz: number; vert: number }
    if (!imageLeft && !imageRight) {
      return renderSingleLineTextDiv(textResolve(text), {
        width,
        padding,
        textAlign: String(this.getValue('listTextAlign') ?? 'left'),
        styleClass: listStyleClass,
        fontEm: getRequestedFontEmSize(tile, 1.5, 'list'),
      })
    }
    const entry = document.createElement('div')
    entry.style.padding = `${padding.vert}px ${padding.horz}px`
    const leftPath = imageLeft && iconResolveName(imageLeft)
    const rowWidth = width - 2 * padding.horz
    entry.append(createTitleWithIconsDiv(rowWidth, leftPath, textResolve(text), imageRight, null, null, listStyleClass))
    applyStyleToElement(entry, listStyling)
    return entry
  }

  private choose(tile: Tile, { selectedId }: Entry): void {
    const data = dataOf(tile)
    data.selectedItemId = selectedId
    const targetContext = { [data.contextItem]: selectedId }
    if (!this.getValue('transitionOnUpdate')) {
      app.controller.UpdateContext(targetContext, true)
      return
    }
    navigate({
      target: String(this.getValue('target') ?? '@curr'),
      targetLayout: String(this.getValue('payload') ?? '@curr'),
      targetContext,
      addPageToNavHistory: !!this.getValue('addPageToNavHistory'),
      updateCurrNavContext: true,
    })
  }

  /** Closes the list. Whatever else is open stays, also when the tile goes. */
  override OnCancel(tile: Tile): void {
    const cache = cacheOf(tile)
    DestroyControl(cache.expandedList)
    cache.expandedList = undefined
    showArrow(tile, false)
  }

  override Destroy(tile: Tile): void {
    this.OnCancel(tile)
  }
}
