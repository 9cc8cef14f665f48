/*
 * Provides a player search over a given list of accounts, and a logout that ends the session of
 * the signed-in caller.
 */
import { Refusal } from '../refusal.ts'
import type { Account } from '../sessions.ts'
import type { Method } from './call.ts'

const SHORTEST_SEARCH = 3

/** Finds a game's players by their names, letter case ignored. A shorter beginning of a name is refused. */
export const searchFor = (players: readonly Account[]): Method => ({
  needs: ['search'],
  answer(call) {
    const wanted = call.text('search').toLowerCase()
    const isExact = call.text('type') === 'exact'
    const fits = (nickname: string) => (isExact ? nickname === wanted : nickname.startsWith(wanted))
    // Only beginnings have a least length: "ab" is refused as a beginning, but with type "exact"
    // it may be somebody's whole name.
    if (!isExact && wanted.length < SHORTEST_SEARCH) throw new Refusal('INVALID_SEARCH')
    const found = players.filter(({ nickname }) => fits(nickname.toLowerCase()))
    const limit = call.number('limit', 100)
    // The limit applies after the filter, so matches beyond it are dropped in list order.
    return found.slice(0, limit).map(({ account_id, nickname }) => call.cut({ account_id, nickname }))
  },
})

export const logout: Method = {
  verb: 'POST',
  needs: ['account_id', 'access_token'],
  answer: ({ signedIn, state }) => state.sessions.end(signedIn),
}
