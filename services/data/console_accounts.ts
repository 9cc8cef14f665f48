import { signInPlayers } from './players.ts'

/** The console accounts that can sign in, with the tokens that their platforms know them by. */
export const consoleAccounts = {
  xbox: {
    player: signInPlayers.xbox,
    tokenName: 'live_access_token',
    // Has to be encoded in an address, like the real ones.
    token: 'Live+52/IronKettle==',
    gamertag: 'Iron Kettle 52',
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
