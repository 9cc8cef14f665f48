/*
 * Plays whole stories through the clan calls as a client would, with newly started services for
 * each test. A change is answered at once but takes effect later, so a test asks for it, lets time
 * go by with `pass` and only then looks at the clan again. The 8 given to `pass` is the default
 * length of an operation in `Operations`. Refusals arrive as bare code strings, which is why they
 * are compared with `toBe`.
 */
import { expect, test } from 'vitest'
import { startServices } from '../test_services.ts'

type Services = ReturnType<typeof startServices>

/**
 * Null for a player without a clan, which the tests take as the sign that a change has not
 * happened yet or that he has left.
 */
const clanOf = async ({ get }: Services, account_id: number) =>
  (await get('clans/accountinfo', { account_id, extra: 'clan' }))[account_id]

const details = { name: 'Second Gear', tag: 'GEAR', motto: '-', color: '999999', emblem_set_id: 1 }

test('a clan is founded some time after its creation was accepted', async () => {
  const services = startServices()
  const { get, post, pass } = services
  const { access_token, account_id } = await services.signIn('psn')
  const gold = async () => (await get('account/info', { account_id, access_token }))[account_id].private.gold
  const before = await gold()

  const { operation_id } = await post('clans/create', { access_token, ...details })
  expect(await clanOf(services, account_id)).toBeNull()
  const look = async () => (await post('clans/operationinfo', { access_token }))[operation_id]
  expect(await look()).toMatchObject({ type: 'create_clan', state: 'running' })
  // The first founding is still running, so the player has no clan and the name is not taken yet.
  // What refuses the second call is that the running operation already concerns this account.
  expect(await post('clans/create', { access_token, ...details })).toBe('ACCOUNT_IN_TRANSACTION')

  pass(8)
  const { clan_id, role, clan } = await clanOf(services, account_id)
  expect({ role, clan }).toMatchObject({ role: 'commander', clan: { tag: 'GEAR', members_count: 1 } })
  expect(await look()).toMatchObject({ state: 'ready', type_data: { create_clan: { clan_id } } })
  // The price goes once although `clans/create` was posted twice: paying is part of carrying out
  // the founding, and the refused call never began an operation.
  expect(await gold()).toBe(before - 2500)
  // Founding sets `updated_at`, so the cooldown already runs for a new clan. It is checked before
  // the tag is.
  expect(await post('clans/update', { access_token, clan_id, tag: 'CLUT' })).toBe('RENAME_IN_COOLDOWN')
})

test('an operation that fails changes nothing', async () => {
  const services = startServices()
  const { access_token, account_id } = await services.signIn('psn')
  // With 0 seconds an operation is due the next time operations are settled, so this test needs no
  // `pass`. The end "cancel" skips `carryOut`, and with it both the payment and the clan.
  await services.control.send({ clanOperations: { seconds: 0, end: 'cancel' } })
  const { operation_id } = await services.post('clans/create', { access_token, ...details })
  const { [operation_id]: operation } = await services.post('clans/operationinfo', { access_token, operation_id })
  expect(operation.state).toBe('cancel')
  expect(await clanOf(services, account_id)).toBeNull()
})

test('an invited player joins, and leaves again; a clan that is gone invites nobody', async () => {
  const services = startServices()
  const { get, post, pass } = services
  const { access_token, account_id } = await services.signIn('psn')
  const open = async () => {
    const list: { state: string }[] = await get('clans/joininvitelist', { access_token, show: 'account' })
    return list.filter(({ state }) => state === 'active').length
  }
  const [first, second] = await get('clans/joininvitelist', { access_token, show: 'account' })
  expect(await open()).toBe(3)
  await post('clans/joininviteedit', { access_token, joininvite_id: first.joininvite_id, state: 'declined' })
  await post('clans/joininviteedit', { access_token, joininvite_id: second.joininvite_id, state: 'accepted' })
  // Three less the declined and the accepted one. Accepting closes the invitation at once, while
  // the membership follows 8 seconds later.
  expect(await open()).toBe(1)
  pass(8)
  expect(await clanOf(services, account_id)).toMatchObject({ clan_id: second.clan_id, role: 'private' })

  // Naming nobody but himself makes this a departure, for which a plain member needs no officer's
  // role.
  await post('clans/excludemember', { access_token, account_id, clan_id: second.clan_id })
  pass(8)
  expect(await clanOf(services, account_id)).toBeNull()

  const commander = await services.signIn()
  const { clan_id } = await clanOf(services, commander.account_id)
  const invitation = { access_token: commander.access_token, account_id }
  const { [account_id]: last } = await post('clans/joininvitecreate', invitation)
  await post('clans/disband', { access_token: commander.access_token, clan_id })
  // One is left from the start and one is new. The clan's own invitation stays open until the
  // disbanding is carried out.
  expect(await open()).toBe(2)
  pass(8)
  expect(await open()).toBe(1)
  expect(await post('clans/joininviteedit', { access_token, ...last, state: 'accepted' })).toBe('INVITE_DOES_NOT_EXIST')
})

test('a commander manages the clan until the command is handed over', async () => {
  const services = startServices()
  const { get, post, pass } = services
  const { access_token, account_id } = await services.signIn()
  const { clan_id } = await clanOf(services, account_id)
  const { members } = (await get('clans/info', { clan_id, extra: 'members' }))[clan_id]
  const [, officer, , first, second]: { account_id: number }[] = members
  const change = (member: { account_id: number }, role: string) =>
    post('clans/changerole', { access_token, clan_id, account_id: member.account_id, role })

  expect(await post('clans/excludemember', { access_token, account_id, clan_id })).toBe('ACCOUNT_IS_CLAN_LEADER')
  const excluded = `${first!.account_id},${second!.account_id}`
  const answer = await post('clans/excludemember', { access_token, account_id: excluded, clan_id })
  expect(answer.excluded_account_id).toEqual([first!.account_id, second!.account_id])
  expect(await change(officer!, 'admiral')).toBe('ROLE_DOES_NOT_EXIST')
  // Runs beside the exclusion above, because the two concern different accounts; the one `pass`
  // below ends both.
  await change(officer!, 'commander')
  pass(8)

  const { [clan_id]: clan } = await get('clans/info', { clan_id })
  expect(clan).toMatchObject({ leader_id: officer!.account_id, members_count: members.length - 2 })
  expect(await clanOf(services, account_id)).toMatchObject({ role: 'executive_officer' })
  // He is still an officer, but disbanding takes the commander's role.
  expect(await post('clans/disband', { access_token, clan_id })).toBe('PERMISSION_DENIED')
})
