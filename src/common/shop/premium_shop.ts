/*
 * Leads from a tapped shop item to the page named by the tile's target and targetLayout, and
 * passes the item's record along as purchase_item.
 */
import { app } from '../../core/app.ts'
import { readRecord, readText } from '../../core/data.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'

/** Opens a tapped item of the shop for money. */
export class PremiumShop_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    const touched = tile.GetTouchElementData(touchController.touchElement)
    // A tap that hits no element with data leads nowhere.
    if (!touched) return
    const { target, targetLayout } = tile.data
    const purchase_item = readRecord(touched)['data']
    app.controller.transition(readText(target), readText(targetLayout), { purchase_item }, true)
  }
}
