import type {
  ComponentDefinition,
  CompositeDefinition,
  StyleSlotRef,
  StyleSlots,
} from '../common/composite/definitions.ts'
import type { ComponentColors, ComponentValues } from '../common/infographic_components.ts'

/**
 * A family of composites by the names that layouts use. Written as `{ ... } satisfies CompositeTable`, a table keeps its
 * own type: only then does `compositeFile` find a misspelt key that comes out of a shared part.
 */
export type CompositeTable = Readonly<Record<string, WrittenComposite>>

interface WrittenComposite {
  /** The name serves when there is none. */
  id?: string
  /** The proportions: a tile without a height of its own gets it from its width. */
  cols: number
  rows: number
  /** Touches on the composite never scroll the page. */
  captureInputEvents?: true
  /** By the ids under which tiles address them. Later ones are drawn over earlier ones. */
  components: Readonly<Record<string, WrittenComponent>>
}

type WrittenComponent = WrittenComponents[keyof WrittenComponents]

/**
 * A component by its type, its place and its values; see the types in `infographic_components/`. Values hold whatever
 * the tile says, but for those in `runtime`, which give way to the tile's data. Every value that is missing takes the
 * default of the type.
 */
type WrittenComponents = {
  [Type in keyof ComponentValues]: Values<Type> & {
    type: Type
    /** In shares of the composite's size. What would reach past the right or lower edge is moved back to it. */
    at: readonly [x: number, y: number, width: number, height: number]
    runtime?: Values<Type>
    styles?: { readonly [Color in ComponentColors[Type]]?: StyleSlotRef }
  }
}

/** A component's data may hold keys of any kind, but in a composite one that its type doesn't name is a slip. */
export type Values<Type extends keyof ComponentValues> = {
  [Key in keyof ComponentValues[Type] as string extends Key
    ? never
    : Key extends 'id'
      ? never
      : Key]: ComponentValues[Type][Key]
}

/** The compiler itself finds misspelt keys only where they are written, not those that are spread into a component. */
type NoStrayKeys<Table> = {
  [Name in keyof Table]: Table[Name] extends { components: infer Components }
    ? Only<keyof WrittenComposite, Table[Name]> & { components: { [Id in keyof Components]: Known<Components[Id]> } }
    : unknown
}

type Known<Component> = Component extends { type: infer Type extends keyof WrittenComponents }
  ? Only<keyof WrittenComponents[Type], Component> & {
      [Part in keyof Component & ('runtime' | 'styles')]?: Only<
        keyof NonNullable<WrittenComponents[Type][Part]>,
        Component[Part]
      >
    }
  : unknown

type Only<Keys, Given> = { [Key in Exclude<keyof Given, Keys>]: never }

/** The composites as the app loads them. */
export const compositeFile = <const Tables extends readonly CompositeTable[]>(
  ...tables: Tables & { [Index in keyof Tables]: NoStrayKeys<Tables[Index]> }
): CompositeDefinition[] =>
  tables.flatMap(Object.entries<WrittenComposite>).map(([name, { id = name, components, ...tileSettings }]) => ({
    id,
    name,
    tileSettings,
    tileDesign: { components: Object.entries(components).map(loadedComponent) },
  }))

function loadedComponent([id, component]: [string, WrittenComponent]): ComponentDefinition {
  const { type, at, runtime, styles, ...values } = component
  const [x, y, width, height] = at
  return { design: { id, type, x, y, width, height, ...values }, runtime, styles: styles as StyleSlots }
}
