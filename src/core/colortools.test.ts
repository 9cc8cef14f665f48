/*
 * Checks how colour texts and packed numbers become channels and back. It needs a working canvas,
 * since colour names are read from painted pixels.
 */
import { expect, test } from 'vitest'
import { Color, convertToHexColor, lerpColor, validateColorString } from './colortools.ts'

// `10%` fails the rgb pattern and falls back to zeros, alpha included. Capital `RGB` skips that
// pattern and is painted instead.
test.each([
  ['#f80', 255, 136, 0, 1],
  ['#FF8800', 255, 136, 0, 1],
  ['rgb(10,20,30)', 10, 20, 30, 1],
  ['rgba(10, 20, 30, 0.5)', 10, 20, 30, 0.5],
  ['rgba(1,2,3,,0.5)', 1, 2, 3, 0.5],
  ['rgb(10%,0,0)', 0, 0, 0, 0],
  ['red', 255, 0, 0, 1],
  ['RGB(1,2,3)', 1, 2, 3, 1],
  ['reddish', 0, 0, 0, 1],
])('%s has these channels', (text, r, g, b, a) => {
  expect(new Color(text)).toEqual({ r, g, b, a, valid: true })
})

test.each([
  ['#000000', true],
  ['white', true],
  ['rgba(0,0,0,0)', true],
  ['rgba(0,0,0,0.)', false],
  ['reddish', false],
  ['', false],
])('%s names a colour: %s', (text, valid) => {
  expect(validateColorString(text)).toBe(valid)
})

test('a packed colour comes back the same, signed or not', () => {
  const orange = new Color(255, 128, 0)
  // 0xff8000ff is 4286578943 unsigned; less 2 ** 32 that is -8388353.
  expect(orange.toInt()).toBe(-8388353)
  expect(new Color(-8388353)).toEqual(orange)
  expect(new Color(4286578943)).toEqual(orange)
  expect(convertToHexColor(orange.toRGBA())).toBe('#ff8000')
})

test('a colour between two others is written in whole channels', () => {
  const clear = new Color(0, 0, 0, 0)
  // The alpha of 2 is capped at 1, so halfway gives 0.5.
  const white = new Color(255, 255, 255, 2)
  expect(lerpColor(clear, white, 0.5).toRGBA()).toBe('rgba(127,127,127,0.5)')
  expect(lerpColor(clear, white, 1e-9).toRGB()).toBe('rgb(0,0,0)')
})
