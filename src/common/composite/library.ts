/*
 * Holds the composite definitions and the palette that the app shares, and fills both from two
 * JSON files in the applet's folder. The loads run side by side, and the callback waits for both.
 */
import { AppConfig } from '../../config.ts'
import { SyncObject } from '../../core/syncObject.ts'
import { request } from '../../platform/http.ts'
import { StylePalette } from '../infographic_tools.ts'
import type { CompositeDefinition, PaletteFile } from './definitions.ts'

/** By name. */
export const definitions = new Map<string, CompositeDefinition>()

export const palette = new StylePalette()

/** Loads the applet's composites and their palette, then calls back, also after a failure. */
export function initComposite(callback: () => void): void {
  const { imagePath } = AppConfig
  // An empty image path adds no folder, which avoids a double slash.
  const folder = `downloaded/js/compositelayouts/${imagePath ? `${imagePath}/` : ''}`
  const sync = new SyncObject(callback)
  loadFile(`${folder}composites.json`, 'composites', sync.addCallback(), (file) => {
    // Of two definitions with the same name, the later one stays.
    for (const definition of file as CompositeDefinition[]) definitions.set(definition.name, definition)
    console.log('Composite Infographics loaded.')
  })
  loadFile(`${folder}palette.json`, 'palette', sync.addCallback(), (file) => {
    palette.loadStyles(file as PaletteFile)
    console.log('Composite Palette loaded.')
  })
  sync.wait()
}

/** Without its composites the app still starts, so a failure is only logged. */
function loadFile(url: string, what: string, done: () => void, take: (file: unknown) => void): void {
  request({ url }, (failure, answer) => {
    try {
      if (failure) throw new Error(`${failure.status} ${failure.error}`)
      take(typeof answer === 'string' ? JSON.parse(answer) : answer)
    } catch (error) {
      console.log(`failed to load ${what} ${error}`)
    }
    // Outside the try, so that a failed request or unreadable JSON also counts as finished;
    // otherwise the callback would never come.
    done()
  })
}
