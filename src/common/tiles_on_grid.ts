import type { LayoutConfig, LayoutDefinition, LayoutElement, SizeEntry } from '../core/tilex/layout_types.ts'

export type SizedElement = readonly [size: SizeEntry, element: string | LayoutElement]

/** For long layouts: each size stands beside its element, so that nobody has to count along two lists. */
export const tilesOnGrid = (
  grid: Omit<LayoutConfig, 'layoutList'>,
  tiles: readonly SizedElement[],
): Pick<LayoutDefinition, 'layout' | 'elements'> => ({
  layout: { ...grid, layoutList: tiles.map(([size]) => size) },
  elements: tiles.map(([, element]) => element),
})
