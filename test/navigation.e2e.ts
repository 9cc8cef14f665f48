/*
 * Checks that Back, an error screen and a new start each lead to the right page. The tests compare
 * snapshots of the layout names and the scroll position, taken on the way in, with what shows on
 * the way out. Since pages change with a delay, such comparisons are polled.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { goBack, resume, waitForScreen } from './support/navigation.ts'
import { openLoginScreen } from './support/open_app.ts'
import { pauseBetweenTaps } from './support/pause.ts'

/** The layouts of the frame and of the page in it, and how far the page is scrolled. */
const shown = (page: Page) =>
  page.evaluate(() => {
    // The optional steps yield undefined while a container is missing, so a poll in the middle of
    // a page change tries again instead of failing.
    const { controller } = window.app
    const content = controller.GetContainer('maincontent')
    const frame = controller.app?.container?.layoutName
    return [frame, content?.container?.layoutName, content?.element?.scrollTop]
  })

async function enterAsGuest(page: Page): Promise<void> {
  await page.locator('#guestlogin').tap()
  await page.getByText('Not Logged In').waitFor()
}

test('ten pages deep and back again, and out of the app', async () => {
  const page = await openLoginScreen()
  await enterAsGuest(page)
  // Starts with the guest's home page. Each of the five rounds adds the options page and the page
  // opened from it, which makes 11 snapshots.
  const way = [await shown(page)]
  for (const [index, title] of ['About', 'Legal Information', 'About', 'Change Language', 'About'].entries()) {
    await page.locator('img[src*=bottombar_options]').tap()
    const entry = page.getByText(title, { exact: true })
    // Scrolls before the snapshot is taken. Otherwise the tap would scroll the page to the entry
    // afterwards, and the recorded position would be wrong.
    await entry.scrollIntoViewIfNeeded()
    way.push(await shown(page))
    await entry.tap()
    await page.getByText('Log In', { exact: true }).waitFor({ state: 'detached' })
    // Each page gets a position of its own, 20, 60, 100, 140 and 180, so the three visits to
    // "About" can be told apart.
    await page.locator('#maincontent').evaluate((content, top) => content.scrollTo(0, top), 40 * index + 20)
    way.push(await shown(page))
  }
  // The last snapshot is the page on show, so it is dropped. The remaining ten are compared from
  // the newest to the oldest, one for each Back.
  for (const before of way.toReversed().slice(1)) {
    await goBack(page)
    await expect.poll(() => shown(page)).toEqual(before)
  }
  // A browser has no exitApp, so this one leaves a mark on the body that the test can wait for.
  await page.evaluate(() => Object.assign(navigator, { app: { exitApp: () => document.body.classList.add('ended') } }))
  await goBack(page)
  await page.locator('.ended .loading').waitFor()
})

test('an error on the first page can be left', async () => {
  const page = await openLoginScreen()
  await page.locator('#loginbutton_xbox').tap()
  await page.frameLocator('iframe').getByText('Sign in as').tap()
  const home = page.getByText('[BOIL] IronKettle')
  await home.waitFor()

  // After the reload the player's home page is the first one, with no earlier page to return to
  // from the error.
  await page.reload()
  await home.waitFor()
  await page.evaluate(() => window.app.controller.ShowError())
  await waitForScreen(page, 'genErrorScreen')
  await page.locator('#outercontainer canvas').last().tap()
  await home.waitFor()
})

test('the app starts anew on the same page when its first start has found no network', async () => {
  const page = await openLoginScreen()
  await enterAsGuest(page)
  // The handle keeps hold of the old controller. The comparison further down shows that resuming
  // has put a new one in its place.
  const first = await page.evaluateHandle(() => window.app.controller)
  await page.evaluate(() => Object.assign(window.app.controller, { bNetworkInitializationError: true }))
  await resume(page)
  await page.locator('#guestlogin').waitFor()
  await pauseBetweenTaps()
  await enterAsGuest(page)
  expect(await first.evaluate((controller) => controller === window.app.controller)).toBe(false)
  await page.locator('img[src*=bottombar_options]').tap()
  await page.getByText('About', { exact: true }).tap()
  await page.getByText('VERSION NUMBER').waitFor()
  // The new controller has not been given the error flag, so this return must leave the way back
  // as it was: Back still finds the options page.
  await resume(page)
  await goBack(page)
  await expect.poll(() => shown(page)).toEqual(['guestApp', 'guestOptionHomeScreen', 0])
})
