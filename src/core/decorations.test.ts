/*
 * Draws scan lines and tile dividers on real canvases and reads single pixels back, so it needs a
 * DOM whose canvas can draw. Functions that take a canvas id find only what is in the page, so the
 * line is attached before it is drawn.
 */
import { afterEach, expect, test } from 'vitest'
import {
  createCanvasScanline,
  createCanvasScanlineWithDivit,
  createScanlineDiv,
  RenderBottomDecoration,
  RenderTopDecoration,
} from './decorations.ts'
import type { Tile } from './tilex/index.ts'

afterEach(() => document.body.replaceChildren())

/** The drawn pixels of a 100 px line as "r,g,b,a" at the given places. */
function drawLine(style: string | undefined, at: readonly number[], y = 0): string[] {
  const line = createScanlineDiv('line', 100)
  // Replacing the earlier line keeps the id unique when a test draws several times.
  document.body.replaceChildren(line)
  createCanvasScanline('line', 0, 100, style)
  return pixels(line, at, y)
}

function pixels(line: HTMLElement, at: readonly number[], y = 0): string[] {
  const ctx = line.querySelector('canvas')?.getContext('2d')
  return at.map((x) => ctx?.getImageData(x, y, 1, 1).data.join() ?? '')
}

const CLEAR = '0,0,0,0'
const GREY = '102,102,102,255'

// The pixel at 0 has its centre at 0.5 of 100, a fortieth of the way to the first opaque stop at
// 0.2, so its alpha is about 6.
test('a line fades out at both ends unless it is flat', () => {
  const [start, middle, end] = drawLine(undefined, [0, 50, 99])
  expect(middle).toMatch(/^255,10[12],[0-2],255$/)
  for (const edge of [start, end]) expect(Number(edge?.split(',')[3])).toBeLessThan(15)
  expect(drawLine('grey flat', [0, 50, 99])).toEqual([GREY, GREY, GREY])
})

// The stroke is centred on y = 0: the default width of 2 fills row 0 only, a width of 4 also row
// 1, and a width of 0 falls back to 2. Dashes of 7,4 draw 0 to 7 and again from 11; without
// lengths they are 4,7, which draws 0 to 4 and again from 11.
test.each([
  // Half of the width lies above the canvas.
  [
    'grey flat width:4',
    [
      [1, 0],
      [1, 1],
    ],
    [GREY, GREY],
  ],
  [
    'grey flat width:0',
    [
      [1, 0],
      [1, 1],
    ],
    [GREY, CLEAR],
  ],
  [
    'dashed:7,4 grey flat',
    [
      [6, 0],
      [8, 0],
      [12, 0],
    ],
    [GREY, CLEAR, GREY],
  ],
  [
    'dashed grey flat',
    [
      [3, 0],
      [5, 0],
      [10, 0],
      [12, 0],
    ],
    [GREY, CLEAR, CLEAR, GREY],
  ],
  ['dashed continuous red grey pink flat', [[8, 0]], [GREY]],
] as const)('the style "%s" says how the line is drawn', (style, places, colors) => {
  expect(places.map(([x, y]) => drawLine(style, [x], y)[0])).toEqual(colors)
})

test('a notch points down at its place', () => {
  const line = createScanlineDiv('line', 100)
  document.body.append(line)
  const canvas = line.querySelector('canvas') as HTMLCanvasElement
  // Has to come before drawing, as setting the height clears a canvas; the usual 5 px would cut
  // off row 9.
  canvas.height = 15
  createCanvasScanlineWithDivit('line', 0, 100, 50, 10)
  const [left, tip, right] = pixels(line, [40, 50, 60], 9)
  expect([left, right]).toEqual([CLEAR, CLEAR])
  expect(tip).not.toBe(CLEAR)
  // An id that is not in the page is passed over without an error.
  createCanvasScanlineWithDivit('missing', 0, 100, 50, 10)
})

test('dividers stand around the content, also after it was drawn anew', () => {
  const element = document.createElement('div')
  const data = { topdivider: 'scanlight', bottomdivider: 'scanlight' }
  const tile = { elementId: 'tile_1', element, data, cache: {}, width: 80 } as unknown as Tile
  // A new divider is appended at the end, so the top one has to be made while the element is still
  // empty.
  RenderTopDecoration(tile, 'grey flat')
  element.append('content')
  RenderBottomDecoration(tile, 'grey flat')
  const canvasIds = () =>
    [...element.childNodes].map((node) => (node as Element).firstElementChild?.id ?? node.textContent)
  expect(canvasIds()).toEqual(['tile_1_topdividercanvas', 'content', 'tile_1_bottomdividercanvas'])
  expect(pixels(element, [40])).toEqual([GREY])

  element.append('more')
  RenderBottomDecoration(tile, 'grey flat')
  expect(canvasIds()).toEqual(['tile_1_topdividercanvas', 'content', 'more', 'tile_1_bottomdividercanvas'])

  // This drops both dividers from the element, but the cache still holds the bottom one, and the
  // next call appends it again.
  element.innerHTML = 'markup'
  RenderBottomDecoration(tile, 'grey flat')
  expect(canvasIds()).toEqual(['markup', 'tile_1_bottomdividercanvas'])
})
