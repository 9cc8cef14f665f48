/*
 * Checks in a browser that the choice of region, country, language and picture quality reaches the
 * pages, requests and links that depend on it, and that news and videos open and lead back. The
 * tests go through the drawer and the options as a player does, or open a screen directly. Where a
 * tap or a reload sets off something brief, such as a request, the promise for it is made
 * beforehand and awaited afterwards.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { services } from './support/app_server.ts'
import { openDrawer, openNavalGame } from './support/naval_game.ts'
import { goBack, openedBy, openScreen } from './support/navigation.ts'

/**
 * One word of letters in any script, with or without a second one in brackets, like "Deutsch
 * (Schweiz)". The u flag is what makes \p{L} work.
 */
const languages = (page: Page) => page.locator('#maincontent').getByText(/^\p{L}+( \(\p{L}+\))?$/u)

test('servers, news, links and languages are those of the chosen region', async () => {
  const { page, shows, tap } = await openNavalGame('phone')
  await shows('North America: A New Harbour Opens')
  await openDrawer(page)
  await tap('SHOP')
  await page.getByText('North America').tap()
  await page.getByText('Asia').tap()
  await shows('Asia: A New Harbour Opens')

  await openDrawer(page)
  await tap('OPTIONS')
  // openedBy gets the tap as a function and gives back the address that it opened, which has to
  // carry the region chosen above.
  expect(await openedBy(page, () => tap('FORUMS'))).toMatch(/\/asia\/pages\/forum$/)
  expect(await openedBy(page, () => tap('SUPPORT'))).toMatch(/\/asia\/support\/change\/locale\/en$/)
  // Not awaited here: the request could be over before a wait that began after the tap.
  const ships = page.waitForRequest(/\/asia\/zeph\/encyclopedia\/ships\//)
  await tap('SETTINGS')
  await ships
  await goBack(page)
  await tap('LANGUAGE')
  // Counted from zero, so at least thirteen languages must be there before the names are read,
  // which happens without waiting.
  await languages(page).nth(12).waitFor()
  const names = await languages(page).allTextContents()
  expect(names.slice(0, 5)).toEqual(['English', '日本語', '繁體中文', 'ไทย', 'Русский'])
})

test('a guest chooses one of all countries, and the purchase host hears nothing of him', async () => {
  const { page, shows } = await openNavalGame('phone')
  // Collects requests only from here on, so those of the start don't count.
  const asked: string[] = []
  page.on('request', (request) => asked.push(request.url()))
  // Opened first so that the step back at the end has the options to return to.
  await openScreen(page, 'optionMainScreen', null)
  await openScreen(page, 'imageSizeSub', null)
  await page.getByText('Shop Country').tap()
  await page.getByText('Albania').waitFor()
  expect(await page.locator('.countryrow').count()).toBe(249)
  await page.getByText('Albania').tap()
  await page.getByText('YES', { exact: true }).tap()
  await page.getByText('Shop Country: Albania').waitFor()
  // Read only after the page shows the new country, when the choice has gone through.
  expect(asked.filter((address) => address.includes('/purchase/'))).toEqual([])
  await goBack(page)
  await shows('OPTIONS', 'FORUMS')
})

test('texts follow the chosen language, with the names that the servers give', async () => {
  const { page, shows, tap } = await openNavalGame('phone', 'SaltyBiscuit')
  // The same ship is called "Mühlstein" at the end, which shows that the servers' names change
  // along with the app's own texts.
  await shows('Millstone')
  await openDrawer(page)
  await tap('OPTIONS')
  await tap('LANGUAGE')
  await page.getByText('Deutsch').tap()
  await shows('SPRACHE')
  // The whole list is compared, so the mark must also have left the former language.
  expect(await page.locator('.selectedImageButton').allTextContents()).toEqual(['Deutsch'])
  await goBack(page)
  await shows('OPTIONEN', 'VERSIONSHINWEISE')

  await openDrawer(page)
  await tap('START')
  // The region has no news in this language.
  await shows('NEUIGKEITEN', 'North America: A New Harbour Opens', 'Mühlstein')
})

test('pictures of ships come in the chosen quality, also after the next start', async () => {
  const { page, shows, tap } = await openNavalGame('phone', 'SaltyBiscuit')
  await shows('Millstone')
  await openScreen(page, 'imageSizeSub', null)
  await shows('LOW QUALITY', '12 MB', '36 MB', '120 MB')
  const methods = page.locator('.method')
  // The ways to pay arrive later than the rest and move the page, so its position means nothing
  // before.
  await methods.first().waitFor()
  // The page begins at its end, where the ways to pay are.
  const content = page.locator('#maincontent')
  const scrollTop = () => content.evaluate((element) => element.scrollTop)
  expect(await scrollTop()).toBeGreaterThan(100)
  // A place that is neither the top nor the end, where the page began at more than 100. A jump to
  // either would be noticed below.
  await content.evaluate((element) => element.scrollTo(0, 60))
  // On its way to the button the finger may scroll once more.
  const touchedAt = content.evaluate(
    (element) =>
      new Promise((done) =>
        element.addEventListener('touchstart', () => done(element.scrollTop), { capture: true, once: true }),
      ),
  )
  await tap('HIGH QUALITY')
  await page.waitForFunction(() => localStorage.getItem('Zeph_imageSize') === 'large')
  // The choice draws the page again, so the position is compared only once the ways to pay are
  // back.
  await methods.first().waitFor()
  // The position was noted at the first touch of the tap, and the new page has to stand there too.
  expect(await scrollTop()).toBe(await touchedAt)
  // The choice is kept in localStorage, so it outlasts the reload. The wait has to begin before
  // that.
  const picture = page.waitForRequest(/\/pictures\/ship\/.*size=large/)
  await page.reload()
  await picture
})

test('what is new, and what the makers owe to others', async () => {
  const { page, shows, tap } = await openNavalGame('tablet')
  await openDrawer(page)
  await tap('OPTIONS')
  await tap('RELEASE NOTES')
  await page.getByText(/^VERSION NUMBER \d+\.\d+/).waitFor()
  expect(await page.locator('#maincontent li').count()).toBe(7)
  await goBack(page)
  await tap('LEGAL INFORMATION')
  await shows('LEGAL INFORMATION')
  // The terms stand outside the app and its services.
  const opened = page.evaluate(
    () =>
      new Promise((accept) => {
        // Takes the place of the browser's own function, so the address is caught and no window
        // opens. It has to be there before the tap, hence the promise above isn't awaited yet.
        window.open = (address) => {
          accept(address)
          return null
        }
      }),
  )
  await page.getByText('Used under the').first().tap()
  // Fits both spellings, license and licence.
  expect(await opened).toMatch(/^https:.*licen[sc]e/)
})

test('the latest 50 articles; one opens outside the app', async () => {
  await services.send({ newsItems: 60 })
  const { page, shows, tap } = await openNavalGame('phone')
  await tap('NEWS', 0.95)
  const articles = page.locator('#maincontent [id*=_listitem_]')
  // The fiftieth, counted from zero. Once it is there, the count shows that none of the other ten
  // came along.
  await articles.nth(49).waitFor()
  expect(await articles.count()).toBe(50)
  await shows('North America: A New Harbour Opens')
  // The second article in the list, whose address ends in 2.
  expect(await openedBy(page, () => articles.nth(1).tap())).toMatch(/\/pages\/news\/2$/)
})

test('a video plays over the whole app, and its end leads back', async () => {
  const { page, shows } = await openNavalGame('phone')
  await openScreen(page, 'videoGuideHomeScreen', null)
  await shows('VIDEOS', 'Leaving Harbour', 'Signals and Flags')
  await page.locator('#maincontent canvas').nth(1).tap()
  await page.frameLocator('iframe').locator('video').waitFor()
  expect(await page.locator('iframe').getAttribute('src')).toMatch(/embed\/helm\?.*&html5=1&fs=0&rel=0$/)
  // The step back is barred for a while, and the end of the video is sent only after that.
  await page.waitForFunction(() => !window.app.controller.prohibitBackButton)
  // Sent by hand to the frame, so the test needn't play the video through.
  await page.locator('iframe').dispatchEvent('ended')
  await shows('VIDEOS', 'Leaving Harbour')
})
