import { app } from '../core/app.ts'
import { objectSort } from '../core/apptools.ts'
import { type DataRecord, isRecord, readText } from '../core/data.ts'
import { SyncPromise } from '../core/syncObject.ts'
import {
  addFacts,
  askNetwork,
  type FriendRecord,
  type FriendsCallback,
  readMembers,
  requestAccounts,
  requestMembershipsInTime,
  withClanTags,
} from './friend_records.ts'
import { getPapi } from './PAPI.ts'

/** An account whose nickname a friend's name has found. */
interface Match {
  nickname: string
  account_id: number
}

/** The player's friends on PlayStation Network who play the game, by their account ids. */
export function getInfoForFriends(_includeNonTankers: boolean, callback: FriendsCallback = () => {}): void {
  getPsnFriendsList()
    .then((friends) => getPAPIIdsFromOnlineIds(friends).then((matches) => joinFriends(friends, matches)))
    .then((friends) => callback(null, friends), callback)
}

function getPsnFriendsList(): SyncPromise<DataRecord[]> {
  const { psnUrls, psnOnlineId, psn_access_token } = app.controller
  const list = `${psnUrls?.userProfile}/v1/users/${encodeURIComponent(psnOnlineId ?? '')}/friendList`
  const url = `${list}?friendStatus=friend&fields=onlineId,avatarUrl&avatarSize=m`
  const question = { url, headers: { Authorization: `Bearer ${psn_access_token}` } }
  return askNetwork('getPsnFriendsList', question).then((answer) => readMembers(answer, 'friendList'))
}

const getPAPIIdsFromOnlineIds = (friends: readonly DataRecord[]): SyncPromise<Match[]> =>
  SyncPromise.all(friends.map(({ onlineId }) => getPAPIIdfromOnlineId(onlineId))).then(
    (matches) => matches.flat().filter(isRecord) as unknown as Match[],
  )

const getPAPIIdfromOnlineId = (onlineId: unknown): SyncPromise<unknown> =>
  getPapi().account.list.promise(onlineId, { type: 'exact' })

/** The friends by their account ids, while the answers about them come in. */
type JoinRecords = Map<number, Partial<FriendRecord>>

/** @returns the ids of the accounts that there are */
const generateAccountDataFromPapiIds = (ids: readonly number[], friends: JoinRecords): SyncPromise<number[]> =>
  requestAccounts(ids, { access_token: app.controller.access_token }).then((accounts) =>
    accounts.map((info) => {
      const id = Number(info['account_id'])
      addFacts(friends.get(id), { info: { ...info } })
      return id
    }),
  )

const generateClanDataFromPapiIds = (ids: readonly number[], friends: JoinRecords): SyncPromise<void> =>
  requestMembershipsInTime(ids).then((memberships) => {
    for (const claninfo of memberships) addFacts(friends.get(Number(claninfo['account_id'])), { claninfo })
  })

function joinFriends(friends: readonly DataRecord[], matches: readonly Match[]): SyncPromise<FriendRecord[]> {
  const records: JoinRecords = new Map()
  for (const { nickname, account_id } of matches) {
    // The search passes over upper and lower case, which may be another player.
    const friend = friends.find(({ onlineId }) => onlineId === nickname)
    if (!friend) continue
    const picture = readText(friend['avatarUrl'])
    records.set(account_id, {
      gamertag: nickname,
      GameDisplayName: nickname,
      GameDisplayPicRaw: picture,
      account_id,
      nickname,
    })
  }
  const ids = matches.map(({ account_id }) => account_id)
  return generateAccountDataFromPapiIds(ids, records)
    .then((accounts) => generateClanDataFromPapiIds(accounts, records))
    .then(() => {
      const list = [...records.values()].map((record) => withClanTags(record) as FriendRecord)
      objectSort(list, 'account_id')
      return list
    })
}
