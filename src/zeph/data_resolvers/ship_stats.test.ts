/*
 * Runs the ship resolvers against an app that is started anew before each test. Prepared answers
 * for the encyclopedia, the ship profile and the player's ships make the expected values exact;
 * where a test sets none, it relies on the data of the test app. Besides the results, the recorded
 * requests show when a resolver asks for nothing or sends the modules along.
 */
import { beforeEach, expect, test } from 'vitest'
import { runResolver, startNavalApp } from '../../../test/support/naval_app.ts'

let navalApp: Awaited<ReturnType<typeof startNavalApp>>

beforeEach(async () => {
  navalApp = await startNavalApp()
})

const paths = () => navalApp.requests.map(({ path }) => path.replace('us/zeph/', ''))

/**
 * Differs on purpose from the ship's `default_profile`: armour is 40 against 35, which shows as
 * +5, and speed is 30.3 against 30.4, which shows as -0.1 once the noise of the subtraction is
 * rounded away.
 */
const profile = { armour: { total: 40 }, mobility: { max_speed: 30.3 }, weaponry: { torpedoes: null } }
const ship = {
  ship_id: 7,
  name: 'Otter',
  type: 'Cruiser',
  nation: 'poland',
  tier: 4,
  is_premium: true,
  price_gold: 0,
  price_credit: 900,
  images: { small: 'http://host/7.png' },
  default_profile: { armour: { total: 35 }, mobility: { max_speed: 30.4 }, weaponry: { torpedoes: 12 } },
}

// The third column is the text at the address with `graphValue.text`, given only where a change is
// written before the value. Paths are looked up in the profile first, then in the ship, which is
// how `default_profile.armour.total` gives 35.
test.each<[stat: string, value: unknown, shown?: unknown]>([
  ['name', 'Otter'],
  ['armour.total', 40, '#{#00ff00}(+5) #{#fff}40'],
  ['mobility.max_speed', 30.3, '#{#ff0000}(-0.1) #{#fff}30.3'],
  ['default_profile.armour.total', 35],
  ['weaponry.torpedoes', '--'],
  ['nation_icon', 'downloaded/assets/zeph/icons/filter_pl_lit1.png'],
  ['type_icon', 'downloaded/assets/zeph/icons/icon_cruiser01.png'],
  ['ship_image', 'http://host/7.png'],
  ['price_value', 900],
  ['price_currency', 'gen_icon_silver'],
  ['label_color', '377utv8um8'],
  ['nothing', '--'],
])('the statistic %s of a ship', async (stat, value, shown = value) => {
  await navalApp.answerWith('encyclopedia/ships', { 7: ship })
  await navalApp.answerWith('encyclopedia/shipprofile', { 7: profile })
  // The same statistic goes to two addresses: `value` gets it plain, the other one with the
  // change. Only `color` is set in `delta`, so green and red are the defaults.
  const shipDataArray = [{ contextShip: 'shipId', modules: {}, shipData: { value: stat, 'a.graphValue.text': stat } }]
  const data = await runResolver({ resolver: 'Ship_Stats', shipDataArray, delta: { color: '#fff' } }, { shipId: '7' })
  expect(data).toEqual({ shipId: '7', value, a: { graphValue: { text: shown } } })
})

test('the chosen modules change the profile, and no ship asks for nothing', async () => {
  // Frozen, because the client writes its language into the map that it is given. Without the
  // resolver's copy that write would fail.
  const modules = Object.freeze({ hull_id: 12 })
  const shipData = { hp: 'armour.health' }
  const request = { contextShip: 'shipId', contextModules: 'data.chosen.modules', shipData }
  const definition = { resolver: 'Ship_Stats', shipDataArray: [request] }
  // An id of 0 drops the request from the list, and with no ship left the resolver finishes
  // without asking.
  await runResolver(definition, { shipId: 0, chosen: { modules } })
  expect(paths()).toEqual([])
  const { hp } = await runResolver(definition, { shipId: 4276041424, chosen: { modules } })
  expect(hp).toBeGreaterThan(0)
  expect(navalApp.requests.find(({ path }) => path.includes('shipprofile'))?.fields['hull_id']).toBe('12')
})

test('what a ship is researched from, asked for once', async () => {
  // Both 1 and 2 lead to ship 3. Ids run upwards and the later entry replaces the earlier, so 2
  // with its 700 wins. The null values check that ships without successors or without a record do
  // no harm.
  await navalApp.answerWith('encyclopedia/ships', {
    1: { ship_id: 1, next_ships: { 3: 500 } },
    2: { ship_id: 2, next_ships: { 3: 700, 4: 900 } },
    3: { ship_id: 3, next_ships: null },
    4: null,
  })
  const definition = { resolver: 'Ship_Prerequisite', ship_idRef: 'id' }
  expect((await runResolver(definition, { id: 3 }))['saveTo']).toEqual({ previous: '2', xp: 700 })
  // Emptied so that only the second run counts. That one is answered from the map kept by the
  // first, and gives an empty record because nothing leads to ship 1.
  navalApp.requests.length = 0
  expect((await runResolver(definition, { id: 1 }))['saveTo']).toEqual({})
  expect(paths()).toEqual([])
})

// A missing list means that no filter is set, so all 300 are shown, whereas an empty list shows
// none.
test.each([
  [undefined, 300],
  [[], 0],
  [[1, 2], 2],
  [{ a: 1 }, 1],
  ['one', 1],
])('the count of ships for the list %j', async (listData, shown) => {
  expect(await runResolver({ resolver: 'Ship_Count' }, { listData })).toMatchObject({ saveTo: { total: 300, shown } })
})

const fields = { id: 'ship_id', 'components.wins.value': '${gameType}.wins', name: 'name', icon: 'type_icon' }

test('a player’s ships that have fought, with what the encyclopedia says of them', async () => {
  const battles = (count: number) => ({ battles: count, wins: count / 2 })
  // In pvp ship 8 drops out for want of battles, in pve ship 7 does. Ship 9 has fought in both,
  // but is left out because the encyclopedia gives null for it.
  await navalApp.answerWith('ships/stats', {
    1: [
      { ship_id: 7, pvp: battles(4), pve: battles(0) },
      { ship_id: 8, pvp: battles(0), pve: battles(6) },
      // The encyclopedia has never heard of it.
      { ship_id: 9, pvp: battles(2), pve: battles(2) },
    ],
  })
  await navalApp.answerWith('encyclopedia/ships', { 7: ship, 8: { ...ship, ship_id: 8, is_premium: false }, 9: null })
  const definition = { resolver: 'Player_Ship_Stats', account_id: 1, includeShipInfo: true, fields }
  const icon = (name: string) => `downloaded/assets/zeph/icons/${name}.png`
  // Ship 7 has 4 / 2 = 2 wins. It is premium and gets the premium icon here, unlike in
  // `Ship_Stats`, which goes by the type alone.
  expect(await runResolver(definition, { gameType: 'pvp' })).toMatchObject({
    saveTo: [{ id: 7, components: { wins: { value: 2 } }, name: 'Otter', icon: icon('icon_prem_cruiser') }],
  })
  expect(await runResolver({ ...definition, gameType: 'pve' })).toMatchObject({
    saveTo: [{ id: 8, components: { wins: { value: 3 } }, icon: icon('icon_cruiser01') }],
  })
  expect(navalApp.requests.at(-1)?.fields['extra']).toBe('pve')
})

test('a single ship is found by the text of its id too, and an unused one gives nothing', async () => {
  const definition = { resolver: 'Player_Ship_Stats', account_id: 61000001, gameType: 'pvp', fields: { id: 'ship_id' } }
  // The records hold numbers, so the text is converted before asking. A single id gives a bare
  // record instead of a list.
  expect(await runResolver({ ...definition, ship_id: '4276041424' })).toEqual({ saveTo: { id: 4276041424 } })
  // The second ship of the fleet has seen random battles only.
  const unused = { ...definition, gameType: 'pve', ship_id: 3555669712 }
  // The ship has a record but no pve battles, so the filter leaves nothing and undefined replaces
  // the old value.
  expect(await runResolver(unused, { saveTo: 'old' })).toEqual({})
  // This account has no ship records at all; the resolver stops before writing, and the old value
  // stays.
  expect(await runResolver({ ...definition, account_id: 61000002 }, { saveTo: 'old' })).toEqual({ saveTo: 'old' })
})
