import { getObjectValue, setObjectValue } from './apptools.ts'
import type { DataRecord } from './data.ts'
import { type RunResult, run, type SymbolHandler } from './expression.ts'
import { functions } from './expression_math.ts'
import type { SubstitutionHandler } from './localization.ts'

/** Destination address to source expression. Both may hold address templates: "${battleType}". */
export type ExpressionMap = Record<string, string>

interface AddressPair {
  src: string
  dest: string
}

/** Hears of every expression that failed; `result` holds the error. */
type ErrorHandler = (failed: RunResult) => void

/** What `resolverProcessExpressions` needs of a data resolver. */
interface ValueStore {
  getValue(name: string): unknown
  setValue(name: string, value: unknown): void
}

const varRegex = /\$\{([\w.-]+)\}/g

/** The names of the address templates in a text, each once. */
export const extractVariables = (str: string): string[] => [
  ...new Set([...str.matchAll(varRegex)].map((match) => match[1]!)),
]

/** No data has a member of this name, so an address made with it reads nothing. */
const nothing = 'undefined'

function textForm(value: unknown): string {
  if (Array.isArray(value)) return value.map(textForm).join()
  return value === null || typeof value === 'object' ? nothing : String(value)
}

/** Puts values in the place of the templates; a name that the map lacks keeps its template. */
const fill = (text: string, values: ReadonlyMap<string, unknown>): string =>
  text.replace(varRegex, (template, name: string) => (values.has(name) ? textForm(values.get(name)) : template))

/** Fills every template of a text. A filled-in value may bring templates with it: those are filled while rounds remain. */
export function generateAddress(expression: string, symbolHandler: SymbolHandler): string {
  const values = new Map<string, unknown>()
  const rounds = extractVariables(expression).length
  let text = expression
  for (let round = 0; round < rounds; round++) {
    for (const name of extractVariables(text)) if (!values.has(name)) values.set(name, symbolHandler(name))
    text = fill(text, values)
  }
  return text
}

/** Fills a mapping. Where a template of the destination stands for a list, there is one pair for each of its entries. */
export function generateAddresses(src: string, dest: string, symbolHandler: SymbolHandler): AddressPair[] {
  const singles = new Map<string, unknown>()
  const lists = new Map<string, unknown[]>()
  for (const name of extractVariables(dest)) {
    const value = symbolHandler(name)
    if (Array.isArray(value)) lists.set(name, value)
    else singles.set(name, value)
  }
  for (const name of extractVariables(src)) {
    if (singles.has(name) || lists.has(name)) continue
    const value = symbolHandler(name)
    if (Array.isArray(value)) {
      const list = JSON.stringify(value)
      throw new Error(
        `Expression mapping error: Destination Address must contain Variable '${name}' because the value is an array: ${list}`,
      )
    }
    singles.set(name, value)
  }

  let pairs = [{ src: fill(src, singles), dest: fill(dest, singles) }]
  for (const [name, list] of lists) {
    pairs = pairs.flatMap((pair) =>
      list.map((entry) => {
        const value = new Map([[name, entry]])
        return { src: fill(pair.src, value), dest: fill(pair.dest, value) }
      }),
    )
  }
  return pairs
}

/** Runs an expression with the standard functions. */
export const executeExpression = (str: unknown, symbolHandler: SymbolHandler): RunResult =>
  run(str, functions, symbolHandler)

function reportFailure(expression: unknown, failed: RunResult, onError: ErrorHandler | undefined): void {
  console.log('Error: ', expression)
  console.log(failed.result)
  onError?.(failed)
}

/** The value of an expression that may hold address templates; missing when it fails. */
export function processExpression(expression: string, symbolHandler: SymbolHandler, onError?: ErrorHandler): unknown {
  const result = executeExpression(generateAddress(expression, symbolHandler), symbolHandler)
  if (result.ok) return result.result
  reportFailure(expression, result, onError)
  return undefined
}

/** The values of a map of expressions at their destinations: nested records or, on demand, one flat one. */
export function processExpressions(
  expressions: ExpressionMap | null | undefined,
  symbolHandler: SymbolHandler,
  onError?: ErrorHandler,
  returnFlattendHierarchy = false,
): DataRecord {
  const output: DataRecord = {}
  for (const [destination, source] of Object.entries(expressions ?? {})) {
    for (const pair of generateAddresses(source, destination, symbolHandler)) {
      const result = executeExpression(pair.src, symbolHandler)
      if (!result.ok) reportFailure(pair, result, onError)
      else if (returnFlattendHierarchy) output[pair.dest] = result.result
      else setObjectValue(output, pair.dest, result.result)
    }
  }
  return output
}

/** Reads names from some data and, where these have none, from a resolver's own values. */
export const readThrough =
  (data: unknown, resolver: Pick<ValueStore, 'getValue'>): SymbolHandler =>
  (name) => {
    const value = getObjectValue(data, name)
    return value === undefined ? resolver.getValue(name) : value
  }

/** Evaluates a resolver's map over some data and then over the resolver's own values, and writes through the resolver. */
export function resolverProcessExpressions(
  data: unknown,
  expressions: ExpressionMap | null | undefined,
  resolver: ValueStore,
  onError?: ErrorHandler,
): void {
  const output = processExpressions(expressions, readThrough(data, resolver), onError, true)
  for (const [destination, value] of Object.entries(output)) resolver.setValue(destination, value)
}

/** Lets `textResolve` run its substitutions as expressions. One that fails gives an error, which shows as nothing. */
export const getLocalizationSymbolHandler =
  (symbolHandler: SymbolHandler): SubstitutionHandler =>
  (expression) =>
    executeExpression(expression, symbolHandler).result

/** The position of the first match at or after `startpos`, or -1. */
export function regexIndexOf(str: string, regex: RegExp, startpos = 0): number {
  const index = str.slice(startpos).search(regex)
  return index < 0 ? index : index + startpos
}
