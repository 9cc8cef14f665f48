/*
 * Checks how picture names turn into paths and how an image element reports that it has loaded or
 * failed. The free functions find their resolver through `app.controller`, so one is installed
 * there before each test and the former controller is put back afterwards. The configuration keys
 * are deleted again too, since some tests rely on `imageRoot` being unset.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { AppConfig } from '../config.ts'
import { app, type Controller } from './app.ts'
import { flagResolve, ImageLoadListener, ImageResolver, intelligentResolver } from './image_resolver.ts'

const { controller } = app
const resolver = new ImageResolver()
resolver.iconMap = { gold: 'gen_icon_gold' }
resolver.flagMap = { germany: 'bg/bg_flag_germany', default: 'bg/bg_blank' }

beforeEach(() => {
  AppConfig['imagePath'] = 'vrkx'
  app.controller = { imageResolver: resolver } as Controller
  vi.spyOn(console, 'log').mockReturnValue()
})
afterEach(() => {
  delete AppConfig['imagePath']
  delete AppConfig['imageRoot']
  app.controller = controller
  vi.restoreAllMocks()
})

// The order of the checks decides: the icon table comes first, then a dot marks a finished path,
// then a slash a path under the image folder. So "made/before.png" gets the root but no lit
// ending, and "constructor", which the table only inherits, is taken as a plain file name.
test.each([
  ['gold', 'root/downloaded/assets/vrkx/icons/gen_icon_gold_lit1.png'],
  ['gen_icon_star', 'root/downloaded/assets/vrkx/icons/gen_icon_star_lit1.png'],
  ['constructor', 'root/downloaded/assets/vrkx/icons/constructor_lit1.png'],
  ['flags/english', 'root/downloaded/assets/vrkx/flags/english_lit1.png'],
  ['svgtest', 'root/downloaded/assets/vrkx/icons/svgtest_lit1.svg'],
  ['made/before.png', 'root/made/before.png'],
  ['root/made/before.png', 'root/made/before.png'],
  ['https://host/picture', 'https://host/picture'],
  ['', null],
])('the picture named "%s" is %s', (name, path) => {
  AppConfig['imageRoot'] = 'root/'
  expect(intelligentResolver(name, true, 1)).toBe(path)
})

test.each([
  [true, 'on', '_on'],
  [true, 2, '_lit2'],
  [true, 0, ''],
  [true, -1, ''],
  [false, 'on', ''],
])('lit variants: %s, %s', (hasLit, litState, ending) => {
  // Without `imageRoot` the full path starts at "downloaded".
  expect(resolver.iconResolveName('star', hasLit, litState)).toBe(`downloaded/assets/vrkx/icons/star${ending}.png`)
})

test('flags and backgrounds have relative paths', () => {
  AppConfig['imageRoot'] = 'root/'
  expect(flagResolve('germany')).toBe('downloaded/assets/vrkx/bg/bg_flag_germany.png')
  // `toString` is no own key of the table, so the default flag is used.
  expect(flagResolve('toString')).toBe('downloaded/assets/vrkx/bg/bg_blank.png')
  expect(resolver.bgResolve('')).toBe('downloaded/assets/vrkx/placeholder/header_placeholder.png')
})

test('without an installed resolver there is no path', () => {
  app.controller = {} as Controller
  expect(intelligentResolver('gold')).toBeNull()
  expect(flagResolve('germany')).toBeNull()
})

test.each([
  ['data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>', true],
  ['data:image/png;base64,broken', false],
])('%s calls back once: loaded %s', async (src, loads) => {
  const image = new Image()
  const callback = vi.fn()
  // The listener is attached before `src` is set, so neither event can come too early.
  new ImageLoadListener(image, callback)
  image.src = src
  await vi.waitFor(() => expect(callback).toHaveBeenCalledExactlyOnceWith(loads ? image : null))
  expect(image.hasAttribute('ImageLoadListener')).toBe(false)
  // By now both event listeners are off the element, so a further load event must not reach the
  // callback.
  image.dispatchEvent(new Event('load'))
  expect(callback).toHaveBeenCalledTimes(1)
})
