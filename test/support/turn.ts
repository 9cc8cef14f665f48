import type { Page } from 'playwright'
import { waitForRest } from './rest.ts'

/** Turns a phone whose screen can't be locked, and turns it back: each time the app builds its page anew. */
export async function turnAndBack(page: Page): Promise<void> {
  const { width, height } = page.viewportSize()!
  for (const size of [
    { width: height, height: width },
    { width, height },
  ]) {
    await waitForRest(page)
    await page.setViewportSize(size)
    await page.waitForFunction((width) => window.app.controller.curWidth === width, size.width)
  }
}
