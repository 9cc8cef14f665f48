import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { getFontList } from '../infographic_tools.ts'

/** ms */
const PATIENCE = 200

/** Has the web view load the app's typefaces before a screen needs them. Nothing waits for it. */
export class FontPreloader_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { preloadFonts = [] } = tile.data as { preloadFonts?: string[] }
    const families = [...new Set([...getFontList(), ...preloadFonts])]
    if (tile.cache['preloadsFonts'] || !families.length) return
    tile.cache['preloadsFonts'] = true

    const timer = setTimeout(() => console.log('Font load timed out.'), PATIENCE)
    // Of a typeface in several files, only those are loaded that have the text's letters.
    const loading = families.map((family) => document.fonts.load(`25px ${family}`, family))
    Promise.all(loading).then(
      () => clearTimeout(timer),
      () => {},
    )
  }
}
