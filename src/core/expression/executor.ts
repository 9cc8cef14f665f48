import type { FunctionTable, Operand, Scope, SymbolHandler } from './operand.ts'
import { failure, Stage } from './stage.ts'

const noHandler: SymbolHandler = () => {
  throw failure('No handler specified')
}

export class Executor extends Stage implements Scope {
  result: unknown
  cutShort = false

  constructor(
    readonly post_fix: readonly Operand[],
    readonly functions: readonly FunctionTable[],
    readonly symbolHandler: SymbolHandler = noHandler,
  ) {
    super()
  }

  /** Operands that stand side by side are computed in turn; the last one counts. */
  protected override work(): void {
    for (const operand of this.post_fix) this.result = operand.evaluate(this)
  }
}
