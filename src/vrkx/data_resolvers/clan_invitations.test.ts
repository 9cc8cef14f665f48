/*
 * Runs both invitation resolvers in a test app whose clock stands still and whose web API answers
 * from `invitations` and `records`. Both variables are read at the time of the request, so a test
 * can change them between two runs without a new setup. Removed invitations pass through the
 * controller's context, where the tests put them and look for what is left.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { resolve } from '../../../test/support/resolve.ts'
import { createTestApp } from '../../../test/support/testApp.ts'
import { app } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { ClanInviteCount_Resolver } from './clan_invite_count.ts'
import { ClanInvites_Resolver } from './clan_invites.ts'

const NOW = Date.UTC(2015, 5, 1)
const updated_at = NOW / 1000 - 60
const day = 86_400

const invitation = (joininvite_id: number, clan_id: number, state = 'active') => ({
  joininvite_id,
  account_id: 10 * joininvite_id,
  clan_id,
  state,
  updated_at,
})

let invitations: (DataRecord | null)[] | DataRecord | Error
let records: DataRecord | Error
const handleError = vi.fn()
/**
 * Serves clans and players alike, so the ids of its last call tell which of them were asked for.
 */
const requestRecords = vi.fn((_ids: number[]) => settle(records))

const settle = <T>(answer: T | Error) =>
  answer instanceof Error ? SyncPromise.reject(answer) : SyncPromise.resolve(answer)

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue()
  vi.spyOn(Date, 'now').mockReturnValue(NOW)
  // The null must be dropped. Of the four others one is declined, which leaves 3 active.
  invitations = [null, invitation(1, 7), invitation(2, 8, 'declined'), invitation(3, 7), invitation(4, 9)]
  // Clan 9 and the players 10 and 30 have no record, so joins that find nothing are covered too.
  records = { 7: { name: 'Owls', emblem_set_id: 5 }, 9: null, 40: { nickname: 'Ann', wins: 1, battles: 4 } }
  const controller = createTestApp({ resolvers: { ClanInviteCount_Resolver, ClanInvites_Resolver } })
  Object.assign(controller.applet, {
    papi: {
      handleError,
      clans: { joininvitelist: { promise: () => settle(invitations) }, info: { promise: requestRecords } },
      account: { info: { promise: requestRecords } },
    },
    clan_settings: { lifetime_for_invites: 2 * day },
    getClanEmblem: (...emblem: unknown[]) => emblem.join(),
  })
})

afterEach(() => {
  vi.restoreAllMocks()
  handleError.mockClear()
  requestRecords.mockClear()
})

const count = (settings: DataRecord = {}) =>
  resolve({ resolver: 'ClanInviteCount', saveTo: 'count', ...settings })['count']
const list = (settings: DataRecord = {}) =>
  resolve({ resolver: 'ClanInvites', saveTo: 'list', mapping: { id: 'joininvite_id' }, ...settings })['list']

test('active invitations count, and on demand all; those just removed stay hidden for a minute', () => {
  expect([count(), count({ showNonActive: true })]).toEqual([3, 4])
  // The same entries, but keyed by index instead of in an array.
  invitations = { ...invitations }
  expect(count()).toBe(3)
  // Removal 1 is 59 s old and still hides its invitation; removal 3, at 61 s, is past the minute,
  // so invitation 3 is back and its entry leaves the context.
  app.controller.context['clans_pending_deleted_invites'] = { 1: NOW - 59_000, 3: NOW - 61_000 }
  app.controller.context['clans_pending_declined_invites'] = { 4: NOW }
  // Each side has its own removals: the clan's list lacks 1 and the account's lacks 4, so both
  // count 2.
  expect([count(), count({ invitesFor: 'account' })]).toEqual([2, 2])
  expect(list()).toEqual([
    { id: 3, sequence_no: 0 },
    { id: 4, sequence_no: 1 },
  ])
  expect(app.controller.context['clans_pending_deleted_invites']).toEqual({ 1: NOW - 59_000 })
})

test('an invitation is joined with its clan, or with its player', () => {
  const mapping = {
    'components.clan.text': 'clan.name',
    emblem: 'emblem.small',
    expires: 'expiresAt',
    left: 'timeToExpiry',
    isExpired: 'isExpired',
    text: '"other_id"',
  }
  // The invitation was updated 60 s ago and lives 2 days, so 172,800 - 60 = 172,740 s are left.
  // `left` gives them in ms, while `expires` is in s.
  expect(list({ invitesFor: 'account', mapping })).toEqual([
    {
      components: { clan: { text: 'Owls' } },
      emblem: '5,small',
      expires: updated_at + 2 * day,
      left: (2 * day - 60) * 1000,
      isExpired: 0,
      text: 'other_id',
      sequence_no: 0,
    },
    expect.objectContaining({ components: { clan: { text: 'Owls' } }, sequence_no: 1 }),
    expect.objectContaining({ components: { clan: { text: null } }, sequence_no: 2 }),
  ])
  // Invitations 1 and 3 share clan 7, which is asked for once.
  expect(requestRecords).toHaveBeenLastCalledWith([7, 9])

  // Player 40 has 1 win in 4 battles, hence 0.25.
  const figures = { name: 'player.nickname', ratio: { data: 'player.wins / player.battles' } }
  expect(list({ mapping: figures })).toContainEqual({ name: 'Ann', ratio: 0.25, sequence_no: 2 })
  expect(requestRecords).toHaveBeenLastCalledWith([10, 30, 40])
})

test('a list without invitations is written to every address', () => {
  invitations = []
  expect(list({ saveTo: 'list, context.invitationsViewed' })).toEqual([])
  expect(app.controller.context['invitationsViewed']).toEqual([])
})

test('without an answer none count, and the error shows where the list is needed', () => {
  invitations = new Error('silence')
  expect([count(), list({ optional: true })]).toEqual([0, undefined])
  expect(handleError).not.toHaveBeenCalled()
  expect(list()).toBeUndefined()
  expect(handleError).toHaveBeenCalledExactlyOnceWith(invitations)

  handleError.mockClear()
  invitations = [invitation(1, 7)]
  // Now the invitations arrive but the records to join with them don't: the list stays unwritten,
  // and this error is the one reported.
  records = new Error('refused')
  expect(list()).toBeUndefined()
  expect(handleError).toHaveBeenCalledExactlyOnceWith(records)
})
