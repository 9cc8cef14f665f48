/*
 * Drives the comparison of two vehicles as a guest: choosing them in a selector with wheels,
 * switching packages, moving between tabs and going back. Much of the page is drawn on canvas, so
 * taps go to shares of a drawing's width and height, and texts are read from the watched drawings.
 * Expected figures are computed from the same vehicle data that the server delivers. The chosen
 * pair itself is checked in the controller's context, which has to agree with what is drawn.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { services } from './support/app_server.ts'
import { watchDrawings } from './support/drawings.ts'
import { write } from './support/figures.ts'
import { goBack, openScreen } from './support/navigation.ts'
import { openLoginScreen } from './support/open_app.ts'
import { tapAt, tapIn } from './support/swipe.ts'
import { allVehicles, type Package, packagesOf, type Vehicle } from './support/tank_player.ts'

/** As the selector lists them. */
async function vehiclesOfTier(tier: number): Promise<Vehicle[]> {
  // The order has to match the wheel, as the tests find a vehicle by counting turns: one turn from
  // the first name leads to the second.
  return (await allVehicles())
    .filter((vehicle) => vehicle.tier === tier)
    .sort((a, b) => (a.short_name < b.short_name ? -1 : 1))
}

/**
 * Damage of the first shell times shots per minute, rounded down: 390 at 6.25 gives 2437, not
 * 2438.
 */
const firepower = ({ shells, gun }: Package) => `${write(Math.floor(shells[0]!.damage * gun.fire_rate))} dpm`

/**
 * Enters as a guest, so no account or vehicles of a player are involved.
 */
async function openComparison(screen: 'phone' | 'tablet'): Promise<Page> {
  const page = await openLoginScreen({ platform: 'Android', screen })
  await page.locator('#guestlogin').tap()
  await page.getByText('Tank Comparison', { exact: true }).tap()
  await page.getByText('TANK COMPARISON', { exact: true }).waitFor()
  return page
}

/** The drawings of the page: the vehicles, then their packages. */
const drawings = (page: Page) => page.locator('#maincontent canvas')
/**
 * The drawings are told apart by their order on the page: 1 is the left vehicle, 2 the right one
 * and 3 the packages. A canvas added before them would shift all three.
 */
const left = (page: Page) => drawings(page).nth(1)
const right = (page: Page) => drawings(page).nth(2)

/**
 * The selector lies in the mask over the page, so its canvas doesn't count among the drawings. Its
 * absence means that it is closed.
 */
const selector = (page: Page) => page.locator('#controlmask canvas')

/** The tier wheel turns from its empty entry back to the last one. */
const chooseHighestTier = (page: Page) => tapIn(selector(page), 0.48, 0.28)
/**
 * Moves the wheel one vehicle forward; the tests rely on that when they name the vehicle they
 * expect.
 */
const turnToNextVehicle = (page: Page) => tapIn(selector(page), 0.78, 0.52)
const tapUpdate = (page: Page) => tapIn(selector(page), 0.25, 0.9)
const tapCancel = (page: Page) => tapIn(selector(page), 0.75, 0.9)

/** While no vehicle stands on the wheel, the button does nothing. */
async function update(page: Page): Promise<void> {
  // Taps again on each poll until the selector has gone, because a tap that comes while the wheel
  // still turns is lost.
  const isOpen = async () => {
    await tapUpdate(page)
    return (await selector(page).count()) > 0
  }
  await expect.poll(isOpen).toBe(false)
}

/**
 * Both sides are undefined as long as nothing has been chosen.
 */
const chosen = (page: Page) =>
  page.evaluate(() => {
    const { tank_left, tank_right } = window.app.controller.context
    return [tank_left, tank_right]
  })

test.each(['phone', 'tablet'] as const)('on a %s a guest compares two vehicles and their packages', async (screen) => {
  const [first, second, third] = (await vehiclesOfTier(10)) as [Vehicle, Vehicle, Vehicle]
  const packages = (await Promise.all([first, second, third].map(packagesOf))) as [Package[], Package[], Package[]]
  // Needs two packages for the first vehicle and at least one for each of the others; the first in
  // each list is what the page shows on choosing.
  const [[stock, other], [rival], [last]] = packages
  const page = await openComparison(screen)
  const { shows } = await watchDrawings(page)

  await left(page).tap()
  await chooseHighestTier(page)
  await shows(first.short_name, second.short_name)
  // The first tap on the tier brings up its vehicles with none chosen yet; this turn puts the
  // first one on the wheel.
  await turnToNextVehicle(page)
  await update(page)
  // The empty right side is drawn with dashes until a vehicle is chosen there.
  await shows(first.name, firepower(stock!), '-- dpm')

  // The other side begins with the same choice.
  await right(page).tap()
  await shows(first.short_name, second.short_name)
  // The wheel stands on the first vehicle here, so one turn gives the second.
  await turnToNextVehicle(page)
  await update(page)
  await shows(first.name, second.name, firepower(stock!), firepower(rival!))

  const both = [first.tank_id, second.tank_id]
  // A point 4 pixels from the top right corner, outside the selector.
  const tapBeside = () => tapAt(page, page.viewportSize()!.width - 4, 4)
  // Three ways to leave the selector. The wheel is turned each time before closing, so a choice
  // taken over without 'Update' would show up in the context.
  for (const close of [tapCancel, goBack, tapBeside]) {
    await left(page).tap()
    await turnToNextVehicle(page)
    await close(page)
    await selector(page).waitFor({ state: 'detached' })
    expect(await chosen(page)).toEqual(both)
  }

  // Switches the left vehicle to its other package; the right one keeps its figures.
  await tapIn(drawings(page).nth(3), 0.8)
  await page.getByText(other!.name, { exact: true }).waitFor()
  await shows(firepower(other!), firepower(rival!))

  // The prices and the view range stand further down and are read after scrolling to the end.
  await page.locator('#maincontent').evaluate((content) => content.scrollTo(0, content.scrollHeight))
  await shows(write(first.price_credit), write(second.price_credit), `${write(stock!.turret.view_range)} m`)
  await page.getByText('Configuration', { exact: true }).tap()
  // The tab's content starts below the vehicles and is brought into view before its texts are
  // read.
  await page.locator('#tankCompareScreen').evaluate((details) => details.scrollIntoView())
  await shows(other!.gun.name, rival!.gun.name, write(other!.gun.fire_rate, 2), write(rival!.gun.fire_rate, 2))

  // Another vehicle comes on the other tab: the modules are its own, too.
  await page.getByText('Statistics', { exact: true }).tap()
  await page.getByText('Overall', { exact: true }).waitFor()
  // The right side stands on the second vehicle, so one turn leads to the third while the left
  // side keeps its other package.
  await right(page).tap()
  await turnToNextVehicle(page)
  await update(page)
  await shows(third.name, firepower(last!))
  // Going back undoes the change of tab, not the choice: the configuration now lists the guns of
  // the first and third vehicle.
  await goBack(page)
  await page.locator('#tankCompareScreen').evaluate((details) => details.scrollIntoView())
  await shows(other!.gun.name, last!.gun.name)

  // Two more steps back lead through the statistics tab and out of the comparison; opened again,
  // it still has the same pair.
  await goBack(page)
  await page.getByText('Overall', { exact: true }).waitFor()
  await goBack(page)
  await page.getByText('Tank Comparison', { exact: true }).tap()
  await shows(first.name, third.name)
})

test("a vehicle's page leads to a comparison with it, which a look at a third one leaves as it is", async () => {
  const [vehicle, rival, other] = (await vehiclesOfTier(10)) as [Vehicle, Vehicle, Vehicle]
  const page = await openComparison('phone')
  const { shows } = await watchDrawings(page)
  // The comparison already has two vehicles when the page of a third one is opened.
  const chosenBefore = { tank_left: rival.tank_id, tank_right: other.tank_id }
  await openScreen(page, 'encyclopediaTankScreen', { ...chosenBefore, tank_id: vehicle.tank_id })
  await page.getByText('Compare Tanks', { exact: true }).tap()
  // The vehicle whose page it was takes the left side, and the right side stays as it was.
  await shows(vehicle.name, other.name)
  // The selector has to open on the new left vehicle, not on the one chosen there before.
  await left(page).tap()
  await shows(vehicle.short_name)
  await tapCancel(page)

  const id = rival.tank_id
  // A look at another vehicle's page, with its id also in the fields of the left side. On the way
  // back these must give way to the comparison's own pair.
  await openScreen(page, 'encyclopediaTankScreen', { tank_id: id, tank_left: id, tankFilter_left: { Tank: id } })
  await shows(rival.name)
  await goBack(page)
  await shows(vehicle.name, other.name)
  expect(await chosen(page)).toEqual([vehicle.tank_id, other.tank_id])
})

test('a vehicle that the server refuses has no figures, and another one can be chosen in its place', async () => {
  const [first, refused, last] = (await vehiclesOfTier(10)) as [Vehicle, Vehicle, Vehicle]
  const [stock] = await packagesOf(first)
  const page = await openComparison('phone')
  const { shows } = await watchDrawings(page)
  await left(page).tap()
  await chooseHighestTier(page)
  await turnToNextVehicle(page)
  await update(page)
  await shows(first.name, firepower(stock!))

  // Without a number of times the fault lasts until the reset below, so leaving the page and
  // returning meets it again.
  await services.send({ fault: { call: 'encyclopedia/vehiclepackages', error: 'DATA_ERROR' } })
  await right(page).tap()
  await turnToNextVehicle(page)
  await update(page)
  // The refused vehicle keeps its name and gets dashes, and the first one's figures aren't
  // touched.
  await shows(first.name, refused.name, firepower(stock!), '-- dpm')
  await goBack(page)
  await page.getByText('Tank Comparison', { exact: true }).tap()
  await page.getByText('Configuration', { exact: true }).tap()
  await shows(stock!.gun.name, '--')

  // With the server answering again, one turn from the refused vehicle gives the third, whose
  // figures have to replace the dashes.
  await services.send({ reset: true })
  await right(page).tap()
  await turnToNextVehicle(page)
  await update(page)
  const [next] = await packagesOf(last)
  await shows(last.name, next!.gun.name)
})

test('without vehicles the page asks for no figures; a filter that fits none leaves only the way out', async () => {
  // A successful answer with no vehicles in it, set before the app starts and loads them.
  await services.send({ fault: { call: 'encyclopedia/vehicles', json: { status: 'ok', data: {} } } })
  const asked: string[] = []
  const page = await openComparison('phone')
  // Collects the addresses of requests from here on, for the check at the end.
  page.on('request', (request) => asked.push(request.url()))
  const { shows } = await watchDrawings(page)
  await left(page).tap()
  await shows('No Results')
  // Tapped with nothing on the wheel, before and after a tier is chosen: the selector has to stay
  // open both times.
  await tapUpdate(page)
  await chooseHighestTier(page)
  await shows('No Results')
  await tapUpdate(page)
  expect(await selector(page).count()).toBe(1)
  await tapCancel(page)
  await selector(page).waitFor({ state: 'detached' })
  expect(await chosen(page)).toEqual([undefined, undefined])
  // With no vehicle chosen on either side there is nothing to ask the server about, so not one
  // request for packages may have gone out.
  expect(asked.filter((url) => url.includes('vehiclepackages'))).toEqual([])
})
