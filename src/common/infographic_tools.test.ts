/*
 * Tests the drawing tools mostly by their visible result: a helper paints on a canvas off the
 * page, and single pixels are read back from it. Geometry, layouts and hatch parameters are
 * compared as plain numbers or short strings. Pictures are made on the spot as data URLs, so that
 * loading and masking run through the browser's real decoding, which is why those tests are
 * asynchronous.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { PaletteStyle } from './composite/definitions.ts'
import { calcParameters } from './infographic_tools/hatch.ts'
import {
  createCanvas,
  createGradient,
  createStyleInstance,
  createTilePattern,
  drawRect,
  generateAlpha,
  getFitSize,
  getFontList,
  getScratchCanvas,
  ItemLayout,
  loadImage,
  makeFont,
  PatternGenerator,
  PolyTool,
  StylePalette,
} from './infographic_tools.ts'

beforeEach(() => {
  // Besides keeping the output quiet, the spy records what is logged, and the test of faulty
  // gradients reads these calls. Restoring it after each test lets the record start empty.
  vi.spyOn(console, 'log').mockReturnValue()
})

afterEach(() => {
  vi.restoreAllMocks()
})

function paint(draw: (ctx: CanvasRenderingContext2D) => void, width = 100, height = 100) {
  const ctx = createCanvas(width, height).getContext('2d', { willReadFrequently: true })!
  draw(ctx)
  // The returned function keeps the canvas alive and reads one pixel as red, green, blue and alpha
  // from 0 to 255.
  return (x: number, y: number) => [...ctx.getImageData(x, y, 1, 1).data]
}

/** A picture of one row of pixels in these colours. */
async function pictureOf(...colors: string[]): Promise<HTMLImageElement> {
  const canvas = createCanvas(colors.length, 1)
  const ctx = canvas.getContext('2d')!
  for (const [x, color] of colors.entries()) {
    ctx.fillStyle = color
    ctx.fillRect(x, 0, 1, 1)
  }
  const image = new Image()
  image.src = canvas.toDataURL()
  // Without this wait the picture could be drawn before it has any pixels.
  await image.decode()
  return image
}

test('a box is fitted and aligned within a larger one', () => {
  // The scale is the smaller of 100 / 50 and 100 / 25, thus 2. That gives 100 by 50, and "max"
  // moves the 50 px left over to the top.
  expect(getFitSize('min', 'max', 100, 100, 50, 25)).toEqual({ x: 0, y: 50, width: 100, height: 50 })
  expect(getFitSize('center', 'middle', 100, 40, 200, 100)).toEqual({ x: 10, y: 0, width: 80, height: 40 })
})

test('a gradient has a colour for every value', () => {
  // The stops come unsorted, and two share 0.5 to make a hard edge. At 0.5 itself the black one,
  // added first, wins. At 0.51 the colour is 2% of the way from white to the last stop: 255 - 0.02
  // * 64 is 253.72, cut to 253.
  const gradient = createGradient([
    [1, '#bf1918'],
    [0, '#ff0000'],
    [0.5, '#000000'],
    [0.5, '#ffffff'],
  ])
  expect([-1, 0, 0.25, 0.5, 0.51, 1, 2].map((position) => gradient.getColor(position))).toEqual([
    'rgba(255,0,0,1)',
    'rgba(255,0,0,1)',
    'rgba(127,0,0,1)',
    'rgba(0,0,0,1)',
    'rgba(253,250,250,1)',
    'rgba(191,25,24,1)',
    'rgba(191,25,24,1)',
  ])
})

test.each([
  ['from the left', 0.5, 0, '0,0 50,0 50,50 0,50'],
  ['from the bottom', 0.25, -Math.PI / 2, '0,37 100,37 100,50 0,50'],
  ['from the top', 0.9, Math.PI / 2, '0,45 0,0 100,0 100,45'],
  ['from a corner', 0.5, Math.PI / 4, '0,0 75,0 25,50 0,50'],
  ['nothing', 0, -Math.PI / 2, ''],
  ['all', 1, 1, '0,0 100,0 100,50 0,50'],
])('a shape is uncovered %s', (_, pct, direction, expected) => {
  const points = PolyTool.createRectangle(100, 50, pct, direction)
  // The small addition keeps a computed 49.9999 from being cut to 49, while a true 37.5 still
  // becomes 37.
  expect(points.map((point) => point.map((value) => Math.floor(value + 0.01)).join()).join(' ')).toBe(expected)
})

test('lines meet, and points have sides', () => {
  expect(PolyTool.getIntersection(0, 0, 10, 10, 0, 10, 10, 0)).toEqual([5, 5])
  // The first line is almost upright and crosses the other near x = 3.0004, yet exactly 3 is
  // expected. The parallel lines below have no crossing.
  expect(PolyTool.getIntersection(3, 0, 3.001, 9, 0, 4, 8, 4)).toEqual([3, 4])
  expect(PolyTool.getIntersection(0, 0, 5, 5, 1, 0, 6, 5)).toBeUndefined()
  // As y grows downwards, -1 means above this line and 1 below it.
  expect([3, 5, 7].map((y) => PolyTool.getLineSide(0, 5, 10, 5, 4, y))).toEqual([-1, 0, 1])
})

test("an editor's palette is saved by name, and loads again", () => {
  const palette = new StylePalette()
  palette.loadStyles({ styles: [{ id: 2, name: 'sea', type: 'color', color: '#001122', strokeColor: '#ffffff' }] })
  const style = palette.createStyle()
  Object.assign(style, { name: 'brass', type: 'color', color: '#fbb041' })
  // The trip through JSON makes a copy that later changes to the palette can't reach, and proves
  // that the saved data are plain.
  const saved = JSON.parse(JSON.stringify(palette.getStyleSaveData()))
  expect(saved.styles.map(({ name }: PaletteStyle) => name)).toEqual(['brass', 'sea'])

  // The second argument maps a style's type to another one. Where it names the type, the result
  // has the new type and keeps its other values; where it doesn't, the very same object comes
  // back. The id 2 is found as a number and as a text.
  expect(palette.getStyle('2', { color: 'pattern' })).toMatchObject({ type: 'pattern', strokeColor: '#ffffff' })
  expect(palette.getStyle('2', { pattern: 'color' })).toBe(palette.getStyle(2))
  palette.deleteStyle(style.id)
  expect(palette.getStyle(style.id)).toBeUndefined()
  palette.loadStyles(saved)
  expect(palette.getStyle(style.id)).toMatchObject({ color: '#fbb041' })
})

test('items spread over rows of nearly equal length', () => {
  // Each digit is the length of one row: 7 items give 232, rows of two, three and two. No items
  // give an empty text, hence the leading blank in the expected string.
  const layouts = Array.from({ length: 16 }, (_, count) => ItemLayout.calcLayout(count).join(''))
  expect(layouts.join(' ')).toBe(' 1 2 21 22 32 33 232 323 333 343 434 444 3334 4343 4344')
})

test.each([
  [45, 4, { needsMirror: false, width: 6, height: 6 }, 45, 4.243],
  [130, 7, { needsMirror: true, width: 9, height: 11 }, 50.71, 6.966],
  [-45, 8.5, { needsMirror: true, width: 12, height: 12 }, 45, 8.485],
  [0, 5, { needsMirror: false, width: 5, height: 5 }, 0, 5],
])('lines at %s degrees, %s px apart repeat in whole pixels', (degrees, distance, tile, angle, separation) => {
  // Tile sides are whole pixels, so angle and distance give way a little. For 130 degrees the tile
  // of 9 by 11 has the angle atan(11 / 9), 50.71 degrees, to be mirrored, and the separation 9 *
  // 11 / sqrt(81 + 121), 6.966.
  const parameters = calcParameters(degrees, distance)
  expect(parameters).toMatchObject(tile)
  expect((parameters.angle * 180) / Math.PI).toBeCloseTo(angle, 2)
  expect(parameters.separation).toBeCloseTo(separation, 3)
})

test('a hatch covers an area without a seam', () => {
  const [pattern] = PatternGenerator.generateFillPatterns(['#000000'], ['#ffffff'], 45, 10, 3)
  const at = paint((ctx) => {
    ctx.fillStyle = pattern!
    ctx.fillRect(0, 0, 100, 100)
  })
  // Along a line all pixels are alike, across the lines they are not.
  const along = Array.from({ length: 90 }, (_, step) => at(step, step)[0])
  const across = Array.from({ length: 90 }, (_, step) => at(step, 50)[0])
  // A seam between tiles would put a darker pixel on the diagonal, so the darkest of the 90 is
  // what counts.
  expect(Math.min(...(along as number[]))).toBeGreaterThan(200)
  expect(new Set(across).size).toBeGreaterThan(1)
  expect(PatternGenerator.generateFillPatterns(['#000000'], ['#ffffff'], undefined, 10, 3)).toEqual([])
})

const style = (values: Partial<PaletteStyle>): PaletteStyle => ({ id: 'x', name: 'x', type: 'color', ...values })
const size = { width: 100, height: 100 }

test('palette styles paint a component in its own coordinates', () => {
  const stops = [
    { pct: 0, color: '#ff0000' },
    { pct: 1, color: '#0000ff' },
  ]
  const painted = (values: Partial<PaletteStyle>, value = 0) => {
    const at = paint((ctx) => {
      ctx.fillStyle = createStyleInstance(style(values), size)!(value)
      ctx.fillRect(0, 0, 100, 100)
    })
    // The corners at the bottom left and top right differ in both directions, so one pair tells a
    // horizontal gradient from a vertical one. The limit of 250 allows for pixel centres lying
    // half a pixel inside the gradient's ends. An empty string stands for no red and no blue, as
    // in the canvas's own black.
    return [at(0, 99), at(99, 0)].map(([r = 0, , b = 0]) =>
      r > 250 ? 'red' : b > 250 ? 'blue' : r || b ? 'mixed' : '',
    )
  }
  expect(painted({ color: 'red' })).toEqual(['red', 'red'])
  expect(painted({ type: 'canvasgradient', gradient: stops })).toEqual(['red', 'blue'])
  expect(painted({ type: 'canvasgradient', gradient: stops, vertical: true })).toEqual(['blue', 'red'])
  expect(painted({ type: 'valuegradient', gradient: stops }, 1)).toEqual(['blue', 'blue'])
  expect(painted({ type: 'valuegradient', gradient: stops }, 0.5)).toEqual(['mixed', 'mixed'])
  // Lines and background are both red, so the result doesn't depend on where a line meets a
  // corner.
  const hatch = { backgroundColor: 'red', strokeColor: 'red', strokeAngle: 45, strokeSeparation: 4, strokeWidth: 1 }
  expect(painted({ type: 'pattern', ...hatch })).toEqual(['red', 'red'])
  // Without a colour the canvas keeps its own.
  expect(painted({})).toEqual(['', ''])
})

test('a mistake in a gradient costs no more than the colours behind it', () => {
  const gradient = [{ pct: 0, color: '#ff0000' }]
  const colorOf = createStyleInstance(style({ type: 'valuegradient', gradient }), size)!
  // NaN is neither below nor above a stop, so the gradient finds no colour and throws. The style
  // logs that once, together with the stops, and still returns a colour.
  expect([colorOf(0), colorOf(Number.NaN)]).toEqual(['rgba(255,0,0,1)', 'rgba(255,0,0,1)'])
  expect(vi.mocked(console.log).mock.calls.flat()).toEqual([
    'Error in color gradient',
    'The gradient has no colour for NaN.',
    gradient,
  ])
  expect(createStyleInstance(style({ type: 'canvasgradient' }), size)!(0)).toBeInstanceOf(CanvasGradient)
  expect(createStyleInstance(style({ type: 'other' as never }), size)).toBeUndefined()
})

test('a hatch tile is cut out by its mask, also when that comes late', async () => {
  const mask = (await pictureOf('#000000', 'rgba(0,0,0,0)')).src
  const { element } = createTilePattern(20, 10, mask, '#ff0000', '#ff0000')
  const at = (x: number) => [...element.getContext('2d')!.getImageData(x, 5, 1, 1).data]
  // The mask is applied only when its picture has loaded, so the right half is polled until it is
  // clear. Counting from the element's own width holds for any pixel density.
  await vi.waitFor(() => expect(at(element.width - 2)).toEqual([0, 0, 0, 0]))
  expect(at(2)).toEqual([255, 0, 0, 255])
  expect(element.style).toMatchObject({ width: '20px', height: '10px' })
})

test('a picture loads, or the callback learns that there is none', async () => {
  const { src } = await pictureOf('#ffffff')
  const load = (name: unknown, lookup?: () => string | null) =>
    new Promise((resolve) => loadImage(name, false, 0, lookup, resolve))
  // Both requests start before either has ended, one by name and one by address, and still share
  // one image element.
  const [first, second] = await Promise.all([load('white', () => src), load(src)])
  expect(first).toBeInstanceOf(HTMLImageElement)
  expect(second).toBe(first)
  const callback = vi.fn()
  loadImage(src, false, 0, undefined, callback)
  // Nothing is awaited here: for a picture that is already loaded the callback runs before
  // loadImage returns.
  expect(callback).toHaveBeenCalledExactlyOnceWith(first)
  await expect(load('missing.png')).resolves.toBeNull()
  await expect(load('unknown', () => null)).resolves.toBeNull()
  await expect(load(5)).resolves.toBeNull()
})

test('darkness becomes opacity', async () => {
  const image = new Image()
  // The red value alone explains the third pixel: #400000 has 64 of red, and 255 - 64 gives the
  // opacity 191. An average over the channels would give more.
  image.src = generateAlpha(await pictureOf('#ffffff', '#000000', '#400000'))
  await image.decode()
  const at = paint((ctx) => ctx.drawImage(image, 0, 0))
  expect([at(0, 0), at(1, 0), at(2, 0)]).toEqual([
    [0, 0, 0, 0],
    [0, 0, 0, 255],
    [0, 0, 0, 191],
  ])
})

test('fonts are those of the page', () => {
  const sheet = document.createElement('style')
  sheet.textContent = '@font-face { font-family: "Test Face"; src: local("x") } p { color: red }'
  document.head.append(sheet)
  // The sheet was appended last, so its family ends the list. It keeps its quotation marks, and
  // the rule for paragraphs adds nothing.
  expect(getFontList().at(-1)).toBe('"Test Face"')
  sheet.remove()
  const ctx = getScratchCanvas().getContext('2d')!
  ctx.font = makeFont('sans-serif', 19.7)
  expect(ctx.font).toBe('19px sans-serif')
  const at = paint((ctx) => drawRect(ctx, 10.5, 10.5, 20, 20))
  expect([at(10, 20), at(20, 20)]).toEqual([
    [204, 0, 34, 255],
    [0, 0, 0, 0],
  ])
})
