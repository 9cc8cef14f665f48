/*
 * Tests the article page, the error page and the upgrade button in a small app whose page shows
 * the layout `first`. Each test fills that layout with its own elements, then moves to a layout or
 * taps, and looks at the texts and at the calls of `window.open`. That function is replaced before
 * each test, so no window opens and the addresses can be read from its calls.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { tap } from '../../../test/support/touch.ts'
import type { AppController } from '../../appController.ts'
import { AppConfig } from '../../config.ts'
import { app } from '../../core/app.ts'
import type { LayoutElement } from '../../core/tilex/layout_types.ts'

beforeEach(() => {
  vi.spyOn(window, 'open').mockReturnValue(null)
  AppConfig['defaultEnglishLocalizationStrings'] = true
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  delete AppConfig['defaultEnglishLocalizationStrings']
})

function open(...elements: LayoutElement[]): AppController {
  return createTestApp({
    layouts: {
      app: column('*', { id: 'page', content: 'first' }),
      first: column('*', ...elements),
      article: column('*', { renderer: 'NewsPage', data: { link: 'https://news.local.test/1' } }),
    },
  })
}

const elementOf = (controller: AppController, id: string) => controller.elementMap[id]!.element!
const opened = () => vi.mocked(window.open).mock.calls.map(([address]) => address)

test('an article opens in the system browser, once, and leaves the user where he was', () => {
  const controller = open({ renderer: 'Text', data: { text: 'News' } })
  const entry = controller.curNavEntry
  controller.transition('page', 'article', {}, true)
  expect(opened()).toEqual(['https://news.local.test/1'])
  expect(elementOf(controller, 'page').textContent).toBe('News')
  // The same object, not just an equal one: the article has left no entry of its own behind.
  expect(controller.curNavEntry).toBe(entry)
})

test('the error page prefers what the login has said, as it stands', () => {
  const data = { msgText: '::no_network', buttonText: '::reload', imgSize: 0.1 }
  const controller = open({ renderer: 'ErrorPage', id: 'error', data })
  // Both texts are resolved, and `textContent` joins message and label without a space.
  expect(elementOf(controller, 'error').textContent).toBe('no networkreload')
  controller.context['loginerrormessage'] = '::try <b>later</b>'
  // A rendered error tile keeps its message, so the layout is opened again to take up the one from
  // the context.
  controller.transition('page', 'first')
  // Neither the `::` is resolved nor the tag read as markup.
  expect(elementOf(controller, 'error').textContent).toBe('::try <b>later</b>reload')
})

test.each([
  ['Android', true, 1],
  ['amazon-fireos', true, 1],
  ['iOS', false, 1],
  ['iOS', true, 0],
])('on %s, outside a device: %s, the upgrade button opens the store %s times', async (platform, ripple, times) => {
  const data = { title: 'Upgrade', doNotAnimate: true, contextToggle: { on: { upgrading: 1 }, off: { upgrading: 0 } } }
  const controller = open({ renderer: 'Button', touchHandler: 'UpgradeApp', id: 'upgrade', data })
  // Replaced so that the tap doesn't really close the app; its calls are still counted.
  vi.spyOn(controller, 'CloseApp').mockReturnValue()
  vi.stubGlobal('device', { platform })
  app.ripple = ripple
  controller.storeUpgradeId = 'app.local.test'
  await tap(elementOf(controller, 'upgrade'))
  expect(opened()).toHaveLength(times)
  expect(controller.CloseApp).toHaveBeenCalledTimes(times)
  // Expected on each platform: without a store the tap goes to the ordinary button, which changes
  // the state as well.
  expect(controller.elementMap['upgrade']?.data['litState']).toBe(1)
})
