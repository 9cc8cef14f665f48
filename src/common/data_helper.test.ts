/*
 * Pins down how the queries treat loose equality, blank values and missing fields. The filter
 * tests share one small table, and the others run a function over rows of input and expected
 * output.
 */
import { expect, test } from 'vitest'
import type { DataRecord } from '../core/data.ts'
import {
  filterData,
  findMappingInObj,
  getPrice,
  getPriceCurrency,
  getRange,
  resolveNullValue,
  resolvePriceData,
} from './data_helper.ts'

/**
 * Integer-like keys are enumerated in ascending order, so record 3 comes out before 7. Tier 5 is a
 * text in one and a number in the other, and the filter has to find both.
 */
const vehicles = {
  7: { id: 7, tier: '5', images: { big_icon: 'a.png' } },
  3: { id: 3, tier: 5, images: null },
  9: { id: 9, tier: 6 },
}

test('records are picked by their fields and come out under new names', () => {
  const fieldMap = { id: 'tank', images: { big_icon: 'image' }, name: 'title' }
  // Record 3 has no `images` to read from, so it gets no `image`, while a missing plain field
  // still gives `title` as undefined.
  expect(filterData(vehicles, { tier: 5 }, fieldMap)).toEqual([
    { tank: 3, title: undefined },
    { tank: 7, image: 'a.png', title: undefined },
  ])
  expect(filterData(vehicles, { nation: 'uk' })).toEqual([])
  expect(filterData(vehicles)[0]).toBe(vehicles[3])
  expect(filterData(undefined)).toEqual([])
})

test.each<[string, unknown]>([
  ['a', 0],
  ['a.b', null],
  ['c.d', ''],
  ['c.x', null],
  ['c.d.length', null],
])('the value at "%s" is %j', (path, expected) => {
  expect(findMappingInObj(path, { a: 0, c: { d: '' } })).toBe(expected)
})

// The name asked for is `wins`, so a map that names only `losses` leaves the value alone. A record
// is resolved field by field.
test.each<[unknown, unknown, unknown]>([
  [undefined, 0, '--'],
  [undefined, 12, 12],
  [false, 0, 0],
  [{ wins: true }, 0, '--'],
  [{ losses: true }, null, null],
  [undefined, { min: 0, max: 20 }, { min: '--', max: 20 }],
])('with hideZeroStats %j the statistic %j shows as %j', (hideZeroStats, value, expected) => {
  const resolver = { getValue: (name: string) => (name === 'hideZeroStats' ? hideZeroStats : undefined) }
  expect(resolveNullValue(resolver, 'wins', value)).toEqual(expected)
})

// A gold price of 0 gives way to the credits. With experience alone the price is 0, though `xp` is
// still listed.
test.each<[DataRecord, unknown, string, DataRecord]>([
  [{ price_gold: 0, price_credit: 1500 }, 1500, 'gen_icon_silver', { credit: 1500 }],
  [{ price_gold: 50, price_credit: 1500 }, 50, 'gen_icon_gold', { credit: 1500, gold: 50 }],
  [{ price_xp: 9 }, 0, 'gen_icon_silver', { xp: 9 }],
])('the price of %j is %j', (record, price, currency, prices) => {
  expect([getPrice(record), getPriceCurrency(record), resolvePriceData(record)]).toEqual([price, currency, prices])
})

test('a range of one value is that value', () => {
  expect(getRange({ min: 3, max: 3 })).toBe(3)
  expect(getRange({ min: 32, max: '315' })).toBe('32-315')
})
