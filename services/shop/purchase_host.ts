/*
 * Plays the purchase host: a GET names its call in the path, and the handler at the end turns the
 * query into a `Purchase`, finds the account by its payment token and runs the matching entry of
 * `calls`. The entries work on the wallets in the shared state. Cards are linked by `bind` at
 * once, e-wallets by `bind/init` and then `bind/confirm`. An order goes through `create_order`,
 * which may send a code, and then `pay`, which books gold and premium days. A `Refusal` thrown on
 * the way ends as status 402.
 */
import { Hono } from 'hono'
import { shopItems } from '../data/naval/shop_items.ts'
import { mayFail } from '../faults.ts'
import { Refusal } from '../refusal.ts'
import type { Account } from '../sessions.ts'
import type { Env, State } from '../state.ts'

interface Purchase {
  account: Account
  state: State
  /** A field that the call can't go without. */
  field(name: string): string
  optional(name: string): string | undefined
}

/**
 * Lists the methods that `userinfo` reports, in this order. One commission is text and the others
 * are numbers; they go out unconverted.
 */
const commissions: Record<string, number | string> = {
  braintree_credit_card: 0,
  braintree_paypal: 0,
  igp_yandex_money: 0.05,
  igp_qiwi: '0.035',
  igp_platbox: 0.1,
}

const isCardProviders = (method: string) => method.startsWith('braintree')

function checkCode({ state, field }: Purchase): void {
  if (!state.wallets.isGoodCode(field('otp'))) throw new Refusal('Wrong code')
}

const calls: Record<string, (purchase: Purchase) => unknown> = {
  userinfo({ account, state, field }) {
    // Called only for its refusal: the value isn't used, but a call without it ends as
    // `user_country_missing`.
    field('user_country')
    const { smsRequired, smsEnabled, phone, bound } = state.wallets.of(account.account_id)
    return {
      '2fa_required': smsRequired,
      '2fa_enabled': smsEnabled,
      '2fa_phone': phone,
      methods: Object.entries(commissions).map(([payment_method, commission]) => ({
        payment_method,
        is_bound: bound.has(payment_method),
        meta: bound.get(payment_method) ?? null,
        commission,
      })),
    }
  },

  '2fa/enable': ({ state, field }) => state.wallets.sendCode(field('phone'), 'Confirm purchases by SMS'),
  '2fa/disable': ({ account, state }) =>
    state.wallets.sendCode(state.wallets.of(account.account_id).phone, 'No more SMS for purchases'),
  '2fa/enable/confirm'(purchase) {
    checkCode(purchase)
    const { account, state } = purchase
    // The check has just matched the last SMS, so that SMS also holds the number being confirmed.
    Object.assign(state.wallets.of(account.account_id), {
      smsEnabled: true,
      phone: state.wallets.sent.at(-1)?.number,
    })
  },
  '2fa/disable/confirm'(purchase) {
    checkCode(purchase)
    purchase.state.wallets.of(purchase.account.account_id).smsEnabled = false
  },

  bind({ account, state, field, optional }) {
    if (!isCardProviders(field('payment_method'))) throw new Refusal('wrong_method')
    if (field('payment_method_nonce').includes('declined')) throw new Refusal('processor_declined')
    state.wallets.of(account.account_id).bound.set(field('payment_method'), optional('meta') ?? null)
  },
  'bind/init'({ account, state, field }) {
    const payment_method = field('payment_method')
    if (payment_method === 'igp_yandex_money') field('sum')
    const name = field(payment_method === 'igp_yandex_money' ? 'login' : 'username')
    state.wallets.beginBinding(account.account_id, payment_method)
    // As long as the wallet has no phone, the code goes to the login or user name given in this
    // call.
    state.wallets.sendCode(state.wallets.of(account.account_id).phone || name, `Link ${payment_method}`)
  },
  'bind/confirm'(purchase) {
    checkCode(purchase)
    const { account, state, field, optional } = purchase
    // `endBinding` clears the waiting method even when it doesn't match, so after `no_binding` the
    // player has to begin at `bind/init` again. A wrong code stops before this and leaves the
    // binding waiting.
    if (!state.wallets.endBinding(account.account_id, field('payment_method'))) throw new Refusal('no_binding')
    state.wallets.of(account.account_id).bound.set(field('payment_method'), optional('meta') ?? null)
  },
  unbind({ account, state, field }) {
    const { bound } = state.wallets.of(account.account_id)
    if (!bound.delete(field('payment_method'))) throw new Refusal('method_not_bound')
  },

  create_order({ account, state, field, optional }) {
    const { wallets } = state
    const wallet = wallets.of(account.account_id)
    const { smsRequired, smsEnabled, phone, bound } = wallet
    const [item_id, payment_method] = [field('item_id'), field('payment_method')]
    const item = shopItems.find(({ id }) => id === item_id)
    if (!item) throw new Refusal('unknown_item')
    if (!bound.has(payment_method)) throw new Refusal('method_not_bound')
    if (item.refusal) throw new Refusal(item.refusal)
    if (optional('set_user_country') === 'true') wallet.country = field('user_country')
    // Stored with the order, so `pay` goes by the settings of this moment, even if SMS is switched
    // off in between.
    const needsCode = smsRequired || smsEnabled
    if (needsCode) wallets.sendCode(phone, `Pay for ${item.name[0]}`)
    const order_uuid = wallets.order({ account_id: account.account_id, item_id, payment_method, needsCode })
    return { order_uuid, '2fa_sent': needsCode }
  },
  pay(purchase) {
    const { account, state, field } = purchase
    const order = state.wallets.orders.get(field('order_uuid'))
    if (order?.account_id !== account.account_id) throw new Refusal('unknown_order')
    // Counted before the refusals below, so attempts that fail on the method, the code or a repeat
    // count too.
    order.payRequests++
    if (order.payment_method !== field('payment_method')) throw new Refusal('wrong_method')
    if (order.isPaid) throw new Refusal('already_paid')
    if (order.needsCode) checkCode(purchase)
    // Set only after the code check: a wrong code leaves the order open for another try, while a
    // repeat after this gets `already_paid`.
    order.isPaid = true
    const { account_id, item_id } = order
    const { gold = 0, premiumDays } = shopItems.find(({ id }) => id === item_id)!
    // Bought gold lowers the spent amount, which may drop below zero: 200 spent and 1000 bought
    // gives -800.
    state.spentGold.set(account_id, (state.spentGold.get(account_id) ?? 0) - gold)
    if (premiumDays) state.addPremiumDays(account_id, premiumDays)
  },
}

/** Sells the naval game's items for money. It refuses in the status line of its answer. */
export const purchaseHost = new Hono<Env>()
  .get('/:host/purchase/braintree/token/', mayFail('purchase/braintree/token'), ({ text }) => text('test-cards-only'))
  .get(
    '/:host/purchase/:call{.+}/',
    mayFail(({ req }) => `purchase/${req.param('call')}`),
    ({ req, json, var: { state } }) => {
      try {
        const field = (name: string) => {
          const value = req.query(name)
          if (!value) throw new Refusal(`${name}_missing`)
          return value
        }
        const account = state.sessions.accountOfPayment(field('token'))
        // An unknown token turns into the text `undefined` here, so a `spa_id` of just that text
        // gets through; the `!account` test below stops it.
        if (String(account?.account_id) !== field('spa_id')) throw new Refusal('wrong_token')
        const call = req.param('call')
        // `Object.hasOwn` keeps inherited names such as `toString` from counting as calls.
        if (!account || !Object.hasOwn(calls, call)) throw new Refusal('unknown_call')
        return json(calls[call]?.({ account, state, field, optional: (name) => req.query(name) }) ?? {})
      } catch (error) {
        if (!(error instanceof Refusal)) throw error
        return new Response(null, { status: 402, statusText: error.code })
      }
    },
  )
