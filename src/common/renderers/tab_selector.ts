/*
 * Draws a row of tabs in one of three forms, and turns a tap into a change of context or a
 * navigation. Each drawing first notes which tabs are selected, then works out the width of a tab,
 * repaints one canvas below the row and adapts the elements on top. Canvas and elements are made
 * once and kept in the tile's cache, so a redraw changes their look but not their place. The
 * handler finds the tapped tab through the touch data stored with its element, and redraws the
 * tile after acting, which notes the selection anew.
 */
import { app } from '../../core/app.ts'
import { TouchHandler } from '../../core/elementBase.ts'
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
import { navigate } from './button.ts'
import { drawAngledTabs, drawRoundedTabs, drawTabGrounds, slopeOf } from './tab_shapes.ts'
import { isInContext, type TabData, TabRenderer, tabStatusOf } from './tab_state.ts'

interface TabRowData extends TabData {
  /**
   * Matters only with a target and its layouts. Left out, it counts as true.
   */
  addPageToNavHistory?: boolean
  styleClass?: string
  /**
   * A redraw of rounded tabs swaps the two classes only if both are given. With this one missing,
   * all tabs take `styleClass`.
   */
  unselectedStyleClass?: string
  /** Of the titles; of the grounds with `roundedTabs`, of the underlines with `icons`. */
  selectedColor?: string
  unselectedColor?: string
  /**
   * Without it angled tabs are outlined in black, and rounded ones in their own fill.
   */
  borderColor?: string

  roundedTabs?: boolean
  /**
   * In px. Both 0 and a missing value give 10.
   */
  dividerWidth?: number
  dividerColor?: string

  /** Pictures in place of titles. */
  icons?: string[]
  /**
   * In px, taken off the row's height to get the height for a picture.
   */
  iconPadding?: number
  selectedBackgroundColor?: string
  unselectedBackgroundColor?: string
  underlineThickness?: number
}

/**
 * Filled by the first drawing and reused by later ones. The lists are in the order of the tabs, so
 * an index here is also the index into the status.
 */
interface TabCache {
  canvasElem?: HTMLCanvasElement
  tabTextElems?: HTMLElement[]
  tabIconElems?: HTMLImageElement[]
}

const dataOf = (tile: Tile) => tile.data as unknown as TabRowData
const cacheOf = (tile: Tile) => tile.cache as TabCache

/** A row of tabs that choose a value of the global context, and often a layout with it. */
export class TabDataSelector_Renderer extends TabRenderer {
  /** Of a tab's element, px. */
  private widthPerTab = 0
  /** Where the next tab's title goes, px. */
  private xoff = 0

  override RenderHTML(tile: Tile): void {
    const { roundedTabs, icons } = dataOf(tile)
    // Has to come first: all three forms read the noted status for their colours, classes or
    // pictures.
    this.CheckTabStatus(tile)
    // The tabs stand on what they switch.
    tile.SetBottomMargin(0)
    // Rounded tabs win over icons, and an empty list of icons falls through to titles.
    if (roundedTabs) this.renderRounded(tile)
    else if (icons?.length) this.renderIcons(tile, icons.length)
    else this.renderAngled(tile)
  }

  private renderAngled(tile: Tile): void {
    const { tabs, selectedColor, unselectedColor } = dataOf(tile)
    // Rounded down to whole px: three tabs on a row of 100 px get 33 each, and 1 px stays free at
    // the right.
    this.widthPerTab = Math.floor((tile.width ?? 0) / tabs.length)
    this.DrawTabs(tile)
    for (const [index, line] of this.titleLines(tile, 0, 0, 5).entries()) {
      // Set at each drawing, since the elements outlive a change of selection. An empty text takes
      // the inline colour off, and the style sheets decide again.
      line.style.color = (tabStatusOf(tile)[index] ? selectedColor : unselectedColor) ?? ''
    }
  }

  private renderRounded(tile: Tile): void {
    const { tabs, styleClass, unselectedStyleClass, dividerWidth } = dataOf(tile)
    const { width, height } = sizeOf(tile)
    const gap = dividerWidth || 10
    // Measured over all titles, so that every tab gets the same width.
    const textWidth = widestTextWidth(titlesOf(tile), { tile, fontEm: getRequestedFontEmSize(tile, 1) })
    // Half the height is added at either end, which is the radius of the round ends. With a height
    // of 30 and a text of 70 px a tab is 100 px wide; three of them with gaps of 10 take 3 * 110 -
    // 10 = 320, and on a row of 360 they begin at 20.
    this.widthPerTab = textWidth + height
    const totalWidth = tabs.length * (this.widthPerTab + gap) - gap
    this.DrawRoundedTabs(tile, gap, height / 2, textWidth, totalWidth)
    const lines = this.titleLines(tile, (width - totalWidth) / 2, gap, 2)
    if (!styleClass || !unselectedStyleClass) return
    for (const [index, line] of lines.entries()) {
      // A tab beyond the end of `tabContext` has no status and counts as unselected.
      const isSelected = !!tabStatusOf(tile)[index]
      // Written afresh, the class text would take off the tap feedback, and the tap would never act.
      toggleClasses(line, isSelected ? unselectedStyleClass : styleClass, false)
      // Put on after the other is taken off, so that a name which both texts share stays on the
      // element.
      toggleClasses(line, isSelected ? styleClass : unselectedStyleClass, true)
    }
  }

  private renderIcons(tile: Tile, count: number): void {
    const cache = cacheOf(tile)
    this.widthPerTab = Math.floor((tile.width ?? 0) / count)
    // The pictures are made once and without a source; `DrawIcons` gives them one at each drawing,
    // because it depends on the selection.
    if (!cache.tabIconElems) for (let index = 0; index < count; index++) this.CreateTabIcons(tile, index)
    this.DrawIcons(tile)
  }

  /** The texts of the tabs' titles, which the first drawing makes, side by side from that place on. */
  private titleLines(tile: Tile, left: number, gap: number, heightOffset: number): HTMLElement[] {
    const cache = cacheOf(tile)
    // `CreateTabText` reads its place from this field, so it starts over here and moves on by one
    // tab and one gap after each title.
    this.xoff = left
    if (!cache.tabTextElems) {
      for (const index of dataOf(tile).tabs.keys()) {
        this.CreateTabText(tile, index, heightOffset)
        this.xoff += this.widthPerTab + gap
      }
    }
    // The colour and the classes belong on the text within each title's box, not on the box.
    return (cache.tabTextElems ?? []).map((title) => title.firstElementChild as HTMLElement)
  }

  /**
   * Needs `widthPerTab` to be set for this drawing.
   */
  DrawTabs(tile: Tile): void {
    const ctx = clearCanvas(tile)
    if (ctx) drawAngledTabs(ctx, sizeOf(tile), this.widthPerTab, tabStatusOf(tile), dataOf(tile).borderColor)
  }

  /** All lengths are px. */
  DrawRoundedTabs(
    tile: Tile,
    dividerWidth: number,
    buttonArcRadius: number,
    buttonTextWidth: number,
    totalWidth: number,
  ): void {
    const { selectedColor, unselectedColor, borderColor, dividerColor } = dataOf(tile)
    const { width, height } = sizeOf(tile)
    // Left edge and tab width must come out as in `renderRounded`, or the grounds would not lie
    // below their titles.
    const row = {
      left: (width - totalWidth) / 2,
      height,
      tabWidth: buttonTextWidth + 2 * buttonArcRadius,
      radius: buttonArcRadius,
      gap: dividerWidth,
      gapColor: dividerColor,
    }
    const colors = { selected: selectedColor, unselected: unselectedColor }
    const ctx = clearCanvas(tile)
    if (ctx) drawRoundedTabs(ctx, row, tabStatusOf(tile), colors, borderColor)
  }

  DrawIcons(tile: Tile): void {
    const data = dataOf(tile)
    const { icons = [], iconPadding = 0, underlineThickness = 0 } = data
    const size = sizeOf(tile)
    const states = tabStatusOf(tile)
    const ctx = clearCanvas(tile)
    if (ctx) {
      drawTabGrounds(ctx, size, this.widthPerTab, states, {
        backgrounds: { selected: data.selectedBackgroundColor, unselected: data.unselectedBackgroundColor },
        underlines: { selected: data.selectedColor, unselected: data.unselectedColor },
        underlineThickness,
      })
    }
    // Runs even when there is no drawing context, so the pictures still follow the selection.
    for (const [index, picture] of (cacheOf(tile).tabIconElems ?? []).entries()) {
      const icon = { img: icons[index] ?? '', haslit: true, litState: states[index] ? 1 : 0 }
      RenderImgToElement(picture, icon, this.widthPerTab, size.height - iconPadding)
    }
  }

  /**
   * Must be called in the order of the tabs, as each call appends to the cached list. The offset
   * moves the title down and shortens it by as much, so it still ends at the bottom of the
   * content. Angled tabs keep half a slope free at each side: 5 px at a height of 40.
   */
  CreateTabText(tile: Tile, iTab: number, heightOffset: number): void {
    const { styleClass, unselectedStyleClass, roundedTabs } = dataOf(tile)
    const titles = titlesOf(tile)
    const element = renderSingleLineTextDiv(titles[iTab] ?? '', {
      width: this.widthPerTab,
      height: (tile.ContentHeight() ?? 0) - heightOffset,
      pos: { left: this.xoff, top: heightOffset },
      padding: { horz: roundedTabs ? 0 : slopeOf(tile.height ?? 0) / 2 },
      textAlign: 'center',
      fontEm: getRequestedFontEmSize(tile, 1),
      styleClass: (!tabStatusOf(tile)[iTab] && unselectedStyleClass) || styleClass,
      // All tabs take the size that the longest title needs.
      altText: titles,
    })
    addTab(tile, element, iTab)
    const cache = cacheOf(tile)
    cache.tabTextElems ??= []
    cache.tabTextElems.push(element)
  }

  /**
   * Finds its place from the index alone, without `xoff`, as icon tabs have no gaps.
   */
  CreateTabIcons(tile: Tile, iTab: number): void {
    const box = document.createElement('div')
    const size = { width: `${this.widthPerTab}px`, height: `${tile.height ?? 0}px` }
    Object.assign(box.style, { position: 'absolute', left: `${iTab * this.widthPerTab}px`, top: '0px', ...size })
    const picture = document.createElement('img')
    box.append(picture)
    addTab(tile, box, iTab)
    const cache = cacheOf(tile)
    cache.tabIconElems ??= []
    cache.tabIconElems.push(picture)
  }
}

const sizeOf = (tile: Tile) => ({ width: tile.width ?? 0, height: tile.height ?? 0 })

const titlesOf = (tile: Tile) => dataOf(tile).tabs.map((name) => textResolve(`::${name}`))

/** The canvas lies below all tabs. It keeps the size of its first drawing. */
function clearCanvas(tile: Tile): CanvasRenderingContext2D | null {
  const cache = cacheOf(tile)
  if (!cache.canvasElem) {
    const { width, height } = sizeOf(tile)
    const canvas = createSharpCanvas(width, height)
    Object.assign(canvas.style, { position: 'absolute', left: '0px', top: '0px', zIndex: '0' })
    // Put in front of the tabs, so that at an equal stacking level they paint over it.
    tile.element?.prepend(canvas)
    cache.canvasElem = canvas
  }
  const ctx = cache.canvasElem.getContext('2d')
  // Without this the outline of the tab selected before would show through.
  ctx?.clearRect(0, 0, cache.canvasElem.width, cache.canvasElem.height)
  return ctx
}

function addTab(tile: Tile, element: HTMLElement, index: number): void {
  element.id = `${tile.elementId}_tabElement_${index}`
  tile.element?.append(element)
  // The handler gets this record back for a touch on the element, and learns from it which tab was
  // meant.
  tile.RegisterTouchElementData(element, { tab: index })
}

export class TabDataSelector_Handler extends TouchHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    const { touchElement } = touchController
    const touched = tile.GetTouchElementData(touchElement) as { tab: number } | null
    // A touch that hit no tab, such as one in the gap between rounded tabs, carries no record.
    if (!touched) return
    this.ShowUIFeedback(tile, touchElement).then(() => {
      const { controller } = app
      // Read once the feedback is over, so the tap acts on the data that the tile has by then.
      const { tabContext, target, targetLayout, addPageToNavHistory } = dataOf(tile)
      // A tab without an entry changes nothing in the context.
      const update = tabContext[touched.tab] ?? {}
      if (target && targetLayout) {
        const layoutName = targetLayout[touched.tab]
        const shown = controller.GetContainer(target)?.container?.layoutName
        // Back must not lead to the same tab again.
        const isOther = layoutName !== shown || !isInContext(update)
        // `isOther` is settled before this call, because navigating changes the very context and
        // layout that it compares.
        navigate({
          target,
          targetLayout: layoutName,
          targetContext: update,
          addPageToNavHistory: addPageToNavHistory !== false && isOther,
          updateCurrNavContext: true,
        })
      } else {
        controller.UpdateContext(update, true, null, tile.parentTile)
      }
      // The tab is lit at once, however long its page takes.
      if (!tile.destroyed) tile.Rerender()
    })
  }
}
