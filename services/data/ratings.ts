import { type BattleBlock, careerOf, fight, garageOf, globalRating } from './battles.ts'
import { type Player, players, signInPlayers } from './players.ts'
import { Random } from './random.ts'

/** Days that a rating looks back on, as the web API names them, with the battles that it needs. */
export const periods: Record<string, number> = { 1: 1, 7: 5, 28: 15, all: 50 }

const per = (part: number, whole: number) => (whole ? part / whole : 0)
const percent = (part: number, whole: number) => Math.round(per(part, whole) * 10000) / 100
const average = (part: number, whole: number) => Math.round(per(part, whole) * 100) / 100

/** What players are ranked by. */
const values: Record<string, (results: BattleBlock, player: Player) => number> = {
  global_rating: (_, player) => globalRating(player),
  battles_count: ({ battles }) => battles,
  frags_count: ({ frags }) => frags,
  frags_avg: ({ frags, battles }) => average(frags, battles),
  damage_dealt: ({ damage_dealt }) => damage_dealt,
  damage_avg: ({ damage_dealt, battles }) => average(damage_dealt, battles),
  xp_amount: ({ xp }) => xp,
  xp_avg: ({ xp, battles }) => average(xp, battles),
  xp_max: (_, player) => Math.max(...garageOf(player).map(({ max_xp }) => max_xp)),
  spotted_avg: ({ spotted, battles }) => average(spotted, battles),
  capture_points: ({ capture_points }) => capture_points,
  wins_ratio: ({ wins, battles }) => percent(wins, battles),
  hits_ratio: ({ hits, shots }) => percent(hits, shots),
  survived_ratio: ({ survived_battles, battles }) => percent(survived_battles, battles),
}

export const rankFields = Object.keys(values)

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

/** Has fought lately, but not enough for a rating. */
const rusty = players[10]!

function resultsOf(player: Player, period: string): BattleBlock {
  const total = careerOf(player)
  if (period === 'all') return total
  const random = new Random('lately', player.account_id, period)
  if (player === signInPlayers.psn || !total.battles) return fight(0, 0, 1, random)
  if (player === rusty && period === '28') return fight(periods[period]! - 12, player.skill, 5, random)
  return fight(Number(period) * random.whole(1, 9), player.skill, 5, random)
}

const tables = new Map<string, Map<number, RatingRecord>>()

/** A period's table, account id to record; players without battles in it are missing. */
export function ratingsOf(period: string): Map<number, RatingRecord> {
  let table = tables.get(period)
  if (!table) {
    table = rank(period)
    tables.set(period, table)
  }
  return table
}

function rank(period: string): Map<number, RatingRecord> {
  const needed = periods[period] ?? 0
  const entries = players
    .map((player) => ({ player, results: resultsOf(player, period) }))
    .filter(({ results }) => results.battles > 0)
  const table = new Map(
    entries.map(({ player: { account_id }, results: { battles } }): [number, RatingRecord] => [
      account_id,
      { account_id, battles_to_play: Math.max(0, needed - battles) },
    ]),
  )
  for (const [fieldIndex, [field, measure]] of Object.entries(values).entries()) {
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
