import { app } from '../core/app.ts'
import { type DataRecord, isRecord } from '../core/data.ts'
import type { Tile } from '../core/tilex/index.ts'

/** Throws away cached answers of the web API, then shows a screen again, so that its data is fetched anew. */
export function ClearPAPICache(tile: Tile, data: DataRecord): void {
  const { methods, debug, target, targetLayout, contextUpdate } = data
  const papi = app.controller.getPapi()
  if (isRecord(methods)) {
    // Besides the empty text, which means every key, a value names the setting that holds the key.
    for (const [method, keyName] of Object.entries(methods)) {
      papi?.flush(method, keyName ? tile.renderer?.getValue(String(keyName)) : undefined)
    }
  } else papi?.flush(methods as string | undefined)

  if (debug) {
    tile.data['text'] = 'Cache Flushed.'
    tile.renderer?.RenderHTML(tile)
  } else if (targetLayout) {
    app.controller.transition(
      String(target ?? 'content'),
      String(targetLayout),
      contextUpdate as DataRecord | undefined,
      true,
    )
  }
}
