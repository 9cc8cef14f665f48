/*
 * Drives the `PAPI` client from the call to the answer against the test services. Their `requests`
 * log shows what was sent, and `control.send` plans faults. Many tests ask something and then read
 * the log, which tells how calls are batched, shared, cached, repeated or given up. `sent` and
 * `counts` empty the log as they read it, so a later check sees just what came since. Tests on age
 * and time limits fake the clock; those on the order of arrival replace `papi.remote.request` with
 * promises that they settle by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../../test/support/config.ts'
import { connectServices } from '../../test/support/services.ts'
import type { PAPIMethod } from '../common/PAPIBase.ts'
import type { PAPIError } from '../common/papi/method_definition.ts'
import { AppConfig } from '../config.ts'
import { app, type Controller } from '../core/app.ts'
import type { DataRecord } from '../core/data.ts'
import * as groups from '../core/groups.ts'
import { SyncPromise } from '../core/syncObject.ts'
import { PAPI } from './PAPI.ts'

const appId = '0123456789abcdef0123456789abcdef'
/**
 * Consecutive ids from a fixed start: `ids(3)` gives 52000101 to 52000103. Two calls therefore
 * overlap, while 52000001, used on its own below, is never among them.
 */
const ids = (count: number) => Array.from({ length: count }, (_, index) => 52000101 + index)

let network: ReturnType<typeof connectServices>
let papi: PAPI

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue(undefined)
  network = connectServices()
  // Made anew for each test, since the test of the late page adds an `activeTransition` to this
  // object.
  app.controller = { setRealmConfig: () => {} } as unknown as Controller
  papi = new PAPI('/services/xbox', appId, 'vrkx', 'en')
})

afterEach(() => {
  // The client goes first, while the clock and the mocks it has worked with are still in place.
  papi.destroy()
  vi.useRealTimers()
  vi.restoreAllMocks()
  restoreConfig()
})

/** Waits for the answer, as native code may. */
const ask = (method: PAPIMethod, ...parameters: unknown[]) =>
  new Promise<Record<string, never>>((accept, reject) => {
    // The cast lets each test read the answer in the shape it expects.
    method.promise(...parameters).then((answer) => accept(answer as never), reject)
  })

/**
 * Turns the rejection into a value that a test can look at. Both handlers go to one `then`, so the
 * throw of `expect.fail` isn't caught by the second and taken for the error.
 */
const failure = (method: PAPIMethod, ...parameters: unknown[]): Promise<PAPIError> =>
  ask(method, ...parameters).then(
    () => expect.fail('The call has succeeded.'),
    (error) => error,
  )

/** What the requests since the last look have asked for, by one of their fields. */
const sent = (field: string) => network.requests.splice(0).map(({ path, fields }) => [path, fields[field]])
/**
 * Accounts per request: "1,2,3" counts as 3, and a request without accounts as undefined. Empties
 * the log, as `sent` does.
 */
const counts = () => sent('account_id').map(([, accounts]) => accounts?.split(',').length)

test('95 accounts come in batches of 40, 40 and 15; asked again they are there in the same turn', async () => {
  const accounts = ids(95)
  const answer = await ask(papi.account.info, accounts)
  expect(Object.keys(answer)).toEqual(accounts.map(String))
  expect(counts()).toEqual([40, 40, 15])

  const callback = vi.fn()
  papi.account.info(accounts, callback)
  // Nothing is awaited between the call and this check, so an answer that came a moment later
  // would fail it.
  expect(callback).toHaveBeenCalledExactlyOnceWith(null, answer)
  expect(network.requests).toEqual([])
})

test.each([[{}], [{ extra: 'clan' }]])(
  'a question that is asked five times at once is sent once, with the options %j',
  async (options) => {
    // Each call has its own copy of the options, so equal questions must be recognised by content,
    // not by identity.
    const answers = await Promise.all(ids(5).map(() => ask(papi.clans.accountinfo, 52000001, { ...options })))
    expect(new Set(answers.map((answer) => JSON.stringify(answer))).size).toBe(1)
    expect(counts()).toEqual([1])
  },
)

test('what the server has refused is asked for alone, lest it refuses others with it', async () => {
  await network.control.send({ fault: { call: 'account/info', error: 'DATA_ERROR', times: 1 } })
  const [refused, ...others] = ids(3)
  await failure(papi.account.info, refused)
  // The refused id stands in the middle, yet it has to leave the batch: the others go as a pair
  // and it goes alone. The fault was for one time, so it succeeds now.
  await Promise.all([others[0], refused, others[1]].map((id) => ask(papi.account.info, id)))
  expect(counts()).toEqual([1, 2, 1])
})

test('rows that ask one by one in the same turn share requests, but not with those who pass other things', async () => {
  const accounts = ids(45)
  const rows = accounts.map((id) => ask(papi.account.info, id))
  const german = ask(papi.account.info, 52000001, { language: 'de' })
  const clans = ask(papi.clans.accountinfo, [accounts[0], 52000001], { extra: 'clan' })
  const answers = await Promise.all(rows)
  await Promise.all([german, clans])
  // Though requests are shared, each row gets its own account and no other.
  expect(answers.map((answer) => Object.keys(answer))).toEqual(accounts.map((id) => [String(id)]))
  // 45 rows make 40 and 5. The call in German and the one to another method, with two accounts, go
  // separately.
  expect(counts()).toEqual([40, 5, 1, 2])
})

test('only what is missing or out of date is asked for', async () => {
  // Just the date is faked: the age of cached records follows the test, while timers and the
  // network run as usual.
  vi.useFakeTimers({ toFake: ['Date'] })
  const [first, second] = ids(2)
  await ask(papi.account.info, first)
  const both = await ask(papi.account.info, [first, second])
  expect(Object.keys(both)).toHaveLength(2)
  expect(sent('account_id')).toEqual([
    ['xbox/vrkx/account/info/', String(first)],
    ['xbox/vrkx/account/info/', String(second)],
  ])
  // At 59 s the record still counts as current; 2 s later, at 61 s, it is asked for again.
  vi.advanceTimersByTime(59_000)
  await ask(papi.account.info, first)
  expect(network.requests).toEqual([])
  vi.advanceTimersByTime(2_000)
  await ask(papi.account.info, first)
  expect(counts()).toEqual([1])
})

test('extra fields are asked for each time', async () => {
  for (const options of [{ extra: 'clan' }, { extra: 'clan' }, {}]) await ask(papi.clans.accountinfo, 52000001, options)
  // Three calls, two requests: the last one, without extra fields, is answered from what is there.
  expect(sent('extra')).toEqual(Array(2).fill(['xbox/vrkx/clans/accountinfo/', 'clan']))
})

test("questions for other extra fields don't mix when their answers overtake each other", () => {
  const answers: (() => void)[] = []
  // Gives each id the extra field it was asked with as its value, so an answer that lands in the
  // wrong question can be seen.
  vi.spyOn(papi.remote, 'request').mockImplementation(({ params }) => {
    const read = () => (params['account_id'] as number[]).map((id) => [id, String(params['extra'])])
    return new SyncPromise((accept) => answers.push(() => accept(Object.fromEntries(read()))))
  })
  const ask = (extra: string) => {
    const callback = vi.fn()
    papi.clans.accountinfo(ids(45), { extra }, callback)
    return callback
  }
  const callbacks = [ask('clan'), ask('rank')]
  // 45 accounts need two batches for each question, which leaves four open answers in the order of
  // asking.
  const [clan1, clan2, rank1, rank2] = answers
  // Delivered crosswise, so that both questions are half answered at the same time.
  for (const answer of [clan1, rank1, clan2, rank2]) answer!()
  expect(callbacks.map(({ mock }) => new Set(Object.values(mock.calls[0]![1])))).toEqual([
    new Set(['clan']),
    new Set(['rank']),
  ])
})

test('vehicles are chosen from one index, and their records fetched as they are needed', async () => {
  const vehicles = await ask(papi.encyclopedia.vehicles, { nation: 'germany', tier: [1, 2] })
  const found = Object.values(vehicles) as { nation: string; tier: number; name: string }[]
  expect(found.length).toBeGreaterThan(1)
  expect(found.every(({ nation, tier, name }) => nation === 'germany' && tier <= 2 && name)).toBe(true)
  // The first request fetches the short index of the vehicles; the second, without `fields`, the
  // full records of those that match.
  expect(sent('fields')).toEqual([
    ['xbox/vrkx/encyclopedia/vehicles/', 'tank_id,nation,tier,type,short_name'],
    ['xbox/vrkx/encyclopedia/vehicles/', undefined],
  ])

  // None of these three needs the server: the first wants a part of the records just loaded, the
  // second has fields that the index holds, and for the third the index has no match.
  await ask(papi.encyclopedia.vehicles, { nation: 'germany', tier: 1 })
  await ask(papi.encyclopedia.vehicles, { fields: ['tank_id', 'short_name'] })
  expect(await ask(papi.encyclopedia.vehicles, { tier: 99 })).toEqual({})
  expect(network.requests).toEqual([])

  expect(Object.keys(await ask(papi.encyclopedia.vehicles)).length).toBeGreaterThan(80)
  // The records still missing are too many for one request.
  expect(sent('tank_id').length).toBeGreaterThan(1)
})

test("a player's vehicles come as a list, one player's ratings below no period", async () => {
  // The account is given as text here and as a number below; both are accepted.
  const { 52000001: vehicles } = await ask(papi.tanks.stats, '52000001', { fields: 'tank_id' })
  expect(vehicles).toHaveLength(50)
  const [{ tank_id }] = vehicles! as [{ tank_id: number }]
  // One vehicle still comes inside a list, so callers needn't tell the two cases apart.
  const answer = await ask(papi.tanks.stats, 52000001, { tank_id })
  expect(answer).toEqual({ 52000001: [expect.objectContaining({ tank_id, mark_of_mastery: expect.any(Number) })] })

  // The record stands directly below the account, with no level for the period "28" between them.
  const ratings = await ask(papi.ratings.accounts, 52000001, '28')
  expect(ratings).toEqual({ 52000001: expect.objectContaining({ wins_ratio: expect.anything() }) })
})

test('new vehicles of a player are there after a minute, and what is still current is not asked for again', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const vehicles = async (options = {}) => (await ask(papi.tanks.stats, 52000001, options))[52000001]! as DataRecord[]
  const [{ tank_id }] = (await vehicles({ fields: 'tank_id' })) as [DataRecord]
  // From now on the server has more vehicles for this player, which the cached list of 50 doesn't
  // know.
  await network.control.send({ largeData: true })
  vi.advanceTimersByTime(59_000)
  // Loaded at 59 s, so the age of this record counts from here, not from that of the list.
  const [record] = await vehicles({ tank_id })
  expect(await vehicles({ fields: 'tank_id' })).toHaveLength(50)

  vi.advanceTimersByTime(2_000)
  network.requests.length = 0
  expect(await vehicles({ tank_id })).toEqual([record])
  // At 61 s the list is out of date, but the record is 2 s old. So the ids are fetched again and
  // the record is not.
  expect(sent('fields')).toEqual([['xbox/vrkx/tanks/stats/', 'tank_id']])
  expect((await vehicles()).length).toBeGreaterThan(300)
})

test.each([
  ['nothing', {}],
  ['no vehicles', { 1: 'x' }],
  ['vehicles without ids', [{ tank_id: 'x' }, { tank_id: {} }, {}]],
])('a list of vehicles that came as %s is soon asked for again', async (_, data) => {
  vi.useFakeTimers({ toFake: ['Date'] })
  await network.control.send({ fault: { call: 'encyclopedia/vehicles', json: { status: 'ok', data }, times: 1 } })
  expect(Object.keys(await ask(papi.encyclopedia.vehicles))).toEqual([])
  // The index alone was requested: without a usable id there are no records to ask for.
  expect(network.requests).toHaveLength(1)
  // Just over 5 s is enough for a new try; an unusable list must not stay as long as a good one.
  vi.advanceTimersByTime(5001)
  expect(Object.keys(await ask(papi.encyclopedia.vehicles)).length).toBeGreaterThan(80)
})

test.each([[{}], [[]]])('what came as nothing, %j, is soon asked for again', async (data) => {
  vi.useFakeTimers({ toFake: ['Date'] })
  // The fault holds for one request, so the second question gets the server's real answer.
  const fault = { call: 'encyclopedia/vehiclepackages', json: { status: 'ok', data }, times: 1 }
  await network.control.send({ fault })
  expect(await ask(papi.encyclopedia.vehiclepackages, 1010)).toEqual({})
  vi.advanceTimersByTime(5001)
  expect(await ask(papi.encyclopedia.vehiclepackages, 1010)).toHaveProperty('1010.packages')
})

// The table is built before `beforeEach` has made a client, so each row takes `papi` as a
// parameter when it runs.
test.each<[name: string, call: (papi: PAPI) => [PAPIMethod, ...unknown[]], message: string]>([
  ['a missing parameter', ({ clans }) => [clans.changerole, 'token', 1, 2], 'Missing parameter role'],
  [
    'no accounts',
    ({ account }) => [account.info, []],
    'Bad Parameter type: parameter "account_id"" is not type "numeric": ""',
  ],
  [
    'accounts in one text',
    ({ account }) => [account.info, '1,2'],
    'Bad Parameter type: parameter "account_id"" is not type "numeric": "1,2"',
  ],
  [
    'a period as a number',
    ({ ratings }) => [ratings.accounts, 1, 7],
    'Bad Parameter type: parameter "type"" is not type "string": "7"',
  ],
  [
    'an unknown nation',
    ({ encyclopedia }) => [encyclopedia.vehicles, { nation: 'italy' }],
    'Bad Parameter type: parameter "nation"" is not type "string": "italy"',
  ],
  [
    'a date',
    ({ ratings }) => [ratings.accounts, 1, '7', { date: 5 }],
    'Bad Parameter type: parameter "date"" is not type "timestamp": "5"',
  ],
])('a call with %s is refused before anything is sent', async (_, call, message) => {
  const [method, ...parameters] = call(papi)
  const error = await failure(method, ...parameters)
  // The code is undefined because the client itself refuses; codes come with the server's answers.
  expect([error.message, error.code, error.meta?.method]).toEqual([message, undefined, method._methodInfo.name])
  expect(network.requests).toEqual([])
})

/**
 * Without `times` the fault stays for good; rows that need it to pass add a number.
 */
const busy = { call: 'account/info', error: 'SOURCE_NOT_AVAILABLE' }

// The columns after the faults are the number of requests, the error's code and its message; a row
// without a message is one that succeeds. Trouble on the way is tried five times, which the
// message reports as four retries. A refusal such as DATA_ERROR ends the call at once: after two
// failures with status 500 it is the third and last request, and the message then speaks of no
// retries.
test.each([
  ['busy twice, then fine', [{ ...busy, times: 2 }], 3, undefined, undefined],
  ['busy for good', [busy], 5, 'SOURCE_NOT_AVAILABLE', /info\/: SOURCE_NOT_AVAILABLE Retried: 4 times Params: \{/],
  ['down', [{ call: '*', status: 500 }], 5, undefined, /info\/\n\(500\): .* Retried: 4 times Params: \{/],
  ['silent', [{ call: '*', text: '' }], 5, undefined, /info\/: No Response Retried: 4 times Params: \{/],
  ['a hotel', [{ call: '*', text: '<html>' }], 5, undefined, /info\/: The answer is not JSON Retried/],
  ['refusing', [{ call: 'account/info', error: 'DATA_ERROR' }], 1, 'DATA_ERROR', /info\/: DATA_ERROR Params: \{/],
  [
    'down, then refusing',
    [
      { call: '*', status: 500, times: 2 },
      { call: 'account/info', error: 'DATA_ERROR' },
    ],
    3,
    'DATA_ERROR',
    /info\/: DATA_ERROR Params: \{/,
  ],
])('a server that is %s', async (_, faults, attempts, code, message) => {
  for (const fault of faults) await network.control.send({ fault })
  const call = [papi.account.info, 52000001, { access_token: 'secret' }] as const
  if (message) {
    const error = await failure(...call)
    expect(error.code).toBe(code)
    expect(error.message).toMatch(message)
    // What follows "Params: " is JSON, with the access token replaced by null, so the message can
    // be logged.
    expect(JSON.parse(error.message.split(' Params: ')[1]!)).toEqual({
      account_id: [52000001],
      access_token: null,
      language: 'en',
      application_id: appId,
    })
    expect(error.meta).toEqual({ method: 'account/info', params: expect.objectContaining({ access_token: null }) })
  } else {
    expect(await ask(papi.account.info, 52000001)).toHaveProperty('52000001.nickname', 'IronKettle')
  }
  expect(network.requests).toHaveLength(attempts)
})

// Both answers repeat the token, one inside an address and one in a sentence. It has to be cut out
// of either, which leaves the gaps that the last column looks for.
test.each([
  ['an error page', (address: unknown) => new Response(`<a href="${address}">`, { status: 502 }), 'access_token=&'],
  ['a refusal', () => Response.json({ status: 'error', error: { message: "No player 'secret'" } }), "No player ''"],
])('%s that repeats what was asked tells nobody the access token', async (_, answer, told) => {
  // `vi.mocked` merely changes the type, so `fetch` must already be a mock here.
  vi.mocked(fetch).mockImplementation(async (address) => answer(address))
  const { message, code } = await failure(papi.account.info, 52000001, { access_token: 'secret' })
  expect(message).toMatch(told)
  // What went to the console counts too, not just the error.
  expect([message, code, ...vi.mocked(console.log).mock.calls.flat()].join()).not.toMatch('secret')
})

// The limit is for the call with all its retries. Requests of 4 s each would need 16 s for four,
// so the fourth is still under way when the 15 s are over.
test.each([
  ['silent', { noAnswer: true }, 1],
  ['failing every 4 s', { delay: 4000, status: 500 }, 4],
])('a server that is %s has 15 s, and stops no later request', async (_, fault, attempts) => {
  vi.useFakeTimers()
  await network.control.send({ fault: { call: 'account/info', ...fault } })
  const callback = vi.fn()
  papi.account.info(52000001, callback)
  // The flush waits for the request under way, and `later` waits behind it: at 15,001 ms the log
  // doesn't show it yet. Giving up the first call must let both go on, so that the answer is there
  // 100 ms later.
  papi.flush()
  const later = ask(papi.encyclopedia.info)
  await vi.advanceTimersByTimeAsync(15_001)
  expect(callback).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ timedOut: true }))
  expect(counts()).toHaveLength(attempts)
  await vi.advanceTimersByTimeAsync(100)
  expect(await later).toHaveProperty('vehicle_nations')
})

const create = { call: 'clans/create' }
const foundClan = () => failure(papi.clans.create, 'token', 'Ash Wolves', 'ASHWO', 'Onward', '#FF6600', 1)

// A broken connection or a web page leaves open whether the change was carried out, and a second
// request might do it twice, so one is sent. A busy server says that it has not taken it, so here
// all five tries are made.
test.each([
  ['answered by a broken connection', { ...create, status: 502 }, 1, undefined],
  ['answered by a web page', { ...create, text: '<html>' }, 1, undefined],
  ['refused', { ...create, error: 'DATA_ERROR' }, 1, 'DATA_ERROR'],
  ['not taken by a busy server', { ...create, error: busy.error }, 5, busy.error],
])('a change that is %s', async (_, fault, attempts, code) => {
  await network.control.send({ fault })
  expect((await foundClan()).code).toBe(code)
  expect(network.requests).toHaveLength(attempts)
})

test('a page hears in time that its answer is late, holds up no flush, and has the answer at its next visit', async () => {
  vi.useFakeTimers()
  // The client finds this through `app.controller`: since when the page has been waiting, and what
  // it has not been answered.
  const page = { waitingSince: performance.now(), unanswered: new Set() }
  Object.assign(app.controller, { activeTransition: page })
  await network.control.send({ fault: { call: 'encyclopedia/vehicles', delay: 12_000 } })
  const [first, second] = [vi.fn(), vi.fn()]
  papi.encyclopedia.vehicles({ tier: 1 }, first)
  papi.account.flush()
  // The index and the records take 12 s each, so the answer is complete after about 24 s. Neither
  // request breaks its own limit of 15 s, yet the page must hear before that it will be late.
  await vi.advanceTimersByTimeAsync(19_600)
  expect(first).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ timedOut: true }))
  expect(papi.taskQueue).toMatchObject({ pending: [] })
  // Its further tiles don't wait again; those of the next page do.
  page.waitingSince = performance.now()
  expect(await failure(papi.encyclopedia.vehicles, { tier: 2 })).toMatchObject({ timedOut: true })
  // The faked clock has not moved: the second question failed without any waiting.
  expect(performance.now()).toBe(page.waitingSince)
  // Emptied as for a new visit; otherwise the next question would be turned down at once too.
  page.unanswered.clear()

  // Brings the clock to 24.6 s, past the end of both requests. Their answer was kept although the
  // page had been told of a failure, so `second` is called in the same turn.
  await vi.advanceTimersByTimeAsync(5000)
  papi.encyclopedia.vehicles({ tier: 1 }, second)
  expect(second).toHaveBeenCalledExactlyOnceWith(null, expect.objectContaining({}))
  expect(first).toHaveBeenCalledOnce()
})

test('a prefetch fills the cache, but holds up no flush and brings nothing into the cache after it', async () => {
  await network.control.send({ fault: { call: 'encyclopedia/vehicles', delay: 200 } })
  const prefetch = () => ask(papi.encyclopedia.vehicles, { prefetch: true })
  const early = prefetch()
  // The cache is emptied while the prefetch is under way, since its first request takes 200 ms.
  papi.setLanguage('de')
  await ask(papi.account.info, 52000001)
  // The account's request went out although the prefetch had not ended.
  expect(network.requests.map(({ path }) => path.split('/').at(-2))).toEqual(['vehicles', 'info'])
  await early

  const vehicles = await prefetch()
  expect(await ask(papi.encyclopedia.vehicles)).toEqual(vehicles)
  const languages = sent('language').flatMap(([path, language]) => (path?.includes('vehicles') ? [language] : []))
  // The two requests without a language belong to the first prefetch. The three in German show
  // that the second one started from nothing.
  expect(languages).toEqual([undefined, undefined, 'de', 'de', 'de'])
})

test('a network that breaks down half-way loses nothing: the next try asks for the rest alone', async () => {
  const accounts = ids(95)
  await ask(papi.account.info, accounts.slice(0, 40))
  network.isCut = true
  expect((await failure(papi.account.info, accounts)).message).toMatch('Failed to fetch')
  network.isCut = false
  // Drops the failed tries from the log, so that it holds the last attempt alone.
  network.requests.length = 0
  expect(Object.keys(await ask(papi.account.info, accounts))).toHaveLength(95)
  // Of 95 accounts 40 were there before the cut, which leaves 55: a batch of 40 and one of 15.
  // Sorted, as their order doesn't matter here.
  expect(counts().sort()).toEqual([15, 40])
})

test('a failed index is asked for again', async () => {
  await network.control.send({ fault: { call: 'encyclopedia/vehicles', error: 'DATA_ERROR', times: 1 } })
  await failure(papi.encyclopedia.vehicles)
  expect(await ask(papi.encyclopedia.vehicles, { tier: 1 })).not.toEqual({})
})

// Codes are written in small letters with a hyphen; a language that isn't offered, or none,
// becomes English.
test.each([
  ['ru', 'ru'],
  ['ZH_CN', 'zh-cn'],
  ['pt_BR', 'en'],
  [undefined, 'en'],
])('the language %s is %s to the web API', (language, code) => {
  papi.setLanguage(language)
  expect(papi.language).toBe(code)
})

test('after a change of language all answers come anew, those to listeners of the reset too', async () => {
  const nationOf = async () => {
    const { vehicle_nations } = await ask(papi.encyclopedia.info)
    return (vehicle_nations as unknown as { germany: string }).germany
  }
  const answers: Promise<string>[] = []
  // Asks from within the reset event, when a cache emptied too late would still give the old
  // answer.
  const listener = groups.onEvent('papi', 'papireset', () => answers.push(nationOf()))
  const english = await nationOf()
  // The same language again: listeners are told, but the cached answer stays good, so the log
  // still holds one request.
  papi.setLanguage('en')
  expect(await answers.pop()).toBe(english)
  expect(network.requests).toHaveLength(1)

  papi.setLanguage('de')
  const german = await answers.pop()
  // The groups are shared by all tests, so the listener must not stay behind.
  listener.off()
  expect(german).not.toBe(english)
  expect(sent('language').at(-1)).toEqual(['xbox/vrkx/encyclopedia/info/', 'de'])
})

test('a change of realm leads to the other host with its own id, and nothing of the old one stays', async () => {
  // Changed after the client was made, so the first question still goes to the old host with the
  // old id. The new values take effect with the event.
  Object.assign(AppConfig, { papiHost: '/services/psn', papiApplication: 'f'.repeat(32), providerDetails: undefined })
  await ask(papi.account.info, 52000001)
  const reset = new Promise((done) => groups.onEvent('papi', 'papireset', done))
  groups.emit('realm', { type: 'realmchange', realm: 'other' })
  // Asked right after the event, for an account that was just cached: it must go to the new host
  // nonetheless.
  await ask(papi.account.info, 52000001)
  await reset
  expect(sent('application_id')).toEqual([
    ['xbox/vrkx/account/info/', appId],
    ['psn/vrkx/account/info/', 'f'.repeat(32)],
  ])
})

test('a flush of one account keeps the others, and waits for what is under way', async () => {
  const [first, second] = ids(2)
  const early = ask(papi.account.info, [first, second])
  papi.account.flush(papi.account.info, first)
  const late = ask(papi.account.info, [first, second])
  expect(await early).toEqual(await late)
  // The first request is finished for both accounts despite the flush. After it just the flushed
  // one is asked for; the other comes from the cache.
  expect(sent('account_id').map(([, accounts]) => accounts)).toEqual([`${first},${second}`, String(first)])
})

test('what arrives after a flush is not kept', async () => {
  const batches: { accept: (answer: unknown) => void; reject: (reason: unknown) => void }[] = []
  vi.spyOn(papi.remote, 'request').mockImplementation(
    () => new SyncPromise((accept, reject) => batches.push({ accept, reject })),
  )
  // One more than a batch holds, so the account at index 40 travels alone in the second request.
  const accounts = ids(41)
  const call = failure(papi.account.info, accounts)
  // Fails the whole call while the second batch is still open.
  batches[0]!.reject(new Error('busy'))
  await call
  papi.flush()
  // Lets the queue finish the flush, so that the old answer really arrives after it.
  await new Promise((done) => papi.taskQueue.waitForTasks().then(done))
  batches[1]!.accept({ [accounts[40]!]: { nickname: 'old' } })

  const again = ask(papi.account.info, accounts[40])
  // Had the old answer been kept, there would be no third request; the `?.` then lets the
  // comparison below fail with the old name instead of an exception here.
  batches[2]?.accept({ [accounts[40]!]: { nickname: 'new' } })
  expect(await again).toEqual({ [accounts[40]!]: { nickname: 'new' } })
})

test('errors that come together are reported once', () => {
  vi.useFakeTimers()
  const report = vi.fn()
  papi.onEvent('error', report)
  const [first, second, third] = ['a', 'b', 'c'].map((text) => new Error(text))
  // The result tells whether the value was an error at all: `second` gives true although it isn't
  // reported, null and an empty object give false.
  expect([papi.handleError(first), papi.handleError(second), papi.handleError(null), papi.handleError({})]).toEqual([
    true,
    true,
    false,
    false,
  ])
  // 30 ms later the errors no longer count as coming together, so `third` is reported again.
  vi.advanceTimersByTime(30)
  papi.handleError(third)
  expect(report.mock.calls.map(([{ error }]) => error)).toEqual([first, third])
})
