/** What the components of composites draw with. */
export { type Alignment, calcAlignment } from '../core/alignment.ts'
export {
  createCanvas,
  createSharpCanvas,
  destroyScratchCanvas,
  drawRect,
  getScratchCanvas,
} from './infographic_tools/canvas.ts'
export { alignInBox, getFitSize } from './infographic_tools/fitting.ts'
export { getFontList, makeFont } from './infographic_tools/fonts.ts'
export { createGradient, LinearGradient } from './infographic_tools/gradient.ts'
export * as PatternGenerator from './infographic_tools/hatch.ts'
export { generateAlpha, type ImageLookup, loadImage } from './infographic_tools/images.ts'
export * as ItemLayout from './infographic_tools/item_layout.ts'
export {
  createStyleInstance,
  type DrawingStyle,
  type StyleInstance,
  StylePalette,
} from './infographic_tools/palette.ts'
export { createTilePattern, type PatternTile } from './infographic_tools/pattern_tile.ts'
export * as PolyTool from './infographic_tools/polygon.ts'
export { drawWithRaisedSign } from './infographic_tools/raised_sign.ts'
export { compositeScaleFactor, legibleHeight } from './infographic_tools/scale_factor.ts'
export { getValueOrDefault, textComponentSelectScalePoint } from './infographic_tools/values.ts'
