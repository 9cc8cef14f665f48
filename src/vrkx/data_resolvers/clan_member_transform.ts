import { type DataRecord, readList, readText } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { executeExpression } from '../../core/expression_helper.ts'
import { getApplet } from '../vrkx_data_resolver_helpers.ts'

interface Condition {
  /** Expressions that all have to be true. */
  if?: string | readonly string[]
  /** Address to what to write there. */
  then?: DataRecord
}

/** Makes a clan member's record fit for its row: names the role, and writes what holds for some members only. */
export class ClanMemberTransform_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    try {
      this.nameRole(this.getValue('roleProperty') as { src: string; dest: string } | undefined)
      for (const { if: expressions, then = {} } of readList(this.getValue('conditional') as Condition[] | undefined)) {
        if (!this.holds(readList<string>(expressions))) continue
        for (const [address, value] of Object.entries(then)) this.setValue(address, value)
      }
      for (const [address, source] of Object.entries((this.getValue('mapping') ?? {}) as Record<string, string>)) {
        this.setValue(address, this.getValue(source))
      }
    } finally {
      callback()
    }
  }

  private nameRole(property: { src: string; dest: string } | undefined): void {
    const name = property && readText(getApplet().clan_roles[String(this.getValue(property.src))])
    if (name) this.setValue(property.dest, name)
  }

  private holds(expressions: readonly string[]): boolean {
    return (
      expressions.length > 0 &&
      expressions.every((expression) => {
        const { ok, result } = executeExpression(expression, (name) => this.getValue(name))
        if (!ok) console.log(result)
        return ok && !!result
      })
    )
  }
}
