import type { DataResolver } from '../../core/elementBase.ts'

/**
 * Tells, when the answers are there, whether anybody still waits for them: another search or sorting has the tile's
 * resolvers run anew, and the player may have gone on to another page.
 */
export function followRun({ dataController }: DataResolver): () => boolean {
  const transition = dataController.transController
  return () => transition === dataController.transController && !transition?.cancelled
}
