/*
 * Checks the arc geometry first, then the gauge built on it as page graphics, on a canvas and as a
 * tile. Expected values follow from 16 segments and a gap of a tenth. The geometry tests share one
 * stateless tool.
 */
import { expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../test/support/testApp.ts'
import {
  ArcTool,
  CircleInfographic_Renderer,
  CircleValueInfographic,
  CircleValueInfographic_Canvas,
} from './arctool.ts'

const arctool = new ArcTool()

test('arcs are made of curves of a quarter at most, which stay on the circle', () => {
  // The sweep of 200 degrees splits into 90, 90 and 20. Radii 80 and 100 put the stroke's middle
  // line at 90.
  const path = arctool.createArc(0, 200, 0, 80, 100, 3, 'arc') as SVGPathElement
  expect(path.getAttribute('d')!.match(/C/g)).toHaveLength(3)
  for (const share of [0, 0.3, 0.6, 1]) {
    const { x, y } = path.getPointAtLength(share * path.getTotalLength())
    expect(Math.hypot(x, y)).toBeCloseTo(90, 0)
  }
  expect(path.getTotalLength()).toBeCloseTo((200 / 360) * 2 * Math.PI * 90, 0)
})

test('a ring of one segment has its gap too', () => {
  const ring = arctool.draw(0, 0, 360, 90, 20, 1, 'ring') as SVGPathElement
  expect(ring.getTotalLength()).toBeCloseTo(0.9 * 2 * Math.PI * 90, 0)
  // Half the gap, 0.05 of 360, comes before the segment, so it starts 18 degrees clockwise from
  // the top.
  const { x, y } = ring.getPointAtLength(0)
  expect(Math.atan2(x, -y) * (180 / Math.PI)).toBeCloseTo(18, 1)
})

test.each([
  [0, 0, '0%', '#710b0e'],
  [0.03, 0, '3%', '#770f0b'],
  [0.5, 8, '50%', '#de4b00'],
  [1, 16, '100%', '#ffff00'],
])('as page graphics %d lights %d segments and shows %s on %s', (value, lit, text, color) => {
  const svg = arctool.createElement('svg', {})
  new CircleValueInfographic('gauge', 200, 200).render(value, svg)
  // With nothing lit, one path with an empty "d" still exists; it must not count.
  const segments = [...svg.querySelectorAll('#gauge_filled')].filter((path) => path.getAttribute('d'))
  expect(segments).toHaveLength(lit)
  expect(svg.textContent).toBe(text)
  expect(svg.querySelector('circle')!.getAttribute('fill')).toBe(color)
})

test.each([
  [0, 0],
  [0.5, 8],
  [1, 16],
])('on a canvas %d lights %d segments', (value, lit) => {
  const canvas = document.createElement('canvas')
  canvas.width = canvas.height = 200
  const ctx = canvas.getContext('2d')!
  new CircleValueInfographic_Canvas(200, 200).render(value, ctx)
  const isLit = (_: unknown, index: number) => {
    const angle = ((index + 0.5) / 16) * 2 * Math.PI
    const [red, green] = ctx.getImageData(100 + 90 * Math.sin(angle), 100 - 90 * Math.cos(angle), 1, 1).data
    // Unlit grey has equal red and green. So does the last colour, #FFFF00, which only its
    // brightness tells apart.
    return red !== green || red! > 200
  }
  expect(Array.from({ length: 16 }, isLit).filter(Boolean)).toHaveLength(lit)
})

test('a tile counts up to its percentage', async () => {
  const controller = createTestApp({
    renderers: { CircleInfographic_Renderer },
    layouts: {
      app: column(1, { renderer: 'CircleInfographic', id: 'gauge', data: { value: -40, svg: true } }),
    },
  })
  const { element } = controller.elementMap['gauge']!
  expect(element!.textContent).toBe('0%')
  await vi.waitFor(() => expect(element!.textContent).toBe('40%'), 3000)
  // A second render must reuse the first svg instead of appending another.
  controller.elementMap['gauge']!.Render()
  expect(element!.childElementCount).toBe(1)
})
