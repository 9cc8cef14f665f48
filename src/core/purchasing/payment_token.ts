import { type HttpRequest, request } from '../../platform/http.ts'
import { app } from '../app.ts'
import { safeParse } from '../apptools.ts'
import { isRecord, readRecord, readText } from '../data.ts'
import { getRealmConfig, getRealmName, type RealmRecord } from '../realms.ts'
import { SyncPromise } from '../syncObject.ts'

const ask = (details: HttpRequest) =>
  new SyncPromise<unknown>((accept) => {
    request(details, (failure, answer) => accept(failure ? null : safeParse(answer)))
  })

/**
 * Gets what opens the purchase host to the player, in two steps; the first one also tells the country that he pays in.
 * The promise is kept whatever comes of it.
 */
export function fetchPaymentToken({ api, appId }: RealmRecord, access_token: string): SyncPromise<void> {
  const { controller } = app
  // What comes when the player has signed out would belong to the next one.
  const isSignedIn = () => controller.access_token === access_token
  if (!isSignedIn()) return SyncPromise.resolve(undefined)

  const keepAccount = (answer: unknown) => {
    if (!isSignedIn()) return null
    const { jvni_access_token_location, country } = readRecord(readRecord(answer)['data'])
    const url = readText(jvni_access_token_location)
    controller.paymentTokenLocation = url
    // The player may have confirmed one meanwhile.
    controller.userStatedCountry ||= readText(country)
    // The phone must not store the token.
    return url ? ask({ url, cache: 'no-store' }) : null
  }
  const keepToken = (answer: unknown) => {
    if (!isSignedIn()) return
    controller.paymentTokenRequest = undefined
    if (!isRecord(answer)) controller.jvniToken = null
    else if (answer['access_token']) controller.jvniToken = readText(answer['access_token'])
  }
  const url = `${api}/psszeph/auth/paymenttoken/`
  controller.paymentTokenRequest ??= ask({ method: 'POST', url, fields: { application_id: appId, access_token } })
    .then(keepAccount)
    .then(keepToken)
  return controller.paymentTokenRequest
}

/**
 * Calls back when the player's token and country are known, at once if they are, or when they can't be got: who needs
 * them next has them asked for again.
 */
export function withPaymentToken(callback: () => void): void {
  const { access_token, jvniToken } = app.controller
  if (!access_token || jvniToken) callback()
  else fetchPaymentToken(getRealmConfig(getRealmName()), access_token).then(callback)
}
