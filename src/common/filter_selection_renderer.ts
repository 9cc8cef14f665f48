/*
 * Lets the user choose several items with a composite's buttons and shows the choice in a header
 * row. The touch handler writes one button definition per item into the tile's components and
 * flips an item at each tap on its private channel. The header makes an element per item once,
 * then only moves these in and out of its cell. The two classes share no objects, only the shape
 * of the selection record: the handler reads `selected` and writes `saveTo`, and the header reads
 * its own `selected`, so a tap shows there only when the data ties these together.
 */
import { app } from '../core/app.ts'
import { mergeObjects } from '../core/apptools.ts'
import { isRecord, readRecord } from '../core/data.ts'
import { TileRenderer, TouchHandler } from '../core/elementBase.ts'
import type { EventHandle } from '../core/events.ts'
import { onEvent } from '../core/groups.ts'
import { iconResolve } from '../core/image_resolver.ts'
import { localize, textResolve } from '../core/localization.ts'
import type { Tile } from '../core/tilex/index.ts'

/**
 * Ids end up as keys of records and of a map, so they must differ as text: 1 and '1' name the same
 * item.
 */
interface FilterItem {
  id: string | number
  label?: string
  /** Icon key. */
  icon?: string
}

/** Item id to whether the item is chosen. `__count` is the number of chosen ones, for the expressions of layouts. */
export interface FilterSelection {
  __count?: number
  [id: string]: unknown
}

/**
 * Counts strict `true` and skips the stored count itself: `{ a: true, b: false, __count: 5 }`
 * gives 1.
 */
const countTrue = (selection: FilterSelection): number =>
  Object.entries(selection).filter(([id, isChosen]) => id !== '__count' && isChosen === true).length

const hasTrue = (selection: FilterSelection): boolean => countTrue(selection) > 0

/** Turns the buttons of a composite into a choice of several items, which it keeps in the global context. */
export class FilterSelectionController_TouchHandler extends TouchHandler {
  private listener: EventHandle | undefined

  override initializeTile(tile: Tile): void {
    const items = (this.getValue('items') ?? []) as FilterItem[]
    const selection: FilterSelection = readRecord(this.getValue('selected'))
    const typeName = String(this.getValue('buttonTypeName') ?? '')
    const hasPictures = !!this.getValue('generateImageNames')

    // A tile can be initialized again. The earlier listener has to end before its handle is
    // overwritten, or nothing could end it later.
    this.listener?.off()
    // A random name in hex keeps the taps of this tile's buttons apart from those of other tiles
    // that use the same handler.
    const channel = Math.floor(Math.random() * 0xffffff).toString(16)
    this.listener = onEvent(channel, 'tap', ({ eventData }: { eventData: unknown }) => this.onButtonEvent(eventData))

    const buttons = items.map(({ id, label, icon }, index) => {
      const button = {
        label: localize(label),
        enabled: selection[id] === true,
        buttonGroup: channel,
        buttonStopPropagation: true,
        eventData: id,
        visible: true,
        ...(hasPictures && { image: icon, enabledImage: icon }),
      }
      // The names count from 1: with "genre" as `buttonTypeName`, the first item feeds the
      // component `genre1Button`.
      return [`${typeName}${index + 1}Button`, button]
    })
    tile.data['components'] = mergeObjects(tile.data['components'], Object.fromEntries(buttons), true)
  }

  /**
   * Starts from the stored selection at each tap instead of a copy kept here. An id that isn't in
   * it yet counts as not chosen, so its first tap sets true; a second sets false and leaves the
   * key in place.
   */
  private onButtonEvent(id: unknown): void {
    const selection: FilterSelection = readRecord(this.getValue('selected'))
    const key = String(id)
    selection[key] = !selection[key]
    // Has to follow the flip: with one item chosen, a tap on another one stores 2.
    selection.__count = countTrue(selection)
    this.setValue('saveTo', selection)

    // Without a container to refresh, the tap ends with the saving. The transition comes after it
    // and is handed the context as it is by then.
    const container = this.getValue('refreshContainer')
    if (!isRecord(container)) return
    const { controller } = app
    controller.transition(String(container['target']), String(container['targetLayout']), controller.context)
  }

  override Destroy(): void {
    this.listener?.off()
  }
}

/**
 * Stands among the item ids as a key of `itemElements`, so no item may have it as its id.
 */
const EMPTY = '__empty'

/** A label and the items chosen so far, in one row that keeps its height. */
export class FilterHeader_Renderer extends TileRenderer {
  private itemCell: HTMLElement | undefined
  /** By item id, in the order of display. */
  private readonly itemElements = new Map<string, HTMLElement>()
  /** Of the cell with all items in it, px. */
  private cellHeight = 0

  override RenderHTML(tile: Tile): void {
    const items = this.getValue('items') as FilterItem[] | undefined
    if (!items) return
    this.itemCell ??= this.build(tile, items)
    const { itemCell, itemElements } = this

    // All items go into the cell at its natural height, which is then measured and kept. A cell
    // that isn't laid out yet measures 0, so the next call tries again and first has to clear the
    // `0px` set below.
    if (!this.cellHeight) {
      itemCell.style.height = ''
      itemCell.replaceChildren(...items.flatMap(({ id }) => itemElements.get(String(id)) ?? []))
      this.cellHeight = itemCell.offsetHeight
    }
    itemCell.style.height = `${this.cellHeight}px`
    const selection: FilterSelection = readRecord(this.getValue('selected'))
    // With nothing chosen only the element under `EMPTY` passes the filter; without a
    // `noSelectionsItem` the cell stays blank. Walking the map, not the selection, keeps the order
    // of the items and passes over `__count`.
    const shown = hasTrue(selection) ? selection : { [EMPTY]: true }
    itemCell.replaceChildren(...[...itemElements].filter(([id]) => shown[id]).map(([, element]) => element))
  }

  override OnContextUpdate(tile: Tile): void {
    // The context also changes before the tile is drawn for the first time.
    if (this.datacontroller) this.RenderHTML(tile)
  }

  /** Adds the row to the tile and returns the cell for the items. */
  private build(tile: Tile, items: FilterItem[]): HTMLElement {
    const rowHeight = calcRowHeight(tile)
    const noSelectionsItem = this.getValue('noSelectionsItem') as FilterItem | undefined
    // The order of insertion is the order of display. An id that comes twice keeps its first place
    // but shows the later item.
    for (const item of items) this.itemElements.set(String(item.id), this.createItem(item, rowHeight))
    if (noSelectionsItem) this.itemElements.set(EMPTY, this.createItem(noSelectionsItem, rowHeight))

    const { table, row } = createRow(`filter_header ${this.getValue('headerCssClass') ?? ''}`)
    Object.assign(table.style, { width: '100%', border: 'none', margin: '0', padding: '0', borderSpacing: '0' })
    const label = textResolve(this.getValue('label'))
    if (label) row.append(createLabel(label, rowHeight))
    const itemCell = createCell('filter_item_list')
    Object.assign(itemCell.style, { width: '100%', verticalAlign: 'top' })
    row.append(itemCell)
    tile.element?.append(table)
    return itemCell
  }

  /**
   * Sizes follow the row: at a height of 40 px the table gets 32, the spacer 10, and the picture
   * 24 with a margin of 8 above and below, which makes 40 again. An item may lack its icon or its
   * label; that cell is then left out.
   */
  private createItem({ label, icon }: FilterItem, rowHeight: number): HTMLElement {
    const imageAfter = !!this.getValue('imageAfter')
    const { table, row } = createRow('filter_item')
    Object.assign(table.style, { display: 'inline-table', height: `${0.8 * rowHeight}px` })
    const spacer = createCell('')
    spacer.style.width = `${rowHeight / 4}px`

    const cells: HTMLElement[] = []
    if (icon) {
      const picture = document.createElement('img')
      const litState = this.getValue('imageLitState') as string | number | undefined
      picture.className = 'filter_item_image'
      picture.src = iconResolve(icon, !!this.getValue('imageLit'), litState) ?? ''
      const size = `${0.6 * rowHeight}px`
      const place = { float: imageAfter ? 'right' : 'left', margin: `${0.2 * rowHeight}px 0` }
      Object.assign(picture.style, { width: size, height: size, ...place })
      const cell = createCell('')
      cell.append(picture)
      cells.push(cell)
    }
    if (label) {
      const cell = createCell('filter_item_text')
      cell.textContent = localize(label)
      const side = imageAfter ? 'left' : 'right'
      const height = `${rowHeight}px`
      Object.assign(cell.style, { fontSize: '1.2em', height, lineHeight: height, float: side })
      cells.push(cell)
    }
    // The cells were collected with the picture first, so reversing them puts the text before it.
    // The spacer leads in both cases.
    row.append(spacer, ...(imageAfter ? cells.reverse() : cells))
    return table
  }
}

/** Rows are a tenth of the tile high. A tile that has no height yet is as high as one of its columns is wide. */
function calcRowHeight({ width, height, columns }: Tile): number {
  // A height of 400 gives rows of 40. Without a height, a width of 900 in 3 columns gives 300 and
  // so rows of 30. Only a missing height falls back on the width; 0 stays 0.
  return Math.floor((height ?? (width ?? 0) / columns) / 10)
}

/** Of a character in the label's typeface, for each px of font size. */
const CHARACTER_WIDTH = 0.44375

/**
 * The width is estimated from the number of characters, not measured: 10 characters at a row
 * height of 39 give 10 * 0.44375 * 30, rounded to 133 px.
 */
function createLabel(text: string, rowHeight: number): HTMLElement {
  const cell = createCell('filter_header_label')
  cell.textContent = text
  Object.assign(cell.style, {
    display: 'block',
    fontSize: '1.2em',
    fontFamily: "'roboto-thin', sans-serif",
    lineHeight: `${rowHeight}px`,
    paddingLeft: '15px',
    width: `${Math.round(text.length * CHARACTER_WIDTH * (rowHeight / 1.3))}px`,
  })
  return cell
}

function createRow(className: string): { table: HTMLElement; row: HTMLElement } {
  const table = document.createElement('table')
  table.className = className
  return { table, row: table.insertRow() }
}

function createCell(className: string): HTMLElement {
  const cell = document.createElement('td')
  cell.className = className
  return cell
}
