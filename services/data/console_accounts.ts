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

const xboxFriendRows: [player: Player | undefined, gamerscore: number, presence: XboxFriend['presence']][] = [
  [crowd[0], 12480, 'Online'],
  [crowd[1], 40115, 'Online'],
  [crowd[2], 3320, 'Away'],
  [crowd[3], 58900, 'Offline'],
  [undefined, 910, 'Online'],
  [newcomer, 25, 'Offline'],
  [crowd[5], 21760, 'Away'],
  [crowd[6], 77300, 'Offline'],
]

export const xboxFriends = xboxFriendRows.map(([player, gamerscore, presence], index): XboxFriend => {
  // "QuietPiston" is "Quiet Piston" here. The third friend writes his name in small letters.
  const gamertag = player?.nickname.replace(/(?<=[a-z])(?=[A-Z])/, ' ') ?? 'Only Chess'
  return {
    xuid: String(2533274800000101 + index),
    gamertag: index === 2 ? gamertag.toLowerCase() : gamertag,
    gamerscore,
    presence,
    player,
  }
})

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
