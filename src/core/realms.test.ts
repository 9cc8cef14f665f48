/*
 * Checks how a realm is found, kept, chosen and overridden, and what each way leaves behind: the
 * stored name, the record handed back and the events sent. The tests share `events`, local
 * storage, `AppConfig` and a bare controller, which are set up anew before each one, so none
 * depends on another. Detection runs against a replaced `fetch`, and the late answer against fake
 * timers.
 */
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../../test/support/config.ts'
import { AppConfig } from '../config.ts'
import { type App, app } from './app.ts'
import * as groups from './groups.ts'
import {
  getProviderId,
  getRealmConfig,
  getRealmConfigAsync,
  getRealmName,
  keepRealm,
  type RealmRecord,
  setProviderId,
  setRealm,
} from './realms.ts'

const realm = (name: string): RealmRecord => ({ api: `${name}/api`, appId: name, login: `${name}/login` })
const xbox = { default: realm('xbox'), eu: realm('eu'), ru: realm('ru') }

/**
 * The listeners hold this very array for the whole run, so it is emptied through its length and
 * not replaced.
 */
const events: unknown[] = []
const listeners = ['realmchange', 'realmload'].map((name) =>
  groups.onEvent('realm', name, (event) => events.push(event)),
)
const setRealmConfig = vi.fn()

beforeEach(() => {
  app.controller = { setRealmConfig } as unknown as App['controller']
  vi.spyOn(console, 'log').mockReturnValue()
  localStorage.clear()
  setRealmConfig.mockClear()
  events.length = 0
  Object.assign(AppConfig, {
    realmStorageName: 'realm',
    providerIdStorageName: 'provider',
    defaultProviderId: 'xbox',
    providerDetails: { xbox: { realms: xbox }, psn: { realms: { default: realm('psn') } } },
    papiHost: 'fallback/api',
    papiApplication: 'fallback',
    loginHost: 'fallback/login',
    realmDetectionUrl: undefined,
    realmOverride: undefined,
  })
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  localStorage.clear()
  restoreConfig()
})

afterAll(() => {
  for (const listener of listeners) listener.off()
})

/**
 * Failure and record are resolved together, because a failed detection still hands over a usable
 * record.
 */
const findRealm = () =>
  new Promise<{ error: string | undefined; record: RealmRecord }>((resolve) =>
    getRealmConfigAsync((error, record) => resolve({ error: error?.message, record })),
  )

test('without a detection service the first start settles on the default realm', async () => {
  const fetch = vi.spyOn(window, 'fetch')
  expect(await findRealm()).toEqual({ error: undefined, record: xbox.default })
  expect(localStorage.getItem('realm')).toBe('default')
  expect(events).toEqual([{ type: 'realmload', realm: 'default' }])
  expect(setRealmConfig).toHaveBeenCalledExactlyOnceWith(xbox.default)
  expect(fetch).not.toHaveBeenCalled()
})

/**
 * The options are spread last, so `headers: {}` takes away the JSON content type and shows that
 * the text is parsed all the same.
 */
const answer = (body: unknown, options: ResponseInit = {}) =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), {
    headers: { 'content-type': 'application/json' },
    ...options,
  })

// Nine answers are more than are ever fetched, so the five requests show where the tries end and
// not where the answers run out. They are functions because a response body can be read just once.
test.each<
  [name: string, answers: (() => Response)[], requests: number, stored: string | null, error: RegExp | undefined]
>([
  ['a realm', [() => answer({ status: 'ok', country: 'DE', realm: 'eu' })], 1, 'eu', undefined],
  [
    'a realm at the third try',
    [...Array(2).fill(() => answer('', { status: 500 })), () => answer({ realm: 'ru' })],
    3,
    'ru',
    undefined,
  ],
  ['a realm in a plain text', [() => answer({ realm: 'eu' }, { headers: {} })], 1, 'eu', undefined],
  ['an error', [() => answer({ status: 'error' })], 1, null, /^Realm detect returned an error: {"status":"error"}$/],
  [
    'nothing but failures',
    Array(9).fill(() => answer('busy', { status: 503, statusText: 'Busy' })),
    5,
    null,
    /^Realm detect recieved an error trying to access 'detect\/': detect\/\n\(503\): Busy: .*\nResponse Text:busy$/,
  ],
  [
    'pages that are no answer',
    Array(9).fill(() => answer('<html>', { headers: {} })),
    5,
    null,
    /Response Text:<html>$/,
  ],
])('a detection that answers with %s', async (_, answers, requests, stored, error) => {
  AppConfig['realmDetectionUrl'] = 'detect/'
  const fetch = vi.spyOn(window, 'fetch').mockImplementation(async () => answers.shift()!())
  const result = await findRealm()
  expect(fetch).toHaveBeenCalledTimes(requests)
  // Without a stored name the default record is used all the same, while the event carries an
  // empty realm.
  expect(result.record).toBe(stored ? xbox[stored as 'eu' | 'ru'] : xbox.default)
  if (error) expect(result.error).toMatch(error)
  else expect(result.error).toBe(undefined)
  expect(localStorage.getItem('realm')).toBe(stored)
  expect(events).toEqual([{ type: 'realmload', realm: stored ?? '' }])
})

test.each([
  ['counts', '', 'eu'],
  ['changes no choice that was made meanwhile', 'ru', 'ru'],
])('a realm that comes after the start has gone on %s', async (_, chosen, realmName) => {
  vi.useFakeTimers()
  AppConfig['realmDetectionUrl'] = 'detect/'
  const UpdateContext = vi.fn()
  Object.assign(app.controller, { UpdateContext })
  // The answer comes at 9000 ms: the wait of 4000 ends with the default record, and the further
  // 5000 let it arrive.
  const late = () => new Promise<Response>((done) => setTimeout(done, 9000, answer({ status: 'ok', realm: 'eu' })))
  vi.spyOn(window, 'fetch').mockImplementation(late)
  const found = findRealm()
  await vi.advanceTimersByTimeAsync(4000)
  expect((await found).record).toBe(xbox.default)
  expect(getRealmName()).toBe('')

  // An empty name is no known realm, so the first row changes nothing here and `eu` counts later.
  // In the second, `ru` is stored first and the late `eu` is dropped, without an `UpdateContext`.
  setRealm(chosen)
  await vi.advanceTimersByTimeAsync(5000)
  expect(getRealmName()).toBe(realmName)
  expect(events).toEqual([
    { type: 'realmload', realm: '' },
    { type: 'realmchange', realm: realmName },
  ])
  expect(UpdateContext).toHaveBeenCalledTimes(chosen ? 0 : 1)
})

test('a login keeps the realm that it was made in', () => {
  keepRealm(xbox.default)
  expect(events).toEqual([{ type: 'realmload', realm: 'default' }])
  // The app may have moved on while the login page was open.
  setRealm('ru')
  keepRealm(xbox.eu)
  expect(getRealmName()).toBe('eu')
  // Keeping the realm that is already current sends no further event.
  keepRealm(xbox.eu)
  expect(events.slice(1)).toEqual([
    { type: 'realmchange', realm: 'ru' },
    { type: 'realmchange', realm: 'eu' },
  ])
})

test('only a known realm can be chosen, and none against an override', () => {
  setRealm('eu')
  // Unlike `keepRealm`, choosing the same realm twice sends the event twice.
  setRealm('eu')
  // `constructor` is inherited by plain objects, so a lookup that doesn't ask for own properties
  // would take it for a realm.
  for (const unknown of ['mars', '', 'constructor']) setRealm(unknown)
  expect(getRealmName()).toBe('eu')
  expect(events).toEqual(Array(2).fill({ type: 'realmchange', realm: 'eu' }))

  AppConfig['realmOverride'] = 'ru'
  setRealm('default')
  // The override wins on reading, but the stored `eu` stays untouched.
  expect([getRealmName(), localStorage.getItem('realm')]).toEqual(['ru', 'eu'])
  expect(events).toHaveLength(2)
})

test('a new provider brings its own realms', () => {
  setProviderId('')
  setProviderId('xbox')
  setProviderId('xbox')
  setProviderId('psn')
  expect(events).toEqual(Array(2).fill({ type: 'realmchange', realm: 'default' }))
  expect(getProviderId()).toBe('psn')
  // This provider has no `eu`, so its default realm is given instead.
  expect(getRealmConfig('eu')).toEqual(realm('psn'))
  setProviderId('unheard of')
  // For an unknown provider the record is built from `papiHost`, `papiApplication` and
  // `loginHost`.
  expect(getRealmConfig()).toEqual(realm('fallback'))
})

test('looking at another realm leaves the app where it is', () => {
  setRealm('eu')
  expect(getRealmConfig('ru')).toBe(xbox.ru)
  // Neither another realm's name nor a call without a name touches the controller; naming the
  // current realm does.
  getRealmConfig()
  expect(setRealmConfig).not.toHaveBeenCalled()
  getRealmConfig('eu')
  expect(setRealmConfig).toHaveBeenCalledExactlyOnceWith(xbox.eu)
})
