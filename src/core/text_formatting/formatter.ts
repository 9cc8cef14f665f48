import type { TextMeasure } from './measure.ts'
import type { SpaceFiller } from './space_filler.ts'
import { type PreparedText, prepareSplit, type TextPiece, type Word } from './words.ts'

export interface TextLine {
  text: string
  /** px */
  size: number
  /** For texts that change their font or colour on the way. */
  words: readonly TextPiece[]
}

export interface TextLayout {
  /** px, a whole number */
  fontSize: number
  lines: TextLine[]
  /** The text changes its font or colour on the way. */
  specialFormatting: boolean
}

/** Sums of widths are a hair off, px. */
const TOLERANCE = 0.01

/** The length of a line that ends with an ending. */
const FULL = Number.POSITIVE_INFINITY

const widthOf = (pieces: readonly { width: number }[]) => pieces.reduce((sum, { width }) => sum + width, 0)

export class TextFormatter {
  constructor(
    private readonly textMeasure: TextMeasure,
    private readonly spaceFiller?: SpaceFiller,
  ) {}

  /**
   * Lays a text out in lines of that width.
   *
   * @param fontSize the largest size, px
   * @param maxLines 0: any number
   * @param canScale the font may shrink: until all stands on one line where there is only one, else until the widest word
   *   fits
   * @param truncateText the ending that shows where the text was cut
   */
  splitLines(
    txt: string,
    fontSize: number,
    font: string,
    maxWidth: number,
    maxLines: number,
    canScale: boolean,
    truncateText: string,
  ): TextLayout {
    const { textMeasure } = this
    textMeasure.save()
    const prepare = (breaksInWords: boolean) => {
      textMeasure.setFont(font, fontSize)
      return prepareSplit(txt, fontSize, font, textMeasure, breaksInWords)
    }
    const words = prepare(false)
    const text = words.breaksAnywhere && !fits(words, maxWidth, maxLines) ? prepare(true) : words
    const needed = maxLines === 1 ? text.totalWidth : text.widestWord
    const shrinks = canScale && needed > maxWidth
    const finalSize = shrinks ? Math.floor((maxWidth / needed) * fontSize) : fontSize
    const scale = finalSize / fontSize

    // Texts are measured once, at the largest size; the room grows in their place.
    const room = maxWidth / scale + TOLERANCE
    const cut = (pieces: readonly TextPiece[]) => this.cut(pieces, fontSize, room, truncateText)
    const lines = breakLines(text, balancedRoom(text, room, maxLines), maxLines, cut)

    textMeasure.setFont(font, finalSize)
    const { specialFormatting } = text
    const finish = (pieces: readonly TextPiece[]): TextLine => {
      const words = pieces.map((piece) => ({ ...piece, width: piece.width * scale }))
      const text = pieces.map((piece) => piece.text).join('')
      const isMeasured = specialFormatting || (scale === 1 && words.length < 2)
      const size = isMeasured ? widthOf(words) : textMeasure.measure(text)
      // A text with styling runs is drawn word by word, and so without its filling.
      return { text, size, words, ...(!specialFormatting && this.spaceFiller?.fillSpace(text, size)) }
    }
    const layout = { fontSize: finalSize, lines: lines.map(finish), specialFormatting }
    textMeasure.restore()
    return layout
  }

  /** Puts the ending in place of as much of the line's end as it takes. */
  private cut(pieces: readonly TextPiece[], fontSize: number, room: number, ending: string): TextPiece[] {
    const kept = [...pieces]
    for (let last = kept.pop(); last; last = kept.pop()) {
      this.textMeasure.setFont(last.font, fontSize)
      const left = room - widthOf(kept)
      const characters = [...last.text.trimEnd()]
      const guess = Math.floor((characters.length * left) / last.width)
      for (let count = Math.min(characters.length, guess); count > 0; count--) {
        const text = characters.slice(0, count).join('') + ending
        const width = this.textMeasure.measure(text)
        if (width <= left) return [...kept, { ...last, text, width }]
      }
    }
    const [first] = pieces
    return first ? [{ ...first, text: ending, width: this.textMeasure.measure(ending) }] : []
  }
}

const countLines = (text: PreparedText, room: number) => breakLines(text, room, 0, (pieces) => [...pieces]).length

/** Whether the lines need to end nowhere but between words. */
const fits = (text: PreparedText, room: number, maxLines: number) =>
  text.widestWord <= room && (!maxLines || countLines(text, room) <= maxLines)

/**
 * Where lines may end after any character, the last of them often holds a single one. They are as long as each other in
 * the least room that needs no more of them.
 */
function balancedRoom(text: PreparedText, room: number, maxLines: number): number {
  if (!text.breaksAnywhere || text.totalWidth <= room || text.widestWord > room) return room
  const count = countLines(text, room)
  if (maxLines && count > maxLines) return room
  let tooLittle = text.widestWord
  let enough = room
  while (enough - tooLittle > 1) {
    const middle = (tooLittle + enough) / 2
    if (countLines(text, middle) > count) tooLittle = middle
    else enough = middle
  }
  return enough
}

/** @param cut shortens what is too long for a line */
function breakLines(
  { paragraphs }: PreparedText,
  room: number,
  maxLines: number,
  cut: (pieces: readonly TextPiece[]) => TextPiece[],
): TextPiece[][] {
  const lines: Word[][] = []
  for (const words of paragraphs) {
    if (maxLines && lines.length >= maxLines) break
    let line: Word[] = []
    lines.push(line)
    for (const word of words) {
      const length = widthOf(line)
      if (word.isBlank || length + word.width <= room) {
        line.push(word)
        continue
      }
      if (lines.length === maxLines) {
        if (length < FULL) line.splice(0, line.length, endOfLine(cut(piecesOf([...line, word]))))
        return lines.map(piecesOf)
      }
      if (line.length) {
        line = []
        lines.push(line)
      }
      line.push(word.width > room ? endOfLine(cut(word.pieces)) : word)
    }
  }
  return lines.map(piecesOf)
}

/** Nothing fits on the line behind it. */
const endOfLine = (pieces: TextPiece[]): Word => ({ pieces, width: FULL, isBlank: false })

/** Without the blanks at the line's end. */
function piecesOf(line: readonly Word[]): TextPiece[] {
  const end = line.findLastIndex(({ isBlank }) => !isBlank) + 1
  return line.slice(0, end).flatMap(({ pieces }) => pieces)
}
