/*
 * Checks the web API from the client's side, with services started anew in each test and calls
 * sent through their helpers. A call that succeeds resolves to its data, and a refused one to its
 * error code as a plain string, so both can be compared directly. Some tests change the state of
 * the services through `control` and then ask again.
 */
import { expect, test } from 'vitest'
import { captains } from '../data/naval/captains.ts'
import { players } from '../data/players.ts'
import { startServices } from '../test_services.ts'

type Records = Record<string, Record<string, unknown>>

test.each([
  ['tank', 'encyclopedia/vehicles', 'tank_id,nation,tier,type,short_name', 'tank_id', 'xbox/vrkx', 98],
  ['naval', 'encyclopedia/ships', 'ship_id,nation,tier,type,name', 'ship_id', 'us/zeph', 300],
])('%s list: first every record with the index alone, then whole records that agree', async (...row) => {
  const [, method, fields, key, game, count] = row
  const { get } = startServices()
  const index: Records = await get(method, { fields }, game)
  expect(Object.keys(index)).toHaveLength(count)
  const names = fields.split(',').sort()
  for (const [id, entry] of Object.entries(index)) {
    expect(Object.keys(entry).sort()).toEqual(names)
    expect(String(entry[key])).toBe(id)
  }

  // Id 1 belongs to no record, so the batch of 39 becomes 40 ids, and the answer must still name
  // the unknown one, with null.
  const batch = Object.keys(index).slice(0, 39)
  const records: Records = await get(method, { [key]: [...batch, 1].join(), language: 'en' }, game)
  expect(Object.keys(records).sort()).toEqual([...batch, '1'].sort())
  expect(records[1]).toBeNull()
  for (const id of batch) expect(records[id]).toMatchObject(index[id]!)
})

test('a player’s vehicles come as a list below the account, with numbers for ids', async () => {
  const { get } = startServices()
  const account_id = 52000001
  const seed = (await get('tanks/stats', { account_id, fields: 'tank_id' }))[account_id]
  expect(seed).toHaveLength(50)
  expect(seed[0]).toEqual({ tank_id: expect.any(Number) })
  // The ids are asked for in reverse, together with 77, which the player doesn't have. The answer
  // keeps the garage's order, and 77 leaves no gap or null in the list.
  const tank_id = [seed[4].tank_id, seed[2].tank_id, 77].join()
  for (const method of ['tanks/stats', 'tanks/achievements']) {
    const asked: { tank_id: number }[] = (await get(method, { account_id, tank_id }))[account_id]
    expect(asked.map((record) => record.tank_id)).toEqual([seed[2].tank_id, seed[4].tank_id])
  }
})

test('with large data the first player has each of 400 vehicles, and his clan 100 members', async () => {
  const { get, control } = startServices()
  const account_id = 52000001
  // Counts the vehicles in the encyclopedia, those of the player's vehicles that the encyclopedia
  // knows, and the different names in his clan. The Set makes a repeated name lower the last
  // count.
  const countAll = async () => {
    const vehicles = Object.keys(await get('encyclopedia/vehicles', { fields: 'tank_id' }))
    const driven: { tank_id: number }[] = (await get('tanks/stats', { account_id, fields: 'tank_id' }))[account_id]
    const known = driven.filter(({ tank_id }) => vehicles.includes(String(tank_id)))
    const { clan_id } = (await get('clans/accountinfo', { account_id }))[account_id]
    const { members } = (await get('clans/info', { clan_id, extra: 'members' }))[clan_id]
    const named: Set<string> = new Set(members.map((member: { account_name: string }) => member.account_name))
    return [vehicles.length, known.length, named.size]
  }
  // Taken before the switch, so that the reset at the end can be compared with it.
  const usual = await countAll()
  await control.send({ largeData: true })
  expect(await countAll()).toEqual([400, 400, 100])
  await control.send({ reset: true })
  expect(await countAll()).toEqual(usual)
})

test('ratings stand below their period; without battles in it there is none', async () => {
  const { get } = startServices()
  const account_id = '52000001,52000002,52000108'
  const { 28: lately } = await get('ratings/accounts', { account_id, type: '28' })
  expect(lately).toMatchObject({ 52000002: { battles_to_play: 10, damage_avg: { value: null } }, 52000108: null })
  // Members without a rank_delta, such as plain numbers, give Math.sign(undefined), which is NaN.
  // The expected set therefore holds NaN beside the three signs, which show that ranks rise, stay
  // and fall.
  const deltas = Object.values<{ rank_delta?: number }>(lately[52000001]).map(({ rank_delta }) =>
    Math.sign(rank_delta!),
  )
  expect(new Set(deltas)).toEqual(new Set([1, 0, -1, NaN]))
  expect(await get('ratings/accounts', { account_id, type: '3' })).toBe('INVALID_TYPE')
})

test.each([
  ['xbox/vrkx', 'account/info', players],
  ['us/zeph', 'ships/stats', captains],
])('in %s the ratings of the last days hold those whose last battle was then', async (game, method, accounts) => {
  const { get, now } = startServices()
  const lastBattles = await Promise.all(
    accounts.map(async ({ account_id }) => {
      // One method answers with a single record per account and the other with a list; flat()
      // makes a list of either, and a null answer becomes an empty one.
      const records: { last_battle_time: number }[] = [
        (await get(method, { account_id }, game))[account_id] ?? [],
      ].flat()
      // Without records Math.max() is -Infinity, so such an account counts as active in no period.
      return { account_id, time: Math.max(...records.map(({ last_battle_time }) => last_battle_time)) }
    }),
  )
  for (const type of [7, 28]) {
    const account_id = accounts.map((account) => account.account_id).join()
    const { [type]: ratings } = await get('ratings/accounts', { account_id, type }, game)
    // now() is in milliseconds but the battle times are in seconds, hence the division; for type 7
    // the border lies 604800 s back.
    const active = lastBattles.filter(({ time }) => time > now() / 1000 - type * 86400)
    // Ids without a rating are present with null, so they are filtered out first. Object.keys
    // gives keys such as 52000001 in rising order, whatever the order of the call, so `players`
    // must be listed by rising id for this to match.
    expect(Object.keys(ratings).filter((id) => ratings[id])).toEqual(
      active.map((account) => String(account.account_id)),
    )
  }
})

test('fields with dots give the nested record with just these members', async () => {
  const { get } = startServices()
  // The last path leads nowhere; it must neither fail the call nor leave an empty member in the
  // answer.
  const fields = 'nickname,statistics.all.battles,statistics.all.wins,no.such.thing'
  expect(await get('account/info', { account_id: 52000003, fields })).toEqual({
    52000003: { nickname: 'FreshPaint', statistics: { all: { battles: 0, wins: 0 } } },
  })
})

test('only a player’s own token opens the private data, until it ends', async () => {
  const { get, post, control, signIn } = startServices()
  const { access_token, account_id } = await signIn()
  const privateData = async () => {
    // Asks for the signed-in player and another one in the same call, so the token has to be
    // weighed for each record, not for the call as a whole.
    const records: Records = await get('account/info', { account_id: `${account_id},52000002`, access_token })
    return records[account_id] && [account_id, 52000002].map((id) => !!records[id]!['private'])
  }
  expect(await privateData()).toEqual([true, false])
  expect(await get('account/info', { account_id })).not.toHaveProperty(`${account_id}.private`)
  await post('auth/logout', { account_id, access_token })
  expect(await get('account/info', { account_id, access_token })).toBe('INVALID_ACCESS_TOKEN')

  const next = await signIn()
  expect(next.access_token).not.toBe(access_token)
  await control.send({ expireTokens: true })
  // This method doesn't list a token among its needs, yet an expired one that is sent along is
  // still refused.
  expect(await get('ratings/accounts', { type: 'all', ...next })).toBe('INVALID_ACCESS_TOKEN')
})

test.each([
  ['encyclopedia/info', 'vehicle_types', 'heavyTank'],
  ['clans/glossary', 'clans_roles', 'private'],
])('%s names differ in every language', async (method, table, entry) => {
  const { get } = startServices()
  const languages = ['en', 'ru', 'pl', 'de', 'fr', 'es', 'zh-cn', 'tr', 'cs', 'th', 'vi', 'ko']
  const names = await Promise.all(languages.map(async (language) => (await get(method, { language }))[table][entry]))
  // "Soldat" is German and French.
  expect(new Set(names).size).toBeGreaterThanOrEqual(languages.length - 1)
})

test('a call that the game’s client must not send is refused', async () => {
  const { get, post, request } = startServices()
  expect(await get('account/tanks', { account_id: 1 })).toBe('METHOD_NOT_FOUND')
  expect(await get('account/info')).toBe('ACCOUNT_ID_NOT_SPECIFIED')
  expect(await post('account/info', { account_id: 1 })).toBe('WRONG_HTTP_METHOD')
  // This bare path carries no application id. The refusal still comes with HTTP status 200, and
  // only the body tells of the error.
  const anonymous = await request('xbox/vrkx/encyclopedia/info/')
  expect(anonymous.status).toBe(200)
  expect(await anonymous.json()).toEqual({ status: 'error', error: { message: 'INVALID_APPLICATION_ID' } })
})
