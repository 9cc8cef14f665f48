/*
 * Draws single login tiles in a test app and checks where their buttons stand, what a tap on them
 * starts and where the way back leads. The helper for opening a tile replaces the login operations
 * with mocks, so a tap ends in a recorded call and no real login begins. Sizes are read from
 * inline styles, while wrapping and centring are measured on the laid-out page. Configuration, the
 * device flag and local storage are shared between the tests, so what a test sets there has to be
 * removed after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { column, createTestApp, LAST_TOUCH } from '../../../test/support/testApp.ts'
import { tap } from '../../../test/support/touch.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { AppController } from '../../appController.ts'
import { AppConfig } from '../../config.ts'
import { app } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import type { PAPI } from '../PAPI.ts'

/** One tile that fills the page. */
function open(name: string, data: DataRecord = {}, width = 360): AppController {
  // One name picks both the renderer and the touch handler. The test's data is spread last, so it
  // can override the default.
  const tile = { renderer: name, touchHandler: name, id: 'tile', data: { doNotAnimate: true, ...data } }
  // The login screen holds the same tile as the start page, so a way back to it shows the button
  // again. The other two layouts are recognised by their text alone.
  const controller = createTestApp({
    layouts: {
      app: column('*', tile),
      loginScreen: column('*', tile),
      languageSelectionScreen: column('*', { renderer: 'Text', data: { text: 'Languages' } }),
      guestApp: column('*', { renderer: 'Text', data: { text: 'Guest' } }),
    },
    width,
  })
  // The mocks must be in place before the first tap, since the handlers look up authHandler when
  // they act.
  Object.assign(controller.authHandler, { DoLogin: vi.fn(), UseAsGuest: vi.fn(), DoLogout: vi.fn() })
  controller.language = 'en'
  return controller
}

const callsOf = (operation: unknown) => vi.mocked(operation as () => void).mock.calls.length

/**
 * The assertion only satisfies the type checker: for a missing element the result is still null at
 * run time.
 */
const find = (selector: string) => document.querySelector<HTMLElement>(selector)!

/** Left edge and width within the tile, px. */
function placeOf(selector: string): [left: number, width: number] {
  // Reads the inline style that the renderer wrote, not the computed one. A missing value becomes
  // NaN and fails the comparison.
  const { marginLeft, width } = find(selector).style
  return [Number.parseFloat(marginLeft), Number.parseFloat(width)]
}

beforeEach(() => {
  AppConfig['defaultEnglishLocalizationStrings'] = true
})

afterEach(() => {
  // A debug account left behind, together with the ripple flag, would turn a later guest tap into
  // a developer login.
  for (const key of ['defaultEnglishLocalizationStrings', 'debugAccount', 'providerDetails']) delete AppConfig[key]
  app.ripple = false
  localStorage.clear()
})

// At 400 px the column is half the tile, 200: the guest button gets 0.8 of it, 160, and starts at
// 20 less its 7 px frame, 13. At 600 px the share falls to 0.45, so the column is 270. At 1000 px
// it is 450, whose half exceeds 200, so the language button stops at 200 and is centred at (450 -
// 200) / 2 = 125. The bigDisplay flag gives a narrow tile the 0.45 share too: 180.
test.each([
  [400, {}, [13, 160], [50, 100]],
  [600, {}, [20, 216], [67, 135]],
  [1000, {}, [83, 270], [125, 200]],
  [400, { bigDisplay: true }, [11, 144], [45, 90]],
])('on a tile of %s px with %j the buttons keep their shares', (width, data, guest, language) => {
  open('LoginGuestButton', { fontEm: 0.5, ...data }, width)
  expect(placeOf('#guestlogin')).toEqual(guest)
  open('LoginLanguageButton', data, width)
  expect(placeOf('#changeLanguage')).toEqual(language)
})

test('the guest button grows with its label, to both sides', () => {
  open('LoginGuestButton', { fontEm: 1.2 }, 600)
  const [left, width] = placeOf('#guestlogin')
  expect(width).toBeGreaterThan(216)
  // Half of the growth goes to the left: a label of 256 px, 40 more than the 216 of the column's
  // share, would move the edge from 20 to 0.
  expect(left).toBe(20 - (width - 216) / 2)
  const { height } = find('#guestlogin > p').getBoundingClientRect()
  // Less than two font sizes high means that the label still stands on one line.
  expect(height).toBeLessThan(2 * Number.parseFloat(getComputedStyle(find('#guestlogin')).fontSize))
})

test('a provider opens its login page and ends guest use; a second drawing adds nothing', async () => {
  const controller = open('ProviderLoginButton', { providerId: 'psn', img: 'psnlogo', text: 'Sign in' })
  // Set to true first, so that the false after the tap can only come from signing in.
  controller.usingAsGuest = true
  controller.DoReRender()
  expect(document.querySelectorAll('#loginbutton_psn')).toHaveLength(1)
  await tap(find('#loginbutton_psn'))
  expect(controller.usingAsGuest).toBe(false)
  expect(controller.authHandler.DoLogin).toHaveBeenCalledExactlyOnceWith('psn')
})

test('on the login screen the second half of a double tap does nothing, nor does it open the login page anew', () => {
  for (const name of ['ProviderLoginButton', 'LoginGuestButton', 'LoginLanguageButton', 'Logout']) {
    const { authHandler, elementMap } = open(name)
    // Each name gets a fresh app, and its tile receives just one tap, which must reach none of the
    // three operations.
    sendTap(elementMap['tile']!.element!, { x: LAST_TOUCH })
    expect([authHandler.DoLogin, authHandler.UseAsGuest, authHandler.DoLogout].map(callsOf)).toEqual([0, 0, 0])
    expect(document.body.textContent).not.toContain('Languages')
  }
  const { authHandler, elementMap } = open('ProviderLoginButton')
  // Two taps close together count as one choice. The check follows without an await, so it also
  // shows that a login has started by the time the taps return, which gives the zeros above their
  // meaning.
  for (const x of [0, 5]) sendTap(elementMap['tile']!.element!, { x })
  expect(authHandler.DoLogin).toHaveBeenCalledOnce()
})

test('the way back from the languages leads to the login screen', async () => {
  const controller = open('LoginLanguageButton')
  // With the history emptied, the way back can only come from the entry that opening the choices
  // creates.
  controller.clearNavHistory()
  await tap(find('#changeLanguage'))
  expect(document.body.textContent).toContain('Languages')
  controller.popNavHistory()
  expect(find('#changeLanguage')).not.toBeNull()
})

test('a realm button shows the name or the emblem of the current realm', () => {
  AppConfig['providerDetails'] = {
    '': { realms: { default: { label: '::Anywhere' }, eu: { label: '::Europe', icon: 'icons/region_eu' } } },
  }
  // The realm has to be stored before the tile is drawn, because the renderer reads its name while
  // drawing.
  localStorage.setItem('realmName', 'eu')
  open('LoginLanguageButton', { isRealm: true, textOnly: true, buttonId: 'loginLanguage' })
  expect(find('#loginLanguage').textContent).toBe('Europe')
  // In words the button takes the whole column from its left edge: half of 360 is 180.
  expect(placeOf('#loginLanguage')).toEqual([0, 180])
  open('LoginLanguageButton', { isRealm: true })
  expect(find('#changeLanguage img').getAttribute('src')).toContain('icons/region_eu_lit1.png')
})

/**
 * Calls back at once, inside the call to info, so the login is settled before info returns.
 */
const answerInfo = (error: Error | null) =>
  vi.fn((_id: unknown, _options: unknown, callback: (error: Error | null) => void) => callback(error))

// The last column is the outcome: 'guest' alone for plain guest use, otherwise the layout gone to,
// the token, and the account id with the id in the context. The first row has an account too,
// which shows that a device ignores it. A refused account leaves a null token and no id, so its
// row ends there.
test.each<[string, boolean, DataRecord | undefined, Error | null, unknown[]]>([
  ['on a device', false, { access_token: 't', account_id: '7' }, null, ['guest']],
  ['outside without an account', true, undefined, null, ['guest']],
  ['outside with an account', true, { access_token: 't', account_id: '7' }, null, ['app', 't', '7', '7']],
  ['outside with a refused account', true, { access_token: 't', account_id: '7' }, new Error('No'), ['guestApp', null]],
])('a guest %s', async (_name, ripple, debugAccount, error, expected) => {
  const controller = open('LoginGuestButton')
  app.ripple = ripple
  AppConfig['debugAccount'] = debugAccount
  vi.spyOn(controller, 'getPapi').mockReturnValue({ account: { info: answerInfo(error) } } as unknown as PAPI)
  // Only the requested layout matters here, so the transition is recorded without being carried
  // out.
  const transition = vi.spyOn(controller, 'transition').mockImplementation(() => {})
  await tap(find('#guestlogin'))
  const { access_token, account_id, context, authHandler } = controller
  // A call to UseAsGuest decides the outcome. Without one, the ids are added only if an account id
  // is still set.
  const outcome = vi.mocked(authHandler.UseAsGuest).mock.calls.length
    ? ['guest']
    : [transition.mock.calls[0]?.[1], access_token, ...(account_id ? [account_id, context['loggedInId']] : [])]
  expect(outcome).toEqual(expected)
})

test('the whole login screen in one tile stands in its middle and knows its three buttons', async () => {
  const controller = open('Login', { logo: 'logo.png', background: 'sea.png' })
  const tile = controller.elementMap['tile']!.element!
  const top = find('img').parentElement!.offsetTop
  const notice = tile.lastElementChild as HTMLElement
  expect(notice.textContent).toMatch(/copyright\n.+/)
  // The notice stands at the bottom, but its height counts as if it followed the buttons.
  const below = tile.offsetHeight - find('#guestlogin').getBoundingClientRect().bottom - notice.offsetHeight - 21
  // One pixel of difference is allowed between the space above and the space below.
  expect(Math.abs(below - top)).toBeLessThanOrEqual(1)

  // The notice is tapped first, so the single guest call counted next shows that this tap didn't
  // enter as a guest.
  await tap(notice)
  await tap(find('#guestlogin'))
  expect(controller.authHandler.UseAsGuest).toHaveBeenCalledTimes(1)
  await tap(find('#loginbutton_xbox'))
  expect(controller.authHandler.DoLogin).toHaveBeenCalledExactlyOnceWith('xbox')
  await tap(find('#changeLanguage'))
  expect(document.body.textContent).toContain('Languages')
})
