import type { BrowserCommand } from 'vitest/node'
import { tapWithThumb } from './swipe.ts'

/** While any test file is broken, the development server's message lies over all pages and would take the touches. */
const hideMessage = { content: 'vite-error-overlay { display: none }' }

/** How long something may lie over an element that is tapped, until it has moved away, ms. */
const PATIENCE = 5000

/** Runs beside the browser: a page can't make real touches itself. */
export const tap: BrowserCommand<[selector: string]> = async ({ page, iframe }, selector) => {
  await Promise.all(page.frames().map((frame) => frame.addStyleTag(hideMessage)))
  const element = iframe.locator(selector)
  await element.tap({ trial: true, timeout: PATIENCE }).catch((error: Error) => {
    const [obstacle] = /<.*(?= intercepts pointer events)/.exec(error.message) ?? []
    if (obstacle) throw new Error(`The tap meets ${obstacle}, which lies over its element.`)
    // A busy machine may need longer for any tap.
    return element.tap({ trial: true })
  })
  await tapWithThumb(element)
}
