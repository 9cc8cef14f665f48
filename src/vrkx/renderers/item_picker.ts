/*
 * Draws a row of icons of which one is chosen, and turns a tap on an icon into a change of the
 * context or of a layout. The context holds the choice: the handler writes it there, and each
 * drawing reads it back, so a step back moves the light and the line too. The grid and the canvas
 * are built at the first drawing and kept in the tile's cache; later drawings only restyle them.
 */
import { createSharpCanvas } from '../../common/infographic_tools.ts'
import {
  createCanvasScanlineWithDivit,
  createInputGrid,
  createItemElement,
  RenderImgToElement,
} from '../../common/render_helper.ts'
import { app } from '../../core/app.ts'
import { type DataRecord, looselyEqual } from '../../core/data.ts'
import { drawScanline } from '../../core/decorations.ts'
import { TileRenderer, TouchHandler } from '../../core/elementBase.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'

interface PickerItem {
  id: string | number
  img?: string
  haslit?: boolean
  /** With both, a choice shows this layout in this container. */
  target?: string
  targetLayout?: string
  /** What a choice writes into the global context, in place of the item's id. */
  targetContext?: DataRecord
  /** A choice builds the layout around the picker anew. */
  refresh?: boolean
}

interface PickerData {
  listdata?: PickerItem[]
  /** The key of the global context that holds the chosen item's id. */
  contextItem: string
  /** Chosen while the context has no choice yet. */
  selectedItemId?: string | number
  /**
   * The number of columns; absent or 0, each item gets a column.
   */
  numVisibleItems?: number
  /** px */
  gutterSize?: number
  selectedBorderColor?: string
  unselectedBorderColor?: string
  selectedBackgroundColor?: string
  unselectedBackgroundColor?: string
  /** The share of an item's box that its icon fills. */
  imgPct?: number
  /** All items have a lit icon, whatever they say. */
  sizeOnSelect?: boolean
}

interface PickerCache {
  /** In the order of the items. */
  itemElements?: HTMLElement[]
  lineCanvas?: HTMLCanvasElement
}

/** px */
const NOTCH_DEPTH = 10
const LINE_HEIGHT = 15
const ROOM_FOR_LINE = 21

/**
 * Mere casts: nothing checks the data at run time.
 */
const dataOf = (tile: Tile) => tile.data as unknown as PickerData
const cacheOf = (tile: Tile) => tile.cache as PickerCache

/** A row of icons to choose from. The line below them points to the chosen one. */
export class ItemPicker_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { listdata } = dataOf(tile)
    if (!listdata) return
    const cache = cacheOf(tile)
    // Elements and items are paired by index, so the list must keep its length and order for as
    // long as the cache lives.
    cache.itemElements ??= this.CreateInputGridDiv(tile, listdata)
    cache.lineCanvas ??= this.CreateLineCanvas(tile)

    const selectedId = selectedIdOf(tile)
    // The first item that matches wins, so of two with the same id only one is lit. Without a
    // match the index is -1: no item is lit and the line stays straight.
    const selected = listdata.findIndex(({ id }) => looselyEqual(id, selectedId))
    for (const [index, element] of cache.itemElements.entries()) {
      this.updateItemElement(tile, element, listdata[index]!, index === selected)
    }
    drawLine(tile, cache.lineCanvas, selected)
  }

  CreateInputGridDiv(tile: Tile, items: PickerItem[]): HTMLElement[] {
    const { gutterSize = 0 } = dataOf(tile)
    const { width, height, left, top } = itemBox(tile)
    const elements: HTMLElement[] = []
    // Collects the elements in the order in which the grid asks for them, which is how
    // `RenderHTML` finds them again.
    const createElement = () => {
      const element = createItemElement({}, width, height)
      element.style.margin = `0px ${left}px`
      // Must stay the first child: `updateItemElement` draws the icon into it.
      element.append(document.createElement('img'))
      elements.push(element)
      return element
    }
    const grid = createInputGrid(tile, items, width, height, columnsOf(tile), gutterSize, false, '', createElement)
    grid.style.marginTop = `${top}px`
    tile.EnsureElement().append(grid)
    return elements
  }

  CreateLineCanvas(tile: Tile): HTMLCanvasElement {
    const canvas = createSharpCanvas(tile.width ?? 0, LINE_HEIGHT)
    canvas.id = `${tile.elementId}_linecanvas`
    // With 100 px of content the canvas begins at 91 px.
    const top = (tile.ContentHeight() ?? 0) - NOTCH_DEPTH + 1
    Object.assign(canvas.style, { position: 'absolute', left: '0px', top: `${top}px` })
    tile.EnsureElement().append(canvas)
    return canvas
  }

  private updateItemElement(tile: Tile, element: HTMLElement, item: PickerItem, isSelected: boolean): void {
    const { sizeOnSelect, imgPct } = dataOf(tile)
    // Border and background are set for either state, with a fallback, so an item that is no
    // longer chosen loses what marked it.
    element.style.border = (isSelected ? this.GetSelectedBorder(tile) : this.GetUnselectedBorder(tile)) ?? '0px'
    element.style.backgroundColor =
      (isSelected ? this.GetSelectedBackground(tile) : this.GetUnselectedBackground(tile)) ?? ''
    const { width, height } = itemBox(tile)
    const picture = { img: item.img, haslit: item.haslit || sizeOnSelect, litState: isSelected ? 1 : 0, imgPct }
    RenderImgToElement(element.firstElementChild as HTMLImageElement, picture, width, height)
  }

  GetSelectedBorder(tile: Tile): string | undefined {
    return borderOf(dataOf(tile).selectedBorderColor)
  }

  GetUnselectedBorder(tile: Tile): string | undefined {
    return borderOf(dataOf(tile).unselectedBorderColor)
  }

  GetSelectedBackground(tile: Tile): string | undefined {
    return dataOf(tile).selectedBackgroundColor
  }

  GetUnselectedBackground(tile: Tile): string | undefined {
    return dataOf(tile).unselectedBackgroundColor
  }
}

/**
 * One px on each side makes the 2 px that `itemBox` sets aside for borders.
 */
const borderOf = (color?: string) => (color ? `1px solid ${color}` : undefined)

/**
 * An id of 0 or an empty string in the context counts as no choice, and the default applies.
 */
const selectedIdOf = (tile: Tile): unknown =>
  app.controller.context[dataOf(tile).contextItem] || dataOf(tile).selectedItemId

/**
 * At least 1, so that an empty list does not lead to a division by 0.
 */
const columnsOf = (tile: Tile): number => dataOf(tile).numVisibleItems || dataOf(tile).listdata?.length || 1

/** px. Two items may be twice as wide as high, more are square at most; each stands in the middle of its cell. */
function itemBox(tile: Tile): { width: number; height: number; left: number; top: number } {
  // Two items in 300 by 100 px, with both border colours and no gutter: 21 + 10 + 2 = 33 px are
  // taken, so the height is 67. A cell has 150 - 2 = 148 px, the box 2 * 67 = 134, with 7 px to
  // its left and 10 above. With three items the cell has 98 px and the box is 67 wide.
  const { gutterSize = 0, selectedBorderColor, unselectedBorderColor } = dataOf(tile)
  const columns = columnsOf(tile)
  const borders = selectedBorderColor || unselectedBorderColor ? 2 : 0
  const contentHeight = tile.ContentHeight() ?? 0
  const taken = ROOM_FOR_LINE + gutterSize + (selectedBorderColor ? 10 : 0) + borders
  const height = Math.floor(contentHeight - taken)
  const cellWidth = Math.floor(((tile.width ?? 0) - (columns - 1) * gutterSize) / columns) - borders
  const width = Math.min(cellWidth, (columns >= 3 ? 1 : 2) * height)
  return {
    width,
    height,
    left: Math.floor((cellWidth - width) / 2),
    top: Math.floor((contentHeight - NOTCH_DEPTH - height - borders) / 2),
  }
}

/** @param selected the item that the line points to; -1 for none */
function drawLine(tile: Tile, canvas: HTMLCanvasElement, selected: number): void {
  const width = tile.width ?? 0
  // The canvas is kept between drawings, so the old notch has to go first.
  canvas.getContext('2d')?.clearRect(0, 0, width, LINE_HEIGHT)
  if (selected < 0) {
    drawScanline(canvas, 0, width)
    return
  }
  const columns = columnsOf(tile)
  // The middle of the item's column. In 300 px with 4 columns, item 5 is in column 1, and the
  // notch is at 1.5 * 300 / 4 = 112.5 px.
  const middle = (((selected % columns) + 0.5) * width) / columns
  createCanvasScanlineWithDivit(canvas.id, 0, width, middle, NOTCH_DEPTH)
}

/**
 * Works on the same tile data as the renderer. A choice takes one of three ways: a layout in
 * another container, the surrounding layout anew, or the context alone. `target` with
 * `targetLayout` goes before `refresh`.
 */
export class ModuleGroupPicker_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, { touchElement }: TouchController): void {
    const touched = tile.GetTouchElementData(touchElement) as { item: PickerItem } | null
    if (!touched) return
    const { controller } = app
    const data = dataOf(tile)
    const { id, target, targetLayout, targetContext, refresh } = touched.item
    // Compared with the context, not with the default, so the default item can still be tapped
    // while the context has no choice.
    if (looselyEqual(controller.context[data.contextItem], id)) return
    // Set before the update, which may draw the tile again. It also keeps the item lit where its
    // `targetContext` leaves out the key in `contextItem` and the context holds nothing under it.
    data.selectedItemId = id
    const update = targetContext ?? { [data.contextItem]: id }
    const { parentTile } = tile
    // Stays falsy without `refresh` or without a layout around the picker; the choice then goes
    // into the context only.
    const surroundings = refresh && parentTile?.container?.layoutName
    if (target && targetLayout) controller.transition(target, targetLayout, update, true)
    else if (parentTile && surroundings) controller.transition(parentTile.elementId, surroundings, update, true)
    else controller.UpdateContext(update, true)
  }
}
