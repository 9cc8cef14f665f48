/*
 * Runs the resolvers for accounts, seasons and statistics by date against a naval app that is
 * started anew before each test. A test may first set the answer of one path with `answerWith`;
 * the others rely on the data that the test app brings along. `runResolver` takes a definition and
 * the data it works on, and gives back the data afterwards. `navalApp.requests` tells what went
 * out, so the tests check both the results and how sparingly the resolvers ask.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { runResolver, startNavalApp } from '../../../test/support/naval_app.ts'

let navalApp: Awaited<ReturnType<typeof startNavalApp>>

beforeEach(async () => {
  navalApp = await startNavalApp()
})

/**
 * One entry for each request so far, in order, and undefined where the request lacks the field. A
 * comparison with a list therefore checks the number of requests too.
 */
const sent = (name: string) => navalApp.requests.map(({ fields }) => fields[name])

/**
 * The numbers are chosen for easy results: 6 wins in 8 battles make 75 percent, and no pvp battles
 * make a mode without results. Tests add the members that they need to differ.
 */
const ann = {
  nickname: 'Ann',
  hidden: null,
  leveling_tier: 3,
  leveling_points: 90,
  statistics: { pvp: { battles: 0, wins: 0 }, pve: { battles: 8, wins: 6 } },
}

test('evaluates expressions over an account, names beyond it among the tile data', async () => {
  await navalApp.answerWith('account/info', { 1: ann })
  // Placeholders are filled from the data before evaluation, in addresses as well as in
  // expressions. With `place` left and `battleType` pve the second one writes 6 / 8 * 100 = 75 to
  // `components.left.value`.
  const fields = {
    'components.name.text': 'nickname',
    'components.${place}.value': 'statistics.${battleType}.wins / statistics.${battleType}.battles * factor',
    kept: 'hidden',
    gone: 'unknown',
    contentKey: "(statistics.${battleType}.battles > 0 && 'haveBattles') || 'noBattle'",
  }
  // `kept` and `gone` start with a value to show the difference between null and undefined: the
  // null of `hidden` leaves the old 1 standing, while the unknown name takes it away.
  const data = { battleType: 'pve', place: 'left', factor: 100, kept: 1, gone: 1 }
  const definition = { resolver: 'Player_Stats', account_id: 1, gameTypeRef: 'battleType', fields }
  expect(await runResolver(definition, data)).toEqual({
    ...{ battleType: 'pve', place: 'left', factor: 100, kept: 1 },
    components: { name: { text: 'Ann' }, left: { value: 75 } },
    contentKey: 'haveBattles',
  })
  // The mode comes from `battleType` through `gameTypeRef`, and modes other than pvp have to be
  // asked for as extra.
  expect(sent('extra')).toEqual(['statistics.pve'])
})

test('the results of several accounts are a list, without those that nobody knows', async () => {
  const definition = {
    resolver: 'Player_Stats',
    gameType: 'pvp',
    saveToRef: 'players',
    fields: { 'a.name': 'nickname' },
  }
  // The results follow the order of the ids asked for, not that of the answer's keys, which would
  // put 61000001 first. Account 5 is unknown and leaves no gap.
  expect(await runResolver({ ...definition, account_id: [61000002, 5, 61000001] })).toEqual({
    players: [{ a: { name: 'DryDock' } }, { a: { name: 'SaltyBiscuit' } }],
  })
  // One request serves all three ids, and pvp needs no extra.
  expect(sent('extra')).toEqual([undefined])
  // A single unknown account writes nothing, so what the page had before stays.
  expect(await runResolver({ ...definition, account_id: 5 }, { old: 1 })).toEqual({ old: 1 })
})

test('without an account the error screen comes, and the page goes on', async () => {
  // Replaced so that the call can be counted without opening the real screen.
  const ShowError = vi.spyOn(navalApp.controller, 'ShowError').mockReturnValue(undefined)
  expect(await runResolver({ resolver: 'Player_Stats', fields: { a: 'nickname' } })).toEqual({})
  expect(ShowError).toHaveBeenCalledOnce()
  // An empty list of ids counts as no account, just like a missing one. Neither sends a request,
  // as the next check shows.
  expect(await runResolver({ resolver: 'Account_Level', account_id: [], query: { a: 'levels' } })).toEqual({})
  expect(navalApp.requests).toEqual([])
})

test('the level of an account', async () => {
  await navalApp.answerWith('account/info', { 1: ann, 2: { ...ann, leveling_tier: 99 } })
  const query = { 'level.xp': 'leveling_points - levels[leveling_tier].points', tier: 'leveling_tier' }
  const definition = { resolver: 'Account_Level', query }
  // Tier 3 begins at 60 points, so 90 points give 30 within the level. A single account writes
  // straight to the addresses of the query.
  expect(await runResolver({ ...definition, account_id: 1 })).toEqual({ level: { xp: 30 }, tier: 3 })
  const { saveTo } = await runResolver({ ...definition, account_id: [1, 2] })
  // Several accounts go as a list to `saveTo`. Tier 99 has no entry among the levels, yet the rest
  // of the query is still written.
  expect(saveTo).toMatchObject([{ level: { xp: 30 }, tier: 3 }, { tier: 99 }])
})

test.each([
  [61000001, { rank: 14, picture: expect.stringMatching(/rank\/14\.png$/) }],
  // Has no rank.
  [61000003, {}],
])('the rank of %i in the current season', async (account_id, result) => {
  // The current season is looked up in the seasons handed over as `sourceData`, so these have to
  // be loaded first.
  const { seasons } = await runResolver({ resolver: 'Season_Info', saveToRef: 'seasons' })
  const definition = {
    resolver: 'Account_Stats',
    account_id,
    season: 'current',
    fields: { rank: 'rank_info.rank', picture: 'rank_info.images.insignia' },
  }
  expect(await runResolver({ ...definition, sourceData: seasons })).toEqual(result)
  // No season has begun.
  expect(await runResolver({ ...definition, sourceData: {} })).toEqual({})
})

test('one season comes alone, and account statistics also without a season', async () => {
  const all = await runResolver({ resolver: 'Season_Info' })
  // Keys of a record are texts, hence the conversion back to a number in the next request.
  const [id, season] = Object.entries(all['saveTo'] as object)[0]!
  expect(await runResolver({ resolver: 'Season_Info', season: Number(id) })).toEqual({ saveTo: season })
  const definition = { resolver: 'Account_Stats', account_id: 61000001, gameType: 'pve' }
  expect(await runResolver({ ...definition, fields: { battles: 'statistics.pve.battles' } })).toEqual({ battles: 60 })
})

test('statistics by date: gaps repeat the day before them', async () => {
  // Only the date is faked; timers stay real, so that waiting for answers still works. Late on 3
  // March the last day asked for is 2 March, and five days reach back to 26 February.
  vi.useFakeTimers({ now: Date.UTC(2026, 2, 3, 23, 30), toFake: ['Date'] })
  const day = (date: string, battles: number) => ({ [date]: { date, account_id: 1, battles, wins: { all: battles } } })
  // Just two of the five days have data, which leaves a gap before, between and after them.
  await navalApp.answerWith('account/statsbydate', { 1: { pvp: { ...day('20260227', 10), ...day('20260301', 18) } } })
  const definition = { resolver: 'Stats_By_Date', account_id: 1, dayRange: 5 }
  const { saveTo } = await runResolver({
    ...definition,
    format: 'DaysWithData',
    graphData: { double: 'battles * 2' },
  })
  // The 28th repeats the 27th and 2 March repeats the 1st. The 26th has no earlier day, so it
  // takes the first one known: 10 * 2 = 20.
  expect((saveTo as Record<string, unknown>[]).map(({ date, double }) => [date, double])).toEqual([
    ['20260226', 20],
    ['20260227', 20],
    ['20260228', 20],
    ['20260301', 36],
    ['20260302', 36],
  ])
  expect(sent('dates')).toEqual(['20260302,20260301,20260228,20260227,20260226'])

  const change = { ...definition, format: 'Diff', fields: { more: 'pvp.battles', id: 'pvp.account_id' } }
  // The difference between last and first is 18 - 10 = 8. The account id is a number too, but is
  // kept instead of being subtracted to 0.
  expect(await runResolver(change)).toEqual({ more: 8, id: 1 })
  const warn = vi.spyOn(console, 'warn').mockReturnValue(undefined)
  // The answer holds pvp only, so another mode has no days at all: one warning, and nothing is
  // written.
  expect(await runResolver({ ...definition, gameType: 'rank_solo' })).toEqual({})
  expect(warn).toHaveBeenCalledExactlyOnceWith('No data returned for that date range.')
})

test('statistics by date: the next day has its own answer', async () => {
  vi.useFakeTimers({ now: Date.UTC(2026, 2, 3), toFake: ['Date'] })
  // The date is put together with a single digit, so this works for days 1 to 9 only.
  const totals = (days: number[]) => ({
    1: { pvp: Object.fromEntries(days.map((day) => [`2026030${day}`, { account_id: 1, battles: day }])) },
  })
  const readBattles = async () => {
    const { saveTo } = await runResolver({ resolver: 'Stats_By_Date', account_id: 1, dayRange: 2 })
    return (saveTo as Record<string, unknown>[]).map(({ battles }) => battles)
  }
  await navalApp.answerWith('account/statsbydate', totals([1, 2]))
  expect(await readBattles()).toEqual([1, 2])
  vi.setSystemTime(Date.UTC(2026, 2, 4))
  await navalApp.control.send({ reset: true })
  await navalApp.answerWith('account/statsbydate', totals([2, 3]))
  // An answer kept from the day before would still give 1 and 2 here.
  expect(await readBattles()).toEqual([2, 3])
})

test('statistics by date: four weeks take three requests', async () => {
  const { saveTo } = await runResolver({ resolver: 'Stats_By_Date', account_id: 61000001, dayRange: 28 })
  expect(saveTo).toHaveLength(28)
  // Dates are asked for in groups of at most ten, so 28 days make 10 + 10 + 8, and the results are
  // joined into one list.
  expect(sent('dates').map((dates) => dates?.split(',').length)).toEqual([10, 10, 8])
})
