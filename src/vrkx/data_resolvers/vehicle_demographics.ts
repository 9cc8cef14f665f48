import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { AppConfig } from '../../config.ts'
import { app } from '../../core/app.ts'
import { getObjectValue } from '../../core/apptools.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { logErrorMsg } from '../../core/logging.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'
import { statisticsOf, type Vehicles } from './vehicle_records.ts'

/** In how many battles a player has driven vehicles of each class, or of another kind that the screen asks for. */
export class VehicleDemographics_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const saveTo = String(this.getValue('saveTo') ?? 'source')
    const { debugVehiclesUsed } = AppConfig
    if (debugVehiclesUsed) {
      this.setValue(saveTo, debugVehiclesUsed)
      callback()
      return
    }
    const accountId = this.getValue('account_id')
    const { account, encyclopedia, tanks } = getPapi()
    // With the token, as everywhere: the client keeps one record of an account, and this must not be a poorer one.
    const options = () => ({ access_token: app.controller.access_token })
    const answers = SyncPromise.all([
      account.info.promise(accountId, options()),
      tanks.stats.promise(accountId, options()),
      encyclopedia.vehicles.promise(),
    ])
    resolveWith(this, callback, answers, ([, statistics, vehicles]) =>
      this.setValue(saveTo, this.countBattles(accountId, statistics, (vehicles ?? {}) as Vehicles)),
    )
  }

  private countBattles(accountId: unknown, statistics: unknown, vehicles: Vehicles): Record<string, number> {
    const groupBy = String(this.getValue('groupBy') ?? 'type')
    const battleType = String(this.getValue('battleType') ?? 'all')
    const counts: Record<string, number> = {}
    for (const record of statisticsOf(accountId, statistics)) {
      const vehicle = vehicles[record.tank_id]
      if (vehicle) {
        const group = String(vehicle[groupBy])
        counts[group] = (counts[group] ?? 0) + Number(getObjectValue(record, `${battleType}.battles`) ?? 0)
      } else {
        logErrorMsg(`Missing Player Tank in /encyclopedia/vehicles ${record.tank_id}`, 'PAPI')
      }
    }
    return counts
  }
}
