import { resultInTime } from '../../../common/data_resolvers/in_time.ts'
import { app } from '../../../core/app.ts'
import { asText, isRecord, readRecord } from '../../../core/data.ts'
import { SyncPromise } from '../../../core/syncObject.ts'
import { makeNameWithClanTag } from '../../clan_helper.ts'
import { requestMemberships } from '../../friend_records.ts'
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
  'account/info': accountWithClan,
  'account/achievements': (accountId) => getPapi().account.achievements.promise(accountId, token()),
  'tanks/stats': (accountId) => getPapi().tanks.stats.promise(accountId, token()),
  'tanks/achievements': (accountId) => getPapi().tanks.achievements.promise(accountId, token()),
  'ratings/accounts': (accountId, period) => getPapi().ratings.accounts.promise(accountId, period, token()),
  liveinfo: () => SyncPromise.resolve(app.controller.friendsDict),
} satisfies Record<string, Source>

export type SourceName = keyof typeof sources

/** The account's own record with two members more: the clan, and the name with the clan's tag. */
function accountWithClan(accountId: string | number): SyncPromise<unknown> {
  const request = getPapi().account.info.promise(accountId, token())
  const memberships = requestMemberships([accountId])
  return request.then((accounts) =>
    resultInTime(memberships, []).then(([claninfo]) => {
      const record = readRecord(accounts)[accountId]
      if (isRecord(record)) {
        const nicknamewithclan = makeNameWithClanTag(asText(record['nickname']), claninfo)
        Object.assign(record, { claninfo, nicknamewithclan })
      }
      return accounts
    }),
  )
}
