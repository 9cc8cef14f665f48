/*
 * Plugs the naval game into the common applet base: it hands over layouts, renderers, resolvers,
 * strings and realms, and fills the reference tables at the start. The constructor sets up the
 * controller and the shared AppConfig, and the base gets the rest through the overridden methods.
 * On a start, initializeData sends its requests together and waits for those that count. The
 * encyclopedia's answer replaces the tables, while a missing answer marks the start as failed,
 * which chooseOuterLayout then turns into an error screen.
 */
import type { AppController } from '../appController.ts'
import { AppConfig } from '../config.ts'
import type { ReferenceEntry } from '../controller/applet.ts'
import { AppletBase } from '../controller/applet_base.ts'
import type { PluginModule } from '../controller/plugin_registry.ts'
import { type DataRecord, isRecord, readRecord } from '../core/data.ts'
import { SyncObject } from '../core/syncObject.ts'
import type { HttpFailure } from '../platform/http.ts'
import { elementdefs } from './elementDefinitions.ts'
import { InitImageResolver } from './image_helper.ts'
import { layoutdefs } from './layout_config.ts'
import { languageFiles, locstr } from './locstr.ts'
import { PAPI } from './PAPI.ts'
import { createRealms } from './realms.ts'
import { InitAuth } from './zeph_auth.ts'
import * as navalConfig from './zeph_config.ts'
import * as resolvers from './zeph_data_resolvers.ts'
import * as renderers from './zeph_renderers.ts'

type Table = Record<string, ReferenceEntry>

/** The naval game: its screens and plug-ins, its login and its reference data. */
export class Applet extends AppletBase {
  /**
   * Narrows the type of the base's field. With declare no field is created here, so a value set by
   * the base's constructor is not overwritten.
   */
  declare papi: PAPI | null
  /** Each type is followed by that of its premium ships. */
  shipTypes: Table = {}
  /** Type of a module to its name. */
  shipModules: DataRecord = {}
  shipModifications: Table = {}
  /** The filter of the ships holds until the player changes it. */
  override readonly lastingKeys = ['filterTypesSelected', 'filterTiersSelected', 'filterNationsSelected']

  constructor(controller: AppController) {
    super(controller)
    this.useStrings(locstr, languageFiles)
    controller.authHandler = InitAuth()
    const realms = createRealms(AppConfig)
    // The order of the spreads matters: AppConfig comes after navalConfig and replaces its entry
    // by a copy that also holds the realms.
    this.mergeConfiguration({
      ...navalConfig,
      AppConfig: { ...navalConfig.AppConfig, providerDetails: { pc: { realms } } },
    })
    controller.imageResolver = InitImageResolver()
    AppConfig['imagePath'] = 'zeph'
  }

  getLayoutDefs() {
    return layoutdefs
  }

  getElementDefs() {
    return elementdefs
  }

  getRenderers(): PluginModule[] {
    return [renderers]
  }

  getTouchHandlers(): PluginModule[] {
    return [renderers]
  }

  getResolvers(): PluginModule[] {
    return [resolvers]
  }

  getTypes() {
    return this.shipTypes
  }

  getPapiGame(): string {
    return String(AppConfig['papiGame'])
  }

  protected createPapi(api: string, appId: string, game: string, language: string): PAPI {
    return new PAPI(api, appId, game, language)
  }

  /**
   * The first condition that holds wins: a forced upgrade hides a network failure, and both come
   * before the licence and the login.
   */
  protected chooseOuterLayout(): string {
    const { bForceUpgrade, bNetworkInitializationError, EulaAcceptedTimeStamp } = this.appController
    if (bForceUpgrade) return 'mustUpgradeErrorScreen'
    if (bNetworkInitializationError) return 'networkInitFailureErrorScreen'
    if (!EulaAcceptedTimeStamp) return 'EulaScreen'
    return this.chooseUserLayout()
  }

  protected override onVersionFileFailed(failure: HttpFailure | null): void {
    super.onVersionFileFailed(failure)
    this.appController.NetworkInitFailed()
  }

  /**
   * Without a papi it returns at once, and the callback is not called. Otherwise the callback runs
   * whether or not the answers came, so the caller has to look at the controller for a failure.
   */
  initializeData(callback?: () => void): void {
    const { papi } = this
    if (!papi) return
    const sync = new SyncObject(true)
    // Counts the answers still owed. Two are expected; if one ends in an error, the count stops at
    // 1 and the start is marked as failed.
    let missing = 0
    const expectAnswer = (use?: (answer: DataRecord) => void) => {
      missing++
      // An answer that is not a record still counts as received, but it isn't passed on, so the
      // tables stay as they were.
      return sync.addCallback((error: unknown, answer: unknown) => {
        if (error) return
        missing--
        if (isRecord(answer)) use?.(answer)
      })
    }
    // The account levels are needed later, and come from the cache then.
    papi.encyclopedia.accountlevels(expectAnswer())
    papi.encyclopedia.info(expectAnswer((answer) => this.keepEncyclopedia(answer)))
    // These requests have callbacks of their own outside sync, so they neither delay the start nor
    // make it fail.
    this.prepareHome(papi)
    sync.wait(() => {
      if (missing) this.appController.NetworkInitFailed()
      callback?.()
    })
  }

  /** Has the client learn which ships there are, and which the player has: home asks for his best ones by their ids. */
  private prepareHome({ encyclopedia, ships }: PAPI): void {
    const { access_token, account_id } = this.appController
    // A guest has no ships to ask for.
    if (!access_token) return
    const ids = { fields: ['ship_id'], prefetch: true }
    // A page that needs them asks again if they don't come.
    encyclopedia.ships({ ...ids }, () => {})
    ships.stats(account_id, { ...ids, access_token }, () => {})
  }

  /**
   * Runs after a successful answer alone; until then the tables of the former region remain in
   * use.
   */
  private keepEncyclopedia({ ship_nations, ship_types, ship_modules, ship_modifications }: DataRecord): void {
    const { imageResolver } = this.appController
    // Doubles each type under a second id with the same name: Destroyer gives Destroyer and
    // premiumDestroyer, next to each other. The tables keep this order, and each id gets its own
    // icon.
    const withPremium = Object.entries(readRecord(ship_types)).flatMap(([id, name]) => [
      [id, name],
      [`premium${id}`, name],
    ])
    this.nations = this.createNations(ship_nations)
    this.shipTypes = this.createTable(Object.fromEntries(withPremium), (id) => ({ img: imageResolver.getIconKey(id) }))
    this.shipModules = readRecord(ship_modules)
    this.shipModifications = this.createTable(ship_modifications, () => ({}))
  }
}
