import type { Tile } from './tile.ts'
import type { TileContainer } from './tile_container.ts'

interface Waiting {
  container: TileContainer
  /** The children that were drawn: a container that has got others since is not this pass's any more. */
  tiles: readonly Tile[]
}

/**
 * One drawing of a part of the screen. Asking for a size makes the page lay itself out, so the containers whose children
 * are drawn wait here and are placed together, from the innermost level outwards: all sizes of a level are read before
 * any of its tiles moves.
 */
export class RenderPass {
  private readonly waiting: Waiting[] = []
  /** Something directly in the content area has been drawn again. */
  changesPage = false

  static run(draw: (pass: RenderPass) => void): RenderPass {
    const pass = new RenderPass()
    draw(pass)
    pass.place()
    return pass
  }

  /** Content that is drawn again can be too short for a moment, and the page would forget how far it was scrolled. */
  static runKeepingScroll(tile: Tile, draw: (pass: RenderPass) => void): void {
    const around = tile.container && tile.element?.parentElement
    const scrolled = [around, ...containerElements(tile)].flatMap((element) =>
      element?.scrollTop ? { element, scrollTop: element.scrollTop } : [],
    )
    const pass = RenderPass.run(draw)
    for (const { element, scrollTop } of scrolled) element.scrollTop = scrollTop
    if (pass.changesPage) window.dispatchEvent(new Event('transitionEvent'))
  }

  /** The container's children are drawn. */
  add(container: TileContainer): void {
    this.waiting.push({ container, tiles: container.tileList })
  }

  /** To be given to `place`: only what is added from now on will be placed. */
  get mark(): number {
    return this.waiting.length
  }

  place(mark = 0): void {
    const levels: Waiting[][] = []
    for (const waiting of this.waiting.splice(mark)) {
      const depth = depthOf(waiting.container.tile)
      levels[depth] ??= []
      levels[depth].push(waiting)
    }
    for (const waiting of levels.reverse()) {
      const level = waiting?.filter(({ container, tiles }) => container.tileList === tiles) ?? []
      for (const { container } of level) container.msnry?.measure()
      for (const { container } of level) container.msnry?.place()
      for (const { container } of level) {
        container.msnry?.onComplete()
        container.finishRender()
      }
    }
  }
}

function depthOf(tile: Tile): number {
  let depth = 0
  for (let parent = tile.parentTile; parent; parent = parent.parentTile) depth++
  return depth
}

/** Those of the tile and of all below it that hold child tiles. */
function containerElements({ container, element }: Tile): (HTMLElement | null)[] {
  return container ? [element, ...container.tileList.flatMap(containerElements)] : []
}
