/*
 * Checks that a record from `createProxy` reports writes and reads to its callbacks in order.
 */
import { expect, test, vi } from 'vitest'
import { createProxy } from './observable.ts'

test('a record tells when its members are set and read', () => {
  const onSet = vi.fn()
  const onGet = vi.fn()
  const record = createProxy({ x: 1, y: 2 }, onSet, onGet)
  record['x'] = 3
  expect(record['x']).toBe(3)
  // The starting values pass through the setters too, so they are reported before the later write.
  expect(onSet.mock.calls).toEqual([
    ['x', 1],
    ['y', 2],
    ['x', 3],
  ])
  expect(onGet.mock.calls).toEqual([['x', 3]])
  expect(Object.keys(record)).toEqual(['x', 'y'])
})

test('a member that was never set is missing, whatever its name', () => {
  expect(createProxy(['x', 'constructor'])['constructor']).toBeUndefined()
})
