import { resolveNullValue } from '../../common/data_helper.ts'
import { copyObject } from '../../core/apptools.ts'
import { hasMembers, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'
import { ScaleStat } from '../vrkx_data_resolver_helpers.ts'
import { collectRecords } from './tank_stat/package_values.ts'
import { ResolveStat } from './tank_stat/statistics.ts'

/** What a screen wants to know of one vehicle. */
interface TankRequest {
  /** The name of the value that holds the vehicle's id. */
  contextTank: string
  /** The same for the package that the user has chosen. */
  contextPackage?: string
  /** What fills a bar. */
  maxValue?: number
  /** Output address to statistic. */
  tankData: Record<string, string>
}

/** Statistics of vehicles as the encyclopedia knows them, each at an address that the screen chooses. */
export class TankStatResolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const requests = (this.getValue('tankDataArray') ?? []) as TankRequest[]
    const ids = new Set(requests.map(({ contextTank }) => this.getValue(contextTank)).filter(Boolean))
    this.fetch([...ids])
      .then(
        ([vehicles, packages]) => {
          for (const request of requests) this.ResolveSingleTankData(request, vehicles, packages)
        },
        (error) => getPapi().handleError(error),
      )
      .finally(() => callback())
  }

  private fetch(tank_id: unknown[]): SyncPromise<unknown[]> {
    if (!tank_id.length) return SyncPromise.resolve([])
    const { encyclopedia } = getPapi()
    return SyncPromise.all([encyclopedia.vehicles.promise({ tank_id }), encyclopedia.vehiclepackages.promise(tank_id)])
  }

  private ResolveSingleTankData(request: TankRequest, vehicles: unknown, packages: unknown): void {
    const { contextTank, contextPackage, maxValue, tankData } = request
    const tankId = this.getValue(contextTank) as string | number | undefined
    if (!tankId) console.log('ERROR, app.controller.context missing tank_id')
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
