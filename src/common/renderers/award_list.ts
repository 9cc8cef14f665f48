import type { Tile } from '../../core/tilex/index.ts'

/**
 * Draws a tile's awards once, and anew only when `showsAll` has changed.
 *
 * @param draw adds the list to the tile's element and returns it
 */
export function drawAwardList(tile: Tile, showsAll: boolean, draw: (element: HTMLElement) => HTMLElement): void {
  const { cache, data, parentTile } = tile
  const element = tile.EnsureElement()
  if (parentTile?.element) parentTile.element.style.overflowX = 'hidden'
  element.style.overflowY = 'visible'
  if (cache['awardListDiv'] && cache['showAllValue'] === showsAll) return

  element.replaceChildren()
  if (data['borderColor']) {
    const border = `1px solid ${data['borderColor']}`
    Object.assign(element.style, { borderLeft: border, borderRight: border, borderBottom: border })
    element.style.width = `${(tile.width ?? 0) - 2}px`
  }
  Object.assign(cache, { awardListDiv: draw(element), showAllValue: showsAll })
}

/** The room that a count like this one needs with its border, px. */
export function measureCount(count: HTMLElement): number {
  document.body.append(count)
  const height = count.offsetHeight
  count.remove()
  return height + 2
}
