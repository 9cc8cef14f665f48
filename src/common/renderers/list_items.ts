import { app } from '../../core/app.ts'
import { mergeObjects } from '../../core/apptools.ts'
import type { DataRecord } from '../../core/data.ts'
import type { TileRenderer, TouchHandler } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import { Tile } from '../../core/tilex/index.ts'
import { renderTextSpan } from '../render_helper.ts'

/** What draws the items of a list and answers their touches. Layouts name the plug-ins. */
export interface ItemSettings {
  listItemRenderer?: string
  listItemTouchHandler?: string
  listItemStyleClass?: string
}

export interface ListData extends ItemSettings {
  /** Null where a result mapping has had no answer, and before anybody has been looked for. */
  listdata?: DataRecord[] | null
  /** Token string shown when there are no items. */
  noDataText?: string
  noDataStyleClass?: string
  /** Written into the data of every item. */
  listDataTemplate?: DataRecord & ItemSettings
}

export interface ItemPlugins {
  renderer: TileRenderer | null
  touchHandler: TouchHandler | null
}

export function createItemPlugins({ listItemRenderer, listItemTouchHandler, listDataTemplate }: ListData): ItemPlugins {
  const { controller } = app
  const handlerName = listItemTouchHandler ?? listDataTemplate?.listItemTouchHandler
  return {
    renderer: listItemRenderer ? controller.getRenderer(listItemRenderer) : null,
    touchHandler: handlerName ? controller.getTouchHandler(handlerName) : null,
  }
}

/**
 * Adds the tile of an item to its list. The item itself becomes the tile's data: what a touch writes there, such as
 * being open, is still there when the list is drawn again.
 */
export function addItemTile(
  list: Tile,
  index: number,
  item: DataRecord,
  { renderer, touchHandler }: ItemPlugins,
  styleClass?: string,
): Tile {
  const tile = new Tile(`${list.elementId}_listitem_${index}`)
  tile.SetRenderer(renderer)
  tile.SetTouchHandler(touchHandler)
  tile.SetStyleClass(styleClass)
  tile.SetData(item)
  // One that opens is drawn again alone, also where its renderer has filled it with tiles.
  tile.rerenderAsTile = true
  list.AddTile(tile)
  // Renderers place parts of a tile by its edges.
  tile.EnsureElement().style.position = 'relative'
  return tile
}

/** Stands in the place of a list without items. */
export function createNoDataText(token: unknown, styleClass: unknown): HTMLElement {
  const text = renderTextSpan('', {
    styleClass: String(styleClass || 'font2 color1 italic'),
    pos: { left: 35, top: 15 },
  })
  text.textContent = textResolve(token)
  text.style.marginRight = '35px'
  const block = document.createElement('div')
  Object.assign(block.style, { position: 'relative', height: '70px' })
  block.append(text)
  return block
}

/** Fills an item with what all items of its list share. Only of `components` the item keeps its own. */
export function applyTemplate(item: DataRecord, template: DataRecord = {}): void {
  const { components, ...shared } = template
  Object.assign(item, shared)
  if (components) item['components'] = mergeObjects(components, item['components'], true)
}
