import { getPrice, getPriceCurrency, resolveNullValue } from '../../common/data_helper.ts'
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { copyObject, getObjectValue } from '../../core/apptools.ts'
import { type DataRecord, hasMembers, isNumber, isRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { iconResolve } from '../../core/image_resolver.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'
import { labelColor, shipImage } from './ship_records.ts'

/** What a screen wants to know of one ship. */
interface ShipRequest {
  /** The name of the value that holds the ship's id; wins over `shipId`. */
  contextShip?: string
  shipId?: string | number
  /** The name of the value that holds the chosen modules; wins over `modules`. */
  contextModules?: string
  /** Parameter of the ship profile to the id of a module. */
  modules?: DataRecord | null
  /** Output address to statistic. */
  shipData?: Record<string, string>
}

/** A request with its values found. */
interface Entry {
  shipId: unknown
  modules: DataRecord
  shipData: Record<string, string>
}

/** Statistics of ships, each at an address that the screen chooses. */
export class Ship_Stats_Resolver extends DataResolver {
  /** Where a statistic is no kind of its own, it is the way to a value of the profile, else of the ship. */
  DecomposeStatRequest(stat: string, profile: DataRecord, ship: DataRecord): unknown {
    const value = getObjectValue(profile, stat)
    return value === undefined ? getObjectValue(ship, stat) : value
  }

  GetShipImage(ship: DataRecord): unknown {
    return shipImage(ship)
  }

  /** Writes before a value, in colour, what the chosen modules have changed about it. */
  GetDeltaText(destination: string, stat: string, profile: DataRecord, ship: DataRecord, value: unknown): unknown {
    if (!destination.includes('graphValue.text')) return value
    const stock = getObjectValue(ship, `default_profile.${stat}`)
    const chosen = getObjectValue(profile, stat)
    // Differences of fractions have noise in their last digits.
    const change = isNumber(stock) && isNumber(chosen) ? Number((chosen - stock).toFixed(6)) : 0
    // The bar of what the ship lacks stands at 0.
    if (!change) return value === null ? 0 : value
    const { color = '#ffffff', posColor = '#00ff00', negColor = '#ff0000' } = readRecord(this.getValue('delta'))
    return change > 0
      ? `#{${posColor}}(+${change}) #{${color}}${value}`
      : `#{${negColor}}(${change}) #{${color}}${value}`
  }

  ResolveStat(stat: string, profile: DataRecord, ship: DataRecord): unknown {
    switch (stat) {
      case 'nation_icon':
        return iconResolve(String(ship['nation']), true, 1)
      case 'type_icon':
        return iconResolve(String(ship['type']))
      case 'ship_image':
        return this.GetShipImage(ship)
      case 'price_value':
        return getPrice(ship)
      case 'price_currency':
        return getPriceCurrency(ship)
      case 'label_color':
        return labelColor(this.DecomposeStatRequest('is_premium', profile, ship))
      default:
        return this.DecomposeStatRequest(stat, profile, ship)
    }
  }

  ResolveShips(profiles: DataRecord, ships: DataRecord, entries: readonly Entry[]): void {
    for (const { shipId, shipData } of entries) {
      const profile = profiles[String(shipId)]
      const ship = ships[String(shipId)]
      if (!isRecord(profile) || !isRecord(ship)) continue
      for (const [destination, stat] of Object.entries(shipData)) {
        const value = this.GetDeltaText(destination, stat, profile, ship, this.ResolveStat(stat, profile, ship))
        // Placeholders go into the members of records, which are the client's.
        const own = hasMembers(value) ? copyObject(value) : value
        this.setValue(destination, resolveNullValue(this, destination, own))
      }
    }
  }

  override Resolve(callback: () => void): void {
    const requests = (this.getValue('shipDataArray') ?? []) as ShipRequest[]
    const entries = requests.map((request) => this.findValues(request)).filter(({ shipId }) => shipId)
    if (!entries.length) {
      callback()
      return
    }
    const { encyclopedia } = getPapi()
    const answers = SyncPromise.all([
      encyclopedia.ships.promise({ ship_id: entries.map(({ shipId }) => shipId) }),
      ...entries.map(({ shipId, modules }) => encyclopedia.shipprofile.promise(shipId, modules)),
    ])
    resolveWith(this, callback, answers, ([ships, ...profiles]) =>
      this.ResolveShips(Object.assign({}, ...profiles), readRecord(ships), entries),
    )
  }

  /** The modules are copied: the client writes its language into the map that it is given. */
  private findValues({ contextShip, shipId, contextModules, modules, shipData = {} }: ShipRequest): Entry {
    return {
      shipId: contextShip === undefined ? shipId : this.getValue(contextShip),
      modules: { ...readRecord(contextModules === undefined ? modules : this.getValue(contextModules)) },
      shipData,
    }
  }
}
