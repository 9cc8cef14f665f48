import { queryNations } from '../../common/data_helper.ts'
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'
import { shipImage, typeIcon } from './ship_records.ts'

/** Parameter of the encyclopedia to the setting that holds it. */
const parameters = { type: 'shipType', nation: 'shipNation', ship_id: 'ship_id' }

/** The ships of the encyclopedia by their ids, with the pictures that lists show of them. */
export class Ship_List_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const query = Object.entries(parameters)
      .map(([parameter, setting]) => [parameter, this.getValue(setting)])
      .filter(([, value]) => value !== undefined && value !== null)
    resolveWith(this, callback, getPapi().encyclopedia.ships.promise(Object.fromEntries(query)), (ships) =>
      this.setValue('saveTo', addPictures(readRecord(ships))),
    )
  }
}

/** The client's own records stay as they are. */
function addPictures(ships: DataRecord): DataRecord {
  const nations = new Map(queryNations().map((nation) => [nation['id'], nation]))
  const entries = Object.entries(ships).flatMap(([id, ship]) => {
    if (!isRecord(ship)) return []
    const nation = nations.get(ship['nation'])
    const pictures = { type_icon: typeIcon(ship), ship_image: shipImage(ship) }
    return [[id, { ...ship, ...pictures, ...(nation && { nation_icon: nation['img'], nation_flag: nation['flag'] }) }]]
  })
  return Object.fromEntries(entries)
}
