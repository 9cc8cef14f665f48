/*
 * Builds an element that shows a text on one line and picks the font size at which it fits its
 * box. The styling and its tile are first boiled down to settings, with the room left inside
 * border and padding; the fitting then works on measured sizes alone, so the element needn't be in
 * the page. The sizes found are recorded on the element. A later change of text reads them back,
 * which is why it can refit the line without the styling or the tile.
 */
import { app } from '../app.ts'
import type { Size } from '../apptools.ts'
import {
  fontEmToPx,
  getFontClassesFromStyleClass,
  getRequestedFontEmSize,
  getStyleClassForTile,
  styleSizeString,
  UpdateForFontGroups,
} from './fonts.ts'
import { measureText } from './measure.ts'
import {
  type DisplayText,
  getFinalFontPx,
  placeText,
  plainText,
  readSize,
  recordSizes,
  type TextStyling,
} from './text.ts'

/** The room that a line has to keep to; a side that isn't known sets no limit. */
interface Room {
  /**
   * Both sides are in px, with border and padding already taken off.
   */
  width?: number | undefined
  height?: number | undefined
}

/** What the styling and its tile ask for. */
interface LineSettings {
  /**
   * Only the typeface and colour words; the whole class text goes to the element around the line.
   */
  fontClasses: string | undefined
  /**
   * Undefined where neither the styling nor a tile gives a size. The base font is then used for
   * measuring.
   */
  fontEm: number | undefined
  borderSize: number
  room: Room
  nowrap: boolean
  truncate: boolean
}

/**
 * Width and height belong to the widest text that the line is to show, which needn't be `text`
 * itself.
 */
interface FittedLine extends Size {
  text: string
  fontPx: number | undefined
}

/** A text on one line, fitted into its box: by a smaller font first, then, where the tile wants that, by a cut. */
export function renderSingleLineTextDiv(text: DisplayText, styling?: TextStyling | null): HTMLDivElement {
  const div = document.createElement('div')
  const line = document.createElement('p')
  div.append(line)
  // `vertical-align` centres the content of a table cell but does nothing for a plain block, hence
  // the table layout.
  div.style.display = 'table'
  div.style.borderWidth = '0px'
  line.style.display = 'table-cell'
  line.style.verticalAlign = 'middle'
  line.textContent = plainText(text)
  // With no font size recorded, a later `updateSingleLineTextDiv` swaps the text and leaves the
  // styles alone.
  if (!styling) {
    recordSizes(div, {
      calcWidth: undefined,
      calcHeight: undefined,
      useWidth: undefined,
      useHeight: undefined,
      fontPx: undefined,
    })
    return div
  }

  const settings = lineSettings(styling)
  const { room, borderSize } = settings
  const { horz, vert } = styling.padding ?? {}
  if (styling.styleClass) div.className = styling.styleClass
  if (settings.fontClasses) line.className = settings.fontClasses
  if (settings.nowrap) div.style.whiteSpace = 'nowrap'
  div.style.borderWidth = styleSizeString(borderSize, 'px')
  if (horz) div.style.paddingLeft = div.style.paddingRight = styleSizeString(horz, 'px')
  if (vert) div.style.paddingTop = div.style.paddingBottom = styleSizeString(vert, 'px')

  const fitted = fitLine(plainText(text), line, styling, settings)
  line.textContent = fitted.text
  if (fitted.fontPx) line.style.fontSize = styleSizeString(fitted.fontPx, 'px')
  // A width that came from the tile limits the font, but isn't written to the element. An own
  // width of 100 with a border of 2 and a horizontal padding of 5 is written as 86px.
  if (styling.width != null) {
    if (room.width !== undefined) div.style.width = line.style.width = styleSizeString(room.width, 'px')
  } else if (styling.tight) {
    // The fitted width is that of the widest alternative, so the box has room for each of them.
    div.style.width = styleSizeString(fitted.width + 2 * borderSize, 'px')
    line.style.width = styleSizeString(fitted.width, 'px')
  }
  if (styling.height != null && room.height !== undefined) div.style.height = styleSizeString(room.height, 'px')
  div.style.textAlign = line.style.textAlign = styling.textAlign || 'center'
  if (styling.pos) placeText(div, styling.pos)
  recordSizes(div, {
    calcWidth: fitted.width,
    calcHeight: fitted.height,
    useWidth: room.width,
    useHeight: room.height,
    fontPx: fitted.fontPx,
  })
  return div
}

/** Puts new text into an element of `renderSingleLineTextDiv`. Its font shrinks where it has to, and never grows. */
export function updateSingleLineTextDiv(textDiv: HTMLElement, text: DisplayText): void {
  const line = textDiv.querySelector<HTMLElement>(':scope > p')
  const newText = plainText(text)
  if (!line || line.textContent === newText) return
  line.textContent = newText

  const recordedPx = getFinalFontPx(textDiv)
  if (!recordedPx) return
  // Both sides are the room as first rendered; a side without a limit has to come back as
  // undefined.
  const room = { width: readSize(textDiv, 'useWidth'), height: readSize(textDiv, 'useHeight') }
  const fontClasses = getFontClassesFromStyleClass(line.className)
  const measure = (fontPx: number) => measureText(oneLine(newText), fontClasses, fontPx)
  // The size now in the style decides: a text that fits at it changes nothing, however much larger
  // it could be.
  if (!overflows(measure(Number.parseFloat(line.style.fontSize)), room)) return

  let fontPx = recordedPx
  // Ends at the smallest legible font even if the text still overflows. Nothing is cut here.
  while (overflows(measure(fontPx), room) && fontPx > app.controller.minFontPx) fontPx--
  line.style.fontSize = styleSizeString(fontPx, 'px')
  const { width, height } = measure(fontPx)
  recordSizes(textDiv, { calcWidth: width, calcHeight: height, fontPx })
}

function lineSettings(styling: TextStyling): LineSettings {
  const { tile, padding } = styling
  // The tile's classes serve only to choose the font: the outer element gets no class but the
  // styling's own.
  const styleClass = styling.styleClass || (tile ? getStyleClassForTile(tile) : undefined)
  const settings = {
    fontClasses: getFontClassesFromStyleClass(styleClass),
    fontEm: styling.fontEm || (tile ? getRequestedFontEmSize(tile, 1) : undefined),
    borderSize: styling.borderSize ?? 0,
    nowrap: false,
    truncate: false,
  }
  let { width, height } = styling
  // An explicit border size, 0 included, shuts out the tile's border, wrapping, cutting and size
  // together. Otherwise a missing or zero width or height is taken from the tile.
  if (tile && styling.borderSize == null) {
    const { borderSize, nowrap, truncate } = tile.data ?? {}
    settings.borderSize = Number(borderSize ?? tile.borderSize ?? 0)
    settings.nowrap = !!nowrap
    settings.truncate = !!truncate
    width ||= tile.width
    height ||= tile.height
  }
  // A size of 0 counts as unknown, so it sets no limit. A width of 20 with a border of 3 leaves
  // 14.
  const inside = (size: number | null | undefined, padding = 0) =>
    size ? size - 2 * (settings.borderSize + padding) : undefined
  return { ...settings, room: { width: inside(width, padding?.horz), height: inside(height, padding?.vert) } }
}

function fitLine(text: string, line: HTMLElement, styling: TextStyling, settings: LineSettings): FittedLine {
  const { fontClasses, fontEm, room, nowrap, truncate } = settings
  let fontPx = fontEmToPx(fontEm)
  // Reads `fontPx` anew at every call, so each smaller font tried below is measured as such. An
  // undefined width makes `measureText` wrap at the page's edge.
  const measure = (text: string, maxWidth = nowrap ? Number.POSITIVE_INFINITY : undefined) =>
    measureText(oneLine(text), fontClasses, fontPx, maxWidth)

  let widest = text
  for (const [index, other] of (styling.altText ?? []).entries()) {
    // The first alternative displaces `text` even if it is narrower: where alternatives are given,
    // they alone decide the size.
    if (index === 0 || measure(other).width > measure(widest).width) widest = other
  }
  const size = measure(widest)
  // Nothing to fit into: the font size is passed on only if one was asked for, and no font group
  // is joined.
  if (room.width === undefined && room.height === undefined) return { text, fontPx: fontEm && fontPx, ...size }
  if (!overflows(size, room)) {
    UpdateForFontGroups(line, styling, fontPx)
    return { text, fontPx, ...size }
  }

  // A text is about as wide as its font is high: one jump gets close, single steps make up for the rest. Wrapped at the
  // edge of the page, the text would seem twice as high and end far too small.
  const whole = measure(widest, Number.POSITIVE_INFINITY)
  // An unknown side is set so that its ratio comes out as 1. With 180 px for a text 360 px wide at
  // 20 px, the ratio is 178 / 360 and the first try 9 px.
  const { width = whole.width + 2, height = whole.height + 1 } = room
  const ratio = Math.min((width - 2) / whole.width, (height - 1) / whole.height)
  // The group may answer with a smaller size than asked for, and the steps below go on from there.
  fontPx = UpdateForFontGroups(line, styling, Math.floor(ratio * fontPx))
  while (overflows(measure(widest), room) && fontPx > app.controller.minFontPx) {
    fontPx = UpdateForFontGroups(line, styling, fontPx - 1)
  }
  // Without `truncate` the text stays whole at the smallest font, even if it sticks out.
  if (!truncate || !overflows(measure(widest), room)) return { text, fontPx, ...measure(widest) }

  let kept = text
  // Drops one character at a time and measures the rest with its dots. Two characters stay in any
  // case, so a very narrow box can still overflow.
  while (kept.length >= 3 && overflows(measure(kept === text ? text : `${kept}...`), room)) kept = kept.slice(0, -1)
  const cut = `${kept}...`
  return { text: cut, fontPx, ...measure(cut) }
}

/**
 * A text exactly as large as its room fits.
 */
const overflows = (size: Size, room: Room) =>
  size.width > (room.width ?? Number.POSITIVE_INFINITY) || size.height > (room.height ?? Number.POSITIVE_INFINITY)

/** Line breaks show as blanks. */
const oneLine = (text: string) => text.replace(/\s*\n\s*/g, ' ')
