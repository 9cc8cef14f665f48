/*
 * Follows messages through the logging functions to their three outlets: the event counter, the
 * error reports and the console. The platform modules are spied on, and the console is silenced,
 * so each test can compare the exact calls. Remote logging is switched on before each test, and
 * the shared config and default tags are put back after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { AppConfig } from '../config.ts'
import { sendEvent } from '../platform/analytics.ts'
import { captureMessage, setUser } from '../platform/error_reports.ts'
import { defaultTags, logErrorMsg, logEvent, logInfoMsg, setLogContext } from './logging.ts'

// With `spy` the module's own functions still run and their calls are recorded.
vi.mock('../platform/analytics.ts', { spy: true })
vi.mock('../platform/error_reports.ts', { spy: true })

/**
 * Read before the first hook overwrites it, so that the value from the config can be restored.
 */
const { useRemoteLogging } = AppConfig

beforeEach(() => {
  AppConfig.useRemoteLogging = true
  defaultTags['version'] = '1.2'
  vi.spyOn(console, 'log').mockReturnValue()
})
afterEach(() => {
  AppConfig.useRemoteLogging = useRemoteLogging
  delete defaultTags['version']
  delete AppConfig['currentPapiHost']
  vi.mocked(console.log).mockRestore()
  // Forgets the recorded calls but keeps the spies. Without it the checks for exactly one call
  // would also count those of earlier tests.
  vi.clearAllMocks()
})

test('an error is counted, reported and printed', () => {
  logErrorMsg('no answer')
  expect(vi.mocked(sendEvent).mock.calls).toEqual([['error', 'unknown', 'no answer']])
  const tags = { type: 'error', subsystem: 'unknown', version: '1.2' }
  expect(vi.mocked(captureMessage).mock.calls).toEqual([['ERROR: no answer', { tags }]])
  expect(vi.mocked(console.log).mock.calls).toEqual([['ERROR(unknown): no answer']])
})

test('an error may be given itself', () => {
  logErrorMsg(new TypeError('no answer'), 'auth')
  expect(sendEvent).toHaveBeenCalledExactlyOnceWith('error', 'auth', 'TypeError: no answer')
  expect(console.log).toHaveBeenCalledExactlyOnceWith('ERROR(auth): TypeError: no answer')
})

test('no access token leaves the phone', () => {
  logErrorMsg('no /a?access_token=secret')
  logInfoMsg('no /a?access_token=secret')
  const calls = [sendEvent, captureMessage, console.log].flatMap((log) => vi.mocked(log).mock.calls)
  // The error makes three calls, one to each outlet, and the info two, as it isn't counted as an
  // event. The number also keeps the next check from passing on an empty list.
  expect(calls).toHaveLength(5)
  expect(JSON.stringify(calls)).not.toMatch('secret')
})

test("the caller's tags win, also over the kind of message", () => {
  // `version` isn't given here and still comes from `defaultTags`.
  logInfoMsg('new version', 'version', { type: 'store' }, { latest: '2.0' })
  expect(sendEvent).not.toHaveBeenCalled()
  expect(captureMessage).toHaveBeenCalledExactlyOnceWith('INFO: new version', {
    tags: { type: 'store', subsystem: 'version', version: '1.2' },
    extra: { latest: '2.0' },
  })
})

test('what a user does is counted without a line', () => {
  // The first argument reaches no outlet, and the missing third is counted as "unknown".
  logEvent('unused', 'shop', undefined, 'ok')
  expect(sendEvent).toHaveBeenCalledExactlyOnceWith('shop', 'unknown', 'ok')
  expect(console.log).not.toHaveBeenCalled()
})

test('switched off, only the lines remain', () => {
  AppConfig.useRemoteLogging = false
  logErrorMsg('no answer', 'PAPI')
  logEvent('unused', 'shop', 'buy', 'ok')
  expect(sendEvent).not.toHaveBeenCalled()
  expect(captureMessage).not.toHaveBeenCalled()
  expect(vi.mocked(console.log).mock.calls).toEqual([['ERROR(PAPI): no answer']])
})

test('signing out still tells which host is in use', () => {
  AppConfig['currentPapiHost'] = 'https://api.example'
  // An empty name and the id 0 are handed on as they are, not left out.
  setLogContext('', 0)
  expect(setUser).toHaveBeenCalledExactlyOnceWith({ nickname: '', accountid: 0, papi: 'https://api.example' })
})
