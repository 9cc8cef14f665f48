import { resolveNullValue } from '../../common/data_helper.ts'
import { reportError } from '../../common/data_resolvers/report_error.ts'
import { type DataRecord, isRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { ScaleStat } from '../vrkx_data_resolver_helpers.ts'
import { ResolveRating, ratingField } from './player_stat/ratings.ts'
import { type SourceName, sources } from './player_stat/sources.ts'
import { statLookupMap, workOut } from './player_stat/statistics.ts'

/** Output address to the name of a statistic, or to a field of a rating. */
type Outputs = Record<string, string>

/** Rating to its outputs. */
type RatingOutputs = Record<string, Outputs>

/** What the sources have answered, by account id. One that has failed is missing. */
type Answers = { [source in SourceName]?: DataRecord }

/** Statistics and ratings of one player, each at an address that the screen chooses. */
export class PlayerStatResolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const accountId = this.getValue('account_id') as string | number | undefined
    const statistics = (this.getValue('playerDataRequired') ?? {}) as Outputs
    const ratings = (this.getValue('playerRatingsRequired') ?? {}) as RatingOutputs
    if (!accountId) {
      for (const outputs of [statistics, ...Object.values(ratings)]) this.writeDefaults(outputs)
      callback()
      return
    }
    this.fetch(accountId, neededSources(statistics, ratings))
      .then((answers) => {
        this.writeStatistics(accountId, answers, statistics)
        this.writeStatistics(accountId, answers, (this.getValue('playerDataRequiredForCompare') ?? {}) as Outputs)
        this.writeRatings(accountId, answers['ratings/accounts'], ratings)
      })
      .finally(() => callback())
  }

  private writeDefaults(outputs: Outputs): void {
    const defaults = (this.getValue('defaultValues') ?? {}) as DataRecord
    for (const address of Object.keys(outputs)) {
      this.setValue(address, resolveNullValue(this, address, defaults[address]))
    }
  }

  private fetch(accountId: string | number, needed: Iterable<SourceName>): SyncPromise<Answers> {
    const period = String(this.getValue('timetype') ?? 'all')
    const answers: Answers = {}
    const requests = Array.from(needed, (source) =>
      sources[source](accountId, period).then(
        (answer) => {
          if (isRecord(answer)) answers[source] = answer
        },
        (error) => reportError(this, error),
      ),
    )
    return SyncPromise.all(requests).then(() => answers)
  }

  /** A statistic that can't be worked out leaves no value: an older one would be another player's. */
  private writeStatistics(accountId: string | number, answers: Answers, outputs: Outputs): void {
    for (const [address, name] of Object.entries(outputs)) {
      const statistic = statLookupMap[name]
      const answer = statistic && answers[statistic.source]
      this.setValue(address, answer && ScaleStat(this, address, workOut(statistic, answer[accountId], this)))
    }
  }

  private writeRatings(accountId: string | number, answer: DataRecord | undefined, ratings: RatingOutputs): void {
    if (!answer) return
    for (const [name, outputs] of Object.entries(ratings)) {
      const rating = ResolveRating(accountId, answer, name)
      if (!rating) continue
      for (const [address, field] of Object.entries(outputs)) {
        this.setValue(address, resolveNullValue(this, name, ratingField(rating, field)))
      }
    }
  }
}

function neededSources(statistics: Outputs, ratings: RatingOutputs): Set<SourceName> {
  const needed = new Set<SourceName>()
  for (const name of Object.values(statistics)) {
    const statistic = statLookupMap[name]
    if (!statistic) throw new Error(`Bad Player Stat Value: ${name}`)
    needed.add(statistic.source)
  }
  if (Object.keys(ratings).length) needed.add('ratings/accounts')
  return needed
}
