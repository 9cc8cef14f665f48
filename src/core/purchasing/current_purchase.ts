import { app } from '../app.ts'

/** What the player has confirmed. */
interface Choice {
  /** The records of item and method, as the screens hold them. */
  purchase_item: unknown
  igp_payment_method: unknown
  /** Another one has other prices, and other ways to pay. */
  userStatedCountry: string | undefined
}

export interface Purchase extends Choice {
  /** The money is on its way, and nothing stops it any more. */
  isPaying: boolean
}

export function chosen(): Choice {
  const { context, userStatedCountry } = app.controller
  const { purchase_item, igp_payment_method } = context
  return { purchase_item, igp_payment_method, userStatedCountry }
}

const isChosen = (choice: Choice) =>
  Object.entries(chosen()).every(([name, value]) => choice[name as keyof Choice] === value)

/**
 * Begins to buy what the screens hold. False while just that is under way, as after a double tap, or while a payment is:
 * the page that is shown then waits for the same end.
 */
export function beginPurchase(): boolean {
  const { controller } = app
  const { purchase } = controller
  const isUnderWay = !!purchase && !!purchase.igp_payment_method && isChosen(purchase)
  if (purchase?.isPaying || isUnderWay) return false
  controller.purchase = { ...chosen(), isPaying: false }
  return true
}

/** What is begun next is a purchase of its own, be it of the same item. Money that is on its way has an end of its own. */
export function endPurchase(): void {
  const { controller } = app
  if (!controller.purchase?.isPaying) controller.purchase = undefined
}

/**
 * The money is on its way. What this returns is called when the answer is there, and tells whether the player is still the
 * one who pays: another must not see it.
 */
export function beginPayment(): () => boolean {
  const { controller } = app
  const purchase = { ...chosen(), isPaying: true }
  controller.purchase = purchase
  return () => {
    if (controller.purchase !== purchase) return false
    controller.purchase = undefined
    // The next page asks for his gold anew.
    controller.getPapi()?.flush('account/info', controller.account_id)
    return true
  }
}

/** For how long a player who taps or goes back still means the page before, ms. */
const SURPRISE = 1200

/** A page that has just come can't be tapped away unread. */
export function holdPage(): void {
  const ignoreTouches = (isIgnored: boolean) => {
    app.controller.prohibitBackButton = isIgnored
    document.body.inert = isIgnored
  }
  ignoreTouches(true)
  setTimeout(ignoreTouches, SURPRISE, false)
}

/** Shows how a purchase has ended, wherever the player is by then: nothing tells him so later. */
export function showEnd(target: string, layoutName: string): void {
  const { controller } = app
  controller.interrupt(target, layoutName)
  // The menu may lie over it.
  controller.OnCancel()
  holdPage()
}

/**
 * For steps that take time: tells later whether the player still wants what he wants now. Who goes back finds copies of
 * the records in the context, who chooses anew other ones.
 */
export function watchChoice(): () => boolean {
  const choice = chosen()
  return () => isChosen(choice)
}

/** The same for the page that he is on: its tiles are others once it has been built anew, as after a turn of the phone. */
export function watchPage(): () => boolean {
  const { controller } = app
  const pageName = controller.curNavEntry?.payload
  return () => controller.curNavEntry?.payload === pageName
}
