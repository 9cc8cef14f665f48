/*
 * Ranks the players by a set of measures, over their whole career or over the last days.
 * RatingTable asks resultsOf for each player's results in a period, drops those without battles
 * and passes the rest to the measures in values.
 */
import { type BattleBlock, careerOf, fight, garageOf, globalRating } from './battles.ts'
import { type Player, players } from './players.ts'
import { Random } from './random.ts'
import { average, percent, RatingTable, recentShare } from './rating_table.ts'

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

function resultsOf(player: Player, period: string): BattleBlock {
  const career = careerOf(player)
  if (period === 'all') return career
  // With a last battle 624 hours ago, 28 days leave 2 / 200, or 1% of the career's battles.
  // Rounding up turns any fraction into one battle. 'all' has to return earlier, since Number
  // would make it NaN.
  const battles = Math.ceil(career.battles * recentShare(Number(period), player.lastBattle))
  return fight(battles, player.skill, 5, new Random('lately', player.account_id))
}

export const tankRatings = new RatingTable(players, resultsOf, values)
