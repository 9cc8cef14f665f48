/*
 * Checks how long after a page is shown a tap there starts to count, by what it would do and how
 * far it lands from the tap before.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { sendTap } from '../../test/support/touch_events.ts'
import { type Stakes, watchDoubleTap } from './double_tap.ts'

beforeEach(() => void vi.useFakeTimers({ toFake: ['performance'] }))
afterEach(() => void vi.useRealTimers())

test.each<[Stakes, string, number, unknown]>([
  // One tap a second buys.
  ['final', 'there', 5, { 300: false, 1100: false, 1200: true }],
  ['final', 'elsewhere', 100, { 400: false, 500: true }],
  ['passing', 'there', 5, { 400: false, 500: true }],
  ['passing', 'elsewhere', 100, { 0: true }],
])('to what is %s a tap %s counts in time, however many came before', (stakes, _place, distance, expected) => {
  sendTap(document.body, { x: 100 })
  const isMeant = watchDoubleTap()
  const shownAt = performance.now()
  const answers = Object.keys(expected as object).map((time) => {
    // Times count from `shownAt`, so the clock moves on by the difference alone. The taps at 300
    // and 1100 must not start the 1200 ms anew.
    vi.advanceTimersByTime(shownAt + Number(time) - performance.now())
    sendTap(document.body, { x: 100 + distance })
    return [time, isMeant(stakes)]
  })
  expect(Object.fromEntries(answers)).toEqual(expected)
})
