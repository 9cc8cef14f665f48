import { addressInSaveTo } from '../../common/data_resolvers/output.ts'
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { onlyRecords, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'

/** A medal as the web API describes it. */
export interface Achievement {
  achievement_id: string
  name: string
  description: string
  image?: string | null
}

/** The medals that there are for battles, by their ids. */
export class All_Achievements_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    resolveWith(this, callback, getPapi().encyclopedia.achievements.promise(), (answer) =>
      this.setValue(addressInSaveTo(this, 'achievements'), onlyRecords(readRecord(answer)['battle'])),
    )
  }
}
