import { app } from './app.ts'
import { copyObject, mergeObjects } from './apptools.ts'
import type { LatePlugins, LayoutElement, LayoutGroup, LayoutTable, SetType, TileData } from './tilex/layout_types.ts'

/** Merges the screen files of an applet into one table. */
export class LayoutDefGenerator {
  /** Files may share a layout's name. For each device set the first one wins. */
  build(tables: readonly LayoutTable[]): LayoutTable {
    const result: LayoutTable = {}
    for (const [layoutName, group] of tables.flatMap(Object.entries<LayoutGroup>)) {
      result[layoutName] ??= {}
      const merged = result[layoutName]
      for (const set of Object.keys(group) as SetType[]) {
        if (merged[set]) console.warn(`${layoutName} ${set} layout is duplicated.`)
        else merged[set] = group[set]
      }
    }
    return result
  }
}

/** Has the app load these plug-ins before it first opens one of the table's layouts. */
export function withPlugins(plugins: LatePlugins, table: LayoutTable): LayoutTable {
  for (const layout of Object.values(table).flatMap((group) => Object.values(group))) {
    if (layout) layout.plugins = plugins
  }
  return table
}

/**
 * The element to build for an entry of a layout: the entry itself, or a copy of the template that it names, with the
 * entry's own renderer, resolver, touch handler, class and data over it. What else the entry says is dropped. Null when
 * there is no such template.
 */
export function LookupElement(entry: string | LayoutElement): LayoutElement | null {
  const templateName = typeof entry === 'string' ? entry : entry.elementDef
  if (templateName === undefined) return entry as LayoutElement
  const template = copyObject(app.controller.elements[templateName]) as LayoutElement | null
  if (!template) {
    console.log(`WARNING, no element found for ${templateName}`)
    return null
  }
  if (typeof entry === 'string') return template

  const { renderer, dataResolver, touchHandler, styleClass, data } = entry
  for (const [key, value] of Object.entries({ renderer, dataResolver, touchHandler, styleClass })) {
    if (value !== undefined) Object.assign(template, { [key]: value })
  }
  if (data) template.data = mergeData(template.data, data)
  return template
}

/** Components are blended one by one, all other keys replaced. */
function mergeData(templateData: TileData = {}, data: TileData): TileData {
  const merged = { ...templateData, ...data }
  if ('components' in data) merged['components'] = mergeObjects(templateData['components'], data['components'], true)
  return merged
}
