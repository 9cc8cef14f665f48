/*
 * Gathers the palette and the tables of composites from the neighbouring modules into the single
 * object `vrkx`, with the tables joined by `compositeFile`.
 */
import { compositeFile } from '../written_composite.ts'
import { buttons } from './buttons.ts'
import { clanMembers } from './clan_members.ts'
import { clans } from './clans.ts'
import { comparison } from './comparison.ts'
import { comparisonRows } from './comparison_rows.ts'
import { encyclopedia } from './encyclopedia.ts'
import { frame } from './frame.ts'
import { friends } from './friends.ts'
import { home } from './home.ts'
import { lines } from './lines.ts'
import { modules } from './modules.ts'
import { news } from './news.ts'
import { palette } from './palette.ts'
import { playerRatings } from './player_ratings.ts'
import { ratings } from './ratings.ts'
import { serviceRecord } from './service_record.ts'
import { trials } from './trials.ts'
import { vehicleUsage } from './vehicle_usage.ts'
import { vehicles } from './vehicles.ts'
import { videos } from './videos.ts'

/**
 * A new table has to be imported and passed to `compositeFile` here to be part of the result;
 * `satisfies CompositeTable` in its own module checks its shape but doesn't add it.
 */
export const vrkx = {
  palette,
  composites: compositeFile(
    frame,
    buttons,
    home,
    lines,
    serviceRecord,
    vehicleUsage,
    friends,
    news,
    playerRatings,
    vehicles,
    encyclopedia,
    modules,
    comparison,
    comparisonRows,
    clans,
    clanMembers,
    ratings,
    videos,
    trials,
  ),
}
