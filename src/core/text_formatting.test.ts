/*
 * Checks how texts are broken into lines, shrunk, cut, styled and filled, with a fake measure
 * whose widths can be worked out in the head. At font size 10 a letter is 10 wide, so a width of
 * 80 holds eight letters. The last test swaps in a real canvas, where only relations between
 * widths are checked.
 */
import { expect, test } from 'vitest'
import { SpaceFiller, TextFormatter, TextMeasure_Canvas } from './text_formatting.ts'

/** Every letter is as wide as the font is high; combining marks take no room, and "wide" letters twice as much. */
function fakeMeasure() {
  // A stack, like that of a canvas, so that nested saves come back in the right order.
  const saved: string[] = []
  let font = 'before 1'
  return {
    save: () => saved.push(font),
    restore: () => {
      font = saved.pop()!
    },
    setFont: (family: string, size: number) => {
      font = `${family} ${size}`
    },
    measure: (text: string) => {
      const [family, size] = font.split(' ')
      // Marks are taken out before counting, so a Thai letter with a vowel sign and a tone mark is
      // as wide as a bare one.
      return text.replace(/\p{M}/gu, '').length * Number(size) * (family === 'wide' ? 2 : 1)
    },
    current: () => font,
  }
}

interface Options {
  width: number
  maxLines?: number
  canScale?: boolean
}

function layOut(text: string, { width, maxLines = 0, canScale = false }: Options) {
  const measure = fakeMeasure()
  const layout = new TextFormatter(measure).splitLines(text, 10, 'normal', width, maxLines, canScale, '...')
  // The formatter changes the font many times while it works. This holds only if its save and
  // restore are paired.
  expect(measure.current()).toBe('before 1')
  return layout
}

const linesOf = (text: string, options: Options) => layOut(text, options).lines.map((line) => line.text)

// In the first row "one two" takes 70 of 80, and with "three" it would take 130. A trailing blank
// may hang over the edge, as it is dropped from the finished line.
test.each([
  ['at blanks', 'one two three', 80, ['one two', 'three']],
  ['after a slash', 'Speed km/h max', 90, ['Speed km/', 'h max']],
  ['never in a word, whatever it is made of', 'a&b [TAG] -10°x€y', 90, ['a&b [TAG]', '-10°x€y']],
  ['never in a number', '1\u00a0000\u202f000 1', 90, ['1\u00a0000\u202f000', '1']],
  ['where the text says so', 'one\r\n\r\ntwo\nthree', 90, ['one', '', 'two three']],
  ['between the words of scripts without blanks', '撃沈した艦艇', 50, ['撃沈した', '艦艇']],
  ['after a slash between them', '撃沈/被撃沈', 40, ['撃沈/', '被撃沈']],
  ['where the words of Thai end', 'ความเสียหาย', 60, ['ความ', 'เสียหาย']],
  ['in such a word where it is too long, into equal parts', '日本語の文章', 35, ['日本語', 'の文章']],
  ['never before their punctuation', '日本語。「文」', 30, ['日本', '語。', '「文」']],
  ['never before a small letter', 'アショア', 20, ['ア', 'ショ', 'ア']],
  ['never between a letter and its marks', 'ที่นี่', 20, ['ที่นี่']],
  ['never before a mark', 'กี้กี้กี้', 10, ['กี้', 'กี้', 'กี้']],
])('lines break %s', (_, text, width, expected) => {
  expect(linesOf(text, { width })).toEqual(expected)
})

test('blanks stand where the text has them, but never at the end of a line', () => {
  expect(linesOf(' a & b  c ', { width: 200 })).toEqual(['a & b  c'])
  expect(linesOf('ab   cd', { width: 40 })).toEqual(['ab', 'cd'])
  expect(linesOf('', { width: 40 })).toEqual([''])
})

// The ending takes 30 of the width. In "abcde fg" the first word fills all 50, so only two of its
// letters stay. At a width of 20 not even the ending fits, yet it is put there alone. A cut word
// closes its line, which is why "car" starts a new one.
test.each([
  ['what stands behind the last line', 'one two three four', { width: 80, maxLines: 2 }, ['one two', 'three...']],
  ['the blank before it', 'one two', { width: 60, maxLines: 1 }, ['one...']],
  ['the end of a line that is full', 'abcde fg', { width: 50, maxLines: 1 }, ['ab...']],
  ['a word wider than a line', 'incredible car', { width: 60 }, ['inc...', 'car']],
  ['nothing twice', 'incredible car', { width: 60, maxLines: 1 }, ['inc...']],
  ['as much as the ending needs', 'ab cd efgh', { width: 60, maxLines: 1 }, ['ab...']],
  ['all but the ending', 'abcdef', { width: 20, maxLines: 1 }, ['...']],
  ['nothing that the text itself begins a line for', 'a\r\nb\r\nc', { width: 50, maxLines: 2 }, ['a', 'b']],
])('the ending replaces %s', (_, text, options, expected) => {
  expect(linesOf(text, options)).toEqual(expected)
})

test('a text shrinks until it stands on its one line, or until its widest word does', () => {
  // Eleven letters take 110 at size 10, so 55 / 110 * 10 gives 5.
  const single = layOut('Hello world', { width: 55, maxLines: 1, canScale: true })
  expect(single).toMatchObject({ fontSize: 5, lines: [{ text: 'Hello world', size: 55 }] })
  // Here the widest word decides: ten letters take 100, and 50 / 100 * 10 gives 5. The lines are
  // still broken at that size.
  const several = layOut('an incredible car', { width: 50, canScale: true })
  expect(several.fontSize).toBe(5)
  expect(several.lines.map(({ text }) => text)).toEqual(['an', 'incredible', 'car'])
  // Such a text may break within its words, which is tried before shrinking: six letters, two to a
  // line, keep size 10.
  expect(layOut('日本語の文章', { width: 20, canScale: true })).toMatchObject({ fontSize: 10, lines: { length: 3 } })
})

test('styling runs colour and shape what follows, without taking room', () => {
  const { lines, specialFormatting } = layOut('#{#00ff00}(+5) #{#ffffff wide}12#{rgba(0,0,0,0.5)}3', { width: 500 })
  expect(specialFormatting).toBe(true)
  expect(lines).toHaveLength(1)
  // 40 and 10 in the normal font, then 40 and 20 in the wide one. The last run names only a
  // colour, so the font stays wide.
  expect(lines[0]).toMatchObject({ text: '(+5) 123', size: 110 })
  expect(lines[0]?.words.map(({ text, color, font, width }) => [text, color, font, width])).toEqual([
    ['(+5)', '#00ff00', 'normal', 40],
    [' ', '#00ff00', 'normal', 10],
    ['12', '#ffffff', 'wide', 40],
    ['3', 'rgba(0,0,0,0.5)', 'wide', 20],
  ])
  // One word in two colours.
  expect(linesOf('ab c#{#00ff00}d', { width: 40 })).toEqual(['ab', 'cd'])
  // Braces without a proper style stay in the text as they are.
  expect(linesOf('#{ a #{} b', { width: 500 })).toEqual(['#{ a #{} b'])
})

test('a line is filled beside its text', () => {
  const measure = fakeMeasure()
  measure.setFont('normal', 10)
  // The text leaves 85 - 20 = 65, room for 6.5 dots. Repeating drops the fraction, so the filled
  // line measures 80 and not 85.
  const fill = (style: 'left' | 'right' | 'both', align: string) =>
    new SpaceFiller(measure, style, '.', align, 85).fillSpace('ab', 20)
  expect(fill('right', 'min')).toEqual({ text: 'ab......', size: 80 })
  expect(fill('left', 'max').text).toBe('......ab')
  expect(fill('both', 'center').text).toBe('...ab...')
  expect(fill('right', 'max').text).toBe('ab')

  // The filling is as large as the text, whatever font was in force before.
  const other = fakeMeasure()
  // This measure starts at size 1, where 65 dots would fit. Six come out because the formatter
  // sets the final font before it fills.
  const formatter = new TextFormatter(other, new SpaceFiller(other, 'right', '.', 'min', 85))
  expect(formatter.splitLines('ab', 10, 'normal', 85, 1, false, '...').lines[0]?.text).toBe('ab......')
})

test('a canvas measures without keeping the font', () => {
  const ctx = document.createElement('canvas').getContext('2d')!
  ctx.font = '12px serif'
  const text = 'WWWWWWWWWW'
  const { fontSize, lines } = new TextFormatter(new TextMeasure_Canvas(ctx)).splitLines(
    text,
    40,
    'sans-serif',
    100,
    1,
    true,
    '...',
  )
  expect(ctx.font).toBe('12px serif')
  expect(lines[0]?.text).toBe(text)
  ctx.font = `${fontSize}px sans-serif`
  // A shrunk text is measured again at its final size, so its width matches the canvas exactly and
  // isn't a scaled estimate.
  expect(lines[0]?.size).toBe(ctx.measureText(text).width)
  expect(lines[0]?.size).toBeLessThanOrEqual(100)
  // One pixel more overflows, so the size found is the largest whole number that fits.
  ctx.font = `${fontSize + 1}px sans-serif`
  expect(ctx.measureText(text).width).toBeGreaterThan(100)
})
