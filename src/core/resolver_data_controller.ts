import type { Controller } from './app.ts'
import { getObjectValue, setObjectValue } from './apptools.ts'
import { type DataRecord, hasMembers, isRecord } from './data.ts'
import { format } from './data_transform.ts'
import type { DataResolver } from './elementBase.ts'
import { executeExpression } from './expression_helper.ts'
import type { TileData } from './tilex/layout_types.ts'

/**
 * Where a result goes when it has several destinations: address to source for a single value, output list to item
 * mapping for a list. An item field that is the empty text stands for the whole item.
 */
export type ResultMapping = { [destination: string]: MappingSource | ResultMapping }

/** An expression over the result, or one with a value format for what it gives. */
type MappingSource = string | { data?: string; format?: string }

/** A setting's name, an address, or a mapping. */
export type Destination = string | ResultMapping

/** References may lead to further references, by mistake also round in a circle. */
const MAX_REFERENCES = 20

/**
 * Finds and writes named values for a plug-in, which need not know where they live: its settings, the tile data or the
 * global context. The name with "Ref" behind it holds the address of a value that lives somewhere else.
 */
export class ResolverDataController {
  /** Writes to the global context that `final` has yet to apply. */
  contextUpdate: DataRecord = {}
  needsContextUpdate = false
  /** Once it says so, nothing is written any more. */
  isOutdated?: () => boolean

  constructor(
    readonly def: DataRecord,
    readonly tileData: TileData,
    readonly contextContainer: Controller,
  ) {}

  getValue(name: string): unknown {
    return this._getValue(name, this.def, this.tileData, this.contextContainer.context)
  }

  getDefValue(name: string): unknown {
    return this._getValue(name, this.def, this.def, this.def)
  }

  getDataValue(name: string): unknown {
    return this._getValue(name, this.tileData, this.tileData, this.tileData)
  }

  getContextValue(name: string): unknown {
    const { context } = this.contextContainer
    return this._getValue(name, context, context, context)
  }

  setValue(name: Destination, value: unknown): void {
    this._setValue(name, value, this.tileData, this.contextUpdate)
  }

  setDataValue(name: Destination, value: unknown): void {
    this._setValue(name, value, this.tileData, this.tileData)
  }

  setContextValue(name: Destination, value: unknown): void {
    this._setValue(name, value, this.contextUpdate, this.contextUpdate)
  }

  /** Applies the pending writes to the global context in one step. */
  final(): void {
    if (!this.needsContextUpdate || this.isOutdated?.()) return
    const { contextUpdate } = this
    this.contextUpdate = {}
    this.needsContextUpdate = false
    this.contextContainer.UpdateContext(contextUpdate, false)
  }

  /** A key that is present ends the search, whatever it holds. */
  _getValue(name: string, settings: DataRecord, data: DataRecord, context: DataRecord, followed = 0): unknown {
    if (!name || followed > MAX_REFERENCES) return undefined
    const reference = `${name}Ref`
    // References of the settings count for every kind of look-up.
    const places = [
      [settings, this.def],
      [data, data],
      [context, context],
    ] as const
    for (const [values, references] of places) {
      if (Object.hasOwn(values, name)) return values[name]
      if (!Object.hasOwn(references, reference)) continue
      const address = references[reference]
      if (typeof address !== 'string') return undefined
      return this._getValue(address, this.def, this.tileData, this.contextContainer.context, followed + 1)
    }
    const { store, path } = readAddress(name)
    return readPath(store === 'data' ? data : context, path)
  }

  _setValue(name: Destination, value: unknown, data: DataRecord, context: DataRecord, followed = 0): void {
    if (this.isOutdated?.()) return
    if (typeof name !== 'string') {
      this.setMapped(name, value, data, context)
      return
    }
    const reference = `${name}Ref`
    const redirecting = [this.def, data, context].find((values) => Object.hasOwn(values, reference))
    if (redirecting) {
      const address = redirecting[reference] as Destination | null | undefined
      if (address && followed < MAX_REFERENCES) {
        this._setValue(address, value, this.tileData, this.contextUpdate, followed + 1)
      }
      return
    }
    const { store, path } = readAddress(name)
    if (!path.length) return
    const target = store === 'context' ? context : data
    writePath(target, path, value)
    if (target === this.contextUpdate) this.needsContextUpdate = true
  }

  private setMapped(mapping: ResultMapping, value: unknown, data: DataRecord, context: DataRecord): void {
    if (Array.isArray(mapping)) {
      console.log('NOT SUPPORTED')
      return
    }
    for (const [destination, source] of Object.entries(mapping)) {
      const mapped = Array.isArray(value)
        ? value.map((element) => this.mapItem(source as ResultMapping, element))
        : evaluate(source as MappingSource, value)
      this._setValue(destination, mapped, data, context)
    }
  }

  private mapItem(mapping: ResultMapping, element: unknown): unknown {
    let item: unknown = {}
    for (const [field, source] of Object.entries(mapping)) {
      const mapped = evaluate(source as MappingSource, element)
      if (!field) item = mapped
      else if (isRecord(item)) this._setValue(field, mapped, item, item)
    }
    return item
  }
}

/** Stands in for a resolver's controller and redirects what the resolver writes into one record after another. */
export class ResolverDataControllerProxy extends ResolverDataController {
  private readonly _controller: ResolverDataController
  private _target: DataRecord | undefined

  constructor(private readonly _resolver: DataResolver) {
    const { controller } = _resolver
    super(controller.def, controller.tileData, controller.contextContainer)
    this.contextUpdate = controller.contextUpdate
    this._controller = controller
    _resolver.controller = this
  }

  setTargetData(target: DataRecord): void {
    this._target = target
  }

  /** Gives the resolver its own controller back. */
  finish(): void {
    this._resolver.controller = this._controller
  }

  override _setValue(name: Destination, value: unknown, _data: DataRecord, context: DataRecord): void {
    if (this._target) this._controller._setValue(name, value, this._target, context)
  }
}

/** An address may begin with the store that it leads into. */
function readAddress(address: string): { store?: 'data' | 'context'; path: string[] } {
  const path = address ? address.split('.') : []
  const [store] = path
  return store === 'data' || store === 'context' ? { store, path: path.slice(1) } : { path }
}

/** Unlike `getObjectValue` it gives nothing, not null, for a path that leads through null. */
const readPath = (store: unknown, path: readonly string[]): unknown =>
  path.reduce((value, key) => (hasMembers(value) && Object.hasOwn(value, key) ? value[key] : undefined), store)

/** A missing value deletes the key. */
function writePath(store: DataRecord, path: readonly string[], value: unknown): void {
  if (value !== undefined) {
    setObjectValue(store, path.join('.'), value)
    return
  }
  const holder = readPath(store, path.slice(0, -1))
  if (hasMembers(holder)) delete holder[path.at(-1)!]
}

/** What a mapping's source gives for a value. */
function evaluate(source: MappingSource, value: unknown): unknown {
  if (value === null || value === undefined) return value
  if (typeof source !== 'string') return source.data ? format(evaluate(source.data, value), source.format) : undefined
  const { ok, result } = executeExpression(source, (word) => {
    if (word === 'null' || word === 'undefined') return null
    return word && Number.isFinite(Number(word)) ? Number(word) : getObjectValue(value, word)
  })
  return ok ? result : getObjectValue(value, source)
}
