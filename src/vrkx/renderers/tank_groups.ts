import { Accordion_TouchHandler, createTitleWithIconsDiv } from '../../common/common_renderers.ts'
import { createInputGrid, renderSingleLineTextDiv, romanizeNumber } from '../../common/render_helper.ts'
import { addItemTile, applyTemplate, createItemPlugins, type ListData } from '../../common/renderers/list_items.ts'
import { app } from '../../core/app.ts'
import { getObjectValue } from '../../core/apptools.ts'
import { type DataRecord, hasMembers, readText } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { iconResolve, type LitState, typeIconResolve } from '../../core/image_resolver.ts'
import { RenderImgToElement } from '../../core/render/picture.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import type { Vehicle, VehicleStatistics } from '../data_resolvers/vehicle_records.ts'

const NO_TANKS = '::text_no_tanks_of_this_type_are_available'

/** One of the player's vehicles. Screens add what their rows show. */
interface Tank extends DataRecord {
  id: number
  tankInfo: Vehicle
  playerStats: VehicleStatistics
}

interface TankGroup extends ListData {
  /** The vehicle class, nation or tier. */
  id: string | number
  /** Missing when all vehicles stand in one group. */
  title?: string
  sortby?: string
  tanks?: Tank[]
  expanded?: boolean
  numColumns?: number
  listItemBorderColor?: string
  /** Where a touched vehicle leads. */
  target?: string
  targetLayout?: string
  defaultTextClass?: string
  /** For the first vehicles of the group. */
  textClasses?: string[]
}

// All groups of a list share one renderer and one touch handler: what belongs to a group is with its tile.
const groupOf = (tile: Tile) => tile.data as unknown as TankGroup

/** A group of vehicles: its header, and what is in it when it is open. Vehicles without a title are always shown. */
export abstract class TankGroup_Renderer<Item> extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const group = groupOf(tile)
    const { title } = group
    const tanks = this.tanksOf(tile)
    // The list gives its groups no width of their own.
    const { parentTile } = tile
    const width = (parentTile?.cache['childWidth'] as number | undefined) ?? parentTile?.width ?? 0
    tile.cache['expandable'] = tanks.length > 0
    if (title === undefined) group.expanded = true
    else if (!tanks.length) group.expanded = false

    const element = tile.EnsureElement()
    element.replaceChildren(...(title === undefined ? [] : [this.createHeader(tile, tanks.length, width)]))
    if (!group.expanded) return
    const grid = document.createElement('div')
    Object.assign(grid.style, { position: 'relative', top: '10px', width: `${width}px`, marginBottom: '20px' })
    element.append(grid)
    this.fill(grid, tile, tanks, width)
  }

  private createHeader(tile: Tile, count: number, width: number): HTMLElement {
    const { title, expanded } = groupOf(tile)
    const color = expanded ? 'color6' : count ? 'color2' : 'color4'
    const icon = this.iconOf(tile, count ? (expanded ? 1 : 0) : 'disable')
    const header = createTitleWithIconsDiv(width, icon, `${title} (${count})`, null, undefined, tile, `font1 ${color}`)
    // Without an icon the title stands 7 px lower: so much on both sides keeps it in the middle, beside the arrow.
    if (!icon) header.style.paddingBottom = '14px'
    header.classList.add(count ? 'collapsed' : 'collapsedinactive')
    header.classList.toggle('expanded', !!expanded)
    return header
  }

  protected abstract tanksOf(tile: Tile): Item[]

  /** @param state lit while the group is open */
  protected abstract iconOf(tile: Tile, state: LitState): string | null

  protected abstract fill(grid: HTMLElement, tile: Tile, tanks: Item[], width: number): void
}

/** Vehicles of a player, as the list's resolver has put them into groups. */
abstract class PlayerTankGroup_Renderer extends TankGroup_Renderer<Tank> {
  protected override tanksOf(tile: Tile): Tank[] {
    return groupOf(tile).tanks ?? []
  }

  protected override iconOf(tile: Tile, state: LitState): string | null {
    const { id, sortby } = groupOf(tile)
    if (sortby === 'Class') return typeIconResolve(String(id), true, state)
    return sortby === 'Nation' ? iconResolve(String(id), true, state === 'disable' ? 0 : 1) : null
  }
}

/** A group whose vehicles are rows, one below the other, each a tile of its own. */
export class ExpandingTankList_Renderer extends PlayerTankGroup_Renderer {
  protected override fill(grid: HTMLElement, tile: Tile, tanks: Tank[], width: number): void {
    const group = groupOf(tile)
    const { numColumns = 1, listDataTemplate, listItemStyleClass, listItemBorderColor } = group
    const rows: Tile[] = []
    const createRow = (tank: Tank, cellWidth: number, cellHeight: number, index: number) => {
      applyTemplate(tank, listDataTemplate)
      const row = addItemTile(tile, index, tank, createItemPlugins(group), listItemStyleClass)
      row.SetSize(cellWidth, cellHeight)
      const element = row.EnsureElement()
      if (listItemBorderColor) element.style.borderColor = listItemBorderColor
      rows.push(row)
      return element
    }
    const size = Math.floor(width / numColumns)
    grid.append(createInputGrid(tile, tanks, size, size / 4, numColumns, 0, false, NO_TANKS, createRow))
    for (const row of rows) row.Render()
  }
}

/** A group whose vehicles are large pictures, the best ones larger. */
export class PlayerTankPicker_Renderer extends PlayerTankGroup_Renderer {
  override lockeys: readonly string[] = ['title']

  protected override fill(grid: HTMLElement, tile: Tile, tanks: Tank[], width: number): void {
    const { numColumns = 3 } = groupOf(tile)
    const size = Math.floor(width / numColumns)
    const createTank = (tank: Tank, cellWidth: number, cellHeight: number, index: number) =>
      this.createTankElement(tank, cellWidth, cellHeight, index, tile)
    grid.append(createInputGrid(tile, tanks, size, size, numColumns, 0, true, NO_TANKS, createTank))
  }

  createTankElement(tank: Tank, width: number, height: number, index: number, tile: Tile): HTMLElement {
    const { tankInfo, playerStats } = tank
    const { defaultTextClass = 'font2 bold color2', textClasses } = groupOf(tile)
    const size = Math.min(width, height)
    const element = document.createElement('div')
    Object.assign(element.style, {
      position: 'relative',
      display: 'inline-block',
      width: `${size}px`,
      height: `${size}px`,
      marginTop: '-3px',
      marginLeft: `${Math.floor((width - size) / 2)}px`,
    })
    const picture = document.createElement('img')
    RenderImgToElement(picture, { image: tankInfo.images?.big_icon }, size, size)
    const text = renderSingleLineTextDiv(describe(tankInfo, playerStats), {
      tile,
      width: size,
      styleClass: textClasses?.[index] ?? defaultTextClass,
    })
    const mark = playerStats.mark_of_mastery ?? 0
    const badge = mark > 0 && this.createMasteryElement(mark, Math.floor(size / 4), Math.floor(size / 4), tile)
    element.append(this.createUpperLeftElement(tankInfo, size, tile), ...(badge ? [badge] : []), picture, text)
    return element
  }

  /** What the group's title doesn't say: the nation, or the class. */
  createUpperLeftElement({ nation, type }: Vehicle, side: number, tile: Tile): HTMLImageElement {
    const { sortby } = groupOf(tile)
    if (sortby === 'Class' || sortby === 'Tier')
      return cornerPicture(iconResolve(nation, true, 1), side / 4, 0.0833 * side)
    const typeIcon = sortby === 'Nation' ? typeIconResolve(type) : null
    return cornerPicture(typeIcon, typeIcon ? side / 8 : 0, 0.125 * side)
  }

  createMasteryElement(mark: number, width: number, height: number, tile: Tile): HTMLImageElement | undefined {
    const achievements = tile.data['achievements'] ?? app.controller.context['achievements']
    const option = getObjectValue(achievements, `markOfMastery.options.${mark}`)
    if (!hasMembers(option)) return undefined
    const badge = document.createElement('img')
    badge.src = readText(option['image'])
    Object.assign(badge.style, {
      position: 'absolute',
      top: `${Math.floor(height / 3)}px`,
      right: `${Math.floor(width / 3)}px`,
      width: `${width}px`,
      height: `${height}px`,
    })
    return badge
  }
}

function cornerPicture(path: string | null, size: number, offset: number): HTMLImageElement {
  const picture = document.createElement('img')
  if (path) picture.src = path
  const [sizePx, offsetPx] = [size, offset].map((length) => `${Math.floor(length)}px`)
  Object.assign(picture.style, { position: 'absolute', left: offsetPx, top: offsetPx, width: sizePx, height: sizePx })
  return picture
}

/** Tier, name and the share of won battles. */
function describe({ tier, name }: Vehicle, { all }: VehicleStatistics): string {
  const parts = [romanizeNumber(tier), name]
  if (all?.battles && all.wins !== undefined) parts.push(`${Math.round((all.wins / all.battles) * 100)}%`)
  return parts.join('  -  ')
}

/** Opens a touched vehicle, or its group. */
export class TankPicker_TouchHandler extends Accordion_TouchHandler {
  override OnTap(tile: Tile, offX: number, offY: number, touchController: TouchController): void {
    if (!tile.cache['expandable']) return
    const touched = tile.GetTouchElementData(touchController.touchElement) as { id?: string | number } | null
    if (touched?.id === undefined) {
      super.OnTap(tile, offX, offY, touchController)
      return
    }
    const { id } = touched
    const { target = 'maincontent', targetLayout = 'encyclopediaTankScreen' } = groupOf(tile)
    const update = { tank_id: id, tank_left: id, tankFilter_left: { Tank: id } }
    app.controller.transition(target, targetLayout, update, true)
  }
}
