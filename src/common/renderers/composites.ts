import type { DataRecord } from '../../core/data.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { scaleNumber } from '../render_helper/numbers.ts'
import { SimpleComposite_Renderer } from './simple_composite.ts'

/** Lists with an entry for a gain and one for a loss, and the keys that the composite reads the chosen entries from. */
const choices = { colors: 'color', images: 'image' } as const

/** With its sign. A large fall is shortened like a large rise. */
const describeChange = (value: number) =>
  value ? `${value > 0 ? '+' : '-'}${scaleNumber(Math.abs(value), 10_000, 1)}` : '--'

/**
 * Marks the change that the tile's value stands for by a colour and an arrow, and gives the composite its text as
 * `change`.
 */
export class DeltaValueInfographic_Renderer extends SimpleComposite_Renderer {
  /** What the layout gives, which is for no change. */
  private unchanged: DataRecord | undefined

  override RenderHTML(tile: Tile): void {
    const { data } = tile
    this.unchanged ??= { color: data['color'] ?? null, image: data['image'] ?? null }
    const value = Number(data['value'])
    const index = value > 0 ? 0 : value < 0 ? 1 : -1
    data['change'] = describeChange(value)
    for (const [list, key] of Object.entries(choices)) {
      const entries = data[list]
      // Written each time: the composite never sees a key that comes later.
      if (Array.isArray(entries) && entries.length > 1) data[key] = entries[index] ?? this.unchanged[key]
    }
    super.RenderHTML(tile)
  }
}

/** For lists whose items can only name a renderer. */
export class NewsItem_Renderer extends SimpleComposite_Renderer {
  override RenderHTML(tile: Tile): void {
    tile.data['compositeId'] = 'NewsComponent'
    super.RenderHTML(tile)
  }
}
