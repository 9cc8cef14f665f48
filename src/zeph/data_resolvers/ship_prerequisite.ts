import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { type DataRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'

/** The ship that another one is researched from, and the experience that it takes. */
interface Prerequisite {
  previous: string
  xp: unknown
}

/** By the ship that is researched. The research tree stays the same as long as the app runs. */
let shipMapCache: Record<string, Prerequisite> | undefined

/** What has to be researched before a ship; an empty record for the first ship of a line. */
export class Ship_Prerequisite_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    if (shipMapCache) {
      this.write(shipMapCache)
      callback()
      return
    }
    resolveWith(this, callback, getPapi().encyclopedia.ships.promise({ fields: ['next_ships'] }), (ships) => {
      shipMapCache = mapShips(readRecord(ships))
      this.write(shipMapCache)
    })
  }

  private write(prerequisites: Record<string, Prerequisite>): void {
    this.setValue('saveTo', prerequisites[String(this.getValue('ship_id'))] ?? {})
  }
}

/** Of several ships that lead to the same one, that with the highest id counts. */
const mapShips = (ships: DataRecord): Record<string, Prerequisite> =>
  Object.fromEntries(
    Object.entries(ships).flatMap(([previous, ship]) =>
      Object.entries(readRecord(readRecord(ship)['next_ships'])).map(([next, xp]) => [next, { previous, xp }]),
    ),
  )
