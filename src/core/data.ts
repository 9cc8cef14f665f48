/**
 * Plain data, as layouts, the context, tile data and the web API hold it. Whoever reads a member looks at what it is
 * first: none of these sources promises a type. A missing member and null are two different things throughout.
 */
export type DataRecord = Record<string, unknown>

/** A record, or a list with its positions. */
export const hasMembers = (value: unknown): value is DataRecord => typeof value === 'object' && value !== null

/** A record is a map of members by name; a list is not one. */
export const isRecord = (value: unknown): value is DataRecord => hasMembers(value) && !Array.isArray(value)

/** Neither infinite nor "not a number". */
export const isNumber = (value: unknown): value is number => Number.isFinite(value)

/** The empty text for what is none. */
export const readText = (value: unknown): string => (typeof value === 'string' ? value : '')

/** A text or a number as a text. What is neither says nothing. */
export const asText = (value: unknown): string => (typeof value === 'number' ? String(value) : readText(value))

/** An empty record for what is none. */
export const readRecord = (value: unknown): DataRecord => (isRecord(value) ? value : {})

/** The entries of a map from outside that are records: some may be none. */
export const onlyRecords = <Entry = DataRecord>(map: unknown): Record<string, Entry> =>
  Object.fromEntries(Object.entries(readRecord(map)).filter(([, entry]) => isRecord(entry))) as Record<string, Entry>

/** Where one value may stand for a list of one. Null and a missing value give the empty list. */
export function readList<T>(value: T | readonly T[] | null | undefined): readonly T[] {
  if (value === undefined || value === null) return []
  return Array.isArray(value) ? value : [value as T]
}

/** Screens compare numbers with texts that hold them: 5 equals "5", true equals 1, and null only null and missing. */
// biome-ignore lint/suspicious/noDoubleEquals: this is the one place for it
export const looselyEqual = (a: unknown, b: unknown): boolean => a == b
