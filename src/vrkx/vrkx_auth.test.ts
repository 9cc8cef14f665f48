/*
 * Plays logins with `xbox` and `psn` from the login page to the stored session, and from there to
 * the next start, the logout or a failure. `logIn` presses a button in a stubbed login window, the
 * auth handler then makes its calls to the stubbed services, and `outcome` waits for the layout or
 * the login error this leads to. `startApp` imitates a restart: controller, `PAPI` and auth
 * handler are new, while the storage keeps its content, so whatever a later `checkStoredLogin`
 * finds must have been stored. Faults are set just before the step they are meant to hit.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../../test/support/config.ts'
import { stubLoginWindow } from '../../test/support/login_window.ts'
import { connectServices } from '../../test/support/services.ts'
import { AppConfig } from '../config.ts'
import { app, type Controller } from '../core/app.ts'
import type { DataRecord } from '../core/data.ts'
import { protectedStorage } from '../platform/protected_storage.ts'
import { PAPI } from './PAPI.ts'
import { VrkCCAuth } from './vrkx_auth.ts'

const appId = '0123456789abcdef0123456789abcdef'
/**
 * One provider's details with a single default realm, whose API and login page share a stubbed
 * host.
 */
const realm = (host: string, sandboxId: string) => ({
  realms: { default: { api: `/services/${host}`, appId, login: `/services/${host}`, sandboxId } },
})

let network: ReturnType<typeof connectServices>
let papi: PAPI
let controller: Controller
let auth: VrkCCAuth
let login: ReturnType<typeof stubLoginWindow>
let log: string[]

beforeEach(() => {
  localStorage.clear()
  log = []
  vi.spyOn(console, 'log').mockImplementation((line) => log.push(String(line)))
  network = connectServices()
  Object.assign(AppConfig, {
    useRemoteLogging: false,
    defaultProviderId: 'xbox',
    providerDetails: { xbox: realm('xbox', 'RETAIL'), psn: realm('psn', 'np') },
    defaultEnglishLocalizationStrings: true,
    defaultClientId: 'ABCDEF0123456789',
    xboxUserHost: '/services/xboxlive',
    xboxXstsHost: '/services/xboxlive',
    psnAccountHost: '/services/playstation',
    psnUserInfoHost: '/services/playstation',
  })
  login = stubLoginWindow()
  startApp()
})

afterEach(() => {
  papi.destroy()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  // The tokens aren't readable in `localStorage`, as the login test checks, so they are removed by
  // name through the storage that holds them.
  for (const name of ['access_token=', 'live_access_token=', 'psn_access_token=', 'SToken', 'XToken']) {
    protectedStorage.removeItem(`VRKX_auth_${name}`)
  }
  localStorage.clear()
  restoreConfig()
})

/** A fresh controller and login; what is stored stays. */
function startApp(): void {
  // The first call comes before there is any `PAPI`; later ones must end the old one before it is
  // replaced.
  papi?.destroy()
  controller = {
    context: {},
    language: 'en',
    transition: vi.fn(),
    clearNavHistory: () => {},
    ShowLoginError: vi.fn(),
    // Really writes to the context, because the tests read `loggedInId` from there.
    UpdateContext: (updates: DataRecord) => Object.assign(controller.context, updates),
    allowHost: (_host: string, callback: () => void) => callback(),
    setRealmConfig: () => {},
    // Reads the variable at each call, as the `PAPI` is only created after the controller.
    getPapi: () => papi,
  } as unknown as Controller
  app.controller = controller
  papi = new PAPI('/services/xbox', appId, 'vrkx', 'en')
  auth = new VrkCCAuth()
}

/**
 * Resolves when the check is over, whether or not it has found a player.
 */
const checkStoredLogin = () => new Promise<void>((done) => auth.UserAuth(controller, done))

/** Opens the login page and presses one of its buttons. */
async function logIn(providerId: string, button: string): Promise<void> {
  auth.DoLogin(providerId)
  await login.press(button)
}

/** Where the login has led: to a layout, or to the login error screen with its line in the log. */
async function outcome(): Promise<string | undefined> {
  const { transition, ShowLoginError } = controller
  // Both mocks belong to the current controller. After `startApp` they are empty again, so an
  // earlier login can't satisfy the wait.
  const steps = () => [...vi.mocked(transition).mock.calls, ...vi.mocked(ShowLoginError).mock.calls]
  await vi.waitFor(() => expect(steps()).not.toEqual([]))
  // The second argument of `transition` is the layout's name. If there was no transition, the
  // error's line has to be the last one logged.
  return vi.mocked(transition).mock.lastCall?.[1] ?? log.at(-1)
}

/**
 * What a login has to leave in the controller. The same field names serve to check that nothing is
 * left after a logout.
 */
const players = {
  xbox: {
    button: 'Sign in as IronKettle',
    fields: {
      account_id: '52000001',
      live_access_token: 'Live+52/IronKettle==',
      gamerTag: 'Iron Kettle',
      userXID: '2533274800000052',
      userHash: '5200000152000001',
      SToken: 'user-token-of-iron-kettle',
      XToken: 'services-token-of-iron-kettle',
    },
  },
  psn: {
    button: 'Sign in as NightFerry',
    fields: {
      account_id: '52000002',
      psn_access_token: 'Net+77/NightFerry==',
      psnOnlineId: 'NightFerry',
      psnUrls: { userProfile: expect.stringMatching(/playstation\/profile$/) },
    },
  },
}

/** Nothing of the player comes back with the next start. */
async function expectNobody(provider: keyof typeof players): Promise<void> {
  startApp()
  await checkStoredLogin()
  // Fields that were emptied count as gone: only truthy values of this provider's fields are
  // reported.
  const left = Object.entries(controller).filter(([name, value]) => name in players[provider].fields && value)
  expect([left, controller.context['loggedInId']]).toEqual([[], null])
}

test.each(['xbox', 'psn'] as const)(
  'a login with %s outlives the app, and nothing of it outlives the logout',
  async (provider) => {
    const { button, fields } = players[provider]
    await logIn(provider, button)
    expect(await outcome()).toBe('app')
    expect(controller).toMatchObject(fields)
    // The pattern finds `token` in a key as well as in a value, and the equals signs that end the
    // platforms' tokens. Neither a token nor the name it is stored under may be readable here.
    expect(JSON.stringify(localStorage)).not.toMatch(/ken|==/)

    // Besides testing the restart, this gives `outcome` fresh mocks. Otherwise the login's
    // transition to `app` would end the wait for the logout at once.
    startApp()
    await checkStoredLogin()
    // The player's fields get time to arrive after the check has called back.
    await vi.waitFor(() => expect(controller).toMatchObject(fields))
    expect([auth.getProvider(), controller.context['loggedInId']]).toEqual([provider, fields.account_id])

    auth.DoLogout()
    expect(await outcome()).toBe('loginScreen')
    const stored = Object.keys(localStorage).filter((name) => name.startsWith('VRKX_auth_'))
    expect(stored).toEqual([])
    await expectNobody(provider)
  },
)

test.each(['xbox', 'psn'] as const)('a login with %s that has run out leaves nothing behind', async (provider) => {
  await logIn(provider, players[provider].button)
  expect(await outcome()).toBe('app')
  // Set only after the login, which asks for the account itself and would fail with it.
  await network.control.send({ fault: { call: 'account/info', error: 'INVALID_ACCESS_TOKEN' } })
  startApp()
  await checkStoredLogin()
  await expectNobody(provider)
})

// Each provider makes two calls after the login page, and each call fails in two ways: with an
// HTTP status, or with a good status and an empty object. The second has to be caught too, since
// no error is reported for it.
test.each([
  ['xbox', 'xbox/authenticate', { status: 401 }, 'get XASU error = '],
  ['xbox', 'xbox/authenticate', { json: {} }, 'XBOX GetMSXToken returned no token'],
  ['xbox', 'xbox/authorize', { status: 500 }, 'get XSTS error = '],
  ['xbox', 'xbox/authorize', { json: {} }, 'XBOX GetMSXSTSToken returned no token'],
  ['psn', 'psn/baseUrls', { status: 401 }, 'get PSN baseUrl error = '],
  ['psn', 'psn/baseUrls', { json: {} }, 'PSN getPsnBaseUrls returned no data'],
  ['psn', 'psn/info', { status: 401 }, 'get PSN baseURL error = '],
  ['psn', 'psn/info', { json: {} }, 'PSN getProfileInfo returned no data'],
] as const)('with %s failing at %s by %j nobody is signed in', async (provider, call, failure, line) => {
  await network.control.send({ fault: { call, ...failure } })
  await logIn(provider, players[provider].button)
  expect(await outcome()).toMatch(`ERROR(auth): ${line}`)
  // The login page had already supplied a token by then. It must be gone from the controller and
  // from the storage, or the next start would take it up.
  expect([controller.access_token, auth.GetAuthItem('access_token=')]).toEqual(['', null])
})

test('whose console account has never played the game reads that there is no such player', async () => {
  // The answer is keyed by account id. A null under the player's own id is a successful answer
  // without a player, so it gets its own message instead of the general one.
  await network.control.send({ fault: { call: 'account/info', json: { status: 'ok', data: { 52000001: null } } } })
  await logIn('xbox', players.xbox.button)
  await outcome()
  expect(controller.ShowLoginError).toHaveBeenCalledWith('::error_acount_not_found')
})

test.each(['xbox', 'psn'])("a login with %s needs the platform's token", async (provider) => {
  await logIn(provider, "Sign in without the platform's token")
  expect(await outcome()).toMatch('no token to send')
})

// The claims are optional. The token counts without them, an absent or empty `gtg` leaves the
// present `gamerTag` alone, and a numeric `uhs` of 52 becomes the string `52`.
test.each([
  [undefined, undefined],
  [{ xui: [{ uhs: 'hash' }] }, 'hash'],
  [{ xui: [{ gtg: '', uhs: 52 }] }, '52'],
])('a token with the claims %j does, and leaves the name of the last one', async (DisplayClaims, userHash) => {
  controller.gamerTag = 'Somebody'
  // Not declared as JSON.
  const text = JSON.stringify({ Token: 'bare', DisplayClaims })
  await network.control.send({ fault: { call: 'xbox/authorize', text } })
  await logIn('xbox', players.xbox.button)
  expect(await outcome()).toBe('app')
  expect(controller).toMatchObject({ XToken: 'bare', gamerTag: 'Somebody' })
  expect(controller.userHash).toBe(userHash)
})

test('a page that names the client decides nothing, whatever else it says', async () => {
  await checkStoredLogin()
  // Before a login page has named a client, the configured default applies.
  expect(controller.client_id).toBe('ABCDEF0123456789')
  await logIn('xbox', 'Another page of the login first')
  // The id is taken over, but the error status beside it must not end the login.
  login.load('/login?client_id=7&status=error')
  expect([controller.client_id, vi.mocked(controller.ShowLoginError).mock.calls]).toEqual(['7', []])
})

test('a login that the start could not check survives a cancelled login with the other platform', async () => {
  await logIn('xbox', players.xbox.button)
  await outcome()
  // From here on the start can't reach the services. That is no refusal: the controller stays
  // empty, but the stored login must remain.
  network.isCut = true
  startApp()
  await checkStoredLogin()
  expect([controller.access_token, controller.live_access_token, controller.context['loggedInId']]).toEqual([
    '',
    '',
    null,
  ])

  network.isCut = false
  // Opening the other platform's login and cancelling it must not replace the stored provider or
  // its token.
  await logIn('psn', 'Cancel')
  startApp()
  // Forgets the earlier requests, so that the path found below can only come from this start.
  network.requests.length = 0
  await checkStoredLogin()
  expect([auth.getProvider(), controller.context['loggedInId']]).toEqual(['xbox', '52000001'])
  expect(network.requests.map(({ path }) => path)).toContain('xbox/vrkx/account/info/')
})

test('what the platform answers when the player has gone on as a guest is not kept', async () => {
  await logIn('xbox', players.xbox.button)
  login.window?.close()
  // The platform's token exchange is still going on when the player becomes a guest, so its answer
  // arrives for a login that no longer counts.
  auth.UseAsGuest()
  const answered = () => network.requests.some(({ path }) => path === 'xboxlive/user/authenticate')
  await vi.waitFor(() => expect(answered()).toBe(true))
  // The wait above only proves that the request was sent. This pause leaves time for the answer,
  // which would show up in `SToken` if it were kept.
  await new Promise((done) => setTimeout(done, 50))
  expect([controller.SToken, auth.GetAuthItem('SToken')]).toEqual(['', null])
})

test('a logout that fails shows the general login error', async () => {
  await logIn('psn', players.psn.button)
  await outcome()
  await network.control.send({ fault: { call: 'auth/logout', error: 'DATA_ERROR' } })
  auth.DoLogout()
  // Waits for the error directly: `outcome` would return at once with the login's transition, as
  // there was no restart in between. The empty argument list stands for the general message.
  await vi.waitFor(() => expect(controller.ShowLoginError).toHaveBeenCalledWith())
  expect(log.at(-1)).toMatch('ERROR(auth): DoLogout call returns error Error: ')
  // The player is signed out on the device even though the service refused the logout.
  expect([controller.access_token, auth.getProvider()]).toEqual(['', ''])
})
