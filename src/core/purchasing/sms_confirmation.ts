import { app } from '../app.ts'
import { ValidatePhoneNumber } from '../phone_number.ts'
import { type Answered, askPurchaseHost } from './purchase_host.ts'

const ignore: Answered = () => {}

/** Asks the purchase host to confirm purchases by SMS from now on, or no more. It sends a code for the change itself. */
export function EnableIGP2FAStatus(enable: boolean, callback = ignore): void {
  const { controller } = app
  controller.igp_2fa_enabled = enable
  if (enable) askPurchaseHost('2fa/enable/', { phone: controller.igp_2fa_phone ?? '' }, callback)
  else askPurchaseHost('2fa/disable/', {}, callback)
}

/** @param otp the code from the SMS */
export function ConfirmIGP2FAStatusChange(enable: boolean, otp: string, callback = ignore): void {
  askPurchaseHost(`2fa/${enable ? 'enable' : 'disable'}/confirm/`, { otp }, callback)
}

type SmsStep = 'enableSMS' | 'badPhone' | 'bindSMS' | 'disableSMS' | 'bindNoSMS'

/** Which SMS has to come before a payment method is linked. A number that the player has typed is taken over if it is one. */
export function CheckSMSToggle(): SmsStep {
  const { controller } = app
  const { igp_2fa_required, igp_2fa_enabled, igp_2fa_enabledOld, igp_2fa_phoneChanged } = controller
  if (!igp_2fa_required && !igp_2fa_enabled) {
    return !!igp_2fa_enabled === !!igp_2fa_enabledOld ? 'bindNoSMS' : 'disableSMS'
  }
  if (!igp_2fa_phoneChanged) return 'bindSMS'
  const { valid, phone } = ValidatePhoneNumber(controller.igp_2fa_phoneUpdate)
  if (!valid) return 'badPhone'
  controller.igp_2fa_phone = phone
  return 'enableSMS'
}
