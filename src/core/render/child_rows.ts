import type { Tile } from '../tilex/index.ts'

/**
 * The height of a container's child tiles when they stand in rows within the given width. The first tile of a row
 * counts for the whole row; a tile that exactly fills up a row starts the next one.
 */
export function calcContainerChildHeightSum(popupContainer: Tile, controlWidth: number): number {
  let sum = 0
  let rowWidth = controlWidth
  for (const tile of popupContainer.container?.tileList ?? []) {
    const width = tile.width ?? 0
    if (rowWidth + width >= controlWidth) {
      // The page sizes a tile without a height.
      sum += (tile.height ?? tile.element?.clientHeight ?? 0) + (tile.bottomMargin ?? 0) + 2 * (tile.borderSize ?? 0)
      rowWidth = width
    } else {
      rowWidth += width
    }
  }
  return sum
}
