/*
 * Runs the clan changes from the player's yes to the page that follows, with a real PAPI client
 * talking to services whose faults the tests control. A table describes each change, and most
 * tests go through all of it with one kind of trouble. For each case show builds a page with one
 * button, consent plays question and answer, and the test reads which layout the main container
 * holds, what the body says and what the context has recorded. Network, client, controller and
 * build counter are shared variables, renewed for each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { foundedClans } from '../../../services/data/clans.ts'
import { signInPlayers } from '../../../services/data/players.ts'
import type { Fault } from '../../../services/faults.ts'
import { Sessions } from '../../../services/sessions.ts'
import { connectServices } from '../../../test/support/services.ts'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import type { AppController } from '../../appController.ts'
import type { PopupAnswers } from '../../core/controls.ts'
import type { DataRecord } from '../../core/data.ts'
import { DataResolver, type TouchHandler } from '../../core/elementBase.ts'
import { locstrings } from '../../core/locstr.ts'
import * as touchHandlers from '../clan_renderers.ts'
import { locstr } from '../locstr.ts'
import { PAPI } from '../PAPI.ts'
import { confirmClanChange } from './clan_change.ts'

/**
 * Picked by position: the second, fourth and fifth member of the first clan. A change to the order
 * of the sample data changes who is meant.
 */
const [, officer, , member, other] = foundedClans[0]!.members.map(({ player }) => player.account_id)

interface Change {
  touchHandler: string
  call: string
  player?: keyof typeof signInPlayers
  data?: DataRecord
  context?: DataRecord
  /** What the handler knows of what was typed. */
  entered?: DataRecord
}

/**
 * Acts on the ordinary member unless told otherwise; a demotion needs the officer.
 */
const changeRole = (action: string, account_id = member) => ({
  touchHandler: 'ClanMemberAction',
  call: 'clans/changerole',
  data: { action, account_id, clan_id: 301, delegateRole: 'commander' },
})

/**
 * The group names the key in the context under which the ticked players stand. Two are ticked,
 * which a later test relies on when one of them is already gone.
 */
const dismiss: Change = {
  touchHandler: 'ClanMemberSelect',
  call: 'clans/excludemember',
  data: { action: 'delete', clan_id: 301, group: 'ticks' },
  context: { ticks: { [member!]: true, [other!]: true } },
}

/**
 * A row added here runs through the failures, the lost answer and the expired login. The names
 * count too: "leave" has to join a clan first, and "found" waits longer for an answer.
 */
const changes: Record<string, Change> = {
  found: {
    touchHandler: 'CreateClan',
    call: 'clans/create',
    player: 'psn',
    context: { createClan: { clanName: 'Iron Wolves', clanTag: 'IRW' } },
  },
  rename: {
    touchHandler: 'UpdateClan',
    call: 'clans/update',
    data: { clan_id: 301, originalData: { name: 'The Boiling Point', tag: 'BOIL' } },
    entered: { values: { name: 'Cold Water' } },
  },
  join: { touchHandler: 'ClanInvitation', call: 'clans/joininviteedit', player: 'psn', data: { inviteId: 8005 } },
  promote: changeRole('promote'),
  demote: changeRole('demote', officer),
  'hand over': changeRole('delegate'),
  dismiss,
  leave: { touchHandler: 'ClanLeave', call: 'clans/excludemember', player: 'psn', data: { clan_id: 302 } },
  disband: { touchHandler: 'ClanDisband', call: 'clans/disband', data: { clan_id: 301 } },
}

const FAILED = 'The request could not be completed, please try again later.'

/**
 * No fault means that the network is cut. A fault with an error is an answer from the service, so
 * the player reads its own text instead of the general one.
 */
const failures: [name: string, fault: Partial<Fault> | undefined, told: string][] = [
  ['without a network', undefined, FAILED],
  ['while the service is down', { status: 503 }, FAILED],
  ['without any answer', { noAnswer: true }, FAILED],
  ['against a refusal', { error: 'CLAN_IN_TRANSACTION' }, 'This Clan is busy, please try again in a few minutes.'],
]

let network: ReturnType<typeof connectServices>
let papi: PAPI
let controller: AppController
let builds: number

/**
 * Counts how often the button is built, to show whether a failure has caused the page to be built
 * again.
 */
class Build_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    builds++
    callback()
  }
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue(undefined)
  network = connectServices()
  papi = new PAPI('/services/xbox', '0123456789abcdef0123456789abcdef', 'vrkx', 'en')
  locstrings.locstr = locstr
})

// The texts are module state and fake timers are global, so both would reach into the next test if
// they stayed.
afterEach(() => {
  papi.destroy()
  delete locstrings.locstr
  vi.useRealTimers()
  vi.restoreAllMocks()
})

/** A page of the clan with the button that makes the change. */
function show({ touchHandler, player = 'xbox', data, context }: Change) {
  const button = { id: 'button', renderer: 'Text', touchHandler, dataResolver: { resolver: 'Build' } }
  // Arriving at clanop_test is how the tests recognise success.
  const target = { popUpLayout: 'question', target: 'maincontent', targetLayout: 'clanop_test' }
  controller = createTestApp({
    layouts: {
      app: column('*', { id: 'maincontent', content: 'clanPage' }),
      clanPage: column('*', { ...button, data: { ...data, ...target } }),
      clanop_test: column('*'),
      friendStat: column('*'),
      question: column('*'),
    },
    touchHandlers,
    resolvers: { Build_Resolver },
    // Gives a layout for clanPage and clanop_test, but undefined for friendStat, which stands for
    // a page outside the clan's.
    layoutOnResume: (layoutName) => (layoutName.startsWith('clan') ? 'clan_Test' : undefined),
  })
  Object.assign(controller.applet, { papi })
  Object.assign(controller, {
    access_token: new Sessions().tokenOf(signInPlayers[player]),
    account_id: String(signInPlayers[player].account_id),
  })
  // Filled in after the app is made but before consent, when the ticks or the typed names are
  // needed.
  Object.assign(controller.context, context)
  // Comes last, so that building the page itself isn't counted.
  builds = 0
}

const page = () => controller.GetContainer('maincontent')?.container?.layoutName

function consent({ entered }: Change): void {
  // Looked up anew at each call, so a second consent works even if the button has been built again
  // in between.
  const tile = controller.elementMap['button']!
  const handler = tile.touchHandler as TouchHandler & PopupAnswers
  // A clone, because the table is shared by the tests and a handler may change what it holds.
  // Without anything entered this does nothing.
  Object.assign(handler, structuredClone(entered))
  // Has to come before OnPopupOkay, which is then called directly in place of a tap on the
  // question.
  confirmClanChange(handler, tile, null, 'change')
  handler.OnPopupOkay!(tile, controller.touchController!)
}

/**
 * Accepts the invitation of the "join" row, so that the player of the "leave" row has a clan to
 * leave. Operations are set to take 0 seconds first.
 */
async function joinClan(): Promise<void> {
  await network.control.send({ clanOperations: { seconds: 0 } })
  await new Promise((done) => papi.clans.joininviteedit(controller.access_token, 8005, 'accepted', done))
}

/**
 * Pairs 9 changes with 4 failures, which makes 36 cases.
 */
const cases = Object.keys(changes).flatMap((name) => failures.map((failure) => [name, ...failure] as const))

test.each(cases)('%s %s: the player reads it where he is, and can do it again', async (name, _, fault, told) => {
  const change = changes[name]!
  show(change)
  // Joining needs a working network, so it is done before the fault is set or the network is cut.
  if (name === 'leave') await joinClan()
  // The fault holds for one call, so the second attempt below meets a working service.
  if (fault) await network.control.send({ fault: { call: change.call, times: 1, ...fault } })
  else network.isCut = true
  // Started after the preparations, which run on real time. Just the clock and the timeouts are
  // faked.
  if (fault?.noAnswer) vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  consent(change)
  if (fault?.noAnswer) {
    // Time may move on once the request is out; earlier, there might be no waiting for an answer
    // to run out.
    await vi.waitFor(() => expect(network.requests.at(-1)?.path).toContain(change.call))
    // A founding costs gold: it is given up last.
    await vi.advanceTimersByTimeAsync(name === 'found' ? 60_000 : 15_000)
  }
  await vi.waitFor(() => expect(document.body.textContent).toContain(told))
  // The player is still on his page, and the sign of a pending request is gone.
  expect([page(), document.body.textContent]).toEqual(['clanPage', expect.not.stringContaining('Pending')])
  // After a refusal the page may be built again. The other failures have to leave it as it was.
  if (!fault?.error) expect(builds).toBe(0)

  network.isCut = false
  consent(change)
  await vi.waitFor(() => expect(page()).toBe('clanop_test'))
  // A change that went through leaves the number of its operation in the context.
  expect(controller.context['clan_last_operation_id']).toEqual(expect.any(Number))
})

test.each(Object.keys(changes))('%s with an answer that gets lost: the player goes on as after a yes', async (name) => {
  const change = changes[name]!
  show(change)
  if (name === 'leave') await joinClan()
  // The answer is lost, not the change: the player must not be told of a failure, and the
  // operation's number has to turn up all the same.
  await network.control.send({ fault: { call: change.call, lostAnswer: true, times: 1 } })
  consent(change)
  await vi.waitFor(() => expect(page()).toBe('clanop_test'))
  expect(controller.context['clan_last_operation_id']).toEqual(expect.any(Number))
})

test.each(Object.keys(changes))('%s with a login that has run out: only the way to the next login', async (name) => {
  const change = changes[name]!
  show(change)
  const onError = vi.fn()
  papi.onEvent('error', onError)
  await network.control.send({ expireTokens: true })
  consent(change)
  await vi.waitFor(() => expect(onError).toHaveBeenCalledOnce())
  // The client reports the expired login through its error event, once, and the general message
  // must not appear on top of that.
  expect([page(), document.body.textContent]).toEqual(['clanPage', expect.not.stringContaining(FAILED)])
})

test('what the player has done elsewhere before he was asked makes no refusal a success', async () => {
  show(dismiss)
  // With 0 seconds the dismissal made elsewhere doesn't keep the clan occupied when the second one
  // follows.
  await network.control.send({ clanOperations: { seconds: 0 } })
  const dismissElsewhere = (done: () => void) => papi.clans.excludemember(controller.access_token, [member], 301, done)
  await new Promise<void>(dismissElsewhere)
  // Still asks for both ticked players, though one has gone. That he is missing must not be taken
  // as proof that this request has worked.
  consent(dismiss)
  await vi.waitFor(() => expect(document.body.textContent).toContain('This player is not in this Clan.'))
  expect(page()).toBe('clanPage')
})

test('a late yes is recorded, but moves nobody who has left the clan’s pages', async () => {
  const { disband } = changes
  show(disband!)
  // The delay leaves time to change the page before the answer arrives.
  await network.control.send({ fault: { call: 'clans/disband', delay: 300 } })
  consent(disband!)
  controller.transition('maincontent', 'friendStat', {}, true)
  await vi.waitFor(() => expect(controller.context['clan_disband_operation_id']).toEqual(expect.any(Number)))
  // Checks the navigation entry as well as the container, since a late move could show in either.
  expect([page(), controller.curNavEntry?.payload]).toEqual(['friendStat', 'friendStat'])
})

test('who signs out during a change leaves no sign of it to the next player, and can make it when he is back', async () => {
  const { disband } = changes
  show(disband!)
  const { access_token } = controller
  // Both delayed and refused, and just once: the refusal arrives after the player has changed, and
  // the later attempt succeeds.
  await network.control.send({ fault: { call: 'clans/disband', delay: 300, error: 'CLAN_IN_TRANSACTION', times: 1 } })
  consent(disband!)
  // Kept as an element, because the test goes on to ask whether it is visible and whether it is
  // still in the document.
  const sign = [...document.body.children].find(({ textContent }) => textContent === 'Pending Clan Request')!
  expect(sign).toBeVisible()
  // Another token stands for another player who has signed in meanwhile.
  controller.access_token = 'next'
  controller.transition('maincontent', 'clanPage', {})
  // Hidden as soon as the page changes, while its removal is waited for below.
  expect(sign).not.toBeVisible()
  await vi.waitFor(() => expect(sign.isConnected).toBe(false))
  expect(document.body.textContent).not.toContain('This Clan is busy')

  // The first player is back with his old token, and the refusal he didn't see must not block him.
  Object.assign(controller, { access_token })
  consent(disband!)
  await vi.waitFor(() => expect(page()).toBe('clanop_test'))
})

// The refusal shows if the same player is on a clan page again, even though the button he used is
// gone. On another page or for another player it stays unsaid.
test.each([
  ['clanPage', undefined, 1],
  ['friendStat', undefined, 0],
  ['clanPage', 'next', 0],
])('late word of an invitation on the page %s, for the player %s: shown %i times', async (layout, player, times) => {
  const call = 'clans/joininvitecreate'
  // The text of the close button is a marker that can be counted in the body.
  const popupFailureData = { titleHtml: '', closeText: 'Told' }
  show({ touchHandler: 'ClanInvitationSend', call, data: { account_id: 52000002, popupFailureData } })
  await network.control.send({ fault: { call, delay: 300, error: 'TOO_MANY_INVITES' } })
  const tile = controller.elementMap['button']!
  ;(tile.touchHandler as touchHandlers.ClanInvitationSend_TouchHandler).onSendButton(tile)
  // Goes to a newly built page even when the layout is the same, so the tile that sent the
  // invitation is destroyed in each case.
  controller.transition('maincontent', layout, {})
  if (player) controller.access_token = player
  // Written in each of the three cases, so there is something to wait for even when nothing is
  // shown.
  await vi.waitFor(() => expect(controller.context['cant_invite']).toEqual({}))
  // Splitting at the marker gives one piece more than there are markers: 2 pieces when it is shown
  // once, 1 when it isn't.
  expect([tile.destroyed, document.body.textContent?.split('Told').length]).toEqual([true, times + 1])
})
