/*
 * Fetches the token for the card provider's forms, and takes over what the player has entered
 * there. The result's details go onto the chosen method in the global context, and the SMS
 * settings then decide which layout comes next.
 */
import { initNativeForm, type PaymentMethodResult } from '../../platform/card_payment.ts'
import { request } from '../../platform/http.ts'
import { app } from '../app.ts'
import { isRecord } from '../data.ts'
import { getRealmConfig, getRealmName } from '../realms.ts'
import { errorOf } from './purchase_host.ts'
import { CheckSMSToggle } from './sms_confirmation.ts'

/** Gets what opens the card provider's forms. */
export function getBraintreeClientToken(): void {
  const { controller } = app
  const url = `${getRealmConfig(getRealmName())['igpHost']}braintree/token/`
  request({ url, cache: 'no-store' }, (failure, answer) => {
    // An empty answer counts as a failure too, or it would overwrite a good token with an empty
    // text.
    const error = errorOf(failure, answer) ?? (answer ? null : 'An empty answer')
    console.log(`braintree/token/ ${error ?? 'is answered'}`)
    if (error !== null) {
      // One from before may still be good.
      controller.braintreeClientToken ??= null
      return
    }
    controller.braintreeClientToken = String(answer)
    initNativeForm(
      controller.braintreeClientToken,
      () => console.log('BT init OK!'),
      (error) => console.log(`BT init error = ${error}`),
    )
  })
}

const IN_PROGRESS = 'PremiumPurchase_InProgress'
const ENTER_CODE = 'PremiumPurchase_EnterSMSCode'

/**
 * The layout and the reason for each outcome of `CheckSMSToggle`; `bindNoSMS` alone skips the
 * code's screen.
 */
const nextSteps = {
  enableSMS: [ENTER_CODE, 'bindBTEnable2fa'],
  disableSMS: [ENTER_CODE, 'bindBTDisable2fa'],
  bindSMS: [ENTER_CODE, 'bindBTSame2fa'],
  bindNoSMS: [IN_PROGRESS, 'bindBT'],
} as const

/** Goes on with the card or the account that the player has given the provider. */
export function HandleBrainTreePaymentReceived(result?: PaymentMethodResult | null): void {
  if (!result) return
  const { controller } = app
  const { nonce, details, email } = result
  const method = controller.context['igp_payment_method']
  if (details && isRecord(method)) method['metaUpdate'] = { type: details.cardType, lastTwo: details.lastTwo }
  // Comes second, so an email replaces the card's details.
  if (email && isRecord(method)) method['metaUpdate'] = { email }
  // Without a nonce there is nothing to link: the method's details stay updated, but
  // `CheckSMSToggle` isn't called and no layout follows.
  const step = nonce ? CheckSMSToggle() : 'badPhone'
  if (step === 'badPhone') return
  const [layoutName, IGPProcessingReason] = nextSteps[step]
  controller.transition('@curr', layoutName, { igp_nonce: nonce, IGPProcessingReason })
}
