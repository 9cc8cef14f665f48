/*
 * Checks sorting by criteria and the comparison of versions. The sort cases run through `sorted`,
 * which reduces a sorted list to a string of original positions, so '2103' means that the third
 * entry came first.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { CompareVersions, objectSort, type SortCriterion } from './sorting.ts'

afterEach(() => vi.restoreAllMocks())

/** The ids of the ships in the order that the criteria give. */
function sorted(ships: Record<string, unknown>[], criteria: SortCriterion | SortCriterion[]): string {
  const list = ships.map((ship, index) => ({ id: index, ...ship }))
  objectSort(list, criteria)
  return list.map(({ id }) => id).join('')
}

const nations = [{ nation: 'france' }, { nation: 'usa' }, { nation: 'japan' }, { nation: 'germany' }]
/**
 * Positions are japan 0, usa 1 and 2 for the rest, so france and germany tie and keep their order
 * unless a further criterion parts them.
 */
const fixed = ['japan', 'usa']
const names = [{ name: 'anna' }, { name: 'Zed' }, {}, { name: 'Bob' }, { name: null }]
/**
 * With value 0 and order -1 both zeros move to the front, 5 and 3 tie, and the entry without the
 * field goes last.
 */
const tanks = [{ tank_id: 5 }, { tank_id: 0 }, {}, { tank_id: 3 }, { tank_id: 0 }]

test.each<[string, Record<string, unknown>[], SortCriterion | SortCriterion[], string]>([
  ['listed nations first, in the order of their list', nations, { field: 'nation', fixed }, '2103'],
  ['the other way round', nations, { field: 'nation', fixed, order: -1 }, '0312'],
  [
    'then the next criterion',
    nations,
    [
      { field: 'nation', fixed, order: -1 },
      { field: 'nation', order: -1 },
    ],
    '3012',
  ],
  ['capitals first, and before them those without a name', names, 'name', '24310'],
  ['any case', names, { field: 'name', caseinsensitive: true }, '24031'],
  ['those without a name last when descending', names, { field: 'name', order: -1 }, '01324'],
  ['one value to the front', tanks, { field: 'tank_id', value: 0, order: -1 }, '14032'],
  ['a dotted address', [{ a: { b: 2 } }, { a: { b: 10 } }, { a: { b: '3' } }], 'a.b', '021'],
])('%s', (_, ships, criteria, order) => {
  expect(sorted(ships, criteria)).toBe(order)
})

// Parts compare as numbers, so 10 beats 9. The "x" parses to NaN, which is neither greater nor
// less and so counts as equal.
test.each([
  ['1.10', '1.9', 1, 1],
  ['0.8', '0.8.1', 0, -1],
  ['1.0.0', '1.0', 0, 1],
  ['2.1', '2.1', 0, 0],
  ['1.x', '1.5', 0, 0],
])('version %s against %s: loosely %i, exactly %i', (a, b, loosely, exactly) => {
  expect(CompareVersions(a, b)).toBe(loosely)
  expect(CompareVersions(a, b, true)).toBe(exactly)
})

test('a missing version counts as the same one', () => {
  // Keeps the expected message off the console and records it for the check below.
  const log = vi.spyOn(console, 'log').mockReturnValue()
  expect(CompareVersions(undefined, '1.0', true)).toBe(0)
  expect(log).toHaveBeenCalledWith('non-numeric version component detected, either undefined or 1.0')
})
