import { compositeFile } from '../written_composite.ts'
import { frame } from './frame.ts'
import { home } from './home.ts'
import { lines } from './lines.ts'
import { palette } from './palette.ts'

export const vrkx = { palette, composites: compositeFile(frame, home, lines) }
