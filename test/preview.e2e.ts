/*
 * Tests the preview that holds the app in a frame, above all how it turns the mouse into a finger.
 * openList lays a long list over the app's screen and records the kinds of events that reach the
 * body, so that clicks, taps and drags can be compared. The other tests use the app's real
 * screens.
 */
import type { Frame, Page } from 'playwright'
import { expect, test } from 'vitest'
import { openLoginScreen, openPreview } from './support/open_app.ts'

/** The app's frame with a list in place of its screen, which notes the touches that reach the page. */
async function openList(): Promise<{ page: Page; app: Frame; touches: () => Promise<string[]> }> {
  const page = await openPreview()
  const app = page.frames()[1]!
  await app.locator('#outercontainer > *').first().waitFor()
  await app.evaluate(() => {
    const list = document.createElement('div')
    list.id = 'list'
    list.style.cssText = 'position: fixed; inset: 0; z-index: 9; overflow: auto'
    list.innerHTML = '<p style="height: 3000px">A long list</p>'
    document.body.append(list)
    const touches: string[] = []
    for (const type of ['touchstart', 'touchmove', 'touchend', 'click']) {
      // Repeats of the same kind are noted once, so a drag with ten moves reads as a single
      // touchmove and the number of moves doesn't matter.
      document.body.addEventListener(type, () => touches.at(-1) === type || touches.push(type))
    }
    Object.assign(window, { touches })
  })
  return {
    page,
    app,
    // splice(0) hands over the notes and empties the list in one go, so each check sees only what
    // has happened since the one before.
    touches: () => app.evaluate(() => (window as unknown as { touches: string[] }).touches.splice(0)),
  }
}

test('mouse and finger tap alike, and both drag the page', async () => {
  const { page, app, touches } = await openList()
  await app.locator('#list').click()
  expect(await touches()).toEqual(['touchstart', 'touchend', 'click'])
  await app.locator('#list').tap()
  expect(await touches()).toEqual(['touchstart', 'touchend', 'click'])

  // The mouse is moved in coordinates of the whole page, so the place of the frame has to be added
  // to each point.
  const { x, y } = (await page.locator('iframe').boundingBox())!
  await page.mouse.move(x + 100, y + 300)
  await page.mouse.down()
  await page.mouse.move(x + 100, y + 100, { steps: 10 })
  await page.mouse.up()
  // No click may follow a drag, or whatever lies under the finger would open after scrolling.
  expect(await touches()).toEqual(['touchstart', 'touchmove', 'touchend'])
  // The mouse has gone up by 200 pixels. Asking for more than 100 leaves room for the part of the
  // way that passes before scrolling begins.
  expect(await app.locator('#list').evaluate((list) => list.scrollTop)).toBeGreaterThan(100)
})

test('the mouse is the finger also where the app stands alone', async () => {
  const page = await openLoginScreen({})
  await page.locator('#guestlogin').click()
  await page.getByText('Not Logged In').waitFor()
})

test("the device's back button leaves the app where nothing lies behind the screen", async () => {
  const page = await openPreview()
  const firstScreen = page.frameLocator('iframe').locator('#outercontainer > *').first()
  await firstScreen.waitFor()
  await page.getByRole('button', { name: 'Back' }).click()
  // The button can be tapped only once the app has been left, so this tap also proves that Back
  // has ended it.
  await page.getByRole('button', { name: 'Start the app' }).click()
  await firstScreen.waitFor()
})
