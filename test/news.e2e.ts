/*
 * Covers the news and the videos as a reader meets them: language, long and empty lists, a broken
 * feed, and films in landscape. What the app shows is compared with the feed that the test fetches
 * itself, so no title or date is written down here. Headlines and dates are drawn on canvases, so
 * watchDrawings has to be running before the news page opens. The video test runs the app inside
 * the preview, which turns the device and may offer its own back button.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { videos } from '../services/data/news.ts'
import { appAddress, services } from './support/app_server.ts'
import { watchDrawings } from './support/drawings.ts'
import { writeDay } from './support/figures.ts'
import { openedBy } from './support/navigation.ts'
import { openLoginScreen, openPreview } from './support/open_app.ts'
import { signIn } from './support/tank_player.ts'

async function readFeed(language: string) {
  const feed = await fetch(new URL(`services/portal/${language}/vrkx-assistant/news/rss/`, appAddress))
  // The s flag lets the dot run across line breaks, and the lazy quantifiers end each match at the
  // nearest closing tag, so one article can't swallow the next.
  const items = (await feed.text()).matchAll(/<item>\s*<title>(.*?)<\/title>.*?<pubDate>(.*?)<\/pubDate>/gs)
  return Array.from(items, ([, title = '', date = '']) => ({ title, date }))
}

const articles = (page: Page) => page.locator('#maincontent [id*=_listitem_]')

async function openNews(page: Page): Promise<void> {
  await page.locator('img[src*=bottombar_news]').tap()
  // The lit icon tells that the news tab has become the current one.
  await page.locator('img[src*=bottombar_news_lit1]').waitFor()
}

test('a guest and a player read the news in their language; an article opens outside the app', async () => {
  for (const locale of ['en-US', 'de-DE']) {
    const language = locale.slice(0, 2)
    const page = await openLoginScreen({ platform: 'Android', locale })
    if (language === 'en') await page.locator('#guestlogin').tap()
    else {
      // The stored language is put in place before the reload, so that the app starts with it.
      await page.evaluate(() => localStorage.setItem('VRKX_lang', 'de'))
      await page.reload()
      await signIn(page)
    }
    // The wait begins before the page is opened and is awaited only later. Begun afterwards, it
    // could miss a picture that has already arrived.
    const picture = page.waitForResponse((response) => response.url().includes('pictures/news/'))
    const { shows } = await watchDrawings(page)
    await openNews(page)
    const [newest] = await readFeed(language)
    await shows(newest!.title, writeDay(newest!.date, locale))
    expect((await picture).ok()).toBe(true)

    expect(await openedBy(page, () => articles(page).first().tap())).toMatch(/pages\/news\/1$/)
    // The article has opened elsewhere, so the app itself must still show its list.
    await shows(newest!.title)
  }
})

test('60 articles, none, and a feed that is none', async () => {
  const page = await openLoginScreen()
  await page.locator('#guestlogin').tap()
  const { shows } = await watchDrawings(page)
  await services.send({ newsItems: 60 })
  await openNews(page)
  await expect.poll(() => articles(page).count()).toBe(60)
  await articles(page).last().scrollIntoViewIfNeeded()
  // The last entry of the feed has to be the last one drawn, which shows that the list isn't cut
  // short.
  await shows(writeDay((await readFeed('en')).at(-1)!.date))

  for (const [message, command] of [
    ['No news items available', { newsItems: 0 }],
    ['Try again in a few minutes', { fault: { call: 'news', text: '<html>Welcome to the hotel network</html>' } }],
  ] as const) {
    // The reset goes along with each new command, so the empty list of the first case doesn't
    // carry over into the second.
    await services.send({ reset: true, ...command })
    // Leaves the news first, so that opening them again starts from another page.
    await page.locator('img[src*=bottombar_home]').tap()
    await page.getByText('Not Logged In').waitFor()
    await openNews(page)
    await page.getByText(message).waitFor()
  }
})

test.each(['On the device', 'None'])('videos turn the screen and back; back button: %s', async (backButton) => {
  const page = await openPreview()
  await page.evaluate(() => localStorage.setItem('VRKX_EulaAcceptedTimeStamp', '2000'))
  await page.getByLabel(backButton, { exact: true }).check()
  await page.getByRole('button', { name: 'Restart' }).click()
  const screen = page.frameLocator('iframe')
  // Without a button on the device the way back is the first canvas in the app's own frame;
  // otherwise it is the preview's button, outside the app.
  const goBack = () =>
    backButton === 'None'
      ? screen.locator('#outercontainer canvas').first().tap()
      : page.getByRole('button', { name: 'Back' }).click()
  await screen.locator('#guestlogin').tap()
  await screen.getByText('Not Logged In').waitFor()
  await screen.locator('img[src*=bottombar_vid]').tap()

  const guides = screen.locator('#maincontent [id*=_listitem_]')
  // Two films in turn, because the screen must be able to turn again after it has been turned
  // back.
  for (const index of [0, 1]) {
    await expect.poll(() => guides.count()).toBe(Object.keys(videos).length)
    await guides.nth(index).tap()
    await page.locator('#device[data-orientation=landscape]').waitFor()
    const film = screen.frameLocator('iframe').locator('video')
    await film.waitFor()
    // Frame 0 is the preview itself and frame 1 is the app. The film's frame lies deeper.
    const app = page.frames()[1]!
    // A call has interrupted it.
    const orientation = await app.evaluate(() => {
      document.dispatchEvent(new Event('resume'))
      return window.app.controller.orientation
    })
    expect(orientation).toBe('landscape')
    await film.waitFor()
    // Back is pressed only when the controller no longer prohibits it; a press before that could
    // come to nothing.
    await app.waitForFunction(() => !window.app.controller.prohibitBackButton)
    await goBack()
    await page.locator('#device[data-orientation=portrait]').waitFor()
  }
  await guides.first().waitFor()
  await goBack()
  await screen.getByText('Not Logged In').waitFor()
})
