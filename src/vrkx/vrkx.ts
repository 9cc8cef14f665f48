import type { AppController } from '../appController.ts'
import { access_token_name } from '../common/auth.ts'
import { logFailure } from '../common/data_resolvers/report_error.ts'
import type { PAPIError } from '../common/papi/method_definition.ts'
import { AppConfig } from '../config.ts'
import type { LatePluginModules, ReferenceEntry } from '../controller/applet.ts'
import { AppletBase } from '../controller/applet_base.ts'
import type { PluginModule } from '../controller/plugin_registry.ts'
import { hasProperties } from '../core/apptools.ts'
import { type DataRecord, isRecord } from '../core/data.ts'
import { appProfile } from '../core/profiler.ts'
import { SyncObject } from '../core/syncObject.ts'
import { InitImageResolver } from './image_helper.ts'
import { lastingKeys } from './lasting_context.ts'
import { layoutdefs } from './layout_config.ts'
import { languageFiles, locstr } from './locstr.ts'
import { PAPI } from './PAPI.ts'
import * as playerRenderers from './player_renderers.ts'
import * as treadexRenderers from './treadex_renderers.ts'
import { InitAuth } from './vrkx_auth.ts'
import * as tankConfig from './vrkx_config.ts'
import * as resolvers from './vrkx_data_resolvers.ts'
import { elementdefs } from './vrkx_elementDefinitions.ts'

/** Settings whose values don't belong in a log. */
const secretSettings = ['papiApplication', 'errorLogging', 'trackingAnalyticsId']

/** Sizes of clan emblems, from the largest to the smallest. */
const emblemSizes = ['x256', 'x195', 'x64', 'x32', 'x24']

/** Where the search for an emblem starts; for any other word with the middle size. */
const largestSize: Record<string, string> = {
  xl: 'x256',
  xlarge: 'x256',
  'x-large': 'x256',
  large: 'x195',
  small: 'x32',
  xs: 'x24',
  xsmall: 'x24',
  'x-small': 'x24',
}

type Table = Record<string, string>

/** The tank game: its screens and plug-ins, its login and its reference data. */
export class Applet extends AppletBase {
  declare papi: PAPI | null
  override readonly lastingKeys = lastingKeys
  protected override readonly startPatience = 9000
  vehicle_types: Record<string, ReferenceEntry> = {}
  clan_roles: Table = {}
  /** Emblem set to the pictures' addresses by size. */
  clan_emblems: Record<string, Table> = {}
  clan_settings: DataRecord = {}
  private readonly listening = new AbortController()
  /** Many pages are empty without the reference data. */
  private readonly retry = () => this.initializeData(undefined, true)

  constructor(controller: AppController) {
    super(controller)
    this.useStrings(locstr, languageFiles)
    controller.authHandler = InitAuth()
    this.mergeConfiguration(tankConfig, (key, isUpdated) => {
      const value = secretSettings.includes(key) ? '' : `:${AppConfig[key]}`
      console.log(`${isUpdated ? 'Updated' : 'KEEPING'} config ${key}${value}`)
    })
    controller.imageResolver = InitImageResolver()
    AppConfig['imagePath'] = 'vrkx'
  }

  getLayoutDefs() {
    return layoutdefs
  }

  getElementDefs() {
    return elementdefs
  }

  getRenderers(): PluginModule[] {
    return [treadexRenderers, playerRenderers]
  }

  getLatePlugins(): LatePluginModules {
    return { clans: () => import('./clan_renderers.ts') }
  }

  getTouchHandlers(): PluginModule[] {
    return this.getRenderers()
  }

  getResolvers(): PluginModule[] {
    return [resolvers]
  }

  /** The membership may have changed meanwhile: the clan entry screen chooses the right page. */
  override getLayoutOnResume(layoutName: string): string | undefined {
    return layoutName.toLowerCase().startsWith('clan') ? 'clan_Test' : undefined
  }

  getTypes() {
    return this.vehicle_types
  }

  getPapiGame(): string {
    const games = AppConfig['papiGame'] as Table
    const provider = this.appController.authHandler.getProvider() || String(AppConfig['defaultProviderId'])
    return games[provider] ?? ''
  }

  protected createPapi(api: string, appId: string, game: string, language: string): PAPI {
    return new PAPI(api, appId, game, language)
  }

  protected chooseOuterLayout(): string {
    const { bForceUpgrade, EulaAcceptedTimeStamp, bNetworkInitializationError } = this.appController
    if (bForceUpgrade) return 'mustUpgradeErrorScreen'
    if (!EulaAcceptedTimeStamp) return 'EulaScreen'
    if (bNetworkInitializationError) return 'networkInitFailureErrorScreen'
    return this.chooseUserLayout()
  }

  override destroy(): void {
    super.destroy()
    this.listening.abort()
  }

  /**
   * A player whose login nobody could check would find the login page, as if he had signed out. Where the rest has come,
   * it is of use to him: he can go on as a guest.
   */
  override appStartForData(callback?: () => void): void {
    super.appStartForData(() => {
      const { appController, nations } = this
      const { authHandler } = appController
      const isUnchecked = authHandler.GetAuthItem(access_token_name) && !authHandler.isSignedIn(appController)
      if (isUnchecked && !hasProperties(nations)) appController.NetworkInitFailed()
      callback?.()
    })
  }

  /** Pages show what the tables have held before until the answers are there. What fails is tried again with each page. */
  initializeData(callback?: () => void, isRetry = false): void {
    const { papi } = this
    if (!papi) return
    const sync = new SyncObject(true)
    const { signal } = this.listening
    const ifAnswered = (use: (answer: DataRecord) => void) => (error: PAPIError | null, answer: unknown) => {
      if (!hasProperties(answer)) window.addEventListener('transitionEvent', this.retry, { once: true, signal })
      // No page has asked for it, so none makes way for an error.
      if (error && !isRetry) logFailure(error)
      if (isRecord(answer)) use(answer)
    }
    papi.encyclopedia.info(sync.addCallback(ifAnswered((answer) => this.keepEncyclopedia(answer))))
    papi.clans.glossary(
      sync.addCallback(
        ifAnswered(({ clans_roles, emblems, settings }) => {
          this.clan_roles = (clans_roles ?? {}) as Table
          this.clan_emblems = (emblems ?? {}) as Record<string, Table>
          this.clan_settings = (settings ?? {}) as DataRecord
        }),
      ),
    )
    const { access_token, account_id } = this.appController
    // Home writes the clan's tag beside the player's name, and asks again if it doesn't come.
    if (access_token && !isRetry) papi.clans.accountinfo(account_id, { extra: 'clan', prefetch: true }, () => {})
    // Nobody waits for the vehicles: from now on the encyclopedia finds them in the cache.
    const endFrame = appProfile.startFrame('TankList')
    papi.encyclopedia.vehicles(
      { prefetch: true },
      ifAnswered(() => endFrame()),
    )
    sync.wait(() => {
      appProfile.endFrame()
      callback?.()
    })
  }

  /** Fills the tables of nations, classes and award sections. */
  keepEncyclopedia({ vehicle_nations, vehicle_types, achievement_sections }: DataRecord): void {
    const { imageResolver } = this.appController
    this.nations = this.createNations(vehicle_nations)
    this.vehicle_types = this.createTable(vehicle_types, (id) => ({ img: imageResolver.getIconKey(id) }))
    this.appController.achievement_sections = (achievement_sections ?? {}) as DataRecord
  }

  /** The address of a clan's emblem in the given size, or in the next smaller one that there is. */
  getClanEmblem(emblemSetId: string | number, size?: string): string | undefined {
    const emblems = this.clan_emblems[emblemSetId] ?? {}
    const start = emblemSizes.indexOf(largestSize[size ?? ''] ?? 'x64')
    return emblemSizes
      .slice(start)
      .map((key) => emblems[key])
      .find(Boolean)
  }

  /** Notes how a clan operation stands. */
  updateOperationId(operationId: string | number, state: unknown, data: unknown): void {
    const { context } = this.appController
    context['clans_operations'] ??= {}
    const operations = context['clans_operations'] as DataRecord
    operations[operationId] = { state, data, updated: Date.now() }
  }
}
