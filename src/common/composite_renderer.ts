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
  return new Composite(definition, logging)
}
