/*
 * Asks for the medals of the account in account_id, with the player's access token, and stores the
 * counts at an address that addressInSaveTo works out.
 */
import { addressInSaveTo } from '../../common/data_resolvers/output.ts'
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { app } from '../../core/app.ts'
import { readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'

/** How often a player has got each medal, or each of several players by their ids. */
export class Player_Achievements_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const accountId = this.getValue('account_id')
    const request = getPapi().account.achievements.promise(accountId, { access_token: app.controller.access_token })
    resolveWith(this, callback, request, (answer) => {
      // The answer is keyed by account id. For 1 the record under '1' is taken out; the ids 1 and
      // 2 become the key '1,2', which isn't there, so the whole answer is stored.
      const counts = readRecord(answer)[String(accountId)] ?? answer
      this.setValue(addressInSaveTo(this, 'playerAchievements'), counts)
    })
  }
}
