import { Random } from '../random.ts'
import { average, percent, RatingTable } from '../rating_table.ts'
import { type Captain, captains } from './captains.ts'
import { careerOf, fight, type SeaBattles } from './logbooks.ts'

const resultsOf = (captain: Captain, period: string): SeaBattles =>
  period === 'all'
    ? careerOf(captain, 'pvp')
    : fight(captain.battles.pvp && Number(period) * 3, captain, 6, new Random('lately', captain.account_id, period))

export const navalRatings = new RatingTable(captains, resultsOf, {
  battles_count: ({ battles }) => battles,
  frags_count: ({ frags }) => frags,
  damage_avg: ({ damage_dealt, battles }) => average(damage_dealt, battles),
  xp_avg: ({ xp, battles }) => average(xp, battles),
  wins_ratio: ({ wins, battles }) => percent(wins, battles),
  survived_ratio: ({ survived_battles, battles }) => percent(survived_battles, battles),
})
