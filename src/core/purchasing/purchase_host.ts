import { type HttpFailure, request } from '../../platform/http.ts'
import { app } from '../app.ts'
import { hasProperties, safeParse } from '../apptools.ts'
import { hasMembers, readRecord, readText } from '../data.ts'

/**
 * The purchase host names its refusals in the status line: that text is the error.
 *
 * @param isRefused false when nobody knows whether the purchase host has done what it was asked for
 */
export type Answered = (error: string | null, answer?: unknown, isRefused?: boolean) => void

/** In this order. What has no value stays out of the address. */
export type Fields = Record<string, string | undefined>

/** What moves money has to be waited for, ms: given up too early, a payment that went through would be told as failed. */
const MONEY_TIME_LIMIT = 90_000
const moneyPaths = ['create_order/', 'pay/']

/** What went wrong with a request to the purchase host, if anything has. */
export function errorOf(failure: HttpFailure | null, answer: unknown): string | null {
  if (failure) return failure.statusText || failure.error
  const { status, error } = readRecord(safeParse(answer))
  // The network of a hotel puts its login page in place of any answer.
  const isWebPage = /^\s*</.test(readText(answer))
  const isError = hasMembers(error) ? hasProperties(error) : !!error
  return isWebPage || status === 'error' || isError ? 'No answer of the purchase host' : null
}

/**
 * Asks the purchase host for the signed-in player. Addresses hold his payment token and answers his phone number, so a
 * log line names neither.
 */
export function askPurchaseHost(path: string, ownFields: Fields, callback: Answered): void {
  const { controller } = app
  const { access_token, jvniToken, account_id } = controller
  const fields = { token: jvniToken ?? '', spa_id: account_id ?? '', ...ownFields }
  const given = Object.entries(fields).filter((field): field is [string, string] => field[1] !== undefined)
  const url = `${controller.getRealmConfig()?.['igpHost']}${path}`
  const timeLimit = moneyPaths.includes(path) ? MONEY_TIME_LIMIT : undefined
  // Orders and payments are GET requests too: a stored answer would tell of another one.
  request({ url, fields: Object.fromEntries(given), cache: 'no-store', timeLimit }, (failure, answer) => {
    // An answer for a player who is gone must not change what the next one sees.
    const isSignedIn = app.controller.access_token === access_token
    const error = isSignedIn ? errorOf(failure, answer) : 'signed out'
    console.log(`${path} ${error ?? 'is answered'}`)
    if (error === null) callback(null, answer)
    else callback(error, undefined, isSignedIn && !!failure && failure.status >= 400 && failure.status < 500)
  })
}
