/*
 * Draws rows and reads the pixels on their middle line back as stretches, to compare with
 * positions worked out from the sizes.
 */
import { expect, test } from 'vitest'
import { colorAt, component, drawAt, showComposite } from '../../../test/support/composite.ts'
import type { DotRowData } from './dotrow.ts'

/** What stands on the row's middle line, from px to px. */
async function stretches(width: number, height: number, data: DotRowData): Promise<[from: number, to: number][]> {
  const composite = showComposite([component('DotRowComponent', data)], { width, height })
  await drawAt(composite, 1)
  const found: [number, number][] = []
  for (let x = 0; x < width; x++) {
    if (!colorAt(composite, x, height / 2)) continue
    const last = found.at(-1)
    // Ends are exclusive, so a stretch that ends at x grows by this pixel.
    if (last?.[1] === x) last[1]++
    else found.push([x, x + 1])
  }
  return found
}

test('dots and dashes are spread evenly around the middle, a line goes from end to end', async () => {
  // Dots of 16 px and gaps of 4 make a stride of 20, so 15 fit and the first centre is at 10.
  const dots = await stretches(300, 20, { radius: 0.4, separation: 0.2 })
  expect(dots).toHaveLength(15)
  expect([dots[0], dots[14]]).toEqual([
    [2, 18],
    [282, 298],
  ])
  const dashes = await stretches(100, 10, { rowType: 1, radius: 0.1 })
  expect(dashes).toHaveLength(14)
  expect(dashes[0]).toEqual([2, 7])
  expect(await stretches(100, 10, { rowType: 2, radius: 0.3, separation: 0 })).toEqual([[0, 100]])
  // The stride of 36 px exceeds the width, yet one dot remains.
  expect(await stretches(10, 20, { radius: 0.4, separation: 1 })).toHaveLength(1)
})

test('a row without any length draws nothing', async () => {
  expect(await stretches(100, 10, { radius: 0, separation: 0 })).toEqual([])
  // The zero stride ends a solid line too, though its length plays no part in drawing.
  expect(await stretches(100, 10, { rowType: 2, length: 0, separation: 0 })).toEqual([])
})
