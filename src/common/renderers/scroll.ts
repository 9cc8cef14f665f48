import { TouchHandler } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** Scrolls a container with the finger, where the app itself does the scrolling. */
export class Scroll_TouchHandler extends TouchHandler {
  /** How much of the drag has been applied, px. */
  private lastX = 0
  private lastY = 0

  override OnPress(): boolean {
    this.lastX = this.lastY = 0
    return true
  }

  override OnDrag(tile: Tile, _startX: number, _startY: number, dragX: number, dragY: number): boolean {
    tile.container?.IncScroll(this.lastX - dragX, this.lastY - dragY)
    this.lastX = dragX
    this.lastY = dragY
    return true
  }

  override OnEndDrag(): boolean {
    this.lastX = this.lastY = 0
    return true
  }
}
