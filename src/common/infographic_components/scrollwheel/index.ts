import type { EventHandle } from '../../../core/events.ts'
import type { DrawingStyle } from '../../infographic_tools.ts'
import { type ComponentData, type ComponentDescriptor, InfographicComponentBase } from '../base.ts'
import type { Point } from '../component_host.ts'
import { type ContentData, contents, type Entry } from './contents.ts'
import { createItem, type ScrollItem } from './items.ts'
import { type DrawnSlot, FixedSizeBehavior, type SizeBehavior, VariableSizeBehavior } from './sizing.ts'

/** The value under the wheel's own id is the one that it begins with. */
export interface ScrollWheelData extends ComponentData, ContentData {
  /** "horizontal" by default. */
  orientation?: 'vertical' | 'horizontal'
  itemClass?: keyof typeof contents
  font?: string
  /** With "variable" each entry is as long as its picture or text. */
  sizingBehavior?: 'fixed' | 'variable'
  /** An entry's length, as a share of the wheel's width across the strip. */
  itemSize?: number
  /** The gap between two entries, as a share of the strip's length. */
  itemSeparation?: number
  /** The list has two ends. */
  dontWrap?: boolean
  /** Marks at both ends of the selected entry, or below it. */
  drawSelectionBars?: boolean
  drawUnderline?: boolean

  allowDrag?: boolean
  /** A fling turns the wheel by this many entries; 0: as far as it is fast. */
  maxItemScroll?: number
  /** ms */
  minScrollTime?: number
  maxScrollTime?: number
}

/** Of the selection marks, in drawing pixels. */
const MARK_WIDTH = 4

/** A wheel that needs to show its list more often has no sensible sizes. */
const MAX_REPETITIONS = 100

/** A strip of entries, of which the one in the middle is selected. The controller moves the strip. */
export class ScrollWheelComponent extends InfographicComponentBase<ScrollWheelData, 'selectionColor' | 'defaultColor'> {
  static override readonly descriptor: ComponentDescriptor = { controller: 'ScrollWheelController' }

  /** How far the strip has been moved, in drawing pixels. It goes on growing when the list repeats. */
  position = 0
  /** The entries are there, with their pictures. */
  isLoaded = false
  sizing: SizeBehavior = new FixedSizeBehavior(this)
  entries: readonly Entry[] = []
  private items: readonly ScrollItem[] = []
  private dataHandle: EventHandle | undefined

  override initialize(data: ScrollWheelData, ready?: () => void): void {
    this.position = 0
    this.sizing = data.sizingBehavior === 'variable' ? new VariableSizeBehavior(this) : new FixedSizeBehavior(this)
    this.dataHandle?.off()
    this.dataHandle = this.composite.onEvent('data', ({ id, value }) => this.onDataChanged(String(id), value))
    // When the entries are there at once, the composite itself configures the controller.
    let isLate = false
    this.setupItems(() => {
      if (isLate) this.callPending()
    }, ready)
    isLate = true
  }

  /**
   * @param onReady the entries can be used; not called for those that others have replaced before they were loaded
   * @param onLoaded always called, since the composite waits for it
   */
  private setupItems(onReady: () => void, onLoaded?: () => void): void {
    const { itemClass } = this.componentData
    this.entries = itemClass && itemClass in contents ? contents[itemClass](this.componentData) : []
    const items = this.entries.map((entry) => createItem(this, entry))
    this.items = items
    this.isLoaded = false
    let loading = items.length + 1
    const loaded = () => {
      loading--
      if (loading) return
      if (items === this.items) {
        this.sizing.setSizing(items)
        this.isLoaded = true
        onReady()
      }
      onLoaded?.()
    }
    for (const item of items) item.load(loaded)
    // The strip may be drawn before the last picture has come.
    if (loading > 1) this.sizing.setSizing(items)
    loaded()
  }

  /** The controller has waited for the entries. */
  private callPending(): void {
    this.controller?.configure()
  }

  /** Another component has a new value. The vehicle wheel shows what fits the choices of the others. */
  private onDataChanged(id: string, value: unknown): void {
    if (id === this.id) return
    this.componentData[id] = value
    if (this.componentData.itemClass !== 'tank') return
    // A wheel that still turns knows only the place of its goal, where another vehicle may stand now.
    this.forceCompleteAnimations()
    this.setupItems(() => this.callPending())
  }

  isVertical(): boolean {
    return this.componentData.orientation === 'vertical'
  }

  /** The strip's length. */
  get size(): number {
    return this.isVertical() ? this.height : this.width
  }

  get orthoSize(): number {
    return this.isVertical() ? this.width : this.height
  }

  // Along the strip and across it

  toXYCoordinates(along: number, across: number): Point {
    return this.isVertical() ? { x: across, y: along } : { x: along, y: across }
  }

  getColinearCoordinate({ x, y }: Point): number {
    return this.isVertical() ? y : x
  }

  /** A place counted from the middle of the strip, as one from its beginning. */
  convertToPixelCoordinates(place: number): number {
    return place + this.size / 2
  }

  /** The other way round. */
  convertToWheelCoordinates(place: number): number {
    return place - this.size / 2
  }

  // Positions; the sizing behaviour knows most of them

  setPosition(position: number): void {
    this.position = position
  }

  /** How often the list has been turned through. */
  getWrapCount(position: number): number {
    return Math.floor(position / this.getTotalItemsSize()) || 0
  }

  /** The same place in the first turn of the list. */
  getNormalizedPosition(position: number): number {
    return position - this.getWrapCount(position) * this.getTotalItemsSize()
  }

  renderReady(): boolean {
    return this.sizing.renderReady()
  }

  getTotalItemsSize(): number {
    return this.sizing.getTotalItemsSize()
  }

  getIndexPosition(index: number, wraps?: number): number {
    return this.sizing.getIndexPosition(index, wraps)
  }

  getSnapPosition(position: number): number {
    return this.sizing.getSnapPosition(position)
  }

  getSelectedIndex(position: number): number {
    return this.sizing.getSelectedIndex(position)
  }

  verifySelectable(target: number, eventPosition: number): number {
    return this.sizing.verifySelectable(target, eventPosition)
  }

  findSmallMovement(index: number): number {
    return this.sizing.findSmallMovement(index)
  }

  // Drawing

  getColor(selected: boolean): DrawingStyle {
    return selected ? this.getStyle('selectionColor', 0, '#f15900') : this.getStyle('defaultColor', 0, '#666666')
  }

  update(): void {
    const { ctx, width, height, tileHeight, size, position, items, componentData } = this
    const { lead } = this.sizing
    const totalSize = this.getTotalItemsSize()
    if (!items.length || !(size / totalSize <= MAX_REPETITIONS)) return
    // Capital letters with marks are taller than a line.
    const above = this.isVertical() ? 0 : height / 4
    ctx.beginPath()
    ctx.rect(0, -above, width, above + (componentData.drawUnderline ? tileHeight : height))
    ctx.clip()
    if (items.length === 1) this.drawItems(0)
    else if (componentData.dontWrap) this.drawItems(-position)
    else {
      // From the copy of the list that reaches into the strip's beginning to the last one that begins before its end.
      const first = -position - Math.ceil((size / 2 - position) / totalSize) * totalSize
      for (let start = first; start - lead < size / 2; start += totalSize) this.drawItems(start)
    }
  }

  /** @param start where the first entry stands, from the middle of the strip */
  private drawItems(start: number): void {
    const { items, sizing, size } = this
    for (const [index, item] of items.entries()) {
      const drawPosition = sizing.getDrawPosition(start, index)
      const slot = sizing.configureSlot(drawPosition, index)
      if (slot.slotStart > size) return
      if (slot.slotEnd >= 0) this.drawItem(slot, item, this.isInSelection(drawPosition))
    }
  }

  isInSelection(drawPosition: number): boolean {
    return drawPosition === 0
  }

  private drawItem({ slotStart, slotEnd, itemStart }: DrawnSlot, item: ScrollItem, selected: boolean): void {
    const { ctx, orthoSize, componentData } = this
    const { x, y } = this.toXYCoordinates(itemStart, 0)
    ctx.save()
    ctx.translate(x, y)
    item.draw(selected)
    ctx.restore()
    if (!selected) return

    ctx.fillStyle = this.getColor(true)
    if (componentData.drawUnderline) {
      ctx.fillRect(slotStart - MARK_WIDTH / 2, orthoSize - MARK_WIDTH, slotEnd - slotStart + MARK_WIDTH, MARK_WIDTH)
    }
    if (!componentData.drawSelectionBars) return
    for (const edge of [slotStart, slotEnd]) {
      const place = edge - MARK_WIDTH / 2
      if (this.isVertical()) ctx.fillRect(0, place, orthoSize, MARK_WIDTH)
      else ctx.fillRect(place, 0, MARK_WIDTH, orthoSize)
    }
  }

  override destroy(): void {
    this.dataHandle?.off()
  }
}
