import type { Rect } from '../../core/apptools.ts'
import { type DataRecord, looselyEqual } from '../../core/data.ts'
import type { Tween } from '../../platform/tween.ts'
import type { DrawingStyle, StyleInstance } from '../infographic_tools.ts'
import type { ComponentHost } from './component_host.ts'

/** What every component's data may hold. Data of any kind can stand beside it: a text can show it. */
export interface ComponentData {
  id?: string
  /** Only true (or 1) shows the component; without the key it shows too. */
  visible?: unknown
  /** Gives the component a controller that its type doesn't have by itself, such as "ButtonController". */
  controller?: string
  [key: string]: unknown
}

/** What the composites need to know of a component type; `design_fields.ts` adds what an editor needs. */
export interface ComponentDescriptor {
  /** Data keys that hold token strings: they are resolved before the component sees them. */
  localeTexts?: readonly string[]
  /** The controller's name in the registry. */
  controller?: string
}

/**
 * One drawing on a rectangle of a composite. A type draws its `componentData` in `update`, and is filed in
 * `infographic_components.ts` under its class name. `Color` names the colours that a composite can give it.
 */
export abstract class InfographicComponentBase<
  Data extends ComponentData = ComponentData,
  Color extends string = string,
> {
  static readonly descriptor: ComponentDescriptor = {}

  composite!: ComponentHost
  /** The component's place and size, in drawing pixels. They don't clip it. */
  x = 0
  y = 0
  width = 0
  height = 0
  /** The size of what the component is a part of: the composite, or another component. */
  tileWidth = 0
  tileHeight = 0

  id = ''
  visible = true
  /** The values of the definition and of the tile, merged. */
  componentData!: Data
  /** The tile's data as the composite got it. */
  ownerData: DataRecord = {}
  styles: Record<string, StyleInstance> = {}
  /** All that a component needs of its controller. */
  controller: { configure(): void } | undefined
  /** What a tap on the component stands for. */
  value?: unknown

  private tweens: Tween[] = []

  /**
   * Prepares what new data needs, also again and again, and calls back once when the component can draw. There may be no
   * drawing surface yet: texts are measured in `update`.
   */
  initialize(_data: Data, ready?: () => void): void {
    ready?.()
  }

  /**
   * Draws the component from its upper left corner.
   *
   * @param pct 0 to 1 while the composite builds up, then 1; always 0 where its host asks for no animation
   */
  abstract update(pct: number): void

  /** Ends what the component listens to. */
  destroy(): void {}

  /** The drawing surface, while `update` runs; off screen there is none. */
  get ctx(): CanvasRenderingContext2D {
    return this.composite.ctx!
  }

  /** @param _ctx is asked of the composite anew at each use, since it comes and goes */
  create(
    composite: ComponentHost,
    _ctx: CanvasRenderingContext2D | null,
    x: number,
    y: number,
    width: number,
    height: number,
    tileWidth?: number,
    tileHeight?: number,
  ): void {
    Object.assign(this, { composite, x, y, width, height })
    this.tileWidth = tileWidth || width
    this.tileHeight = tileHeight || height
    this.visible = true
  }

  _initialize(data: Data, ownerData: DataRecord, ready: () => void): void {
    this.id = data.id ?? ''
    this.componentData = data
    this.ownerData = ownerData
    this.setVisible(data.visible)
    this.initialize(data, ready)
  }

  /** Whatever still moves stops where it is, and reports nothing. */
  _destroy(): void {
    for (const tween of this.tweens) tween.kill()
    this.tweens = []
    this.destroy()
  }

  getRect(): Rect & { left: number; top: number; right: number; bottom: number } {
    const { x, y, width, height } = this
    return { x, y, width, height, left: x, top: y, right: x + width, bottom: y + height }
  }

  setVisible(visible: unknown): void {
    this.visible = visible === undefined || looselyEqual(visible, true)
  }

  isVisible(): boolean {
    return this.visible
  }

  /** Follows a tween until it ends, so that it can be brought to its end early. */
  addTween(tween: Tween): void {
    this.tweens.push(tween)
    const { onComplete } = tween
    tween.onComplete = () => {
      onComplete?.()
      this.forgetTween(tween)
    }
  }

  /**
   * Stops a running tween.
   *
   * @param forceComplete goes to the tween's end first
   */
  killTween(tween: Tween, forceComplete = false): void {
    if (!tween.isActive()) return
    if (forceComplete) tween.complete()
    tween.kill()
    this.forgetTween(tween)
  }

  /** True when anything was running. */
  forceCompleteAnimations(): boolean {
    const running = this.tweens.filter((tween) => tween.isActive())
    for (const tween of running) this.killTween(tween, true)
    return running.length > 0
  }

  private forgetTween(tween: Tween): void {
    this.tweens = this.tweens.filter((other) => other !== tween)
  }

  /** What the palette gives for one of the component's colours; the empty text leaves the surface's setting in force. */
  getStyle(slot: Color, value: number, fallback = ''): DrawingStyle {
    const style = this.styles[slot]
    return style ? style(value) : fallback
  }
}
