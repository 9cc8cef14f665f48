import { app } from '../../core/app.ts'
import { getObjectValue } from '../../core/apptools.ts'
import { type PopupAnswers, type PopupData, ShowMessageBox, ShowPopup } from '../../core/controls.ts'
import type { DataRecord } from '../../core/data.ts'
import type { TouchHandler, TouchResult } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { addPendingOperation, getClansErrorMessage, type PendingClanOperation } from '../clan_helper.ts'
import { type Accepted, type ClanRequest, heedRepeats, isClanChangeSent, sendClanChange } from './clan_request.ts'

/**
 * The way of every change of a clan: a tap asks for confirmation, OK submits the change, and from the server's answer
 * on the operation page follows it. A handler calls these functions one after the other, each from the touch or answer
 * that it belongs to.
 */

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
  if (isClanChangeSent()) return
  const controlStyle = handler.getValue('controlStyle') as string | undefined
  const data = handler.getValue('popupData') as PopupData | undefined
  // One costs gold, and hardly any other can be undone.
  const params = { data, touchHandler: handler, logInfo: { category: 'clans', action }, stakes: 'final' } as const
  return ShowPopup(tile, String(handler.getValue('popUpLayout')), touchController, params, controlStyle)
}

/**
 * Submits a change. When the server refuses it, the player reads why and stays where he is.
 *
 * @param onRefused comes before that
 */
export function submitClanChange(
  handler: TouchHandler,
  tile: Tile,
  request: ClanRequest,
  onAccepted: (answer: Accepted) => void,
  onRefused?: (code: unknown) => void,
): void {
  sendClanChange(tile, heedRepeats(request), (error, answer) => {
    if (!error) {
      onAccepted(answer)
      return
    }
    onRefused?.(getObjectValue(error, 'code'))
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

/** Records a change that the server has accepted and goes where the tile leads, to the operation page as a rule. */
export function followClanChange(tile: Tile, operation: PendingClanOperation, following: Following = {}): void {
  const { context, clearsHistory = false, addPageToNavHistory = false } = following
  const update = { ...addPendingOperation(operation), ...context }
  if (clearsHistory) app.controller.clearNavHistory()
  const { target, targetLayout } = tile.data
  if (target && targetLayout) {
    app.controller.transition(String(target), String(targetLayout), update, addPageToNavHistory)
  } else {
    app.controller.UpdateContext(update)
  }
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
