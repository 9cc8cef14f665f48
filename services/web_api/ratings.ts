/*
 * Serves player ratings for one period at a time, from whichever table of ratings the caller hands
 * in. The calls that read the table first check the period; those that need an order also check
 * the rank field and then work on a sorted copy of the players who qualify. Lists are cut to the
 * asked fields record by record, while answers by account go through `byKey`.
 */
import { periods, type RatingRecord, type RatingTable } from '../data/rating_table.ts'
import { Refusal } from '../refusal.ts'
import type { Call, MethodTable } from './call.ts'

type Ratings = Pick<RatingTable<never, never>, 'rankFields' | 'in'>

function periodOf(call: Call): string {
  const type = call.text('type')
  // Own keys only: with `in`, a type such as "toString" would pass as a period by way of the
  // prototype.
  if (!Object.hasOwn(periods, type)) throw new Refusal('INVALID_TYPE')
  return type
}

/** The rated players by their rank in the asked field, the best one first. */
function ranking(call: Call, ratings: Ratings): { field: string; ranked: RatingRecord[] } {
  const field = call.text('rank_field')
  if (!ratings.rankFields.includes(field)) throw new Refusal('INVALID_RANK_FIELD')
  // The cast holds only because the field has just been found among rankFields.
  const rankOf = (record: RatingRecord) => (record[field] as { rank: number }).rank
  // Players who still have battles to play are left out. The spread makes a new array, so sorting
  // leaves the table's own order alone.
  const rated = [...ratings.in(periodOf(call)).values()].filter(({ battles_to_play }) => !battles_to_play)
  return { field, ranked: rated.sort((a, b) => rankOf(a) - rankOf(b)) }
}

/** Whole days of the last month, s since 1970. */
const ratedDays = ({ state }: Call) => {
  // Rounds down to midnight UTC: a start at 200000 gives 172800, and the next entry is 86400, so
  // the newest day comes first.
  const today = state.startedAt - (state.startedAt % 86400)
  return Array.from({ length: 28 }, (_, index) => today - index * 86400)
}

/** Answers nest by the keys of the call, the period first. */
export const ratingMethods = (ratings: Ratings) =>
  ({
    'ratings/types': {
      answer: (call) =>
        call.cut(
          Object.fromEntries(
            Object.entries(periods).map(([type, threshold]) => [
              type,
              { type, threshold, rank_fields: ratings.rankFields },
            ]),
          ),
        ),
    },
    'ratings/accounts': {
      needs: ['account_id', 'type'],
      answer(call) {
        const type = periodOf(call)
        const table = ratings.in(type)
        return { [type]: call.byKey(call.list('account_id'), (id) => table.get(Number(id))) }
      },
    },
    'ratings/neighbors': {
      needs: ['account_id', 'rank_field', 'type'],
      answer(call) {
        const { field, ranked } = ranking(call, ratings)
        const account_id = call.number('account_id')
        const place = ranked.findIndex((record) => record.account_id === account_id)
        const reach = call.number('limit', 5)
        // With a reach of 5, place 7 gives slice(2, 13), eleven records with the player in the
        // middle; place 1 gives slice(0, 7). Without Math.max the start of -4 would count from the
        // array's end. A player without a rank gets an empty list.
        const neighbors = place < 0 ? [] : ranked.slice(Math.max(0, place - reach), place + reach + 1)
        return { [call.text('type')]: { [field]: { [account_id]: neighbors.map((record) => call.cut(record)) } } }
      },
    },
    'ratings/top': {
      needs: ['rank_field', 'type'],
      answer(call) {
        const { field, ranked } = ranking(call, ratings)
        const best = ranked.slice(0, call.number('limit', 10))
        return { [call.text('type')]: { [field]: best.map((record) => call.cut(record)) } }
      },
    },
    'ratings/dates': {
      needs: ['type'],
      answer(call) {
        const type = periodOf(call)
        const table = ratings.in(type)
        const asked = call.has('account_id') ? call.list('account_id') : [...table.keys()]
        return {
          [type]: call.byKey(asked, (id) =>
            table.has(Number(id)) ? { account_id: Number(id), dates: ratedDays(call) } : null,
          ),
        }
      },
    },
  }) satisfies MethodTable
