/*
 * Runs the data resolvers against a small made-up world of vehicles, packages and player records.
 * Before each test a fresh controller and web API are built, which answer from the constants
 * below. A test sets the context, navContext or failure it needs, then calls resolve, which runs
 * one resolver over a plain data object and returns that object for comparison. Since failure and
 * navContext are read at the time of a call, tests can change them after the setup, but must do so
 * before they call resolve.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { app, type Controller } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import type { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import type { DataController, Tile } from '../../core/tilex/index.ts'
import { VrkXImageResolver } from '../image_helper.ts'
import * as resolvers from '../vrkx_data_resolvers.ts'

/**
 * Names mix upper and lower case, so the expected order Ant, boar, Cow holds only if sorting
 * ignores case. Vehicle 4 belongs to a nation that the applet's list lacks, and it has no record
 * in the garage.
 */
const vehicles: DataRecord = {
  1: { tank_id: 1, name: 'boar', nation: 'germany', type: 'heavyTank', tier: 5, images: { big_icon: 'boar.png' } },
  2: { tank_id: 2, name: 'Ant', nation: 'usa', type: 'lightTank', tier: 1 },
  3: { tank_id: 3, name: 'Cow', nation: 'usa', type: 'heavyTank', tier: 5 },
  4: { tank_id: 4, name: 'Dodo', nation: 'atlantis', type: 'SPG', tier: 9 },
}

/**
 * The ids after the name become next_packages, so branch('fifth') ends its path with an empty
 * list. Branch 12 also names 99, which has neither a branch nor a record and must not show up in a
 * result.
 */
const branch = (name: string, ...next_packages: number[]) => ({ name, type: 'Stock', next_packages })
/** 11 leads to 12 and 13, 12 to 14 and 15, and both 13 and 14 to 16, which leads back to the beginning. */
const packageSet = {
  default_package_id: 11,
  packages: Object.fromEntries([11, 12, 13, 14, 15, 16].map((id) => [id, { name: 'a record' }])),
  packages_tree: {
    11: branch('first', 12, 13),
    12: branch('second', 14, 15, 99),
    13: branch('third', 16),
    14: branch('fourth', 16),
    15: branch('fifth'),
    16: branch('sixth', 11),
  },
}
/**
 * Each entry is a case: null is no record at all, vehicle 2 has no battles to divide by, vehicle 3
 * has the figures for deaths and hits, and 99 is unknown to the encyclopedia.
 */
const garage = [
  null,
  { tank_id: 1, in_garage: true, mark_of_mastery: 4, max_xp: 900, all: { battles: 40, wins: 5, frags: 80, xp: 20000 } },
  { tank_id: 2, in_garage: false, mark_of_mastery: 0, all: { battles: 0, wins: 0 } },
  { tank_id: 3, in_garage: true, all: { battles: 8, wins: 1, survived_battles: 6, frags: 5, hits: 3, shots: 4 } },
  { tank_id: 99, in_garage: true, all: { battles: 7, wins: 7 } },
]

/**
 * Counts reported errors. The API's own handleError calls it only for a truthy error, so a check
 * without an error leaves the count alone. One mock serves all tests, hence the mockClear after
 * each.
 */
const handleError = vi.fn(() => true)
let failure: Error | undefined
let navContext: DataRecord

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue()
  failure = undefined
  navContext = {}
  const answer = (data: unknown) => () => (failure ? SyncPromise.reject(failure) : SyncPromise.resolve(data))
  // Gives an API method both of its forms: called directly, it passes failure and data to its last
  // argument before it returns; through promise, it settles a SyncPromise. The arguments are
  // otherwise ignored, so the answer holds the same accounts whichever id is asked for.
  const method = (data: unknown) =>
    Object.assign((...args: unknown[]) => (args.at(-1) as (error?: Error, data?: unknown) => void)(failure, data), {
      promise: answer(data),
    })
  // Account 43 and vehicle 2 have null where 42 and 1 have data. encyclopedia.info rejects even
  // while failure is undefined. Of the consumables, key 7 comes before 'b', as JavaScript lists
  // integer keys first, so Kit precedes Can.
  const papi = {
    handleError: (error: unknown) => !!error && handleError(),
    account: { info: method({}) },
    tanks: { stats: method({ 42: garage, 43: null }) },
    encyclopedia: {
      info: { promise: () => SyncPromise.reject(new Error('offline')) },
      vehicles: method(vehicles),
      vehiclepackages: method({ 1: packageSet, 2: null }),
      vehicleupgrades: method({ 1: { consumables: { b: { name: 'Can' }, 7: { name: 'Kit' } } } }),
    },
  }
  const nations = { usa: { id: 'usa', name_i18n: 'U.S.A.', img: 'usa' }, germany: { id: 'germany', name_i18n: 'D' } }
  // Deliberately not in the order lightTank, heavyTank, SPG that the tests expect, so a resolver
  // that merely copied this order would fail.
  const types = Object.fromEntries(['SPG', 'heavyTank', 'lightTank'].map((id) => [id, { id, name_i18n: `a ${id}` }]))
  app.controller = {
    context: {},
    language: 'en',
    imageResolver: new VrkXImageResolver(),
    applet: { nations, getTypes: () => types },
    getPapi: () => papi,
    // A function rather than a value, so that it returns what navContext holds when a resolver
    // asks.
    GetNavContext: () => navContext,
    UpdateContext: (update: DataRecord) => Object.assign(app.controller.context, update),
  } as unknown as Controller
})

afterEach(() => {
  vi.restoreAllMocks()
  handleError.mockClear()
})

/**
 * Runs one resolver from start to end. The data object is changed in place and returned, so a
 * caller that passes the same object twice continues from the first result.
 */
function resolve(name: keyof typeof resolvers, definition: DataRecord = {}, data: DataRecord = {}): DataRecord {
  // biome-ignore lint/performance/noDynamicNamespaceImportAccess: the registry finds them by name, too
  const resolver: DataResolver = new resolvers[name]()
  resolver.configure(definition, { data } as Tile, app.controller, {} as DataController)
  const callback = vi.fn()
  resolver.Resolve(callback)
  resolver.final()
  // Nothing is awaited, so the callback has to have run by now, and exactly once, even when a
  // request failed.
  expect(callback).toHaveBeenCalledOnce()
  return data
}

/**
 * Builds one empty group per id and returns the vehicle names group by group. A group without a
 * tanks field gives undefined, which the SPG row expects, and not an empty array.
 */
const list = (sortby: string, ids: unknown[], definition: DataRecord = {}) => {
  const data = { sortby, listdata: ids.map((id) => ({ id })) }
  const { listdata } = resolve('PlayerTankList_Resolver', { account_id: '42', ...definition }, data)
  return (listdata as { tanks?: { name: string }[] }[]).map(({ tanks }) => tanks?.map(({ name }) => name))
}

// Battles ranks 40, 8 and 0, Victories 5, 1 and 0. Vehicle 99 would come first by its 7 wins, but
// is in no row because the encyclopedia doesn't know it. The Nation row asks for usa alone, so
// boar from germany is missing.
test.each([
  ['Class', ['lightTank', 'heavyTank', 'SPG'], [['Ant'], ['boar', 'Cow'], undefined]],
  ['Nation', ['usa'], [['Cow', 'Ant']]],
  ['Tier', [1, 5], [['Ant'], ['boar', 'Cow']]],
  ['Name', ['Name'], [['Ant', 'boar', 'Cow']]],
  ['Battles', ['Battles'], [['boar', 'Cow', 'Ant']]],
  ['Victories', ['Victories'], [['boar', 'Cow', 'Ant']]],
])("a player's vehicles by %s stand in their groups, the best first", (sortby, groups, names) => {
  expect(list(sortby, groups)).toEqual(names)
})

test('two runs for one list, as when the sorting changes twice in a moment, list every vehicle once', () => {
  const data = { sortby: 'Name', listdata: [{ id: 'Name' }] }
  const definition = { account_id: '42', mapping: { name: 'name', winpct: 'winpct' } }
  // The copy is needed because the second run changes the very object that the first one returned;
  // without it the result would be compared with itself.
  const once = structuredClone(resolve('PlayerTankList_Resolver', definition, data))
  expect(resolve('PlayerTankList_Resolver', definition, data)).toEqual(once)
})

test('only what is in the garage is listed while the player wants it so', () => {
  // Called anew for each check, because the filter is looked up in the context by its name during
  // a run. While the context has no such entry, Ant is listed although its in_garage is false.
  const filtered = () => list('Name', ['Name'], { garagefilterContext: 'garagefilter' })
  expect(filtered()).toEqual([['Ant', 'boar', 'Cow']])
  app.controller.context['garagefilter'] = true
  expect(filtered()).toEqual([['boar', 'Cow']])
})

test('a row shows what the mapping names', () => {
  const fields = ['name', 'tankImage', 'tankBG', 'tankIcon', 'tankTier', 'winpct', 'tankMastery', 'battles']
  // A dotted key such as shown.name makes a nested object in the row, as the expected value shows.
  const mapping = Object.fromEntries(fields.map((field) => [`shown.${field}`, field]))
  const data = { sortby: 'Tier', listdata: [{ id: 5 }] }
  resolve('PlayerTankList_Resolver', { account_id: 42, mapping }, data)
  const [group] = data.listdata as { tanks?: unknown[] }[]
  // The winpct of 13 is 5 wins in 40 battles, 12.5 percent, rounded up.
  expect(group!.tanks![0]).toEqual({
    shown: {
      name: 'boar',
      tankImage: 'boar.png',
      tankBG: 'downloaded/assets/vrkx/bg/bg_flag_germany.png',
      tankIcon: expect.stringMatching(/gen_tankheavy/),
      tankTier: 5,
      winpct: 13,
      tankMastery: expect.stringMatching(/gen_badge_master/),
      battles: 40,
    },
  })
})

const achievements = { markOfMastery: { options: { 4: { name: 'Ace', image: 'ace.png' } } } }

// Traced from the garage: 20000 / 40 gives 500, while max_xp stays 900 even for avg. Vehicle 3
// lost 8 - 6 = 2 times, so 5 frags make a ratio of 2.5, and 3 of 4 shots make 0.75. With no
// battles an average is an empty string but a total is 0, and a percentage is undefined. Vehicle 4
// has no record and yields an empty string.
test.each([
  [1, 'avg', 'all.xp', 500],
  [1, 'total', 'all.xp', 20000],
  [1, 'avg', 'max_xp', 900],
  [1, 'avg', 'all.victorypct', 0.125],
  [2, 'avg', 'all.wins', ''],
  [2, 'total', 'all.wins', 0],
  [2, 'total', 'all.victorypct', undefined],
  [3, 'avg', 'all.KillDeathRatio', 2.5],
  [3, 'total', 'all.deaths', 2],
  [3, 'total', 'all.hitpct', 0.75],
  [1, 'total', 'all.hitpct', undefined],
  [1, 'total', 'masteryName', 'Ace'],
  [1, 'total', 'masteryImage', 'ace.png'],
  [2, 'total', 'masteryImage', ''],
  [4, 'total', 'all.xp', ''],
])('vehicle %i, %s, %s: %s', (tank_id, statType, path, value) => {
  app.controller.context['tank'] = tank_id
  const definition = { account_id: 42, contextTank: 'tank', statType, playerTankDataRequired: { value: path } }
  expect(resolve('PlayerTankStat_Resolver', definition, { achievements })['value']).toBe(value)
})

test('battles are counted by vehicle class, and an unknown vehicle is left out', () => {
  // 40 and 8 battles add up to 48. A class whose vehicles never fought stays with 0, and the 7
  // battles of vehicle 99 are counted nowhere.
  expect(resolve('VehicleDemographics_Resolver', { account_id: 42 })).toEqual({
    source: { heavyTank: 48, lightTank: 0 },
  })
  expect(resolve('VehicleDemographics_Resolver', { account_id: 43, saveTo: 'battles' })).toEqual({ battles: {} })
})

test.each(['PlayerTankList_Resolver', 'PlayerTankStat_Resolver', 'VehicleDemographics_Resolver'] as const)(
  '%s reports a failed request once and changes nothing',
  (name) => {
    // Set after the setup, which clears it again for the next test. Demographics makes three
    // requests that all fail, yet a single report is expected.
    failure = new Error('offline')
    const definition = { account_id: 42, playerTankDataRequired: { value: 'max_xp' } }
    expect(resolve(name, definition, { value: 1 })).toEqual({ value: 1 })
    expect(handleError).toHaveBeenCalledOnce()
  },
)

test('vehicles without their nations are an error, not an empty list', () => {
  app.controller.applet.nations = {}
  expect(resolve('AllTanks_Resolver')).toEqual({})
  expect(handleError).toHaveBeenCalledOnce()
})

test('reference lists carry the names that a screen gives their fields', () => {
  // A field that fieldMap doesn't name keeps its usual name, as id and image do here.
  expect(resolve('AllNations_Resolver', { defaultNation: 'usa', fieldMap: { name: 'title' } })).toEqual({
    allNations: [
      { id: 'usa', title: 'U.S.A.', image: 'usa' },
      { id: 'germany', title: 'D', image: undefined },
    ],
  })
  expect(app.controller.context['nation']).toBe('usa')
  // The default applies only while no nation is chosen: usa from the first run must survive.
  resolve('AllNations_Resolver', { defaultNation: 'germany' })
  expect(app.controller.context['nation']).toBe('usa')
  expect(resolve('AllTypes_Resolver')).toEqual({
    allTypes: ['lightTank', 'heavyTank', 'SPG'].map((id) => ({ id, name: `a ${id}` })),
  })
  const { allTiers } = resolve('AllTiers_Resolver')
  expect(allTiers).toHaveLength(10)
  expect((allTiers as unknown[])[3]).toEqual({ id: 4, img: '', title: expect.stringMatching(/ IV$/) })
})

test('the catalogue holds the vehicles of known nations, whole or as the screen asks', () => {
  expect(resolve('AllTanks_Resolver', { saveTo: 'all.tanks' })).toEqual({
    all: { tanks: [vehicles[1], vehicles[2], vehicles[3]] },
  })
  // Here only the mapped fields are kept, and the nested big_icon moves up to image.
  const fieldMap = { tank_id: 'tank_id', nation: 'nation', images: { big_icon: 'image' } }
  const { allTanks } = resolve('AllTanks_Resolver', { fieldMap })
  expect((allTanks as unknown[])[0]).toEqual({ tank_id: 1, nation: 'germany', image: 'boar.png' })
})

// An expandedTileId counts from zero, so 3 opens tier IV. The id 7 lies beyond the single group of
// byname, which is open all the same. An unknown sorting gives no groups.
test.each([
  [undefined, 1, ['a lightTank', 'a heavyTank*', 'a SPG']],
  ['bytier', 3, [/ I$/, / II$/, / III$/, / IV\*$/, / V$/, / VI$/, / VII$/, / VIII$/, / IX$/, / X$/]],
  ['byname', 7, ['U.S.A. A-Z*']],
  ['bycolour', 0, []],
])('the encyclopedia grouped by %s opens the group that was open', (tanksort, expandedTileId, titles) => {
  Object.assign(app.controller.context, { tanksort, nation: 'usa' })
  navContext['expandedTileId'] = expandedTileId
  const groups = resolve('TankSort_Resolver')['listdata'] as { title: string; expanded?: boolean }[]
  expect(groups.map(({ title, expanded }) => title + (expanded ? '*' : ''))).toEqual(
    titles.map((title) => (typeof title === 'string' ? title : expect.stringMatching(title))),
  )
})

test('packages are listed as their tree grows, each below everything that leads to it', () => {
  Object.assign(app.controller.context, { tank: 1, chosen: '14' })
  const settings = { contextTank: 'tank', selectedPackageContext: 'chosen', selectedPackageData: { title: 'name' } }
  const { packages, packageList, title } = resolve('TankModuleListResolver', settings)
  // 16 stands twice because 13 and 14 both lead to it. Its way back to 11 isn't followed, or the
  // list would never end.
  expect((packages as DataRecord[]).map((entry) => entry['package_id'])).toEqual([11, 12, 13, 14, 15, 16, 16])
  expect([packageList, title]).toEqual([packages, 'fourth'])
  // The records belong to the API's answer and must not gain fields from the listing.
  expect(packageSet.packages[11]).toEqual({ name: 'a record' })

  // 99 is not among the packages, so the choice falls back to default_package_id, 11.
  app.controller.context['chosen'] = 99
  expect(resolve('TankModuleListResolver', settings)['title']).toBe('first')
})

test.each([
  [2, 'in the answer'],
  [undefined, 'to ask for'],
  [1, 'that the server tells of'],
])('vehicle %j without packages %s has none, nor those of the one before', (tank, _) => {
  app.controller.context['tank'] = tank
  // Only vehicle 1 has packages to lose, so only there does the request have to fail.
  if (tank === 1) failure = new Error('refused')
  const settings = { contextTank: 'tank', optional: true }
  expect(resolve('TankModuleListResolver', settings, { packages: [1], packageList: [1] })).toEqual({})
  expect(handleError).not.toHaveBeenCalled()
})

test.each([
  [1, { food: [{ name: 'Kit' }, { name: 'Can' }], tools: [] }],
  [2, { food: [], tools: [] }],
  [undefined, { food: '--', tools: '--', more: '--' }],
])('the inventory of vehicle %j', (tank, expected) => {
  app.controller.context['tank'] = tank
  const tankData = { food: 'consumables_list', tools: 'equipment_list', more: 'unknown' }
  const settings = { tankDataArray: [{ contextTank: 'tank', tankData }] }
  // The old value of more must go: toEqual accepts an undefined field as absent, but not 'old'.
  // Without a vehicle, even the unknown list shows dashes.
  expect(resolve('TankInventoryResolver', settings, { more: 'old' })).toEqual(expected)
})
