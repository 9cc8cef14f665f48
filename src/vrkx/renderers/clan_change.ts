import { isExpired } from '../../common/auth.ts'
import { app } from '../../core/app.ts'
import { ClosePopup, type PopupAnswers, type PopupData, ShowMessageBox, ShowPopup } from '../../core/controls.ts'
import { type DataRecord, readRecord } from '../../core/data.ts'
import type { TouchHandler, TouchResult } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import {
  addPendingOperation,
  askForOperations,
  getClansErrorMessage,
  isOnClanPage,
  onClanAnalyticsOperation,
  type PendingClanOperation,
} from '../clan_helper.ts'
import { getPapi } from '../PAPI.ts'
import { showClanChangeSign } from './clan_change_sign.ts'

/**
 * The way of every change of a clan: a tap asks for confirmation, OK submits the change, and from the server's answer
 * on the operation page follows it. A handler calls these functions one after the other, each from the touch or answer
 * that it belongs to.
 */

/** What the server answers to an accepted change. */
interface Accepted {
  account_id?: number
  operation_id: number
  /** The members that it will dismiss. */
  excluded_account_id?: number[]
}

/** The access token of the player whose change is on its way to the server. */
let sender: string | undefined

/** Until the answer no other change begins: nobody could tell whose operation a new one is. */
const isChangeSent = () => sender !== undefined && sender === app.controller.access_token

/** What the server had begun for the player before his next change. */
let earlierOperations: SyncPromise<DataRecord>

/** Has all operations that begin from now on count as the player's next change. */
export function noteOperations(): void {
  earlierOperations = askForOperations()
}

/**
 * Asks the player whether he means it, unless another change is on its way. The handler's `OnPopupOkay` submits the
 * change.
 */
export function confirmClanChange(
  handler: TouchHandler & PopupAnswers,
  tile: Tile,
  touchController: TouchController | null,
  action: string,
): TouchResult {
  if (isChangeSent()) return
  noteOperations()
  const controlStyle = handler.getValue('controlStyle') as string | undefined
  const data = handler.getValue('popupData') as PopupData | undefined
  // One costs gold, and hardly any other can be undone.
  const params = { data, touchHandler: handler, logInfo: { category: 'clans', action }, stakes: 'final' } as const
  return ShowPopup(tile, String(handler.getValue('popUpLayout')), touchController, params, controlStyle)
}

/**
 * Sends a change, unless another one is on its way. Its end closes the tile's pop-up. With a login that has run out
 * nothing comes of it but the way to the next login.
 */
export function sendClanChange<Answer>(tile: Tile, request: () => SyncPromise<Answer>): SyncPromise<Answer> {
  return new SyncPromise((accept, reject) => {
    if (isChangeSent()) return
    const { access_token } = app.controller
    sender = access_token
    const hideSign = showClanChangeSign()
    const endWith =
      <Result>(settle: (result: Result) => void) =>
      (result: Result) => {
        hideSign()
        if (sender === access_token) sender = undefined
        // By now another player may use the app.
        if (access_token !== app.controller.access_token) return
        ClosePopup(tile)
        settle(result)
      }
    const fail = (error: unknown) => (isExpired(error) ? getPapi().handleError(error) : reject(error))
    request().then(endWith(accept), endWith(fail))
  })
}

/**
 * The change has begun all the same when its answer got lost, or when the server has refused what a browser has sent
 * again by itself.
 */
const findOperation = (error: unknown): SyncPromise<Accepted> =>
  earlierOperations
    .then((earlier) => askForOperations().then((all) => Object.keys(all).findLast((id) => !Object.hasOwn(earlier, id))))
    .catch(() => undefined)
    .then((id) => (id ? { operation_id: Number(id) } : SyncPromise.reject(error)))

interface Failure {
  /** As the statistics call it. */
  action?: string
  /** Goes into the global context. */
  context?: DataRecord
}

/** Submits a change. When that fails, the player reads why and stays where he is, unless his login has run out. */
export function submitClanChange(
  handler: TouchHandler,
  tile: Tile,
  request: () => SyncPromise<unknown>,
  onAccepted: (answer: Accepted) => void,
  { action, context }: Failure = {},
): void {
  const submit = () => request().catch(findOperation) as SyncPromise<Accepted>
  sendClanChange(tile, submit).then(onAccepted, (error) => {
    const { code } = readRecord(error)
    if (action) onClanAnalyticsOperation(action, code)
    // Who got no answer may have no network: built anew, his page would make way for an error.
    if (context) app.controller.UpdateContext(context, code !== undefined && isOnClanPage())
    showClanErrorMessage(handler, getClansErrorMessage(error))
  })
}

interface Following {
  /** Goes into the global context with the operation. */
  context?: DataRecord
  /** What the player could go back to is no longer his to see. */
  clearsHistory?: boolean
  addPageToNavHistory?: boolean
}

/**
 * Records a change that the server has accepted and goes where the tile leads, to the operation page as a rule. Who has
 * left the clan's pages meanwhile stays where he is.
 */
export function followClanChange(tile: Tile, operation: PendingClanOperation, following: Following = {}): void {
  const { context, clearsHistory = false, addPageToNavHistory = false } = following
  const update = { ...addPendingOperation(operation), ...context }
  const { target, targetLayout } = tile.data
  if (!target || !targetLayout || !isOnClanPage()) {
    app.controller.UpdateContext(update)
    return
  }
  if (clearsHistory) app.controller.clearNavHistory()
  app.controller.transition(String(target), String(targetLayout), update, addPageToNavHistory)
}

/** Tells the player why a change was refused. */
export function showClanErrorMessage(handler: TouchHandler, message: string): void {
  ShowMessageBox(
    textResolve('::header_error'),
    textResolve(message),
    textResolve('::button_label_close'),
    null,
    handler.getValue('msgBoxStyle') as string | undefined,
  )
}
