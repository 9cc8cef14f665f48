import { app } from '../app.ts'
import { copyObject } from '../apptools.ts'
import { ClosePopup } from '../controls.ts'
import type { DataRecord } from '../data.ts'
import { GetDecorationHeight, GetDecorationMargin } from '../decorations.ts'
import type { TileRenderer, TouchHandler } from '../elementBase.ts'
import { appProfile } from '../profiler.ts'
import { writeMarkup } from '../render/write_markup.ts'
import { DataController } from './data_controller.ts'
import type { LayoutContainer } from './layout_container.ts'
import type { LayoutConfig, LayoutDefinition, LayoutElement, ResolverSpec, TileData } from './layout_types.ts'
import { callPlugin } from './plugin_call.ts'
import { RenderPass } from './render_pass.ts'
import { TileContainer } from './tile_container.ts'
import { TouchTarget } from './touch_target.ts'
import type { TileTransitionController } from './transition_controller.ts'

/**
 * One node of the screen tree. It owns one page element, which its renderer draws into or which its container fills
 * with child tiles, and hands touches to its touch handler.
 */
export class Tile extends TouchTarget {
  /** Marks the element as an item of its parent's grid. */
  gridClass = ''
  /** State that the engine and the plug-ins keep for this tile. */
  cache: DataRecord = {}

  /** px. Without a height the content gives it. */
  width: number | null = null
  height: number | null = null
  borderSize: number | null = null
  padding = 0
  /** No top border; set by the tile's own grid. */
  containerBorderNoTop = false
  /** The tile grows with its content. */
  overflowVertExpand = false
  /** How many columns of its parent's grid the tile takes. */
  columns = 1

  /** Its resolvers have been started since the last render. */
  resolved = false
  destroyed = false
  parentTile: Tile | null = null
  element: HTMLElement | null = null
  data: TileData = {}
  styleClass: string | undefined
  allowscroll = false
  layout: LayoutElement['layout']
  rendererName: string | undefined
  renderer: TileRenderer | null = null
  touchHandler: TouchHandler | null = null
  dataController: DataController | null = null
  container: TileContainer | null = null
  /** What the layout has written into `data`. All else there may come from outside. */
  layoutData: TileData | undefined
  /** The element that chose what the container shows. */
  elementDef: LayoutElement | undefined

  /** Set by renderers that fill the tile with child tiles: a re-render goes through the renderer again. */
  rerenderAsTile = false
  /** The renderer keeps the child tiles over a re-render and adds them again. */
  dontClearChildrenOnRerender = false

  private ownBottomMargin: number | null = null
  private oldScrolltop = 0
  private oldParentScrolltop = 0
  /** The layout element's id, which the controller knows the tile by. */
  private layoutId: string | undefined
  private listensForContext = false

  constructor(public elementId: string) {
    super()
  }

  // Setting up

  configureFromLayoutElement(element: LayoutElement, dataFromParent?: DataRecord | null): void {
    const { id, data, dataResolver, touchHandler, styleClass, allowscroll } = element
    if (id) {
      this.layoutId = id
      app.controller.elementMap[id] = this
    }
    this.layoutData = data
    this.SetData((copyObject(data) as TileData | null) ?? {})
    Object.assign(this.data, dataFromParent)
    if (dataResolver) this.SetDataResolver(dataResolver)
    if (touchHandler) {
      this.SetTouchHandler(callPlugin(touchHandler, () => app.controller.getTouchHandler(touchHandler)) ?? null)
    }
    if (styleClass !== undefined) this.SetStyleClass(styleClass, true)
    if (allowscroll !== undefined) this.allowscroll = allowscroll
  }

  SetRenderer(renderer: TileRenderer | null): void {
    this.renderer = renderer
  }

  SetTouchHandler(touchHandler: TouchHandler | null): void {
    this.touchHandler = touchHandler
  }

  SetDataResolver(spec: ResolverSpec): void {
    this.dataController = new DataController(spec)
  }

  /** Takes the record itself, so whoever else holds it sees what the tile's plug-ins write. */
  SetData(data: TileData): void {
    this.data = data
    if (!data.listenForContextChange || this.listensForContext) return
    this.listensForContext = true
    app.controller.addTileListener(this)
  }

  MakeContainer(): TileContainer {
    this.container ??= new TileContainer(this)
    return this.container
  }

  AddTile(childTile: Tile): void {
    this.MakeContainer().AddTile(childTile)
  }

  SetLayout(layoutConfig: LayoutConfig): void {
    this.MakeContainer().SetLayout(layoutConfig)
  }

  /** For children that have no classes of their own. */
  SetChildStyleClass(classes: string): void {
    this.MakeContainer().childStyleClass = classes
  }

  preApplyLayout(layout: LayoutDefinition, transController?: TileTransitionController | null): void {
    this.MakeContainer().preApplyLayout(layout, transController)
  }

  ApplyLayout(layout: LayoutDefinition): void {
    this.MakeContainer().ApplyLayout(layout)
  }

  /** Another container, which this tile listens to, shows a new layout. */
  OnContainerChange(_container: LayoutContainer): void {
    this.Resolve()
    app.controller.DoReRender(false, this)
  }

  // Element, size and style

  SetElement(element: HTMLElement): void {
    this.element = element
  }

  createElement(): HTMLElement {
    this.element = document.createElement('div')
    this.element.className = this.MakeClassString()
    this.element.id = this.elementId
    this.UpdateStyle()
    return this.element
  }

  /** The tile's element; the first call makes it, or adopts the one in the page that bears the tile's id. */
  EnsureElement(): HTMLElement {
    if (this.element) return this.element
    const existing = document.getElementById(this.elementId)
    // A frame shown within itself has the same names inside as outside.
    if (!existing || this.isInside(existing)) return this.createElement()
    this.element = existing
    this.UpdateStyle()
    if (!this.container && !Object.keys(this.data).length) this.data['html'] = existing.innerHTML
    return existing
  }

  private isInside(element: HTMLElement): boolean {
    return !!this.parentTile && (this.parentTile.element === element || this.parentTile.isInside(element))
  }

  /** Sets the markup of the tile's content; the divider above it stays. */
  UpdateHTML(html: string): void {
    const element = this.EnsureElement()
    const divider = this.cache['topdivider']
    const hasDivider = divider instanceof Element && divider.parentElement === element
    if (hasDivider) divider.remove()
    writeMarkup(element, html)
    if (hasDivider) element.prepend(divider)
  }

  MakeClassString(): string {
    return this.styleClass ? `${this.gridClass} ${this.styleClass}` : this.gridClass
  }

  SetGridClass(classes: string): void {
    this.gridClass = classes
  }

  /** Without `overwrite` only a tile that has no classes takes them; the empty text counts as classes. */
  SetStyleClass(classes: string | undefined, overwrite = false): void {
    if (overwrite || this.styleClass === undefined) this.styleClass = classes
  }

  SetSize(width: number | null, height: number | null): void {
    this.width = width
    this.height = height
    this.UpdateStyle()
  }

  SetBorderSize(px: number): void {
    this.borderSize = px
    this.UpdateStyle()
  }

  SetBottomMargin(px: number): void {
    this.ownBottomMargin = px
    this.UpdateStyle()
  }

  /** What the tile's own grid says wins over the gap that the parent's grid leaves. */
  get bottomMargin(): number | null {
    return this.container?.layoutConfig?.bottomMargin ?? this.ownBottomMargin
  }

  set bottomMargin(px: number | null) {
    this.ownBottomMargin = px
  }

  SetStyleWidth(): void {
    // The controller sizes the root's element.
    if (!this.element || this.width === null || this.elementId === 'outercontainer') return
    const taken = 2 * (this.borderSize ?? 0) + 2 * this.padding + (this.container?.SideSpace() ?? 0)
    this.element.style.width = `${this.width - taken}px`
  }

  UpdateStyle(): void {
    const { element, height, bottomMargin, borderSize } = this
    if (!element) return
    this.SetStyleWidth()
    element.style.height = height === null ? '' : `${height}px`
    if (bottomMargin !== null) element.style.marginBottom = `${bottomMargin}px`
    if (borderSize !== null) element.style.borderWidth = `${borderSize}px`
    if (borderSize !== null && this.containerBorderNoTop) element.style.borderTopWidth = '0px'
  }

  GetElementHeight(): number {
    return this.element?.offsetHeight ?? 0
  }

  GetOuterHeight(): number {
    return this.GetElementHeight() + (this.container?.layoutConfig?.topMargin ?? 0) + (this.bottomMargin ?? 0)
  }

  /** The height less that of the dividers above and below the content. */
  ContentHeight(): number | null {
    if (this.height === null) return null
    const { topdivider, bottomdivider } = this.data
    return [topdivider, bottomdivider].reduce<number>(
      (height, divider) => height - GetDecorationMargin(divider) - GetDecorationHeight(divider),
      this.height,
    )
  }

  /** Whether it is that tile or lies in it. */
  isWithin(tile: Tile): boolean {
    return this === tile || !!this.parentTile?.isWithin(tile)
  }

  IsElementOurChild(element: Element): boolean {
    return !!element.closest(`#${CSS.escape(this.elementId)}`)
  }

  /** The deepest tile of this tree that the element lies in. */
  FindTileByElementId(element: Element): Tile | null {
    if (element.id === this.elementId) return this
    return this.container?.FindTileByElementId(element) ?? null
  }

  // Data and rendering

  /** Runs the tile's resolvers and those below it, where that has not been done since the last render. */
  Resolve(transController?: TileTransitionController | null, force = false, childrenOnly = false): void {
    const isOpen = !this.resolved || force
    if (isOpen) this.dataController?.resolve(this, transController)
    if (isOpen || childrenOnly) {
      this.container?.Resolve(transController)
      this.resolved = true
    }
  }

  /** When this returns, all tiles below are drawn and in place. */
  Render(): void {
    RenderPass.run((pass) => this.draw(pass))
  }

  /** Draws the tile again where it stands. Scrolling is readjusted, asked or not. */
  Rerender(_readjustForScroll?: boolean): void {
    RenderPass.runKeepingScroll(this, (pass) => this.redraw(pass))
  }

  SaveScrollInfo(): void {
    this.oldScrolltop = this.element?.scrollTop ?? 0
    this.oldParentScrolltop = this.element?.parentElement?.scrollTop ?? 0
  }

  /** The browser keeps it within what there is to scroll by now. */
  ApplyScrollInfo(): void {
    const { element, oldScrolltop, oldParentScrolltop } = this
    if (element && oldScrolltop) element.scrollTop = oldScrolltop
    if (element?.parentElement && oldParentScrolltop) element.parentElement.scrollTop = oldParentScrolltop
  }

  /** Moves what stands around the tile, whose height has changed, up to the container that scrolls. */
  placeAround(): void {
    if (this.container?.scrolling || !this.parentTile) return
    this.parentTile.container?.msnry?.layout()
    this.parentTile.placeAround()
  }

  draw(pass: RenderPass): void {
    const endFrame = appProfile.startFrame('TileRender')
    this.resolved = false
    this.EnsureElement()
    const { touchHandler } = this
    if (touchHandler) {
      callPlugin(touchHandler, () => {
        touchHandler.initData(this.data, app.controller)
        touchHandler.initializeTile(this)
      })
    }
    // The touch handler may have started another page, and this tile may be gone by now.
    if (this.container) this.container.draw(pass)
    else if (this.renderer) this.renderContent(this.renderer)
    endFrame()
    appProfile.endFrame()
  }

  private renderContent(renderer: TileRenderer): void {
    const endFrame = appProfile.startFrame(`Render-${this.rendererName ?? renderer.constructor.name}`)
    callPlugin(renderer, () => {
      renderer.initData(this.data, app.controller)
      renderer.RenderTopDecorations(this)
      renderer.localizeAllDataStrings(this)
      renderer.RenderTile(this)
      renderer.RenderBottomDecorations(this)
    })
    endFrame()
    appProfile.endFrame()
  }

  redraw(pass: RenderPass): void {
    // Its page is still being built, and will be drawn as a whole.
    if (!this.element) return
    this.resolved = false
    const { container } = this
    if (container && !this.rerenderAsTile) {
      container.redraw(pass)
      return
    }
    if (container && !this.dontClearChildrenOnRerender) {
      container.Destroy()
      // It has emptied the element, and the divider above the content is drawn only where there is none yet.
      this.cache['topdivider'] = undefined
    }
    this.container = null
    this.draw(pass)
  }

  /** The tiles are in place. */
  PostRender(): void {
    if (!this.element) return
    this.container?.PostRender()
    const { renderer } = this
    if (renderer) callPlugin(renderer, () => renderer.PostRender(this))
  }

  /** The element stays, empty, where it is: it belongs to the parent's. */
  Destroy(): void {
    this.destroyed = true
    const { elementMap } = app.controller
    if (this.listensForContext) app.controller.removeTileListener(this)
    this.listensForContext = false
    this.dataController = null
    for (const id of [this.elementId, this.layoutId]) {
      // By now the name may belong to another tile.
      if (id && elementMap[id] === this) delete elementMap[id]
    }
    ClosePopup(this)
    this.clear()
  }

  /**
   * The next render is as the first one. Some renderers keep for good what they have drawn. A pop-up stays: the user may be
   * about to answer it.
   */
  Renew(): void {
    const { renderer, touchHandler, cache } = this
    this.clear()
    this.cache = { popup: cache['popup'] }
    this.renderer = renderer && createAnother(renderer)
    this.touchHandler = touchHandler && createAnother(touchHandler)
  }

  private clear(): void {
    const { renderer, touchHandler } = this
    if (renderer) callPlugin(renderer, () => renderer.Destroy(this))
    this.renderer = null
    if (touchHandler) callPlugin(touchHandler, () => touchHandler.Destroy(this))
    this.touchHandler = null
    this.container?.Destroy()
    this.container = null
    this.element?.replaceChildren()
  }
}

const createAnother = <Plugin extends TileRenderer | TouchHandler>(plugin: Plugin) =>
  new (plugin.constructor as new () => Plugin)()
