/** The render kit: what renderers build their tiles from. Core keeps the parts that the engine and its pop-ups need. */

export {
  canvasScanlightHeight,
  canvasScanlightMargin,
  createCanvasScanline,
  createCanvasScanlineWithDivit,
  createScanlineDiv,
  GetDecorationHeight,
  GetDecorationMargin,
  RenderBottomDecoration,
  RenderTopDecoration,
} from '../core/decorations.ts'
export { calcContainerChildHeightSum } from '../core/render/child_rows.ts'
export { toggleClasses } from '../core/render/classes.ts'
export { REPLACEMENT_CHARACTER, replaceBulletChar, replaceSlashNwithNewline } from '../core/render/clean_text.ts'
export {
  fontEmToPx,
  getRequestedFontEmSize,
  getStyleClassForTile,
  styleSizeString,
} from '../core/render/fonts.ts'
export { type PictureData, RenderImgToElement } from '../core/render/picture.ts'
export { renderSingleLineTextDiv, updateSingleLineTextDiv } from '../core/render/single_line.ts'
export {
  createTextDiv,
  type DisplayText,
  getFinaCalcHt,
  getFinaCalcWd,
  getFinalFontPx,
  insertElementBeforeTextElem,
  renderTextDiv,
  renderTextSpan,
  setStyleClassForTextElem,
  type TextPos,
  type TextStyling,
  updateTextForTextElem,
} from '../core/render/text.ts'
export type { PatternTile } from './infographic_tools.ts'
export {
  type ButtonCache,
  type ButtonData,
  ButtonHelper_RenderButton,
  updateEnabled,
  writeStyleClass,
} from './render_helper/button.ts'
export { getCountryNameFromCode } from './render_helper/country.ts'
export { getCurrencySymbol } from './render_helper/currency.ts'
export {
  type BodyPos,
  GetElementHeight,
  getBodyPos,
  getBodyPos_NoScroll,
  HorzCenterListOfElements,
  removeAllChildElements,
} from './render_helper/elements.ts'
export { escapeHtml } from './render_helper/escape.ts'
export { addBlock, fillTemplate, HtmlTemplateApplier } from './render_helper/html_template.ts'
export { createInputGrid } from './render_helper/input_grid.ts'
export { createItemElement, type ItemData } from './render_helper/item_element.ts'
export {
  formatNumber,
  formatText,
  isPercentage,
  romanizeNumber,
  roundDecimal,
  scaleNumber,
  simplifyDecimal,
  truncateDecimal,
} from './render_helper/numbers.ts'
export { RenderImgElementWithLoadingAnim } from './render_helper/placeholder_picture.ts'
export { createLoadingDiv, removeLoadingDiv } from './render_helper/spinner.ts'
export { widestTextWidth } from './render_helper/text_width.ts'
export { makeTilePattern, type PatternData } from './render_helper/tile_pattern.ts'
