import { filterObject, getObjectValue } from '../../../core/apptools.ts'
import { asText, type DataRecord, isRecord, readList, readRecord } from '../../../core/data.ts'

/** What the statistics of a vehicle are read from. Whatever the web API doesn't know is missing in these records. */
export interface TankRecords {
  tankInfo: DataRecord
  /**
   * The record around its packages, each of them modules that belong together: `packages` and `packages_tree` by the
   * package's id, and `default_package_id`.
   */
  tankPackages: DataRecord
  packageInfo: DataRecord
  armor: DataRecord
}

/** Values of a package that stand elsewhere than under their names. */
const addresses: Record<string, string> = {
  mobility: 'speed_forward',
  view: 'turret.view_range',
  horsepower: 'engine.power',
  traverse: 'suspension.traverse_speed',
  turret_traverse: 'turret.traverse_speed',
  guncaliber: 'gun.caliber',
  firechance: 'engine.fire_chance',
  damage: 'shells.0.damage',
  armorpenn: 'shells.0.penetration',
  firerate: 'gun.fire_rate',
  accuracy: 'gun.dispersion',
  aimtime: 'gun.aim_time',
  radio: 'signal_range',
  hullfrontarmor: 'armor.hull.front',
  hullsidearmor: 'armor.hull.sides',
  hullreararmor: 'armor.hull.rear',
  turretfrontarmor: 'armor.turret.front',
  turretsidearmor: 'armor.turret.sides',
  turretreararmor: 'armor.turret.rear',
}

/** @param packageId a package of another vehicle, or none, stands for the one that the vehicle comes with */
export function collectRecords(vehicle: unknown, packageSet: unknown, packageId: unknown): TankRecords {
  const tankPackages = readRecord(packageSet)
  const packages = readRecord(tankPackages['packages'])
  const id = String(Object.hasOwn(packages, String(packageId)) ? packageId : tankPackages['default_package_id'])
  const packageInfo = readRecord(packages[id])
  const node = readRecord(tankPackages['packages_tree'])[id]
  // The client hands the same record to whoever asks next, who finds them there too.
  if (isRecord(node)) {
    Object.assign(packageInfo, filterObject(['package_id', 'name', 'type', 'price_xp', 'price_credit'], node))
  }
  return { tankInfo: readRecord(vehicle), tankPackages, packageInfo, armor: packageArmor(packageInfo) }
}

/** A vehicle without a turret has no armour there, which is 0. */
export function packageArmor({ armor }: DataRecord): DataRecord {
  if (!isRecord(armor)) return {}
  armor['turret'] ??= { front: 0, sides: 0, rear: 0 }
  return armor
}

/** @param name in small letters */
export function GetPackageValue(name: string, packageRecord: DataRecord): unknown {
  const read = (address: string) => getObjectValue(packageRecord, address)
  switch (name) {
    case 'firepower':
      return Math.floor(Number(read('shells.0.damage') ?? 0) * Number(read('gun.fire_rate') ?? 0))
    case 'damageall':
      return ofAllShells('damage', packageRecord)
    case 'armorpennall':
      return ofAllShells('penetration', packageRecord)
    default:
      return read(addresses[name] ?? name)
  }
}

/** "240/240/320"; a single shell's value stays a number. */
function ofAllShells(field: string, { shells }: DataRecord): unknown {
  const values = readList(shells).map((shell) => getObjectValue(shell, field))
  return values.length > 1 ? values.map((value) => asText(value) || '--').join('/') : values[0]
}

export function GetStockPackageValue(name: string, { tankPackages }: TankRecords): unknown {
  const { packages, default_package_id } = tankPackages
  return GetPackageValue(name, readRecord(readRecord(packages)[String(default_package_id)]))
}

/** The least and the greatest value that the vehicle can have. */
export function GetMinMaxCurValues(
  name: string,
  { tankPackages }: TankRecords,
): { mintank: unknown; maxtank: unknown } {
  const values = Object.values(readRecord(tankPackages['packages']))
    .map((packageRecord) => GetPackageValue(name, readRecord(packageRecord)) as number | null | undefined)
    .filter((value) => value !== undefined && value !== null)
    .sort((a, b) => a - b)
  return { mintank: values[0], maxtank: values.at(-1) }
}
