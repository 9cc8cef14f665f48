/*
 * Drags a real scrolling box with made-up touch events under a fake clock, and looks at where its
 * content stands. Each test gets a fresh box, to which the drag library is attached before the
 * test begins. A drag leaves the finger down until the function it returns is called, so a test
 * can look before and after the release. Glides then run only as far as the test moves the clock.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { attachDragScroll } from './drag_scroll.ts'

let box: HTMLElement
let attachment: AbortController
const onScroll = vi.fn()

// Before the library comes: it keeps the clock that it finds.
beforeAll(() => void vi.useFakeTimers())

beforeEach(async () => {
  onScroll.mockReset()
  box = document.createElement('div')
  box.style.cssText = 'height: 200px; overflow: hidden'
  box.innerHTML = '<p style="height: 2000px">Text</p>'
  document.body.append(box)
  attachment = new AbortController()
  attachDragScroll(box, { dragResistance: 0, edgeResistance: 0.75, onScroll, signal: attachment.signal })
  // The library has come, and has taken the element over.
  await vi.waitUntil(() => box.style.touchAction)
})

afterEach(() => {
  attachment.abort()
  box.remove()
})

/** Moves a finger by as many px up in about a tenth of a second, or while the phone is too busy to draw. */
function drag(distance: number, isBusy = false): () => void {
  const target = box.firstElementChild!
  const send = (type: string, y: number) => {
    const touch = new Touch({ identifier: 0, target, clientX: 50, clientY: y, pageX: 50, pageY: y })
    // At a touchend the lifted finger is no longer among `touches`, only in `changedTouches`.
    const touches = type === 'touchend' ? [] : [touch]
    const options = { bubbles: true, cancelable: true, touches, targetTouches: touches, changedTouches: [touch] }
    target.dispatchEvent(new TouchEvent(type, options))
  }
  send('touchstart', 500)
  // Adding up 0.1 ends a hair below 1, so the tenth move still runs and reaches the full distance.
  for (let moved = 0.1; moved <= 1; moved += 0.1) {
    send('touchmove', 500 - distance * moved)
    // Without a frame in between, all ten moves fall between two drawings of the page.
    if (!isBusy) vi.advanceTimersToNextFrame()
  }
  return () => send('touchend', 500 - distance)
}

test('a finger drags the content, which glides on by itself', () => {
  const release = drag(100)
  const dragged = box.scrollTop
  expect(dragged).toBeGreaterThan(80)
  release()
  vi.advanceTimersByTime(300)
  expect(box.scrollTop).toBeGreaterThan(dragged + 20)
  expect(onScroll.mock.calls.length).toBeGreaterThan(10)
  expect(box.querySelector('p')?.parentElement).toBe(box)

  // After the abort even a full drag has to leave the content alone.
  attachment.abort()
  const { scrollTop } = box
  drag(50)()
  expect(box.scrollTop).toBe(scrollTop)
})

test('past its end the content follows a part of the way, and comes back, the last px too slowly to be seen', () => {
  const { top } = box.getBoundingClientRect()
  const beyond = () => box.getBoundingClientRect().top - top
  const release = drag(-100)
  expect(box.scrollTop).toBe(0)
  // An edge resistance of 0.75 lets a quarter of the movement through: about 25 of the 100 px. The
  // box itself is shifted, since its `scrollTop` can't go below 0.
  expect(beyond()).toBeGreaterThan(15)
  expect(beyond()).toBeLessThan(30)
  release()
  const seen: number[] = []
  onScroll.mockImplementation(() => seen.push(beyond()))
  vi.advanceTimersByTime(3000)
  expect(beyond()).toBe(0)
  // The box does end at 0, but the last call of `onScroll` came more than 3 px before that: steps
  // too small to see aren't reported.
  expect(seen.at(-1)).toBeGreaterThan(3)
})

test('a tap whose finger drifts moves nothing, also where it stops a glide', () => {
  drag(6)()
  vi.advanceTimersByTime(100)
  expect(box.scrollTop).toBe(0)
  expect(onScroll).not.toHaveBeenCalled()

  drag(100)()
  vi.advanceTimersByTime(50)
  expect(box.scrollTop).toBeGreaterThan(100)
  const release = drag(6)
  // Calls from the first glide are forgotten here, so that the check below counts only what
  // follows the release.
  onScroll.mockClear()
  release()
  // The app may scroll from there.
  box.scrollTop = 500
  vi.advanceTimersByTime(200)
  expect(box.scrollTop).toBe(500)
  expect(onScroll).not.toHaveBeenCalled()
})

test.each([
  ['flick', 100],
  ['tap that stops a glide', 0],
])('a %s between two frames leaves the content where it is, and the next finger drags it', (_name, distance) => {
  drag(300)()
  vi.advanceTimersByTime(50)
  const { scrollTop } = box
  // With a distance of 0 the finger still sends its moves, all at the same place.
  drag(distance, true)()
  vi.advanceTimersByTime(3000)
  expect(box.scrollTop).toBe(scrollTop)
  drag(100)
  expect(box.scrollTop).toBeGreaterThan(scrollTop + 80)
})

test('given up before its library has come, an element stays as it was', async () => {
  const other = document.createElement('div')
  attachDragScroll(other, { dragResistance: 0, edgeResistance: 0.75, signal: attachment.signal })
  attachment.abort()
  // Waiting for the same module lets the callback inside `attachDragScroll` run first, where it
  // finds the signal aborted.
  await import('./momentum_drag.ts')
  vi.advanceTimersToNextFrame()
  expect(other.style.cssText).toBe('')
})
