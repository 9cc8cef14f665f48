/*
 * Checks the px sizes that a grid configuration comes to in a box of given width and height, and
 * the order in which its children are drawn. Sizes are cut to whole px, so the expected numbers
 * show where the remainder goes: into margins, a centering offset or nowhere.
 */
import { expect, test } from 'vitest'
import { GridSizes, inDrawingOrder, type Size } from './grid_sizing.ts'
import type { LayoutConfig } from './layout_types.ts'

const sizesOf = (config: Partial<LayoutConfig>, width = 360, height: number | null = null, kind = {}) =>
  new GridSizes(
    { numColumns: 4, layoutList: [[1, 1]], ...config },
    { width, height, isPopup: false, scrolls: false, ...kind },
  )

// Four columns in 360 px: 1.6 % is 5.76, so the gutter is 5; (360 - 3 * 5) / 4 gives 86; the 1 px
// left over is halved and rounded up to 1.
test.each<[string, Partial<LayoutConfig>, Partial<GridSizes>]>([
  [
    'four columns',
    {},
    { gutter: 5, columnWidth: 86, containerRoundingError: 1, containerSideMargin: 0, rowheight: 86 },
  ],
  ['side gutters', { sideGutters: true }, { columnWidth: 83, containerRoundingError: 2, containerSideMargin: 5 }],
  ['one column', { numColumns: 1, sideGutters: true }, { gutter: 0, columnWidth: 360, containerSideMargin: 0 }],
  ['flat rows', { tileAspectRatio: 2 }, { columnWidth: 86, rowheight: 43 }],
  ['a border and paddings', { containerBorderSize: 2, padding: 8 }, { gutter: 5, columnWidth: 81, padding: 8 }],
])('%s', (_name, config, expected) => {
  expect(sizesOf(config)).toMatchObject(expected)
})

test('spans and rows take in the gaps between them', () => {
  const sizes = sizesOf({})
  expect([1, 2, 4].map((span) => sizes.GetTileWidth(span))).toEqual([86, 177, 359])
  // 1.5 rows take in half a gutter: 129 + 2.5, cut to 131. Below one row no gutter counts.
  expect([1, 1.5, 0.75, '2.0', 0].map((rows) => sizes.GetRowsHeight(rows))).toEqual([86, 131, 64, 177, 0])
  expect(sizesOf({ borderSize: 1 }).GetRowsHeight(2)).toBe(175)
})

test('a grid too high for its container shrinks and stands in the middle', () => {
  // Columns of 144 px would make rows higher than 92, so both shrink to 92. That leaves 768 - 5 *
  // 92 - 4 * 12 = 260 px free; half of it less a gutter is 118.
  expect(sizesOf({ numColumns: 5, fitToHeight: true }, 768, 92)).toMatchObject({
    gutter: 12,
    columnWidth: 92,
    rowheight: 92,
    centeringOffset: 118,
  })
  expect(sizesOf({ numColumns: 5, fitToHeight: true }, 768, 400).centeringOffset).toBe(0)
})

test('a grid that needs some height is narrower in a lower container that can’t scroll, and stands in the middle', () => {
  const config: LayoutConfig = { numColumns: 1, pinBottom: true, leastHeight: 1.5, layoutList: [[1, '10%']] }
  expect(sizesOf(config, 400, 600)).toMatchObject({ columnWidth: 400, containerRoundingError: 0 })
  // 300 / 1.5 allows a width of 200, and half of the 200 px left over goes to the left margin.
  // '10%' then counts from 200, not from 400.
  const low = sizesOf(config, 400, 300)
  expect(low).toMatchObject({ columnWidth: 200, containerRoundingError: 100 })
  expect(low.GetRowsHeight('10%')).toBe(20)
  expect(sizesOf(config, 400, 300, { scrolls: true }).columnWidth).toBe(400)
})

test('a pop-up spreads what whole columns leave over to both sides', () => {
  // The rounding error of 2 is even, so half of it goes onto the side margin of 5 and none is
  // left. An odd one would stay as it is.
  expect(sizesOf({ sideGutters: true }, 360, null, { isPopup: true })).toMatchObject({
    containerSideMargin: 6,
    containerRoundingError: 0,
  })
})

test('a pinned grid fills its container, whatever container used the layout before', () => {
  const config = {
    pinBottom: true,
    layoutList: [
      [4, '*'],
      [2, '18%'],
    ],
  } satisfies Partial<LayoutConfig>
  const rowsIn = (height: number) => {
    const sizes = sizesOf(config, 360, height)
    return [0, 1].map((index) => {
      const [span, rows] = sizes.getLayout(index)
      return [span, sizes.GetRowsHeight(rows)]
    })
  }
  // 18 % of 360 is 64.8, cut to 64; 640 less 64 and a gutter of 5 leaves 571. Each row spans all 4
  // columns, whatever its entry says.
  expect(rowsIn(640)).toEqual([
    [4, 571],
    [4, 64],
  ])
  // The same config again: its list must still hold the '*', or the rest would keep the 571 px of
  // the higher container.
  expect(rowsIn(400)[0]).toEqual([4, 331])
})

test('shares of a pinned grid: of the width, of the height, and of what is left', () => {
  const layoutList: LayoutConfig['layoutList'] = [
    [1, '10%w'],
    [1, '25%h'],
    [1, '*'],
    [1, '*'],
  ]
  const sizes = sizesOf({ numColumns: 1, pinBottom: true, layoutList }, 300, 400)
  // 10 % of 300 is 30, 25 % of 400 is 100, and the two '*' halve the remaining 270. A single
  // column has no gutters.
  expect(layoutList.map((_, index) => sizes.GetRowsHeight(sizes.getLayout(index)[1]))).toEqual([30, 100, 135, 135])
})

test.each<[LayoutConfig['layoutList'], Size[]]>([
  [
    [
      [1, 2],
      [2, 1],
    ],
    [
      [1, 2],
      [2, 1],
      [2, 1],
      [2, 1],
    ],
  ],
  [
    [[1, '#'], '*'],
    [
      [1, '#'],
      [1, '#'],
      [1, '#'],
      [1, '#'],
    ],
  ],
  [
    [],
    [
      [1, 1],
      [1, 1],
      [1, 1],
      [1, 1],
    ],
  ],
])('size entries %j last for all children', (layoutList, expected) => {
  const sizes = sizesOf({ layoutList })
  expect([0, 1, 2, 3].map((index) => sizes.getLayout(index))).toEqual(expected)
})

test('in each row the tiles that take the rest are drawn last', () => {
  const children = (
    [
      [2, '*'],
      [2, 1],
      [3, '*'],
      [2, 1],
    ] as const
  ).map((size, index) => ({ size, index }))
  // A span of 3 doesn't fit into the full first row, nor 2 beside 3, so only the first two
  // children share a row and change places.
  expect(inDrawingOrder(children, 4).map(({ index }) => index)).toEqual([1, 0, 2, 3])
})
