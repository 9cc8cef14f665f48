/*
 * Checks the buttons that invite players into a clan and take invitations back, against a server
 * that answers only when a test says so. Each test builds one button through show, acts on it, and
 * looks at the requests, the context or the button's data. Requests leave their callbacks in
 * answers, so calling one by its index plays the reply to that request. The handlers react at
 * once, so nothing is awaited.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createTestApp, LAST_TOUCH } from '../../../test/support/testApp.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { AppController } from '../../appController.ts'
import { ClosePopup } from '../../core/controls.ts'
import { emit } from '../../core/groups.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import type { TileData } from '../../core/tilex/layout_types.ts'
import * as handlers from './clan_invitation_buttons.ts'

type Answer = (error: unknown, data?: unknown) => void

const NOW = Date.UTC(2015, 5, 1)
let controller: AppController
let answers: Answer[]
/**
 * The callback is the last argument of both calls that this stands in for, whatever comes before
 * it.
 */
const submit = vi.fn((...parameters: unknown[]) => answers.push(parameters.at(-1) as Answer))

beforeEach(() => {
  vi.spyOn(Date, 'now').mockReturnValue(NOW)
  answers = []
  submit.mockClear()
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

function show(touchHandler: string, data: TileData, context = {}) {
  const element = { id: 'button', renderer: 'Button', touchHandler, data }
  const layout = { numColumns: 1, layoutList: [[1, 1]] } as const
  controller = createTestApp({ layouts: { app: { default: { layout, elements: [] } } }, touchHandlers: handlers })
  const joininviteedit = { promise: SyncPromise.promisify(submit) }
  Object.assign(controller.applet, { papi: { clans: { joininviteedit, joininvitecreate: submit } } })
  // The context has to be filled before the button is built: its handler works out from it at once
  // whether it is enabled.
  Object.assign(controller.context, context)
  controller.app!.preApplyLayout({ layout, elements: [element] })
  controller.DoRender()
  return controller.elementMap['button']!
}

test('a minute isn’t over for invitations removed before, nor is an answer lost with its pop-up', () => {
  const invitationsViewed = [{ invite_id: 1 }, { invite_id: 2 }]
  const removed = { 9: NOW - 30_000 }
  const data = { deleteScope: 'invitationsViewed', inviteType: 'clan' }
  const tile = show('ClanInvitationDecline', data, { invitationsViewed, clans_pending_deleted_invites: removed })
  expect(controller.context['deleteAllEnabled']).toBe(true)
  const handler = tile.touchHandler as handlers.ClanInvitationDecline_TouchHandler
  handler.OnPopupOkay(tile)
  ClosePopup(tile)
  expect(submit.mock.calls.map(([, id, state]) => [id, state])).toEqual([
    ['1', 'deleted'],
    ['2', 'deleted'],
  ])
  for (const answer of answers) answer(null)
  expect(controller.context['clans_pending_deleted_invites']).toEqual({ ...removed, 1: NOW, 2: NOW })
})

// Around the lock of 120,000 ms: an invitation 119,000 ms ago still blocks the next, one 121,000
// ms ago no longer does. After that the server's list decides, where an id counts as number or
// string and only the state active blocks.
test.each([
  [{ cant_invite: { 7: NOW - 119_000 } }, false],
  [{ cant_invite: { 7: NOW - 121_000 }, clanPendingInvites: null }, true],
  [{ clanPendingInvites: [{ account_id: 7, state: 'active' }] }, false],
  [{ clanPendingInvites: [{ account_id: '7', state: 'active' }] }, false],
  [{ clanPendingInvites: [{ account_id: 7, state: 'declined' }] }, true],
])('with %j in the context, that a player can be invited is %s', (context, canBeInvited) => {
  const tile = show('ClanInvitationSend', { account_id: 7, buttonComponent: 'components.mail' }, context)
  expect(tile.data['components']).toMatchObject({ mail: { visible: canBeInvited, enabled: canBeInvited } })
  const handler = tile.touchHandler as handlers.ClanInvitationSend_TouchHandler
  handler.onSendButton(tile)
  // The first call has noted the time under cant_invite, so where an invitation was allowed the
  // second finds the player invited and sends nothing.
  handler.onSendButton(tile)
  expect(submit).toHaveBeenCalledTimes(canBeInvited ? 1 : 0)
})

test.each([
  ['without an answer', true, undefined],
  ['as there are too many', true, 'TOO_MANY_INVITES'],
  ['as he is in a clan by now', false, 'ACCOUNT_ALREADY_IN_CLAN'],
])('after an invitation has failed %s, that the player can be invited is %s', (_, canBeInvited, code) => {
  const tile = show('ClanInvitationSend', { account_id: 7, buttonComponent: 'components.mail' })
  const mail = () => tile.data['components']
  ;(tile.touchHandler as handlers.ClanInvitationSend_TouchHandler).onSendButton(tile)
  expect(mail()).toMatchObject({ mail: { visible: false } })
  // Any failure but ACCOUNT_ALREADY_IN_CLAN removes the time noted at sending, and with it the
  // lock that hid the button.
  answers[0]!({ code })
  expect(mail()).toMatchObject({ mail: { visible: canBeInvited } })
})

test('who is taken off the list of invitations can be invited again; without an answer he stays on it, and ticked', () => {
  const invitationsViewed = [
    { invite_id: 1, account_id: 7 },
    { invite_id: 2, account_id: 8 },
  ]
  const clanPendingInvites = [7, 8].map((account_id) => ({ account_id, state: 'active' }))
  const context = { invitationsViewed, clanPendingInvites, cant_invite: { 7: NOW, 8: NOW } }
  const tile = show('ClanInvitationDecline', { deleteScope: 'clanInvitationSelections', inviteType: 'clan' }, context)
  const handler = tile.touchHandler as handlers.ClanInvitationDecline_TouchHandler
  controller.context['clanInvitationSelections'] = { 1: true }
  handler.OnPopupOkay(tile)
  // An error without a code counts as no answer, so the handler leaves the selections as they were
  // and rebuilds nothing.
  answers[0]!(new Error('silence'))
  expect([handler.selected, controller.context]).toEqual([{ 1: true }, expect.objectContaining(context)])

  handler.OnPopupOkay(tile)
  // This second request is for invitation 1 again. Its account_id 7 in invitationsViewed tells
  // which pending entry and which time to drop, so player 8 keeps both.
  answers[1]!(null)
  const left = { clanPendingInvites: [clanPendingInvites[1]], cant_invite: { 8: NOW } }
  expect([handler.selected, controller.context]).toEqual([{}, expect.objectContaining(left)])
})

test('a double tap that opens the list of players invites nobody', () => {
  vi.useFakeTimers({ toFake: ['performance'] })
  // The last test's touches came at another time.
  sendTap(document.body)
  show('ClanInvitationSend', { account_id: 7, buttonGroup: 'invite' })
  const tapButton = (x: number) => {
    vi.advanceTimersByTime(100)
    sendTap(document.body, { x })
    emit('invite', { type: 'tap' })
  }
  // Either tap comes 100 ms after the one before, so only the place differs: at LAST_TOUCH it is
  // taken for the second half of a double tap, at 0 it counts.
  tapButton(LAST_TOUCH)
  expect(submit).not.toHaveBeenCalled()
  tapButton(0)
  expect(submit).toHaveBeenCalledOnce()
})
