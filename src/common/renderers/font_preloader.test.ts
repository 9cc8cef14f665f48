/*
 * Puts a font face into the document, draws the preloader and checks which loads it asks for.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'

afterEach(() => vi.restoreAllMocks())

test('the typefaces of the style sheets and those named are loaded, once', () => {
  // The sheet must be there before the app is drawn, as that is when the list is read.
  const style = document.createElement('style')
  style.textContent = '@font-face { font-family: thin; src: url(thin.woff2) }'
  document.head.append(style)
  const load = vi.spyOn(document.fonts, 'load').mockResolvedValue([])
  // "thin" is in the sheet too, yet is loaded once.
  const element = { renderer: 'FontPreloader', data: { preloadFonts: ['fontbold', 'thin'] } }
  const controller = createTestApp({ layouts: { app: column(0, element) } })
  style.remove()
  expect(load.mock.calls.slice(-2)).toEqual([
    ['25px thin', 'thin'],
    ['25px fontbold', 'fontbold'],
  ])
  load.mockClear()
  controller.DoReRender()
  expect(load).not.toHaveBeenCalled()
})
