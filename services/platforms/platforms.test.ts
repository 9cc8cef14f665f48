/*
 * Two tests walk through the login of each console network as a client would, every step using
 * what the one before returned. They start from the login page's result and end by matching the
 * network's friends with the game's accounts.
 */
import { expect, test } from 'vitest'
import { startServices } from '../test_services.ts'

test('a login page’s result opens the first console network, from its token to the friends', async () => {
  const services = startServices()
  const [result] = await services.loginResults('xbox')
  expect([...result!.keys()]).toEqual(['status', 'access_token', 'account_id', 'nickname', 'live_access_token'])
  const post = async (path: string, body: object, headers = {}) =>
    (await services.request(`xboxlive/${path}`, { method: 'POST', body: JSON.stringify(body), headers })).json()

  // The service expects the login's token with "d=" in front of it.
  const ticket = { Properties: { RpsTicket: `d=${result!.get('live_access_token')}` } }
  const { Token: userToken } = await post('user/authenticate', ticket)
  const { Token, DisplayClaims } = await post('xsts/authorize', { Properties: { UserTokens: [userToken] } })
  const [{ xid, uhs }] = DisplayClaims.xui
  const headers = { authorization: `XBL3.0 x=${uhs};${Token}` }
  const people = `xboxlive/users/xuid(${xid})/profile/settings/people/people?settings=Gamertag`
  const { profileUsers } = await (await services.request(people, { headers })).json()
  // The same address without the header must be refused, which shows that the sign-in counted
  // above.
  expect((await services.request(people)).status).toBe(401)

  const xuids = profileUsers.map(({ id }: { id: string }) => id)
  const presence: { state: string }[] = await post('users/batch', { users: xuids, level: 'all' }, headers)
  expect(new Set(presence.map(({ state }) => state))).toEqual(new Set(['Online', 'Away', 'Offline']))
  const accounts: object[] = Object.values(await services.get('account/xuidinfo', { xuid: xuids.join() }))
  // One friend has no game account; the answer holds an empty value for that one, which the filter
  // drops.
  expect(accounts.filter(Boolean)).toHaveLength(xuids.length - 1)
})

test('the other network’s friends are found by name, but for one in other letters and one without account', async () => {
  const { loginResults, request, get } = startServices()
  const [result] = await loginResults('psn')
  const headers = { authorization: `Bearer ${result!.get('psn_access_token')}` }
  // Addresses from the services are absolute, so all up to "/services/" is cut off. Paths without
  // that part pass unchanged.
  const read = async (address: string) => (await request(address.replace(/.*\/services\//, ''), { headers })).json()
  const { url } = await read('playstation/asm/v1/apps/me/baseUrls/userProfile')
  const { onlineId } = await read('playstation/vl/api/v1/s2s/users/me/info')
  const { friendList } = await read(`${url}/v1/users/${onlineId}/friendList?friendStatus=friend`)
  const found = await Promise.all(
    friendList.map(async (friend: { onlineId: string }) => {
      const [match] = await get('account/list', { search: friend.onlineId, type: 'exact' }, 'psn/vrkx')
      // Gives true for the same spelling, false for a match that differs in its letters, and
      // undefined when the search finds nobody.
      return match && match.nickname === friend.onlineId
    }),
  )
  // Promise.all keeps the order of the friends, so each place in this list belongs to a certain
  // friend.
  expect(found).toEqual([true, true, true, false, undefined])
})
