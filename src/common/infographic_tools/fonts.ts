import { canvasFont } from '../../platform/fonts.ts'

/** The text that selects a font on a canvas. */
export const makeFont = (family: string, height: number): string => canvasFont(`${Math.floor(height)}px ${family}`)

/** The families of all font-face rules of the page, as they are written there. */
export function getFontList(): string[] {
  return [...document.styleSheets]
    .filter(({ disabled }) => !disabled)
    .flatMap((sheet) =>
      rulesOf(sheet)
        .filter((rule) => rule instanceof CSSFontFaceRule)
        .map((rule) => rule.style.getPropertyValue('font-family')),
    )
}

/** A sheet from another origin doesn't show its rules. */
function rulesOf(sheet: CSSStyleSheet): CSSRule[] {
  try {
    return [...sheet.cssRules]
  } catch {
    return []
  }
}
