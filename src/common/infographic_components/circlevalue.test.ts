/*
 * Tests the circle value by what it leaves on the surface: `draw` shows one component in a
 * composite, then returns the drawn texts and the number of lit segments, found by sampling
 * colours around the ring.
 */
import { expect, test } from 'vitest'
import { colorAt, component, showComposite, stubController, textsAt } from '../../../test/support/composite.ts'
import type { CircleValueData } from './circlevalue.ts'

stubController()

async function draw(data: CircleValueData, pct = 1) {
  const composite = showComposite([component('CircleValueComponent', data)])
  const texts = await textsAt(composite, pct)
  /** How many of the segments are lit, on a full ring that begins at the top. */
  const lit = Array.from({ length: data.segments ?? 16 }, (_, index) => {
    // The 0.5 aims at the middle of a segment, clockwise from the top. The first of 4 segments is
    // sampled at 45 degrees, near (82, 18).
    const angle = ((index + 0.5) / (data.segments ?? 16)) * 2 * Math.PI
    return colorAt(composite, 50 + 45 * Math.sin(angle), 50 - 45 * Math.cos(angle))
  }).filter((color) => color !== '#333333').length
  return { composite, texts, lit }
}

// Only full segments light up: 0.53 of 12 is 6.36, so 6; at a quarter of the build-up it is 1.59,
// so 1. A value above its maximum fills the ring but keeps its text.
test.each<[CircleValueData, number, number, string[]]>([
  [{ value: 0.53, segments: 12, units: '%' }, 1, 6, ['53', '%']],
  [{ value: 0.53, segments: 12, units: '%' }, 0.25, 1, ['13', '%']],
  [{ value: 30, maxvalue: 20, units: ' km' }, 1, 16, ['30 km']],
  [{ value: 7.5, maxvalue: 10, segments: 4 }, -1, 3, ['7.5']],
  [{ value: 0, units: '%' }, 1, 0, ['0', '%']],
  [{ value: '--', units: '%' }, 1, 0, ['--']],
])('%j at %d lights %d segments and shows %j', async (data, pct, segments, shown) => {
  const { lit, texts } = await draw(data, pct)
  expect([lit, texts]).toEqual([segments, shown])
})

test('a label takes a quarter of the height from the ring; the ring can leave an opening', async () => {
  const { composite, texts } = await draw({
    value: 1,
    label: 'Hits',
    startAngleRadians: Math.PI,
    endOffsetAngleRadians: Math.PI,
  })
  expect(texts).toContain('Hits')
  const ring = (x: number, y: number) => colorAt(composite, x, y) !== ''
  // Left and top lie on the ring, (50, 72) in its opening and (50, 96) below it.
  expect([ring(18, 35), ring(50, 4), ring(50, 72), ring(50, 96)]).toEqual([true, true, false, false])
})
