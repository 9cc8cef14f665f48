/*
 * Draws a player's medals as a grid of icons that can be tapped. The tile's data are first reduced
 * to the medals to show, each with its count and whether it is lit; from their number and the
 * tile's width come the size, the places and the height. The base class then builds the elements
 * and registers what a pop-up tells of each. Where the data are lacking, an error text takes the
 * place of the grid.
 */
import { formatNumber, renderSingleLineTextDiv, toggleClasses } from '../../common/render_helper.ts'
import { drawAwardList, measureCount } from '../../common/renderers/award_list.ts'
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
  /**
   * The three classes go to the grid, to the sample count that is measured for the row height, and
   * to the counts on show.
   */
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
    // The default makes a missing `showAll` the same as false for drawAwardList too.
    const { achievements, playerAchievements, showAll = false } = dataOf(tile)
    // With `showAll` the medals can do without the player's counts. An empty record of counts is
    // enough as well: all medals are then unlit.
    const isKnown = achievements && (showAll || playerAchievements)
    drawAwardList(tile, showAll, () =>
      isKnown ? this.drawMedals(tile) : this.drawError(tile, this.getValue('errorText')),
    )
  }

  private drawMedals(tile: Tile): HTMLElement {
    const data = dataOf(tile)
    const { numColumns = 4, iconSizePct = 1, styleClass, textStyleClass } = data
    const medals = shownMedals(data)
    const width = (tile.width ?? 0) - 2 * SIDE_MARGIN
    // A tile 320 px wide leaves 310 for the grid; four columns give floor(77.5) - 10 = 67 px for a
    // picture and 77 for a step.
    const size = Math.floor((width / numColumns) * iconSizePct) - 2 * MEDAL_PADDING
    const countHeight = measureCount(createCount(textStyleClass, 1000, size))
    const step = size + 2 * MEDAL_PADDING
    // A row that isn't full is centred only if it is the sole one: two medals in 310 px begin at
    // (310 - 2 * 77) / 2 + 5 = 83. In a grid of several rows the last begins where the others do.
    const rows = {
      columns: numColumns,
      left: (width - Math.min(numColumns, medals.length) * step) / 2 + MEDAL_PADDING,
      top: TOP_MARGIN + MEDAL_PADDING,
      stepX: step,
      stepY: step + countHeight,
    }
    // The index counts medals, not icons, so one without a picture still moves the next ones on.
    const icons = medals.flatMap(({ medal, count, isLit }, index): GridIcon[] => {
      const { achievement_id, name, description, image } = medal
      // Its place stays empty.
      if (!image) return []
      // A medal can be lit without a count, by `showAll` or by a held count of 0.
      const caption = isLit && count > 0 ? createCount(data.countStyleClass, count, size) : null
      // Pulls the count up from below the picture onto its foot, by the height that each row has
      // to spare.
      if (caption) Object.assign(caption.style, { position: 'relative', marginTop: `${-countHeight}px` })
      // RenderIcon takes the picture from `popUpData.icon`, so the grid and the pop-up share it.
      const icon = {
        id: `_achievement_${achievement_id}`,
        popUpData: { name, description, icon: image, headerNumber: count },
        styleClass: isLit ? null : 'unownedMedal',
        caption,
      }
      return [{ ...icon, ...placeInRows(rows, index) }]
    })
    // Nine medals in four columns need three rows; no medals, no height.
    const height = medals.length ? TOP_MARGIN + Math.ceil(medals.length / numColumns) * rows.stepY : 0
    const grid = this.drawGrid(tile, icons, size, width, height)
    // The grid is narrower than the tile by both margins, so moving it by one leaves the other on
    // the right.
    grid.style.marginLeft = `${SIDE_MARGIN}px`
    toggleClasses(grid, styleClass, true)
    return grid
  }
}

/**
 * Filtering comes before placing: medals left out here leave no gap.
 */
function shownMedals({ achievements, playerAchievements, category = 'battle', showAll, hideUnlit }: MedalGridData) {
  const counts = playerAchievements?.[category] ?? {}
  return (objectToArray(achievements) as Achievement[])
    .map((medal) => {
      // The key alone makes a medal held, even with a count of 0. Names that objects inherit don't
      // count.
      const isHeld = Object.hasOwn(counts, medal.achievement_id)
      return { medal, count: (isHeld && counts[medal.achievement_id]) || 0, isLit: isHeld || !!showAll }
    })
    .filter(({ isLit }) => isLit || !hideUnlit)
}

/** A count takes the middle half of its medal's foot. */
function createCount(styleClass: string | undefined, count: number, medalSize: number): HTMLElement {
  // For a medal of 67 px the text is 33 px wide and begins at 16.
  const width = Math.floor(medalSize / 2)
  const text = renderSingleLineTextDiv(String(formatNumber(count)), { width, styleClass, textAlign: 'center' })
  text.style.marginLeft = `${Math.floor(width / 2)}px`
  return text
}
