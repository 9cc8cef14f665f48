import { AppConfig } from '../../config.ts'
import { appVersion, deviceRecord } from '../../platform/device.ts'
import { attachDragScroll, detachDragScroll } from '../../platform/drag_scroll.ts'
import { emit } from '../groups.ts'

/** The longest time between two movements of a page that glides, ms. */
const MOVEMENT_INTERVAL = 100

let lastMovement = Number.NEGATIVE_INFINITY

function notify(): void {
  lastMovement = performance.now()
  emit('scroll', { type: 'scroll' })
}

/** A browser without a phone around it calls itself an iPhone too. */
const isOnIphone = () => deviceRecord().platform === 'iOS' && appVersion() !== undefined

/** Reports every scroll movement of the element on the channel "scroll", until the returned function is called. */
export function startScrolling(element: HTMLElement): () => void {
  // That web view reports no movement before its momentum has ended.
  if (isOnIphone()) {
    const { iosDragResistance: dragResistance, iosEdgeResistance: edgeResistance } = AppConfig
    attachDragScroll(element, { dragResistance, edgeResistance, onScroll: notify })
    return () => detachDragScroll(element)
  }
  element.addEventListener('scroll', notify, { passive: true })
  return () => element.removeEventListener('scroll', notify)
}

/**
 * Whether the finger that goes down stops a page that it has flung before: it wants to see what is there, and taps
 * nothing. Web views let nobody cancel such a touch; ours on the iPhone doesn't glide by itself.
 */
export const stopsGliding = (touchStart: TouchEvent): boolean =>
  touchStart.timeStamp - lastMovement < MOVEMENT_INTERVAL && (isOnIphone() || !touchStart.cancelable)
