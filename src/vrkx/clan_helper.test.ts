import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { connectServices } from '../../test/support/services.ts'
import { app, type Controller } from '../core/app.ts'
import type { DataRecord } from '../core/data.ts'
import { SyncPromise } from '../core/syncObject.ts'
import {
  addPendingOperation,
  checkForPendingOperations,
  clearPendingOperations,
  getClansErrorMessage,
  getPendingOperations,
  removePendingOperation,
} from './clan_helper.ts'
import { PAPI } from './PAPI.ts'
import { en } from './strings/en.ts'

let network: ReturnType<typeof connectServices>
let papi: PAPI
const { controller } = app

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue(undefined)
  network = connectServices()
  papi = new PAPI('/services/xbox', '0123456789abcdef0123456789abcdef', 'vrkx', 'en')
  app.controller = {
    context: {},
    getPapi: () => papi,
    UpdateContext: (updates: DataRecord) => Object.assign(app.controller.context, updates),
  } as unknown as Controller
  localStorage.removeItem('pending_Clan_Operations')
})

afterEach(() => {
  papi.destroy()
  app.controller = controller
  vi.restoreAllMocks()
})

const join = { type: 'clans_join', operation_id: 8 } as const

test('a change is kept, and its keys are for the caller to publish', () => {
  expect(addPendingOperation(join)).toEqual({
    pendingClanOperations: [join],
    clan_last_operation_id: 8,
    clan_operation_retry_delay: 5000,
  })
  const founding = { type: 'clans_create', operation_id: 9, name: 'Owls' } as const
  expect(addPendingOperation(founding)).toEqual({
    pendingClanOperations: [join, founding],
    clan_last_operation_id: 9,
    clan_create_operation_id: 9,
    clan_create_in_prog: 'Owls',
    clan_operation_retry_delay: 30_000,
  })
  expect(app.controller.context).toEqual({})
  expect(removePendingOperation(8)).toEqual([founding])

  clearPendingOperations()
  app.controller.context['pendingClanOperations'] = [join]
  expect(getPendingOperations()).toEqual([])
})

test.each([null, '', '[{"type"', '{}'])('where %j is stored, the context says what is under way', (stored) => {
  if (stored !== null) localStorage.setItem('pending_Clan_Operations', stored)
  expect(getPendingOperations()).toEqual([])
  app.controller.context['pendingClanOperations'] = [join]
  expect(getPendingOperations()).toEqual([join])
})

const operation = (operation_id: number, type: string, state = 'running') => ({
  [operation_id]: { operation_id, type, state, updated_at: 1000 + operation_id },
})

test('the server tells of changes of the clan that are still under way', async () => {
  app.controller.access_token = 'token'
  const data = {
    ...operation(1, 'disband_clan', 'ready'),
    ...operation(2, 'create_clan', 'postponed'),
    ...operation(3, 'add_member'),
    ...operation(4, 'alter_clan', 'error'),
  }
  await network.control.send({ fault: { call: 'clans/operationinfo', json: { status: 'ok', data } } })
  await new Promise<void>((done) => checkForPendingOperations(done))
  expect(getPendingOperations()).toEqual([{ type: 'clans_create', operation_id: 2, timestamp: 1002 }])
  expect(app.controller.context).toMatchObject({ clan_create_operation_id: 2, clan_last_operation_id: 2 })
})

/** Answers to the players' checks, by their tokens, for the test to give. */
function holdAnswers() {
  const answers = new Map<unknown, (answer: unknown) => void>()
  const promise = (token: unknown) => new SyncPromise((accept) => answers.set(token, accept))
  Object.assign(app.controller, { getPapi: () => ({ clans: { operationinfo: { promise } } }) })
  return (token: string, answer: unknown) => answers.get(token)?.(answer)
}

test("a late answer about one player's changes says nothing about the next player", () => {
  const give = holdAnswers()
  const callback = vi.fn()
  app.controller.access_token = 'first'
  checkForPendingOperations()
  app.controller.access_token = 'second'
  checkForPendingOperations(callback)
  give('second', operation(5, 'disband_clan'))
  give('first', operation(4, 'create_clan'))
  expect(callback).toHaveBeenCalledOnce()
  expect(getPendingOperations()).toEqual([{ type: 'clans_disband', operation_id: 5, timestamp: 1005 }])
  expect(app.controller.context).toMatchObject({ clan_last_operation_id: 5 })
})

test('a check that fails is reported, and the page goes on', async () => {
  const ShowError = vi.fn()
  papi.onEvent('error', ShowError)
  await new Promise<void>((done) => checkForPendingOperations(done))
  expect(ShowError).toHaveBeenCalledOnce()
  expect(getPendingOperations()).toEqual([])
})

test.each([
  ['CLAN_IS_FULL', 'This Clan is full.'],
  ['Internal Server Error', 'Error - please contact Customer Support at support.quelmar.example'],
  ['internal server error', 'The request could not be completed, please try again later.'],
  ['constructor', 'The request could not be completed, please try again later.'],
  [undefined, 'The request could not be completed, please try again later.'],
])('the code %s is told as: %s', (code, text) => {
  expect((en as Record<string, string>)[getClansErrorMessage({ code })]).toBe(text)
})
