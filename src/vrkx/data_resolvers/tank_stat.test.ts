/*
 * Runs `TankStatResolver` against the test services and checks what it leaves in a tile's data. A
 * test first prepares answers or errors for single calls, then calls `resolve` with requests whose
 * vehicle and package ids come from the controller's context. The cases cover the values by name,
 * the choice of package, vehicles with gaps in their data, shared requests and refused ones.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { connectServices } from '../../../test/support/services.ts'
import { app, type Controller } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import type { DataController, Tile } from '../../core/tilex/index.ts'
import { InitImageResolver } from '../image_helper.ts'
import { PAPI } from '../PAPI.ts'
import { TankStatResolver } from './tank_stat.ts'

let network: ReturnType<typeof connectServices>
let papi: PAPI
const ShowError = vi.fn()

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue(undefined)
  network = connectServices()
  // A new client for each test, so that records fetched in one test, which the resolver also
  // writes to, don't reach the next.
  papi = new PAPI('/services/xbox', '0123456789abcdef0123456789abcdef', 'vrkx', 'en')
  papi.onEvent('error', ShowError)
  // Vehicle 1 with package 12 is the starting choice; tests that need another one change this
  // context before they resolve.
  app.controller = {
    context: { tank_id: 1, package_id: 12 },
    applet: { nations: { usa: { name_i18n: 'U.S.A.' } } },
    imageResolver: InitImageResolver(),
    getPapi: () => papi,
  } as unknown as Controller
})

afterEach(() => {
  papi.destroy()
  // The mock is shared by the whole module, and calls left from an earlier test would upset the
  // count of errors.
  ShowError.mockClear()
  vi.restoreAllMocks()
})

/** Runs the resolver over a tile's data and gives what it has made of them. */
async function resolve(tankDataArray: DataRecord[], settings: DataRecord = {}, data: DataRecord = {}) {
  // The resolver writes into `data` itself, so a test can pass in old values and see whether they
  // are replaced. The promise settles when the resolver calls back; if it didn't, the test would
  // time out.
  const resolver = new TankStatResolver()
  resolver.configure({ tankDataArray, ...settings }, { data } as Tile, app.controller, {} as DataController)
  await new Promise<void>((done) => resolver.Resolve(done))
  return data
}

const answerWith = (call: string, data: unknown) =>
  network.control.send({ fault: { call: `encyclopedia/${call}`, json: { status: 'ok', data } } })

const vehicle = {
  tank_id: 1,
  name: 'M9 Bison',
  short_name: 'Bison',
  nation: 'usa',
  tier: 5,
  type: 'heavyTank',
  images: { big_icon: 'bison.png' },
  price_credit: 370000,
  price_xp: 0,
}
const hull = { front: 60, sides: 45, rear: 0 }
/**
 * No package here has a turret in its armour, which is why the turret's front is expected to be 0
 * and not missing.
 */
const stock = {
  hp: 500,
  shells: [{ damage: 240, penetration: 90 }],
  gun: { fire_rate: 5, caliber: 76, move_down_arc: 10, move_up_arc: 20 },
  armor: { hull },
}
/**
 * The third shell lacks a penetration and so gives the last part of "90/120/--". Firepower is the
 * first shell's damage times the fire rate: 240 * 7.5 = 1800, and 1800 / 4500 fills 0.4 of the
 * bar.
 */
const chosen = {
  hp: 560,
  weight: 30000,
  shells: [{ damage: 240, penetration: 90 }, { damage: 300, penetration: 120 }, { damage: 320 }],
  gun: { fire_rate: 7.5, caliber: 105, name: 'Long Tom', move_down_arc: 10, move_up_arc: 20 },
  turret: { view_range: 0 },
  armor: { hull },
}
/**
 * Package 13 has no `hp` and is skipped in the search for extremes, so the least is 500 and the
 * greatest 560.
 */
const packages = {
  default_package_id: 11,
  packages: { 11: stock, 12: chosen, 13: { shells: [] } },
  packages_tree: { 12: { package_id: 12, name: 'Firepower', type: 'Attack', price_xp: 900, next_packages: [13] } },
}

// `value` is expected with `hideZeroStats` off, `shown` with the default settings. A row without a
// third member expects the same from both runs.
test.each<[statistic: string, value: unknown, shown?: unknown]>([
  ['name', 'M9 Bison'],
  ['level', 5],
  ['image', 'bison.png'],
  ['description', undefined, '--'],
  ['nation_display_name', 'U.S.A.'],
  ['nation_flag', expect.stringMatching(/top_flagusa_lit1\.png$/)],
  ['price', { credit: 370000 }],
  ['price_value', 370000],
  ['price_currency', 'gen_icon_silver'],
  ['firepower_cur', 1800],
  ['firepowerRatio_cur', 0.4],
  ['firepowerRatio_stock', 1200 / 4500],
  ['gunCaliber_cur', 105],
  ['gunCaliber_stock', 76],
  ['hp_min', 500],
  ['hp_tankmax', 560],
  ['max_ammo_cur', undefined, '--'],
  // A bar without a value stays empty.
  ['max_ammoRatio_cur', undefined, '--'],
  ['damageall_cur', '240/300/320'],
  ['damageall_stock', 240],
  ['armorpennall_cur', '90/120/--'],
  ['view_cur', 0, '--'],
  ['armorpenn_shells', 90],
  ['package_name', 'Firepower'],
  ['package_weight', 30000],
  ['package_gun.name', 'Long Tom'],
  ['gun_elevation', '-10°/+20°'],
  ['hull', { Front: 60, Sides: 45, Rear: 0 }, { Front: 60, Sides: 45, Rear: '--' }],
  ['turret_front', 0, '--'],
  ['turretFrontArmorRatio_cur', 0, '--'],
  ['armor_hull_front', 60],
  ['tankInfo_short_name', null, '--'],
  ['hp_max', null, '--'],
  ['equipment', null, '--'],
])('%s is %j', async (name, value, shown = value) => {
  await answerWith('vehicles', { 1: vehicle })
  await answerWith('vehiclepackages', { 1: packages })
  const request = { contextTank: 'tank_id', contextPackage: 'package_id', maxValue: 4500, tankData: { out: name } }
  const outputs = (result: unknown) => (result === undefined ? {} : { out: result })
  // `toEqual` treats an undefined member like a missing one, so a row with undefined passes once
  // "old" is gone.
  expect(await resolve([request], { hideZeroStats: false }, { out: 'old' })).toEqual(outputs(value))
  expect(await resolve([request])).toEqual(outputs(shown))
})

// Neither 99 nor undefined is among the packages, so the default 11 counts: 500 / 550. For 12 the
// bar stops at 1, although 560 / 550 is more.
test.each([12, 99, undefined])('package %j is the one chosen, or the one that the vehicle comes with', async (id) => {
  app.controller.context['package_id'] = id
  await answerWith('vehiclepackages', { 1: packages })
  const tankData = { hp: 'hp_cur', bar: 'hpRatio_cur' }
  const request = { contextTank: 'tank_id', contextPackage: 'package_id', maxValue: 550, tankData }
  expect(await resolve([request])).toEqual(id === 12 ? { hp: 560, bar: 1 } : { hp: 500, bar: 500 / 550 })
})

test.each([null, { big_icon: null }])('the pictures %j leave the silhouette where it is', async (images) => {
  await answerWith('vehicles', { 1: { ...vehicle, images } })
  const request = { contextTank: 'tank_id', tankData: { 'components.Picture.image': 'image' } }
  // Not even an empty `components` record may appear in the data.
  expect(await resolve([request])).toEqual({})
})

// The two answers are used independently: name and picture come from the vehicle's record, and
// just `hp` needs a package.
test('a vehicle without packages keeps its name and its picture', async () => {
  await answerWith('vehicles', { 1: vehicle })
  await answerWith('vehiclepackages', { 1: null })
  const tankData = { name: 'name', image: 'image', hp: 'hp_cur' }
  const data = await resolve([{ contextTank: 'tank_id', tankData }])
  expect(data).toEqual({ name: 'M9 Bison', image: 'bison.png', hp: '--' })
})

test('two sides of a comparison share their requests, and the one without a vehicle gets placeholders', async () => {
  Object.assign(app.controller.context, { tank_left: 1010, tank_right: 1010 })
  const tankData = { 'left.name': 'name', 'left.hp': 'hp_cur' }
  const data = await resolve([
    { contextTank: 'tank_left', tankData },
    { contextTank: 'tank_right', tankData: { right: 'firepower_cur' } },
    { contextTank: 'tank_none', tankData: { name: 'name', price: 'price' } },
  ])
  // Without a vehicle, the output called `price` gets null where others get "--".
  expect(data).toEqual({
    left: { name: expect.any(String), hp: expect.any(Number) },
    right: expect.any(Number),
    name: '--',
    price: null,
  })
  const asked = network.requests.filter(({ fields }) => !fields['fields'])
  // One request of each kind, although both sides name vehicle 1010.
  expect(asked.map(({ path, fields }) => [path, fields['tank_id']])).toEqual([
    ['xbox/vrkx/encyclopedia/vehiclepackages/', '1010'],
    ['xbox/vrkx/encyclopedia/vehicles/', '1010'],
  ])
})

test('without any vehicle nothing is asked; after an error the tile keeps what it had', async () => {
  const request = { contextTank: 'tank_none', tankData: { out: 'name' } }
  expect(await resolve([request], { hideZeroStats: false }, { out: 'old' })).toEqual({})
  expect(network.requests).toEqual([])

  // One refused call of the two is enough to stop the whole request, so "old" stays even though
  // the vehicle's own record could be had.
  await network.control.send({ fault: { call: 'encyclopedia/vehiclepackages', error: 'DATA_ERROR' } })
  expect(await resolve([{ ...request, contextTank: 'tank_id' }], {}, { out: 'old' })).toEqual({ out: 'old' })
  expect(ShowError).toHaveBeenCalledOnce()
})

test('what a page can do without is missing when the server refuses a vehicle; the other one keeps its figures', async () => {
  Object.assign(app.controller.context, { tank_left: 1010, tank_right: 1020 })
  const requests = ['left', 'right'].map((side) => ({
    contextTank: `tank_${side}`,
    tankData: { [`${side}.name`]: 'name', [`${side}.hp`]: 'hp_cur' },
  }))
  // Loads vehicle 1010 before the error is set up, so that the refusal falls on the request for
  // 1020.
  await resolve([requests[0]!])
  await network.control.send({ fault: { call: 'encyclopedia/vehiclepackages', error: 'DATA_ERROR' } })
  // The name on the right must be neither "old" nor a placeholder, which shows that it was freshly
  // written despite the missing packages.
  expect(await resolve(requests, { optional: true }, { right: { name: 'old', hp: 1 } })).toEqual({
    left: { name: expect.any(String), hp: expect.any(Number) },
    right: { name: expect.not.stringMatching(/^(old|--)$/), hp: '--' },
  })
  expect(ShowError).not.toHaveBeenCalled()
})
