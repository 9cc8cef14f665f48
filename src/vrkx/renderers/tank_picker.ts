/*
 * Fills a group of the encyclopedia with the vehicles that fit the nation, the premium choice and
 * the order in the app's context. The base class leads: it asks for the vehicles, then for the
 * header's icon if there is a title, and has the grid filled only when the group is open. The
 * order is read from the context at each of these steps; it decides what the group's id stands
 * for, which icon is shown and how the cells are sorted.
 */
import { filterData } from '../../common/data_helper.ts'
import {
  createInputGrid,
  getRequestedFontEmSize,
  RenderImgElementWithLoadingAnim,
  RenderImgToElement,
  renderSingleLineTextDiv,
  renderTextDiv,
  romanizeNumber,
} from '../../common/render_helper.ts'
import { app } from '../../core/app.ts'
import { objectSort } from '../../core/apptools.ts'
import type { DataRecord } from '../../core/data.ts'
import { iconResolve, type LitState, typeIconResolve } from '../../core/image_resolver.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { Vehicle } from '../data_resolvers/vehicle_records.ts'
import { TankGroup_Renderer } from './tank_groups.ts'

/** What a group shows of a vehicle. */
interface Tank {
  id: number
  name: string
  level: number
  image?: string
  is_premium?: boolean
}

interface TankGroup {
  /** The vehicle class or the tier; missing when all vehicles of the nation stand in one group. */
  id?: string | number
  /** Every vehicle of the game. */
  allTanks?: Vehicle[]
  numColumns?: number
}

/**
 * Leads from a vehicle's own field to the one in `Tank`, so `tier` becomes `level` and the nested
 * `images.big_icon` becomes `image`. A field added to `Tank` needs its entry here.
 */
const fieldMap = {
  tank_id: 'id',
  name: 'name',
  tier: 'level',
  images: { big_icon: 'image' },
  is_premium: 'is_premium',
}

/** Of the web API's pictures, width by height. */
const PICTURE_ASPECT = 1.6

const groupOf = (tile: Tile) => tile.data as TankGroup
const chosenOrder = () => app.controller.context['tanksort'] || 'bytype'

/** A group of the encyclopedia. It finds its own vehicles, so that it follows the chosen nation at once. */
export class TankPicker_Renderer extends TankGroup_Renderer<Tank> {
  protected override tanksOf(tile: Tile): Tank[] {
    const { nation, premiumtype } = app.controller.context
    const { id, allTanks } = groupOf(tile)
    const order = chosenOrder()
    // The id becomes a condition only where the order gives it a meaning. A group with the id 8
    // asks for tier 8 under 'bytier'; under 'byname' the id is ignored.
    const filter: DataRecord = { nation }
    if (order === 'bytype') filter['type'] = id
    if (order === 'bytier') filter['tier'] = id
    // Any other value, a missing one included, adds no condition, so that premium and standard
    // vehicles both stay in.
    if (premiumtype === 'premium' || premiumtype === 'standard') filter['is_premium'] = premiumtype === 'premium'
    return filterData(allTanks, filter, fieldMap) as unknown as Tank[]
  }

  protected override iconOf(tile: Tile, state: LitState): string | null {
    // Only the class icon follows the state of the group. By name the nation's icon looks the same
    // open or closed, and by tier there is none, which the header makes up for with padding.
    switch (chosenOrder()) {
      case 'bytype':
        return typeIconResolve(String(groupOf(tile).id), true, state)
      case 'byname':
        return iconResolve(String(app.controller.context['nation']), true, 1)
      default:
        return null
    }
  }

  protected override fill(grid: HTMLElement, tile: Tile, tanks: Tank[], width: number): void {
    const { numColumns = 4 } = groupOf(tile)
    // Left unrounded, so that the columns fill the width: 350 px in four columns give 87.5 each.
    const size = width / numColumns
    // Sorts the array itself, so it has to come before the grid makes its cells from it.
    this.sort(tanks, chosenOrder())
    grid.append(
      createInputGrid(tile, tanks, size, size, numColumns, 0, false, '', (tank) => createTankElement(tank, size, tile)),
    )
  }

  sort(list: Tank[], order: unknown): void {
    // The second key settles ties: vehicles of one tier follow by name, those of the same name by
    // tier.
    objectSort(list, order === 'byname' ? ['name', 'level'] : ['level', 'name'])
  }
}

function createTankElement({ name, level, image, is_premium }: Tank, width: number, tile: Tile): HTMLElement {
  const element = document.createElement('div')
  element.className = 'tankcell'
  Object.assign(element.style, { width: `${width}px`, height: `${width}px` })
  // A cell of 100 px gets a picture 62 px high. The title begins right there, which leaves it the
  // lower 38 px.
  const pictureHeight = Math.floor(width / PICTURE_ASPECT)

  const tier = renderSingleLineTextDiv(romanizeNumber(level), {
    tile,
    styleClass: `font1 bold ${is_premium ? 'color9' : 'color3'}`,
    pos: { left: 15, top: 10 },
  })
  element.append(tier)
  // Long names take a second line, for which the cell has room.
  const title = renderTextDiv(name, {
    width,
    textAlign: 'center',
    fontEm: getRequestedFontEmSize(tile, 1),
    styleClass: `font2 ${is_premium ? 'color9' : 'color2'}`,
    pos: { left: 0, top: pictureHeight },
  })
  title.classList.add('bold')
  RenderImgElementWithLoadingAnim(element, { image }, width, pictureHeight, null, null, 'tempTankImage')
  if (is_premium) {
    const coin = document.createElement('img')
    // The coin's box is a quarter of the picture each way. In a cell of 100 px that is 25 by 15,
    // set 8 px from the top and 5 from the right.
    RenderImgToElement(coin, { img: 'gen_icon_gold' }, Math.floor(width / 4), Math.floor(pictureHeight / 4))
    Object.assign(coin.style, {
      position: 'absolute',
      top: `${Math.floor(width / 12)}px`,
      right: `${Math.floor(width / 20)}px`,
    })
    element.append(coin)
  }
  element.append(title)
  return element
}
