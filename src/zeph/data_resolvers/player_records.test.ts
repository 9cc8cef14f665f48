/*
 * Checks the resolvers for players: the search by name, the summary of ship statistics and the
 * medals. The tests set answers or a fault, run a resolver over a data object and look at what it
 * has written there, some also at the requests sent. Several start with old data, to tell a value
 * that was cleared from one that was left alone.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { runResolver, startNavalApp } from '../../../test/support/naval_app.ts'
import type { DataRecord } from '../../core/data.ts'

let navalApp: Awaited<ReturnType<typeof startNavalApp>>

beforeEach(async () => {
  navalApp = await startNavalApp()
})

/**
 * Takes the two parts before the last slash of each path, so that one ending in 'account/list/'
 * becomes 'account/list'.
 */
const methods = () => navalApp.requests.map(({ path }) => path.split('/').slice(-3, -1).join('/'))
const search = { resolver: 'Player_Search', searchContextRef: 'playerSearch', resultsCap: 25, saveToRef: 'players' }
/**
 * Gives undefined when the list is null, which sets a cleared list apart from an empty one.
 */
const names = ({ players }: DataRecord) => (players as DataRecord[] | null)?.map(({ nickname }) => nickname)

// The magnifier sign and the spaces around the text must not reach the request. 'boar' stands
// between 'Ant' and 'Cow' because case is ignored; otherwise the capitals would come first. Level
// 99 has no entry, so Cow gets the fallback icon, and the null record is left out.
test('a search lists players by name, each with the icon of his level', async () => {
  const players = {
    7: { nickname: 'boar', leveling_tier: 2 },
    8: { nickname: 'Cow', leveling_tier: 99 },
    9: { nickname: 'Ant', leveling_tier: 1 },
    10: null,
  }
  await navalApp.answerWith('account/list', [{ account_id: 7 }, { account_id: 8 }, { account_id: 9 }])
  await navalApp.answerWith('account/info', players)
  Object.assign(navalApp.controller, { access_token: 'mine' })
  const found = await runResolver(search, { playerSearch: ' \u{1F50D}sea ' })
  expect(names(found)).toEqual(['Ant', 'boar', 'Cow'])
  expect(found['players']).toMatchObject([{}, {}, { levelIcon: 'icon_accountlvl_null' }])
  expect(navalApp.requests[0]?.fields).toMatchObject({ search: 'sea', limit: '25' })
  // Without it the player's own record would lose what only he sees.
  expect(navalApp.requests[1]?.fields['access_token']).toBe('mine')
})

// Signs and spaces don't count towards the length. The list with Ann must be cleared, and no
// request may be sent.
test.each([undefined, '', 'se', '\u{1F50D} se  '])('%j is too short for a search', async (playerSearch) => {
  expect(names(await runResolver(search, { playerSearch, players: [{ nickname: 'Ann' }] }))).toBeUndefined()
  expect(methods()).toEqual([])
})

// The empty list tells a search that found nobody from a text that is too short, which gives null.
test.each([[[]], [{}]])('nobody of that name, answered as %j, is an empty list', async (answer) => {
  await navalApp.answerWith('account/list', answer)
  expect(names(await runResolver(search, { playerSearch: 'nobodyhasthisname' }))).toEqual([])
})

// Both runs share one data object, and the text changes before the first answer is in. At the end
// a text that is too short clears the list at once, and the answer for 'saltyb' must not fill it
// again.
test('a late answer doesn’t replace the list for a newer text', async () => {
  const data: DataRecord = { playerSearch: 'saltyb' }
  const first = runResolver(search, data)
  data['playerSearch'] = 'drydo'
  await Promise.all([first, runResolver(search, data)])
  expect(names(data)).toEqual(['DryDock'])
  data['playerSearch'] = 'saltyb'
  const late = runResolver(search, data)
  data['playerSearch'] = 'd'
  await runResolver(search, data)
  await late
  expect(data['players']).toBeNull()
})

const ships = {
  1: { ship_id: 1, type: 'Destroyer', nation: 'usa', tier: 10, is_premium: false },
  2: { ship_id: 2, type: 'Cruiser', nation: 'japan', tier: 2, is_premium: true },
  3: { ship_id: 3, type: 'Destroyer', nation: 'atlantis', tier: 2, is_premium: false },
  4: { ship_id: 4, type: 'Cruiser', nation: 'usa', tier: 2, is_premium: false },
}
/**
 * Ship 4 has no battles and ship 99 isn't in the encyclopedia, so both are skipped. The total is
 * 30 + 10 + 20 = 60.
 */
const log = [
  { ship_id: 1, pvp: { battles: 30, wins: 3 } },
  { ship_id: 2, pvp: { battles: 10, wins: 7 } },
  { ship_id: 3, pvp: { battles: 20, wins: 10 } },
  { ship_id: 4, pvp: { battles: 0, wins: 0 } },
  { ship_id: 99, pvp: { battles: 5, wins: 5 } },
]
const summary = { resolver: 'Player_Ship_Stat_Summary', account_id: 1, gameTypeRef: 'battleType' }

// Without a given order the groups are sorted as text: tier 10 stands second, before tier 2 with
// its 10 + 20 battles, and 'false' stands before 'true'. Submarine is no known type here and has
// no value, while AirCarrier is known and has 0. The 20 battles of the unknown nation count in the
// total but in no group shown.
test.each<[string, DataRecord, unknown[]]>([
  ['tier', {}, [0, 30, 30, 0, 0, 0, 0, 0, 0, 0]],
  ['is_premium', {}, [50, 10]],
  ['type', { type: ['AirCarrier', 'Cruiser', 'Submarine', 'Destroyer'] }, [0, 10, undefined, 50]],
  ['nation', { nation: ['japan', 'usa'] }, [10, 30]],
])('battles by %s', async (groupBy, sortOrder, values) => {
  await navalApp.answerWith('encyclopedia/ships', ships)
  await navalApp.answerWith('ships/stats', { 1: log })
  // The single quotes keep the placeholder as text, for the app's expressions to fill in.
  const definition = { ...summary, stat: '${battleType}.battles', groupBy, sortOrder }
  const { saveTo } = await runResolver(definition, { battleType: 'pvp' })
  const percentages = values.map((value) => (value === undefined ? undefined : Number(value) / 60))
  expect(saveTo).toEqual({ values, percentages, total: 60 })
})

// In all three cases the old value stays, neither cleared nor replaced. An account without ships
// and a missing account id are no errors; just the fault in the request may call ShowError.
test('without ships, without a player and after a failure there is no summary', async () => {
  const ShowError = vi.spyOn(navalApp.controller, 'ShowError').mockReturnValue(undefined)
  const definition = { ...summary, stat: '${battleType}.battles' }
  const old = { battleType: 'pve', saveTo: 'old' }
  expect(await runResolver({ ...definition, account_id: 61000002 }, { ...old })).toEqual(old)
  expect(await runResolver({ ...definition, account_id: undefined }, { ...old })).toEqual(old)
  expect(ShowError).not.toHaveBeenCalled()
  await navalApp.control.send({ fault: { call: 'ships/stats', error: 'INVALID_ACCESS_TOKEN' } })
  expect(await runResolver({ ...definition, account_id: 61000001 }, { ...old })).toEqual(old)
  expect(ShowError).toHaveBeenCalled()
})

test('medals, and how often a player has them', async () => {
  await navalApp.answerWith('encyclopedia/achievements', { battle: { bell: { name: 'Bell' } } })
  await navalApp.answerWith('account/achievements', { 1: { battle: { bell: 3 } } })
  const data = await runResolver({ resolver: 'All_Achievements' })
  // The second run gets the data of the first, so both results can be compared in one object. The
  // player's counts keep the level 'battle', which the list of all medals has lost.
  await runResolver({ resolver: 'Player_Achievements', account_idRef: 'stat_id' }, Object.assign(data, { stat_id: 1 }))
  expect(data).toMatchObject({
    achievements: { bell: { name: 'Bell' } },
    playerAchievements: { battle: { bell: 3 } },
  })
})
