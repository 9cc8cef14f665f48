import { app } from '../app.ts'
import type { Tile } from '../tilex/index.ts'

/** A length as styles want it: whole pixels (or percent), rounded down. Shares such as 0.45 of 200 px are a hair short. */
export const styleSizeString = (value: number, unit: 'px' | '%'): string => `${Math.floor(value + 1e-6)}${unit}`

/** The px size of a font size in em of the base font. No text gets smaller than the device can show legibly. */
export function fontEmToPx(fontEm?: number | null): number {
  const { baseFontPx, minFontPx } = app.controller
  return Math.max(fontEm ? Math.floor(baseFontPx * fontEm) : baseFontPx, minFontPx)
}

/** The tile's font size in em, for a kind of text ("header", "body") where the data gives one. */
export function getRequestedFontEmSize(tile: Tile | null | undefined, defaultSize: number, type?: string): number {
  const data = tile?.data
  const key = [`${type}FontEm`, 'fontEm'].find((key) => data && key in data)
  return key ? Number(data?.[key]) : defaultSize
}

/** The words of a class text that choose a typeface or a text colour; all others stay on the element around a text. */
export function getFontClassesFromStyleClass(styleClass?: string | null): string | undefined {
  const words = styleClass?.split(' ').filter((word) => /^(font|colo)/i.test(word))
  return words?.join(' ') || undefined
}

export function getStyleClassForTile(tile: Tile): string {
  const { styleClass = '', data } = tile
  return data && 'styleClass' in data ? `${styleClass} ${data['styleClass'] ?? ''}` : styleClass
}

/**
 * Enters a text in its tile's font group and returns the size it is to take: never above what another text of the
 * group needed in this render pass.
 */
export function UpdateForFontGroups(
  textElem: HTMLElement,
  styling: { tile?: Tile | null } | null | undefined,
  fontPx: number,
): number {
  const { fontGroups, minFontPx } = app.controller
  const size = Math.max(fontPx, minFontPx)
  const name = styling?.tile?.data?.['fontGroup']
  if (typeof name !== 'string' || !name) return size

  fontGroups[name] ??= { fontPx: size, elements: [] }
  const group = fontGroups[name]
  group.fontPx = Math.min(group.fontPx, size)
  if (group.elements.at(-1) !== textElem) group.elements.push(textElem)
  return group.fontPx
}
