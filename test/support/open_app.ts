import { type Browser, chromium, type Page } from 'playwright'
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest'
import { findChromium } from '../../tools/chromium.mjs'

/** A phone and a tablet, each with a fine touch screen. */
const devices = {
  phone: { viewport: { width: 360, height: 640 }, deviceScaleFactor: 3, hasTouch: true },
  tablet: { viewport: { width: 768, height: 1024 }, deviceScaleFactor: 2, hasTouch: true },
}

interface Options {
  device?: keyof typeof devices
  /** Without one the app runs in a plain browser. */
  platform?: 'Android' | 'iOS'
}

let browser: Browser
const errors: Error[] = []

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: findChromium() })
})

afterEach(async () => {
  await Promise.all(browser.contexts().map((context) => context.close()))
  expect(errors.splice(0), 'errors that nothing has caught').toEqual([])
})

afterAll(() => browser.close())

/** The built app on a device of its own. What the test does there waits by itself until the page is ready for it. */
export async function openApp({ device = 'phone', platform }: Options = {}): Promise<Page> {
  const page = await browser.newPage(devices[device])
  page.on('pageerror', (error) => errors.push(error))
  await page.goto(inject('address') + (platform ? `phone.html?platform=${platform}` : ''))
  return page
}
