/*
 * Walks through the ship encyclopedia in a browser: the list with its filter, a ship's modules,
 * upgrades and research, the commander skills, and the two tabs that a player has. Many expected
 * names and numbers are asked of the service, so they follow its data. Much of the app is drawn on
 * canvases, where there is no element to find, so tapIn aims at a fraction of a drawing's width
 * and height. Several tests open the list first, because they end by stepping back to it.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { askNavalService, captains, openNavalGame } from './support/naval_game.ts'
import { goBack, openScreen } from './support/navigation.ts'
import { swipe, tapIn } from './support/swipe.ts'
import { turnAndBack } from './support/turn.ts'

const allShips = async () => Object.values(await askNavalService('encyclopedia/ships'))

/** Drawings that are out of sight don't count. */
const drawing = (page: Page, place: number, container = '#maincontent') =>
  page.locator(`${container} canvas`).nth(place)

/**
 * Matches the end of the id only, as what stands before the name differs.
 */
const statBar = (page: Page, name: string) => page.locator(`#encyclopediaStats_section [id$=_${name}]`)

/** The first of the drawer's large buttons. */
async function openShipList(page: Page): Promise<void> {
  // The left end of the top bar opens the drawer, and the next tap must land inside it.
  await tapIn(drawing(page, 0, '#outercontainer'), 0.07)
  await tapIn(drawing(page, 0, '#controlmask'))
  await page.locator('#shipListMain_body_section').waitFor()
}

const openShip = (page: Page, shipId: number) => openScreen(page, 'encyclopediaShipScreen', { shipId })

test('a guest narrows the list of all ships by letters and by a filter, which it keeps', async () => {
  const { page, readTexts, shows } = await openNavalGame('phone')
  const ships = await allShips()
  await openShipList(page)
  await shows(
    '300 / 300',
    'I',
    ...ships.filter(({ tier, nation }) => tier === 1 && nation === 'japan').map(({ name }) => name),
  )

  const box = page.locator('#maincontent input')
  await box.tap()
  let typed = ''
  for (const letter of 'an') {
    typed += letter
    await box.press(letter)
    // One letter finds only names that begin with it, while two or more are found anywhere:
    // "Titan" is missing for "a" and present for "an".
    const found = ships.filter(({ name }) =>
      typed.length === 1 ? name.toLowerCase().startsWith(typed) : name.toLowerCase().includes(typed),
    )
    // The list runs from the lowest tier up. Sorting keeps the order of equal tiers, so the first
    // name expected is the first of its tier in the service's answer.
    await shows(`${found.length} / 300`, found.sort((a, b) => a.tier - b.tier)[0]!.name)
  }

  // The filter counts at once: destroyers, then those of tier V.
  await tapIn(drawing(page, 0))
  await shows('Destroyers')
  const destroyers = ships.filter(({ name, type }) => name.toLowerCase().includes('an') && type === 'Destroyer')
  await tapIn(drawing(page, 2), 0.25, 0.25)
  await shows(`${destroyers.length} / 300`)
  // All the destroyers found that share the tier of the first one. The ship itself was taken out
  // of the others, hence the + 1 in the counts below.
  const [ship, ...others] = destroyers.filter(({ tier }) => tier === destroyers[0]!.tier)
  // The tiers stand in two rows of five. Tier 7 is the second in its row, at 0.1 + 0.2 * 1 = 0.3
  // of the width, and in the lower row at 0.75 of the height.
  await tapIn(drawing(page, 5), 0.1 + 0.2 * ((ship!.tier - 1) % 5), ship!.tier > 5 ? 0.75 : 0.25)
  await shows(`${others.length + 1} / 300`)
  await goBack(page)
  await shows(ship!.name, `${others.length + 1} / 300`)
  await tapIn(drawing(page, 0))
  await shows('Destroyers')
  // The second way out of the filter, after the step back above. Both keep what was chosen.
  await tapIn(drawing(page, 11))
  await shows(ship!.name, `${others.length + 1} / 300`)

  await openShipList(page)
  await shows(ship!.name, `${others.length + 1} / 300`)
  // Opened anew from the drawer, the list still has the filter and the letters.
  expect(await box.inputValue()).toBe('an')

  // Makes it "anq", which no name contains. The total stays on the page with a zero before it.
  await box.press('q')
  await page.getByText('No matching ships found').waitFor()
  expect(await readTexts()).toContain('0 / 300')
})

test.each(['Android', 'iOS'] as const)('on %s a module turns wheels that it needs, and says so', async (platform) => {
  // The player is left undefined to reach the platform behind it, so this is a guest.
  const { page, shows, readTexts } = await openNavalGame('phone', undefined, platform)
  await openShip(page, 4287510224)
  const ship = (await allShips()).find(({ ship_id }) => ship_id === 4287510224)!
  // The values of the ship as it comes. They are compared at the start and again at the end, when
  // the choice is forgotten.
  const { armour, weaponry } = ship.default_profile
  await shows(ship.name, String(armour.total), String(weaponry.artillery))

  // Each wheel is tapped left of its middle for the first module and right of it for the second.
  const choose = (wheel: number, module: 1 | 2) =>
    tapIn(page.locator(`#encyclopediaModule_section [id$=_listitem_${wheel}]`), module === 2 ? 0.7 : 0.3, 0.6)
  const [hull, guns] = [2, 3]
  const notice = page.getByText('Module selection changed due to pre-requisites.')
  // The second guns need the second hull, so one tap turns two wheels and brings the notice.
  await choose(guns, 2)
  await notice.waitFor()
  await shows('Main Battery - Mk. 2', 'Hull - Mk. 2', '(+5)')
  await page.getByText('OK', { exact: true }).tap()
  // The choice has to outlast a turn of the screen.
  await turnAndBack(page)
  await shows('Main Battery - Mk. 2', 'Hull - Mk. 2', '(+5)')

  // The page is full of wheels: a finger that goes up on one of them moves the page, and one that goes aside the wheel.
  const readTop = () => page.locator('#encyclopedia_mainBody').evaluate((body) => body.scrollTop)
  const top = await readTop()
  const torpedoes = page.locator('#encyclopediaModule_section [id$=_listitem_4]')
  // Goes mostly up and a little aside. Each of these swipes has some of both directions, so the
  // larger one must decide.
  await swipe(torpedoes, -20, -150)
  await expect.poll(readTop).toBeGreaterThan(top)
  // The next finger would only stop a page that still moves.
  for (let last = -1, now = top; now !== last; await page.waitForTimeout(100)) [last, now] = [now, await readTop()]
  // The 20 pixels aside have not turned the wheel.
  await shows('Torpedo Tubes - Mk. 1')
  await swipe(torpedoes, -150, 20)
  await shows('Torpedo Tubes - Mk. 2')
  await swipe(torpedoes, 150, -20)
  await shows('Torpedo Tubes - Mk. 1')

  // What is behind the bar, and back to the same modules.
  await tapIn(statBar(page, 'artillery'))
  await shows('Main Battery', '14.5 r/min')
  await goBack(page)
  await shows('Main Battery - Mk. 2', '(+5)')

  // It works the other way round as well: the first hull can't carry the second guns, so they go
  // back too.
  await choose(hull, 1)
  await notice.waitFor()
  await shows('Main Battery - Mk. 1', 'Hull - Mk. 1')
  // Lights the button in the notice that keeps it from coming again, which the end of this part
  // relies on.
  await page.locator('#controlmask img[src*=icon_button1]').tap()
  await page.locator('#controlmask img[src*=icon_button1_lit1]').waitFor()
  // The notice goes with the page, too.
  if (platform === 'iOS') await turnAndBack(page)
  else await page.getByText('OK', { exact: true }).tap()
  await notice.waitFor({ state: 'detached' })
  // With the first modules back there is no difference left to show. The texts are read
  // repeatedly, as the page may still be changing.
  await expect.poll(async () => (await readTexts()).some((text) => text.startsWith('(+'))).toBe(false)
  await choose(guns, 2)
  await shows('Hull - Mk. 2', '(+5)')
  // That something stays away can only be seen after giving it time to come.
  await page.waitForTimeout(1200)
  expect(await notice.count()).toBe(0)

  // Loaded anew, the page forgets the choice, and a step back doesn't find it again.
  await tapIn(drawing(page, 0, '#outercontainer'), 0.93)
  await shows('Hull - Mk. 1')
  await tapIn(statBar(page, 'armour'))
  await shows('Citadel Armor')
  await goBack(page)
  await shows(String(armour.total), String(weaponry.artillery))
})

test.each([
  ['carrier', 4281317360, ['Aircraft', 'Artillery'], ['Torpedoes'], 'Secondary Battery'],
  ['battleship', 4276041424, ['Artillery'], ['Torpedoes', 'Aircraft'], 'Main Battery'],
] as const)('the page of a %s has the bars that it needs', async (_, shipId, bars, missing, detail) => {
  const { page, shows, readTexts } = await openNavalGame('tablet')
  await openShip(page, shipId)
  await shows('Survivability', ...bars, 'AA Guns', 'Maneuverability', 'Concealment')
  // Each reading is a single look, so it comes after the bars that must be there.
  for (const bar of missing) expect(await readTexts()).not.toContain(bar)
  // The same bar leads to the secondary guns on a carrier and to the main ones on a battleship.
  await tapIn(statBar(page, 'artillery'))
  await shows(detail)
})

test('upgrades tell what they change, and the line of research leads on and back to where it began', async () => {
  const { page, shows } = await openNavalGame('phone')
  await openShipList(page)
  await shows('300 / 300')
  await openShip(page, 4292786160)
  const next = await askNavalService('encyclopedia/ships', 'ship_id=4292786160')
  // The successors are the keys of an object, and the in operator turns the numeric id into such a
  // key.
  const successors = (await allShips()).filter(({ ship_id }) => ship_id in next[4292786160]!.next_ships!)
  await page.locator('[id*=_upgrade_]').first().tap()
  await page.getByText('main battery repair time').waitFor()
  await page.getByText('CLOSE').tap()
  await page.getByText('CLOSE').waitFor({ state: 'detached' })

  await shows(...successors.map(({ name }) => name))
  // Taps a place in the line of research and waits until the title held by the controller is the
  // ship expected, so that the next step doesn't act on the page before.
  const follow = async (x: number, y: number, name: string) => {
    await page.locator('#encyclopediaNextShip_section').scrollIntoViewIfNeeded()
    await tapIn(drawing(page, 1, '#encyclopediaNextShip_section'), x, y)
    await expect.poll(() => page.evaluate(() => window.app.controller.context['TopTitle'])).toBe(name)
  }
  // By a name to the ship before this one, back by an arrow, and on by a picture.
  await follow(0.15, 0.66, 'Slate')
  // The next tap aims at Slate's own line of research, so the text from it has to be there first.
  await page.getByText('None', { exact: true }).waitFor()
  await follow(0.675, 0.64, 'Driftwood')
  await follow(0.84, 0.15, successors[0]!.name)
  await tapIn(statBar(page, 'armour'))
  await shows('Citadel Armor')
  await goBack(page)
  await shows(successors[0]!.name, 'Maneuverability')
  // A single step leads to the list, although three ships were followed in between: they leave no
  // steps of their own.
  await goBack(page)
  await shows('300 / 300')
})

test('commander skills stand in the order of their cost, and tell what they teach', async () => {
  const { page } = await openNavalGame('phone')
  await openScreen(page, 'commanderSkillsList')
  const skills = page.locator('[id*=_captain_skill_]')
  await skills.first().waitFor()
  const costs = (await skills.allTextContents()).map(Number)
  // toSorted gives a copy. With sort the costs would be put in order in place and compared with
  // themselves, which can't fail.
  expect(costs).toEqual(costs.toSorted((a, b) => a - b))
  expect(costs).toHaveLength(22)
  // The last is the dearest, as the order was just checked.
  await skills.last().tap()
  await page.getByText('Training Cost 5').waitFor()
})

test('a player sees the ship, or what he has done with it, and comes back to the tab that he has seen last', async () => {
  const { page, shows } = await openNavalGame('phone', 'SaltyBiscuit')
  // He has looked at somebody else's record before.
  await page.evaluate(() => window.app.controller.UpdateContext({ stat_id: 61000010 }))
  await openShipList(page)
  await shows('300 / 300')
  await openShip(page, 4276041424)
  await shows('Survivability')
  // Counted from zero: the ship itself is 0 and the player's record with it is 1.
  const tab = (place: number) => page.locator('[id*=_tabElement_]').nth(place)
  const isLit = (place: number) => tab(place).locator('img[src*=_lit1]').waitFor()
  await isLit(0)
  await tab(1).tap()
  // Asked with his own id, so the number would differ if the page took the other player from the
  // context set above.
  const battles = await askNavalService('ships/stats', `account_id=${captains.SaltyBiscuit}&ship_id=4276041424`)
  await shows('Avg XP', String(battles[captains.SaltyBiscuit]![0]!.pvp.battles))
  await isLit(1)
  // The top bar's button loads the page anew.
  const tabBefore = await tab(1).elementHandle()
  await tapIn(drawing(page, 0, '#outercontainer'), 0.93)
  // Waits until the old tab has left the document. Otherwise the checks below could be met by the
  // page before the reload.
  await page.waitForFunction((element) => !element?.isConnected, tabBefore)
  await shows('Avg XP')
  await isLit(1)

  await tab(0).tap()
  await shows('Survivability')
  await tapIn(statBar(page, 'armour'))
  await shows('Citadel Armor')
  // Back from the details he finds the ship's tab, the last that he saw, and not the record opened
  // earlier.
  await goBack(page)
  await shows('Survivability')
  await isLit(0)
  // Changing tabs adds no step, so one is enough to reach the list.
  await goBack(page)
  await shows('300 / 300')
})
