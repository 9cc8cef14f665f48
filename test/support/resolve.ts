import { Tile } from '../../src/core/tilex/index.ts'
import type { ResolverSpec, TileData } from '../../src/core/tilex/layout_types.ts'

/** Runs data resolvers for a tile with this data. What they leave in it is there when all of them answer at once. */
export function resolve(spec: ResolverSpec, data: TileData = {}): TileData {
  const tile = new Tile('tile')
  tile.SetData(data)
  tile.SetDataResolver(spec)
  tile.Resolve()
  return data
}
