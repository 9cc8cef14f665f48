import { afterEach, beforeEach, expect, test } from 'vitest'
import { app, type Controller } from '../app.ts'
import type { Tile } from '../tilex/index.ts'
import { measureText } from './measure.ts'
import { renderSingleLineTextDiv, updateSingleLineTextDiv } from './single_line.ts'
import {
  createTextDiv,
  getFinaCalcHt,
  getFinaCalcWd,
  getFinalFontPx,
  insertElementBeforeTextElem,
  renderTextDiv,
  renderTextSpan,
  setStyleClassForTextElem,
  updateTextForTextElem,
} from './text.ts'

/**
 * Kept so that the shared `app` gets its own controller back after each test.
 */
const { controller } = app
const sheet = document.createElement('style')
sheet.textContent = '.font1 { font-family: serif; font-weight: bold } .font2 { font-family: sans-serif }'

beforeEach(() => {
  // Made anew each time: font groups only ever shrink, so one left over would hold down the texts
  // of the next test. The base font of 20 px is what 1 em stands for below.
  app.controller = { baseFontPx: 20, minFontPx: 8, curWidth: 360, fontGroups: {} } as Controller
  // The font classes mean nothing to a measuring element unless this sheet is in the document.
  document.head.append(sheet)
})

afterEach(() => {
  app.controller = controller
  sheet.remove()
  document.body.replaceChildren()
})

/**
 * By default a box of 100 x 30 without a border; `size` overrides fields of the tile itself,
 * `data` holds what its data asks for.
 */
const tileWith = (data: Record<string, unknown>, size = {}) =>
  ({ data, styleClass: '', borderSize: 0, width: 100, height: 30, ...size }) as unknown as Tile

const lineOf = (div: HTMLElement) => div.querySelector('p') as HTMLElement

// The cases take both ways of measuring. Latin and Cyrillic lines go to the canvas, the second one
// with kerning pairs and a double blank; Japanese letters, a line break and a text wider than 360
// px go to the page.
test.each([
  ['Tiger II', 'font1', 20],
  ['To. Ya AWAY  fi', 'font1', 33],
  ['1,234,567', '', 11],
  ['Löwe — Объект 140', 'font2', 17],
  ['戦車 Type 59', 'font2', 17],
  ['a text that is so long that it has to wrap at the edge of the page', 'font2', 22],
  ['two\nlines', 'font1', 15],
  ['', 'font2', 15],
])('a text is as large as the page draws it: %s', (text, fontClass, fontPx) => {
  const block = document.createElement('div')
  block.className = fontClass
  block.style.cssText = `display:inline-block;white-space:pre-line;max-width:360px;font-size:${fontPx}px`
  block.textContent = text
  document.body.append(block)
  const { width, height } = measureText(text, fontClass, fontPx)
  // Measured widths are rounded up to whole pixels while the page reports fractions, so they may
  // differ by less than one.
  expect(Math.abs(width - block.getBoundingClientRect().width)).toBeLessThan(1)
  expect(height).toBe(text ? block.offsetHeight : 0)
})

test('a line keeps its font while it fits and shrinks in proportion when it does not', () => {
  const text = 'Panzerkampfwagen VI'
  const { width } = measureText(text, 'font1', 20)
  // The box is exactly as wide as the text, the limit at which nothing has to shrink yet.
  const fitting = renderSingleLineTextDiv(text, { width, styleClass: 'size1 font1', fontEm: 1 })
  expect(getFinalFontPx(fitting)).toBe(20)
  expect(getFinaCalcWd(fitting)).toBe(width)
  expect(lineOf(fitting).className).toBe('font1')

  const half = Math.floor(width / 2)
  const shrunk = renderSingleLineTextDiv(text, { width: half, styleClass: 'size1 font1' })
  document.body.append(shrunk)
  // The first try keeps 2 px in reserve: a text of 200 px in a box of 100 gives 98 / 200 * 20,
  // rounded down to 9 px.
  expect(getFinalFontPx(shrunk)).toBe(Math.floor(((half - 2) / width) * 20))
  expect(lineOf(shrunk).scrollWidth).toBeLessThanOrEqual(half)
  expect(lineOf(shrunk).offsetHeight).toBe(getFinaCalcHt(shrunk))

  // A little wider than the page
  const title = 'Panzerkampfwagen VI Ausführung E mit Turm'
  const { width: whole } = measureText(title, 'font1', 20, Number.POSITIVE_INFINITY)
  expect(whole).toBeGreaterThan(360)
  // The height matters here. Were the title measured wrapped, as two lines of say 24 px, the
  // height ratio of 29 / 48 would bring the font down to 12 px, though the width asks for far
  // less.
  const fitted = renderSingleLineTextDiv(title, { width: 350, height: 30, styleClass: 'font1', fontEm: 1 })
  expect(getFinalFontPx(fitted)).toBe(Math.floor((348 / whole) * 20))
})

test('at the smallest font a text is cut where its tile wants that, else it stays whole', () => {
  const text = 'Panzerkampfwagen'
  // The tile gives the width of 50 and the styling the height; even at 8 px the word is too wide
  // for that.
  const render = (data: object, shown = text) =>
    renderSingleLineTextDiv(shown, { tile: tileWith({ ...data }, { width: 50 }), height: 30 })
  expect(lineOf(render({})).textContent).toBe(text)

  const cut = render({ truncate: true })
  expect(lineOf(cut).textContent).toMatch(/^Pan.*\.\.\.$/)
  expect(getFinaCalcWd(cut)).toBeLessThanOrEqual(50)
  // The width comes from the tile: it isn't the element's own.
  expect(cut.style.width).toBe('')

  // Cutting stops at two characters, so the dots are added although the 5 px can't hold them.
  const tiny = renderSingleLineTextDiv('WW', { tile: tileWith({ truncate: true }, { width: 5 }) })
  expect(lineOf(tiny).textContent).toBe('WW...')
})

test('an explicit border size turns the box of the tile off', () => {
  const tile = tileWith({ nowrap: true, truncate: true, borderSize: 3 }, { width: 20 })
  const own = renderSingleLineTextDiv('a long text', { tile })
  expect(own.style.borderWidth).toBe('3px')
  // 20 px less a border of 3 on both sides.
  expect(own.getAttribute('useWidth')).toBe('14')
  expect(own.style.whiteSpace).toBe('nowrap')

  // Zero is explicit too: the tile's width, `nowrap` and `truncate` are all left out, and the
  // unknown width is recorded as an empty text.
  const explicit = renderSingleLineTextDiv('a long text', { tile, borderSize: 0 })
  expect(lineOf(explicit).textContent).toBe('a long text')
  expect(explicit.getAttribute('useWidth')).toBe('')
  expect(explicit.style.whiteSpace).toBe('')
})

test('texts of a font group end at the smallest size that one of them needs', () => {
  const tile = tileWith({ fontGroup: 'names' }, { width: 80 })
  const short = renderSingleLineTextDiv('IS', { tile })
  // The group holds the inner lines, which carry the font size, not the elements around them.
  expect(app.controller.fontGroups['names']).toEqual({ fontPx: 20, elements: [lineOf(short)] })

  const long = renderSingleLineTextDiv('Panzerkampfwagen', { tile })
  const { fontPx, elements } = app.controller.fontGroups['names'] ?? {}
  expect(fontPx).toBe(getFinalFontPx(long))
  expect(fontPx).toBeLessThan(20)
  expect(elements).toEqual([lineOf(short), lineOf(long)])

  // Shorter than the second text, it could do with a larger font by itself; the size already noted
  // in the group holds it down.
  const third = renderSingleLineTextDiv('Panzerkampf', { tile })
  expect(getFinalFontPx(third)).toBe(fontPx)
})

test('a tight line is as wide as the widest text that it is to show', () => {
  const altText = ['I', 'Panzer', 'IS']
  // `I` is shown, but `Panzer` sets the width. The outer element adds the border of 2 on both
  // sides, hence the 4 below.
  const div = renderSingleLineTextDiv('I', { tight: true, altText, fontEm: 1, styleClass: 'font1', borderSize: 2 })
  const { width } = measureText('Panzer', 'font1', 20)
  expect(lineOf(div).textContent).toBe('I')
  expect(lineOf(div).style.width).toBe(`${width}px`)
  expect(div.style.width).toBe(`${width + 4}px`)
})

test('new text makes a line shrink but never grow', () => {
  const div = renderSingleLineTextDiv('Panzer', { width: 70, styleClass: 'font1' })
  const before = getFinalFontPx(div)
  updateSingleLineTextDiv(div, 'Panzerkampfwagen')
  const after = getFinalFontPx(div) ?? 0
  expect(lineOf(div).textContent).toBe('Panzerkampfwagen')
  expect(after).toBeLessThan(before ?? 0)
  expect(getFinaCalcWd(div)).toBeLessThanOrEqual(70)
  // The short text would fit at the first size again, yet the line keeps the one it shrank to.
  updateSingleLineTextDiv(div, 'IS')
  expect(lineOf(div).style.fontSize).toBe(`${after}px`)

  // A line rendered without styling has no recorded font size, so only its text changes.
  const unstyled = renderSingleLineTextDiv('old')
  updateSingleLineTextDiv(unstyled, 'new')
  expect(unstyled.textContent).toBe('new')
})

test('a wrapping text records the height that it takes at its width', () => {
  const text = 'Heavy armour, a long barrel\nand a slow turret: the tank of a patient player.'
  const div = renderTextDiv(text, {
    width: 150,
    styleClass: 'size1 font2 color1',
    padding: { top: 6, left: 4 },
    fontEm: 0.8,
  })
  document.body.append(div)
  // The size class is dropped, as only font and colour words are kept.
  expect(div.className).toBe('font2 color1')
  expect(getFinaCalcHt(div)).toBe(div.offsetHeight)
  // At 0.8 em the font has 16 px. The line break alone makes two lines, which stay below 48 px at
  // usual line heights, so the text must have wrapped too.
  expect(div.offsetHeight).toBeGreaterThan(3 * 16)
  // The recorded width takes in the left padding: 150 + 4.
  expect(getFinaCalcWd(div)).toBe(154)
  expect(getFinaCalcHt(renderTextDiv(text))).toBeUndefined()
})

test('a placed text is padded on the side that it is aligned to', () => {
  // The browser rewrites the style text when it is read back, so the hex colour comes out as
  // `rgb()`.
  const styleOf = (align: string, left?: number | null) =>
    createTextDiv('x', '#ff6600', 50, align, 7, 3, left, 0).getAttribute('style')
  expect(styleOf('left', 2)).toMatch(/color: rgb\(255, 102, 0\)/)
  expect(styleOf('left', 2)).toMatch(/left: 2px.*padding-left: 7px/)
  // With no `left` given, a right-aligned text sits at the right edge.
  expect(styleOf('right', null)).toMatch(/right: 0px.*padding-right: 7px/)
  expect(styleOf('center', 2)).not.toMatch(/padding/)
})

test('the text inside an element is replaced, styled and preceded without touching the rest', () => {
  const div = renderTextDiv('old', {})
  const icon = document.createElement('img')
  insertElementBeforeTextElem(div, icon)
  // The tags have to show up as characters: new text is never parsed as markup.
  updateTextForTextElem(div, '<b>new</b>')
  setStyleClassForTextElem(div, 'font1')
  expect(div.innerHTML).toBe('<img><span class="font1">&lt;b&gt;new&lt;/b&gt;</span>')

  // Appending moves the icon out of the first element. This one has no text element, so the new
  // text takes the place of all its content, icon included.
  const bare = document.createElement('div')
  bare.append(icon)
  updateTextForTextElem(bare, 'alone')
  expect(bare.innerHTML).toBe('alone')
  // Entities are decoded, in contrast to tags, and a negative offset is kept.
  expect(renderTextSpan('&mdash; none', { pos: { type: 'relative', top: -10 } }).outerHTML).toBe(
    '<span style="position: relative; top: -10px;">— none</span>',
  )
})
