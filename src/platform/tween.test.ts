/*
 * Runs tweens on a faked clock, so frames come when a test advances the time. Covered are records
 * and a page element, the natural end and the early ends by `complete` and `kill`.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { tween } from './tween.ts'

beforeAll(() => void vi.useFakeTimers())

test('changes the numbers of a record along the easing, and says when it is done', () => {
  const wheel = { position: 10, other: 1 }
  const seen: number[] = []
  const running = tween(wheel, {
    position: 20,
    duration: 0.1,
    ease: (progress) => progress ** 2,
    onUpdate: () => seen.push(wheel.position),
  })
  running.onComplete = vi.fn()
  // The first frame adds nothing to `elapsed`, so the 100 ms count from there; the other 50 ms
  // leave room for that frame and the last one.
  vi.advanceTimersByTime(150)
  expect(running.onComplete).toHaveBeenCalledOnce()
  expect(wheel).toEqual({ position: 20, other: 1 })
  expect(seen.length).toBeGreaterThan(1)
  expect(seen).toEqual(seen.toSorted((a, b) => a - b))
  expect(running.isActive()).toBe(false)
})

test('jumps to its end with the calls that belong there, or stops without any', () => {
  const record = { first: 0, second: 0 }
  const calls: string[] = []
  const first = tween(record, { first: 1, duration: 5, onUpdate: () => calls.push('update') })
  const second = tween(record, { second: 1, duration: 0.3, onComplete: () => calls.push('never') })
  const waiting = tween(record, { first: 9, duration: 1, delay: 5 })
  vi.advanceTimersByTime(100)
  expect(record.second).toBeGreaterThan(0)
  // `waiting` stands near -4.9 s of its delay: it has read no start values yet and so isn't
  // active.
  expect([first, second, waiting].map((each) => each.isActive())).toEqual([true, true, false])

  second.kill()
  waiting.kill()
  first.onComplete = () => calls.push('complete')
  first.complete()
  expect(record.first).toBe(1)
  expect(calls.slice(-2)).toEqual(['update', 'complete'])
  const { length } = calls
  // Longer than the 5 s of `first` and the delay of `waiting`, so a frame that outlived its tween
  // would show here.
  vi.advanceTimersByTime(6000)
  expect(calls).toHaveLength(length)
  expect(record.second).toBeLessThan(1)
})

test('changes an element’s opacity and place from what they are on the page', () => {
  const element = document.createElement('div')
  element.style.cssText = 'position: absolute; left: 100px'
  document.body.append(element)
  const running = tween(element, { opacity: 0, left: 0, top: 40, duration: 0.2 })
  vi.advanceTimersByTime(100)
  expect(element.offsetLeft).toBeLessThan(100)
  expect(Number(element.style.opacity)).toBeGreaterThan(0)
  running.complete()
  // `left` keeps its old place in the text; `opacity`, without a unit, and `top` are appended in
  // the order of the options.
  expect(element.style.cssText).toBe('position: absolute; left: 0px; opacity: 0; top: 40px;')
  element.remove()
})
