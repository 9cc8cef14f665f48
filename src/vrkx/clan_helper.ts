import { AppConfig } from '../config.ts'
import { app } from '../core/app.ts'
import { getObjectValue } from '../core/apptools.ts'
import { type DataRecord, isRecord, readList, readRecord, readText } from '../core/data.ts'
import { textResolve } from '../core/localization.ts'
import type { SyncPromise } from '../core/syncObject.ts'
import { sendEvent } from '../platform/analytics.ts'
import { storage } from '../platform/storage.ts'
import { getPapi } from './PAPI.ts'
import { getApplet } from './vrkx_data_resolver_helpers.ts'

/**
 * The server carries out changes of clans some time after it has accepted them. Until then they stand in the global
 * context, where the screens look, and in this stored item, which each start empties.
 */
const pendingOperationsItem = 'pending_Clan_Operations'

type OperationType =
  | 'clans_create'
  | 'clans_update'
  | 'clans_exclude'
  | 'clans_delegate'
  | 'clans_disband'
  | 'clans_changerole'
  | 'clans_join'

/** A change that the server has accepted. */
export interface PendingClanOperation {
  type: OperationType
  operation_id: number
  /** When it was recorded: ms of the device's clock, or the server's time in s for one that the server has told of. */
  timestamp?: number
  /** The clan's. */
  name?: string
  account_id?: number
  excluded_account_ids?: readonly number[]
}

/** How often the operation page asks how a change stands, ms. A founding takes the server longer than all else. */
export const FOUNDING_RETRY_DELAY = 30_000
const RETRY_DELAY = 5000

/** The context keys that tell the screens of a change of the type. */
const keysOfType: { [type in OperationType]?: { id: string; name?: string } } = {
  clans_create: { id: 'clan_create_operation_id', name: 'clan_create_in_prog' },
  clans_update: { id: 'clan_update_operation_id', name: 'clan_update_in_prog' },
  clans_exclude: { id: 'clan_exclude_operation_id' },
  clans_delegate: { id: 'clan_delegate_operation_id' },
  clans_disband: { id: 'clan_disband_operation_id' },
}

/**
 * Records a change. The context update that it returns is for the caller to apply, mostly on the way to the operation
 * page.
 */
export function addPendingOperation(operation: PendingClanOperation): DataRecord {
  const { type, operation_id, name } = operation
  const operations = [...getPendingOperations(), operation]
  saveToStorage(operations, pendingOperationsItem)
  const keys = keysOfType[type]
  return {
    pendingClanOperations: operations,
    clan_last_operation_id: operation_id,
    ...(keys && { [keys.id]: operation_id }),
    ...(keys?.name && { [keys.name]: name }),
    clan_operation_retry_delay: type === 'clans_create' ? FOUNDING_RETRY_DELAY : RETRY_DELAY,
  }
}

/** Forgets changes by their id and gives the others. */
export function removePendingOperation(operationIds: number | readonly number[]): PendingClanOperation[] {
  const removed = readList<number>(operationIds)
  const operations = getPendingOperations().filter(({ operation_id }) => !removed.includes(operation_id))
  saveToStorage(operations, pendingOperationsItem)
  return operations
}

export const getPendingOperations = (): PendingClanOperation[] => loadFromStorage(pendingOperationsItem)

/** The context without a change under way. */
export const noPendingOperations = {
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
  clan_operation_retry_delay: FOUNDING_RETRY_DELAY,
} satisfies DataRecord

/** Forgets all changes: one has ended, or another player may be next. */
export function clearPendingOperations(): void {
  app.controller.UpdateContext(noPendingOperations)
  saveToStorage([], pendingOperationsItem)
}

function loadFromStorage(item: string): PendingClanOperation[] {
  const stored = storage.getItem(item)
  try {
    const operations: unknown = stored && JSON.parse(stored)
    if (Array.isArray(operations)) return operations
  } catch {
    // A list that was cut off says nothing.
  }
  const { pendingClanOperations } = app.controller.context
  return Array.isArray(pendingClanOperations) ? pendingClanOperations : []
}

const saveToStorage = (operations: readonly PendingClanOperation[], item: string): void =>
  storage.setItem(item, JSON.stringify(operations))

/** Counts what players do with their clans. */
export function onClanAnalyticsOperation(action: string, label?: unknown): void {
  if (AppConfig.useRemoteLogging) sendEvent('clans', action, label === undefined ? undefined : String(label))
}

/** Whether the player is on a page of his clan, or on the way to one. */
export function isOnClanPage(): boolean {
  const layoutName = app.controller.GetContainer('maincontent')?.container?.layoutName
  return !!layoutName && getApplet().getLayoutOnResume(layoutName) === 'clan_Test'
}

/** What the server calls the changes that make the clan's pages wait. */
const serverTypes: Record<string, OperationType> = {
  create_clan: 'clans_create',
  disband_clan: 'clans_disband',
  alter_clan: 'clans_update',
}

/** How the server names the state of a change that it has yet to carry out. */
const pendingStates: readonly unknown[] = ['running', 'postponed']

export const isPendingState = (state: unknown): boolean => pendingStates.includes(state)

/** The rows of a list ask all at once: one look at the server serves those who come until it has answered. */
let check: { access_token: string | undefined; answer: SyncPromise<unknown> } | undefined

/**
 * Finds changes that the player has asked for earlier, or on another device.
 *
 * @param report gets what has gone wrong, before the callback
 */
export function checkForPendingOperations(
  callback?: () => void,
  report: (error: unknown) => void = (error) => getPapi().handleError(error),
): void {
  const { access_token } = app.controller
  if (check?.answer.state !== 'pending' || check.access_token !== access_token) {
    const answer = askForOperations().then((operations) => {
      // By now another player may use the app.
      if (access_token === app.controller.access_token) registerPending(operations)
    })
    check = { access_token, answer }
  }
  check.answer.catch(report).then(() => callback?.())
}

/** All that the server has begun for the player, by operation id, whatever has become of it. */
export const askForOperations = (): SyncPromise<DataRecord> =>
  getPapi().clans.operationinfo.promise(app.controller.access_token, {}).then(readRecord)

function registerPending(operations: DataRecord): void {
  for (const operation of Object.values(operations)) {
    if (!isRecord(operation) || !isPendingState(operation['state'])) continue
    const { operation_id, updated_at } = operation as { operation_id: number; updated_at: number }
    const type = serverTypes[String(operation['type'])]
    if (type) app.controller.UpdateContext(addPendingOperation({ type, operation_id, timestamp: updated_at }))
  }
}

const errorMessages: Record<string, string> = {
  ACCOUNT_ALREADY_IN_CLAN: '::error_user_in_clan',
  ACCOUNT_BANNED: '::error_contact_support',
  ACCOUNT_DOES_NOT_MEET_REQUIREMENTS: '::error_requirements_not_met',
  ACCOUNT_IN_TRANSACTION: '::error_account_busy',
  ACCOUNT_IS_CLAN_LEADER: '::error_cannot_remove_commander',
  ACCOUNT_IS_NOT_ACTIVE: '::error_player_inactive',
  ACCOUNT_NOT_IN_CLAN: '::error_player_not_in_clan',
  APPLICATION_DOES_NOT_EXIST: '::error_clan_not_found',
  CHANGE_LEADERSHIP_COOLDOWN: '::error_commander_changed_recently',
  CLAN_ALREADY_DISBANDED: '::error_clan_disbanded',
  CLAN_ALREADY_EXIST: '::error_clan_name_already_in_use',
  CLAN_DOES_NOT_EXIST: '::error_clan_does_not_exist',
  CLAN_IN_TRANSACTION: '::error_clan_is_busy',
  CLAN_IS_FULL: '::error_clan_full',
  CLAN_IS_NOT_ACTIVE: '::error_clan_not_available',
  DATA_ERROR: '::error_contact_support',
  EXPORTER_ERROR: '::error_contact_support',
  'Internal Server Error': '::error_contact_support',
  INVITE_DOES_NOT_EXIST: '::error_invitation_not_found',
  NEW_INVOICE_FAILED: '::error_account_busy',
  PERMISSION_DENIED: '::error_contact_support',
  RECRUITING_POLICY_MISMATCH: '::error_requirements_not_met',
  RECRUITING_RESTRICTIONS_MISMATCH: '::error_requirements_not_met',
  RENAME_IN_COOLDOWN: '::error_clan_renamed_recently',
  ROLE_ALREADY_ASSIGNED: '::error_contact_support',
  ROLE_DOES_NOT_EXIST: '::error_role_does_not_exist',
  SPA_ERROR: '::error_request_failed',
  TOO_MANY_APPLICATIONS: '::error_send_invite_maxed',
  TOO_MANY_INVITES: '::error_clan_send_invite_maxed',
  TRANSACTION_ALREADY_EXIST: '::error_clan_name_already_in_use',
  UNKNOWN_ACCOUNT: '::error_acount_not_found',
}

/** The token of what to tell the player about a refused change. */
export function getClansErrorMessage(error: unknown): string {
  const code = getObjectValue(error, 'code')
  return typeof code === 'string' && Object.hasOwn(errorMessages, code)
    ? errorMessages[code]!
    : '::error_request_failed'
}

/** The same as markup of the operation page. */
export const describeFailure = (error?: unknown): string => `<h3>${textResolve(getClansErrorMessage(error))}</h3>`

/** "[TAG] Name"; the bare name for a player without a clan. */
export function makeNameWithClanTag(rawname: string, claninfo: unknown): string {
  const tag = readText(getObjectValue(claninfo, 'clan.tag'))
  return tag ? `[${tag}] ${rawname}` : rawname
}
