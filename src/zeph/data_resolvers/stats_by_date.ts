import { writeValues } from '../../common/data_resolvers/output.ts'
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { app } from '../../core/app.ts'
import { copyObject, getObjectValue, setObjectValue } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'
import { evaluate } from './account_records.ts'

const DAY_MS = 86_400_000

/** The most days that one request asks for. */
const REQUEST_DAYS = 10

/** Day code to the totals as they stood on that day. */
type Totals = Record<string, DataRecord>

/** An account's totals day by day, or how they have changed over a number of days. */
export class Stats_By_Date_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const gameType = String(this.getValue('gameType') ?? 'pvp')
    const days = listDays(Number(this.getValue('startDate') || 1), Number(this.getValue('dayRange') || 1))
    resolveWith(this, callback, this.fetch(gameType, days), (totals) => {
      const series = totals && fillGaps(days.toReversed(), totals)
      if (series) this.write(gameType, series)
      else warnOfNoData()
    })
  }

  /** Undefined when the web API has nothing for this type of battles. */
  private fetch(gameType: string, days: readonly string[]): SyncPromise<Totals | undefined> {
    const accountId = this.getValue('account_id')
    const { account } = getPapi()
    const { access_token } = app.controller
    const requests: SyncPromise<unknown>[] = []
    for (let start = 0; start < days.length; start += REQUEST_DAYS) {
      const dates = days.slice(start, start + REQUEST_DAYS)
      const extra = gameType === 'pve' ? 'pve' : undefined
      requests.push(account.statsbydate.promise(accountId, { access_token, extra, dates }))
    }
    return SyncPromise.all(requests).then((answers) => {
      const parts = answers.map((answer) => getObjectValue(answer, `${accountId}.${gameType}`))
      return parts[0] ? (Object.assign({}, ...parts) as Totals) : undefined
    })
  }

  /** @param series from the oldest day to the newest */
  private write(gameType: string, series: DataRecord[]): void {
    const format = this.getValue('format')
    const fields = this.getValue('fields')
    const graphData = this.getValue('graphData')
    const change = format === 'Diff' ? difference(series[0]!, series.at(-1)!) : undefined
    if (change && fields) {
      if (change['account_id']) writeValues(this, evaluate(this, fields, { [gameType]: change }))
      else warnOfNoData()
      return
    }
    if (format === 'DaysWithData' && graphData) {
      for (const day of series) {
        for (const [name, value] of Object.entries(evaluate(this, graphData, day))) setObjectValue(day, name, value)
      }
    }
    this.setValue('saveTo', change ? Object.values(change) : series)
  }
}

const warnOfNoData = () => console.warn('No data returned for that date range.')

/** Day codes like "20260504", by UTC, from the newest day to the oldest. */
function listDays(daysAgo: number, count: number): string[] {
  const newest = Date.now() - daysAgo * DAY_MS
  return Array.from({ length: count }, (_, index) =>
    new Date(newest - index * DAY_MS).toISOString().slice(0, 10).replaceAll('-', ''),
  )
}

/**
 * A record for each day. One without data has the totals of the day before it; those before the first data have these.
 *
 * @param days from the oldest to the newest
 */
function fillGaps(days: readonly string[], totals: Totals): DataRecord[] | undefined {
  let latest = days.map((date) => totals[date]).find(isRecord)
  if (!latest) return undefined
  return days.map((date) => {
    latest = totals[date] ?? latest
    return copyObject(latest!, { date })
  })
}

/** The newest record with the growth since the oldest one in the place of each number. */
function difference(oldest: DataRecord, newest: DataRecord): DataRecord {
  const entries = Object.entries(newest).map(([name, value]) => {
    const grows = typeof value === 'number' && name !== 'account_id'
    return [name, grows ? value - (Number(oldest[name]) || 0) : value]
  })
  return readRecord(Object.fromEntries(entries))
}
