import { ClosePopup, type PopupState } from '../../core/controls.ts'
import type { Tile } from '../../core/tilex/index.ts'

const ownsPopup = (tile: Tile) => !!(tile.cache['popup'] as PopupState | undefined)

/** Closes the pop-ups around a tapped tile whose data asks for it, the nearest first. */
export function closeParentedPopups(tile: Tile): void {
  if (!tile.data['closePopup']) return
  const owners: Tile[] = []
  for (let at = tile.parentTile ?? tile; at; at = at.parentTile as Tile) if (ownsPopup(at)) owners.push(at)
  for (const owner of owners) ClosePopup(owner)
}
