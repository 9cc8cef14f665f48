import { setTimeout } from 'node:timers/promises'

/** How often each start is measured; the median counts. */
const RUNS = 3
/** A cheap phone in a mobile network. */
const SLOWDOWN = 6
const NETWORK = { offline: false, latency: 80, downloadThroughput: 4e6 / 8, uploadThroughput: 4e6 / 8 }
const PHONE = { viewport: { width: 360, height: 640 }, deviceScaleFactor: 2, hasTouch: true }
/** kB */
const SIZE_LIMIT = 600

/**
 * Starts the app as on a cheap phone that has nothing of it in its cache, until the first screen has faded in with all
 * its pictures and fonts.
 * @param {import('playwright').BrowserContext} context
 * @param {string} address
 */
async function start(context, address) {
  const page = await context.newPage()
  const phone = await context.newCDPSession(page)
  await phone.send('Network.clearBrowserCache')
  await phone.send('Network.emulateNetworkConditions', NETWORK)
  await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  await page.addInitScript(() => {
    const noteWhenOpaque = () => {
      const opacity = document.getElementById('outercontainer')?.style.opacity
      if (opacity === '1') performance.mark('faded in')
      else requestAnimationFrame(noteWhenOpaque)
    }
    addEventListener('transitionEvent', noteWhenOpaque, { once: true })
  })
  const loading = new Set()
  page.on('request', (request) => loading.add(request))
  page.on('requestfinished', (request) => loading.delete(request))
  page.on('requestfailed', (request) => loading.delete(request))

  await page.goto(address)
  await page.waitForFunction(() => performance.getEntriesByName('faded in').length, undefined, { polling: 100 })
  while (loading.size) await setTimeout(100)
  const result = await page.evaluate(() => {
    const files = /** @type {PerformanceResourceTiming[]} */ ([
      ...performance.getEntriesByType('navigation'),
      ...performance.getEntriesByType('resource'),
    ])
    const looks = files.filter(({ name }) => /\.(png|woff2)$/.test(name))
    const fadedIn = performance.getEntriesByName('faded in')[0]?.startTime ?? 0
    const complete = Math.max(fadedIn, ...looks.map(({ responseEnd }) => responseEnd))
    const loaded = files.filter(({ responseEnd }) => responseEnd <= complete)
    return { seconds: complete / 1000, size: loaded.reduce((sum, file) => sum + file.transferSize, 0) / 1000 }
  })
  await page.close()
  return result
}

/**
 * @param {import('playwright').Browser} browser
 * @param {string} address of the built app
 */
export async function measureStart(browser, address) {
  const context = await browser.newContext(PHONE)
  const page = await context.newPage()
  await page.goto(address)
  await page.evaluate(() => localStorage.setItem('VRKX_EulaAcceptedTimeStamp', '2000'))
  await page.close()

  const results = await measureScreen(context, address, 'login screen', 2.5)
  const login = await context.newPage()
  await login.goto(address)
  await login.locator('#loginbutton_xbox').tap()
  await login.frameLocator('iframe').getByText('Sign in as').tap()
  await login.locator('#maincontent').waitFor()
  await login.close()
  return [...results, ...(await measureScreen(context, address, 'home screen', 3))]
}

/**
 * @param {import('playwright').BrowserContext} context
 * @param {string} address
 * @param {string} screen
 * @param {number} limit seconds
 */
async function measureScreen(context, address, screen, limit) {
  const runs = []
  for (let run = 0; run < RUNS; run++) runs.push(await start(context, address))
  const { seconds = 0, size = 0 } = runs.sort((a, b) => a.seconds - b.seconds)[RUNS >> 1] ?? {}
  return [
    { name: `until the ${screen} is complete on a cheap phone`, value: seconds, unit: 's', limit },
    { name: `loaded until then`, value: size, unit: 'kB', limit: SIZE_LIMIT },
  ]
}
