import { AppConfig } from '../../config.ts'
import { CascadingGrid } from '../../platform/grid.ts'
import type { EventHandle } from '../events.ts'
import { onEvent } from '../groups.ts'
import { clamp } from '../mathtools.ts'
import { calcContainerChildHeightSum } from '../render/child_rows.ts'
import { toggleClasses } from '../render/classes.ts'
import { drawBackground, drawFrame, fitBottomPicture } from './container_frame.ts'
import { GridSizes, inDrawingOrder, isRest, type Size } from './grid_sizing.ts'
import { LayoutContainer } from './layout_container.ts'
import type { HeightCode, LayoutConfig, LayoutDefinition } from './layout_types.ts'
import { RenderPass } from './render_pass.ts'
import { startScrolling } from './scrolling.ts'
import type { Tile } from './tile.ts'

/** A pop-up's container tile is known by this id; layouts look for it too. */
export const POPUP = '_popupcontrol'
const CONTENT_AREA = 'maincontent'

interface DrawnChild {
  tile: Tile
  span: number
  height: number | null
}

/** Sent on the channel "global" when a tile has opened or closed. */
interface ResizeEvent {
  type: 'resize'
  tile: Tile
}

/** The grid of a container tile: builds the tiles of a layout, sizes, draws, places and scrolls them. */
export class TileContainer extends LayoutContainer {
  sizes: GridSizes | undefined
  /** Places the children. */
  msnry: CascadingGrid | undefined
  /** The transition has just drawn this container: the next re-render passes over it. */
  alreadyRendered = false

  /** How far the element can scroll down, px. */
  scrollYMax = 0

  private backgroundClasses: string | undefined
  private gradients: HTMLElement[] = []
  private stopScrolling: (() => void) | null = null
  private globalResizeListenHandle: EventHandle | undefined

  /** Border width of the children, px. */
  get borderSize(): number {
    return this.sizes?.borderSize ?? 0
  }

  set borderSize(px: number) {
    if (this.sizes) this.sizes.borderSize = px
  }

  SetLayout(layoutConfig: LayoutConfig): void {
    const { tile } = this
    if (tile.element) toggleClasses(tile.element, this.layoutConfig?.scrollbarClass, false)
    this.layoutConfig = layoutConfig
    tile.width ??= window.innerWidth || screen.width
    if (tile.elementId === 'outercontainer') tile.height ??= window.innerHeight || screen.height
  }

  override ApplyLayout(definition: LayoutDefinition): void {
    super.ApplyLayout(definition)
    if (this.scrolling) {
      this.globalResizeListenHandle ??= onEvent('global', 'resize', ({ tile }: ResizeEvent) => this.onResize(tile))
    } else {
      this.stopListening()
    }
  }

  override ClearTiles(): void {
    const { tile } = this
    this.endScrolling()
    // The next page begins at its top. A tile that goes itself needs no such care.
    if (tile.element && this.scrolling && !tile.destroyed) tile.element.scrollTop = 0
    super.ClearTiles()
    this.msnry = undefined
    this.gradients = []
    this.scrollYMax = 0
  }

  override Destroy(): void {
    super.Destroy()
    this.stopListening()
    this.resetStyle()
  }

  private stopListening(): void {
    this.globalResizeListenHandle?.off()
    this.globalResizeListenHandle = undefined
  }

  // Sizes

  /** Works out the sizes of the grid and makes the container's element ready for it. */
  Layout(): void {
    const { tile, layoutConfig: config } = this
    const element = tile.EnsureElement()
    if (!config) return
    this.fitContentArea()
    const sizes = this.CalcSizes(config)
    element.style.position ||= 'relative'
    this.UpdateContainerMargins(element, sizes)
    drawFrame(element, config)
    this.showBackground(element)

    const { numColumns, columnWidth, gutter, padding, borderSize, centeringOffset, isPaddedPopup } = sizes
    // A tile is narrower than its columns by its border on both sides, and stands in their middle.
    const border = isPaddedPopup ? 0 : borderSize
    const margin = this.fillsTile ? sizes.containerSideMargin + sizes.containerRoundingError : 0
    const left = padding + border + margin + (centeringOffset > 0 ? centeringOffset + gutter : 0)
    const top = config.paddingTop || padding
    this.msnry = new CascadingGrid({ numColumns, columnWidth, gutter, left, top }, () => this.onPlaced())
  }

  private CalcSizes(config: LayoutConfig): GridSizes {
    const { tile, scrolling: scrolls } = this
    const isPopup = tile.elementId === POPUP
    this.sizes = new GridSizes(config, { width: tile.width ?? 0, height: tile.height, isPopup, scrolls })
    tile.padding = this.sizes.padding
    tile.borderSize = config.containerBorderSize ?? 0
    tile.containerBorderNoTop = !!config.containerBorderNoTop
    tile.UpdateStyle()
    return this.sizes
  }

  private UpdateContainerMargins({ style }: HTMLElement, sizes: GridSizes): void {
    const { containerSideMargin, containerRoundingError } = sizes
    style.marginTop = `${this.layoutConfig?.topMargin ?? 0}px`
    style.marginLeft = `${this.fillsTile ? 0 : containerSideMargin + containerRoundingError}px`
    style.marginRight = `${this.fillsTile ? 0 : containerSideMargin}px`
  }

  /** The background reaches the edges of the tile: the grid makes room in it, not the container beside it. */
  private get fillsTile(): boolean {
    return !!this.containerBackground && !this.sizes?.isPaddedPopup
  }

  private showBackground(element: HTMLElement): void {
    const { containerBackground, layoutDebug, tile } = this
    if (AppConfig.debugLayoutInfoInDOM && layoutDebug) element.setAttribute('debugLayoutInfo', layoutDebug)
    const classes = containerBackground?.styleClass
    // Those of the page before go, except where they are the tile's own.
    this.resetStyle()
    toggleClasses(element, `${tile.styleClass ?? ''} ${classes ?? ''}`, true)
    this.backgroundClasses = classes
    drawBackground(element, containerBackground, this.tileList.length > 0)
  }

  /** Takes the classes away that a background has brought. */
  private resetStyle(): void {
    const { element } = this.tile
    if (element) toggleClasses(element, this.backgroundClasses, false)
  }

  /** In a frame whose bars are as high as their content, the content area takes what they leave. */
  private fitContentArea(): void {
    const { tile } = this
    const frame = tile.parentTile?.container
    const siblings = frame?.tileList.filter((sibling) => sibling !== tile) ?? []
    // A pinned grid has done so already.
    if (tile.elementId !== CONTENT_AREA || !siblings.length || frame?.layoutConfig?.pinBottom) return
    tile.height = siblings.reduce(
      (rest, sibling) => rest - (sibling.height ?? sibling.GetElementHeight()),
      tile.parentTile?.height ?? 0,
    )
  }

  /** What the margins of the container's element take of its tile's width, px. */
  SideSpace(): number {
    if (!this.sizes || this.fillsTile) return 0
    const { containerSideMargin, containerRoundingError, borderSize, isPaddedPopup } = this.sizes
    return containerSideMargin + containerRoundingError + (isPaddedPopup ? containerSideMargin + 2 * borderSize : 0)
  }

  // Drawing

  /** When this returns, all tiles below are drawn and in place. */
  Render(): void {
    RenderPass.run((pass) => this.draw(pass))
  }

  draw(pass: RenderPass): void {
    this.Layout()
    const { tileList, msnry, sizes } = this
    if (!msnry || !sizes) {
      // A renderer has made these tiles, and the page itself places them.
      for (const child of tileList) if (this.tileList === tileList) child.draw(pass)
      return
    }
    if (!tileList.length) return
    this.drawChildren(sizes, pass)
    // Otherwise a plug-in has started another page.
    if (this.tileList !== tileList) return
    msnry.items = tileList
    pass.add(this)
  }

  private drawChildren(sizes: GridSizes, pass: RenderPass): void {
    const { tileList } = this
    const { numColumns, centeringOffset, gutter } = sizes
    for (const gradient of this.gradients) gradient.remove()
    this.gradients = []
    if (centeringOffset > 0) this.drawGradient('leftgradient', centeringOffset - Math.floor(gutter / 2))

    const { mark } = pass
    const drawn: DrawnChild[] = []
    const children = tileList.map((tile, index) => ({ tile, size: sizes.getLayout(index) }))
    for (const { tile, size } of inDrawingOrder(children, numColumns)) {
      const [span, code] = size
      // Tiles that have grown with their content must be in place before anyone takes the rest.
      if (isRest(code)) pass.place(mark)
      const height = this.GetTileHeight(code, drawn)
      this.ApplyLayoutToTile(tile, size, height)
      tile.draw(pass)
      if (this.tileList !== tileList) return
      drawn.push({ tile, span, height })
    }
    if (centeringOffset > 0) this.drawGradient('rightgradient', centeringOffset).style.right = '0px'
  }

  /** Null where the content gives the height. */
  private GetTileHeight(height: HeightCode, drawnBefore: readonly DrawnChild[]): number | null {
    const { sizes, tile } = this
    if (!sizes || height === '#') return null
    if (!isRest(height)) return sizes.GetRowsHeight(height)
    const contentHeight = tile.ContentHeight()
    if (contentHeight === null) return null
    return Math.max(0, contentHeight - heightOfFullRows(drawnBefore, sizes.numColumns))
  }

  /** The edge of a grid that stands in the middle of a wider container. */
  private drawGradient(name: 'leftgradient' | 'rightgradient', width: number): HTMLElement {
    const gradient = document.createElement('div')
    gradient.className = `${this.childStyleClass ?? ''} ${name}`
    Object.assign(gradient.style, { position: 'absolute', width: `${width}px`, height: `${this.sizes?.rowheight}px` })
    this.tile.EnsureElement().append(gradient)
    this.gradients.push(gradient)
    return gradient
  }

  ApplyLayoutToTile(child: Tile, [span, code]: Size, height: number | null): void {
    const { tile, sizes, layoutConfig } = this
    if (!sizes || !layoutConfig) return
    const { borderSize, gutter, containerSideMargin, isPaddedPopup } = sizes
    child.overflowVertExpand = code === '#'
    child.columns = span
    child.SetGridClass(`msnry_${tile.elementId}`)
    child.SetStyleClass(this.childStyleClass)
    child.borderSize = borderSize
    const margin = child.layout?.marginBottom ?? (layoutConfig.noBottomMargin ? undefined : gutter)
    if (margin !== undefined) child.SetBottomMargin(margin)
    child.SetSize(sizes.GetTileWidth(span) - (isPaddedPopup ? containerSideMargin : 0), height)
    const element = child.EnsureElement()
    element.style.position = 'absolute'
    tile.EnsureElement().append(element)
  }

  /** All tiles of the page are in place. */
  finishRender(): void {
    const { tile } = this
    if (this.layoutConfig?.allowscroll && tile.elementId !== CONTENT_AREA && tile.height !== null) {
      const childrenHeight = calcContainerChildHeightSum(tile, tile.width ?? 0)
      if (tile.height < childrenHeight) tile.SetSize(tile.width, childrenHeight)
    }
    this.AdjustForScroll()
  }

  /** The grid has placed the children. */
  private onPlaced(): void {
    const { tile, msnry } = this
    const { height, allowscroll } = tile
    // A scrolling element keeps its height. Any other grows, also when a tile in it has opened since.
    if (tile.element && msnry && (height === null || !allowscroll)) {
      tile.element.style.height = `${Math.max(msnry.height, height ?? 0)}px`
    }
    const picture = this.containerBackground?.bottom
    if (tile.element && msnry && picture?.needsRoom) {
      fitBottomPicture(tile.element, picture, tile.width ?? 0, (height ?? 0) - msnry.height)
    }
    this.PostRender()
  }

  PostRender(): void {
    for (const child of [...this.tileList]) child.PostRender()
  }

  /** Draws the children again and places them; the sizes stay. */
  Rerender(): void {
    RenderPass.runKeepingScroll(this.tile, (pass) => this.redraw(pass))
  }

  redraw(pass: RenderPass): void {
    if (this.alreadyRendered) {
      this.alreadyRendered = false
      return
    }
    const { tileList } = this
    for (const child of tileList) {
      child.redraw(pass)
      if (this.tileList !== tileList) return
    }
    if (this.tile.element?.parentElement?.id === CONTENT_AREA) pass.changesPage = true
    if (this.msnry) pass.add(this)
  }

  // Scrolling

  /** Fits the container's element to its tile and lets it scroll where its content is higher. */
  AdjustForScroll(): void {
    const { tile, msnry, layoutConfig } = this
    const { element, height } = tile
    if (!element) return
    const contentHeight = msnry?.height ?? 0
    const grows = height === null || (tile.overflowVertExpand && contentHeight > height)
    this.scrollYMax = grows ? 0 : Math.max(0, contentHeight - height)
    if (!grows) element.style.height = `${height}px`
    element.style.overflowX = 'hidden'
    toggleClasses(element, layoutConfig?.scrollbarClass, this.scrollYMax > 0)

    element.classList.toggle('scroll', this.scrolling)
    element.classList.toggle('noscroll', !this.scrolling)
    if (this.scrolling) this.stopScrolling ??= startScrolling(element)
    else this.endScrolling()
  }

  private endScrolling(): void {
    this.stopScrolling?.()
    this.stopScrolling = null
  }

  /** The same here, or in the nearest container around that has a grid. */
  ReadjustScroll(): void {
    if (this.msnry) this.AdjustForScroll()
    else this.tile.parentTile?.container?.ReadjustScroll()
  }

  /** The browser does it. */
  EnsureScrollTopValid(): void {}

  /** How far the element can scroll sideways, px. Hardly anyone asks, so nothing is measured before. */
  get scrollXMax(): number {
    const { element } = this.tile
    return element ? element.scrollWidth - element.clientWidth : 0
  }

  SetScroll(x: number, y: number): void {
    console.log('Internal Scroll')
    const { element } = this.tile
    if (!element) return
    element.scrollLeft = clamp(x, 0, this.scrollXMax)
    element.scrollTop = clamp(y, 0, this.scrollYMax)
  }

  /** Where the app is set to scroll by itself. */
  IncScroll(dx: number, dy: number): void {
    const { element } = this.tile
    if (element && AppConfig.useInternalScrolling) this.SetScroll(element.scrollLeft + dx, element.scrollTop + dy)
  }

  /** A tile has opened or closed somewhere on the page. */
  private onResize(changed: Tile): void {
    const { tile } = this
    const scroller = scrollingParent(changed)
    if (scroller === tile) {
      this.msnry?.layout()
      this.AdjustForScroll()
    } else if (scroller && tile.parentTile && scrollingParent(tile.parentTile) === scroller) {
      tile.SetSize(tile.width, tile.parentTile.container?.getHeightForChild(tile) ?? null)
    }
  }

  /** Whether the grid may be shown on a screen held like that. */
  ValidateOrientation({ orientation }: LayoutConfig, isPortrait: boolean, isLandscape: boolean): boolean {
    if (orientation === 'landscape') return isLandscape
    return orientation !== 'portrait' || isPortrait
  }

  /** For plug-ins that call it. It tells them nothing. */
  GetVisibleClientRect(): void {}

  getContentHeight(): number {
    return this.tileList.reduce((height, tile) => height + tile.GetElementHeight(), 0)
  }

  /** What the children before this one leave of the container's height. */
  getHeightForChild(child: Tile): number {
    const before = this.tileList.slice(0, this.tileList.indexOf(child))
    return before.reduce((rest, tile) => rest - tile.GetElementHeight(), this.tile.GetElementHeight())
  }

  // Finding tiles

  /** This container's tile or the child that the page element lies in. */
  ResolveDOMElementToTile(pageElement: Element): Tile | null {
    for (let element: Element | null = pageElement; element; element = element.parentElement) {
      if (element.id === this.tile.elementId) return this.tile
      const child = this.tilemap.get(element.id)
      if (child) return child
    }
    return null
  }

  /** The deepest tile that the page element lies in. */
  FindTileByElementId(pageElement: Element): Tile | null {
    const tile = this.ResolveDOMElementToTile(pageElement)
    if (!tile?.container || tile === this.tile) return tile
    return tile.container.FindTileByElementId(pageElement)
  }
}

/** The rows that are full by now; the highest tile of each counts, as worked out or as it came out. */
function heightOfFullRows(drawn: readonly DrawnChild[], numColumns: number): number {
  let used = 0
  let columns = 0
  let highest = 0
  for (const { tile, span, height } of drawn) {
    highest = Math.max(highest, height ?? 0, tile.GetElementHeight())
    columns += span
    if (columns < numColumns) continue
    used += highest
    columns = highest = 0
  }
  return used
}

/** The nearest tile, from this one up, whose container scrolls. */
function scrollingParent(tile: Tile): Tile | null {
  for (let parent: Tile | null = tile; parent; parent = parent.parentTile)
    if (parent.container?.scrolling) return parent
  return null
}
