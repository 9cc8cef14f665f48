import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright'
import { afterAll, afterEach, beforeAll, expect } from 'vitest'
import { findChromium } from '../../tools/chromium.mjs'
import { appAddress, services } from './app_server.ts'
import { CLOSED_BY_FAILURE } from './failure.ts'
import { waitForRest } from './rest.ts'

const screens = {
  phone: { viewport: { width: 360, height: 640 }, deviceScaleFactor: 3, hasTouch: true },
  tablet: { viewport: { width: 768, height: 1024 }, deviceScaleFactor: 2, hasTouch: true },
}

interface Device {
  screen?: keyof typeof screens
  /** Without one the app runs in a plain browser. */
  platform?: 'Android' | 'iOS'
  /** Instead of the configured one; needs a platform. */
  game?: 'vrkx' | 'zeph'
  /** Of the phone, for dates and numbers. */
  locale?: string
  /** The browser heeds what only those of phones do, as text-size-adjust. */
  isMobile?: boolean
}

/** It has the app in a frame. */
const PREVIEW = 'preview/'

/** The services may lack what they are asked for. */
const isOwnFile = (url: string) => url.startsWith(appAddress) && !url.startsWith(`${appAddress}services/`)

let browser: Browser
const errors: Error[] = []

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: findChromium() })
})

afterEach(async ({ task }) => {
  await services.send({ reset: true })
  const reason = task.result?.state === 'fail' ? { reason: CLOSED_BY_FAILURE } : {}
  await Promise.all(browser.contexts().map((context) => context.close(reason)))
  expect(errors.splice(0), 'errors that nothing has caught, and missing files').toEqual([])
})

afterAll(() => browser.close())

async function open(path: string, options: BrowserContextOptions): Promise<Page> {
  // In a context of its own, in which a test can open the app once more.
  const context = await browser.newContext(options)
  context.on('weberror', (webError) => errors.push(webError.error()))
  context.on('console', (message) => {
    // What a plug-in or a drawing throws is logged, and the page goes on without it.
    if (/^ERROR\((tilex|CompositeRender)\)/.test(message.text())) errors.push(new Error(message.text()))
  })
  context.on('response', (response) => {
    if (response.status() === 404 && isOwnFile(response.url())) errors.push(new Error(`${response.url()} is missing`))
  })
  const page = await context.newPage()
  const app = () => (path === PREVIEW && page.frames()[1]) || page
  // Comes before each tap, text and wait. When the app finds no rest, these fail themselves and say what they waited for.
  await page.addLocatorHandler(page.locator('html'), () => waitForRest(app()).catch(() => {}), { noWaitAfter: true })
  await page.goto(appAddress + path)
  return page
}

/** The built app, freshly installed on a device. Taps and texts wait by themselves until the page has them. */
export const openApp = ({
  screen = 'phone',
  locale = 'en-US',
  isMobile = false,
  ...query
}: Device = {}): Promise<Page> =>
  open(query.platform ? `phone.html?${new URLSearchParams(query)}` : '', { ...screens[screen], locale, isMobile })

/** The same for somebody who has accepted the agreements before. */
export async function openLoginScreen(device: Device = { platform: 'Android' }): Promise<Page> {
  const page = await openApp(device)
  await page.evaluate(() => localStorage.setItem('VRKX_EulaAcceptedTimeStamp', '2000'))
  await page.reload()
  await page.locator('#guestlogin').waitFor()
  return page
}

/** The preview page on a desktop that also has a touch screen. */
export const openPreview = (): Promise<Page> => open(PREVIEW, { hasTouch: true })
