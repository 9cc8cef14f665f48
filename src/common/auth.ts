import { app, type Controller } from '../core/app.ts'
import { isObjectEmpty } from '../core/apptools.ts'
import { isRecord } from '../core/data.ts'
import { logErrorMsg, logInfoMsg, setLogContext } from '../core/logging.ts'
import { getRealmConfig, getRealmName, type RealmRecord } from '../core/realms.ts'
import { SyncPromise } from '../core/syncObject.ts'
import { setField } from '../platform/analytics.ts'
import { protectedStorage } from '../platform/protected_storage.ts'
import { storage, type TextStorage } from '../platform/storage.ts'
import { LoginAttempt } from './login_attempt.ts'
import { access_token_name, account_id_name, nickname_name, readParameter } from './login_markers.ts'
import type { PAPIGroupBase, PAPIMethod } from './PAPIBase.ts'
import type { PAPIError } from './papi/method_definition.ts'

export * from './login_markers.ts'

/** Both games' web APIs have these methods. */
interface LoginPapi {
  account: PAPIGroupBase & { info: PAPIMethod }
  auth: { logout: PAPIMethod }
}

const loginPapi = (controller: Controller) => controller.getPapi() as unknown as LoginPapi

export const isExpired = (error: unknown) => (error as PAPIError).code === 'INVALID_ACCESS_TOKEN'

const mayPass = (error: unknown) => !isExpired(error) && !(error as PAPIError).timedOut

/** Credentials are the items whose names speak of a token. */
const storeOf = (itemName: string): TextStorage => (/token/i.test(itemName) ? protectedStorage : storage)

/**
 * The login of an applet: restores it when the app starts, runs the publisher's login page, ends the login, and lets a
 * user in as a guest. The applets' classes name their login page and add the steps of their platform.
 */
export abstract class AuthBase {
  private attempt: LoginAttempt | undefined
  private isLoggingOut = false
  /** Of a login that the web API has yet to confirm. */
  private uncheckedToken: string | undefined

  abstract getProvider(): string

  /** The address of the login page. */
  abstract GetLoginUrl(realm: RealmRecord): string

  /** The user enters the credentials anew at every login. */
  readonly loginWindowOptions: string = 'location=yes,clearsessioncache=yes,clearcache=yes'

  /** Whether a login counts only when the web API also has a record of the account. */
  readonly needsAccountRecord: boolean = true

  /** What the user reads when it has none, if the game has words for that. */
  readonly noRecordText: string | undefined

  /** The stored items that go with the login. */
  protected readonly loginItems: readonly string[] = [access_token_name, account_id_name, nickname_name]

  // Development servers' certificates

  allowHost(host: string, callback?: () => void): void {
    app.controller.allowHost(host, callback)
  }

  denyHost(host: string, callback?: () => void): void {
    app.controller.denyHost(host, callback)
  }

  // Stored items

  /** Goes before the names of the items. */
  StoragePrefix(): string {
    return 'auth_'
  }

  GetAuthItem(itemName: string): string | null {
    return storeOf(itemName).getItem(this.StoragePrefix() + itemName)
  }

  SaveAuthItem(itemName: string, value: string): void {
    storeOf(itemName).setItem(this.StoragePrefix() + itemName, value)
  }

  ClearAndSaveAuthItem(itemName: string): null {
    storeOf(itemName).removeItem(this.StoragePrefix() + itemName)
    return null
  }

  /** Stores a parameter of a login address under its marker. A missing one leaves the stored item as it is. */
  ReadAndSaveAuthItem(address: string, marker: string): string {
    const value = readParameter(address, marker)
    if (value !== undefined) this.SaveAuthItem(marker, value)
    return value ?? ''
  }

  GetCookieFromCookieString(cookies: string, name: string): string {
    const parts = cookies.split(';').map((part) => part.trimStart())
    return parts.find((part) => part.startsWith(`${name}=`))?.slice(name.length + 1) ?? ''
  }

  // The player on the controller

  /** A login that is still being checked doesn't count. */
  isSignedIn({ access_token }: Controller): boolean {
    return !!access_token && access_token !== this.uncheckedToken
  }

  setPlayerContextFromStorage(controller: Controller): void {
    controller.access_token = this.GetAuthItem(access_token_name) ?? ''
    controller.account_id = this.GetAuthItem(account_id_name) ?? ''
    controller.nickname = this.GetAuthItem(nickname_name) ?? ''
    announcePlayer(controller)
  }

  /** Takes the login from the address that ends it. An applet's class calls back when its platform knows the player. */
  setPlayerContextFromUrl(controller: Controller, address: string, callback: (error?: string) => void): void {
    controller.access_token = this.ReadAndSaveAuthItem(address, access_token_name)
    this.uncheckedToken = controller.access_token
    controller.account_id = this.ReadAndSaveAuthItem(address, account_id_name)
    controller.nickname = this.ReadAndSaveAuthItem(address, nickname_name)
    announcePlayer(controller)
    callback()
  }

  /** Forgets the player, here and in the storage. */
  clearPlayerContext(controller: Controller): void {
    this.emptyPlayerContext(controller)
    for (const itemName of this.loginItems) this.ClearAndSaveAuthItem(itemName)
  }

  /** Nobody is signed in until the next start looks at the stored login again. */
  protected emptyPlayerContext(controller: Controller): void {
    controller.access_token = ''
    controller.account_id = ''
    controller.nickname = ''
    announcePlayer(controller)
  }

  // Start-up check

  /** Checks a stored login and calls back once, whatever comes of it. */
  UserAuth(controller: Controller | null, callback: () => void): void {
    if (controller) this.setPlayerContextFromStorage(controller)
    if (!controller?.access_token) {
      callback()
      return
    }
    this.uncheckedToken = controller.access_token
    this.requestAccountInfo(controller)
      .catch((error) => (mayPass(error) ? this.requestAccountInfo(controller) : SyncPromise.reject(error)))
      .then(
        (answer) => this.validateAccountInfoResult(controller, answer),
        (error) => {
          if (isExpired(error)) {
            this.clearPlayerContext(controller)
            return
          }
          // A start without a network says nothing about the login.
          this.emptyPlayerContext(controller)
          logInfoMsg(`UserAuth call to account/info returns error ${error}`, 'auth')
        },
      )
      .finally(() => callback())
  }

  /** Asks the server for the player's own account, never the cache. */
  requestAccountInfo(controller: Controller): SyncPromise<unknown> {
    const { account_id, access_token } = controller
    const { account } = loginPapi(controller)
    account.flush(account.info, account_id)
    return account.info.promise(account_id, { access_token })
  }

  protected validateAccountInfoResult(controller: Controller, answer: unknown): void {
    const accountId = controller.account_id ?? ''
    let problem: string | undefined
    if (!isRecord(answer)) problem = 'returned null result'
    else if (!Object.hasOwn(answer, accountId)) problem = 'did not return data'
    else if (isObjectEmpty(answer[accountId])) problem = 'returns null data'
    if (problem) {
      logErrorMsg(`UserAuth call to account/info ${problem}`, 'auth')
      this.clearPlayerContext(controller)
    } else {
      this.onVerified(controller)
    }
  }

  /** The web API knows the player: after the start-up check and after a new login. */
  onVerified(controller: Controller): void {
    this.uncheckedToken = undefined
    announcePlayer(controller)
  }

  // What the login screens call

  /** Opens the login page of the realm that the screen names. The outcome shows as a transition. */
  DoLogin(_providerId?: string): void {
    const realm = getRealmConfig(getRealmName())
    this.allowHost(realm.login, () => this.openLoginPage(realm))
  }

  protected openLoginPage(realm: RealmRecord): void {
    this.closeLogonWindow()
    this.attempt = new LoginAttempt(this, realm)
  }

  /** True when a window was open. */
  protected closeLogonWindow(): boolean {
    const wasOpen = this.attempt?.isOpen ?? false
    if (wasOpen) this.attempt?.close()
    return wasOpen
  }

  /** A page of the login that only an applet's class knows; true when there is nothing more to do about it. */
  onLoginPage(_controller: Controller, _address: string): boolean {
    return false
  }

  /** A second tap while the server is being asked changes nothing: it would only be refused. */
  DoLogout(): void {
    if (this.isLoggingOut) return
    this.isLoggingOut = true
    const { account_id, access_token } = app.controller
    const { logout } = loginPapi(app.controller).auth
    const finish = (error?: unknown) => {
      this.isLoggingOut = false
      this.onLogout(error)
    }
    logout.promise(account_id, access_token).then(() => finish(), finish)
  }

  /** The player is signed out here whatever the server has answered. */
  protected onLogout(_error?: unknown): void {
    this.clearPlayerContext(app.controller)
    this.startOver('loginScreen')
  }

  UseAsGuest(): void {
    const { controller } = app
    this.clearPlayerContext(controller)
    controller.usingAsGuest = true
    this.startOver('guestApp')
  }

  /** Shows the app to another user than before. Neither pages of the last one may come back, nor what they have kept. */
  startOver(layoutName: string): void {
    const { controller } = app
    const { realm, loggedInId } = controller.context
    controller.context = { realm, loggedInId }
    // Its first entry keeps a copy of the context.
    controller.clearNavHistory()
    controller.transition('content', layoutName, null, true)
  }
}

/** Tells the reports and the screens who is signed in. An account without its token counts as nobody. */
function announcePlayer(controller: Controller): void {
  const { access_token, account_id = '', nickname = '' } = controller
  setLogContext(access_token ? nickname : '', access_token ? account_id : 0)
  setField('dimension1', access_token ? account_id : '')
  controller.UpdateContext({ loggedInId: (access_token && account_id) || null })
}
