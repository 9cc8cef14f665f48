import { ClosePopup } from '../../core/controls.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** The tiles that own the open pop-ups around a tile, the nearest first. */
function findParentedPopups(tile: Tile): Tile[] {
  const owners: Tile[] = []
  for (let at: Tile | null = tile.parentTile ?? tile; at; at = at.parentTile) if (at.cache['popup']) owners.push(at)
  return owners
}

/** Closes the pop-ups around a tapped tile whose data asks for it, the nearest first. */
export function closeParentedPopups(tile: Tile): void {
  if (tile.data['closePopup']) for (const owner of findParentedPopups(tile)) ClosePopup(owner)
}
