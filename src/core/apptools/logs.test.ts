/*
 * Checks the stamps and the console output of the log functions against a stopped clock, with
 * console.log replaced by a spy.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { getLogFunction } from './logs.ts'

const now = Date.UTC(2030, 0, 1)

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now })
  vi.spyOn(console, 'log').mockReturnValue()
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

// Stamps are padded to 12 characters, and a part appears once it or a larger one is above 0; 25
// hours need a day part and run longer.
test.each([
  [5_123, '      05.123'],
  [59_999, '      59.999'],
  [60_000, '   01:00.000'],
  [3_723_004, '01:02:03.004'],
  [90_000_000, '01:01:00:00.000'],
])('%i ms are stamped "%s"', (elapsed, stamp) => {
  getLogFunction(true, now - elapsed, 'TASK', '\t')('Queued', { id: 1 })
  expect(console.log).toHaveBeenCalledExactlyOnceWith(`${stamp}\tTASK\tQueued\t{"id":1}`)
})

test('without a separator the console gets the values themselves; switched off it gets nothing', () => {
  const value = {}
  getLogFunction(false, now, 'PAPI')(value)
  getLogFunction(true, null, 'PAPI')(value)
  expect(vi.mocked(console.log).mock.calls).toEqual([['PAPI', value]])
  // toEqual would accept a copy; toBe demands the same object.
  expect(vi.mocked(console.log).mock.calls[0]?.[1]).toBe(value)
})
