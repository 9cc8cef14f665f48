import { readRecord } from '../../core/data.ts'

/** Name to how often a player has got it. */
export type Counts = Record<string, number>

/** A ribbon that counts as another one, "spotting". No list shows it. */
export const MERGED_RIBBON = 'spgSpotting'

/** A new record: that of the web API belongs to the client. */
export function countRibbons(ribbons: unknown): Counts {
  const { [MERGED_RIBBON]: merged = 0, ...counts } = readRecord(ribbons) as Counts
  if (merged) counts['spotting'] = (counts['spotting'] ?? 0) + merged
  return counts
}
