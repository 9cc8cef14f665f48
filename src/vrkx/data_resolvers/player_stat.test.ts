/*
 * Tests the statistics resolver together with a real `PAPI` over simulated services, so that
 * requests, faults and delays count as well as the values written. Each test gets a new network,
 * `PAPI` and controller from `beforeEach`. `resolve` then runs one resolver over a plain data
 * object and returns that object for comparison. Where the services' standard players don't cover
 * a case, `answerWith` replaces the answer to one call beforehand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Fault } from '../../../services/faults.ts'
import { connectServices } from '../../../test/support/services.ts'
import { app, type Controller } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import type { DataController, Tile } from '../../core/tilex/index.ts'
import { PAPI } from '../PAPI.ts'
import { PlayerStatResolver } from './player_stat.ts'

let network: ReturnType<typeof connectServices>
let papi: PAPI
/**
 * Stands for the error display. It is shared by all tests, so `afterEach` has to clear its count
 * of calls.
 */
const ShowError = vi.fn()

beforeEach(() => {
  // The resolver logs zero divisors and missing ratings, which several cases here bring about on
  // purpose.
  vi.spyOn(console, 'log').mockReturnValue(undefined)
  network = connectServices()
  papi = new PAPI('/services/xbox', '0123456789abcdef0123456789abcdef', 'vrkx', 'en')
  papi.onEvent('error', ShowError)
  // A stub with an empty context, hence the cast. Tests add further members, such as the access
  // token, when they need them.
  app.controller = {
    context: {},
    language: 'en',
    // Reads the variable at the time of the call, so it gives the `PAPI` of the running test.
    getPapi: () => papi,
    UpdateContext: (updates: DataRecord) => Object.assign(app.controller.context, updates),
  } as unknown as Controller
})

afterEach(() => {
  papi.destroy()
  ShowError.mockClear()
  vi.restoreAllMocks()
})

/** Runs the resolver over a tile's data and gives what it has made of them. */
async function resolve(definition: DataRecord, data: DataRecord = {}): Promise<DataRecord> {
  // An error that `Resolve` throws at once is thrown inside the promise's executor and so rejects
  // the promise. The test of bad names relies on this. The result is the very object passed in, so
  // values written after the callback still show up in it.
  const resolver = new PlayerStatResolver()
  resolver.configure(definition, { data, Renew() {}, placeAround() {} } as Tile, app.controller, {} as DataController)
  await new Promise<void>((done) => resolver.Resolve(done))
  resolver.final()
  return data
}

/** The services' own players say too little about the odd cases. */
const answerWith = (call: string, data: unknown) =>
  network.control.send({ fault: { call, json: { status: 'ok', data } } })

/**
 * Chosen for the edge cases: 20 battles, all survived, leave 0 deaths, and 11 wins with 8 losses
 * leave 1 draw. The `rumble` record has frags and experience but no battles. There is no `private`
 * part, as for a player who isn't logged in.
 */
const ann = {
  nickname: 'Ann',
  last_battle_time: -1,
  statistics: {
    max_xp: 900,
    all: { battles: 20, survived_battles: 20, wins: 11, losses: 8, frags: 10, damage_dealt: 30000, xp: 8000 },
    rumble: { battles: 0, survived_battles: 0, wins: 0, losses: 0, frags: 3, xp: 100 },
  },
}

test('the tiles of the home screen share two requests', async () => {
  // The login page holds the token that the private values, such as gold, are asked with.
  const page = await (await fetch('/services/xbox/vrkx/auth/login/')).text()
  app.controller.access_token = /access_token=(\w+)/.exec(page)![1]
  // Forgets the login, so that only the requests of the tiles are counted.
  network.requests.length = 0
  // The tiles run at the same time; two of them need `account/info`, and yet it is asked for once.
  const tiles = await Promise.all(
    [
      { title: 'UserNameWithClan' },
      { account: 'AccountType', minutes: 'PremiumMinutesLeft' },
      { gold: 'gold', credit: 'credit', freexp: 'freexp' },
    ].map((playerDataRequired) => resolve({ account_id: '52000001', playerDataRequired })),
  )
  expect(Object.assign({}, ...tiles)).toEqual({
    title: '[BOIL] IronKettle',
    account: 'Premium',
    minutes: 30 * 60,
    gold: 12650,
    credit: 4815300,
    freexp: 23750,
  })
  expect(network.requests.map(({ path }) => path)).toEqual(['xbox/vrkx/account/info/', 'xbox/vrkx/clans/accountinfo/'])
})

// Damage is 30000 / 20 = 1500 as a mean, which is the default, and 30000 as a total. `XPAvg` stays
// 8000 / 20 = 400 whatever the screen asks for, as it is always a mean over all kinds of battle.
// With `dataScale` from 0 to 40 the ratio 10 becomes 0.25.
test.each<[statistic: string, settings: DataRecord, value: unknown]>([
  ['DamageDealt', {}, 1500],
  ['DamageDealt', { stattype: 'total' }, 30000],
  ['Battles', {}, 20],
  ['XPTotal', {}, 8000],
  ['XPAvg', { stattype: 'total', contextBattleType: 'rumble' }, 400],
  ['Draws', { stattype: 'total' }, 1],
  ['VictoryPct', {}, 0.55],
  // Nobody has shot Ann down: a missing or zero divisor counts as 1.
  ['KillDeathRatio', {}, 10],
  ['Deaths', {}, 0],
  ['Kills', { contextBattleType: 'rumble' }, 3],
  ['Kills', { contextBattleType: 'unknown' }, undefined],
  ['KillDeathRatio', { dataScale: { out: { min: 0, max: 40 } } }, 0.25],
  ['max_xp', {}, 900],
  ['gold', {}, undefined],
  ['AccountType', {}, 'normal'],
  ['PremiumMinutesLeft', {}, 0],
  ['last_battle_time', {}, ' '],
  ['last_battle_time', { account_id: 2 }, ''],
  ['UserNameWithClan', {}, 'Ann'],
  ['GameDisplayPicRaw', {}, undefined],
])('%s with %j is %j', async (name, settings, value) => {
  await answerWith('account/info', { 1: ann, 2: { last_battle_time: 0 } })
  // The settings come last, so a case can choose the other player with its own `account_id`.
  const definition = { account_id: 1, playerDataRequired: { out: name }, ...settings }
  // The old value shows that a statistic without a result clears its address. `toEqual` takes an
  // undefined member for a missing one.
  expect(await resolve(definition, { out: 'old' })).toEqual(value === undefined ? {} : { out: value })
})

test('counts marks of mastery and finds the awards of one vehicle', async () => {
  // The mark 4 occurs once as a number and once as text, and both count, which makes 2 aces. No
  // vehicle has mark 2.
  const marks = [4, 1, '4', 0, 3].map((mark_of_mastery, index) => ({ tank_id: index, mark_of_mastery }))
  await answerWith('tanks/stats', { 1: marks })
  await answerWith('tanks/achievements', {
    1: [{ tank_id: 7, ribbons: { spotting: 2, spgSpotting: 3 } }, { tank_id: 8 }],
  })
  const playerDataRequired = { aces: 'MasteryAceTotal', second: 'Mastery2ndClassTotal', awards: 'TankAchievements' }
  // The id "7" finds vehicle 7, as both are compared as numbers. Both kinds of spotting ribbon add
  // up: 2 + 3 = 5.
  expect(await resolve({ account_id: 1, tank_id: '7', playerDataRequired })).toEqual({
    aces: 2,
    second: 0,
    awards: { tank_id: 7, achievements: {}, max_series: {}, ribbons: { spotting: 5 }, series: {} },
  })
  // A vehicle without awards still gives a record with all its parts, each of them empty.
  const none = await resolve({ account_id: 1, tank_id: 9, playerDataRequired: { awards: 'TankAchievements' } })
  expect(none).toEqual({ awards: { achievements: {}, max_series: {}, ribbons: {}, series: {} } })
})

/**
 * As `wins_ratio` the value 57.3 becomes the fraction 0.573. The rank before the change is 120 -
 * 15 = 105.
 */
const rating = { value: 57.3, rank: 120, rank_delta: 15 }
const rated = { battles_to_play: 0, battles_count: rating, damage_avg: rating, wins_ratio: rating }
const unmoved = { ...rated, xp_avg: { value: 400, rank: 9, rank_delta: 0 } }

// A zero is shown as "--" unless `hideZeroStats` is false. A rating that the record lacks writes
// nothing, so its address is missing from the result. For a null or empty record only
// `battles_to_play` still gives an output.
test.each<[outputs: DataRecord, record: unknown, settings: DataRecord, data: DataRecord]>([
  [{ wins_ratio: { a: 'value', b: 'rank', c: 'prevrank' } }, rated, {}, { a: 0.573, b: 120, c: 105 }],
  [{ xp_avg: { a: 'rank_delta', b: 'prevrank' } }, unmoved, {}, { a: '--', b: 9 }],
  [{ xp_avg: { a: 'rank_delta' } }, unmoved, { hideZeroStats: false }, { a: 0 }],
  [{ xp_avg: { a: 'value' }, battles_to_play: { b: 'value' } }, rated, {}, { b: '--' }],
  [{ enough_data: { a: 'value' } }, rated, { hideZeroStats: false }, { a: 1 }],
  [{ enough_data: { a: 'value' } }, { ...rated, damage_avg: null }, { hideZeroStats: false }, { a: 0 }],
  [{ enough_data: { a: 'value' } }, { ...rated, battles_to_play: 3 }, { hideZeroStats: false }, { a: 0 }],
  [{ battles_to_play: { a: 'value' }, xp_avg: { b: 'value' } }, null, {}, { a: '--' }],
  [{ battles_to_play: { a: 'value' }, xp_avg: { b: 'value' } }, {}, {}, { a: '--' }],
])('the ratings %j of %j', async (playerRatingsRequired, record, settings, data) => {
  await answerWith('ratings/accounts', { 28: { 1: record } })
  expect(await resolve({ account_id: 1, timetype: '28', playerRatingsRequired, ...settings })).toEqual(data)
  // The period is sent as the field `type`, in a single request.
  expect(network.requests.map(({ fields }) => fields['type'])).toEqual(['28'])
})

test.each([
  [{}, { name: '--', gold: 5, rank: '--' }],
  [{ hideZeroStats: false }, { gold: 5 }],
])('without a player there are the defaults, with %j', async (settings, data) => {
  // The context is empty, so the reference leads to no player id.
  const definition = {
    account_idRef: 'loggedInId',
    playerDataRequired: { name: 'UserName', gold: 'gold' },
    playerRatingsRequired: { xp_avg: { rank: 'rank' } },
    defaultValues: { gold: 5 },
    ...settings,
  }
  expect(await resolve(definition, { name: 'old' })).toEqual(data)
  expect(network.requests).toEqual([])
})

// The name starts as "old": it is cleared when `account/info` fails, while the aces, from another
// source, are still written. A plain failure of the clan request isn't shown to the player, but an
// invalid token is.
test.each<[fault: Fault, errors: number, data: DataRecord]>([
  [{ call: 'account/info', error: 'DATA_ERROR' }, 1, { aces: 0 }],
  // A name does without its clan's tag, and doesn't wait long for it.
  [{ call: 'clans/accountinfo', error: 'DATA_ERROR' }, 0, { name: 'NightFerry', aces: 0 }],
  [{ call: 'clans/accountinfo', noAnswer: true }, 0, { name: 'NightFerry', aces: 0 }],
  [{ call: 'clans/accountinfo', error: 'INVALID_ACCESS_TOKEN' }, 1, { name: 'NightFerry', aces: 0 }],
])('when %j', async (fault, errors, data) => {
  await network.control.send({ fault })
  const playerDataRequired = { name: 'UserNameWithClan', aces: 'MasteryAceTotal' }
  expect(await resolve({ account_id: 52000002, playerDataRequired }, { name: 'old' })).toEqual(data)
  expect(ShowError).toHaveBeenCalledTimes(errors)
})

test('a clan’s tag that comes late is added to the name', async () => {
  const redrawTiles = vi.fn()
  Object.assign(app.controller, { redrawTiles })
  // The delay must outlast the time that a tile waits for the tag, or the first expectation would
  // already see it.
  await network.control.send({ fault: { call: 'clans/accountinfo', delay: 2200 } })
  const data = await resolve({ account_id: 52000001, playerDataRequired: { name: 'UserNameWithClan' } })
  expect(data).toEqual({ name: 'IronKettle' })
  await vi.waitFor(() => expect(redrawTiles).toHaveBeenCalledOnce())
  // The tag was written into the same object after `resolve` had returned it.
  expect(data).toEqual({ name: '[BOIL] IronKettle' })
})

// Only `tanks/stats` is asked for here. Gold comes from `account/info`, so it has no answer and
// its old value is cleared.
test('a comparison draws on the sources of the first map alone', async () => {
  const definition = { playerDataRequired: { aces: 'MasteryAceTotal' }, playerDataRequiredForCompare: { gold: 'gold' } }
  expect(await resolve({ account_id: 52000002, ...definition }, { gold: 1 })).toEqual({ aces: 0 })
})

// The valid name comes first, which shows that all names are checked before the first request goes
// out.
test('a name that no statistic has is refused before anything is asked', async () => {
  await expect(resolve({ account_id: 1, playerDataRequired: { a: 'gold', b: 'Gold' } })).rejects.toThrow(
    'Bad Player Stat Value: Gold',
  )
  expect(network.requests).toEqual([])
})
