import { app } from '../app.ts'
import { safeParse } from '../apptools.ts'
import { asText, readRecord, readText } from '../data.ts'
import { textResolve } from '../localization.ts'
import { beginPayment, endPurchase, showEnd, watchChoice } from './current_purchase.ts'
import { askPurchaseHost } from './purchase_host.ts'

/** What the e-wallets refuse with, as far as the player can do something about it. Nothing was paid then. */
const refusals = new Map([
  ['not_enough_funds', '::error_not_enough_funds'],
  ['authorization_reject', '::error_yandex_authorization_reject'],
  ['limit_exceeded', '::error_limit_exceeded'],
  ['ext_action_required', '::error_yandex_ext_action_required'],
])

const GENERAL_ERROR = '::error_purchasing_general_error'

function messageOf(error: string): string {
  const { payment_method } = readRecord(app.controller.context['igp_payment_method'])
  if (readText(payment_method).includes('braintree')) return textResolve(GENERAL_ERROR)
  return error.includes('_') ? textResolve(refusals.get(error) ?? GENERAL_ERROR) : error
}

/** Shows the error screen that the context names: none once the player has gone back, or signed out. */
export function HandlePurchasingError(error: string): void {
  const { context } = app.controller
  const { payment_target, layoutOnError } = context
  if (!payment_target) return
  context['purcahse_error'] = messageOf(error)
  showEnd(readText(payment_target), readText(layoutOnError))
}

/** The purchase under way ends on the error screen. */
export function failPurchase(error: string): void {
  endPurchase()
  HandlePurchasingError(error)
}

/**
 * Orders an item and pays for it, unless the purchase host has sent an SMS: then `makePayment` follows with the code.
 * Who has chosen another item, method or country meanwhile, or has gone back, pays nothing.
 */
export function placeOrder(payment_method: string, item_id: string, onCodeSent?: () => void): void {
  const { controller } = app
  // The page shows how that one ends.
  if (controller.purchase?.isPaying) return
  const { userStatedCountry, UserCountrySet } = controller
  const purchase_item = readRecord(controller.context['purchase_item'])
  const { country = userStatedCountry } = purchase_item
  if (userStatedCountry && country !== userStatedCountry) {
    // Since he saw the price, the player has moved to a country that has another one.
    failPurchase(GENERAL_ERROR)
    return
  }
  // A code must never pay for an earlier order.
  purchase_item['order_uuid'] = undefined
  const isStillWanted = watchChoice()

  const fields = {
    item_id,
    payment_method,
    user_country: userStatedCountry ?? '',
    client_id: 'zeph_assistant',
    set_user_country: UserCountrySet ? 'true' : undefined,
  }
  askPurchaseHost('create_order/', fields, (error, answer) => {
    // A country that was confirmed since then goes with the next order.
    if (error === null && UserCountrySet && controller.userStatedCountry === userStatedCountry) {
      controller.UserCountrySet = false
    }
    if (!isStillWanted()) return
    if (error !== null) {
      failPurchase(error)
      return
    }
    const order = readRecord(safeParse(answer))
    const order_uuid = asText(order['order_uuid'])
    purchase_item['order_uuid'] = order_uuid
    if (!order_uuid) failPurchase(GENERAL_ERROR)
    else if (/^(true|1)$/i.test(String(order['2fa_sent']))) onCodeSent?.()
    else makePayment(payment_method, order_uuid)
  })
}

/** Says that nobody knows how a payment has ended. */
const UNANSWERED = 'PremiumPurchase_Unanswered'

/**
 * Says that a payment was refused, and that it may have gone through before: when a connection breaks, the browser sends
 * the request again by itself, and what the player reads then is the refusal to take an order's money twice.
 */
const REFUSED = 'PremiumPurchase_Refused'

/**
 * Pays for an order. Nothing stops that any more, so the player sees how it ends wherever he is by then.
 *
 * @param otp the code from the SMS
 */
export function makePayment(payment_method: string, order_uuid: string, otp?: string): void {
  const { controller } = app
  if (controller.purchase?.isPaying) return
  const { purchase_item, igp_payment_method, payment_target, layoutOnSuccess, layoutOnError } = controller.context
  const endPayment = beginPayment()
  const user_country = controller.userStatedCountry ?? ''
  const fields = { order_uuid, payment_method, user_country, otp: otp || undefined }
  askPurchaseHost('pay/', fields, (error, _answer, isRefused) => {
    if (!endPayment()) return
    // Meanwhile the context may have got another item: the next screen is about this one.
    Object.assign(controller.context, {
      purchase_item,
      igp_payment_method,
      payment_target,
      layoutOnSuccess,
      layoutOnError,
    })
    if (error === null) showEnd(readText(payment_target), readText(layoutOnSuccess))
    else if (isRefused && refusals.has(error)) HandlePurchasingError(error)
    else showEnd(readText(payment_target), isRefused ? REFUSED : UNANSWERED)
  })
}
