import type { NavEntry } from '../core/app.ts'
import { copyObject } from '../core/apptools.ts'
import { type DataRecord, readList } from '../core/data.ts'
import type { Tile } from '../core/tilex/index.ts'
import type { LayoutDefinition, LayoutElement } from '../core/tilex/layout_types.ts'
import { readTypedTexts, typeAgain } from '../platform/typed_texts.ts'
import type { ScreenController } from './screen_controller.ts'

/** The layout name under which the controller shows layouts made on the fly. */
export const TEMP_LAYOUT = '_tempBackLayout'

/** An entry without a layout of its own stands for the applet's outer layout, whatever that is when it is shown. */
const isOuterLayout = (layoutName: string | undefined): layoutName is undefined | typeof TEMP_LAYOUT =>
  !layoutName || layoutName === TEMP_LAYOUT

/** Context that only one of them has came later, such as choices on the page itself. */
const isSamePage = (a: NavEntry, b: NavEntry): boolean =>
  a.target === b.target &&
  a.payload === b.payload &&
  Object.entries(a.context).every(
    ([key, value]) => !Object.hasOwn(b.context, key) || JSON.stringify(value) === JSON.stringify(b.context[key]),
  )

/** The element of a frame that makes the container with that id. */
const elementFor = (frame: LayoutDefinition | undefined, id: string): LayoutElement | undefined =>
  frame?.elements.find((element): element is LayoutElement => typeof element === 'object' && element.id === id)

/** Puts an entry's page into the container of that frame which it was shown in. */
function fillContainer(frame: LayoutDefinition, { target, payload }: Pick<NavEntry, 'target' | 'payload'>): void {
  const element = elementFor(frame, target)
  if (element && !isOuterLayout(payload)) element.content = payload
}

const withTilesInside = (tile: Tile): Tile[] => [tile, ...(tile.container?.tileList ?? []).flatMap(withTilesInside)]

const tilesAround = ({ parentTile }: Tile): Tile[] => (parentTile ? [parentTile, ...tilesAround(parentTile)] : [])

/** What the user scrolls: the container, the page in it when it holds a frame, or the page around it. */
function scrollerOf(tile?: Tile): HTMLElement | undefined {
  const tiles = tile ? [...withTilesInside(tile), ...tilesAround(tile)] : []
  const elements = tiles.flatMap(({ element, container }) => (container?.scrolling && element) || [])
  return elements.find(({ scrollHeight, clientHeight }) => scrollHeight > clientHeight)
}

/**
 * The screens that the user has come through. Screens are nested: a page fills a container of a frame or of another
 * page. Going back to an entry whose container is gone climbs on to one whose container is on screen, and puts the
 * entries passed on the way back into its layout.
 */
export class NavHistory {
  /** The latest last. The entry on show is not among them until the next one comes. */
  stack: NavEntry[] = []
  current: NavEntry | null = null
  /** Passed over during one back step, because their containers are not on screen. */
  private replayStack: NavEntry[] = []

  constructor(private readonly controller: ScreenController) {}

  /**
   * A forced entry goes below the current one: it is what the next back step finds. Where a page is on show that must be
   * left alone, all is over once the user leaves it: no step back leads there, or to what has opened it.
   */
  push(target: string, layoutName: string | undefined, force = false): void {
    const { controller, current } = this
    if (current && !current.isOver && this.isRefreshable) {
      this.notePage(current)
      this.stack.push(current)
    }
    controller.navContext = {}
    const entry: NavEntry = {
      target,
      payload: layoutName,
      context: { ...controller.context },
      navcontext: controller.navContext,
      pageTiming: Date.now(),
    }
    if (force) this.stack.push(entry)
    else this.current = entry
  }

  /**
   * Shows at once what the user must not miss, whatever fills the screen. Back leads to the page that he is on, or to the
   * one before a video, which ends here.
   */
  interrupt(target: string, layoutName: string): void {
    if (this.current?.target === 'content') this.current.isOver = true
    this.push(target, layoutName)
    const entry = this.current!
    entry.isOver = true
    this.controller.transition(target, layoutName)
    // The frame has made way for something else, or is still being built.
    if (!this.isOnShow(entry)) this.showOuterLayout(entry)
  }

  /**
   * Makes the user's last visit to a page the current entry, and forgets what he has opened since. In an empty history the
   * page is the first.
   */
  returnTo(target: string, layoutName: string): void {
    if (this.current?.payload === layoutName) return
    const index = this.stack.findLastIndex(({ payload }) => payload === layoutName)
    const [entry] = index < 0 ? [] : this.stack.splice(index)
    if (entry) {
      this.current = entry
      entry.pageTiming = Date.now()
      this.controller.navContext = entry.navcontext
    } else if (!this.current) this.push(target, layoutName)
  }

  pop(): void {
    this.forgetReplaced()
    this.showLast()
  }

  /** Shows the stack's last entry. One step back may pass over several, which come back with it. */
  private showLast(): void {
    const { controller } = this
    const entry = this.stack.pop()
    if (!entry) {
      // An error screen over the whole app has no entry; without this its back button would be dead.
      if (controller.app?.container?.layoutName !== controller.getOuterLayout()?.layoutName) this.showOuterLayout()
      return
    }

    // The transition reads here how long the page that is left has been looked at.
    entry.pageTiming = this.current?.pageTiming ?? 0
    this.current = entry

    if (entry.target === 'content' && this.replayStack.length) {
      // The frame that a login has brought gets its page back, like that of the start.
      Object.assign(entry, { target: 'outercontainer', payload: undefined })
    }
    // The frame alone can't bring back a container that stands within a page, such as that of its tabs.
    const needsFrame = entry.target === 'content' || (entry.reloadApp && this.isInFrame(entry))
    const isOnScreen = !!controller.GetContainer(entry.target)
    if (!needsFrame && !isOnScreen && this.stack.length) {
      this.replayStack.push(entry)
      this.showLast()
      return
    }

    // What has been passed over brings contexts of its own.
    if (needsFrame || !isOnScreen || !this.replayStack.length) this.restoreContexts([entry])
    if (needsFrame) {
      const { isOver } = entry
      this.showOuterLayout(entry)
      // The frame stands again, so the next return needs no rebuilding. What was over is the page that has made way.
      Object.assign(entry, { reloadApp: false, isOver })
    } else if (isOnScreen) {
      controller.transitionWithOrientationChange('portrait', entry.target, this.replay(entry), {})
      // What stands around a tab shows what the player has chosen since.
      if (!this.isInFrame(entry)) controller.UpdateContext({}, true)
    } else {
      this.showOuterLayout()
    }
    // Not always the entry's: what was passed over may be back on its page.
    this.current.pageTiming = Date.now()
  }

  private isInFrame({ target }: NavEntry): boolean {
    return !!elementFor(this.controller.getOuterLayout(), target)
  }

  /** From an error in the place of a page that was opened several times, the way back leads to the page before it. */
  private forgetReplaced(): void {
    const { current, stack } = this
    if (!current?.reloadApp) return
    while (stack.length && isSamePage(stack.at(-1)!, current)) stack.pop()
  }

  /** False while the current screen has made way for one that must be left alone. */
  get isRefreshable(): boolean {
    const { controller, current } = this
    const shown = (current && controller.GetContainer(current.target)) ?? controller.app
    return !shown?.container?.layout?.keepOnRefresh
  }

  /** Shows the current screen again, with fresh data. */
  refresh(): void {
    const { controller } = this
    if (!this.isRefreshable) return
    // A page that has come without an entry, such as one that follows a change, counts as well.
    const pages = [this.current?.payload, this.mainPage]
    const otherLayout = pages.map((name) => name && controller.applet.getLayoutOnResume(name)).find(Boolean)
    if (otherLayout) {
      this.clear()
      this.push('maincontent', otherLayout)
    }
    const { current } = this
    if (!current) {
      this.showOuterLayout()
    } else if (current.target === 'content' || controller.GetContainer(current.target)) {
      this.notePage(current)
      if (!otherLayout) this.clearForReturn(controller.GetContainer(current.target) ?? controller.app)
      controller.transitionWithOrientationChange('portrait', current.target, this.layoutNameOf(current))
    } else {
      // An error has taken its place, maybe one that came of the sleep itself: no answer reaches an app that sleeps.
      current.reloadApp = true
      this.stack.push(current)
      this.showLast()
    }
  }

  /** Builds all that is on show anew, whether the history knows it or not. */
  rebuild(): void {
    const { controller, current } = this
    const frame = copyObject(controller.app?.container?.layout)
    if (!frame) return
    fillContainer(frame, { target: 'maincontent', payload: this.mainPage })
    if (current) this.notePage(current)
    this.clearForReturn(controller.app)
    controller.transition('outercontainer', controller.storeTempLayout(frame))
  }

  /** Takes the tiles away that the same ones are to follow: what they forget when they go stays in the contexts. */
  private clearForReturn(container: Tile | null): void {
    const { controller, current } = this
    const contexts = [controller.context, current?.context ?? {}].map((context) => [context, { ...context }] as const)
    container?.container?.ClearTiles()
    for (const [context, held] of contexts) Object.assign(context, held)
  }

  /** Forgets everything; the next back step rebuilds the outer layout for the state that the app is in by then. */
  clear(): void {
    this.stack = []
    this.current = null
    this.push('content', undefined, true)
  }

  /** The login screen is no page of the history; this lets a page that it opens come back to it. */
  fabricateLoginScreen(): void {
    this.current ??= {
      target: 'outercontainer',
      payload: 'loginScreen',
      context: this.controller.context,
      navcontext: this.controller.navContext,
      pageTiming: Date.now(),
    }
  }

  /** Another page comes: what a back step has passed over is no longer needed. */
  forgetReplay(): void {
    this.replayStack = []
  }

  /** The current page is to be built anew. It comes back as it is, unless one without an entry has taken its place. */
  keepPage(): void {
    const { current } = this
    if (!current) return
    current.userScrolls = this.isOnShow(current)
    if (current.userScrolls) this.notePage(current)
  }

  /** The layout in the frame's main container, whether the history knows it or not. */
  private get mainPage(): string | undefined {
    return this.controller.GetContainer('maincontent')?.container?.layoutName
  }

  /** False when a page without an entry has taken its place. */
  isOnShow({ target, payload }: NavEntry): boolean {
    return this.controller.GetContainer(target)?.container?.layoutName === payload
  }

  private notePage(entry: NavEntry): void {
    entry.scrollTop = scrollerOf(this.controller.GetContainer(entry.target))?.scrollTop ?? entry.scrollTop
    const texts = this.isOnShow(entry) ? readTypedTexts(this.controller.app?.element) : []
    // None while the page is still on its way.
    if (texts.length) entry.typedTexts = texts
  }

  /** The container stands, and the user scrolls it from now on. A page that has come back with it is as it was left. */
  restorePage(container: Tile): void {
    const { current, controller } = this
    const page = controller.GetContainer(current?.target ?? '')
    if (!current || !page?.isWithin(container)) return
    current.userScrolls = true
    const { typedTexts } = current
    if (typedTexts && typeAgain(controller.app?.element, typedTexts)) current.typedTexts = undefined
    if (current.scrollTop === undefined) return
    const scroller = scrollerOf(page)
    if (scroller) scroller.scrollTop = current.scrollTop
    current.scrollTop = undefined
  }

  /** The layout name that shows the entry. */
  layoutNameOf(entry: NavEntry): string {
    return isOuterLayout(entry.payload) ? this.controller.storeOuterLayout() : entry.payload
  }

  /** Rebuilds the frame of the app, with the entry's page in its container. */
  private showOuterLayout(entry?: NavEntry): void {
    const { controller } = this
    const outer = controller.getOuterLayout(true)
    if (!outer) return
    if (entry) fillContainer(outer, entry)
    controller.transitionWithOrientationChange('portrait', 'content', controller.storeTempLayout(outer))
  }

  /**
   * Screens name context keys whose values survive the step back to the page before. The page's own go with it from tab to
   * tab.
   */
  private contextToKeep(): DataRecord {
    const { context } = this.controller
    return this.presentValues([...(readList(context['saveContextOnBack']) as string[]), ...this.ownKeys(this.mainPage)])
  }

  private ownKeys(layoutName: string | undefined): readonly string[] {
    return isOuterLayout(layoutName) ? [] : (this.controller.getSelectedLayout(layoutName)?.ownContext ?? [])
  }

  /** Takes the contexts of a page and its tabs into use, but for what no step back undoes there. */
  private restoreContexts(page: readonly NavEntry[]): void {
    const { controller } = this
    const kept = this.contextToKeep()
    const own = page.flatMap(({ payload }) => this.ownKeys(payload))
    const lasting = this.presentValues(controller.applet.lastingKeys.filter((key) => !own.includes(key)))
    // From now on it belongs to the page itself: the player may go on from there, and come back again.
    for (const { context, navcontext } of page) {
      Object.assign(context, kept)
      Object.assign(navcontext, kept)
    }
    controller.context = Object.assign({}, ...page.map(({ context }) => copyObject(context)), lasting)
    controller.navContext = Object.assign(page.at(-1)!.navcontext, ...page.map(({ navcontext }) => ({ ...navcontext })))
  }

  private presentValues(names: readonly string[]): DataRecord {
    const { context } = this.controller
    return Object.fromEntries(names.map((name) => [name, context[name]]))
  }

  /** Puts the entries passed over into the layout of the one whose container is on screen; returns its name. */
  replay(entry: NavEntry): string {
    const { controller } = this
    if (!this.replayStack.length) return this.layoutNameOf(entry)
    const layout = copyObject(controller.getSelectedLayout(this.layoutNameOf(entry)))
    // The oldest was passed over last.
    const entries = [entry, ...this.replayStack.toReversed()]
    if (layout) for (const skipped of entries.slice(1)) fillContainer(layout, skipped)
    // The newest page comes on show, with its tabs. It has taken the place of those before it, and of what was opened there.
    const first = entries.findLastIndex((one) => this.isInFrame(one))
    const page = entries.slice(Math.max(first, 0))
    this.current = entries.pop()!
    this.stack.push(...entries)
    this.restoreContexts(page)
    return controller.storeTempLayout(layout)
  }
}
