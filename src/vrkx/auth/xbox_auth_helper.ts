import { decodeParameter, live_access_token_name } from '../../common/login_markers.ts'
import { AppConfig } from '../../config.ts'
import type { Controller } from '../../core/app.ts'
import { asText, isRecord } from '../../core/data.ts'
import { getRealmConfigAsync } from '../../core/realms.ts'
import type { HttpRequest } from '../../platform/http.ts'
import { CCAuthHelper, type ExchangeCallback } from './cc_auth_helper.ts'
import type { PlatformData } from './platform_data.ts'

/** Signs in to Xbox Live in two steps: one gives a token of the user, the next a token for its services. */
export class XBoxAuthHelper extends CCAuthHelper {
  override setPlayerContextFromUrl(controller: Controller, address: string, callback: ExchangeCallback): void {
    controller.live_access_token = decodeParameter(this.auth.ReadAndSaveAuthItem(address, live_access_token_name))
    this.GetMSXToken(controller, callback)
  }

  GetMSXToken(controller: Controller, callback: ExchangeCallback): void {
    const { live_access_token } = controller
    if (!live_access_token) {
      callback('XBOX GetMSXToken has no token to send')
      return
    }
    const question = {
      name: 'XASU',
      request: tokenRequest(`${AppConfig['xboxUserHost']}/user/authenticate`, '0', {
        RelyingParty: AppConfig['xboxUserRelyingParty'],
        TokenType: 'JWT',
        Properties: { AuthMethod: 'RPS', SiteName: AppConfig['xboxSiteName'], RpsTicket: `d=${live_access_token}` },
      }),
      field: 'Token',
      missing: 'XBOX GetMSXToken returned no token',
    }
    this.ask(controller, question, callback, (SToken) => {
      this.auth.keepPlatformData(controller, { SToken })
      this.GetMSXSTSToken(controller, callback)
    })
  }

  /** Also renews a token that has expired. */
  GetMSXSTSToken(controller: Controller, callback: ExchangeCallback): void {
    getRealmConfigAsync((_error, { sandboxId }) => {
      controller.XToken = ''
      const question = {
        name: 'XSTS',
        request: tokenRequest(`${AppConfig['xboxXstsHost']}/xsts/authorize`, '1', {
          RelyingParty: AppConfig['xboxRelyingParty'],
          TokenType: 'JWT',
          Properties: { UserTokens: [controller.SToken], SandboxId: sandboxId },
        }),
        field: 'Token',
        missing: 'XBOX GetMSXSTSToken returned no token',
      }
      this.ask(controller, question, callback, (XToken, { DisplayClaims }) => {
        this.auth.keepPlatformData(controller, { XToken, ...readClaims(DisplayClaims) })
        callback()
      })
    })
  }
}

const tokenRequest = (url: string, contractVersion: string, json: object): HttpRequest => ({
  method: 'POST',
  url,
  headers: { 'x-xbl-contract-version': contractVersion },
  json,
})

/** What the token says of its user; what it doesn't say leaves the player's data as they were. */
function readClaims(claims: unknown): PlatformData {
  const users = isRecord(claims) ? claims['xui'] : undefined
  const user = Array.isArray(users) ? users[0] : undefined
  if (!isRecord(user)) return {}
  const { gtg: gamerTag, xid: userXID, uhs: userHash } = user
  const told = Object.entries({ gamerTag, userXID, userHash }).map(([field, claim]) => [field, asText(claim)])
  return Object.fromEntries(told.filter(([, claim]) => claim))
}
