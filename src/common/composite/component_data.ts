import { getObjectValue } from '../../core/apptools.ts'
import { type DataRecord, readRecord } from '../../core/data.ts'
import { asLiteral, formatNumberForLocale, localize, textResolve } from '../../core/localization.ts'
import { withoutStyling } from '../../core/text_formatting.ts'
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

/** @param written what the layout has written into the tile's data: only there does a text tell how to fill it */
export function configureComponentData(
  { localeTexts = [] }: ComponentDescriptor,
  { design, runtime, styles }: ComponentDefinition,
  ownerData: DataRecord,
  written: DataRecord = {},
): { data: ComponentData; styles: StyleSlots } {
  const own = readRecord(readRecord(ownerData['components'])[design.id])
  const writtenHere = readRecord(readRecord(written['components'])[design.id])
  const data = coalesceData(design, runtime, ownerData, own)
  for (const key of localeTexts) {
    if (!(key in data)) continue
    const isDesigned = key in design || (own[key] ?? ownerData[key]) === undefined
    const isWritten = data[key] === (writtenHere[key] ?? written[key])
    // Other texts may come from outside, such as the title of a news item, and show as they came.
    data[key] =
      isDesigned || (isWritten && holdsTemplate(data[key]))
        ? textResolve(data[key], data, fillIn)
        : showText(data[key], !!data['styled'])
  }
  const slots = { ...styles, ...(ownerData['styles'] as StyleSlots), ...(own['styles'] as StyleSlots) }
  return { data, styles: slots }
}

const holdsTemplate = (text: unknown): boolean => typeof text === 'string' && text.includes('${')

/** Texts of the game itself may hold styling, and those of which the screen says so. */
function showText(text: unknown, isStyled: boolean): string {
  const shown = localize(text)
  return isStyled || shown !== text ? shown : withoutStyling(shown)
}

/** What a template is filled with is no template itself: it may be the name that somebody has given to his clan. */
function fillIn(name: string, data: unknown): unknown {
  const value = getObjectValue(data, name)
  // Numbers within a text look like those that stand alone.
  if (typeof value === 'number') return asLiteral(formatNumberForLocale(value))
  return typeof value === 'string' ? asLiteral(showText(value, false)) : value
}
