import { app } from '../../core/app.ts'
import { inTime } from '../../core/syncObject.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** Has the callback wait for what a tile shows, but not for long. What comes later is drawn into the page. */
export function drawInTime(tile: Tile, callback: () => void, patience?: number): () => void {
  const goOn = inTime(callback, patience)
  return () => {
    if (goOn() || tile.destroyed) return
    app.controller.redrawTiles([tile])
    tile.placeAround()
  }
}
