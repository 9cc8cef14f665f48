/*
 * Drives the agreement screen with simulated taps in a small test app and reads the outcome from
 * the page. Each test builds its app with `open`, which takes the data of the document title and
 * the starting context. `window.open` is mocked throughout, so that the address of an opened
 * document can be taken from the mock's last call.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { tap } from '../../../test/support/touch.ts'
import type { AppController } from '../../appController.ts'
import { AppConfig } from '../../config.ts'
import { app } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import type { LayoutElement } from '../../core/tilex/layout_types.ts'

beforeEach(() => {
  vi.spyOn(window, 'open').mockReturnValue(null)
  AppConfig['defaultEnglishLocalizationStrings'] = true
})

afterEach(() => {
  vi.restoreAllMocks()
  delete AppConfig['defaultEnglishLocalizationStrings']
  localStorage.clear()
})

const agree: LayoutElement = {
  renderer: 'Button',
  touchHandler: 'EulaButton',
  id: 'agree',
  data: { title: 'Agree', onDisabledClickScroll: 'documents', doNotAnimate: true },
}

/** The agreement screen: a list of documents that scrolls, and the agree button. */
function open(title: DataRecord, context: DataRecord = {}): AppController {
  const controller = createTestApp({
    layouts: {
      EulaScreen: column(0.5, { id: 'documents', content: 'documents', allowscroll: true }, agree),
      documents: column(3, { renderer: 'EulaButton', touchHandler: 'EulaLink', id: 'title', data: title }),
      home: column(1, { renderer: 'Text', data: { text: 'Home' } }),
    },
    // Gives another answer once the agreements are accepted: the timestamp is then set, and `home`
    // takes the place of the agreement screen.
    outerLayout: () => ((app.controller as AppController).EulaAcceptedTimeStamp ? 'home' : 'EulaScreen'),
  })
  // Written after the app is built, which is early enough, as the button reads the three flags at
  // the tap.
  Object.assign(controller.context, context)
  return controller
}

const elementOf = (controller: AppController, id: string) => controller.elementMap[id]!.element!

test('agreeing to all documents leads into the app', async () => {
  const controller = open({}, { agreeTos: true, agreeEula: true, agreePrivacy: true })
  await tap(elementOf(controller, 'agree'))
  expect(document.getElementById('outercontainer')?.textContent).toBe('Home')
})

test('while an agreement is missing the button shows the end of the list', async () => {
  const controller = open({}, { agreeTos: true, agreeEula: true })
  await tap(elementOf(controller, 'agree'))
  const { scrollTop, scrollHeight, clientHeight } = elementOf(controller, 'documents')
  // Rules out a list too short to scroll, for which the next check would pass with 0 on both
  // sides.
  expect(scrollTop).toBeGreaterThan(0)
  expect(scrollTop).toBe(scrollHeight - clientHeight)
})

// `EULA` in capitals has no entry among the renderer's document names, so its second line stays
// empty, though the link still resolves. The terms of service are expected under `en` even when
// the language is `ru`.
test.each([
  [{ policyType: 'tos', askToAgree: true }, 'i agree with theterms of service', 'en/content/docs/terms_of_service/'],
  [{ policyType: 'EULA' }, 'view the', 'ru/content/docs/user_agreement/'],
  [{ policyType: 'priv' }, 'view theprivacy and cookie policy', 'ru/content/docs/privacy_policy/'],
])('the title with %j names its document and opens it', async (data, text, address) => {
  const controller = open(data)
  controller.language = 'ru'
  controller.portalUrl = 'https://portal.local.test/'
  expect(elementOf(controller, 'title').textContent?.replaceAll('label ', '')).toBe(text)
  await tap(elementOf(controller, 'title').querySelector('p')!)
  expect(vi.mocked(window.open).mock.lastCall?.[0]).toBe(`https://portal.local.test/${address}`)
})
