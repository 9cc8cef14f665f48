/*
 * Turns a list of tokens into operands that can be evaluated. `work` walks the tokens once:
 * `classify` decides what a token does, partly from the one before it; values go straight to
 * `expression_parsed`, while operators, calls with parameters and opening brackets wait until what
 * follows them is complete. `finish` then replaces the newest operands by one combined operand, so
 * a sound expression shrinks to a single one. The stacks and counters live in the instance and
 * aren't reset, so a parser is good for one run.
 */
import {
  binary,
  call,
  type FunctionTable,
  findFunction,
  literal,
  member,
  type Operand,
  unary,
  variable,
} from './operand.ts'
import { failure, Stage } from './stage.ts'
import type { Token } from './tokenizer.ts'

type NodeType =
  | 'value'
  | 'variable'
  | 'unary'
  | 'operator'
  | 'function'
  | 'subscript'
  | 'subscript_shorthand'
  | 'subscript_close'
  | 'group_open'
  | 'group'
  | 'group_separator'

/** A token and what it does at its place. */
interface ParseNode {
  type: NodeType
  value: string | number | boolean
  /** How many operands it takes. */
  parameter_count: number
  /**
   * A higher number binds tighter. Brackets have neither this nor an associativity, so an arriving
   * operator leaves them waiting.
   */
  precedence?: number
  associativity?: 'left' | 'right'
  /** The separators between a function's parentheses. */
  separators: number
}

const op_precedence: Record<string, number> = {
  '*': 14,
  '/': 14,
  '+': 13,
  '-': 13,
  '<': 11,
  '<=': 11,
  '>': 11,
  '>=': 11,
  '==': 10,
  '!=': 10,
  '^': 8,
  '&&': 6,
  '||': 5,
}
const unaryPrecedence = 15
const functionPrecedence = 17

const punctuation: Record<string, Pick<ParseNode, 'type' | 'parameter_count'>> = {
  '.': { type: 'subscript_shorthand', parameter_count: 2 },
  '(': { type: 'group_open', parameter_count: 0 },
  ')': { type: 'group', parameter_count: 0 },
  '[': { type: 'subscript', parameter_count: 2 },
  ']': { type: 'subscript_close', parameter_count: 0 },
  ',': { type: 'group_separator', parameter_count: 0 },
}

/** What an operand must follow: a "-", "+" or "!" behind one of these has a single operand. */
const beforeOperand: ReadonlySet<NodeType | undefined> = new Set<NodeType | undefined>([
  undefined,
  'group_open',
  'subscript',
  'group_separator',
  'operator',
  'unary',
])

/** Puts the tokens together by precedence. An arriving operator lets one waiting operator go first, never more. */
export class Parser extends Stage {
  /** The finished operands; a sound expression has one. */
  expression_parsed: Operand[] = []
  private readonly waiting: ParseNode[] = []
  /**
   * Calls whose parentheses are still open, the innermost last. They are the same nodes as in
   * `waiting`, so `closeGroup` sees the separators that `separate` counts here.
   */
  private readonly openCalls: ParseNode[] = []
  /**
   * Drops below zero at a stray ")"; `work` checks it after the last token.
   */
  private openGroups = 0
  private openBrackets = 0
  /**
   * Undefined at the start. It tells a sign from a subtraction: "-" is unary behind "(" but not
   * behind a value.
   */
  private previous: NodeType | undefined

  constructor(
    readonly tokens: readonly Token[],
    readonly functions: readonly FunctionTable[],
  ) {
    super()
  }

  protected override work(): void {
    for (let i = 0; i < this.tokens.length; i++) {
      const node = this.classify(this.tokens[i]!)
      if (node.type === 'subscript_shorthand') {
        // The name behind the dot is taken as it stands, so `a.round` reads a member even where
        // `round` is a function. The member is finished at once and so binds tighter than whatever
        // waits: `-a.b` negates `a.b`.
        const name = this.tokens[++i]
        if (!name) throw failure('Unexpected end of input.')
        this.expression_parsed.push(literal(name.value))
        this.finish(node)
        this.previous = 'value'
      } else {
        this.place(node)
        this.previous = node.type
      }
    }
    if (this.openBrackets > 0) throw failure("Expected ']'")
    if (this.openGroups > 0) throw failure("Expected ')'")
    if (this.openGroups < 0) throw failure("Unexpected ')'")
    // No node has the type undefined, so this finishes all that still waits.
    this.finishDownTo(undefined)
  }

  private classify({ class: kind, value }: Token): ParseNode {
    const node = { value, parameter_count: 0, separators: 0 }
    const symbol = String(value)
    if (kind === 'value') return { ...node, type: 'value' }
    if (kind === 'operator') {
      const mark = punctuation[symbol]
      if (mark) return { ...node, ...mark }
      if ('-+!'.includes(symbol) && beforeOperand.has(this.previous)) {
        return { ...node, type: 'unary', parameter_count: 1, precedence: unaryPrecedence, associativity: 'right' }
      }
      const precedence = op_precedence[symbol]
      if (precedence || symbol === '!') {
        return { ...node, type: 'operator', parameter_count: 2, precedence, associativity: 'left' }
      }
    }
    const word = symbol.toLowerCase()
    // Functions are found in any letter case and before variables, so a variable with a function's
    // name can't be read.
    const parameter_count = findFunction(this.functions, word)?.param_count
    if (parameter_count !== undefined) {
      return {
        ...node,
        type: 'function',
        value: word,
        parameter_count,
        precedence: functionPrecedence,
        associativity: 'left',
      }
    }
    if (word === 'true' || word === 'false') return { ...node, type: 'value', value: word === 'true' }
    return { ...node, type: 'variable' }
  }

  private place(node: ParseNode): void {
    switch (node.type) {
      case 'value':
        this.expression_parsed.push(literal(node.value))
        break
      case 'variable':
        this.expression_parsed.push(variable(String(node.value)))
        break
      case 'function':
        // There is nothing to wait for: the call is an operand already, even without parentheses.
        if (node.parameter_count === 0) {
          this.finish(node)
        } else {
          this.waiting.push(node)
          this.openCalls.push(node)
        }
        break
      case 'group_open':
        this.openGroups++
        this.waiting.push(node)
        break
      case 'group':
        this.closeGroup()
        break
      case 'subscript':
        this.openBrackets++
        this.waiting.push(node)
        break
      case 'subscript_close': {
        this.openBrackets--
        // In `a[i + 1]` this finishes the "+", which leaves `a` and the key as the two operands of
        // the bracket.
        const bracket = this.finishDownTo('subscript')
        if (!bracket) throw failure("Unexpected ']'")
        this.finish(bracket)
        break
      }
      case 'group_separator':
        this.separate()
        break
      default:
        this.placeOperator(node)
    }
  }

  private placeOperator(node: ParseNode): void {
    const top = this.waiting.at(-1)
    if (top?.associativity && node.precedence !== undefined && top.precedence !== undefined) {
      // In 7 - 2 - 1 the second "-" meets 13 <= 13, so 7 - 2 goes first and the result is 4. Signs
      // compare with "<": in `!!a` the first "!" waits for the second. In `!a || !b || c` the
      // second "||" finishes just the "!" in front of it, which groups the text as `!a || (!b ||
      // c)`.
      const ready = node.associativity === 'left' ? node.precedence <= top.precedence : node.precedence < top.precedence
      if (ready) this.finish(this.waiting.pop()!)
    }
    this.waiting.push(node)
  }

  private closeGroup(): void {
    // Separators are counted, not values, so `f(a,)` would otherwise count as two parameters.
    if (this.previous === 'group_separator') throw failure('Expected value before ,')
    this.openGroups--
    this.finishDownTo('group_open')
    // The opening parenthesis is off by now, so a function on top is the one that these
    // parentheses belong to.
    const owner = this.waiting.at(-1)
    if (owner?.type !== 'function') return
    const given = owner.separators + 1
    if (given !== owner.parameter_count) {
      const counts = `Expected ${owner.parameter_count}, got ${given}`
      throw failure(`Parameter count mismatch for function '${owner.value}'. ${counts}`)
    }
    this.openCalls.pop()
    this.finish(this.waiting.pop()!)
  }

  private separate(): void {
    // The parenthesis itself stays, because the closing one has to find it.
    while (this.waiting.length > 0 && this.waiting.at(-1)!.type !== 'group_open') this.finish(this.waiting.pop()!)
    const openCall = this.openCalls.at(-1)
    if (!openCall) throw failure("Unexpected ','")
    openCall.separators++
  }

  /** Finishes what waits above the nearest node of the type, and takes that node off. */
  private finishDownTo(type: NodeType | undefined): ParseNode | undefined {
    for (let node = this.waiting.pop(); node; node = this.waiting.pop()) {
      if (node.type === type) return node
      this.finish(node)
    }
    return undefined
  }

  /** Gives a node its operands and makes it an operand itself. */
  private finish(node: ParseNode): void {
    // Reached when another bracket closes first, as in "(a]".
    if (node.type === 'group_open') throw failure('Unexpected token', node)
    const done = this.expression_parsed
    const start = done.length - node.parameter_count
    // This has to come before the splice, where a negative start would count from the end of the
    // list.
    if (start < 0) throw failure('Insufficient parameters to function', node)
    done.push(combine(node, done.splice(start)))
  }
}

function combine({ type, value }: ParseNode, operands: Operand[]): Operand {
  // The operands are in the order in which they were written. A unary node has no second one,
  // whatever the cast says.
  const [first, second] = operands as [Operand, Operand]
  const symbol = String(value)
  if (type === 'function') return call(symbol, operands)
  if (type === 'unary') return unary(symbol, first)
  if (type === 'operator') return binary(symbol, first, second)
  return member(first, second)
}
