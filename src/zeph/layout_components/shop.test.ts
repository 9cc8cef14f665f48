/*
 * Signs a stubbed player in, takes the last top button of the drawer menu as a press would, and
 * checks which page the shop opens on. A fault, where a row has one, is sent after the version
 * check and before the login, so the start goes undisturbed while the questions about country and
 * phone number meet a slow, failing or silent service. The button's resolver gives a layout and a
 * context, and the real transition then draws them. A second test runs the currency bar's resolver
 * alone, without a page.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Fault } from '../../../services/faults.ts'
import { stubLoginWindow } from '../../../test/support/login_window.ts'
import { createNavalApp, runResolver, startNavalApp } from '../../../test/support/naval_app.ts'
import { column } from '../../../test/support/testApp.ts'
import { app, type Controller } from '../../core/app.ts'
import { readRecord } from '../../core/data.ts'
import type { LayoutElement } from '../../core/tilex/layout_types.ts'
import { layoutdefs } from './drawer_menu_hamburger.ts'
import { currencyBar } from './shop.ts'

// Each row of the tables is a test of its own, so globals stubbed for one player must not reach
// the next.
afterEach(() => vi.unstubAllGlobals())

/** A player who has just signed in, with a plain page before the real shop. */
async function signIn(nickname: string, fault?: Fault) {
  const { network, controller, applet } = createNavalApp()
  await new Promise<void>((done) => applet.appCheckVersionAndStartForData(done))
  if (fault) await network.control.send({ fault })
  // The stub has to stand before DoLogin runs, and the sign-in is finished by the press on it.
  const login = stubLoginWindow()
  controller.authHandler.DoLogin()
  await login.press(`Sign in as ${nickname}`)

  // The app comes with a mocked transition; the original is put back, or the shop would never be
  // drawn.
  vi.mocked(controller.transition).mockRestore()
  controller.EulaAcceptedTimeStamp = Date.now()
  const frame = column('*', { id: 'maincontent', content: 'home' })
  Object.assign(controller.layouts, { splashScreen: column('*'), app: frame, home: column(1) })
  document.body.innerHTML = '<div id="outercontainer"></div>'
  app.container = document.getElementById('outercontainer')!
  controller.buildApp()
  return { controller, control: network.control }
}

/** What the player sees first, by an element that no other page has. */
const pages = { 'the prices': '.shopitem', 'the countries': '.countryrow', 'the phone number': '#phonenum' }

const country = 'auth/paymenttoken'
const token = 'payment/token'
const smsState = 'purchase/userinfo'
/** Answered when the test resets the services. */
const slow = { delay: 60_000 }

const [phone, tablet] = ['default', 'tablet_noNav'] as const

test.each<
  [nickname: string, has: string, screen: typeof phone | typeof tablet, page: keyof typeof pages, fault?: Fault]
>([
  ['SaltyBiscuit', 'a country', phone, 'the prices'],
  ['SaltyBiscuit', 'a country', tablet, 'the prices', { call: country, ...slow }],
  ['SaltyBiscuit', 'a country', phone, 'the prices', { call: country, status: 503 }],
  ['SaltyBiscuit', 'a country', tablet, 'the prices', { call: token, noAnswer: true }],
  ['DryDock', 'no country', phone, 'the countries'],
  ['DryDock', 'no country', tablet, 'the countries'],
  ['DryDock', 'no country', phone, 'the countries', { call: country, ...slow }],
  ['DryDock', 'no country', tablet, 'the countries', { call: token, noAnswer: true }],
  ['LowTide', 'no phone number', phone, 'the phone number'],
  ['LowTide', 'no phone number', tablet, 'the phone number'],
  // It is asked for when he pays.
  ['LowTide', 'no phone number', phone, 'the prices', { call: country, ...slow }],
  ['LowTide', 'no phone number', tablet, 'the prices', { call: smsState, noAnswer: true }],
])('%s, who has %s, opens the shop from the menu (%s) and sees %s, with the services %j', async (...row) => {
  const [nickname, , screen, page, fault] = row
  const { controller, control } = await signIn(nickname, fault)
  const player: Controller = controller
  const isAllKnown = () => player.igp_2fa_required !== undefined || player.userStatedCountry === ''
  // With a fault this wait is left out, because the answer may be held back or never come.
  if (!fault) await vi.waitFor(() => expect(isAllKnown()).toBe(true))

  const button: LayoutElement = layoutdefs.drawerMenu_TopButtons[screen].elements.at(-1)!
  // The slow services hold their answers for 60 seconds, so a menu that waited for them would lose
  // this race after one second. A rejection after the race is won does no harm, since the race
  // already handles it.
  const tooLate = new Promise<never>((_, reject) => setTimeout(reject, 1000, 'The menu waits'))
  const way = await Promise.race([runResolver(readRecord(button.dataResolver)), tooLate])
  controller.transition('maincontent', String(way['targetLayout']), readRecord(way['targetContext']), true)
  if (fault?.delay) await control.send({ reset: true })
  // The joined selector finds the first element of any of the three pages, which must then be the
  // expected one. Before a page is drawn the result is undefined, and the wait goes on.
  const isShown = () => document.querySelector(Object.values(pages).join())?.matches(pages[page])
  await vi.waitFor(() => expect(isShown()).toBe(true))
})

// 47 hours are 1.96 days, rounded down to 1, and 49 hours are 2.04, rounded down to 2. The hour on
// either side of 48 leaves room for the time the test takes.
test.each([
  [47, '::measurement_day'],
  [49, '::measurement_days'],
])('%d hours of premium time are counted in "%s"', async (hours, text) => {
  const { answerWith } = await startNavalApp()
  await answerWith('account/info', { 1: { private: { premium_expires_at: Date.now() / 1000 + hours * 3600 } } })
  const data = await runResolver(currencyBar.dataResolver, { loggedInId: 1 })
  expect(data).toMatchObject({ components: { premLabel: { text } } })
})
