/*
 * Checks the labels of a scale by themselves, then the drawn graph by searching the canvas for
 * pure green pixels. The helpers make records from plain numbers, draw them in a test app and turn
 * the pixels back into dot positions. The line is switched off, so that it cannot join the dots.
 */
import { expect, test } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import type { DataRecord } from '../../core/data.ts'
import { createScale, type ScaleData } from './line_graph_scale.ts'

// In the first row the range is 30 and a third of it is 10, so the scale runs from 0 to 50 in
// three steps of 16.67. Equal values have no range and get a single label.
test.each<[string, number[], ScaleData, string[]]>([
  ['rounded', [10, 20, 40], { roundingMode: 'round', digits: 2 }, ['0', '16.67', '33.33', '50']],
  [
    'in percent',
    [0.2, 0.5],
    { roundingMode: 'round', digits: 2, multiplyBy100: true },
    ['10%', '26.67%', '43.33%', '60%'],
  ],
  ['shortened', [1000, 4000], { roundingMode: 'scale', numLabels: 2 }, ['0', '5K']],
  ['of equal values', [7, 7], {}, ['7']],
])('the labels of a graph, %s', (_name, values, data, labels) => {
  createTestApp()
  expect(createScale(values, data).labels).toEqual(labels)
})

const days = (...values: (number | null)[]) =>
  values.map((wins, index) => ({ date: `201503${String(index + 10)}`, wins }))

function drawGraph(data: DataRecord) {
  const controller = createTestApp({
    layouts: {
      app: column(0.5, {
        renderer: 'LineGraph',
        id: 'graph',
        data: { graphData: 'wins', noResultsLabel: 'No battles', dotColor: '#00ff00', lineWidth: 0, ...data },
      }),
    },
  })
  return controller.elementMap['graph']!
}

/** The middles of the dots, from the left. */
function findDots(canvas: HTMLCanvasElement): { x: number; y: number }[] {
  const { width, height } = canvas
  const { data } = canvas.getContext('2d')!.getImageData(0, 0, width, height)
  // For each column of pixels, the rows that are green. The image data holds four bytes per pixel,
  // row after row.
  const columns = Array.from({ length: width }, (_, x) =>
    Array.from({ length: height }, (_, y) => y).filter((y) => {
      const [red, green, blue] = data.subarray(4 * (y * width + x))
      return red === 0 && green === 255 && blue === 0
    }),
  )
  const dots: { x: number; y: number }[] = []
  for (let x = 0; x < width; x++) {
    const from = x
    // Neighbouring green columns make one dot. Columns 20 to 29 give x = 25, and rows 40 to 49 in
    // the middle column give y = 45.
    while (columns[x]?.length) x++
    const middle = columns[Math.floor((from + x) / 2)] ?? []
    if (x > from) dots.push({ x: (from + x) / 2, y: (middle[0]! + middle.at(-1)! + 1) / 2 })
  }
  return dots
}

test('each day has its dot at the height of its value; a day without one has none', () => {
  const tile = drawGraph({ saveTo: days(10, null, 20, 40) })
  const canvas = tile.element!.querySelector('canvas') as HTMLCanvasElement
  const dots = findDots(canvas)
  expect(dots).toHaveLength(3)
  const [first, second, last] = dots
  // The day without a value keeps its column, so the first gap is twice the second. The precision
  // of -1 allows a difference below 5 px.
  expect(second!.x - first!.x).toBeCloseTo(2 * (last!.x - second!.x), -1)
  // From 0 to 50, between 25 px from the top and 25 px from the bottom; a dot stands on its value.
  const heightOf = (value: number) => canvas.height - 25 - (value / 50) * (canvas.height - 50) - 5
  for (const [index, value] of [10, 20, 40].entries()) expect(dots[index]!.y).toBeCloseTo(heightOf(value), -0.5)

  // The graph is drawn once, so new records leave the three old dots in place.
  tile.data['saveTo'] = days(1, 2)
  tile.Render()
  expect(tile.element!.querySelectorAll('canvas')).toHaveLength(1)
  expect(findDots(canvas)).toHaveLength(3)
})

test.each([[null], [undefined], [[]], [days(null, null)]])(
  'without values (%j) a text says so until there are some',
  (saveTo) => {
    const tile = drawGraph({ saveTo })
    // The second drawing must not add the text again.
    tile.Render()
    expect(tile.element!.textContent).toBe('No battles')
    tile.data['saveTo'] = days(3, 3)
    tile.Render()
    expect(tile.element!.textContent).toBe('')
    const [first, second] = findDots(tile.element!.querySelector('canvas')!)
    expect(first!.y).toBe(second!.y)
  },
)
