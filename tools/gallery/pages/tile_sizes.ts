import { type DataRecord, readRecord } from '../../../src/core/data.ts'
import type { ElementTable, LayoutDefinition, LayoutTable } from '../../../src/core/tilex/layout_types.ts'

/** In a grid of four columns: how many columns wide, and how many of their widths high. */
type TileSize = readonly [span: number, height: number]

/** The sizes in which screens show composites, by the names of those. A third of a screen counts as a fourth. */
export function findTileSizes(
  layouts: LayoutTable,
  elements: ElementTable,
  set: 'default' | 'tablet_noNav',
): Map<string, TileSize[]> {
  const sizes = new Map<string, TileSize[]>()

  function add({ compositeId }: DataRecord, width: number, ratio: number): void {
    const span = Math.max(1, Math.round(width))
    const height = span / ratio
    const known = sizes.get(String(compositeId)) ?? []
    if (known.some((size) => size[0] === span && size[1] === height)) return
    sizes.set(String(compositeId), [...known, [span, height]])
  }

  function addElements({ layout, elements: entries }: LayoutDefinition): void {
    const { numColumns, layoutList, tileAspectRatio = 1 } = layout
    const rows = layoutList.filter((entry) => entry !== '*')
    for (const [index, entry] of entries.entries()) {
      const element = typeof entry === 'string' ? { elementDef: entry } : entry
      const data: DataRecord = { ...elements[element.elementDef ?? '']?.data, ...element.data }
      const [span, height] = rows[index] ?? rows.at(-1) ?? [numColumns, '#']
      if (typeof height === 'number') add(data, (4 * span) / numColumns, (span * tileAspectRatio) / height)
      const { listAspectRatio, numColumns: listColumns = 1, listDataTemplate } = data
      if (listAspectRatio) add(readRecord(listDataTemplate), 4 / Number(listColumns), Number(listAspectRatio))
    }
  }

  for (const group of Object.values(layouts)) {
    const definition = group[set] ?? group.default
    if (definition) addElements(definition)
  }
  return sizes
}
