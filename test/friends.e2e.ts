/*
 * Checks the friends list on both networks: its order in each sorting, a friend's record, the
 * search for players, and what happens when a network refuses a token. The rows are drawn on
 * canvases, so names are read through watchDrawings and put in line with expectations worked out
 * from the service data. Requests that a tap sets off are watched from before the tap. Faults are
 * sent after signing in, and a new sorting or a reload then makes the app ask again.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { psnFriends, xboxFriends } from '../services/data/console_accounts.ts'
import { players as everybody } from '../services/data/players.ts'
import { services } from './support/app_server.ts'
import { watchDrawings } from './support/drawings.ts'
import { write, writeDay } from './support/figures.ts'
import { goBack } from './support/navigation.ts'
import { openLoginScreen } from './support/open_app.ts'
import { holdUp } from './support/pause.ts'
import { meanwhile } from './support/rest.ts'
import { ask, players, signIn } from './support/tank_player.ts'

const friendsButton = (page: Page) => page.locator('img[src*=bottombar_friend]')
const rows = (page: Page) => page.locator('#friendsDetail canvas')
const loginError = (page: Page) => watchDrawings(page).then(({ shows }) => shows('Login Error'))

/** Names as the rows show them, without the clans' tags. */
const withoutTags = (texts: string[], names: readonly string[]) =>
  texts.map((text) => text.replace(/^\[.*?\] /, '')).filter((text) => names.includes(text))

/**
 * Takes the last match for the sorting, since the same words may stand elsewhere on the page as
 * well.
 */
async function sortBy(page: Page, sorting: string): Promise<void> {
  await page.getByText('Sort by:').tap()
  await page.getByText(sorting, { exact: true }).last().tap()
}

async function search(page: Page, text: string): Promise<void> {
  const box = page.getByRole('searchbox')
  await box.fill(text)
  await box.press('Enter')
}

test('friends with pictures and last battles, in each sorting; only those who play open', async () => {
  const page = await openLoginScreen()
  await signIn(page)
  const { readTexts, shows } = await watchDrawings(page)
  // Set up before the tap that opens the list, as the picture could otherwise arrive unobserved.
  const pictures = page.waitForResponse((response) =>
    response.url().includes(`pictures/avatar/${xboxFriends[1]?.xuid}`),
  )
  await friendsButton(page).tap()
  expect((await pictures).url()).not.toContain('mode=Padding')

  // Pairs each friend with the answer about his account. A friend without a player has no account
  // here, and the sortings below have to cope with that.
  const friends = await Promise.all(
    xboxFriends.map(async ({ gamertag, player }) => ({
      gamertag,
      account: player && (await ask('account/info', player.account_id)),
    })),
  )
  const names = friends.map(({ gamertag }) => gamertag)
  const shown = async () => withoutTags(await readTexts(), names)
  // Upper and lower case count as equal, so a name in small letters isn't moved behind the others.
  const byName = names.toSorted((a, b) => a.toLowerCase().localeCompare(b.toLowerCase()))
  await expect.poll(shown).toEqual(byName)
  // Leaves out friends without an account, and the next line those whose last battle time is 0.
  // The times are in seconds, hence the factor 1000.
  const played = friends.flatMap(({ account }) => (account ? [account.last_battle_time] : []))
  await shows(...played.filter((time) => time > 0).map((time) => `Last Played: ${writeDay(1000 * time)}`))

  type Account = (typeof friends)[number]['account']
  // A friend without an account counts as -1 and so comes after a player who has 0.
  const all = (account: Account, name: 'wins' | 'battles' | 'xp') => account?.statistics.all[name] ?? -1
  // For the average, 5000 XP in 8 battles give 625. With 0 battles the divisor becomes 1 and
  // nothing is divided by zero; without an account -1 is divided by 1 and stays -1, below all real
  // averages.
  const sortings: Record<string, (account: Account) => number> = {
    Victories: (account) => all(account, 'wins'),
    'Battles Fought': (account) => all(account, 'battles'),
    'Avg XP per Battle': (account) => Math.floor(all(account, 'xp') / Math.abs(all(account, 'battles') || 1)),
    'Personal Rating': (account) => account?.global_rating ?? -1,
  }
  for (const [sorting, figure] of Object.entries(sortings)) {
    await sortBy(page, sorting)
    // toSorted is stable, so friends with equal figures, such as those at -1, keep the order of
    // xboxFriends, and the app has to show them in that order too.
    const sorted = friends.toSorted((a, b) => figure(b.account) - figure(a.account))
    await expect.poll(shown).toEqual(sorted.map(({ gamertag }) => gamertag))
  }

  // By rating the friends without an account come last. Tapping such a row must leave the list
  // standing, as the first row is tapped in it next.
  await rows(page).last().tap()
  await page.getByText('Personal Rating', { exact: true }).waitFor()
  await rows(page).first().tap()
  await page.getByText('Awards', { exact: true }).waitFor()
})

test.each(['phone', 'tablet'] as const)(
  "on a %s a friend's record shows his figures in the ways chosen before",
  async (screen) => {
    const page = await openLoginScreen({ platform: 'Android', screen })
    await signIn(page, 'psn')
    const { readTexts, shows } = await watchDrawings(page)
    const showsRecord = async (id: number) => {
      const { global_rating, statistics } = await ask('account/info', id)
      await shows(write(global_rating), write(statistics.all.battles), write(statistics.max_xp))
    }
    // Adds up the numbers at the end of the section titles, so "(12)" and "(3)" make 15. Without
    // titles the sum is 0, and a poll simply tries again.
    const countVehicles = async () => {
      const titles = await page.getByText(/\(\d+\)$/).allTextContents()
      return titles.reduce((sum, title) => sum + Number(/\((\d+)/.exec(title)?.[1]), 0)
    }
    await friendsButton(page).tap()
    await page.getByText('Powered by PlayStation™Network').waitFor()
    // One name differs in its letters, another has no account.
    const names = psnFriends.slice(0, 3)
    await expect.poll(async () => withoutTags(await readTexts(), names)).toEqual(names.toSorted())
    // The first name in the sorted list is the one in the first row, which is tapped below.
    const [name] = names.toSorted()
    const friend = everybody.find(({ nickname }) => nickname === name)!.account_id

    await rows(page).first().tap()
    await showsRecord(friend)
    await page.getByText('Tanks', { exact: true }).tap()
    const vehicles = await ask('tanks/stats', friend)
    await expect.poll(countVehicles).toBe(vehicles.length)
    await sortBy(page, 'Battles Fought')
    // Sorted by battles, the vehicle with the most of them stands in the first row, so its figures
    // are the ones to expect after the tap.
    const [best] = vehicles.toSorted((a, b) => b.all.battles - a.all.battles)
    await shows(write(best!.all.battles))
    await page.locator('.tankrow').first().tap()
    await shows(write(best!.all.xp), write(best!.max_xp))
    await goBack(page)
    // Chosen on the friend's page, but meant for later: the player's own vehicles have to come up
    // grouped by nation without being asked to.
    await sortBy(page, 'Nation')
    await page.getByText('Awards', { exact: true }).tap()
    const { achievements } = await ask('account/achievements', friend)
    // Takes the first award whose id doesn't begin with "class"; the page has to show its count.
    const [[award, count]] = Object.entries(achievements).filter(([id]) => !id.startsWith('class')) as [
      [string, number],
    ]
    await expect.poll(() => page.locator(`[id$=_achievement_${award}]`).textContent()).toBe(write(count))

    await page.locator('img[src*=bottombar_home]').tap()
    await page.getByText('My Tanks', { exact: true }).tap()
    await page.getByText(/^U\.S\.S\.R\. \(/).waitFor()
    // The player's own list holds only the vehicles in the garage, so the expected number is asked
    // for with that limit.
    const own = await ask('tanks/stats', players.psn, '&in_garage=1')
    await expect.poll(countVehicles).toBe(own.length)
    await page.getByText('Stats', { exact: true }).tap()
    await showsRecord(players.psn)
  },
)

test('the list belongs to the last search, and says when nobody is found', async () => {
  const page = await openLoginScreen()
  await signIn(page)
  const { readTexts } = await watchDrawings(page)
  await friendsButton(page).tap()
  await page.locator('img[src*=soc_friendsearch]').tap()
  await page.getByText('Enter at least 3 characters').waitFor()
  const nobody = page.getByText('No matches for player.')
  // Before any search the list must not claim that nobody was found.
  expect(await nobody.count()).toBe(0)
  // The sign in the box is no letter.
  await search(page, '\u{1F50D}ru')
  await nobody.waitFor()

  // Holds back the answer to the first search until letGo is called, so that it arrives after that
  // of the second.
  const letGo = await holdUp(page, /account\/list/)
  const brave = everybody.find(({ nickname }) => nickname.startsWith('Brave'))!.account_id
  // What the late answer has the app ask next, before it could show anybody.
  const late = ['account/info', 'clans/accountinfo'].map((method) =>
    page.waitForResponse((response) => response.url().includes(method) && response.url().includes(`${brave}`)),
  )
  await search(page, 'brave')
  await meanwhile(page, () => search(page, 'rus'))
  // Cuts each drawn text to its first three letters without the clan tag, enough to tell the two
  // searches apart; the set below folds the many rows into one entry.
  const found = async () => (await readTexts()).map((text) => text.replace(/^\[.*?\] /, '').slice(0, 3))
  await expect.poll(async () => new Set(await found())).toEqual(new Set(['Rus']))
  letGo()
  // Waits for the requests that follow the late answer, and then has the app draw anew. Without
  // this the test could end before a wrong list had a chance to appear.
  await Promise.all(late)
  await page.evaluate(() => window.app.controller.DoReRender())
  await rows(page).last().tap()
  await page.getByText('Stats', { exact: true }).waitFor()
  // The opened record shows one name from the second search, and none from the first.
  await expect.poll(async () => (await found()).filter((name) => ['Rus', 'Bra'].includes(name))).toEqual(['Rus'])
  await goBack(page)

  // Two characters are fewer than the three asked for, so this must not read as a search without
  // matches.
  await search(page, 'ru')
  expect(await nobody.count()).toBe(0)
  await search(page, 'xyzzy')
  await nobody.waitFor()
  await page.locator('img[src*=bottombar_home]').tap()
  await friendsButton(page).tap()
  // Coming back from the home screen finds the last search again, both its outcome and its text in
  // the box.
  await nobody.waitFor()
  expect(await page.getByRole('searchbox').inputValue()).toBe('xyzzy')
})

test('a token that has run out is renewed once, unseen; then the player has to sign in again', async () => {
  const page = await openLoginScreen()
  await signIn(page)
  // Counting starts after the sign-in, so requests for tokens made by then are left out.
  let renewals = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/xsts/authorize')) renewals++
  })
  const { shows } = await watchDrawings(page)
  // One refusal only: the app gets a new token, asks again and shows the list, and the player
  // notices nothing.
  await services.send({ fault: { call: 'xbox/people', status: 401, times: 1 } })
  await friendsButton(page).tap()
  await shows('Brave Turnip')
  expect(renewals).toBe(1)

  // Now the refusal stays. The count rises from 1 to 2, so the app tries one more renewal and then
  // gives up instead of going round in circles.
  await services.send({ fault: { call: 'xbox/people', status: 401 } })
  await sortBy(page, 'Victories')
  await loginError(page)
  expect(renewals).toBe(2)
  await page.locator('#outercontainer canvas').last().tap()
  await page.locator('#guestlogin').waitFor()
})

test('on the other network the list asks for the addresses that the start has missed, and a refusal is final', async () => {
  const page = await openLoginScreen()
  await signIn(page, 'psn')
  // Set before the reload, so the start is what meets the one failure; the request made when the
  // list opens is answered again.
  await services.send({ fault: { call: 'psn/baseUrls', status: 503, times: 1 } })
  await page.reload()
  await friendsButton(page).waitFor()
  const { readTexts } = await watchDrawings(page)
  await friendsButton(page).tap()
  await expect.poll(async () => withoutTags(await readTexts(), psnFriends)).toHaveLength(3)

  await services.send({ fault: { call: 'psn/friendList', status: 401 } })
  // Another sorting makes the app ask for the friends again, and so meet the refusal.
  await sortBy(page, 'Victories')
  await loginError(page)
  await page.locator('#outercontainer canvas').last().tap()
  await page.locator('#guestlogin').waitFor()
})
