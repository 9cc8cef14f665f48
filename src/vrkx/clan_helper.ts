import { app } from '../core/app.ts'
import { getObjectValue } from '../core/apptools.ts'
import { readText } from '../core/data.ts'
import { storage } from '../platform/storage.ts'

/**
 * The server carries out changes of clans some time after it has accepted them. Until then they are kept here and, for
 * the screens, in the global context.
 */
const pendingOperationsItem = 'pending_Clan_Operations'

/** How often the operation page asks how a change stands, ms. */
const CLAN_OPERATION_RETRY_DELAY = 30_000

/** Forgets all changes: another player may be next. */
export function clearPendingOperations(): void {
  app.controller.UpdateContext({
    pendingClanOperations: [],
    clan_last_operation_id: null,
    clan_create_operation_id: null,
    clan_create_in_prog: null,
    clan_update_operation_id: null,
    clan_update_in_prog: null,
    clan_exclude_operation_id: null,
    clan_delegate_operation_id: null,
    clan_disband_operation_id: null,
    clanPendingInvites: null,
    clan_operation_retry_delay: CLAN_OPERATION_RETRY_DELAY,
  })
  storage.setItem(pendingOperationsItem, '[]')
}

/** "[TAG] Name"; the bare name for a player without a clan. */
export function makeNameWithClanTag(rawname: string, claninfo: unknown): string {
  const tag = readText(getObjectValue(claninfo, 'clan.tag'))
  return tag ? `[${tag}] ${rawname}` : rawname
}
