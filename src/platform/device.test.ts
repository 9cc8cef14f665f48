/*
 * Checks what the app learns of its device, from no phone at all to one that has told everything.
 * The phone's plug-ins are globals, stubbed by each test and removed afterwards. The answers are
 * read anew on every call, so one test can change the globals and ask again.
 */
import { afterEach, expect, test, vi } from 'vitest'
import {
  appVersion,
  buildCode,
  type DeviceMemory,
  deviceFacts,
  deviceMemory,
  deviceRecord,
  preferredLanguage,
} from './device.ts'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const outside = { uuid: 'deviceid_dev_ripple', platform: 'iOS', version: '8' }

// Where the phone is silent, the platform comes from the bridge and the id from the substitute.
// The substitute's version 8 belongs to iOS, so Android gets an empty one.
test.each([
  ['a browser', undefined, undefined, outside],
  [
    'an Android phone that has not told yet',
    {},
    { platformId: 'android' },
    { ...outside, platform: 'Android', version: '' },
  ],
  ['an iPhone that has not told yet', { platform: null }, { platformId: 'ios' }, outside],
  [
    'a phone',
    { uuid: 'a', platform: 'Android', version: '13' },
    undefined,
    { uuid: 'a', platform: 'Android', version: '13' },
  ],
])('knows %s', (_, device, cordova, expected) => {
  vi.stubGlobal('device', device)
  vi.stubGlobal('cordova', cordova)
  expect(deviceRecord()).toEqual(expected)
})

test('tells version, memory and language of a phone, and calls back outside one too', () => {
  const memory = vi.fn<(memory: DeviceMemory) => void>()
  const language = vi.fn<(name?: string) => void>()
  const ask = () => {
    deviceMemory(memory)
    preferredLanguage(language)
    return [appVersion(), buildCode()]
  }
  expect(ask()).toEqual([undefined, undefined])

  vi.stubGlobal('AppVersion', { version: '1.2', build: 34 })
  vi.stubGlobal('chrome', {
    system: { memory: { getInfo: (tell: (info: object) => void) => tell({ capacity: 10, availableCapacity: 3 }) } },
  })
  const globalization = {
    getPreferredLanguage: (tell: (name: object) => void) => tell({ value: 'de-DE' }),
  }
  vi.stubGlobal('navigator', { globalization })
  expect(ask()).toEqual(['1.2', '34'])
  // Now the plug-in reports a failure, which must reach the caller as a missing name.
  globalization.getPreferredLanguage = (_, fail?: () => void) => fail?.()
  ask()

  // The third round repeats the second record, so two are enough. Used memory is the difference,
  // 10 - 3 = 7.
  expect(memory.mock.calls.flat().slice(0, 2)).toEqual([
    { usedMemory: 0, freeMemory: 0, totalMemory: 0 },
    { usedMemory: 7, freeMemory: 3, totalMemory: 10 },
  ])
  expect(language.mock.calls).toEqual([[undefined], ['de-DE'], [undefined]])
})

test("the start waits for a phone's facts, but not for ever, and not outside a phone", async () => {
  await deviceFacts()
  vi.stubGlobal('cordova', {})
  // A version of null keeps the wait going; with one present it would end at once.
  vi.stubGlobal('AppVersion', { version: null, build: null })
  expect([appVersion(), buildCode()]).toEqual([undefined, undefined])
  vi.useFakeTimers()
  const told = vi.fn()
  const waiting = [deviceFacts().then(told)]
  // One second is well below the limit of 5000 ms, so the promise must still be open.
  await vi.advanceTimersByTimeAsync(1000)
  expect(told).not.toHaveBeenCalled()
  document.dispatchEvent(new Event('deviceready'))
  await waiting[0]

  waiting.push(deviceFacts())
  // No further event is sent here: after 5000 ms the time limit ends the wait at the latest.
  vi.advanceTimersByTime(5000)
  await waiting[1]
})
