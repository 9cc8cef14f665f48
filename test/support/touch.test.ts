/*
 * Checks the `tap` helper in a real browser: a tap must reach its element as a touch at the right
 * place, and must fail with a telling error when another element covers the target.
 */
import { afterEach, expect, test } from 'vitest'
import { tap } from './touch.ts'

// Without this, the cover of the last test would stay over the page.
afterEach(() => document.body.replaceChildren())

test("unit tests run on a real page: sizes, canvas and touches are the browser's own", async () => {
  const canvas = document.createElement('canvas')
  canvas.style.cssText = 'display: block; width: 50%; aspect-ratio: 2'
  document.body.append(canvas)
  const { width, height } = canvas.getBoundingClientRect()
  expect(width).toBeGreaterThan(0)
  expect(height).toBeCloseTo(width / 2)

  const drawing = canvas.getContext('2d')!
  canvas.addEventListener('touchend', ({ changedTouches: [touch] }) => {
    drawing.fillStyle = '#ff6600'
    drawing.fillRect(touch!.clientX - 4, touch!.clientY - 4, 8, 8)
  })
  await tap(canvas)
  // #ff6600 in decimal is 255, 102, 0; the last 255 is full opacity, where an untouched canvas has
  // 0.
  expect([...drawing.getImageData(width / 2, height / 2, 1, 1).data]).toEqual([255, 102, 0, 255])
})

test('a tap that something else would get says what lies in its way', async () => {
  document.body.innerHTML = '<button>Under</button><div id="cover" style="position: fixed; inset: 0"></div>'
  await expect(tap(document.querySelector('button')!)).rejects.toThrow('<div id="cover"></div>')
})
