import { type DataRecord, hasMembers, isNumber, isRecord } from '../data.ts'

/** Addresses come from layouts and from outside: none may lead to what all objects share. */
const isForbidden = (segment: string) => segment === '__proto__'

/**
 * Reads the value at a dotted address ("info.wins", "list.0"). An address that leads through null gives null, one that
 * names nothing gives undefined.
 */
export function getObjectValue(object: unknown, key: string | null | undefined): unknown {
  if (!object || !key) return undefined
  let value: unknown = object
  for (const segment of String(key).split('.')) {
    if (!hasMembers(value) || !Object.hasOwn(value, segment)) return undefined
    value = value[segment]
    if (value === null || value === undefined) return value
  }
  return value
}

/** Writes a value at a dotted address and makes the records on the way that are missing. */
export function setObjectValue(object: unknown, key: string | null | undefined, value: unknown): void {
  if (!hasMembers(object) || !key) return
  const segments = String(key).split('.')
  if (segments.some(isForbidden)) return
  const last = segments.pop()!
  let target = object
  for (const segment of segments) {
    const member = Object.hasOwn(target, segment) ? target[segment] : undefined
    if (hasMembers(member)) target = member
    else if (member === undefined || member === null) {
      const made: DataRecord = {}
      target[segment] = made
      target = made
    } else return
  }
  target[last] = value
}

/** A new record with the source's values under other addresses. */
export function mapFields(
  obj: unknown,
  mapping: Record<string, string> | null | undefined,
  copyUnmodified = false,
): DataRecord | null {
  const result = copyUnmodified ? copyObject(obj as DataRecord) : {}
  for (const [destination, source] of Object.entries(mapping ?? {})) {
    setObjectValue(result, destination, getObjectValue(obj, source))
  }
  return result
}

/** What JSON gives back as it was, and needs no copying. */
const isJsonScalar = (value: unknown) =>
  value === null || typeof value === 'string' || typeof value === 'boolean' || isNumber(value)

/**
 * A deep copy of plain data. Callbacks survive at the top level only, where the copy shares them.
 *
 * @param changes laid over the copy, not copied themselves
 */
export function copyObject<T extends object>(src: T, changes?: DataRecord | null): T
export function copyObject<T extends object>(src: T | null | undefined, changes?: DataRecord | null): T | null
export function copyObject<T extends object>(src: T | null | undefined, changes?: DataRecord | null): T | null {
  if (!src) return null
  // Each tile has a copy of its layout's data, most often a few texts and numbers.
  if (isRecord(src) && Object.values(src).every(isJsonScalar)) return { ...src, ...changes }
  const copy = JSON.parse(JSON.stringify(src)) as DataRecord
  if (!hasMembers(copy)) return copy
  for (const [key, value] of Object.entries(src)) {
    if (!Object.hasOwn(copy, key)) copy[key] = value
  }
  return Object.assign(copy, changes) as T
}

/**
 * A new record with the members of both; the second wins.
 *
 * @param blendObjects members that are records on both sides are merged too, one level deep
 */
export function mergeObjects(a: unknown, b: unknown, blendObjects = false): DataRecord {
  const result: DataRecord = { ...(a as DataRecord) }
  const canBlend = (value: unknown) => blendObjects && typeof value === 'object'
  for (const [key, value] of Object.entries(b ?? {})) {
    const blends = Object.hasOwn(result, key) && canBlend(result[key]) && canBlend(value)
    if (!isForbidden(key)) result[key] = blends ? { ...(result[key] as object), ...(value as object) } : value
  }
  return result
}

export function clearObject(obj: DataRecord | null | undefined, except?: readonly string[] | null): void {
  for (const key in obj) if (!(except || []).includes(key)) delete obj[key]
}

/** A new record with exactly the listed members. */
export const filterObject = (
  list: readonly string[] | null | undefined,
  obj: DataRecord | null | undefined,
): DataRecord => Object.fromEntries((list || []).map((key) => [key, obj?.[key]]))

export const isObjectEmpty = (obj: unknown): boolean => !hasProperties(obj)

export const hasProperties = (obj: unknown): boolean => hasMembers(obj) && Object.keys(obj).length > 0

export const areAllFieldsBlank = (obj: unknown): boolean => !hasMembers(obj) || !Object.values(obj).some(Boolean)

/** The values of a record in key order, or a new list with the same entries. */
export const objectToArray = (iter: unknown): unknown[] => (hasMembers(iter) ? Object.values(iter) : [])

/** A record of a list's entries, keyed by one of their members; a later entry replaces an earlier one. */
export function arrayToObject(
  array: readonly unknown[] | null | undefined,
  keyProperty?: string,
  valueProperty?: string,
): DataRecord {
  const member = (entry: unknown, name?: string) => (name ? (entry as DataRecord | null)?.[name] : entry)
  const entries = (array || []).map((entry) => [String(member(entry, keyProperty)), member(entry, valueProperty)])
  return Object.fromEntries(entries)
}

export const objectKeysToArray = (obj: unknown): string[] => (hasMembers(obj) ? Object.keys(obj) : [])

/** The members "0", "1", "2" and so on, up to the first gap. */
export function pseudoArrayToArray(iter: unknown): unknown[] {
  if (!hasMembers(iter)) return []
  const list: unknown[] = []
  while (Object.hasOwn(iter, String(list.length))) list.push(iter[String(list.length)])
  return list
}

/** One level flatter. */
export const flattenArray = (arrs: readonly unknown[] | null | undefined): unknown[] => (arrs || []).flat()

/** All values below an object, by their dotted addresses. Nothing stands for null and for what is empty. */
export function flattenObjectStructure(obj: unknown): DataRecord | undefined {
  if (!hasMembers(obj)) return undefined
  const flat: DataRecord = {}
  for (const [key, value] of Object.entries(obj)) {
    if (hasMembers(value)) {
      for (const [inner, innerValue] of Object.entries(flattenObjectStructure(value) ?? {})) {
        flat[`${key}.${inner}`] = innerValue
      }
    } else if (value !== null) flat[key] = value
  }
  return flat
}
