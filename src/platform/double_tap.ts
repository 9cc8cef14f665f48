/** Within it nobody has seen what a tap has brought, ms. */
const DOUBLE_TAP_TIME = 500
/** How long an impatient finger waits before it hits the same place again, ms, and how far it strays, px. */
const IMPATIENCE = 1500
const STRAYING = 40

let lastTap = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY }
/** How often a tap has hit another place than the one before. */
let moves = 0
/** When the first of the taps came that have hit this place without a pause. */
let hammeringSince = lastTap.time

const isHammering = () => performance.now() - lastTap.time < IMPATIENCE

function onTouchEnd({ changedTouches: [touch] }: TouchEvent): void {
  if (!touch) return
  const tap = { x: touch.clientX, y: touch.clientY, time: performance.now() }
  const isElsewhere = Math.hypot(tap.x - lastTap.x, tap.y - lastTap.y) > STRAYING
  if (isElsewhere) moves++
  if (isElsewhere || !isHammering()) hammeringSince = tap.time
  lastTap = tap
}

// The tap that opens a page has to be known when the page asks. The page's own listeners come later.
window.addEventListener('touchend', onTouchEnd, { capture: true, passive: true })

/**
 * Who has opened a page or a question by a double tap has not meant what the second tap hits there. Called when it is
 * shown, this tells of later taps whether they are meant: what can't be undone asks first.
 */
export function watchDoubleTap(): () => boolean {
  const shownAt = performance.now()
  return () => performance.now() - shownAt >= DOUBLE_TAP_TIME
}

/**
 * The same for what costs money. Who hammers on a button while its page is slow also hits what lies there on the next
 * pages, however long they have been shown: he pays nothing before he pauses or taps elsewhere.
 */
export function watchPayingTap(): () => boolean {
  const shownAt = performance.now()
  const isMeant = watchDoubleTap()
  return () => isMeant() && !(isHammering() && hammeringSince <= shownAt)
}

/**
 * The same for choices, which can be made again: a tap elsewhere on the screen is meant, however soon it comes. To be
 * asked once for each tap.
 */
export function watchChoosingTap(): () => boolean {
  let since = performance.now()
  const movesBefore = moves
  return () => {
    const now = performance.now()
    const isMeant = now - since >= DOUBLE_TAP_TIME || moves > movesBefore
    // The next tap of a finger that goes on isn't meant either.
    if (!isMeant) since = now
    return isMeant
  }
}
