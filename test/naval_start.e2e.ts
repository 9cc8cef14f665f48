/*
 * Follows the naval game from its first start to the login, the logout and the menu. The services
 * are told beforehand which region to report, because agreements and links depend on it. Screens
 * are recognised by the names of their layouts, and between taps on successive screens the tests
 * pause, so that two taps are not taken for one double tap. Drawn buttons are found as canvas
 * elements by their place, so the order in which a screen draws them matters here.
 */
import { expect, test } from 'vitest'
import { services } from './support/app_server.ts'
import { openDrawer, openNavalGame } from './support/naval_game.ts'
import { goBack, openedBy, waitForScreen } from './support/navigation.ts'
import { openApp } from './support/open_app.ts'
import { pauseBetweenTaps } from './support/pause.ts'
import { tapWithThumb } from './support/swipe.ts'

// The last column is the number of agreements to accept, which differs by region: three for "us",
// two for "asia".
test.each([
  ['phone', 'Android', 'us', 'North America', 3],
  ['tablet', 'iOS', 'asia', 'Asia', 2],
] as const)(
  'at the first start on a %s with %s the region %s is found, with its agreements; then others can be chosen',
  async (screen, platform, realm, region, agreements) => {
    await services.send({ fault: { call: 'realm', json: { status: 'ok', country: 'XX', realm } } })
    const page = await openApp({ platform, game: 'zeph', screen })
    // The search is for a part of the file name, so it finds a toggle both before and after it is
    // lit. The indexes below therefore stay the same while the toggles are switched on.
    const toggles = page.locator('#eulacontent img[src*=icon_button1]')
    // Indexes start at 0, so for three agreements this waits for number 2, the last one. The count
    // after it then catches a toggle too many.
    await toggles.nth(agreements - 1).waitFor()
    expect(await toggles.count()).toBe(agreements)
    const agreement = await openedBy(page, () => page.getByText('END USER LICENCE AGREEMENT').tap())
    expect(agreement).toMatch(new RegExp(`/${realm}/portal/en/content/docs/user_agreement/$`))
    for (let index = 0; index < agreements; index++) {
      // Checked before each toggle, the last included: with two of three agreements accepted the
      // button must still be disabled.
      expect(await page.locator('.acceptEulaButtonEnabled').count()).toBe(0)
      await tapWithThumb(toggles.nth(index))
    }
    await page.locator('.acceptEulaButtonEnabled').tap()

    // The region that was found comes first, which shows that it was preselected. Each tap opens
    // the choice the next one is made from, and after "Deutsch" the labels have to be German.
    for (const choice of [region, 'Europe', 'English', 'Deutsch']) {
      await page.getByText(choice).waitFor()
      await pauseBetweenTaps()
      await page.getByText(choice).tap()
    }
    await page.getByText('Region wählen:').waitFor()
    await page.getByText('Europa').waitFor()
  },
)

test('who has agreed to documents before his region was known is asked again for those of the region', async () => {
  // The region stays unknown for the time being, so the app first shows documents that don't
  // depend on it. The reset further down lets the answer come.
  await services.send({ fault: { call: 'realm', delay: 60_000, json: { status: 'ok', country: 'DE', realm: 'eu' } } })
  const page = await openApp({ platform: 'Android', game: 'zeph' })
  const toggle = page.locator('#eulacontent img[src*=icon_button1]').first()
  await toggle.waitFor()
  await tapWithThumb(toggle)
  const ticks = page.locator('#eulacontent img[src*=icon_button1_lit]')
  await ticks.waitFor()
  await services.send({ reset: true })
  // The tick has to vanish by itself once the region is known, since it was given for other
  // documents. The link then leads to those of "eu".
  await ticks.waitFor({ state: 'detached' })
  const agreement = await openedBy(page, () => page.getByText('END USER LICENCE AGREEMENT').tap())
  expect(agreement).toContain('/eu/portal/')
})

test('both ways into the game stay in sight on low and on wide screens, and so does the way out of an error', async () => {
  const page = await openApp({ platform: 'Android', game: 'zeph' })
  // With the agreements marked as accepted just now, the reload leads straight to the login
  // screen.
  await page.evaluate(() => localStorage.setItem('Zeph_EulaAcceptedTimeStamp', String(Date.now())))
  await page.reload()
  await waitForScreen(page, 'loginScreen')
  // The list must hold exactly two canvases, and both must end above the lower edge: in a window
  // 330 high a bottom of 329 passes and 330 does not. Polling gives the layout time to follow a
  // change of size.
  const bothInSight = async (height: number) => {
    await expect
      .poll(() => page.locator('canvas').evaluateAll((all) => all.map((one) => one.getBoundingClientRect().bottom)))
      .toEqual([expect.toSatisfy((bottom) => bottom < height), expect.toSatisfy((bottom) => bottom < height)])
  }
  for (const [width, height] of [
    [360, 330],
    [1024, 768],
  ] as const) {
    await page.setViewportSize({ width, height })
    await bothInSight(height)
  }
  await page.evaluate(() => window.app.controller.ShowError())
  await waitForScreen(page, 'genErrorScreen')
  // The window still has the last size of the loop, 1024 by 768.
  await bothInSight(768)
})

test('a login that comes to nothing ends on the right screen; nothing of a player is left after the logout', async () => {
  const { page, tap } = await openNavalGame('phone')
  await openDrawer(page)
  await tap('LOGIN')
  const loginPage = page.frameLocator('iframe')
  // The order counts. Cancel returns to the login screen, where the next round has to begin; after
  // the failed login the error screen must be left first, as happens below the loop.
  for (const [button, layoutName] of Object.entries({ Cancel: 'loginScreen', 'The login fails': 'loginErrorScreen' })) {
    await waitForScreen(page, 'loginScreen')
    await pauseBetweenTaps()
    await tap('LOG IN')
    await loginPage.getByText(button).tap()
    await page.locator('iframe').waitFor({ state: 'detached' })
    await waitForScreen(page, layoutName)
  }
  await page.locator('canvas').last().tap()
  await waitForScreen(page, 'loginScreen')
  await pauseBetweenTaps()
  await tap('LOG IN')
  await loginPage.getByText('Sign in as SaltyBiscuit').tap()
  await waitForScreen(page, 'homeScreen')

  await openDrawer(page)
  await tap('LOGOUT')
  await waitForScreen(page, 'loginScreen')
  // Everything is gathered into one string, the browser's storage as well as the controller's own
  // fields, so a single search finds a trace of the player at whatever depth it lies.
  const left = await page.evaluate(() => {
    const { context, jvniToken, igp_methods } = window.app.controller
    return JSON.stringify([{ ...localStorage }, context, jvniToken, igp_methods])
  })
  expect(left).not.toMatch(/SaltyBiscuit|61000001|access_token/)
})

test('each row of the menu leads on, and Back closes it', async () => {
  const { page } = await openNavalGame('phone', 'SaltyBiscuit')
  const rows = page.locator('#controlmask canvas')
  // The place of a name in this list is the place of its row in the menu, so a row added or moved
  // there has to be added or moved here too.
  const destinations = [
    'encyclopediaShipList',
    'homeScreen',
    'shopMain',
    'serviceRecordLogIn',
    'newsScreen',
    'player_search',
    'commanderSkillsList',
    'gold_purchase',
    'optionMainScreen',
  ]
  for (const [index, layoutName] of destinations.entries()) {
    await openDrawer(page)
    await rows.nth(index).tap()
    // The old menu must be gone before the next round opens it again, or its rows would be taken
    // for the new ones.
    await rows.first().waitFor({ state: 'detached' })
    await waitForScreen(page, layoutName)
  }
  await openDrawer(page)
  await rows.first().waitFor()
  // The menu lies over the options page. Back may take away the menu alone, so the page beneath
  // must still be the same.
  await goBack(page)
  await rows.first().waitFor({ state: 'detached' })
  await waitForScreen(page, 'optionMainScreen')
})
