import type { ScrollWheelComponent } from './index.ts'
import type { ScrollItem } from './items.ts'

/** An entry's place in the list. All lengths here are drawing pixels along the strip. */
interface Slot {
  /** Of the entry itself. */
  length: number
  /** With the gap behind it. */
  stride: number
  /** Where the wheel stands when the entry is in the middle. */
  position: number
}

/** Where an entry is drawn. */
export interface DrawnSlot {
  slotStart: number
  slotEnd: number
  itemStart: number
}

/** Knows how long the entries are, and which of them a position of the wheel stands for. The list repeats endlessly. */
export abstract class SizeBehavior {
  private slots: readonly Slot[] = []
  private totalSize = 0

  constructor(protected readonly wheel: ScrollWheelComponent) {}

  protected abstract lengthOf(item: ScrollItem): number

  setSizing(items: readonly ScrollItem[]): void {
    const gap = Math.ceil(Number(this.wheel.componentData.itemSeparation) * this.wheel.size)
    let position = 0
    this.slots = items.map((item) => {
      const length = this.lengthOf(item)
      const slot = { length, stride: length + gap, position }
      position += slot.stride
      return slot
    })
    this.totalSize = position
    this.finalizeItems(items)
  }

  private finalizeItems(items: readonly ScrollItem[]): void {
    const { wheel } = this
    for (const [index, item] of items.entries()) {
      const { x, y } = wheel.toXYCoordinates(this.getSlot(index).length, wheel.orthoSize)
      item.width = x
      item.height = y
    }
  }

  /** False where the wheel's data gives no sizes. */
  renderReady(): boolean {
    return !Number.isNaN(this.totalSize)
  }

  /** The length of the whole list. */
  getTotalItemsSize(): number {
    return this.totalSize
  }

  private getSlot(index: number): Slot {
    return this.slots[index]!
  }

  /** From an entry to the next. */
  getStride(index: number): number {
    return this.getSlot(index).stride
  }

  /** Where an entry stands from the middle of the strip, in a list that begins at `start`. */
  getDrawPosition(start: number, index: number): number {
    return start + this.getSlot(index).position
  }

  /** Every slot begins this much before its entry's position. */
  get lead(): number {
    return (this.slots[0]?.stride ?? 0) / 2
  }

  configureSlot(drawPosition: number, index: number): DrawnSlot {
    const { length, stride } = this.getSlot(index)
    const slotStart = Math.round(this.wheel.convertToPixelCoordinates(drawPosition) - this.lead)
    return { slotStart, slotEnd: slotStart + stride, itemStart: Math.round(slotStart + (stride - length) / 2) }
  }

  /** The index may lie beyond the ends of the list: it goes round. */
  getIndexPosition(index: number, wraps = 0): number {
    const count = this.slots.length
    const turns = wraps + Math.floor(index / count)
    return turns * this.totalSize + this.getSlot(index - Math.floor(index / count) * count).position
  }

  /** The entry that lies between its own position and that of the next one. */
  private indexAt(position: number): number {
    const inList = this.wheel.getNormalizedPosition(position)
    return Math.max(
      0,
      this.slots.findLastIndex((slot) => slot.position <= inList),
    )
  }

  /** The entry whose slot holds the place. */
  getTouchedPosition(place: number): number {
    const position = place + this.lead
    return this.getIndexPosition(this.indexAt(position), this.wheel.getWrapCount(position))
  }

  /** The nearest position in which an entry rests; of two equally near ones that towards 0. */
  getSnapPosition(position: number): number {
    const index = this.indexAt(position)
    const begin = this.getIndexPosition(index, this.wheel.getWrapCount(position))
    const stride = this.getStride(index)
    const share = (position - begin) / stride
    return share > 0.5 || (share === 0.5 && position < 0) ? begin + stride : begin
  }

  getSelectedIndex(position: number): number {
    return this.slots.length ? this.indexAt(this.getSnapPosition(position)) : 0
  }

  /** An entry that can't be selected gives way to its neighbour on the side of the finger. */
  verifySelectable(target: number, eventPosition: number): number {
    const { entries, position } = this.wheel
    const index = this.getSelectedIndex(target)
    if (!entries[index]?.unselectable) return target
    const step = Math.sign(eventPosition - target) || Math.sign(target - position)
    return this.getIndexPosition(index + (step || 1), this.wheel.getWrapCount(target))
  }

  /** Half an entry: less takes the wheel less time. */
  findSmallMovement(index: number): number {
    return this.getSlot(index).length / 2
  }
}

/** Gives all entries the same length. */
export class FixedSizeBehavior extends SizeBehavior {
  protected lengthOf(): number {
    const { size, orthoSize, componentData } = this.wheel
    return Math.min(Math.ceil(Number(componentData.itemSize) * orthoSize), Math.floor(size))
  }
}

/** Lets each entry be as long as its picture or text. */
export class VariableSizeBehavior extends SizeBehavior {
  protected lengthOf(item: ScrollItem): number {
    const { size, orthoSize } = this.wheel
    return item.getLength() ?? Math.ceil(this.wheel.isVertical() ? size : orthoSize)
  }
}
