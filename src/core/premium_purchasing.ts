/**
 * The client of the purchase host, which sells items of the naval game for money. It keeps nothing itself: what it
 * learns of the player lies on the controller and in the global context, where the shop's screens read it.
 *
 * What loads the client late, by `import()`, names the module itself: a late module that only hands on others has the
 * build cut the files of the start into small pieces, which are larger together.
 */
export { getBraintreeClientToken, HandleBrainTreePaymentReceived } from './purchasing/card_provider.ts'
export {
  beginPayment,
  beginPurchase,
  endPurchase,
  holdPage,
  showEnd,
  watchChoice,
  watchPage,
} from './purchasing/current_purchase.ts'
export { makePayment, placeOrder } from './purchasing/orders.ts'
export {
  bindIGPPaymentMethod,
  confirmBindIGPPaymentMethod,
  getPurchasingMethods,
  type PaymentMethodInfo,
  unbindIGPPaymentMethod,
} from './purchasing/payment_methods.ts'
export { withCountry, withPaymentToken } from './purchasing/payment_token.ts'
export { CheckSMSToggle, ConfirmIGP2FAStatusChange, EnableIGP2FAStatus } from './purchasing/sms_confirmation.ts'
