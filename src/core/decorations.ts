import { styleSizeString } from './render/fonts.ts'
import type { Tile } from './tilex/index.ts'

const SCANLIGHT_HEIGHT = 5
const SCANLIGHT_MARGIN = 5

const CLEAR = 'rgba(0,0,0,0)'

/** From the line's left end to its right end. */
const scanLightColors = {
  grey: [CLEAR, '#333333', '#666666', '#333333', CLEAR],
  brown: ['#7f3300'],
  red: [CLEAR, '#FF3300', '#FF6602', '#FF3300', CLEAR],
  blue: [CLEAR, '#458497', '#19A5A5', '#458497', CLEAR],
} as const

interface LineStyle {
  color: keyof typeof scanLightColors
  /** "fade" runs through all colours, "flat" draws the middle one. */
  ends: 'fade' | 'flat'
  /** Line and gap lengths, px; empty for a solid line. */
  dash: number[]
  width: number
}

export const canvasScanlightHeight = (): number => SCANLIGHT_HEIGHT
export const canvasScanlightMargin = (): number => SCANLIGHT_MARGIN

/** The height that a tile's divider takes from its content, px; its margin comes on top. */
export const GetDecorationHeight = (decoType?: unknown): number => (decoType === 'scanlight' ? SCANLIGHT_HEIGHT : 0)
export const GetDecorationMargin = (decoType?: unknown): number => (decoType === 'scanlight' ? SCANLIGHT_MARGIN : 0)

/** Draws a scan line, styled by a text such as "grey flat dashed:7,4 width:4", along the top edge of a page canvas. */
export function createCanvasScanline(canvasId: string, startx: number, length: number, style?: string | null): void {
  const canvas = document.getElementById(canvasId)
  if (canvas instanceof HTMLCanvasElement) drawScanline(canvas, startx, length, style)
}

export function drawScanline(canvas: HTMLCanvasElement, startx: number, length: number, style?: string | null): void {
  const ctx = canvas.getContext('2d')
  if (!ctx) return
  applyStyle(ctx, calcStyle(style), startx, startx + length)
  ctx.beginPath()
  ctx.moveTo(startx, 0)
  ctx.lineTo(startx + length, 0)
  ctx.stroke()
}

/** Draws a red scan line with a notch that points down at `divitx`. */
export function createCanvasScanlineWithDivit(
  canvasId: string,
  startx: number,
  length: number,
  divitx: number,
  divitHt: number,
): void {
  const canvas = document.getElementById(canvasId)
  const ctx = canvas instanceof HTMLCanvasElement ? canvas.getContext('2d') : null
  if (!ctx) return
  const endx = startx + length
  const gradient = ctx.createLinearGradient(startx, 0, endx, 0)
  fillColorGradient(gradient, ['#000000', '#FF3300', '#FF6602', '#FF3300', '#000000'], 'fade')
  ctx.strokeStyle = gradient
  ctx.lineWidth = 2
  ctx.beginPath()
  ctx.moveTo(startx, 0)
  ctx.lineTo(divitx - divitHt, 0)
  ctx.lineTo(divitx, divitHt)
  ctx.lineTo(divitx + divitHt, 0)
  ctx.lineTo(endx, 0)
  ctx.stroke()
}

/** A placed element with a canvas for a scan line, which its caller draws once the element is in the page. */
export function createScanlineDiv(
  id: string,
  width: number,
  top?: number | null,
  bottom?: number | null,
  left?: number | null,
  right?: number | null,
): HTMLDivElement {
  const div = document.createElement('div')
  const canvas = createLineCanvas(id, width)
  div.append(canvas)
  div.style.marginTop = '0px'
  div.style.marginBottom = `${SCANLIGHT_MARGIN}px`
  if ([top, bottom, left, right].some((place) => place != null)) div.style.position = 'absolute'
  if (top != null) div.style.top = styleSizeString(top, 'px')
  else if (bottom != null) div.style.bottom = styleSizeString(bottom, 'px')
  if (left != null) canvas.style.left = styleSizeString(left, 'px')
  else if (right != null) div.style.right = canvas.style.right = styleSizeString(right, 'px')
  return div
}

function createLineCanvas(id: string, width: number): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  canvas.id = id
  canvas.width = width
  canvas.height = SCANLIGHT_HEIGHT
  canvas.style.position = 'absolute'
  return canvas
}

/** Unknown words change nothing; of two words for the same thing the later one counts. */
function calcStyle(text?: string | null): LineStyle {
  const style: LineStyle = { color: 'red', ends: 'fade', dash: [], width: 2 }
  for (const word of text?.split(' ') ?? []) {
    const [, command = '', parameters = ''] = /(\w+)(?::([\w,]+))?/.exec(word) ?? []
    if (Object.hasOwn(scanLightColors, command)) style.color = command as LineStyle['color']
    else if (command === 'dashed')
      style.dash = (parameters || '4,7').split(',').map((length) => Number.parseInt(length, 10))
    else if (command === 'continuous') style.dash = []
    else if (command === 'fade' || command === 'flat') style.ends = command
    else if (command === 'width') style.width = Number.parseInt(parameters, 10) || style.width
  }
  return style
}

function applyStyle(
  ctx: CanvasRenderingContext2D,
  { color, ends, dash, width }: LineStyle,
  startx: number,
  endx: number,
) {
  const gradient = ctx.createLinearGradient(startx, 0, endx, 0)
  fillColorGradient(gradient, scanLightColors[color], ends)
  ctx.strokeStyle = gradient
  ctx.setLineDash(dash)
  ctx.lineWidth = width
}

function fillColorGradient(gradient: CanvasGradient, colors: readonly string[], ends: LineStyle['ends']): void {
  const middle = Math.floor(colors.length / 2)
  const shown = ends === 'flat' ? colors.slice(middle, middle + 1) : colors
  const stops = shown.length === 5 ? [0, 0.2, 0.5, 0.8, 1] : [0, 1]
  for (const [index, stop] of stops.entries()) gradient.addColorStop(stop, shown[index % shown.length] ?? CLEAR)
}

/** Draws the tile's top divider before its content. `color` is a scan line's style text. */
export function RenderTopDecoration(tile: Tile, color?: unknown): void {
  RenderDecoration(tile, color, 0)
}

/** Draws the tile's bottom divider, or moves it behind the content that a render has just made. */
export function RenderBottomDecoration(tile: Tile, color?: unknown): void {
  RenderDecoration(tile, color, 1)
}

/** @param position 0 above the content, 1 below it */
function RenderDecoration(tile: Tile, color: unknown, position: 0 | 1): void {
  const { cache, data, element } = tile
  const name = position ? 'bottomdivider' : 'topdivider'
  const isNew = !(cache[name] instanceof HTMLElement)
  const divider = isNew ? document.createElement('div') : (cache[name] as HTMLElement)
  cache[name] = divider
  if (!element || data?.[name] !== 'scanlight') return
  if (isNew) {
    divider.style[position ? 'marginBottom' : 'marginTop'] = '0px'
    divider.style[position ? 'marginTop' : 'marginBottom'] = `${SCANLIGHT_MARGIN}px`
    RenderScanlightDecoration(tile, divider, `_${name}canvas`, color)
  } else if (position) element.append(divider)
  else element.prepend(divider)
}

function RenderScanlightDecoration(tile: Tile, decoDiv: HTMLElement, canvasIdSuffix: string, color: unknown): void {
  const width = tile.width ?? 0
  const canvas = createLineCanvas(tile.elementId + canvasIdSuffix, width)
  canvas.style.left = '0px'
  decoDiv.append(canvas)
  tile.element?.append(decoDiv)
  drawScanline(canvas, 0, width, typeof color === 'string' ? color : undefined)
}
