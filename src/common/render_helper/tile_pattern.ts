/** A hatch pattern on a canvas of its own, which `render` paints. */
export interface TilePattern {
  element: HTMLElement
  render(): void
}

/** How a pattern looks; what is missing takes the pattern's defaults. */
export interface PatternData {
  patternMask?: string
  fillColor?: string
  strokeColor?: string
  strokeAngle?: number
  strokeWidth?: number
  strokeSeparation?: number
}

export type PatternMaker = (
  width: number,
  height: number,
  maskImage?: string,
  fillColor?: string,
  strokeColor?: string,
  strokeAngle?: number,
  strokeWidth?: number,
  strokeSeparation?: number,
) => TilePattern

let maker: PatternMaker | undefined

/** The composites draw the patterns and name their maker here. Without them a button shows none. */
export function setPatternMaker(createTilePattern: PatternMaker): void {
  maker = createTilePattern
}

export function makeTilePattern(width: number, height: number, data: PatternData): TilePattern | undefined {
  const { patternMask, fillColor, strokeColor, strokeAngle, strokeWidth, strokeSeparation } = data
  return maker?.(width, height, patternMask, fillColor, strokeColor, strokeAngle, strokeWidth, strokeSeparation)
}
