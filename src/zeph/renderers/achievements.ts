import { formatNumber, renderSingleLineTextDiv, toggleClasses } from '../../common/render_helper.ts'
import { objectToArray } from '../../core/apptools.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { Achievement } from '../data_resolvers/all_achievements.ts'
import { type GridIcon, IconGrid_Renderer, placeInRows } from './icon_grid.ts'

/** How often the player has each medal. */
type MedalCounts = Record<string, number>

interface MedalGridData {
  achievements?: Record<string, Achievement> | Achievement[]
  /** Counts by category. */
  playerAchievements?: Record<string, MedalCounts>
  category?: string
  /** Lights medals that the player lacks. */
  showAll?: boolean
  /** Leaves out medals that aren't lit. */
  hideUnlit?: boolean
  numColumns?: number
  /** The share of its column that a medal takes. */
  iconSizePct?: number
  borderColor?: string
  styleClass?: string
  textStyleClass?: string
  countStyleClass?: string
}

const dataOf = (tile: Tile) => tile.data as MedalGridData

/** px */
const SIDE_MARGIN = 5
const TOP_MARGIN = 20
const MEDAL_PADDING = 5

/** The medals of the game, those lit that the player has. They are drawn anew only when `showAll` changes. */
export class Achievements_Renderer extends IconGrid_Renderer {
  override RenderHTML(tile: Tile): void {
    const { cache, parentTile } = tile
    const { showAll = false, borderColor } = dataOf(tile)
    const element = tile.EnsureElement()
    if (parentTile?.element) parentTile.element.style.overflowX = 'hidden'
    element.style.overflowY = 'visible'
    if (cache['awardListDiv'] && cache['showAllValue'] === showAll) return

    element.replaceChildren()
    if (borderColor) {
      const border = `1px solid ${borderColor}`
      Object.assign(element.style, { borderLeft: border, borderRight: border, borderBottom: border })
      element.style.width = `${(tile.width ?? 0) - 2}px`
    }
    const { achievements, playerAchievements } = dataOf(tile)
    const isKnown = achievements && (showAll || playerAchievements)
    const awardListDiv = isKnown ? this.drawMedals(tile) : this.drawError(tile)
    Object.assign(cache, { awardListDiv, showAllValue: showAll })
  }

  private drawMedals(tile: Tile): HTMLElement {
    const data = dataOf(tile)
    const { numColumns = 4, iconSizePct = 1, styleClass } = data
    const medals = shownMedals(data)
    const width = (tile.width ?? 0) - 2 * SIDE_MARGIN
    const size = Math.floor((width / numColumns) * iconSizePct) - 2 * MEDAL_PADDING
    const countHeight = measureCount(data, size)
    const step = size + 2 * MEDAL_PADDING
    const rows = {
      columns: numColumns,
      left: (width - Math.min(numColumns, medals.length) * step) / 2 + MEDAL_PADDING,
      top: TOP_MARGIN + MEDAL_PADDING,
      stepX: step,
      stepY: step + countHeight,
    }
    const icons = medals.flatMap(({ medal, count, isLit }, index): GridIcon[] => {
      const { achievement_id, name, description, image } = medal
      // Its place stays empty.
      if (!image) return []
      const caption = isLit && count > 0 ? createCount(data, count, size) : null
      if (caption) Object.assign(caption.style, { position: 'relative', marginTop: `${-countHeight}px` })
      const icon = {
        id: `_achievement_${achievement_id}`,
        popUpData: { name, description, icon: image, headerNumber: count },
        styleClass: isLit ? null : 'unownedMedal',
        caption,
      }
      return [{ ...icon, ...placeInRows(rows, index) }]
    })
    const height = medals.length ? TOP_MARGIN + Math.ceil(medals.length / numColumns) * rows.stepY : 0
    const grid = this.drawGrid(tile, icons, size, width, height)
    grid.style.marginLeft = `${SIDE_MARGIN}px`
    toggleClasses(grid, styleClass, true)
    return grid
  }
}

function shownMedals({ achievements, playerAchievements, category = 'battle', showAll, hideUnlit }: MedalGridData) {
  const counts = playerAchievements?.[category] ?? {}
  return (objectToArray(achievements) as Achievement[])
    .map((medal) => {
      const isHeld = Object.hasOwn(counts, medal.achievement_id)
      return { medal, count: (isHeld && counts[medal.achievement_id]) || 0, isLit: isHeld || !!showAll }
    })
    .filter(({ isLit }) => isLit || !hideUnlit)
}

/** A count takes the middle half of its medal's foot. */
function createCount({ countStyleClass }: MedalGridData, count: number, medalSize: number): HTMLElement {
  const width = Math.floor(medalSize / 2)
  const styleClass = countStyleClass ?? null
  const text = renderSingleLineTextDiv(String(formatNumber(count)), { width, styleClass, textAlign: 'center' })
  text.style.marginLeft = `${Math.floor(width / 2)}px`
  return text
}

/** The height of a count with its border, px. */
function measureCount({ textStyleClass }: MedalGridData, medalSize: number): number {
  const probe = createCount(textStyleClass ? { countStyleClass: textStyleClass } : {}, 1000, medalSize)
  document.body.append(probe)
  const height = probe.offsetHeight
  probe.remove()
  return height + 2
}
