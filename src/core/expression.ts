import { join_char } from './apptools.ts'
import { readList } from './data.ts'
import { Executor } from './expression/executor.ts'
import type { FunctionTable, SymbolHandler } from './expression/operand.ts'
import { Parser } from './expression/parser.ts'
import { Tokenizer } from './expression/tokenizer.ts'

export type { FunctionEntry, FunctionTable, SymbolHandler } from './expression/operand.ts'
export { Executor, Parser, Tokenizer }

/** The stages that an expression has reached. */
interface Stages {
  tokenizer: Tokenizer
  parser?: Parser
  executor?: Executor
}

/** `result` is the value or, when the run failed, the error. */
export type RunResult = { ok: true; result: unknown } | ({ ok: false; result: unknown } & Stages)

type LogFunction = (...values: unknown[]) => void

/** Set `show_errors` while you look for a broken expression. It is off because the callers log what they need. */
export const debug = { show_errors: false }

/**
 * Each text is parsed once. Which of its words are functions depends on the tables of that first run; every run looks
 * the functions up in its own tables.
 */
const function_cache = new Map<string, Required<Omit<Stages, 'executor'>>>()

function failed(activity: string, error: unknown, stages: Stages, logFunc: LogFunction): RunResult {
  const { expression, tokens } = stages.tokenizer
  if (debug.show_errors) logFunc(join_char(' ', [`Error ${activity} expression '`, expression, tokens, error]))
  return { ok: false, result: error, ...stages }
}

/** Evaluates an expression. It never throws: the result record says whether it succeeded. */
export function run(expression: unknown, symbolHandler: SymbolHandler): RunResult
export function run(
  expression: unknown,
  functions: FunctionTable | readonly FunctionTable[] | null | undefined,
  symbolHandler?: SymbolHandler,
  logFunc?: LogFunction,
): RunResult
export function run(
  expression: unknown,
  functions?: FunctionTable | readonly FunctionTable[] | SymbolHandler | null,
  symbolHandler?: SymbolHandler,
  logFunc: LogFunction = console.log,
): RunResult {
  if (!expression) return { ok: true, result: undefined }
  if (typeof functions === 'function') return run(expression, null, functions, logFunc)
  const tables = readList(functions)

  let parsed = function_cache.get(expression as string)
  if (!parsed) {
    const tokenizer = new Tokenizer(expression)
    if (!tokenizer.run()) return failed('tokenizing', tokenizer.error, { tokenizer }, logFunc)
    const parser = new Parser(tokenizer.tokens, tables)
    if (!parser.run()) return failed('parsing', parser.error, { tokenizer, parser }, logFunc)
    parsed = { tokenizer, parser }
    function_cache.set(expression as string, parsed)
  }
  const executor = new Executor(parsed.parser.expression_parsed, tables, symbolHandler)
  if (!executor.run()) return failed('executing', executor.error, { ...parsed, executor }, logFunc)
  return { ok: true, result: executor.result }
}
