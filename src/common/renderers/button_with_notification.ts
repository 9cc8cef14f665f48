/*
 * Draws a button and puts a small picture with a count over it. The button itself is painted
 * first; then the badge is built from the tile's data as an absolutely positioned box and appended
 * to the tile's element. The tile's cache holds the badge between renderings, so that each
 * rendering can take away the one before it.
 */
import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import {
  ButtonHelper_RenderButton,
  RenderImgToElement,
  renderSingleLineTextDiv,
  styleSizeString,
} from '../render_helper.ts'

interface BadgeData {
  notificationImg?: string
  notificationValue?: string | number
  /** The badge's share of the tile's smaller side. */
  notificationScale?: number
  /** Distances from the edges, in shares of the tile's size. */
  notificationHorzMargin?: number
  notificationVertMargin?: number
  notificationPos?: string
  notificationStyleClass?: string
  imgPct?: number
}

/** A button with a count in a corner or at a side. */
export class ButtonWithNotification_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['title']

  override RenderHTML(tile: Tile): void {
    ButtonHelper_RenderButton(tile)
    // The badge of the last rendering has to go before a new one is appended, or the counts would
    // pile up on the tile.
    const badge = tile.cache['notification'] as HTMLElement | undefined
    badge?.remove()
    const { notificationImg, notificationValue } = tile.data as BadgeData
    // Both a picture and a value are needed. The number 0 counts as no value, so a count that
    // falls to 0 takes the badge away, while the string "0" would still show one.
    tile.cache['notification'] = notificationImg && notificationValue ? this.renderBadge(tile) : undefined
  }

  private renderBadge(tile: Tile): HTMLElement {
    const data = tile.data as BadgeData
    const { notificationScale = data.imgPct ?? 1, notificationHorzMargin = 0.1, notificationVertMargin = 0.1 } = data
    const width = tile.width ?? 0
    const height = tile.height ?? 0
    // The badge is square. A tile 200 px wide with a content height of 90 px and a scale of 0.25
    // gives floor(90 * 0.25) = 22 px. Without a scale, `imgPct` takes its place, and without that
    // the badge fills the smaller side.
    const side = Math.floor(Math.min(width, tile.ContentHeight() ?? 0) * notificationScale)

    const badge = document.createElement('div')
    Object.assign(badge.style, {
      position: 'absolute',
      width: styleSizeString(side, 'px'),
      height: styleSizeString(side, 'px'),
      ...placeBadge(
        data.notificationPos,
        { horz: width * notificationHorzMargin, vert: height * notificationVertMargin },
        { horz: Math.floor((width - side) / 2), vert: Math.floor((height - side) / 2) },
      ),
    })
    const ground = document.createElement('img')
    const text = renderSingleLineTextDiv(data.notificationValue, {
      width: side,
      height: side,
      textAlign: 'center',
      styleClass: data.notificationStyleClass,
      pos: { left: 0, top: 0 },
      tile,
    })
    badge.append(ground, text)
    tile.element?.append(badge)
    RenderImgToElement(ground, { img: data.notificationImg }, side, side)
    return badge
  }
}

interface Distances {
  horz: number
  vert: number
}

/** Inline styles for a place such as "upperleft"; others than the known ones mean the middle of the right side. */
function placeBadge(place = 'middleright', edge: Distances, middle: Distances): Partial<CSSStyleDeclaration> {
  // Each place sets one horizontal and one vertical property, so the box is held by the edges it
  // is named after. With a width of 200 px and a margin of 0.1 the horizontal distance is 20 px.
  const px = (value: number) => `${value}px`
  switch (place) {
    case 'upperleft':
      return { left: px(edge.horz), top: px(edge.vert) }
    case 'upperright':
      return { right: px(edge.horz), top: px(edge.vert) }
    case 'lowerleft':
      return { left: px(edge.horz), bottom: px(edge.vert) }
    case 'lowerright':
      return { right: px(edge.horz), bottom: px(edge.vert) }
    case 'uppermiddle':
      return { left: px(middle.horz), top: px(edge.vert) }
    case 'lowermiddle':
      return { left: px(middle.horz), bottom: px(edge.vert) }
    case 'middleleft':
      return { left: px(edge.horz), top: px(middle.vert) }
    default:
      return { right: px(edge.horz), top: px(middle.vert) }
  }
}
