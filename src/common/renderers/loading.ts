import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'

interface LoadingData {
  imageWidth?: number
  imageHeight?: number
  /** A picture that covers the tile behind the spinner. */
  imgsrc?: string
  /** Brings the spinner's look. */
  styleClass?: string
}

/** A spinner in the middle of the tile. */
export class LoadingAnim_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { imageWidth = 128, imageHeight = 128, imgsrc, styleClass } = tile.data as LoadingData
    if (imgsrc && tile.element) {
      tile.element.style.backgroundImage = `url("${imgsrc}")`
      tile.element.style.backgroundSize = 'cover'
    }
    const spinner = (tile.cache['loadingDiv'] as HTMLElement | undefined) ?? document.createElement('div')
    const parent = tile.parentTile
    // The content area is lower than the layout was made for.
    const offset = parent?.elementId === 'maincontent' ? ((tile.height ?? 0) - (parent.height ?? 0)) / 2 : 0
    spinner.className = styleClass ?? ''
    Object.assign(spinner.style, {
      width: `${imageWidth}px`,
      height: `${imageHeight}px`,
      marginTop: `${((tile.ContentHeight() ?? 0) - imageHeight) / 2 - offset}px`,
      marginLeft: `${((tile.width ?? 0) - imageWidth) / 2}px`,
    })
    if (!tile.cache['loadingDiv']) tile.element?.append(spinner)
    tile.cache['loadingDiv'] = spinner
  }
}
