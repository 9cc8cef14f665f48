/*
 * Draws the two kinds of hatched bar and probes single pixels for the fill colour, at points on
 * either side of where the fill should end. The locale is set first because the percentage is
 * compared as text, with a German decimal comma.
 */
import { expect, test } from 'vitest'
import { colorAt, component, drawAt, showComposite, stubController, textsAt } from '../../../test/support/composite.ts'

stubController({ locale: 'de-DE' })

/** The colour of the filled part, from which the hatch differs. */
const RED = '#bf1918'

test('a horizontal bar is filled from the left, its percentage is there from the start', async () => {
  const composite = showComposite([component('BargraphImageText', { value: 0.505, text: 'Hits' })], { width: 270 })
  const filled = async (pct: number) => {
    await drawAt(composite, pct)
    return [20, 60, 100, 140, 250].filter((x) => colorAt(composite, x, 30) === RED)
  }
  expect(await filled(0)).toEqual([])
  expect(await textsAt(composite, 0)).toEqual(['Hits', '50,5%'])
  expect(await filled(0.5)).toEqual([20, 60])
  // 0.505 of 270 px is about 136, between the probes at 100 and 140; half way through the
  // animation it is about 68.
  expect(await filled(1)).toEqual([20, 60, 100])
})

test('an upright bar stands in its own rectangle and is filled from below', async () => {
  const design = { x: 0.5, width: 0.5, value: 0.3, barWidthRatio: 0.15, valueOffsetY: -1 }
  const composite = showComposite([component('VerticalBarValue', design)], { width: 200, height: 200 })
  await drawAt(composite, 1)
  const column = [60, 130, 138, 162, 170].filter((x) => colorAt(composite, x, 190) === RED)
  expect(column).toEqual([138, 162])
  // y counts downwards, so the lowest probe is the filled one.
  expect([100, 155, 165].filter((y) => colorAt(composite, 150, y) === RED)).toEqual([165])
})
