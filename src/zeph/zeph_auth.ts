import {
  AuthBase,
  access_token_name,
  account_id_name,
  decodeParameter,
  live_access_token_name,
  nickname_name,
} from '../common/auth.ts'
import { initNotifications } from '../common/notifications.ts'
import { AppConfig } from '../config.ts'
import { app, type Controller } from '../core/app.ts'
import { readText } from '../core/data.ts'
import { forgetPurchases } from '../core/purchase_state.ts'
import { getRealmConfig, getRealmName, type RealmRecord } from '../core/realms.ts'
import { request } from '../platform/http.ts'

declare module '../core/app.ts' {
  interface Controller {
    live_access_token?: string
  }
}

/** Signs players in with their account of the publisher. */
export class ZephAuth extends AuthBase {
  protected override readonly loginItems = [access_token_name, account_id_name, nickname_name, live_access_token_name]

  /** On for test servers whose certificate the phone has to accept first. */
  private readonly isSeeded = !!AppConfig['seed_https_cert']
  override readonly needsAccountRecord = !this.isSeeded
  override readonly loginWindowOptions = [
    'location=yes',
    // The session holds what the phone has just accepted.
    ...(this.isSeeded ? [] : ['clearsessioncache=yes,clearcache=yes']),
    'closebuttoncaption=X,toolbarposition=top',
  ].join()

  override StoragePrefix(): string {
    return 'ZEPH_auth_'
  }

  override getProvider(): string {
    return readText(AppConfig['defaultProviderId'])
  }

  override GetLoginUrl({ login, appId }: RealmRecord): string {
    return `${login}/vrk/auth/login/?application_id=${appId}&display=popup`
  }

  // The player on the controller

  override setPlayerContextFromStorage(controller: Controller): void {
    super.setPlayerContextFromStorage(controller)
    controller.live_access_token = decodeParameter(this.GetAuthItem(live_access_token_name) ?? '')
  }

  override setPlayerContextFromUrl(controller: Controller, address: string, callback: () => void): void {
    // A guest can choose a country too.
    forgetPurchases(controller)
    controller.live_access_token = decodeParameter(this.ReadAndSaveAuthItem(address, live_access_token_name))
    super.setPlayerContextFromUrl(controller, address, callback)
  }

  protected override emptyPlayerContext(controller: Controller): void {
    super.emptyPlayerContext(controller)
    controller.live_access_token = ''
    forgetPurchases(controller)
  }

  override onVerified(controller: Controller): void {
    super.onVerified(controller)
    this.GetPaymentToken(getRealmConfig(getRealmName()), controller.access_token ?? '')
    initNotifications()
  }

  /** A second tap closes the login page that the first one has opened. */
  override DoLogin(): void {
    if (!this.closeLogonWindow()) super.DoLogin()
  }

  protected override openLoginPage(realm: RealmRecord): void {
    if (this.isSeeded) this.seedHttpsCertAndDoLogin(realm)
    else super.openLoginPage(realm)
  }

  /** Whatever comes of the first request, the phone knows the certificate then. */
  seedHttpsCertAndDoLogin(realm: RealmRecord): void {
    request({ url: this.GetLoginUrl(realm) }, () => super.openLoginPage(realm))
  }

  /** Fetches what opens the purchase host to the player, and then how he pays. Nobody waits for it. */
  GetPaymentToken(realm: RealmRecord, access_token: string): void {
    import('../core/purchasing/payment_token.ts').then(({ fetchPaymentToken }) => {
      fetchPaymentToken(realm, access_token).then(learnHowToPay)
    }, console.log)
  }
}

/** Only the shop needs it, and most players never open that. */
function learnHowToPay(): void {
  if (!app.controller.jvniToken) return
  import('../core/purchasing/card_provider.ts').then((provider) => provider.getBraintreeClientToken(), console.log)
  import('../core/purchasing/payment_methods.ts').then((methods) => methods.getPurchasingMethods(), console.log)
}

export const InitAuth = (): ZephAuth => new ZephAuth()
