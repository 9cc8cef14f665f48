/*
 * Measures each text in the font that the styling, or else the tile, asks for, and gives the
 * largest width.
 */
import { app } from '../../core/app.ts'
import { fontEmToPx, getFontClassesFromStyleClass, getStyleClassForTile } from '../../core/render/fonts.ts'
import { measureText } from '../../core/render/measure.ts'
import type { TextStyling } from '../../core/render/text.ts'

/** The width of the widest text, px. */
export function widestTextWidth(
  textStrings: readonly string[],
  styling: Pick<TextStyling, 'styleClass' | 'tile' | 'fontEm'> = {},
): number {
  const { styleClass, tile, fontEm } = styling
  // A style class of its own wins over the tile's.
  const fontClasses = getFontClassesFromStyleClass(styleClass || (tile ? getStyleClassForTile(tile) : undefined))
  const fontPx = fontEm ? fontEmToPx(fontEm) : app.controller.baseFontPx
  // The 0 is the result for an empty list, where `Math.max` alone would give minus infinity.
  return Math.max(0, ...textStrings.map((text) => measureText(text, fontClasses, fontPx).width))
}
