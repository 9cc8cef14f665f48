/*
 * Answers the naval game's calls for account info, logout and the encyclopedia. The two account
 * entries are taken over unchanged from the shared account table, while the encyclopedia answers
 * are put together on each call from static ship data. Names are given in the call's language, and
 * picture links start with the root that the call brings.
 */
import { inLanguage, translateAll } from '../data/languages.ts'
import {
  accountLevels,
  type Ship,
  shipById,
  shipModifications,
  shipModules,
  shipNations,
  ships,
  shipTypes,
} from '../data/ships.ts'
import { accountMethods } from './account.ts'
import type { Call, MethodTable } from './call.ts'

function shipRecord({ nickname, ...record }: Ship, { root, language }: Call) {
  const picture = `${root}pictures/ship/${record.ship_id}.png`
  return {
    ...record,
    name: inLanguage(nickname, language),
    images: { small: `${picture}?size=small`, medium: `${picture}?size=medium`, large: `${picture}?size=large` },
  }
}

/** What the naval game's start and login ask for. */
export const navalMethods: MethodTable = {
  'account/info': accountMethods['account/info']!,
  'auth/logout': accountMethods['auth/logout']!,
  'encyclopedia/accountlevels': {
    // The array counts from 0 but levels from 1, so the first threshold becomes level 1 with the
    // picture pictures/level/1.png.
    answer: ({ root }) =>
      Object.fromEntries(
        accountLevels.map((points, index) => [index + 1, { points, image: `${root}pictures/level/${index + 1}.png` }]),
      ),
  },
  'encyclopedia/info': {
    answer: (call) =>
      call.cut({
        ship_nations: translateAll(shipNations, call.language),
        ship_types: translateAll(shipTypes, call.language),
        ship_modules: translateAll(shipModules, call.language),
        ship_modifications: translateAll(shipModifications, call.language),
      }),
  },
  'encyclopedia/ships': {
    answer(call) {
      const matching = ships.filter(({ nation, type }) => call.wants('nation', nation) && call.wants('type', type))
      // Ids that are asked for win over the filters: with a ship_id, nation and type have no
      // effect.
      const keys = call.has('ship_id') ? call.list('ship_id') : matching.map(({ ship_id }) => ship_id)
      return call.byKey(keys, (ship_id) => {
        const ship = shipById(ship_id)
        // An id without a ship hands on the empty lookup result instead of failing in shipRecord.
        return ship && shipRecord(ship, call)
      })
    },
  },
}
