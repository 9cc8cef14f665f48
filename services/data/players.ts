import { Random } from './random.ts'

export interface Player {
  account_id: number
  nickname: string
  /** How many vehicles the player has driven. */
  vehicles: number
  /** How good, from 0 to 1. */
  skill: number
  /** Hours before the services' start. */
  lastBattle: number
}

export const signInPlayers = {
  /** Commander of a clan, premium account, a full garage. */
  xbox: { account_id: 52000001, nickname: 'IronKettle', vehicles: 50, skill: 0.7, lastBattle: 5 },
  /** No clan, no premium account, few vehicles, and too few battles in four weeks for a rating. */
  psn: { account_id: 52000002, nickname: 'NightFerry', vehicles: 5, skill: 0.4, lastBattle: 26 * 24 },
} satisfies Record<string, Player>

/** Registered, but never in a battle. */
const newcomer: Player = { account_id: 52000003, nickname: 'FreshPaint', vehicles: 0, skill: 0, lastBattle: Infinity }

/** What only the player sees. */
export const purses = new Map([
  [signInPlayers.xbox.account_id, { premiumHours: 30, credits: 4815300, gold: 12650, free_xp: 23750 }],
  [signInPlayers.psn.account_id, { premiumHours: 0, credits: 96400, gold: 3150, free_xp: 1180 }],
])

const firstNames = 'Quiet Rusty Lucky Grumpy Northern Sleepy Brave Crooked Golden Muddy Silent Wild'.split(' ')
const lastNames = 'Piston Teapot Sparrow Gearbox Biscuit Harbor Turnip Comet Whistle Marmot Postman Walnut'.split(' ')

function meetPlayer(index: number): Player {
  const random = new Random('player', index)
  const [first, round] = [index % firstNames.length, Math.floor(index / firstNames.length)]
  // After so many rounds the pairs of names come again.
  const suffix = round < lastNames.length ? '' : round
  const nickname = `${firstNames[first]}${lastNames[(first * 5 + round) % lastNames.length]}${suffix}`
  return {
    account_id: 52000101 + index,
    nickname: random.chance(0.3) ? `${nickname}_${random.whole(2, 99)}` : nickname,
    vehicles: random.whole(4, 24),
    skill: random.next(),
    lastBattle: random.whole(1, 60 * 24),
  }
}

const crowd = Array.from({ length: 195 }, (_, index) => meetPlayer(index))

export const players: readonly Player[] = [signInPlayers.xbox, signInPlayers.psn, newcomer, ...crowd.slice(0, 95)]

/** They fill a clan when the data is to be large, and are nowhere else. */
export const recruits: readonly Player[] = crowd.slice(95)

/** The first player, with every vehicle that there is. */
export const collector: Player = { ...signInPlayers.xbox, vehicles: 400 }

const byId = new Map([...players, ...recruits].map((player) => [String(player.account_id), player]))

export const playerById = (account_id: string | number): Player | undefined => byId.get(String(account_id))
