import { canvasFont } from '../../platform/fonts.ts'
import { app } from '../app.ts'
import type { Size } from '../apptools.ts'

/** One typeface at one size, as the page body draws it. */
interface Face {
  font: string
  lineHeight: number
  /** The canvas knows neither letter spacing nor capitals made by a style. */
  plain: boolean
  /** Sizes of the texts measured so far, by the width they had to keep to. */
  sizes: Map<string, Size>
}

/** Enough for the longest list; beyond it a face starts afresh. */
const MAX_SIZES = 3000

/** Other letters come from a fallback font, whose lines are higher. */
const OWN_LETTERS = /^[\u0020-\u052f\u2010-\u203a\u20a0-\u20bf]*$/

const faces = new Map<string, Face>()
let sheets = 0
let canvas: CanvasRenderingContext2D | null = null

// Until its file has loaded, a typeface is drawn and measured as another one.
document.fonts.addEventListener('loadingdone', () => faces.clear())

/**
 * The room that a text takes in the page body, wrapped where it is wider than `maxWidth` (by default the page). Line
 * breaks count. Texts of one line are measured on a canvas: asking the page would lay it out anew for every text.
 */
export function measureText(
  text: string,
  fontClasses: string | undefined,
  fontPx: number,
  maxWidth: number = app.controller.curWidth,
): Size {
  const face = faceOf(fontClasses ?? '', fontPx)
  const key = `${maxWidth} ${text}`
  let size = face.sizes.get(key)
  if (!size) {
    size = measureLine(text, face, maxWidth) ?? measureInPage(text, fontClasses ?? '', fontPx, maxWidth)
    if (face.sizes.size >= MAX_SIZES) face.sizes.clear()
    face.sizes.set(key, size)
  }
  return size
}

function faceOf(fontClasses: string, fontPx: number): Face {
  if (sheets !== document.styleSheets.length) {
    sheets = document.styleSheets.length
    faces.clear()
  }
  const key = `${fontPx} ${fontClasses}`
  let face = faces.get(key)
  if (!face) {
    face = withProbe('0', fontClasses, fontPx, (probe) => {
      const { font, letterSpacing, textTransform } = getComputedStyle(probe)
      return {
        font: canvasFont(font),
        lineHeight: probe.offsetHeight,
        plain: letterSpacing === 'normal' && textTransform === 'none',
        sizes: new Map(),
      }
    })
    faces.set(key, face)
  }
  return face
}

function measureLine(text: string, { font, lineHeight, plain }: Face, maxWidth: number): Size | undefined {
  if (!plain || !OWN_LETTERS.test(text)) return undefined
  canvas ??= document.createElement('canvas').getContext('2d')
  if (!canvas) return undefined
  canvas.font = font
  canvas.fontKerning = 'normal'
  const width = wholePx(canvas.measureText(text.trim().replace(/ +/g, ' ')).width)
  return width > maxWidth ? undefined : { width, height: width && lineHeight }
}

function measureInPage(text: string, fontClasses: string, fontPx: number, maxWidth: number): Size {
  return withProbe(text, fontClasses, fontPx, (probe) => {
    probe.style.maxWidth = `${maxWidth}px`
    return { width: wholePx(probe.getBoundingClientRect().width), height: probe.offsetHeight }
  })
}

/** Rounded up, since a box narrower than its text by a fraction wraps it; canvas and page differ by 1/64 px. */
const wholePx = (width: number) => Math.max(0, Math.ceil(width - 0.02))

function withProbe<T>(text: string, fontClasses: string, fontPx: number, read: (probe: HTMLElement) => T): T {
  const probe = document.createElement('div')
  probe.className = fontClasses
  probe.style.cssText = `position:absolute;visibility:hidden;width:max-content;white-space:pre-line;font-size:${fontPx}px`
  probe.textContent = text
  document.body.append(probe)
  const result = read(probe)
  probe.remove()
  return result
}
