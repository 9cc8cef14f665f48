import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { app } from '../../core/app.ts'
import { objectSort, type SortCriterion, setObjectValue } from '../../core/apptools.ts'
import { type DataRecord, readList } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import type { VrkXImageResolver } from '../image_helper.ts'
import { getPapi } from '../PAPI.ts'
import { statisticsOf, type Vehicle, type VehicleStatistics, type Vehicles } from './vehicle_records.ts'

/** A vehicle in the list. */
interface ListEntry extends DataRecord {
  id: number
  name: string
  tankInfo: Vehicle
  playerStats: VehicleStatistics
  /** The share of won battles, 0 to 1. */
  winpct: number
  battles: number
  victories: number
}

/** The vehicles of one class, nation or tier, or all of them. */
interface Group extends DataRecord {
  id: string | number
  sortby?: unknown
  tanks?: DataRecord[]
}

/** Output address to the field of the entry that it shows. */
type Mapping = Record<string, string>

const byName: SortCriterion = { field: 'name', caseinsensitive: true }
const byBattles: SortCriterion = { field: 'battles', order: -1 }
const byVictories: SortCriterion = { field: 'winpct', order: -1 }

const images = () => app.controller.imageResolver as VrkXImageResolver

/** What rows show beside the entry's own fields. */
const displayFields: Record<string, (entry: ListEntry) => unknown> = {
  // Without one the row shows its silhouette.
  tankImage: ({ tankInfo }) => tankInfo.images?.big_icon || undefined,
  tankBG: ({ tankInfo }) => `downloaded/assets/vrkx/bg/bg_flag_${tankInfo.nation}.png`,
  tankIcon: ({ tankInfo }) => images().typeIconResolve(tankInfo.type),
  tankTier: ({ tankInfo }) => tankInfo.tier,
  tankMastery: ({ playerStats }) => images().masteryIconResolve(playerStats.mark_of_mastery),
  winpct: ({ winpct }) => Math.round(winpct * 100),
}

/** Fills the groups of a list with a player's vehicles. */
export class PlayerTankList_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const { listdata, sortby } = this.tile.data
    // The groups' renderers read it there, also when no vehicle comes.
    for (const group of readList(listdata) as readonly Group[]) group.sortby = sortby
    const accountId = this.getValue('account_id')
    const { encyclopedia, tanks } = getPapi()
    const answers = SyncPromise.all([
      tanks.stats.promise(accountId, { access_token: app.controller.access_token }),
      encyclopedia.vehicles.promise(),
    ])
    resolveWith(this, callback, answers, ([statistics, vehicles]) =>
      this.SetTankData(statisticsOf(accountId, statistics), (vehicles ?? {}) as Vehicles),
    )
  }

  private SetTankData(statistics: readonly VehicleStatistics[], vehicles: Vehicles): void {
    const { listdata, sortby } = this.tile.data
    const groups = readList(listdata) as readonly Group[]
    const groupOf = new Map(groups.map((group) => [String(group.id), group]))
    // Another run may have filled them: a player can change the sorting twice before the first answer comes.
    for (const group of groups) delete group.tanks
    for (const playerStats of this.inGarage(statistics)) {
      const tankInfo = vehicles[playerStats.tank_id]
      const group = tankInfo && groupOf.get(String(this.GetTankSortCriteria(sortby, tankInfo)))
      if (!group) continue
      group.tanks ??= []
      this.AddTank(group.tanks, tankInfo, playerStats)
    }
    const mapping = this.getValue('mapping') as Mapping | undefined
    for (const group of groups) {
      objectSort(group.tanks, sortby === 'Name' ? byName : [sortby === 'Battles' ? byBattles : byVictories, byName])
      if (mapping) group.tanks = group.tanks?.map((entry) => this.formatItem(mapping, entry as ListEntry))
    }
  }

  /** Those that the player still has, while the screen asks for them alone. */
  private inGarage(statistics: readonly VehicleStatistics[]): readonly VehicleStatistics[] {
    const filter = this.getValue('garagefilterContext')
    const isOn = !!filter && this.getContextValue(String(filter)) === true
    return isOn ? statistics.filter(({ in_garage }) => in_garage === true) : statistics
  }

  /** The id of the group that a vehicle belongs to. */
  private GetTankSortCriteria(sortby: unknown, { type, nation, tier }: Vehicle): unknown {
    switch (sortby) {
      case 'Class':
        return type
      case 'Nation':
        return nation
      case 'Tier':
        return tier
      default:
        return sortby
    }
  }

  private AddTank(tanks: DataRecord[], tankInfo: Vehicle, playerStats: VehicleStatistics): void {
    const { battles = 0, wins = 0 } = playerStats.all ?? {}
    const winpct = battles ? wins / battles : 0
    const { tank_id: id } = playerStats
    tanks.push({ id, tankInfo, playerStats, winpct, name: tankInfo.name, battles, victories: wins } satisfies ListEntry)
  }

  private formatItem(mapping: Mapping, entry: ListEntry): DataRecord {
    const item: DataRecord = {}
    for (const [address, field] of Object.entries(mapping)) {
      setObjectValue(item, address, displayFields[field]?.(entry) ?? entry[field])
    }
    return item
  }
}
