import { DataResolver } from '../../core/elementBase.ts'
import { type ExpressionMap, resolverProcessExpressions } from '../../core/expression_helper.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** Copies values from the data of an enclosing tile, once that tile's own resolvers are done. */
export class ParentData_Resolver extends DataResolver {
  private callback: () => void = () => {}

  override Resolve(callback: () => void): void {
    this.callback = callback
    const parent = this.findParent(this.getValue('parentTileId'))
    const transition = this.dataController.transController
    const waits =
      parent && transition?.IsResolverRunningForTile(parent) && transition.ListenForTileResolverComplete(parent, this)
    if (!waits) this.finish(parent)
  }

  override OnOtherTileResolversComplete(tile: Tile): void {
    this.finish(tile)
  }

  private findParent(id: unknown): Tile | null {
    let tile = id ? this.tile.parentTile : null
    while (tile && tile.elementId !== id) tile = tile.parentTile
    return tile
  }

  private finish(parent: Tile | null): void {
    try {
      if (parent) this.CopyFromParent(parent)
    } catch (error) {
      console.log(error)
    }
    this.callback()
  }

  private CopyFromParent(parent: Tile): void {
    resolverProcessExpressions(parent.data, this.getValue('dataNeeded') as ExpressionMap, this)
  }
}
