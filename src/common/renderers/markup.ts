import DOMPurify from 'dompurify'
import { app } from '../../core/app.ts'
import { isRecord } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import { writeMarkup } from '../../core/render/write_markup.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { fontEmToPx, HtmlTemplateApplier, styleSizeString } from '../render_helper.ts'
import { keptElement } from './kept_element.ts'

interface MarkupData {
  /** Markup, or a token string that starts with "::". */
  html?: string | null
  styleClass?: string
  fontEm?: number
}

const cleaning = {
  // The app's texts bring tags of their own.
  ADD_TAGS: ['helpheader', 'bold', 'c1', 'c2', 'extlink'],
  // A link or a form would take the page away from the app.
  FORBID_TAGS: ['form'],
  FORBID_ATTR: ['href', 'xlink:href'],
}

/** Puts the markup into the tile's block. */
function showMarkup(tile: Tile, markup: string): HTMLElement {
  const { styleClass, fontEm } = tile.data as MarkupData
  const block = keptElement(tile, 'divElem', 'div')
  writeMarkup(block, markup)
  block.style.width = styleSizeString(tile.width ?? 0, 'px')
  const height = tile.ContentHeight()
  if (height) block.style.height = styleSizeString(height, 'px')
  if (styleClass) block.className = styleClass
  if (fontEm) block.style.fontSize = `${fontEmToPx(fontEm)}px`
  return block
}

/** Shows markup. Some of it comes from the web API and from other players, so nothing in it may run. */
export class Html_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const html = String((tile.data as MarkupData).html ?? '')
    const markup = html.startsWith('::') ? textResolve(html, app.controller.context) : html
    showMarkup(tile, DOMPurify.sanitize(markup, cleaning))
  }
}

/** Copies the fields of a context value into the tile's data, if that names one. */
export function mergeContextData({ data }: Tile): void {
  const merged = app.controller.context[String(data['mergeContextData'])]
  if (isRecord(merged)) Object.assign(data, merged)
}

/** Shows a template of the layout, filled from the tile's data. */
export class HtmlTemplate_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    mergeContextData(tile)
    const html = String((tile.data as MarkupData).html ?? '')
    const markup = html.startsWith('::')
      ? textResolve(html)
      : new HtmlTemplateApplier().ApplyTemplateToHTML(html, tile.data, tile)
    const block = showMarkup(tile, markup)
    if (tile.data['vertScroll']) block.style.overflowY = 'auto'
  }

  /** The element to scroll to its end has its full height only now. What comes when the page stands doesn't move it. */
  override PostRender({ data, element }: Tile): void {
    const { forceVertScrollVisible } = data
    if (!forceVertScrollVisible || !element?.offsetHeight || app.controller.curNavEntry?.userScrolls) return
    const scrolling = element.closest(`#${CSS.escape(String(forceVertScrollVisible))}`)
    if (scrolling) scrolling.scrollTop = scrolling.scrollHeight
  }
}
