/*
 * Asks for ranked seasons and saves either the single one wanted or the whole answer by id.
 */
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { app } from '../../core/app.ts'
import { readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'

/** One ranked season, or several by their ids. */
export class Season_Info_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    // 0 and an empty text count as no season too.
    const season = this.getValue('season') || undefined
    const request = getPapi().seasons.info.promise({ access_token: app.controller.access_token, season_id: season })
    resolveWith(this, callback, request, (answer) => {
      // A list with one id still gives the whole record.
      const isSingle = season !== undefined && !Array.isArray(season)
      this.setValue('saveTo', isSingle ? readRecord(answer)[String(season)] : answer)
    })
  }
}
