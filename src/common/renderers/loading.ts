import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { keptElement } from './kept_element.ts'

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
    const { element, parentTile } = tile
    const { imageWidth = 128, imageHeight = 128, imgsrc, styleClass = '' } = tile.data as LoadingData
    if (imgsrc && element) element.style.background = `url(${JSON.stringify(imgsrc)}) center / cover`

    const spinner = keptElement(tile, 'loadingDiv', 'div')
    // The content area is lower than the layout was made for.
    const excess = parentTile?.elementId === 'maincontent' ? (tile.height ?? 0) - (parentTile.height ?? 0) : 0
    // A tile as high as its content is a little higher than the spinner.
    const room = tile.ContentHeight() ?? 1.5 * imageHeight
    const marginBlock = `${(room - imageHeight - excess) / 2}px`
    spinner.className = styleClass
    Object.assign(spinner.style, {
      width: `${imageWidth}px`,
      height: `${imageHeight}px`,
      marginBlock,
      marginLeft: `${((tile.width ?? 0) - imageWidth) / 2}px`,
    })
  }
}
