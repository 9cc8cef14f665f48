import type { CompositeFile } from '../common/composite/definitions.ts'

type Component = CompositeFile[number]['tileDesign']['components'][number]

/**
 * A family of composites by the names that layouts use. Every value that is missing takes the default of its component
 * type; see the types in `infographic_components/`.
 */
export type CompositeTable = Record<string, WrittenComposite>

interface WrittenComposite {
  /** The name serves when there is none. */
  id?: string
  /** The proportions: a tile without a height of its own gets it from its width. */
  cols: number
  rows: number
  /** Touches on the composite never scroll the page. */
  captureInputEvents?: true
  /**
   * Later ones are drawn over earlier ones. What stands in `design` holds whatever the tile says; `runtime` gives way to
   * the tile's data.
   */
  components: readonly Component[]
}

/** The composites as the app loads them. */
export const compositeFile = (...tables: readonly CompositeTable[]): CompositeFile =>
  tables.flatMap(Object.entries<WrittenComposite>).map(([name, { id = name, components, ...tileSettings }]) => ({
    id,
    name,
    tileSettings,
    tileDesign: { components },
  }))
