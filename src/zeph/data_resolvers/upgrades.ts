import { reportError } from '../../common/data_resolvers/report_error.ts'
import { objectSort } from '../../core/apptools.ts'
import { type DataRecord, isNumber, isRecord, readList, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { localize, textResolve } from '../../core/localization.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'

/** Group and modifier to what isn't told of it: everything, or the one coefficient that says nothing. */
const ignoreTheseModifiers: Record<string, 'all' | number> = {
  engine_max_backward_power_coef: 'all',
  artillery_ammo_critical_damage_chance_coef: 'all',
  artillery_ammo_repair_time_coef: 'all',
  anti_aircraft_efficiency_coef: 0,
}

/** What can be mounted in the upgrade slots of a ship; null where not all of it is known. */
export class Upgrades_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const shipId = this.getValue('ship_id')
    getPapi()
      .encyclopedia.ships.promise({ fields: ['upgrades'], ship_id: shipId })
      .then((ships) => {
        const ship = readRecord(ships)[String(shipId)]
        if (!isRecord(ship)) throw new Error(`The encyclopedia has no ship ${shipId}.`)
        return getUpgradeInfo(ship['upgrades'])
      })
      .then((upgrades) => this.setValue('saveTo', formatUpgrades(upgrades, this.getValue('sortBy'))))
      .catch((error) => reportError(this, error))
      .finally(() => callback())
  }
}

/** The client refuses to ask for none. */
function getUpgradeInfo(upgradeIds: unknown): SyncPromise<unknown> {
  const ids = readList(upgradeIds)
  return ids.length ? getPapi().encyclopedia.upgrades.promise({ upgrade_id: ids }) : SyncPromise.resolve({})
}

function formatUpgrades(answer: unknown, sortBy: unknown): DataRecord[] | null {
  if (!isRecord(answer)) return null
  const upgrades = Object.values(answer)
  if (!upgrades.every(isRecord)) return null
  const described = upgrades.map((upgrade) => ({
    ...upgrade,
    description: createDescription(upgrade),
    icon: upgrade['image'],
  }))
  if (sortBy) objectSort(described, { field: String(sortBy), caseinsensitive: true })
  return described
}

/** The upgrade's own words, and a paragraph for each of its effects. */
function createDescription({ description, profile }: DataRecord): string {
  const effects = Object.entries(readRecord(profile)).flatMap(([type, modifiers]) =>
    Object.entries(readRecord(modifiers)).flatMap(([name, coefficient]) => {
      const key = `${type}_${name}`
      const ignored = ignoreTheseModifiers[key]
      if (!isNumber(coefficient) || ignored === 'all' || ignored === coefficient) return []
      return textResolve(localize(`::${key}`), { value: describeChange(coefficient) })
    }),
  )
  return [`${description}:`, ...effects].join('\n\n')
}

/** Products of fractions have noise in their last digits, which would round 110 up to 111. */
function describeChange(coefficient: number): string {
  const percent = Math.ceil(Number((coefficient * 100).toFixed(6))) - 100
  return `${percent > 0 ? '+' : ''}${percent}% `
}
