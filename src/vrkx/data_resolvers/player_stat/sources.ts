import { app } from '../../../core/app.ts'
import { SyncPromise } from '../../../core/syncObject.ts'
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
  'account/info': (accountId) => getPapi().account.info.promise(accountId, token()),
  'account/achievements': (accountId) => getPapi().account.achievements.promise(accountId, token()),
  'tanks/stats': (accountId) => getPapi().tanks.stats.promise(accountId, token()),
  'tanks/achievements': (accountId) => getPapi().tanks.achievements.promise(accountId, token()),
  'ratings/accounts': (accountId, period) => getPapi().ratings.accounts.promise(accountId, period, token()),
  liveinfo: () => SyncPromise.resolve(app.controller.friendsDict),
} satisfies Record<string, Source>

export type SourceName = keyof typeof sources
