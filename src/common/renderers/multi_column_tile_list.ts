import { app } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { createInputGrid } from '../render_helper.ts'
import { addItemTile, applyTemplate, createItemPlugins, createNoDataText, type ListData } from './list_items.ts'

interface GridItem extends DataRecord {
  id?: string | number
  itemStyleClass?: string
}

interface GridListData extends ListData {
  listdata?: GridItem[] | null
  numColumns?: number
  /** An item's width divided by its height. */
  listAspectRatio?: number
  /** Around each item, px. */
  listItemGutter?: number
  listItemBorderSize?: number
  listItemBorderColor?: string
  /** The context key of the search that the items come from. */
  searchContext?: string
  /** Stands in for `noDataText` while nothing is searched for: the context has no text, or `listdata` is null. */
  noSearchTermText?: string
  /** Set by a resolver that could not read the items. */
  errorText?: string | undefined
}

const dataOf = (tile: Tile) => tile.data as GridListData

/** One tile for each item, in rows of equal cells. */
export class MultiColumnTileList_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    tile.rerenderAsTile = true
    // The divider above the list stays.
    tile.UpdateHTML('')
    const { listdata } = dataOf(tile)
    tile.element?.append(listdata?.length ? createGrid(tile, listdata) : this.explainEmptiness(tile))
  }

  private explainEmptiness(tile: Tile): HTMLElement {
    const { listdata, noDataText, searchContext, noSearchTermText = noDataText, errorText } = dataOf(tile)
    const hasSearch = listdata !== null && (!searchContext || !!app.controller.context[searchContext])
    const styleClass = this.getValue('noDataStyleClass') || this.getValue('listItemStyleClass')
    return createNoDataText(errorText || (hasSearch ? noDataText : noSearchTermText), styleClass)
  }
}

function createGrid(tile: Tile, items: readonly GridItem[]): HTMLElement {
  const data = dataOf(tile)
  const { listAspectRatio, listItemGutter = 0, listItemBorderSize, listItemBorderColor } = data
  const numColumns = data.numColumns || 4
  const { parentTile } = tile
  const listWidth = Number(parentTile?.cache['childWidth'] ?? tile.width ?? parentTile?.width ?? 0)
  const width = listWidth / numColumns - 2 * (listItemGutter + (listItemBorderSize ?? 0))
  const height = listAspectRatio ? Math.floor(width / listAspectRatio) : width
  // Not the one asked for: by the rounded height all cells would count as too wide for their items.
  tile.cache['itemAspectRatio'] = width / height

  // Each item gets a copy of its own, and reading a text is the quickest way to one.
  const template = JSON.stringify(data.listDataTemplate ?? {})
  const createItem = (item: GridItem, _width: number, _height: number, index: number) => {
    applyTemplate(item, JSON.parse(template))
    const styleClass = [data.listItemStyleClass, item.itemStyleClass].filter(Boolean).join(' ')
    const child = addItemTile(tile, index, item, createItemPlugins(data), styleClass)
    child.SetSize(width, height)
    const element = child.EnsureElement()
    if (listItemBorderSize !== undefined) element.style.borderWidth = `${listItemBorderSize}px`
    if (listItemBorderColor) element.style.borderColor = listItemBorderColor
    child.Render()
    return element
  }

  const block = document.createElement('div')
  Object.assign(block.style, { paddingTop: '10px', width: `${listWidth}px` })
  block.append(createInputGrid(tile, items, width, height, numColumns, listItemGutter, false, '', createItem))
  return block
}
