/*
 * Draws a screen's header as one block: a background that may depend on the context, with icon and
 * title at its lower edge. The text is rendered first, because its final width and font size
 * decide how large the icon is and where both stand. The block is kept in the tile's cache, so
 * that the next rendering can replace it.
 */
import { app } from '../../core/app.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import {
  canvasScanlightHeight,
  fontEmToPx,
  getFinaCalcHt,
  getFinaCalcWd,
  getFinalFontPx,
  getRequestedFontEmSize,
  renderSingleLineTextDiv,
  styleSizeString,
} from '../render_helper.ts'

interface TitleData {
  title?: string
  icon?: string
  background?: string
  /** Values of the context item to the background for each. */
  contextItem?: string
  contextBackground?: Record<string, string | null>
}

/** Between icon and text, px. */
const GAP = 10

/** The icon's share of the text's font size. */
const ICON_SIZE = 0.9

/** The header of a screen: a picture with an icon and the title at its foot. */
export class ContentTitle_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['title']

  override RenderHTML(tile: Tile): void {
    const previous = tile.cache['titleDiv'] as HTMLElement | undefined
    previous?.remove()
    // Leaves room below the block for the scanlight.
    const height = (tile.ContentHeight() ?? 0) - canvasScanlightHeight()
    const titleDiv = this.createDivWithBackground(backgroundName(tile), tile.width ?? 0, height)
    titleDiv.append(...createTitle(tile))
    tile.element?.append(titleDiv)
    tile.cache['titleDiv'] = titleDiv
  }

  protected createDivWithBackground(imageName: string | undefined, width: number, height: number): HTMLElement {
    const div = document.createElement('div')
    const size = { width: styleSizeString(width, 'px'), height: styleSizeString(height, 'px') }
    Object.assign(div.style, { position: 'relative', marginBottom: '0px', ...size })
    if (imageName) {
      const path = app.controller.imageResolver.bgResolve(imageName)
      // `JSON.stringify` puts the path in quotes, so that spaces or brackets in it don't break the
      // `url()`.
      div.style.background = `url(${JSON.stringify(path)}) bottom / cover no-repeat`
    }
    return div
  }
}

function backgroundName(tile: Tile): string | undefined {
  const { background, contextItem = '', contextBackground } = tile.data as TitleData
  // The context value is turned into a key. A value without an entry, or with null for one, leads
  // to the general background.
  return contextBackground?.[String(app.controller.context[contextItem])] ?? background
}

/** Icon and text, centred together. Without an icon its room stays free. */
function createTitle(tile: Tile): HTMLElement[] {
  const { title, icon } = tile.data as TitleData
  const tileWidth = tile.width ?? 0
  const fontEm = getRequestedFontEmSize(tile, 4)
  // The room for the text is reckoned with the requested font size: at 40 px and a tile of 360 px,
  // 360 - 36 - 10 = 314 px remain.
  const maxWidth = icon ? tileWidth - Math.floor(ICON_SIZE * fontEmToPx(fontEm)) - GAP : tileWidth
  const text = renderSingleLineTextDiv(title, { width: maxWidth, styleClass: 'font1 title-shadow', fontEm })
  const width = getFinaCalcWd(text) ?? 0
  // From here on the font size that the text really got counts, so the icon keeps its proportion
  // to it.
  const iconSize = Math.floor(ICON_SIZE * (getFinalFontPx(text) ?? 0))
  // With a tile of 360 px, a text of 200 px and an icon of 36 px, the icon starts at (360 - 200 -
  // 36 - 10) / 2 = 57 px and the text at 103 px. It ends at 303 px, which leaves 57 px on the
  // right too.
  const left = Math.floor((tileWidth - width - iconSize - GAP) / 2)
  const textLeft = left + iconSize + GAP
  Object.assign(text.style, { position: 'absolute', width: `${width}px`, left: `${textLeft}px`, bottom: '0px' })
  if (!icon) return [text]

  const picture = document.createElement('img')
  picture.className = 'title-icon'
  picture.src = app.controller.imageResolver.iconResolve(icon) ?? ''
  // The bottom distance centres the icon on the text's height: 48 px of text and 36 px of icon
  // give 6 px.
  Object.assign(picture.style, {
    position: 'absolute',
    width: `${iconSize}px`,
    height: `${iconSize}px`,
    left: `${left}px`,
    bottom: `${Math.floor(((getFinaCalcHt(text) ?? 0) - iconSize) / 2)}px`,
  })
  return [picture, text]
}
