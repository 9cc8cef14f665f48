import { type BattleBlock, careerOf, fight, garageOf, globalRating } from './battles.ts'
import { type Player, players, signInPlayers } from './players.ts'
import { Random } from './random.ts'
import { average, percent, RatingTable } from './rating_table.ts'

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

/** Has fought 3 battles three weeks ago, too few for a rating. */
const rusty = signInPlayers.psn
const retired = players[10]!

function resultsOf(player: Player, period: string): BattleBlock {
  const total = careerOf(player)
  if (period === 'all') return total
  const random = new Random('lately', player.account_id, period)
  if (player === retired || !total.battles) return fight(0, 0, 1, random)
  if (player === rusty) return fight(period === '28' ? 3 : 0, player.skill, 5, random)
  return fight(Number(period) * random.whole(1, 9), player.skill, 5, random)
}

export const tankRatings = new RatingTable(players, resultsOf, values)
