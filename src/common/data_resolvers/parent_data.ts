import { DataResolver } from '../../core/elementBase.ts'
import { type ExpressionMap, resolverProcessExpressions } from '../../core/expression_helper.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** Copies values from the data of an enclosing tile, once that tile's own resolvers are done. */
export class ParentData_Resolver extends DataResolver {
  private callback!: () => void

  override Resolve(callback: () => void): void {
    this.callback = callback
    const parent = this.findParent(this.getValue('parentTileId'))
    const transition = this.dataController.transController
    if (parent && transition?.ListenForTileResolverComplete(parent, this)) return
    this.finish(parent)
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
    } finally {
      this.callback()
    }
  }

  /** All values or none: half a message is worse than the layout's own. */
  private CopyFromParent(parent: Tile): void {
    const dataNeeded = this.getValue('dataNeeded') as ExpressionMap | undefined
    resolverProcessExpressions(parent.data, dataNeeded, this, ({ result }) => {
      throw result
    })
  }
}
