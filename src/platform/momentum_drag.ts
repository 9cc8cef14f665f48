import { gsap } from 'gsap'
import { Draggable } from 'gsap/Draggable'
import { InertiaPlugin } from 'gsap/InertiaPlugin'
import type { DragScrollOptions } from './drag_scroll.ts'

gsap.registerPlugin(Draggable, InertiaPlugin)

/** Returns the function that ends it. */
export function startMomentumDrag(
  element: HTMLElement,
  { dragResistance, edgeResistance, onScroll }: DragScrollOptions,
): () => void {
  // Dragged itself, the element would get a wrapper around its children.
  const proxy = document.createElement('div')
  const scroll = () => {
    element.scrollTop = -draggable.y
    showBeyondEnd(element, draggable.y - Math.min(draggable.maxY, Math.max(draggable.minY, draggable.y)))
    onScroll?.()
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
    onPress() {
      gsap.set(proxy, { y: -element.scrollTop })
      draggable.update().applyBounds({ minY: element.clientHeight - element.scrollHeight, maxY: 0 })
    },
    onDrag: scroll,
    onThrowUpdate: scroll,
  })
  return () => {
    draggable.kill()
    showBeyondEnd(element, 0)
  }
}

/** Past an end of its content the element moves itself, cut off where it would leave its place. */
function showBeyondEnd(element: HTMLElement, distance: number): void {
  element.style.translate = distance ? `0 ${distance}px` : ''
  element.style.clipPath = distance ? `inset(${Math.max(0, -distance)}px 0 ${Math.max(0, distance)}px)` : ''
}
