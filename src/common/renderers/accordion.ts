import { app } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import type { EventBinding, EventsConfig } from '../../core/groups.ts'
import { Tile } from '../../core/tilex/index.ts'
import { toggleClasses } from '../render_helper.ts'

type Components = Record<string, DataRecord & { toggleImage?: { open?: string; close?: string } }>

/** What one of the accordion's two tiles is made of. */
interface PartSettings {
  renderer?: string
  touchHandler?: string
  styleClass?: string
  /** px */
  padding?: number | string
  /** Laid over the accordion's own data. */
  data?: DataRecord & { components?: Components }
  /** The component of a header whose picture shows the state: its `toggleImage` has one for each. */
  toggleComponent?: string
}

type PartName = 'headerElement' | 'bodyElement'

export interface AccordionData extends DataRecord {
  expanded?: boolean
  disabled?: boolean
  headerElement?: PartSettings
  bodyElement?: PartSettings
  components?: Components
  /** Below the header, px. */
  gutter?: number
  /** Of the accordions in a group at most one is open. */
  accordionGroup?: string
  events?: EventsConfig
  eventBinding?: EventBinding
  /** Taps inside the body don't close it. */
  disableBodyTouch?: boolean
  /** A tap draws this accordion alone again: the others that it closes go on showing their bodies. */
  disableParentContainerRerender?: boolean
}

const dataOf = (tile: Tile) => tile.data as AccordionData
/** The two tiles, as far as they have been shown. */
export const partsOf = (tile: Tile) => tile.cache as { [part in PartName]?: Tile }

/** The context key that keeps an accordion's state over visits, where the tile around it asks for that. */
export function storedStateKey({ parentTile }: Tile): string | undefined {
  return parentTile?.data['storeExpandedState'] ? `${parentTile.elementId}_expanded` : undefined
}

/** A header, and below it a body that shows while the tile is open. */
export class Accordion_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const data = dataOf(tile)
    // The two tiles stay; a re-render comes here and brings them up to date.
    tile.rerenderAsTile = tile.dontClearChildrenOnRerender = true
    if (tile.element) {
      toggleClasses(tile.element, this.getValue('enabledClass') as string | undefined, !data.disabled)
      toggleClasses(tile.element, this.getValue('disabledClass') as string | undefined, !!data.disabled)
    }
    const key = storedStateKey(tile)
    data.expanded = !!((key && app.controller.context[key]) ?? data.expanded)
    this.showPart(tile, 'headerElement')
    if (data.expanded) this.showPart(tile, 'bodyElement')
    else partsOf(tile).bodyElement?.element?.remove()
  }

  private showPart(tile: Tile, name: PartName): void {
    const part = partsOf(tile)[name]
    if (part) this.drawPart(tile, part, name)
    else this.createSubTile(tile, name, dataOf(tile).gutter)
  }

  /**
   * Makes and draws the header or the body, where the data has settings for it.
   *
   * @param gutter below a header, px
   */
  createSubTile(tile: Tile, type: PartName, gutter?: number): Tile | undefined {
    const settings = dataOf(tile)[type]
    if (!settings) return undefined
    const part = createPart(tile, type, settings, gutter)
    partsOf(tile)[type] = part
    this.drawPart(tile, part, type)
    return part
  }

  private drawPart(tile: Tile, part: Tile, name: PartName): void {
    this.createSubTileData(tile, part, name)
    tile.AddTile(part)
    if (part.element && part.element.parentElement !== tile.element) tile.element?.append(part.element)
    part.Rerender()
  }

  /** Brings the accordion's data into one of its tiles, with what the settings lay over it. */
  createSubTileData(tile: Tile, subTile: Tile, type: PartName): void {
    const settings = dataOf(tile)[type]
    if (!settings) return
    subTile.SetData(Object.assign(subTile.data, dataForPart(subTile, dataOf(tile), settings)))
    // The data has brought the token strings back.
    subTile.cache['localizedStrings'] = false
  }

  /** The next render makes both tiles anew. */
  Cleanup(tile: Tile): void {
    const { headerElement, bodyElement } = partsOf(tile)
    headerElement?.Destroy()
    // A closed one is nobody's child.
    bodyElement?.Destroy()
    Object.assign(tile.cache, { headerElement: undefined, bodyElement: undefined })
    tile.element?.replaceChildren()
  }

  override Destroy(tile: Tile): void {
    this.Cleanup(tile)
  }
}

function createPart(tile: Tile, name: PartName, settings: PartSettings, gutter?: number): Tile {
  const { renderer, touchHandler, styleClass } = settings
  const padding = Number.parseInt(String(settings.padding), 10) || 0
  const part = new Tile(`${tile.elementId}_${name}`)
  // Some lists leave the width to their items.
  const width = tile.width ?? tile.parentTile?.width ?? null
  part.SetSize(width && width - 2 * padding, null)
  part.columns = tile.columns
  part.SetStyleClass(styleClass)
  if (renderer) part.SetRenderer(app.controller.getRenderer(renderer))
  if (touchHandler) part.SetTouchHandler(app.controller.getTouchHandler(touchHandler))
  if (gutter && name === 'headerElement') part.SetBottomMargin(gutter)
  const { style } = part.EnsureElement()
  // Renderers place parts of a tile by its edges.
  style.position = 'relative'
  if (padding) style.padding = `${padding}px`
  return part
}

function dataForPart(part: Tile, data: AccordionData, settings: PartSettings): DataRecord {
  // One record for both: what a touch handler writes into it stays as long as the accordion's data.
  data.components ??= {}
  const components = settings.data?.components ? blendComponents(part, data, settings) : data.components
  return { ...data, ...settings.data, components }
}

/** The part's own values over the accordion's, and over both what touch handlers have written into the part. */
function blendComponents(part: Tile, data: AccordionData, settings: PartSettings): Components {
  const { components: shared, expanded } = data
  const own = settings.data?.components
  const held = part.data['components'] as Components | undefined
  const givenBefore = part.cache['givenComponents'] as Components | undefined
  const given: Components = {}
  const components: Components = {}
  for (const id of Object.keys({ ...shared, ...own, ...held })) {
    // A copy: the settings may be those of all items of a list.
    const values = { ...shared?.[id], ...own?.[id] }
    const image = id === settings.toggleComponent && values.toggleImage?.[expanded ? 'open' : 'close']
    given[id] = image ? { ...values, image } : values
    const written = Object.entries(held?.[id] ?? {}).filter(([key, value]) => value !== givenBefore?.[id]?.[key])
    components[id] = { ...given[id], ...Object.fromEntries(written) }
  }
  part.cache['givenComponents'] = given
  return components
}
