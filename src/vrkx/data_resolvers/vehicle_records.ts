import { type DataRecord, isRecord, readList, readRecord } from '../../core/data.ts'

/** A vehicle as the encyclopedia describes it. */
export interface Vehicle extends DataRecord {
  tank_id: number
  name: string
  nation: string
  type: string
  tier: number
  images?: { big_icon?: string }
}

/** The vehicles by their id. */
export type Vehicles = Record<string, Vehicle | undefined>

/** What a player has achieved with one vehicle. */
export interface VehicleStatistics extends DataRecord {
  tank_id: number
  in_garage?: boolean
  /** 0 for none, 4 for the highest. */
  mark_of_mastery?: number
  /** Results of all kinds of battles. */
  all?: { battles?: number; wins?: number }
}

/** One player's part of the web API's answer. A player without vehicles has none. */
export const statisticsOf = (accountId: unknown, answer: unknown): readonly VehicleStatistics[] =>
  readList(readRecord(answer)[String(accountId)]).filter((record): record is VehicleStatistics => isRecord(record))
