/*
 * Runs the applet against a simulated network and checks how a start ends, which tables it leaves
 * behind and which outer layout follows. Faults are sent to the network before the step they
 * should disturb, and the requests it records show what was asked for. Where an answer stays out,
 * fake timers stand in for the waiting. The last tests need no full start or none at all: they set
 * the controller's state directly and look at the token or at the name of the layout.
 */
import { expect, test, vi } from 'vitest'
import type { Fault } from '../../services/faults.ts'
import { createNavalApp } from '../../test/support/naval_app.ts'
import type { AppController } from '../appController.ts'
import { PAPIError } from '../common/papi/method_definition.ts'
import { setRealm } from '../core/realms.ts'
import type { Applet } from './zeph.ts'

/**
 * Resolves when the start calls back, which it does after a failure too; success has to be read
 * from the controller.
 */
const startData = (applet: Applet) => new Promise<void>((done) => applet.appCheckVersionAndStartForData(done))

test('the start finds the region and loads the reference tables; another region’s take their place when they come', async () => {
  const { applet, network, controller } = createNavalApp()
  await startData(applet)
  expect(applet.nations['poland']).toEqual({
    id: 'poland',
    name_i18n: 'Poland',
    sizeOnLit: true,
    img: 'filter_pl',
    flag: 'bg/bg_flag_pol',
  })
  // A nation without a picture of its own still gets an entry, with a blank flag.
  expect(applet.nations['france']).toMatchObject({ img: undefined, flag: 'bg/bg_blank' })
  const types = Object.values(applet.getTypes())
  expect(types.slice(0, 4).map(({ id, img, name_i18n }) => [id, img, name_i18n])).toEqual([
    ['Destroyer', 'icon_destroyer01', 'Destroyer'],
    ['premiumDestroyer', 'icon_prem_destroyer', 'Destroyer'],
    ['Cruiser', 'icon_cruiser01', 'Cruiser'],
    ['premiumCruiser', 'icon_prem_cruiser', 'Cruiser'],
  ])
  expect(applet.shipModules['Suo']).toBe('Gun Fire Control System')

  // Forgets the requests of the first start, so that the two counted below belong to the new
  // region.
  network.requests.length = 0
  // The new region's encyclopedia stays silent, so its tables can't arrive and the former ones
  // must still be there at the end.
  await network.control.send({ fault: { call: 'encyclopedia/info', noAnswer: true } })
  setRealm('eu')
  await vi.waitFor(() => expect(network.requests).toHaveLength(2))
  expect(network.requests.map(({ path }) => path).sort()).toEqual([
    'eu/zeph/encyclopedia/accountlevels/',
    'eu/zeph/encyclopedia/info/',
  ])
  expect(controller.getRealmConfig()).toMatchObject({ country: 'eu', api: '/services/eu' })
  expect(applet.nations).toHaveProperty('poland')
})

test.each<[what: string, fault: Fault]>([
  ['no version file', { call: 'version', status: 404 }],
  ['a web page in its place', { call: 'version', text: '<html>' }],
  ['no encyclopedia', { call: 'encyclopedia/info', error: 'DATA_ERROR' }],
  ['no account levels', { call: 'encyclopedia/accountlevels', error: 'DATA_ERROR' }],
  ['a server that is silent', { call: 'encyclopedia/info', noAnswer: true }],
])('with %s the start ends, and the first screen says so before it asks for anything', async (_, fault) => {
  const { applet, controller, network } = createNavalApp()
  await network.control.send({ fault })
  // The real timer is kept before the fake ones replace it, because the loop below needs both.
  const { setTimeout } = window
  if (fault.noAnswer) vi.useFakeTimers()
  let isStarted = false
  startData(applet).then(() => {
    isStarted = true
  })
  // Moves the fake clock on by a second per round, then gives the real event loop a turn, so that
  // network answers and promises can get through.
  while (!isStarted) {
    if (fault.noAnswer) await vi.advanceTimersByTimeAsync(1000)
    await new Promise((done) => setTimeout(done))
  }
  expect([controller.bNetworkInitializationError, applet.getOuterLayout()?.layoutName]).toEqual([
    true,
    'networkInitFailureErrorScreen',
  ])

  // The network has to work again before the back button is pressed, since the error flag must be
  // gone after the new attempt.
  await network.control.send({ reset: true })
  vi.useRealTimers()
  controller.handleBackButton()
  await vi.waitFor(() => expect(controller.prohibitBackButton).toBe(false))
  expect(controller.bNetworkInitializationError).toBe(false)
})

// With no answer to anything, the start ends between 18.9 and 19.1 s. The 4 s for the region leave
// about 15 s for the requests that follow.
test('a start waits 4 s for its region, and as long as ever for the rest', async () => {
  const { applet, controller, network } = createNavalApp()
  await network.control.send({ fault: { call: '*', noAnswer: true } })
  vi.useFakeTimers()
  const done = vi.fn()
  applet.appCheckVersionAndStartForData(done)
  await vi.advanceTimersByTimeAsync(18_900)
  expect(done).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(200)
  expect(done).toHaveBeenCalledOnce()
  expect(controller.bNetworkInitializationError).toBe(true)
})

// Just the code for an invalid token empties it; another error must not sign the player out.
test.each([
  ['DATA_ERROR', 'token'],
  ['INVALID_ACCESS_TOKEN', ''],
])('after a page that has failed with %s the access token is "%s"', async (code, access_token) => {
  const { applet, controller } = createNavalApp()
  await startData(applet)
  Object.assign(controller, { access_token: 'token' })
  applet.papi?.handleError(new PAPIError('refused', code))
  expect(controller.access_token).toBe(access_token)
})

// The rows go down the order of precedence. The first sets two flags at once to show that a forced
// upgrade comes before a network failure.
test.each<[state: Partial<AppController>, layoutName: string]>([
  [{ bForceUpgrade: true, bNetworkInitializationError: true }, 'mustUpgradeErrorScreen'],
  [{}, 'EulaScreen'],
  [{ EulaAcceptedTimeStamp: 1 }, 'loginScreen'],
  [{ EulaAcceptedTimeStamp: 1, usingAsGuest: true }, 'guestApp'],
])('with %j the outer layout is %s', (state, layoutName) => {
  const { applet, controller } = createNavalApp()
  // The stub returns no layout, so that the name asked for is the one thing under test.
  const getSelectedLayout = vi.spyOn(controller, 'getSelectedLayout').mockReturnValue(undefined)
  Object.assign(controller, state)
  applet.getOuterLayout()
  expect(getSelectedLayout).toHaveBeenCalledExactlyOnceWith(layoutName)
})
