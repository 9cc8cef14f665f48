import type { Tile } from '../../core/tilex/index.ts'

/** The element that the tile keeps in its cache under the name. The first call makes it and puts it into the tile. */
export function keptElement<Tag extends 'div' | 'img'>(
  { cache, element }: Tile,
  name: string,
  tag: Tag,
): HTMLElementTagNameMap[Tag] {
  const kept = cache[name] as HTMLElementTagNameMap[Tag] | undefined
  if (kept) return kept
  const made = document.createElement(tag)
  cache[name] = made
  element?.append(made)
  return made
}
