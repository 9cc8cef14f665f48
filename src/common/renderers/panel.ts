import { app } from '../../core/app.ts'
import { type ControlStyle, CreateControl, DestroyControl, ShowControl } from '../../core/controls.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import { startScrolling, type Tile } from '../../core/tilex/index.ts'
import { createTextDiv, type DisplayText, renderTextDiv } from '../render_helper.ts'

interface PanelCache {
  /** The open one. */
  panel?: HTMLElement | undefined
  stopScrolling?: (() => void) | undefined
}

interface Description {
  text: DisplayText
  fontEm: number | undefined
  styleClass: string
}

const cacheOf = (tile: Tile) => tile.cache as PanelCache

/** Opens a panel over the screen that tells more of what is tapped. A tile has one at a time. */
export abstract class Panel_Handler extends TouchHandler {
  protected panelOf(tile: Tile): HTMLElement | undefined {
    return cacheOf(tile).panel
  }

  /** @param style unless the screen gives another */
  protected createPanel(tile: Tile, style: ControlStyle): HTMLElement {
    const panel = CreateControl((this.getValue('controlStyle') as ControlStyle | undefined) ?? style)
    cacheOf(tile).panel = panel
    return panel
  }

  /**
   * Adds the text, which scrolls when it needs more than the room that there is; all px. Large letters may leave none
   * of it: an eighth of the screen's height is the least.
   *
   * @returns how much of the room it takes
   */
  protected addDescription(
    tile: Tile,
    { text, ...styling }: Description,
    width: number,
    indent: number,
    top: number,
    room: number,
  ): number {
    const section = createTextDiv(null, null, width, 'left', indent, top, 0)
    section.id = `${tile.elementId}_detail_scrollingsection`
    Object.assign(section.style, { paddingRight: '10px', overflowX: 'hidden', overflowY: 'auto' })
    if (text) section.append(renderTextDiv(text, { width, ...styling }))
    this.panelOf(tile)?.append(section)
    const leastRoom = Math.floor(app.controller.curHeight / 8)
    const height = Math.min(Math.max(room, leastRoom), section.offsetHeight)
    section.style.height = `${height}px`
    if (section.scrollHeight > section.clientHeight) {
      section.classList.add('thinvscroll', 'fadesbelow')
      cacheOf(tile).stopScrolling = startScrolling(section)
    }
    return height
  }

  /** Shows the panel in the middle. Of one that is higher than the screen the foot stays in sight, with the way out. */
  protected showPanel(tile: Tile, panel: HTMLElement): void {
    const { curWidth, curHeight } = app.controller
    const free = curHeight - panel.offsetHeight
    ShowControl(panel, Math.floor((curWidth - panel.clientWidth) / 2), Math.min(Math.floor(free / 2), free), tile)
  }

  override OnCancel(tile: Tile): void {
    const cache = cacheOf(tile)
    cache.stopScrolling?.()
    DestroyControl(cache.panel)
    cache.panel = cache.stopScrolling = undefined
  }

  override Destroy(tile: Tile): void {
    this.OnCancel(tile)
  }
}
