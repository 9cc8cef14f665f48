/*
 * Turns the encyclopedia's skills into a list for display: each one gets a single text joined from
 * its perks and a header number equal to its tier, then the list is sorted and stored.
 */
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { objectSort } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'

/** All that commanders can learn, the cheapest first. */
export class Captain_Skills_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    resolveWith(this, callback, getPapi().encyclopedia.crewskills.promise(), (answer) => {
      const skills = Object.values(readRecord(answer)).filter(isRecord).map(describe)
      objectSort(skills, { field: 'tier' })
      this.setValue('saveTo', skills)
    })
  }
}

function describe(skill: DataRecord): DataRecord {
  const perks = Object.values(skill['perks'] ?? {}).filter(isRecord)
  // Empty descriptions go before the join, or they would leave extra blank lines between the
  // others. A skill without perks ends up with an empty text.
  const texts = perks.map(({ description }) => description).filter(Boolean)
  return { ...skill, description: texts.join('\n\n'), headerNumber: skill['tier'] }
}
