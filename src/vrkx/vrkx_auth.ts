import { AuthBase, access_token_name, account_id_name, decodeParameter, nickname_name } from '../common/auth.ts'
import { AppConfig } from '../config.ts'
import { app, type Controller } from '../core/app.ts'
import { logErrorMsg } from '../core/logging.ts'
import { type RealmRecord, setProviderId } from '../core/realms.ts'
import type { CCAuthHelper, ExchangeCallback } from './auth/cc_auth_helper.ts'
import { type PlatformData, platformFields, platformItems } from './auth/platform_data.ts'
import { PS4AuthHelper } from './auth/ps4_auth_helper.ts'
import { XBoxAuthHelper } from './auth/xbox_auth_helper.ts'
import { clearPendingOperations } from './clan_helper.ts'

declare module '../core/app.ts' {
  interface Controller {
    /** The game's id with the console platform, as the login page has last named it. */
    client_id?: string
  }
}

const provider_id_name = 'provider_id='
const client_id_name = 'client_id='

/** Signs players in with the account of their console. */
export class VrkCCAuth extends AuthBase {
  /** "xbox", "psn", or empty while none is chosen. */
  private providerId = ''
  override readonly noRecordText = '::error_acount_not_found'
  /** Of the chosen provider, once `getAuthHelper` has made it. */
  authHelper: CCAuthHelper | undefined

  protected override readonly loginItems = [
    access_token_name,
    account_id_name,
    nickname_name,
    ...Object.values(platformItems),
  ]

  override StoragePrefix(): string {
    return 'VRKX_auth_'
  }

  override GetLoginUrl({ login, appId }: RealmRecord): string {
    const { language } = app.controller
    return `${login}/vrkx/auth/login/?application_id=${appId}&language=${language}&display=popup`
  }

  /** A missing parameter is stored as the empty text, so that the last login's doesn't come back. */
  override ReadAndSaveAuthItem(address: string, marker: string): string {
    const value = super.ReadAndSaveAuthItem(address, marker)
    if (!value) this.SaveAuthItem(marker, '')
    return value
  }

  // The platform

  override getProvider(): string {
    return this.providerId
  }

  setProvider(providerId: string): void {
    if (providerId !== this.providerId) {
      this.providerId = providerId
      this.authHelper = undefined
      // A login that is still stored keeps its provider until another one takes its place.
      if (!this.GetAuthItem(access_token_name)) this.SaveAuthItem(provider_id_name, providerId)
    }
    setProviderId(providerId)
  }

  getAuthHelper(): CCAuthHelper {
    if (!this.authHelper) {
      if (this.providerId !== 'psn') this.providerId = 'xbox'
      this.authHelper = this.providerId === 'psn' ? new PS4AuthHelper(this) : new XBoxAuthHelper(this)
    }
    return this.authHelper
  }

  /** Keeps what the platform has told of the player, on the controller and in the storage. */
  keepPlatformData(controller: Controller, data: PlatformData): void {
    Object.assign(controller, data)
    for (const field of platformFields) {
      const value = data[field]
      if (value !== undefined) this.SaveAuthItem(platformItems[field], value)
    }
  }

  // The player on the controller

  override setPlayerContextFromStorage(controller: Controller): void {
    super.setPlayerContextFromStorage(controller)
    controller.client_id = this.GetAuthItem(client_id_name) ?? String(AppConfig['defaultClientId'])
    // The login page's tokens are stored as they stood in its address.
    for (const field of platformFields) {
      controller[field] = decodeParameter(this.GetAuthItem(platformItems[field]) ?? '')
    }
    this.getAuthHelper().onRestored(controller)
  }

  override setPlayerContextFromUrl(controller: Controller, address: string, callback: ExchangeCallback): void {
    this.SaveAuthItem(provider_id_name, this.providerId)
    super.setPlayerContextFromUrl(controller, address, () =>
      this.getAuthHelper().setPlayerContextFromUrl(controller, address, callback),
    )
  }

  protected override emptyPlayerContext(controller: Controller): void {
    super.emptyPlayerContext(controller)
    for (const field of platformFields) controller[field] = ''
    controller.psnUrls = undefined
    controller.psnOnlineId = ''
  }

  // What the start and the login screens call

  override UserAuth(controller: Controller | null, callback: () => void): void {
    if (controller) {
      this.setProvider(this.GetAuthItem(provider_id_name) ?? '')
      clearPendingOperations()
    }
    super.UserAuth(controller, callback)
  }

  override DoLogin(providerId = ''): void {
    this.closeLogonWindow()
    this.setProvider(providerId)
    clearPendingOperations()
    super.DoLogin()
  }

  override onLoginPage(controller: Controller, address: string): boolean {
    if (!address.includes(client_id_name)) return false
    controller.client_id = this.ReadAndSaveAuthItem(address, client_id_name)
    return true
  }

  override DoLogout(): void {
    clearPendingOperations()
    super.DoLogout()
  }

  protected override onLogout(error?: unknown): void {
    super.onLogout()
    if (error) {
      logErrorMsg(`DoLogout call returns error ${error}`, 'auth')
      app.controller.ShowLoginError()
    }
    this.setProvider('')
    this.ClearAndSaveAuthItem(provider_id_name)
  }

  override UseAsGuest(): void {
    clearPendingOperations()
    super.UseAsGuest()
  }
}

export const InitAuth = (): VrkCCAuth => new VrkCCAuth()
