/*
 * Lays out one small grid and compares the places, the total height and the call at the end.
 */
import { expect, test, vi } from 'vitest'
import { CascadingGrid } from './grid.ts'

const item = (columns: number, height: number) => ({
  element: document.createElement('div'),
  columns,
  GetOuterHeight: () => height,
})

test('each item goes where it stands highest, then leftmost', () => {
  const onComplete = vi.fn()
  const grid = new CascadingGrid({ numColumns: 3, columnWidth: 100, gutter: 10, left: 5, top: 7 }, onComplete)
  // The fifth item spans two columns: the first pair is free from 50, the second from 30, so it
  // goes to 30 + 7 = 37 px.
  grid.items = [item(1, 50), item(1, 20), item(1, 30), item(1, 10), item(2, 40), item(4, 8)]
  grid.layout()

  const places = grid.items.map(({ element }) => `${element?.style.left} ${element?.style.top}`)
  expect(places).toEqual(['5px 7px', '115px 7px', '225px 7px', '115px 27px', '115px 37px', '5px 77px'])
  expect(grid.height).toBe(78)
  expect(onComplete).toHaveBeenCalledOnce()
})
