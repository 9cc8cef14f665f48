/*
 * Starts the built app in a real Chromium and checks what comes of it: the first screen, the files
 * that are loaded and their size, and the way out when the version file or a game's data fail. The
 * tests share one set of local services, so a fault is sent before the load that is to meet it,
 * and the reset after each test takes it back. What the app has reached is mostly read inside the
 * page, from window.app, once its controller has an app.
 */
import { gzipSync } from 'node:zlib'
import { expect, test } from 'vitest'
import type { Command } from '../services/control.ts'
import type { Fault } from '../services/faults.ts'
import { appAddress, services } from './support/app_server.ts'
import { goBack, shownScreen, waitForScreen } from './support/navigation.ts'
import { openApp, openLoginScreen } from './support/open_app.ts'

test('the start page shows the first screen of the configured applet', async () => {
  const page = await openApp()
  await waitForScreen(page, 'EulaScreen')
  expect(await page.locator('#outercontainer').innerText()).not.toBe('')
})

test('plug-ins keep their declared names in the built app', async () => {
  const page = await openApp()
  await page.waitForFunction(() => window.app.controller?.app)
  const names = await page.evaluate(() => {
    const { controller } = window.app
    // These names are class names at run time, so a build that shortens them fails here. A plug-in
    // that isn't found gives undefined and fails as well.
    return [
      controller.getRenderer('Text'),
      controller.getTouchHandler('Button'),
      controller.getDataResolver('Config'),
    ].map((plugin) => plugin?.constructor.name)
  })
  expect(names).toEqual(['Text_Renderer', 'Button_TouchHandler', 'Config_Resolver'])
})

test.each([
  ['vrkx', 'zeph'],
  ['zeph', 'vrkx'],
] as const)('the game %s starts with 205 kB of texts at most, and nothing of %s', async (game, other) => {
  const page = await openApp({ platform: 'Android', game })
  await page.waitForFunction(() => window.app.controller?.app)
  const loaded = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name))
  // The name has to be a whole word of the address: "zeph" is found in "zeph-1a.js", not in
  // "zephyr.js". The query is cut off first, since it may name a game that the file doesn't belong
  // to.
  const files = (name: string) => loaded.filter((address) => new RegExp(`\\b${name}\\b`).test(address.split('?')[0]!))
  // The module, the style sheet, the composites with their palette, a picture.
  expect(files(game).length).toBeGreaterThanOrEqual(5)
  expect(files(other)).toEqual([])

  const texts = loaded.filter((address) => !/\/(services|preview)\/|\.(png|woff2)$/.test(address))
  // The files are fetched again and packed here, so the sum doesn't depend on how the server has
  // sent them.
  const packed = texts.map(async (address) => gzipSync(await (await fetch(address)).arrayBuffer()).length)
  // Without a start value an empty list throws, so a page that has loaded nothing can't pass as 0
  // bytes.
  const size = (await Promise.all(packed)).reduce((sum, length) => sum + length)
  expect(size).toBeLessThan(205_000)
})

test.each<[fault: Fault, platform: 'Android' | 'iOS']>([
  [{ call: 'version', status: 503 }, 'Android'],
  [{ call: 'encyclopedia/info', error: 'DATA_ERROR' }, 'iOS'],
])('the naval game begins with its message when %j, and tries again when asked on %s', async (fault, platform) => {
  await services.send({ fault })
  const page = await openApp({ platform, game: 'zeph' })
  await waitForScreen(page, 'networkInitFailureErrorScreen')
  // One command ends the fault and changes the version file. The upgrade screen can then only come
  // from a second request, not from an answer kept from the first.
  await services.send({ reset: true, versionFile: 'forced upgrade' })
  if (platform === 'Android') await goBack(page)
  // These phones have no back button.
  else await page.locator('canvas').last().tap()
  await waitForScreen(page, 'mustUpgradeErrorScreen')
})

test('the phone hears of a start that fails before there are error reports', async () => {
  // openApp collects uncaught errors, and any that are left fail the test at its end. Its listener
  // therefore has to go before the reload that breaks the start.
  const page = await openApp()
  // The browser tells of the failure too.
  page.context().removeAllListeners('weberror')
  // An init script works from the next load on, ahead of the page's own scripts. The title keeps
  // the message where the test can read it.
  await page.addInitScript(() => {
    const logError = (message: string) => (document.title = message)
    const cordova = { plugins: { firebase: { crashlytics: { logError } } } }
    Object.assign(window, { cordova, AppVersion: { version: '0.2.1' } })
  })
  await page.route('**/assets/vrkx-*.js', (route) => route.abort())
  await page.reload()
  await page.waitForFunction(() => document.title.startsWith('ERROR: '))
})

test('what the page asks for early is not loaded a second time', async () => {
  const page = await openApp()
  await page.waitForFunction(() => window.app.controller?.app)
  const [early, loaded] = await page.evaluate(() => {
    // The ending matches both "preload" and "modulepreload".
    const links = [...document.querySelectorAll<HTMLLinkElement>('head [rel$=preload]')]
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    // The browser counts 300 bytes for an answer that nothing has changed.
    const loaded = files.filter(({ transferSize }) => transferSize > 300)
    return [links.map(({ href }) => href), loaded.map(({ name }) => name)] as const
  })
  expect(early.length).toBeGreaterThan(5)
  // Duplicates stay in the sorted lists: a, a, b against a, b fails, and so does an early file
  // that was never transferred.
  expect(loaded.filter((file) => early.includes(file)).sort()).toEqual([...early].sort())
})

test('in a page that came by "https:" the app loads what is named by "http:"', async () => {
  const page = await openApp()
  await page.route('https://localhost/**', async (route) => {
    const { pathname, search } = new URL(route.request().url())
    await route.fulfill({ response: await route.fetch({ url: new URL(pathname + search, appAddress).href }) })
  })
  await page.goto('https://localhost/')
  await page.waitForFunction(() => window.app.controller?.app)
  // The wait has to begin before the fetch, or the request could pass unseen.
  const [asked] = await Promise.all([
    page.waitForRequest(/news\.test/),
    // No picture: a desktop's browser asks for these by "https:" of its own accord, a phone's doesn't.
    page.evaluate(() => fetch('http://news.test/').catch(() => {})),
  ])
  expect(asked.url()).toBe('https://news.test/')
  // The app may still be asking for files.
  await page.unrouteAll({ behavior: 'ignoreErrors' })
})

const forcedUpgrade = JSON.stringify({ updateDB: { Android: { latest: '1.0', oldestsupported: '1.0' } } })

test.each<[what: string, command: Command, firstScreen: string]>([
  ['asks for a newer version', { versionFile: 'forced upgrade' }, 'mustUpgradeErrorScreen'],
  ['excepts this version', { versionFile: 'forced upgrade, this version excepted' }, 'loginScreen'],
  ['is not declared as JSON', { fault: { call: 'version', text: forcedUpgrade } }, 'mustUpgradeErrorScreen'],
  ['names new agreements', { versionFile: 'new agreements' }, 'EulaScreen'],
  ['is missing', { fault: { call: 'version', status: 404 } }, 'loginScreen'],
  ['is no JSON', { fault: { call: 'version', text: '<html>Welcome to the hotel network</html>' } }, 'loginScreen'],
  ['never comes', { fault: { call: 'version', noAnswer: true } }, 'loginScreen'],
])('when the version file %s', async (_, command, firstScreen) => {
  // The login screen has to be reached with the ordinary version file first, so the command
  // follows and only the reload meets it.
  const page = await openLoginScreen()
  await services.send(command)
  await page.reload()
  await page.waitForFunction(() => window.app.controller?.app)
  // Read once, not polled: a right screen that comes only after a wrong one must not pass.
  expect(await shownScreen(page)).toBe(firstScreen)
})
