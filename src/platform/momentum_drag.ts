import { gsap } from 'gsap'
import { Draggable } from 'gsap/Draggable'
import { InertiaPlugin } from 'gsap/InertiaPlugin'
import type { DragScrollOptions } from './drag_scroll.ts'

gsap.registerPlugin(Draggable, InertiaPlugin)

/** A finger that moves less only taps, and leaves the content where it is, px. */
const MINIMUM_MOVEMENT = 10
/** What moves more slowly seems to stand still: a throw ends long after that, px per ms. */
const VISIBLE_SPEED = 0.1

export function startMomentumDrag(
  element: HTMLElement,
  { dragResistance, edgeResistance, onScroll, signal }: DragScrollOptions,
): void {
  // Dragged itself, the element would get a wrapper around its children.
  const proxy = document.createElement('div')
  /** How far the finger was ahead when the content began to follow: it never catches up, which would be a jump. */
  let lead = 0
  /** Where the content has been at the last step. */
  let last = { place: 0, time: 0 }
  const setBounds = () =>
    draggable.applyBounds({ minY: element.clientHeight - element.scrollHeight + lead, maxY: lead })
  const scroll = () => {
    const { y, minY, maxY } = draggable
    // The library takes the speed from its frames: a finger that comes and goes between two of them has none.
    if (Number.isNaN(y)) return
    const place = lead - y
    element.scrollTop = place
    showBeyondEnd(element, y - Math.min(maxY, Math.max(minY, y)))
    const time = performance.now()
    const isVisible = Math.abs(place - last.place) > VISIBLE_SPEED * (time - last.time)
    last = { place, time }
    if (isVisible) onScroll?.()
  }
  for (const type of ['pointerdown', 'pointermove']) {
    element.addEventListener(type, ignore, { signal, capture: true })
  }
  const draggable = new Draggable(proxy, {
    type: 'y',
    trigger: element,
    inertia: true,
    // Glides about as far as the system's own scrolling would.
    throwResistance: 400,
    maxDuration: 2,
    dragResistance,
    edgeResistance,
    minimumMovement: MINIMUM_MOVEMENT,
    // The web view waits for each event that might be stopped. The element's style keeps it from scrolling, too.
    allowEventDefault: true,
    onPress() {
      lead = 0
      last = { place: element.scrollTop, time: performance.now() }
      gsap.set(proxy, { y: -last.place })
      draggable.update()
      setBounds()
      showBeyondEnd(element, 0)
    },
    onDragStart() {
      const { y } = draggable
      lead = y + last.place
      gsap.set(proxy, { y })
      setBounds()
    },
    onDrag: scroll,
    onThrowUpdate: scroll,
    onRelease() {
      // Where a tap has stopped the content, the library would hold it for a while, though the app may scroll it.
      if (!lead) draggable.tween?.kill()
    },
  })
  element.style.touchAction = 'pan-x'
  signal.addEventListener('abort', () => {
    draggable.kill()
    showBeyondEnd(element, 0)
  })
}

/** What lies in the element claims touches that are its own, but the library would listen to pointers too. */
const ignore = (event: Event) => event.stopImmediatePropagation()

/** Past an end of its content the element moves itself, cut off where it would leave its place. */
function showBeyondEnd(element: HTMLElement, distance: number): void {
  element.style.translate = distance ? `0 ${distance}px` : ''
  element.style.clipPath = distance ? `inset(${Math.max(0, -distance)}px 0 ${Math.max(0, distance)}px)` : ''
}
