import { compositeFile } from '../written_composite.ts'
import { buttons } from './buttons.ts'
import { comparison } from './comparison.ts'
import { frame } from './frame.ts'
import { friends } from './friends.ts'
import { home } from './home.ts'
import { lines } from './lines.ts'
import { news } from './news.ts'
import { palette } from './palette.ts'
import { playerRatings } from './player_ratings.ts'
import { ratings } from './ratings.ts'
import { samples } from './samples.ts'
import { serviceRecord } from './service_record.ts'
import { videos } from './videos.ts'

export const vrkx = {
  palette,
  composites: compositeFile(
    frame,
    buttons,
    home,
    lines,
    serviceRecord,
    friends,
    news,
    playerRatings,
    comparison,
    ratings,
    videos,
    samples,
  ),
}
