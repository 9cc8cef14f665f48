import type { DataRecord } from '../core/data.ts'
import { SyncPromise } from '../core/syncObject.ts'
import type { PAPI } from './PAPI.ts'
import { checkParameter, checkType } from './papi/check_parameter.ts'
import { inTimeForPage } from './papi/in_time_for_page.ts'
import {
  type MethodDefinition,
  type MethodTable,
  PAPIError,
  type PAPIRequest,
  type ParameterDescription,
  withoutToken,
} from './papi/method_definition.ts'

export type PAPICallback = (error: PAPIError | null, result?: unknown) => void

/**
 * Calls one method of the web API. It takes the required parameters in the order of the method table, then an options
 * map, which may be left out, and a callback. Two options are for the client itself: `nocache` passes the cache by,
 * `prefetch` fills it without holding up anything, not even a flush.
 */
export interface PAPIMethod {
  (...parametersOptionsAndCallback: unknown[]): void
  /** The same without the callback. */
  promise(...parametersAndOptions: unknown[]): SyncPromise<unknown>
  _methodInfo: MethodDefinition
}

/** A group of the web API with a function for each method of its table. */
export type PAPIGroup<Table extends MethodTable = MethodTable> = PAPIGroupBase & { [method in keyof Table]: PAPIMethod }

export class PAPIGroupBase {
  constructor(
    readonly group: string,
    readonly methods: MethodTable,
    private readonly papi: PAPI,
  ) {
    for (const name of Object.keys(methods)) Object.assign(this, { [name]: this.createMethod(name) })
  }

  private createMethod(name: string): PAPIMethod {
    const definition = this.methods[name]!
    const requiredNames = Object.entries(definition.parameters ?? {})
      .filter(([name, { required }]) => required && name !== 'application_id')
      .map(([name]) => name)
    const call = (...args: unknown[]) => {
      const required = Object.fromEntries(requiredNames.map((name, index) => [name, args[index]]))
      const [optional, callback] = args.slice(requiredNames.length)
      this.genericRequest(name, required, optional as DataRecord, callback as PAPICallback)
    }
    const promise = (...args: unknown[]) =>
      new SyncPromise<unknown>((accept, reject) => {
        const options = args[requiredNames.length] ?? {}
        const parameters = requiredNames.map((_, index) => args[index])
        call(...parameters, options, (error: PAPIError | null, result: unknown) =>
          error ? reject(error) : accept(result),
        )
      })
    return Object.assign(call, { promise, _methodInfo: definition })
  }

  /** Checks a call and sends it, through the cache where the method has one. */
  genericRequest(
    method: string,
    required: DataRecord,
    optional: DataRecord | PAPICallback | undefined | null,
    callback?: PAPICallback,
  ): void {
    if (typeof optional === 'function') {
      this.genericRequest(method, required, undefined, optional as PAPICallback)
      return
    }
    const { papi } = this
    const definition = this.methods[method]!
    const options = optional ?? {}
    // The language stays in the caller's map: who uses a map again passes a copy.
    if (definition.parameters?.['language'] && !options['language']) options['language'] = papi.language
    const params = this.combineParameters(required, options, papi.getAutoFillParameters())

    for (const [name, description] of Object.entries(definition.parameters ?? {})) {
      const problem = checkParameter(params, name, description)
      if (problem) {
        this.error(definition, params, problem, callback)
        return
      }
    }

    const request: PAPIRequest = { params, group: this.group, method }
    if (definition.methodtype) {
      request.methodtype = definition.methodtype
      request.isChange = !definition.isRepeatable
      request.timeLimit = definition.timeLimit
    }
    const uncached = definition.cache === 'nocache' || definition.methodtype === 'POST' || options['nocache'] === true
    const answer = uncached ? papi.remote.request(request) : papi.local.request(request)
    const awaited = request.isChange ? answer : inTimeForPage(answer, definition.name)
    awaited.then(
      (result) => callback?.(null, result),
      (reason) => this.error(definition, params, reason, callback),
    )
  }

  /** No caller can pass for another application. */
  combineParameters(required: DataRecord, optional: DataRecord, autoFill: DataRecord): DataRecord {
    return { ...optional, ...required, ...autoFill }
  }

  /** Whether a value is acceptable for a parameter. */
  checkType(info: ParameterDescription, value: unknown): boolean {
    return checkType(info, value)
  }

  private error(definition: MethodDefinition, params: DataRecord, reason: unknown, callback?: PAPICallback): void {
    const error = reason instanceof Error ? (reason as PAPIError) : new PAPIError(String(reason))
    error.meta = { method: definition.name, params: withoutToken(params) }
    if (!callback) throw error
    callback(error)
  }

  /** Drops cached answers: of one method or of the whole group, all of them or those of one key value. */
  flush(method?: PAPIMethod, key?: unknown): void {
    const names = method ? [method._methodInfo.name] : Object.keys(this.methods).map((name) => `${this.group}/${name}`)
    this.papi.flush(names, key)
  }
}
