import { app } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import {
  addItemTile,
  applyTemplate,
  createItemPlugins,
  createNoDataText,
  type ItemSettings,
  type ListData,
} from './list_items.ts'

interface TileListData extends ListData {
  /** px */
  listItemGutter?: number
  listItemBorderSize?: number
  listItemPadding?: number
  /** Builds the items anew at each re-render; otherwise they are drawn again where they are. */
  rerenderOnUpdate?: boolean
  /** At most one item is open, and it opens again when the user comes back. */
  collapseNonSelected?: boolean
}

/** One tile for each item, one below the other. */
export class TileList_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const data = tile.data as TileListData
    const { listItemGutter = 0, listItemBorderSize, listItemPadding = 0, noDataText, noDataStyleClass } = data
    const listdata = data.listdata ?? []
    const width = (tile.width ?? 0) - 2 * ((listItemBorderSize ?? 0) + listItemPadding)
    // A grid of items in one of the items takes this width.
    tile.cache['childWidth'] = width
    tile.rerenderAsTile = !!data.rerenderOnUpdate
    if (noDataText) tile.UpdateHTML('')
    if (noDataText && !listdata.length) tile.element?.append(createNoDataText(noDataText, noDataStyleClass))

    for (const [index, item] of listdata.entries()) {
      applyTemplate(item, data.listDataTemplate)
      const child = addItemTile(tile, index, item, createItemPlugins(data), data.listItemStyleClass)
      child.SetSize(width, null)
      if (listItemBorderSize !== undefined) child.SetBorderSize(listItemBorderSize)
      if (index < listdata.length - 1) child.SetBottomMargin(listItemGutter)
      const element = child.EnsureElement()
      // Border and padding come on top of it.
      element.style.width = `${width}px`
      if (listItemPadding) element.style.padding = `${listItemPadding}px`
      tile.element?.append(element)
      child.Render()
    }
  }

  /** An item has opened, or, without a tile, closed. The item's touch handler then draws what has changed. */
  OnSelected(selectedTile?: Tile | null): void {
    const { container, data } = selectedTile?.parentTile ?? {}
    let expandedTileId: number | null = null
    if (selectedTile && container && data?.['collapseNonSelected']) {
      expandedTileId = container.tileList.indexOf(selectedTile)
      for (const item of container.tileList) if (item !== selectedTile) item.data['expanded'] = false
    }
    app.controller.UpdateNavContext({ expandedTileId })
  }
}

/**
 * The same with the items' plug-ins chosen by a value, such as the way the list is sorted. All items share one renderer
 * and one touch handler.
 */
export class ContextualTileList_Renderer extends TileList_Renderer {
  /** The list's container, where this list has given it its height. */
  private stretched: Tile | undefined

  override RenderHTML(tile: Tile): void {
    this.stretchContainer(tile)
    tile.rerenderAsTile = true
    tile.SetSize(tile.width, null)
    this.renderItems(tile)
  }

  /** The list is as high as its items, also when one of them has opened since. */
  override PostRender(tile: Tile): void {
    tile.height = tile.GetElementHeight()
  }

  /** A container within a page reaches down to the page's end, however short its list is. */
  private stretchContainer({ parentTile: container }: Tile): void {
    const page = container?.parentTile
    if (!container || container.height !== null || !page?.container || page.height === null) return
    const used = page.container.tileList.reduce((height, child) => height + child.GetOuterHeight(), 0)
    container.SetSize(container.width, Math.max(0, page.height - used + container.GetElementHeight()))
    this.stretched = container
  }

  private renderItems(tile: Tile): void {
    const contexts = this.getDataValue('contexts') as Record<string, ItemSettings> | undefined
    const settings = contexts?.[String(this.getValue('contextItem'))]
    if (!settings) return
    const plugins = createItemPlugins(settings)
    const { numColumns, embeddedList, listDataTemplate } = tile.data
    const template = { numColumns, embeddedList, ...(listDataTemplate as DataRecord | undefined) }
    const items = (this.getDataValue('listdata') ?? []) as DataRecord[]
    for (const [index, item] of items.entries()) {
      applyTemplate(item, template)
      const child = addItemTile(tile, index, item, plugins, settings.listItemStyleClass)
      tile.element?.append(child.EnsureElement())
      child.Render()
    }
  }

  override Destroy(): void {
    this.stretched?.SetSize(this.stretched.width, null)
  }
}
