import { compositeFile } from '../written_composite.ts'
import { comparison } from './comparison.ts'
import { frame } from './frame.ts'
import { home } from './home.ts'
import { lines } from './lines.ts'
import { palette } from './palette.ts'
import { ratings } from './ratings.ts'
import { samples } from './samples.ts'
import { videos } from './videos.ts'

export const vrkx = { palette, composites: compositeFile(frame, home, lines, comparison, ratings, videos, samples) }
