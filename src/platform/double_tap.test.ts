import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { sendTap } from '../../test/support/touch_events.ts'
import { watchPayingTap } from './double_tap.ts'

// One clock for all: the module remembers the last tap.
beforeAll(() => void vi.useFakeTimers({ toFake: ['performance'] }))
beforeEach(() => void vi.advanceTimersByTime(10_000))
afterAll(() => void vi.useRealTimers())

/** Gives what taps on the next: so many ms after the last tap, so many px from this one. It tells whether that would pay. */
function openPage(): (pause: number, distance: number) => boolean {
  sendTap(document.body, { x: 100 })
  const isMeant = watchPayingTap()
  return (pause, distance) => {
    vi.advanceTimersByTime(pause)
    sendTap(document.body, { x: 100 + distance })
    return isMeant()
  }
}

test('who taps elsewhere pays after half a second, also at his second try', () => {
  const tap = openPage()
  expect([tap(200, 100), tap(300, 100)]).toEqual([false, true])
})

test('who hammers on pays nothing before he pauses', () => {
  const tap = openPage()
  expect([tap(400, 5), tap(900, 30), tap(1400, 0), tap(1500, 10)]).toEqual([false, false, false, true])
})
