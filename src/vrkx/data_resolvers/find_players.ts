/*
 * Finds players by the beginning of their names and saves them as a sorted list. The matches
 * supply just the ids; accounts and memberships are then requested side by side and joined by
 * account id. Without a text to search for there is no request, and an empty list is saved, as
 * also happens after a failure has been reported.
 */
import { reportError } from '../../common/data_resolvers/report_error.ts'
import { readSearchText } from '../../common/data_resolvers/search_text.ts'
import { app } from '../../core/app.ts'
import { objectSort } from '../../core/apptools.ts'
import { type DataRecord, readText } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import type { Destination } from '../../core/resolver_data_controller.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { makeNameWithClanTag } from '../clan_helper.ts'
import { readPlayers, requestAccounts, requestMembershipsInTime } from '../friend_records.ts'
import { getPapi } from '../PAPI.ts'

/**
 * All that is asked of the accounts. What sortby or a list item needs beyond these and the two
 * fields from joinClans has to be added here.
 */
const fields = [
  'account_id',
  'nickname',
  'last_battle_time',
  'global_rating',
  'statistics.all.battles',
  'statistics.all.wins',
]

/** The players whose names begin with a text. */
export class Find_Players_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.findPlayers(this.searchText())
      .catch((error): DataRecord[] => {
        reportError(this, error)
        return []
      })
      .then((players) => {
        // Sorts the array in place, so it has to come before the saving.
        objectSort(players, { field: String(this.getValue('sortby') ?? 'nickname'), caseinsensitive: true })
        this.setValue((this.getValue('saveTo') ?? 'friends') as Destination, players)
      })
      .finally(() => callback())
  }

  /** Empty when there is nothing to search for. */
  private searchText(): string {
    // A text in searchfor wins; otherwise searchContext names the address where the text is found.
    const contextKey = this.getValue('searchContext')
    const text = readSearchText(this, this.getValue('searchfor') || (contextKey && this.getValue(String(contextKey))))
    // With a minLength of 3, "an" becomes empty and asks nothing, while "ann" is searched for.
    return text.length < Number(this.getValue('minLength') ?? 0) ? '' : text
  }

  private findPlayers(text: string): SyncPromise<DataRecord[]> {
    if (!text) return SyncPromise.resolve([])
    const { access_token } = app.controller
    return getPapi()
      .account.list.promise(text, { nocache: true, access_token, type: 'startswith' })
      .then((matches) => {
        const ids = readPlayers(matches).map(({ account_id }) => account_id)
        return SyncPromise.all([requestAccounts(ids, { nocache: true, fields }), requestMembershipsInTime(ids)])
      })
      .then(([accounts, memberships]) => joinClans(accounts as DataRecord[], memberships as DataRecord[]))
  }
}

const joinClans = (accounts: readonly DataRecord[], memberships: readonly DataRecord[]): DataRecord[] =>
  accounts.map((account) => {
    // The comparison is strict, so both sides need ids of the same type. A player without a
    // membership stays, with claninfo undefined.
    const claninfo = memberships.find(({ account_id }) => account_id === account['account_id'])
    return { ...account, claninfo, nicknamewithclan: makeNameWithClanTag(readText(account['nickname']), claninfo) }
  })
