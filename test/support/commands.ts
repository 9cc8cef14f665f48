import type { BrowserCommand } from 'vitest/node'

/** While any test file is broken, the development server's message lies over all pages and would take the touches. */
const hideMessage = { content: 'vite-error-overlay { display: none }' }

/** Runs beside the browser: a page can't make real touches itself. */
export const tap: BrowserCommand<[selector: string]> = async ({ page, iframe }, selector) => {
  await Promise.all(page.frames().map((frame) => frame.addStyleTag(hideMessage)))
  await iframe.locator(selector).tap()
}
