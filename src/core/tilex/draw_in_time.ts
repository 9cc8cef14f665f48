import { app } from '../app.ts'
import { inTime } from '../syncObject.ts'
import type { Tile } from './tile.ts'
import { TileTransitionController } from './transition_controller.ts'

/** How long a page waits for an ornament of what it shows, ms. */
const PATIENCE = 2000

/** Has the callback wait for a part of what a tile shows, but not for long. What comes later is drawn into the page. */
export function drawInTime(tile: Tile, callback: () => void): () => void {
  const goOn = inTime(callback, PATIENCE)
  return () => {
    if (!goOn()) drawIn(tile)
  }
}

/** Shows data that has come late. A page that is still being built will be drawn as a whole. */
export function drawIn(tile: Tile): void {
  if (tile.destroyed) return
  const { controller } = app
  if (tile.elementDef) {
    const draw = () => {
      if (tile.destroyed || !tile.element) return
      controller.DoRender(tile)
      tile.placeAround()
    }
    new TileTransitionController(draw).Refill(tile)
  } else {
    tile.Renew()
    controller.redrawTiles([tile])
    tile.placeAround()
  }
}
