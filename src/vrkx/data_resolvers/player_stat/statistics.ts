import { type DataRecord, isRecord } from '../../../core/data.ts'
import { format } from '../../../core/data_transform.ts'
import type { DataResolver } from '../../../core/elementBase.ts'
import { countRibbons } from '../ribbons.ts'
import type { SourceName } from './sources.ts'

/** Where a statistic comes from and how it is worked out. */
export interface Statistic {
  source: SourceName
  /** An expression over the player's record; the whole record when left out. */
  value?: string
  /** Another one, which the value is divided by. */
  per?: string
  /** The expressions read the results of battles: of all kinds, or of the kind that the screen asks for. */
  battles?: 'all' | 'asked'
  /** The value is a mean over the battles: always, or when the screen asks for means. */
  mean?: 'always' | 'asked'
  /** The mark of mastery that is counted. */
  level?: number
  convert?: (value: unknown, statistic: Statistic, resolver: DataResolver) => unknown
}

const account = (value: string, convert?: Statistic['convert']): Statistic => ({
  source: 'account/info',
  value,
  convert,
})
const battles = (value: string): Statistic => ({ source: 'account/info', battles: 'asked', value, mean: 'asked' })
const total = (value: string): Statistic => ({ source: 'account/info', battles: 'asked', value })
const ratio = (value: string, per: string): Statistic => ({ ...total(value), per })
const meanExperience: Statistic = { source: 'account/info', battles: 'all', value: 'xp', mean: 'always' }

/** How many of the player's vehicles have a mark of mastery. */
const marksOfMastery = (level: number): Statistic => ({ source: 'tanks/stats', level, convert: calcMasteryBadges })

/** All statistics by the names that screens use. Ratios are fractions of 1. */
export const statLookupMap: Record<string, Statistic> = {
  AccountType: account('private.is_premium', (isPremium) => (isPremium === true ? 'Premium' : 'normal')),
  UserName: account('nickname'),
  UserNameWithClan: account('nickname'),
  GameDisplayPicRaw: { source: 'liveinfo', value: 'GameDisplayPicRaw' },
  PremiumMinutesLeft: account('private.premium_expires_at', minutesUntil),
  Global_Rating: account('global_rating'),

  CapturePoints: battles('capture_points'),
  DefensePoints: battles('dropped_capture_points'),
  DamageDealt: battles('damage_dealt'),
  DamageReceived: battles('damage_received'),
  DamageDealtReceivedRatio: ratio('damage_dealt', 'damage_received'),
  Kills: battles('frags'),
  Deaths: battles('battles - survived_battles'),
  KillDeathRatio: ratio('frags', 'battles - survived_battles'),
  SurvivalPct: ratio('survived_battles', 'battles'),
  Battles: total('battles'),
  Victories: battles('wins'),
  Losses: battles('losses'),
  Draws: battles('battles - (wins + losses)'),
  VictoryPct: ratio('wins', 'battles'),
  VictoryRatio: ratio('wins', 'battles'),
  LostPct: ratio('losses', 'battles'),
  LostRatio: ratio('losses', 'battles'),
  HitPct: ratio('hits', 'shots'),
  Hits: battles('hits'),
  ShotsFired: battles('shots'),
  Spotted: battles('spotted'),

  free_xp: account('private.free_xp'),
  freexp: account('private.free_xp'),
  gold: account('private.gold'),
  credit: account('private.credits'),
  credits: account('private.credits'),
  silver: account('private.credits'),
  Silver: account('private.credits'),

  xp: battles('xp'),
  XPAvg: meanExperience,
  battle_avg_xp: meanExperience,
  XPTotal: total('xp'),
  XPMax: account('statistics.max_xp'),
  max_xp: account('statistics.max_xp'),
  max_frags: account('statistics.max_frags'),
  max_damage: account('statistics.max_damage'),
  trees_cut: account('statistics.trees_cut'),
  last_battle_time: account('last_battle_time', (time) => format(time, 'papidate')),

  MasteryAceTotal: marksOfMastery(4),
  Mastery1stClassTotal: marksOfMastery(3),
  Mastery2ndClassTotal: marksOfMastery(2),
  Mastery3rdClassTotal: marksOfMastery(1),
  Achievements: { source: 'account/achievements' },
  TankAchievements: { source: 'tanks/achievements', convert: calcTankAchievement },
}

/** Whole minutes until a time in s since 1970; 0 when it has passed or is unknown. */
function minutesUntil(time: unknown): number {
  const minutes = Math.ceil((Number(time) * 1000 - Date.now()) / 60_000)
  return Math.max(minutes, 0) || 0
}

const vehicleRecords = (vehicles: unknown): DataRecord[] => (Array.isArray(vehicles) ? vehicles.filter(isRecord) : [])

function calcMasteryBadges(vehicles: unknown, { level }: Statistic): number {
  return vehicleRecords(vehicles).filter((vehicle) => Number(vehicle['mark_of_mastery']) === level).length
}

/** The awards that the player has won with the vehicle of the screen. */
function calcTankAchievement(vehicles: unknown, _statistic: Statistic, resolver: DataResolver): DataRecord {
  const tankId = Number(resolver.getValue('tank_id'))
  const awards = vehicleRecords(vehicles).find((vehicle) => Number(vehicle['tank_id']) === tankId)
  return { achievements: {}, max_series: {}, series: {}, ...awards, ribbons: countRibbons(awards?.['ribbons']) }
}
