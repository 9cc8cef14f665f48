/*
 * Tests the text component in two ways. The wording is checked on a bare component that never gets
 * a canvas, since `getText` needs only the data. Size and place are checked on a drawn composite,
 * by measuring which pixels hold ink. The bounds are loose because glyph shapes depend on the
 * fonts at hand.
 */
import lateFont from '@fontsource/roboto-condensed/files/roboto-condensed-latin-400-normal.woff2?url'
import { expect, test } from 'vitest'
import { component, drawn, showComposite, stubController } from '../../../test/support/composite.ts'
import type { Composite } from '../composite/composite.ts'
import { compositeScaleFactor } from '../infographic_tools.ts'
import { TextComponent, type TextData } from './text.ts'

stubController()

function textOf(data: TextData, pct = 1): string {
  const text = new TextComponent()
  text.initialize(data)
  return text.getText(pct)
}

// The expected string comes first because it names the test. A replacement for bad data gets the
// units when it is a number, as in "0 pts", but not when it is a word, as in "none". A missing
// value shows "--", while null shows "0".
test.each<[string, TextData]>([
  ['--', {}],
  ['0', { value: null }],
  ['0 pts', { badDataReplace: '0', units: ' pts' }],
  ['none', { value: 'x', badDataReplace: 'none', units: ' pts' }],
  ['x pts', { value: 'x', badDataHandling: 'ignore', units: ' pts' }],
  ['--', { value: {} as never, badDataHandling: 'ignore', units: ' pts' }],
  ['12.35 pts', { value: 12.3456, roundingMode: 'round', digits: 2, units: ' pts' }],
  ['1,234.5', { value: '1234.56', roundingMode: 'truncate', digits: 1 }],
  ['25.6%', { value: 0.256, multiplyBy100: true, units: '%' }],
  ['2K', { value: 1500, valueMode: 'scale' }],
  ['1.5K', { value: 1500, valueMode: 'scale', digits: 1 }],
  ['999', { value: 999, valueMode: 'scale', beginScalePoint: 1 }],
  ['12', { value: -12, signMode: 'never' }],
  ['+5', { value: 5, signMode: 'always' }],
  ['0', { value: 0, signMode: 'always' }],
  ['III', { value: 2.5, valueMode: 'romanize', units: ' pts' }],
  ['', { valueMode: 'text' }],
  ['12.5', { valueMode: 'text', text: 12.5 }],
  ['--', { valueMode: 'text', text: ['a'] }],
])('shows %s', (expected, data) => {
  expect(textOf(data)).toBe(expected)
})

test('a value counts up where it should', () => {
  expect(textOf({ value: 200, pctScaleValue: true }, 0.5)).toBe('100')
  expect(textOf({ value: 200 }, 0.5)).toBe('200')
  const rounded = { roundingMode: 'round', digits: 1, pctScaleValue: true } as const
  // The share of the first value is 370370.1, yet no decimal may show although `digits` is 1; that
  // of the second is 0.78, which rounds to 0.8.
  expect([1234567, 2.6].map((value) => textOf({ ...rounded, value }, 0.3))).toEqual(['370,370', '0.8'])
})

/** The rows and columns that hold anything, px. */
function inkOf({ ctx, width, height }: Composite) {
  const { data } = ctx!.getImageData(0, 0, width, height)
  // Begins with the bounds crossed over, so that the first inked pixel sets all four. On a blank
  // canvas `bottom - top` stays negative and the tests for a minimum height fail.
  const ink = { left: width, right: 0, top: height, bottom: 0 }
  for (let pixel = 0; pixel < width * height; pixel++) {
    // The fourth byte of a pixel is its opacity; 0 means that nothing was drawn there.
    if (!data[pixel * 4 + 3]) continue
    const [x, y] = [pixel % width, Math.floor(pixel / width)]
    ink.left = Math.min(ink.left, x)
    ink.right = Math.max(ink.right, x)
    ink.top = Math.min(ink.top, y)
    ink.bottom = Math.max(ink.bottom, y)
  }
  // From canvas pixels to the units in which the composite's size was given.
  for (const side of ['left', 'right', 'top', 'bottom'] as const) ink[side] /= compositeScaleFactor
  return ink
}

async function draw(data: TextData, size = { width: 200, height: 100 }) {
  const composite = showComposite([component('TextComponent', { valueMode: 'text', ...data })], size)
  await drawn(composite)
  return { composite, ink: inkOf(composite), text: composite.getComponent('TextComponent') as TextComponent }
}

test('a text fills its rectangle as far as it fits, and stands where it should', async () => {
  const { ink } = await draw({ text: 'HIH' })
  expect(ink.left).toBeLessThan(15)
  expect(ink.bottom - ink.top).toBeGreaterThan(60)

  const long = 'A name that is far too long'
  const { ink: min } = await draw({ text: long })
  expect(min.right).toBeGreaterThan(170)
  expect(min.right).toBeLessThan(200)
  expect(min.top).toBeLessThan(10)
  const { ink: center } = await draw({ text: long, valign: 'center' })
  expect((center.top + center.bottom) / 2).toBeGreaterThan(40)
  expect((center.top + center.bottom) / 2).toBeLessThan(60)
  const { ink: max } = await draw({ text: 'x', valign: 'max', halign: 'max', fitMode: 'truncate' })
  expect(max.right).toBeGreaterThan(190)
})

test('a text in a low place is large enough to be read', async () => {
  // In a composite 100 px high this place is just 3 px high, but the letter has to come out more
  // than twice as tall.
  const composite = showComposite([component('TextComponent', { valueMode: 'text', text: 'H', y: 0.5, height: 0.03 })])
  await drawn(composite)
  const { top, bottom } = inkOf(composite)
  expect(bottom - top).toBeGreaterThan(6)
})

test('several lines are centred as a block', async () => {
  const middle = async (text: string) => {
    const composite = showComposite(
      [
        component('TextComponent', {
          valueMode: 'text',
          text,
          multiline: true,
          valign: 'center',
          y: 0.4,
          height: 0.2,
        }),
      ],
      { height: 200 },
    )
    await drawn(composite)
    const { top, bottom } = inkOf(composite)
    return (top + bottom) / 2
  }
  // The component reaches from 80 to 120 px, so its middle is at 100. It has to stay there however
  // many lines the text takes.
  for (const text of ['HHH', 'HHH HHH', 'HHH HHH HHH']) {
    expect(Math.abs((await middle(text)) - 100)).toBeLessThan(6)
  }
})

test('every new text gets a size of its own, one written straight into the component too', async () => {
  const { composite, text } = await draw({ text: '-' })
  // Goes past `initialize`, so nothing but the next drawing can notice the change. The bounds
  // below are those of the same name drawn afresh, which a size kept from "-" would not suit.
  text.design.text = 'A name that is far too long'
  composite.requestDraw()
  await drawn(composite)
  const { right } = inkOf(composite)
  expect(right).toBeGreaterThan(170)
  expect(right).toBeLessThan(200)
})

test('a text is fitted and drawn again when its typeface arrives', async () => {
  const data = { text: 'A name that is far too long', font: 'late' }
  const pictureOf = ({ canvas }: Composite) => canvas?.toDataURL()
  // Has to come before the typeface is added, so that the first picture shows the fallback font.
  const { composite } = await draw(data)
  const before = pictureOf(composite)
  const font = new FontFace('late', `url(${lateFont})`)
  document.fonts.add(font)
  // No drawing is requested here: the composite has to draw again by itself. The wait for it
  // starts together with the loading.
  await Promise.all([font.load(), drawn(composite)])
  const after = pictureOf(composite)
  expect(after).not.toBe(before)
  // Equal to a composite made with the typeface already there, so the size was fitted anew as
  // well.
  expect(after).toBe(pictureOf((await draw(data)).composite))
  // The document's fonts are shared, so a typeface left behind would be there for whatever is
  // drawn later on this page.
  document.fonts.delete(font)
})
