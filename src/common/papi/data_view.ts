import { hasProperties } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readList } from '../../core/data.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import type { PAPI } from '../PAPI.ts'
import { checkType, isList } from './check_parameter.ts'
import {
  type CacheKey,
  cachePeriod,
  type MethodDefinition,
  PAPIError,
  type PAPIRequest,
  withoutToken,
} from './method_definition.ts'

/** Parameters that go with every fetch of a view. The rest stays behind, so that the cache holds whole records. */
const passoverParameters = ['access_token', 'language', 'extra']

/** What a view holds for one value of its key. */
interface Entry {
  key: unknown
  /** The views of the next key, or a record. */
  view?: PAPIDataView
  record?: unknown
  /** The records that came with extra fields, by these: a later answer with others doesn't change them. */
  extraRecords: Map<string, unknown>
  /** The record is there and not known to be out of date. A seeded record never is: it holds the index fields only. */
  current: boolean
  expireTime: number
  fetch?: SyncPromise<unknown>
  /** The extra fields that the fetch under way asks for. */
  extra?: string
  /** The server has refused to tell of this one, and would refuse all that is asked with it. */
  isRefused?: boolean
}

/** A request that is yet to be sent. Until then others may ask for more records with it. */
interface Batch {
  /** The very list that will be sent. */
  values: unknown[]
  entries: Map<unknown, Entry>
  fetch: SyncPromise<unknown>
}

/** Field to value to the key values of the records that have it. */
type SeedIndex = Map<string, Map<string, unknown[]>>

/** The values of several parameters as one key. */
const compositeKey = (names: readonly string[], params: DataRecord) =>
  names.map((name) => (name in params ? `${name}=${params[name]}` : name)).join(',')

const extraOf = ({ params }: PAPIRequest) => readList(params['extra']).join()

function pickFields(record: unknown, fields: readonly unknown[]): unknown {
  if (!fields.length || !isRecord(record)) return record
  return Object.fromEntries(fields.map((field) => [field, record[String(field)]]))
}

/**
 * What the server has answered for one method, by the values of one of its keys. A view fetches only what it lacks, and
 * its answers have the shape of the server's own.
 *
 * A method that can be asked without a key starts with a seed: the keys and index fields of all its records. Filters
 * then choose from the seed which records to fetch.
 */
export class PAPIDataView {
  private readonly entries = new Map<string, Entry>()
  private index: SeedIndex | undefined
  private indexExpireTime = 0
  private seedFetch: SyncPromise<unknown> | undefined
  private isList = false
  /** By the parameters that go with them. */
  private readonly openBatches = new Map<string, Batch>()
  /** A flush has put another view in its place: nobody will read what this one holds. */
  isReplaced = false

  /** @param superKeys the keys above this view with their values */
  constructor(
    private readonly papi: PAPI,
    private readonly definition: MethodDefinition,
    private readonly key: CacheKey | undefined,
    private readonly subKeys: readonly CacheKey[],
    private readonly superKeys: DataRecord = {},
  ) {}

  /** Settles when the view holds what the request needs: at once when nothing has to be fetched. */
  requestData(request: PAPIRequest): SyncPromise<unknown> {
    if (!this.seedRequired || (this.index && this.indexExpireTime >= Date.now())) return this.handleRequest(request)
    this.seedFetch ??= this.requestSeed(request)
    return this.seedFetch.then(() => (this.isReplaced ? undefined : this.handleRequest(request)))
  }

  buildResponse(request: PAPIRequest): unknown {
    const fields = readList(request.params['fields'])
    const extra = extraOf(request)
    const values = this.keyValues(request)
    if (!values.length) console.log("PAPI didn't return data for the request.", withoutToken(request.params))

    const list: unknown[] = []
    const map: DataRecord = {}
    let single: unknown
    for (const value of values) {
      const entry = this.entries.get(String(value))
      const record = entry?.extraRecords.get(extra) ?? entry?.record
      const item = entry?.view ? entry.view.buildResponse(request) : pickFields(record, fields)
      single = item
      if (item === undefined) continue
      list.push(item)
      map[String(value)] = item
    }
    if (typeof this.key !== 'string') return single
    if (this.definition.returnField?.includes(this.key)) return map[String(values[0])]
    return this.isList ? list : map
  }

  /** Drops what is held for one value of the key. */
  flush(keyValue: unknown): void {
    this.entries.delete(String(keyValue))
  }

  private get seedRequired(): boolean {
    return typeof this.key === 'string' && !this.definition.parameters?.[this.key]?.required
  }

  private get indexFields(): string[] {
    const key = typeof this.key === 'string' ? [this.key] : []
    return [...new Set([...(this.definition.index ?? []), ...key, ...this.subKeys.flat()])]
  }

  /** The key values that a request names, or that its filters choose from the seed. */
  private keyValues({ params }: PAPIRequest): readonly unknown[] {
    const { key, index } = this
    if (key === undefined) return ['']
    if (typeof key !== 'string') return key.length > 1 ? [compositeKey(key, params)] : readList(params[key[0]!])
    const named = readList(params[key])
    if (named.length || !index) return named

    const all = [...(index.get(key)?.values() ?? [])].flat()
    const filters = Object.entries(params)
      .filter(([name, wanted]) => index.has(name) && wanted !== undefined && wanted !== null)
      .map(([name, wanted]) => new Set(readList(wanted).flatMap((value) => index.get(name)?.get(String(value)) ?? [])))
    return all.filter((value) => filters.every((chosen) => chosen.has(value)))
  }

  private entryFor(value: unknown): Entry {
    const name = String(value)
    let entry = this.entries.get(name)
    if (!entry) {
      const [nextKey, ...furtherKeys] = this.subKeys
      entry = { key: value, current: false, expireTime: Number.POSITIVE_INFINITY, extraRecords: new Map() }
      if (nextKey !== undefined) {
        const superKeys = { ...this.superKeys, [String(this.key)]: value }
        entry.view = new PAPIDataView(this.papi, this.definition, nextKey, furtherKeys, superKeys)
      }
      this.entries.set(name, entry)
    }
    return entry
  }

  private handleRequest(request: PAPIRequest): SyncPromise<unknown> {
    const values = this.keyValues(request)
    const entries = new Map(values.map((value) => [value, this.entryFor(value)]))
    if (this.subKeys.length) {
      return SyncPromise.all([...entries.values()].map((entry) => entry.view?.requestData(request)))
    }
    const fields = readList(request.params['fields'])
    if (this.index && fields.length && fields.every((field) => this.indexFields.includes(String(field)))) {
      return SyncPromise.resolve(undefined)
    }

    // Extra fields are not among what the cache knows of a record: only a fetch that is still under way can serve them.
    const extra = extraOf(request)
    const fetches = new Set<SyncPromise<unknown>>()
    const missing: [unknown, Entry][] = []
    for (const [value, entry] of entries) {
      if (!extra && this.isCurrent(entry, value)) continue
      if (entry.fetch && (!extra || entry.extra === extra)) fetches.add(entry.fetch)
      else missing.push([value, entry])
    }
    for (const fetch of this.fetchMissing(request, missing, extra)) fetches.add(fetch)
    return SyncPromise.all([...fetches])
  }

  private isCurrent(entry: Entry, value: unknown): boolean {
    // The id 7 and the text "7" share an entry, but a list holds a record for one of them only.
    if (entry.record === undefined && entry.key !== value) return false
    return entry.current && entry.expireTime >= Date.now()
  }

  /** The rows of a list ask one by one, all in one turn: what they ask for goes out in as few requests as possible. */
  private fetchMissing(request: PAPIRequest, missing: [unknown, Entry][], extra: string): SyncPromise<unknown>[] {
    if (!missing.length) return []
    const { key, definition } = this
    const names = [...(typeof key === 'string' ? [] : (key ?? [])), ...passoverParameters]
    const passed = names.filter((name) => name in request.params).map((name) => [name, request.params[name]])
    const together = JSON.stringify(passed)
    const takesList = typeof key === 'string' && isList(definition.parameters?.[key]?.type ?? '')
    return missing.map(([value, entry]) => {
      let batch = entry.isRefused ? undefined : this.openBatches.get(together)
      if (!batch || batch.values.length >= (takesList ? this.papi.requestItemLimit : 1)) {
        batch = this.openBatch(request, { ...this.superKeys, ...Object.fromEntries(passed) }, extra)
        if (!entry.isRefused) this.openBatches.set(together, batch)
      }
      batch.values.push(value)
      batch.entries.set(value, entry)
      Object.assign(entry, { fetch: batch.fetch, extra })
      return batch.fetch
    })
  }

  private openBatch({ group, method }: PAPIRequest, params: DataRecord, extra: string): Batch {
    const values: unknown[] = []
    if (typeof this.key === 'string') params[this.key] = values
    // The request is sent by a timer that starts after this one, and so ends after it.
    setTimeout(() => this.openBatches.clear())
    // An answer goes into these entries only: when a flush has dropped them meanwhile, it is out of date.
    const entries = new Map<unknown, Entry>()
    const fetch = this.papi.remote
      .request({ params, group, method })
      .then((answer) => this.keepAnswer(answer, entries, extra))
    const forget = (error?: unknown) => {
      const isRefused = entries.size === 1 && error instanceof PAPIError && error.code !== undefined
      for (const entry of entries.values()) {
        entry.isRefused = isRefused
        if (entry.fetch === fetch) entry.fetch = undefined
      }
    }
    fetch.then(() => forget(), forget)
    return { values, entries, fetch }
  }

  /** The part of an answer that belongs to this view's place below the keys above it. */
  private ownPart(answer: unknown): unknown {
    let part = answer
    for (const value of Object.values(this.superKeys)) {
      if (isRecord(part) && String(value) in part) part = part[String(value)]
    }
    return part
  }

  private keepAnswer(answer: unknown, entries: ReadonlyMap<unknown, Entry>, extra: string): void {
    const { key } = this
    const part = this.ownPart(answer)
    if (part === undefined || part === null) return
    const isList = typeof key === 'string' && Array.isArray(part)
    // An empty answer says nothing of the others' shape.
    if (hasProperties(part)) this.isList = isList
    for (const [value, entry] of entries) {
      entry.key = value
      if (typeof key !== 'string') entry.record = part
      else if (isList) entry.record = part.find((item) => isRecord(item) && item[key] === value)
      else if (isRecord(part) && String(value) in part) entry.record = part[String(value)]
      if (extra) entry.extraRecords.set(extra, entry.record)
      entry.current = true
      entry.expireTime = this.expireTime(hasProperties(part))
    }
  }

  private requestSeed({ params: { access_token }, group, method }: PAPIRequest): SyncPromise<unknown> {
    const params: DataRecord = { ...this.superKeys, fields: this.indexFields }
    if (access_token !== undefined) params['access_token'] = access_token
    const forget = () => {
      this.seedFetch = undefined
    }
    const seed = this.papi.remote
      .request({ params, group, method })
      .then((answer) => this.applySeed(this.ownPart(answer)))
    seed.then(forget, forget)
    return seed
  }

  private applySeed(part: unknown): void {
    const key = this.key as string
    const index: SeedIndex = new Map()
    this.index = index
    this.isList = Array.isArray(part)
    const records = Array.isArray(part) ? part.map((record) => [record?.[key], record]) : Object.entries(part ?? {})
    for (const [keyValue, record] of records) {
      // Asked for, what is no id would have all others refused with it.
      if (!isRecord(record) || !this.isKeyValue(keyValue)) continue
      const fields = this.indexFields.filter((field) => field in record)
      for (const field of fields) {
        const byValue = index.get(field) ?? new Map<string, unknown[]>()
        index.set(field, byValue)
        const value = String(field === key ? keyValue : record[field])
        byValue.set(value, [...(byValue.get(value) ?? []), keyValue])
      }
      const entry = this.entryFor(keyValue)
      if (this.isCurrent(entry, keyValue)) continue
      entry.record = Object.fromEntries(fields.map((field) => [field, record[field]]))
      entry.current = false
    }
    this.indexExpireTime = this.expireTime(index.size > 0)
  }

  private isKeyValue(value: unknown): boolean {
    const description = this.definition.parameters?.[this.key as string]
    return !description || checkType(description, value)
  }

  /** An answer without any content may be a mistake of the server's, who is soon asked again. */
  private expireTime(hasContent: boolean): number {
    return Date.now() + cachePeriod(hasContent ? this.definition.cache : 'moment')
  }
}
