/*
 * Draws lists of awards as tables of pictures under titles with counts. The base class decides
 * whether missing awards show too, works out the sizes once per drawing, and lets the subclass
 * fill the list: one gives each section its own title and table, the other puts all sections into
 * one. The table is built before its title, because building it counts the awards held. Each
 * picture is registered with the indexes of its award in the tile's data, from which a touch
 * handler can find it again.
 */
import {
  createCanvasScanline,
  createScanlineDiv,
  getRequestedFontEmSize,
  renderSingleLineTextDiv,
  toggleClasses,
} from '../../common/render_helper.ts'
import { drawAwardList, measureCount } from '../../common/renderers/award_list.ts'
import { app } from '../../core/app.ts'
import { readText } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { localize, textResolve } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { Award } from '../data_resolvers/all_achievements.ts'
import {
  type AwardCounts,
  type AwardTouch,
  awardDataOf,
  countOf,
  createBadge,
  getCategory,
  isGuest,
  RenderMedalIcon,
} from './awards.ts'

/** px */
const SIDE_MARGIN = 5
const TITLE_GAP = 10
const SECTION_GAP = 20

/** What a list shows of each award, and how large. Sizes are px. */
interface AwardView {
  /**
   * Undefined when the tile has no counts for the category, which is not the same as counts
   * without an entry.
   */
  counts: AwardCounts | undefined
  showsAll: boolean
  width: number
  columns: number
  awardSize: number
  badgeWidth: number
  badgeRoom: number
}

/**
 * An award with its indexes in the tile's unfiltered data. They must survive filtering and
 * flattening, because they end up in the touch data.
 */
interface Place extends Omit<AwardTouch, 'achievement'> {
  award: Award
}

interface AwardTable {
  table: HTMLTableElement
  /**
   * Includes awards that have no picture to draw, as the count is raised before the picture is
   * made.
   */
  held: number
}

abstract class AwardList_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { showAll } = awardDataOf(tile)
    // A guest sees everything. For others showAll is the name of a context flag, and without a
    // name or a set flag just the awards held are drawn.
    const showsAll = isGuest() || !!(showAll && app.controller.context[showAll])
    drawAwardList(tile, showsAll, (element) => {
      const list = document.createElement('div')
      element.append(list)
      this.fill(list, tile, viewOf(tile, showsAll))
      // Measured after filling, as the height depends on the rows and titles that were added.
      element.style.height = `${list.offsetHeight}px`
      return list
    })
  }

  /**
   * Must put its content into the list before it returns, because the height is read right
   * afterwards.
   */
  protected abstract fill(list: HTMLElement, tile: Tile, view: AwardView): void
}

/** The awards of a player, or all that there are, section by section. */
export class PlayerAchievement_Renderer extends AwardList_Renderer {
  protected override fill(list: HTMLElement, tile: Tile, view: AwardView): void {
    const sections = awardDataOf(tile).achievements ?? []
    const fontEm = getRequestedFontEmSize(tile, 1)
    for (const [sectionIdx, { name, medals }] of sections.entries()) {
      // The index is taken before the filter. If award 1 of three is left out, the third keeps
      // index 2, and a tap on it still finds the right medal. The total in the title counts what
      // is left, here 2.
      const places = medals
        .map((award, achievementIdx) => ({ award, sectionIdx, achievementIdx }))
        .filter(({ award }) => award.id !== 'markOfMastery')
      const awards = createTable(tile, places, view)
      const title = createTitle(tile, localize(name), awards.held, places.length, fontEm, view)
      const section = createSection(tile, view.width, title, awards)
      if (sectionIdx > 0) section.style.marginTop = `${SECTION_GAP}px`
      list.append(section)
      // Dividers stand between sections, so the last one gets none. The index in the id keeps them
      // apart.
      if (sectionIdx < sections.length - 1) {
        addDivider(list, `${tile.elementId}${sectionIdx}_dividercanvas`, view.width)
      }
    }
  }
}

/** What a player has got with one vehicle, all sections in one. */
export class PlayerTankAchievement_Renderer extends AwardList_Renderer {
  protected override fill(list: HTMLElement, tile: Tile, view: AwardView): void {
    const { achievements = [], text } = awardDataOf(tile)
    // The section's index goes along with each award, so the flat list still leads back to the
    // nested data. Nothing is filtered here, so markOfMastery shows as well.
    const places = achievements.flatMap(({ medals }, sectionIdx) =>
      medals.map((award, achievementIdx) => ({ award, sectionIdx, achievementIdx })),
    )
    const awards = createTable(tile, places, view)
    const held = places.length && view.counts ? awards.held : undefined
    const title = createTitle(tile, textResolve(text), held, places.length, 2.7, view)
    list.style.padding = `${SIDE_MARGIN}px 0`
    // The divider is appended within this call, so it ends up above the title that is appended
    // next.
    addDivider(list, `${tile.elementId}_dividercanvas`, view.width).style.paddingBottom = '15px'
    list.append(title, createSection(tile, view.width, null, awards))
  }
}

/** Draws nothing, and says so to whoever names it in a layout: the details of an award are a pop-up. */
export class AchievementDetail_Renderer extends TileRenderer {
  override RenderHTML(): void {
    console.log('AchievementDetail_Renderer called, this should be retired!!!')
  }
}

function viewOf(tile: Tile, showsAll: boolean): AwardView {
  // Without a category of its own the tile follows the context. A tile 410 px wide with the
  // default of 4 columns gives 400 px for the table, 100 per award and 50 per badge.
  const { category = getCategory(), playerAchievements, numColumns = 4 } = awardDataOf(tile)
  const width = (tile.width ?? 0) - 2 * SIDE_MARGIN
  const awardSize = Math.floor(width / numColumns)
  const badgeWidth = Math.floor(awardSize / 2)
  return {
    counts: playerAchievements?.[category],
    showsAll,
    width,
    columns: numColumns,
    awardSize,
    badgeWidth,
    badgeRoom: measureCount(createBadge('1,000', badgeWidth)),
  }
}

/** Those that the player has, or all. */
function createTable(tile: Tile, places: readonly Place[], view: AwardView): AwardTable {
  // Goes through the places once, counting what is held and adding cells for what is shown.
  const { counts, showsAll, columns, awardSize, badgeWidth, badgeRoom } = view
  const table = document.createElement('table')
  Object.assign(table.style, { borderSpacing: '0px', borderCollapse: 'collapse' })
  let held = 0
  let row: HTMLTableRowElement | undefined
  for (const { award, ...indexes } of places) {
    const count = countOf(counts, award.id)
    // An entry with the count 0 is held as well: it is drawn lit, but gets no badge.
    const isHeld = count !== undefined
    if (isHeld) held++
    if (!isHeld && !showsAll) continue
    // The first award shown opens a row, and so does the one after a full row. Awards that are
    // skipped take no cell, so there are no holes.
    if (!row || row.cells.length === columns) row = table.insertRow()
    const cell = row.insertCell()
    Object.assign(cell.style, { width: `${awardSize}px`, margin: '0px', padding: '0px' })
    // A guest has no counts, so without the second condition the whole list would be grey.
    const isLit = isHeld || isGuest()
    // Ribbons are three times as wide as high: 100 px give a height of 33.
    const height = award.category === 'ribbons' ? Math.floor(awardSize / 3) : awardSize
    const icon = RenderMedalIcon(award, true, isLit, count ?? 0, awardSize, height, badgeWidth, badgeRoom)
    // The cell is already in the row, so an award without a picture leaves its place empty.
    if (!icon) continue
    icon.id = `${tile.elementId}_achievement_${award.id}`
    tile.RegisterTouchElementData(icon, { achievement: award.id, ...indexes } satisfies AwardTouch)
    cell.append(icon)
  }
  return { table, held }
}

/** @param held undefined when nobody knows */
function createTitle(
  tile: Tile,
  name: string,
  held: number | undefined,
  total: number,
  fontEm: number,
  view: AwardView,
) {
  // Four forms: "2/3" when everything shows and there are counts, "3" when there are none, "2"
  // when just the awards held show, and "--" when their number is unknown.
  const count = view.showsAll ? (view.counts ? `${held}/${total}` : total) : (held ?? '--')
  // 0 and undefined are both falsy, so a title with nothing held gets color4.
  const styleClass = held ? 'font1 color2' : 'font1 color4'
  const title = renderSingleLineTextDiv(`${name} (${count})`, { width: view.width, styleClass, fontEm, tile })
  title.style.marginBottom = `${TITLE_GAP}px`
  return title
}

function createSection(tile: Tile, width: number, title: HTMLElement | null, { table }: AwardTable): HTMLElement {
  const section = document.createElement('div')
  toggleClasses(section, readText(tile.data['styleClass']), true)
  Object.assign(section.style, { width: `${width}px`, marginLeft: `${SIDE_MARGIN}px` })
  if (title) section.append(title)
  // With nothing to show, the section is left with its title and no empty table.
  if (table.rows.length) section.append(table)
  return section
}

function addDivider(list: HTMLElement, id: string, width: number): HTMLElement {
  const divider = createScanlineDiv(id, width)
  divider.style.clear = 'both'
  // The canvas call below gets just the id, not the element, so the divider has to be in the list
  // first.
  list.append(divider)
  createCanvasScanline(id, 0, width)
  return divider
}
