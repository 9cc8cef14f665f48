import { resolveNullValue } from '../../common/data_helper.ts'
import { orNothing } from '../../common/data_resolvers/report_error.ts'
import { copyObject } from '../../core/apptools.ts'
import { hasMembers, readRecord } from '../../core/data.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'
import { ScaleStat } from '../vrkx_data_resolver_helpers.ts'
import { type TankRequest, TankRequestResolver } from './tank_requests.ts'
import { collectRecords } from './tank_stat/package_values.ts'
import { ResolveStat } from './tank_stat/statistics.ts'

/** Statistics of vehicles as the encyclopedia knows them, each at an address that the screen chooses. */
export class TankStatResolver extends TankRequestResolver<unknown[]> {
  protected override fetch(tank_id: string | number) {
    const { encyclopedia } = getPapi()
    const answers = [encyclopedia.vehicles.promise({ tank_id }), encyclopedia.vehiclepackages.promise(tank_id)]
    return SyncPromise.all(answers.map((answer) => orNothing(this, answer)))
  }

  protected override ResolveSingleTankData(
    { contextPackage, maxValue, tankData }: TankRequest,
    tankId?: string | number,
    [vehicles, packages]: unknown[] = [],
  ): void {
    const packageId = contextPackage && this.getValue(contextPackage)
    const tank = tankId
      ? collectRecords(readRecord(vehicles)[tankId], readRecord(packages)[tankId], packageId)
      : undefined
    for (const [output, name] of Object.entries(tankData)) {
      const value = tank && ScaleStat(this, output, ResolveStat(name, tank, maxValue))
      // Placeholders go into the members of records, which may be the client's.
      const shown = resolveNullValue(this, output, hasMembers(value) ? copyObject(value) : value)
      // Whoever shows prices expects a record or nothing.
      this.setValue(output, !tank && output === 'price' ? null : shown)
    }
  }
}
