import type { AppController } from '../appController.ts'
import { access_token_name, isExpired } from '../common/auth.ts'
import { logFailure } from '../common/data_resolvers/report_error.ts'
import type { PAPI } from '../common/PAPI.ts'
import { AppConfig } from '../config.ts'
import { copyObject, safeParse } from '../core/apptools.ts'
import { type DataRecord, readRecord, readText } from '../core/data.ts'
import type { AppEvent, EventHandle } from '../core/events.ts'
import * as groups from '../core/groups.ts'
import { type LanguageFiles, locstrings, type StringTable } from '../core/locstr.ts'
import { logErrorMsg } from '../core/logging.ts'
import { getRealmConfig, getRealmConfigAsync, getRealmName, keepRealm, type RealmRecord } from '../core/realms.ts'
import { inTime, SyncObject } from '../core/syncObject.ts'
import type { ElementTable, LayoutDefinition, LayoutTable } from '../core/tilex/layout_types.ts'
import { type HttpFailure, request } from '../platform/http.ts'
import type { Applet, ReferenceEntry } from './applet.ts'
import type { PluginModule } from './plugin_registry.ts'

/** What an applet's configuration module exports. */
interface ConfigurationModule {
  AppConfig: DataRecord
  /** Whom the guest button signs in outside a device; see `DoFakeLogin`. */
  debugAccount?: DataRecord
}

/** What the two applets have in common: their configuration, and the way from the realm to the first data. */
export abstract class AppletBase implements Applet {
  papi: PAPI | null = null
  realmConfig?: RealmRecord
  nations: Record<string, ReferenceEntry> = {}
  readonly lastingKeys: readonly string[] = []
  /** How long the start waits for the version file and the reference data, ms, if the first screen can do without. */
  protected readonly startPatience: number | undefined
  private resetListener: EventHandle | undefined

  constructor(protected readonly appController: AppController) {}

  abstract getLayoutDefs(): LayoutTable
  abstract getElementDefs(): ElementTable
  abstract getRenderers(): PluginModule[]
  abstract getTouchHandlers(): PluginModule[]
  abstract getResolvers(): PluginModule[]
  abstract getPapiGame(): string
  abstract getTypes(): Record<string, ReferenceEntry>
  /** The name of the outer layout that fits the controller's state: an error, the agreements, or the user's layout. */
  protected abstract chooseOuterLayout(): string
  protected abstract createPapi(api: string, appId: string, game: string, language: string): PAPI
  /** Loads the reference data and calls back once, also after a failure. */
  abstract initializeData(callback?: () => void): void

  /** Adds the applet's settings where the configuration has no value yet, and the account of a developer. */
  protected mergeConfiguration(
    { AppConfig: block, debugAccount }: ConfigurationModule,
    onMerged?: (key: string, isUpdated: boolean) => void,
  ): void {
    if (debugAccount) AppConfig['debugAccount'] = debugAccount
    for (const [key, value] of Object.entries(block)) {
      const isMissing = AppConfig[key] === undefined || AppConfig[key] === null
      if (isMissing) AppConfig[key] = value
      onMerged?.(key, isMissing)
    }
  }

  protected useStrings(strings: StringTable, files?: LanguageFiles): void {
    locstrings.locstr = strings
    locstrings.files = files
  }

  /** A reference table from names by id, as the web API gives them. What has none is called by its id. */
  protected createTable(names: unknown, describe: (id: string) => DataRecord): Record<string, ReferenceEntry> {
    const entries = Object.entries(readRecord(names))
    return Object.fromEntries(
      entries.map(([id, name]) => [id, { id, name_i18n: readText(name) || id, ...describe(id) }]),
    )
  }

  protected createNations(names: unknown): Record<string, ReferenceEntry> {
    const { imageResolver } = this.appController
    return this.createTable(names, (id) => ({
      sizeOnLit: true,
      img: imageResolver.getIconKey(id),
      flag: imageResolver.getBackgroundNationFlag(id),
    }))
  }

  getRealmConfig(): RealmRecord | undefined {
    return this.realmConfig
  }

  getOuterLayout(returnCopy = false): LayoutDefinition | undefined {
    const definition = this.appController.getSelectedLayout(this.chooseOuterLayout())
    return definition && returnCopy ? copyObject(definition) : definition
  }

  getLayoutOnResume(_layoutName: string): string | undefined {
    return undefined
  }

  /** The outer layout for whoever uses the app, when nothing stands in the way. */
  protected chooseUserLayout(): string {
    const { authHandler, usingAsGuest } = this.appController
    if (authHandler.isSignedIn(this.appController)) return 'app'
    return usingAsGuest ? 'guestApp' : 'loginScreen'
  }

  destroy(): void {
    this.papi?.destroy()
    this.resetListener?.off()
  }

  appCheckVersionAndStartForData(callback?: () => void): void {
    const { appController } = this
    // A login that is stored without its realm was made in the default one.
    if (appController.authHandler.GetAuthItem(access_token_name)) keepRealm(getRealmConfig(getRealmName()))
    getRealmConfigAsync((_error, { api, appId }) => {
      appController.allowHost(api, () => {
        this.papi?.destroy()
        this.papi = this.createPapi(api, appId, this.getPapiGame(), appController.language)
        const sync = new SyncObject(callback)
        this.checkVersion(this.inStartTime(sync.addCallback()))
        this.appStartForData(sync.addCallback())
        sync.wait()
      })
    })
  }

  private inStartTime(callback: () => void): () => void {
    return this.startPatience === undefined ? callback : inTime(callback, this.startPatience)
  }

  private checkVersion(callback: () => void): void {
    request({ url: `${AppConfig['metaJsonUri']}?timestamp=${Date.now()}` }, (failure, answer) => {
      const file = safeParse(answer)
      if (failure || typeof file === 'string') this.onVersionFileFailed(failure)
      else this.appController.SetStateForAppUpgrade(file)
      callback()
    })
  }

  protected onVersionFileFailed(failure: HttpFailure | null): void {
    const { statusText, error } = failure ?? { statusText: '', error: 'The answer is not JSON' }
    logErrorMsg(`Unable to obtain version file: ${statusText}, ${error}`, 'version')
  }

  appStartForData(callback?: () => void): void {
    const { appController, papi } = this
    papi?.onEvent('error', ({ error }: AppEvent & { error: Error }) => {
      if (appController.access_token && isExpired(error)) {
        // Every page would fail again.
        appController.authHandler.clearPlayerContext(appController)
        appController.clearNavHistory()
        appController.ShowLoginError()
      } else appController.ShowError()
      logFailure(error)
    })
    // Setting the language announces a reset; only later ones call for new data.
    this.resetListener?.off()
    papi?.setLanguage(appController.language)
    const sync = new SyncObject(callback)
    // The check begins with a flush, which would wait for requests made before it.
    appController.authHandler.UserAuth(appController, sync.addCallback())
    this.initializeData(this.inStartTime(sync.addCallback()))
    sync.wait()
    this.resetListener = groups.onEvent('papi', 'papireset', () => {
      appController.allowHost(getRealmConfig(getRealmName()).api, () => this.initializeData())
    })
  }
}
