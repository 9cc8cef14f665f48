import { isExpired } from '../common/auth.ts'
import { logFailure } from '../common/data_resolvers/report_error.ts'
import { inTimeForPage } from '../common/papi/in_time_for_page.ts'
import { app } from '../core/app.ts'
import { objectToArray, safeParse } from '../core/apptools.ts'
import { type DataRecord, isRecord, readRecord, readText } from '../core/data.ts'
import { inTime, SyncPromise } from '../core/syncObject.ts'
import { type HttpFailure, type HttpRequest, request } from '../platform/http.ts'
import { makeNameWithClanTag } from './clan_helper.ts'
import { getPapi } from './PAPI.ts'

/** One of the player's friends on the console network. What a source doesn't tell is missing. */
export interface FriendRecord extends DataRecord {
  /** The name with the network. */
  GameDisplayName?: string
  /** Address of the network's picture. */
  GameDisplayPicRaw?: string
  /** With the web API; none for a friend who doesn't play the game. */
  account_id?: number
  /** The account's record. */
  info?: DataRecord
  nickname: string
  claninfo?: DataRecord
  gamertagwithclan: string
  nicknamewithclan: string
}

/** Called once. */
export type FriendsCallback = (error: unknown, friends?: FriendRecord[]) => void

/** A console network has refused a request, or not answered it. */
export class NetworkError extends Error {
  readonly HTTPStatus: number

  /** @param subject the address, or what was sent there */
  constructor(
    operation: string,
    subject: string,
    readonly request: HttpFailure,
  ) {
    const { body, error, statusText, status } = request
    super([operation, subject, `${body} ${error}`, statusText].join(': '))
    this.HTTPStatus = status
  }
}

/** The player has to sign in again, or the token be renewed. */
export const isUnauthorized = (error: unknown): boolean => error instanceof NetworkError && error.HTTPStatus === 401

export const askNetwork = (operation: string, question: HttpRequest, subject = question.url): SyncPromise<unknown> =>
  inTimeForPage(
    new SyncPromise((accept, reject) => {
      request(question, (failure, answer) => {
        if (failure) reject(new NetworkError(operation, subject, failure))
        else accept(safeParse(answer))
      })
    }),
    operation,
  )

/** An empty list may be missing. A text is no answer: some networks put a page of their own in its place. */
export function readMembers(answer: unknown, name?: string): DataRecord[] {
  if (readText(answer)) throw new Error('The answer is a text')
  return objectToArray(name ? readRecord(answer)[name] : answer).filter(isRecord)
}

/** What the web API tells of a player. */
export interface PlayerRecord extends DataRecord {
  account_id: number
}

/** The players of a list or a map, without the empty entries for those whom the web API doesn't know. */
export const readPlayers = (answer: unknown): PlayerRecord[] =>
  objectToArray(answer)
    .map(readRecord)
    .map((player) => ({ ...player, account_id: Number(player['account_id']) }))
    .filter(({ account_id }) => account_id)

export const requestAccounts = (ids: readonly number[], options?: DataRecord): SyncPromise<PlayerRecord[]> =>
  ids.length
    ? getPapi()
        .account.info.promise(ids, { ...options })
        .then(readPlayers)
    : SyncPromise.resolve([])

/** Of the players who are in a clan. Without the service that knows them, names do without their clans' tags. */
export const requestMemberships = (ids: readonly (number | string)[]): SyncPromise<PlayerRecord[]> =>
  ids.length
    ? getPapi()
        .clans.accountinfo.promise(ids, { extra: 'clan', language: app.controller.language })
        .then(readPlayers, (error): PlayerRecord[] => {
          if (isExpired(error)) throw error
          logFailure(error)
          return []
        })
    : SyncPromise.resolve([])

/** The same for a list, which stands without tags when they are too long in coming. */
export const requestMembershipsInTime = (ids: readonly number[]): SyncPromise<PlayerRecord[]> =>
  new SyncPromise((accept) => {
    const answer = requestMemberships(ids)
    answer.finally(inTime(() => accept(answer.state === 'pending' ? [] : answer)))
  })

/** Writes down what a source tells of somebody who may be no friend. */
export function addFacts<Friend extends object>(friend: Friend | undefined, facts: Partial<Friend>): void {
  if (friend) Object.assign(friend, facts)
}

export const withClanTags = <Friend extends Partial<FriendRecord>>(friend: Friend) => ({
  ...friend,
  gamertagwithclan: makeNameWithClanTag(readText(friend.GameDisplayName), friend.claninfo),
  nicknamewithclan: makeNameWithClanTag(readText(friend.nickname), friend.claninfo),
})
