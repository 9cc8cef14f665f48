import type { Locator } from 'playwright'
import { pause } from './pause.ts'

/** The page hears of a moving finger once a frame, ms. */
const STEP_TIME = 16

/** Draws a finger over the element's middle, px to the right and down. */
export async function swipe(over: Locator, right: number, down = 0): Promise<void> {
  const { x, y, width, height } = (await over.boundingBox())!
  const page = over.page()
  const client = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...ways: number[]) =>
    client.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: ways.map((way) => ({ x: x + width / 2 + way * right, y: y + height / 2 + way * down })),
    })
  await touch('touchStart', -0.5)
  for (const way of [-0.25, 0, 0.25, 0.5]) {
    await pause(STEP_TIME)
    await touch('touchMove', way)
  }
  await touch('touchEnd')
}

/** Taps the element's middle as a thumb does, which drifts by some px and waits for nothing. */
export const tapWithThumb = (element: Locator): Promise<void> => swipe(element, 0, 4)
