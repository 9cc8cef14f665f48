import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { pause } from '../../test/support/pause.ts'
import { attachDragScroll, detachDragScroll, hasDragScroll } from './drag_scroll.ts'

let box: HTMLElement
const onScroll = vi.fn()

beforeEach(async () => {
  onScroll.mockClear()
  box = document.createElement('div')
  box.style.cssText = 'height: 200px; overflow: hidden'
  box.innerHTML = '<p style="height: 2000px">Text</p>'
  document.body.append(box)
  attachDragScroll(box, { dragResistance: 0, edgeResistance: 0.75, onScroll })
  // The library has come, and has taken the element over.
  await vi.waitUntil(() => box.style.touchAction, 5000)
})

afterEach(() => {
  detachDragScroll(box)
  box.remove()
})

const nextFrame = () => new Promise(requestAnimationFrame)

/** Moves a finger by as many px up in about a tenth of a second. */
async function drag(distance: number): Promise<() => void> {
  const target = box.firstElementChild!
  const send = (type: string, y: number) => {
    const touch = new Touch({ identifier: 0, target, clientX: 50, clientY: y, pageX: 50, pageY: y })
    const touches = type === 'touchend' ? [] : [touch]
    const options = { bubbles: true, cancelable: true, touches, targetTouches: touches, changedTouches: [touch] }
    target.dispatchEvent(new TouchEvent(type, options))
  }
  send('touchstart', 500)
  for (let moved = 0.1; moved <= 1; moved += 0.1) {
    send('touchmove', 500 - distance * moved)
    await nextFrame()
  }
  return () => send('touchend', 500 - distance)
}

test('a finger drags the content, which glides on by itself', async () => {
  const release = await drag(100)
  const dragged = box.scrollTop
  expect(dragged).toBeGreaterThan(80)
  release()
  await vi.waitUntil(() => box.scrollTop > dragged + 20)
  expect(onScroll.mock.calls.length).toBeGreaterThan(10)
  expect(box.querySelector('p')?.parentElement).toBe(box)

  detachDragScroll(box)
  const { scrollTop } = box
  ;(await drag(50))()
  expect(box.scrollTop).toBe(scrollTop)
})

test('past its end the content follows a part of the way, and comes back', async () => {
  const { top } = box.getBoundingClientRect()
  const beyond = () => box.getBoundingClientRect().top - top
  const release = await drag(-100)
  expect(box.scrollTop).toBe(0)
  expect(beyond()).toBeGreaterThan(15)
  expect(beyond()).toBeLessThan(30)
  release()
  await vi.waitUntil(() => beyond() === 0, 3000)
})

test('a tap whose finger drifts moves nothing, also where it stops a glide', async () => {
  ;(await drag(6))()
  await pause(100)
  expect(box.scrollTop).toBe(0)
  expect(onScroll).not.toHaveBeenCalled()

  ;(await drag(100))()
  await vi.waitUntil(() => box.scrollTop > 100)
  const release = await drag(6)
  onScroll.mockClear()
  release()
  // The app may scroll from there.
  box.scrollTop = 500
  await pause(200)
  expect(box.scrollTop).toBe(500)
  expect(onScroll).not.toHaveBeenCalled()
})

test('detached before its library has come, an element stays without', async () => {
  const other = document.createElement('div')
  attachDragScroll(other, { dragResistance: 0, edgeResistance: 0.75 })
  expect(hasDragScroll(other)).toBe(true)
  detachDragScroll(other)
  await import('./momentum_drag.ts')
  await nextFrame()
  expect(hasDragScroll(other)).toBe(false)
  expect(other.style.cssText).toBe('')
})
