import { AppConfig } from '../config.ts'
import type { FontGroup, NavEntry, TransitionOptions } from '../core/app.ts'
import type { DataRecord } from '../core/data.ts'
import { Tile, TileTransitionController, type TouchController } from '../core/tilex/index.ts'
import type {
  ElementTable,
  LatePlugins,
  LayoutDefinition,
  LayoutElement,
  LayoutTable,
  Orientation,
  SetType,
} from '../core/tilex/layout_types.ts'
import { callPlugin } from '../core/tilex/plugin_call.ts'
import { PageTransitionData } from '../core/tilex_analytics.ts'
import { canLockOrientation } from '../platform/screen_orientation.ts'
import type { Applet } from './applet.ts'
import { NavHistory, TEMP_LAYOUT } from './nav_history.ts'
import { OrientationChangeManager } from './orientation_change.ts'

/**
 * The part of the application controller that puts screens on the page: the tree of tiles, the layout tables, the two
 * contexts, transitions and the history.
 */
export abstract class ScreenController {
  readonly config = AppConfig
  abstract readonly applet: Applet
  abstract usingAsGuest: boolean

  /** The root tile, "outercontainer". */
  app: Tile | null = null
  layouts: LayoutTable = {}
  elements: ElementTable = {}
  layoutSet: SetType[] = ['default']

  elementMap: Record<string, Tile> = {}
  idgenerator = 0
  fontGroups: Record<string, FontGroup> = {}
  private isDrawing = false
  private readonly buttonGroups: Record<string, Record<string, Tile>> = {}

  context: DataRecord = {}
  /** Belongs to one navigation: it comes back with its history entry, and writing to it redraws nothing. */
  navContext: DataRecord = {}
  private readonly history = new NavHistory(this)
  private readonly listeningTiles = new Map<string, { tile: Tile; count: number }>()

  /** The running page transitions, each in a container of its own, or a context update: at most one. */
  private transitions: TileTransitionController[] = []
  /** An update was due while a page was being built, or cut short by one; the app is updated when all pages stand. */
  private updateWhenFinished = false
  /** Opens a page in a frame that is still being built, once that stands. */
  private openWhenFinished: { frame: TileTransitionController; open: () => void } | undefined
  /** Opens a page whose plug-ins are still on their way. */
  private openWhenLoaded: (() => void) | null = null
  pageTransition = 'fadein'

  touchController: TouchController | null = null
  controlMask: HTMLElement | null = null
  currentControl: HTMLElement | null = null
  currentControlIgnoreTouch = false
  curPopupContainer: Tile | null = null

  orientation: Orientation = 'portrait'
  orientationChange: OrientationChangeManager | null = null
  /** The pages that wait for the turn of the screen that is under way. */
  private whenTurned: (() => void)[] = []
  curWidth = window.innerWidth
  curHeight = window.innerHeight
  deviceStatusBarSize = 0

  /** Null when they are there. */
  protected abstract loadPlugins(name: LatePlugins): Promise<void> | null

  // Layouts and tiles

  getSelectedLayout(layoutName: string): LayoutDefinition | undefined {
    const group = this.layouts[layoutName]
    if (!group) {
      console.log(`${layoutName} doesn't have a default group.`)
      return undefined
    }
    const set = this.layoutSet.findLast((set) => group[set])
    const definition = set && group[set]
    if (!definition) return undefined
    definition.debug = `${layoutName}:${set}`
    definition.layoutName ??= layoutName
    return definition
  }

  getOuterLayout(returnCopy = false): LayoutDefinition | undefined {
    return this.applet.getOuterLayout(returnCopy)
  }

  /** Makes a layout that was put together at run time reachable by name, on every device. */
  storeTempLayout(definition: LayoutDefinition | null | undefined): string {
    if (definition) this.layouts[TEMP_LAYOUT] = { default: definition }
    return TEMP_LAYOUT
  }

  /** Stores the outer layout for the app's present state and returns the name it can be shown by. */
  storeOuterLayout(): string {
    return this.storeTempLayout(this.getOuterLayout(true))
  }

  buildLayout(
    containerName?: string | null,
    layoutName?: string | null,
    parentTile?: Tile | null,
    transController?: TileTransitionController | null,
    layoutElement?: LayoutElement | null,
    dataFromParent?: DataRecord | null,
  ): Tile {
    const id = containerName || `container_${this.idgenerator++}`
    const tile = new Tile(id)
    this.elementMap[id] = tile

    if (transController && parentTile && layoutElement) {
      const hasResolver = !!layoutElement.dataResolver
      // The task closes the queue: the layout is chosen when the tile's data is there.
      if (hasResolver) transController.AddTask('resolve', { targettile: tile })
      tile.MakeContainer()
      tile.configureFromLayoutElement(layoutElement, dataFromParent)
      transController.AddTask('createlayout', {
        targettile: tile,
        layoutElement,
        addresolvechildren: hasResolver,
        dataFromParent,
      })
    } else {
      const definition = layoutName ? this.getSelectedLayout(layoutName) : this.getOuterLayout()
      if (definition) {
        tile.preApplyLayout(definition, transController)
        if (layoutElement) tile.configureFromLayoutElement(layoutElement)
        tile.ApplyLayout(definition)
      }
    }

    if (parentTile) parentTile.AddTile(tile)
    else tile.Resolve(transController)
    return tile
  }

  DoRender(topContainer: Tile | null = this.app): void {
    this.withFontGroups(() => topContainer?.Render())
  }

  DoReRender(readjustForScroll = false, topContainer: Tile | null = this.app): void {
    this.withFontGroups(() => topContainer?.Rerender(readjustForScroll))
  }

  /** Draws some tiles of a page again, and nothing around them, whose font groups their texts join. */
  redrawTiles(tiles: readonly Tile[]): void {
    this.withFontGroups(() => {
      for (const tile of tiles) tile.Rerender()
    }, this.fontGroups)
  }

  /** Texts of one font group end each pass at one size, which those that are drawn alone later take too. */
  private withFontGroups(render: () => void, groups: Record<string, FontGroup> = {}): void {
    // A plug-in may start a pass within a pass.
    const enclosing = this.isDrawing ? this.fontGroups : undefined
    this.fontGroups = groups
    this.isDrawing = true
    render()
    this.isDrawing = !!enclosing
    for (const { fontPx, elements } of Object.values(this.fontGroups)) {
      for (const element of elements) element.style.fontSize = `${fontPx}px`
    }
    if (enclosing) this.fontGroups = enclosing
  }

  GetContainer(id: string): Tile | undefined {
    return this.elementMap[id]
  }

  getButtonGroup(groupName: string): Record<string, Tile> {
    this.buttonGroups[groupName] ??= {}
    return this.buttonGroups[groupName]
  }

  // Contexts

  UpdateContext(
    updates: DataRecord,
    doTransition = false,
    callingTile?: Tile | null,
    targetTile?: Tile | null,
    updateCurrNavContext = false,
  ): void {
    Object.assign(this.context, updates)
    if (doTransition || updateCurrNavContext) Object.assign(this.curNavEntry?.context ?? {}, updates)
    if (callingTile) this.DoReRender(false, callingTile)
    if (doTransition) {
      this.update(targetTile ?? this.app)
      return
    }
    for (const { tile } of [...this.listeningTiles.values()]) {
      const { renderer } = tile
      if (renderer) callPlugin(renderer, () => renderer.OnContextUpdate(tile))
    }
  }

  /** Resolves and redraws what stands on the page. */
  private update(tile: Tile | null): void {
    if (!tile) return
    if (this.transitions.some(({ ApplyLayoutOnResolveDone }) => ApplyLayoutOnResolveDone)) {
      // Cancelled now, it would leave its page half built.
      this.updateWhenFinished = true
      return
    }
    // This update takes over what another one still waits for.
    const takesOver = this.activeTransition && this.activeTransition.targetContainer !== tile
    this.cancelTransitions()
    this.startTransition().Update(takesOver && this.app ? this.app : tile)
    if (this.curPopupContainer) this.DoReRender(false, this.curPopupContainer)
  }

  UpdateNavContext(updates: DataRecord): void {
    Object.assign(this.navContext, updates)
  }

  GetNavContext(): DataRecord {
    return this.navContext
  }

  addTileListener(tile: Tile): void {
    if (!tile.elementId) return
    const entry = this.listeningTiles.get(tile.elementId)
    if (entry) entry.count++
    else this.listeningTiles.set(tile.elementId, { tile, count: 1 })
  }

  removeTileListener(tile: Tile): void {
    const entry = this.listeningTiles.get(tile.elementId)
    if (entry && --entry.count === 0) this.listeningTiles.delete(tile.elementId)
  }

  // Transitions

  /** The page transition or context update that has begun last of those that run. */
  get activeTransition(): TileTransitionController | null {
    return this.transitions.at(-1) ?? null
  }

  protected cancelTransitions(transitions = this.transitions): void {
    for (const transition of transitions) transition.cancel()
    this.transitions = this.transitions.filter((transition) => !transitions.includes(transition))
  }

  private startTransition(onFinished?: () => void): TileTransitionController {
    const transition = new TileTransitionController(() => {
      this.transitions = this.transitions.filter((other) => other !== transition)
      onFinished?.()
      if (this.openWhenFinished?.frame === transition) this.openWhenFinished.open()
      if (!this.updateWhenFinished || this.activeTransition) return
      this.updateWhenFinished = false
      this.update(this.app)
    })
    this.transitions.push(transition)
    return transition
  }

  /**
   * Ends what is on its way in a container that gets another page, and an update wherever it is; pages beside the
   * container still come.
   *
   * @returns whether something around the container is still to be drawn anew
   */
  private makeWayIn(container: Tile): boolean {
    const ended = this.transitions.filter(
      (transition) => !transition.ApplyLayoutOnResolveDone || transition.isBuildingWithin(container),
    )
    this.cancelTransitions(ended)
    const update = ended.find(({ updatedTile }) => updatedTile && !updatedTile.isWithin(container))
    if (update?.isUnfinishedOutside(container)) this.updateWhenFinished = true
    return !!update || ended.some(({ needsFullRerender }) => needsFullRerender)
  }

  /**
   * Shows a layout in a container.
   *
   * @param target a container's id, "content" for the whole app, or "@curr" for the current page's container
   * @param layoutName a layout's name, or "@curr" for the current page's layout
   * @param context updates of the global context; even an empty map redraws the whole app around the container
   * @param firstRender redraws nothing but the container
   * @param scrollTop nothing here gives it, or calls `Tile.SaveScrollInfo` and `Tile.ApplyScrollInfo`: Back scrolls by
   *   `NavHistory.restorePage`
   * @param updateCurrNavContext without an entry of its own, the choice becomes part of the current one
   */
  transition(
    target: string,
    layoutName: string | undefined,
    context: DataRecord | null = null,
    addNavHistory = false,
    firstRender = false,
    scrollTop?: number | null,
    options?: TransitionOptions | null,
    updateCurrNavContext = false,
  ): void {
    const current = this.curNavEntry
    const containerId = target === '@curr' ? current?.target : target
    const open = () =>
      this.transition(target, layoutName, context, addNavHistory, firstRender, scrollTop, options, updateCurrNavContext)
    this.openWhenLoaded = null
    this.history.forgetReplay()
    const frame =
      containerId && this.transitions.find((other) => other.isBuildingAround(this.GetContainer(containerId)))
    if (frame) {
      // Cancelled now, the frame would stay on its loading layout, with the page unseen behind it.
      this.openWhenFinished = { frame, open }
      return
    }

    if (layoutName === 'loginScreen') this.usingAsGuest = false
    if (layoutName === '@curr') {
      if (!current) return
      this.history.keepPage()
      layoutName = this.history.layoutNameOf(current)
      addNavHistory = false
    }
    if (containerId === undefined || layoutName === undefined) return

    let container = this.GetContainer(containerId)
    if (!container && containerId === 'content') {
      container = this.app ?? undefined
      if (container && current) {
        current.isOver ||= !this.isRefreshable
        // Coming back to the page that is left now means rebuilding the frame around it.
        current.reloadApp = true
      }
    }
    if (!container) {
      // A message has taken the place of the frame around the current page: the way back builds one again.
      if (target === '@curr') this.popNavHistory()
      return
    }

    const analytics = new PageTransitionData(container, current?.pageTiming ?? 0)
    const definition = this.getSelectedLayout(layoutName)
    const loading = definition?.plugins && this.loadPlugins(definition.plugins)
    if (loading) {
      // Who goes elsewhere meanwhile stays there.
      this.openWhenLoaded = open
      loading.then(() => {
        if (this.openWhenLoaded === open) open()
      })
      return
    }
    const addsEntry = addNavHistory && !definition?.neverAddToNavHistory
    // The entry that is left keeps its own choice, such as the tab that Back returns to.
    if (context) this.UpdateContext(context, false, null, null, updateCurrNavContext && !addsEntry)
    if (!definition) {
      // The page stays. Its menu may have lit up for the other one already.
      container.container?.SignalReresolveListeners()
      return
    }
    if (addsEntry) this.history.push(containerId, layoutName)
    // A tab that shows another page in place of the entry's own: coming back means coming back to that one.
    else if (updateCurrNavContext && current?.target === containerId) {
      Object.assign(current, { payload: layoutName, isOver: false })
    } else if (definition.returnsTo) this.history.returnTo(containerId, definition.returnsTo)

    const isAppOutdated = this.makeWayIn(container)
    const transition = this.startTransition(() => {
      this.history.restorePage(container)
      window.dispatchEvent(new Event('transitionEvent'))
    })
    transition.needsFullRerender = isAppOutdated || (!!context && !firstRender)
    transition.transition(container, layoutName, context, scrollTop, options)
    analytics.SendPageTransitionAnalytics(definition.layoutName ?? layoutName)
  }

  /** @param orientation asked for unless the layout names its own */
  transitionWithOrientationChange(
    orientation: Orientation,
    target: string,
    layoutName: string | undefined,
    context: DataRecord | null = null,
    addNavHistory = false,
    scrollTop?: number | null,
  ): void {
    this.transition(target, layoutName, context, addNavHistory, false, scrollTop, { orientation })
  }

  /** Shows the outer layout that fits the app's state. */
  goHome(): void {
    this.transition('outercontainer', this.storeOuterLayout(), {}, true, true)
  }

  // History

  get curNavEntry(): NavEntry | null {
    return this.history.current
  }

  get isRefreshable(): boolean {
    return this.history.isRefreshable
  }

  /** The latest last; the entry on show is not among them. */
  get navHistory(): NavEntry[] {
    return this.history.stack
  }

  /** @param force puts the entry below the current one */
  pushNavHistory(target: string, layoutName: string | undefined, force = false): void {
    this.history.push(target, layoutName, force)
  }

  /** Where the entry that has just been popped is shown, and what there: with the pages that the way back has passed. */
  ApplyReplayStack(): { target: string; payload: string } | null {
    const { current } = this.history
    return current && { target: current.target, payload: this.history.replay(current) }
  }

  popNavHistory(): void {
    this.history.pop()
  }

  interrupt(target: string, layoutName: string): void {
    this.history.interrupt(target, layoutName)
  }

  refreshFromNavHistory(): void {
    this.showAgain(() => this.history.refresh())
  }

  /** The page whose plug-ins are still on their way comes all the same. */
  private showAgain(build: () => void): void {
    const { openWhenLoaded } = this
    build()
    this.openWhenLoaded = openWhenLoaded
  }

  clearNavHistory(): void {
    this.history.clear()
  }

  fabricateLoginScreenNavHistory(): void {
    this.history.fabricateLoginScreen()
  }

  // Orientation and size

  /** @param callback called at once unless the screen turns */
  setOrientation(orientation: Orientation, callback: () => void): void {
    if (orientation !== this.orientation) this.turnScreen(orientation)
    if (this.orientationChange) this.whenTurned.push(callback)
    else callback()
  }

  private turnScreen(orientation: Orientation): void {
    this.orientation = orientation
    if (!canLockOrientation()) return
    const isTurning = !!this.orientationChange
    this.orientationChange?.cancel()
    this.orientationChange = new OrientationChangeManager()
    this.orientationChange.setOrientation(orientation, () => this.onTurned(), isTurning)
  }

  private onTurned(): void {
    this.orientationChange = null
    this.updateSizeForOrientationChange()
    for (const callback of this.whenTurned.splice(0)) callback()
  }

  /**
   * Tiles draw for the width that they are made in. The keyboard takes only height, which few grids look at; what was
   * made above it grows when it goes.
   */
  protected readonly fitWindow = () => {
    const { innerWidth, innerHeight } = window
    const needsHeight = !!this.app?.container?.layoutConfig?.leastHeight
    const fitsHeight = needsHeight ? innerHeight === this.curHeight : innerHeight <= this.curHeight
    if (this.orientationChange || (innerWidth === this.curWidth && fitsHeight)) return
    const { curNavEntry: current } = this
    if (!this.isRefreshable && !(current?.isOver && this.history.isOnShow(current))) {
      window.addEventListener('transitionEvent', this.fitWindow, { once: true })
      return
    }
    const waiting = this.openWhenFinished
    const isWaiting = waiting && this.transitions.includes(waiting.frame)
    const tempLayout = this.layouts[TEMP_LAYOUT]?.default
    this.updateSizeForOrientationChange()
    this.showAgain(() => this.history.rebuild())
    if (!isWaiting) return
    // Its frame will never stand: it comes in the new one, which may have taken the name of its layout.
    this.storeTempLayout(tempLayout)
    waiting.open()
  }

  updateSizeForOrientationChange(): void {
    this.curWidth = window.innerWidth
    this.curHeight = window.innerHeight
    this.app?.SetSize(this.curWidth, this.curHeight - this.deviceStatusBarSize)
  }
}
