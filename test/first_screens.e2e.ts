/*
 * Covers the way from a first start to the login screen and on: the agreements, a guest's tour,
 * the logout and an expired login. Nearly every test starts a fresh app and passes the agreements
 * through acceptAgreements, which ends at the guest login. From there the tests go by what a user
 * sees, such as lit buttons in the bottom bar and translated texts. Two of them also reach into
 * window.app, to search the context and to drop kept answers.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { services } from './support/app_server.ts'
import { openedBy, goBack as pressBackButton, waitForScreen } from './support/navigation.ts'
import { openApp } from './support/open_app.ts'
import { swipe, tapWithThumb } from './support/swipe.ts'

const toggles = (page: Page) => page.locator('#eulacontent img[src*=gen_radiobutton]')

async function acceptAgreements(page: Page): Promise<void> {
  // A trial tap waits until the third toggle can be tapped but doesn't tap it, so all three are in
  // place before the real taps begin.
  await toggles(page).nth(2).tap({ trial: true })
  for (const index of [0, 1, 2]) await tapWithThumb(toggles(page).nth(index))
  await page.locator('.acceptEulaButtonEnabled').tap()
  await page.locator('#guestlogin').waitFor()
}

/** Devices without a back button of their own have one on the page. */
const goBack = (page: Page, platform: 'Android' | 'iOS') =>
  platform === 'iOS' ? page.locator('#navbar canvas').tap() : pressBackButton(page)

const litButton = (page: Page, name: string) => page.locator(`img[src*=bottombar_${name}_lit1]`)

test('all agreements and all ways into the game are in sight on a phone that is held sideways', async () => {
  const page = await openApp({ platform: 'Android' })
  await page.setViewportSize({ width: 640, height: 360 })
  // Gives the lower edge of the last match in pixels from the top of the window: y 300 and height
  // 40 make 340, which is in sight when the window is 360 high.
  const endOf = async (selector: string) => {
    const { y, height } = (await page.locator(selector).last().boundingBox())!
    return y + height
  }
  // Polled, because the layout may need a moment to follow the new window size.
  await expect.poll(() => endOf('#eulacontent img[src*=gen_radiobutton]')).toBeLessThan(360)
  await acceptAgreements(page)
  expect(await endOf('#guestlogin')).toBeLessThan(360)
})

test('a finger drawn aside does not leave the app for the page before it', async () => {
  const page = await openApp({ platform: 'Android' })
  await toggles(page).nth(2).waitFor()
  const address = page.url()
  await swipe(page.locator('#outercontainer'), 300)
  // That nothing happens can't be waited for, so a fixed time is given in which the app could have
  // left the page.
  await page.waitForTimeout(800)
  expect(page.url()).toBe(address)
})

test('at the first start the agreements come before anything else', async () => {
  const page = await openApp({ platform: 'Android' })
  expect(await openedBy(page, () => page.getByText('TERMS OF SERVICE').tap())).toMatch(
    /\/en\/content\/docs\/terms_of_service\/$/,
  )
  expect(await openedBy(page, () => page.getByText('PRIVACY AND COOKIE POLICY').tap())).toMatch(/\/privacy_policy\/$/)

  for (const index of [0, 1]) await toggles(page).nth(index).tap()
  // With two of the three toggles on, the tap on the button must have no effect and the button
  // stays disabled.
  await page.getByText('Agree', { exact: true }).tap()
  expect(await page.locator('.acceptEulaButtonDisabled').count()).toBe(1)
  await toggles(page).nth(2).tap()
  await page.locator('.acceptEulaButtonEnabled').tap()
  await page.locator('#guestlogin').waitFor()

  // The consent has to outlast a reload: the login screen comes up without the agreements.
  await page.reload()
  await page.locator('#guestlogin').waitFor()
})

test.each([
  ['phone', 'Android'],
  ['tablet', 'iOS'],
] as const)('a guest looks around on a %s with %s', async (screen, platform) => {
  const page = await openApp({ screen, platform })
  await acceptAgreements(page)
  await page.locator('#guestlogin').tap()
  await page.getByText('Not Logged In').waitFor()
  await litButton(page, 'home').waitFor()

  await page.getByText('Awards Guide').tap()
  await page.locator('[id*=_achievement_]').first().tap()
  await page.getByText('Close').tap()
  await goBack(page, platform)
  await litButton(page, 'home').waitFor()

  await page.locator('img[src*=bottombar_options]').tap()
  await litButton(page, 'options').waitFor()
  expect(await openedBy(page, () => page.getByText('Forums').tap())).toMatch(/\/forum$/)
  await page.getByText('About').tap()
  await page.getByText('VERSION NUMBER').waitFor()
  // The page opened from the options still counts as theirs, so the same button stays lit.
  await litButton(page, 'options').waitFor()
  await goBack(page, platform)

  await page.getByText('Change Language').tap()
  await page.getByText('Русский').tap()
  // The new language shows at once, without a restart, so from here on the texts to look for are
  // Russian ones.
  await page.getByText('НАСТРОЙКИ').waitFor()
  await goBack(page, platform)
  await litButton(page, 'home').waitFor()

  await page.getByText('Вход не выполнен').tap()
  await page.locator('#guestlogin').waitFor()
  // The language can be changed before signing in too; the tap on the login line has led back to
  // the login screen.
  await page.locator('#changeLanguage').tap()
  await page.getByText('Español').tap()
  await page.getByText('CONTINUAR COMO INVITADO').waitFor()
})

test('nothing of a player is left after the logout, nor on the way back', async () => {
  const page = await openApp({ platform: 'iOS' })
  await acceptAgreements(page)
  await page.locator('#loginbutton_xbox').tap()
  await page.frameLocator('iframe').getByText('Sign in as').tap()
  await page.getByText('IronKettle').waitFor()
  await page.locator('img[src*=bottombar_options]').tap()
  await page.getByText('Log Out').tap()
  await page.locator('#guestlogin').waitFor()
  // Puts the local storage and the app's context into one string, so that a trace is found however
  // deep it lies.
  const left = () => page.evaluate(() => JSON.stringify([{ ...localStorage }, window.app.controller.context]))
  expect(await left()).not.toMatch(/IronKettle|52000001|access_token/)

  await page.locator('#guestlogin').tap()
  await litButton(page, 'home').waitFor()
  // Each step back could open a screen from before the logout and load the player's data again, so
  // the search is repeated after every step.
  for (let step = 0; step < 3; step++) {
    await pressBackButton(page)
    expect(await left()).not.toContain('52000001')
  }

  // After a reload the app has only what was stored, and that must not sign the player in again.
  await page.reload()
  await page.locator('#guestlogin').waitFor()
})

test('a player whose login expires meanwhile comes back to the login screen', async () => {
  const page = await openApp({ platform: 'Android' })
  await acceptAgreements(page)
  await page.locator('#loginbutton_xbox').tap()
  await page.frameLocator('iframe').getByText('Sign in as').tap()
  await page.getByText('IronKettle').waitFor()
  await page.locator('img[src*=bottombar_options]').tap()
  await litButton(page, 'options').waitFor()

  // Sent only once the player is in and has left the home screen, so that the single refusal meets
  // the request made on returning there.
  await services.send({ fault: { call: 'clans/accountinfo', error: 'INVALID_ACCESS_TOKEN', times: 1 } })
  // The home screen's answers are kept for a moment.
  await page.evaluate(() => window.app.controller.getPapi()?.flush())
  await page.locator('img[src*=bottombar_home]').tap()
  // The refusal leads to a screen of its own first, and the way back from it goes to the login and
  // not to the player's pages.
  await waitForScreen(page, 'loginErrorScreen')
  await pressBackButton(page)
  await page.locator('#guestlogin').waitFor()
})
