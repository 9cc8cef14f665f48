/*
 * Checks how numbers become short texts. Grouping commas depend on the locale, so a controller
 * holding nothing but a locale goes into the shared `app` before each test, and the former one is
 * put back afterwards.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { app, type Controller } from '../../core/app.ts'
import { formatText, romanizeNumber, roundDecimal, scaleNumber, truncateDecimal } from './numbers.ts'

const { controller } = app
beforeEach(() => {
  app.controller = { locale: 'en-US' } as Controller
})
afterEach(() => {
  app.controller = controller
})

// The start itself is not shortened, so 100000 stays whole. Division goes on only while the value
// is above 1000: 1000000 becomes 1000 and shows as "1,000K".
test.each([
  [99999, '99,999'],
  [100000, '100,000'],
  ['150000', '150K'],
  [1000000, '1,000K'],
  [1234567, '1.23M'],
  [2.5e15, '2.5Q'],
  [7e20, '700,000Q'],
  [-5000000, '-5,000,000'],
  [0, 0],
  ['none', 'none'],
  [null, null],
])('a large number is shortened: %s', (value, text) => {
  expect(scaleNumber(value)).toBe(text)
})

test('digits and start of the shortening can be chosen', () => {
  expect(scaleNumber(700, 500)).toBe('700')
  expect(scaleNumber(1700, 500, 0)).toBe('2K')
})

// 0.456 at half its share is 22.8 hundredths, shown as 23. 12.004 is within 0.01 of a whole number
// and loses its decimals.
test.each([
  [0.456, '%', 1, true, '46%'],
  [0.456, '%', 0.5, false, '23'],
  [12.34, ' mm', 1, true, '12.3 mm'],
  [12.004, null, 1, true, '12'],
  [250000, ' HP', 1, true, '250K HP'],
  [0, ' HP', 1, true, '0 HP'],
  ['fast', ' HP', 1, true, '--'],
  [null, ' HP', 1, true, '--'],
])('the value %s with the unit "%s" at the share %s', (value, units, pct, includeUnit, text) => {
  expect(formatText(value, units, pct, includeUnit)).toBe(text)
})

test('decimals are cut towards minus infinity or rounded with halves upward', () => {
  expect([truncateDecimal(2.789, 2), truncateDecimal(-2.781, 2), truncateDecimal(27, -1)]).toEqual([2.78, -2.79, 27])
  expect([roundDecimal(2.789, 2), roundDecimal(-2.5, 0), roundDecimal('x', 2)]).toEqual([2.79, -2, 'x'])
})

test('tiers and classes show as Roman numerals', () => {
  expect([4, 10, 1994, 4000, 0, '', 'x'].map(romanizeNumber)).toEqual(['IV', 'X', 'MCMXCIV', 'MMMM', '', '', ''])
})
