/*
 * Checks what analytics and error reports send, with `fetch` replaced so that nothing reaches the
 * network. The tests don't await the sending calls: they wait until the mock has counted the
 * expected requests, then read addresses and bodies through `sent`. Both modules are imported once
 * for all tests, so each test calls `start` with the settings it needs.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest'
import { pause } from '../../test/support/pause.ts'
import * as analytics from './analytics.ts'
import * as errorReports from './error_reports.ts'

let fetch: MockInstance<typeof window.fetch>

beforeEach(() => {
  // Each call gets a response of its own. A 204 must have a null body, or the constructor throws.
  fetch = vi.spyOn(window, 'fetch').mockImplementation(async () => new Response(null, { status: 204 }))
})

afterEach(() => {
  // Runs while `fetch` is still replaced, so that anything sent at this point meets the mock and
  // not the network.
  errorReports.start({ address: null, release: '', deviceId: '', catchAll: false })
  vi.restoreAllMocks()
})

const sent = () => fetch.mock.calls.map(([address, options]) => ({ address, body: String(options?.body) }))

const setUp = { trackingId: 'T-1', clientId: 'device', fields: { aVersion: '0.2.1' } }

test('analytics hits carry the tracker’s fields as they are by then', async () => {
  analytics.start({ address: 'https://sink.example/analytics', ...setUp })
  analytics.sendEvent('error', 'auth', 'no')
  // Set right after the first hit, with no wait between: the first body must lack `dimension1` and
  // the second must have it, so a hit's fields are fixed when it is made.
  analytics.setField('dimension1', '42')
  analytics.sendTiming('view', 'homeScreen', 120)
  await vi.waitUntil(() => fetch.mock.calls.length === 2)
  const tracker = { trackingId: 'T-1', clientId: 'device' }
  expect(sent().map(({ body }) => JSON.parse(body))).toEqual([
    { type: 'event', category: 'error', action: 'auth', label: 'no', ...tracker, fields: { aVersion: '0.2.1' } },
    {
      type: 'timing',
      category: 'view',
      variable: 'homeScreen',
      value: 120,
      ...tracker,
      fields: { aVersion: '0.2.1', dimension1: '42' },
    },
  ])
})

test('a sink that is silent takes one connection at a time, for 9 s', async () => {
  const limit = new AbortController()
  // The test holds the signal itself, so the 9 s pass when it calls `abort`. Only the first call
  // is replaced; later ones get a real timeout.
  const timeout = vi.spyOn(AbortSignal, 'timeout').mockReturnValueOnce(limit.signal)
  // This request never answers and fails only on the abort. The one after it falls back to the 204
  // of `beforeEach`.
  fetch.mockImplementationOnce(
    (_, options) => new Promise((_, reject) => options?.signal?.addEventListener('abort', reject)),
  )
  analytics.start({ address: 'https://sink.example/analytics', ...setUp })
  analytics.sendEvent('a', 'b', 'c')
  analytics.sendEvent('d', 'e', 'f')
  // Time enough for the second hit to go out if it didn't wait for the first: the count must still
  // be 1, and becomes 2 only after the abort.
  await pause(50)
  expect(sent()).toHaveLength(1)
  limit.abort()
  await vi.waitUntil(() => fetch.mock.calls.length === 2)
  expect(timeout).toHaveBeenCalledWith(9000)
})

test('without addresses nothing is sent, and dead sinks disturb nobody', async () => {
  const unhandled = vi.fn()
  window.addEventListener('unhandledrejection', unhandled)
  analytics.start({ address: undefined, ...setUp })
  errorReports.start({ address: null, release: '0.2.1', deviceId: 'device', catchAll: true })
  analytics.sendEvent('a', 'b', 'c')
  errorReports.captureMessage('ERROR: a', { tags: {} })
  // A request made while this module loads would still be counted by the check below.
  await import('./error_client.ts')
  expect(fetch).not.toHaveBeenCalled()

  // From here on each request fails as it does without a network. Two are expected, one from each
  // module.
  fetch.mockRejectedValue(new TypeError('Failed to fetch'))
  analytics.start({ address: 'https://sink.example/analytics', ...setUp })
  errorReports.start({ address: 'https://sink.example/errors', release: '0.2.1', deviceId: 'device', catchAll: true })
  analytics.sendEvent('a', 'b', 'c')
  errorReports.captureMessage('ERROR: a', { tags: {} })
  await vi.waitUntil(() => fetch.mock.calls.length === 2)
  // The browser announces an unhandled rejection only after the failed promise has been left
  // without a handler, so the listener stays a little longer.
  await pause(50)
  window.removeEventListener('unhandledrejection', unhandled)
  expect(unhandled).not.toHaveBeenCalled()
})

/** The report itself is the last of the lines that the service's client sends. */
const reportIn = ({ body }: { body: string }) => JSON.parse(body.trim().split('\n').at(-1)!)

test('error reports name the user of their time, and nothing that the app did before', async () => {
  errorReports.start({ address: 'https://sink.example/errors', release: '0.2.1', deviceId: 'device', catchAll: false })
  errorReports.captureMessage('INFO: first', { tags: { type: 'info', subsystem: 'auth' }, extra: { platform: 'x' } })
  // Set between two reports that are sent without a wait: the first must still name the device
  // alone, the second Ann.
  errorReports.setUser({ nickname: 'Ann', accountid: '42', papi: 'https://api.example' })
  errorReports.captureMessage('ERROR: second', { tags: { type: 'error' } })
  await vi.waitUntil(() => fetch.mock.calls.length === 2)

  expect(sent().map(({ address }) => address)).toEqual(['https://sink.example/errors', 'https://sink.example/errors'])
  const [first, second] = sent().map(reportIn)
  expect(first).toMatchObject({
    message: 'INFO: first',
    tags: { type: 'info', subsystem: 'auth' },
    extra: { extra: { platform: 'x' } },
    user: { id: 'device' },
    release: '0.2.1',
  })
  expect(second).toMatchObject({ message: 'ERROR: second', user: { nickname: 'Ann', accountid: '42' } })
  // `toMatchObject` ignores fields that it isn't given, so the absence of these two needs a check
  // of its own.
  expect([first.breadcrumbs, first.request]).toEqual([undefined, undefined])
})

test('a service’s own address is taken apart by its client', async () => {
  errorReports.start({ address: 'https://key@sink.example/7', release: '1', deviceId: 'device', catchAll: false })
  errorReports.captureMessage('ERROR: a', { tags: {} })
  await vi.waitUntil(() => fetch.mock.calls.length)
  // The part before the @ becomes `sentry_key` and the path 7 the project in `/api/7/envelope/`.
  // An address without a key, as in the test above, is used unchanged.
  expect(sent()[0]!.address).toMatch(/^https:\/\/sink\.example\/api\/7\/envelope\/\?.*sentry_key=key/)
})

test('errors that nobody has caught are reported when that is asked for', async () => {
  // Spied on before `start`, so that the listener it adds is among the recorded calls. The spy
  // still registers it.
  const listen = vi.spyOn(window, 'addEventListener')
  errorReports.start({ address: 'https://sink.example/errors', release: '1', deviceId: 'device', catchAll: true })
  // Called directly: the test runner listens for uncaught errors as well.
  const report = listen.mock.calls.find(([event]) => event === 'error')![1] as (event: ErrorEvent) => void
  report(new ErrorEvent('error', { error: new TypeError('one') }))
  await vi.waitUntil(() => fetch.mock.calls.length)
  expect(reportIn(sent()[0]!).exception.values[0]).toMatchObject({ type: 'TypeError', value: 'one' })
})
