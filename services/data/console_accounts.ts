import { type Player, players, signInPlayers } from './players.ts'

/** The console accounts that can sign in, with the tokens that their platforms know them by. */
export const consoleAccounts = {
  xbox: {
    player: signInPlayers.xbox,
    tokenName: 'live_access_token',
    // Has to be encoded in an address, like the real ones.
    token: 'Live+52/IronKettle==',
    gamertag: 'Iron Kettle',
    xuid: '2533274800000052',
    userHash: '5200000152000001',
  },
  psn: {
    player: signInPlayers.psn,
    tokenName: 'psn_access_token',
    token: 'Net+77/NightFerry==',
    onlineId: 'NightFerry',
  },
}

export interface XboxFriend {
  xuid: string
  gamertag: string
  gamerscore: number
  presence: 'Online' | 'Away' | 'Offline'
  /** None for a friend who doesn't play the game. */
  player?: Player
}

const [, , newcomer, ...crowd] = players

const xboxFriendRows: [gamertag: string, gamerscore: number, XboxFriend['presence'], Player?][] = [
  ['Tin Whistler', 12480, 'Online', crowd[0]],
  ['Marta on Tracks', 40115, 'Online', crowd[1]],
  ['slow toast', 3320, 'Away', crowd[2]],
  ['Postcard Pete', 58900, 'Offline', crowd[3]],
  ['Only Chess', 910, 'Online', undefined],
  ['Wet Paint', 25, 'Offline', newcomer],
  ['Nine Lives Nora', 21760, 'Away', crowd[5]],
  ['Aunt Gearbox', 77300, 'Offline', crowd[6]],
]

export const xboxFriends = xboxFriendRows.map(
  ([gamertag, gamerscore, presence, player], index): XboxFriend => ({
    xuid: String(2533274800000101 + index),
    gamertag,
    gamerscore,
    presence,
    player,
  }),
)

/**
 * The online ids of the other platform's friends. The app finds their game accounts by nickname: the fourth differs in
 * letter case, the last has no account.
 */
export const psnFriends = [
  crowd[10]!.nickname,
  crowd[11]!.nickname,
  crowd[12]!.nickname,
  crowd[13]!.nickname.toLowerCase(),
  'only_racing_games',
]
