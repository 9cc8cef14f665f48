import { reportError } from '../../common/data_resolvers/report_error.ts'
import { mergeObjects, objectSort, objectToArray } from '../../core/apptools.ts'
import { type DataRecord, isRecord, onlyRecords, readRecord, readText } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'

/** How a module names another one. */
interface ModuleLink {
  module_id: number
  type: string
  localizedModuleType: string
}

/** What can be mounted in one place of a ship, with its place in the order of research. */
export interface ShipModule extends ModuleLink {
  name: string
  image?: string
  /** Comes with the ship. */
  is_default?: boolean
  /** The ids of the modules that it leads to. */
  next_modules?: readonly number[] | null
  shipId: number | string
  /** 0 for the modules that need no research. */
  dependencyLevel: number
  dependsOn: ModuleLink[]
  dependents: ModuleLink[]
  /** Its wheel has turned to it by itself, and still shows it. */
  movedFlag: boolean
}

/** All modules of a type, in the order of research. */
export interface ModuleGroup {
  modules: ShipModule[]
  moduleType: string
  localizedModuleType: string
}

/** What a ship can be fitted with, by the types of modules. */
export class Module_List_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const shipId = this.getValue('ship_id') as number | string | null | undefined
    if (!shipId) {
      callback()
      return
    }
    const isList = this.getValue('formatAs') === 'listoflists'
    const { encyclopedia } = getPapi()
    encyclopedia.info
      .promise()
      .then((info) => {
        const typeNames = readRecord(readRecord(info)['ship_modules'])
        return encyclopedia.ships.promise({ ship_id: shipId }).then((ships) => {
          const tree = readRecord(readRecord(ships)[String(shipId)])['modules_tree']
          if (!isRecord(tree)) throw new Error(`The encyclopedia has no modules for the ship ${shipId}.`)
          const modules = onlyRecords(tree)
          return SyncPromise.all(this.getModuleIds(modules)).then((answers) =>
            this.setValue('saveTo', this.formatModules(modules, answers, shipId, isList, typeNames)),
          )
        })
      })
      .catch((error) => reportError(this, error))
      .finally(() => callback())
  }

  getModuleIds(tree: DataRecord): SyncPromise<unknown>[] {
    return Object.keys(tree).map((id) => getPapi().encyclopedia.modules.promise(Number(id)))
  }

  /** @param isList groups in their order; else a map from type to the modules by their ids */
  formatModules(
    tree: DataRecord,
    answers: readonly unknown[],
    shipId: number | string,
    isList: boolean,
    typeNames: DataRecord,
  ): ModuleGroup[] | Record<string, Record<string, ShipModule>> {
    const groups = new Map<string, ModuleGroup>()
    for (const [id, module] of answers.flatMap((answer) => Object.entries(readRecord(answer)))) {
      if (!isRecord(module) || !Object.hasOwn(tree, id)) continue
      const moduleType = readText(module['type'])
      const localizedModuleType = readText(typeNames[moduleType]) || moduleType
      const place = { dependencyLevel: 0, dependsOn: [], dependents: [], movedFlag: false }
      const known = mergeObjects(module, tree[id], true)
      const group = groups.get(moduleType) ?? { modules: [], moduleType, localizedModuleType }
      group.modules.push({ ...known, ...place, shipId, localizedModuleType } as unknown as ShipModule)
      groups.set(moduleType, group)
    }
    const sorted = sortModules([...groups.values()])
    if (isList) return sorted
    return Object.fromEntries(
      sorted.map(({ moduleType, modules }) => [
        moduleType,
        Object.fromEntries(modules.map((module) => [module.module_id, module])),
      ]),
    )
  }
}

const linkTo = ({ module_id, type, localizedModuleType }: ShipModule): ModuleLink => ({
  module_id,
  type,
  localizedModuleType,
})

/**
 * Puts groups and modules in order, and links each module to those before and after it. The ids rise with the research,
 * so that one pass is enough, also where modules lead to each other in a circle.
 */
function sortModules(groups: ModuleGroup[]): ModuleGroup[] {
  const modules = groups.flatMap((group) => group.modules).sort((a, b) => a.module_id - b.module_id)
  const byId = new Map(modules.map((module) => [Number(module.module_id), module]))
  for (const module of modules) {
    for (const id of objectToArray(module.next_modules)) {
      const next = byId.get(Number(id))
      if (!next) continue
      if (!next.is_default) next.dependencyLevel = module.dependencyLevel + 1
      next.dependsOn.push(linkTo(module))
      module.dependents.push(linkTo(next))
    }
  }
  for (const group of groups) objectSort(group.modules, [{ field: 'dependencyLevel' }, { field: 'name' }])
  objectSort(groups, { field: 'localizedModuleType' })
  return groups
}
