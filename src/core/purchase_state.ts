import type { Controller } from './app.ts'
import type { DataRecord } from './data.ts'
import type { Purchase } from './purchasing/current_purchase.ts'
import type { SyncPromise } from './syncObject.ts'

/** What the shop knows of the signed-in player, beside the billing country. */
export interface PurchaseState {
  /** Opens the purchase host; null when none could be got. */
  jvniToken?: string | null
  /** Where that token comes from. */
  paymentTokenLocation?: string
  /** While both are being asked for. */
  paymentTokenRequest?: SyncPromise<void> | undefined
  /** Its first step, which tells whether the player has a billing country. */
  countryRequest?: SyncPromise<unknown> | undefined
  /** The player has just chosen the country: the next order asks the purchase host to keep it. */
  UserCountrySet?: boolean
  /** Opens the form of the card-payment provider. */
  braintreeClientToken?: string | null
  /** The payment methods by their ids. */
  igp_methods?: Record<string, DataRecord>
  /** Under way. */
  purchase?: Purchase | undefined

  // Purchases that an SMS confirms

  igp_2fa_required?: boolean
  igp_2fa_enabled?: boolean
  /** As the purchase host last said. */
  igp_2fa_enabledOld?: boolean
  igp_2fa_phone?: string
  /** The number that is being typed. */
  igp_2fa_phoneUpdate?: string
  igp_2fa_phoneChanged?: boolean

  // What the player has typed into the forms of the e-wallets

  igp_yandex_login?: string
  igp_yandex_sum?: string
  igp_yandex_duration?: string
  igp_qiwi_username?: string
  ipg_platbox_id?: string
}

declare module './app.ts' {
  interface Controller extends PurchaseState {}
}

const nothing: Record<keyof PurchaseState | 'userStatedCountry', undefined> = {
  jvniToken: undefined,
  paymentTokenLocation: undefined,
  paymentTokenRequest: undefined,
  countryRequest: undefined,
  userStatedCountry: undefined,
  UserCountrySet: undefined,
  braintreeClientToken: undefined,
  igp_methods: undefined,
  purchase: undefined,
  igp_2fa_required: undefined,
  igp_2fa_enabled: undefined,
  igp_2fa_enabledOld: undefined,
  igp_2fa_phone: undefined,
  igp_2fa_phoneUpdate: undefined,
  igp_2fa_phoneChanged: undefined,
  igp_yandex_login: undefined,
  igp_yandex_sum: undefined,
  igp_yandex_duration: undefined,
  igp_qiwi_username: undefined,
  ipg_platbox_id: undefined,
}

/** The next player must not see how the last one pays. */
export const forgetPurchases = (controller: Controller): void => void Object.assign(controller, nothing)

/** The purchase host wants a code from an SMS for each purchase, and has no number to send it to. */
export const needsSmsSetUp = ({ igp_2fa_required, igp_2fa_enabled, igp_2fa_phone }: PurchaseState): boolean =>
  !!igp_2fa_required && (!igp_2fa_enabled || !igp_2fa_phone)
