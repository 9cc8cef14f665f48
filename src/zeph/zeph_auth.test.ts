/*
 * Plays through signing in and out with a simulated network and a stubbed login window. Before
 * each test the storage is emptied and the app started, so nobody is signed in. The tests then
 * press a button on the login page and wait for the layout that the controller is told to show.
 * Starting the app a second time within a test keeps the storage, which shows what outlives a
 * restart. Delays and faults are sent to the network ahead of the call they concern.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { stubLoginWindow } from '../../test/support/login_window.ts'
import { createNavalApp } from '../../test/support/naval_app.ts'
import type { AppController } from '../appController.ts'
import { AppConfig } from '../config.ts'
import type { Controller } from '../core/app.ts'
import { getRealmName } from '../core/realms.ts'

let app: ReturnType<typeof createNavalApp>
let controller: AppController & Controller
let login: ReturnType<typeof stubLoginWindow>

/**
 * Starts the app anew on the same network and storage. The new parts are copied into the existing
 * object, and controller has to be set again, or the tests would look at the one from before.
 */
async function startApp(): Promise<void> {
  Object.assign(app, app.start())
  controller = app.controller
  await new Promise<void>((done) => app.applet.appCheckVersionAndStartForData(done))
  await new Promise<void>((done) => controller.authHandler.UserAuth(controller, done))
}

// The storage must be empty and the login window stubbed before the app starts.
beforeEach(async () => {
  localStorage.clear()
  app = createNavalApp()
  login = stubLoginWindow()
  await startApp()
})

async function logIn(button: string): Promise<void> {
  controller.authHandler.DoLogin()
  await login.press(button)
}

/**
 * Reads the layout names from the recorded calls of transition, where they are the second
 * argument.
 */
const layoutsShown = () => vi.mocked(controller.transition).mock.calls.map(([, layoutName]) => layoutName)
const leadsTo = (layoutName: string) => vi.waitFor(() => expect(layoutsShown()).toContain(layoutName))

test.each(['Sign in as SaltyBiscuit', 'Sign in with another token first'])(
  '"%s" opens the app and the shop, until the player signs out',
  async (button) => {
    await logIn(button)
    await leadsTo('app')
    expect(controller).toMatchObject({ account_id: '61000001', nickname: 'SaltyBiscuit' })
    await vi.waitFor(() => expect(controller.jvniToken).toMatch(/^\w{40}$/))
    expect(controller.userStatedCountry).toBe('US')
    const { access_token } = controller

    // The restart must find the same token and account in the storage, without a visit to the
    // login page.
    await startApp()
    expect([controller.access_token, controller.context['loggedInId']]).toEqual([access_token, '61000001'])
    await vi.waitFor(() => expect(controller.jvniToken).toBeTruthy())

    // Payment details are set by hand so that signing out has something to remove.
    Object.assign(controller, { igp_2fa_phone: '+1 555 0100', igp_methods: { paypal: {} } })
    controller.authHandler.DoLogout()
    await leadsTo('loginScreen')
    const { jvniToken, userStatedCountry, igp_2fa_phone, igp_methods } = controller
    expect([jvniToken, userStatedCountry, igp_2fa_phone, igp_methods]).toEqual(Array(4).fill(undefined))
    expect(Object.keys(localStorage).filter((name) => name.startsWith('ZEPH_auth_'))).toEqual([])
  },
)

// The payment token takes two calls, and either may fail: by status, or by an answer that lacks
// what is needed.
test.each([
  ['auth/paymenttoken', { status: 500 }],
  ['auth/paymenttoken', { json: { status: 'ok' } }],
  ['payment/token', { status: 404 }],
])('without an answer from %s the player is signed in all the same', async (call, failure) => {
  await app.network.control.send({ fault: { call, ...failure } })
  await logIn('Sign in as SaltyBiscuit')
  await leadsTo('app')
  // Null marks a failed attempt; after signing out the value is undefined instead.
  await vi.waitFor(() => expect(controller.jvniToken).toBeNull())
  expect(controller.access_token).toBeTruthy()
})

test('the phone stores no payment token, and the country that comes with it replaces none that was confirmed', async () => {
  // The delay leaves time to set another country before the answer with US arrives.
  await app.network.control.send({ fault: { call: 'auth/paymenttoken', delay: 150 } })
  await logIn('Sign in as SaltyBiscuit')
  await leadsTo('app')
  controller.userStatedCountry = 'DE'
  await vi.waitFor(() => expect(controller.jvniToken).toBeTruthy())
  expect(controller.userStatedCountry).toBe('DE')
  const isForToken = ([url]: unknown[]) => String(url).endsWith(controller.paymentTokenLocation ?? '')
  expect(vi.mocked(fetch).mock.calls.find(isForToken)?.[1]?.cache).toBe('no-store')
})

test('a payment token that comes after the player has gone is not the next one’s', async () => {
  // Here the second call is the slow one, so the country is already known while the token is still
  // on its way.
  await app.network.control.send({ fault: { call: 'payment/token', delay: 150 } })
  await logIn('Sign in as SaltyBiscuit')
  await vi.waitFor(() => expect(controller.userStatedCountry).toBe('US'))
  controller.authHandler.UseAsGuest()
  // Waits 300 ms, longer than the delay of 150, so that the late answer has come and could have
  // done its harm.
  await new Promise((done) => setTimeout(done, 300))
  expect([controller.jvniToken, controller.userStatedCountry]).toEqual([undefined, undefined])
})

// The second call leaves the count of opened windows at 1, and the third raises it to 2.
test('a second tap closes the login page, a third one opens it again', () => {
  controller.authHandler.DoLogin()
  controller.authHandler.DoLogin()
  expect(login.open).toHaveBeenCalledTimes(1)
  controller.authHandler.DoLogin()
  expect(login.open).toHaveBeenCalledTimes(2)
  expect(login.open.mock.lastCall?.[0]).toBe(
    '/services/us/vrk/auth/login/?application_id=fedcba9876543210fedcba9876543210&display=popup',
  )
})

test.each([
  ['is silent', { status: 503 }],
  ['names one that nobody knows', { json: { status: 'ok', realm: 'mars' } }],
])('while the region service %s, a player is found again where he has signed in', async (_what, fault) => {
  // Empties the storage again, so that this start has no region to fall back on from the one
  // before.
  localStorage.clear()
  await app.network.control.send({ fault: { call: 'realm', ...fault } })
  await startApp()
  await app.network.control.send({ reset: true })
  // From now on the service would name eu. The player signs in at us, and that must hold against
  // the service's answer.
  await app.network.control.send({ fault: { call: 'realm', json: { status: 'ok', realm: 'eu' } } })
  await logIn('Sign in as SaltyBiscuit')
  await leadsTo('app')
  expect(getRealmName()).toBe('us')

  // Clears the record, so that the check below sees the requests of the restart alone: none to the
  // region service and none to eu.
  app.network.requests.length = 0
  await startApp()
  expect(controller.context['loggedInId']).toBe('61000001')
  expect(app.network.requests.map(({ path }) => path).filter((path) => /^(realm|eu)/.test(path))).toEqual([])
})

test('on a test server the phone first gets to know the certificate', async () => {
  AppConfig['seed_https_cert'] = true
  await startApp()
  // The first request to the login page fails once, and the window must open even so.
  await app.network.control.send({ fault: { call: 'login', status: 503, times: 1 } })
  controller.authHandler.DoLogin()
  // Elsewhere the window opens within the call itself; here it has to wait for that request.
  expect(login.open).not.toHaveBeenCalled()
  await vi.waitFor(() => expect(login.open).toHaveBeenCalled())
  expect(login.open.mock.lastCall?.[2]).not.toMatch('clear')
})
