import { afterEach, vi } from 'vitest'
import { AppController } from '../../src/appController.ts'
import { AppConfig } from '../../src/config.ts'
import { app } from '../../src/core/app.ts'
import type { DataRecord } from '../../src/core/data.ts'
import type { DataController, Tile } from '../../src/core/tilex/index.ts'
import { Applet } from '../../src/zeph/zeph.ts'
import { restoreConfig } from './config.ts'
import { connectServices } from './services.ts'

const hosts = (region: string) => ({
  api: `/services/${region}`,
  login: `/services/${region}`,
  shopHost: `/services/${region}`,
  igpHost: `/services/${region}/purchase/`,
  rssBaseUrl: `/services/${region}/portal/`,
  tosURL: `/services/${region}/pages/terms`,
})

/** The naval applet under the real controller, with the local services for a network. The page shows no screen. */
export function createNavalApp() {
  const log: string[] = []
  vi.spyOn(console, 'log').mockImplementation((...values) => log.push(values.join(' ')))
  const network = connectServices()
  Object.assign(AppConfig, {
    useRemoteLogging: false,
    metaJsonUri: '/services/version.json',
    realmDetectionUrl: '/services/realm/detect/',
    realmIds: { appId: 'fedcba9876543210fedcba9876543210' },
    realms: { us: hosts('us'), eu: hosts('eu'), test: { api: '/services/test' } },
  })

  function start() {
    const controller = new AppController(Applet)
    controller.Init()
    controller.GetLanguagePref(() => {})
    // Where the app goes is the tests' matter, not what it shows there.
    const transition = vi.spyOn(controller, 'transition').mockReturnValue(undefined)
    vi.spyOn(controller, 'interrupt').mockImplementation(transition)
    running.push(controller)
    return { controller, applet: controller.applet as Applet }
  }
  return { log, network, start, ...start() }
}

const running: AppController[] = []

afterEach(() => {
  for (const controller of running.splice(0)) controller.dispose()
  vi.useRealTimers()
  vi.restoreAllMocks()
  localStorage.clear()
  restoreConfig()
})

/** The same with its start behind it. */
export async function startNavalApp() {
  const { applet, controller, network } = createNavalApp()
  await new Promise<void>((done) => applet.appCheckVersionAndStartForData(done))
  network.requests.length = 0
  /** The services' own players and ships say too little about the odd cases. */
  const answerWith = (call: string, data: unknown) =>
    network.control.send({ fault: { call, json: { status: 'ok', data } } })
  return { controller, requests: network.requests, control: network.control, answerWith }
}

/** Runs a data resolver of the app for a tile with this data, and gives what it has made of them. */
export async function runResolver({ resolver, ...settings }: DataRecord, data: DataRecord = {}): Promise<DataRecord> {
  const { controller } = app
  const run = controller.getDataResolver(String(resolver))!
  run.configure(settings, { data } as Tile, controller, {} as DataController)
  await new Promise<void>((done) => run.Resolve(done))
  run.final()
  return data
}
