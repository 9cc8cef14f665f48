/*
 * Works out statistics and ratings of one player and writes each to the address that the screen
 * has chosen. `neededSources` finds which sources the wanted names draw on, and `makeRequest`
 * collects their answers in one `Answers` object that the later steps read. When all requests have
 * settled, statistics are written first, then ratings, and last the clan tags are added to names.
 * A source that fails costs only its own values.
 */
import { resolveNullValue } from '../../common/data_helper.ts'
import { reportError } from '../../common/data_resolvers/report_error.ts'
import { getObjectValue } from '../../core/apptools.ts'
import { asText, type DataRecord, isRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { executeExpression } from '../../core/expression_helper.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { drawInTime } from '../../core/tilex/index.ts'
import { makeNameWithClanTag } from '../clan_helper.ts'
import { requestMemberships } from '../friend_records.ts'
import { ScaleStat } from '../vrkx_data_resolver_helpers.ts'
import { ResolveRating, ratingField } from './player_stat/ratings.ts'
import { type SourceName, sources } from './player_stat/sources.ts'
import { type Statistic, statLookupMap } from './player_stat/statistics.ts'

type AccountId = string | number

/** Output address to the name of a statistic, or to a field of a rating. */
type Outputs = Record<string, string>

/** Rating to its outputs. */
type RatingOutputs = Record<string, Outputs>

/** What the sources have answered, by account id. One that has failed is missing. */
type Answers = { [source in SourceName]?: DataRecord }

/** Statistics and ratings of one player, each at an address that the screen chooses. */
export class PlayerStatResolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const accountId = this.getValue('account_id') as AccountId | undefined
    const statistics = (this.getValue('playerDataRequired') ?? {}) as Outputs
    const ratings = (this.getValue('playerRatingsRequired') ?? {}) as RatingOutputs
    if (!accountId) {
      // Without a player nothing is asked for; every output gets its default instead.
      for (const outputs of [statistics, ...Object.values(ratings)]) this.writeDefaults(outputs)
      callback()
      return
    }
    const period = String(this.getValue('timetype') ?? 'all')
    const answers: Answers = {}
    // An unknown name throws here, before any request. As the sources form a set, each is asked
    // once, however many statistics need it.
    const requests = Array.from(neededSources(statistics, ratings), (source) =>
      this.makeRequest(accountId, answers, source, period),
    )
    // `makeRequest` handles its own errors, so one failed source doesn't keep the others from
    // being written. `withClanTags` is called while this chain is built, so the clan request
    // needn't wait for the statistics; the function it returns runs after the names are written.
    SyncPromise.all(requests)
      .then(() => {
        this.ResolvePlayerDataRequired(accountId, answers)
        this.ResolvePlayerRatingsRequired(accountId, answers)
      })
      .finally(this.withClanTags(accountId, statistics, callback))
  }

  /**
   * Asks for the tags of the names' clans. A name does without its tag until that comes.
   *
   * @returns is called when the names are there
   */
  private withClanTags(accountId: AccountId, statistics: Outputs, callback: () => void): () => void {
    const addresses = Object.keys(statistics).filter((address) => statistics[address] === 'UserNameWithClan')
    // Without a name to complete, no clan is asked for and the callback itself runs at the end.
    if (!addresses.length) return callback
    const memberships = requestMemberships([accountId])
    return () => {
      // Now: when the tags come, another run may have added them.
      const names = addresses.map((address) => [address, asText(this.getDataValue(address))] as const)
      const addTags = ([claninfo]: DataRecord[]) => {
        // A name that is missing gets no tag, as a tag alone would look like a name.
        for (const [address, name] of names) if (name) this.setValue(address, makeNameWithClanTag(name, claninfo))
      }
      // The callback comes when the tags have settled or the tile has waited long enough. Tags
      // that come later are still written.
      memberships.then(addTags, (error) => reportError(this, error)).finally(drawInTime(this.tile, callback))
    }
  }

  /**
   * Only the keys of `outputs` matter here: the defaults are listed by address.
   */
  private writeDefaults(outputs: Outputs): void {
    const defaults = (this.getValue('defaultValues') ?? {}) as DataRecord
    for (const address of Object.keys(outputs)) {
      this.setValue(address, resolveNullValue(this, address, defaults[address]))
    }
  }

  /**
   * Settles without a value in both cases: the answer goes into `answers`, an error is reported.
   */
  private makeRequest(
    accountId: AccountId,
    answers: Answers,
    source: SourceName,
    period: string,
  ): SyncPromise<unknown> {
    return sources[source](accountId, period).then(
      (answer) => {
        if (isRecord(answer)) answers[source] = answer
      },
      (error) => reportError(this, error),
    )
  }

  /** A statistic that can't be worked out leaves no value: an older one would be another player's. */
  private ResolvePlayerDataRequired(accountId: AccountId, answers: Answers): void {
    // An empty battle type also means all battles, hence `||`; the mode falls back only when it
    // isn't set.
    const battleType = String(this.getValue('contextBattleType') || 'all')
    const mode = String(this.getValue('stattype') ?? 'avg')
    // The sources were chosen from the first map alone. A statistic for comparison has a value
    // only if its source is among them.
    for (const setting of ['playerDataRequired', 'playerDataRequiredForCompare']) {
      for (const [address, name] of Object.entries((this.getValue(setting) ?? {}) as Outputs)) {
        const value = this.ResolveStat(accountId, answers, name, battleType, mode)
        this.setValue(address, ScaleStat(this, address, value))
      }
    }
  }

  /**
   * Names of the first map have been checked by `neededSources`; an unknown one in the map for
   * comparison gives undefined.
   */
  private ResolveStat(accountId: AccountId, answers: Answers, name: string, battleType: string, mode: string): unknown {
    const statistic = statLookupMap[name]
    return statistic && this.getStatValue(answers, accountId, statistic, battleType, mode)
  }

  /** Undefined where the player's record doesn't tell. */
  private getStatValue(
    answers: Answers,
    accountId: AccountId,
    statistic: Statistic,
    battleType: string,
    mode: string,
  ): unknown {
    const { source, value, battles, mean, convert } = statistic
    const answer = answers[source]
    if (!answer) return undefined
    const read = (expression?: string) => this.getFieldValue(expression, battles, battleType, answer[accountId])
    let result = read(value)
    // With 30000 damage in 20 battles, the mode "avg" gives 1500 and "total" leaves 30000.
    const isMean = mean === 'always' || (mean === 'asked' && mode === 'avg')
    // A divisor of the statistic's own goes before the mean, so a ratio is never divided by the
    // battles as well.
    const per = statistic.per ?? (isMean ? 'battles' : undefined)
    // Anything but a number stays as it is; dividing undefined would make it NaN.
    if (per && typeof result === 'number') {
      const divisor = Number(read(per))
      if (!divisor) console.log(`Division by zero from stat ${per}`)
      // A missing divisor is NaN and counts as 1 too: 10 frags without a death give 10.
      result /= divisor || 1
    }
    // Runs even when the result is undefined, so a conversion can supply a value of its own, such
    // as 0 minutes of premium time.
    return convert ? convert(result, statistic, this) : result
  }

  /** @param expression left out: all that it could read */
  private getFieldValue(
    expression: string | undefined,
    battles: Statistic['battles'],
    battleType: string,
    record: unknown,
  ): unknown {
    // For "asked" with the battle type "rumble" this is the record at `statistics.rumble`.
    const data = battles ? getObjectValue(record, `statistics.${battles === 'asked' ? battleType : battles}`) : record
    if (expression === undefined) return data
    // Names in an expression are paths into `data`, such as `private.gold`. A failed expression
    // and a null result both become undefined.
    const { ok, result } = executeExpression(expression, (name) => getObjectValue(data, name))
    return ok ? (result ?? undefined) : undefined
  }

  private ResolvePlayerRatingsRequired(accountId: AccountId, answers: Answers): void {
    const answer = answers['ratings/accounts']
    if (!answer) return
    const ratings = (this.getValue('playerRatingsRequired') ?? {}) as RatingOutputs
    for (const [name, outputs] of Object.entries(ratings)) {
      const rating = ResolveRating(accountId, answer, name)
      // A rating that the player's record lacks writes nothing to its addresses.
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
  // Ratings all come from one source, which is left alone when none is wanted.
  if (Object.keys(ratings).length) needed.add('ratings/accounts')
  return needed
}
