/** An element that takes up whole columns of a grid. */
export interface GridItem {
  readonly element: HTMLElement | null
  readonly columns: number
  /** The room the element needs as it stands on the page, margins included, px. */
  GetOuterHeight(): number
}

interface GridOptions {
  numColumns: number
  /** px, like all lengths here. */
  columnWidth: number
  /** Between columns. Vertical gaps are the items' own margins. */
  gutter: number
  /** Where the first column begins in the container's element. */
  left: number
  top: number
}

/** Places items in their order, each as high up as it fits and of equal places at the leftmost. */
export class CascadingGrid {
  items: readonly GridItem[] = []
  /** Height of the placed items. */
  height = 0
  private heights: number[] = []

  /** @param onComplete called after each layout */
  constructor(
    private readonly options: GridOptions,
    readonly onComplete: () => void,
  ) {}

  layout(): void {
    this.measure()
    this.place()
    this.onComplete()
  }

  /** The reading half of a layout. Whoever lays out several grids reads all of them before moving anything. */
  measure(): void {
    this.heights = this.items.map((item) => item.GetOuterHeight())
  }

  place(): void {
    const { numColumns, columnWidth, gutter, left, top } = this.options
    const bottoms = new Array<number>(numColumns).fill(0)
    for (const [index, { element, columns }] of this.items.entries()) {
      const span = Math.min(columns, numColumns)
      const { column, y } = highestPlace(bottoms, span)
      bottoms.fill(y + (this.heights[index] ?? 0), column, column + span)
      if (!element) continue
      element.style.left = `${left + column * (columnWidth + gutter)}px`
      element.style.top = `${top + y}px`
    }
    this.height = Math.max(...bottoms)
  }
}

function highestPlace(bottoms: readonly number[], span: number): { column: number; y: number } {
  let best = { column: 0, y: Number.POSITIVE_INFINITY }
  for (let column = 0; column + span <= bottoms.length; column++) {
    const y = Math.max(...bottoms.slice(column, column + span))
    if (y < best.y) best = { column, y }
  }
  return best
}
