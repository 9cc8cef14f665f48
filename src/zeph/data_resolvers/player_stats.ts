import { reportError } from '../../common/data_resolvers/report_error.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { fetchAccounts, recordsOf, writeFields } from './account_records.ts'

/** What expressions make of the records of accounts. */
export class Player_Stats_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const accountId = this.getValue('account_id')
    fetchAccounts(accountId, this.getValue('gameType'))
      .then(
        (accounts) => writeFields(this, accountId, recordsOf(accountId, accounts)),
        (error) => reportError(this, error),
      )
      .finally(() => callback())
  }
}
