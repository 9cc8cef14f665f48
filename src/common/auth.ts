import type { AppController } from '../appController.ts'
import { AppConfig } from '../config.ts'
import { app } from '../core/app.ts'
import { type DataRecord, isRecord } from '../core/data.ts'
import { logErrorMsg, logInfoMsg, setLogContext } from '../core/logging.ts'
import { getProviderId, getRealmConfigAsync, type RealmRecord } from '../core/realms.ts'
import { SyncPromise } from '../core/syncObject.ts'
import { setField } from '../platform/analytics.ts'
import { type InAppWindow, openInAppBrowser } from '../platform/in_app_browser.ts'
import { protectedStorage } from '../platform/protected_storage.ts'
import type { PAPIGroup } from './PAPIBase.ts'
import type { PAPIError } from './papi/method_definition.ts'

// What the login service writes into the addresses of its pages. The names of the results are also those of the items
// that a login is kept under.
export const status_ok_name = 'status=ok'
export const access_token_name = 'access_token='
export const account_id_name = 'account_id='
export const nickname_name = 'nickname='
export const live_access_token_name = 'live_access_token='
export const status_auth_cancel = 'message=AUTH_CANCEL'
export const status_gamertagproblem = 'gamertagproblem'
export const status_error = 'status=error'
export const status_error_code = 'error_code='

/** The user enters the credentials anew at every login. */
const WINDOW_OPTIONS = 'location=yes,clearsessioncache=yes,clearcache=yes'

/** The part of the web API that a login needs. */
type LoginPapi = { account: PAPIGroup; auth: PAPIGroup }

/** The text behind a marker that begins a parameter of the address, up to the next parameter. */
export function readParameter(address: string, marker: string): string {
  const start = ['?', '#', '&'].map((sign) => address.indexOf(sign + marker)).find((index) => index >= 0)
  return start === undefined ? '' : (address.slice(start + 1 + marker.length).split('&')[0] ?? '')
}

/** Tokens don't belong in the log. */
const withoutTokens = (address: string) => address.replace(/(token=)[^&#]*/gi, '$1...')

/**
 * The login of an applet: restores it when the app starts, runs the publisher's login page, ends the login, and lets a
 * user in as a guest. The applets' classes add their platform's steps.
 */
export class AuthBase {
  protected logonWindow: InAppWindow | undefined
  private validLogin = false

  /** The login page on the realm's login host. */
  protected loginPath = '/vrk/auth/login/'

  /** Goes before the names of stored items. */
  StoragePrefix(): string {
    return 'auth_'
  }

  getProvider(): string {
    return getProviderId()
  }

  GetAuthItem(itemName: string): string | null {
    return protectedStorage.getItem(this.StoragePrefix() + itemName)
  }

  SaveAuthItem(itemName: string, value: string): void {
    protectedStorage.setItem(this.StoragePrefix() + itemName, value)
  }

  ClearAndSaveAuthItem(itemName: string): null {
    protectedStorage.removeItem(this.StoragePrefix() + itemName)
    return null
  }

  GetCookieFromCookieString(cookies: string, name: string): string {
    const parts = cookies.split(';').map((part) => part.trimStart())
    return parts.find((part) => part.startsWith(`${name}=`))?.slice(name.length + 1) ?? ''
  }

  setPlayerContextFromStorage(controller: AppController): void {
    controller.access_token = this.GetAuthItem(access_token_name) ?? ''
    controller.account_id = this.GetAuthItem(account_id_name) ?? ''
    controller.nickname = this.GetAuthItem(nickname_name) ?? ''
    this.announcePlayer(controller)
  }

  clearPlayerContext(controller: AppController): void {
    controller.access_token = ''
    controller.account_id = ''
    controller.nickname = ''
    setLogContext('', 0)
    setField('dimension1', '')
    controller.UpdateContext({ loggedInId: null })
  }

  private announcePlayer(controller: AppController): void {
    const { account_id = '', nickname = '' } = controller
    setLogContext(nickname, account_id)
    setField('dimension1', account_id)
    controller.UpdateContext({ loggedInId: account_id || null })
  }

  /** Checks a stored login and calls back once. Whatever fails, the start-up goes on. */
  UserAuth(controller: AppController | null, callback: () => void): void {
    if (!controller) {
      callback()
      return
    }
    this.setPlayerContextFromStorage(controller)
    if (!controller.access_token) {
      callback()
      return
    }
    const isExpired = (error: unknown) => (error as PAPIError).code === 'INVALID_ACCESS_TOKEN'
    const validate = (answer: unknown) => this.validateAccountInfoResult(controller, answer)
    this.requestAccountInfo(controller)
      .catch((error) => (isExpired(error) ? SyncPromise.reject(error) : this.requestAccountInfo(controller)))
      .then(validate, (error) => {
        this.clearPlayerContext(controller)
        if (!isExpired(error)) logInfoMsg(`UserAuth call to account/info returns error ${error}`, 'auth')
      })
      .finally(callback)
  }

  /** Asks the server, not the cache. */
  private requestAccountInfo({ account_id, access_token }: AppController): SyncPromise<unknown> {
    const { account } = app.controller.getPapi() as unknown as LoginPapi
    account.flush(account['info'], account_id)
    return account['info']!.promise(account_id, { access_token })
  }

  protected validateAccountInfoResult(controller: AppController, answer: unknown): boolean {
    const problem = !isRecord(answer)
      ? 'returned null result'
      : !Object.hasOwn(answer, String(controller.account_id))
        ? 'did not return data'
        : !answer[String(controller.account_id)]
          ? 'returns null data'
          : undefined
    if (problem) {
      logErrorMsg(`UserAuth call to account/info ${problem}`, 'auth')
      this.clearPlayerContext(controller)
      return false
    }
    controller.UpdateContext({ loggedInId: controller.account_id })
    return true
  }

  /** Opens the login page and follows the addresses that it goes through. */
  DoLogin(_providerId?: string): void {
    this.closeLogonWindow()
    getRealmConfigAsync((_error, realm) => {
      app.controller.allowHost(realm.login, () => this.openLoginPage(realm))
    })
  }

  /** More parameters of the login page's address. */
  protected loginParameters(): Record<string, string> {
    return {}
  }

  private openLoginPage(realm: RealmRecord): void {
    const query = new URLSearchParams({ application_id: realm.appId, ...this.loginParameters(), display: 'popup' })
    this.validLogin = false
    this.logonWindow = openInAppBrowser(`${realm.login}${this.loginPath}?${query}`, WINDOW_OPTIONS, {
      loadstart: (address) => this.onLoginPage(address, realm),
      loaderror: () => {
        logErrorMsg('ERROR: DoLogin returns loaderror', 'auth')
        this.showLoginError()
      },
      exit: () => {
        this.logonWindow = undefined
        if (this.validLogin) app.controller.transition('content', 'app', null, true)
      },
    })
  }

  private onLoginPage(address: string, realm: RealmRecord): void {
    const isResult = [status_ok_name, access_token_name, account_id_name].every((marker) => address.includes(marker))
    if (isResult && this.mayAnswer(address, realm)) {
      this.finishLogin(address)
    } else if (address.includes(status_auth_cancel)) {
      logErrorMsg('user cancelled login from confirm screen', 'auth')
      this.closeLogonWindow()
    } else if (address.includes(status_gamertagproblem)) {
      this.failLogin('Gamertag problem, likely having trouble communicating with MS servers')
    } else if (address.includes(status_error) || address.includes(status_error_code)) {
      this.failLogin(`General error, url=${withoutTokens(address)}`)
    }
  }

  /** Any page could carry a result in its address: only the login service and the API may give one. */
  private mayAnswer(address: string, realm: RealmRecord): boolean {
    const hostOf = (url: string) => new URL(url, document.baseURI).host
    return [hostOf(realm.login), hostOf(realm.api), ...AppConfig.loginResultHosts].includes(hostOf(address))
  }

  protected ReadAndSaveAuthItem(address: string, marker: string): string {
    const value = readParameter(address, marker)
    if (value) this.SaveAuthItem(marker, value)
    return value
  }

  /** Reads what the login has brought; the applets' classes read their platform's tokens too. */
  protected readLoginResult(controller: AppController, address: string): void {
    controller.access_token = this.ReadAndSaveAuthItem(address, access_token_name)
    controller.account_id = this.ReadAndSaveAuthItem(address, account_id_name)
    controller.nickname = this.ReadAndSaveAuthItem(address, nickname_name)
    this.announcePlayer(controller)
  }

  private finishLogin(address: string): void {
    const controller = app.controller as AppController
    this.readLoginResult(controller, address)
    const accept = (answer: unknown) => {
      const entry = isRecord(answer) ? (answer as DataRecord)[String(controller.account_id)] : undefined
      if (entry) {
        this.validLogin = true
        this.closeLogonWindow()
      } else refuse(answer ? 'returns null data' : 'returns empty result')
    }
    const refuse = (problem: string) => {
      this.clearPlayerContext(controller)
      this.failLogin(`DoLogin call to account/info ${problem}`)
    }
    this.requestAccountInfo(controller).then(accept, (error) => refuse(`returns error ${error}`))
  }

  protected failLogin(problem: string): void {
    logErrorMsg(problem, 'auth')
    this.closeLogonWindow()
    this.showLoginError()
  }

  private showLoginError(): void {
    app.controller.ShowLoginError()
  }

  protected closeLogonWindow(): void {
    this.logonWindow?.close()
  }

  DoLogout(): void {
    const controller = app.controller as AppController
    const { auth } = controller.getPapi() as unknown as LoginPapi
    const leave = () => {
      this.clearPlayerContext(controller)
      controller.transition('content', 'loginScreen', null, true)
    }
    auth['logout']!.promise(controller.account_id, controller.access_token).then(leave, leave)
  }

  UseAsGuest(): void {
    const controller = app.controller as AppController
    this.clearPlayerContext(controller)
    controller.usingAsGuest = true
    controller.transition('content', 'guestApp', null, true)
  }
}
