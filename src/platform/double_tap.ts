/** For how long after a page or a question has been shown taps don't mean it yet, ms. */
const IGNORED_TIME = {
  /** What can be done again. */
  passing: { near: 500, elsewhere: 0 },
  /** What pays, costs gold or can't be undone. */
  final: { near: 1200, elsewhere: 500 },
}
export type Stakes = keyof typeof IGNORED_TIME

/** Whether the last tap is meant, by what it would do. */
export type IsMeant = (stakes?: Stakes) => boolean

/** How far an impatient finger strays, px. */
const STRAYING = 40

/** Before the first one, a place that no finger comes near. */
let lastTap = { x: Number.NEGATIVE_INFINITY, y: 0, straying: STRAYING }

function onTouchEnd({ changedTouches: [touch] }: TouchEvent): void {
  if (touch) lastTap = { x: touch.clientX, y: touch.clientY, straying: STRAYING }
}

/** After taps that the page hasn't seen, as in a form of the phone's own: on what it shows next each tap is near them. */
export function forgetLastTap(): void {
  lastTap = { x: 0, y: 0, straying: Number.POSITIVE_INFINITY }
}

// The tap that opens a page has to be known when the page asks. The page's own listeners come later.
window.addEventListener('touchend', onTouchEnd, { capture: true, passive: true })

/**
 * Who has opened a page or a question by a double tap has not meant what the second tap hits there. Called when it is
 * shown, this tells of later taps whether they are meant.
 */
export function watchDoubleTap(): IsMeant {
  const shownAt = performance.now()
  const { x, y, straying } = lastTap
  return (stakes = 'passing') => {
    const place = Math.hypot(lastTap.x - x, lastTap.y - y) <= straying ? 'near' : 'elsewhere'
    return performance.now() - shownAt >= IGNORED_TIME[stakes][place]
  }
}
