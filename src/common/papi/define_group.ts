import type { PAPI } from '../PAPI.ts'
import { type PAPIGroup, PAPIGroupBase } from '../PAPIBase.ts'
import type { MethodDefinition, ParameterDescription } from './method_definition.ts'

// The words of the applets' method tables.

export const optional = (type: string, values?: readonly string[]): ParameterDescription => ({ type, values })
export const required = (type: string, values?: readonly string[]): ParameterDescription => ({
  type,
  values,
  required: true,
})

/** The fields wanted of each record. Nested ones, written with dots, come only where answers aren't cached. */
export const fields = optional('string,list')

/** The class of a group. Every request carries the application's id, and names its method after its group. */
export function defineGroup<const Table extends Record<string, Omit<MethodDefinition, 'name' | 'group' | 'method'>>>(
  group: string,
  table: Table,
): new (
  papi: PAPI,
) => PAPIGroup<{ [Method in keyof Table]: MethodDefinition }> {
  const complete = ([method, definition]: [string, Table[string]]) => [
    method,
    {
      ...definition,
      name: `${group}/${method}`,
      group,
      method,
      parameters: { application_id: required('string'), ...definition.parameters },
    },
  ]
  const methods = Object.fromEntries(Object.entries(table).map((entry) => complete(entry as [string, Table[string]])))
  // The functions of the methods come with the table.
  return class extends PAPIGroupBase {
    constructor(papi: PAPI) {
      super(group, methods, papi)
    }
  } as never
}
