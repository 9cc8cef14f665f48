import type { DataRecord } from '../../core/data.ts'
import type { EventDispatcher, EventHandle } from '../../core/events.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** Drawing pixels. */
export interface Point {
  x: number
  y: number
}

export type InputName = 'down' | 'move' | 'up' | 'tap'

/** What the components' controllers hear of a touch. */
export interface CompositeInputEvent {
  name: InputName
  /** From the upper left corner of the listener's component, or of the composite. */
  coords: Point
}

/** True claims the touch: no later listener and no tile gets it. */
// biome-ignore lint/suspicious/noConfusingVoidType: most listeners claim nothing
export type InputListener = (event: CompositeInputEvent, source: TouchEvent) => boolean | void

/** What touches need to know of a component. */
export interface TouchArea extends Readonly<Point> {
  isVisible(): boolean
  getRect(): { left: number; top: number; right: number; bottom: number }
}

/** The finger on a composite, as the components' controllers follow it. */
export interface ComponentInput {
  /** How far the finger is from where it went down. */
  readonly lastOffset: Point
  /**
   * Adds a listener behind the others.
   *
   * @param component the listener hears only of touches on this component, while that is visible
   * @returns the handle that ends it
   */
  onEvent(name: InputName, handler: InputListener, component?: TouchArea): EventHandle
  /** The component gets all events up to the next touch, wherever the finger is. */
  capture(component: TouchArea): void
  release(): void
  /** Drawing pixels a second, over the last tenth of a second. */
  calcVelocity(): Point
}

/** What components and their controllers use of the composite that they are a part of. */
export interface ComponentHost extends Pick<EventDispatcher, 'emit' | 'onEvent'> {
  /** The drawing surface; off screen there is none. */
  readonly ctx: CanvasRenderingContext2D | null
  readonly container: HTMLElement | undefined
  /** None once the composite has gone. */
  readonly input: ComponentInput | undefined
  /** The tile that hosts the composite. */
  readonly owner: Tile | undefined
  readonly ownerData: DataRecord

  /** Draws once with the next frame. */
  requestDraw(): void
  /**
   * Hands new data to all components; `ownerData` stays.
   *
   * @param callback learns whether anything has changed: if not, there is nothing to draw
   */
  updateCompositeData(ownerData: DataRecord, callback?: (hasChanged: boolean) => void): void
  /** A component has a new value. */
  onValueChanged(id: string, value: unknown): void
  /** What a component wants to keep over new data, by its id. */
  saveCacheData(key: string, value: unknown): void
  loadCacheData(key: string): unknown
}
