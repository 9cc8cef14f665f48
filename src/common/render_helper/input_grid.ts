import { textResolve } from '../../core/localization.ts'
import { styleSizeString } from '../../core/render/fonts.ts'
import { renderTextSpan } from '../../core/render/text.ts'
import type { Tile } from '../../core/tilex/index.ts'

/**
 * A table of items that answer touches: a touched cell's data is the item and its id. In a pyramid the first row holds
 * one item, the second two, and both are higher than the others.
 *
 * @param noElementsMsgId token string shown when there are no items
 * @param createElementCallback makes the content of an item's cell
 */
export function createInputGrid<Item extends { id?: string | number }>(
  tile: Tile,
  items: readonly Item[],
  minCellWidth: number,
  minCellHeight: number,
  maxNumColumns: number,
  cellSpacing: number,
  pyramid: boolean,
  noElementsMsgId: string,
  createElementCallback: (item: Item, width: number, height: number, index: number) => HTMLElement,
): HTMLTableElement {
  const table = document.createElement('table')
  table.style.borderSpacing = styleSizeString(cellSpacing, 'px')
  table.style.borderCollapse = 'collapse'
  // The table's own `insertRow` counts all rows each time.
  const body = table.createTBody()
  const addRow = () => body.appendChild(document.createElement('tr'))
  let row = addRow()
  let rowNumber = 1
  let tableHeight = 0

  // Half columns let a pyramid's upper rows stand centred over the others.
  const columns = pyramid ? 2 * maxNumColumns : maxNumColumns
  const columnWidth = pyramid ? Math.floor(minCellWidth / 2) : minCellWidth
  const rowHeight = pyramid ? Math.floor(minCellHeight / 2) : minCellHeight
  const paddingHorz = cellSpacing + paddingForRatio(tile.cache['itemAspectRatio'], columnWidth, rowHeight)
  const cellSize = () => {
    if (pyramid && rowNumber === 1) return { span: columns, width: columnWidth * columns, height: 1.5 * minCellHeight }
    if (pyramid && rowNumber === 2) {
      return { span: columns / 2, width: (columnWidth * columns) / 2, height: Math.floor(1.25 * minCellHeight) }
    }
    return { span: pyramid ? 2 : 1, width: minCellWidth, height: minCellHeight }
  }

  const createCell = ({ span, width, height }: ReturnType<typeof cellSize>) => {
    const cell = document.createElement('td')
    cell.colSpan = span
    cell.style.margin = '0px'
    cell.style.padding = `${styleSizeString(cellSpacing, 'px')} ${styleSizeString(paddingHorz, 'px')}`
    cell.style.width = styleSizeString(width, 'px')
    cell.style.height = styleSizeString(height, 'px')
    return cell
  }

  // Cells alike are copies of one: a list can have hundreds, and each style that is set takes its time.
  let pattern: HTMLTableCellElement | undefined
  let filled = 0
  for (const [index, item] of items.entries()) {
    if (filled >= columns) {
      row = addRow()
      rowNumber++
      filled = 0
    }
    const size = cellSize()
    if (filled === 0) tableHeight += size.height
    if (!pattern || pyramid) pattern = createCell(size)
    filled += size.span

    const cell = row.appendChild(pattern.cloneNode() as HTMLTableCellElement)
    cell.id = String(item.id ?? '')
    tile.RegisterTouchElementData(cell, { id: item.id, item })
    cell.append(createElementCallback(item, size.width, size.height, index))
  }

  if (!items.length) {
    const message = document.createElement('div')
    const pos = { type: 'relative', left: 35, top: -10 } as const
    message.append(
      renderTextSpan(`&mdash; ${textResolve(noElementsMsgId)}`, { styleClass: 'font2 color1 italic', pos }),
    )
    row.insertCell().append(message)
  }
  table.style.height = styleSizeString(tableHeight, 'px')
  return table
}

/** What a cell that is too wide for its items gives up on either side. */
function paddingForRatio(ratio: unknown, width: number, height: number): number {
  if (typeof ratio !== 'number' || !ratio || width / height <= ratio) return 0
  return Math.floor((width - Math.floor(ratio * height)) / 2)
}
