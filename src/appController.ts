import type { AuthBase } from './common/auth.ts'
import * as commonDataResolvers from './common/common_data_resolvers.ts'
import * as commonRenderers from './common/common_renderers.ts'
import * as infographic from './common/infographic.ts'
import { layoutSelector } from './common/layoutOptions.ts'
import type { PAPI } from './common/PAPI.ts'
import { AppConfig } from './config.ts'
import type { Applet, AppletClass, LatePluginModules } from './controller/applet.ts'
import { PluginRegistry } from './controller/plugin_registry.ts'
import { startReporting } from './controller/reporting.ts'
import { ScreenController } from './controller/screen_controller.ts'
import { forcesUpgrade, readRelease, readVersionFile } from './controller/version_file.ts'
import { app, type Controller } from './core/app.ts'
import { HideControlMask, InitControls } from './core/controls.ts'
import type { DataRecord } from './core/data.ts'
import type { DataResolver, TileRenderer, TouchHandler } from './core/elementBase.ts'
import type { EventHandle } from './core/events.ts'
import * as groups from './core/groups.ts'
import type { ImageResolver } from './core/image_resolver.ts'
import { logInfoMsg } from './core/logging.ts'
import type { RealmRecord } from './core/realms.ts'
import { TouchController } from './core/tilex/index.ts'
import type { LatePlugins } from './core/tilex/layout_types.ts'
import { DoFadeIn } from './core/tilex/page_animation.ts'
import { allowHost, denyHost } from './platform/certificates.ts'
import { appVersion, deviceRecord, localeName, preferredLanguage } from './platform/device.ts'
import { logFramerate } from './platform/framerate.ts'
import type { InAppWindow } from './platform/in_app_browser.ts'
import { canExitApp, exitApp } from './platform/lifecycle.ts'
import { storage } from './platform/storage.ts'

declare module './core/app.ts' {
  interface Controller {
    readonly applet: Applet
    authHandler: AuthBase
    /** The applet's web API client; null until the applet's start-up has made it. */
    getPapi(): PAPI | null
    getPapiGame(): string
    getRealmConfig(): RealmRecord | undefined
    setRealmConfig(record: RealmRecord): void
  }
}

/** What the phone and the start call. */
export { OnBackButton, OnResume, realApp } from './start.ts'

/** How long the loading animation shows before the app ends, ms. */
const EXIT_DELAY = 500

const commonLatePlugins: LatePluginModules = { shop: () => import('./common/shop_plugins.ts') }

/** The one application controller, reached everywhere as `app.controller`. */
export class AppController extends ScreenController implements Controller {
  readonly applet: Applet
  authHandler!: AuthBase
  imageResolver!: ImageResolver

  access_token?: string
  account_id?: string
  nickname?: string
  usingAsGuest = false

  logonWindow?: InAppWindow | undefined

  version = ''
  /** The version file, as it came. */
  metaJson?: unknown
  language = ''
  /** The phone's own, such as "pt-BR"; asked for only in a game without a `defaultLanguage`, and both have one. */
  language_bcp?: string | undefined
  locale?: string
  userStatedCountry?: string

  bForceUpgrade = false
  storeUpgradeId = ''
  portalUrl = ''
  /** When the agreements were accepted, ms since 1970. */
  EulaAcceptedTimeStamp: number | null = null
  /** The tank applet's award sections by id. */
  achievement_sections: DataRecord = {}
  bNetworkInitializationError = false
  /** Nothing lies behind that error: it came before there was any page, or after another try. */
  private hasFailedAtStart = false
  prohibitBackButton = false

  devicePixelRatio = window.devicePixelRatio || 1
  /** Of the screen held upright, however it is held while the app starts. */
  devicePixelWidth = Math.min(window.innerWidth || screen.width, screen.width, screen.height)
  deviceBackButton = true
  baseFontPx = 0
  minFontPx = 0

  readonly renderers = new PluginRegistry<TileRenderer>('renderers', ['_Renderer'], 'WARNING, duplicate renderer ')
  readonly touchHandlers = new PluginRegistry<TouchHandler>('touchHandlers', ['_TouchHandler', '_Handler'])
  readonly dataResolvers = new PluginRegistry<DataResolver>(
    'dataResolvers',
    ['_Resolver', 'Resolver'],
    'WARNING, dupicate resolver name ',
  )

  private readonly loadedPlugins = new Set<LatePlugins>()

  profileEndFunc: (() => void) | null = null
  private readonly realmListeners: EventHandle[]

  constructor(AppletClass: AppletClass) {
    super()
    app.controller = this
    this.applet = new AppletClass(this)
    const noteRealm = ({ type, realm }: { type: string; realm: unknown }) => {
      this.context['realm'] = realm
      // Each realm has documents of its own, and nobody has agreed to these yet.
      if (type === 'realmchange' && this.app?.container?.layoutName === 'EulaScreen')
        this.transition('content', 'EulaScreen', { agreeTos: false, agreeEula: false, agreePrivacy: false })
    }
    this.realmListeners = ['realmchange', 'realmload'].map((name) => groups.onEvent('realm', name, noteRealm))
  }

  Init(): void {
    const { applet } = this
    this.layouts = applet.getLayoutDefs()
    this.elements = applet.getElementDefs()
    this.version = appVersion() ?? '0.2.1'
    this.portalUrl = this.configuredPortalUrl
    startReporting(this.version)
    this.readDeviceMetrics()
    this.chooseLayoutSet()
    this.loadRenderers()
    this.loadTouchHandlers()
    this.loadResolvers()
    if (AppConfig.trackFramerate) logFramerate()
  }

  private readDeviceMetrics(): void {
    const { platform, version } = deviceRecord()
    if (platform === 'iOS' && Number.parseFloat(version) >= 7) {
      // The system's status bar lies over the page.
      this.deviceStatusBarSize = 20
      this.deviceBackButton = false
      for (const id of ['statusbarbacker', 'statusbarbackerspacer']) {
        const backer = document.getElementById(id)
        if (backer) backer.style.display = 'block'
      }
    } else if (AppConfig['androidHost']) {
      AppConfig['papiHost'] = AppConfig['androidHost']
    }
    this.minFontPx = Math.ceil(22 / this.devicePixelRatio)
  }

  private chooseLayoutSet(): void {
    const row = layoutSelector.find(
      ({ minWidth = 0, backButtonRequired }) =>
        minWidth <= this.devicePixelWidth && (!backButtonRequired || this.deviceBackButton),
    )
    this.layoutSet = ['default', ...(row?.layoutSet ?? [])]
    this.orientation = row?.forceOrientation ?? 'portrait'
    this.baseFontPx = row?.baseFontPx ?? this.minFontPx
    document.body.style.fontSize = `${this.baseFontPx}px`
  }

  /** Makes room for another controller on the same page: nothing of this one listens, waits or shows any more. */
  dispose(): void {
    this.cancelTransitions()
    this.orientationChange?.cancel()
    for (const event of ['resize', 'transitionEvent']) window.removeEventListener(event, this.fitWindow)
    this.touchController?.Destroy()
    this.app?.Destroy()
    this.controlMask?.remove()
    this.applet.destroy()
    for (const handle of this.realmListeners) handle.off()
    // An answer that comes late finds nothing to draw into.
    this.app = null
  }

  /** The applet's plug-ins take the place of common ones of the same name. */
  loadRenderers(): void {
    this.renderers.load([commonRenderers, infographic, ...this.applet.getRenderers()])
  }

  loadTouchHandlers(): void {
    this.touchHandlers.load([commonRenderers, ...this.applet.getTouchHandlers()])
  }

  loadResolvers(): void {
    this.dataResolvers.load([commonDataResolvers, ...this.applet.getResolvers()])
  }

  protected override loadPlugins(name: LatePlugins): Promise<void> | null {
    const load = this.applet.getLatePlugins?.()[name] ?? commonLatePlugins[name]
    if (!load || this.loadedPlugins.has(name)) return null
    return load().then(
      (module) => {
        // Two pages may have waited for the same ones.
        if (this.loadedPlugins.has(name)) return
        this.loadedPlugins.add(name)
        for (const [exportName, pluginClass] of Object.entries(module)) {
          for (const registry of [this.renderers, this.touchHandlers, this.dataResolvers]) {
            registry.add(exportName, pluginClass)
          }
        }
      },
      () => this.ShowError(),
    )
  }

  AddRenderer(exportName: string, pluginClass: unknown): void {
    this.renderers.add(exportName, pluginClass)
  }

  AddTouchHandler(exportName: string, pluginClass: unknown): void {
    this.touchHandlers.add(exportName, pluginClass)
  }

  AddResolver(exportName: string, pluginClass: unknown): void {
    this.dataResolvers.add(exportName, pluginClass)
  }

  getRenderer(name: string): TileRenderer | null {
    return this.renderers.tryCreateClass(name)
  }

  getTouchHandler(name: string): TouchHandler | null {
    return this.touchHandlers.tryCreateClass(name)
  }

  getDataResolver(name: string): DataResolver | null {
    return this.dataResolvers.tryCreateClass(name)
  }

  // The applet's side

  getPapi(): PAPI | null {
    return this.applet.papi
  }

  getPapiGame(): string {
    return this.applet.getPapiGame()
  }

  getRealmConfig(): RealmRecord | undefined {
    return this.appletForRealm?.getRealmConfig()
  }

  setRealmConfig(record: RealmRecord): void {
    const applet = this.appletForRealm
    if (applet) applet.realmConfig = record
  }

  /** None while the applet's own constructor runs. */
  private get appletForRealm(): Applet | undefined {
    const { applet } = this
    if (!applet) console.log('ERROR!.  Someone is trying to access the realm config before the applet is constructed')
    return applet
  }

  // The first screens

  buildApp(): void {
    // The app has started again since this controller was made.
    if (app.controller !== this) return
    this.app = this.buildLayout('outercontainer', 'splashScreen')
    this.DoRender()
    this.finishBuildApp()
  }

  /** Takes the splash screen into use, and goes on to the first screen. */
  finishBuildApp(): void {
    const root = this.app
    if (!root) return
    this.profileEndFunc?.()
    this.profileEndFunc = null
    this.updateSizeForOrientationChange()
    window.addEventListener('resize', this.fitWindow)
    this.touchController = new TouchController(root)
    this.touchController.Initialize()
    DoFadeIn(root.EnsureElement())
    // Created out of sight, a mask would lengthen the page.
    InitControls()
    HideControlMask()
    this.goHome()
  }

  // Back button and exit

  /** One step back: leaves the app where nothing lies behind the screen, else closes what is open on top, or goes back. */
  handleBackButton(): void {
    if (this.prohibitBackButton) return
    if (this.ShouldCloseApp()) this.CloseApp()
    else if (this.OnCancel()) return
    else if (this.bNetworkInitializationError) this.retryStart()
    else this.popNavHistory()
  }

  /** The applet's start-up has failed; until it has run again there is nothing to go back to. */
  private retryStart(): void {
    this.bNetworkInitializationError = false
    this.prohibitBackButton = true
    // With an entry of its own it stays when the player wakes the app.
    this.transition('content', 'genericLoadingScreen', null, this.hasFailedAtStart)
    this.applet.appCheckVersionAndStartForData(() => {
      this.prohibitBackButton = false
      // What the history has kept since the failure knows no player.
      if (this.hasFailedAtStart) this.clearNavHistory()
      this.hasFailedAtStart = this.bNetworkInitializationError
      this.popNavHistory()
    })
  }

  /** True on the screens that have nothing behind them. */
  ShouldCloseApp(): boolean {
    if (deviceRecord().platform === 'iOS') return false
    const frame = this.app?.container?.layoutName
    if (frame === 'EulaScreen') return !this.EulaAcceptedTimeStamp
    if (frame === 'mustUpgradeErrorScreen' || frame === 'loginScreen') return true
    const page = this.GetContainer('maincontent')?.container?.layoutName
    return page === 'homeScreen' || page === 'guestHomeScreen'
  }

  CloseApp(): void {
    if (!canExitApp()) return
    this.prohibitBackButton = true
    this.ShowFullScreenLoadingAnim()
    setTimeout(exitApp, EXIT_DELAY)
  }

  ShowFullScreenLoadingAnim(): void {
    this.cancelTransitions()
    this.app?.container?.ClearTiles()
    const { innerWidth, innerHeight } = window
    app.container.style.height = `${innerHeight}px`
    const animation = document.createElement('div')
    animation.className = 'loading'
    animation.style.marginTop = `${(innerHeight - 64) / 2}px`
    animation.style.marginLeft = `${(innerWidth - 64) / 2}px`
    app.container.append(animation)
  }

  OnCancel(): boolean {
    return this.touchController?.Cancel() ?? false
  }

  // Upgrade and agreements

  /** Judges the version file; true when the app may run. */
  SetStateForAppUpgrade(file: unknown): boolean {
    this.metaJson = file
    const { latestEulaTimestamp, portalUrl, updateDB } = readVersionFile(file)
    const { platform } = deviceRecord()
    const release = readRelease(updateDB[platform])
    if (!release) {
      logInfoMsg('User logged in on unknown platform.', 'platform', undefined, platform)
      return true
    }
    this.storeUpgradeId = release.storeid
    if (latestEulaTimestamp && (this.EulaAcceptedTimeStamp ?? 0) < latestEulaTimestamp) {
      this.EulaAcceptedTimeStamp = null
    }
    this.portalUrl = portalUrl ?? this.configuredPortalUrl
    this.bForceUpgrade = forcesUpgrade(release, this.version) ?? this.bForceUpgrade
    return !this.bForceUpgrade
  }

  private get configuredPortalUrl(): string {
    return String(AppConfig['portalUrl'] ?? '')
  }

  AcceptEula(): void {
    const { agreeTos, agreeEula, agreePrivacy } = this.context
    if (!agreeTos || !agreeEula || !agreePrivacy) return
    // The phone's clock may be behind that of the agreements.
    this.EulaAcceptedTimeStamp = Math.max(Date.now(), readVersionFile(this.metaJson).latestEulaTimestamp ?? 0)
    this.store('eulaTimeStampStorageName', String(this.EulaAcceptedTimeStamp))
    this.clearNavHistory()
    this.handleBackButton()
  }

  /** The start-up's requests have failed: the next back step tries again. */
  NetworkInitFailed(): void {
    this.bNetworkInitializationError = true
    this.hasFailedAtStart ||= !this.app
    this.clearNavHistory()
  }

  // Settings that outlive the app

  /** The configuration names the items, so that the applets don't share theirs. */
  private store(nameKey: string, value: string): void {
    storage.setItem(String(AppConfig[nameKey]), value)
  }

  private stored(nameKey: string): string | null {
    return storage.getItem(String(AppConfig[nameKey]))
  }

  GetLanguagePref(callback: () => void): void {
    this.EulaAcceptedTimeStamp = Number(this.stored('eulaTimeStampStorageName')) || null
    this.language = this.stored('languageStorageName') || String(AppConfig['defaultLanguage'] ?? '')
    if (this.language) {
      callback()
      return
    }
    preferredLanguage((tag) => {
      this.language_bcp = tag
      const language = tag?.split('-')[0]?.toLowerCase() ?? ''
      const supported = AppConfig['supportedLanguages']
      if (Array.isArray(supported) && supported.includes(language)) this.language = language
      localeName((locale) => {
        this.locale = locale
        callback()
      })
    })
  }

  SetLanguage(language: string): void {
    this.language = language
    this.store('languageStorageName', language)
    this.getPapi()?.setLanguage(language)
  }

  GetDefaultImageSize(): string | undefined {
    return this.stored('imageResolutionStorageName') ?? (AppConfig['defaultImageSize'] as string | undefined)
  }

  SetDefaultImageSize(size: string): void {
    this.store('imageResolutionStorageName', size)
  }

  // Error screens, over the whole app

  ShowError(): void {
    this.transition('content', 'genErrorScreen', {})
  }

  ShowLoginError(message?: string): void {
    this.transition('content', 'loginErrorScreen', { loginerrormessage: message })
  }

  /** Once per installation, as soon as the user looks at the app. */
  ShowPlayStoreError(): void {
    if (this.stored('playStoreErrorStorageName')) return
    if (!this.app || this.logonWindow || document.hidden) {
      // What comes then would take its place unseen.
      window.addEventListener('transitionEvent', () => app.controller.ShowPlayStoreError(), { once: true })
      return
    }
    this.store('playStoreErrorStorageName', 'true')
    this.transition('content', 'playStoreErrorScreen', {})
  }

  // Development servers' certificates

  allowHost(host: string, callback?: () => void): void {
    this.askForHost(allowHost, host, callback)
  }

  denyHost(host: string, callback?: () => void): void {
    this.askForHost(denyHost, host, callback)
  }

  /** These hosts get the access token, so only those listed for development may bring a certificate of their own. */
  private askForHost(ask: typeof allowHost, host: string, callback: () => void = () => {}): void {
    const { hostname } = new URL(host, location.href)
    if (AppConfig.selfSignedHosts.includes(hostname)) ask(host, callback)
    else callback()
  }
}
