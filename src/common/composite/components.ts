import { calcRect, type Rect } from '../../core/apptools.ts'
import { type DataRecord, hasMembers, readRecord } from '../../core/data.ts'
import { SyncObject } from '../../core/syncObject.ts'
import type { ComponentData, ComponentDescriptor, InfographicComponentBase } from '../infographic_components/base.ts'
import type { ComponentControllerBase } from '../infographic_components/controllers.ts'
import { getComponentControllers, getComponentDescriptors } from '../infographic_components.ts'
import { createStyleInstance, type StyleInstance } from '../infographic_tools.ts'
import { configureComponentData } from './component_data.ts'
import type { Composite } from './composite.ts'
import type { ComponentDefinition, CompositeDefinition, StyleSlots } from './definitions.ts'
import { palette } from './library.ts'

/** A component with its place in the composite and all that belongs to it. */
export interface ConfiguredComponent {
  definition: ComponentDefinition
  descriptor: ComponentDescriptor
  /** The merged values that the component got last. */
  data: ComponentData
  styles: StyleSlots
  /** Drawing pixels. */
  rect: Rect
  component: InfographicComponentBase
  controller: ComponentControllerBase | undefined
}

/** The values that a tile's data has now: views of it look each one up, and every component goes through all of them. */
const readAll = (ownerData: DataRecord): DataRecord => ({ ...ownerData })

/** Makes the components of a drawing surface of that size. */
export function createComponents(
  width: number,
  height: number,
  definitions: readonly ComponentDefinition[],
  ownerData: DataRecord,
  written?: DataRecord,
): ConfiguredComponent[] {
  const tileData = readAll(ownerData)
  return definitions.flatMap((definition) => {
    const { design } = definition
    const ComponentClass = getComponentDescriptors()[design.type]
    if (!ComponentClass) {
      console.log(`No such component ${design.type}`)
      return []
    }
    const { descriptor } = ComponentClass
    const { data, styles } = configureComponentData(descriptor, definition, tileData, written)
    const rect = calcRect({ width, height }, design)
    const ControllerClass = getComponentControllers()[data.controller || descriptor.controller || '']
    const component = new ComponentClass()
    const controller = ControllerClass && new ControllerClass()
    component.controller = controller
    return [{ definition, descriptor, data, styles, rect, component, controller }]
  })
}

/** Whether a component of the composite answers touches, or anything else than new data. */
export function hasControllers({ tileDesign }: CompositeDefinition, ownerData: DataRecord): boolean {
  const descriptors = getComponentDescriptors()
  const own = readRecord(ownerData['components'])
  return tileDesign.components.some(({ design, runtime }) => {
    const values = [descriptors[design.type]?.descriptor, design, runtime, ownerData, readRecord(own[design.id])]
    return values.some((record) => !!record?.['controller' as never])
  })
}

function configureStyles(slots: StyleSlots, rect: Rect): Record<string, StyleInstance> {
  const styles: Record<string, StyleInstance> = {}
  for (const [slot, reference] of Object.entries(slots)) {
    const style = palette.getStyle(reference.id)
    const instance = style && createStyleInstance(style, rect)
    if (instance) styles[slot] = instance
    if (!style && reference.id) console.log(`Unknown Style ${reference.id}`)
  }
  return styles
}

/** Brings new components to life and calls back when all can draw, or after 20 s. */
export function configureComposite(composite: Composite, ownerData: DataRecord, onLoaded: () => void): void {
  const sync = new SyncObject(true, onLoaded)
  for (const configured of composite.components) {
    const { component, controller, styles, rect } = configured
    const { x, y, width, height } = rect
    component.create(composite, composite.ctx, x, y, width, height, composite.width, composite.height)
    component.styles = configureStyles(styles, rect)
    // Those that miss the 20 s are drawn when they come.
    initialize(configured, ownerData, sync, () => composite.loaded && composite.requestDraw())
    controller?._create(component)
  }
  for (const { controller } of composite.components) controller?.configure()
  sync.wait()
}

/** The same components get new data. Their drawing styles stay: only a new composite takes up others. */
export function updateCompositeData(
  components: readonly ConfiguredComponent[],
  ownerData: DataRecord,
  written: DataRecord | undefined,
  callback: (hasChanged: boolean) => void,
): void {
  let hasChanged = false
  const tileData = readAll(ownerData)
  const sync = new SyncObject(true, () => callback(hasChanged))
  for (const configured of components) {
    const { component, definition, descriptor } = configured
    Object.assign(configured, configureComponentData(descriptor, definition, tileData, written))
    hasChanged ||= differ(component.componentData, configured.data)
    // A picture that was missing before may be there this time.
    if (!initialize(configured, ownerData, sync)) hasChanged = true
  }
  for (const { controller } of components) controller?.configure()
  sync.wait()
}

/**
 * Only components that have something to load have to be waited for.
 *
 * @param onLoaded called for those
 * @returns whether the component is ready already
 */
function initialize(
  { component, data }: ConfiguredComponent,
  ownerData: DataRecord,
  sync: SyncObject,
  onLoaded?: () => void,
): boolean {
  let isReady = false
  let onReady: (() => void) | undefined
  const ready = () => {
    isReady = true
    onReady?.()
  }
  try {
    component._initialize(data, ownerData, ready)
  } catch (error) {
    console.log((error as Error).stack)
    isReady = true
  }
  if (!isReady) onReady = sync.addCallback(onLoaded, component.id)
  return isReady
}

/** Lists and records are passed over: the owner's data is compared as a whole. */
function differ(before: DataRecord, after: DataRecord): boolean {
  const isOther = (key: string) => before[key] !== after[key] && !(hasMembers(before[key]) && hasMembers(after[key]))
  return [...Object.keys(before), ...Object.keys(after)].some(isOther)
}
