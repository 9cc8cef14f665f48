import type { ShipModule } from '../data_resolvers/module_list.ts'

/** All modules of a type in the order of research, and which of them is mounted. */
export interface ModuleWheel {
  readonly type: string
  readonly modules: readonly ShipModule[]
  readonly index: number
}

/**
 * Where other wheels have to turn to for a choice: on to what it needs, or back to their beginning when what they show
 * needs more than is mounted now.
 */
export function findTurns<Wheel extends ModuleWheel>(chosen: ShipModule, wheels: readonly Wheel[]): Map<Wheel, number> {
  const modules = new Map(wheels.flatMap((wheel) => wheel.modules.map((module) => [Number(module.module_id), module])))
  const turns = new Map<Wheel, number>()
  const indexOf = (wheel: Wheel) =>
    wheel.type === chosen.type ? wheel.modules.indexOf(chosen) : (turns.get(wheel) ?? wheel.index)

  const needed = findNeeds(chosen, modules)
  const others = wheels.filter(({ type }) => type !== chosen.type)
  for (const wheel of others) {
    const index = Math.max(...needed.map((module) => wheel.modules.indexOf(module)))
    if (index > wheel.index) turns.set(wheel, index)
  }

  const lowered = wheels.filter(({ type }) => type === chosen.type)
  for (const lower of lowered) {
    for (const wheel of others) {
      const mounted = wheel.modules[wheel.index]
      if (!mounted || turns.has(wheel)) continue
      const needsMore = findNeeds(mounted, modules).some((module) => lower.modules.indexOf(module) > indexOf(lower))
      if (!needsMore) continue
      turns.set(wheel, 0)
      lowered.push(wheel)
    }
  }
  return turns
}

/** What has to be researched before a module, directly or on the way. By mistake modules may lead to each other. */
function findNeeds(module: ShipModule, modules: ReadonlyMap<number, ShipModule>): ShipModule[] {
  const found = new Set([module])
  for (const { dependsOn } of found) {
    for (const { module_id } of dependsOn) {
      const needed = modules.get(Number(module_id))
      if (needed) found.add(needed)
    }
  }
  found.delete(module)
  return [...found]
}
