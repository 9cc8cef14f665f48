/*
 * Draws an account's kind as an icon, with the remaining time at the foot of the tile for a
 * premium one. All is added in a single render, and a mark in the tile's cache makes later ones
 * return at once.
 */
import { formatMinutesAsDays } from '../../core/data_transform.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { iconResolve } from '../../core/image_resolver.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { getRequestedFontEmSize, renderSingleLineTextDiv, renderTextDiv } from '../render_helper.ts'

interface PremiumData {
  /** "Premium", or any other kind. */
  AccountType?: string
  PremiumMinutesLeft?: number
  /** The icon's share of the tile's height. */
  imgPct?: number
  align?: string
  styleClass?: string
}

/** Whether the player's account is a premium one, and for how long; a dash when that is not known. */
export class PremiumStatus_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    if (tile.cache['statusadded']) return
    // Set before the data is looked at, so a dash stays too for as long as the cache holds the
    // mark.
    tile.cache['statusadded'] = true
    const { AccountType, PremiumMinutesLeft = 0, imgPct = 1, align = 'right', styleClass } = tile.data as PremiumData
    const isPremium = AccountType === 'Premium'
    const width = tile.width ?? 0
    const height = tile.ContentHeight() ?? 0
    // The icon is square: a height of 60 px and an `imgPct` of 0.5 give 30. A standard icon then
    // gets a `top` of 15, in the middle.
    const size = Math.floor(height * imgPct)
    if (!AccountType) {
      tile.element?.append(renderSingleLineTextDiv('--', { width, height, styleClass, textAlign: align }))
      return
    }
    // Distances from the right edge: with a width of 200 and an icon of 40, `center` gives 80 and
    // `left` 160. Any other `align` finds no entry and gives 0.
    const rightMargins: Record<string, number> = { center: Math.floor((width - size) / 2), left: width - size }

    const icon = document.createElement('img')
    icon.src = iconResolve(isPremium ? 'premium' : 'standard') ?? ''
    Object.assign(icon.style, {
      position: 'absolute',
      width: `${size}px`,
      height: `${size}px`,
      right: `${rightMargins[align] ?? 0}px`,
      // The time stands below the icon.
      top: isPremium ? '0px' : `${Math.floor((height - size) / 2)}px`,
    })
    tile.element?.append(icon)
    // Any kind but "Premium" has the standard icon and no time.
    if (!isPremium) return
    const time = renderTextDiv(formatMinutesAsDays(PremiumMinutesLeft), {
      width,
      styleClass,
      fontEm: getRequestedFontEmSize(tile, 1),
      textAlign: align,
      pos: { bottom: 0, left: 0 },
    })
    tile.element?.append(time)
  }
}
