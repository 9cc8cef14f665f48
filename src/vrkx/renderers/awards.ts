import {
  formatNumber,
  RenderImgElementWithLoadingAnim,
  renderSingleLineTextDiv,
  romanizeNumber,
} from '../../common/render_helper.ts'
import { app } from '../../core/app.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { Award, AwardSection } from '../data_resolvers/all_achievements.ts'

/** How often the player has each award, or which class of it. */
export type AwardCounts = Record<string, number>

/** What screens and resolvers say of a tile with awards. */
export interface AwardData {
  achievements?: AwardSection[]
  playerAchievements?: Record<string, AwardCounts>
  /** Whose counts apply; the same as the awards' category. */
  category?: string
  /** Key of the context flag that shows awards that the player doesn't have. */
  showAll?: string
  /** Awards in a row. */
  numColumns?: number
  text?: string
}

/** What is registered for an award's picture: where it stands in the tile's sections. */
export interface AwardTouch {
  achievement: string
  sectionIdx: number
  achievementIdx: number
}

export const awardDataOf = (tile: Tile) => tile.data as AwardData

/** Nobody is signed in: all awards show as if they were the visitor's. */
export const isGuest = (): boolean => !app.controller.account_id

export const getCategory = (): string =>
  app.controller.context['playerAchievements'] === 'ribbonAwards' ? 'ribbons' : 'achievements'

/** Undefined for an award that the player doesn't have. */
export const countOf = (counts: AwardCounts | undefined, id: string): number | undefined =>
  counts && !isGuest() && Object.hasOwn(counts, id) ? counts[id] : undefined

/** For an award with classes that one, or the last when the player has none. */
export const classOf = ({ options }: Award, count?: number) =>
  options && (options[String(count)] ?? options[Object.keys(options).length])

/** A class as a Roman numeral, how often as a number. */
export const formatCount = (medal: Award, count: number): string =>
  classOf(medal) ? romanizeNumber(count) : String(formatNumber(count))

/**
 * An award's picture with a badge for its count below. All sizes are px.
 *
 * @param countTextVertOffset room that an award without a badge leaves for one
 * @returns null for an award without a picture
 */
export function RenderMedalIcon(
  medal: Award,
  bShowNumHave: boolean,
  bLit: boolean,
  numHave: number,
  medalWidth: number,
  medalHeight: number,
  countTextWidth: number,
  countTextVertOffset?: number,
): HTMLElement | null {
  const image = medal.image || classOf(medal, bLit ? numHave : undefined)?.image
  if (!image) return null
  const icon = document.createElement('div')
  icon.style.float = 'left'
  if (countTextVertOffset !== undefined) icon.style.marginBottom = `${countTextVertOffset}px`
  const isMedal = medal.category === 'achievements'
  let badge: HTMLElement | null = null
  if (bLit && bShowNumHave && numHave > 0) {
    icon.style.marginBottom = '0px'
    badge = createBadge(formatCount(medal, numHave), countTextWidth)
    // On the lower edge of a medal; ribbons are too low for that.
    if (isMedal) badge.style.top = `${-Math.floor(countTextWidth / 2)}px`
    icon.append(badge)
  }
  // Ribbons fill their pictures to the edges: without a gap those of a row would look like one.
  const picture = { image, imgPct: isMedal ? 1 : 0.92 }
  const styleClass = bLit ? null : 'unownedMedal'
  RenderImgElementWithLoadingAnim(icon, picture, medalWidth, medalHeight, styleClass, badge, 'ach_load_icon')
  return icon
}

export function createBadge(text: string, width: number): HTMLElement {
  const badge = renderSingleLineTextDiv(text, { width, styleClass: 'font2 medalCount', textAlign: 'center' })
  Object.assign(badge.style, { position: 'relative', marginLeft: `${Math.floor(width / 2)}px`, borderWidth: '1px' })
  return badge
}
