/*
 * Makes up each captain's battle record per ship and sums it into a career. A fleet is chosen
 * first, then each battle type's count is split over it, and `fight` turns every share into totals
 * and bests. The entries are made at the first request and kept, and both the career and the last
 * battle are read from them, so they agree with the ships listed. A captain without ships gets a
 * career of zeros, while his last battle comes out as Infinity.
 */
import { Random } from '../random.ts'
import { type BattleType, type Captain, signInCaptains } from './captains.ts'
import { type Ship, shipById, ships } from './ships.ts'

interface Battery {
  hits: number
  shots: number
}

/** What a number of battles came to. All are whole numbers. */
export interface SeaBattles {
  battles: number
  wins: number
  survived_battles: number
  xp: number
  damage_dealt: number
  frags: number
  planes_killed: number
  capture_points: number
  dropped_capture_points: number
  max_xp: number
  max_damage_dealt: number
  max_frags_battle: number
  max_planes_killed: number
  main_battery: Battery
  second_battery: Battery
  torpedoes: Battery
}

export interface LogEntry extends Record<BattleType, SeaBattles> {
  ship: Ship
  /** Hours before the services' start. */
  lastBattle: number
}

export function fight(battles: number, { skill, isPeaceful }: Captain, tier: number, random: Random): SeaBattles {
  const times = (average: number) => Math.round(battles * average * random.between(0.9, 1.1))
  // A peaceful captain gets 0 here without a draw, so his damage, frags, planes, shots and hits
  // are all zero.
  const armed = (average: number) => (isPeaceful ? 0 : times(average))
  // Skill from 0 to 1 scales accuracy by 0.7 to 1.3: 0.3 becomes 0.21 to 0.39, so hits can't pass
  // shots.
  const battery = (shots: number, accuracy: number): Battery => ({
    hits: Math.round(shots * accuracy * (0.7 + skill * 0.6)),
    shots,
  })
  // No battles give 0 instead of a division by zero. The cap matters for few battles: one battle
  // with 1000 xp would otherwise have a best of 2600.
  const best = (total: number, factor: number) => battles && Math.min(total, Math.round((total / battles) * factor))
  const xp = times(300 + skill * 700 + tier * 40)
  const damage_dealt = armed(tier * 4200 * (0.5 + skill))
  // 3 frags in 31 battles give a best of round(0.39), which is 0; hence the lower limit of 1 below
  // whenever there are any frags.
  const frags = armed(0.4 + skill * 0.8)
  const planes_killed = armed(1 + tier * 0.3)
  return {
    battles,
    wins: Math.min(battles, times(0.42 + skill * 0.17)),
    survived_battles: isPeaceful ? battles : Math.min(battles, times(0.2 + skill * 0.35)),
    xp,
    damage_dealt,
    frags,
    planes_killed,
    capture_points: times(3),
    dropped_capture_points: times(1.2),
    max_xp: best(xp, 2.6),
    max_damage_dealt: best(damage_dealt, 3.1),
    max_frags_battle: frags && Math.max(1, best(frags, 4)),
    max_planes_killed: planes_killed && Math.max(1, best(planes_killed, 6)),
    main_battery: battery(armed(90), 0.3),
    second_battery: battery(armed(25), 0.12),
    torpedoes: battery(armed(6), 0.08),
  }
}

/**
 * `add` goes by this prefix, so a new field's name decides whether it is summed or keeps the
 * larger value.
 */
const highest = (name: string) => name.startsWith('max_')

function add(total: SeaBattles, part: SeaBattles): SeaBattles {
  const sum = Object.entries(total).map(([name, value]) => {
    const more = part[name as keyof SeaBattles]
    // Only the batteries aren't numbers; their hits and shots are summed separately.
    if (typeof value !== 'number' || typeof more !== 'number') {
      const [a, b] = [value as Battery, more as Battery]
      return [name, { hits: a.hits + b.hits, shots: a.shots + b.shots }]
    }
    return [name, highest(name) ? Math.max(value, more) : value + more]
  })
  return Object.fromEntries(sum)
}

/** The second one sails under a flag of its own. */
const veteransShips = [4276041424, 3555669712, 4281317360, 4290689008].map((ship_id) => shipById(ship_id)!)

function choose(captain: Captain): Ship[] {
  const random = new Random('fleet', captain.account_id)
  const chosen = new Set(captain === signInCaptains.veteran ? veteransShips : [])
  // The set ignores repeated picks, so the loop ends only if `ships` holds at least as many
  // different ships as the captain needs, up to 40 here.
  while (chosen.size < captain.ships) chosen.add(random.pick(ships))
  return [...chosen]
}

/** The first ship of a fleet has had the most battles. */
function shareOf(ship: Ship, fleet: readonly Ship[], battles: number): number {
  // A ship that isn't in the list has place -1 and gets no battles.
  const place = fleet.indexOf(ship)
  // The first ship takes what rounding leaves, so the shares add up exactly: 250 battles over 12
  // ships give 17 to each of eleven and 63 to the first.
  const part = Math.floor(battles / (fleet.length + 2))
  return place === 0 ? battles - part * (fleet.length - 1) : place > 0 ? part : 0
}

const logbooks = new Map<Captain, readonly LogEntry[]>()

/** The ships that a player has taken into battle, with what came of it. */
export function logbookOf(captain: Captain): readonly LogEntry[] {
  // An empty logbook is truthy too, so it is also found here and not made again.
  const present = logbooks.get(captain)
  if (present) return present
  const fleet = choose(captain)
  const withoutSecond = fleet.filter((_, place) => place !== 1)
  const logbook = fleet.map((ship): LogEntry => {
    // One generator serves the whole entry, so the order of the properties below decides which
    // draws each one gets.
    const random = new Random('log', captain.account_id, ship.ship_id)
    const fightAll = (type: BattleType) => {
      // The second ship has seen random battles only.
      const battles = shareOf(ship, type === 'pvp' ? fleet : withoutSecond, captain.battles[type])
      return fight(battles, captain, ship.tier, random)
    }
    return {
      ship,
      lastBattle: random.whole(2, 24 * 90),
      pvp: fightAll('pvp'),
      pve: fightAll('pve'),
      rank_solo: fightAll('rank_solo'),
      club: fightAll('club'),
    }
  })
  logbooks.set(captain, logbook)
  return logbook
}

/** All of a player's battles of one type. */
export const careerOf = (captain: Captain, type: BattleType): SeaBattles =>
  logbookOf(captain).reduce((total, entry) => add(total, entry[type]), fight(0, captain, 1, new Random()))

/** Hours before the services' start. */
export const lastBattleOf = (captain: Captain): number =>
  Math.min(...logbookOf(captain).map(({ lastBattle }) => lastBattle))
