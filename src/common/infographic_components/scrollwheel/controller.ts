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
    const { isReady, entries, sizing, componentData, id } = this.component
    // A wheel that still loads calls again.
    if (!isReady) return
    const named = id in componentData ? this.indexOf(componentData[id]) : -1
    if (entries.length && this.goal === undefined) {
      this.component.position = sizing.getIndexPosition(named < 0 ? this.getSelectedIndex() : named)
    }
    this.updateSelectedValue()
  }

  private indexOf(value: unknown): number {
    return this.component.entries.findIndex((entry) => looselyEqual(entry.value, value))
  }

  /** Puts the wheel at the first entry with that value, at once and without a report. Without one it stays. */
  setSelection(value: unknown): void {
    const index = this.indexOf(value)
    if (index < 0) return
    this.scroll?.kill()
    this.goal = undefined
    this.component.position = this.component.sizing.getIndexPosition(index)
    this.component.composite.requestDraw()
  }

  /** Where the wheel rests, or will. */
  private get restPosition(): number {
    return this.goal ?? this.component.position
  }

  getSelectedIndex(): number {
    return this.component.sizing.getSelectedIndex(this.restPosition)
  }

  getSelectedValue(): unknown {
    return this.component.entries[this.getSelectedIndex()]?.value ?? null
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
    const { sizing, entries } = this.component
    const count = entries.length
    if (!count) return
    const target = ((index % count) + count) % count
    const current = this.getSelectedIndex()
    let wraps = sizing.getWrapCount(this.restPosition)
    if (target > current && direction < 0) wraps--
    if (target < current && direction > 0) wraps++
    this.scrollToPosition(sizing.getIndexPosition(target, wraps), duration)
  }

  private onDown(): void {
    const { component: wheel } = this
    wheel.composite.input?.capture(wheel)
    if (this.goal !== undefined) this.scroll?.complete()
    this.initialPosition = wheel.position
    this.isDragged = false
    wheel.composite.requestDraw()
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
    wheel.position = initialPosition - this.alongStrip({ x, y })
    wheel.composite.requestDraw()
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
    const speed = -this.alongStrip(input?.calcVelocity())
    if (maxItemScroll) this.scrollToPosition(this.limitSwipe(initialPosition, speed, maxItemScroll))
    // As far as the finger would have gone on in a second.
    else this.scrollToPosition(wheel.position + speed)
    // The finger itself has brought another entry exactly into the middle.
    if (this.goal === undefined && wheel.position !== initialPosition) this.onFinishTween()
  }

  /** Where a swipe leads that turns the wheel by that many entries, however long it is. Less only by a finger at rest. */
  private limitSwipe(begin: number, speed: number, count: number): number {
    const { sizing, position } = this.component
    const entryAfter = (steps: number) =>
      sizing.getIndexPosition(sizing.getSelectedIndex(begin) + steps, sizing.getWrapCount(begin))
    if (!speed) return clamp(position, entryAfter(-count), entryAfter(count))
    const isTurnedBack = (position - begin) * speed < 0
    return entryAfter(isTurnedBack ? 0 : Math.sign(speed) * count)
  }

  private onTap({ coords }: CompositeInputEvent): void {
    const { component: wheel, initialPosition } = this
    this.initialPosition = undefined
    if (initialPosition === undefined || !wheel.entries.length) return
    const place = wheel.position + this.alongStrip(coords) - wheel.size / 2
    this.scrollToPosition(wheel.sizing.getTouchedPosition(place), this.minTime, place)
  }

  private alongStrip(point = { x: 0, y: 0 }): number {
    return this.component.isVertical() ? point.y : point.x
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
    const { sizing, entries, componentData } = wheel
    const last = sizing.getIndexPosition(entries.length - 1)
    let goal = sizing.getSnapPosition(componentData.dontWrap ? clamp(position, 0, last) : position)
    const index = sizing.getSelectedIndex(goal)
    if (entries[index]?.unselectable) {
      const step = Math.sign(touched - goal) || Math.sign(goal - wheel.position)
      goal = sizing.getIndexPosition(index + (step || 1), sizing.getWrapCount(goal))
    }
    const distance = Math.abs(goal - wheel.position)
    const time = duration ?? clamp(this.minTime / 2 + distance / 2, this.minTime, this.maxTime)
    const halfEntry = sizing.getSlot(this.getSelectedIndex()).length / 2
    this.beginVelocity(distance < halfEntry ? (this.minTime * distance) / halfEntry : time, goal)
  }

  private beginVelocity(duration: number, goal: number): void {
    this.scroll?.kill()
    this.goal = undefined
    if (!duration) return
    const { component: wheel } = this
    const scroll = tween(wheel, {
      position: goal,
      duration,
      ease: ExpoEaseOut,
      onUpdate: () => {
        // The rest of the time would pass without anything to see.
        if (scroll.isActive() && Math.abs(wheel.position - goal) < 1) scroll.complete()
        wheel.composite.requestDraw()
      },
      onComplete: () => this.onFinishTween(),
    })
    wheel.addTween(scroll)
    this.scroll = scroll
    this.goal = goal
  }

  private onFinishTween(): void {
    this.goal = undefined
    this.updateSelectedValue()
    this.emit({ type: 'scroll_finished', controller: this })
  }

  override destroy(): void {
    super.destroy()
    this.scroll?.kill()
    for (const handle of this.handles) handle?.off()
  }
}
