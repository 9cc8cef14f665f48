import { AppConfig } from '../config.ts'
import { app } from '../core/app.ts'
import { type DataRecord, isRecord, readRecord, readText } from '../core/data.ts'
import { SyncPromise } from '../core/syncObject.ts'
import { XBoxAuthHelper } from './auth/xbox_auth_helper.ts'
import {
  addFacts,
  askNetwork,
  type FriendRecord,
  type FriendsCallback,
  isUnauthorized,
  type PlayerRecord,
  readMembers,
  readPlayers,
  requestAccounts,
  requestMembershipsInTime,
  withClanTags,
} from './friend_records.ts'
import { getPapi } from './PAPI.ts'
import type { VrkCCAuth } from './vrkx_auth.ts'

/** A friend while the answers about him come in. */
interface JoinRecord extends DataRecord {
  xuid: string
  /** What the player's friend list says. */
  profile?: DataRecord | undefined
  presence?: DataRecord
  /** The web API's record of the account, and its id. */
  spa?: DataRecord
  spaid?: number
  claninfo?: DataRecord
}

/**
 * The player's friends on Xbox Live. A token that has run out is renewed once.
 *
 * @param includeNonTankers also those without an account of the game
 */
export function getInfoForFriends(includeNonTankers: boolean, callback: FriendsCallback = () => {}): void {
  const lookUp = () => requestFriends(includeNonTankers)
  lookUp()
    .catch((error) => {
      if (!isUnauthorized(error)) throw error
      return renewToken().then(lookUp)
    })
    .then((friends) => callback(null, friends), callback)
}

/** A renewal that fails shows in the next answer. */
const renewToken = (): SyncPromise<void> =>
  new SyncPromise((accept) => {
    const { controller } = app
    const helper = (controller.authHandler as VrkCCAuth).getAuthHelper()
    if (helper instanceof XBoxAuthHelper) helper.GetMSXSTSToken(controller, () => accept())
    else accept()
  })

const requestFriends = (includeNonTankers: boolean): SyncPromise<FriendRecord[]> =>
  getXBOXFriendList()
    .then((profiles) => generateAccountDataFromXUIDList(profiles, includeNonTankers))
    .then((friends) => friends.map(formatUserData))

function headers(): Record<string, string> {
  const { userHash, XToken } = app.controller
  return { authorization: `XBL3.0 x=${userHash};${XToken}`, 'x-xbl-contract-version': '2' }
}

/** The friends' profiles by user id, in the network's order. */
function getXBOXFriendList(): SyncPromise<Map<string, DataRecord>> {
  const user = `xuid(${app.controller.userXID})`
  const settings = 'GameDisplayName,GameDisplayPicRaw,Gamerscore,Gamertag'
  const url = `${AppConfig['xboxProfileHost']}/users/${user}/profile/settings/people/people?settings=${settings}`
  const question = { url, headers: { ...headers(), 'content-type': 'application/json' } }
  return askNetwork('getXBOXFriendList', question).then(
    (answer) => new Map(readMembers(answer, 'profileUsers').map((profile) => [String(profile['id']), profile])),
  )
}

function getXBOXPresenceInfoForXUIDs(users: readonly string[]): SyncPromise<DataRecord[]> {
  if (!users.length) return SyncPromise.resolve([])
  const url = `${AppConfig['xboxPresenceHost']}/users/batch`
  const question = {
    method: 'POST',
    url,
    json: { users, level: 'all' },
    headers: { ...headers(), Accept: 'application/json', 'Accept-Language': 'en-US' },
  }
  const subject = JSON.stringify({ url, users })
  return askNetwork('getXBOXPresenceInfoForXUIDs', question, subject).then((answer) => readMembers(answer))
}

/** Who of the friends plays the game. Each is a call of his own: the client joins them, and keeps each answer. */
function getSPAIDsFromXUIDs(xuids: readonly string[]): SyncPromise<PlayerRecord[]> {
  const { access_token } = app.controller
  const requests = xuids.map((xuid) =>
    getPapi()
      .account.xuidinfo.promise(xuid, { access_token, type: 'exact' })
      .then((answer) => readRecord(answer)[xuid]),
  )
  return SyncPromise.all(requests).then(readPlayers)
}

/** The friends who play the game, by their account ids. */
type Players = ReadonlyMap<number, JoinRecord | undefined>

const getPAPIInfoForSPAIDs = (players: Players): SyncPromise<void> =>
  requestAccounts([...players.keys()], { access_token: app.controller.access_token }).then((accounts) => {
    for (const spa of accounts) addFacts(players.get(spa.account_id), { spa, spaid: spa.account_id })
  })

const getClanInfoForSPAIDs = (players: Players): SyncPromise<void> =>
  requestMembershipsInTime([...players.keys()]).then((memberships) => {
    for (const claninfo of memberships) addFacts(players.get(claninfo.account_id), { claninfo })
  })

function generateAccountDataFromXUIDList(
  profiles: ReadonlyMap<string, DataRecord>,
  includeNonTankers: boolean,
): SyncPromise<JoinRecord[]> {
  return getSPAIDsFromXUIDs([...profiles.keys()]).then((accounts) => {
    const members = includeNonTankers ? [...profiles.keys()] : accounts.map(({ xuid }) => String(xuid))
    const friends = new Map(members.map((xuid): [string, JoinRecord] => [xuid, { xuid, profile: profiles.get(xuid) }]))
    const players = new Map(accounts.map(({ xuid, account_id }) => [account_id, friends.get(String(xuid))]))

    return SyncPromise.all([
      getXBOXPresenceInfoForXUIDs(members).then((presences) => {
        for (const presence of presences) addFacts(friends.get(String(presence['xuid'])), { presence })
      }),
      getPAPIInfoForSPAIDs(players),
      getClanInfoForSPAIDs(players),
    ]).then(() => [...friends.values()].filter(({ spa }) => includeNonTankers || spa))
  })
}

function formatUserData({ profile, ...facts }: JoinRecord): FriendRecord {
  const settings = Array.isArray(profile?.['settings']) ? profile['settings'].filter(isRecord) : []
  const friend: Partial<FriendRecord> = {
    ...facts,
    ...Object.fromEntries(settings.map(({ id, value }) => [id, value])),
    nickname: readText(facts.spa?.['nickname']),
  }
  if (facts.spa) Object.assign(friend, { account_id: facts.spaid, info: facts.spa })
  // The frame that the network would put around some pictures.
  friend.GameDisplayPicRaw = readText(friend.GameDisplayPicRaw).replace('&mode=Padding', '') || undefined
  return withClanTags(friend) as FriendRecord
}
