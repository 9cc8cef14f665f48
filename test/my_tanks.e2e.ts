/*
 * Compares the list of a player's vehicles, and the page of a single one, with figures that the
 * tests work out from the services' own answers. ownTanks joins the player's statistics to the
 * encyclopedia, and openOwnTanks signs in, opens the list and returns ways to read what is drawn
 * there. Names and figures are read from the drawings, while group titles, rows and the scroll
 * position are read from the page's elements.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { services } from './support/app_server.ts'
import { watchDrawings } from './support/drawings.ts'
import { write } from './support/figures.ts'
import { goBack, waitForScreen } from './support/navigation.ts'
import { openLoginScreen } from './support/open_app.ts'
import { waitForRest } from './support/rest.ts'
import { tapIn } from './support/swipe.ts'
import { allVehicles, ask, askWebApi, players, signIn } from './support/tank_player.ts'

/** The player's vehicles, with what the encyclopedia says of each, by name. */
async function ownTanks() {
  const known = new Map((await allVehicles()).map((vehicle) => [vehicle.tank_id, vehicle]))
  const driven = await ask('tanks/stats', players.xbox)
  // flatMap lets a vehicle give no entry, so one that the encyclopedia doesn't know is left out.
  // The player's figures are spread last and win where both sides have a field of the same name.
  const tanks = driven.flatMap((tank) => {
    const vehicle = known.get(tank.tank_id)
    return vehicle ? [{ ...vehicle, ...tank }] : []
  })
  return tanks.sort((a, b) => a.name.localeCompare(b.name))
}

type Tank = Awaited<ReturnType<typeof ownTanks>>[number]

/**
 * Without the check a vehicle with no battles would give 0 / 0, and NaN makes a sort order
 * meaningless. 30 wins in 60 battles give 0.5.
 */
const victories = ({ all: { wins, battles } }: Tank) => (battles ? wins / battles : 0)

/**
 * toSorted leaves the given array alone and keeps equal vehicles in the order they had, which is
 * by name.
 */
const byVictories = (tanks: Tank[]) => tanks.toSorted((a, b) => victories(b) - victories(a))

async function openOwnTanks(screen: 'phone' | 'tablet' = 'phone') {
  const page = await openLoginScreen({ platform: 'Android', screen })
  await signIn(page)
  // The watch begins before the tap, so that it sees the list from its first drawing.
  const { readTexts, shows } = await watchDrawings(page)
  await page.getByText('My Tanks', { exact: true }).tap()
  const names = new Set((await ownTanks()).map(({ name }) => name))
  return { page, shows, shownNames: async () => (await readTexts()).filter((text) => names.has(text)).slice(0, 4) }
}

const titles = (page: Page) => page.locator('.tankgroup').locator('.collapsed, .collapsedinactive')

const scrollTop = (page: Page) => page.locator('#maincontent').evaluate((content) => content.scrollTop)
const scroll = (page: Page, top: number) =>
  page.locator('#maincontent').evaluate((content, top) => content.scrollTo(0, top), top)

test('400 vehicles, in each sorting, those of the garage or all, and back to where the list was left', async () => {
  await services.send({ largeData: true })
  const { page, shownNames } = await openOwnTanks()
  const all = await ownTanks()
  const inGarage = all.filter(({ in_garage }) => in_garage)
  // Compares the first four names and polls, because the list is drawn anew some time after a tap.
  const lists = (tanks: Tank[]) => expect.poll(shownNames).toEqual(tanks.slice(0, 4).map(({ name }) => name))
  const picker = page.locator('#serviceRecordScreenDetails canvas').first()
  // A turn moves on by one sorting: from names to victories, battles, nations, types and tiers.
  // The checks below depend on that order.
  const turn = () => tapIn(picker, 0.7)
  await lists(inGarage)
  await page.getByText('Garage Only').tap()
  await lists(all)
  expect(await page.locator('.tankrow').count()).toBe(400)

  await turn()
  await lists(byVictories(all))
  await turn()
  await lists(all.toSorted((a, b) => b.all['battles']! - a.all['battles']!))

  // A title that ends in "(57)" gives 57. One without a number gives NaN, which equals no expected
  // count.
  const counts = async () => (await titles(page).allTextContents()).map((title) => Number(/\((\d+)\)/.exec(title)?.[1]))
  const countBy = (field: 'type' | 'tier', values: unknown[]) =>
    values.map((value) => all.filter((tank) => tank[field] === value).length)
  await turn()
  // The new titles must be there before the counts are read once below. The sum then shows that
  // the groups hold as many vehicles as the whole list.
  await expect.poll(async () => (await titles(page).allTextContents()).join()).toContain('Germany')
  expect((await counts()).reduce((sum, count) => sum + count)).toBe(all.length)
  await turn()
  await expect.poll(counts).toEqual(countBy('type', ['lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG']))
  await turn()
  await expect.poll(counts).toEqual(countBy('tier', [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]))

  const ofTier = (tier: number) => byVictories(all.filter((tank) => tank.tier === tier))
  // Places count from 0, so 1 is tier 2 and 4 is tier 5. The row count after the second tap shows
  // that tier 5 has closed tier 2.
  await titles(page).nth(1).tap()
  await lists(ofTier(2))
  await titles(page).nth(4).tap()
  await lists(ofTier(5))
  expect(await page.locator('.tankrow').count()).toBe(ofTier(5).length)
  await scroll(page, 900)
  await page.locator('.tankrow').nth(9).tap()
  await page.getByText('Awards (').waitFor()
  await goBack(page)
  await expect.poll(() => page.locator('.tankrow').count()).toBe(ofTier(5).length)
  await expect.poll(() => scrollTop(page)).toBe(900)
  await scroll(page, 0)
  await titles(page).nth(4).tap()
  await expect.poll(() => page.locator('.tankrow').count()).toBe(0)

  // The list opens again as it was sorted last, with all vehicles.
  await goBack(page)
  await page.getByText('My Tanks', { exact: true }).tap()
  await expect.poll(counts).toEqual(countBy('tier', [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]))
})

test.each(['phone', 'tablet'] as const)("on a %s one vehicle's results, awards and ribbons", async (screen) => {
  const { page, shows } = await openOwnTanks(screen)
  // The list opens with the garage only, sorted by name, so this is the vehicle of its first row.
  const tank = (await ownTanks()).find(({ in_garage }) => in_garage)!
  const { name, tank_id, max_xp, all } = tank
  const { battles, wins, xp, frags, damage_dealt } = all
  await page.locator('.tankrow canvas').first().tap()
  await shows(name, write(xp), write(max_xp), write(xp / battles))
  const { markOfMastery } = await askWebApi('encyclopedia/achievements')
  await shows(markOfMastery!.options![tank.mark_of_mastery]!.name)

  await page.locator('#tankBattleStats').evaluate((part) => part.scrollIntoView())
  await shows(write((100 * wins) / battles), write(battles))
  await shows(write(frags / battles, 2), write(damage_dealt / battles, 1))
  // A tap near the edge of this part changes the averages into totals.
  await tapIn(page.locator('#tankStatsAvg canvas').first(), 0.95)
  await shows(write(frags), write(damage_dealt))

  const [counts] = await ask('tanks/achievements', players.xbox, `&tank_id=${tank_id}`)
  const { achievements, ribbons } = counts!
  await page.getByText(`Awards (${Object.keys(achievements).length})`).waitFor()
  // Two kinds of spotting count as one ribbon.
  await page.getByText(`Battle Ribbons (${Object.keys(ribbons).length - 1})`).waitFor()
  const close = page.getByText('Close', { exact: true })
  const awards = page.locator('[id*=_achievement_]')
  for (const award of [awards.first(), awards.last()]) {
    await award.tap()
    await close.tap()
    await close.waitFor({ state: 'hidden' })
  }

  // Places count from the end of the page: 2 is the last but one, 1 the last.
  for (const [place, target] of [
    [2, 'tankComparisonScreen'],
    [1, 'encyclopediaTankScreen'],
  ] as const) {
    await waitForRest(page)
    // More than the page is high; the browser stops at the bottom.
    await scroll(page, 100_000)
    await page.locator(`#maincontent > :nth-last-child(${place})`).tap()
    await waitForScreen(page, target)
    await shows(name)
    await goBack(page)
    await waitForScreen(page, 'tankStatScreen')
  }
})
