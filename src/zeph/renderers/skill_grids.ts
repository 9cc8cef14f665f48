import { asText } from '../../core/data.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { type GridPlace, IconGrid_Renderer, type PopUpData, placeInRows } from './icon_grid.ts'

/** px */
const ICON_SIZE = 57
const SMALLEST_GAP = 15
const TIER_HEIGHT = 16

/** What the pop-up of an icon tells, and the icon's place. */
type Position<Item> = Item & GridPlace

interface EvenGrid<Item> {
  positions: Position<Item>[]
  /** Of each icon and of the whole grid, px. */
  size: number
  height: number
}

/** Rows of icons with the same gap everywhere. Where there is room for more than a full row, the icons grow instead. */
abstract class EvenGrid_Renderer<Item extends PopUpData> extends IconGrid_Renderer {
  /** @param labelHeight px below each icon */
  protected placeEvenly(tile: Tile, items: readonly Item[], labelHeight: number): EvenGrid<Item> {
    const width = tile.width ?? 0
    const perRow = Number(this.getValue('max_elements_per_row') ?? 5)
    const fitting = (width - SMALLEST_GAP) / (SMALLEST_GAP + ICON_SIZE)
    const columns = Math.max(1, Math.floor(Math.min(fitting, perRow)))
    const size = ICON_SIZE * Math.max(1, fitting / perRow)
    const gap = (width - size * columns) / (columns + 1)
    const stepY = gap + size + labelHeight
    const rows = { columns, left: gap, top: gap + labelHeight, stepX: gap + size, stepY }
    return {
      positions: items.map((item, index) => ({ ...item, ...placeInRows(rows, index) })),
      size,
      height: Math.ceil(items.length / columns) * stepY + gap,
    }
  }

  /** @param idPart stands before an item's name in the id of its element */
  protected drawEvenGrid(
    tile: Tile,
    { positions, size, height }: EvenGrid<Item>,
    idPart: string,
    createCaption?: (item: Item) => HTMLElement,
  ): void {
    const icons = positions.map(({ left, top, ...item }) => ({
      id: `_${idPart}_${item.name}`,
      left,
      top,
      popUpData: item as unknown as Item,
      caption: createCaption?.(item as unknown as Item),
    }))
    tile.cache['element'] = this.drawGrid(tile, icons, size, tile.width ?? 0, height)
  }
}

interface Skill extends PopUpData {
  tier: number
}

/** What commanders can learn, with the tier below each skill. */
export class Captain_Skills_Renderer extends EvenGrid_Renderer<Skill> {
  insufficientRoomLayoutAlgorithm(tile: Tile, skills: readonly Skill[]): EvenGrid<Skill> {
    return this.placeEvenly(tile, skills, TIER_HEIGHT)
  }

  generateHTML(tile: Tile, positions: EvenGrid<Skill>): void {
    this.drawEvenGrid(tile, positions, 'captain_skill', ({ tier }) => this.createTier(tier))
  }

  override RenderHTML(tile: Tile): void {
    const skills = this.getValue('captain_skills') as Skill[] | null | undefined
    if (skills && !tile.cache['element']) this.generateHTML(tile, this.insufficientRoomLayoutAlgorithm(tile, skills))
  }

  private createTier(tier: number): HTMLElement {
    const label = document.createElement('div')
    label.className = String(this.getValue('tierFontClass') ?? 'font3')
    Object.assign(label.style, {
      color: this.getValue('tierFontColor') ?? '#FFFFFF',
      fontSize: this.getValue('tierFontSize') ?? '16px',
      lineHeight: `${TIER_HEIGHT}px`,
      textAlign: 'center',
    })
    label.textContent = asText(tier) || '--'
    return label
  }
}

/** What a ship can be upgraded with. */
export class Upgrades_Renderer extends EvenGrid_Renderer<PopUpData> {
  layoutAlgorithm(tile: Tile, upgrades: readonly PopUpData[]): EvenGrid<PopUpData> {
    return this.placeEvenly(tile, upgrades, 0)
  }

  generateHTML(tile: Tile, positions: EvenGrid<PopUpData>): void {
    this.drawEvenGrid(tile, positions, 'upgrade')
  }

  generateUpgradesError(tile: Tile): void {
    const text = this.getValue('upgrades') ? '::text_none' : this.getValue('errorText')
    tile.cache['element'] = this.drawError(tile, text)
  }

  override RenderHTML(tile: Tile): void {
    if (tile.cache['element']) return
    const upgrades = this.getValue('upgrades') as PopUpData[] | null | undefined
    if (upgrades?.length) this.generateHTML(tile, this.layoutAlgorithm(tile, upgrades))
    else this.generateUpgradesError(tile)
  }
}
