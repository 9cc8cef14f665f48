/*
 * Checks the home screen of the naval game: the player's figures, his best ships and the tile with
 * the news. The expected figures are worked out from the service's answers, apart from those of a
 * new player, which are written out. The tiles are canvases that have no names here, so they are
 * found by their place and counted to tell which parts are shown.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { services } from './support/app_server.ts'
import { write } from './support/figures.ts'
import { askNavalService, captains, openNavalGame } from './support/naval_game.ts'
import { openedBy, openScreen } from './support/navigation.ts'

/** The badge, the title of the news, the article, the title of the ships, and these. */
const tile = (page: Page, place: number) => page.locator('#maincontent canvas').nth(place)

test.each(['phone', 'tablet'] as const)(
  'on a %s a player sees his figures and his three best ships',
  async (screen) => {
    const { page, shows } = await openNavalGame(screen, 'SaltyBiscuit')
    const account_id = captains.SaltyBiscuit
    const accounts = await askNavalService('account/info', `account_id=${account_id}`)
    const { battles, wins, xp, frags, damage_dealt, survived_battles } = accounts[account_id]!.statistics.pvp
    await shows(write(battles), write(xp / battles), `${write((100 * wins) / battles)}%`)
    // The tablet also shows damage per battle and frags per ship lost. With 100 battles, 40 of
    // them survived, and 90 frags that is 90 / 60 = 1.5.
    if (screen === 'tablet') await shows(write(damage_dealt / battles), write(frags / (battles - survived_battles), 2))

    const statistics = await askNavalService('ships/stats', `account_id=${account_id}`)
    const best = statistics[account_id]!.sort((a, b) => b.pvp.frags - a.pvp.frags).slice(0, 3)
    const ids = best.map(({ ship_id }) => ship_id)
    // In the template the array becomes a list with commas, so one request asks for all three
    // ships.
    const ships = await askNavalService('encyclopedia/ships', `language=en&ship_id=${ids}`)
    await shows(...ids.map((id) => ships[id]!.name), ...best.map(({ pvp }) => write(pvp.frags)))
    // Four tiles are there without any ship: badge, title of the news, article and title of the
    // ships.
    expect(await page.locator('#maincontent canvas').count()).toBe(4 + 3)
  },
)

test('the newest article opens, and without one the tile leads to the list of news', async () => {
  const { page, shows } = await openNavalGame('phone', 'SaltyBiscuit')
  await shows('North America: A New Harbour Opens')
  expect(await openedBy(page, () => tile(page, 2).tap())).toMatch(/\/pages\/news\/1$/)

  // A foreign network may answer with a page of its own instead of data. That has to read as a
  // broken connection, not as a lack of news.
  await services.send({ fault: { call: 'news', text: '<html>Welcome to the hotel network</html>' } })
  await openScreen(page, 'homeScreen')
  await shows('Network Connection Error.')
  await services.send({ reset: true, newsItems: 0 })
  await openScreen(page, 'homeScreen')
  await shows('No news items available')
  // Not awaited yet: the replacement has to be in place before the tap. It also swallows the
  // change of screen and passes on just its name.
  const destination = page.evaluate(
    () =>
      new Promise((accept) => {
        window.app.controller.transition = (_target, layoutName) => accept(layoutName)
      }),
  )
  await tile(page, 2).tap()
  expect(await destination).toBe('newsScreen')
})

test.each([
  ['phone', ['0', '0', '0%']],
  ['tablet', ['0', '--', '--', '--', '--']],
] as const)('on a %s a new player’s figures are %j', async (screen, figures) => {
  // NaN and Infinity are in the pattern so that a division by zero battles would turn up in the
  // list and fail the test.
  const { page, readTexts } = await openNavalGame(screen, 'DryDock')
  await expect
    .poll(async () => (await readTexts()).filter((text) => /^\d+%?$|--|NaN|Infinity/.test(text)))
    .toEqual(figures)
  expect(await page.locator('#maincontent canvas').count()).toBe(3)
})

test('the best ships are those of random battles, whatever the record has shown last', async () => {
  const { page, shows } = await openNavalGame('phone', 'SaltyBiscuit')
  // He has never fought in a team.
  for (const battleType of ['club', 'pve']) {
    // The screen is opened with another battle type than its own, and has to set it back to pvp.
    await openScreen(page, 'homeScreen', { battleType })
    await expect.poll(() => page.locator('#maincontent canvas').count()).toBe(7)
    await shows('Millstone')
    expect(await page.evaluate(() => window.app.controller.context['battleType'])).toBe('pvp')
  }
})
