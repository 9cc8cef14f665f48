/*
 * Draws one shape in a composite 300 px wide, then reads single pixels back by colour. Red is the
 * fill and lime the border, so each expected list tells what covers a place; an empty string means
 * nothing was drawn there.
 */
import { beforeAll, expect, test } from 'vitest'
import { colorAt, component, drawAt, loadColors, showComposite } from '../../../test/support/composite.ts'
import type { ShapeData } from './shape.ts'

beforeAll(() => loadColors('red', 'lime'))

async function draw(design: ShapeData, pct = 1, styles = { fillStyle: { id: 'red' }, strokeStyle: { id: 'lime' } }) {
  const composite = showComposite([{ ...component('ShapeComponent', design), styles }], { width: 300 })
  await drawAt(composite, pct)
  return (...places: [x: number, y: number][]) => places.map(([x, y]) => colorAt(composite, x, y))
}

const [red, lime] = ['#ff0000', '#00ff00']

test.each<[ShapeData, string[]]>([
  [{ scaleMode: 'fit', halign: 'center' }, ['', red, '']],
  [{ scaleMode: 'fit', halign: 'max' }, ['', '', red]],
  [{}, [red, '', '']],
  [{ scaleMode: 'stretch' }, [red, red, red]],
])('%j fills %j', async (design, expected) => {
  const at = await draw(design)
  expect(at([50, 50], [150, 50], [250, 50])).toEqual(expected)
})

test('a border is sharp and covers the edges that are asked for', async () => {
  const at = await draw({ scaleMode: 'stretch', border: true, borderBottom: true })
  expect(at([150, 99], [150, 98], [0, 50], [150, 0])).toEqual([lime, red, red, red])
  // A tenth of the 100 px height is a 10 px line, 5 of them outside the canvas: x 0 to 4 is lime
  // on the left, 295 to 299 on the right.
  const frame = await draw({
    scaleMode: 'stretch',
    border: true,
    borderTop: true,
    borderLeft: true,
    borderRight: true,
    borderBottom: true,
    lineWidth: 0.1,
  })
  expect(frame([0, 0], [4, 50], [5, 50], [295, 50], [294, 50], [150, 95])).toEqual([lime, lime, red, lime, red, lime])
})

// The 10 px line is scaled by 3 across, so its inner half reaches 15 px in at the sides but 5 px
// at the top.
test('a stretched circle is an ellipse whose border is stretched too', async () => {
  const at = await draw({ shape: 'circle', scaleMode: 'stretch', border: true, lineWidth: 0.1 })
  expect(at([2, 2], [150, 50], [13, 50], [17, 50], [150, 4], [150, 7])).toEqual(['', red, lime, red, lime, red])
})

test('a shape with an opacity of its own can fade in', async () => {
  const fading = { scaleMode: 'stretch', pctAlpha: true } as const
  expect((await draw({ ...fading, alpha: 1 }, 0))([50, 50])).toEqual([''])
  // Without `alpha`, `pctAlpha` has no effect, even at 0.
  expect((await draw(fading, 0))([50, 50])).toEqual([red])
})
