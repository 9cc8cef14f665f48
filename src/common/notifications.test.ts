import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../../test/support/config.ts'
import { pause } from '../../test/support/pause.ts'
import { AppConfig } from '../config.ts'
import { type App, app } from '../core/app.ts'
import type { PushListeners } from '../platform/push.ts'
import { initNotifications } from './notifications.ts'

const ShowPlayStoreError = vi.fn()
const init = vi.fn()
/**
 * Filled by the plugin's on() during initNotifications, so a test has to call that before it fires
 * an event.
 */
let listeners: PushListeners
let log: string[]

beforeEach(() => {
  log = []
  // Keeps the lines in order as text, which lets a test compare the whole log and notice a surplus
  // line too.
  vi.spyOn(console, 'log').mockImplementation((line) => log.push(String(line)))
  Object.assign(AppConfig, {
    defaultProviderId: 'pc',
    playStoreInstalledStorageName: 'store',
    providerDetails: {
      pc: { realms: { default: { login: '/login', appId: 'id', pushNotificationAndroidId: '123' } } },
    },
  })
  app.controller = { access_token: 'secret', language: 'en', ShowPlayStoreError } as unknown as App['controller']
  vi.stubGlobal('device', { platform: 'Android' })
  listeners = {} as PushListeners
  // The type never lets one function take the listeners of all events, whose parameters differ.
  const on = (event: keyof PushListeners, listener: never) => {
    listeners[event] = listener
  }
  vi.stubGlobal('PushNotification', { init: init.mockReturnValue({ on }) })
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  localStorage.clear()
  restoreConfig()
})

// Only an answer with status "ok" logs success. The second row is a 200 with another status and
// logs nothing further; the third logs the status text of the failed response.
test.each([
  ['{"status":"ok"}', 200, ['device subscribed']],
  ['{"status":"error"}', 200, []],
  ['', 500, ['device subscription error: Broken']],
])('a registered device is subscribed for the player; the answer %s', async (answer, status, lines) => {
  const headers = { 'content-type': 'application/json' }
  const fetch = vi
    .spyOn(window, 'fetch')
    .mockResolvedValue(new Response(answer, { status, statusText: 'Broken', headers }))
  initNotifications()
  expect(init).toHaveBeenCalledWith({
    android: { senderID: '123' },
    ios: { alert: 'true', badge: true, sound: 'false' },
  })
  listeners.registration({ registrationId: 'device' })
  // The answer is handled asynchronously, so its log line is there only after a pause.
  await pause(10)
  // Building a Request from fetch's own arguments gives the method, full address and body in one
  // form, however they were passed.
  const sent = new Request(...fetch.mock.calls[0]!)
  expect([sent.method, new URL(sent.url).pathname]).toEqual(['POST', '/login/jvn/notifications/subscribe/'])
  expect(Object.fromEntries(new URLSearchParams(await sent.text()))).toEqual({
    application_id: 'id',
    mobile_app: 'zeph_a',
    platform: 'android',
    device_token: 'device',
    access_token: 'secret',
    language: 'en',
  })
  expect(log).toEqual(['GCM notification successful, registrationId = device', ...lines])
  expect(localStorage.getItem('store')).toBe('true')
})

test('a phone without the store’s messaging is told so', () => {
  initNotifications()
  // The notification stores "true" first, so the "false" at the end can only come from the error
  // with the missing service.
  listeners.notification({ message: 'Hello' })
  expect(localStorage.getItem('store')).toBe('true')
  listeners.error({ message: 'OTHER' })
  expect(ShowPlayStoreError).not.toHaveBeenCalled()
  listeners.error({ message: 'MISSING_INSTANCEID_SERVICE' })
  expect(ShowPlayStoreError).toHaveBeenCalledOnce()
  expect(localStorage.getItem('store')).toBe('false')
})

test('a browser without notifications goes on', () => {
  vi.stubGlobal('PushNotification', undefined)
  expect(initNotifications).not.toThrow()
})
