/*
 * Builds a message box from top to bottom and shows it as a control on the mask. The panel starts
 * at the largest size that the screen allows; `rowTop` moves down past title, line, text and
 * button, and once the text is measured the box shrinks to what it needs. The box is shown without
 * a tile, so the back button or a touch on the mask closes it just as a tap on it does.
 */
import { app } from '../app.ts'
import { canvasScanlightHeight, canvasScanlightMargin, createScanlineDiv, drawScanline } from '../decorations.ts'
import { REPLACEMENT_CHARACTER, replaceBulletChar } from '../render/clean_text.ts'
import { styleSizeString } from '../render/fonts.ts'
import { RenderImgToElement } from '../render/picture.ts'
import { renderSingleLineTextDiv } from '../render/single_line.ts'
import { createTextDiv, getFinaCalcHt, renderTextDiv } from '../render/text.ts'
import { createIconButton } from './icon_button.ts'
import {
  applyStyleToElement,
  type ControlStyle,
  CreateControl,
  DestroyControl,
  largestPanel,
  onTap,
  ShowControl,
  WIDE_SCREEN,
} from './mask.ts'

/**
 * Shows a box with a title and a text that scrolls when it is long. A tap anywhere on it closes it.
 *
 * @param icon a picture's address
 */
export function ShowMessageBox(
  title: string,
  msg?: string | null,
  closeButtonText?: string | null,
  icon?: string | null,
  boxStyle?: ControlStyle | null,
): void {
  // The empty style counts as given and keeps `CreateControl` from setting its own border and
  // background, which would mix with `boxStyle`.
  const box = CreateControl({})
  if (!applyStyleToElement(box, boxStyle)) {
    Object.assign(box.style, { background: '#161616', border: '1px solid #222222' })
  }
  box.style.paddingTop = '10px'
  // On a screen of 360 by 640 px this gives 338 by 550 at top 45, as the edge is 360 / 8.
  let { width, height, top } = largestPanel(WIDE_SCREEN, Math.max(400, Math.floor(app.controller.curWidth / 1.6)))

  const iconSize = icon ? Math.min(66, Math.floor((width - 10) / 4)) : 0
  const titleWidth = icon ? width - iconSize - 30 : width
  const titleDiv = renderSingleLineTextDiv(replaceBulletChar(title, REPLACEMENT_CHARACTER, "'"), {
    width: titleWidth,
    styleClass: 'size1 font1 colorAwardName',
    pos: { top: 10, right: icon ? 10 : 0 },
    fontEm: 2,
  })
  const titleHeight = getFinaCalcHt(titleDiv) ?? 0
  const buttonHeight = Math.ceil(1.5 * titleHeight)
  box.append(titleDiv)

  let rowTop = 10 + titleHeight + 5
  const titleLine = createScanlineDiv('_msgbox_linecanvas1', titleWidth, rowTop, null, null, 10)
  box.append(titleLine)
  rowTop += canvasScanlightHeight() + canvasScanlightMargin()
  // A header lower than the icon puts it at 15 px, a higher one centres it. The text starts below
  // both: a header of 60 px beside an icon of 66 px moves it to 76.
  const iconTop = rowTop < iconSize + 10 ? 15 : Math.floor((rowTop - iconSize) / 2)
  rowTop = Math.max(rowTop, iconSize + 10)
  if (icon) box.append(createIcon(icon, iconSize, iconTop))

  const section = createTextDiv(null, null, width - 40, 'left', 20, rowTop, 0)
  section.id = '_msgbox_scrollingsection'
  Object.assign(section.style, { paddingRight: '10px', overflowX: 'hidden', overflowY: 'auto' })
  const text = renderTextDiv(msg, { styleClass: 'font2 color3', fontEm: 1.5, width: width - 40 })
  section.append(text)
  box.append(section)
  // What the text may take at most. If it needs 100 of 400 px, the box loses 300 in height and
  // moves down by 150, so it stays centred; a longer text gets all the room and scrolls.
  const room = height - rowTop - buttonHeight - 10
  const used = Math.min(room, getFinaCalcHt(text) ?? 0)
  section.style.height = styleSizeString(used, 'px')
  height -= room - used
  top += Math.floor((room - used) / 2)
  rowTop += used + 10

  const buttonLine = createScanlineDiv('_msgbox_linecanvas3', width, rowTop, null, 0)
  rowTop += 10
  const closeButton = createIconButton({
    id: '_CloseButton',
    text: closeButtonText ?? '',
    textClass: 'font1 color2',
    fontEm: 1.5,
    width: Math.floor(width / 2),
    height: buttonHeight,
    icon: { img: 'gen_decline' },
  })
  // The button is half as wide as the box, so a quarter on the left centres it.
  closeButton.style.left = styleSizeString(width / 4, 'px')
  closeButton.style.top = styleSizeString(rowTop, 'px')
  box.append(buttonLine, closeButton)

  box.style.width = styleSizeString(width, 'px')
  box.style.height = styleSizeString(height, 'px')
  drawLine(titleLine, 20, titleWidth)
  drawLine(buttonLine, 0, width, 'grey')
  // The listener sits on the whole box, the button included, and a scroll of the text doesn't set
  // it off.
  onTap(box, () => CloseMessageBox(box))
  ShowControl(box, (app.controller.curWidth - width) / 2, top)
}

export function CloseMessageBox(msgBox: HTMLElement): void {
  DestroyControl(msgBox)
}

function createIcon(address: string, size: number, top: number): HTMLElement {
  const block = document.createElement('div')
  Object.assign(block.style, { position: 'absolute', left: '15px', top: styleSizeString(top, 'px') })
  const picture = document.createElement('img')
  RenderImgToElement(picture, { image: address }, size, size)
  block.append(picture)
  return block
}

function drawLine(line: HTMLElement, startx: number, length: number, style?: string): void {
  const canvas = line.querySelector('canvas')
  if (canvas) drawScanline(canvas, startx, length, style)
}
