import type { Size } from '../../core/apptools.ts'
import { type DataRecord, isNumber } from '../../core/data.ts'
import { EventDispatcher } from '../../core/events.ts'
import type { logErrorMsg } from '../../core/logging.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { InfographicComponentBase } from '../infographic_components/base.ts'
import type { ComponentHost } from '../infographic_components/component_host.ts'
import type { ComponentControllerBase } from '../infographic_components/controllers.ts'
import { compositeScaleFactor } from '../infographic_tools.ts'
import { createLoadingDiv, removeLoadingDiv } from '../render_helper/spinner.ts'
import { canvasCache } from './canvas_cache.ts'
import {
  type ConfiguredComponent,
  configureComposite,
  createComponents,
  hasControllers,
  updateCompositeData,
} from './components.ts'
import type { CompositeDefinition } from './definitions.ts'
import { CompositeInputHandler } from './input_handler.ts'
import { CompositeRenderer } from './renderer.ts'

/** A size as hosts know it: one side may be missing. */
type Side = number | null | undefined

type LoadedCallback = (components: readonly ConfiguredComponent[]) => void

/** `data` and `context` give access to everything; what a composite shows of them stands in its texts. */
function toText({ data: _data, context: _context, ...values }: DataRecord): string | undefined {
  try {
    return JSON.stringify(values)
  } catch {
    return undefined
  }
}

/**
 * One live drawing on the page. Its host gives it a container and the tile's data, asks for the animation, and listens
 * to what the components report: "data" (`id`, `value`), "tap" (`value`, `sender`, `eventData`) and "draw" (`ctx`).
 */
export class Composite extends EventDispatcher implements ComponentHost {
  private built: readonly ConfiguredComponent[] = []
  /** Builds the components, which wait until the composite comes near the screen or somebody asks for them. */
  private waiting: (() => void) | undefined
  /** All components are ready to draw. */
  loaded = false
  destroyed = false

  /** Gone after `destroy`, like the renderer. */
  input: CompositeInputHandler | undefined
  private renderer: CompositeRenderer | undefined

  container: HTMLElement | undefined
  /** Only while the composite is on the screen or close to it. */
  canvas: HTMLCanvasElement | undefined
  ctx: CanvasRenderingContext2D | null = null
  /** px on the page */
  containerWidth = 0
  containerHeight = 0
  /** Drawing pixels. */
  width = 0
  height = 0

  owner: Tile | undefined
  ownerData: DataRecord = {}

  private readonly cache = new Map<string, unknown>()
  private loadingDiv: HTMLElement | null = null
  /** The data that the components have, as a text. */
  private dataText: string | undefined

  /** @param logging gets the errors of components */
  constructor(
    readonly definition: CompositeDefinition,
    readonly name: string,
    readonly logging?: { logErrorMsg: typeof logErrorMsg },
  ) {
    super()
    this.input = new CompositeInputHandler(definition.tileSettings.captureInputEvents)
    this.renderer = new CompositeRenderer(this)
  }

  /** Takes over the container of an earlier composite. */
  setElement(container: HTMLElement): void {
    this.container = container
  }

  /** Makes a container, which the host puts on the page. */
  createElement(width: Side, height: Side, data?: DataRecord): HTMLElement {
    const size = isNumber(width) && isNumber(height) ? { width, height } : this.calcSize(width, height, data)
    const container = document.createElement('div')
    container.style.width = `${size.width}px`
    container.style.height = `${size.height}px`
    this.container = container
    return container
  }

  calcSize(width: Side, height: Side, data: DataRecord = {}): Size {
    return this.rationalizeDimensions(width, height, data['numColumns'], data['numRows'])
  }

  /** Whole numbers. A missing side follows from the other by the given proportions or else the definition's. */
  rationalizeDimensions(width: Side, height: Side, numColumns?: unknown, numRows?: unknown): Size {
    const { cols, rows } = this.definition.tileSettings
    let [w, h] = [width ?? 0, height ?? 0]
    if (!isNumber(width)) w = Math.floor((h / (Number(numRows) || rows || 1)) * (cols || 1))
    else if (!isNumber(height)) h = Math.floor((w / (Number(numColumns) || cols || 1)) * (rows || 1))
    return { width: Math.round(w), height: Math.round(h) }
  }

  /**
   * Returns the container. What the components report while they are built reaches only those who listen already.
   *
   * @param owner may be left out
   */
  create(
    width: Side,
    height: Side,
    ownerData?: DataRecord | null,
    owner?: Tile | LoadedCallback | null,
    onLoaded?: LoadedCallback,
  ): HTMLElement {
    const hasOwner = typeof owner !== 'function'
    this.owner = hasOwner ? (owner ?? undefined) : undefined
    this.ownerData = ownerData ?? {}
    const size = this.calcSize(width, height, this.ownerData)
    this.containerWidth = size.width
    this.containerHeight = size.height
    this.container ??= this.createElement(size.width, size.height)
    this.width = Math.round(size.width * compositeScaleFactor)
    this.height = Math.round(size.height * compositeScaleFactor)
    this.renderer?.configure()
    this.input?.configure(this.container)
    this.configure(this.ownerData, hasOwner ? onLoaded : owner)
    return this.container
  }

  private configure(ownerData: DataRecord, onLoaded?: LoadedCallback): void {
    this.loaded = false
    this.waiting = () => this.build(ownerData, onLoaded)
    // A long list has hundreds of tiles, of which few are seen. Those that answer touches may be spoken to before.
    if (this.owner && !onLoaded && !hasControllers(this.definition, ownerData)) this.requestDraw()
    else this.wake()
  }

  /** Builds the components if they still wait for it. */
  wake(): void {
    const { waiting } = this
    this.waiting = undefined
    waiting?.()
  }

  private build(ownerData: DataRecord, onLoaded?: LoadedCallback): void {
    this.dataText = toText(ownerData)
    this.built = createComponents(
      this.width,
      this.height,
      this.definition.tileDesign.components,
      ownerData,
      this.owner?.layoutData,
    )
    configureComposite(this, ownerData, () => {
      if (this.destroyed) return
      removeLoadingDiv(this.loadingDiv)
      this.loadingDiv = null
      this.loaded = true
      this.requestDraw()
      this.renderer?.onLoaded()
      onLoaded?.(this.built)
    })
    if (this.loaded || this.destroyed) return
    const size = Math.min(this.containerWidth, this.containerHeight)
    this.loadingDiv = createLoadingDiv(this.container?.parentElement, size)
  }

  /** In the order in which they are drawn. */
  get components(): readonly ConfiguredComponent[] {
    this.wake()
    return this.built
  }

  private find(id: string): ConfiguredComponent | undefined {
    return this.components.find(({ definition }) => definition.design.id === id)
  }

  getComponent(id: string): InfographicComponentBase | undefined {
    return this.find(id)?.component
  }

  getController(id: string): ComponentControllerBase | undefined {
    return this.find(id)?.controller
  }

  requestDraw(): void {
    this.renderer?.requestDraw()
  }

  /** Lets the composite build up within a second, from when it is loaded. */
  requestAnimation(): void {
    this.renderer?.requestAnimation()
  }

  forceCompleteAnimations(): void {
    this.renderer?.forceCompleteAnimations()
  }

  updateCompositeData(ownerData: DataRecord, callback?: (hasChanged: boolean) => void): void {
    if (this.waiting) {
      this.waiting = () => this.build(ownerData)
      callback?.(false)
      return
    }
    const dataText = toText(ownerData)
    const isSameData = dataText !== undefined && dataText === this.dataText
    this.dataText = dataText
    updateCompositeData(this.components, ownerData, this.owner?.layoutData, (hasChanged) =>
      callback?.(hasChanged || !isSameData),
    )
  }

  saveCacheData(key: string, value: unknown): void {
    this.cache.set(key, value)
  }

  loadCacheData(key: string): unknown {
    return this.cache.get(key)
  }

  onValueChanged(id: string, value: unknown): void {
    this.emit({ type: 'data', id, value })
    this.requestDraw()
  }

  /** Takes a canvas or gives it back; the renderer knows when. */
  onVisible(visible: boolean): void {
    if (visible && !this.canvas && this.container) {
      this.canvas = this.getCanvas()
      this.ctx = this.canvas.getContext('2d')
      // An earlier composite may have left its picture in the container.
      this.container.replaceChildren(this.canvas)
    } else if (!visible && this.canvas) {
      this.canvas.remove()
      this.releaseCanvas()
    }
  }

  getCanvas(): HTMLCanvasElement {
    return canvasCache.acquire(this.width, this.height, this.containerWidth, this.containerHeight)
  }

  private releaseCanvas(): void {
    if (this.canvas) canvasCache.free(this.canvas)
    this.canvas = undefined
    this.ctx = null
  }

  /** Nothing is reported any more, not even what an animation under way would report at its end. */
  override destroy(): void {
    this.destroyed = true
    this.waiting = undefined
    super.destroy()
    this.renderer?.destroy()
    this.renderer = undefined
    this.input?.destroy()
    this.input = undefined
    for (const { component, controller } of this.components) {
      controller?.destroy()
      component._destroy()
    }
    this.built = []
    removeLoadingDiv(this.loadingDiv)
    // The picture stays on the page until the container goes or the next composite draws into it.
    this.releaseCanvas()
    this.container = undefined
  }
}
