/*
 * Leads a guest and a signed-in player through the encyclopedia and compares what the pages show
 * with the vehicles and packages that the test services hand out. Section titles and cells are
 * read from the DOM, while figures drawn on a canvas are awaited through watchDrawings. Data sizes
 * and faults are set with services.send before the page asks for the data concerned. Much of the
 * checking is about the way back: which list, package or screen is found there.
 */
import type { Locator, Page } from 'playwright'
import { expect, test } from 'vitest'
import { services } from './support/app_server.ts'
import { watchDrawings } from './support/drawings.ts'
import { write } from './support/figures.ts'
import { goBack, openScreen, waitForScreen } from './support/navigation.ts'
import { openLoginScreen } from './support/open_app.ts'
import { meanwhile, waitForRest } from './support/rest.ts'
import { tapAt, tapIn } from './support/swipe.ts'
import { allVehicles, type Package, packagesOf, signIn, type Vehicle } from './support/tank_player.ts'

/**
 * The order counts: the numbers in the section titles are compared with this list place by place.
 */
const types = ['lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG']

/**
 * Ends on the list of vehicles, with its first section title in place, so a caller can read the
 * titles at once.
 */
async function openAsGuest(screen: 'phone' | 'tablet' = 'phone'): Promise<Page> {
  const page = await openLoginScreen({ platform: 'Android', screen })
  await page.locator('#guestlogin').tap()
  await page.locator('img[src*=bottombar_treadex]').tap()
  await page.locator('.tanktypelist').first().waitFor()
  return page
}

const openVehicle = (page: Page, { tank_id }: Vehicle) => openScreen(page, 'encyclopediaTankScreen', { tank_id })

/** Turns a wheel on by one entry. */
const turn = (wheel: Locator) => tapIn(wheel, 0.7)

/** The drawing below the header, counted from 0. */
const drawing = (page: Page, place: number) => page.locator('#maincontent canvas').nth(place + 1)

/**
 * Matches the section titles in either of two states, so that the count of titles doesn't depend
 * on which sections are open.
 */
const titles = (page: Page) => page.locator('.tanktypelist').locator('.collapsed, .collapsedinactive')

test('a guest goes from a nation to one of its vehicles, also when there are hundreds', async () => {
  // Comes before allVehicles and before the app starts, so that the expected numbers and the page
  // rest on the same large set.
  await services.send({ largeData: true })
  const vehicles = await allVehicles()
  const page = await openAsGuest()
  // Takes the number in brackets out of each title, so a title ending in "(12)" gives 12. A title
  // without one gives NaN, which equals no expected count, and the poll goes on.
  const counts = async () => (await titles(page).allTextContents()).map((title) => Number(/\((\d+)\)/.exec(title)?.[1]))
  const countBy = (nation: string, field: 'type' | 'tier', values: unknown[]) =>
    values.map((value) => vehicles.filter((vehicle) => vehicle.nation === nation && vehicle[field] === value).length)

  await expect.poll(counts).toEqual(countBy('usa', 'type', types))
  // Breaks the connection of a single picture request. It has to be set up before the section
  // opens, since opening it is what asks for the pictures.
  await page.route('**/pictures/vehicle/**', (route) => route.abort(), { times: 1 })
  await titles(page).nth(1).tap()
  await page.locator('.tankcell').first().waitFor()
  // The one whose connection has broken comes too.
  await page.locator('.tankcell img[src*=gen_tankload]').first().waitFor({ state: 'detached' })
  // One entry on, the wheel goes from the U.S.A. to France. The second section was opened before
  // and has to stay open, so the cells are now the French medium tanks.
  await turn(drawing(page, 1))
  const french = vehicles.filter(({ nation }) => nation === 'france')
  await expect.poll(counts).toEqual(countBy('france', 'type', types))
  await expect.poll(() => page.locator('.tankcell').count()).toBe(countBy('france', 'type', ['mediumTank'])[0])

  await page.getByText('By Tier').tap()
  await expect.poll(counts).toEqual(countBy('france', 'tier', [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]))
  await page.getByText('A-Z', { exact: true }).tap()
  // Sorted by name there is one section, which holds all the vehicles of the nation.
  await expect.poll(counts).toEqual([french.length])
  // Compares with < and not by locale, so capitals come before small letters; localeCompare could
  // expect another order than the page shows.
  const names = french.map(({ name }) => name).sort((a, b) => (a < b ? -1 : 1))
  expect(await page.locator('.tankcell > div:last-of-type').allTextContents()).toEqual(names)

  // A vehicle without a price, or with a price of 0, is passed over, as the price is checked
  // below.
  const vehicle = french.find(({ price_credit }) => price_credit)!
  const { shows } = await watchDrawings(page)
  await page.getByText(vehicle.name, { exact: true }).tap()
  await shows(vehicle.name, 'France')
  await expect.poll(() => page.locator('.tankprice').textContent()).toContain(write(vehicle.price_credit))
  await page.getByText(vehicle.description!).waitFor()

  const details = page.getByText('Close', { exact: true })
  // Three ways to close the details: the button, the way back and a tap near the corner of the
  // page. The tap inside the details must not close them, or going back would leave the vehicle's
  // page and the next round would find no module to tap.
  for (const close of [() => details.tap(), () => goBack(page), () => tapAt(page, 4, 4)]) {
    await page.locator('.inventory img').first().tap()
    await page.locator('[id$=_detail_scrollingsection]').tap()
    await close()
    await details.waitFor({ state: 'hidden' })
  }
  await goBack(page)
  // The list comes back still sorted by name, with its one section.
  await expect.poll(counts).toEqual([french.length])
})

test.each(['phone', 'tablet'] as const)('on a %s figures and modules follow the chosen package', async (screen) => {
  const vehicle = (await allVehicles()).find(({ nation, tier }) => nation === 'usa' && tier === 6)!
  const [stock, second, third] = await packagesOf(vehicle)
  const page = await openAsGuest(screen)
  const { shows } = await watchDrawings(page)
  // The rate of fire stands further down, so the tab is scrolled into view first; afterwards the
  // page returns to the top, where the next step expects it. The damage per minute uses the first
  // shell and is rounded down: 240 damage at 4.51 rounds a minute is 1082.4 and reads as 1082.
  const showsPackage = async ({ name, hp, shells, gun }: Package) => {
    await shows(name, write(hp))
    await page.locator('#encyclopediaTankTab').evaluate((tab) => tab.scrollIntoView())
    await shows(`${write(Math.floor(shells[0]!.damage * gun.fire_rate))} dpm`, `${write(gun.fire_rate, 2)} r/min`)
    await page.locator('#maincontent').evaluate((content) => content.scrollTo(0, 0))
  }
  const showsPrice = ({ name, price_xp }: Package) => shows(name, write(price_xp))
  await openVehicle(page, vehicle)
  await showsPackage(stock!)
  await drawing(page, 2).scrollIntoViewIfNeeded()
  await turn(drawing(page, 2))
  await showsPackage(second!)

  await page.getByText('Configuration', { exact: true }).tap()
  const { gun, turret, engine, suspension, shells } = second!
  await shows(gun.name, turret.name, engine.name, suspension.name)
  // Each entry pairs a heading with its figure. Penetration joins the values of all shells in
  // their order, such as 120/150/40.
  const popups = [
    ['Penetration (mm)', shells.map(({ penetration }) => penetration).join('/')],
    ['View Range (m)', write(turret.view_range)],
    ['Engine Power (h.p.)', write(engine.power)],
    ['Traverse Speed (deg/sec)', write(suspension.traverse_speed)],
  ]
  const modules = page.locator('#treadexConfigurationDetails canvas')
  const close = page.getByText('Close', { exact: true })
  // A tablet shows all four pairs after one tap, hence the flattened list. A phone opens them one
  // by one.
  if (screen === 'tablet') {
    // "Close" comes up so near its middle that the app would take the next tap for the second half of a double one.
    await modules.first().tap({ position: { x: 10, y: 10 } })
    await shows(...popups.flat())
    await close.tap()
  } else {
    for (const [index, texts] of popups.entries()) {
      // The first canvas is none of the four modules, so the entry at index 0 belongs to the
      // canvas at index 1.
      await modules.nth(index + 1).tap()
      await shows(...texts)
      await close.tap()
      // The next module can't be tapped reliably until the popup over it has gone.
      await close.waitFor({ state: 'hidden' })
    }
  }

  // The tab comes back with the package that it was left with, and the wheel with it.
  await page.getByText('Statistics', { exact: true }).tap()
  await showsPackage(second!)
  await drawing(page, 2).scrollIntoViewIfNeeded()
  // One turn from the second package leads to the third. Had the wheel fallen back to the first
  // entry, the turn would give the second package and the next check would fail.
  await turn(drawing(page, 2))
  await showsPackage(third!)
  await goBack(page)
  // Back here the package is known by its name and XP price. The third package, chosen on the page
  // just left, must not have carried over.
  await showsPrice(second!)
  await drawing(page, 2).scrollIntoViewIfNeeded()
  await turn(drawing(page, 2))
  await showsPrice(third!)

  await goBack(page)
  await page.getByText('Statistics', { exact: true }).waitFor()
  await goBack(page)
  await page.locator('.tanktypelist').first().waitFor()
})

test("from a vehicle of one's own to its page in the encyclopedia, and all the way back", async () => {
  const page = await openLoginScreen()
  await signIn(page)
  await page.locator('#maincontent canvas').last().tap()
  await page.locator('#playerStatsVehicleUsage').waitFor()
  await page.getByText('My Tanks', { exact: true }).tap()
  await page.locator('.tankrow canvas').first().tap()
  await waitForScreen(page, 'tankStatScreen')
  const { tap } = await watchDrawings(page)
  await page.getByText('Battle Ribbons').waitFor()
  // The button is drawn on a canvas at the lower end of the page, so the page is scrolled down
  // before the tap looks for it.
  await page.locator('#maincontent').evaluate((content) => content.scrollTo(0, content.scrollHeight))
  await tap('Treadex')
  await waitForScreen(page, 'encyclopediaTankScreen')
  await drawing(page, 0).tap()
  await waitForScreen(page, 'tankStatScreen')
  // A single step back has to reach the list of vehicles. If the visit to the encyclopedia had
  // left entries of its own in the history, this step would end there.
  await goBack(page)
  await page.locator('.tankrow').first().waitFor()
})

test('what the server lacks leaves pages that read right and can be left', async () => {
  const [vehicle] = await allVehicles()
  const { tank_id, name } = vehicle!
  // Makes one call answer with status "ok" but with the given data, so the app meets gaps and not
  // an error.
  const answer = (call: string, data: unknown) =>
    services.send({ fault: { call: `encyclopedia/${call}`, json: { status: 'ok', data } } })
  await answer('vehicles', { [tank_id]: { tank_id, name, nation: 'ussr', type: 'SPG', tier: 1 } })
  await answer('vehiclepackages', { [tank_id]: null })
  await answer('vehicleupgrades', { [tank_id]: null })
  const page = await openAsGuest()
  // At least one section has to read "(0)"; the one vehicle that is left belongs to another nation
  // than the first shown.
  expect(await titles(page).allTextContents()).toEqual(expect.arrayContaining([expect.stringMatching(/\(0\)$/)]))
  await titles(page).first().tap()
  // count() doesn't wait, so a 0 taken before the page has settled would prove nothing.
  await waitForRest(page)
  expect(await page.locator('.tankcell').count()).toBe(0)

  const { shows } = await watchDrawings(page)
  await openVehicle(page, vehicle!)
  await shows(name, '--')
  expect(await page.locator('.tankprice').textContent()).toBe('0')
  expect(await page.locator('.tankdescription').textContent()).toBe('--')
  await goBack(page)
  await titles(page).first().waitFor()

  await services.send({ reset: true })
  await services.send({ fault: { call: 'encyclopedia/vehiclepackages', noAnswer: true } })
  // Another id than before, so that nothing the app may have kept from the first visit can stand
  // in for the answer that never comes.
  await openVehicle(page, { ...vehicle!, tank_id: tank_id + 1 })
  await meanwhile(page, async () => {
    // Waits until the list has gone, for a step back before that would leave the list itself.
    await page.locator('.tanktypelist').first().waitFor({ state: 'detached' })
    await goBack(page)
  })
  await titles(page).first().waitFor()
})
