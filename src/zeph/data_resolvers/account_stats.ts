import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { app } from '../../core/app.ts'
import { getObjectValue, objectToArray } from '../../core/apptools.ts'
import { type DataRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'
import { fetchAccounts, recordsOf, writeFields } from './account_records.ts'

/** What expressions make of accounts, or of what these have reached in a ranked season. */
export class Account_Stats_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const accountId = this.getValue('account_id')
    resolveWith(this, callback, this.fetchRecords(accountId), (records) => writeFields(this, accountId, records))
  }

  private fetchRecords(accountId: unknown): SyncPromise<unknown[]> {
    const season = this.getValue('season')
    if (!season) {
      return fetchAccounts(accountId, this.getValue('gameType')).then((accounts) => recordsOf(accountId, accounts))
    }
    const current = season === 'current' ? readRecord(objectToArray(this.getValue('sourceData')).at(-1)) : undefined
    const seasonId = current ? current['season_id'] : season
    // Before the first season there is none to ask about.
    if (!seasonId) return SyncPromise.resolve([])
    const options = { access_token: app.controller.access_token, season_id: seasonId }
    return getPapi()
      .seasons.accountinfo.promise(accountId, options)
      .then((answer) =>
        recordsOf(accountId, readRecord(answer)).map((account) =>
          rankedRecord(getObjectValue(account, `seasons.${seasonId}`), current),
        ),
      )
  }
}

/** Nothing for a player without a rank. The pictures of the rank come from the season. */
function rankedRecord(record: unknown, season?: DataRecord): DataRecord | undefined {
  const rankInfo = readRecord(readRecord(record)['rank_info'])
  const { rank } = rankInfo
  if (!(Number(rank) > 0)) return undefined
  const images = getObjectValue(season, `images.${rank}`)
  return { ...readRecord(record), rank_info: images ? { ...rankInfo, images } : rankInfo }
}
