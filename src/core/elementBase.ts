import { app, type Controller } from './app.ts'
import type { DataRecord } from './data.ts'
import { RenderBottomDecoration, RenderTopDecoration } from './decorations.ts'
import { localize } from './localization.ts'
import { type Destination, ResolverDataController } from './resolver_data_controller.ts'
import { SyncPromise } from './syncObject.ts'
import type { DataController, SwipeDirection, Tile, TouchController } from './tilex/index.ts'
import type { ResolverDefinition, TileData } from './tilex/layout_types.ts'

export { ResolverDataControllerProxy } from './resolver_data_controller.ts'

/** True when the touch is handled. Any other result passes it on to the parent tile. */
// biome-ignore lint/suspicious/noConfusingVoidType: most handlers act without an answer
export type TouchResult = boolean | void

/** What renderers and touch handlers have in common: named values of the tile and of the global context. */
class TilePlugin {
  datacontroller!: ResolverDataController

  /** Called at every render; the first one binds the plug-in to the tile's data. */
  initData(tileData: TileData, contextContainer: Controller): void {
    this.datacontroller ??= new ResolverDataController({}, tileData, contextContainer)
  }

  getValue(name: string): unknown {
    return this.datacontroller.getValue(name)
  }

  getDataValue(name: string): unknown {
    return this.datacontroller.getDataValue(name)
  }

  getContextValue(name: string): unknown {
    return this.datacontroller.getContextValue(name)
  }

  /** What goes into the global context is there, and announced, when this returns. */
  setValue(name: Destination, value: unknown): void {
    this.datacontroller.setValue(name, value)
    this.datacontroller.final()
  }

  setDataValue(name: Destination, value: unknown): void {
    this.datacontroller.setDataValue(name, value)
  }

  setContextValue(name: Destination, value: unknown): void {
    this.datacontroller.setContextValue(name, value)
    this.datacontroller.final()
  }
}

/**
 * Draws a tile; most renderers override `RenderHTML` alone. The rows of some lists share an instance: what it keeps of one
 * tile belongs into that tile's `cache`.
 */
export class TileRenderer extends TilePlugin {
  /** Tells renderers apart. */
  readonly id = (Math.random() * 0xffffffff).toString(16)
  /** Keys of the tile data that hold token strings. */
  lockeys?: readonly string[]

  /** Token strings are resolved at a tile's first render only. */
  localizeDataString(tile: Tile, text: unknown): unknown {
    return typeof text === 'string' && !tile.cache['localizedStrings'] ? localize(text) : text
  }

  localizeAllDataStrings(tile: Tile): void {
    const { data, cache } = tile
    for (const key of this.lockeys ?? []) {
      const value = data[key]
      if (Array.isArray(value)) {
        for (const [index, text] of value.entries()) value[index] = this.localizeDataString(tile, text)
      } else if (value) {
        data[key] = this.localizeDataString(tile, value)
      }
    }
    cache['localizedStrings'] = true
  }

  /** The tile data's picture, as large as the tile allows and in its middle. */
  MakeImgHTML(tile: Tile): string {
    const { imgsrc, imgWidth, imgHeight } = tile.data
    const width = tile.width ?? 0
    const height = tile.ContentHeight() ?? 0
    const aspect = Number(imgWidth) / Number(imgHeight)
    const fillsWidth = aspect > width / height
    const pictureWidth = fillsWidth ? width - PICTURE_MARGINS : Math.floor(aspect * (height - PICTURE_MARGINS))
    const pictureHeight = fillsWidth ? pictureWidth / aspect : height - PICTURE_MARGINS
    const picture = document.createElement('img')
    const place = `width:${pictureWidth}px;height:${pictureHeight}px;margin-top:${(height - pictureHeight) / 2}px`
    picture.setAttribute('style', place)
    picture.setAttribute('src', String(imgsrc))
    return picture.outerHTML
  }

  RenderTile(tile: Tile): void {
    this.RenderHTML(tile)
  }

  RenderHTML(tile: Tile): void {
    const { html, imgsrc } = tile.data
    if (html) tile.UpdateHTML(String(html))
    else if (imgsrc) tile.UpdateHTML(this.MakeImgHTML(tile))
  }

  /** For tiles whose data sets `listenForContextChange`, after each context update that runs no transition. */
  OnContextUpdate(_tile: Tile): void {}

  RenderTopDecorations(tile: Tile): void {
    const { topdivider, dividerstyle, dividercolor } = tile.data
    if (topdivider && !tile.cache['topdivider']) RenderTopDecoration(tile, dividerstyle || dividercolor)
  }

  RenderBottomDecorations(tile: Tile): void {
    const { bottomdivider, dividerstyle, dividercolor } = tile.data
    if (bottomdivider) RenderBottomDecoration(tile, dividerstyle || dividercolor)
  }

  /** The tile is in its place. This may be called more than once a render. */
  PostRender(_tile: Tile): void {}

  Destroy(_tile: Tile): void {}
}

/** px, both sides together. */
const PICTURE_MARGINS = 6

const FEEDBACK_START = ['animationstart', 'transitionstart']
const FEEDBACK_END = ['animationend', 'transitionend']

/**
 * Answers touches on a tile, or on all rows of a list: see `TileRenderer`. Places are px from the tile's upper left corner.
 * Presses, taps and cancels come from the touch controller; long taps, drags and swipes from nowhere yet.
 */
export class TouchHandler extends TilePlugin {
  private taps = 0

  /** Called at every render, before the renderer draws. */
  initializeTile(_tile: Tile): void {}

  /**
   * Plays the tap feedback, on the whole tile or a part of it; what the tap does belongs into the promise's `then`. Of
   * taps that come faster than the feedback only the last acts: a double tap opens a page once.
   */
  ShowUIFeedback(
    tile: Tile,
    touchedElement?: HTMLElement | null,
    _offX?: number,
    _offY?: number,
    _touchController?: TouchController,
  ): SyncPromise<void> {
    const element = touchedElement ?? tile.element
    const { doNotAnimate, uiFeedbackClass, shortAnimation } = tile.data
    const feedbackClass = String(uiFeedbackClass || 'uifeedback')
    const tap = ++this.taps
    return new SyncPromise<void>((accept) => {
      if (doNotAnimate || !element) accept()
      if (!element) return

      const listening = new AbortController()
      const on = (events: readonly string[], action: () => void) => {
        const listener = (event: Event) => {
          // Spinners and the like inside the element have animations of their own.
          if (event.target === element) action()
        }
        for (const event of events) element.addEventListener(event, listener, { signal: listening.signal })
      }
      if (shortAnimation) on(FEEDBACK_START, accept)
      on(FEEDBACK_END, () => {
        listening.abort()
        element.classList.remove(feedbackClass)
        // What has come meanwhile by itself is not what the finger meant.
        if (tap === this.taps && !document.body.inert) accept()
      })

      element.classList.remove(feedbackClass)
      // Only a layout in between makes the page see that the class comes anew, and start the animation again.
      void element.offsetWidth
      element.classList.add(feedbackClass)
    })
  }

  OnPress(_tile: Tile, _offX: number, _offY: number, _touchController: TouchController): TouchResult {
    return false
  }

  OnTap(_tile: Tile, _offX: number, _offY: number, _touchController: TouchController): TouchResult {
    return false
  }

  /** Nothing sends it. Neither are the drags and swipes below ever sent: the phone itself scrolls the page. */
  OnLongTap(_tile: Tile, _offX: number, _offY: number, _touchController: TouchController): TouchResult {
    return false
  }

  OnDrag(
    _tile: Tile,
    _startX: number,
    _startY: number,
    _dragX: number,
    _dragY: number,
    _velocity: number,
    _touchController: TouchController,
  ): TouchResult {
    return false
  }

  OnEndDrag(
    _tile: Tile,
    _startX: number,
    _startY: number,
    _dragX: number,
    _dragY: number,
    _velocity: number,
    _touchController: TouchController,
  ): TouchResult {
    return false
  }

  OnSwipe(
    _tile: Tile,
    _startX: number,
    _startY: number,
    _direction: SwipeDirection,
    _velocity: number,
    _touchController: TouchController,
  ): TouchResult {
    return false
  }

  /** The back button, or a touch on the mask. `data` is what was registered for it. */
  OnCancel(_tile: Tile, _data: DataRecord | null, _touchController: TouchController): TouchResult {
    return false
  }

  Destroy(_tile: Tile): void {}
}

/** Fills a tile's data before it is drawn. Each run has an instance of its own. */
export abstract class DataResolver {
  /** The resolver's settings. */
  def!: ResolverDefinition
  tile!: Tile
  dataController!: DataController
  controller!: ResolverDataController

  configure(def: ResolverDefinition, tile: Tile, contextContainer: Controller, dataController: DataController): void {
    this.def = def
    this.tile = tile
    this.dataController = dataController
    this.controller = new ResolverDataController(def, tile.data, contextContainer)
  }

  /** Does the work and calls back once, at once or later, whether it has succeeded or not. */
  abstract Resolve(callback: () => void): void

  /** Applies what was written for the global context; the engine calls it after the resolver has called back. */
  final(): void {
    this.controller.final()
  }

  getValue(name: string): unknown {
    return this.controller.getValue(name)
  }

  getDefValue(name: string): unknown {
    return this.controller.getDefValue(name)
  }

  getDataValue(name: string): unknown {
    return this.controller.getDataValue(name)
  }

  getContextValue(name: string): unknown {
    return this.controller.getContextValue(name)
  }

  setValue(name: Destination, value: unknown): void {
    this.controller.setValue(name, value)
  }

  setDataValue(name: Destination, value: unknown): void {
    this.controller.setDataValue(name, value)
  }

  setContextValue(name: Destination, value: unknown): void {
    this.controller.setContextValue(name, value)
  }

  /** The resolvers of a tile are done that this one asked the transition about. */
  OnOtherTileResolversComplete(_tile: Tile): void {}

  /** The account to ask about: the one the settings name, else the player's own. */
  getAccountId(): unknown {
    const { account_id: ownId, context } = app.controller
    const contextKey = this.getValue('account_id_context')
    if (!contextKey) return this.getValue('account_id') || ownId
    const id = context[String(contextKey)] ?? ownId
    return typeof id === 'string' && id.toLowerCase() === 'loggedinuser' ? ownId : id
  }
}
