/*
 * Checks the layout of the silhouettes as plain numbers, then the drawn component by its pixels.
 * The mask fills only the upper half of its picture, so that probes in a cell's lower half show
 * whether the fill is cut to the silhouette.
 */
import { expect, test, vi } from 'vitest'
import { colorAt, component, drawAt, showComposite, stubController } from '../../../test/support/composite.ts'
import { ImageResolver } from '../../core/image_resolver.ts'
import { createLayout, type ObjectFillData } from './objectfill.ts'

/** A picture whose upper half is the silhouette. */
const mask = URL.createObjectURL(
  new Blob(['<svg xmlns="http://www.w3.org/2000/svg" width="40" height="20"><path d="M0 0h40v10H0z"/></svg>'], {
    type: 'image/svg+xml',
  }),
)

const imageResolver = new ImageResolver()
imageResolver.iconResolveName = (name) => (name === 'half' ? mask : 'missing.png')
stubController({ imageResolver })

test('silhouettes stand in rows of about equal length, in the middle of the box', () => {
  const places = (count: number, size = 20) =>
    createLayout(100, 100, size, 20, count).map(({ x, y, width, height }) => [x, y, width, height])
  // Three squares stand in rows of two and one; the scale of 2.5 makes them 50 px wide, and the
  // shorter row is centred from 25.
  expect(places(3)).toEqual([
    [0, 0, 50, 50],
    [50, 0, 50, 50],
    [25, 50, 50, 50],
  ])
  expect(places(1, 40)).toEqual([[0, 25, 100, 50]])
})

async function fill(data: ObjectFillData) {
  const composite = showComposite([component('ObjectFillComponent')], {
    width: 200,
    data: { maskImage: 'half', ...data },
  })
  // The picture loads asynchronously, and without its mask `update` draws nothing.
  await vi.waitFor(() => expect(composite.loaded).toBe(true))
  await drawAt(composite, 1)
  return (x: number, y: number) => colorAt(composite, x, y)
}

test('a value fills the silhouettes one after the other; nothing shows outside them', async () => {
  // 3.5 is rounded up to four cells, the last one filled to its middle at x 150.
  const at = await fill({ value: 3.5 })
  expect([at(50, 10), at(150, 10), at(50, 60), at(110, 60), at(190, 60)]).toEqual([
    '#ffffff',
    '#ffffff',
    '#ffffff',
    '#ffffff',
    '#333333',
  ])
  expect([at(50, 40), at(150, 90)]).toEqual(['', ''])
})

// At least one cell is laid out, and a share of 0 or less fills none of it.
test.each([undefined, 0, -2])('the value %s leaves one empty silhouette', async (value) => {
  const at = await fill({ value })
  expect(at(100, 20)).toBe('#333333')
})

test('without a picture there is nothing', async () => {
  const at = await fill({ value: 2, maskImage: 'other' })
  expect(at(50, 10)).toBe('')
})
