import { AppConfig } from '../../config.ts'
import { describeHttpFailure } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { request as httpRequest, withoutTokens } from '../../platform/http.ts'
import type { PAPI } from '../PAPI.ts'
import { PAPIError, type PAPIRequest, withoutToken } from './method_definition.ts'

/** Whether an error says nothing of what was asked: there was no answer, or the server is busy. The next try may tell. */
export const saysNothing = (error: unknown): boolean =>
  [undefined, 'SOURCE_NOT_AVAILABLE'].includes((error as PAPIError).code)

/** A guest's token is empty, and the server would refuse it. Other empty texts are values too. */
const isLeftOut = ([name, value]: [string, unknown]): boolean =>
  value === undefined || value === null || (name === 'access_token' && value === '')

function formFields(params: DataRecord): Record<string, string> {
  const set = Object.entries(params).filter((param) => !isLeftOut(param))
  return Object.fromEntries(set.map(([name, value]) => [name, Array.isArray(value) ? value.join(',') : String(value)]))
}

/** Reads the envelope of an answer and gives its payload. */
function readAnswer(url: string, answer: unknown, sent: Record<string, string>): unknown {
  if (answer === undefined || answer === null || answer === '') throw new PAPIError(`${url}: No Response`)
  let envelope = answer
  if (typeof answer === 'string') {
    try {
      envelope = JSON.parse(answer)
    } catch {
      throw new PAPIError(`${url}: The answer is not JSON`)
    }
  }
  if (!isRecord(envelope)) throw new PAPIError(`${url}: The answer is no record`)
  if (envelope['status'] === 'ok') return envelope['data']
  const { message } = readRecord(envelope['error'])
  if (typeof message !== 'string') throw new PAPIError(`${url}: Unknown error`)
  const code = withoutTokens(message, sent)
  throw new PAPIError(`${url}: ${code}`, code)
}

/** The one place where the client talks to the server. */
export class PAPIRequestService {
  constructor(
    private readonly papi: PAPI,
    private readonly rootURL: string,
    readonly base: string,
  ) {}

  /** Sends a request on a later turn; the promise gets the answer's payload or a `PAPIError`. */
  request({ params, group, method, methodtype, isChange, timeLimit }: PAPIRequest): SyncPromise<unknown> {
    const url = `${[this.rootURL, this.base, group, method].join('/')}/`
    Object.assign(params, this.papi.getAutoFillParameters())
    const { papiTimesToRetry, papiShouldRetry } = AppConfig
    const sending = { method: methodtype ?? 'GET', url, since: performance.now(), timeLimit }
    let shouldRetry = papiShouldRetry
    let retries = 0

    return new SyncPromise((accept, reject) => {
      const fail = (error: PAPIError) => {
        // The server may have made the change before the connection broke, and would refuse to make it again.
        const mayBeMade = isChange && error.code === undefined
        shouldRetry &&= !error.timedOut && saysNothing(error) && !mayBeMade
        if (shouldRetry && retries < papiTimesToRetry) {
          retries++
          attempt()
          return
        }
        if (shouldRetry) error.message += ` Retried: ${retries} times`
        error.message += ` Params: ${JSON.stringify(withoutToken(params))}`
        reject(error)
      }
      const attempt = () => {
        const fields = formFields(params)
        httpRequest({ ...sending, fields }, (failure, answer) => {
          let data: unknown
          try {
            if (failure) throw new PAPIError(describeHttpFailure(failure, url), undefined, failure.timedOut)
            data = readAnswer(url, answer, fields)
          } catch (error) {
            fail(error as PAPIError)
            return
          }
          accept(data)
        })
      }
      setTimeout(attempt)
    })
  }
}
