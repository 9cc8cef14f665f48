import { app } from '../../core/app.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** A page or a menu waits no longer for the purchase host, ms. */
const PATIENCE = 2000

/**
 * Has the callback wait for some work, but not for long.
 *
 * @returns is called when the work is done, and tells whether the callback has waited for that
 */
export function inTime(callback: () => void): () => boolean {
  let isWaiting = true
  const goOn = () => {
    if (!isWaiting) return false
    isWaiting = false
    clearTimeout(timer)
    callback()
    return true
  }
  const timer = setTimeout(goOn, PATIENCE)
  return goOn
}

/** The same for what a tile shows. What comes later is drawn into the page. */
export function drawInTime(tile: Tile, callback: () => void): () => void {
  const goOn = inTime(callback)
  return () => {
    if (goOn() || tile.destroyed) return
    app.controller.redrawTiles([tile])
    tile.placeAround()
  }
}
