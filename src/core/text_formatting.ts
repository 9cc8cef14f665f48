/** Fits texts into boxes of a canvas: breaks them into lines, shrinks their font, or cuts them with an ending. */
export { TextFormatter, type TextLayout, type TextLine } from './text_formatting/formatter.ts'
export { type TextMeasure, TextMeasure_Canvas } from './text_formatting/measure.ts'
export { SpaceFiller, type SpaceFillStyle } from './text_formatting/space_filler.ts'
export { type TextPiece, withoutStyling } from './text_formatting/words.ts'
