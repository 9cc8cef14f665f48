import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { keptElement } from './kept_element.ts'

interface ImageData {
  /** A path; no name is resolved. */
  imgsrc?: string
  imgWidth?: number
  imgHeight?: number
  logo?: boolean
  bigDisplay?: boolean
  verticalAlign?: string
  bottomdivider?: string
  styleClass?: string
}

const LOGO_ASPECT = 1.9
/** px, both sides together. */
const MARGINS = 6

/** A picture file, fitted into the tile. */
export class Img_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const data = tile.data as ImageData
    const img = keptElement(tile, 'imgElem', 'img')
    const tileWidth = tile.width ?? 0
    const tileHeight = tile.ContentHeight() ?? 0
    const { width, height } = sizeFor(data, tileWidth, tileHeight)
    const atBottom = data.verticalAlign === 'bottom'
    // Logos stand a little above the divider.
    const heightWithGap = atBottom && data.bottomdivider ? Math.floor(height * 1.135) : height
    const top = atBottom ? tileHeight - heightWithGap : (tileHeight - height) / 2
    Object.assign(img.style, {
      width: `${width}px`,
      height: `${height}px`,
      marginTop: `${top}px`,
      marginLeft: `${(tileWidth - width) / 2}px`,
      marginBottom: heightWithGap > height ? `${heightWithGap - height}px` : '',
    })
    if (data.imgsrc && img.getAttribute('src') !== data.imgsrc) img.src = data.imgsrc
    if (data.styleClass) img.className = data.styleClass
  }
}

function sizeFor(data: ImageData, tileWidth: number, tileHeight: number): { width: number; height: number } {
  if (data.logo) {
    const width = Math.floor((data.bigDisplay || tileWidth > 500 ? 0.6 : 0.7) * tileWidth)
    return { width, height: Math.floor(width / LOGO_ASPECT) }
  }
  const aspect = Number(data.imgWidth) / Number(data.imgHeight) || 1
  if (aspect > tileWidth / tileHeight) return { width: tileWidth - MARGINS, height: (tileWidth - MARGINS) / aspect }
  return { width: Math.floor(aspect * (tileHeight - MARGINS)), height: tileHeight - MARGINS }
}
