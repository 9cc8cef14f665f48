import { type FieldMap, filterTypes } from '../common/data_helper.ts'
import { romanizeNumber } from '../common/render_helper/numbers.ts'
import { app } from '../core/app.ts'
import type { DataRecord } from '../core/data.ts'
import type { DataResolver } from '../core/elementBase.ts'
import { textResolve } from '../core/localization.ts'
import type { Applet } from './vrkx.ts'

const HIGHEST_TIER = 10

/** With the tables that only this game has. */
export const getApplet = (): Applet => app.controller.applet as Applet

/** From the lightest to the guns that fight from afar. */
export const standardTankSortOrder = ['lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG']

export const filterTankTypes = filterTypes

/** With a sort order there is one place for each of its types: empty where the applet doesn't know the type. */
export function queryTankTypes(map: FieldMap, sortOrder?: readonly string[]): (DataRecord | undefined)[] {
  const types = filterTankTypes(map)
  return sortOrder ? sortOrder.map((id) => types.findLast((type) => type['id'] === id)) : types
}

/** Puts a statistic into its place between the bounds that the resolver's settings give for the output. */
export function ScaleStat({ def }: DataResolver, output: string, value: unknown): unknown {
  const bounds = (def['dataScale'] as Record<string, { min: number; max: number }> | undefined)?.[output]
  return bounds && typeof value === 'number' ? (value - bounds.min) / (bounds.max - bounds.min) : value
}

/** The classes that the applet knows, from the lightest on. */
export const queryKnownTankTypes = (map: FieldMap): DataRecord[] =>
  queryTankTypes(map, standardTankSortOrder).filter((type) => type !== undefined)

/** "Tier I" to "Tier X". */
export const queryTiers = (): { id: number; title: string }[] =>
  Array.from({ length: HIGHEST_TIER }, (_, index) => ({
    id: index + 1,
    title: `${textResolve('::label_tier')} ${romanizeNumber(index + 1)}`,
  }))
