import { type FunctionTable, type Operand, type Scope, type SymbolHandler, unhandled } from './operand.ts'
import { Stage } from './stage.ts'

export class Executor extends Stage implements Scope {
  result: unknown
  cutShort = false

  constructor(
    readonly post_fix: readonly Operand[],
    readonly functions: readonly FunctionTable[],
    readonly symbolHandler: SymbolHandler = unhandled,
  ) {
    super()
  }

  /** Operands that stand side by side are computed in turn; the last one counts. */
  protected override work(): void {
    for (const operand of this.post_fix) this.result = operand.evaluate(this)
  }
}
