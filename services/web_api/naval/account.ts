/*
 * Answers the naval game's calls about captains: profiles, medals, daily totals, results per ship
 * and ranked seasons. Methods that accept several captains go through perCaptain, while those
 * about ships filter the logbook of a single one. Results are divided by battle type through
 * byType, following the extra parameter of the call. Past totals are not stored but worked out
 * from the career as it is now, and money is the purse combined with what the shared state says
 * was spent.
 */
import {
  type BattleType,
  battleTypes,
  type Captain,
  captainById,
  captains,
  pointsOf,
  purses,
} from '../../data/naval/captains.ts'
import { careerOf, lastBattleOf, logbookOf, type SeaBattles } from '../../data/naval/logbooks.ts'
import { seaMedals } from '../../data/naval/medals.ts'
import { ranks, seasonIds } from '../../data/naval/seasons.ts'
import { Random } from '../../data/random.ts'
import { recentShare } from '../../data/rating_table.ts'
import type { Call, MethodTable } from '../call.ts'
import { logout, searchFor } from '../shared_methods.ts'

/** Random battles always come, the others when the call names them, some with the path to them before the name. */
const askedTypes = (call: Call): BattleType[] => {
  // Keeps what follows the last dot, so "statistics.pve" and "pve" both ask for pve.
  const extra = call.list('extra').map((name) => name.split('.').at(-1))
  // The order is that of battleTypes, whatever the order in extra, and unknown names have no
  // effect.
  return battleTypes.filter((type) => type === 'pvp' || extra.includes(type))
}

/**
 * Holds only the types that askedTypes picks, so code that reads the result can count on pvp
 * alone.
 */
const byType = <Results extends object>(call: Call, resultsOf: (type: BattleType) => Results) =>
  Object.fromEntries(askedTypes(call).map((type) => [type, resultsOf(type)])) as Record<BattleType, Results>

function privateData({ account_id }: Captain, { owner, state }: Call) {
  const purse = purses.get(account_id)
  // Private data needs both a purse and a call made by this very captain; anyone else sees null,
  // even when asking for several captains at once.
  if (!purse || owner?.account_id !== account_id) return null
  const { gold, credits, free_xp } = purse
  // The purse stays as it was, so spending has to be subtracted each time it is shown.
  return {
    gold: gold - (state.spentGold.get(account_id) ?? 0),
    credits,
    free_xp,
    premium_expires_at: state.premiumEnds.get(account_id) ?? 0,
  }
}

function accountRecord(captain: Captain, call: Call) {
  const { account_id, nickname, hidden_profile, leveling_tier } = captain
  return {
    account_id,
    nickname,
    hidden_profile,
    leveling_tier,
    leveling_points: pointsOf(captain),
    private: privateData(captain, call),
    statistics: byType(call, (type) => careerOf(captain, type)),
  }
}

/** A third of them, and of one medal more than its place has room for. */
function medalsOf({ account_id, battles }: Captain) {
  const random = new Random('medals', account_id)
  // The index counts the medals that passed the filter, so the first one won gets 1500 and the
  // others a number drawn from 1 to 30.
  const won = seaMedals
    .filter(() => random.chance(0.3))
    .map(({ id }, index) => [id, index ? random.whole(1, 30) : 1500])
  // A captain without random battles has no medals, whatever was drawn.
  return { battle: battles.pvp ? Object.fromEntries(won) : {} }
}

/**
 * In seconds, like the clock it is subtracted from.
 */
const day = 86400

/** "20260504" for a time in s since 1970. */
const dateCode = (time: number) => new Date(time * 1000).toISOString().slice(0, 10).replaceAll('-', '')

/** The totals as they stood on a day; on every third one, nobody has written them down. */
function totalsOn(captain: Captain, date: string, type: BattleType, now: number) {
  // Tries the last 28 days, starting with yesterday, until one has the asked date code. Today,
  // older days and text that is no date match none, and the result is undefined.
  const age = Array.from({ length: 28 }, (_, index) => index + 1).find((days) => dateCode(now - days * day) === date)
  // The draw is keyed by the date alone, so captain and battle type play no part in which days are
  // missing.
  if (!age || new Random('day', date).chance(1 / 3)) return undefined
  // The part of the career that was already played on that day. If recentShare gives 0.1, 250
  // battles now become 225 then.
  const earlier = 1 - recentShare(age, lastBattleOf(captain))
  const share = (value: unknown) => (typeof value === 'number' ? Math.round(value * earlier) : value)
  const totals = Object.entries(careerOf(captain, type)).map(([name, value]) => [name, share(value)])
  return { date, account_id: captain.account_id, ...(Object.fromEntries(totals) as SeaBattles) }
}

function dailyTotals(captain: Captain, call: Call) {
  // Read once, so that all dates and battle types are measured from the same moment.
  const now = call.state.seconds()
  // Yesterday is the default because it is the latest day that totalsOn can answer.
  const dates = call.has('dates') ? call.list('dates') : [dateCode(now - day)]
  return byType(call, (type) =>
    Object.fromEntries(
      dates.flatMap((date) => {
        const totals = totalsOn(captain, date, type, now)
        // A day without totals adds no entry, so its date is missing from the answer instead of
        // being null.
        return totals ? [[date, totals]] : []
      }),
    ),
  )
}

const perCaptain = <Entry extends object>(record: (captain: Captain, call: Call) => Entry) => ({
  needs: ['account_id'],
  answer: (call: Call) =>
    call.byKey(call.list('account_id'), (id) => {
      const captain = captainById(id)
      return captain && record(captain, call)
    }),
})

export const accountMethods = {
  'account/list': searchFor(captains),
  'account/info': perCaptain(accountRecord),
  'account/achievements': perCaptain(medalsOf),
  'account/statsbydate': perCaptain(dailyTotals),
  'auth/logout': logout,

  'ships/stats': {
    needs: ['account_id'],
    answer(call) {
      const account_id = call.text('account_id')
      const captain = captainById(account_id)
      const asked = captain && logbookOf(captain).filter(({ ship }) => call.wants('ship_id', ship.ship_id))
      // What remains after taking out ship and lastBattle are the results by battle type. The last
      // battle is counted in hours before the start: a value of 2 means 7200 s earlier.
      const records = asked?.map(({ ship, lastBattle, ...results }) =>
        call.cut({
          ship_id: ship.ship_id,
          last_battle_time: call.state.startedAt - lastBattle * 3600,
          ...byType(call, (type) => results[type]),
        }),
      )
      // An unknown captain and one without a matching ship both get null, never an empty list.
      return { [account_id]: records?.length ? records : null }
    },
  },

  'seasons/info': {
    answer: (call) =>
      call.byKey(call.has('season_id') ? call.list('season_id') : seasonIds, (id) => {
        const picture = `${call.root}pictures/rank`
        const images = ranks.map((rank) => [
          rank,
          { background: `${picture}/ground-${id}.png`, insignia: `${picture}/${rank}.png` },
        ])
        // Ids from the call may name no season, so they are checked here; the default list always
        // passes.
        return seasonIds.includes(Number(id)) ? { season_id: Number(id), images: Object.fromEntries(images) } : null
      }),
  },
  // Who has a rank now has had a worse one in the season before.
  'seasons/accountinfo': perCaptain(({ rank }) => ({
    seasons: Object.fromEntries(
      seasonIds.map((id, index) => [
        id,
        { rank_info: { rank: rank && Math.min(25, rank + (seasonIds.length - 1 - index) * 4) } },
      ]),
    ),
  })),
  'seasons/shipstats': {
    needs: ['account_id'],
    answer(call) {
      const account_id = call.text('account_id')
      const captain = captainById(account_id)
      const records = captain && logbookOf(captain).filter(({ ship }) => call.wants('ship_id', ship.ship_id))
      // Only the latest season has results per ship. Unlike in ships/stats, a captain without a
      // matching ship gets an empty list here.
      return {
        [account_id]: records?.map(({ ship, rank_solo }) =>
          call.cut({ ship_id: ship.ship_id, seasons: { [seasonIds.at(-1)!]: { rank_solo } } }),
        ),
      }
    },
  },
} satisfies MethodTable
