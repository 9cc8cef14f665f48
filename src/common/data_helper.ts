/** Query functions over the applet's reference tables and over answers of the web API. */

import { app } from '../core/app.ts'
import { getObjectValue } from '../core/apptools.ts'
import { type DataRecord, hasMembers, isRecord, looselyEqual } from '../core/data.ts'

export { formatData as FormatData } from '../core/data_transform.ts'

/** Source field to its new name, or to the new names of its own fields. */
export type FieldMap = Record<string, string | Record<string, string>>

function project(entry: DataRecord, fieldMap: FieldMap): DataRecord {
  const result: DataRecord = {}
  for (const [field, target] of Object.entries(fieldMap)) {
    const value = entry[field]
    if (typeof target === 'string') result[target] = value
    else if (isRecord(value)) for (const [subField, name] of Object.entries(target)) result[name] = value[subField]
  }
  return result
}

/**
 * The records whose fields equal the filters' values, under the names of the field map. Without a map the table's own
 * records come out, not copies.
 */
export function filterData(
  data: DataRecord | readonly unknown[] | null | undefined,
  filters: DataRecord = {},
  fieldMap: FieldMap = {},
): DataRecord[] {
  const entries = Object.values(data ?? {}).filter(isRecord)
  const passing = entries.filter((entry) =>
    Object.entries(filters).every(([field, value]) => looselyEqual(entry[field], value)),
  )
  return Object.keys(fieldMap).length ? passing.map((entry) => project(entry, fieldMap)) : passing
}

export const queryData = (data: DataRecord | readonly unknown[] | null | undefined, fieldMap?: FieldMap) =>
  filterData(data, {}, fieldMap)

export const filterNations = (fieldMap?: FieldMap, filter?: DataRecord) =>
  filterData(app.controller.applet.nations, filter, fieldMap)

export const queryNations = (fieldMap?: FieldMap) => filterNations(fieldMap)

export const filterTypes = (fieldMap?: FieldMap, filter?: DataRecord) =>
  filterData(app.controller.applet.getTypes(), filter, fieldMap)

export const queryTypes = (fieldMap?: FieldMap) => filterTypes(fieldMap)

/**
 * A new record with the same values; the mapping renames some of its fields. `mapFields` of `core/apptools` takes its
 * mapping the other way round.
 */
export const mapFields = (record: DataRecord, mapping: Record<string, string>): DataRecord =>
  Object.fromEntries(Object.entries(record).map(([field, value]) => [mapping[field] ?? field, value]))

/** The value at a dotted path; null where the way to it is blocked by anything blank. */
export function findMappingInObj(path: string, record: unknown): unknown {
  let value = record
  for (const key of path.split('.')) {
    if (!hasMembers(value) || !Object.hasOwn(value, key)) return null
    value = value[key]
  }
  return value
}

/**
 * Blank values show as "--" unless the setting `hideZeroStats` is false; where it is a map, only those do that it names
 * true. A picture that is missing stays so, since "--" is a text. Records are changed in place.
 *
 * @param name the address that the value is written to; for a rating its own name
 */
export function resolveNullValue(resolver: { getValue(name: string): unknown }, name: string, value: unknown): unknown {
  if (hasMembers(value)) {
    for (const field of Object.keys(value)) value[field] = resolveNullValue(resolver, name, value[field])
    return value
  }
  const setting = resolver.getValue('hideZeroStats')
  const hidden = typeof setting === 'boolean' ? setting : !setting || !!(setting as DataRecord)[name]
  return hidden && !value && !/\bimage$/.test(name) ? '--' : value
}

export const getPriceCurrency = (record: DataRecord): string =>
  record['price_gold'] ? 'gen_icon_gold' : 'gen_icon_silver'

export const getPrice = (record: DataRecord): unknown => record['price_gold'] || record['price_credit'] || 0

/** "32-315", or the one value when both ends are equal. */
export const getRange = ({ min, max }: { min: unknown; max: unknown }): unknown =>
  looselyEqual(min, max) ? min : `${min}-${max}`

export function resolvePriceData(record: DataRecord): DataRecord {
  const prices = { credit: record['price_credit'], xp: record['price_xp'], gold: record['price_gold'] }
  return Object.fromEntries(Object.entries(prices).filter(([, price]) => price))
}

/** Opens the item of a list again that the user had open when he left the page. */
export function openStoredItem(items: unknown): void {
  const { expandedTileId } = app.controller.GetNavContext()
  const item = getObjectValue(items, String(expandedTileId))
  if (isRecord(item)) item['expanded'] = true
}
