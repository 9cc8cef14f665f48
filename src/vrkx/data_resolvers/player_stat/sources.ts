import type { PAPIError } from '../../../common/papi/method_definition.ts'
import { AppConfig } from '../../../config.ts'
import { app } from '../../../core/app.ts'
import { asText, type DataRecord, isRecord, readRecord } from '../../../core/data.ts'
import { SyncPromise } from '../../../core/syncObject.ts'
import { makeNameWithClanTag } from '../../clan_helper.ts'
import { getPapi } from '../../PAPI.ts'

declare module '../../../core/app.ts' {
  interface Controller {
    /** By account id: the player's friends as the friends list has last shown them. */
    friendsDict?: Record<string, unknown>
  }
}

type Source = (accountId: string | number, period: string) => SyncPromise<unknown>

const token = () => ({ access_token: app.controller.access_token })

/** Where statistics come from. Each source answers with what it knows of players, by their account id. */
export const sources = {
  'account/info': accountsWithClans,
  'account/achievements': (accountId) => getPapi().account.achievements.promise(accountId, token()),
  'tanks/stats': (accountId) => getPapi().tanks.stats.promise(accountId, token()),
  'tanks/achievements': (accountId) => getPapi().tanks.achievements.promise(accountId, token()),
  'ratings/accounts': (accountId, period) => getPapi().ratings.accounts.promise(accountId, period, token()),
  liveinfo: () => SyncPromise.resolve(app.controller.friendsDict),
} satisfies Record<string, Source>

export type SourceName = keyof typeof sources

/** The accounts' own records with two members more: the clan, and the name with the clan's tag. */
function accountsWithClans(accountId: string | number): SyncPromise<unknown> {
  const { account, clans } = getPapi()
  const clanOptions = { extra: 'clan', language: app.controller.language }
  return SyncPromise.all([
    account.info.promise(accountId, token()),
    clans.accountinfo.promise(accountId, clanOptions).catch(withoutClans),
  ]).then(([accounts, clanOf]) => {
    for (const [id, record] of Object.entries((accounts ?? {}) as DataRecord)) {
      if (!isRecord(record)) continue
      const claninfo = readRecord(clanOf)[id]
      Object.assign(record, {
        claninfo,
        nicknamewithclan: makeNameWithClanTag(asText(record['nickname']), claninfo),
      })
    }
    return accounts
  })
}

/** A development server may lack the clans' methods. */
function withoutClans(error: unknown): undefined {
  if (!AppConfig.debugLayout || (error as PAPIError).code !== 'METHOD_NOT_FOUND') throw error
}
