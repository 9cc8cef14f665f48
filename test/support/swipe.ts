import type { Locator, Page } from 'playwright'
import { pause } from './pause.ts'
import { waitForRest } from './rest.ts'

/** The page hears of a moving finger once a frame, ms. */
const STEP_TIME = 16

/** Taps a place of the element, in shares of its size. */
export async function tapIn(element: Locator, x = 0.5, y = 0.5): Promise<void> {
  await waitForRest(element.page())
  const { width, height } = (await element.boundingBox())!
  await element.tap({ position: { x: x * width, y: y * height } })
}

/** Taps a place of the page, px, whatever lies there. */
export async function tapAt(page: Page, x: number, y: number): Promise<void> {
  await waitForRest(page)
  await page.touchscreen.tap(x, y)
}

/** A finger for the way over the element's middle, px to the right and down: it begins at -0.5 and ends at 0.5. */
async function fingerOver(element: Locator, right: number, down: number) {
  const { x, y, width, height } = (await element.boundingBox())!
  const page = element.page()
  const client = await page.context().newCDPSession(page)
  return (type: 'touchStart' | 'touchMove' | 'touchEnd', ...ways: number[]) =>
    client.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: ways.map((way) => ({ x: x + width / 2 + way * right, y: y + height / 2 + way * down })),
    })
}

/**
 * Draws a finger over the element's middle, px to the right and down. Once it has begun it doesn't wait for the page: on
 * a busy machine it would stand still in between.
 */
export async function swipe(over: Locator, right: number, down = 0): Promise<void> {
  await waitForRest(over.page())
  const touch = await fingerOver(over, right, down)
  const touches = [touch('touchStart', -0.5)]
  for (const way of [-0.25, 0, 0.25, 0.5]) {
    await pause(STEP_TIME)
    touches.push(touch('touchMove', way))
  }
  await Promise.all([...touches, touch('touchEnd')])
}

/**
 * Taps the element's middle as a thumb does, which drifts by some px and waits for nothing. All of it is sent at once: on
 * a busy machine it would become a long press.
 */
export async function tapWithThumb(element: Locator): Promise<void> {
  const touch = await fingerOver(element, 0, 4)
  await Promise.all([touch('touchStart', -0.5), touch('touchMove', 0.5), touch('touchEnd')])
}
