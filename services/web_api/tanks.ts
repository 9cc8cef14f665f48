/*
 * Answers calls about the vehicles in one player's garage. Both methods share the lookup and the
 * filters of `perVehicle` and differ only in the record that they make of an entry.
 */
import { vehicleAwards } from '../data/awards.ts'
import { type GarageEntry, garageOf } from '../data/battles.ts'
import type { Player } from '../data/players.ts'
import type { Call, MethodTable } from './call.ts'

/** Answers a list below the player's id, with the asked vehicles or all that the player has driven. */
const perVehicle = <Entry extends object>(record: (player: Player, entry: GarageEntry) => Entry) => ({
  needs: ['account_id'],
  answer(call: Call): Record<string, Entry[] | null> {
    const account_id = call.text('account_id')
    const player = call.state.playerById(account_id)
    // An unknown player gives null, whereas a known one without a matching vehicle gives an empty
    // list.
    if (!player) return { [account_id]: null }
    // Calls state in_garage as 1 or 0, so the boolean is turned into a number before it is
    // compared.
    const asked = garageOf(player).filter(
      ({ tank_id, in_garage }) => call.wants('tank_id', tank_id) && call.wants('in_garage', in_garage ? 1 : 0),
    )
    return { [account_id]: asked.map((entry) => call.cut(record(player, entry))) }
  },
})

export const vehicleMethods = {
  'tanks/stats': perVehicle((_, entry) => entry),
  'tanks/achievements': perVehicle((player, entry) => ({ tank_id: entry.tank_id, ...vehicleAwards(player, entry) })),
} satisfies MethodTable
