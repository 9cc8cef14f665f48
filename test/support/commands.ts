import type { BrowserCommand } from 'vitest/node'

/** Runs beside the browser: a page can't make real touches itself. */
export const tap: BrowserCommand<[selector: string]> = ({ iframe }, selector) => iframe.locator(selector).tap()
