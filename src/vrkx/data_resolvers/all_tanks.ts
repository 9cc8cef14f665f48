import { type FieldMap, queryData, queryNations } from '../../common/data_helper.ts'
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { isRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'
import { getApplet } from '../vrkx_data_resolver_helpers.ts'

/** Every vehicle of the game: the whole records, or the fields that the screen names. */
export class AllTanks_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const { encyclopedia } = getPapi()
    // Where the start has missed the nations, no vehicle has one: an error tells more than an empty list.
    const missed = queryNations().length
      ? undefined
      : encyclopedia.info.promise().then((answer) => getApplet().keepEncyclopedia(readRecord(answer)))
    resolveWith(this, callback, SyncPromise.all([encyclopedia.vehicles.promise(), missed]), ([answer]) => {
      if (!isRecord(answer)) return
      const nations = new Set(queryNations().map(({ id }) => id))
      const vehicles = queryData(answer, this.getValue('fieldMap') as FieldMap | undefined)
      this.setValue(
        String(this.getValue('saveTo') ?? 'allTanks'),
        vehicles.filter(({ nation }) => nations.has(nation)),
      )
    })
  }
}
