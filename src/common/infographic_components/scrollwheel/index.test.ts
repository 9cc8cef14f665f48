/*
 * Checks the wheel's geometry as numbers and its drawing as colours. The sizing tests ask where
 * entries lie and which one a position means; the strip tests draw full blocks and read pixels
 * along the middle. The last tests cover wheels that have no sizes or get new data while loading.
 * Pictures and drawing are awaited, since lengths and colours are there only afterwards.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import {
  colorAt,
  component,
  drawAt,
  drawn,
  loadColors,
  picture,
  showComposite,
  stubController,
} from '../../../../test/support/composite.ts'
import type { ScrollWheelComponent, ScrollWheelData } from './index.ts'

stubController()
beforeAll(() => loadColors('red', 'lime'))

const styles = { selectionColor: { id: 'red' }, defaultColor: { id: 'lime' } }

/** A wheel whose entries are full blocks. */
function show(data: ScrollWheelData, size = { width: 60, height: 400 }) {
  // At 60 by 400 px an entry takes 0.5 * 60 + 0.055 * 400 = 52 px.
  const design = { itemClass: 'tabtext', orientation: 'vertical', itemSize: 0.5, itemSeparation: 0.055, ...data }
  const composite = showComposite([{ ...component('ScrollWheelComponent', design), styles }], size)
  return { composite, wheel: composite.getComponent('ScrollWheelComponent') as ScrollWheelComponent }
}

test('positions of a wheel with equal entries', () => {
  const { sizing } = show({ items: ['a', 'b', 'c'] }).wheel
  expect(sizing.getTotalItemsSize()).toBe(3 * 52)
  // The border between two entries is halfway, at 26 or 78 px, and a position exactly on it goes
  // to the entry nearer to zero.
  expect([80, 78, 26, -26, -80].map((position) => sizing.getSnapPosition(position))).toEqual([104, 52, 0, 0, -104])
  // A whole turn is 156 px, so 156 is the first entry again and -52 the last.
  expect([0, 52, 156, -52, -104].map((position) => sizing.getSelectedIndex(position))).toEqual([0, 1, 0, 2, 1])
  // An index beyond the list runs on along the strip; two turns add 2 * 156 to the 52 of index 1.
  expect([sizing.getIndexPosition(-1), sizing.getIndexPosition(3), sizing.getIndexPosition(1, 2)]).toEqual([
    -52, 156, 364,
  ])
})

test('pictures of their own lengths take more or less of the strip', async () => {
  const items = [picture('blue', 20, 10), picture('blue', 40, 10), picture('blue', 10, 10)]
  const data = {
    itemClass: 'generic',
    items: items.map((image, value) => ({ image, value })),
    orientation: 'horizontal',
    sizingBehavior: 'variable',
    itemSeparation: 0,
  } as const
  const { composite, wheel } = show(data, { width: 300, height: 20 })
  await drawn(composite)
  const { sizing } = wheel
  // An entry's position is the sum of the lengths before it: the first two pictures take 40 and 80
  // px.
  expect([0, 1, 2].map((index) => sizing.getIndexPosition(index))).toEqual([0, 40, 120])
  // The choice changes halfway between positions, after 80 px; 131 is past the middle between 120
  // and 140, where the list begins again.
  expect([60, 80, 81, 131].map((position) => sizing.getSelectedIndex(position))).toEqual([1, 1, 2, 0])
  // A finger on the end of a long entry means that entry, though the next one's middle is nearer.
  expect(sizing.getTouchedPosition(95)).toBe(40)
  expect(sizing.getTouchedPosition(101)).toBe(120)
})

/** Where the colours begin and end along the middle of an upright wheel. */
async function stripOf(data: ScrollWheelData, position = 0): Promise<string[]> {
  const { composite, wheel } = show({ items: ['█', '█', '█'], ...data }, { width: 40, height: 120 })
  await drawn(composite)
  // Set only after loading, because a wheel that configures itself goes to the exact place of an
  // entry and would lose an offset such as 3.
  wheel.position = position
  await drawAt(composite, 1)
  // The points are one entry apart, with the chosen entry at 60.
  return [20, 40, 60, 80, 100].map((y) => colorAt(composite, 20, y))
}

test('the list repeats along the strip; the entry in the middle is marked while it rests there', async () => {
  const [red, green] = ['#ff0000', '#00ff00']
  const sizes = { itemSize: 0.5, itemSeparation: 0 }
  expect(await stripOf(sizes)).toEqual([green, green, red, green, green])
  // 2000 px is 33 turns of 60 px and one entry more, so the wheel rests exactly on an entry.
  expect(await stripOf(sizes, 20 * 100)).toEqual([green, green, red, green, green])
  expect(await stripOf(sizes, 3)).not.toContain(red)
  expect(await stripOf({ ...sizes, dontWrap: true })).toEqual(['', '', red, green, green])
  // A single entry is not repeated, and it stays marked even 7 px off its place.
  expect(await stripOf({ ...sizes, items: ['█'] }, 7)).toEqual(['', '', red, '', ''])
  expect(await stripOf({ ...sizes, items: [] })).toEqual(['', '', '', '', ''])
})

test('a wheel without sizes shows nothing and has no value', async () => {
  // An explicit undefined replaces the default size, because `show` spreads the data last.
  expect(await stripOf({ itemSize: undefined })).toEqual(['', '', '', '', ''])
  expect(await stripOf({ itemSize: 0, itemSeparation: 0.001 })).toEqual(['', '', '', '', ''])
  const onData = vi.fn()
  const { composite } = show({ items: ['a'], itemSeparation: undefined })
  composite.onEvent('data', onData)
  // The listener missed the building of the wheel, so new data gives it another occasion to
  // report.
  composite.updateCompositeData({})
  expect(onData).not.toHaveBeenCalled()
})

test('a wheel that gets new data while its pictures load does not hold up its composite', async () => {
  const { composite } = show({ itemClass: 'generic', items: [{ image: picture('blue') }] })
  // Comes before the picture is there, so the wheel is set up anew in the middle of loading.
  composite.updateCompositeData({ other: 1 })
  await vi.waitFor(() => expect(composite.loaded).toBe(true))
})
