import { ExpoEaseOut, stopEvent } from '../../../core/apptools.ts'
import { looselyEqual } from '../../../core/data.ts'
import type { EventHandle } from '../../../core/events.ts'
import { clamp } from '../../../core/mathtools.ts'
import { type Tween, tween } from '../../../platform/tween.ts'
import { compositeScaleFactor } from '../../infographic_tools.ts'
import type { CompositeInputEvent } from '../component_host.ts'
import { ComponentControllerBase } from '../controllers.ts'
import type { ScrollWheelComponent } from './index.ts'

/** A finger that moves less taps, or trembles during a long press: drawing pixels. */
const DRAG_DISTANCE = 10 * compositeScaleFactor

/**
 * Turns a wheel by drags, flings and taps or for its host. Each time the wheel comes to rest, the composite reports its
 * value, and the controller emits "scroll_finished".
 */
export class ScrollWheelController extends ComponentControllerBase<ScrollWheelComponent> {
  private handles: (EventHandle | undefined)[] = []
  /** Where the wheel stood when the finger went down; nothing while none holds it. */
  private initialPosition: number | undefined
  private isDragged = false
  private scroll: Tween | undefined
  /** Where the running scroll ends. */
  private goal: number | undefined

  protected create(wheel: ScrollWheelComponent): void {
    const { input, container } = wheel.composite
    // A page full of wheels must still scroll when the finger goes up or down on them.
    if (container && !wheel.isVertical()) container.style.touchAction = 'pan-y'
    this.handles = [
      input?.onEvent('down', () => this.onDown(), wheel),
      input?.onEvent('move', (_, source) => this.onMove(source), wheel),
      input?.onEvent('up', () => this.onUp(), wheel),
      input?.onEvent('tap', (event) => this.onTap(event), wheel),
    ]
  }

  /** The entries are new: the one that the wheel's data names is selected, else the one that is now in its place. */
  override configure(): void {
    const { component: wheel } = this
    const { entries, componentData, id } = wheel
    // A wheel that still loads calls again.
    if (!this.checkReadyStatus()) return
    const named = id in componentData ? this.indexOf(componentData[id]) : -1
    if (entries.length && this.goal === undefined) {
      wheel.setPosition(wheel.getIndexPosition(named < 0 ? this.getSelectedIndex() : named))
    }
    this.updateSelectedValue()
  }

  /** Whether the entries' values can be told. */
  private checkReadyStatus(): boolean {
    return this.component.isLoaded && this.component.renderReady()
  }

  private indexOf(value: unknown): number {
    return this.component.entries.findIndex((entry) => looselyEqual(entry.value, value))
  }

  /** Puts the wheel at the first entry with that value, at once and without a report. Without one it stays. */
  setSelection(value: unknown): void {
    const { component: wheel } = this
    const index = this.indexOf(value)
    if (index < 0) return
    this.scroll?.kill()
    this.goal = undefined
    wheel.setPosition(wheel.getIndexPosition(index))
    this.requestRender()
  }

  /** Where the wheel rests, or will. */
  private get restPosition(): number {
    return this.goal ?? this.component.position
  }

  getSelectedIndex(): number {
    return this.component.getSelectedIndex(this.restPosition)
  }

  getSelectedValue(): unknown {
    return this.component.entries[this.getSelectedIndex()]?.value ?? null
  }

  private requestRender(): void {
    this.component.composite.requestDraw()
  }

  private updateSelectedValue(): void {
    const { component: wheel } = this
    wheel.composite.onValueChanged(wheel.id, this.getSelectedValue())
  }

  /**
   * Turns the wheel to an entry.
   *
   * @param index may lie beyond the ends of the list
   * @param direction where the wheel must turn: -1 back, 1 on; with 0 it stays within its present turn of the list
   * @param duration seconds
   */
  scrollToIndex(index: number, direction: number, duration?: number): void {
    const { component: wheel } = this
    const count = wheel.entries.length
    if (!count) return
    const target = ((index % count) + count) % count
    const current = this.getSelectedIndex()
    let wraps = wheel.getWrapCount(this.restPosition)
    if (target > current && direction < 0) wraps--
    if (target < current && direction > 0) wraps++
    this.scrollToPosition(wheel.getIndexPosition(target, wraps), duration)
  }

  private onDown(): void {
    const { component: wheel } = this
    wheel.composite.input?.capture(wheel)
    if (this.goal !== undefined) this.scroll?.complete()
    this.initialPosition = wheel.position
    this.isDragged = false
    this.requestRender()
  }

  private onMove(source: TouchEvent): void {
    // The page stays where it is, however the finger wanders up and down.
    if (this.followFinger()) stopEvent(source)
  }

  /** False for a finger that scrolls the page: on a sideways wheel that is decided by the way it goes first. */
  private followFinger(): boolean {
    const { component: wheel, initialPosition } = this
    const { x, y } = wheel.composite.input?.lastOffset ?? { x: 0, y: 0 }
    if (initialPosition === undefined || !wheel.componentData.allowDrag) return false
    if (!this.isDragged) {
      if (Math.hypot(x, y) < DRAG_DISTANCE) return false
      if (!wheel.isVertical() && Math.abs(y) > Math.abs(x)) {
        this.initialPosition = undefined
        return false
      }
      this.isDragged = true
    }
    wheel.setPosition(initialPosition - wheel.getColinearCoordinate({ x, y }))
    this.requestRender()
    return true
  }

  private onUp(): void {
    const { component: wheel, initialPosition } = this
    if (initialPosition === undefined) return
    const isDragged = this.followFinger()
    this.initialPosition = undefined
    const { input } = wheel.composite
    input?.release()
    if (!isDragged || !wheel.entries.length) return
    const { maxItemScroll } = wheel.componentData
    const speed = -wheel.getColinearCoordinate(input?.calcVelocity() ?? { x: 0, y: 0 })
    if (maxItemScroll) this.scrollToPosition(this.limitSwipe(initialPosition, speed, maxItemScroll))
    // As far as the finger would have gone on in a second.
    else this.scrollToPosition(wheel.position + speed)
    // The finger itself has brought another entry exactly into the middle.
    if (this.goal === undefined && wheel.position !== initialPosition) this.onFinishTween()
  }

  /** Where a swipe leads that turns the wheel by that many entries, however long it is. Less only by a finger at rest. */
  private limitSwipe(begin: number, speed: number, count: number): number {
    const { component: wheel } = this
    const entryAfter = (steps: number) =>
      wheel.getIndexPosition(wheel.getSelectedIndex(begin) + steps, wheel.getWrapCount(begin))
    if (!speed) return clamp(wheel.position, entryAfter(-count), entryAfter(count))
    const isTurnedBack = (wheel.position - begin) * speed < 0
    return entryAfter(isTurnedBack ? 0 : Math.sign(speed) * count)
  }

  private onTap({ coords }: CompositeInputEvent): void {
    const { component: wheel, initialPosition } = this
    this.initialPosition = undefined
    if (initialPosition === undefined || !wheel.entries.length) return
    const place = wheel.position + wheel.convertToWheelCoordinates(wheel.getColinearCoordinate(coords))
    this.scrollToPosition(wheel.sizing.getTouchedPosition(place), this.minTime, place)
  }

  /** Seconds. */
  private get minTime(): number {
    return (this.component.componentData.minScrollTime || 200) / 1000
  }

  private get maxTime(): number {
    return (this.component.componentData.maxScrollTime || 1500) / 1000
  }

  /**
   * Scrolls to the entry that is nearest to a position.
   *
   * @param touched where the finger was: an entry that can't be selected gives way to its neighbour on that side
   */
  private scrollToPosition(position: number, duration?: number, touched = position): void {
    const { component: wheel } = this
    const { entries, componentData } = wheel
    const last = wheel.getIndexPosition(entries.length - 1)
    const nearest = wheel.getSnapPosition(componentData.dontWrap ? clamp(position, 0, last) : position)
    const goal = wheel.verifySelectable(nearest, touched)
    const distance = Math.abs(goal - wheel.position)
    const time = duration ?? this.calcScrollTime(distance)
    const halfEntry = wheel.findSmallMovement(this.getSelectedIndex())
    this.beginVelocity(distance < halfEntry ? (this.minTime * distance) / halfEntry : time, goal)
  }

  private calcScrollTime(distance: number): number {
    return clamp(this.minTime / 2 + distance / 2, this.minTime, this.maxTime)
  }

  private beginVelocity(duration: number, goal: number): void {
    this.scroll?.kill()
    this.goal = undefined
    if (!duration) return
    this.scroll = tween(this.component, {
      position: goal,
      duration,
      ease: ExpoEaseOut,
      onUpdate: () => this.onVelocityUpdate(goal),
      onComplete: () => this.onFinishTween(),
    })
    this.component.addTween(this.scroll)
    this.goal = goal
  }

  private onVelocityUpdate(goal: number): void {
    const { scroll } = this
    // The rest of the time would pass without anything to see.
    if (scroll?.isActive() && Math.abs(this.component.position - goal) < 1) scroll.complete()
    this.requestRender()
  }

  private onFinishTween(): void {
    const { component: wheel } = this
    this.goal = undefined
    // New entries keep the choice.
    wheel.componentData[wheel.id] = this.getSelectedValue()
    this.updateSelectedValue()
    this.emit({ type: 'scroll_finished', controller: this })
  }

  override destroy(): void {
    super.destroy()
    this.scroll?.kill()
    for (const handle of this.handles) handle?.off()
  }
}
