/*
 * Loads a player's ship statistics together with the encyclopedia's ships and its lists of types
 * and nations, then adds up one expression per group. Records without battles, ships that the
 * encyclopedia lacks and values that aren't numbers are skipped. The keys of the groups are text
 * throughout, because tiers, flags and the order from the definition have to match each other.
 */
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { app } from '../../core/app.ts'
import { getObjectValue, objectToArray } from '../../core/apptools.ts'
import { type DataRecord, isNumber, isRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { processExpression, readThrough } from '../../core/expression_helper.ts'
import { logErrorMsg } from '../../core/logging.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'

/** What there are groups of ships for. */
type GroupBy = 'tier' | 'type' | 'nation' | 'is_premium'

/** The sums of the groups in their order, each with its share of all. */
interface Summary {
  /**
   * Undefined marks a group that the game doesn't know; a known one without ships has the starting
   * value.
   */
  values: (number | undefined)[]
  /**
   * Fractions of the total, not percent: 30 of 60 is 0.5. With a total of 0 each known group has
   * 0, which avoids a division by zero.
   */
  percentages: (number | undefined)[]
  /**
   * Counts also ships whose group isn't shown, so the shares may add up to less than 1.
   */
  total: number
}

const tiers = Array.from({ length: 10 }, (_, index) => index + 1)

/** Adds up one statistic of a player's ships by their tiers, types or nations, or by whether they are premium ships. */
export class Player_Ship_Stat_Summary_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const accountId = this.getValue('account_id')
    const stat = this.getValue('stat')
    if (!accountId || !stat) {
      callback()
      return
    }
    const groupBy = (this.getValue('groupBy') ?? 'tier') as GroupBy
    const { encyclopedia } = getPapi()
    const answers = SyncPromise.all([
      this.fetchStatistics(accountId),
      encyclopedia.ships.promise({ fields: [groupBy] }),
      encyclopedia.info.promise(),
    ])
    resolveWith(this, callback, answers, ([statistics, ships, info]) => {
      const records = objectToArray(readRecord(statistics)[String(accountId)]).filter(isRecord)
      // Without records nothing is written, and what was stored before stays.
      if (!records.length || !isRecord(info)) return
      this.setValue('saveTo', this.summarize(records, String(stat), groupBy, readRecord(ships), info))
    })
  }

  /**
   * A season has a request of its own. Otherwise the battle type is asked for as an extra, except
   * for 'pvp' and 'total', which are requested without one.
   */
  private fetchStatistics(accountId: unknown): SyncPromise<unknown> {
    const { ships, seasons } = getPapi()
    const season = this.getValue('season')
    if (season) return seasons.shipstats.promise(accountId, { season_id: season })
    const gameType = this.getValue('gameType')
    return ships.stats.promise(accountId, {
      access_token: app.controller.access_token,
      extra: gameType === 'pvp' || gameType === 'total' ? undefined : [gameType],
      in_garage: this.getValue('in_garage') ?? undefined,
    })
  }

  private summarize(
    records: readonly DataRecord[],
    stat: string,
    groupBy: GroupBy,
    ships: DataRecord,
    info: DataRecord,
  ): Summary {
    const groups = groupsOf(groupBy, info)
    // What a known group shows when no ship adds to it.
    const start = Number(this.getValue('missingValue') ?? 0)
    const sums = new Map(groups.map((group) => [group, start]))
    let total = 0
    for (const record of records) {
      const results = this.resultsWithBattles(record)
      if (!results) continue
      const ship = ships[String(record['ship_id'])]
      if (!isRecord(ship)) {
        logErrorMsg(`Missing Player Ship in /encyclopedia/ships ${record['ship_id']}`, 'PAPI')
        continue
      }
      const value = this.evaluate(stat, results, groupBy)
      if (!isNumber(value)) continue
      // The text of the ship's property is the key: tier 2 becomes '2' and a premium ship 'true'.
      const group = String(ship[groupBy])
      // A group that the game doesn't list gets a sum here as well, but is filtered out below; its
      // value still counts in the total.
      sums.set(group, (sums.get(group) ?? start) + value)
      total += value
    }
    const order = getObjectValue(this.getValue('sortOrder'), groupBy)
    // A given order also decides which groups appear. The default order is that of text, so tier
    // '10' comes between '1' and '2'.
    const shown = Array.isArray(order) ? order.map(String) : groups.toSorted()
    // What the game doesn't know has no sum, also when a ship belongs there.
    const values = shown.map((group) => (groups.includes(group) ? sums.get(group) : undefined))
    // Nothing has no shares.
    const percentages = values.map((value) => (value === undefined ? undefined : total && value / total))
    return { values, percentages, total }
  }

  /** The record itself, or what it holds of the season; nothing for a ship that hasn't fought in battles of the type. */
  private resultsWithBattles(record: DataRecord): DataRecord | undefined {
    const season = this.getValue('season')
    const gameType = this.getValue('gameType')
    const results = season ? getObjectValue(record, `seasons.${season}`) : record
    // The count for all types stands directly in the results, that of one type below its name, as
    // in 'pvp.battles'.
    const battles = getObjectValue(results, gameType === 'total' ? 'battles' : `${gameType}.battles`)
    return isRecord(results) && battles ? results : undefined
  }

  /**
   * A name in the expression is looked up first; the battle type and the grouping step in where
   * that finds null or undefined. A 0 that was found is kept.
   */
  private evaluate(stat: string, results: DataRecord, groupBy: GroupBy): unknown {
    const defaults: DataRecord = { gameType: this.getValue('gameType'), groupBy }
    const find = readThrough(results, this)
    return processExpression(stat, (name) => find(name) ?? defaults[name])
  }
}

/**
 * The groups that exist even when the player has no ship in them. Types and nations are the keys
 * of the encyclopedia's lists, tiers and the premium flag are fixed here. The grouping must be one
 * of these four names, since the cast in Resolve doesn't check it.
 */
function groupsOf(groupBy: GroupBy, { ship_types, ship_nations }: DataRecord): string[] {
  const groups = {
    tier: tiers,
    type: Object.keys(readRecord(ship_types)),
    nation: Object.keys(readRecord(ship_nations)),
    is_premium: [true, false],
  }
  return groups[groupBy].map(String)
}
