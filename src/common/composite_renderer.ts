/**
 * Composites, the drawings that show a tile's data.
 *
 * `compositelayouts/` holds them as tables: the components of each, with their places, values and colours. The build
 * makes files of them, which the app loads at its start (`composite/library.ts`). So a ring turns green there, by the
 * `styles` of its component. A screen shows a composite by the renderer "SimpleComposite" and its name as `compositeId`.
 *
 * Each drawing on the page is a `Composite` (`composite/composite.ts`). It makes its components, whose types stand in
 * `infographic_components/`, and gives them their values, written ones merged with the tile's data
 * (`composite/component_data.ts`), and their colours from the palette (`composite/components.ts`). They are drawn when
 * they have come near the screen (`composite/renderer.ts`), and answer touches (`composite/input_handler.ts`).
 */

import { Composite } from './composite/composite.ts'
import { definitions } from './composite/library.ts'

export { clearCache } from './composite/canvas_cache.ts'
export { CompositeDataSource } from './composite/component_data.ts'
export type { CompositeDefinition, PaletteFile } from './composite/definitions.ts'
export { initComposite } from './composite/library.ts'
export { compositeScaleFactor } from './infographic_tools.ts'
export { Composite }

/**
 * Makes a composite of the applet's file, which the host gives a container, creates and destroys.
 *
 * @param logging gets the errors of its components
 */
export function getComposite(name: string, logging?: Composite['logging']): Composite {
  const definition = definitions.get(name)
  if (!definition) throw new Error(`There is no composite ${name}.`)
  return new Composite(definition, name, logging)
}
