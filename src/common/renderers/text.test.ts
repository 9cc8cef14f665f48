/*
 * Renders one text tile per test through a test app and reads the DOM it leaves behind. The early
 * tests check the string made from a value and the classes that follow its sign; the later ones
 * measure rectangles, so they depend on real browser layout and on the border rule added before
 * the tests run.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import type { DataRecord } from '../../core/data.ts'
import type { Tile } from '../../core/tilex/index.ts'

/**
 * The renderer sets border widths only, and a border without a style computes to zero width, so
 * the frame cases need this rule.
 */
const style = document.createElement('style')
style.textContent = '.border2 { border: 1px solid }'
beforeAll(() => document.head.append(style))
afterAll(() => style.remove())

/** One tile of 360 by 90 px. */
function open(renderer: string, data: DataRecord, context: DataRecord = {}): Tile {
  const element = { renderer, id: 'tile', data }
  const controller = createTestApp({
    layouts: {
      app: { default: { layout: { numColumns: 1, tileAspectRatio: 4, layoutList: [[1, 1]] }, elements: [element] } },
    },
  })
  Object.assign(controller.context, context)
  controller.goHome()
  return controller.elementMap['tile']!
}

// Digits default to 2. What rounds to zero keeps its fixed form, so -0.001 stays "-0.00". A value
// that is no number passes unformatted, and a null value still beats the text.
test.each<[DataRecord, string]>([
  [{ value: 0 }, '0.00'],
  [{ value: -0.001 }, '-0.00'],
  [{ value: 12345.678, formatDigits: '0' }, '12,346'],
  [{ value: 3, formatDigits: 0, formatSigned: 'always' }, '+3'],
  [{ value: 0, formatDigits: 0, formatSigned: 'always' }, '0'],
  [{ value: -3, formatDigits: 0, formatSigned: 'always' }, '-3'],
  [{ value: -3, formatDigits: 0, formatSigned: 'never' }, '3'],
  [{ value: 12.3514, formatAsPercent: true }, '1235.14'],
  [{ value: '--', formatAsPercent: true }, '--'],
  [{ value: null, text: 'label' }, ''],
  [{ text: 'label' }, 'label'],
  [{}, ''],
])('%j shows as "%s"', (data, expected) => {
  expect(open('Text', data).element?.textContent).toBe(expected)
})

test('a new value takes the old one’s place, with the class of its sign', () => {
  const tile = open('Text', { value: 5, formatDigits: 0, dynamicStyleClass: { negative: 'minus', positive: 'plus' } })
  const block = tile.element!.firstElementChild!
  expect([block.textContent, block.className]).toEqual(['5', 'plus'])
  tile.data['value'] = -5
  // Stands for a class put on the tile from elsewhere; a new render may replace only the classes
  // it gave itself.
  tile.element!.classList.add('uifeedback')
  tile.Render()
  expect([block.textContent, block.className]).toEqual(['-5', 'minus'])
  expect(tile.element!.childElementCount).toBe(1)
  expect(tile.element!.classList).toContain('uifeedback')
})

test.each<[DataRecord, string, string]>([
  [{}, 'middle', 'middle'],
  [{ verticalAlign: 'bottom' }, 'middle', 'end'],
  [{ verticalAlign: 'bottom', multiline: true }, 'middle', 'end'],
  [{ textAlign: 'left' }, 'start', 'middle'],
  [{ styleClass: 'border2', textBorderSize: 3 }, 'middle', 'middle'],
])('a text with %j stands at the %s of its line and at the %s of the tile', (data, horz, vert) => {
  const { element } = open('Text', { text: 'Text', ...data })
  const range = document.createRange()
  range.selectNodeContents(element!.querySelector('p, span')!)
  const [text, tile] = [range.getBoundingClientRect(), element!.getBoundingClientRect()]
  // Compares the gaps on both sides: under 3 px apart counts as the middle, otherwise the text
  // stands at the side with the smaller gap.
  const place = (before: number, after: number) =>
    Math.abs(before - after) < 3 ? 'middle' : before < after ? 'start' : 'end'
  expect(place(text.left - tile.left, tile.right - text.right)).toBe(horz)
  expect(place(text.top - tile.top, tile.bottom - text.bottom)).toBe(vert)
})

test('a frame takes its width from the tile', () => {
  const { element } = open('Text', { text: 'Text', styleClass: 'border2' })
  // The element is narrowed to 360 - 2 = 358 px, and two borders of 1 px bring the outer width
  // back to 360.
  expect([element!.clientWidth, element!.offsetWidth, element!.offsetHeight]).toEqual([358, 360, 90])
})
