import { app } from '../core/app.ts'
import { type DataRecord, isRecord } from '../core/data.ts'
import { ResolverDataController } from '../core/resolver_data_controller.ts'
import type { Tile } from '../core/tilex/index.ts'

/** What a refresh button drops from the cache and shows again. */
interface ClearCacheData extends DataRecord {
  /**
   * Without one, all answers go. In a map, the empty text stands for all answers of the method, any other text names
   * the setting that holds the key of the one to drop.
   */
  methods?: string | Record<string, string>
  /** Shows that it is done, in place of a screen. */
  debug?: boolean
  target?: string
  targetLayout?: string
  contextUpdate?: DataRecord
}

/** Throws away cached answers of the web API, then shows a screen again, so that its data is fetched anew. */
export function ClearPAPICache(tile: Tile, data: ClearCacheData): void {
  const { methods, debug, target = 'content', targetLayout, contextUpdate } = data
  const { controller } = app
  const papi = controller.getPapi()
  if (isRecord(methods)) {
    const settings = new ResolverDataController(data, tile.data, controller)
    for (const [method, keyName] of Object.entries(methods)) papi?.flush(method, settings.getValue(keyName))
  } else {
    papi?.flush(methods)
  }

  if (debug) {
    tile.data['text'] = 'Cache Flushed.'
    tile.renderer?.RenderHTML(tile)
  } else if (targetLayout && (targetLayout !== '@curr' || controller.isRefreshable)) {
    controller.transition(target, targetLayout, contextUpdate, true)
  }
}
