/*
 * Does the calculating for the operators of an expression, through tables looked up by symbol, and
 * the reading of members. Arithmetic and ordering refuse what isn't a number; equality, "!", "^"
 * and the unary "+" make no such check. No state is kept, and failures are thrown.
 */
import { isNumber, looselyEqual } from '../data.ts'
import { failure } from './stage.ts'

type Unary = (value: unknown) => unknown
type Binary = (a: unknown, b: unknown) => unknown

const isAddable = (value: unknown) => isNumber(value) || typeof value === 'string'

function number(value: unknown, symbol: string): number {
  if (isNumber(value)) return value
  throw failure(`Value is not a number: '${value}'  ${symbol}`)
}

/**
 * Two numbers are summed; with a text among them, both are joined: 2 and 'a' give '2a', with a
 * warning because the types differ.
 */
function add(a: unknown, b: unknown): unknown {
  if (isNumber(a) && isNumber(b)) return a + b
  // If the first operand is addable, the second is at fault, so the message shows that one.
  if (!isAddable(a) || !isAddable(b)) throw failure(`Value is not addable: '${isAddable(a) ? b : a}'`)
  if (typeof a !== typeof b) console.warn('Combining Numbers and Strings into a String, is this intended?')
  return `${a}${b}`
}

function divide(a: unknown, b: unknown): number {
  const dividend = number(a, '/')
  const divisor = number(b, '/')
  if (divisor === 0) throw failure('Division by zero.')
  return dividend / divisor
}

export const unary_functions: Record<string, Unary> = {
  '-': (value) => -number(value, '-'),
  '+': (value) => Number(value),
  '!': (value) => !value,
}

/** "&&" and "||" aren't here: they can save computing their second operand. */
export const operator_functions: Record<string, Binary> = {
  '+': add,
  '-': (a, b) => number(a, '-') - number(b, '-'),
  '*': (a, b) => number(a, '*') * number(b, '*'),
  '/': divide,
  '<': (a, b) => number(a, '<') < number(b, '<'),
  '<=': (a, b) => number(a, '<=') <= number(b, '<='),
  '>': (a, b) => number(a, '>') > number(b, '>'),
  '>=': (a, b) => number(a, '>=') >= number(b, '>='),
  '==': looselyEqual,
  '!=': (a, b) => !looselyEqual(a, b),
  '^': (a, b) => Number(a) ^ Number(b),
}

/** A member of a record, list or text. What the value doesn't hold itself is missing: no prototype is ever reached. */
export function memberOf(object: unknown, key: unknown): unknown {
  if (object === null || object === undefined) throw failure(`Can't read '${key}' of ${object}`)
  if (typeof object !== 'object' && typeof object !== 'string') return undefined
  const name = key as string
  // A text holds its characters and length itself: of 'abc', key 0 gives 'a' and 'length' gives 3.
  return Object.hasOwn(object as object, name) ? (object as Record<string, unknown>)[name] : undefined
}
