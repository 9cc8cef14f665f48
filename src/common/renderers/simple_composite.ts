import { app } from '../../core/app.ts'
import { hasMembers } from '../../core/data.ts'
import { transform } from '../../core/data_transform.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import * as logging from '../../core/logging.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { Composite } from '../composite/composite.ts'
import { CompositeDataSource, getComposite } from '../composite_renderer.ts'

/** Follows what the components of a renderer's composite report. */
export interface CompositeController {
  /** The composite has been created; what it has reported until then is over. */
  configure(composite: Composite, tile: Tile): void
}

/** Draws the composite that the tile's data names, from that data and the global context. */
export class SimpleComposite_Renderer extends TileRenderer {
  protected composite: Composite | undefined
  private dataSource: CompositeDataSource | undefined

  override RenderHTML(tile: Tile): void {
    this.ConfigureComposite(tile)
  }

  /** Makes the composite, or gives it the tile's new data, and lets it build up. */
  protected ConfigureComposite(tile: Tile, controller?: CompositeController): void {
    this.applyTransforms(tile)
    if (this.composite && this.dataSource) {
      this.composite.updateCompositeData(this.dataSource, (hasChanged) => {
        if (hasChanged) this.composite?.requestAnimation()
      })
    } else {
      this.createComposite(tile, controller).requestAnimation()
    }
  }

  private createComposite(tile: Tile, controller?: CompositeController): Composite {
    const { data, cache, width } = tile
    // Resolvers may find the components' values only at a later update, when the data source takes no new key.
    data['components'] ??= {}
    const composite = getComposite(String(data['compositeId']), logging)
    const dataSource = new CompositeDataSource(data, {
      data,
      get context() {
        return app.controller.context
      },
    })
    this.composite = composite
    this.dataSource = dataSource

    const height = fitHeight(tile, composite)
    const canvas = cache['compositeCanvas']
    if (canvas instanceof HTMLElement) composite.setElement(canvas)
    else tile.EnsureElement().append(composite.createElement(width, height, data))
    cache['compositeCanvas'] = composite.container
    composite.create(width, height, dataSource, tile)
    controller?.configure(composite, tile)
    return composite
  }

  /**
   * Lets the tile's data take up what its `transforms` make of `sourceData`. Without that they work on the tile's data
   * itself, but not yet at the first drawing.
   */
  private applyTransforms(tile: Tile): void {
    const transforms = this.getValue('transforms')
    if (!transforms) return
    try {
      blendValues(tile.data, transform(transforms, this.getValue('sourceData') ?? this.dataSource))
    } catch (error) {
      console.log((error as Error).stack)
    }
  }

  override OnContextUpdate(tile: Tile): void {
    if (!this.composite || !this.dataSource) return
    this.applyTransforms(tile)
    this.composite.updateCompositeData(this.dataSource, (hasChanged) => {
      if (hasChanged) this.composite?.requestDraw()
    })
  }

  override Destroy(tile: Tile): void {
    delete tile.cache['compositeCanvas']
    this.composite?.destroy()
    this.composite = undefined
    this.dataSource = undefined
  }
}

/** The height that the tile has for its composite. Where the layout leaves it open, the composite gives it. */
function fitHeight(tile: Tile, composite: Composite): number {
  const given = tile.ContentHeight()
  if (given !== null) return given
  const { height } = composite.calcSize(tile.width, null, tile.data)
  tile.height = height
  const dividers = height - (tile.ContentHeight() ?? height)
  tile.height += dividers
  return height
}

/** Writes the values into the data. Records and lists that are there already keep their other members. */
export function blendValues(data: object, values: unknown): void {
  if (!hasMembers(values)) return
  for (const [key, value] of Object.entries(values)) {
    const held = Object.hasOwn(data, key) ? Reflect.get(data, key) : undefined
    if (hasMembers(held)) blendValues(held, value)
    else Reflect.set(data, key, value)
  }
}
