/*
 * Checks the delta bar on two levels. The planned animation is tested as plain numbers at each
 * quarter of its course, without a canvas; the component is then drawn and sampled along its
 * track, where each colour stands for one part.
 */
import { beforeAll, expect, test } from 'vitest'
import { colorAt, component, drawAt, loadColors, showComposite } from '../../../test/support/composite.ts'
import { plotAnimation } from './delta_animation.ts'
import type { DeltaBarData } from './deltabar.ts'

/**
 * Three decimals hide the floating-point noise of the interpolation, so that toEqual can compare
 * exactly.
 */
const round = (value: number) => Math.round(value * 1000) / 1000

function states(animation: ReturnType<typeof plotAnimation>) {
  return [0.25, 0.5, 0.75, 1].map((pct) => {
    const { barEnd, runEnd, direction } = animation(pct)
    return [round(barEnd), round(runEnd), direction]
  })
}

/**
 * Both cover the same stretch, so only the direction decides how they move on.
 */
const gain = { barEnd: 0.4, runEnd: 0.8, direction: 1 }
const loss = { barEnd: 0.4, runEnd: 0.8, direction: -1 }

// The turn comes at 0.25 / 0.5 = 0.5: the bar takes the first half to reach 0.25, and the run
// opens during the second.
test('at first the bar grows, then the run out of it', () => {
  expect(states(plotAnimation(undefined, 0.25, 0.5))).toEqual([
    [0.125, 0.125, 1],
    [0.25, 0.25, 1],
    [0.25, 0.375, 1],
    [0.25, 0.5, 1],
  ])
})

test('a run in the same direction moves at once, and one that ends keeps its colour', () => {
  expect(states(plotAnimation(gain, 0.6, 1)).slice(1)).toEqual([
    [0.5, 0.9, 1],
    [0.55, 0.95, 1],
    [0.6, 1, 1],
  ])
  // Start equals end, so the new direction is 0; the old -1 is kept while the run closes.
  expect(states(plotAnimation(loss, 0.4, 0.4)).at(-1)).toEqual([0.4, 0.4, -1])
})

// A gain closes back to its own bar end, 0.4, while a loss closes onto the new one, 0.3. Both turn
// at 0.5, where the run has no length and already carries the new direction.
test('a run that changes its direction closes first', () => {
  expect(states(plotAnimation(gain, 0.8, 0.2))).toEqual([
    [0.4, 0.6, 1],
    [0.4, 0.4, -1],
    [0.3, 0.6, -1],
    [0.2, 0.8, -1],
  ])
  expect(states(plotAnimation(loss, 0.3, 0.6))).toEqual([
    [0.35, 0.55, -1],
    [0.3, 0.3, 1],
    [0.3, 0.45, 1],
    [0.3, 0.6, 1],
  ])
})

const colors = { backgroundColor: 'blue', barColor: 'red', gainDeltaColor: 'lime', loseDeltaColor: 'yellow' }

beforeAll(() => loadColors(...Object.values(colors)))

const bar = (design: DeltaBarData = {}) => ({
  ...component('DeltaBarComponent', { borderPct: 0, deltaThickness: 1, ...design }),
  styles: Object.fromEntries(Object.entries(colors).map(([slot, id]) => [slot, { id }])),
})

test('new data moves the bar on from what is drawn', async () => {
  // A maximum of 200 on 200 pixels makes one unit one pixel: the bar ends at 50 and the run at
  // 100.
  const composite = showComposite([bar()], {
    width: 200,
    height: 20,
    data: { start: 50, end: 100, maxValue: 200, rowType: 1 },
  })
  const track = async (pct: number) => {
    await drawAt(composite, pct)
    return [20, 70, 120, 170].map((x) => colorAt(composite, x, 10))
  }
  const [red, lime, yellow, blue] = ['#ff0000', '#00ff00', '#ffff00', '#0000ff']
  expect(await track(0)).toEqual([blue, blue, blue, blue])
  expect(await track(1)).toEqual([red, lime, blue, blue])
  composite.updateCompositeData({ start: 150, end: 50, maxValue: 200, rowType: 1 })
  // At 0 the new animation still shows the old state, because it starts from what was drawn last.
  expect(await track(0)).toEqual([red, lime, blue, blue])
  expect(await track(1)).toEqual([red, yellow, yellow, blue])
})

test('dots end with the track; values that are no numbers leave it empty', async () => {
  const design = { start: 0.5, end: 1, borderPct: 0.5, deltaThickness: 0.8 }
  const composite = showComposite([bar(design)], { width: 200, height: 40 })
  await drawAt(composite, 1)
  expect(colorAt(composite, 186, 20)).toBe('#00ff00')
  expect(colorAt(composite, 192, 20)).toBe('#0000ff')
  const empty = showComposite([bar({ start: '--' as never })], { width: 200, height: 40 })
  await drawAt(empty, 1)
  expect(colorAt(empty, 5, 20)).toBe('#0000ff')
})
