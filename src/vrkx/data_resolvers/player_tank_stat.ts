import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { app } from '../../core/app.ts'
import { getObjectValue } from '../../core/apptools.ts'
import { type DataRecord, hasMembers } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'
import { statisticsOf, type VehicleStatistics } from './vehicle_records.ts'

type Counts = Record<string, number | undefined>

const share = (part?: number, whole?: number) => (whole && part !== undefined ? part / whole : undefined)

const deaths = ({ battles, survived_battles }: Counts) =>
  battles === undefined || survived_battles === undefined ? undefined : battles - survived_battles

const victories = ({ wins, battles }: Counts) => share(wins, battles)
const losses = (counts: Counts) => share(counts['losses'], counts['battles'])

/** What can be worked out of the results of battles, by lower-case name. */
const derivedValues: Record<string, (counts: Counts) => number | undefined> = {
  deaths,
  killdeathratio: (counts) => share(counts['frags'], deaths(counts)),
  survivalpct: ({ survived_battles, battles }) => share(survived_battles, battles),
  victorypct: victories,
  victoryratio: victories,
  losspct: losses,
  lossratio: losses,
  hitpct: ({ hits, shots }) => share(hits, shots),
}

/** What a player has achieved with one vehicle, each value at an address that the screen chooses. */
export class PlayerTankStat_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const accountId = this.getValue('account_id')
    const tankId = Number(this.getContextValue(String(this.getValue('contextTank'))))
    const options = { access_token: app.controller.access_token }
    resolveWith(this, callback, getPapi().tanks.stats.promise(accountId, options), (answer) =>
      this.write(statisticsOf(accountId, answer).find(({ tank_id }) => Number(tank_id) === tankId)),
    )
  }

  /** @param record undefined for a vehicle that the player has never driven */
  private write(record: VehicleStatistics | undefined): void {
    const outputs = (this.getValue('playerTankDataRequired') ?? {}) as Record<string, string>
    const statTypeContext = this.getValue('statTypeContext')
    const statType = statTypeContext ? this.getContextValue(String(statTypeContext)) : this.getValue('statType')
    for (const [address, path] of Object.entries(outputs)) {
      this.setValue(address, record ? this.read(record, path.split('.'), statType === 'avg') : '')
    }
  }

  /** Values of a block of battles are means over these when the screen asks for it; what is worked out stays as it is. */
  private read(record: VehicleStatistics, path: readonly string[], isMean: boolean): unknown {
    let value: unknown = record
    let isWorkedOut = false
    for (const name of path) {
      if (hasMembers(value) && Object.hasOwn(value, name)) {
        value = value[name]
      } else {
        value = this.lookupStat(value, name)
        isWorkedOut = true
      }
    }
    if (!isMean || isWorkedOut || path.length < 2 || typeof value !== 'number') return value
    const battles = Number(getObjectValue(record, `${path[0]}.battles`))
    return battles ? value / battles : ''
  }

  /** Undefined when the record lacks a member that the value needs. */
  private lookupStat(record: unknown, name: string): unknown {
    const counts = (record ?? {}) as Counts
    const key = name.toLowerCase()
    if (key === 'masteryname') return this.badge(counts['mark_of_mastery'])?.['name']
    if (key === 'masteryimage') return this.badge(counts['mark_of_mastery'])?.['image'] ?? ''
    return derivedValues[key]?.(counts)
  }

  private badge(mark: unknown): DataRecord | undefined {
    const badge = getObjectValue(this.getValue('achievements'), `markOfMastery.options.${mark}`)
    return hasMembers(badge) ? badge : undefined
  }
}
