/*
 * Runs the friends list and the player search against simulated services, from the requests to the
 * saved list. Each test gives the answers by the name of the call; list() puts them in place,
 * chooses the console network, resolves the settings and waits for the players. The web API's
 * client is a real one, whereas the sign-in has its provider and helper replaced.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../../../test/support/config.ts'
import { resolve } from '../../../test/support/resolve.ts'
import { connectServices } from '../../../test/support/services.ts'
import { createTestApp } from '../../../test/support/testApp.ts'
import { AppConfig } from '../../config.ts'
import type { DataRecord } from '../../core/data.ts'
import { PS4AuthHelper } from '../auth/ps4_auth_helper.ts'
import { PAPI } from '../PAPI.ts'
import { VrkCCAuth } from '../vrkx_auth.ts'
import { Find_Players_Resolver } from './find_players.ts'
import { FriendsList_Resolver } from './friends_list.ts'

let network: ReturnType<typeof connectServices>
let papi: PAPI
/**
 * Shared by the tests; the spies that list() puts on it are taken off again after each one.
 */
const auth = new VrkCCAuth()

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue()
  network = connectServices()
  Object.assign(AppConfig, { xboxProfileHost: '/services/xboxlive', xboxPresenceHost: '/services/xboxlive' })
  papi = new PAPI('/services/xbox', '0123456789abcdef0123456789abcdef', 'vrkx', 'en')
  const controller = createTestApp({ resolvers: { FriendsList_Resolver, Find_Players_Resolver } })
  Object.assign(controller.applet, { papi })
  const psnUrls = { userProfile: '/services/playstation/profile' }
  // With both the addresses and the player's id present, the friends list looks up PSN friends
  // directly instead of fetching the addresses first.
  Object.assign(controller, { authHandler: auth, psnUrls, psnOnlineId: 'Me' })
})

afterEach(() => {
  papi.destroy()
  vi.restoreAllMocks()
  restoreConfig()
})

/** The players of a list, when the services answer so, without declaring it as JSON. */
async function list(provider: string, settings: DataRecord, answers: DataRecord): Promise<unknown> {
  // Each answer is confirmed before the next, so that all are in place when the resolver starts
  // asking.
  for (const [call, answer] of Object.entries(answers)) {
    await network.control.send({ fault: { call, text: JSON.stringify(answer) } })
  }
  vi.spyOn(auth, 'getProvider').mockReturnValue(provider)
  // The resolver checks the helper with instanceof, so a plain stub would end in the request to
  // sign in.
  vi.spyOn(auth, 'getAuthHelper').mockReturnValue(new PS4AuthHelper(auth))
  const data = resolve({ saveTo: 'players', ...settings } as never)
  // An empty array is truthy, so the wait also ends for a player without friends.
  return vi.waitUntil(() => data['players'])
}

/**
 * The envelope of the web API's answers; those of the console networks are given without it.
 */
const ok = (data: unknown) => ({ status: 'ok', data })

test.each<[provider: string, answers: DataRecord]>([
  ['xbox', { 'xbox/people': {} }],
  ['psn', { 'psn/friendList': { friendList: null } }],
])('a player of %s may have no friends', async (provider, answers) => {
  expect(await list(provider, { resolver: 'FriendsList' }, answers)).toEqual([])
})

test('an empty address is no picture of a friend, so that the list shows its own', async () => {
  const settings = [{ id: 'GameDisplayPicRaw', value: '' }]
  const answers = {
    'xbox/people': { profileUsers: [{ id: 7, settings }] },
    'xbox/presence': [],
    'account/xuidinfo': ok({ 7: {} }),
  }
  const friends = (await list('xbox', { resolver: 'FriendsList' }, answers)) as DataRecord[]
  // The list still has one entry: the friend stays, and only his empty picture is gone.
  expect(friends.map(({ GameDisplayPicRaw }) => GameDisplayPicRaw)).toEqual([undefined])
})

test('a friend without a battle leaves the others in their order', async () => {
  // One battle each makes the averages 500 and 900. Player 42 has no figures, which counts as an
  // average of 0 and puts him last.
  const figures = { 41: { battles: 1, xp: 500 }, 42: {}, 43: { battles: 1, xp: 900 } }
  const byId = (record: (id: string, all: object) => object) =>
    ok(Object.fromEntries(Object.entries(figures).map(([id, all]) => [id, record(id, all)])))
  const friends = list(
    'xbox',
    { resolver: 'FriendsList', sortFriendsBy: 'XP' },
    {
      'xbox/people': { profileUsers: Object.keys(figures).map((id) => ({ id })) },
      'xbox/presence': [],
      'account/xuidinfo': byId((id) => ({ xuid: id, account_id: id })),
      'account/info': byId((account_id, all) => ({ account_id, statistics: { all } })),
    },
  )
  // The answers carry these ids as texts, since they come from Object.entries, but the friends
  // have them as numbers.
  expect(await friends).toMatchObject([{ account_id: 43 }, { account_id: 41 }, { account_id: 42 }])
})

// Each row adds its own answers to the records shared below. Somebody without an account is in
// each of them, as an empty record.
test.each<[list: string, provider: string, settings: DataRecord, answers: DataRecord]>([
  [
    'one network’s friends',
    'xbox',
    { resolver: 'FriendsList', includeNonTankers: false },
    {
      'xbox/people': { profileUsers: [{ id: 7 }, { id: 8 }] },
      'xbox/presence': [],
      'account/xuidinfo': ok({ 7: { xuid: 7, account_id: '42' }, 8: {} }),
    },
  ],
  [
    'the other network’s friends',
    'psn',
    { resolver: 'FriendsList' },
    {
      'psn/friendList': { friendList: [{ onlineId: 'Ann' }] },
      'account/list': ok([{ nickname: 'Ann', account_id: '42' }, {}]),
    },
  ],
  [
    'found players',
    'xbox',
    { resolver: 'Find_Players', searchfor: 'ann' },
    { 'account/list': ok([{ nickname: 'Ann', account_id: '42' }, {}]) },
  ],
])(
  '%s come with their clans, beside somebody who has no account, and also by ids that are texts',
  async (_, ...asked) => {
    const [provider, settings, answers] = asked
    const records = {
      'account/info': ok({ 42: { account_id: 42, nickname: 'Ann' }, 43: {} }),
      'clans/accountinfo': ok({ 42: { account_id: '42', clan: { tag: 'OWLS' } }, 43: {} }),
    }
    // toMatchObject also compares the length of an array, so a single entry proves that the empty
    // records were dropped. The clan's tag proves that the text '42' has met the number 42.
    expect(await list(provider, settings, { ...records, ...answers })).toMatchObject([
      { account_id: 42, nicknamewithclan: '[OWLS] Ann' },
    ])
  },
)
