import { TouchHandler } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'

/**
 * Keeps presses on a container that scrolls from the tiles around it. The phone scrolls by itself: `OnDrag` would do that
 * only if the touch controller sent drags, which it doesn't, and the configuration set `useInternalScrolling`.
 */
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
