import { type DataRecord, readRecord } from '../../core/data.ts'
import { textResolve } from '../../core/localization.ts'
import type { ComponentData, ComponentDescriptor } from '../infographic_components/base.ts'
import type { ComponentDefinition, StyleSlots } from './definitions.ts'

/**
 * One read-only view of several records, in which each key is read when it is asked for. Keys that come into a record
 * later stay unseen.
 */
export class CompositeDataSource {
  readonly [key: string]: unknown

  constructor(...sources: object[]) {
    for (const source of sources) this.extend(source as DataRecord)
  }

  /** A key that is there already stays bound to the record that has brought it. */
  extend(source: DataRecord): void {
    for (const key in source) {
      if (!Object.hasOwn(this, key)) Object.defineProperty(this, key, { enumerable: true, get: () => source[key] })
    }
  }
}

/**
 * The values of one component: its own entry in the tile's data wins over the rest of that, `design` over all. Where one
 * has no value, the next one counts.
 */
export function coalesceData(
  design?: DataRecord,
  runtime?: DataRecord,
  tile?: DataRecord,
  component?: DataRecord,
): DataRecord {
  const data: DataRecord = {}
  for (const values of [runtime, tile, component]) {
    for (const [key, value] of Object.entries(values ?? {})) {
      if (value !== undefined && key !== 'styles' && key !== 'components') data[key] = value
    }
  }
  return Object.assign(data, design)
}

export function configureComponentData(
  { localeTexts = [] }: ComponentDescriptor,
  { design, runtime, styles }: ComponentDefinition,
  ownerData: DataRecord,
): { data: ComponentData; styles: StyleSlots } {
  const own = readRecord(readRecord(ownerData['components'])[design.id])
  const data = coalesceData(design, runtime, ownerData, own)
  for (const key of localeTexts) {
    if (key in data && !refersToItself(data, key)) data[key] = textResolve(data[key], data)
  }
  const slots = { ...styles, ...(ownerData['styles'] as StyleSlots), ...(own['styles'] as StyleSlots) }
  return { data, styles: slots }
}

/** Only texts from outside do that, such as the title of a news item. They show as they came. */
function refersToItself(data: DataRecord, key: string): boolean {
  const text = data[key]
  return typeof text === 'string' && text.includes(`\${${key}}`)
}
