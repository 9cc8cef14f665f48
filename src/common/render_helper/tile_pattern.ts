import { createTilePattern, type PatternTile } from '../infographic_tools.ts'

/** How a pattern looks; what is missing takes the pattern's defaults. */
export interface PatternData {
  patternMask?: string
  fillColor?: string
  strokeColor?: string
  strokeAngle?: number
  strokeWidth?: number
  strokeSeparation?: number
}

/** A hatch pattern as tile data asks for it. */
export function makeTilePattern(width: number, height: number, data: true | PatternData): PatternTile {
  const look: PatternData = data === true ? {} : data
  const { patternMask, fillColor, strokeColor, strokeAngle, strokeWidth, strokeSeparation } = look
  return createTilePattern(
    width,
    height,
    patternMask,
    fillColor,
    strokeColor,
    strokeAngle,
    strokeWidth,
    strokeSeparation,
  )
}
