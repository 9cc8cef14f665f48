import { failure, Stage } from './stage.ts'

export interface Token {
  /** The characters of the token; a number, or a text without its quotes, when the class is "value". */
  value: string | number
  class: 'operator' | 'value' | 'word'
}

/** The most tokens that an expression can have; blanks at its end count as one. Some screens come close to it. */
const maxPasses = 60

const operators = '+ - * / < <= > >= == != && || ^ ! ( ) [ ] , .'.split(' ')
/** Every run of characters that begins an operator, "=" and "&" among them. */
const operatorStarts = new Set(operators.flatMap((operator) => [operator, operator[0]]))

const isBlank = (char: string) => char <= ' '
const isDigit = (char: string) => char >= '0' && char <= '9'
const isNumberPart = (char: string) => isDigit(char) || char === '.'
const isWordPart = (char: string) => !isBlank(char) && !operatorStarts.has(char) && !/\s/.test(char)

export class Tokenizer extends Stage {
  tokens: Token[] = []
  private index = 0
  private readonly text: string

  constructor(readonly expression: unknown) {
    super()
    this.text = typeof expression === 'string' ? expression : ''
  }

  protected override work(): void {
    if (typeof this.expression !== 'string') throw failure('Expression is not a string.', this.expression)
    for (let pass = 1; this.index < this.text.length; pass++) {
      if (pass > maxPasses) throw this.runaway()
      this.take(isBlank)
      if (this.index < this.text.length) this.tokens.push(this.readToken())
    }
    if (this.tokens.length === 0) throw failure('Empty Expression')
  }

  private readToken(): Token {
    const char = this.text[this.index]!
    if (operatorStarts.has(char)) return { class: 'operator', value: this.readOperator() }
    if (isDigit(char)) return { class: 'value', value: Number(this.take(isNumberPart)) }
    if (char === "'" || char === '"') return { class: 'value', value: this.readQuoted(char) }
    const word = this.take(isWordPart)
    // Only a blank outside ASCII is left, and no token begins with one.
    if (!word) throw this.runaway()
    return { class: 'word', value: word }
  }

  private readOperator(): string {
    let operator = this.text[this.index++]!
    while (operatorStarts.has(operator + this.text[this.index])) operator += this.text[this.index++]
    return operator
  }

  private readQuoted(quote: string): string {
    let text = ''
    for (this.index++; this.text[this.index] !== quote; this.index++) {
      let char = this.text[this.index]
      if (char === '\\') {
        char = this.text[++this.index]
        if (char !== undefined && char !== quote) throw failure(`Unexpected '${char}'' after \\`)
      }
      if (char === undefined || char < ' ') throw failure(`Expected ${quote}`)
      text += char
    }
    this.index++
    return text
  }

  /** The run of characters from here on that pass the test. */
  private take(test: (char: string) => boolean): string {
    const start = this.index
    while (this.index < this.text.length && test(this.text[this.index]!)) this.index++
    return this.text.slice(start, this.index)
  }

  private runaway(): Error {
    return failure(`Runaway loop '${this.text}' at index: ${this.index}  char: ${this.text[this.index]}`)
  }
}
