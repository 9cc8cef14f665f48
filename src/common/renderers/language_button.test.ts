/*
 * Draws lists of languages, realms, countries and image sizes in a small test app, taps them and
 * looks at what is shown, stored and navigated to. The tests build their app with `open`, which
 * makes two moves through the history so that a choice has a page to go back to. Texts, settings
 * and local storage outlive a single app, so they are filled or cleared around each test. Taps
 * take effect asynchronously, so their results are looked at after waiting.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { column, createTestApp, LAST_TOUCH } from '../../../test/support/testApp.ts'
import { tap } from '../../../test/support/touch.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { AppController } from '../../appController.ts'
import { AppConfig } from '../../config.ts'
import type { DataRecord } from '../../core/data.ts'
import { emit } from '../../core/groups.ts'
import { loadLanguage, locstrings } from '../../core/locstr.ts'

/** A list of choices in the content area, reached from another page. */
function open(renderer: string, touchHandler: string, choices: DataRecord[]): AppController {
  // The index in the id is what `choiceAt` looks up later. The fields of a choice are spread last,
  // so they win over `doNotAnimate`.
  const elements = choices.map((data, index) => ({
    renderer,
    touchHandler,
    id: `choice${index}`,
    data: { doNotAnimate: true, ...data },
  }))
  const controller = createTestApp({
    layouts: {
      app: column(1, { content: 'options', id: 'maincontent' }),
      options: column(0.2, { renderer: 'Text', data: { text: 'Options' } }),
      choices: column(0.2, ...elements),
    },
  })
  // This has to come before the choices are drawn, because the renderer compares each language
  // with the current one while it builds the button.
  controller.language = 'en'
  // Both moves are added to the history, so one step back from the choices shows the page with the
  // text "Options".
  controller.transition('maincontent', 'options', null, true)
  controller.transition('maincontent', 'choices', null, true)
  return controller
}

const choiceAt = (controller: AppController, index: number) => controller.elementMap[`choice${index}`]!.element!

beforeEach(() => {
  // German is called "German" in one table and "Deutsch" in the other, so a title shows which
  // table it was taken from.
  locstrings.locstr = {
    en: { '::button_label_english': 'English', '::button_label_german': 'German', '::Label_Country_US': 'America' },
    de: { '::button_label_english': 'Englisch', '::button_label_german': 'Deutsch' },
  }
})

afterEach(() => {
  delete locstrings.locstr
  delete locstrings.files
  // The settings object is shared by all tests here, so a key left behind would change how the
  // next app behaves.
  for (const key of ['providerDetails', 'languageStorageName', 'imageResolutionStorageName', 'defaultImageSize']) {
    delete AppConfig[key]
  }
  localStorage.clear()
})

test('each language has its own name; the current one is marked; countries have theirs', () => {
  const controller = open('LanguageButton', 'LanguageButton', [
    { languageCode: 'en', styleClass: 'plain', litClass: 'chosen', showFlag: true },
    { languageCode: 'de', styleClass: 'plain', litClass: 'chosen', showFlag: true },
    { isCountry: true, countryCode: 'US', styleClass: 'plain', litClass: 'chosen' },
  ])
  // The title is appended after the flag, so it is the last child with a flag and without one.
  const titles = () => [0, 1, 2].map((index) => choiceAt(controller, index).lastElementChild as HTMLElement)
  expect(titles().map(({ textContent, className }) => [textContent, className])).toEqual([
    ['English', 'chosen'],
    ['Deutsch', 'plain'],
    ['America', 'plain'],
  ])
  // Drawing again must not add a second flag or title: two children remain with a flag, one
  // without.
  controller.DoReRender()
  expect([0, 1, 2].map((index) => choiceAt(controller, index).childElementCount)).toEqual([2, 2, 1])
  const [title] = titles()
  expect(title!.getBoundingClientRect().right).toBeLessThanOrEqual(360)
})

test('a language is kept, and the app goes one step back or to the page that is named', async () => {
  AppConfig['languageStorageName'] = 'language'
  const controller = open('LanguageButton', 'LanguageButton', [
    { languageCode: 'de' },
    { languageCode: 'en', target: 'maincontent', targetLayout: '@curr' },
  ])
  // The second choice names a layout and asks for no history entry, so after it the current entry
  // is still equal to this one. The first choice names no layout and therefore leads back.
  const entry = controller.curNavEntry
  await tap(choiceAt(controller, 1))
  expect([controller.language, controller.curNavEntry]).toEqual(['en', entry])
  await tap(choiceAt(controller, 0))
  expect(localStorage.getItem('language')).toBe('de')
  expect(document.body.textContent).toBe('Options')
})

// `steps` counts the steps back that the handler makes itself. After the user has gone back the
// entry differs and the handler stops, so 0; after a mere refresh it goes back, so 1. Both ways
// end on the same page.
test.each<[what: string, act: (controller: AppController) => void, steps: number]>([
  ['goes back', (controller) => controller.handleBackButton(), 0],
  ['comes back to the app', (controller) => controller.refreshFromNavHistory(), 1],
])('whoever %s while the texts of a language load goes back once', async (_what, act, steps) => {
  const controller = open('LanguageButton', 'LanguageButton', [{ languageCode: 'de' }])
  // Holds the promise's resolver outside of it, so that the test decides when the texts arrive.
  let letGo = () => {}
  const loading = new Promise<void>((resolve) => {
    letGo = resolve
  })
  locstrings.files = { de: () => loading.then(() => ({ texts: {} })) }
  await tap(choiceAt(controller, 0))
  act(controller)
  // The spy starts after `act`, so the user's own step back is not counted.
  const handleBackButton = vi.spyOn(controller, 'handleBackButton')
  letGo()
  await loadLanguage('de')
  expect([handleBackButton.mock.calls.length, document.body.textContent]).toEqual([steps, 'Options'])
})

test('the chosen image size is lit, at first the default one', async () => {
  // Nothing is stored under "size" yet, so the default decides which button is lit.
  Object.assign(AppConfig, { imageResolutionStorageName: 'size', defaultImageSize: 'small' })
  const data = { haslit: true, litClass: 'chosen' }
  const controller = open('ImageSizeButton', 'ImageSizeButton', [
    { ...data, title: 'Small', imageSize: 'small' },
    { ...data, title: 'Large', imageSize: 'large' },
  ])
  // Choosing a size stays on the page: both buttons change their look there and the entry remains
  // equal.
  const entry = controller.curNavEntry
  const lit = () => [0, 1].map((index) => choiceAt(controller, index).classList.contains('chosen'))
  expect(lit()).toEqual([true, false])
  await tap(choiceAt(controller, 1))
  expect(lit()).toEqual([false, true])
  expect([localStorage.getItem('size'), controller.curNavEntry]).toEqual(['large', entry])
})

test('a double tap that opens a list of choices chooses nothing there', async () => {
  Object.assign(AppConfig, { languageStorageName: 'language', imageResolutionStorageName: 'size' })
  for (const name of ['LanguageButton', 'ImageSizeButton', 'RealmButton']) {
    // One record carries a language, a size and a realm, so it suits each of the three touch
    // handlers.
    const controller = open('LanguageButton', name, [{ languageCode: 'de', imageSize: 'large', realm: 'eu' }])
    sendTap(choiceAt(controller, 0), { x: LAST_TOUCH })
  }
  // Gives a choice that was accepted by mistake the time to be stored before the storage is looked
  // at.
  await loadLanguage('de')
  expect({ ...localStorage }).toEqual({})
})

test('a new realm leads home once the web API client has followed; a refused one changes nothing', async () => {
  // "eu" is the one realm listed, so "atlantis" is refused.
  AppConfig['providerDetails'] = { '': { realms: { eu: { label: '::Europe' } } } }
  const controller = open('LanguageButton', 'RealmButton', [
    { isRealm: true, realm: 'eu' },
    { isRealm: true, realm: 'atlantis' },
  ])
  // Replaced by an empty function, so the calls are counted while the page with the choices stays.
  const goHome = vi.spyOn(controller, 'goHome').mockImplementation(() => {})
  const reset = () => emit('papi', { type: 'papireset' })

  await tap(choiceAt(controller, 1))
  // A refused realm must leave nothing waiting for this event, otherwise the reset would lead
  // home.
  reset()
  expect(goHome).not.toHaveBeenCalled()
  await tap(choiceAt(controller, 0))
  expect(localStorage.getItem('realmName')).toBe('eu')
  expect(goHome).not.toHaveBeenCalled()
  // The second reset shows that the choice reacts to the first one alone.
  reset()
  reset()
  expect(goHome).toHaveBeenCalledTimes(1)
})
