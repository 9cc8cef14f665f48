/*
 * Supplies the figures by which captains are rated. For a captain and a period, resultsOf yields
 * one set of battle totals, and each column reads its number from that set.
 */
import { Random } from '../random.ts'
import { average, percent, RatingTable, recentShare } from '../rating_table.ts'
import { type Captain, captains } from './captains.ts'
import { careerOf, fight, lastBattleOf, type SeaBattles } from './logbooks.ts'

function resultsOf(captain: Captain, period: string): SeaBattles {
  const career = careerOf(captain, 'pvp')
  if (period === 'all') return career
  // Rounded up, so that any share above zero leaves an active captain at least one battle: 10
  // battles at a share of 0.03 give 1.
  const battles = Math.ceil(career.battles * recentShare(Number(period), lastBattleOf(captain)))
  return fight(battles, captain, 6, new Random('lately', captain.account_id))
}

export const navalRatings = new RatingTable(captains, resultsOf, {
  battles_count: ({ battles }) => battles,
  frags_count: ({ frags }) => frags,
  damage_avg: ({ damage_dealt, battles }) => average(damage_dealt, battles),
  xp_avg: ({ xp, battles }) => average(xp, battles),
  wins_ratio: ({ wins, battles }) => percent(wins, battles),
  survived_ratio: ({ survived_battles, battles }) => percent(survived_battles, battles),
})
