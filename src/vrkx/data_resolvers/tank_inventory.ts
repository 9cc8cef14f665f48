/*
 * Fills the outputs of a request with lists of the upgrades that the chosen vehicle can take. The
 * base class fetches the answer by vehicle id and then passes it to `ResolveSingleTankData`, which
 * picks a list by name for each output.
 */
import { resolveNullValue } from '../../common/data_helper.ts'
import { type DataRecord, onlyRecords, readRecord } from '../../core/data.ts'
import { getPapi } from '../PAPI.ts'
import { type TankRequest, TankRequestResolver } from './tank_requests.ts'

const lists: Record<string, string> = { consumables_list: 'consumables', equipment_list: 'equipment' }

/** What a vehicle can take along: a list for each output. */
export class TankInventoryResolver extends TankRequestResolver<unknown> {
  protected override fetch(tankId: string | number) {
    return getPapi().encyclopedia.vehicleupgrades.promise(tankId)
  }

  protected override ResolveSingleTankData(
    { tankData }: TankRequest,
    tankId?: string | number,
    answer?: unknown,
  ): void {
    // Falsy without a vehicle; the outputs then get what `resolveNullValue` gives for undefined.
    const upgrades = tankId && readRecord(readRecord(answer)[tankId])
    for (const [output, name] of Object.entries(tankData)) {
      this.setValue(output, upgrades ? this.ResolveStat(name, upgrades) : resolveNullValue(this, output, undefined))
    }
  }

  ResolveStat(name: string, upgrades: DataRecord): unknown[] | undefined {
    const list = lists[name]
    return list ? Object.values(onlyRecords(upgrades[list])) : undefined
  }
}
