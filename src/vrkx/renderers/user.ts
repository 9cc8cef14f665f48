/*
 * Writes the player's name, or a notice that nobody is logged in, as a single line that is built
 * anew on each render and takes the place of the one before.
 */
import { decodeParameter } from '../../common/login_markers.ts'
import { getRequestedFontEmSize, renderSingleLineTextDiv } from '../../common/render_helper.ts'
import { keptElement } from '../../common/renderers/kept_element.ts'
import { app } from '../../core/app.ts'
import { asText } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** px */
const LEFT_MARGIN = 15
const TOP_MARGIN = 3

/** The player's name, the one of his login when no better one has come, or that nobody is logged in. */
export class User_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { data, width, height } = tile
    const { account_id, nickname = '' } = app.controller
    // The account's id decides: without it a nickname that is still there isn't shown. When title
    // and nickname are both empty the result is empty too, and the notice appears even with an id.
    const name = account_id ? asText(data['title']) || decodeParameter(nickname) : ''
    const line = renderSingleLineTextDiv(name || textResolve('::label_not_logged_in'), {
      width: (width ?? 0) - LEFT_MARGIN,
      height,
      textAlign: 'left',
      styleClass: 'font1 color5 title-shadow',
      fontEm: getRequestedFontEmSize(tile, 2, 'name'),
    })
    // The left margin has already been taken off the line's width, so in a tile of 300 px it
    // starts at 15, is 285 wide and ends at the edge.
    Object.assign(line.style, { position: 'relative', marginLeft: `${LEFT_MARGIN}px`, marginTop: `${TOP_MARGIN}px` })
    keptElement(tile, 'name', 'div').replaceChildren(line)
  }
}
