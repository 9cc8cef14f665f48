import { AppConfig } from '../../config.ts'
import { app } from '../../core/app.ts'
import { isRecord } from '../../core/data.ts'
import type { PAPI } from '../PAPI.ts'
import type { PAPIMethod } from '../PAPIBase.ts'

/** Ends guest use and opens the provider's login page. */
export function signIn(providerId: string | undefined): void {
  app.controller.usingAsGuest = false
  app.controller.authHandler.DoLogin(providerId)
}

/** Outside a device, developers get their own account instead. */
export function enterAsGuest(): void {
  if (!(app.ripple && DoFakeLogin())) app.controller.authHandler.UseAsGuest()
}

/** Opens a screen of choices over the login screen, which the way back leads to. */
export function openChoices(layoutName: string): void {
  app.controller.fabricateLoginScreenNavHistory()
  app.controller.transition('content', layoutName, null, true)
}

/** Signs in with the developer account of the configuration; false when there is none. The login isn't stored. */
function DoFakeLogin(): boolean {
  const account = AppConfig['debugAccount']
  if (!isRecord(account)) return false
  const { controller } = app
  const { access_token, account_id, XSTSToken, live_access_token, gamerTag, userXID, userHash } = account
  Object.assign(controller, { access_token, account_id })
  // Every game's client has this group.
  const papi = controller.getPapi() as (PAPI & { account: { info: PAPIMethod } }) | null
  papi?.account.info(account_id, { access_token }, (error: Error | null) => {
    if (error) {
      console.log(error.message)
      Object.assign(controller, { access_token: null, account_id: null, usingAsGuest: true })
      controller.transition('content', 'guestApp', null, true)
      return
    }
    if (XSTSToken) Object.assign(controller, { live_access_token, gamerTag, userXID, userHash, XToken: XSTSToken })
    controller.UpdateContext({ loggedInId: account_id })
    controller.transition('content', 'app', null, true)
  })
  return true
}
