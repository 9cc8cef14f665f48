/*
 * Runs the applet's start, its reference tables, its choice of layouts and its emblem lookup
 * against stubbed services. A fresh `Applet` and a reduced controller are built for each test,
 * after the config, because the constructor merges its own settings into what is there already.
 * `network` takes faults and records requests, and `log` collects the console's lines, so a test
 * sets its fault first, then calls `start` and reads the applet's tables, the recorded requests
 * and the log. Later pages are imitated by a `transitionEvent` on the window, which is what the
 * applet's retry listens for.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../../test/support/config.ts'
import { connectServices } from '../../test/support/services.ts'
import type { AppController } from '../appController.ts'
import { AppConfig } from '../config.ts'
import { app } from '../core/app.ts'
import type { LayoutTable } from '../core/tilex/layout_types.ts'
import { Applet } from './vrkx.ts'
import { queryTankTypes, standardTankSortOrder } from './vrkx_data_resolver_helpers.ts'

let network: ReturnType<typeof connectServices>
let controller: AppController
let applet: Applet
let log: string[]

beforeEach(() => {
  localStorage.clear()
  log = []
  // Has to be in place before the applet is built: the constructor logs a line for each setting it
  // merges, and the first test reads them.
  vi.spyOn(console, 'log').mockImplementation((...values) => log.push(values.join(' ')))
  network = connectServices()
  Object.assign(AppConfig, {
    useRemoteLogging: false,
    papiHost: '/services/xbox',
    papiApplication: '0123456789abcdef0123456789abcdef',
    metaJsonUri: '/services/version.json',
  })
  // Only what the applet touches.
  controller = {
    context: {},
    language: 'en',
    achievement_sections: {},
    SetStateForAppUpgrade: vi.fn(),
    ShowError: vi.fn(),
    NetworkInitFailed: vi.fn(),
    UpdateContext: () => {},
    // Looked up at each call, since neither the applet nor its `papi` exists while this object is
    // being made.
    getPapi: () => applet.papi,
    allowHost: (_host: string, callback: () => void) => callback(),
    setRealmConfig: () => {},
    getSelectedLayout: (name: string) => (applet.getLayoutDefs() as LayoutTable)[name]?.default,
  } as unknown as AppController
  app.controller = controller
  applet = new Applet(controller)
  // Controller and applet refer to each other, so this half of the link can only follow the
  // constructor.
  Object.assign(controller, { applet })
})

afterEach(() => {
  // Tests that fake the timers or the date don't undo it themselves.
  vi.useRealTimers()
  // Also takes the retry listener off the window. Left there, it would send requests in the next
  // test as soon as that one opens a page.
  applet.destroy()
  vi.restoreAllMocks()
  localStorage.clear()
  restoreConfig()
})

/** The start with what it leaves to go on behind it. */
async function start(): Promise<void> {
  await new Promise<void>((done) => applet.appCheckVersionAndStartForData(done))
  // The start's callback doesn't wait for the vehicles, which are fetched outside the group of
  // calls it depends on.
  await vehiclesLoaded()
}

/**
 * An error is the callback's first argument and so becomes the resolved value: this ends after a
 * failure too. Without a `papi` it would never end.
 */
const vehiclesLoaded = () => new Promise((done) => applet.papi?.encyclopedia.vehicles(done))

/**
 * Matches a part of the path, so requests for different languages count together.
 */
const sent = (path: string) => network.requests.filter((request) => request.path.includes(path))

// The value `false` matters here: a merge that only asked whether a setting is truthy would
// overwrite it.
test('settings that the app has already win over those of the applet, even false', () => {
  expect(AppConfig).toMatchObject({ debugLayoutInfoInDOM: false, languageStorageName: 'VRKX_lang', imagePath: 'vrkx' })
  expect(log).toContain('KEEPING config debugLayoutInfoInDOM:false')
  expect(log).toContain('Updated config defaultLanguage:en')
})

test('the start loads the version file and the reference tables, a change of language loads them again', async () => {
  await start()
  expect(controller.SetStateForAppUpgrade).toHaveBeenCalledWith(
    expect.objectContaining({ updateDB: expect.anything() }),
  )
  expect(Object.keys(applet.nations)).toHaveLength(7)
  // The name depends on the language. It is set aside to be compared after the change to German.
  const { name_i18n, ...usa } = applet.nations['usa']!
  expect(usa).toEqual({ id: 'usa', sizeOnLit: true, img: 'top_flagusa', flag: 'bg/bg_flag_usa' })
  expect(Object.keys(applet.getTypes()).sort()).toEqual([...standardTankSortOrder].sort())
  expect(controller.achievement_sections).toHaveProperty('battle.order', 0)
  expect(applet.clan_settings).toHaveProperty('create_fee_gold')
  expect(sent('encyclopedia/info')).toHaveLength(1)

  applet.papi?.setLanguage('de')
  // The tables are replaced only when an answer arrives, so directly after the change the English
  // name still has to be there.
  expect(applet.nations['usa'], 'pages that open before the answer').toMatchObject({ name_i18n })
  await vi.waitFor(() => expect(applet.nations['usa']?.['name_i18n']).not.toBe(name_i18n))
  await vehiclesLoaded()
  expect(sent('encyclopedia/info')).toHaveLength(2)
})

// Each row has the fault, the line it logs, the number of nations left and whether clan roles
// came. The two reference calls fill their tables separately: without the encyclopedia there are 0
// nations but still clan roles, and the other way round 7 nations and no roles.
test.each([
  [{ call: 'version', status: 404 }, /^ERROR\(version\): Unable to obtain version file: /, 7, true],
  [{ call: 'version', text: '<html>' }, /^ERROR\(version\): .*The answer is not JSON/, 7, true],
  [{ call: 'encyclopedia/info', error: 'DATA_ERROR' }, /^ERROR\(PAPI\): encyclopedia\/info: .*DATA_ERROR/, 0, true],
  [{ call: 'clans/glossary', error: 'DATA_ERROR' }, /^ERROR\(PAPI\): clans\/glossary: .*DATA_ERROR/, 7, false],
])('the start goes on after %j', async (fault, line, nations, hasClans) => {
  await network.control.send({ fault })
  await start()
  expect(log.filter((text) => line.test(text))).toHaveLength(1)
  expect(controller.ShowError).not.toHaveBeenCalled()
  expect([Object.keys(applet.nations).length, Object.keys(applet.clan_roles).length > 0]).toEqual([nations, hasClans])
})

// The fault lasts for two requests: the start's own fails, the first page's retry fails and
// listens again, and the third brings the 7 nations. The listener goes off once per registration,
// so polling with `openPage` sends nothing more while a retry is under way.
test('reference data that the start has missed comes with a later page, without an error page', async () => {
  await network.control.send({ fault: { call: 'encyclopedia/info', error: 'DATA_ERROR', times: 2 } })
  await start()
  const openPage = () => window.dispatchEvent(new Event('transitionEvent'))
  openPage()
  await vi.waitFor(() => {
    openPage()
    expect(Object.keys(applet.nations)).toHaveLength(7)
  })
  expect(controller.ShowError).not.toHaveBeenCalled()
  const { length } = sent('encyclopedia/info')
  // A filled answer registers no listener, so this page finds nobody to ask again and the count
  // stays at 3.
  openPage()
  await vehiclesLoaded()
  expect([length, sent('encyclopedia/info').length]).toEqual([3, 3])
})

test('a class without a name is called by its id', async () => {
  const data = { vehicle_types: { SPG: 'Artillery', heavyTank: null } }
  await network.control.send({ fault: { call: 'encyclopedia/info', json: { status: 'ok', data } } })
  await start()
  expect(Object.values(applet.getTypes()).map(({ name_i18n }) => name_i18n)).toEqual(['Artillery', 'heavyTank'])
})

// An empty answer is no error, yet it has no properties, and that alone makes the applet listen
// for the next page.
test('reference data that came empty is not kept', async () => {
  const empty = { status: 'ok', data: {} }
  await network.control.send({ fault: { call: 'encyclopedia/info', json: empty, times: 1 } })
  await start()
  expect(applet.nations).toEqual({})
  // Only the date is faked. Requests and waiting go on with real timers.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 5001 })
  window.dispatchEvent(new Event('transitionEvent'))
  await vi.waitFor(() => expect(Object.keys(applet.nations)).toHaveLength(7))
})

test('an applet that has made way for another asks for nothing more', async () => {
  await network.control.send({ fault: { call: 'encyclopedia/info', error: 'DATA_ERROR', times: 3 } })
  await start()
  await new Promise<void>((done) => {
    applet.initializeData(done)
    // Destroyed while its second request is under way. The abort removes the listener left by the
    // failed start, and the failure that arrives afterwards can't add one, as `addEventListener`
    // ignores a signal that is already aborted. That leaves 2 requests.
    applet.destroy()
  })
  window.dispatchEvent(new Event('transitionEvent'))
  // A request that nobody should send can only be missed after some time.
  await new Promise((done) => setTimeout(done, 100))
  expect(sent('encyclopedia/info')).toHaveLength(2)
})

test('a start waits 9 s for what the first screen can do without', async () => {
  for (const call of ['version', 'clans/glossary']) await network.control.send({ fault: { call, noAnswer: true } })
  vi.useFakeTimers()
  const done = vi.fn()
  applet.appCheckVersionAndStartForData(done)
  // Just beyond the applet's `startPatience` of 9000 ms. The async variant lets promise callbacks
  // run between the timers.
  await vi.advanceTimersByTimeAsync(9100)
  expect(done).toHaveBeenCalledOnce()
})

// `NetworkInitFailed` needs both a stored login that wasn't confirmed and an empty table of
// nations. If nothing answers, both hold; if only the login check hangs, the nations have come and
// the player can go on as a guest.
test.each([
  ['anything', 1, '*'],
  ['the login check', 0, 'account/info'],
])('a start without an answer to %s is over after 15 s; failures of the network: %i', async (_, failures, call) => {
  const { authHandler } = controller
  for (const name of ['access_token=', 'account_id=']) authHandler.SaveAuthItem(name, '52000001')
  await network.control.send({ fault: { call, noAnswer: true } })
  vi.useFakeTimers()
  const done = vi.fn()
  applet.appCheckVersionAndStartForData(done)
  await vi.advanceTimersByTimeAsync(15_100)
  expect(done).toHaveBeenCalledOnce()
  expect(sent('account/info')).toHaveLength(1)
  expect(controller.ShowError).not.toHaveBeenCalled()
  expect(controller.NetworkInitFailed).toHaveBeenCalledTimes(failures)
  // The controller holds no token, but the stored one stays for a later start to check.
  expect([controller.access_token, authHandler.GetAuthItem('access_token=')]).toEqual(['', '52000001'])
  authHandler.ClearAndSaveAuthItem('access_token=')
})

// The rows fix the order of precedence. A forced upgrade beats a valid login, the missing consent
// beats a network error, and a token beats the guest flag.
test.each<[state: Partial<AppController>, layoutName: string]>([
  [{ bForceUpgrade: true, access_token: 'token', EulaAcceptedTimeStamp: 1 }, 'mustUpgradeErrorScreen'],
  [{ bNetworkInitializationError: true }, 'EulaScreen'],
  [{ EulaAcceptedTimeStamp: 1, bNetworkInitializationError: true }, 'networkInitFailureErrorScreen'],
  [{ EulaAcceptedTimeStamp: 1, access_token: 'token', usingAsGuest: true }, 'app'],
  [{ EulaAcceptedTimeStamp: 1, usingAsGuest: true }, 'guestApp'],
  [{ EulaAcceptedTimeStamp: 1 }, 'loginScreen'],
])('with %j the outer layout is %s', (state, layoutName) => {
  Object.assign(controller, state)
  const definition = applet.getLayoutDefs()[layoutName]?.default
  // Without this, a misspelt layout name would compare undefined with undefined in the next line.
  expect(definition).toBeDefined()
  expect(applet.getOuterLayout()).toBe(definition)
  expect(applet.getOuterLayout(true)).not.toBe(definition)
})

// The prefix is compared without regard to case, so `ClanPersonnel` counts as well. Undefined
// means that the page itself is shown again.
test('a page of a clan is entered anew on resume, any other shows again', () => {
  const layouts = ['clanHomeNotIn', 'ClanPersonnel', 'homeScreen'].map((name) => applet.getLayoutOnResume(name))
  expect(layouts).toEqual(['clan_Test', 'clan_Test', undefined])
})

// The search starts at the size's own key and only goes down. Set 1 in `large` starts at `x195`
// and passes `x64` and `x32` before it finds `x24`. Set 2 in `medium` starts at `x64`, whose empty
// address is skipped, and ends at `x32`. An unknown word such as `gigantic` starts like `medium`,
// and an unknown set gives undefined.
test.each([
  [1, 'large', 'x24'],
  [2, 'medium', 'x32'],
  [2, 'xl', 'x256'],
  [2, 'gigantic', 'x32'],
  [1, undefined, 'x24'],
  [3, 'small', undefined],
])('the emblem %i in size %s', (emblemSetId, size, address) => {
  applet.clan_emblems = { 1: { x24: 'x24' }, 2: { x256: 'x256', x64: '', x32: 'x32' } }
  expect(applet.getClanEmblem(emblemSetId, size)).toBe(address)
})

test('types come in the asked order, with a gap for each unknown one', () => {
  const type = (id: string) => ({ id, name_i18n: id })
  applet.vehicle_types = { boat: type('boat'), SPG: type('SPG'), heavyTank: type('heavyTank') }
  const ids = (sortOrder?: string[]) => queryTankTypes({ id: 'id' }, sortOrder).map((entry) => entry?.['id'])
  // With an order given, the result has one place per entry of that order: `boat` isn't in it and
  // drops out. Without one, the table's own order holds.
  expect(ids(standardTankSortOrder)).toEqual([undefined, undefined, 'heavyTank', undefined, 'SPG'])
  expect(ids()).toEqual(['boat', 'SPG', 'heavyTank'])
})
