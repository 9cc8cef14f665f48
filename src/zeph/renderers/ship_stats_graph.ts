import { getRange } from '../../common/data_helper.ts'
import { app } from '../../core/app.ts'
import { getObjectValue, mergeObjects } from '../../core/apptools.ts'
import { type DataRecord, isNumber, isRecord, readRecord } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { Tile } from '../../core/tilex/index.ts'

type Components = Record<string, DataRecord>

/** A tile within the graph, as the graph's data describe it. */
interface Part {
  renderer?: string
  touchHandler?: string
  styleClass?: string
  /** px */
  padding?: number | string
  data?: DataRecord & { components?: Components }
}

/** A tile that shows a slot of the ship: each component names the slot's field that it shows. */
interface SlotPart {
  renderer?: string
  compositeId?: string
  components?: Components
}

/** The bars from top to bottom. */
const STAT_TYPES = ['armour', 'aircraft', 'artillery', 'torpedoes', 'anti_aircraft', 'mobility', 'concealment']

/**
 * What a ship can do: a bar for each kind of strength, or, for the kind in `shipStatType`, the guns behind the bar. A
 * tile that names its `statTypes` always shows bars.
 */
export class ShipStatsGraph_Renderer extends TileRenderer {
  createHeaderTile(tile: Tile, statType: string, gutter = 0): void {
    const part = tile.data[statType] as Part | undefined
    if (part) this.addTile(tile, statType, part, this.createTileData(tile, part.data), gutter)
  }

  createStatTile(tile: Tile, suffix: string, { renderer, ...data }: SlotPart, gutter = 0): void {
    const statValue = data.components?.['statValue']
    const { min, max } = statValue ?? {}
    if (statValue && min && max) statValue['text'] = getRange({ min, max })
    const { styleClass } = tile.data as { styleClass?: string }
    this.addTile(tile, suffix, { renderer, styleClass }, this.createTileData(tile, data), gutter)
  }

  /** Shares the records of the components: what the graph's resolver writes there later shows in the tile. */
  createTileData(tile: Tile, data: Part['data'] = {}): DataRecord {
    return { ...tile.data, ...data, components: mergeObjects(tile.data['components'], data.components, true) }
  }

  override RenderHTML(tile: Tile): void {
    // The tiles are built once, and drawn again where they are.
    tile.rerenderAsTile = false
    const { statTypes, gutter } = tile.data as { statTypes?: string[]; gutter?: number }
    const statType = statTypes ? undefined : this.getValue('shipStatType')
    if (statType) {
      this.showDetails(tile, String(statType))
      return
    }
    for (const name of statTypes ?? STAT_TYPES) if (hasStat(tile.data[name])) this.createHeaderTile(tile, name, gutter)
  }

  private showDetails(tile: Tile, statType: string): void {
    const profile = this.getValue('saveTo')
    if (!isRecord(profile)) return
    const guns = profile[statType]
    const hasSlots = statType === 'atbas' || statType === 'anti_aircraft'
    if (hasSlots && isRecord(guns) && !guns['zero']) this.showSlots(tile, statType, guns)
    else this.showNone(tile, `${statType}Zero`)
  }

  private showSlots(tile: Tile, statType: string, guns: DataRecord): void {
    const { headerElement, [statType]: template } = tile.data as Record<string, SlotPart | undefined>
    const isSecondaryBattery = statType === 'atbas'
    if (isSecondaryBattery && headerElement) this.createStatTile(tile, 'headerElement', { ...headerElement })
    for (const [key, slot] of Object.entries(guns['slots'] ?? {})) {
      const values: DataRecord = { ...readRecord(slot), ...(isSecondaryBattery && { distance: guns['distance'] }) }
      const components = fillComponents(template?.components, (field) => values[field])
      this.createStatTile(tile, `${statType}_${key}`, { ...template, components })
    }
  }

  /** The ship has nothing of the kind. */
  private showNone(tile: Tile, name: string): void {
    const template = tile.data[name] as SlotPart | undefined
    if (!template) return
    const components = fillComponents(template.components, (value) => value)
    this.createStatTile(tile, `${name}_0`, { ...template, components })
  }

  private addTile(tile: Tile, suffix: string, part: Part, data: DataRecord, gutter: number): void {
    const { renderer, touchHandler, styleClass, padding } = part
    const { controller } = app
    const child = new Tile(`${tile.elementId}_${suffix}`)
    child.SetRenderer(renderer ? controller.getRenderer(renderer) : null)
    child.SetTouchHandler(touchHandler ? controller.getTouchHandler(touchHandler) : null)
    child.SetStyleClass(styleClass)
    child.SetData(data)
    child.SetSize(tile.width, null)
    child.columns = tile.columns
    if (gutter) child.SetBottomMargin(gutter)
    tile.AddTile(child)
    const element = child.EnsureElement()
    if (padding) element.style.padding = `${Number.parseInt(String(padding), 10)}px`
    tile.element?.append(element)
    child.Render()
  }
}

/** A value that is null counts as 0; one that is missing, or a dash, means that the ship has nothing of the kind. */
function hasStat(part: unknown): boolean {
  const value = getObjectValue(part, 'data.components.graphValue.value')
  return value === null || (isNumber(value) && value >= 0)
}

/** Each component gets a value or a text; what is zero or empty leaves it to the composite's own. */
function fillComponents(components: Components = {}, find: (name: string) => unknown): Components {
  const filled = Object.entries(components).flatMap(([id, names]) => {
    const key = ['value', 'text'].find((key) => names[key] && find(String(names[key])))
    return key ? [[id, { [key]: find(String(names[key])) }]] : []
  })
  return Object.fromEntries(filled)
}
