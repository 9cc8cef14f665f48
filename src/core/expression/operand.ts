import { memberOf, operator_functions, unary_functions } from './operators.ts'
import { failure } from './stage.ts'

/** Gives the value of a variable; the name comes exactly as it is written. */
export type SymbolHandler = (name: string) => unknown

export interface FunctionEntry {
  type: 'function'
  /** In lower case, like its key. */
  name: string
  param_count: number
  implementation: (...values: unknown[]) => unknown
}

export type FunctionTable = Record<string, FunctionEntry>

/** What an expression reads while it runs. */
export interface Scope {
  functions: readonly FunctionTable[]
  symbolHandler: SymbolHandler
  /** Whether the "||" or "&&" that ran last left out its second operand. */
  cutShort: boolean
}

type Evaluate = (scope: Scope) => unknown

/** A part of an expression, made into functions once so that each run only calls them. */
export interface Operand {
  kind: 'literal' | 'choice' | 'other'
  evaluate: Evaluate
}

const other = (evaluate: Evaluate): Operand => ({ kind: 'other', evaluate })

export function unhandled(): never {
  throw failure('No handler specified')
}

/** The entry of the first table that holds the name. */
export function findFunction(tables: readonly FunctionTable[], name: string): FunctionEntry | undefined {
  for (const table of tables) if (Object.hasOwn(table, name)) return table[name]
  return undefined
}

export const literal = (value: unknown): Operand => ({ kind: 'literal', evaluate: () => value })

export const variable = (name: string): Operand => other((scope) => scope.symbolHandler(name))

export const member = ({ evaluate: object }: Operand, { evaluate: key }: Operand): Operand =>
  other((scope) => memberOf(object(scope), key(scope)))

export function unary(symbol: string, { evaluate: value }: Operand): Operand {
  const calculate = unary_functions[symbol] ?? unhandled
  return other((scope) => calculate(value(scope)))
}

export function binary(symbol: string, first: Operand, second: Operand): Operand {
  if (symbol === '||') return choice(true, first, second)
  if (symbol === '&&') return choice(false, first, second)
  const calculate = operator_functions[symbol] ?? unhandled
  const { evaluate: a } = first
  const { evaluate: b } = second
  return other((scope) => calculate(a(scope), b(scope)))
}

/**
 * "||" and "&&": the first operand when its truth is `decisive`, else the second. A decisive first operand cuts the
 * expression short, with two exceptions: a literal never does, nor does a choice that was itself cut short.
 */
function choice(decisive: boolean, first: Operand, second: Operand): Operand {
  const evaluate: Evaluate = (scope) => {
    const value = first.evaluate(scope)
    const decided = !!value === decisive
    if (decided && (first.kind === 'other' || (first.kind === 'choice' && !scope.cutShort))) {
      scope.cutShort = true
      return value
    }
    const alternative = second.evaluate(scope)
    scope.cutShort = false
    return decided ? value : alternative
  }
  return { kind: 'choice', evaluate }
}

export function call(name: string, operands: readonly Operand[]): Operand {
  const find = (scope: Scope) => (findFunction(scope.functions, name) ?? unhandled()).implementation
  const [first] = operands
  // Nearly all functions have one operand, and a call without a list costs half.
  if (first && operands.length === 1) return other((scope) => find(scope)(first.evaluate(scope)))
  return other((scope) => find(scope)(...operands.map(({ evaluate }) => evaluate(scope))))
}
