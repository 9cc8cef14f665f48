/*
 * Searches players in steps: the name gives account ids, the ids give full records, and the table
 * of levels adds an icon to each before they are sorted. The text is read again when the answer
 * arrives, and an answer or error for a text that has changed since is dropped. A text that is too
 * short clears the list without a request.
 */
import { reportError } from '../../common/data_resolvers/report_error.ts'
import { readSearchText } from '../../common/data_resolvers/search_text.ts'
import { objectSort, objectToArray } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'
import { fetchAccounts } from './account_records.ts'

/** Shorter texts match too many players. */
const MIN_LENGTH = 3

/** The players whose names begin with the text of a search box. */
export class Player_Search_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const term = this.readTerm()
    if (term.length < MIN_LENGTH) {
      // Null stands for no search, unlike the empty list of a search without hits.
      this.setValue('saveTo', null)
      callback()
      return
    }
    // Each key searches anew, and the answers may overtake each other: the list belongs to the text in the box.
    const isWanted = () => this.readTerm() === term
    // The callback comes also when the result is dropped, so that whoever waits for this run can
    // go on.
    this.search(term)
      .then(
        (players) => {
          if (isWanted()) this.setValue('saveTo', players)
        },
        (error) => {
          if (isWanted()) reportError(this, error)
        },
      )
      .finally(() => callback())
  }

  private readTerm(): string {
    return readSearchText(this, this.getValue('searchContext'))
  }

  /**
   * Without hits the accounts aren't asked for, and the empty record in their place ends as an
   * empty list. A limit or type that isn't set is left out of the options.
   */
  private search(term: string): SyncPromise<DataRecord[]> {
    const { account, encyclopedia } = getPapi()
    const limit = this.getValue('resultsCap')
    const options = { ...(limit ? { limit } : {}), ...(this.getValue('exact') ? { type: 'exact' } : {}) }
    return account.list
      .promise(term, options)
      .then((hits) => objectToArray(hits).flatMap((hit) => (isRecord(hit) ? [hit['account_id']] : [])))
      .then((ids) => (ids.length ? fetchAccounts(ids) : {}))
      .then((accounts) => SyncPromise.all([accounts, encyclopedia.accountlevels.promise()]))
      .then(([accounts, levels]) =>
        this.arrange(Object.values(readRecord(accounts)).filter(isRecord), readRecord(levels)),
      )
  }

  /**
   * Account records come keyed by id, so the order by name is made here. The level is looked up by
   * the text of leveling_tier, and one without an entry gets the fallback icon.
   */
  private arrange(accounts: DataRecord[], levels: DataRecord): DataRecord[] {
    const field = String(this.getValue('sortBy') ?? 'nickname')
    const fallbackIcon = this.getValue('fallbackIcon') ?? 'icon_accountlvl_null'
    const players = accounts.map((account) => {
      const level = levels[String(account['leveling_tier'])]
      return { ...account, levelIcon: isRecord(level) ? level['image'] : fallbackIcon }
    })
    objectSort(players, { field, caseinsensitive: true })
    return players
  }
}
