/*
 * Checks which timings and events page changes and stopwatches send, by recording the calls to the
 * analytics functions. The clock stands still unless a test sets it, so durations are exact. The
 * switch for remote logging and the app's controller are shared by the whole program, so they are
 * replaced before each test and put back after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { AppConfig } from '../config.ts'
import { sendEvent, sendTiming } from '../platform/analytics.ts'
import { app, type Controller } from './app.ts'
import type { Tile } from './tilex/index.ts'
import { begin, end, PageTransitionData } from './tilex_analytics.ts'

// With the spy option the real functions still run and their calls are recorded. No test here
// starts the analytics, so they return without a request.
vi.mock('../platform/analytics.ts', { spy: true })

const { controller } = app
const { useRemoteLogging } = AppConfig
const now = Date.UTC(2030, 0, 1)
const showing = (layoutName?: string) => ({ container: { layoutName } }) as Tile

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now })
  AppConfig.useRemoteLogging = true
  app.controller = { context: {}, elementMap: {} } as unknown as Controller
})
afterEach(() => {
  vi.useRealTimers()
  vi.clearAllMocks()
  AppConfig.useRemoteLogging = useRemoteLogging
  app.controller = controller
})

/** Goes to a layout, which takes 30 ms, and gives all that was sent. */
function transition(from: string | undefined, to: string, arrived = now - 5000): unknown[][] {
  const data = new PageTransitionData(showing(from), arrived)
  vi.setSystemTime(now + 30)
  data.SendPageTransitionAnalytics(to)
  // Timings come before events in this list, whatever the order in which they were sent.
  return [...vi.mocked(sendTiming).mock.calls, ...vi.mocked(sendEvent).mock.calls]
}

test('a transition tells the time on the old page and the time to start the new one', () => {
  // The user came 5000 ms before the start and 30 ms pass, hence 5030 for the old page and 30 for
  // the new one.
  expect(transition('home', 'shop')).toEqual([
    ['view', 'home', 5030],
    ['transition', 'shop', 30],
    ['transition', 'home', 'shop'],
  ])
})

test('the first page has no page before it, and a page shown again is no transition', () => {
  expect(transition(undefined, 'home', 0)).toEqual([
    ['transition', 'home', 30],
    ['transition', '', 'home'],
  ])
  // Without this the calls of the first transition would be counted again. The clock already
  // stands at 30 ms, so the second transition takes 0.
  vi.clearAllMocks()
  expect(transition('home', 'home', 0)).toEqual([['transition', 'home', 0]])
})

test('each tab of the service record counts as a page', () => {
  app.controller.elementMap['serviceRecordScreenDetails'] = showing('awardSelector')
  app.controller.context['ServiceRecord_tab'] = 'two'
  expect(transition('serviceRecordScreen', 'serviceRecordScreen', 0)).toContainEqual([
    'transition',
    'awardSelector',
    'ratingsContainer',
  ])
  // A tab that the table doesn't list, such as this one, counts as the first tab.
  app.controller.context['ServiceRecord_tab'] = 'three'
  expect(transition('home', 'serviceRecordScreen', 0)).toContainEqual(['transition', 'home', 'playerStatsContainer'])
})

test('a stopwatch sends its time when it has stopped', () => {
  const timing = begin('papi', 'clans/list')
  // Not ended yet, the stopwatch has no time to send.
  timing.Send()
  expect(sendTiming).not.toHaveBeenCalled()
  vi.setSystemTime(now + 120)
  end(timing)
  end()
  expect(vi.mocked(sendTiming).mock.calls).toEqual([['papi', 'clans/list', 120]])
})

test('switched off, nothing is sent', () => {
  AppConfig.useRemoteLogging = false
  expect(transition('home', 'shop')).toEqual([])
  end(begin('papi', 'clans/list'))
  expect(sendTiming).not.toHaveBeenCalled()
})
