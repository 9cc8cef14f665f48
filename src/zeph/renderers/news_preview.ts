import { type Navigation, navigate } from '../../common/renderers/button.ts'
import { ExternalLink_TouchHandler } from '../../common/renderers/external_link.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** Opens the article on show. Without one the tile leads to the page that its data name. */
export class NewsPreview_TouchHandler extends ExternalLink_TouchHandler {
  override OnTap(tile: Tile): void {
    if (tile.data['link']) super.OnTap(tile)
    else navigate(tile.data as Navigation)
  }
}
