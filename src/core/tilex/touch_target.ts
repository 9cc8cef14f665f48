import type { DataRecord } from '../data.ts'
import type { TouchHandler, TouchResult } from '../elementBase.ts'
import { callPlugin } from './plugin_call.ts'
import type { Tile } from './tile.ts'
import type { TouchController } from './touch_controller.ts'

/** px on the page, or from a tile's upper left corner. */
type Place = [x: number, y: number]

type DragArguments = [dragX: number, dragY: number, velocity: number, touchController: TouchController]

/** Direction of a swipe. */
export type SwipeDirection = 'l' | 'r' | 'u' | 'd'

/** What a tile does with touches: it asks its touch handler, then those of the tiles around it. */
export abstract class TouchTarget {
  /** Data for touches on parts of the tile, by element id. */
  readonly touchElements = new Map<string, unknown>()
  private dragStart: Place | null = null

  /** An id for a part of the tile. */
  GenerateUniqueChildId(this: Tile): string {
    const { cache } = this
    cache['baseForChildId'] ??= `${this.elementId || Date.now()}_`
    const next = Number(cache['nextIdForChild'] ?? 0)
    cache['nextIdForChild'] = next + 1
    return `${cache['baseForChildId']}${next}`
  }

  RegisterTouchElementData(element: Element, data: unknown): void {
    this.RegisterTouchElementDataById(element.id, data)
  }

  /** The element need not exist yet. */
  RegisterTouchElementDataById(id: string, data: unknown): void {
    if (id) this.touchElements.set(id, data)
  }

  ClearTouchElementData(): void {
    this.touchElements.clear()
  }

  /** The data of the nearest registered element around the touched one, up to the tile's own. */
  GetTouchElementData(this: Tile, touchElement: Element | null): unknown {
    for (let element = touchElement; element; element = element.parentElement) {
      if (this.touchElements.has(element.id)) return this.touchElements.get(element.id)
      if (element === this.element) return null
    }
    return null
  }

  OnPress(this: Tile, x: number, y: number, touchController: TouchController): void {
    this.offer((handler, tile) => handler.OnPress(tile, ...tile.BodyPosToOffsets(x, y), touchController))
  }

  OnTap(this: Tile, x: number, y: number, touchController: TouchController): void {
    this.offer((handler, tile) => handler.OnTap(tile, ...tile.BodyPosToOffsets(x, y), touchController))
  }

  OnLongTap(this: Tile, x: number, y: number, touchController: TouchController): void {
    this.offer((handler, tile) => handler.OnLongTap(tile, ...tile.BodyPosToOffsets(x, y), touchController))
  }

  /** The tile keeps the place where the drag began, even when it moves itself. */
  OnDrag(this: Tile, startX: number, startY: number, ...drag: DragArguments): void {
    this.offer((handler, tile) => {
      tile.dragStart ??= tile.BodyPosToOffsets(startX, startY)
      return handler.OnDrag(tile, ...tile.dragStart, ...drag)
    })
  }

  OnEndDrag(this: Tile, startX: number, startY: number, ...drag: DragArguments): void {
    this.offer((handler, tile) => {
      const start = tile.dragStart ?? tile.BodyPosToOffsets(startX, startY)
      tile.dragStart = null
      return handler.OnEndDrag(tile, ...start, ...drag)
    })
  }

  OnSwipe(
    this: Tile,
    x: number,
    y: number,
    direction: SwipeDirection,
    velocity: number,
    touchController: TouchController,
  ): void {
    this.offer((handler, tile) => handler.OnSwipe(tile, x, y, direction, velocity, touchController))
  }

  OnCancel(this: Tile, data: DataRecord | null, touchController: TouchController): void {
    this.offer((handler, tile) => handler.OnCancel(tile, data, touchController))
  }

  /** Asks until a touch handler has handled the touch. Each sees it from its own tile's corner. */
  private offer(this: Tile, ask: (handler: TouchHandler, tile: Tile) => TouchResult): void {
    const { touchHandler } = this
    const isHandled = touchHandler && callPlugin(touchHandler, () => ask(touchHandler, this)) === true
    if (!isHandled) this.parentTile?.offer(ask)
  }

  BodyPosToOffsets(this: Tile, x: number, y: number): Place {
    const { left, top } = this.EnsureElement().getBoundingClientRect()
    return [x - left, y - top]
  }
}
