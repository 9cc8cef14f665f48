/*
 * Signs players in through the login page that a provider opens in an iframe, and checks where the
 * app stands afterwards. openLoginPage taps a provider's button and hands back that frame, in
 * which the button tapped next decides how the login ends. Success shows in the player's texts on
 * the page, and a stored login in the same texts after a reload. The last test also sets faults on
 * the shared services, and must reset them before the steps that need a proper answer.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { services } from './support/app_server.ts'
import { resume, waitForScreen } from './support/navigation.ts'
import { openLoginScreen } from './support/open_app.ts'
import { pauseBetweenTaps } from './support/pause.ts'
import { meanwhile } from './support/rest.ts'
import { tapAt } from './support/swipe.ts'

async function openLoginPage(page: Page, provider: 'xbox' | 'psn') {
  // frameLocator only describes the frame and does not wait for it. The waiting is done by the tap
  // or waitFor that the caller puts on it.
  await page.locator(`#loginbutton_${provider}`).tap()
  return page.frameLocator('iframe')
}

const players = {
  xbox: { button: 'Sign in as IronKettle', home: ['[BOIL] IronKettle', '2 days', '12,650', '4,815,300', '23,750'] },
  psn: { button: 'Sign in as NightFerry', home: ['NightFerry', '3,150', '96,400', '1,180'] },
}

// Four runs instead of eight: each provider meets both screens and both platforms once.
test.each([
  ['xbox', 'phone', 'Android'],
  ['xbox', 'tablet', 'iOS'],
  ['psn', 'tablet', 'Android'],
  ['psn', 'phone', 'iOS'],
] as const)('a player of %s signs in on a %s with %s and stays signed in', async (provider, screen, platform) => {
  const { button, home } = players[provider]
  const page = await openLoginScreen({ screen, platform })
  const loginPage = await openLoginPage(page, provider)
  await loginPage.getByText(button).tap()
  for (const text of home) await page.getByText(text, { exact: true }).waitFor()
  expect(await page.locator('iframe').count()).toBe(0)

  await page.reload()
  for (const text of home) await page.getByText(text, { exact: true }).waitFor()
})

test('a double tap opens the login page and presses none of its buttons', async () => {
  const page = await openLoginScreen()
  // Measured before the first tap, so that both taps hit the same point. A tap on the locator
  // would wait until nothing covers the button, and could not land on the login page.
  const { x, y, width, height } = (await page.locator('#loginbutton_xbox').boundingBox())!
  const tap = () => tapAt(page, x + width / 2, y + height / 2)
  const loginButton = page.frameLocator('iframe').getByText(players.xbox.button)
  // An animation tells for how long the login page takes no touches. It begins slowly, and then stands where a quick
  // finger taps again: a busy machine would tap later.
  const client = await page.context().newCDPSession(page)
  // At a twentieth of its speed the animation should still be running when it is stopped at 250 ms
  // below.
  await client.send('Animation.setPlaybackRate', { playbackRate: 0.05 })
  await tap()
  await page.locator('dialog').evaluate((dialog) => {
    for (const animation of dialog.getAnimations()) {
      animation.pause()
      animation.currentTime = 250
    }
  })
  await loginButton.waitFor()
  await tap()
  await pauseBetweenTaps()
  // Had the second tap pressed this button, the login page would have gone during the pause.
  await loginButton.waitFor()
})

test('a login that comes to nothing ends on the right screen, and the next one works', async () => {
  const page = await openLoginScreen()
  const outcomes = {
    Cancel: 'loginScreen',
    'The login fails': 'loginErrorScreen',
    'The platform knows no gamertag': 'loginErrorScreen',
    'Sign in with an expired token': 'loginErrorScreen',
    "Sign in without the platform's token": 'loginErrorScreen',
  }
  // All outcomes run on one page, so each login after the first also has to work after one that
  // came to nothing.
  for (const [button, layoutName] of Object.entries(outcomes)) {
    await pauseBetweenTaps()
    const loginPage = await openLoginPage(page, 'xbox')
    await loginPage.getByText(button).tap()
    await page.locator('iframe').waitFor({ state: 'detached' })
    await waitForScreen(page, layoutName)
    if (layoutName === 'loginErrorScreen') await page.locator('#outercontainer canvas').last().tap()
    await page.locator('#guestlogin').waitFor()
  }

  await pauseBetweenTaps()
  await openLoginPage(page, 'xbox')
  await page.getByRole('button', { name: 'Close' }).tap()
  await page.locator('iframe').waitFor({ state: 'detached' })
  await waitForScreen(page, 'loginScreen')

  const loginPage = await openLoginPage(page, 'psn')
  await loginPage.getByText('A page that does not load').tap()
  await waitForScreen(page, 'loginErrorScreen')
  // The error screen is up while the login page can still be closed, so Close goes first and the
  // error is tapped away after it.
  await page.getByRole('button', { name: 'Close' }).tap()
  await page.locator('#outercontainer canvas').last().tap()
  await page.locator('#guestlogin').waitFor()
  await pauseBetweenTaps()
  await (await openLoginPage(page, 'psn')).getByText(players.psn.button).tap()
  await page.getByText('NightFerry').waitFor()
})

test('a login outlives a start without a network, one that can’t check it, and the cancelled login after that', async () => {
  const page = await openLoginScreen()
  await (await openLoginPage(page, 'xbox')).getByText(players.xbox.button).tap()
  await page.getByText('IronKettle').waitFor()

  // Requests to the services fail, but the page itself still loads.
  await page.route('**/services/**', (route) => route.abort())
  await page.reload()
  await waitForScreen(page, 'networkInitFailureErrorScreen')
  await page.unroute('**/services/**')
  await services.send({ fault: { call: 'encyclopedia/info', delay: 1000 } })
  const reload = page.locator('#outercontainer canvas').last()
  await reload.tap()
  await reload.waitFor({ state: 'detached' })
  await meanwhile(page, () => resume(page))
  await page.getByText('IronKettle').waitFor()

  // A check that fails leads to the login screen, but must not throw the stored login away.
  await services.send({ reset: true, fault: { call: 'account/info', status: 503 } })
  await page.reload()
  await page.locator('#guestlogin').waitFor()
  await services.send({ reset: true })
  await (await openLoginPage(page, 'psn')).getByText('Cancel').tap()
  await page.locator('iframe').waitFor({ state: 'detached' })

  // IronKettle can only come from the login at the start of the test: neither the 503 nor the
  // cancelled login with the other provider has cost him that.
  await page.reload()
  await page.getByText('IronKettle').waitFor()
})
