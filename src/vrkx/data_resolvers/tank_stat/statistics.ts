import { getPrice, getPriceCurrency, resolvePriceData } from '../../../common/data_helper.ts'
import { app } from '../../../core/app.ts'
import { getObjectValue } from '../../../core/apptools.ts'
import { type DataRecord, isNumber, isRecord, readRecord } from '../../../core/data.ts'
import { iconResolve } from '../../../core/image_resolver.ts'
import { GetMinMaxCurValues, GetPackageValue, GetStockPackageValue, type TankRecords } from './package_values.ts'

type Form = [pattern: RegExp, read: (tank: TankRecords, name: string, maxValue?: number) => unknown]

const currentValue = (name: string, { packageInfo }: TankRecords) => GetPackageValue(name, packageInfo)

/** Names that say of which package a value is to be, tried in this order. "gunCaliberRatio_cur" reads "guncaliber". */
const forms: readonly Form[] = [
  [/^(\w+)Ratio_stock$/, (tank, name, maxValue) => shareOf(maxValue, GetStockPackageValue(name, tank))],
  [/^(\w+)_stock$/, (tank, name) => GetStockPackageValue(name, tank)],
  [/^(\w+)_min$/, (tank, name) => GetMinMaxCurValues(name, tank).mintank],
  [/^(\w+)Ratio_cur$/, (tank, name, maxValue) => shareOf(maxValue, currentValue(name, tank))],
  [/^(\w+)_cur$/, (tank, name) => currentValue(name, tank)],
  [/^(\w+)_tankmax$/, (tank, name) => GetMinMaxCurValues(name, tank).maxtank],
  [/^package_(\w+(?:\.\w+)?)$/, ({ packageInfo }, name) => getObjectValue(packageInfo, name)],
]

/** All other names: where the value stands, or how it is worked out. */
const statistics: Record<string, string | ((tank: TankRecords) => unknown)> = {
  name: 'tankInfo.name',
  short_name: 'tankInfo.short_name',
  nation: 'tankInfo.nation',
  nation_display_name: ({ tankInfo }) => NationCodeToDisplayName(String(tankInfo['nation'])),
  nation_flag: ({ tankInfo }) => NationCodeToFlag(tankInfo['nation'] as string | undefined),
  // Without one drawings show their silhouette.
  image: ({ tankInfo }) => getObjectValue(tankInfo, 'images.big_icon') || undefined,
  description: 'tankInfo.description',
  level: 'tankInfo.tier',
  type: 'tankInfo.type',
  consumables: notSupported,
  equipment: notSupported,
  price: ({ tankInfo }) => resolvePriceData(tankInfo),
  price_value: ({ tankInfo }) => getPrice(tankInfo),
  price_currency: ({ tankInfo }) => getPriceCurrency(tankInfo),

  hull: ({ armor }) => plates(armor['hull']),
  turret: ({ armor }) => plates(armor['turret']),
  armorpenn_shells: 'packageInfo.shells.0.penetration',
  hull_front: 'armor.hull.front',
  hull_side: 'armor.hull.sides',
  hull_rear: 'armor.hull.rear',
  turret_front: 'armor.turret.front',
  turret_side: 'armor.turret.sides',
  turret_rear: 'armor.turret.rear',
  gun_elevation: ({ packageInfo }) => {
    const { move_down_arc: down, move_up_arc: up } = readRecord(packageInfo['gun'])
    return isNumber(down) && isNumber(up) ? `-${down}°/+${up}°` : undefined
  },
}

/**
 * A statistic of a vehicle; undefined where its records don't tell.
 *
 * @param maxValue what counts as a full bar
 */
export function ResolveStat(name: string, tank: TankRecords, maxValue?: number): unknown {
  for (const [pattern, read] of forms) {
    const match = pattern.exec(name)
    if (match) return read(tank, match[1]!.toLowerCase(), maxValue)
  }
  const statistic = statistics[name]
  if (!statistic) return DecomposeStatRequest(name, tank)
  return typeof statistic === 'string' ? getObjectValue(tank, statistic) : statistic(tank)
}

/** Reads a name like "armor_hull_front" as the way to a value. */
function DecomposeStatRequest(name: string, tank: TankRecords): unknown {
  const value = getObjectValue(tank, name.replaceAll('_', '.')) ?? null
  if (value === null) console.log(`TankStat ${name} not supported.  Maybe try PlayerRatings`)
  return value
}

/** A value that is missing has no share either: its bar stays empty. */
function shareOf(maxValue = 0, value: unknown): number | undefined {
  if (typeof value !== 'number') return undefined
  return value < maxValue ? value / maxValue : 1
}

function plates(armor: unknown): DataRecord | undefined {
  return isRecord(armor) ? { Front: armor['front'], Sides: armor['sides'], Rear: armor['rear'] } : undefined
}

const NationCodeToDisplayName = (nation: string): unknown =>
  getObjectValue(app.controller.applet.nations, `${nation}.name_i18n`) ?? '--'

const NationCodeToFlag = (nation?: string): string | null => iconResolve(nation, true, 1)

/** The lists of a vehicle's inventory have a resolver of their own. */
function notSupported(): null {
  console.log('NOT SUPPORTED IN THIS RESOLVER')
  return null
}
