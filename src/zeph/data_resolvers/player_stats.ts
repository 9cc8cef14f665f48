/*
 * Fetches the accounts for the chosen mode, then picks their records and writes what the
 * expressions give. The same account id guides all three steps, from request to output.
 */
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { fetchAccounts, recordsOf, writeFields } from './account_records.ts'

/** What expressions make of the records of accounts. */
export class Player_Stats_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const accountId = this.getValue('account_id')
    resolveWith(this, callback, fetchAccounts(accountId, this.getValue('gameType')), (accounts) =>
      writeFields(this, accountId, recordsOf(accountId, accounts)),
    )
  }
}
