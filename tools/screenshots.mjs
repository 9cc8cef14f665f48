/*
 * Photographs chosen screens of both games in a phone-sized browser and joins them side by side
 * into one WebP. The app is built into a temporary folder and served from there, then each game is
 * taken through its agreements and login before its screens are opened. The order in which the
 * shots are collected is their order in the picture.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { findChromium, needChromium } from './chromium.mjs'
import { serveBuiltApp } from './serve.mjs'
import { installPackages } from './setup.mjs'

/** Where the README finds them. */
const FILE = 'assets/screenshots.webp'
/**
 * Shots come out at 540 by 960 pixels, 1.5 times the viewport.
 */
const PHONE = { viewport: { width: 360, height: 640 }, deviceScaleFactor: 1.5, hasTouch: true, locale: 'en-US' }
/** Between two phones, drawing pixels. */
const GAP = 24

/** Some screens of each game, and the context that they need. */
const games = {
  vrkx: {
    agreements: 'VRKX_EulaAcceptedTimeStamp',
    player: 'IronKettle',
    screens: { homeScreen: {}, encyclopediaTankScreen: { tank_id: 1010 } },
  },
  zeph: {
    agreements: 'Zeph_EulaAcceptedTimeStamp',
    player: 'SaltyBiscuit',
    screens: { homeScreen: {}, encyclopediaShipList: {} },
  },
}

// Both must come before the imports below, which are dynamic because a static one would be
// resolved before the packages are installed.
installPackages()
needChromium()
const { chromium } = await import('playwright')
const { default: sharp } = await import('sharp')
const outDir = mkdtempSync(join(tmpdir(), 'app-'))
const server = await serveBuiltApp(outDir, { port: 0 })
const browser = await chromium.launch({ executablePath: findChromium() })

/** @type {Buffer[]} */
const shots = []
for (const [game, { agreements, player, screens }] of Object.entries(games)) {
  // A page made by the browser itself has its own context, so nothing stored for one game reaches
  // the next.
  const page = await browser.newPage(PHONE)
  await page.goto(`${server.resolvedUrls?.local[0]}phone.html?platform=Android&game=${game}`)
  // Storage belongs to the origin, so the page must be open before this can be written. The reload
  // then starts the app with the agreement in place.
  await page.evaluate((item) => localStorage.setItem(item, String(Date.now())), agreements)
  await page.reload()
  await page.waitForFunction(() => window.app.controller?.app?.container?.layoutName === 'loginScreen')
  await page.evaluate(() => window.app.controller.authHandler.DoLogin())
  await page.frameLocator('iframe').getByText(`Sign in as ${player}`).tap()
  await page.locator('#maincontent').waitFor()
  for (const [name, context] of Object.entries(screens)) {
    // The function runs in the page and can't see this script's variables, so they are handed over
    // as an argument.
    await page.evaluate(
      ([name, context]) => window.app.controller.transition('maincontent', name, context, true),
      /** @type {const} */ ([name, context]),
    )
    await page.waitForLoadState('networkidle')
    // Figures count up.
    await page.waitForTimeout(2000)
    shots.push(await page.screenshot())
  }
}

const { width, height } = PHONE.viewport
const [shotWidth, shotHeight] = [width * PHONE.deviceScaleFactor, height * PHONE.deviceScaleFactor]
const background = { r: 0, g: 0, b: 0, alpha: 0 }
// Four shots make 4 × 564 - 24 = 2232 pixels of width, since no gap follows the last.
await sharp({
  create: { width: shots.length * (shotWidth + GAP) - GAP, height: shotHeight, channels: 4, background },
})
  .composite(shots.map((input, index) => ({ input, left: index * (shotWidth + GAP), top: 0 })))
  .webp({ quality: 85 })
  .toFile(FILE)
console.log(`${FILE} shows the app as it is now.`)

await browser.close()
// The server stops before the folder it serves from is deleted.
await server.close()
rmSync(outDir, { recursive: true })
