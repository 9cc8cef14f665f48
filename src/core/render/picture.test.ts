/*
 * Checks the shape, place and visibility that pictures get in their box, with real images drawn on
 * a canvas and handed over as data addresses. A table of cases sends each picture through a fresh
 * element, waits for the loaded callback and compares size and margins as one text. The last test
 * keeps a single element over several renders, since what happens there depends on the source that
 * it already has.
 */
import { expect, test, vi } from 'vitest'
import { type PictureData, RenderImgToElement } from './picture.ts'

/** The address of a picture of that size. */
function pictureOf(width: number, height: number): string {
  const canvas = document.createElement('canvas')
  canvas.width = width
  canvas.height = height
  return canvas.toDataURL()
}

async function placeOf(data: PictureData, width: number, height: number): Promise<string> {
  const picture = document.createElement('img')
  // The callback runs once size and margins are set, so waiting for it is enough before reading
  // them.
  await new Promise<void>((resolve) => RenderImgToElement(picture, data, width, height, null, () => resolve()))
  const { marginTop, marginLeft, display } = picture.style
  expect(display).toBe('block')
  // A picture kept left has an empty left margin, which reads as `0` here, whereas a computed
  // margin of zero reads as `0px`.
  return `${picture.width} x ${picture.height} at ${marginLeft || 0}, ${marginTop}`
}

// The unlit case: 80 px of height times 0.8 gives 64, and 64 times the box ratio of 1.25 gives 80.
// The 20 and 16 px left over are halved into margins of 10 and 8.
test.each<[string, PictureData, [number, number], [number, number], string]>([
  ['a wide one', {}, [200, 100], [100, 100], '100 x 50 at 0px, 25px'],
  ['a narrow one', {}, [100, 200], [100, 100], '50 x 100 at 25px, 0px'],
  ['one kept left', { leftAlign: true }, [100, 200], [100, 100], '50 x 100 at 0, 0px'],
  ['one that uses half of the box', { imgPct: 0.5 }, [40, 40], [100, 100], '50 x 50 at 25px, 25px'],
  ['an unlit one', { sizeOnLit: true, haslit: true }, [100, 80], [100, 80], '80 x 64 at 10px, 8px'],
  ['a lit one', { sizeOnLit: true, haslit: true, litState: 1 }, [100, 80], [100, 80], '100 x 80 at 0px, 0px'],
])('%s fits into its box', async (_name, data, size, box, expected) => {
  expect(await placeOf({ ...data, image: pictureOf(...size) }, ...box)).toBe(expected)
})

test('a picture is hidden until it has loaded, and a loaded one is not loaded again', async () => {
  const picture = document.createElement('img')
  const loaded = vi.fn()
  const data = { image: pictureOf(30, 30) }
  RenderImgToElement(picture, data, 60, 60, null, loaded)
  // The browser may have the data address ready at once; then the picture is on show already.
  if (!loaded.mock.calls.length) expect(picture.style.display).toBe('none')
  await vi.waitFor(() => expect(loaded).toHaveBeenCalled())

  loaded.mockClear()
  RenderImgToElement(picture, data, 90, 90, null, loaded)
  // Address and load state are unchanged, so the callback has run before the call returns, and no
  // waiting is needed.
  expect(loaded).toHaveBeenCalledExactlyOnceWith(null, picture)
  expect([picture.width, picture.style.display]).toEqual([90, 'block'])

  // Without a price above zero there is no icon to show, so the old source has to go as well.
  RenderImgToElement(picture, { costImg: true }, 60, 60)
  expect([picture.hasAttribute('src'), picture.style.display]).toEqual([false, 'none'])
})
