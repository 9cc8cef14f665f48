import type { CompositeDefinition, PaletteFile } from '../common/composite/definitions.ts'
import { common } from './common.ts'
import { vrkx } from './vrkx/index.ts'
import { zeph } from './zeph/index.ts'

/** What the app loads its composites from: file names under "downloaded/js/compositelayouts/" and what they hold. */
export const compositeFiles: Record<string, readonly CompositeDefinition[] | PaletteFile> = {
  'composites.json': common.composites,
  'palette.json': common.palette,
  'vrkx/composites.json': vrkx.composites,
  'vrkx/palette.json': vrkx.palette,
  'zeph/composites.json': zeph.composites,
  'zeph/palette.json': zeph.palette,
}
