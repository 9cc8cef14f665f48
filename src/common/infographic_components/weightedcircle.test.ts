/*
 * Checks the rounding of shares to whole percentages on its own, then the drawn ring through a
 * composite of 200 by 200 px. The helper draw gives back three sampled colours and the texts for
 * one animation state, so that a single comparison covers both.
 */
import { expect, test } from 'vitest'
import { colorAt, component, showComposite, textsAt } from '../../../test/support/composite.ts'
import { prepTextValues } from './weightedcircle.ts'

test.each([
  [
    [0.05, 0.1, 0.2, 0.3, 0.35],
    [5, 10, 20, 30, 35],
  ],
  [
    [1 / 3, 1 / 3, 1 / 3],
    [33, 33, 34],
  ],
  [
    [0, 0],
    [0, 0],
  ],
  [[], []],
])('the shares %j are %j per cent', (values, expected) => {
  // Three thirds round to 33 each, 99 in all, and the missing 1 goes to the last of the equal
  // largest. A sum of 0 is left as it is.
  expect(prepTextValues(values)).toEqual(expected)
})

async function draw(values: number[], pct = 1) {
  const composite = showComposite([component('WeightedCircleComponent', { values, showPercentageText: true })], {
    width: 200,
    height: 200,
  })
  const texts = await textsAt(composite, pct)
  /** Below, to the right and above the centre, in the order in which the ring is drawn. */
  const arcs = [colorAt(composite, 90, 165), colorAt(composite, 165, 110), colorAt(composite, 90, 35)]
  return { arcs, texts }
}

test('each share has its arc, and together the percentages count up', async () => {
  const [first, second] = ['#fff2a4', '#ffd657']
  expect(await draw([0.25, 0.75])).toEqual({ arcs: [first, second, second], texts: ['25%', '75%'] })
  expect(await draw([0.25, 0.75], 0.5)).toEqual({ arcs: [first, second, ''], texts: ['25%', '25%'] })
  expect(await draw([0.25, 0.75], 0)).toEqual({ arcs: ['', '', ''], texts: [] })
  // The empty share is skipped but keeps its index, so the full ring has the second colour.
  expect(await draw([0, 1])).toEqual({ arcs: [second, second, second], texts: ['100%'] })
})
