import type { Player } from './players.ts'
import { signInPlayers } from './players.ts'
import { Random } from './random.ts'
import { manyVehicles, type Vehicle, vehicles } from './vehicles.ts'

/** What a number of battles came to. All are whole numbers, and sums over vehicles give the player's own. */
export interface BattleBlock {
  battles: number
  wins: number
  losses: number
  survived_battles: number
  frags: number
  spotted: number
  hits: number
  shots: number
  xp: number
  damage_dealt: number
  damage_received: number
  capture_points: number
  dropped_capture_points: number
}

export interface GarageEntry {
  tank_id: number
  in_garage: boolean
  /** 0 none, 4 the highest badge. */
  mark_of_mastery: number
  max_xp: number
  max_frags: number
  max_damage: number
  all: BattleBlock
}

export function fight(battles: number, skill: number, tier: number, random: Random): BattleBlock {
  const times = (average: number) => Math.round(battles * average * random.between(0.9, 1.1))
  const wins = Math.min(battles, times(0.42 + skill * 0.17))
  const shots = times(9)
  const damage = 90 * tier ** 1.25
  return {
    battles,
    wins,
    // One battle in fifty ends in a draw.
    losses: Math.floor((battles - wins) * 0.98),
    survived_battles: Math.min(battles, times(0.18 + skill * 0.25)),
    frags: times(0.5 + skill),
    spotted: times(0.9 + skill),
    hits: Math.round(shots * (0.55 + skill * 0.25)),
    shots,
    xp: times(180 + skill * 420 + tier * 15),
    damage_dealt: times(damage * (0.5 + skill)),
    damage_received: times(damage * 0.8),
    capture_points: times(1.4),
    dropped_capture_points: times(0.9),
  }
}

function drive({ tank_id, tier }: Pick<Vehicle, 'tank_id' | 'tier'>, index: number, player: Player): GarageEntry {
  const random = new Random('garage', player.account_id, tank_id)
  const isMain = player === signInPlayers.xbox
  // The full garage shows every case: vehicles sold, each badge, one bought and never driven.
  const battles = isMain && index === 7 ? 0 : random.whole(3, 40) * (11 - tier)
  const all = fight(battles, player.skill, tier, random)
  return {
    tank_id,
    in_garage: isMain ? index % 4 !== 3 : random.chance(0.7),
    mark_of_mastery: battles ? (isMain ? index % 5 : random.whole(0, 3)) : 0,
    max_xp: battles && Math.round((all.xp / battles) * random.between(2, 3.5)),
    max_frags: battles && random.whole(2, 9),
    max_damage: battles && Math.round((all.damage_dealt / battles) * random.between(2, 4)),
    all,
  }
}

/** A vehicle that has been taken out of the game: the encyclopedia knows it no more. */
const forgotten = { tank_id: 9999, tier: 4 }

const garages = new Map<Player, GarageEntry[]>()

/** The vehicles that a player has driven, with their battles. */
export function garageOf(player: Player): readonly GarageEntry[] {
  let garage = garages.get(player)
  if (!garage) {
    const random = new Random('choice', player.account_id)
    const onSale = player.vehicles > vehicles.length ? manyVehicles : vehicles
    const choice = onSale.map((vehicle) => ({ vehicle, order: random.next() })).sort((a, b) => a.order - b.order)
    const driven = choice.slice(0, player.vehicles).map(({ vehicle }) => vehicle)
    const withForgotten = player === signInPlayers.xbox ? [...driven.slice(1), forgotten] : driven
    garage = withForgotten.map((vehicle, index) => drive(vehicle, index, player))
    garages.set(player, garage)
  }
  return garage
}

/** All of a player's battles together. */
export function careerOf(player: Player): BattleBlock {
  const total = fight(0, 0, 1, new Random())
  const keys = Object.keys(total) as (keyof BattleBlock)[]
  for (const { all } of garageOf(player)) for (const key of keys) total[key] += all[key]
  return total
}

/** From 0 to 10000; nothing before the first battles. */
export function globalRating(player: Player): number {
  const { battles } = careerOf(player)
  return battles && Math.round(1500 + player.skill * 4500 + Math.min(battles, 8000) / 4)
}
