import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { hasMembers, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'

/** How many ships there are, and how many of them a list shows. */
export class Ship_Count_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const listData = this.getValue('listData') ?? ''
    resolveWith(this, callback, getPapi().encyclopedia.ships.promise({ fields: ['ship_id'] }), (ships) => {
      const total = Object.keys(readRecord(ships)).length
      this.setValue('saveTo', { total, shown: listData === '' ? total : count(listData) })
    })
  }
}

/** A text is one ship. */
const count = (value: unknown): number =>
  hasMembers(value) ? Object.keys(value).length : typeof value === 'string' ? 1 : 0
