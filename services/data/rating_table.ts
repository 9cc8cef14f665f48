/** Days that a rating looks back on, as the web API names them, with the battles that it needs. */
export const periods: Record<string, number> = { 1: 1, 7: 5, 28: 15, all: 50 }

/**
 * The part of a player's battles that he has had in the last days: one in 200 on each day until his last battle, which
 * was so many hours ago.
 */
export const recentShare = (days: number, lastBattle: number) => Math.max(0, days - lastBattle / 24) / 200

const per = (part: number, whole: number) => (whole ? part / whole : 0)
export const percent = (part: number, whole: number) => Math.round(per(part, whole) * 10000) / 100
export const average = (part: number, whole: number) => Math.round(per(part, whole) * 100) / 100

export interface Rating {
  value: number | null
  rank: number | null
  /** Places won since the last update; lost ones are negative. */
  rank_delta: number | null
}

export interface RatingRecord {
  account_id: number
  battles_to_play: number
  [rankField: string]: Rating | number
}

/** How a game's players stand to each other. */
export class RatingTable<Player extends { account_id: number }, Results extends { battles: number }> {
  readonly rankFields: string[]
  private readonly tables = new Map<string, Map<number, RatingRecord>>()

  /** @param measures what players are ranked by */
  constructor(
    private readonly players: readonly Player[],
    private readonly resultsOf: (player: Player, period: string) => Results,
    private readonly measures: Record<string, (results: Results, player: Player) => number>,
  ) {
    this.rankFields = Object.keys(measures)
  }

  /** A period's table, account id to record; players without battles in it are missing. */
  in(period: string): Map<number, RatingRecord> {
    let table = this.tables.get(period)
    if (!table) {
      table = this.rank(period)
      this.tables.set(period, table)
    }
    return table
  }

  private rank(period: string): Map<number, RatingRecord> {
    const needed = periods[period] ?? 0
    const entries = this.players
      .map((player) => ({ player, results: this.resultsOf(player, period) }))
      .filter(({ results }) => results.battles > 0)
    const table = new Map(
      entries.map(({ player: { account_id }, results: { battles } }): [number, RatingRecord] => [
        account_id,
        { account_id, battles_to_play: Math.max(0, needed - battles) },
      ]),
    )
    for (const [fieldIndex, [field, measure]] of Object.entries(this.measures).entries()) {
      const ranked = entries
        .map(({ player, results }) => ({ record: table.get(player.account_id)!, value: measure(results, player) }))
        .sort((a, b) => b.value - a.value)
      for (const [place, { record, value }] of ranked.entries()) {
        // The few players here stand for many: the ranks between them are taken by others.
        const position = 1 + place ** 2 * 13
        const step = [1, -1, 0][(fieldIndex + place) % 3]!
        const rank_delta = Math.round(position * 0.04) * step
        record[field] = record.battles_to_play
          ? { value: null, rank: null, rank_delta: null }
          : { value, rank: position, rank_delta }
      }
    }
    return table
  }
}
