import { AppConfig } from '../../config.ts'
import { appVersion, deviceRecord } from '../../platform/device.ts'
import { attachDragScroll } from '../../platform/drag_scroll.ts'
import { emit } from '../groups.ts'

/** The longest time between two movements of what glides, ms. */
const MOVEMENT_INTERVAL = 100

/** When each element has moved last. */
const movements = new WeakMap<EventTarget, number>()

/** A browser without a phone around it calls itself an iPhone too. */
const isOnIphone = () => deviceRecord().platform === 'iOS' && appVersion() !== undefined

/** Reports every scroll movement of the element on the channel "scroll", until the returned function is called. */
export function startScrolling(element: HTMLElement): () => void {
  const listening = new AbortController()
  const { signal } = listening
  const listen = (listener: () => void) => element.addEventListener('scroll', listener, { signal, passive: true })
  const glide = () => movements.set(element, performance.now())
  listen(() => emit('scroll', { type: 'scroll' }))
  // There the app scrolls by itself, with the resistances of its settings.
  if (isOnIphone()) {
    const { iosDragResistance: dragResistance, iosEdgeResistance: edgeResistance } = AppConfig
    attachDragScroll(element, { dragResistance, edgeResistance, onScroll: glide, signal })
  } else listen(glide)
  return () => listening.abort()
}

/**
 * Whether the finger that goes down stops something that glides: it wants to see what is there, and taps nothing. Web
 * views let nobody cancel such a touch, nor any other where all listeners are passive: there a moment counts as gliding
 * also after the app itself has scrolled. On the iPhone the gliding is ours.
 */
export function stopsGliding(touchStart: TouchEvent): boolean {
  const { cancelable, timeStamp } = touchStart
  const isGliding = (place: EventTarget) =>
    timeStamp - (movements.get(place) ?? Number.NEGATIVE_INFINITY) < MOVEMENT_INTERVAL
  return (isOnIphone() || !cancelable) && touchStart.composedPath().some(isGliding)
}
