/*
 * Draws ComparisonBarsComponent 300 pixels wide, so that its size is capped at 100, and checks
 * pixel colours and texts.
 */
import { expect, test } from 'vitest'
import { colorAt, component, drawAt, showComposite, stubController, textsAt } from '../../../test/support/composite.ts'
import type { ComparisonBarsData } from './comparisonbars.ts'

stubController()

const show = (data: ComparisonBarsData) => showComposite([component('ComparisonBarsComponent', data)], { width: 300 })

const [white, orange, grey] = ['#ffffff', '#ff6600', '#333333']

// The points lie 40 pixels either side of the centre, past the ring and above the numbers. For 4
// against 2 the right bar runs from 27 to 83.5 pixels out, so 190 hits it. A "--" counts as 0 and
// gets no length.
test.each<[ComparisonBarsData, [left: string, right: string]]>([
  [{ left: 4, right: 2, biggerIsBetter: true }, [white, grey]],
  [{ left: 4, right: 2 }, [grey, orange]],
  [{ left: 2, right: 2 }, [white, orange]],
  [{ left: '--', right: 12, biggerIsBetter: true }, ['', orange]],
  [{ left: 0, right: '--' }, ['', '']],
])('%j has its bars in %j', async (data, expected) => {
  const composite = show(data)
  await drawAt(composite, 1)
  expect([colorAt(composite, 110, 40), colorAt(composite, 190, 40)]).toEqual(expected)
})

// Whole numbers stand still while fractions count up: halfway, 7.5 gives 3.75 and shows as 3.8,
// but 7 stays 7.
test.each<[ComparisonBarsData, number, string[]]>([
  [{ left: 445, right: '--', units: ' m' }, 0.5, ['445 m', '-- m']],
  [{ left: 2268, right: 12345.6, units: ' dpm' }, 1, ['2,268 dpm', '12,345.6 dpm']],
  [{ left: 7.5, right: 7, units: ' mm' }, 0.5, ['3.8 mm', '7 mm']],
  [{ left: 0.53, right: 0.5, units: '%' }, 1, ['53%', '50%']],
])('%j at %d shows %j', async (data, pct, expected) => {
  expect(await textsAt(show(data), pct)).toEqual(expected)
})

// The disc is erased through to the shape below, which survives outside it at (10, 10).
test('the ring is empty within, whatever lies below it', async () => {
  const shape = component('ShapeComponent', { scaleMode: 'stretch', border: true, borderTop: true, lineWidth: 2 })
  const composite = showComposite([shape, component('ComparisonBarsComponent', { left: 1, right: 1 })], { width: 300 })
  await drawAt(composite, 1)
  expect([colorAt(composite, 150, 50), colorAt(composite, 150, 80), colorAt(composite, 10, 10)]).toEqual([
    '',
    orange,
    '#000000',
  ])
})
