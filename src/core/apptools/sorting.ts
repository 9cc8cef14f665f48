import { isRecord, looselyEqual, readList } from '../data.ts'
import { getObjectValue } from './objects.ts'

/** One criterion of a sort: a field's address, or how to compare it. */
export type SortCriterion =
  | string
  | {
      /** Dotted address; without it the entries themselves are compared. */
      field?: string
      /** 1 ascending, -1 descending. */
      order?: number
      caseinsensitive?: boolean
      /** Entries with exactly this value go to the back (to the front when descending); all others tie. */
      value?: unknown
      /** The values in their order; those not listed come after them. */
      fixed?: readonly unknown[]
    }

type Comparison = (a: unknown, b: unknown) => number

const missing = (value: unknown) => value === undefined || value === null

function prepare(criterion: SortCriterion): Comparison {
  if (typeof criterion === 'string') return prepare({ field: criterion })
  const { field, fixed, caseinsensitive } = criterion
  const order = criterion.order || 1

  if (fixed) {
    const positions = new Map(fixed.map((value, index) => [String(value), index]))
    // A plain member name here, not an address.
    const position = (entry: unknown) => {
      const value = field === undefined ? entry : isRecord(entry) ? entry[field] : undefined
      return positions.get(String(value)) ?? fixed.length
    }
    return (a, b) => order * Math.sign(position(a) - position(b))
  }

  const read = (entry: unknown) => (field === undefined ? entry : getObjectValue(entry, field))
  const comparable = (value: unknown) => (caseinsensitive && typeof value === 'string' ? value.toLowerCase() : value)
  return (entryA, entryB) => {
    const a = read(entryA)
    const b = read(entryB)
    if (a === b || (missing(a) && missing(b))) return 0
    if (missing(a)) return -order
    if (missing(b)) return order
    if ('value' in criterion) return a === criterion.value ? order : b === criterion.value ? -order : 0
    const [x, y] = [comparable(a), comparable(b)] as [string, string]
    return looselyEqual(x, y) ? 0 : x > y ? order : -order
  }
}

/** Sorts the list in place by the first criterion that tells two entries apart. Entries that tie keep their order. */
export function objectSort(
  list: unknown[] | null | undefined,
  sortCriteria: SortCriterion | readonly SortCriterion[] | null | undefined,
): void {
  if (!list) return
  const comparisons = readList(sortCriteria || null).map(prepare)
  list.sort((a, b) => {
    for (const compare of comparisons) {
      const result = compare(a, b)
      if (result) return result
    }
    return 0
  })
}

const versionParts = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10))

/**
 * Compares two versions part by part, as numbers: 1, -1 or 0.
 *
 * @param bExact the longer one is greater when the parts that both have are equal
 */
export function CompareVersions(a: unknown, b: unknown, bExact = false): number {
  if (typeof a !== 'string' || typeof b !== 'string') {
    console.log(`non-numeric version component detected, either ${a} or ${b}`)
    return 0
  }
  const partsA = versionParts(a)
  const partsB = versionParts(b)
  for (const [index, partA] of partsA.entries()) {
    const partB = partsB[index]
    if (partB === undefined) break
    if (partA > partB) return 1
    if (partA < partB) return -1
  }
  return bExact ? Math.sign(partsA.length - partsB.length) : 0
}
