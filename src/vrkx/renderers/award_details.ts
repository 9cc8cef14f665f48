import {
  createCanvasScanline,
  createScanlineDiv,
  createTextDiv,
  type DisplayText,
  getFinaCalcHt,
  getRequestedFontEmSize,
  REPLACEMENT_CHARACTER,
  renderSingleLineTextDiv,
  renderTextDiv,
  replaceBulletChar,
  replaceSlashNwithNewline,
  type TextPos,
} from '../../common/render_helper.ts'
import { app } from '../../core/app.ts'
import {
  type ControlStyle,
  CreateControl,
  createIconButton,
  DestroyControl,
  largestPanel,
  ShowControl,
} from '../../core/controls.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import { localize, textResolve } from '../../core/localization.ts'
import { startScrolling, type Tile, type TouchController } from '../../core/tilex/index.ts'
import type { Award } from '../data_resolvers/all_achievements.ts'
import {
  type AwardTouch,
  awardDataOf,
  classOf,
  countOf,
  formatCount,
  getCategory,
  isGuest,
  RenderMedalIcon,
} from './awards.ts'

/** What is registered for the pop-up's button. */
interface ButtonTouch {
  action: 'close'
}

interface DetailsCache {
  /** The open pop-up. */
  achievementDetail?: HTMLElement | undefined
  stopScrolling?: (() => void) | undefined
}

const GREY = '#666666'
const LIGHT_GREY = '#999999'
/** px */
const LINE_GAP = 10
const TEXT_INDENT = 20

const cacheOf = (tile: Tile) => tile.cache as DetailsCache

/** Opens a pop-up on the award that is tapped. */
export class PlayerAchievement_Handler extends TouchHandler {
  private buttonHeight = 0

  override OnTap(tile: Tile, _offX: number, _offY: number, { touchElement }: TouchController): void {
    const touched = tile.GetTouchElementData(touchElement) as AwardTouch | ButtonTouch | null
    if (!touched) return
    if ('action' in touched) this.close(tile)
    else if (!cacheOf(tile).achievementDetail) this.open(tile, touched)
  }

  override OnCancel(tile: Tile): void {
    this.close(tile)
  }

  override Destroy(tile: Tile): void {
    this.close(tile)
  }

  private close(tile: Tile): void {
    const cache = cacheOf(tile)
    cache.stopScrolling?.()
    DestroyControl(cache.achievementDetail)
    cache.achievementDetail = cache.stopScrolling = undefined
  }

  private open(tile: Tile, { sectionIdx, achievementIdx }: AwardTouch): void {
    const { achievements, playerAchievements } = awardDataOf(tile)
    const medal = achievements?.[sectionIdx]?.medals[achievementIdx]
    if (!medal) return
    const isRibbon = medal.category === 'ribbons'
    const ribbonCount = isRibbon ? countOf(playerAchievements?.['ribbons'], medal.id) : undefined
    const numHave = ribbonCount ?? countOf(playerAchievements?.[getCategory()], medal.id) ?? 0

    const controlStyle = this.getValue('controlStyle') as ControlStyle | undefined
    const popup = CreateControl(controlStyle ?? { border: '1px solid #222222', background: '#161616' })
    cacheOf(tile).achievementDetail = popup
    const { curWidth } = app.controller
    const limit = isRibbon ? 400 : 600
    let { width, height, top } = largestPanel(limit, Math.max(limit, Math.floor(curWidth / 2)))
    Object.assign(popup.style, { width: `${width}px`, paddingTop: '10px' })

    let y = isRibbon ? this.RenderRibbon(tile, width, medal, numHave) : this.RenderMedal(tile, width, medal, numHave)
    const room = height - y - this.buttonHeight - 2 * LINE_GAP
    const text = createDescription(tile, medal, width, y)
    popup.append(text)
    const used = Math.min(room, text.offsetHeight)
    text.style.height = `${used}px`
    height -= room - used
    top += Math.floor((room - used) / 2)
    y += used + LINE_GAP
    this.addLine(tile, 3, width, 'grey', { top: y })
    popup.append(createCloseButton(tile, width, this.buttonHeight, y + LINE_GAP))
    popup.style.height = `${height}px`

    ShowControl(popup, Math.floor((curWidth - width) / 2), top, tile)
    if (text.scrollHeight <= text.clientHeight) return
    text.classList.add('thinvscroll')
    cacheOf(tile).stopScrolling = startScrolling(text)
  }

  /** Fills the top of the pop-up: the picture on the left, beside it name and count. Returns where the text begins. */
  RenderMedal(tile: Tile, controlWidth: number, medal: Award, numHave: number): number {
    const popup = cacheOf(tile).achievementDetail
    const size = Math.floor((controlWidth - 10) / 4)
    const width = 3 * size - TEXT_INDENT
    const fontEm = getRequestedFontEmSize(tile, 1, 'body')
    let y = 10
    addIcon(popup, medal, numHave, size, size, { top: y, left: 0 })
    y += this.addName(tile, medal, numHave, { width, pos: { top: y, right: 10 } })
    this.addLine(tile, 1, width, null, { top: y, right: 10 }, Math.floor((3 * (controlWidth - 10)) / 4))
    y += LINE_GAP

    const addText = (text: DisplayText, color: string, align: 'left' | 'right', styleClass: string) => {
      const div = createTextDiv(text, color, width, align, TEXT_INDENT, y, null, 0, fontEm, styleClass)
      popup?.append(div)
      return getFinaCalcHt(div) ?? 0
    }
    y += addText(localize(medal.sectionName) || ' ', GREY, 'left', 'font1 color3')
    const [label, value] = awardedText(medal, numHave)
    addText(value, LIGHT_GREY, 'right', 'font1 color2')
    y += addText(label, GREY, 'left', 'font1 color3') + 5
    y = Math.max(y, size + 15)
    this.addLine(tile, 2, controlWidth, 'grey', { top: y })
    return y + LINE_GAP
  }

  /** The same for a ribbon, which is too wide to stand beside a text. */
  RenderRibbon(tile: Tile, controlWidth: number, medal: Award, numHave: number): number {
    const popup = cacheOf(tile).achievementDetail
    const ribbonWidth = Math.floor((controlWidth - 20) / 2)
    const ribbonHeight = Math.floor(ribbonWidth / 3)
    const width = controlWidth - 20
    const fontEm = getRequestedFontEmSize(tile, 1, 'body')
    let y = 10
    y += this.addName(tile, medal, numHave, { width, pos: { top: y, left: 0 } })
    this.addLine(tile, 1, width, null, { top: y, left: 5 })
    y += 15

    const left = 10 + Math.floor((controlWidth - ribbonWidth) / 2)
    const pictureWidth = Math.floor(0.8 * ribbonWidth)
    const pictureHeight = Math.floor(0.8 * ribbonHeight)
    if (addIcon(popup, medal, 0, pictureWidth, pictureHeight, { top: y, left })) y += ribbonHeight

    const section = isGuest() ? { align: 'center', indent: 0 } : { align: 'left', indent: TEXT_INDENT }
    const addText = (text: DisplayText, align: string, indent: number, left: number | null, right: number | null) => {
      const div = createTextDiv(text, GREY, width, align, indent, y, left, right, fontEm, 'font1 color3')
      popup?.append(div)
      return getFinaCalcHt(div) ?? 0
    }
    y += addText(localize(medal.sectionName) || ' ', section.align, section.indent, 0, null)
    y += addText(awardedText(medal, numHave).join(' '), 'left', 0, null, 0) + 5
    y = Math.max(y, ribbonHeight + 15)
    this.addLine(tile, 2, controlWidth, 'grey', { top: y })
    return y + LINE_GAP
  }

  /** The result is the name's height, px; the close button's goes by it. */
  private addName(tile: Tile, medal: Award, numHave: number, { width, pos }: { width: number; pos: TextPos }): number {
    const name = replaceBulletChar(classOf(medal, numHave)?.name ?? medal.name, REPLACEMENT_CHARACTER, "'")
    const fontEm = getRequestedFontEmSize(tile, 1.5, 'header')
    const line = renderSingleLineTextDiv(name, { width, pos, fontEm, styleClass: 'size1 font1 colorAwardName' })
    cacheOf(tile).achievementDetail?.append(line)
    const height = getFinaCalcHt(line) ?? 0
    this.buttonHeight = Math.floor(1.5 * height)
    return height
  }

  private addLine(tile: Tile, index: number, width: number, style: string | null, pos: TextPos, length = width): void {
    const id = `${tile.elementId}_detail_linecanvas${index}`
    cacheOf(tile).achievementDetail?.append(createScanlineDiv(id, width, pos.top, null, pos.left, pos.right))
    createCanvasScanline(id, 0, length, style)
  }
}

function addIcon(
  popup: HTMLElement | undefined,
  medal: Award,
  count: number,
  width: number,
  height: number,
  pos: { top: number; left: number },
) {
  const icon = RenderMedalIcon(medal, false, true, count, width, height, Math.floor(width / 2))
  if (!icon) return false
  Object.assign(icon.style, { position: 'absolute', top: `${pos.top}px`, left: `${pos.left}px` })
  popup?.append(icon)
  return true
}

/** What stands before the count, and the count; blanks for somebody who isn't signed in. */
function awardedText(medal: Award, numHave: number): [label: string, value: string] {
  if (isGuest()) return [' ', ' ']
  const label = textResolve(medal.options ? '::label_class_awarded' : '::label_number_awarded')
  return [label, numHave > 0 ? formatCount(medal, numHave) : textResolve('::text_none')]
}

function createDescription(tile: Tile, { description }: Award, popupWidth: number, top: number): HTMLElement {
  const width = popupWidth - 40
  const panel = createTextDiv(null, GREY, width, 'left', TEXT_INDENT, top, 0)
  panel.id = `${tile.elementId}_detail_scrollingsection`
  Object.assign(panel.style, { paddingRight: '10px', overflowX: 'hidden', overflowY: 'auto' })
  if (description) {
    const text = `${replaceSlashNwithNewline(replaceBulletChar(description, REPLACEMENT_CHARACTER, '-'))}\n\n`
    const fontEm = getRequestedFontEmSize(tile, 1.5, 'body')
    panel.append(renderTextDiv(text, { width, styleClass: 'font1 color3', fontEm }))
  }
  return panel
}

function createCloseButton(tile: Tile, popupWidth: number, height: number, top: number): HTMLElement {
  const button = createIconButton({
    id: `${tile.elementId}_CloseButton`,
    text: textResolve('::button_label_close'),
    textClass: 'font1',
    fontEm: getRequestedFontEmSize(tile, 2),
    width: Math.floor(popupWidth / 2),
    height,
    icon: { img: 'gen_decline' },
  })
  Object.assign(button.style, { left: `${Math.floor(popupWidth / 4)}px`, top: `${top}px`, color: LIGHT_GREY })
  tile.RegisterTouchElementData(button, { action: 'close' } satisfies ButtonTouch)
  return button
}
