import { TouchHandler } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { systemBrowser } from '../../platform/system_browser.ts'
import { type Navigation, navigate } from './button.ts'

/**
 * Opens the tile's link in the system browser. While there is none, a tile whose data name a page leads there. The tap
 * stays unhandled, so that a list around the tile hears it too.
 */
export class ExternalLink_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile): void {
    const { link, targetLayout } = tile.data
    if (typeof link === 'string' && link) systemBrowser.open(link)
    else if (targetLayout) navigate(tile.data as Navigation)
  }
}

/** The same on a list of links. */
export class ListdataExternalLink_TouchHandler extends ExternalLink_TouchHandler {}
