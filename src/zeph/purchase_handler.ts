import { ClosePopup } from '../core/controls.ts'
import { TouchHandler } from '../core/elementBase.ts'
import type { Tile } from '../core/tilex/index.ts'

/** Notes that a checkout was asked for. No list of plug-ins names it. */
export class Checkout_TouchHandler extends TouchHandler {
  override OnTap(): void {
    console.log('A checkout was asked for.')
  }

  override Destroy(tile: Tile): void {
    ClosePopup(tile)
  }
}
