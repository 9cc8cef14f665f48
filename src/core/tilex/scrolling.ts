import { AppConfig } from '../../config.ts'
import { appVersion, deviceRecord } from '../../platform/device.ts'
import { attachDragScroll, detachDragScroll } from '../../platform/drag_scroll.ts'
import { emit } from '../groups.ts'

const notify = () => emit('scroll', { type: 'scroll' })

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
