import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { type DataRecord, isRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'
import { type Counts, countRibbons } from './ribbons.ts'

/** How often a player has got each award, ribbons among them. */
export class PlayerAchievement_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const accountId = this.getValue('account_id') as string | number
    resolveWith(this, callback, getPapi().account.achievements.promise(accountId), (answer) => {
      const record = isRecord(answer) ? (answer[accountId] ?? answer) : undefined
      const saveTo = String(this.getValue('saveTo') ?? 'playerAchievements')
      this.setValue(saveTo, isRecord(record) ? withRibbons(record) : undefined)
    })
  }
}

/** The client keeps the record it has answered, so this is a new one. */
function withRibbons({ ribbons, achievements, ...record }: DataRecord): DataRecord {
  return { ...record, achievements: { ...(achievements as Counts), ...countRibbons(ribbons) } }
}
