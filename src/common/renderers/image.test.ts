/*
 * Draws one picture tile per row and reads the place back from the image's inline style.
 */
import { expect, test } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import type { DataRecord } from '../../core/data.ts'

/** Left, top, width and height of the picture in a tile of that width and half the height. */
function place(width: number, data: DataRecord): number[] {
  const element = { renderer: 'Img', id: 'tile', data: { imgsrc: 'x.png', ...data } }
  const layout = { numColumns: 1, tileAspectRatio: 2, layoutList: [[1, 1]] as const, sideGutters: false }
  const controller = createTestApp({ layouts: { app: { default: { layout, elements: [element] } } }, width })
  const { style } = controller.elementMap['tile']!.element!.querySelector('img')!
  return [style.marginLeft, style.marginTop, style.width, style.height].map(Number.parseFloat)
}

test.each<[number, DataRecord, number[]]>([
  [400, {}, [103, 3, 194, 194]],
  [400, { imgWidth: 300, imgHeight: 100 }, [3, 34.3333, 394, 131.333]],
  [400, { imgWidth: 300, imgHeight: 100, verticalAlign: 'bottom' }, [3, 68.6667, 394, 131.333]],
  [500, { logo: true }, [75, 33, 350, 184]],
  [600, { logo: true }, [120, 55.5, 360, 189]],
  [600, { logo: true, verticalAlign: 'bottom', bottomdivider: 'scanlight' }, [120, 76, 360, 189]],
])('on a tile of %s px a picture with %j has its place', (width, data, expected) => {
  // A 400 px tile is 200 high. A 3:1 picture gets 394 px of width and 394 / 3 = 131.33 of height,
  // so its top is (200 - 131.33) / 2 = 34.33. In the last row the logo with its gap takes
  // floor(189 * 1.135) = 214, and a top of 76 means 290 px of content height.
  expect(place(width, data)).toEqual(expected.map((value) => expect.closeTo(value, 2)))
})
