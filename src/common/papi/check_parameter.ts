import type { ParameterDescription } from './method_definition.ts'

export const isList = (type: string) => /,\s*list$/i.test(type)
const baseType = (type: string) => /\w+/.exec(type.toLowerCase())?.[0] ?? ''

/** Whether a value is acceptable for a parameter; says on the console why it is not. */
export function checkType({ type, values }: ParameterDescription, value: unknown): boolean {
  const candidates = Array.isArray(value)
    ? value
    : isList(type) && typeof value === 'string'
      ? value.split(',')
      : [value]
  if (!candidates.length) {
    console.log('Empty array passed.')
    return false
  }
  return candidates.every((candidate) => {
    if (values && !values.includes(candidate)) {
      console.log(`'${candidate}' is not in the list of acceptable values: ${JSON.stringify(values)}`)
      return false
    }
    switch (baseType(type)) {
      case 'string':
        return typeof candidate === 'string'
      case 'numeric':
        return Number.isFinite(Number(candidate))
      default:
        console.log(`Don't know what type '${baseType(type)}' is `)
        return false
    }
  })
}

/**
 * Checks one declared parameter and puts a single value given for a list into one.
 *
 * @returns what is wrong with it, or nothing
 */
export function checkParameter(
  params: Record<string, unknown>,
  name: string,
  description: ParameterDescription,
): string | undefined {
  const value = params[name]
  if (value === undefined || value === null) return description.required ? `Missing parameter ${name}` : undefined
  if (isList(description.type) && value && !Array.isArray(value)) params[name] = [value]
  if (checkType(description, params[name])) return undefined
  return `Bad Parameter type: parameter "${name}"" is not type "${baseType(description.type)}": "${value}"`
}
