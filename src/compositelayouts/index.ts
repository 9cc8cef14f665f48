import type { CompositeFile, PaletteFile } from '../common/composite/definitions.ts'
import { vrkx } from './vrkx/index.ts'

/** What the app loads its composites from: file names under "downloaded/js/compositelayouts/" and what they hold. */
export const compositeFiles: Record<string, CompositeFile | PaletteFile> = {
  'vrkx/composites.json': vrkx.composites,
  'vrkx/palette.json': vrkx.palette,
}
