/** Pictures that didn't come, and how long to wait until they are asked for again, ms. */
const pauses = new WeakMap<HTMLImageElement, number>()

/**
 * While somebody scrolls a long list, the network may be away for a moment. Each pause is longer than the last one: of a
 * host that is down such lists would ask much too much.
 */
function askAgain({ target: picture }: Event): void {
  if (!(picture instanceof HTMLImageElement) || picture.loading !== 'lazy') return
  // As a property, an empty one reads as the page's own address.
  const src = picture.getAttribute('src')
  if (!src) return
  const pause = pauses.get(picture) ?? 2000
  pauses.set(picture, 4 * pause)
  // While an element names it, WebKit would repeat the failure without asking.
  picture.removeAttribute('src')
  setTimeout(() => {
    if (picture.isConnected) picture.src = src
  }, pause)
}

// Failures don't bubble.
document.addEventListener('error', askAgain, { capture: true })
