/*
 * Evaluates expressions with the math function table under a frozen clock and compares the whole
 * result object, so a row passes only if evaluation succeeds too. Time stamps in the rows are
 * seconds, while `datenow` gives milliseconds.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { run } from './expression.ts'
import { functions } from './expression_math.ts'

const now = Date.UTC(2020, 0, 1, 12) / 1000
const day = 86400

beforeEach(() => {
  // The clock stands half a second past `now`, which makes the rounding up visible: a stamp of
  // `now - day` is 86400.5 seconds old and gives 2 days, one second later gives 1.
  vi.useFakeTimers({ now: now * 1000 + 500 })
})
afterEach(() => {
  vi.useRealTimers()
})

test.each<[expression: string, value: unknown]>([
  ['round(2.5)', 3],
  ['round(-2.5)', -2],
  ['trunc(-2.5)', -2],
  ['clamp(0, 10, 15)', 10],
  ['clamp(0, 10, -5)', 0],
  ['clamp(10, 0, 5)', 0],
  ['min(1, missing)', Number.NaN],
  ["floor('7.9')", 7],
  ['floor(missing)', Number.NaN],
  ['atan2(1, 1) * 4', Math.PI],
  ['datenow / 1000', now + 0.5],
  ['datenow()', now * 1000 + 500],
  ['daysago(missing)', '--'],
  [`daysago(${now - 3600})`, '1 day'],
  [`daysago(${now - day})`, '2 days'],
  [`daysago(${now - day + 1})`, '1 day'],
  [`daysago(${now + day})`, '0 days'],
  [`premiumdays(${now + 3600})`, 1],
  [`premiumdays(${now + 30 * day})`, 30],
  [`premiumdays(${now - day})`, 0],
])('%s', (expression, value) => {
  expect(run(expression, functions, () => undefined)).toEqual({ ok: true, result: value })
})
