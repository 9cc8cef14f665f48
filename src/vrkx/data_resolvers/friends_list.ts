/*
 * Shows the friends from the console network on which the player is signed in. The requests for
 * either network end in the same callback, which leads to the list, to the sign-in message or to
 * another error. Before the friends are saved they get their average experience and are sorted,
 * and those who have an account are also kept on the controller by account id.
 */
import { isAwaited, reportError } from '../../common/data_resolvers/report_error.ts'
import { PAPIError } from '../../common/papi/method_definition.ts'
import { app } from '../../core/app.ts'
import { arrayToObject, objectSort, type SortCriterion, setObjectValue } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import type { Destination } from '../../core/resolver_data_controller.ts'
import { PS4AuthHelper } from '../auth/ps4_auth_helper.ts'
import { type FriendRecord, type FriendsCallback, isUnauthorized } from '../friend_records.ts'
import * as psn from '../psn.ts'
import type { VrkCCAuth } from '../vrkx_auth.ts'
import * as xboxlive from '../xboxlive.ts'

/** The best first. */
const figures: Record<string, string> = {
  Victories: 'info.statistics.all.wins',
  Battles: 'info.statistics.all.battles',
  XP: 'info.statistics.all.avgXP',
  Rating: 'info.global_rating',
}

/** Not every console network knows a gamertag. */
const byName = ['Gamertag', 'GameDisplayName'].map((field): SortCriterion => ({ field, caseinsensitive: true }))

/** The player's friends on his console's network. */
export class FriendsList_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.requestFriends((error, friends) => {
      // If the answer is no longer awaited, neither list nor error is shown, but the callback
      // still has to run.
      if (isAwaited(this)) {
        if (friends) this.showFriends(friends)
        else this.showError(error)
      }
      callback()
    })
  }

  /** Without an error and without friends, the player has to sign in. */
  private requestFriends(callback: FriendsCallback): void {
    const { controller } = app
    const auth = controller.authHandler as VrkCCAuth
    // Only an explicit false leaves out friends who don't play; a missing setting includes them.
    const includeNonTankers = this.getValue('includeNonTankers') !== false
    if (auth.getProvider() === 'xbox') {
      xboxlive.getInfoForFriends(includeNonTankers, callback)
      return
    }
    // Kept as a function, because the network's addresses may have to be fetched before it can
    // run.
    const lookUp = () => psn.getInfoForFriends(includeNonTankers, callback)
    const helper = auth.getAuthHelper()
    if (!(helper instanceof PS4AuthHelper)) callback(null)
    else if (controller.psnUrls && controller.psnOnlineId) lookUp()
    else helper.GetPSNBaseUrls(controller, (problem) => (problem ? callback(null) : lookUp()))
  }

  private showFriends(records: readonly FriendRecord[]): void {
    // The averages have to be there before the sorting, as 'XP' sorts by them.
    const friends = records.map(withAverage)
    const figure = figures[String(this.getValue('sortFriendsBy'))]
    // A known figure sorts downwards; a missing or unknown one falls back to the names.
    objectSort(friends, figure ? { field: figure, order: -1 } : byName)
    const players = friends.filter(isPlayer)
    // The dictionary holds players only, while the saved list keeps all the friends.
    app.controller.friendsDict = arrayToObject(players, 'account_id')
    this.setValue((this.getValue('saveTo') ?? 'friends') as Destination, friends)
    const styles = this.getDataValue('listItemStyleClassSelector')
    if (isRecord(styles)) this.markPlayers(friends, styles)
  }

  /** Those who play the game get its sign. */
  private markPlayers(friends: readonly FriendRecord[], { hasAccount, notAccount }: DataRecord): void {
    // Items and friends are matched by position, so this has to run after the sorted list has been
    // saved.
    const items = this.tile.data['listdata'] as readonly DataRecord[]
    for (const [index, friend] of friends.entries()) {
      const item = items[index]
      setObjectValue(item, 'itemStyleClass', isPlayer(friend) ? hasAccount : notAccount)
      setObjectValue(item, 'components.doyouVRKmate.image', isPlayer(friend) ? 'gen_icon_vrk' : '')
    }
  }

  private showError(error: unknown): void {
    const { controller } = app
    if (!error) {
      controller.ShowLoginError()
      return
    }
    console.log('friends list error ', error)
    if (isUnauthorized(error)) {
      // The token has been refused, so it is dropped before the player is asked to sign in.
      controller.access_token = ''
      controller.ShowLoginError()
    } else if (!(error instanceof PAPIError && reportError(this, error))) {
      // Reached by failures other than a PAPIError, and by those that reportError doesn't take on.
      controller.ShowError()
    }
  }
}

/**
 * A missing id counts as 0, which is no player.
 */
const isPlayer = ({ account_id = 0 }: FriendRecord) => account_id > 0

/** The web API's client keeps the record that it has answered, so this is a new one. */
function withAverage(friend: FriendRecord): FriendRecord {
  const statistics = readRecord(friend.info?.['statistics'])
  const { all } = statistics
  if (!isRecord(all)) return friend
  // 1000 points in 3 battles give 333. Without battles the divisor is 1, since 0 / 0 would be NaN
  // and upset the order.
  const avgXP = Math.floor((Number(all['xp']) || 0) / (Number(all['battles']) || 1))
  // Each level down to "all" is copied; copying the friend alone would still write avgXP into the
  // kept record.
  return { ...friend, info: { ...friend.info, statistics: { ...statistics, all: { ...all, avgXP } } } }
}
