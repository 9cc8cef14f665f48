import { watchDoubleTap } from './double_tap.ts'

/** How long an impatient finger waits before it hits the same place again, ms, and how far it strays, px. */
const IMPATIENCE = 1500
const STRAYING = 40

let lastTap = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY }
/** When the first of the taps came that have hit this place without a pause. */
let hammeringSince = lastTap.time

const isHammering = () => performance.now() - lastTap.time < IMPATIENCE

function onTouchEnd({ changedTouches: [touch] }: TouchEvent): void {
  if (!touch) return
  const tap = { x: touch.clientX, y: touch.clientY, time: performance.now() }
  const isElsewhere = Math.hypot(tap.x - lastTap.x, tap.y - lastTap.y) > STRAYING
  if (isElsewhere || !isHammering()) hammeringSince = tap.time
  lastTap = tap
}

// The tap that opens a page has to be known when the page asks. The page's own listeners come later.
window.addEventListener('touchend', onTouchEnd, { capture: true, passive: true })

/**
 * Like `watchDoubleTap`, for what costs money. Who hammers on a button while its page is slow also hits what lies there
 * on the next pages, however long they have been shown: he pays nothing before he pauses or taps elsewhere.
 */
export function watchPayingTap(): () => boolean {
  const shownAt = performance.now()
  const isMeant = watchDoubleTap()
  return () => isMeant() && !(isHammering() && hammeringSince <= shownAt)
}
