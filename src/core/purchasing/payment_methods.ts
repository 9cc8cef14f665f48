import { deviceRecord } from '../../platform/device.ts'
import { app } from '../app.ts'
import { safeParse } from '../apptools.ts'
import { asText, type DataRecord, isRecord, readRecord, readText } from '../data.ts'
import { textResolve } from '../localization.ts'
import { watchChoice, watchPage } from './current_purchase.ts'
import { failPurchase, HandlePurchasingError } from './orders.ts'
import { withPaymentToken } from './payment_token.ts'
import { type Answered, askPurchaseHost, type Fields } from './purchase_host.ts'

/** A way to pay. */
export interface PaymentMethodInfo extends DataRecord {
  payment_method: string
  /** It is linked to the player's account. */
  is_bound?: boolean
  /** JSON text: what was sent when it was linked. */
  meta?: string | null
  /** The share of the price that is charged on top, 0.05 for five per cent; a text may hold it too. */
  commission?: unknown
  /** What the player has typed, or the card provider has told: sent as `meta` when the method is linked. */
  metaUpdate?: DataRecord

  display_name?: string
  display_icon?: string
  commissionStr?: string
}

/** What the card provider has told of a card or an account. */
interface BindingData {
  nonce?: string
  meta?: DataRecord
}

interface MethodKind {
  name: string
  icon: string
  /** Cards and PayPal are linked at once, by the provider's word for them. */
  isCardProviders?: true
  /** What the link of an e-wallet needs, a code in an SMS follows. */
  walletFields?: () => Fields
}

/**
 * By the purchase host's names. A new e-wallet also needs a form in `common/shop/wallet_form.ts`, a place in
 * `purchase_state.ts` for what is typed there, and in the game's `layout_components/payment_methods.ts` the form's markup
 * and the page that `linkPaymentMethodLayouts` names. `services/shop/purchase_host.ts` offers it here. The purchase host's
 * list decides the order in which players read the ways to pay.
 */
const kinds: Record<string, MethodKind> = {
  braintree_paypal: { name: '::paypal', icon: 'payment_paypal', isCardProviders: true },
  braintree_credit_card: { name: '::credit_card', icon: 'payment_creditcard', isCardProviders: true },
  igp_yandex_money: {
    name: '::yandex',
    icon: 'payment_yandex',
    walletFields: () => ({
      login: app.controller.igp_yandex_login ?? '',
      sum: app.controller.igp_yandex_sum ?? '',
      device_id: deviceRecord().uuid,
      duration: app.controller.igp_yandex_duration || undefined,
    }),
  },
  igp_qiwi: {
    name: '::qiwi',
    icon: 'payment_qiwi',
    walletFields: () => ({ username: app.controller.igp_qiwi_username ?? '' }),
  },
  igp_platbox: {
    name: '::platbox',
    icon: 'payment_platbox',
    walletFields: () => ({ username: app.controller.ipg_platbox_id ?? '' }),
  },
}

const kindOf = (id: string): MethodKind | undefined => (Object.hasOwn(kinds, id) ? kinds[id] : undefined)

// Linking

/** Who has changed his mind meanwhile hears no more of it. */
function whileWanted(callback: Answered): Answered {
  const isStillWanted = watchChoice()
  return (error, answer) => {
    if (!isStillWanted()) return
    if (error === null) callback(null, answer)
    else failPurchase(error)
  }
}

/** Calls back on success only; a failure shows the error screen that the context names. */
export function bindIGPPaymentMethod(payment_method: string, { nonce, meta }: BindingData, callback: Answered): void {
  const kind = kindOf(payment_method)
  if (kind?.isCardProviders) {
    const fields = { payment_method, payment_method_nonce: nonce || undefined, meta: meta && JSON.stringify(meta) }
    askPurchaseHost('bind/', fields, whileWanted(callback))
  } else if (kind?.walletFields) {
    askPurchaseHost('bind/init/', { payment_method, ...kind.walletFields() }, whileWanted(callback))
  }
}

/** Links an e-wallet with the code from the SMS. */
export function confirmBindIGPPaymentMethod(payment_method: string, otp: string, callback: Answered): void {
  const { metaUpdate } = readRecord(app.controller.context['igp_payment_method'])
  const meta = isRecord(metaUpdate) ? JSON.stringify(metaUpdate) : undefined
  askPurchaseHost('bind/confirm/', { payment_method, otp, meta }, whileWanted(callback))
}

/**
 * Calls back on success only; a failure shows the error screen. It says that no money was taken, so it never comes while
 * a payment is on its way, nor in place of the page that tells of one.
 *
 * @param onEnd called first, whatever the answer
 */
export function unbindIGPPaymentMethod(payment_method: string, callback: Answered, onEnd?: () => void): void {
  const isStillThere = watchPage()
  askPurchaseHost('unbind/', { payment_method }, (error, answer) => {
    onEnd?.()
    if (error === null) callback(null, answer)
    else if (isStillThere() && !app.controller.purchase?.isPaying) HandlePurchasingError(error)
  })
}

// What the player can pay with

/** Reads how the player can pay, and whether an SMS confirms it. */
export const getPurchasingMethods = (callback?: Answered): void => askForMethods(callback, true)

/** @param mayRenewToken the token may have run out since it was got, as after a night in the background */
function askForMethods(callback: Answered | undefined, mayRenewToken: boolean): void {
  withPaymentToken(() => {
    const { controller } = app
    const { access_token, userStatedCountry } = controller
    if (!access_token || !userStatedCountry) {
      callback?.(access_token ? 'country not set' : 'signed out', null)
      return
    }
    askPurchaseHost('userinfo/', { user_country: userStatedCountry }, (error, answer, isRefused) => {
      if (isRefused && mayRenewToken) {
        controller.jvniToken = null
        askForMethods(callback, false)
        return
      }
      const methods = error === null ? keepUserInfo(safeParse(answer)) : null
      callback?.(error, methods)
    })
  })
}

/** Keeps the purchase host's answer, and gives its list of methods. */
function keepUserInfo(answer: unknown): PaymentMethodInfo[] | undefined {
  if (!isRecord(answer)) return undefined
  const { '2fa_required': isRequired, '2fa_enabled': isEnabled, '2fa_phone': phone, methods } = answer
  const list = Array.isArray(methods) ? (methods.filter(isRecord) as PaymentMethodInfo[]) : undefined
  Object.assign(app.controller, {
    igp_2fa_required: isRequired,
    igp_2fa_enabled: isEnabled,
    igp_2fa_enabledOld: isEnabled,
    igp_2fa_phone: asText(phone),
    igp_2fa_phoneChanged: false,
    igp_methods: Object.fromEntries((list ?? []).map((method) => [method.payment_method, describe(method)])),
  })
  return list
}

/** Adds what the screens show, to the record itself: the list and the controller share it. */
function describe(method: PaymentMethodInfo): PaymentMethodInfo {
  const commission = method.commission ? Number.parseFloat(String(method.commission)) : 0
  return Object.assign(method, {
    display_name: getHumanReadableMethodName(method),
    display_icon: getMethodIcon(method),
    commission,
    // 1.25 % is 1.3 %, whatever the last binary digit says.
    commissionStr: `${(Math.round(commission * 1000 + 1e-9) / 10).toFixed(1)}%`,
  })
}

function getHumanReadableMethodName({ payment_method, is_bound, meta }: PaymentMethodInfo): string {
  const isCard = payment_method === 'braintree_credit_card'
  const cardData = isCard && is_bound && readText(meta)
  const name = cardData ? nameOfCard(cardData) : textResolve(kindOf(payment_method)?.name ?? '')
  return is_bound === false ? `${textResolve('::new')} ${name}` : name
}

/** Its type and last digits, as they were kept when it was linked. */
function nameOfCard(meta: string): string {
  try {
    const { type, lastTwo } = readRecord(JSON.parse(meta))
    const name = readText(type) || textResolve('::credit_card')
    return lastTwo ? `${name} ${textResolve('::card_ending_in')}${lastTwo}` : name
  } catch {
    console.log(`Error parsing PM meta data${meta}`)
    return ''
  }
}

function getMethodIcon({ payment_method, meta }: PaymentMethodInfo): string {
  const cardData = payment_method === 'braintree_credit_card' ? readText(meta) : ''
  if (cardData.includes('Visa')) return 'payment_visa'
  return cardData.includes('MasterCard') ? 'payment_mastercard' : (kindOf(payment_method)?.icon ?? '')
}
