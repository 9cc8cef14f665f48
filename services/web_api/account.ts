/*
 * Answers the web API's account methods from sample data joined with the running state. The
 * lookups by id go through `call.byKey`, which gives unknown ids a null entry and applies the
 * asked `fields`. `account/info` builds a public record and adds a private part for the token's
 * owner alone.
 */
import { playerAwards, vehicleAwards } from '../data/awards.ts'
import { careerOf, garageOf, globalRating } from '../data/battles.ts'
import { consoleAccounts, xboxFriends } from '../data/console_accounts.ts'
import { type Player, players, purses } from '../data/players.ts'
import { Random } from '../data/random.ts'
import type { Call, MethodTable } from './call.ts'
import { logout, searchFor } from './shared_methods.ts'

/**
 * The last battle is stored in hours before the start: 2 gives `startedAt` minus 7200. An empty
 * garage gives -1 instead.
 */
function accountRecord(player: Player, { state }: Call) {
  const { account_id, nickname, lastBattle } = player
  const garage = garageOf(player)
  const random = new Random('account', account_id)
  // The 0 is there for an empty garage, where `Math.max` would otherwise give -Infinity.
  const best = (key: 'max_xp' | 'max_frags' | 'max_damage') => Math.max(0, ...garage.map((entry) => entry[key]))
  // This draw and the one for `trees_cut` share a generator seeded by the account id, so swapping
  // them or adding one before them changes the sample values.
  const created_at = state.startedAt - random.whole(300, 1500) * 86400
  return {
    account_id,
    nickname,
    created_at,
    global_rating: globalRating(player),
    last_battle_time: garage.length ? state.startedAt - lastBattle * 3600 : -1,
    statistics: {
      max_xp: best('max_xp'),
      max_frags: best('max_frags'),
      max_damage: best('max_damage'),
      trees_cut: garage.length * random.whole(20, 90),
      all: careerOf(player),
    },
  }
}

/**
 * Undefined without a purse, and JSON then drops the `private` key. Spent gold is subtracted: 500
 * in the purse with 120 spent shows 380.
 */
function privateData({ account_id }: Player, { state }: Call) {
  const purse = purses.get(account_id)
  if (!purse) return undefined
  const { premiumHours, gold, ...rest } = purse
  return {
    ...rest,
    gold: gold - (state.spentGold.get(account_id) ?? 0),
    is_premium: premiumHours > 0,
    premium_expires_at: premiumHours && state.startedAt + premiumHours * 3600,
  }
}

/** The accounts of a console network's players, for the ids that it knows them by. */
const consolePlayers = {
  xuid: new Map(
    [...xboxFriends, consoleAccounts.xbox].flatMap(({ xuid, player }) => (player ? [[xuid, player.account_id]] : [])),
  ),
  psnid: new Map(players.map(({ nickname, account_id }) => [nickname, account_id])),
}

function byConsoleId(call: Call, name: keyof typeof consolePlayers) {
  return call.byKey(call.list(name), (id) => {
    const account_id = consolePlayers[name].get(id)
    return account_id ? { [name]: id, account_id } : null
  })
}

export const accountMethods = {
  'account/list': searchFor(players),
  'account/info': {
    needs: ['account_id'],
    answer: (call) =>
      call.byKey(call.list('account_id'), (id) => {
        const player = call.state.playerById(id)
        if (!player) return null
        const record = accountRecord(player, call)
        // `owner` is undefined in a call without a token, which therefore gets the public record.
        return call.owner?.account_id === player.account_id ? { ...record, private: privateData(player, call) } : record
      }),
  },
  'account/achievements': {
    needs: ['account_id'],
    answer: (call) =>
      call.byKey(call.list('account_id'), (id) => {
        const player = call.state.playerById(id)
        return player && playerAwards(garageOf(player).map((entry) => vehicleAwards(player, entry)))
      }),
  },
  'account/xuidinfo': { needs: ['xuid'], answer: (call) => byConsoleId(call, 'xuid') },
  'account/psninfo': { needs: ['psnid'], answer: (call) => byConsoleId(call, 'psnid') },
  'auth/logout': logout,
} satisfies MethodTable
