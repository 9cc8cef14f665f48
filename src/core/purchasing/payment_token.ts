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
 * The promise is never rejected.
 */
export function fetchPaymentToken({ api, appId }: RealmRecord, access_token: string): SyncPromise<void> {
  const { controller } = app
  // What comes when the player has signed out would belong to the next one.
  const isSignedIn = () => controller.access_token === access_token
  if (!isSignedIn()) return SyncPromise.resolve(undefined)

  const keepAccount = (answer: unknown) => {
    if (!isSignedIn()) return null
    controller.countryRequest = undefined
    const { data } = readRecord(answer)
    const { jvni_access_token_location, country } = readRecord(data)
    const url = readText(jvni_access_token_location)
    controller.paymentTokenLocation = url
    // The player may have confirmed one meanwhile.
    if (isRecord(data)) controller.userStatedCountry ||= readText(country)
    // The phone must not store the token.
    return url ? ask({ url, cache: 'no-store' }) : null
  }
  const keepToken = (answer: unknown) => {
    if (!isSignedIn()) return
    controller.paymentTokenRequest = undefined
    if (!isRecord(answer)) controller.jvniToken = null
    else if (answer['access_token']) controller.jvniToken = readText(answer['access_token'])
  }
  if (!controller.paymentTokenRequest) {
    const url = `${api}/psszeph/auth/paymenttoken/`
    controller.countryRequest = ask({ method: 'POST', url, fields: { application_id: appId, access_token } })
    // First in line: who waits for the country finds it kept.
    controller.paymentTokenRequest = controller.countryRequest.then(keepAccount).then(keepToken)
  }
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

/**
 * Calls back when it is known whether the player has a country, or can't be learnt. When the last try has failed, that is
 * at once: who looks around in the shop doesn't wait for each page.
 */
export function withCountry(callback: () => void): void {
  const { controller } = app
  // Nobody may have asked yet.
  if (controller.jvniToken === undefined) withPaymentToken(() => {})
  const { userStatedCountry, countryRequest } = controller
  if (userStatedCountry || !countryRequest) callback()
  else countryRequest.then(callback)
}
