import { app } from '../../core/app.ts'
import { TileRenderer, TouchHandler } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { createSharpCanvas } from '../infographic_tools.ts'
import {
  getRequestedFontEmSize,
  RenderImgToElement,
  renderSingleLineTextDiv,
  toggleClasses,
  widestTextWidth,
} from '../render_helper.ts'
import { drawAngledTabs, drawRoundedTabs, drawTabGrounds, slopeOf } from './tab_shapes.ts'
import { CheckTabStatus, type TabData } from './tab_state.ts'

interface TabRowData extends TabData {
  addPageToNavHistory?: boolean
  styleClass?: string
  unselectedStyleClass?: string
  /** Of the titles; of the grounds with `roundedTabs`, of the underlines with `icons`. */
  selectedColor?: string
  unselectedColor?: string
  borderColor?: string

  roundedTabs?: boolean
  dividerWidth?: number
  dividerColor?: string

  /** Pictures in place of titles. */
  icons?: string[]
  iconPadding?: number
  selectedBackgroundColor?: string
  unselectedBackgroundColor?: string
  underlineThickness?: number
}

interface TabCache {
  canvasElem?: HTMLCanvasElement
  tabTextElems?: HTMLElement[]
  tabIconElems?: HTMLImageElement[]
}

/** The place of a tab's title, px. */
interface TitlePlace {
  left: number
  top: number
  width: number
  /** Free room at both ends. */
  padding?: number
}

const dataOf = (tile: Tile) => tile.data as unknown as TabRowData
const cacheOf = (tile: Tile) => tile.cache as TabCache

/** A row of tabs that choose a value of the global context, and often a layout with it. */
export class TabDataSelector_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { roundedTabs, icons } = dataOf(tile)
    const states = CheckTabStatus(tile)
    // The tabs stand on what they switch.
    tile.SetBottomMargin(0)
    if (roundedTabs) this.renderRounded(tile, states)
    else if (icons?.length) this.renderIcons(tile, states, icons)
    else this.renderAngled(tile, states)
  }

  private renderAngled(tile: Tile, states: boolean[]): void {
    const { tabs, selectedColor, unselectedColor, borderColor } = dataOf(tile)
    const cache = cacheOf(tile)
    const tabWidth = Math.floor((tile.width ?? 0) / tabs.length)
    const ctx = clearCanvas(tile)
    cache.tabTextElems ??= createTitles(tile, states, (index) => ({
      left: index * tabWidth,
      top: 5,
      width: tabWidth,
      padding: slopeOf(tile.height ?? 0) / 2,
    }))
    for (const [index, title] of cache.tabTextElems.entries()) {
      const line = title.firstElementChild as HTMLElement
      line.style.color = (states[index] ? selectedColor : unselectedColor) ?? ''
    }
    if (ctx) drawAngledTabs(ctx, sizeOf(tile), tabWidth, states, borderColor)
  }

  private renderRounded(tile: Tile, states: boolean[]): void {
    const data = dataOf(tile)
    const { tabs, styleClass, unselectedStyleClass, dividerColor, borderColor } = data
    const cache = cacheOf(tile)
    const { width, height } = sizeOf(tile)
    const gap = data.dividerWidth || 10
    const tabWidth = widestTextWidth(titlesOf(tile), { tile, fontEm: getRequestedFontEmSize(tile, 1) }) + height
    const left = (width - tabs.length * (tabWidth + gap) + gap) / 2

    const ctx = clearCanvas(tile)
    const row = { left, width, height, tabWidth, gap, gapColor: dividerColor }
    const colors = { selected: data.selectedColor, unselected: data.unselectedColor }
    if (ctx) drawRoundedTabs(ctx, row, states, colors, borderColor)

    cache.tabTextElems ??= createTitles(tile, states, (index) => ({
      left: left + index * (tabWidth + gap),
      top: 2,
      width: tabWidth,
    }))
    if (!styleClass || !unselectedStyleClass) return
    for (const [index, title] of cache.tabTextElems.entries()) {
      const line = title.firstElementChild as HTMLElement
      // Written afresh, the class text would take off the tap feedback, and the tap would never act.
      toggleClasses(line, states[index] ? unselectedStyleClass : styleClass, false)
      toggleClasses(line, states[index] ? styleClass : unselectedStyleClass, true)
    }
  }

  private renderIcons(tile: Tile, states: boolean[], icons: string[]): void {
    const data = dataOf(tile)
    const { iconPadding = 0, underlineThickness = 0 } = data
    const cache = cacheOf(tile)
    const size = sizeOf(tile)
    const tabWidth = Math.floor(size.width / icons.length)
    const ctx = clearCanvas(tile)
    if (ctx) {
      drawTabGrounds(ctx, size, tabWidth, states, {
        backgrounds: { selected: data.selectedBackgroundColor, unselected: data.unselectedBackgroundColor },
        underlines: { selected: data.selectedColor, unselected: data.unselectedColor },
        underlineThickness,
      })
    }
    cache.tabIconElems ??= createIconBoxes(tile, tabWidth, icons.length)
    for (const [index, picture] of cache.tabIconElems.entries()) {
      const icon = { img: icons[index] ?? '', haslit: true, litState: states[index] ? 1 : 0 }
      RenderImgToElement(picture, icon, tabWidth, size.height - iconPadding)
    }
  }
}

const sizeOf = (tile: Tile) => ({ width: tile.width ?? 0, height: tile.height ?? 0 })

const titlesOf = (tile: Tile) => dataOf(tile).tabs.map((name) => textResolve(`::${name}`))

/** The canvas lies below all titles. It keeps the size of its first drawing. */
function clearCanvas(tile: Tile): CanvasRenderingContext2D | null {
  const cache = cacheOf(tile)
  if (!cache.canvasElem) {
    const { width, height } = sizeOf(tile)
    const canvas = createSharpCanvas(width, height)
    Object.assign(canvas.style, { position: 'absolute', left: '0px', top: '0px', zIndex: '0' })
    tile.element?.append(canvas)
    cache.canvasElem = canvas
  }
  const ctx = cache.canvasElem.getContext('2d')
  ctx?.clearRect(0, 0, cache.canvasElem.width, cache.canvasElem.height)
  return ctx
}

function createTitles(tile: Tile, states: boolean[], placeOf: (index: number) => TitlePlace): HTMLElement[] {
  const { styleClass, unselectedStyleClass } = dataOf(tile)
  const titles = titlesOf(tile)
  return titles.map((title, index) => {
    const { left, top, width, padding = 0 } = placeOf(index)
    const element = renderSingleLineTextDiv(title, {
      width,
      height: (tile.ContentHeight() ?? 0) - top,
      pos: { left, top },
      padding: { horz: padding },
      textAlign: 'center',
      fontEm: getRequestedFontEmSize(tile, 1),
      styleClass: (!states[index] && unselectedStyleClass) || styleClass,
      // All tabs take the size that the longest title needs.
      altText: titles,
    })
    addTab(tile, element, index)
    return element
  })
}

function createIconBoxes(tile: Tile, tabWidth: number, count: number): HTMLImageElement[] {
  return Array.from({ length: count }, (_, index) => {
    const box = document.createElement('div')
    const size = { width: `${tabWidth}px`, height: `${tile.height ?? 0}px` }
    Object.assign(box.style, { position: 'absolute', left: `${index * tabWidth}px`, top: '0px', ...size })
    const picture = document.createElement('img')
    box.append(picture)
    addTab(tile, box, index)
    return picture
  })
}

function addTab(tile: Tile, element: HTMLElement, index: number): void {
  element.id = `${tile.elementId}_tabElement_${index}`
  tile.element?.append(element)
  tile.RegisterTouchElementData(element, { tab: index })
}

export class TabDataSelector_Handler extends TouchHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    const { touchElement } = touchController
    const touched = tile.GetTouchElementData(touchElement) as { tab: number } | null
    if (!touched) return
    this.ShowUIFeedback(tile, touchElement).then(() => {
      const { controller } = app
      const { tabContext, target, targetLayout, addPageToNavHistory } = dataOf(tile)
      const update = tabContext[touched.tab] ?? {}
      if (target && targetLayout) {
        const layoutName = targetLayout[touched.tab]
        const shown = controller.GetContainer(target)?.container?.layoutName
        // Back must not lead to the same tab again.
        const isOther = layoutName !== shown || !CheckTabStatus(tile)[touched.tab]
        const addToHistory = addPageToNavHistory !== false && isOther
        controller.transition(target, layoutName, update, addToHistory, false, null, null, true)
      } else {
        controller.UpdateContext(update, true, null, tile.parentTile)
      }
      // The tab is lit at once, however long its page takes.
      if (!tile.destroyed) tile.Rerender()
    })
  }
}
