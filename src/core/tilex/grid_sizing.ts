import type { HeightCode, LayoutConfig, SizeEntry } from './layout_types.ts'

/** A child's place in the grid: how many columns it takes, and its height. */
export type Size = readonly [span: number, height: HeightCode]

/** The room for a grid, px. */
export interface GridBox {
  width: number
  height: number | null
  isPopup: boolean
  scrolls: boolean
}

/** The px sizes that a grid configuration comes to in a container of a certain size. */
export class GridSizes {
  readonly padding: number
  /** Of every child. */
  borderSize: number
  readonly numColumns: number
  readonly gutter: number
  readonly columnWidth: number
  readonly rowheight: number
  /** What the columns leave over, half of it: the left margin takes it. */
  readonly containerRoundingError: number
  readonly containerSideMargin: number
  /** A pop-up with side gutters keeps them inside its panel too. */
  readonly isPaddedPopup: boolean
  /** How far a grid that was shrunk to fit the height stands from the left. */
  readonly centeringOffset: number
  /** One entry a child, fitted to this container. */
  readonly tileLayout: readonly SizeEntry[]
  /** What the grid takes of the container's width. */
  private readonly usedWidth: number

  constructor(
    config: LayoutConfig,
    private readonly box: GridBox,
  ) {
    const { numColumns, sideGutters, gutterPct = 1.6, containerBorderSize = 0, leastHeight } = config
    const aspectRatio = config.tileAspectRatio || 1
    const { height } = box
    this.padding = config.padding ?? 0
    this.borderSize = config.borderSize ?? 0
    this.numColumns = numColumns

    const isBound = leastHeight && height !== null && !box.scrolls
    this.usedWidth = isBound ? Math.min(box.width, Math.floor(height / leastHeight)) : box.width
    const width = this.usedWidth - 2 * containerBorderSize - 2 * this.padding
    const hasGaps = numColumns > 1
    const gaps = hasGaps ? numColumns - 1 + (sideGutters ? 2 : 0) : 0
    this.gutter = hasGaps ? Math.floor((width * gutterPct) / 100) : 0
    let columnWidth = Math.floor((width - gaps * this.gutter) / numColumns)
    const unusedWidth = box.width - this.usedWidth + width - columnWidth * numColumns - this.gutter * gaps
    let roundingError = Math.max(0, Math.ceil(unusedWidth / 2))
    let rowheight = Math.floor(columnWidth / aspectRatio)

    let centeringOffset = 0
    if (config.fitToHeight && height !== null && rowheight > height) {
      const innerHeight = this.padding ? height - 2 * (containerBorderSize + this.padding) : height
      const fittingWidth = Math.floor(innerHeight * aspectRatio)
      if (fittingWidth < columnWidth) {
        columnWidth = fittingWidth
        rowheight = innerHeight
        const freeWidth = width - (numColumns * columnWidth + gaps * this.gutter)
        centeringOffset = Math.floor(freeWidth / 2) - this.gutter
      }
    }

    this.isPaddedPopup = box.isPopup && !!sideGutters
    let sideMargin = sideGutters ? this.gutter : 0
    if (this.isPaddedPopup && roundingError % 2 === 0) {
      sideMargin += roundingError / 2
      roundingError = 0
    }
    this.columnWidth = columnWidth
    this.rowheight = rowheight
    this.containerRoundingError = roundingError
    this.containerSideMargin = sideMargin
    this.centeringOffset = centeringOffset
    this.tileLayout = this.AdaptLayout(config)
  }

  private AdaptLayout(config: LayoutConfig): readonly SizeEntry[] {
    return config.pinBottom ? this.AdjustForPinToBottom(config) : config.layoutList
  }

  /** The size entry of the child at that place. Children beyond the end of the list take the last one. */
  getLayout(index: number): Size {
    return sizeAt(this.tileLayout, index)
  }

  GetTileWidth(span: number): number {
    return this.columnWidth * span - 2 * (this.padding + this.borderSize) + this.gutter * Math.max(0, span - 1)
  }

  /** The height of so many rows. */
  GetRowsHeight(height: HeightCode): number {
    const rows = this.AdaptPctTileLayout(height)
    const px = this.rowheight * rows - 2 * (this.padding + this.borderSize) + this.gutter * Math.max(0, rows - 1)
    // Rows worked out from a height must come to that height again, whatever the last binary digit says.
    return Math.max(0, Math.floor(px + 1e-6))
  }

  /**
   * Every row takes the whole width, and what the other rows leave of the height is shared by those marked "*". In a
   * container as high as its content there is nothing to share: they are as high as their own.
   */
  private AdjustForPinToBottom({ layoutList, topMargin = 0 }: LayoutConfig): Size[] {
    const { gutter, rowheight, borderSize, numColumns } = this
    const entries = layoutList.map((_, index) => sizeAt(layoutList, index))
    const heightOf = (height: HeightCode) => (isRest(height) || height === '#' ? 0 : this.GetRowsHeight(height))
    const used = entries.reduce((sum, [, height]) => sum + heightOf(height) + gutter, topMargin - gutter)
    const restHeight = ((this.box.height ?? 0) - used) / entries.filter(([, height]) => isRest(height)).length
    const restRows = (restHeight + gutter - 2 * borderSize) / (rowheight + gutter)
    const rest = this.box.height === null ? '#' : restRows
    return entries.map(([, height]) => [numColumns, isRest(height) ? rest : height])
  }

  /** A height in rows. "18%" and "18%w" are shares of the grid's width, "30%h" of its height. */
  private AdaptPctTileLayout(height: HeightCode): number {
    if (typeof height === 'number' || !height.includes('%')) return Number(height)
    const whole = height.includes('h') ? (this.box.height ?? 0) : this.usedWidth
    return (whole * Number.parseFloat(height)) / 100 / this.rowheight
  }
}

/** A bare "*" repeats the entry before it. */
function sizeAt(entries: readonly SizeEntry[], index: number): Size {
  for (let i = Math.min(index, entries.length - 1); i >= 0; i--) {
    const entry = entries[i]
    if (entry && entry !== '*') return entry
  }
  return [1, 1]
}

/** The tile takes what the others leave of the container's height. */
export const isRest = (height: HeightCode): boolean => height === '*'

/**
 * Children in the order of drawing: row by row, and in a row those last that take the rest of the height, since they
 * need to know what the others have used.
 */
export function inDrawingOrder<T extends { size: Size }>(children: readonly T[], numColumns: number): T[] {
  const rows: T[][] = []
  let columns = numColumns
  for (const child of children) {
    const [span] = child.size
    if (columns + span > numColumns) {
      rows.push([])
      columns = 0
    }
    rows.at(-1)?.push(child)
    columns += span
  }
  const takesRest = ({ size: [, height] }: T) => isRest(height)
  return rows.flatMap((row) => [...row.filter((child) => !takesRest(child)), ...row.filter(takesRest)])
}
