/*
 * Drives the real controller through its start, back button, upgrade check, agreements, retries
 * and settings, on a small set of test layouts. Each test stubs the device first, because the
 * controller reads platform and version while it starts, then calls the controller's methods and
 * looks at the page that `shown` reports. Storage, global stubs and configuration are shared
 * between the tests, so the hooks set them up before each one and put them back afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../test/support/config.ts'
import { column, createTestApp } from '../test/support/testApp.ts'
import type { AppController } from './appController.ts'
import { AppConfig } from './config.ts'
import { app } from './core/app.ts'
import type { DataRecord } from './core/data.ts'
import type { LayoutTable } from './core/tilex/layout_types.ts'
import type { InAppWindow } from './platform/in_app_browser.ts'

/**
 * Just enough pages for the transitions under test. `app` is the frame with the 'maincontent' tile
 * that `shown` looks into; the error screens have no such tile, so on them `shown` falls back to
 * the outer frame.
 */
const layouts: LayoutTable = {
  app: column(1, { id: 'maincontent', content: 'homeScreen' }),
  ...Object.fromEntries(
    ['homeScreen', 'list', 'EulaScreen', 'mustUpgradeErrorScreen', 'networkInitFailureErrorScreen', 'genErrorScreen']
      .concat('playStoreErrorScreen')
      .map((name) => [name, column(1, { renderer: 'Text' })]),
  ),
  genericLoadingScreen: { default: { ...column(1, { renderer: 'Text' }).default!, keepOnRefresh: true } },
}

/**
 * The order matters: a forced upgrade hides a network error, and both come before the agreements.
 * It is asked when the controller picks its outer frame, so a test changes the frame by setting
 * these members and going home.
 */
function outerLayout(): string {
  const { bForceUpgrade, EulaAcceptedTimeStamp, bNetworkInitializationError } = app.controller as AppController
  if (bForceUpgrade) return 'mustUpgradeErrorScreen'
  if (bNetworkInitializationError) return 'networkInitFailureErrorScreen'
  return EulaAcceptedTimeStamp ? 'app' : 'EulaScreen'
}

/**
 * One mock serves all tests as the device's exit function, which is why its calls are cleared
 * after each.
 */
const exitApp = vi.fn()

function start(platform = 'iOS', version = '17'): AppController {
  vi.stubGlobal('device', { platform, version, exitApp })
  return createTestApp({ layouts, outerLayout })
}

/** The app of somebody who has accepted the agreements. */
function startHome(platform?: string): AppController {
  const controller = start(platform)
  // The version file tests count on this value: agreements as of 6000 are newer and must be
  // accepted again, those as of 5000 are not.
  controller.EulaAcceptedTimeStamp = 5000
  controller.goHome()
  return controller
}

/**
 * The page inside the frame if there is one, else the screen that fills the whole app.
 */
const shown = () => {
  const { controller } = app
  return (controller.GetContainer('maincontent') ?? controller.app)?.container?.layoutName
}

beforeEach(() => {
  localStorage.clear()
  // The first three are names of storage items; tests read and write localStorage under 'eula' and
  // 'language' directly.
  Object.assign(AppConfig, {
    eulaTimeStampStorageName: 'eula',
    languageStorageName: 'language',
    playStoreErrorStorageName: 'store',
    portalUrl: 'https://portal.test',
  })
})

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  exitApp.mockClear()
  localStorage.clear()
  restoreConfig()
})

// The rows lie on both sides of the border at 600 px. In the last one the screen is held sideways,
// and its shorter side of 360 px counts, so it is still a phone. From iOS 7 on the controller
// assumes no back button, which lets the layouts with navigation match.
test.each([
  ['Android', '14', 600, 960, ['tablet_noNav'], 17],
  ['iOS', '7', 600, 960, ['tablet_noNav', 'tablet_withNav'], 17],
  ['Android', '14', 599, 960, ['phone'], 11],
  ['iOS', '7.1', 599, 960, ['phone', 'phone_withNav'], 11],
  ['iOS', '6', 599, 960, ['phone'], 11],
  ['Android', '14', 800, 360, ['phone'], 11],
])('%s %s on a screen of %i x %i px', (platform, version, width, height, layoutSet, baseFontPx) => {
  vi.stubGlobal('innerWidth', width)
  vi.stubGlobal('screen', { width, height })
  // A ratio of 3 gives Math.ceil(22 / 3) = 8 as the smallest font.
  vi.stubGlobal('devicePixelRatio', 3)
  const controller = start(platform, version)
  expect(controller.layoutSet).toEqual(['default', ...layoutSet])
  expect([controller.baseFontPx, controller.minFontPx, controller.orientation]).toEqual([baseFontPx, 8, 'portrait'])
  expect(document.body.style.fontSize).toBe(`${baseFontPx}px`)
})

// On iOS ShouldCloseApp is false whatever the screen, so the same state gives different results in
// the first and last rows. In the second row Object.assign returns the controller, so goHome runs
// with the flag already set.
test.each<[platform: string, isEnd: boolean, state: string, prepare: (controller: AppController) => void]>([
  ['Android', true, 'before the agreements', () => {}],
  ['Android', true, 'before an upgrade', (controller) => Object.assign(controller, { bForceUpgrade: true }).goHome()],
  ['Android', false, 'on an error screen', (controller) => controller.ShowError()],
  ['iOS', false, 'before the agreements', () => {}],
])('on %s the back button ends the app: %s, %s', (platform, isEnd, _, prepare) => {
  const controller = start(platform)
  prepare(controller)
  expect(controller.ShouldCloseApp()).toBe(isEnd)
})

test('the app ends behind a loading animation, however often the back button is pressed', () => {
  vi.useFakeTimers()
  const controller = startHome('Android')
  controller.handleBackButton()
  // The first press has set prohibitBackButton, so this one does nothing; otherwise there would be
  // a second animation and a second timer.
  controller.handleBackButton()
  expect(document.getElementById('outercontainer')?.innerHTML).toMatch(/^<div class="loading"[^>]*><\/div>$/)
  vi.advanceTimersByTime(499)
  expect(exitApp).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(exitApp).toHaveBeenCalledOnce()
})

const release = { storeid: 'id', latest: '1.3', oldestsupported: '1.2' }

// '1.3' may run although '2' is the oldest supported, because it already is the latest. Versions
// may come as numbers, an exception for the exact version outweighs the comparison in both
// directions, and without an oldest supported version nothing is forced.
test.each<[string, DataRecord, boolean]>([
  ['1.3', { ...release, oldestsupported: '2' }, true],
  ['1.1.5', release, false],
  ['1.1.5', { latest: 1.3, oldestsupported: 1.2 }, false],
  ['1.2', { ...release, latest: '1.2.0' }, true],
  ['1.2.5', release, true],
  ['1.1.5', { ...release, exceptions: { '1.1.5': 'skipupdate' } }, true],
  ['1.2.5', { ...release, exceptions: { '1.2.5': 'mustupdate' } }, false],
  ['1.1.5', { storeid: 'id', latest: '1.3' }, true],
  ['1.1.5', {}, true],
])('version %s may run after a version file with %j: %s', (version, iOS, mayRun) => {
  const controller = startHome()
  controller.version = version
  expect(controller.SetStateForAppUpgrade({ updateDB: { iOS } })).toBe(mayRun)
  controller.goHome()
  expect(shown()).toBe(mayRun ? 'homeScreen' : 'mustUpgradeErrorScreen')
})

// In the last row there is no release for the platform, so the check returns before it touches the
// agreements or the portal, and the newer values in the file have no effect.
test.each([
  [{ latestEulaTimestamp: 6000, portalUrl: 'https://new.test' }, null, 'https://new.test'],
  [{ latestEulaTimestamp: 5000 }, 5000, 'https://portal.test'],
  [{ latestEulaTimestamp: 6000, portalUrl: 'https://new.test', updateDB: null }, 5000, 'https://portal.test'],
])('after the version file %j the agreements stand as of %s, on %s', (file, accepted, portalUrl) => {
  const controller = startHome()
  expect(controller.SetStateForAppUpgrade({ updateDB: { iOS: { latest: '0.2.1' } }, ...file })).toBe(true)
  expect([controller.EulaAcceptedTimeStamp, controller.portalUrl]).toEqual([accepted, portalUrl])
})

test('a store may number its apps', () => {
  const controller = startHome()
  controller.SetStateForAppUpgrade({ updateDB: { iOS: { ...release, storeid: 100200300 } } })
  expect(controller.storeUpgradeId).toBe('100200300')
})

test('the agreements are accepted all together, and then lead into the app', () => {
  const controller = start('Android')
  controller.UpdateContext({ agreeTos: true, agreeEula: true })
  controller.AcceptEula()
  // Two of three agreements are not enough: the page stays, and nothing is stored.
  expect([shown(), localStorage.length]).toEqual(['EulaScreen', 0])
  controller.UpdateContext({ agreePrivacy: true })
  // The phone's clock is behind.
  const latestEulaTimestamp = Date.now() + 60_000
  controller.metaJson = { latestEulaTimestamp }
  controller.AcceptEula()
  // The file's time lies a minute ahead and wins over Date.now(); with the clock's own time, the
  // next check of the file would drop the acceptance again.
  expect([shown(), localStorage.getItem('eula')]).toEqual(['homeScreen', String(latestEulaTimestamp)])
})

test('a start that has found no network is tried again by the back button, until one succeeds', () => {
  const controller = startHome()
  controller.UpdateContext({ loggedInId: null })
  controller.NetworkInitFailed()
  controller.goHome()
  const tries: (() => void)[] = []
  const open = (name: string) => controller.transition('maincontent', name, {}, true)
  // Keeps each try's callback instead of running it, so the test decides when a try ends and can
  // count how many have begun.
  vi.spyOn(controller.applet, 'appCheckVersionAndStartForData').mockImplementation((done) => tries.push(done!))

  controller.handleBackButton()
  // Ignored while the first try runs, as the count of 1 below confirms.
  controller.handleBackButton()
  expect(shown()).toBe('genericLoadingScreen')
  controller.NetworkInitFailed()
  // The failure was noted before this callback, so retryStart now treats it as a failed start,
  // with nothing behind the error.
  tries[0]!()
  expect([shown(), tries.length]).toEqual(['networkInitFailureErrorScreen', 1])

  controller.handleBackButton()
  // After a failed start the loading page gets a history entry of its own, so a refresh from the
  // history shows it again.
  controller.refreshFromNavHistory()
  expect(shown()).toBe('genericLoadingScreen')
  // Only now the player is known.
  controller.UpdateContext({ loggedInId: '7' })
  // Success after a failed start clears the history first; an entry from before would bring back
  // the context in which loggedInId was null.
  tries[1]!()
  expect([shown(), controller.context['loggedInId']]).toEqual(['homeScreen', '7'])
  open('list')
  controller.handleBackButton()
  expect(shown()).toBe('homeScreen')

  // A change of language fails once, and the player goes on.
  controller.ShowError()
  controller.NetworkInitFailed()
  controller.transition('content', 'app')
  open('list')
  open('homeScreen')
  controller.handleBackButton()
  // The app already stood when this failure came, so the history is kept, and the step back leads
  // from homeScreen to list.
  tries[2]!()
  expect(shown()).toBe('list')
})

test('a warning about the store comes once, over the first page that is not hidden by a login', () => {
  const controller = startHome()
  const root = controller.app
  // Without a root the warning can't be shown, so it waits for the next transition event.
  controller.app = null
  controller.ShowPlayStoreError()
  controller.ShowError()
  controller.app = root
  // An open login window hides the page, so the waiting call only registers itself again.
  controller.logonWindow = {} as InAppWindow
  controller.goHome()
  expect(shown()).toBe('homeScreen')
  controller.logonWindow = undefined
  controller.goHome()
  expect(shown()).toBe('playStoreErrorScreen')
  controller.goHome()
  // The stored mark makes this second call return at once.
  controller.ShowPlayStoreError()
  expect(shown()).toBe('homeScreen')
})

// A stored choice comes first, then the configured default, then the phone's language without its
// region: 'de-DE' becomes 'de'. 'nl' is not among the supported ones, so the language stays empty.
test.each([
  ['fr', 'en', 'de-DE', 'fr'],
  [null, 'en', 'de-DE', 'en'],
  [null, undefined, 'de-DE', 'de'],
  [null, undefined, 'nl', ''],
])('of the chosen language %s, the default %s and the phone\'s %s the app takes "%s"', (...languages) => {
  const [chosen, defaultLanguage, phone, expected] = languages
  if (chosen) localStorage.setItem('language', chosen)
  Object.assign(AppConfig, { defaultLanguage, supportedLanguages: ['en', 'de'] })
  const tell = (value: string) => (success: (name: { value: string }) => void) => success({ value })
  const globalization = { getPreferredLanguage: tell(phone), getLocaleName: tell('de_DE') }
  const controller = start()
  vi.stubGlobal('navigator', { globalization })
  const done = vi.fn()
  controller.GetLanguagePref(done)
  // The callback must come once on either path: at once when a language is known, else after the
  // phone has told both its language and its locale.
  expect([controller.language, done.mock.calls.length]).toEqual([expected, 1])
})

test('only hosts listed for development may bring a certificate of their own', () => {
  const allowHost = vi.fn((_host: string, done: () => void) => done())
  vi.stubGlobal('jvselfsignedcert', { allowHost })
  AppConfig.selfSignedHosts = ['dev.test']
  const controller = start()
  const done = vi.fn()
  // The last host only begins with the listed name; whole host names are compared, so it doesn't
  // count. Hosts that aren't listed go straight to the callback, which is why `done` still runs
  // three times.
  for (const host of ['https://api.test/root', 'https://dev.test/root', 'https://dev.test.evil.test']) {
    controller.allowHost(host, done)
  }
  expect(allowHost.mock.calls.map(([host]) => host)).toEqual(['https://dev.test/root'])
  expect(done).toHaveBeenCalledTimes(3)
})
