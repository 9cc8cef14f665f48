/*
 * Turns the layout entries in `elements` into tiles and leaves them in `map`. Each tile gets its
 * renderer, data and handlers first, and its resolvers start last.
 */
import { app } from '../../core/app.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { Tile } from '../../core/tilex/index.ts'
import type { LayoutElement } from '../../core/tilex/layout_types.ts'

/** Builds the tiles that a rotating element shows in turn. They belong to it alone: the page doesn't know them. */
export class RotatingElement_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const elements = (this.tile.data['elements'] as LayoutElement[] | undefined) ?? []
    // Filtering comes before the count, so the numbers in the ids run from 1 without gaps.
    const drawn = elements.filter(({ renderer }) => renderer)
    this.tile.data['map'] = drawn.map((element, index) => this.createItem(element, index + 1))
    callback()
  }

  private createItem(element: LayoutElement, count: number): Tile {
    const { renderer = '', data = {}, dataResolver, touchHandler, styleClass } = element
    const { controller } = app
    const item = new Tile(`${this.tile.elementId}_item_${count}`)
    item.SetRenderer(controller.getRenderer(renderer))
    item.SetData(data)
    if (dataResolver) item.SetDataResolver(dataResolver)
    if (touchHandler) item.SetTouchHandler(controller.getTouchHandler(touchHandler))
    item.SetStyleClass(styleClass)
    // With the page's transition passed on, the page also waits for the items' resolvers, although
    // this resolver itself calls back at once.
    item.Resolve(this.dataController.transController)
    return item
  }
}
