/*
 * Turns the friend list of PlayStation Network into the game's friend records. The list gives
 * names and pictures, an exact search finds the account for each name, and `joinFriends` puts both
 * into one map by account id. Two further requests add facts to the same records in place. They
 * run one after the other, because memberships are asked only for the ids that the account request
 * returned.
 */
import { app } from '../core/app.ts'
import { objectSort } from '../core/apptools.ts'
import { type DataRecord, readText } from '../core/data.ts'
import { SyncPromise } from '../core/syncObject.ts'
import {
  addFacts,
  askNetwork,
  type FriendRecord,
  type FriendsCallback,
  type PlayerRecord,
  readMembers,
  readPlayers,
  requestAccounts,
  requestMembershipsInTime,
  withClanTags,
} from './friend_records.ts'
import { getPapi } from './PAPI.ts'

/** The player's friends on PlayStation Network who play the game, by their account ids. */
export function getInfoForFriends(_includeNonTankers: boolean, callback: FriendsCallback = () => {}): void {
  // `callback` is also the second argument of the last `then`, so a failure in any earlier step
  // arrives as its first argument. An error thrown by the callback itself doesn't call it a second
  // time.
  getPsnFriendsList()
    .then((friends) => getPAPIIdsFromOnlineIds(friends).then((matches) => joinFriends(friends, matches)))
    .then((friends) => callback(null, friends), callback)
}

function getPsnFriendsList(): SyncPromise<DataRecord[]> {
  const { psnUrls, psnOnlineId, psn_access_token } = app.controller
  // Encoding keeps the online id a single segment of the path, even if it holds a slash or a
  // question mark.
  const list = `${psnUrls?.userProfile}/v1/users/${encodeURIComponent(psnOnlineId ?? '')}/friendList`
  const url = `${list}?friendStatus=friend&fields=onlineId,avatarUrl&avatarSize=m`
  const question = { url, headers: { Authorization: `Bearer ${psn_access_token}` } }
  return askNetwork('getPsnFriendsList', question).then((answer) => readMembers(answer, 'friendList'))
}

/** The accounts whose nicknames the friends' names have found. */
const getPAPIIdsFromOnlineIds = (friends: readonly DataRecord[]): SyncPromise<PlayerRecord[]> =>
  SyncPromise.all(friends.map(({ onlineId }) => getPAPIIdfromOnlineId(onlineId))).then((answers) =>
    answers.flatMap(readPlayers),
  )

/**
 * One search for each name, so twenty friends mean twenty requests, and `joinFriends` starts only
 * when all have answered.
 */
const getPAPIIdfromOnlineId = (onlineId: unknown): SyncPromise<unknown> =>
  getPapi().account.list.promise(onlineId, { type: 'exact' })

/** The friends by their account ids, while the answers about them come in. */
type JoinRecords = Map<number, Partial<FriendRecord>>

/** @returns the ids of the accounts that there are */
const generateAccountDataFromPapiIds = (ids: readonly number[], friends: JoinRecords): SyncPromise<number[]> =>
  requestAccounts(ids, { access_token: app.controller.access_token }).then((accounts) =>
    accounts.map((info) => {
      addFacts(friends.get(info.account_id), { info })
      return info.account_id
    }),
  )

const generateClanDataFromPapiIds = (ids: readonly number[], friends: JoinRecords): SyncPromise<void> =>
  requestMembershipsInTime(ids).then((memberships) => {
    for (const claninfo of memberships) addFacts(friends.get(claninfo.account_id), { claninfo })
  })

function joinFriends(friends: readonly DataRecord[], matches: readonly PlayerRecord[]): SyncPromise<FriendRecord[]> {
  const records: JoinRecords = new Map()
  for (const { nickname, account_id } of matches) {
    // The search passes over upper and lower case, which may be another player.
    const friend = friends.find(({ onlineId }) => onlineId === nickname)
    if (!friend) continue
    const name = readText(nickname)
    // Keyed by account id, so an account found twice still gives one record. Account and clan
    // facts are missing at this point, which is why the map holds partial records.
    records.set(account_id, {
      gamertag: name,
      GameDisplayName: name,
      GameDisplayPicRaw: readText(friend['avatarUrl']) || undefined,
      account_id,
      nickname: name,
    })
  }
  // Taken from all matches, including those passed over above. For these the later `friends.get`
  // finds no record, and `addFacts` is handed undefined.
  const ids = matches.map(({ account_id }) => account_id)
  return generateAccountDataFromPapiIds(ids, records)
    .then((accounts) => generateClanDataFromPapiIds(accounts, records))
    .then(() => {
      // Built from the map and not from the answers, so a friend about whom the requests brought
      // nothing still appears, with name and picture. The cast comes only here, after both
      // requests have finished.
      const list = [...records.values()].map((record) => withClanTags(record) as FriendRecord)
      objectSort(list, 'account_id')
      return list
    })
}
