/*
 * Draws the vehicle tiles one at a time in a page of 300 by 100 px and compares what they show, or
 * what they write into the context, with fixed values. Each test goes through `show`, which builds
 * an app of its own, puts a single tile into it and returns ways to look at that tile. Changes are
 * then made from outside, through the tile's data, the context or the wheel's callback, and the
 * tile is looked at again.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { definitionOf } from '../../../test/support/composite.ts'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { useTexts } from '../../../test/support/texts.ts'
import type { Composite } from '../../common/composite/composite.ts'
import { definitions } from '../../common/composite/library.ts'
import type { DataRecord } from '../../core/data.ts'
import { VrkXImageResolver } from '../image_helper.ts'
import { en } from '../strings/en.ts'
import * as treadexRenderers from '../treadex_renderers.ts'

useTexts({ en }, {})
// `show` registers its wheel in a library that all tests share, so the library is emptied after
// each.
afterEach(() => definitions.clear())

function show(renderer: string, data: DataRecord, context: DataRecord = {}) {
  definitions.set('wheel', definitionOf([]))
  const controller = createTestApp({ renderers: treadexRenderers, width: 300, height: 100 })
  Object.assign(controller, { language: 'en', locale: 'en-US', imageResolver: new VrkXImageResolver() })
  // The context is filled before the transition, because the tile is drawn during it and reads its
  // first choice from there.
  Object.assign(controller.context, context)
  controller.layouts['test'] = column('*', { renderer, id: 'tile', data })
  controller.transition('content', 'test')
  const tile = controller.elementMap['tile']!
  // Read anew at each call, since the picker may replace its composite; `Reflect.get` reaches the
  // field whatever its visibility in the types.
  const composite = () => Reflect.get(tile.renderer!, 'composite') as Composite
  return { controller, tile, composite, text: () => tile.element!.textContent }
}

// `textContent` puts nothing between two amounts, so 22,000 and 1,300 read as one string. No price
// at all still reads 0.
test.each([
  [{ credit: 22000, xp: 1300 }, '22,0001,300'],
  [{ gold: 850 }, '850'],
  [{}, '0'],
  [null, '0'],
])('the price %j reads %s', (price, expected) => {
  expect(show('TankPrice', { price }).text()).toBe(expected)
})

// Pictures with opacity 0 do not count as seen. The list must hold exactly one, so a second
// silhouette from the second drawing would fail the test.
test('a silhouette stands in for a picture that is missing, however often the tile is drawn', () => {
  const { tile } = show('TankPicture', { image: '--' })
  tile.Render()
  const seen = [...tile.element!.querySelectorAll('img')].filter(({ style }) => style.opacity !== '0')
  expect(seen.map(({ src }) => src)).toEqual([expect.stringContaining('gen_tankload')])
})

// 99 is in no package, so 11 counts as shown and choosing it writes nothing. Then 12 is written,
// the repeated 12 is not, and 11 is: two updates from four calls. The spy starts after the first
// drawing, so what that writes is not counted.
test('a package goes into the context when another one than that shown is chosen', () => {
  const packages = [{ package_id: 11 }, { package_id: 12 }]
  const { controller, composite } = show('PackagePicker', { compositeId: 'wheel', packages }, { package_id: 99 })
  const update = vi.spyOn(controller, 'UpdateContext')
  // A foreign package counts as no choice: the wheel begins with the first, and says so.
  for (const value of [11, 12, 12, 11]) composite().onValueChanged('TankPackage', value)
  expect(update.mock.calls.map(([values]) => values)).toEqual([{ package_id: 12 }, { package_id: 11 }])
})

test('the wheel goes back to the package that a step back has brought', () => {
  const packages = [{ package_id: 11 }, { package_id: 12 }]
  const { controller, tile, composite } = show('PackagePicker', { compositeId: 'wheel', packages })
  composite().onValueChanged('TankPackage', 12)
  const turned = composite()
  controller.UpdateContext({ package_id: 11 }, true)
  expect([composite() === turned, tile.data['TankPackage']]).toEqual([false, 11])
})

// A plain redraw must keep the same composite object. Once `left` goes from 1 to 2, the wheel is a
// new one, and since 12 is not among the new packages, 21 is chosen.
test('one side of a comparison has its own package, and a new wheel for a new vehicle', () => {
  const data = {
    compositeId: 'wheel',
    packages: [{ package_id: 11 }, { package_id: 12 }],
    package_idRef: 'left_package',
    package_id_context: 'left_package',
    refreshOnContextChange: 'left',
  }
  const { controller, tile, composite } = show('PackagePicker', data, { left: 1, left_package: 12 })
  expect(tile.data['TankPackage']).toBe(12)
  const first = composite()
  tile.Render()
  expect(composite()).toBe(first)

  tile.data['packages'] = [{ package_id: 21 }]
  controller.UpdateContext({ left: 2 })
  tile.Render()
  expect(composite()).not.toBe(first)
  expect(tile.data['TankPackage']).toBe(21)
})

// Adder drops out by nation and Lynx by class, which leaves three, sorted by name and each after
// its tier III. Asking for standard ones takes Crow away too. A group without vehicles keeps its
// title and counts 0.
test('a group holds the vehicles of its class in the chosen nation, without premium ones where that is asked', () => {
  const vehicle = { nation: 'usa', type: 'SPG', tier: 3, is_premium: false }
  const allTanks = [
    { ...vehicle, tank_id: 1, name: 'Wolf' },
    { ...vehicle, tank_id: 2, name: 'Bear' },
    { ...vehicle, tank_id: 3, name: 'Crow', is_premium: true },
    { ...vehicle, tank_id: 4, name: 'Adder', nation: 'uk' },
    { ...vehicle, tank_id: 5, name: 'Lynx', type: 'lightTank' },
  ]
  const group = { id: 'SPG', title: 'Artillery', expanded: true, allTanks }
  expect(show('TankPicker', group, { nation: 'usa' }).text()).toBe('Artillery (3)IIIBearIIICrowIIIWolf')
  expect(show('TankPicker', group, { nation: 'usa', premiumtype: 'standard' }).text()).toMatch(/^Artillery \(2\)/)
  expect(show('TankPicker', group, { nation: 'france' }).text()).toBe('Artillery (0)')
})

// The keys are capitalised here, and the labels are found all the same. An unknown thickness keeps
// its unit.
test('armour stands below the part that it protects', () => {
  const { text } = show('TankArmorStats', { title: 'Plates', turret: { Front: 80 }, hull: { Rear: '--' } })
  expect(text()).toBe('PlatesTurretFront80 mmHullRear-- mm')
})

// The whole text is compared, so a row added beside the old one would show up as a second title.
test('a module and its value; a new value takes the place of the old one', () => {
  const data = { title: 'Engine', units: '::measurement_horse_power_hp', valmin: 100, valmax: 400, vallocalmax: 300 }
  const { tile, text } = show('ModuleInfograph', data)
  expect(text()).toBe('Engine300 h.p.')
  tile.data['vallocalmax'] = 250
  tile.Render()
  expect(text()).toBe('Engine250 h.p.')
})

test('a vehicle in one line', () => {
  expect(show('TankInfoTitle', { type: 'SPG', level: 4, name: 'Wolf' }).text()).toBe('IVWolf')
})
