import { getPrice, getPriceCurrency } from '../../common/data_helper.ts'
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { app } from '../../core/app.ts'
import { getObjectValue, mergeObjects, objectToArray } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { DataResolver, ResolverDataControllerProxy } from '../../core/elementBase.ts'
import { type ExpressionMap, resolverProcessExpressions } from '../../core/expression_helper.ts'
import { iconResolve } from '../../core/image_resolver.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'
import { labelColor, shipImage, typeIcon } from './ship_records.ts'

/** What a player has achieved with each of his ships, or with those that the screen asks for. */
export class Player_Ship_Stats_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const accountId = this.getValue('account_id')
    const shipId = toNumbers(this.getValue('ship_id') ?? undefined)
    const gameType = String(this.getValue('gameType') ?? 'pvp')
    const options = {
      access_token: app.controller.access_token,
      ship_id: shipId,
      extra: gameType === 'pvp' ? undefined : [gameType],
    }
    const includeShipInfo = !!this.getValue('includeShipInfo')
    const requestRecords = (more?: DataRecord) =>
      getPapi()
        .ships.stats.promise(accountId, { ...options, ...more })
        // A player without ships has null, an empty list or an empty map.
        .then((answer) => objectToArray(readRecord(answer)[String(accountId)]).filter(isRecord))
    // The client learns the ids first: what the encyclopedia says of the ships can come beside the statistics.
    if (includeShipInfo) requestRecords({ fields: ['ship_id'] }).then(requestShips)
    const statistics = requestRecords().then((records) => (includeShipInfo ? addShips(records) : records))
    resolveWith(this, callback, statistics, (records) => {
      if (!records.length) return
      const results = this.evaluateFields(records, gameType)
      this.setValue('saveTo', shipId && !Array.isArray(shipId) ? results[0] : results)
    })
  }

  /** With `fields` only ships count that have fought, and each result holds what these say. */
  private evaluateFields(records: DataRecord[], gameType: string): DataRecord[] {
    const fields = this.getValue('fields') as ExpressionMap | undefined
    if (!fields) return records
    const proxy = new ResolverDataControllerProxy(this)
    const results = records
      .filter((record) => getObjectValue(record, `${gameType}.battles`))
      .map((record) => {
        const result: DataRecord = {}
        proxy.setTargetData(result)
        resolverProcessExpressions(record, fields, this)
        return result
      })
    proxy.finish()
    return results
  }
}

/** Links give ids as texts, but the records hold numbers, and the client looks for exactly what it is given. */
function toNumbers(id: unknown): unknown {
  if (Array.isArray(id)) return id.map(toNumbers)
  return typeof id === 'string' && Number(id) ? Number(id) : id
}

const requestShips = (records: DataRecord[]): SyncPromise<unknown> =>
  records.length
    ? getPapi().encyclopedia.ships.promise({ ship_id: records.map(({ ship_id }) => ship_id) })
    : SyncPromise.resolve({})

/** Joins the statistics with what the encyclopedia says of the ships. One that it doesn't know is left out. */
const addShips = (records: DataRecord[]): SyncPromise<DataRecord[]> =>
  requestShips(records).then((ships) =>
    records.flatMap((record) => {
      const ship = readRecord(ships)[String(record['ship_id'])]
      return isRecord(ship) ? [mergeObjects(record, { ...ship, ...describe(ship) }, true)] : []
    }),
  )

function describe(ship: DataRecord): DataRecord {
  const { nation, is_premium } = ship
  return {
    nation_icon: iconResolve(String(nation), true, 1),
    type_icon: typeIcon(ship),
    ship_image: shipImage(ship),
    price_value: getPrice(ship),
    price_currency: getPriceCurrency(ship),
    label_color: labelColor(is_premium),
    flag: getObjectValue(app.controller.applet.nations, `${nation}.flag`),
  }
}
