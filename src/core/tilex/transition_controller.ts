import { app, type TransitionOptions } from '../app.ts'
import type { DataRecord } from '../data.ts'
import type { DataResolver } from '../elementBase.ts'
import { appProfile } from '../profiler.ts'
import type { LayoutDefinition, LayoutElement } from './layout_types.ts'
import { DoFadeIn, DoFlyIn } from './page_animation.ts'
import { callPlugin } from './plugin_call.ts'
import type { Tile } from './tile.ts'

/** What has chosen a container's layout: a `contentKey` in its tile's data, or an item of the context. */
type LayoutSelection = { dataTile: Tile; contentKey: unknown } | { contextItem: string }

/** With it goes what to build again when another layout is due. */
export type LayoutDependency = LayoutSelection & {
  /** Target and layout name of the transition that built the container. */
  targetContainer: Tile
  targetData: string
}

interface ElementTask {
  parenttile: Tile
  elementdef: LayoutElement
  /** What the parent passes down to the new tile's data. */
  dataFromParent?: DataRecord | null
}

/** What each type of task needs. */
interface TaskData {
  createtile: ElementTask
  createcontainer: ElementTask
  createlayout: {
    targettile: Tile
    layoutObj?: LayoutDefinition
    /** Chooses the layout when none is given. */
    layoutElement?: LayoutElement
    addresolvechildren: boolean
    dataFromParent?: DataRecord | null
  }
  resolve: { targettile: Tile }
  resolvechildren: { targettile: Tile }
  evaluatecontextdependency: { contextDependantLayout: LayoutDependency }
  cleartiles: { targettile: Tile }
}

type TaskType = keyof TaskData

export type TransitionTask = { [Type in TaskType]: { type: Type; data: TaskData[Type] } }[TaskType]

/** A tile whose resolvers are running. */
interface TileWaitEntry {
  waitFlags: number
  /** Resolvers of other tiles that need this one's data. */
  listeners: DataResolver[]
}

/** A container that gets another layout. */
interface Page {
  layoutName: string
  layout: LayoutDefinition
}

/**
 * Carries out one change of the screen tree: a transition shows another layout in a container, an update resolves what
 * is there again and draws it anew.
 *
 * The work is cut into tasks, and the tasks into queues. A queue runs when every resolver started so far has finished,
 * so the data of a container is there before its tiles are chosen. Nothing defers: when all resolvers answer at once,
 * the new page stands when `transition` returns.
 */
export class TileTransitionController {
  /** Held by the transition while it starts, by each running queue and by each run of a tile's resolvers. */
  waitFlags = 0
  waitingTiles = new Map<Tile, TileWaitEntry>()
  /** When the resolvers that are running were started, by `performance.now()`. */
  waitingSince: number | undefined
  /** How long it waits for what is optional, ms, if not as long as usual. */
  patience: number | undefined
  /** What resolvers have asked for and got no answer to, by name. */
  readonly unanswered = new Set<string>()
  cancelled = false

  /** Those not yet run. */
  taskQueues: TransitionTask[][] = []
  /** Opened last; it gets the new tasks, also while it runs. */
  curQueue: TransitionTask[] = []
  /** Runs after all others. */
  finalQueue: TransitionTask[] = []

  targetContainer: Tile | null = null
  scrollTop: number | null | undefined
  /** A layout is being built: it is applied, drawn and animated at the end. */
  ApplyLayoutOnResolveDone = false
  /** An update is looking for containers whose layout was chosen at run time. */
  inUpdate = false
  /** Set by the caller: the whole app is drawn again at the end. */
  needsFullRerender = false

  private readonly pages = new Map<Tile, Page>()
  /** What an update draws anew. */
  updatedTile: Tile | null = null
  private finished = false
  private endProfileFunc: ((note?: string) => void) | null = null

  /** @param onFinished called once at the end, never after `cancel` */
  constructor(private onFinished?: () => void) {
    this.openQueue()
  }

  SetOnFinished(onFinished: () => void): void {
    this.onFinished = onFinished
  }

  /**
   * @param _context has been applied by the caller
   * @returns null when there is no such layout
   */
  transition(
    targetContainer: Tile,
    layoutName: string,
    _context?: DataRecord | null,
    scrollTop?: number | null,
    options?: TransitionOptions | null,
  ): null | undefined {
    const { controller } = app
    const layout = controller.getSelectedLayout(layoutName)
    if (!layout) return null
    this.endProfileFunc = appProfile.startFrame(`Transition-${layoutName}`)
    this.targetContainer = targetContainer
    this.scrollTop = scrollTop
    this.ApplyLayoutOnResolveDone = true
    this.IncWaitFlag()
    targetContainer.MakeContainer().ClearTiles()

    const start = () => {
      if (this.cancelled) return
      this.buildPage(targetContainer, { layoutName, layout })
      this.RunNextTaskQueue()
      this.DecWaitFlag()
    }
    const { orientation } = layout.layout
    const wanted = orientation && orientation !== 'any' ? orientation : options?.orientation
    // A page that asks for nothing still waits for a turn that is under way.
    controller.setOrientation(wanted ?? controller.orientation, start)
    appProfile.endFrame()
    return undefined
  }

  /** Runs the resolvers of a part of the screen again and draws it anew. */
  Update(targetContainer: Tile): void {
    this.targetContainer = targetContainer
    this.updatedTile = targetContainer
    this.IncWaitFlag()
    this.inUpdate = true
    this.AddTask('resolve', { targettile: targetContainer })
    this.RunNextTaskQueue()
    this.inUpdate = false
    this.DecWaitFlag()
  }

  /** Builds what stands in a tile anew, of data that has come late. */
  Refill(tile: Tile): void {
    // Its own resolvers have just run.
    tile.resolved = true
    this.IncWaitFlag()
    this.AddTask('cleartiles', { targettile: tile })
    this.AddTask('createlayout', { targettile: tile, layoutElement: tile.elementDef, addresolvechildren: true })
    this.RunNextTaskQueue()
    this.DecWaitFlag()
  }

  /** Resolvers that are running still write their data, but nothing more is built or drawn. */
  cancel(): void {
    this.endProfileFunc?.('cancelled')
    this.endProfileFunc = null
    this.cancelled = true
    if (this.targetContainer) forgetResolved(this.targetContainer)
  }

  // Tasks

  /** What is queued after a "resolve" task runs when the resolvers have finished. */
  AddTask<Type extends TaskType>(type: Type, data: TaskData[Type]): TransitionTask {
    const queue = type === 'resolvechildren' ? this.finalQueue : this.curQueue
    const task = { type, data } as TransitionTask
    queue.push(task)
    if (type === 'resolve') this.openQueue()
    return task
  }

  private openQueue(): void {
    this.curQueue = []
    this.taskQueues.push(this.curQueue)
  }

  /** Runs the next queue; what its tasks add to it is part of it. */
  RunNextTaskQueue(): void {
    const queue = this.taskQueues.shift() ?? this.finalQueue
    // Resolvers may call back at any moment: without this wait the next queue would start within this one.
    this.IncWaitFlag()
    // What belongs to a page that was given up must not get into the one that took its place.
    while (!this.cancelled && this.RunNextTask(queue));
    if (this.waitingTiles.size && !this.cancelled) this.showLoadingLayouts()
    this.DecWaitFlag()
  }

  /** False when the queue is empty. */
  RunNextTask(queue: TransitionTask[]): boolean {
    const task = queue.shift()
    if (task) this.run(task)
    return !!task
  }

  private run({ type, data }: TransitionTask): void {
    switch (type) {
      case 'createtile':
        data.parenttile.container?.preApplyCreateTile(data.elementdef, data.dataFromParent)
        break
      case 'createcontainer':
        data.parenttile.container?.preApplyCreateContainer(data.elementdef, this, data.dataFromParent)
        break
      case 'createlayout': {
        const { targettile, layoutObj, layoutElement, addresolvechildren, dataFromParent } = data
        targettile.container?.createLayoutTasks(layoutObj, layoutElement, addresolvechildren, this, dataFromParent)
        break
      }
      case 'resolve':
        data.targettile.Resolve(this, true)
        break
      case 'resolvechildren':
        data.targettile.Resolve(this, false, true)
        break
      case 'evaluatecontextdependency':
        this.TransitionOnUpdate(data.contextDependantLayout)
        break
      case 'cleartiles':
        data.targettile.container?.ClearTiles()
        break
    }
  }

  // Waiting for data

  /** Has the transition wait, for the tile's resolvers when one is given. */
  IncWaitFlag(tile?: Tile | null): void {
    this.waitFlags++
    if (!tile) return
    this.waitingSince ??= performance.now()
    const entry = this.waitingTiles.get(tile)
    if (entry) entry.waitFlags++
    else this.waitingTiles.set(tile, { waitFlags: 1, listeners: [] })
  }

  DecWaitFlag(tile?: Tile | null): void {
    const entry = tile && this.waitingTiles.get(tile)
    if (entry && --entry.waitFlags === 0) {
      this.waitingTiles.delete(tile)
      if (!this.waitingTiles.size) this.waitingSince = undefined
      // They may finish right here, and so must do it while this wait is still held.
      for (const resolver of entry.listeners) {
        callPlugin(resolver, () => resolver.OnOtherTileResolversComplete(tile))
      }
    }
    this.waitFlags--
    if (this.waitFlags || this.cancelled || this.finished) return
    if (this.taskQueues.length || this.finalQueue.length) this.RunNextTaskQueue()
    else this.complete()
  }

  IsResolverRunningForTile(tile: Tile): boolean {
    return this.waitingTiles.has(tile)
  }

  /** False when the tile's resolvers are done: the resolver need not wait. */
  ListenForTileResolverComplete(tile: Tile, resolver: DataResolver): boolean {
    const entry = this.waitingTiles.get(tile)
    entry?.listeners.push(resolver)
    return !!entry
  }

  // Pages

  private buildPage(tile: Tile, page: Page): void {
    this.ApplyLayoutOnResolveDone = true
    this.pages.set(tile, page)
    this.AddTask('createlayout', { targettile: tile, layoutObj: page.layout, addresolvechildren: false })
    this.AddTask('resolvechildren', { targettile: tile })
  }

  /** An empty page must not stay empty while its data is on the way. */
  private showLoadingLayouts(): void {
    for (const [tile, { layout }] of this.pages) {
      const loadingLayout = layout.loadingLayout && app.controller.getSelectedLayout(layout.loadingLayout)
      if (loadingLayout && !tile.element?.firstChild) tile.container?.ShowLoadingLayout(loadingLayout)
    }
  }

  /** Notes what has chosen a container's layout, so that an update can tell when another one is due. */
  RegisterContextDependantLayout({ container, parentTile }: Tile, selection: LayoutSelection): void {
    if (!container || !parentTile?.container) return
    for (let targetContainer: Tile | null = parentTile; targetContainer; targetContainer = targetContainer.parentTile) {
      const targetData = this.pages.get(targetContainer)?.layoutName
      if (!targetData) continue
      container.contextDependantLayout = { ...selection, targetContainer, targetData }
      return
    }
  }

  /**
   * Builds the page anew that the container belongs to, when the key in the tile's data is another one by now. Who
   * changes an item of the context opens the container's new layout himself.
   */
  TransitionOnUpdate(dependency: LayoutDependency): void {
    const { targetContainer, targetData } = dependency
    if (!isOutdated(dependency)) return
    const layout = app.controller.getSelectedLayout(targetData)
    // Several containers of a page may have changed; one building serves them all.
    if (!layout || this.isRebuilt(targetContainer)) return
    this.AddTask('resolve', { targettile: targetContainer })
    this.AddTask('cleartiles', { targettile: targetContainer })
    this.buildPage(targetContainer, { layoutName: targetData, layout })
  }

  /** Whether the tile stands in a page that isn't complete yet. */
  isBuildingAround(tile: Tile | undefined): boolean {
    return !this.finished && !!tile && this.isRebuilt(tile.parentTile)
  }

  private isRebuilt(tile: Tile | null): boolean {
    return !!tile && (this.pages.has(tile) || this.isRebuilt(tile.parentTile))
  }

  /** Of a transition that builds pages: whether one of them stands in the tile. */
  isBuildingWithin(tile: Tile): boolean {
    return [this.targetContainer, ...this.pages.keys()].some((page) => page?.isWithin(tile))
  }

  /** Whether tiles that don't lie in that one still wait for their data or for the layout that this chooses. */
  isUnfinishedOutside(tile: Tile): boolean {
    const choosing = this.taskQueues
      .flat()
      .flatMap(({ type, data }) => (type === 'evaluatecontextdependency' ? data.contextDependantLayout : []))
      .flatMap((dependency) => ('dataTile' in dependency ? dependency.dataTile : []))
    return [...this.waitingTiles.keys(), ...choosing].some((unfinished) => !unfinished.isWithin(tile))
  }

  /** Everything is built and has its data. */
  private complete(): void {
    const { controller } = app
    this.finished = true
    const pages = [...this.pages].filter(([tile]) => !tile.destroyed)
    for (const [tile] of pages) {
      tile.container?.ClearLoadingLayout()
      controller.DoRender(tile)
      if (tile.container) tile.container.alreadyRendered = true
    }
    const outdated = this.needsFullRerender ? controller.app : this.updatedTile
    if (outdated && !this.cancelled) controller.DoReRender(true, outdated)
    for (const [{ container }] of pages) if (container) container.alreadyRendered = false
    // A plug-in may have started another transition while this one drew.
    if (this.cancelled) return

    // Drawn alone, a tile leaves those around it where they were.
    if (!this.needsFullRerender) for (const tile of [...pages.map(([tile]) => tile), outdated]) tile?.placeAround()
    this.DoPageAnimation()
    if (this.scrollTop && this.targetContainer?.element) this.targetContainer.element.scrollTop = this.scrollTop
    this.finish()
  }

  /** Lets the new pages come in, each the way that its layout names or else the app's own. */
  DoPageAnimation(): void {
    const { pageTransition } = app.controller
    for (const [{ element, destroyed }, { layout }] of this.pages) {
      if (!element || destroyed) continue
      if (layout.flyinFrom || pageTransition === 'flyin') DoFlyIn(element, layout.flyinFrom, layout.flyinTime)
      else if (pageTransition === 'fadein') DoFadeIn(element)
    }
  }

  private finish(): void {
    if (this.endProfileFunc) {
      this.endProfileFunc()
      this.endProfileFunc = null
      appProfile.print()
    }
    this.onFinished?.()
  }
}

const isOutdated = (selection: LayoutSelection): boolean =>
  'dataTile' in selection && selection.dataTile.data.contentKey !== selection.contentKey

/** The tile and all below it run their resolvers again when they are asked next. */
function forgetResolved(tile: Tile): void {
  tile.resolved = false
  for (const child of tile.container?.tileList ?? []) forgetResolved(child)
}
