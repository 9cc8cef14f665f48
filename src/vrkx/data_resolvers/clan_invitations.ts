import { app } from '../../core/app.ts'
import { objectToArray } from '../../core/apptools.ts'
import { type DataRecord, isRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import type { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'

export interface Invitation extends DataRecord {
  joininvite_id: number
  /** The invited player. */
  account_id: number
  clan_id: number
  state: 'active' | 'accepted' | 'declined' | 'deleted'
  /** s since 1970 */
  updated_at: number
}

/** Invitation id to the time at which the player has removed it, ms since 1970. */
type RemovedInvitations = Record<string, number>

/** How long a removed invitation stays out of the lists: the server may still call it active, ms. */
const HIDING_TIME = 60_000

/** The context key of the removed invitations: those sent by the player's clan, and those that he has got. */
export const removedInvitationsKey = (invitesFor: unknown): string =>
  invitesFor === 'clan' ? 'clans_pending_deleted_invites' : 'clans_pending_declined_invites'

/** What both resolvers of invitations do first: they ask for those that concern the player's clan, or himself. */
export abstract class InvitationResolver extends DataResolver {
  protected get invitesFor(): unknown {
    return this.getValue('invitesFor') ?? 'clan'
  }

  /** Those to show. */
  protected requestInvitations(): SyncPromise<Invitation[]> {
    const { invitesFor } = this
    return getPapi()
      .clans.joininvitelist.promise(app.controller.access_token, invitesFor)
      .then((answer) => {
        const removed = this.forgetOldRemovals(invitesFor)
        const showsAll = !!this.getValue('showNonActive')
        return (objectToArray(answer).filter(isRecord) as Invitation[]).filter(
          ({ state, joininvite_id }) => (showsAll || state === 'active') && !Object.hasOwn(removed, joininvite_id),
        )
      })
  }

  private forgetOldRemovals(invitesFor: unknown): RemovedInvitations {
    const since = Date.now() - HIDING_TIME
    const recent = Object.entries(this.GetPendingRemoved(invitesFor)).filter(([, time]) => time >= since)
    const removed = Object.fromEntries(recent)
    this.SetPendingRemoved(invitesFor, removed)
    return removed
  }

  GetPendingRemoved(invitesFor: unknown): RemovedInvitations {
    const removed = app.controller.context[removedInvitationsKey(invitesFor)]
    return isRecord(removed) ? (removed as RemovedInvitations) : {}
  }

  SetPendingRemoved(invitesFor: unknown, removed: RemovedInvitations): void {
    app.controller.context[removedInvitationsKey(invitesFor)] = removed
  }

  /** `saveTo` may name several addresses, with commas between. */
  protected save(result: unknown): void {
    const addresses = this.getValue('saveTo')
    if (typeof addresses !== 'string') return
    for (const address of addresses.split(',')) this.setValue(address.trim(), result)
  }
}
