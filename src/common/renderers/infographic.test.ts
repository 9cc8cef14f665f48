/*
 * Draws the infographic tiles in a small app and reads the results from the tile's data or its
 * elements. The change and counter tests draw the same tile again with a new value, so anything
 * left over from the last value would show. The meter tests have to wait, as its needle comes
 * after the picture. The delta bar is driven without a tile.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { definitionOf } from '../../../test/support/composite.ts'
import { pause } from '../../../test/support/pause.ts'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import type { DataRecord } from '../../core/data.ts'
import { definitions } from '../composite/library.ts'
import { DeltaBarInfograph } from './delta_bar.ts'

beforeEach(() => {
  definitions.set('change', definitionOf([]))
})

afterEach(() => {
  definitions.clear()
  vi.restoreAllMocks()
})

function open(renderer: string, data: DataRecord, width = 300, height: number | '#' = 0.5) {
  const controller = createTestApp({
    width,
    layouts: {
      app: column(height, { renderer, id: 'tile', data }),
    },
  })
  return controller.elementMap['tile']!
}

test('a change brings its arrow and its colour, and takes them away with it', () => {
  const images = ['up', 'down']
  // The pictures are in the order up, down. The tile has a colour of its own, which must be back
  // once there is no change.
  const tile = open('DeltaValueInfographic', {
    compositeId: 'change',
    value: 0,
    images,
    colors: ['red'],
    color: 'blue',
  })
  const looks = [tile.data['image']]
  for (const value of [-3, 2, '--']) {
    tile.data['value'] = value
    tile.Render()
    looks.push(tile.data['image'])
  }
  expect(looks).toEqual([null, 'down', 'up', null])
  expect(tile.data['color']).toBe('blue')
})

test.each([
  [15_323, '+15.3K'],
  [-15_323, '-15.3K'],
  [-9_999, '-9,999'],
  [0, '--'],
  ['--', '--'],
])('the change %j reads %s', (value, expected) => {
  // Thousands are shortened at 15,323 but still written out at 9,999; zero and a text without a
  // number both read as no change.
  expect(open('DeltaValueInfographic', { compositeId: 'change', value }).data['change']).toBe(expected)
})

test('the counter is sized for ten digits and follows its value', () => {
  const tile = open('OdometerInfographic', { value: 1234 })
  const counter = tile.element!.querySelector<HTMLElement>('.digit-counter')!
  // Position 0 of a wheel is blank and the digits follow, so digit 4 stands at position 5. The ten
  // wheels show 1234 with six blanks in front.
  const digits = () =>
    [...counter.children].map((wheel) => '-0123456789'[Number(getComputedStyle(wheel).getPropertyValue('--position'))])
  expect(counter.style.fontSize).toBe('33px')
  expect(digits().join('')).toBe('------1234')
  tile.data['value'] = 99
  tile.Render()
  expect(digits().join('')).toBe('--------99')
  // The second drawing must reuse the counter, not add another one.
  expect(tile.element!.childElementCount).toBe(1)
})

test('the needle swings from the left end to its share of the scale', async () => {
  const tile = open('MeterInfographic', { value: 1, maxValue: 2 })
  // The needle is the div after the image and is missing until the picture has loaded.
  await vi.waitFor(() => expect(tile.element!.querySelector('img + div')).not.toBeNull())
  const { style } = tile.element!.querySelector<HTMLElement>('img + div')!
  expect([style.left, style.top]).toEqual(['9px', '52px'])
  // One of two is half the scale, where the needle stands upright at 0 degrees. The long limit
  // leaves time for the swing.
  await vi.waitFor(
    () => expect([style.left, style.top, style.transform]).toEqual(['125px', '22px', 'rotate(0deg)']),
    4000,
  )
})

test('a meter that goes before its picture has come builds nothing', async () => {
  const tile = open('MeterInfographic', { value: 1 })
  // Taken before the tile goes, so that its content can still be checked afterwards.
  const container = tile.element!.firstElementChild!
  tile.Destroy()
  await pause(100)
  expect(container.childElementCount).toBe(0)
})

test('the delta bar on a canvas of its own goes on from what it shows', () => {
  const bar = new DeltaBarInfograph()
  const element = document.createElement('div')
  bar.create(element, 600, 24)
  const canvas = element.querySelector('canvas')!
  // Tells the parts of the bar apart by the colour of one pixel, 6 px from the top.
  const colorAt = (x: number) => {
    const [red = 0, green = 0, blue = 0] = canvas.getContext('2d')!.getImageData(x, 6, 1, 1).data
    if (blue === 30) return 'empty'
    return red < 200 ? 'loss' : green > 200 ? 'gain' : 'bar'
  }
  const shown = () => [100, 260, 400, 550].map(colorAt)
  // On 600 px, 0.4 and 0.8 are 240 and 480. Of the sampled points 100 lies before both, 260 and
  // 400 between them, and 550 past both.
  bar.setTargetState(0.4, 0.8)
  bar.update(0.5)
  expect(shown()).toEqual(['bar', 'empty', 'empty', 'empty'])
  bar.update(1)
  expect(shown()).toEqual(['bar', 'gain', 'gain', 'empty'])
  bar.setTargetState(0.8, 0.2)
  // A quarter of the way to the new state the old gain is still seen at 260 but has left 400.
  // Starting over from empty would show no gain here.
  bar.update(0.25)
  expect(shown()).toEqual(['bar', 'gain', 'empty', 'empty'])
  bar.update(1)
  expect(shown()).toEqual(['bar', 'loss', 'loss', 'empty'])
})
