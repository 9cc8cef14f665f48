/*
 * Drives the app in a browser and compares the naval service records on the page with the figures
 * that the game service gives for the same account or ship. askCaptain and askShips fetch those
 * figures, linesOf turns them into the expected lines, and shownLines reads the page again and
 * again until both agree. A single reading, such as count or readTexts, doesn't wait, so it comes
 * after a step that does. Faults go to the services before the step whose calls they are meant to
 * hit.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import type { BattleType } from '../services/data/naval/captains.ts'
import type { SeaBattles } from '../services/data/naval/logbooks.ts'
import { services } from './support/app_server.ts'
import { write } from './support/figures.ts'
import { askNavalService, captains, openNavalGame } from './support/naval_game.ts'
import { goBack, openScreen } from './support/navigation.ts'
import { waitForRest } from './support/rest.ts'

const veteran = captains.SaltyBiscuit

/** What stands in the blocks of a record, line for line. */
function linesOf(all: SeaBattles): string[] {
  // Hits and shots are kept for each kind of weapon, while the page has one hit ratio for all
  // three, so they are added up before the division.
  const { main_battery, second_battery, torpedoes } = all
  const guns = [main_battery, second_battery, torpedoes]
  const sum = (count: 'hits' | 'shots') => guns.reduce((total, battery) => total + battery[count], 0)
  // Takes a share of one: 0.5 becomes 50 with two decimals. The sign isn't added here, as the
  // victories have one and the hit ratio has none.
  const percentage = (share: number) => write(100 * share, 2)
  // Divides by the number of battles, so linesOf needs a record with at least one battle. Who has
  // none gets a sentence instead of lines.
  const mean = (total: number) => write(total / all.battles, 2)
  // The order counts. Ten totals come first, then six means per battle, then four bests, and a
  // label like "Damage Caused" is in all three groups, so only its place tells which is meant.
  return [
    `Battles ${write(all.battles)}`,
    `Victories ${write(all.wins)} (${percentage(all.wins / all.battles)}%)`,
    `Battles Survived ${write(all.survived_battles)}`,
    `Hit Ratio ${percentage(sum('hits') / sum('shots'))}`,
    `Damage Caused ${write(all.damage_dealt)}`,
    `Warships Destroyed ${write(all.frags)}`,
    `Aircraft Destroyed ${write(all.planes_killed)}`,
    `Base Capture ${write(all.capture_points)}`,
    `Base Defense ${write(all.dropped_capture_points)}`,
    `Total Experience ${write(all.xp)}`,
    `Experience ${mean(all.xp)}`,
    `Damage Caused ${mean(all.damage_dealt)}`,
    `Warships Destroyed ${mean(all.frags)}`,
    `Aircraft Destroyed ${mean(all.planes_killed)}`,
    `Base Capture ${mean(all.capture_points)}`,
    `Base Defense ${mean(all.dropped_capture_points)}`,
    `Experience ${write(all.max_xp)}`,
    `Damage Caused ${write(all.max_damage_dealt)}`,
    `Warships Destroyed ${write(all.max_frags_battle)}`,
    `Aircraft Destroyed ${write(all.max_planes_killed)}`,
  ]
}

/**
 * Runs inside the page and joins the first and the last child of each row with a space. A row with
 * an empty value therefore ends in a space.
 */
const readLines = (page: Page) =>
  page
    .locator('.playerstat > div')
    .evaluateAll((lines) =>
      lines.map(({ firstChild, lastChild }) => `${firstChild?.textContent} ${lastChild?.textContent}`),
    )

/**
 * Gives an expectation that reads anew until it holds or its time is up, so it has to be awaited.
 */
const shownLines = (page: Page) => expect.poll(() => readLines(page))

/**
 * The first tap needs the type that the page shows now, so a chain of choices must name each one
 * in turn. The second looks only inside the mask, where the same words on the page behind don't
 * count.
 */
async function choose(page: Page, from: string, to: string): Promise<void> {
  await page.getByText(from, { exact: true }).tap()
  await page.locator('#controlmask').getByText(to, { exact: true }).tap()
}

async function askCaptain(account_id: number, type: BattleType): Promise<SeaBattles> {
  // The service answers with an object keyed by account id, and the extra field asks for the
  // statistics of this one type.
  const answer = await askNavalService('account/info', `account_id=${account_id}&extra=statistics.${type}`)
  return answer[account_id]!.statistics[type]
}

async function askShips(account_id: number, type: BattleType) {
  const query = `account_id=${account_id}&extra=${type}`
  const ships = (await askNavalService('ships/stats', query))[account_id]!
  // Ships without a battle of this type drop out, and the others stand by warships destroyed, most
  // first: 3, 9 and 5 become 9, 5 and 3. The tests take the first as the best ship.
  const fought = ships.filter((ship) => ship[type].battles).sort((a, b) => b[type].frags - a[type].frags)
  const ids = fought.map(({ ship_id }) => ship_id)
  // An array in a template is joined with commas, so one request names all the ships.
  const names = await askNavalService('encyclopedia/ships', `language=en&ship_id=${ids}`)
  // The encyclopedia's fields come last and win where both have the same key. The result has the
  // statistics that linesOf reads, and also name and type.
  return fought.map((ship) => ({ ...ship[type], ...names[ship.ship_id]! }))
}

test.each(['phone', 'tablet'] as const)(
  'on a %s a player reads his record, in each type of battles',
  async (screen) => {
    const { page, shows } = await openNavalGame(screen, 'SaltyBiscuit')
    await openScreen(page, 'serviceRecordLogIn')
    const random = await askCaptain(veteran, 'pvp')
    await shownLines(page).toEqual(linesOf(random))
    // Warships destroyed for each battle that he did not survive: 12 in 10 battles, 4 of them
    // survived, make 12 / 6 = 2.
    const kills = write(random.frags / (random.battles - random.survived_battles), 2)
    await shows('SaltyBiscuit', 'Level', '12', '14', write(random.battles), write(random.xp / random.battles), kills)

    await page.locator('#serviceMain_Body canvas').first().tap()
    await shows('Premium Days', '3', '4,200', '12,345,678', '81,000')

    const medal = page.locator('[id*=_achievement_]').filter({ hasText: '1,500' })
    await medal.tap()
    await page.getByText('Number Awarded: 1,500').waitFor()
    await page.getByText('CLOSE').tap()
    // The tap on CLOSE doesn't wait for the window to go, and while it stands it could catch the
    // next tap.
    await page.getByText('Number Awarded:').waitFor({ state: 'detached' })

    const destroyers = (await askShips(veteran, 'pvp')).filter(({ type }) => type === 'Destroyer')
    // The share of one class in all random battles: 25 battles with destroyers out of 200 give
    // 12.5%.
    const battles = destroyers.reduce((sum, ship) => sum + ship.battles, 0)
    await page.locator('#playerStatBottom canvas').last().scrollIntoViewIfNeeded()
    await shows(`${write(battles)} (${write((100 * battles) / random.battles, 2)}%)`)

    await choose(page, 'Random Battles', 'Co-op Battles')
    await shownLines(page).toEqual(linesOf(await askCaptain(veteran, 'pve')))
    // Medals belong to the random battles above. The count is taken at once, which works because
    // the co-op lines have already been waited for.
    expect(await page.locator('[id*=_achievement_]').count()).toBe(0)
    await choose(page, 'Co-op Battles', 'Team Battles')
    await page.getByText('This player has not fought any battles in this game mode.').waitFor()

    // All of it was one page.
    await goBack(page)
    await shows('WARSHIP STATS')
  },
)

test('a ship has a record of its own, from which the way leads back to the list', async () => {
  const { page, shows } = await openNavalGame('phone', 'SaltyBiscuit')
  await openScreen(page, 'serviceRecordLogIn')
  await page.locator('[id$=_tabElement_1]').tap()
  // The list on the page is expected to begin with the same ship as askShips does.
  const [best] = await askShips(veteran, 'pvp')
  await shows(best!.name, write(best!.frags))
  await page.locator('#playerStatsSelect_sub canvas').first().tap()
  await shownLines(page).toEqual(linesOf(best!))

  await choose(page, 'Random Battles', 'Ranked Battles')
  // Looked up by name, since the ranked figures may put another ship first.
  const ranked = (await askShips(veteran, 'rank_solo')).find(({ name }) => name === best!.name)
  await shownLines(page).toEqual(linesOf(ranked!))
  await goBack(page)
  // The type chosen on the ship's page also holds for the list behind it.
  await page.getByText('Ranked Battles', { exact: true }).waitFor()
  await shows('SERVICE RECORD', best!.name, write(ranked!.battles))
})

test('a search lists the players for the text in the box, and opens their records', async () => {
  const { page, shows, readTexts } = await openNavalGame('phone', 'SaltyBiscuit')
  await openScreen(page, 'player_search')
  const box = page.locator('input[type=search]')
  // The answer for "sea" comes after that for "seako".
  await services.send({ fault: { call: 'account/list', times: 1, delay: 1500 } })
  await box.tap()
  await box.pressSequentially('se')
  await waitForRest(page)
  // Two letters don't start a search, so there is no result yet, not even an empty one.
  expect(await page.getByText('No Search Results').count()).toBe(0)
  await box.pressSequentially('ako')
  await page.getByText('No Search Results').waitFor()
  // Longer than the delay of 1500 ms, so the late answer is in by now. Had it replaced the newer
  // one, the notice would be gone.
  await page.waitForTimeout(2000)
  expect(await page.getByText('No Search Results').isVisible()).toBe(true)

  await box.fill('')
  await box.pressSequentially('deeps')
  await shows('DeepSecret')
  // The answer for "dee" has a second one.
  const found = page.locator('#playerList canvas')
  // Waiting for exactly one also keeps the tap below clear, as a locator that matches two elements
  // is refused.
  await expect.poll(() => found.count()).toBe(1)
  await found.tap()
  await box.fill('')
  await box.pressSequentially('oldad')
  await shows('OldAdmiral')
  await found.tap()
  await shownLines(page).toEqual(linesOf(await askCaptain(61000010, 'pvp')))
  await page.locator('#serviceRecord_other_body canvas').first().tap()
  await shows('OldAdmiral', 'Experience')
  // Credits are for the owner's eyes. The texts are read once, so the page must have been shown
  // before.
  expect(await readTexts()).not.toContain('Credits')
  await goBack(page)
  await shows('OldAdmiral')
  // The step back from the record finds the search as it was left.
  expect(await box.inputValue()).toBe('oldad')

  // From here on a guest is asking, and he can read a record as well.
  await page.evaluate(() => window.app.controller.authHandler.UseAsGuest())
  await openScreen(page, 'serviceRecordOther', { statId: captains.LowTide, stat_id: captains.LowTide })
  await shownLines(page).toEqual(linesOf(await askCaptain(captains.LowTide, 'pvp')))
})

test('who has never been in battle, or has no rank, reads a plain page', async () => {
  const { page, shows, readTexts } = await openNavalGame('phone', 'DryDock')
  // The answer is a success without any season, and must be set before the screen asks for it.
  await services.send({ fault: { call: 'seasons/info', json: { status: 'ok', data: {} } } })
  await openScreen(page, 'serviceRecordLogIn')
  await page.getByText('This player has not fought any battles in this game mode.').waitFor()
  await shows('DryDock', 'Level', '1')
  // A division of zero by zero would show up as NaN, and a missing field as undefined.
  expect((await readTexts()).filter((text) => /--|NaN|undefined/.test(text))).toEqual([])
  await openScreen(page, 'player_ship_screen', { shipId: 4276041424 })
  await page.getByText('This player has not fought any battles with this warship in this game mode.').waitFor()
})

test('a player who never fires has no hit ratio, and nobody’s lost premium time shows', async () => {
  const { page, shows, readTexts } = await openNavalGame('phone', 'LowTide')
  await openScreen(page, 'serviceRecordLogIn')
  // As many lines as linesOf makes, so a missing ratio doesn't take its row away.
  await shownLines(page).toHaveLength(20)
  await page.locator('#serviceMain_Body canvas').first().tap()
  await shows('Credits')
  expect(await readTexts()).not.toContain('Premium Days')
  await openScreen(page, 'serviceRecordOther', { statId: 61000011, stat_id: 61000011 })
  // Without shots there is nothing to divide by, so the label stands alone. The space at the end
  // is the one that readLines puts between label and value, and the whole line must match.
  await shownLines(page).toContain('Hit Ratio ')
})

test('a login that has run out is told as such, also by a page that can do without the answer', async () => {
  const { page, shows } = await openNavalGame('phone', 'SaltyBiscuit')
  await services.send({ fault: { call: 'ships/stats', error: 'INVALID_ACCESS_TOKEN' } })
  // Opens directly on the ships and on co-op battles, so that the failing call is made at once.
  await openScreen(page, 'serviceRecordLogIn', { playerStats: 'ships', battleType: 'pve' })
  await shows('Login Error')
})
