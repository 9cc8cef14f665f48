/** ms */
const DOUBLE_TAP_TIME = 500

/**
 * Who has opened a page or a question by a double tap has not meant what the second tap hits there. Called when it is
 * shown, this tells of later taps whether they are meant: what costs money or can't be undone asks first.
 */
export function watchDoubleTap(): () => boolean {
  const shownAt = performance.now()
  return () => performance.now() - shownAt >= DOUBLE_TAP_TIME
}
