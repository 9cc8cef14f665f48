/*
 * Drives AuthBase through a small subclass, with a fake controller, web API and in-app browser
 * around it. A typical test queues the server's answers, starts a login, a start-up check or a
 * logout, and sends page events to the fake window; then it reads the outcome from the controller,
 * the stored items, the transitions and the log. The promises settle synchronously, so the
 * expectations follow the call without waiting. The controller, the windows and the auth object
 * are built anew before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../../test/support/config.ts'
import { AppConfig } from '../config.ts'
import { app, type Controller } from '../core/app.ts'
import type { RealmRecord } from '../core/realms.ts'
import { SyncPromise } from '../core/syncObject.ts'
import { AuthBase } from './auth.ts'

class TestAuth extends AuthBase {
  /**
   * While this is undefined, the login goes on at once; a test that sets it holds the callback and
   * decides when the platform is done, or with what error.
   */
  platformSteps: ((callback: (error?: string) => void) => void) | undefined

  override StoragePrefix = () => 'TEST_'
  override getProvider = () => 'test'
  override GetLoginUrl = ({ login, appId }: RealmRecord) => `${login}/auth/login/?application_id=${appId}`

  override setPlayerContextFromUrl(controller: Controller, address: string, callback: (error?: string) => void): void {
    // The base class runs first, so the token is already stored and marked as unchecked when the
    // platform's steps begin.
    super.setPlayerContextFromUrl(controller, address, (error) =>
      this.platformSteps ? this.platformSteps(callback) : callback(error),
    )
  }
}

/** The web API's answers to account/info, in their order; a promise answers when it is settled. */
let answers: unknown[]
let controller: Controller
let auth: TestAuth
let phoneWindows: (EventTarget & { close: () => void })[]
let log: string[]

/**
 * Takes one queued answer per call. An Error becomes a rejection, a SyncPromise goes out as it is
 * so that the test can settle it later, and anything else is a successful answer; an empty queue
 * therefore answers undefined.
 */
const info = vi.fn((..._parameters: unknown[]) => {
  const answer = answers.shift()
  if (answer instanceof SyncPromise) return answer
  return answer instanceof Error ? SyncPromise.reject(answer) : SyncPromise.resolve(answer)
})
const logout = vi.fn((..._parameters: unknown[]) => SyncPromise.resolve(null))
const refused = Object.assign(new Error('refused'), { code: 'INVALID_ACCESS_TOKEN' })
const offline = new Error('offline')
const silent = Object.assign(new Error('silent'), { timedOut: true })
/**
 * The answer is keyed by account id. The numeric key becomes the string '42', which the check
 * looks up with Object.hasOwn.
 */
const known = { 42: { nickname: 'Ann' } }

beforeEach(() => {
  localStorage.clear()
  log = []
  vi.spyOn(console, 'log').mockImplementation((line) => log.push(String(line)))
  Object.assign(AppConfig, {
    useRemoteLogging: false,
    papiHost: 'https://api.example',
    papiApplication: 'id',
    loginHost: 'https://login.example',
    loginResultHosts: ['other.example'],
    providerDetails: undefined,
  })
  // These two mocks outlive a test, so their recorded calls have to be dropped; mockClear keeps
  // their implementations.
  info.mockClear()
  logout.mockClear()
  answers = []
  controller = {
    transition: vi.fn(),
    clearNavHistory: () => {},
    ShowLoginError: vi.fn(),
    UpdateContext: vi.fn((updates: object) => Object.assign(controller.context, updates)),
    // Calls back at once, so the window is open as soon as DoLogin returns.
    allowHost: (_host: string, callback: () => void) => callback(),
    setRealmConfig: () => {},
    getPapi: () => ({ account: { flush: () => {}, info: { promise: info } }, auth: { logout: { promise: logout } } }),
    context: {},
  } as unknown as Controller
  app.controller = controller
  phoneWindows = []
  const open = () => {
    // Closing reports itself through a synchronous exit event, so its listeners have run when
    // close returns.
    const phoneWindow = Object.assign(new EventTarget(), { close: () => phoneWindow.dispatchEvent(new Event('exit')) })
    phoneWindows.push(phoneWindow)
    return phoneWindow
  }
  vi.stubGlobal('cordova', { InAppBrowser: { open: vi.fn(open) } })
  auth = new TestAuth()
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  // These lie in the protected storage, which localStorage.clear() leaves alone.
  for (const name of ['access_token=', 'live_access_token=']) auth.ClearAndSaveAuthItem(name)
  localStorage.clear()
  restoreConfig()
})

function storeLogin(): void {
  auth.SaveAuthItem('access_token=', 'secret')
  auth.SaveAuthItem('account_id=', '42')
  auth.SaveAuthItem('nickname=', 'Ann')
}

const player = () => [controller.access_token, controller.context['loggedInId']]
const signedIn = ['secret', '42']
/**
 * What emptying the player leaves: an empty token and a null id. A controller that was never
 * touched has undefined for both.
 */
const nobody = ['', null]

test('tokens are kept out of the open storage, the rest lies there under the same prefix', () => {
  storeLogin()
  auth.SaveAuthItem('live_access_token=', 'live')
  expect(auth.GetAuthItem('live_access_token=')).toBe('live')
  expect({ ...localStorage }).toEqual({ 'TEST_account_id=': '42', 'TEST_nickname=': 'Ann' })
})

// The number of answers is also the number of requests expected. After offline a second request
// follows, and its answer decides: known signs in, refused deletes the stored login, offline again
// keeps it but signs nobody in. The timedOut of silent rules out a second request. An answer
// without data for account 42 deletes the login as well.
test.each<[name: string, answers: unknown[], player: unknown[], keepsLogin: boolean, log: string[]]>([
  ['known', [known], signedIn, true, []],
  ['known at the second try', [offline, known], signedIn, true, []],
  ['refused', [refused], nobody, false, []],
  ['refused at the second try', [offline, refused], nobody, false, []],
  [
    'not checked for want of a network',
    [offline, offline],
    nobody,
    true,
    ['INFO(auth): UserAuth call to account/info returns error Error: offline'],
  ],
  [
    'not checked for want of an answer',
    [silent],
    nobody,
    true,
    ['INFO(auth): UserAuth call to account/info returns error Error: silent'],
  ],
  ['answered with nothing', [null], nobody, false, ['ERROR(auth): UserAuth call to account/info returned null result']],
  ['missing', [{}], nobody, false, ['ERROR(auth): UserAuth call to account/info did not return data']],
  ['unknown', [{ 42: null }], nobody, false, ['ERROR(auth): UserAuth call to account/info returns null data']],
  ['without a record', [{ 42: {} }], nobody, false, ['ERROR(auth): UserAuth call to account/info returns null data']],
])('a stored login that is %s', (_, given, expected, keepsLogin, lines) => {
  storeLogin()
  answers = given
  // Counted before the run, because info takes the answers out of this same array.
  const requests = given.length
  const callback = vi.fn()
  auth.UserAuth(controller, callback)
  expect(callback.mock.calls).toEqual([[]])
  expect(info.mock.calls).toEqual(Array(requests).fill(['42', { access_token: 'secret' }]))
  expect(player()).toEqual(expected)
  expect(auth.GetAuthItem('access_token=')).toBe(keepsLogin ? 'secret' : null)
  expect(auth.GetAuthItem('account_id=')).toBe(keepsLogin ? '42' : null)
  expect(log).toEqual(lines)
})

test('without a stored token the start asks nobody', () => {
  auth.SaveAuthItem('account_id=', '42')
  const callback = vi.fn()
  auth.UserAuth(controller, callback)
  auth.UserAuth(null, callback)
  expect(callback).toHaveBeenCalledTimes(2)
  expect(info).not.toHaveBeenCalled()
  expect(player()).toEqual(nobody)
})

const load = (address: string, type = 'loadstart', phoneWindow = phoneWindows.at(-1)) =>
  phoneWindow?.dispatchEvent(Object.assign(new Event(type), { url: address }))

/**
 * The marker access_token= also occurs inside live_access_token=, so secret, not live, has to come
 * out. The nickname stays percent-encoded.
 */
const result = 'status=ok&live_access_token=live&access_token=secret&account_id=42&nickname=A%20b'
const entered = [['content', 'app', null, true]]
const transitions = () => vi.mocked(controller.transition).mock.calls
const loginErrors = () => vi.mocked(controller.ShowLoginError).mock.calls

// The login host, the API host and those in loginResultHosts count. The last two addresses have
// the login host as the start of a longer name or in the path, so a comparison by prefix or
// substring would let them in.
test.each([
  ['https://login.example', true],
  ['https://api.example', true],
  ['https://other.example', true],
  ['https://evil.example', false],
  ['https://login.example.evil.example', false],
  ['https://evil.example/https://login.example', false],
])('a login that %s hands back counts: %s', (host, counts) => {
  answers = [known]
  auth.DoLogin()
  load(`${host}/done?${result}`)
  expect(transitions()).toEqual(counts ? entered : [])
  expect(player()).toEqual(counts ? signedIn : [undefined, undefined])
  expect(controller.nickname).toBe(counts ? 'A%20b' : undefined)
  const { host: name } = new URL(host)
  expect(log).toEqual(
    counts ? [] : [`ERROR(auth): A login from ${name} doesn't count: loginResultHosts doesn't name it`],
  )
})

// A page with no outcome in its address leaves the window open. Cancelling closes it without an
// error screen, while the two failures show one. The token's value is cut from the logged address:
// access_token=secret&a=1 becomes access_token=&a=1.
test.each<[address: string, isClosed: boolean, errors: number, line: string | undefined]>([
  ['https://login.example/form?next=1', false, 0, undefined],
  ['https://login.example/?message=AUTH_CANCEL', true, 0, 'ERROR(auth): user cancelled login from confirm screen'],
  [
    'https://login.example/?gamertagproblem=1',
    true,
    1,
    'ERROR(auth): Gamertag problem, likely having trouble communicating with MS servers',
  ],
  [
    'https://login.example/?status=error&access_token=secret&a=1',
    true,
    1,
    'ERROR(auth): General error, url=https://login.example/?status=error&access_token=&a=1',
  ],
])('the page %s', (address, isClosed, errors, line) => {
  auth.DoLogin()
  const close = vi.spyOn(phoneWindows[0]!, 'close')
  load(address)
  expect(close).toHaveBeenCalledTimes(isClosed ? 1 : 0)
  expect(loginErrors()).toHaveLength(errors)
  expect(log).toEqual(line ? [line] : [])
  expect(transitions()).toEqual([])
})

test('a page that fails to load leaves the window open for a later success', () => {
  answers = [known]
  auth.DoLogin()
  load('https://login.example/', 'loaderror')
  expect(loginErrors()).toHaveLength(1)
  load(`https://login.example/?${result}`)
  // The success has ended the attempt, so a late error page adds no second error.
  load('https://login.example/?status=error')
  expect(transitions()).toEqual(entered)
  expect(loginErrors()).toHaveLength(1)
})

// A new login asks once, unlike the start-up check: a second request would find the queue empty
// and get undefined instead of the logged error.
test.each([
  [offline, 'returns error Error: offline'],
  [{ 42: null }, 'returns null data'],
  [{ 42: {} }, 'returns null data'],
  [null, 'returns empty result'],
])('a login that the web API does not confirm ends in the error screen', (answer, problem) => {
  answers = [answer]
  auth.DoLogin()
  load(`https://login.example/?${result}`)
  expect(log).toEqual([`ERROR(auth): DoLogin call to account/info ${problem}`])
  // The token was stored when the address was read, before the check, so a failed check has to
  // remove it again.
  expect([player(), auth.GetAuthItem('access_token=')]).toEqual([nobody, null])
  expect([transitions().length, loginErrors().length]).toEqual([0, 1])
})

test('the platform’s own steps come before the check, and may fail', () => {
  answers = [known]
  let finish: (error?: string) => void = () => {}
  auth.platformSteps = (callback) => {
    finish = callback
  }
  auth.DoLogin()
  load(`https://login.example/?${result}`)
  expect(info).not.toHaveBeenCalled()
  finish()
  expect(transitions()).toEqual(entered)

  // No answer is queued for this login, since the platform's error ends it before the web API is
  // asked.
  auth.DoLogin()
  load(`https://login.example/?${result}`)
  finish('no platform')
  expect(log).toEqual(['ERROR(auth): no platform'])
  expect(player()).toEqual(nobody)
})

/** Signs in, closes the window before the web API has answered, does something else, then lets it answer. */
function answerLate(meanwhile: () => void): void {
  let accept: (answer: unknown) => void = () => {}
  answers = [new SyncPromise((settle) => (accept = settle))]
  auth.DoLogin()
  load(`https://login.example/?${result}`)
  // The exit event arrives while the request is still open, and it must not throw the login away.
  phoneWindows[0]?.close()
  expect(transitions()).toEqual([])
  meanwhile()
  accept(known)
}

test('nobody is signed in before the web API has said yes', () => {
  // The controller has the token and the id already, yet isSignedIn compares the token with
  // uncheckedToken and says no until onVerified clears that.
  answerLate(() => expect([player(), auth.isSignedIn(controller)]).toEqual([signedIn, false]))
  expect(auth.isSignedIn(controller)).toBe(true)

  let accept: (answer: unknown) => void = () => {}
  answers = [new SyncPromise((settle) => (accept = settle))]
  auth.UserAuth(controller, () => {})
  expect(auth.isSignedIn(controller)).toBe(false)
  accept(known)
  expect(auth.isSignedIn(controller)).toBe(true)
})

test('a login confirmed after the user has closed its window opens the app', () => {
  answerLate(() => {})
  expect(transitions()).toEqual(entered)
})

test('a login confirmed when the user is in as a guest changes nothing', () => {
  // UseAsGuest has emptied the player and moved on by the time the answer comes, so the late yes
  // may neither open the app nor bring the login back.
  answerLate(() => auth.UseAsGuest())
  expect(transitions()).toEqual([['content', 'guestApp', null, true]])
  expect([controller.usingAsGuest, ...player()]).toEqual([true, ...nobody])
})

test('a second login closes the first window, whose end does not touch the second', () => {
  auth.DoLogin()
  const [first] = phoneWindows
  // The exit event is held back here, so that it can be sent by hand after the second login has
  // begun.
  const close = vi.spyOn(first!, 'close').mockReturnValue(undefined)
  auth.DoLogin()
  expect(close).toHaveBeenCalledOnce()
  first?.dispatchEvent(new Event('exit'))
  answers = [known]
  load(`https://login.example/?${result}`)
  expect(transitions()).toEqual(entered)
})

test.each([
  ['confirms', SyncPromise.resolve(null)],
  ['refuses', SyncPromise.reject(offline)],
])('a logout that the server %s signs out', (_, answer) => {
  storeLogin()
  // DoLogout reads the id and the token from the controller, not from the storage.
  auth.setPlayerContextFromStorage(controller)
  logout.mockReturnValueOnce(answer as SyncPromise<null>)
  auth.DoLogout()
  expect(logout).toHaveBeenCalledExactlyOnceWith('42', 'secret')
  expect(transitions()).toEqual([['content', 'loginScreen', null, true]])
  expect([player(), auth.GetAuthItem('access_token='), localStorage.length]).toEqual([nobody, null, 0])
})

test('a second tap on the logout asks the server nothing, a later logout does', () => {
  let answer: (value: null) => void = () => {}
  logout.mockReturnValueOnce(new SyncPromise<null>((settle) => (answer = settle)))
  auth.DoLogout()
  auth.DoLogout()
  expect(logout).toHaveBeenCalledOnce()
  answer(null)
  expect(transitions()).toHaveLength(1)
  // The answer has reset isLoggingOut, so this request goes out.
  auth.DoLogout()
  expect(logout).toHaveBeenCalledTimes(2)
})

test('finds a cookie by its whole name', () => {
  // Looking for b must not stop at ab=1. The blank after a semicolon is skipped, the value of a is
  // cut after its first equals sign and gives 3=4, and a missing name gives an empty string.
  expect(['b', 'a', 'c'].map((name) => auth.GetCookieFromCookieString('ab=1; b=2;a=3=4', name))).toEqual([
    '2',
    '3=4',
    '',
  ])
})
