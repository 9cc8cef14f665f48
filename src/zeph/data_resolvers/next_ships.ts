/*
 * Asks the encyclopedia for the successors of a ship and stores their ids, their number and the id
 * of the ship itself. The ids are the keys of each ship's next_ships, so they stay text.
 */
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { type DataRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'

/** The ships that can be researched from a ship. */
export class Next_Ships_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const shipId = this.getValue('ship_id')
    const request = getPapi().encyclopedia.ships.promise({ fields: ['next_ships'], ship_id: shipId })
    resolveWith(this, callback, request, (ships) => this.setValue('saveTo', listSuccessors(readRecord(ships))))
  }
}

function listSuccessors(ships: DataRecord): DataRecord {
  const ids = Object.keys(ships)
  // An answer without ships gives an empty record, not a count of 0 for a ship that isn't there.
  if (!ids.length) return {}
  const nextShips = Object.values(ships).flatMap((ship) =>
    Object.keys(readRecord(readRecord(ship)['next_ships'])).sort((a, b) => Number(a) - Number(b)),
  )
  // For several ships the successors stand in one list, and currId is the last key of the answer.
  return { nextShips: nextShips.length ? nextShips : null, nextCount: nextShips.length, currId: ids.at(-1) }
}
