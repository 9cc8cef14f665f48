import { flattenObjectStructure } from '../../core/apptools.ts'
import type { DataRecord } from '../../core/data.ts'
import type { DataResolver } from '../../core/elementBase.ts'
import { type ExpressionMap, processExpressions } from '../../core/expression_helper.ts'

/**
 * The address that some resolvers find in `saveTo` itself, where others have an output of that name. What isn't a text
 * is such an output, or the list that an earlier run has left there.
 */
export function addressInSaveTo(resolver: DataResolver, defaultAddress = 'text'): string {
  const address = resolver.getValue('saveTo')
  return typeof address === 'string' ? address : defaultAddress
}

/**
 * Writes a result as the output `saveTo`. A layout that gives `fields` gets the values of these expressions instead, each
 * at its own address.
 *
 * @param names what the expressions know beside the resolver's own values
 */
export function saveResult(resolver: DataResolver, result: unknown, names: DataRecord): void {
  const fields = resolver.getValue('fields') as ExpressionMap | null | undefined
  if (!fields) {
    resolver.setValue('saveTo', result)
    return
  }
  const values = processExpressions(fields, (name) =>
    Object.hasOwn(names, name) ? names[name] : resolver.getValue(name),
  )
  writeValues(resolver, values)
}

/** Writes each value of nested records at its address. Null leaves what was there; a missing value takes it away. */
export function writeValues(resolver: DataResolver, values: unknown): void {
  for (const [address, value] of Object.entries(flattenObjectStructure(values) ?? {})) resolver.setValue(address, value)
}
