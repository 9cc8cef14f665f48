/*
 * Fetches the packages of the vehicle that `contextTank` points to and flattens their tree into
 * one list in the tile's data. Then it copies fields of the selected package to the outputs that
 * `selectedPackageData` names. Without a vehicle id, or without a record for it in the answer, the
 * lists are removed instead.
 */
import { isAwaited, orNothing, resolveWith } from '../../common/data_resolvers/report_error.ts'
import { copyObject } from '../../core/apptools.ts'
import { type DataRecord, isRecord, looselyEqual, readList, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'

/** A package as a screen lists it: a copy of the web API's record, with what the tree of packages says of it. */
interface TankPackage extends DataRecord {
  id: unknown
}

/** The packages of a vehicle, from the one that it comes with on. */
export class TankModuleListResolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const readTankId = () => this.getValue(String(this.getValue('contextTank'))) as string | number | undefined
    const tankId = readTankId()
    if (!tankId) {
      console.log('ERROR, app.controller.context missing tank_id')
      this.forgetPackages()
      callback()
      return
    }
    resolveWith(this, callback, orNothing(this, getPapi().encyclopedia.vehiclepackages.promise(tankId)), (answer) => {
      // The id is read again because the user may have chosen another vehicle meanwhile; this
      // answer would overwrite that one's list.
      if (!isAwaited(this) || readTankId() !== tankId) return
      const packageSet = readRecord(answer)[tankId]
      if (isRecord(packageSet)) this.listPackages(packageSet)
      else this.forgetPackages()
    })
  }

  /** Those of another vehicle may be there still. */
  private forgetPackages(): void {
    const { data } = this.tile
    delete data['packageList']
    delete data['packages']
  }

  private listPackages(packageSet: DataRecord): void {
    const { data } = this.tile
    const { default_package_id } = packageSet
    const list: TankPackage[] = []
    // The default package goes in first, since `list[0]` below stands in when the selected id
    // matches nothing, such as one left from another vehicle.
    this.AddPackageToList(default_package_id, packageSet, list)
    this.AddPackageChildrenToList(default_package_id, packageSet, list)
    data['packageList'] = data['packages'] = list

    const contextKey = this.getValue('selectedPackageContext')
    const selectedId = contextKey && this.getValue(String(contextKey))
    const selected = list.find(({ id }) => looselyEqual(id, selectedId)) ?? list[0]
    const fields = readRecord(this.getValue('selectedPackageData'))
    if (selected) for (const output of Object.keys(fields)) this.GetPackageDataField(output, fields, selected)
  }

  /** Packages that the answer doesn't describe are left out. */
  AddPackageToList(id: unknown, { packages, packages_tree }: DataRecord, list: TankPackage[]): void {
    const record = readRecord(packages)[String(id)]
    if (!isRecord(record)) return
    const { name, type, price_xp, price_credit } = readRecord(readRecord(packages_tree)[String(id)])
    // The members after the copy win, so name, type and prices come from the tree, and are
    // undefined where it lacks them.
    list.push({ ...copyObject(record), id, package_id: id, name, type, price_xp, price_credit })
  }

  /** @param ancestors ends a tree that leads back into itself */
  AddPackageChildrenToList(
    id: unknown,
    packageSet: DataRecord,
    list: TankPackage[],
    ancestors: readonly unknown[] = [],
  ): void {
    const { next_packages } = readRecord(readRecord(packageSet['packages_tree'])[String(id)])
    const path = [...ancestors, id]
    const next = readList(next_packages as unknown[] | undefined).filter((child) => !path.includes(child))
    // Two loops put siblings before their descendants: if 11 leads to 12 and 13, and 12 to 14, the
    // order is 11, 12, 13, 14.
    for (const child of next) this.AddPackageToList(child, packageSet, list)
    for (const child of next) this.AddPackageChildrenToList(child, packageSet, list, path)
  }

  GetPackageDataField(output: string, fields: DataRecord, selected: TankPackage): void {
    this.tile.data[output] = selected[String(fields[output])]
  }
}
