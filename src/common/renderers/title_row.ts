import { TileRenderer } from '../../core/elementBase.ts'
import { iconResolveName, type LitState, typeIconResolve } from '../../core/image_resolver.ts'
import { measureText } from '../../core/render/measure.ts'
import { recordSizes } from '../../core/render/text.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { fontEmToPx, getRequestedFontEmSize } from '../render_helper.ts'

/** Of the pictures, in em of the font around the row. */
const PICTURE_SIZE = 2

/** Between the right icon and the row's edges, px. */
const ICON_MARGIN = 10
const ICON_TOP = 4

/**
 * A title with a picture before it and an icon behind it, both optional. The row keeps its size like the render kit's
 * texts do.
 *
 * @param leftimgsrc a path; no name is resolved
 * @param text shown as it stands; no token is resolved
 * @param tile its data gives the font size
 */
export function createTitleWithIconsDiv(
  width: number,
  leftimgsrc: string | null | undefined,
  text: string,
  rightimgkey?: string | null,
  rightImgLitState?: LitState,
  tile?: Tile | null,
  fontClass?: string | null,
): HTMLDivElement {
  const row = document.createElement('div')
  Object.assign(row.style, { position: 'relative', width: `${width}px` })
  if (leftimgsrc) row.append(createPicture(leftimgsrc, { left: '0px' }))

  const title = document.createElement('div')
  const fontPx = fontEmToPx(getRequestedFontEmSize(tile, 1.5, 'header'))
  const picturePx = PICTURE_SIZE * fontEmToPx()
  const left = (leftimgsrc ? 2 : 1) * fontPx
  const right = rightimgkey ? picturePx + ICON_MARGIN : 0
  const room = width - left - right
  title.className = fontClass || 'font1 color2'
  title.textContent = text
  Object.assign(title.style, {
    position: 'relative',
    left: `${left}px`,
    top: leftimgsrc ? '3px' : '7px',
    width: `${room}px`,
    fontSize: `${fontPx}px`,
  })
  row.append(title)

  if (rightimgkey) {
    const path = iconResolveName(rightimgkey, true, rightImgLitState) ?? ''
    row.append(createPicture(path, { right: `${ICON_MARGIN}px`, top: `${ICON_TOP}px` }))
  }
  // The pictures don't reach into the next row.
  const minHeight = rightimgkey ? ICON_TOP + picturePx : leftimgsrc ? picturePx : 0
  row.style.minHeight = `${minHeight}px`
  const textHeight = measureText(text, title.className, fontPx, room).height
  recordSizes(row, { calcWidth: width, calcHeight: Math.max(minHeight, textHeight) })
  return row
}

function createPicture(path: string, place: Partial<CSSStyleDeclaration>): HTMLImageElement {
  const picture = document.createElement('img')
  picture.src = path
  const size = `${PICTURE_SIZE}em`
  Object.assign(picture.style, { position: 'absolute', width: size, height: size, ...place })
  return picture
}

interface ListButtonData {
  /** Of a type that the applet has an icon for. */
  id?: string
  title?: string
  rightIcon?: string
  rightIconLitState?: LitState
}

/** One title row. */
export class ListButton_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['title']

  override RenderHTML(tile: Tile): void {
    const { id, title = '', rightIcon, rightIconLitState } = tile.data as ListButtonData
    // The list gives its rows no width of their own.
    const width = tile.parentTile?.width ?? 0
    const row = createTitleWithIconsDiv(width, typeIconResolve(id), title, rightIcon, rightIconLitState, tile)
    tile.element?.replaceChildren(row)
  }
}
