import type { TextMeasure } from './measure.ts'

/** A stretch of text in one font and one colour. */
export interface TextPiece {
  text: string
  font: string
  /** Null until the text names one. */
  color: string | null
  /** px */
  width: number
}

/** What never breaks over two lines, or the blanks between. */
export interface Word {
  pieces: TextPiece[]
  width: number
  isBlank: boolean
}

export interface PreparedText {
  /** The words of each line that the text itself begins. */
  paragraphs: Word[][]
  widestWord: number
  totalWidth: number
  /** The text changes its font or colour on the way. */
  specialFormatting: boolean
  /** Its script knows no blanks. */
  breaksAnywhere: boolean
}

/** "#{#00ff00 roboto-bold}": what follows has that colour and font. */
const STYLING_RUN = /(#\{[^{}]+\})/
const STYLING_OPTION = /(#[\da-z]+|rgba\([\d,. ]*\))|([\da-z _-]+)/gi

/** A name from outside may look like a run, but styles nothing: a joiner, which nobody sees, parts its brace from the "#". */
export const withoutStyling = (text: string): string => text.replaceAll('#{', '#\u2060{')

/** Numbers are grouped with blanks that hold them together. */
const BLANK = '[^\\S\\u00a0\\u202f]+'

/**
 * Chinese, Japanese and Thai know no blanks: a line can end after any character. Marks, small letters, closing
 * punctuation and the vowels that Thai writes behind a consonant stay with it, opening brackets and the vowels written in
 * front too.
 */
const CHARACTER =
  '[\\p{Ps}\\u0e40-\\u0e44]*[\\p{sc=Han}\\p{sc=Hira}\\p{sc=Kana}\\p{sc=Thai}][\\p{M}\\p{Pe}\\u0e30\\u0e32\\u0e33\\u0e45ぁぃぅぇぉっゃゅょァィゥェォッャュョ々、。，．・：；！？ー…,.:;!?%/]*'

const UNIT = new RegExp(`${BLANK}|${CHARACTER}|(?:(?!${BLANK}|${CHARACTER})[^/])+/?|/`, 'gu')
const ONLY_BLANK = new RegExp(`^${BLANK}$`)
const isBlank = (text: string) => ONLY_BLANK.test(text)
const HAS_CHARACTER = new RegExp(CHARACTER, 'u')

/** Knows the words of all these scripts. Costly to make, and no text in another one needs it. */
let segmenter: Intl.Segmenter | undefined
/** Single characters and short syllables end the word before them: "経験値", "撃沈した". */
const ENDING = /^(?:\P{Ps}|\p{sc=Hira}{2})$/u

/** Joins the characters of each word. */
function joinCharacters(units: readonly string[]): string[] {
  const starts = new Set<number>()
  let word = ''
  segmenter ??= new Intl.Segmenter('ja', { granularity: 'word' })
  for (const { segment, index } of segmenter.segment(units.join(''))) {
    if (word.endsWith('/') || (word.length > 1 && !ENDING.test(segment))) {
      starts.add(index)
      word = ''
    }
    word += segment
  }
  const words: string[] = []
  let place = 0
  for (const unit of units) {
    const isInside = !starts.has(place) && HAS_CHARACTER.test(unit) && HAS_CHARACTER.test(words.at(-1) ?? '')
    if (isInside) words.push(words.pop() + unit)
    else words.push(unit)
    place += unit.length
  }
  return words
}

/** Beside blanks, lines may break after a slash and around the characters of scripts without blanks. */
const canBreakBetween = (before: string, after: string) =>
  isBlank(before) || isBlank(after) || before.endsWith('/') || HAS_CHARACTER.test(before) || HAS_CHARACTER.test(after)

/**
 * Cuts a text into words and measures them. The measure has the font and size already.
 *
 * @param breaksInWords where the script knows no blanks
 */
export function prepareSplit(
  text: string,
  fontSize: number,
  font: string,
  measure: TextMeasure,
  breaksInWords: boolean,
): PreparedText {
  const style = { font, color: null as string | null }
  const hasCharacters = HAS_CHARACTER.test(text)
  let specialFormatting = false

  const applyRun = (run: string) => {
    specialFormatting = true
    for (const [, color, family] of run.slice(2, -1).matchAll(STYLING_OPTION)) {
      if (color) style.color = color
      else if (family?.trim()) {
        style.font = family.trim()
        measure.setFont(style.font, fontSize)
      }
    }
  }
  const toPiece = (unit: string): TextPiece => {
    const text = isBlank(unit) ? ' '.repeat(unit.length) : unit
    return { ...style, text, width: measure.measure(text) }
  }
  /** Styling runs stand between the stretches of text. */
  const toPieces = (stretch: string, index: number) => {
    if (index % 2) {
      applyRun(stretch)
      return []
    }
    const units = stretch.match(UNIT) ?? []
    return (breaksInWords || !hasCharacters ? units : joinCharacters(units)).map(toPiece)
  }

  const paragraphs = text.split('\r\n').map((line) => joinWords(line.split(STYLING_RUN).flatMap(toPieces)))
  const widths = paragraphs.flat().map(({ width }) => width)
  return {
    paragraphs,
    widestWord: Math.max(0, ...widths),
    totalWidth: widths.reduce((sum, width) => sum + width, 0),
    specialFormatting,
    breaksAnywhere: hasCharacters,
  }
}

/** A word may change its colour on the way. Blanks in front of the first one don't count. */
function joinWords(pieces: readonly TextPiece[]): Word[] {
  const words: Word[] = []
  for (const piece of pieces) {
    const word = words.at(-1)
    const previous = word?.pieces.at(-1)
    if (word && previous && !canBreakBetween(previous.text, piece.text)) {
      word.pieces.push(piece)
      word.width += piece.width
    } else if (word || !isBlank(piece.text)) {
      words.push({ pieces: [piece], width: piece.width, isBlank: isBlank(piece.text) })
    }
  }
  return words
}
