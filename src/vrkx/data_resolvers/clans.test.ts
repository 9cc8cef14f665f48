/*
 * Checks the resolvers around clans against stubbed services: membership, the right to change a
 * clan, prices, the rows of members and the progress of a change. Each test sets the module's
 * answers, resolves settings on a tile and compares the data written there, at times also the
 * controller's context. The stubs look at the answers when they are called, so a test can change
 * them between two calls. The clock is faked and starts at the same moment for each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { resolve } from '../../../test/support/resolve.ts'
import { createTestApp } from '../../../test/support/testApp.ts'
import { List_Filter_Resolver } from '../../common/common_data_resolvers.ts'
import { app } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { Tile } from '../../core/tilex/index.ts'
import { layoutdefs } from '../layout_components/stubs.ts'
import { ClanCanEdit_Resolver } from './clan_can_edit.ts'
import { ClanInfo_Resolver } from './clan_info.ts'
import { ClanMemberTransform_Resolver } from './clan_member_transform.ts'
import { ClanOperationResults_Resolver } from './clan_operation_result.ts'
import { PlayerClan_Resolver } from './player_clan.ts'
import { PriceInfo_Resolver } from './price_info.ts'

/**
 * Months count from 0 here, so this is 1 June 2015. NOW is in milliseconds, while ago() gives
 * seconds like the records: ago(25 * hour) lies 90000 below NOW / 1000.
 */
const NOW = Date.UTC(2015, 5, 1)
const hour = 3600
const day = 24 * hour
const ago = (seconds: number) => NOW / 1000 - seconds

let memberships: DataRecord | Error
/**
 * Unlike memberships and settings, clans and operations aren't set anew before each test, so a
 * test that needs them has to assign them itself.
 */
let clans: DataRecord
let operations: DataRecord | Error
/**
 * The applet holds this very object, so tests have to change its fields; another object assigned
 * here would go unnoticed by the resolvers.
 */
let settings: DataRecord
const handleError = vi.fn()
const requestClan = vi.fn(() => settle(clans))

/**
 * An Error as the answer makes the request fail. The tests read results right after resolving,
 * without awaiting, and so depend on promises that settle at once.
 */
const settle = <T>(answer: T | Error) =>
  answer instanceof Error ? SyncPromise.reject(answer) : SyncPromise.resolve(answer)

/** All or one: without an id there are none. */
const operationinfo = {
  promise: (_token: unknown, options: DataRecord) => settle(options['operation_id'] ? operations : {}),
}

beforeEach(() => {
  // Only the date and the timeouts are faked, so a test can let days pass in one step.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], now: NOW })
  vi.spyOn(console, 'log').mockReturnValue()
  const controller = createTestApp({
    resolvers: {
      ClanCanEdit_Resolver,
      ClanInfo_Resolver,
      ClanMemberTransform_Resolver,
      ClanOperationResults_Resolver,
      List_Filter_Resolver,
      PlayerClan_Resolver,
      PriceInfo_Resolver,
    },
  })
  // Player 1 has been in clan 7 for 25 hours, and player 2 is known to be in none.
  memberships = { 1: { account_id: 1, clan_id: 7, role: 'executive_officer', joined_at: ago(25 * hour) }, 2: null }
  settings = { rename_cooldown: 7 * day, create_fee_gold: 2500, create_fee_credits: 0 }
  Object.assign(controller.applet, {
    papi: {
      handleError,
      clans: { accountinfo: { promise: () => settle(memberships) }, info: { promise: requestClan }, operationinfo },
    },
    clan_settings: settings,
    clan_roles: { private: 'Private' },
    getClanEmblem: (...emblem: unknown[]) => emblem.join(),
  })
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  // handleError and requestClan live as long as the module, so their recorded calls have to go
  // before the next test counts its own.
  vi.clearAllMocks()
})

/**
 * What is in "more" comes last and can replace the fields asked for; "data" is what the tile holds
 * beforehand.
 */
const membershipOf = (account_id: unknown, more: DataRecord = {}, data: DataRecord = {}) =>
  resolve(
    {
      resolver: 'PlayerClan',
      account_id,
      dataRequired: { code: 'InClan', days: 'DaysInClan', clan: 'clan_id' },
      ...more,
    },
    data,
  )

test("a player's place in his clan has a code, and a change under way has one of its own", () => {
  // Twenty-five hours are one full day and a begun one, and the expected text is '2'.
  expect(membershipOf(1)).toEqual({ code: 2, days: '2', clan: 7 })
  expect(membershipOf(2)).toEqual({ code: 0, days: null, clan: undefined })
  expect(membershipOf(undefined)).toEqual({})

  const { context } = app.controller
  context['clan_create_operation_id'] = 4
  // While the creation is under way, 99 takes the place of the 0 that player 2 had above, and the
  // id of the change is noted as the last one.
  expect(membershipOf(2)['code']).toBe(99)
  expect(context['clan_last_operation_id']).toBe(4)
  // Who is in a clan has founded it; afterwards he may leave it in another way.
  expect([membershipOf(1)['code'], membershipOf(2)['code']]).toEqual([2, 0])
  context['clan_disband_operation_id'] = 5
  expect(membershipOf(1)['code']).toBe(99)
  expect(context['clan_last_operation_id']).toBe(5)
})

test('the memberships of several players go into the list of them', () => {
  const players = [{ id: 1, info: { name: 'Ann' } }, { id: 3 }]
  const found = { mergeTo: 'players', mergeKey: 'id', dataRequired: { id: 'account_id', clan: 'clan_id' } }
  // Membership 1 finds the player with id 1 and adds the clan to him. Player 3, whom nobody asked
  // about, stays as he was, and account 2 adds no entry.
  expect(membershipOf([1, 2], found, { players })['players']).toEqual([{ ...players[0], clan: 7 }, { id: 3 }])
  expect(membershipOf([1], { saveToRef: 'list' })['list']).toHaveLength(1)
})

test('without an answer nothing is written, and the page goes on', () => {
  memberships = new Error('silence')
  expect(membershipOf(1)).toEqual({})
  expect(handleError).toHaveBeenCalledWith(memberships)
})

const canEdit = (data: DataRecord = {}) =>
  resolve({ resolver: 'ClanCanEdit', clan_id: 7, saveToRef: { can: 'can_edit', time: 'can_edit_time' } }, data)

// In the second row five of seven days are left, so the clan can't be changed and the text of the
// time has to contain a 6. The third row is the boundary: after exactly seven days it is still
// refused. A rest of 0 allows the change, whereas an unknown one forbids it without naming a time.
test.each([
  [30 * day, 30 * day, 7 * day, [1, undefined]],
  [10 * day, 2 * day, 7 * day, [0, expect.stringContaining('6')]],
  [10 * day, 7 * day, 7 * day, [0, expect.any(String)]],
  [10 * day, 2 * day, 0, [1, undefined]],
  [10 * day, 2 * day, undefined, [0, undefined]],
])('founded %s s ago, changed %s s ago: a clan that rests for %s s', (founded, changed, rename_cooldown, result) => {
  clans = { 7: { created_at: ago(founded), updated_at: ago(changed) } }
  Object.assign(settings, { rename_cooldown })
  const { can, time } = canEdit()
  expect([can, time]).toEqual(result)
})

test('as long as the tile is seen, it learns when its clan can be changed, however long that takes', () => {
  clans = { 7: { created_at: ago(0), updated_at: ago(0) } }
  // Forty days are 3456000000 ms, more than the 2147483647 that a single setTimeout can span, so
  // one timer alone can't wait for the end.
  settings['rename_cooldown'] = 40 * day
  const tiles = ['seen', 'gone'].map((id) => {
    const tile = new Tile(id)
    tile.SetData({})
    tile.SetDataResolver({ resolver: 'ClanCanEdit', clan_id: 7, saveToRef: { can: 'can_edit' } })
    tile.Resolve()
    document.body.append(tile.EnsureElement())
    return tile
  })
  // Only the element leaves the page; the tile and whatever it has scheduled remain.
  tiles[1]!.element!.remove()
  vi.advanceTimersByTime(40 * day * 1000)
  // These are the first requests of the two tiles. Even at exactly forty days no further one has
  // been made.
  expect(requestClan).toHaveBeenCalledTimes(2)
  vi.advanceTimersByTime(2000)
  // Just the tile in the document has asked again, so the other keeps its old 0.
  expect(requestClan).toHaveBeenCalledTimes(3)
  expect(tiles.map(({ data }) => data['can'])).toEqual([1, 0])
})

test('the price of a clan is told in the form that the screen asks for', () => {
  // An empty format is left out of the settings altogether, as if none had been given.
  const price = (format?: string, item = 'createClan') =>
    resolve({ resolver: 'PriceInfo', item, ...(format && { format }) })['costImg']
  expect([price(), price('currency'), price('', 'tank')]).toEqual([{ price_gold: 2500 }, 'gold', {}])
  settings['create_fee_credits'] = 9
  // Gold still costs 2500, yet all three forms now tell the credits: a credit price other than 0
  // goes first.
  expect([price('both'), price('icon'), price('number')]).toEqual([{ price_credit: 9 }, 'gen_icon_credit', 9])
})

// biome-ignore lint/suspicious/noThenProperty: the settings' own name
const when = (expressions: string | string[], values: DataRecord) => ({ if: expressions, then: values })

test("a member's row is changed where all conditions hold", () => {
  // In order: an expression that can't be evaluated counts as false though 'true' follows it; a
  // rank of 1 fails the second of two conditions; a single text works like a list of one; and an
  // empty list never holds.
  const conditional = [
    when(['missing.field.of == 1 +', 'true'], { broken: true }),
    when(['data.role == "private"', 'rank > 1'], { high: true }),
    when('data.role == "private"', { 'components.box.visible': false }),
    when([], { empty: true }),
  ]
  const roleProperty = { src: 'data.role', dest: 'components.role.text' }
  const member = { role: 'private', rank: 1, name: 'Ann' }
  expect(
    resolve({ resolver: 'ClanMemberTransform', roleProperty, conditional, mapping: { copy: 'name' } }, { ...member }),
  ).toEqual({
    ...member,
    copy: 'Ann',
    components: { box: { visible: false }, role: { text: 'Private' } },
  })
})

test('a member’s record brings no settings into his row', () => {
  const member = { account_id: 1, role: 'private' }
  // The record carries a headerElement, which a tile would take for a setting. The clan's layout
  // must let only the expected fields through.
  clans = { 7: { members: { 1: { ...member, headerElement: { renderer: 'HtmlTemplate' } } } } }
  app.controller.context['player_clan_id'] = 7
  const [element] = layoutdefs.clan_member_test.default.elements
  expect(resolve(element!.dataResolver)['members']).toEqual([member])
})

/**
 * The mapping covers three kinds of address: 'data.state' loses its prefix and lands in the tile
 * as state, 'text' has no prefix and is used as it is, and 'context.clan' goes to the controller's
 * context.
 */
const followed = () =>
  resolve({
    resolver: 'ClanOperationResults',
    clanOpContext: 'followed',
    mapping: { 'data.state': 'state', text: 'SuccessTextForType', 'context.clan': 'type_data.create_clan.clan_id' },
  })

test('the operation page learns how its change stands, and lets go of one that has ended', () => {
  expect(followed()).toEqual({})
  const { context } = app.controller
  context['followed'] = 5
  operations = { 5: {} }
  // An answer without a state leaves just the id in the tile, and the context goes on following
  // the change.
  expect([followed(), context['followed']]).toEqual([{ operation_id: 5 }, 5])
  operations = { 5: { type: 'create_clan', state: 'running', type_data: {} } }
  expect(followed()).toEqual({ state: 'running', text: '::success_clan_create' })
  // The server hasn't named the new clan yet, so the address in the context holds null until the
  // change is ready.
  expect(context).toMatchObject({ followed: 5, clan: null })
  operations = { 5: { state: 'ready', type_data: { create_clan: { clan_id: 7 } } } }
  // This answer has no type and hence no text; toEqual takes an undefined field for a missing one.
  expect(followed()).toEqual({ state: 'ready' })
  expect(context).toMatchObject({ followed: null, clan: 7 })
  // The page is built anew, without a connection.
  operations = new Error('unreachable')
  // The context holds null by now, so nothing is requested and the failing answer doesn't matter:
  // the data comes from the navigation context.
  expect(followed()).toEqual({ state: 'ready' })

  context['followed'] = 6
  // The service is still unreachable. That says nothing about change 6, so the tile keeps the id
  // instead of showing an error.
  expect(followed()).toEqual({ operation_id: 6 })
  operations = Object.assign(new Error('refused'), { code: 'CLAN_IS_FULL' })
  expect(followed()).toEqual({ operation_state: 'error', errorMsg: expect.stringMatching(/^<h3>.*<\/h3>$/) })
  // A refusal is told on the page itself: the change is still followed, and the general error
  // handler isn't called.
  expect([context['followed'], handleError.mock.calls]).toEqual([6, []])
})

test('the end that one operation page has asked for is there for the next, whatever was built between them', () => {
  let answer = (_operations: DataRecord) => {}
  const slowAnswer = new SyncPromise<DataRecord>((accept) => {
    answer = accept
  })
  const request = vi.spyOn(operationinfo, 'promise').mockReturnValueOnce(slowAnswer)
  // The second page never gets an answer, but on being built it has put its own empty data into
  // the navigation context.
  request.mockReturnValueOnce(new SyncPromise<DataRecord>(() => {}))
  app.controller.context['followed'] = 5
  expect([followed(), followed()]).toEqual([{}, {}])
  // The first page's answer arrives after the second was built. It has to store its data again, or
  // the third page would find the empty data of the second.
  answer({ 5: { type: 'alter_clan', state: 'ready' } })
  expect(followed()).toEqual({ state: 'ready', text: '::success_clan_modify' })
})
