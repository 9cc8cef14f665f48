import { app } from '../../core/app.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** A page or a menu waits no longer for what it can do without, ms. */
const PATIENCE = 2000

/**
 * Has the callback wait for some work, but not for long.
 *
 * @returns is called when the work is done, and tells whether the callback has waited for that
 */
export function inTime(callback: () => void, patience = PATIENCE): () => boolean {
  let isWaiting = true
  const goOn = () => {
    if (!isWaiting) return false
    isWaiting = false
    clearTimeout(timer)
    callback()
    return true
  }
  const timer = setTimeout(goOn, patience)
  return goOn
}

/** The same for what a tile shows. What comes later is drawn into the page. */
export function drawInTime(tile: Tile, callback: () => void, patience?: number): () => void {
  const goOn = inTime(callback, patience)
  return () => {
    if (goOn() || tile.destroyed) return
    app.controller.redrawTiles([tile])
    tile.placeAround()
  }
}

/** What the promise brings, or the other value when that takes long. */
export const resultInTime = <T>(promise: SyncPromise<T>, otherwise: T): SyncPromise<T> =>
  new SyncPromise((accept, reject) => {
    const goOn = inTime(() => accept(otherwise))
    promise.then(accept, reject).finally(goOn)
  })
