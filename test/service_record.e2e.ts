/*
 * Compares a player's service record, that is statistics, ratings and awards, with the answers of
 * the services. Each test signs in, asks the services for the same account through ask or
 * askRatings, and formats the numbers as the app should. Most figures are drawn on canvases, so
 * watchDrawings is started before the page that draws them is opened. signIn without a platform
 * goes with players.xbox; the test for "psn" names it in both places.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import type { Rating } from '../services/data/rating_table.ts'
import { watchDrawings } from './support/drawings.ts'
import { write } from './support/figures.ts'
import { enlargeTexts } from './support/large_text.ts'
import { goBack } from './support/navigation.ts'
import { openLoginScreen } from './support/open_app.ts'
import { swipe, tapAt, tapIn } from './support/swipe.ts'
import { ask, askRatings, players, signIn } from './support/tank_player.ts'

/** Long numbers are told in thousands and millions. */
function shorten(value: number): string {
  // Both limits belong to the larger unit: 10,000 is told in K and 9,999 is not, while 999,999
  // still counts in thousands.
  if (value >= 1_000_000) return `${write(value / 1_000_000, 1)}M`
  return value >= 10_000 ? `${write(value / 1000, 1)}K` : write(value, 1)
}

test.each(['phone', 'tablet'] as const)('on a %s the statistics are those of the services', async (screen) => {
  const page = await openLoginScreen({ platform: 'Android', screen })
  await signIn(page)
  const { global_rating, statistics } = await ask('account/info', players.xbox)
  const of = (name: keyof typeof statistics.all) => statistics.all[name]
  const battles = of('battles')

  const { shows } = await watchDrawings(page)
  await page.locator('#maincontent canvas').last().tap()
  await shows(write(global_rating), write(of('xp') / battles), write(statistics.max_xp))
  // Shares are worked out as percentages here, since the services give only the numbers of wins
  // and survived battles.
  await shows(write((100 * of('wins')) / battles), write(battles), write((100 * of('survived_battles')) / battles))
  // A wheel's position is one more than its digit, and position 0 stands for an empty place.
  // Positions 0, 0, 5 and 1 become -1, -1, 4 and 0; without the negative ones they read 40.
  const digits = await page
    .locator('.digit-counter > span')
    .evaluateAll((wheels) => wheels.map((wheel) => Number(getComputedStyle(wheel).getPropertyValue('--position')) - 1))
  expect(Number(digits.filter((digit) => digit >= 0).join(''))).toBe(of('xp'))

  // Divides by the number of battles for the averages, or by 1 for the totals. The number of
  // decimals depends on the kind of figure.
  const showsResults = (per: number) =>
    shows(
      ...(['frags', 'spotted', 'capture_points', 'dropped_capture_points'] as const).map((name) =>
        write(of(name) / per, 2),
      ),
      ...(['damage_dealt', 'shots'] as const).map((name) => write(of(name) / per, 1)),
    )
  const wheel = page.locator('#playerStatsAvgContatiner canvas').first()
  await wheel.scrollIntoViewIfNeeded()
  await showsResults(battles)
  const { width } = (await wheel.boundingBox())!
  // Changes from averages to totals with a tap, then back and forth with swipes. A short swipe of
  // 0.15 of the width to one side is enough, and so is a longer one to the other.
  await tapIn(wheel, 0.95)
  await showsResults(1)
  await swipe(wheel, 0.15 * width)
  await showsResults(battles)
  await swipe(wheel, -0.6 * width)
  await showsResults(1)

  await page.locator('#playerStatsVehicleUsage').scrollIntoViewIfNeeded()
  // The services don't tell the number of deaths, so it is what remains when the survived battles
  // are taken off. The account must have at least one, for it is divided by below.
  const deaths = battles - of('survived_battles')
  await shows(write(of('frags') / deaths, 2), write(of('frags')), write(deaths))
  await shows(write(of('damage_dealt') / of('damage_received'), 2), write(of('damage_received')))
  // One entry for each tank. The marks 4, 3, 2 and 1 are counted separately, and tanks with
  // another value are left out: marks of 4, 0, 4 and 1 give 2, 0, 0 and 1.
  const marks = (await ask('tanks/stats', players.xbox)).map(({ mark_of_mastery }) => mark_of_mastery)
  await shows(...[4, 3, 2, 1].map((level) => write(marks.filter((mark) => mark === level).length)))
})

test('where the phone enlarges letters, drawings and the XP counter look as they do elsewhere', async () => {
  const { global_rating } = await ask('account/info', players.xbox)
  const openRecord = async (percent: number) => {
    const page = await openLoginScreen({ platform: 'Android', isMobile: true })
    await enlargeTexts(page, percent)
    await signIn(page)
    const { shows } = await watchDrawings(page)
    await page.locator('#maincontent canvas').last().tap()
    await shows(write(global_rating))
    return page
  }
  // A canvas gives its own picture whatever its size on the page. The XP counter is made of
  // elements, so only a screenshot shows how it looks.
  const look = async (page: Page) => {
    const drawings = await page
      .locator('#maincontent canvas')
      .evaluateAll((canvases) => canvases.map((canvas) => (canvas as HTMLCanvasElement).toDataURL()))
    return [...drawings, (await page.locator('.digit-counter').screenshot()).toString('base64')]
  }
  // The same record is opened at normal and at double letter size, in this order, which
  // findDifferent relies on.
  const pages = await Promise.all([100, 200].map(openRecord))
  const findDifferent = async () => {
    // Gives back the places of the pictures that differ, so a failure tells which drawing it was.
    // An empty list means that all of the plain pictures were matched.
    const [plain = [], large = []] = await Promise.all(pages.map(look))
    return plain.flatMap((picture, place) => (picture === large[place] ? [] : place))
  }
  // The figures count up.
  await expect.poll(findDifferent).toEqual([])
})

test('ratings for all time and for the last 28 days, and the way back from their help', async () => {
  const page = await openLoginScreen()
  await signIn(page)
  const { shows } = await watchDrawings(page)
  const showsRatings = async (type: '28' | 'all', names: string[]) => {
    const ratings = await askRatings(players.xbox, type)
    for (const name of names) {
      const { value, rank, rank_delta } = ratings[name] as Record<keyof Rating, number>
      // A change of 0, or none at all, reads "--". The sign is written separately from the amount:
      // -12,345 becomes "-" and then 12.3K.
      const change = rank_delta ? `${rank_delta > 0 ? '+' : '-'}${shorten(Math.abs(rank_delta))}` : '--'
      await shows(name.endsWith('ratio') ? `${write(value, 1)}%` : shorten(value), shorten(rank), change)
    }
  }
  await page.getByText('Rating', { exact: true }).tap()
  await page.getByText('Date: All Time').waitFor()
  await showsRatings('all', ['global_rating', 'battles_count', 'frags_count', 'damage_dealt'])
  // The second group of ratings lies further down, so the page is scrolled to its end before they
  // are looked for.
  await page.locator('#maincontent').evaluate((content) => content.scrollTo(0, content.scrollHeight))
  await showsRatings('all', ['xp_max', 'wins_ratio', 'hits_ratio', 'xp_avg'])

  const lately = page.locator('img[src*=gen_timefilter_28days_lit1]')
  await page.locator('img[src*=gen_timefilter_28days]').tap()
  await lately.waitFor()
  await showsRatings('28', ['battles_count', 'frags_count', 'damage_avg'])

  await page.locator('#serviceRecordScreenDetails canvas').first().tap()
  await page.getByText('RATINGS', { exact: true }).waitFor()
  // The first Back leaves the help and must find the 28 days still chosen. The second undoes that
  // choice, so the filter is a step of its own on the way back.
  await goBack(page)
  await lately.waitFor()
  await goBack(page)
  await page.getByText('Date: All Time').waitFor()
})

test('who has fought too little for a rating sees how many battles are missing', async () => {
  const page = await openLoginScreen()
  await signIn(page, 'psn')
  const { shows } = await watchDrawings(page)
  await page.getByText('Rating', { exact: true }).tap()
  await page.locator('img[src*=gen_timefilter_28days]').tap()
  // The number is taken from the services, for the same 28 days that are chosen on the page.
  const { battles_to_play } = await askRatings(players.psn, '28')
  await shows('Battles Needed:', write(battles_to_play))
})

test("the player's awards or all, and details that close at the first try", async () => {
  const page = await openLoginScreen()
  await signIn(page)
  await page.getByText('Awards', { exact: true }).tap()
  const { achievements, ribbons } = await ask('account/achievements', players.xbox)
  const awards = page.locator('[id*=_achievement_]')
  await awards.first().waitFor()

  const titles = page.locator('#awardTypeSelector p', { hasText: /\(\d/ })
  // Each heading has a number after its bracket, and the sum of these is what the player holds. A
  // heading such as "(3/10)" would add 3.
  const held = async () =>
    (await titles.allTextContents()).reduce((sum, title) => sum + Number(/\((\d+)/.exec(title)?.[1]), 0)
  // Two kinds of spotting count as one ribbon.
  const expected = Object.keys({ ...achievements, ...ribbons }).length - 1
  expect(await held()).toBe(expected)
  for (const [id, count] of Object.entries(achievements)) {
    const award = page.locator(`[id$=_achievement_${id}]`)
    // Ids that begin with "class" are passed over, and so are those without an element on the
    // page. For the others the text must be the bare count.
    if (!id.startsWith('class') && (await award.count())) expect(await award.textContent()).toBe(write(count))
  }

  const own = await awards.count()
  await tapIn(page.locator('#serviceRecordScreenDetails canvas').first(), 0.95)
  await page.locator('.unownedMedal').first().waitFor()
  expect(await awards.count()).toBeGreaterThan(own)
  // The list has grown by awards the player doesn't own, yet the sum in the headings must stay as
  // it was.
  expect(await held()).toBe(expected)

  const details = page.getByText('Close', { exact: true })
  // Three ways to close the details: their button, Back, and a tap near the corner of the page.
  // Each is used once for freshly opened details and must work without a second try.
  const ways = [() => details.tap(), () => goBack(page), () => tapAt(page, 4, 4)]
  for (const close of ways) {
    await awards.first().tap()
    await details.waitFor()
    await close()
    await details.waitFor({ state: 'hidden' })
  }
  // Awards not owned are still listed, so Back has closed the details without undoing the choice
  // of all awards.
  await page.locator('.unownedMedal').first().waitFor()
})

test('Back leads through the tabs to where each was left', async () => {
  const page = await openLoginScreen()
  await signIn(page)
  const shown = () =>
    page.evaluate(() => {
      const { controller } = window.app
      const details = controller.GetContainer('serviceRecordScreenDetails')
      return [details?.container?.layoutName, controller.GetContainer('maincontent')?.element?.scrollTop]
    })
  // The two tabs are left at different heights, 60 and 40, so a position restored to the wrong tab
  // would be noticed.
  const scroll = (top: number) => page.locator('#maincontent').evaluate((content, top) => content.scrollTo(0, top), top)

  await page.locator('#maincontent canvas').last().tap()
  await page.locator('#playerStatsVehicleUsage').waitFor()
  await scroll(60)
  await page.getByText('Awards', { exact: true }).tap()
  await page.locator('[id*=_achievement_]').first().waitFor()
  await scroll(40)
  await page.getByText('Rating', { exact: true }).tap()
  await page.getByText('Date: All Time').waitFor()
  await goBack(page)
  await expect.poll(shown).toEqual(['awardSelector', 40])
  await goBack(page)
  await expect.poll(shown).toEqual(['playerStatsContainer', 60])
  await goBack(page)
  // With the tabs behind him, one more Back brings the player to the home page he came from.
  await page.locator('img[src*=bottombar_home_lit1]').waitFor()
})
