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

/** The header of a screen: a picture with an icon and the title at its foot. */
export class ContentTitle_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['title']

  override RenderHTML(tile: Tile): void {
    const { title, icon } = tile.data as TitleData
    const width = tile.width ?? 0
    const height = (tile.ContentHeight() ?? 0) - canvasScanlightHeight()
    const previous = tile.cache['titleDiv'] as HTMLElement | undefined
    previous?.remove()
    const titleDiv = this.createDivWithBackground(this.backgroundName(tile), width, height)
    const row = document.createElement('div')
    Object.assign(row.style, { position: 'absolute', bottom: '0px' })

    const fontEm = getRequestedFontEmSize(tile, 4)
    const textWidth = icon ? width - Math.floor(0.9 * fontEmToPx(fontEm)) - GAP : width
    const text = renderSingleLineTextDiv(title, { width: textWidth, styleClass: 'font1 title-shadow', fontEm })
    const shownWidth = getFinaCalcWd(text) ?? 0
    const iconSize = Math.floor(0.9 * (getFinalFontPx(text) ?? 0))
    const left = Math.floor((width - shownWidth - iconSize - GAP) / 2)
    if (icon) {
      const img = document.createElement('img')
      img.className = 'title-icon'
      img.src = app.controller.imageResolver.iconResolve(icon) ?? ''
      const bottom = Math.floor(((getFinaCalcHt(text) ?? 0) - iconSize) / 2)
      const size = `${iconSize}px`
      const place = { left: `${left}px`, bottom: `${bottom}px` }
      Object.assign(img.style, { position: 'absolute', width: size, height: size, ...place })
      row.append(img)
    }
    const textLeft = `${left + iconSize + GAP}px`
    const textBox = { width: styleSizeString(shownWidth, 'px'), left: textLeft, bottom: '0px' }
    Object.assign(text.style, { position: 'absolute', ...textBox })
    row.append(text)
    titleDiv.append(row)
    tile.element?.append(titleDiv)
    tile.cache['titleDiv'] = titleDiv
  }

  private backgroundName(tile: Tile): string | undefined {
    const { background, contextItem, contextBackground } = tile.data as TitleData
    const value = contextItem ? app.controller.context[contextItem] : undefined
    return (value ? contextBackground?.[String(value)] : undefined) ?? background
  }

  protected createDivWithBackground(imageName: string | undefined, width: number, height: number): HTMLElement {
    const div = document.createElement('div')
    const size = { width: styleSizeString(width, 'px'), height: styleSizeString(height, 'px') }
    Object.assign(div.style, { position: 'relative', marginBottom: '0px', ...size })
    if (imageName) {
      const path = app.controller.imageResolver.bgResolve(imageName)
      Object.assign(div.style, {
        backgroundImage: `url("${CSS.escape(path)}")`,
        backgroundRepeat: 'no-repeat',
        backgroundPosition: 'bottom',
        backgroundSize: 'cover',
      })
    }
    return div
  }
}
