import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { isRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'

/** What a ship can do with the modules that the setting `configuration` names. */
export class Ship_Profile_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const shipId = this.getValue('ship_id')
    // A copy: the client writes its language into the map that it is given.
    const modules = { ...readRecord(this.getValue('configuration')) }
    resolveWith(this, callback, getPapi().encyclopedia.shipprofile.promise(shipId, modules), (profiles) => {
      const profile = readRecord(profiles)[String(shipId)]
      if (isRecord(profile)) this.setValue('saveTo', profile)
    })
  }
}
