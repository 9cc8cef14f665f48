import { writeValues } from '../../common/data_resolvers/output.ts'
import { app } from '../../core/app.ts'
import { type DataRecord, isRecord, readList, readRecord } from '../../core/data.ts'
import type { DataResolver } from '../../core/elementBase.ts'
import { type ExpressionMap, processExpressions, readThrough } from '../../core/expression_helper.ts'
import type { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'

/** The accounts by their ids, with their random battles and those of another type that is asked for. */
export const fetchAccounts = (accountId: unknown, battleType?: unknown): SyncPromise<DataRecord> =>
  getPapi()
    .account.info.promise(accountId, {
      access_token: app.controller.access_token,
      extra: battleType && battleType !== 'pvp' ? `statistics.${battleType}` : undefined,
    })
    .then(readRecord)

/** What a map of expressions gives for a record, as nested values. */
export const evaluate = (resolver: DataResolver, expressions: unknown, record: unknown): DataRecord =>
  processExpressions(expressions as ExpressionMap | undefined, readThrough(record, resolver))

/**
 * Evaluates the resolver's `fields` over the records of accounts, of which some may be missing. The results of a single
 * account go each to its own address, those of a list of accounts into one list.
 */
export function writeFields(resolver: DataResolver, accountId: unknown, records: readonly unknown[]): void {
  const fields = resolver.getValue('fields')
  const results = records.filter(isRecord).map((record) => evaluate(resolver, fields, record))
  if (!results.length) return
  if (Array.isArray(accountId)) resolver.setValue('saveTo', results)
  else writeValues(resolver, results[0])
}

/** The answer's records in the order of the ids. */
export const recordsOf = (accountId: unknown, answer: DataRecord): unknown[] =>
  readList(accountId).map((id) => answer[String(id)])
