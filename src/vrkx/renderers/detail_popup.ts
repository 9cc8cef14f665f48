import {
  createCanvasScanline,
  createScanlineDiv,
  getFinaCalcHt,
  getRequestedFontEmSize,
  REPLACEMENT_CHARACTER,
  renderSingleLineTextDiv,
  replaceBulletChar,
  type TextPos,
} from '../../common/render_helper.ts'
import { Panel_Handler } from '../../common/renderers/panel.ts'
import { createIconButton, largestPanel } from '../../core/controls.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'

/** What is registered for the pop-up's button. */
interface ButtonTouch {
  action: 'close'
}

/** What a pop-up tells of an item. */
export interface Details {
  /** From this screen width on, px, the pop-up leaves more of the screen free. */
  wideFrom: number
  /** Its width there, px. */
  wideWidth: number
  /** Fills the top of the pop-up, of this width, and returns where the description begins; both px. */
  renderTop: (width: number) => number
  description: { text: string | undefined; fontEm: number; styleClass: string }
  closeClass: string
}

/** px */
export const LINE_GAP = 10
export const TEXT_INDENT = 20

/**
 * Opens a pop-up on the item that is tapped: on top what it is, then its description and a button that closes it. Tiles
 * have one at a time.
 */
export abstract class DetailPopup_Handler<ItemTouch extends object> extends Panel_Handler {
  private buttonHeight = 0

  /** Nothing for items that have gone since. */
  protected abstract describe(tile: Tile, touched: ItemTouch): Details | undefined

  override OnTap(tile: Tile, _offX: number, _offY: number, { touchElement }: TouchController): void {
    const touched = tile.GetTouchElementData(touchElement) as ItemTouch | ButtonTouch | null
    if (!touched) return
    if ('action' in touched) this.OnCancel(tile)
    else if (!this.panelOf(tile)) this.open(tile, this.describe(tile, touched))
  }

  private open(tile: Tile, details: Details | undefined): void {
    if (!details) return
    const { wideFrom, wideWidth, renderTop, description, closeClass } = details
    const popup = this.createPanel(tile, { border: '1px solid #222222', background: '#161616' })
    const { width, height } = largestPanel(wideFrom, wideWidth)
    Object.assign(popup.style, { width: `${width}px`, paddingTop: '10px' })

    let y = renderTop(width)
    const room = height - y - this.buttonHeight - 2 * LINE_GAP
    const used = this.addDescription(tile, description, width - 40, TEXT_INDENT, y, room)
    y += used + LINE_GAP
    this.addLine(tile, 3, width, 'grey', { top: y })
    popup.append(createCloseButton(tile, closeClass, width, this.buttonHeight, y + LINE_GAP))
    popup.style.height = `${y + LINE_GAP + this.buttonHeight}px`

    this.showPanel(tile, popup)
  }

  protected add(tile: Tile, ...elements: HTMLElement[]): void {
    this.panelOf(tile)?.append(...elements)
  }

  /** Returns the name's height, px; the close button's goes by it. */
  protected addName(tile: Tile, name: string, width: number, pos: TextPos): number {
    const text = replaceBulletChar(name, REPLACEMENT_CHARACTER, "'")
    const fontEm = getRequestedFontEmSize(tile, 1.5, 'header')
    const line = renderSingleLineTextDiv(text, { width, pos, fontEm, styleClass: 'size1 font1 colorAwardName' })
    this.add(tile, line)
    const height = getFinaCalcHt(line) ?? 0
    this.buttonHeight = Math.floor(1.5 * height)
    return height
  }

  /** @param start where the line begins, px from the left edge of the room that it has */
  protected addLine(
    tile: Tile,
    index: number,
    width: number,
    style: string | null,
    pos: TextPos,
    { start = 0, length = width } = {},
  ): void {
    const id = `${tile.elementId}_detail_linecanvas${index}`
    this.add(tile, createScanlineDiv(id, width, pos.top, null, pos.left, pos.right))
    createCanvasScanline(id, start, length, style)
  }
}

function createCloseButton(
  tile: Tile,
  textClass: string,
  popupWidth: number,
  height: number,
  top: number,
): HTMLElement {
  const button = createIconButton({
    id: `${tile.elementId}_CloseButton`,
    text: textResolve('::button_label_close'),
    textClass,
    fontEm: getRequestedFontEmSize(tile, 2),
    width: Math.floor(popupWidth / 2),
    height,
    icon: { img: 'gen_decline' },
  })
  Object.assign(button.style, { left: `${Math.floor(popupWidth / 4)}px`, top: `${top}px` })
  tile.RegisterTouchElementData(button, { action: 'close' } satisfies ButtonTouch)
  return button
}
