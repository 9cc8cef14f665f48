import { isObjectEmpty } from '../../../core/apptools.ts'
import { type DataRecord, isRecord, readRecord } from '../../../core/data.ts'

/** These come as percentages; screens reckon with fractions. */
const percentages = ['survived_ratio', 'wins_ratio', 'hits_ratio']

/**
 * One rating of a player, as a record of `value`, `rank` and `rank_delta`.
 *
 * @param answer the ratings of several players in one period, by account id; null for those who haven't fought in it
 */
export function ResolveRating(accountId: string | number, answer: DataRecord, name: string): DataRecord | undefined {
  const ratings = readRecord(answer[accountId])
  if (name === 'enough_data') return { value: hasEnoughData(ratings) ? 1 : 0 }
  const rating = ratings[name]
  if (name === 'battles_to_play') return { value: rating }
  if (isObjectEmpty(ratings)) {
    console.log(`No data for ${accountId}`)
    return undefined
  }
  if (isRecord(rating)) return percentages.includes(name) ? { ...rating, value: Number(rating['value']) / 100 } : rating
  console.log(`No such rating stat ${name}`)
  return undefined
}

const hasEnoughData = (ratings: DataRecord): boolean =>
  !(Number(ratings['battles_to_play']) > 0) && !!ratings['battles_count'] && !!ratings['damage_avg']

/** A member of a rating, or the rank before its latest change. */
export function ratingField(rating: DataRecord, field: string): unknown {
  if (field !== 'prevrank') return rating[field]
  const { rank, rank_delta } = rating
  return typeof rank === 'number' && typeof rank_delta === 'number' ? rank - rank_delta : 0
}
