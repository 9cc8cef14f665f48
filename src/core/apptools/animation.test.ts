/*
 * Checks each easing curve at its start, middle and end, then runs one real tween to see that its
 * numbers climb to the target.
 */
import { expect, test, vi } from 'vitest'
import { BackEaseOut, BounceEaseOut, CircEaseOut, DoTween, ExpoEaseOut, SineEaseOut } from './animation.ts'

test.each([
  [BackEaseOut, 1.0876975, 1],
  [BounceEaseOut, 0.765625, 1],
  [CircEaseOut, Math.sqrt(0.75), 1],
  [ExpoEaseOut, 0.96875, 0.9990234375],
  [SineEaseOut, Math.SQRT1_2, 1],
])('$name runs from 0 by %f to %f', (ease, half, end) => {
  expect(ease(0)).toBeCloseTo(0, 10)
  expect(ease(0.5)).toBeCloseTo(half, 10)
  expect(ease(1)).toBeCloseTo(end, 10)
})

test('a number moves from blank to its target', async () => {
  const update = vi.fn<(value: number) => void>()
  // The 0 replaces the default delay of one second, which would use up the time that waitFor
  // allows by default.
  DoTween(0.05, null, 10, SineEaseOut, update, 0)
  await vi.waitFor(() => expect(update).toHaveBeenLastCalledWith(10))
  const values = update.mock.calls.map(([value]) => value)
  expect(values[0]).toBeLessThan(10)
  expect(values).toEqual(values.toSorted((a, b) => a - b))
})
