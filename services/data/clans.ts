import type { ClanRole } from './glossary.ts'
import { type Player, players, signInPlayers } from './players.ts'

export interface FoundingMember {
  player: Player
  role: ClanRole
}

export interface FoundedClan {
  tag: string
  name: string
  motto: string
  color: string
  emblem_set_id: number
  /** Days since the founding. */
  age: number
  members: FoundingMember[]
}

const clanRows: [tag: string, name: string, motto: string, color: string, emblem_set_id: number, age: number][] = [
  ['BOIL', 'The Boiling Point', 'Slow to start, hard to stop', 'ff6600', 1, 412],
  ['OWLS', 'Night Shift', 'We sleep when the servers sleep', '6688cc', 2, 890],
  ['MUD', 'Mud and Glory', 'Mostly mud', '997744', 3, 233],
  ['TEA', 'Five O’Clock Armour', 'After this cup', '44aa88', 4, 1204],
  ['ПАР', 'Полный пар', 'Тише едешь, дальше будешь', 'cc4444', 5, 61],
  ['NUTS', 'Loose Nuts & Bolts', 'It held yesterday', 'bbbbbb', 6, 9],
]

/** Every eighth player is in the same clan; two of eight are in none. The first member commands. */
export const foundedClans: readonly FoundedClan[] = clanRows.map(
  ([tag, name, motto, color, emblem_set_id, age], clan) => {
    const [, , , ...crowd] = players
    const members = crowd.filter((_, index) => index % 8 === clan)
    if (clan === 0) members.unshift(signInPlayers.xbox)
    const roleAt = (place: number): ClanRole =>
      place === 0 ? 'commander' : place < 3 ? 'executive_officer' : 'private'
    return {
      tag,
      name,
      motto,
      color,
      emblem_set_id,
      age,
      members: members.map((player, place) => ({ player, role: roleAt(place) })),
    }
  },
)

/** Players whom the first clan has invited, and clans that have invited the player without one. */
export const invitedPlayers: readonly Player[] = players
  .slice(3)
  .filter((_, index) => index % 8 === 6)
  .slice(0, 4)
export const invitingClans = [1, 3, 5]
