/*
 * Turns the browser's touch events into down, move, up and tap for listeners on a composite or on
 * one of its components. Each event is matched to the followed finger, converted to drawing
 * pixels, added to a short history and then passed through the dispatcher until a listener claims
 * it. The history serves the position, offset and speed that listeners may ask for meanwhile. An
 * element and listeners may come in either order; the browser's events are subscribed to once both
 * are there, or with the element alone if the composite captures touches.
 */
import { stopEvent } from '../../core/apptools.ts'
import { type AppEvent, EventDispatcher, type EventHandle } from '../../core/events.ts'
import { emit } from '../../core/groups.ts'
import { dist2DSquared } from '../../core/mathtools.ts'
import { stopsGliding } from '../../core/tilex/scrolling.ts'
import type {
  ComponentInput,
  InputListener,
  InputName,
  Point,
  TouchArea,
} from '../infographic_components/component_host.ts'
import { compositeScaleFactor } from '../infographic_tools.ts'

/** Where a touch was, and when, ms. */
interface Sample extends Point {
  t: number
}

/** A finger that moves less and lifts sooner has tapped: drawing pixels and ms. */
const TAP_DISTANCE = 5 * compositeScaleFactor
const TAP_TIME = 1000

/** ms */
const MOVE_INTERVAL = 16
const VELOCITY_AGE = 100

/**
 * With moves 20 ms apart, five samples span 80 ms.
 */
const HISTORY_LENGTH = 5

/** One event on its way through the listeners. */
interface Delivery extends AppEvent {
  type: InputName
  /** From the composite's upper left corner. */
  point: Point
  source: TouchEvent
  isClaimed: boolean
}

/** Follows one finger on a composite and tells the components' controllers what it does. */
export class CompositeInputHandler implements ComponentInput {
  private readonly listeners = new EventDispatcher()
  private readonly handles: {
    name: InputName
    handler: InputListener
    component: TouchArea | undefined
    handle: EventHandle
  }[] = []
  private listening: AbortController | undefined
  private element: HTMLElement | undefined
  /**
   * Remembers a listener that came before the element, so that configure() knows it has to
   * subscribe.
   */
  private isHeard = false

  private touchId: number | undefined
  private isDown = false
  private initial: Point = { x: 0, y: 0 }
  private contactStart = 0
  /**
   * Starts at minus infinity so that the very first move is never too soon.
   */
  private lastMove = Number.NEGATIVE_INFINITY
  /**
   * Whether the last handled move was kept from the page; the moves skipped after it are treated
   * alike.
   */
  private isMoveStopped = false
  /** Newest first. */
  private moveHistory: Sample[] = []
  private captureComponent: TouchArea | undefined

  /** @param captureInputEvents no touch on the composite reaches the page */
  constructor(private readonly captureInputEvents = false) {}

  /** The finger's last place. */
  get lastPosition(): Point {
    return this.moveHistory[0] ?? this.initial
  }

  get lastOffset(): Point {
    const { x, y } = this.lastPosition
    return { x: x - this.initial.x, y: y - this.initial.y }
  }

  configure(element: HTMLElement): void {
    this.listening?.abort()
    this.listening = undefined
    this.element = element
    if (this.captureInputEvents || this.isHeard) this.listen(element)
  }

  /** Only where somebody wants to hear of touches: each listener that can stop them holds up the page's scrolling. */
  private listen(element: HTMLElement): void {
    this.listening = new AbortController()
    // Only a listener that isn't passive may prevent the page's scrolling.
    const options = { signal: this.listening.signal, passive: false }
    element.addEventListener('touchstart', (event) => this.onTouchStart(event), options)
    element.addEventListener('touchmove', (event) => this.onTouchMove(event), options)
    element.addEventListener('touchend', (event) => this.onTouchEnd(event), options)
    // These end at the last known place, and up() never makes a tap of them.
    for (const end of ['touchcancel', 'touchleave'])
      element.addEventListener(end, (event) => this.up(this.lastPosition, event as TouchEvent), options)
  }

  onEvent(name: InputName, handler: InputListener, component?: TouchArea): EventHandle {
    this.isHeard = true
    if (this.element && !this.listening) this.listen(this.element)
    const handle = this.listeners.onEvent<Delivery>(name, (delivery) => {
      const { type, point, source, isClaimed } = delivery
      if (isClaimed || !this.element || !this.reaches(component, type, point)) return
      const { x, y } = component ?? { x: 0, y: 0 }
      // A true answer claims the event, and the listeners after this one are passed over.
      delivery.isClaimed = !!handler({ name: type, coords: { x: point.x - x, y: point.y - y } }, source)
    })
    this.handles.push({ name, handler, component, handle })
    return handle
  }

  /** Ends a listener, or without one all those of the component. */
  offEvent(name: InputName, handler?: InputListener | null, component?: TouchArea): void {
    // With neither given, the test below would match all listeners of that name.
    if (!handler && !component) return
    for (const known of this.handles) {
      const isMeant = (!handler || known.handler === handler) && (!component || known.component === component)
      if (known.name === name && isMeant) known.handle.off()
    }
  }

  private reaches(component: TouchArea | undefined, name: InputName, { x, y }: Point): boolean {
    // A down is still tested against the rectangle, even if an earlier listener of the same down
    // has just captured for this component.
    if (!component || (name !== 'down' && component === this.captureComponent)) return true
    const { left, top, right, bottom } = component.getRect()
    return component.isVisible() && x >= left && x <= right && y >= top && y <= bottom
  }

  capture(component: TouchArea): void {
    // Lifting the finger doesn't end the capture, so the holder also hears the up; the next down
    // or release() ends it.
    this.captureComponent = component
  }

  release(): void {
    this.captureComponent = undefined
  }

  calcVelocity(): Point {
    const [newest, ...older] = this.moveHistory
    const oldestTime = performance.now() - VELOCITY_AGE
    if (!newest || !older.length || newest.t < oldestTime) return { x: 0, y: 0 }
    // The latest sample older than the window, or else the oldest one kept.
    const reference = older.find(({ t }) => t < oldestTime) ?? older.at(-1)!
    // Samples of the same millisecond count as 1 ms apart, which avoids a division by zero.
    const seconds = (newest.t - reference.t || 1) / 1000
    return { x: (newest.x - reference.x) / seconds, y: (newest.y - reference.y) / seconds }
  }

  destroy(): void {
    this.listening?.abort()
    this.listeners.destroy()
    this.element = undefined
    this.moveHistory = []
  }

  private onTouchStart(event: TouchEvent): void {
    const [touch] = event.targetTouches
    if (touch) {
      this.touchId = touch.identifier
      this.down(this.toPoint(touch), event)
    }
    if (this.captureInputEvents) stopEvent(event)
  }

  private onTouchMove(event: TouchEvent): void {
    const now = performance.now()
    // After a move at 15 ms, one at 20 ms is dropped and one at 35 ms is handled.
    if (now - this.lastMove < MOVE_INTERVAL) {
      // What a listener or the composite keeps from the page, it keeps as a whole.
      if (this.isMoveStopped) stopEvent(event)
      return
    }
    this.lastMove = now
    const touch = this.findTouch(event)
    if (!touch) return
    this.move(this.toPoint(touch), event)
    if (this.captureInputEvents) stopEvent(event)
    this.isMoveStopped = event.defaultPrevented
  }

  private onTouchEnd(event: TouchEvent): void {
    const touch = this.findTouch(event)
    if (!touch) return
    this.touchId = undefined
    this.up(this.toPoint(touch), event)
    if (this.captureInputEvents) stopEvent(event)
  }

  private findTouch({ changedTouches }: TouchEvent): Touch | undefined {
    // A lifted finger is missing from the event's other lists, so the changed touches are
    // searched.
    return [...changedTouches].find(({ identifier }) => identifier === this.touchId)
  }

  private toPoint({ clientX, clientY }: Touch): Point {
    // Read anew for each touch, as the composite may have moved on the page.
    const { left = 0, top = 0 } = this.element?.getBoundingClientRect() ?? {}
    return { x: (clientX - left) * compositeScaleFactor, y: (clientY - top) * compositeScaleFactor }
  }

  private down(point: Point, source: TouchEvent): void {
    this.release()
    // A touch that stops a glide gets an endless contact time, so it ends as an up, never as a
    // tap.
    this.contactStart = stopsGliding(source) ? Number.NEGATIVE_INFINITY : performance.now()
    this.moveHistory = []
    this.initial = point
    this.isDown = true
    this.addSample(point)
    this.emit('down', point, source)
  }

  private move(point: Point, source: TouchEvent): void {
    if (!this.isDown) return
    this.addSample(point)
    this.emit('move', point, source)
  }

  private up(point: Point, source: TouchEvent): void {
    if (!this.isDown) return
    // Added before the listeners run, so that a speed they ask for includes the lift.
    this.addSample(point)
    this.isDown = false
    const { x, y } = this.initial
    // Only start and end are compared: a finger that wanders off and comes back in time still
    // taps.
    const isNear = dist2DSquared(x, y, point.x, point.y) <= TAP_DISTANCE ** 2
    // A touch that the phone takes for itself, as for its swipe back, is cancelled.
    const isTap = source.type === 'touchend' && isNear && performance.now() - this.contactStart <= TAP_TIME
    this.emit(isTap ? 'tap' : 'up', point, source)
  }

  private addSample({ x, y }: Point): void {
    this.moveHistory.unshift({ x, y, t: performance.now() })
    this.moveHistory.length = Math.min(this.moveHistory.length, HISTORY_LENGTH)
  }

  private emit(type: InputName, point: Point, source: TouchEvent): void {
    const delivery: Delivery = { type, point, source, isClaimed: false }
    this.listeners.emit(delivery)
    if (!delivery.isClaimed) return
    // Tells the tiles to leave this touch alone.
    emit('ignoreEvent', { type: 'ignoreEvent', event: source })
    if (type === 'move') stopEvent(source)
  }
}
