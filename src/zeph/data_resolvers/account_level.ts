import { setObjectValue } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readList } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { executeExpression, readThrough } from '../../core/expression_helper.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'
import { fetchAccounts } from './account_records.ts'

/** What expressions make of a player's level and the table of all levels, in which each tier has its first points. */
export class Account_Level_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const accountId = this.getValue('account_id')
    if (!accountId || !readList(accountId).length) {
      callback()
      return
    }
    SyncPromise.all([fetchAccounts(accountId), getPapi().encyclopedia.accountlevels.promise()])
      .then(([accounts, levels]) => {
        const results = Object.values(accounts as DataRecord)
          .filter(isRecord)
          .map((account) => this.evaluate(account, levels))
        if (Array.isArray(accountId)) this.setValue('saveTo', results.map(nest))
        else for (const [address, value] of results.flatMap(Object.entries)) this.setValue(address, value)
      })
      // Whoever shows the level asks for the account itself too, and reports a failure.
      .catch(console.log)
      .finally(() => callback())
  }

  /** The results by their addresses. */
  private evaluate({ leveling_tier, leveling_points }: DataRecord, levels: unknown): DataRecord {
    const query = (this.getValue('query') ?? {}) as Record<string, string>
    const symbolHandler = readThrough({ leveling_tier, leveling_points, levels }, this)
    const results: DataRecord = {}
    for (const [address, expression] of Object.entries(query)) {
      const { ok, result } = executeExpression(expression, symbolHandler)
      if (ok) results[address] = result
      else console.log(result)
    }
    return results
  }
}

/** Makes records of what stands at dotted addresses. */
function nest(results: DataRecord): DataRecord {
  const record: DataRecord = {}
  for (const [address, value] of Object.entries(results)) setObjectValue(record, address, value)
  return record
}
