/*
 * Tests the naval methods through running services, each test with a set of its own so that time
 * and purchases do not carry over. They compare answers with one another more than with fixed
 * values: ships with their captain, a chosen profile with the default one, and picture addresses
 * with what can be fetched. The purchase test also follows one player across several hosts.
 */
import { expect, test } from 'vitest'
import { startServices } from '../../test_services.ts'

/**
 * The host and game parts of the path, in the form that the web API's route expects.
 */
const game = 'us/zeph'
/**
 * This captain must have both random and pve battles on several ships' worth of records, since the
 * first test adds them up.
 */
const veteran = 61000001

test('the battles of a player’s ships add up to his own, type by type', async () => {
  const { get } = startServices()
  // Here extra has the path before the name and in the next call only the name, so both spellings
  // are covered.
  const { [veteran]: account } = await get('account/info', { account_id: veteran, extra: 'statistics.pve' }, game)
  const { [veteran]: ships } = await get('ships/stats', { account_id: veteran, extra: 'pve' }, game)
  // The random battles come without being asked for, and the order is fixed by battleTypes.
  expect(Object.keys(account.statistics)).toEqual(['pvp', 'pve'])
  expect(account.statistics).toMatchObject({ pvp: { battles: 250 }, pve: { battles: 60 } })
  for (const type of ['pvp', 'pve']) {
    const sum = (field: string) =>
      ships.reduce((total: number, ship: Record<string, Record<string, number>>) => total + ship[type]![field]!, 0)
    for (const field of ['battles', 'wins', 'xp']) expect(sum(field)).toBe(account.statistics[type][field])
    // The most planes shot down in one battle cannot exceed the ship's total.
    for (const { [type]: all } of ships) expect(all.max_planes_killed).toBeLessThanOrEqual(all.planes_killed)
  }
  // A captain without ships to show has to get null, not an empty list.
  expect(await get('ships/stats', { account_id: 61000002 }, game)).toEqual({ 61000002: null })
})

test('a signed-in player sees his own money, and the purchase host keeps his country and what he buys', async () => {
  const { get, post, signIn, request, pass, now } = startServices()
  const { access_token, account_id } = await signIn('us', 'vrk')
  // Asks for three ids at once: the player himself, another captain and one that does not exist.
  // Only the first may show money, the second has private set to null, and the third is null
  // altogether.
  const accounts = await get('account/info', { account_id: `${account_id},61000003,7`, access_token }, game)
  expect(accounts).toMatchObject({ [account_id]: { private: { gold: 4200 } }, 61000003: { private: null }, 7: null })

  const { jvni_access_token_location, country } = await post('auth/paymenttoken', { access_token }, 'us/psszeph')
  expect(country).toBe('US')
  // The answer gives a full address, while request wants the path that follows /services/.
  const answer = await request(jvni_access_token_location.split('/services/')[1])
  const { access_token: token } = await answer.json()
  expect(token).toMatch(/^\w{40}$/)

  // Every step of a purchase sends the same token, player and payment method; fields adds what
  // differs and could replace any of them.
  const purchase = async (call: string, fields: Record<string, string>) => {
    const query = { token, spa_id: String(account_id), payment_method: 'braintree_credit_card', ...fields }
    return (await request(`us/purchase/${call}/?${new URLSearchParams(query)}`)).json()
  }
  // His premium time has run out.
  pass(4 * 86400)
  // The order names a country other than the US seen above, so the check further down can tell
  // that it was kept.
  const order = { item_id: 'grey-lady', user_country: 'DE', set_user_country: 'true' }
  // The order has to exist first, because paying refers to it by its order_uuid.
  const { order_uuid } = await purchase('create_order', order)
  await purchase('pay', { order_uuid })
  // The effects of the purchase are checked only after ten minutes have gone by on the services'
  // clock.
  pass(600)
  expect(await post('auth/paymenttoken', { access_token }, 'us/psszeph')).toMatchObject({ country: 'DE' })
  const { [account_id]: account } = await get('account/info', { account_id, access_token }, game)
  // The expiry is in seconds and now() in milliseconds, hence the division by 1000. Rounding down
  // accepts anything from one day to just under two.
  expect(Math.floor((account.private.premium_expires_at - now() / 1000) / 86400)).toBe(1)
})

test('better modules change what a ship can do', async () => {
  const { get } = startServices()
  const ship_id = 4287510224
  const { [ship_id]: ship } = await get('encyclopedia/ships', { ship_id }, game)
  const tree: Record<string, { is_default: boolean; next_modules: number[] | null }> = ship.modules_tree
  const { [ship_id]: standard } = await get('encyclopedia/shipprofile', { ship_id }, game)
  // Naming no modules must give the same profile that the ship's own record has.
  expect(standard).toEqual(ship.default_profile)

  // Promise.all keeps the order of the keys however the answers arrive, and the list of types
  // compared below depends on it.
  const modules: { module_id: number; type: string }[] = await Promise.all(
    Object.keys(tree).map(async (module_id) => (await get('encyclopedia/modules', { module_id }, game))[module_id]),
  )
  const betterGuns = modules.find(({ module_id, type }) => type === 'Artillery' && !tree[module_id]!.is_default)!
  // The end of a branch has null for next_modules, hence the question mark. The better guns must
  // be reachable from two modules, the earlier guns and a hull.
  const leadsToGuns = modules.filter(({ module_id }) => tree[module_id]!.next_modules?.includes(betterGuns.module_id))
  expect(leadsToGuns.map(({ type }) => type)).toEqual(['Artillery', 'Hull'])
  const chosen = await get('encyclopedia/shipprofile', { ship_id, artillery_id: betterGuns.module_id }, game)
  expect(chosen[ship_id].weaponry.artillery).toBeGreaterThan(standard.weaponry.artillery)
  // The guns come at a price: firepower rises while concealment falls.
  expect(chosen[ship_id].concealment.total).toBeLessThan(standard.concealment.total)
})

test('every picture that an answer names can be fetched', async () => {
  const { get, request } = startServices()
  const answers = await Promise.all([
    get('encyclopedia/ships', { ship_id: 4276041424 }, game),
    get('encyclopedia/modules', { module_id: 3400000000 }, game),
    ...['accountlevels', 'upgrades', 'crewskills', 'achievements'].map((name) => get(`encyclopedia/${name}`, {}, game)),
    get('seasons/info', {}, game),
  ])
  // Takes each address from "pictures" up to the closing quote. The Set drops repeats, such as a
  // ship's contour, which has the same address as its small picture.
  const addresses = new Set(JSON.stringify(answers).match(/(?<=\/services\/)pictures[^"]+/g))
  // Makes sure that the pattern really found the pictures before their statuses are judged.
  expect(addresses.size).toBeGreaterThan(60)
  const statuses = await Promise.all([...addresses].map(async (path) => (await request(path)).status))
  // A single status other than 200 adds a second member to the set and fails the test.
  expect(new Set(statuses)).toEqual(new Set([200]))
})
