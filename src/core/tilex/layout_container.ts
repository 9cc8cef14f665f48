import { AppConfig } from '../../config.ts'
import { app } from '../app.ts'
import { getObjectValue, setObjectValue } from '../apptools.ts'
import { type DataRecord, isRecord } from '../data.ts'
import { LookupElement } from '../layout_builder.ts'
import type { ContentChoice, LayoutBackground, LayoutConfig, LayoutDefinition, LayoutElement } from './layout_types.ts'
import { callPlugin } from './plugin_call.ts'
import { Tile } from './tile.ts'
import type { LayoutDependency, TileTransitionController } from './transition_controller.ts'

/** The part of a container that holds child tiles and builds them from layouts. */
export abstract class LayoutContainer {
  /** The children in layout order. */
  tileList: Tile[] = []
  tilemap = new Map<string, Tile>()
  /** Tiles that are resolved and drawn again whenever a layout is applied here. */
  listeners: Tile[] = []

  /** The layout that was applied last. */
  layout: LayoutDefinition | undefined
  /** The grid in force. */
  layoutConfig: LayoutConfig | undefined
  layoutDebug: string | undefined
  /** How the layout was chosen, when the tile's data or the context chose it. */
  contextDependantLayout: LayoutDependency | null = null
  containerBackground: LayoutBackground | undefined
  childStyleClass: string | undefined
  /** Whether the tile and the layout let the container scroll. */
  scrolling = false

  private errorElementId = 0
  private loadingTile: Tile | null = null

  constructor(readonly tile: Tile) {}

  get layoutName(): string | undefined {
    return this.layout?.layoutName
  }

  abstract SetLayout(layoutConfig: LayoutConfig): void

  AddTile(child: Tile): void {
    if (this.tilemap.has(child.elementId)) {
      console.log(`ERROR, id ${child.elementId} already in container.`)
      // The tiles after it keep their places.
      const blank = new Tile(`err_${++this.errorElementId}`)
      blank.parentTile = this.tile
      this.tileList.push(blank)
      return
    }
    this.tilemap.set(child.elementId, child)
    this.tileList.push(child)
    child.parentTile = this.tile
  }

  ClearTiles(): void {
    this.ClearLoadingLayout()
    const { tileList } = this
    // A new list: whoever is drawing or placing the old one sees that it isn't the container's any more.
    this.tileList = []
    this.tilemap.clear()
    for (const child of tileList) child.Destroy()
    this.tile.element?.replaceChildren()
  }

  Destroy(): void {
    this.ClearTiles()
  }

  AddReresolveListener(tile: Tile): void {
    if (!this.listeners.includes(tile)) this.listeners.push(tile)
  }

  RemoveReresolveListener(tile: Tile): void {
    this.listeners = this.listeners.filter((listener) => listener !== tile)
  }

  SignalReresolveListeners(): void {
    this.listeners = this.listeners.filter((tile) => !tile.destroyed)
    for (const tile of this.listeners) tile.OnContainerChange(this)
  }

  // Building

  /**
   * Queues the building of the children and applies the layout: the given one, or the one that the element chooses.
   *
   * @param dataFromParent what this container was given to pass down
   */
  createLayoutTasks(
    layout: LayoutDefinition | null | undefined,
    element: LayoutElement | null | undefined,
    addResolveChildren: boolean,
    transController: TileTransitionController,
    dataFromParent?: DataRecord | null,
  ): void {
    if (layout || !element) this.contextDependantLayout = null
    const definition = layout ?? (element && this.selectLayoutFromElementDef(element, transController))
    if (!definition) return
    const passedDown = this.dataForChildren(element, dataFromParent)
    for (const child of elementsToBuild(definition)) {
      const type = child.renderer ? 'createtile' : 'createcontainer'
      transController.AddTask(type, { parenttile: this.tile, elementdef: child, dataFromParent: passedDown })
    }
    if (addResolveChildren) transController.AddTask('resolvechildren', { targettile: this.tile })
    this.ApplyLayout(definition)
  }

  /** Makes all children of a layout now. */
  preApplyLayout(layout: LayoutDefinition, transController?: TileTransitionController | null): void {
    for (const element of elementsToBuild(layout)) {
      if (element.renderer) this.preApplyCreateTile(element)
      else this.preApplyCreateContainer(element, transController)
    }
  }

  preApplyCreateTile(element: LayoutElement, dataFromParent?: DataRecord | null): void {
    const { controller } = app
    const { renderer: rendererName = '', layout } = element
    const child = new Tile(`tile_${controller.idgenerator++}`)
    child.rendererName = rendererName
    child.layout = layout
    child.SetRenderer(callPlugin(rendererName, () => controller.getRenderer(rendererName)) ?? null)
    this.AddTile(child)
    child.configureFromLayoutElement(element, dataFromParent)
  }

  /** Makes the container of a content element, or one for each item of the list that it names. */
  preApplyCreateContainer(
    element: LayoutElement,
    transController?: TileTransitionController | null,
    dataFromParent?: DataRecord | null,
  ): void {
    const content = choiceOf(element)
    if (!content?.list || !dataFromParent) {
      this.buildContainer(element, transController)
      return
    }
    const { listData = 'listdata', dataPropertyName } = content
    const items = dataFromParent[listData]
    if (!Array.isArray(items)) return
    for (const item of items) {
      this.buildContainer(element, transController, dataPropertyName ? { [dataPropertyName]: item } : item)
    }
  }

  private buildContainer(
    element: LayoutElement,
    transController?: TileTransitionController | null,
    dataFromParent?: DataRecord,
  ): void {
    const { controller } = app
    const { targetLayout, defaultLayout } = choiceOf(element) ?? {}
    const layoutName = typeof element.content === 'string' ? element.content : (pick(targetLayout) ?? defaultLayout)
    const child = controller.buildLayout(element.id, layoutName, this.tile, transController, element, dataFromParent)
    const holder = this.tilemap.get(child.elementId)
    if (!holder || holder === child) return
    // Nobody will ever see this one, so its id goes back to the tile that had it first.
    child.Destroy()
    controller.elementMap[child.elementId] = holder
  }

  private dataForChildren(element?: LayoutElement | null, dataFromParent?: DataRecord | null): DataRecord {
    const mapping = element && choiceOf(element)?.copyDataToContent
    if (!mapping) return dataFromParent ?? {}
    const data: DataRecord = {}
    for (const [source, destination] of Object.entries(mapping)) {
      setObjectValue(data, destination, getObjectValue(this.tile.data, source))
    }
    return data
  }

  // Choosing a layout

  selectLayoutFromElementDef(
    element: LayoutElement,
    transController: TileTransitionController,
  ): LayoutDefinition | undefined {
    const { tile } = this
    const { controller } = app
    // Touch handlers read the other layouts from it.
    tile.elementDef = element
    const { targetLayout, defaultLayout, contextItem } = choiceOf(element) ?? {}
    const { contentKey } = tile.data
    let name = typeof element.content === 'string' ? element.content : undefined
    if (targetLayout && contentKey !== undefined && contentKey !== null) {
      name = this.selectLayoutFromContentKey(element, defaultLayout)
      transController.RegisterContextDependantLayout(tile, { dataTile: tile, contentKey })
    } else if (targetLayout) {
      name = this.selectLayoutFromContext(element)
      if (contextItem) transController.RegisterContextDependantLayout(tile, { contextItem })
    }
    return name ? controller.getSelectedLayout(name) : this.outerLayout()
  }

  /** The name of the layout that a key in the tile's data stands for. */
  selectLayoutFromContentKey(element: LayoutElement, defaultName?: string): string | undefined {
    return pick(choiceOf(element)?.targetLayout, this.tile.data.contentKey) ?? defaultName
  }

  /** The name of the layout that an item of the context stands for. */
  selectLayoutFromContext(element: LayoutElement): string | undefined {
    const { targetLayout, defaultLayout, contextItem } = choiceOf(element) ?? {}
    return pick(targetLayout, contextItem && app.controller.context[contextItem]) ?? defaultLayout
  }

  /** The outer layout, but never within itself: a screen without a layout's name would be built for ever. */
  private outerLayout(): LayoutDefinition | undefined {
    const layout = app.controller.getOuterLayout()
    for (let tile = this.tile.parentTile; tile; tile = tile.parentTile) {
      if (tile.container?.layout === layout) return undefined
    }
    return layout
  }

  /** Takes over what the definition says of the container itself. */
  ApplyLayout(definition: LayoutDefinition): void {
    const { layout, debug, background, childStyleClass, scrolling = true } = definition
    this.layout = definition
    this.SetLayout(layout)
    this.layoutDebug = debug ?? this.layoutDebug
    this.containerBackground = background
    this.childStyleClass = childStyleClass
    this.SignalReresolveListeners()
    this.scrolling = this.tile.allowscroll && scrolling
  }

  Resolve(transController?: TileTransitionController | null, force = false): void {
    const { tileList, contextDependantLayout } = this
    if (contextDependantLayout && transController?.inUpdate) {
      // Not now: the tile's resolvers may still change the key.
      transController.AddTask('evaluatecontextdependency', { contextDependantLayout })
    }
    // A resolver may start another page.
    for (const child of tileList) if (this.tileList === tileList) child.Resolve(transController, force)
  }

  // Loading layout

  /** Shows a layout in the container's element until its own tiles are drawn. */
  ShowLoadingLayout(definition: LayoutDefinition): void {
    const { tile } = this
    // It bears the tile's name, so that it is sized and styled like it.
    const loadingTile = new Tile(tile.elementId)
    loadingTile.element = tile.EnsureElement()
    loadingTile.SetSize(tile.width, tile.height)
    loadingTile.preApplyLayout(definition)
    loadingTile.ApplyLayout(definition)
    this.loadingTile = loadingTile
    app.controller.DoRender(loadingTile)
    tile.placeAround()
  }

  ClearLoadingLayout(): void {
    // Only what it holds: the name belongs to the container's tile.
    this.loadingTile?.container?.Destroy()
    this.loadingTile = null
  }
}

/** The elements of a layout that become tiles, with their templates filled in. */
function elementsToBuild(definition: LayoutDefinition): LayoutElement[] {
  return definition.elements
    .map(LookupElement)
    .filter((element) => element !== null)
    .filter(({ renderer, content, debug }) => (renderer || content !== undefined) && (!debug || AppConfig.debugLayout))
}

const choiceOf = ({ content }: LayoutElement): ContentChoice | undefined => (isRecord(content) ? content : undefined)

/** A name stands for itself, a map for the layout under the key. */
function pick(layouts: ContentChoice['targetLayout'], key?: unknown): string | undefined {
  if (typeof layouts !== 'object') return layouts
  return Object.hasOwn(layouts, String(key)) ? layouts[String(key)] : undefined
}
