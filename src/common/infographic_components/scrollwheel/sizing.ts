import type { ScrollWheelComponent } from './index.ts'
import type { ScrollItem } from './items.ts'

/** An entry's place on the strip. All lengths here are drawing pixels along the strip. */
interface Slot {
  /** Of the entry itself. */
  length: number
  /** With the gap behind it. */
  stride: number
  /** Where the wheel stands when the entry is in the middle. */
  position: number
}

/** Knows how long the entries are, and which of them a position of the wheel stands for. The list repeats endlessly. */
export abstract class SizeBehavior {
  private slots: readonly Slot[] = []
  /** Of the whole list; not a number where the wheel's data gives no sizes. */
  totalSize = 0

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
  }

  getSlot(index: number): Slot {
    return this.slots[index]!
  }

  /** Every slot begins this much before its entry's position. */
  get lead(): number {
    return (this.slots[0]?.stride ?? 0) / 2
  }

  /** How often the list has been turned through. */
  getWrapCount(position: number): number {
    return Math.floor(position / this.totalSize) || 0
  }

  /** The index may lie beyond the ends of the list: it goes round. */
  getIndexPosition(index: number, wraps = 0): number {
    const count = this.slots.length
    const turns = wraps + Math.floor(index / count)
    return turns * this.totalSize + this.getSlot(index - Math.floor(index / count) * count).position
  }

  /** The entry that lies between its own position and that of the next one. */
  private indexAt(position: number): number {
    const inList = position - this.getWrapCount(position) * this.totalSize
    return Math.max(
      0,
      this.slots.findLastIndex((slot) => slot.position <= inList),
    )
  }

  /** The entry whose slot holds the place. */
  getTouchedPosition(place: number): number {
    const position = place + this.lead
    return this.getIndexPosition(this.indexAt(position), this.getWrapCount(position))
  }

  /** The nearest position in which an entry rests; of two equally near ones that towards 0. */
  getSnapPosition(position: number): number {
    const index = this.indexAt(position)
    const begin = this.getIndexPosition(index, this.getWrapCount(position))
    const { stride } = this.getSlot(index)
    const share = (position - begin) / stride
    return share > 0.5 || (share === 0.5 && position < 0) ? begin + stride : begin
  }

  getSelectedIndex(position: number): number {
    return this.slots.length ? this.indexAt(this.getSnapPosition(position)) : 0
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
