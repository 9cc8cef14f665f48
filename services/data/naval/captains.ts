import { Random } from '../random.ts'

export const battleTypes = ['pvp', 'pve', 'rank_solo', 'club'] as const
export type BattleType = (typeof battleTypes)[number]

export interface Captain {
  account_id: number
  nickname: string
  /** How good, from 0 to 1. */
  skill: number
  /** How many ships he has taken into battle. */
  ships: number
  battles: Record<BattleType, number>
  leveling_tier: number
  /** In the latest season; 0 for none. */
  rank: number
  hidden_profile: boolean
  /** Comes home from every battle without having fired. */
  isPeaceful?: true
}

/** What only the player sees. Hours are from the services' start; a negative number of them has run out. */
export interface Purse {
  gold: number
  credits: number
  free_xp: number
  premiumHours?: number
  /** Where his payments come from; the service doesn't know it of everybody. */
  country: string
}

const noBattles = { pvp: 0, pve: 0, rank_solo: 0, club: 0 }

const captain = (account_id: number, nickname: string, rest: Partial<Captain>): Captain => ({
  account_id,
  nickname,
  skill: 0.5,
  ships: 6,
  battles: { ...noBattles, pvp: 120 },
  leveling_tier: 7,
  rank: 0,
  hidden_profile: false,
  ...rest,
})

/** Those whom the login page offers. */
export const signInCaptains = {
  /** Has been everywhere but in a team. */
  veteran: captain(61000001, 'SaltyBiscuit', {
    skill: 0.7,
    ships: 12,
    battles: { pvp: 250, pve: 60, rank_solo: 45, club: 0 },
    leveling_tier: 12,
    rank: 14,
  }),
  /** Has never left the harbour. */
  newcomer: captain(61000002, 'DryDock', { ships: 0, battles: noBattles, leveling_tier: 1 }),
  /** Has had a premium account. */
  returner: captain(61000003, 'LowTide', { battles: { pvp: 96, pve: 12, rank_solo: 0, club: 8 } }),
  /** Confirms each payment by SMS. */
  careful: captain(61000004, 'DoubleKnot', {}),
  /** Pays with an e-wallet. */
  spender: captain(61000005, 'DeepPocket', { leveling_tier: 9 }),
}

export const purses = new Map<number, Purse>([
  [
    signInCaptains.veteran.account_id,
    { gold: 4200, credits: 12345678, free_xp: 81000, premiumHours: 3 * 24 + 10, country: 'US' },
  ],
  [signInCaptains.newcomer.account_id, { gold: 0, credits: 100000, free_xp: 0, country: '' }],
  [signInCaptains.returner.account_id, { gold: 35, credits: 640200, free_xp: 2150, premiumHours: -50, country: 'DE' }],
  [signInCaptains.careful.account_id, { gold: 900, credits: 55000, free_xp: 120, premiumHours: 300, country: 'US' }],
  [signInCaptains.spender.account_id, { gold: 15000, credits: 2300000, free_xp: 40000, country: 'RU' }],
])

const others = [
  /** At the last level, with points beyond it. */
  captain(61000010, 'OldAdmiral', { skill: 0.9, ships: 40, battles: { ...noBattles, pvp: 9000 }, leveling_tier: 15 }),
  captain(61000011, 'PeacefulPelican', { ships: 2, battles: { ...noBattles, pvp: 31 }, isPeaceful: true }),
  captain(61000012, 'DeepSecret', { hidden_profile: true }),
  /** The table of levels ends before his. */
  captain(61000013, 'BeyondTheMap', { leveling_tier: 99 }),
]

const endings =
  'Anchor Barnacle Compass Dinghy Ebb Fender Galley Harpoon Islet Jetty Keel Lighthouse Mast Net Oar'.split(' ')

/** More namesakes than a list shows. */
const seaNames = Array.from({ length: 30 }, (_, index) => {
  const ending = endings[index % endings.length]
  return index < endings.length ? `Sea${ending}` : `SEA_${ending?.toLowerCase()}${index}`
})

const crowd = [...seaNames, 'GreyHeron', 'NorthGull', 'CalmWater', 'BrassBell', 'LateFerry'].map((nickname, index) => {
  const random = new Random('captain', nickname)
  return captain(61000101 + index, nickname, {
    skill: random.next(),
    ships: random.whole(2, 20),
    battles: {
      pvp: random.whole(20, 2000),
      pve: random.whole(0, 200),
      rank_solo: random.whole(0, 80),
      club: random.whole(0, 30),
    },
    leveling_tier: random.whole(2, 14),
    rank: random.whole(0, 25),
  })
})

export const captains: readonly Captain[] = [...Object.values(signInCaptains), ...others, ...crowd]

const byId = new Map(captains.map((player) => [String(player.account_id), player]))

export const captainById = (account_id: string | number): Captain | undefined => byId.get(String(account_id))

/** Points at which each account level begins. */
export const accountLevels = [0, 20, 60, 150, 400, 900, 1800, 3200, 5000, 7500, 11000, 16000, 23000, 32000, 45000]

/** Somewhere in his level; beyond the last one there is no end. */
export function pointsOf({ account_id, leveling_tier }: Captain): number {
  const start = accountLevels[leveling_tier - 1] ?? 90000
  const end = accountLevels[leveling_tier] ?? start + 8000
  return start + Math.floor((end - start) * new Random('points', account_id).between(0.2, 0.9))
}
