/**
 * Plain data, as layouts, the context, tile data and the web API hold it. Whoever reads a member looks at what it is
 * first: none of these sources promises a type. A missing member and null are two different things throughout.
 */
export type DataRecord = Record<string, unknown>

/** A record is a map of members by name; a list is not one. */
export const isRecord = (value: unknown): value is DataRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Screens compare numbers with texts that hold them: 5 equals "5", true equals 1, and null only null and missing. */
// biome-ignore lint/suspicious/noDoubleEquals: this is the one place for it
export const looselyEqual = (a: unknown, b: unknown): boolean => a == b
