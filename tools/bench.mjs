import { mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { measureStart } from './bench_start.mjs'
import { findChromium, needChromium } from './chromium.mjs'
import { serveBuiltApp } from './serve.mjs'
import { installPackages } from './setup.mjs'

/** What scripts, texts and styles may take before the first screen, kB. */
const SIZE_LIMIT = 205
const FOLDER = 'test/bench'

installPackages()
needChromium()
const { createServer } = await import('vite')
const { chromium } = await import('playwright')
// With these a page can collect its garbage and read the size of its heap.
const args = ['--js-flags=--expose-gc', '--enable-precise-memory-info']
const browser = await chromium.launch({ executablePath: findChromium(), args })

/**
 * @param {string} name
 * @param {number} value
 * @param {string} [unit]
 * @param {number} [limit]
 */
function print(name, value, unit = '', limit) {
  const rounded = (/** @type {number} */ number) => number.toLocaleString('en', { maximumSignificantDigits: 3 })
  const judgement = limit === undefined ? '' : ` (${value > limit ? 'TOO MUCH: ' : ''}at most ${rounded(limit)})`
  console.log(`${rounded(value).padStart(10)} ${unit.padEnd(4)}${name}${judgement}`)
}

async function measureSpeed() {
  const files = readdirSync(FOLDER).filter((file) => file.endsWith('.bench.ts'))
  const entries = files.map((file) => `${FOLDER}/${file}`)
  const server = await createServer({ server: { port: 0 }, optimizeDeps: { entries }, logLevel: 'warn' })
  await server.listen()
  const address = server.resolvedUrls?.local[0]
  const page = await browser.newPage()
  await page.route('**/empty.html', (route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html>' }))
  for (const entry of entries) {
    await page.goto(`${address}empty.html`)
    const results = await page.evaluate(async (path) => (await import(path)).bench(), `/${entry}`)
    for (const { name, value, unit, limit } of results) print(name, value, unit, limit)
  }
  await server.close()
}

/** @param {Promise<Buffer>[]} files */
async function packedSize(files) {
  const sizes = (await Promise.all(files)).map((file) => Math.min(file.length, gzipSync(file).length))
  return sizes.reduce((sum, size) => sum + size, 0) / 1000
}

/**
 * The app's own files, packed as a web server sends them; what the services answer doesn't count, nor does the mouse.
 * @param {string} address
 */
async function measureSize(address) {
  const page = await browser.newPage()
  /** @type {Record<'code' | 'media', Promise<Buffer>[]>} */
  const files = { code: [], media: [] }
  page.on('response', (response) => {
    if (/\/(services|preview)\//.test(response.url()) || !response.ok()) return
    const isMedia = ['image', 'font'].includes(response.request().resourceType())
    files[isMedia ? 'media' : 'code'].push(response.body())
  })
  await page.addInitScript(() => {
    addEventListener('transitionEvent', () => document.body.classList.add('first-screen'), { once: true })
  })
  await page.goto(address)
  await page.waitForSelector('.first-screen')
  print('of scripts, texts and styles before the first screen', await packedSize(files.code), 'kB', SIZE_LIMIT)
  print('of pictures and fonts with them', await packedSize(files.media), 'kB')
}

await measureSpeed()
const outDir = mkdtempSync(join(tmpdir(), 'app-'))
const server = await serveBuiltApp(outDir, { port: 0 })
const address = server.resolvedUrls?.local[0] ?? ''
await measureSize(address)
for (const { name, value, unit, limit } of await measureStart(browser, address)) print(name, value, unit, limit)
await server.close()
rmSync(outDir, { recursive: true })
await browser.close()
