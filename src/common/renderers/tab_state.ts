import { app } from '../../core/app.ts'
import { type DataRecord, looselyEqual } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** What all tab selectors read: one entry a tab in each list. */
export interface TabData {
  tabs: string[]
  /** What each tab writes into the global context; it is selected while the context holds just that. */
  tabContext: DataRecord[]
  /** With both, a tab also shows its layout in this container. */
  target?: string
  targetLayout?: string[]
}

/** What draws tabs, in whatever form. */
export abstract class TabRenderer extends TileRenderer {
  /** Notes with the tile which tabs are selected: by mistake or by design it may be several, or none. */
  CheckTabStatus(tile: Tile): void {
    const { tabContext } = tile.data as unknown as TabData
    tile.cache['tabStatus'] = tabContext.map(isInContext)
  }
}

/** As noted last. */
export const tabStatusOf = (tile: Tile) => tile.cache['tabStatus'] as boolean[]

/** Whether the context is as the tab would make it. */
export function isInContext(update: DataRecord): boolean {
  const { context } = app.controller
  return Object.entries(update).every(([key, value]) =>
    // What has never been chosen counts as off.
    Object.hasOwn(context, key) ? looselyEqual(context[key], value) : !value,
  )
}
