/*
 * Starts the whole app on a bare page against the test services, and checks what one start leaves
 * to the next. `start` turns `realApp` into a promise that settles once the app is built. Listener
 * counts taken before and after a further start are compared, so a leaked subscription shows as a
 * higher number. The page, the configuration and the storage are shared, so the hooks reset them
 * around each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../test/support/config.ts'
import { pause } from '../test/support/pause.ts'
import { connectServices } from '../test/support/services.ts'
import { sendTap } from '../test/support/touch_events.ts'
import type { AppController } from './appController.ts'
import { AppConfig } from './config.ts'
import { app } from './core/app.ts'
import { join, part } from './core/groups.ts'
import { realApp } from './start.ts'

let network: ReturnType<typeof connectServices>

beforeEach(() => {
  localStorage.clear()
  network = connectServices()
  vi.spyOn(console, 'log').mockImplementation(() => {})
  Object.assign(AppConfig, {
    useRemoteLogging: false,
    papiHost: '/services/xbox',
    papiApplication: '0123456789abcdef0123456789abcdef',
    metaJsonUri: '/services/version.json',
  })
  app.container = document.createElement('div')
  app.container.id = 'outercontainer'
  document.body.replaceChildren(app.container)
})

/** Nobody waits for the last requests of a start. */
async function quietNetwork(): Promise<void> {
  const sent = network.requests.length
  await pause(50)
  // Calls itself until 50 ms have passed without a new request.
  if (network.requests.length > sent) await quietNetwork()
}

afterEach(async () => {
  // Comes before the clean-up, so that late requests still find the mocks and the test's
  // configuration.
  await quietNetwork()
  ;(app.controller as AppController).dispose()
  vi.restoreAllMocks()
  localStorage.clear()
  restoreConfig()
})

const start = () =>
  new Promise<AppController>((started) =>
    realApp((controller) => {
      controller.buildApp()
      started(controller)
    }),
  )

/** How many listen to the channels that the start-up uses. */
const listeners = () =>
  ['papi', 'realm', 'global'].map((name) => {
    // Joined just to get hold of the group, with this function as the member; it parts again so
    // that counting changes nothing.
    const group = join(name, listeners)
    const count = [...(group.listeners?.values() ?? [])].flat().length
    part(name, listeners)
    return count
  })

test('a second start on the same page leaves nothing of the first', async () => {
  const first = await start()
  const root = first.app
  const listening = listeners()
  const touched = vi.spyOn(first.touchController!, 'handleEvent')
  sendTap(document.body)
  expect(touched).toHaveBeenCalled()
  // Cleared, so that the check after the second start sees later taps alone.
  touched.mockClear()

  const second = await start()
  expect(app.controller).toBe(second)
  expect(listeners()).toEqual(listening)
  expect([root?.destroyed, first.elementMap]).toEqual([true, {}])
  const page = app.container.innerHTML
  // An answer that has come late.
  first.ShowError()
  expect(app.container.innerHTML).toBe(page)
  sendTap(document.body)
  expect(touched).not.toHaveBeenCalled()
  expect(document.querySelectorAll('#controlmask')).toHaveLength(1)
  expect(document.querySelector('#outercontainer > .loading')).toBeNull()
})

test('of two starts at once the later one shows', async () => {
  // The array is evaluated in order: the start is finished before the listeners are counted, and
  // `[1]` takes the count.
  const listening = [await start(), listeners()][1]
  const early = vi.fn<(controller: AppController) => void>()
  // Not awaited. When its data is there, `startApplet` finds another controller in
  // `app.controller` and disposes its own without calling back.
  realApp(early)
  const late = await start()
  expect(early).not.toHaveBeenCalled()
  expect(late.app?.container?.layoutName).toBe('EulaScreen')
  expect(listeners()).toEqual(listening)
})
