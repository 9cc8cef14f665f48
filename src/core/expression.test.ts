/*
 * Runs expressions as text through tokenizer, parser and executor and checks the value or the
 * error that comes back. Most tests go through `evaluate`, which reads names from `data` and
 * functions from the maths table. Fixed tables cover single rules, while random texts check that
 * nothing throws and that parentheses settle the order. Parsed texts stay cached between calls, so
 * the tables used at a text's first run matter for later ones.
 */
import fc from 'fast-check'
import { expect, test, vi } from 'vitest'
import { debug, type FunctionTable, run } from './expression.ts'
import { functions } from './expression_math.ts'

/**
 * `nothing` is present but null, while `missing` in the cases is no key at all. `record` has the
 * key 7 because `list[2]` is 7, which makes `record[list[2]]` read 'seven'.
 */
const data: Record<string, unknown> = {
  a: 10,
  b: 2,
  c: 3,
  d: 1,
  text: 'abc',
  empty: '',
  list: [5, 6, 7],
  record: { inner: { deep: 4 }, 7: 'seven', __count: 2, key: 'value' },
  nothing: null,
}
/**
 * Own keys only: random texts also ask for names like `toString`, which a plain lookup would find
 * on the prototype.
 */
const read = (name: string) => (Object.hasOwn(data, name) ? data[name] : undefined)
const evaluate = (expression: string) => run(expression, functions, read)

// In `a - b * c + d` the arriving `+` lets only `*` go first: 2 * 3 = 6, then 6 + 1 = 7, then 10 -
// 7 = 3, where the usual order would give 5. `^` is the bitwise exclusive or, so `6 ^ 3` is 5. Of
// values with no operator between them, as in `a b`, the last one is the result.
test.each<[expression: string, value: unknown]>([
  ['max(a+b,c)', 12],
  ['min(a*2, b)', 2],
  ['(a+b)-c', 9],
  ['list[0]-1', 4],
  ['pi()+1', Math.PI + 1],
  ['pi * 2', Math.PI * 2],
  // An arriving operator lets one waiting operator go first, not all that bind tighter.
  ['a - b * c + d', 3],
  ['a - b - c', 5],
  ['-a + b', -8],
  ['a - -b', 12],
  ['list[b - 1] * 2', 12],
  ["record['key']", 'value'],
  ['record[list[2]]', 'seven'],
  ['record.inner.deep', 4],
  ['record.missing', undefined],
  ['record.__count', 2],
  ['text.length + list.length', 6],
  ['text[1]', 'b'],
  ['list[3]', undefined],
  ['missing || record.inner.deep', 4],
  ["(a && 'yes') || 'no'", 'yes'],
  ["(missing && 'yes') || 'no'", 'no'],
  ['a || 1/0', 10],
  ['missing && missing.member', undefined],
  ['!missing || !missing.__count || missing[record.key]', true],
  ['FLOOR(2.5)', 2],
  ['True == true', true],
  ["1 == '1'", true],
  ['nothing == missing', true],
  ['nothing == 0', false],
  ["'a' + 'b'", 'ab'],
  ["'it\\'s'", "it's"],
  ['"say \\"hi\\""', 'say "hi"'],
  ['+text', Number.NaN],
  ["+' 12 '", 12],
  ['6 ^ 3', 5],
  ['a b', 2],
  ['a = b', 2],
  ['2. + 1.5', 3.5],
  ['', undefined],
])('%s', (expression, value) => {
  expect(evaluate(expression)).toEqual({ ok: true, result: value })
})

// Two blanks fail although the empty text above succeeds: `run` returns early for an empty text,
// but blanks get as far as the tokenizer. A no-break space doesn't count as a blank.
test.each<[expression: string, message: string]>([
  ['true || 1/0', 'Division by zero.'],
  // A choice that was cut short does not cut the next one short.
  ['a || b || missing.member', "Can't read 'member' of undefined"],
  ['max(a)', "Parameter count mismatch for function 'max'. Expected 2, got 1"],
  ['max(1, 2, 3)', "Parameter count mismatch for function 'max'. Expected 2, got 3"],
  ["2 > 'a'", "Value is not a number: 'a'  >"],
  ['true + 1', "Value is not addable: 'true'"],
  ['missing.member', "Can't read 'member' of undefined"],
  ['  ', 'Empty Expression'],
  ["'a\\b'", "Unexpected 'b'' after \\"],
  ["'abc", "Expected '"],
  ["'a\nb'", "Expected '"],
  ['a.', 'Unexpected end of input.'],
  ['max(a,)', 'Expected value before ,'],
  ['(a', "Expected ')'"],
  ['a)', "Unexpected ')'"],
  ['list[0', "Expected ']'"],
  ['a]', "Unexpected ']'"],
  ['(a]', 'Unexpected token'],
  ['a, b', "Unexpected ','"],
  ['a *', 'Insufficient parameters to function'],
  ['a ! b', 'No handler specified'],
  ['a\u00a0b', "Runaway loop 'a\u00a0b' at index: 1  char: \u00a0"],
])('%s fails', (expression, message) => {
  const { ok, result } = evaluate(expression)
  expect(ok).toBe(false)
  expect((result as Error).message).toContain(message)
})

test('an expression holds 60 tokens, blanks at its end count as one', () => {
  // One minus, 29 pairs of `a+` and a last `a` make 1 + 58 + 1 = 60 tokens. The minus takes the
  // first `a` alone: -10 + 29 * 10 = 280.
  const sixty = `-${'a+'.repeat(29)}a`
  expect(evaluate(sixty)).toEqual({ ok: true, result: 280 })
  expect(evaluate(`${sixty} `).ok).toBe(false)
  expect(evaluate(`-${sixty}`).ok).toBe(false)
})

test('a number joined to a text is reported', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(evaluate("1 + 'a'")).toEqual({ ok: true, result: '1a' })
  expect(warn).toHaveBeenCalledWith('Combining Numbers and Strings into a String, is this intended?')
  warn.mockRestore()
})

test('a text is parsed with the tables of its first run and looks its functions up in those of each run', () => {
  const table = (result: number): FunctionTable => ({
    size: { type: 'function', name: 'size', param_count: 1, implementation: () => result },
  })
  // Of two tables with the same function the first one wins. This run also puts the parsed text
  // into the cache, so the order of the three calls matters.
  expect(run('size(a)', [table(1), table(2)], read).result).toBe(1)
  expect(run('size(a)', table(3), read).result).toBe(3)
  // The cached parse still has `size` as a function, but this run brings no table to find it in.
  expect(run('size(a)', read).ok).toBe(false)
})

test('what a symbol handler or a function throws is the result', () => {
  const error = new Error('no such symbol')
  const thrower = () => {
    throw error
  }
  expect(run('symbol', thrower)).toMatchObject({ ok: false, result: error })
  // Without a symbol handler a name can't be read, even if there are functions.
  expect(run('a', functions)).toMatchObject({ ok: false, result: new Error('No handler specified') })
  expect(run({} as string, functions, read).result).toEqual(new Error('Expression is not a string. {}'))
})

test('failures are logged on demand only', () => {
  const log = vi.fn()
  run('a.b.c', functions, read, log)
  expect(log).not.toHaveBeenCalled()
  debug.show_errors = true
  // One text for each stage: an open quote stops the tokenizer, a stray parenthesis the parser,
  // and `a.b.c` the executor, since 10 has no member `b` to read `c` from.
  for (const expression of ["'a", 'a)', 'a.b.c']) run(expression, functions, read, log)
  debug.show_errors = false
  // The first five words name the stage and the expression; the tokens and the error behind them
  // are cut off.
  expect(log.mock.calls.map(([line]) => line.split(' ', 5).join(' '))).toEqual([
    "Error tokenizing expression ' 'a",
    "Error parsing expression ' a)",
    "Error executing expression ' a.b.c",
  ])
})

/** Any text, with much that looks like an expression. */
const hostileText = fc
  .array(
    fc.oneof(
      fc.constantFrom(...'+-*/<>=!&|^()[],.'),
      fc.constantFrom('a', 'record', 'list', 'text', 'max', 'pi', 'true', '1', "'x'", ' ', '"', '\\'),
      fc.constantFrom('__proto__', 'constructor', 'prototype', 'toString', 'hasOwnProperty'),
      fc.string({ unit: 'grapheme', maxLength: 3 }),
    ),
    { maxLength: 70 },
  )
  .map((parts) => parts.join(''))

test('no text makes the evaluation throw or reaches a prototype', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  fc.assert(
    fc.property(hostileText, (text) => {
      const { result } = evaluate(text)
      // A function or `Object.prototype` as the result would mean that a lookup had left the
      // data's own members.
      expect(typeof result).not.toBe('function')
      expect(result).not.toBe(Object.prototype)
    }),
    { numRuns: 3000 },
  )
  vi.mocked(console.warn).mockRestore()
  for (const key of ['__proto__', 'constructor', 'toString']) {
    expect(evaluate(`record.${key}`)).toEqual({ ok: true, result: undefined })
    expect(evaluate(`list['${key}']`)).toEqual({ ok: true, result: undefined })
  }
})

test('long and deep texts fail at once', () => {
  // Whether these succeed doesn't matter, only that each call returns a result record instead of
  // throwing.
  for (const part of ['(', '[', '-', 'a.', 'max(', "'", ' ']) expect(evaluate(part.repeat(1e4)).ok).toBeDefined()
  expect(evaluate(`${'('.repeat(1e5)}1${')'.repeat(1e5)}`).ok).toBe(false)
})

/** An expression with all its parentheses, and its value. */
const sum = fc.letrec<{ sum: [string, number] }>((tie) => ({
  sum: fc.oneof(
    { maxDepth: 3, withCrossShrink: true },
    fc.nat(99).map((number): [string, number] => [String(number), number]),
    fc.constantFrom(...'abcd').map((name): [string, number] => [name, data[name] as number]),
    fc
      .tuple(tie('sum'), fc.constantFrom('+', '-', '*', '<', '||', '&&'), tie('sum'))
      .map(([[left, a], operator, [right, b]]): [string, number] => {
        // The comparison is turned into 0 or 1, here and by the `+` in the expression, so that
        // every partial value is a number and can go into the next operation.
        const value = { '+': a + b, '-': a - b, '*': a * b, '<': +(a < b), '||': a || b, '&&': a && b }[operator]!
        return [operator === '<' ? `+(${left} < ${right})` : `(${left} ${operator} ${right})`, value]
      }),
  ),
})).sum

test('parentheses settle the order of all operators', () => {
  fc.assert(
    fc.property(sum, ([expression, value]) => {
      // Longer texts could exceed the 60 tokens and fail for a reason that has nothing to do with
      // order.
      fc.pre(expression.length < 100)
      expect(evaluate(`(${expression})`).result).toBe(value)
    }),
  )
})
