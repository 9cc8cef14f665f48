import { app } from '../app.ts'
import type { Tile } from '../tilex/index.ts'
import { fontEmToPx, getFontClassesFromStyleClass, styleSizeString } from './fonts.ts'
import { measureText } from './measure.ts'

export type DisplayText = string | number | null | undefined

/** Where a text stands in the element around it, px: `top` wins over `bottom`, `left` over `right`. */
export interface TextPos {
  top?: number | null
  bottom?: number | null
  left?: number | null
  right?: number | null
  /** Spans only; "absolute" when not given. */
  type?: 'absolute' | 'relative'
}

/** Padding, px. Single lines read `horz` and `vert`, wrapping texts the four sides. */
export interface TextPadding {
  horz?: number
  vert?: number
  left?: number | null
  right?: number | null
  top?: number | null
  bottom?: number | null
}

/** How a text is to look. Sizes are px; a size of 0 counts as not given. */
export interface TextStyling {
  width?: number | null
  height?: number | null
  styleClass?: string | null
  pos?: TextPos | null
  textAlign?: string | null
  padding?: TextPadding | null
  fontEm?: number | null
  /** Once given, even as 0, the tile's own box and its `nowrap` and `truncate` are not looked at. */
  borderSize?: number | null
  /** Without `width`: makes the element as wide as its text. */
  tight?: boolean
  /** Other texts that the element will show: it is fitted for the widest. */
  altText?: readonly string[] | null
  /** Gives font, size and box where the styling doesn't. */
  tile?: Tile | null
}

/** A text that wraps at the given width and keeps its line breaks. */
export function renderTextDiv(text: DisplayText, styling?: TextStyling | null): HTMLDivElement {
  const div = document.createElement('div')
  div.style.whiteSpace = 'pre-line'
  const span = document.createElement('span')
  span.textContent = plainText(text)
  if (text != null) div.append(span)
  if (!styling) {
    recordSizes(div, { calcWidth: undefined, calcHeight: undefined })
    return div
  }

  const { width, fontEm, textAlign, pos } = styling
  const { left, right, top, bottom } = styling.padding ?? {}
  const fontClasses = getFontClassesFromStyleClass(styling.styleClass)
  const fontPx = fontEm ? fontEmToPx(fontEm) : app.controller.baseFontPx
  if (fontClasses) div.className = span.className = fontClasses
  if (fontEm) div.style.fontSize = styleSizeString(fontPx, 'px')
  if (width) div.style.width = styleSizeString(width, 'px')
  if (textAlign) div.style.textAlign = textAlign
  if (pos) placeText(div, pos)
  if (left != null) div.style.paddingLeft = styleSizeString(left, 'px')
  if (right != null) div.style.paddingRight = styleSizeString(right, 'px')
  if (top != null) div.style.paddingTop = styleSizeString(top, 'px')
  if (bottom != null) div.style.paddingBottom = styleSizeString(bottom, 'px')

  const size = measureText(plainText(text), fontClasses, fontPx, width || undefined)
  recordSizes(div, {
    calcWidth: Math.max(size.width, width ?? 0) + (left ?? 0) + (right ?? 0),
    calcHeight: size.height + (top ?? 0) + (bottom ?? 0),
  })
  return div
}

/** A wrapping text placed absolutely. It is padded on the side that it is aligned to. */
export function createTextDiv(
  text: DisplayText,
  color: string | null | undefined,
  width: number | null | undefined,
  textAlign: string | null | undefined,
  paddingPx: number | null | undefined,
  top: number | null | undefined,
  left?: number | null,
  right?: number | null,
  fontEm?: number | null,
  styleClass?: string | null,
): HTMLDivElement {
  const padding = textAlign === 'left' || textAlign === 'right' ? { [textAlign]: paddingPx } : null
  const div = renderTextDiv(text, { width, pos: { top, left, right }, textAlign, padding, fontEm, styleClass })
  if (color) div.style.color = color
  return div
}

/** A span whose content is markup of the app's own; text from anywhere else has to be escaped first. */
export function renderTextSpan(markup: DisplayText, styling?: TextStyling | null): HTMLSpanElement {
  const span = document.createElement('span')
  span.innerHTML = plainText(markup)
  if (!styling) return span
  const { styleClass, fontEm, pos, textAlign } = styling
  if (styleClass) span.className = styleClass
  if (fontEm) span.style.fontSize = styleSizeString(fontEmToPx(fontEm), 'px')
  if (pos) placeText(span, pos)
  if (textAlign) span.style.textAlign = textAlign
  return span
}

const textElementOf = (textDiv: Element) => [...textDiv.children].find(({ tagName }) => /^(p|span)$/i.test(tagName))

export function updateTextForTextElem(textDiv: HTMLElement | null | undefined, newText: DisplayText): void {
  if (textDiv) (textElementOf(textDiv) ?? textDiv).textContent = plainText(newText)
}

export function setStyleClassForTextElem(textDiv: HTMLElement | null | undefined, styleClass: string): void {
  if (textDiv) (textElementOf(textDiv) ?? textDiv).className = styleClass
}

export function insertElementBeforeTextElem(
  textDiv: HTMLElement | null | undefined,
  insElem: HTMLElement | null | undefined,
): void {
  if (textDiv && insElem) textDiv.insertBefore(insElem, textElementOf(textDiv) ?? null)
}

/** The text's width, px, as its builder worked it out. */
export const getFinaCalcWd = (element: Element): number | undefined => readSize(element, 'calcWidth')
export const getFinaCalcHt = (element?: Element | null): number | undefined =>
  element ? readSize(element, 'calcHeight') : undefined
export const getFinalFontPx = (element: Element): number | undefined => readSize(element, 'fontPx')

type SizeName = 'calcWidth' | 'calcHeight' | 'useWidth' | 'useHeight' | 'fontPx'

/** Keeps sizes with the element, as attributes, for later layout code. One that isn't known is kept as empty. */
export function recordSizes(element: Element, sizes: { [name in SizeName]?: number | undefined }): void {
  for (const [name, size] of Object.entries(sizes)) element.setAttribute(name, plainText(size))
}

export function readSize(element: Element, name: SizeName): number | undefined {
  const text = element.getAttribute(name)
  return text ? Number(text) : undefined
}

export const plainText = (text: DisplayText): string => String(text ?? '')

export function placeText(element: HTMLElement, { top, bottom, left, right, type = 'absolute' }: TextPos): void {
  element.style.position = type
  if (top != null) element.style.top = styleSizeString(top, 'px')
  else if (bottom != null) element.style.bottom = styleSizeString(bottom, 'px')
  if (left != null) element.style.left = styleSizeString(left, 'px')
  else if (right != null) element.style.right = styleSizeString(right, 'px')
}
