/*
 * Sizes a picture from its proportions, or from the login logo's width, and places it with
 * margins. The image element is kept between drawings, so each drawing only adjusts it.
 */
import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { keptElement } from './kept_element.ts'
import { LOGO_ASPECT, logoWidthOf } from './login_parts.ts'

interface ImageData {
  /** A path; no name is resolved. */
  imgsrc?: string
  /**
   * Only the ratio to imgHeight counts, not the pixels.
   */
  imgWidth?: number
  imgHeight?: number
  /**
   * Takes its size from the logo rules; imgWidth and imgHeight are then ignored.
   */
  logo?: boolean
  verticalAlign?: string
  bottomdivider?: string
  styleClass?: string
}

/** px, both sides together. */
const MARGINS = 6

/** A picture file, fitted into the tile. */
export class Img_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const data = tile.data as ImageData
    const img = keptElement(tile, 'imgElem', 'img')
    const tileWidth = tile.width ?? 0
    const tileHeight = tile.ContentHeight() ?? 0
    const { width, height } = sizeFor(tile, tileWidth, tileHeight)
    const atBottom = data.verticalAlign === 'bottom'
    // Logos stand a little above the divider.
    const heightWithGap = atBottom && data.bottomdivider ? Math.floor(height * 1.135) : height
    // At the bottom the gap is taken off as well: a height of 100 fills 113, so in 200 px the top
    // is 87.
    const top = atBottom ? tileHeight - heightWithGap : (tileHeight - height) / 2
    Object.assign(img.style, {
      width: `${width}px`,
      height: `${height}px`,
      marginTop: `${top}px`,
      marginLeft: `${(tileWidth - width) / 2}px`,
      marginBottom: heightWithGap > height ? `${heightWithGap - height}px` : '',
    })
    // An unchanged path is not set again, as that would make the browser load the picture anew.
    if (data.imgsrc && img.getAttribute('src') !== data.imgsrc) img.src = data.imgsrc
    if (data.styleClass) img.className = data.styleClass
  }
}

function sizeFor(tile: Tile, tileWidth: number, tileHeight: number): { width: number; height: number } {
  const data = tile.data as ImageData
  if (data.logo) {
    const width = logoWidthOf(tile)
    return { width, height: Math.floor(width / LOGO_ASPECT) }
  }
  // Without both sizes the division gives NaN, and the picture counts as square.
  const aspect = Number(data.imgWidth) / Number(data.imgHeight) || 1
  // The side that runs out first decides: 3:1 in a 2:1 tile is bound by the width, a square by the
  // height.
  if (aspect > tileWidth / tileHeight) return { width: tileWidth - MARGINS, height: (tileWidth - MARGINS) / aspect }
  return { width: Math.floor(aspect * (tileHeight - MARGINS)), height: tileHeight - MARGINS }
}
