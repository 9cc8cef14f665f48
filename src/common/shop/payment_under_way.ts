import { app } from '../../core/app.ts'
import { type ControlStyle, ShowPopup } from '../../core/controls.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'

/**
 * While money is on its way nothing else can be bought: its end has a page to come, which is about one item. Says so over
 * the tile.
 *
 * @returns whether the player has to wait
 */
export function mustWait(tile: Tile, touchController: TouchController): boolean {
  if (!app.controller.purchase?.isPaying) return false
  const data = { closeText: '::label_okay', buttonTextClass: 'font3 colorw4', hideButtonImage: true }
  const { controlStyle } = tile.data
  return ShowPopup(tile, 'Payment_UnderWay', touchController, { data }, controlStyle as ControlStyle | undefined)
}
