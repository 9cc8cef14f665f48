/*
 * Opens a panel about an icon that is tapped in a tile, and closes it again. A tap is told apart
 * by the data registered for the touched element: a close action, or an icon's record with its
 * pop-up data. The panel is built from top to bottom with a running y in px, and each part starts
 * where the one before it ended. The header has to be drawn first, because it leaves the font
 * sizes and the height kept for the close text in the tile's cache, where the rest of the layout
 * picks them up.
 */
import {
  createCanvasScanline,
  createScanlineDiv,
  createTextDiv,
  formatNumber,
  getFinaCalcHt,
  getRequestedFontEmSize,
  RenderImgElementWithLoadingAnim,
  toggleClasses,
} from '../../common/render_helper.ts'
import { Panel_Handler } from '../../common/renderers/panel.ts'
import { app } from '../../core/app.ts'
import { type ControlStyle, largestPanel } from '../../core/controls.ts'
import type { TouchResult } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import type { IconTouch, PopUpData } from './icon_grid.ts'

/** What a screen says of the pop-up of a tile. */
interface PopUpTileData {
  styleClass?: string
  nameStyleClass?: string
  descriptionStyleClass?: string
  closeStyleClass?: string
  /** Token strings. */
  popUpHeaderSubText?: string
  popUpCancelText?: string
  buttonStopPropagation?: boolean
}

/**
 * Written by RenderHeader and read by open. The fields are optional because nothing is in the
 * cache before the first header is drawn.
 */
interface PopUpCache {
  /** Font sizes in em, and px of the close text's room. */
  headerFontEm?: number
  bodyFontEm?: number
  buttonHeight?: number
}

const DEFAULT_STYLE: ControlStyle = { background: '#094c5f', border: '1px solid #222222', borderRadius: '20px' }
const HEADER_CLASSES = 'font3 colorw2'
const BODY_CLASSES = 'font1 colorw4'
/** Screens wider than this get a panel of a fixed shape, px. */
const NARROW_SCREEN = 300
/** px */
const HEADER_TOP = 30
const HEADER_INDENT = 10
const RULE_HEIGHT = 10
const RULE_INDENT = 20

const dataOf = (tile: Tile) => tile.data as PopUpTileData
const cacheOf = (tile: Tile) => tile.cache as PopUpCache

/** Tells of the icon that is tapped in an icon grid. */
export class Pop_Up_Handler extends Panel_Handler {
  /**
   * While a panel is open, a tap on another icon has no effect, and a touch without data matches
   * neither branch. The result is returned at once, before the feedback has ended, and depends on
   * the tile's data alone, not on what was touched.
   */
  override OnTap(tile: Tile, _offX: number, _offY: number, { touchElement }: TouchController): TouchResult {
    const touched = tile.GetTouchElementData(touchElement) as IconTouch | { action: 'close' } | null
    if (touched && 'action' in touched) {
      this.ShowUIFeedback(tile, touchElement).then(() => this.OnCancel(tile))
    } else if (touched && !this.panelOf(tile)) {
      this.ShowUIFeedback(tile, touchElement).then(() => {
        // Another icon may have been quicker, and the page may have gone.
        if (!this.panelOf(tile) && !tile.destroyed) this.open(tile, touched.popUpData)
      })
    }
    return !!dataOf(tile).buttonStopPropagation
  }

  private open(tile: Tile, popUpData: PopUpData): void {
    const {
      styleClass,
      nameStyleClass = HEADER_CLASSES,
      descriptionStyleClass = BODY_CLASSES,
      closeStyleClass = HEADER_CLASSES,
      popUpCancelText = '::button_label_close',
    } = dataOf(tile)
    // Fetched before the header is drawn, but read after it: RenderHeader writes to the same
    // object.
    const cache = cacheOf(tile)
    const popUp = this.createPanel(tile, DEFAULT_STYLE)
    if (tile.element) toggleClasses(tile.element, styleClass, true)
    const { curWidth } = app.controller
    // The second argument is half the screen's width, but at least 300: a width of 1000 gives 500,
    // one of 400 gives 300 and not 200.
    const { width: largestWidth, height } = largestPanel(NARROW_SCREEN, Math.max(NARROW_SCREEN, curWidth / 2))
    const width = Math.floor(largestWidth)
    Object.assign(popUp.style, { width: `${width}px`, paddingTop: '20px' })

    let y = this.RenderHeader(tile, width, popUpData, nameStyleClass, descriptionStyleClass)
    // These are copies, so they must be taken after RenderHeader has set them.
    const { buttonHeight = 0, headerFontEm, bodyFontEm } = cache
    // What the description may take up once the close text and one rule have their share: with
    // height 500, y 200 and buttonHeight 36 it is 500 - 200 - 36 - 10 = 254.
    const room = height - y - buttonHeight - RULE_HEIGHT
    const description = { text: popUpData.description, fontEm: bodyFontEm, styleClass: descriptionStyleClass }
    const used = this.addDescription(tile, description, width - 49, 25, y, room)

    y += used + RULE_HEIGHT
    this.addRule(tile, 2, width, y)
    y += RULE_HEIGHT
    const closeText = textResolve(popUpCancelText)
    const close = createTextDiv(closeText, null, width, 'center', 0, y + 3, null, 0, headerFontEm, closeStyleClass)
    close.id = `${tile.elementId}_CloseButton`
    popUp.append(close)
    // This record is what sends a later tap on the text into the closing branch of OnTap.
    tile.RegisterTouchElementData(close, { action: 'close' })
    // The height comes last, since it depends on the description's height and on the measured
    // height of the close text.
    popUp.style.height = `${y + (getFinaCalcHt(close) ?? 0)}px`

    this.showPanel(tile, popUp)
  }

  /** Fills the top of the pop-up: the picture, below it the name and the line with the number. Returns where it ends. */
  RenderHeader(
    tile: Tile,
    controlWidth: number,
    popUpData: PopUpData,
    nameStyleClass: string,
    headerTextStyleClass: string,
  ): number {
    const cache = cacheOf(tile)
    cache.headerFontEm = getRequestedFontEmSize(tile, 1.8, 'header')
    cache.bodyFontEm = getRequestedFontEmSize(tile, 1.5, 'body')
    // Adds a centred text with 10 px free on both sides, so a panel of 300 leaves 280 for it, and
    // returns its height for the running y.
    const addText = (text: string, top: number, fontEm: number, styleClass: string) => {
      const width = controlWidth - 2 * HEADER_INDENT
      const div = createTextDiv(text, null, width, 'center', 0, top, HEADER_INDENT, null, fontEm, styleClass)
      div.style.textWrap = 'balance'
      this.panelOf(tile)?.append(div)
      return getFinaCalcHt(div) ?? 0
    }
    // About a quarter of the panel: a width of 300 gives 72.
    const size = Math.floor((controlWidth - 10) / 4)
    const icon = this.RenderIcon(popUpData, true, size, size)
    let y = HEADER_TOP + (icon ? size : 0)
    const nameHeight = addText(popUpData.name ?? '', y, cache.headerFontEm, nameStyleClass)
    // The close text uses the header's font size too, so the name's height serves as its measure:
    // 24 px keeps 36 px free. A name that wraps keeps more.
    cache.buttonHeight = 1.5 * nameHeight
    y += nameHeight

    const label = dataOf(tile).popUpHeaderSubText ?? popUpData.headerSubText
    const { headerNumber = 0 } = popUpData
    // A number that is missing, zero or negative shows as the text for none.
    const number = headerNumber > 0 ? formatNumber(headerNumber) : textResolve('::text_none')
    const lineHeight = label ? addText(`${textResolve(label)} ${number}`, y, cache.bodyFontEm, headerTextStyleClass) : 0
    // Without a label there is no line for the number either, just a gap of 10 px.
    y += label ? lineHeight + 5 : 10

    // With a picture of 72, a name of 24 and a line of 20, top is 30 + (44 - 72) / 2 = 16. Where
    // both texts together are taller than the picture, it stays at 30.
    if (icon) {
      // Beside a short text the picture moves up; a long one must not push it into the name.
      const top = HEADER_TOP + Math.min(0, (nameHeight + lineHeight - size) / 2)
      Object.assign(icon.style, { position: 'absolute', top: `${top}px`, left: `${(controlWidth - size) / 2}px` })
      this.panelOf(tile)?.append(icon)
      y = Math.max(y, size + 15)
    }
    this.addRule(tile, 1, controlWidth, y)
    return y + RULE_HEIGHT
  }

  /** Null for a record without a picture. */
  RenderIcon({ icon }: PopUpData, bLit: boolean, iconWidth: number, iconHeight: number): HTMLElement | null {
    if (!icon) return null
    const element = document.createElement('div')
    const styleClass = bLit ? null : 'unownedMedal'
    RenderImgElementWithLoadingAnim(element, { image: icon }, iconWidth, iconHeight, styleClass, null, 'ach_load_icon')
    return element
  }

  /**
   * The index keeps the ids of the panel's two rules apart: 1 is below the header, 2 above the
   * close text. The drawing call gets no element, just the id, so the div is put into the panel
   * first.
   */
  private addRule(tile: Tile, index: number, width: number, top: number): void {
    const id = `${tile.elementId}_detail_linecanvas${index}`
    this.panelOf(tile)?.append(createScanlineDiv(id, width, top, null, 0))
    createCanvasScanline(id, RULE_INDENT, width - 2 * RULE_INDENT, 'blue flat')
  }
}
