import { app } from '../../core/app.ts'
import { getObjectValue } from '../../core/apptools.ts'
import { ClosePopup } from '../../core/controls.ts'
import { readList } from '../../core/data.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { UNANSWERED_CHANGE, watchForNewOperation } from '../clan_helper.ts'
import { getPapi } from '../PAPI.ts'
import { showClanChangeSign } from './clan_change_sign.ts'

/** What the server answers to an accepted change. */
export interface Accepted {
  account_id?: number
  operation_id: number
  /** The members that it will dismiss. */
  excluded_account_id?: number[]
}

type Answered<Answer> = (error: unknown, answer: Answer) => void

/** Sends a change and calls back with the answer. */
export type ClanRequest<Answer = Accepted> = (answered: Answered<Answer>) => void

/**
 * Browsers send a request again by themselves when an old connection breaks. The server then refuses a change that it
 * has begun.
 */
export const heedRepeats =
  (request: ClanRequest): ClanRequest =>
  (answered) => {
    // By the time of the refusal a page may have told of the change already.
    const findNewOperation = watchForNewOperation()
    request((error, answer) => {
      if (getObjectValue(error, 'code') === undefined) {
        answered(error, answer)
        return
      }
      findNewOperation((operation_id) => (operation_id ? answered(null, { operation_id }) : answered(error, answer)))
    })
  }

export const isClanChangeSent = (): boolean => !!app.controller.context[UNANSWERED_CHANGE]

/**
 * Sends a change of a clan. Until the server has answered, no other one starts: it would be refused, over the success of
 * the first. The answer closes the tile's pop-up.
 *
 * @param request calls back with an error, or a list of them
 * @param onAnswer isn't called when nobody can tell whether the change was made
 */
export function sendClanChange<Answer>(tile: Tile, request: ClanRequest<Answer>, onAnswer: Answered<Answer>): void {
  if (isClanChangeSent()) {
    ClosePopup(tile)
    return
  }
  const sentAt = Date.now()
  app.controller.context[UNANSWERED_CHANGE] = sentAt
  const isUnderWay = () => app.controller.context[UNANSWERED_CHANGE] === sentAt
  const updateSign = showClanChangeSign(isUnderWay)
  request((error, answer) => {
    // By now another player may use the app.
    if (!isUnderWay()) return
    app.controller.context[UNANSWERED_CHANGE] = null
    updateSign()
    ClosePopup(tile)
    if (readList(error).some((one) => getObjectValue(one, 'isUnanswered'))) lookAtClan()
    else onAnswer(error, answer)
  })
}

/** The server knows what has become of the change. */
function lookAtClan(): void {
  forgetClanRecords()
  app.controller.transition('maincontent', 'clan_Test', {})
}

/** The next pages show the clan as it is now, and the gold that is left. */
export function forgetClanRecords(): void {
  const { account, clans } = getPapi()
  clans.flush(clans.info)
  clans.flush(clans.accountinfo)
  account.flush(account.info)
}
