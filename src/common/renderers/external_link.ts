import { TouchHandler } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { systemBrowser } from '../../platform/system_browser.ts'

/** Opens the tile's link in the system browser. The tap stays unhandled, so that a list around the tile hears it too. */
export class ExternalLink_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile): void {
    const { link } = tile.data
    if (typeof link === 'string' && link) systemBrowser.open(link)
  }
}

/** The same on a list of links. */
export class ListdataExternalLink_TouchHandler extends ExternalLink_TouchHandler {}
