import { RenderImgElementWithLoadingAnim, toggleClasses } from '../../common/render_helper.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import { writeMarkup } from '../../core/render/write_markup.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** What the touch handler "Pop_Up" tells of an icon. */
export interface PopUpData {
  icon?: string | undefined
  name?: string | undefined
  description?: string | undefined
  /** Stands behind the tile's sub-text label, or behind the next one where the tile has none. */
  headerNumber?: number | undefined
  headerSubText?: string | undefined
}

/** What a grid registers for each icon. */
export interface IconTouch {
  popUpData: PopUpData
}

/** The rows of a grid, px: its first icon, and the way from one icon to the next. */
export interface GridRows {
  columns: number
  left: number
  top: number
  stepX: number
  stepY: number
}

export interface GridPlace {
  left: number
  top: number
}

export interface GridIcon extends GridPlace {
  /** Ends the id of the icon's element, behind the tile's own. */
  id: string
  popUpData: PopUpData
  /** Of the picture. */
  styleClass?: string | null | undefined
  /** What stands below the picture, or on its foot. */
  caption?: HTMLElement | null | undefined
}

export const placeInRows = ({ columns, left, top, stepX, stepY }: GridRows, index: number): GridPlace => ({
  left: left + (index % columns) * stepX,
  top: top + Math.floor(index / columns) * stepY,
})

/** Draws icons that say more when they are tapped. Grids derived from it know which icons, and where they stand. */
export abstract class IconGrid_Renderer extends TileRenderer {
  /** Adds a text in the place of the icons. */
  protected drawError(tile: Tile, text: unknown): HTMLElement {
    const block = document.createElement('div')
    Object.assign(block.style, { position: 'relative', width: `${tile.width}px` })
    const paragraph = document.createElement('p')
    toggleClasses(paragraph, this.getValue('errorStyleClass') as string | undefined, true)
    writeMarkup(paragraph, textResolve(text))
    block.append(paragraph)
    tile.EnsureElement().append(block)
    return block
  }

  /** Adds a block with the icons, `size` px wide and high each. The tile becomes as tall as the block. */
  protected drawGrid(tile: Tile, icons: readonly GridIcon[], size: number, width: number, height: number): HTMLElement {
    const grid = document.createElement('div')
    Object.assign(grid.style, { position: 'relative', width: `${width}px`, height: `${height}px` })
    grid.append(...icons.map((icon) => this.RenderIcon(tile, icon, size)))
    const element = tile.EnsureElement()
    element.append(grid)
    element.style.height = `${height}px`
    return grid
  }

  protected RenderIcon(tile: Tile, icon: GridIcon, size: number): HTMLElement {
    const { id, left, top, popUpData, styleClass, caption } = icon
    const element = document.createElement('div')
    element.id = `${tile.elementId}${id}`
    Object.assign(element.style, { position: 'absolute', left: `${left}px`, top: `${top}px`, width: `${size}px` })
    const picture = { image: popUpData.icon ?? '' }
    RenderImgElementWithLoadingAnim(element, picture, size, size, styleClass, caption, 'ach_load_icon')
    tile.RegisterTouchElementData(element, { popUpData } satisfies IconTouch)
    return element
  }
}
