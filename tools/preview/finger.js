// Runs in the frame before the app: the mouse is the finger, and the web view around the app answers it as a phone's.

/** How far a finger slips in a tap, px. */
const SLIP = 10
/** What is left of a fling's speed after 16 ms. */
const FRICTION = 0.95

/**
 * @typedef {object} Finger
 * @property {Element} target where it went down, and where all its events go
 * @property {boolean} claimed the app has dealt with the touch itself
 * @property {Element | null | undefined} scroller what it scrolls, once it has moved far enough; null when nothing does
 * @property {{ x: number, y: number, time: number }} last
 * @property {{ x: number, y: number }} speed px a ms
 */

/** @type {Finger | null} */
let finger = null
let fling = 0
let ignoreClick = false

/**
 * Desktop browsers can't construct touches, so plain records have to do.
 * @param {string} type
 * @param {PointerEvent} pointer
 * @param {Element} target
 * @returns {boolean} whether the app has dealt with the event itself
 */
function send(type, { clientX, clientY, pageX, pageY, screenX, screenY }, target) {
  const changedTouches = [{ identifier: 0, target, clientX, clientY, pageX, pageY, screenX, screenY }]
  const touches = type === 'touchend' ? [] : changedTouches
  const event = new Event(type, { bubbles: true, cancelable: true })
  return !target.dispatchEvent(Object.assign(event, { touches, targetTouches: touches, changedTouches }))
}

/**
 * What the web view scrolls by itself along the finger's way: nothing where the app has kept that way to itself.
 * @param {Element | null} element
 * @param {boolean} isVertical
 */
function scrollerAt(element, isVertical) {
  for (let node = element; node; node = node.parentElement) {
    const { overflowX, overflowY, touchAction } = getComputedStyle(node)
    if (!/auto|manipulation/.test(touchAction) && !touchAction.includes(isVertical ? 'pan-y' : 'pan-x')) return null
    const isLonger = isVertical ? node.scrollHeight > node.clientHeight : node.scrollWidth > node.clientWidth
    if (isLonger && /auto|scroll/.test(isVertical ? overflowY : overflowX)) return node
  }
  return null
}

/**
 * @param {Element} scroller
 * @param {{ x: number, y: number }} speed
 */
function startFling(scroller, speed) {
  let last = performance.now()
  const step = (/** @type {number} */ now) => {
    const time = Math.max(0, now - last)
    last = now
    scroller.scrollBy(-speed.x * time, -speed.y * time)
    const rest = FRICTION ** (time / 16)
    speed = { x: speed.x * rest, y: speed.y * rest }
    if (Math.hypot(speed.x, speed.y) > 0.02) fling = requestAnimationFrame(step)
  }
  fling = requestAnimationFrame(step)
}

addEventListener(
  'pointerdown',
  (event) => {
    if (event.pointerType !== 'mouse' || event.button !== 0 || !(event.target instanceof Element)) return
    cancelAnimationFrame(fling)
    const { target, clientX: x, clientY: y } = event
    const claimed = send('touchstart', event, target)
    finger = { target, claimed, scroller: undefined, last: { x, y, time: event.timeStamp }, speed: { x: 0, y: 0 } }
  },
  true,
)

addEventListener(
  'pointermove',
  (event) => {
    if (!finger || event.pointerType !== 'mouse') return
    if (send('touchmove', event, finger.target)) finger.claimed = true
    if (finger.claimed) return
    const { last } = finger
    const { clientX: x, clientY: y, timeStamp: time } = event
    if (finger.scroller === undefined) {
      const way = { x: Math.abs(x - last.x), y: Math.abs(y - last.y) }
      if (Math.hypot(way.x, way.y) < SLIP) return
      finger.scroller = scrollerAt(finger.target, way.y > way.x)
    } else {
      const passed = Math.max(1, time - last.time)
      finger.speed = { x: (x - last.x) / passed, y: (y - last.y) / passed }
      finger.scroller?.scrollBy(last.x - x, last.y - y)
    }
    finger.last = { x, y, time }
  },
  true,
)

addEventListener(
  'pointerup',
  (event) => {
    if (!finger || event.pointerType !== 'mouse') return
    const { target, claimed, scroller, last, speed } = finger
    finger = null
    ignoreClick = send('touchend', event, target) || claimed || scroller !== undefined
    if (scroller && event.timeStamp - last.time < 50) startFling(scroller, speed)
  },
  true,
)

addEventListener(
  'click',
  (event) => {
    if (!ignoreClick) return
    ignoreClick = false
    event.preventDefault()
    event.stopImmediatePropagation()
  },
  true,
)

// A finger neither drags pictures away nor marks text.
for (const type of ['dragstart', 'selectstart']) {
  addEventListener(type, (event) => {
    if (!(event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement))
      event.preventDefault()
  })
}

export {}
