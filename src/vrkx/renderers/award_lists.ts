import {
  createCanvasScanline,
  createScanlineDiv,
  getRequestedFontEmSize,
  renderSingleLineTextDiv,
  toggleClasses,
} from '../../common/render_helper.ts'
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
  counts: AwardCounts | undefined
  showsAll: boolean
  width: number
  columns: number
  awardSize: number
  badgeWidth: number
  badgeRoom: number
}

interface Place extends Omit<AwardTouch, 'achievement'> {
  award: Award
}

interface AwardTable {
  table: HTMLTableElement
  held: number
}

/** Draws awards once; only when "show all" has changed they are drawn anew. */
abstract class AwardList_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { cache, parentTile } = tile
    const { borderColor, showAll } = awardDataOf(tile)
    const element = tile.EnsureElement()
    if (parentTile?.element) parentTile.element.style.overflowX = 'hidden'
    element.style.overflowY = 'visible'

    const showsAll = isGuest() || !!(showAll && app.controller.context[showAll])
    const previous = cache['awardListDiv'] as HTMLElement | undefined
    if (previous && cache['showAllValue'] === showsAll) return
    previous?.remove()
    const list = document.createElement('div')
    Object.assign(cache, { awardListDiv: list, showAllValue: showsAll })
    element.append(list)
    if (borderColor) {
      const border = `1px solid ${borderColor}`
      Object.assign(element.style, { borderLeft: border, borderRight: border, borderBottom: border })
      element.style.width = `${(tile.width ?? 0) - 2}px`
    }
    this.fill(list, tile, viewOf(tile, showsAll))
    element.style.height = `${list.offsetHeight}px`
  }

  protected abstract fill(list: HTMLElement, tile: Tile, view: AwardView): void
}

/** The awards of a player, or all that there are, section by section. */
export class PlayerAchievement_Renderer extends AwardList_Renderer {
  protected override fill(list: HTMLElement, tile: Tile, view: AwardView): void {
    const sections = awardDataOf(tile).achievements ?? []
    const fontEm = getRequestedFontEmSize(tile, 1)
    for (const [sectionIdx, { name, medals }] of sections.entries()) {
      const places = medals
        .map((award, achievementIdx) => ({ award, sectionIdx, achievementIdx }))
        .filter(({ award }) => award.id !== 'markOfMastery')
      const awards = createTable(tile, places, view)
      const title = createTitle(tile, localize(name), awards.held, places.length, fontEm, view)
      const section = createSection(tile, view.width, title, awards)
      if (sectionIdx > 0) section.style.marginTop = `${SECTION_GAP}px`
      list.append(section)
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
    const places = achievements.flatMap(({ medals }, sectionIdx) =>
      medals.map((award, achievementIdx) => ({ award, sectionIdx, achievementIdx })),
    )
    const awards = createTable(tile, places, view)
    const held = places.length && view.counts ? awards.held : undefined
    const title = createTitle(tile, textResolve(text), held, places.length, 2.7, view)
    list.style.padding = `${SIDE_MARGIN}px 0`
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
    badgeRoom: measureBadge(badgeWidth),
  }
}

function measureBadge(width: number): number {
  const probe = createBadge('1,000', width)
  document.body.append(probe)
  const height = probe.offsetHeight
  probe.remove()
  return height + 2
}

/** Those that the player has, or all. */
function createTable(tile: Tile, places: readonly Place[], view: AwardView): AwardTable {
  const { counts, showsAll, columns, awardSize, badgeWidth, badgeRoom } = view
  const table = document.createElement('table')
  Object.assign(table.style, { borderSpacing: '0px', borderCollapse: 'collapse' })
  let held = 0
  let row: HTMLTableRowElement | undefined
  for (const { award, ...indexes } of places) {
    const count = countOf(counts, award.id)
    const isHeld = count !== undefined
    if (isHeld) held++
    if (!isHeld && !showsAll) continue
    if (!row || row.cells.length === columns) row = table.insertRow()
    const cell = row.insertCell()
    Object.assign(cell.style, { width: `${awardSize}px`, margin: '0px', padding: '0px' })
    const isLit = isHeld || isGuest()
    const height = award.category === 'ribbons' ? Math.floor(awardSize / 3) : awardSize
    const icon = RenderMedalIcon(award, true, isLit, count ?? 0, awardSize, height, badgeWidth, badgeRoom)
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
  const count = view.showsAll ? (view.counts ? `${held}/${total}` : total) : (held ?? '--')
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
  if (table.rows.length) section.append(table)
  return section
}

function addDivider(list: HTMLElement, id: string, width: number): HTMLElement {
  const divider = createScanlineDiv(id, width)
  divider.style.clear = 'both'
  list.append(divider)
  createCanvasScanline(id, 0, width)
  return divider
}
