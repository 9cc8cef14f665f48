/*
 * Follows one login through an in-app window. The addresses that start to load go to onPage, which
 * checks them for the markers of success, cancellation and failure. A success runs through
 * takeResult, where the auth object takes the player's context from the address and asks for the
 * account, and then ends in accept or refuse. The account's answer and the window's exit can come
 * in either order, so the two share isOpen and isVerified to start the app over after a verified
 * login.
 */
import { AppConfig } from '../config.ts'
import { app } from '../core/app.ts'
import { isObjectEmpty } from '../core/apptools.ts'
import { isRecord } from '../core/data.ts'
import { logErrorMsg } from '../core/logging.ts'
import { keepRealm, type RealmRecord } from '../core/realms.ts'
import { type InAppWindow, openInAppBrowser } from '../platform/in_app_browser.ts'
import type { AuthBase } from './auth.ts'
import {
  access_token_name,
  account_id_name,
  readParameter,
  status_auth_cancel,
  status_error,
  status_error_code,
  status_gamertagproblem,
  status_ok_name,
} from './login_markers.ts'

/**
 * A relative address such as "/login" resolves against the page's base and so gives the app's own
 * host. A port other than the scheme's default is part of the result.
 */
const hostOf = (address: string) => new URL(address, document.baseURI).host

/** One run through the login page: follows the addresses that its window goes through until one tells the outcome. */
export class LoginAttempt {
  /**
   * Turns false with the window's exit event, not yet when close() is called.
   */
  isOpen = true
  private readonly window: InAppWindow
  private hasResult = false
  private isVerified = false

  constructor(
    private readonly auth: AuthBase,
    private readonly realm: RealmRecord,
  ) {
    const { controller } = app
    this.window = openInAppBrowser(auth.GetLoginUrl(realm), auth.loginWindowOptions, {
      loadstart: (address) => this.onPage(address),
      loaderror: () => this.onLoadError(),
      // A window that is still open at the verification starts the app over here; one that was
      // closed earlier leaves that to accept.
      exit: () => {
        this.isOpen = false
        controller.logonWindow = undefined
        if (this.isVerified) auth.startOver('app')
      },
    })
    controller.logonWindow = this.window
  }

  close(): void {
    this.window.close()
  }

  private onPage(address: string): void {
    // The window stays a while after its result, and nothing that it shows then counts.
    if (this.hasResult) return
    // The order matters: an accepted result never reaches onLoginPage, and a page that onLoginPage
    // claims isn't searched for the markers below.
    if (this.isResult(address)) {
      this.takeResult(address)
    } else if (this.auth.onLoginPage(app.controller, address)) {
      return
    } else if (address.includes(status_auth_cancel)) {
      // Cancelling closes the window without an error message, unlike fail.
      logErrorMsg('user cancelled login from confirm screen', 'auth')
      this.close()
    } else if (address.includes(status_gamertagproblem)) {
      this.fail('Gamertag problem, likely having trouble communicating with MS servers')
    } else if (address.includes(status_error) || address.includes(status_error_code)) {
      this.fail(`General error, url=${address}`)
    }
  }

  private onLoadError(): void {
    if (this.hasResult) return
    logErrorMsg('ERROR: DoLogin returns loaderror', 'auth')
    app.controller.ShowLoginError()
  }

  /** Any page could carry a login in its address and sign the user in as somebody else, so not every host may. */
  private isResult(address: string): boolean {
    if (![status_ok_name, access_token_name, account_id_name].every((marker) => address.includes(marker))) return false
    // Hosts are compared whole, so a subdomain of a listed host needs an entry of its own.
    const hosts = [hostOf(this.realm.login), hostOf(this.realm.api), ...AppConfig.loginResultHosts]
    const host = hostOf(address)
    if (hosts.includes(host)) return true
    logErrorMsg(`A login from ${host} doesn't count: loginResultHosts doesn't name it`, 'auth')
    return false
  }

  private takeResult(address: string): void {
    this.hasResult = true
    keepRealm(this.realm)
    const { auth } = this
    const { controller } = app
    // The token identifies this attempt. Once the controller holds another one, a late answer
    // neither clears the player's context nor shows an error.
    const token = readParameter(address, access_token_name) ?? ''
    // The user may have closed the window and gone on in another way before the answers are there.
    const isCurrent = () => controller.access_token === token

    const refuse = (problem: string, message?: string) => {
      if (!isCurrent()) return
      auth.clearPlayerContext(controller)
      this.fail(problem, message)
    }
    const judge = (answer: unknown) => {
      if (!isRecord(answer)) refuse('DoLogin call to account/info returns empty result')
      else if (auth.needsAccountRecord && isObjectEmpty(answer[controller.account_id ?? '']))
        refuse('DoLogin call to account/info returns null data', auth.noRecordText)
      else if (isCurrent()) this.accept()
    }
    auth.setPlayerContextFromUrl(controller, address, (problem) => {
      if (problem !== undefined) refuse(problem)
      else if (isCurrent()) {
        // As the second argument of then, the error handler gets failures of the request but not
        // what judge itself throws.
        auth
          .requestAccountInfo(controller)
          .then(judge, (error) => refuse(`DoLogin call to account/info returns error ${error}`))
      }
    })
  }

  private accept(): void {
    // Has to be set before close(), since the exit handler reads it to decide whether to start
    // over.
    this.isVerified = true
    this.auth.onVerified(app.controller)
    if (this.isOpen) this.close()
    else this.auth.startOver('app')
  }

  /**
   * The problem goes to the log alone; the user's error display gets just the optional message.
   */
  private fail(problem: string, message?: string): void {
    logErrorMsg(problem, 'auth')
    this.close()
    app.controller.ShowLoginError(message)
  }
}
