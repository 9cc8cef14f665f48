import { blankTokens } from '../../core/apptools.ts'
import type { DataRecord } from '../../core/data.ts'

/** How long an answer is kept, ms. */
const CACHE_PERIODS = {
  nocache: 0,
  moment: 5000,
  brief: 60_000,
  medium: 60 * 60_000,
  long: 12 * 60 * 60_000,
  always: Number.POSITIVE_INFINITY,
}

export type CachePolicy = keyof typeof CACHE_PERIODS

export const cachePeriod = (policy: string): number => CACHE_PERIODS[policy as CachePolicy] ?? Number.POSITIVE_INFINITY

/** A parameter name, or several whose values form one key together. */
export type CacheKey = string | readonly string[]

export interface ParameterDescription {
  /** "string" or "numeric", also with ",list" behind it. Of any other type all values are refused. */
  type: string
  required?: boolean
  /** The only values accepted. */
  values?: readonly unknown[]
}

/** One method of the web API, as the applets' method tables hold it. */
export interface MethodDefinition {
  /** Group, "/" and method. */
  name: string
  group: string
  method: string
  cache: CachePolicy
  /**
   * In the order in which the group's function takes them. Where answers are cached, limits do nothing, nor do
   * conditions that are neither keys nor in the index.
   */
  parameters?: Readonly<Record<string, ParameterDescription>>
  /** The parameters that answers are cached by; each nests one level below the one before it. */
  keys?: readonly CacheKey[]
  /** The fields of the seed index, for methods that can be asked without a key. */
  index?: readonly string[]
  /** Keys at whose level the answer is taken out of its envelope. */
  returnField?: readonly string[]
  methodtype?: 'POST'
  /** A POST that does no harm when the server gets it twice. All others are changes, and sent once. */
  isRepeatable?: true
  /** How long the answer may take, ms, in place of the usual limits. */
  timeLimit?: number
}

export type MethodTable = Readonly<Record<string, MethodDefinition>>

/** One request on its way to the cache or the server. */
export interface PAPIRequest {
  params: DataRecord
  group: string
  method: string
  methodtype?: 'POST'
  /** The server mustn't get it twice. */
  isChange?: boolean
  timeLimit?: number | undefined
}

/** A call's parameters as errors and log lines may show them. */
export const withoutToken = (params: DataRecord): DataRecord => ({ ...params, access_token: null })

/** The error of every failed call. */
export class PAPIError extends Error {
  /** The web API's error code; none for transport failures and calls refused before they were sent. */
  code?: string
  meta?: { method: string; params: DataRecord }

  /** @param timedOut no answer came in time: whoever waits has waited long enough, so don't ask again */
  constructor(
    message: string,
    code?: string,
    readonly timedOut = false,
  ) {
    super(blankTokens(message))
    if (code !== undefined) this.code = code
  }
}
