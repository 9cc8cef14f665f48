/*
 * Runs the shop's client against a simulated purchase host, from the login to payments and the
 * linking of payment methods. Each test starts with a new app and signs in, which empties the list
 * of requests, so what is counted afterwards belongs to the test itself. Results are read from the
 * requests sent, from the host's own records, from the controller and from the layouts given to
 * the mocked `transition`. Orders return no promise, so the tests wait for a layout, a field or a
 * log line before they check that something was not done.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { Fault } from '../../services/faults.ts'
import { stubLoginWindow } from '../../test/support/login_window.ts'
import { createNavalApp } from '../../test/support/naval_app.ts'
import type { Controller } from './app.ts'
import * as shop from './premium_purchasing.ts'

let app: ReturnType<typeof createNavalApp> & { controller: Controller }

const sent = () => app.network.requests.filter(({ path }) => path.includes('/purchase/'))
/**
 * Keeps what follows "/purchase/", so a path that ends in "/purchase/pay/" is compared as "pay/".
 */
const paths = () => sent().map(({ path }) => path.split('/purchase/')[1])
/**
 * Asks the simulated host what was really paid, which the client's own screens can't prove.
 */
const payments = async () => (await app.network.control.look()).payments
const lastCode = async () => (await app.network.control.look()).sms.at(-1)?.code ?? ''
/**
 * The second argument of each `transition` so far, in order. The login's own 'app' is among them,
 * so tests look at the last one, at a count, or for a name.
 */
const layoutsShown = () => vi.mocked(app.controller.transition).mock.calls.map(([, layoutName]) => layoutName)

/** Calls back when the purchase host has answered. */
const answerTo = (ask: (callback: (error: string | null, answer?: unknown) => void) => void) =>
  new Promise<[error: string | null, answer: unknown]>((resolve) => ask((error, answer) => resolve([error, answer])))

/**
 * Leaves the app at rest after a login. The window is stubbed before `DoLogin` needs it, and the
 * waits let the login's own requests for the card token and the methods finish; a late one would
 * otherwise be counted among those of the test.
 */
async function signIn(nickname: string): Promise<void> {
  await new Promise<void>((done) => app.applet.appCheckVersionAndStartForData(done))
  const login = stubLoginWindow()
  app.controller.authHandler.DoLogin()
  await login.press(`Sign in as ${nickname}`)
  await vi.waitFor(() => expect(app.controller.braintreeClientToken).toBe('test-cards-only'))
  // The login reads the methods where it knows the country.
  if (app.controller.userStatedCountry) {
    await vi.waitFor(() => expect(app.controller.igp_methods).toBeDefined())
  }
  // Empties the array in place, so that `sent` and `paths` start from nothing after the login.
  app.network.requests.length = 0
}

/** What the shop's screens have chosen. */
function choose(payment_method: string, item_id: string) {
  // Writes into the controller's present context and returns that same object, so a test can
  // change a choice while an order is under way.
  const { context } = app.controller
  Object.assign(context, {
    purchase_item: { id: item_id },
    igp_payment_method: { payment_method },
    payment_target: 'maincontent',
    layoutOnSuccess: 'paid',
    layoutOnError: 'failed',
  })
  return context
}

// The storage is cleared before the app is made, so the new app can't start with what the last
// test stored there.
beforeEach(() => {
  localStorage.clear()
  app = createNavalApp()
})

test('the login ends with the ways to pay, as the screens show them', async () => {
  await signIn('DoubleKnot')
  const { igp_methods = {}, igp_2fa_required, igp_2fa_phone } = app.controller
  expect([igp_2fa_required, igp_2fa_phone]).toEqual([true, '12125550123'])
  const shown = Object.values(igp_methods).map(
    ({ display_name, display_icon, commissionStr }) => `${display_name}, ${display_icon}, ${commissionStr}`,
  )
  expect(shown).toEqual([
    'Visa ending in xx11, payment_visa, 0.0%',
    'New Paypal, payment_paypal, 0.0%',
    'Yandex, payment_yandex, 5.0%',
    'New Qiwi, payment_qiwi, 3.5%',
    'New Platbox, payment_platbox, 10.0%',
  ])
})

// The host's JSON holds 12125550123 without quotes, and the controller must still end up with
// text.
test('the phone number may come as a number', async () => {
  await signIn('SaltyBiscuit')
  await app.network.control.send({ fault: { call: 'purchase/userinfo', json: { '2fa_phone': 12125550123 } } })
  await answerTo(shop.getPurchasingMethods)
  expect(app.controller.igp_2fa_phone).toBe('12125550123')
})

// Covers a token that is there but no longer accepted, and one that could not be got. The caller
// must notice neither: no error, and a list with at least one method.
test.each(['has run out', null])(
  'the next look at the ways to pay brings another payment token when the last one is: %s',
  async (token) => {
    await signIn('SaltyBiscuit')
    app.controller.jvniToken = token
    const [error, methods] = await answerTo(shop.getPurchasingMethods)
    expect([error, methods]).toEqual([null, expect.arrayContaining([expect.anything()])])
  },
)

test('an empty answer takes no good token of the card provider away', async () => {
  // The login has already fetched a good token and logged a line for it, hence the count before
  // and after. An empty text counts as an error in the client, whose `??=` then leaves the token
  // it has.
  await signIn('SaltyBiscuit')
  const answers = () => app.log.filter((line) => line.startsWith('braintree/token/')).length
  const before = answers()
  await app.network.control.send({ fault: { call: 'purchase/braintree/token', text: '' } })
  shop.getBraintreeClientToken()
  await vi.waitFor(() => expect(answers()).toBe(before + 1))
  expect(app.controller.braintreeClientToken).toBe('test-cards-only')
})

// The callback gets its error without any request to the purchase host.
test('without a billing country nothing is asked', async () => {
  await signIn('DryDock')
  expect(await answerTo(shop.getPurchasingMethods)).toEqual(['country not set', null])
  expect(sent()).toEqual([])
})

// `UserCountrySet` makes the first order carry the country. After two orders the paths are create,
// pay, create, pay, so index 2 is the second order, which must no longer ask for the country to be
// kept.
test('an order without an SMS is paid at once, and the country is stored once', async () => {
  await signIn('SaltyBiscuit')
  app.controller.UserCountrySet = true
  choose('braintree_credit_card', 'grey-lady')
  shop.placeOrder('braintree_credit_card', 'grey-lady')
  await vi.waitFor(() => expect(layoutsShown()).toContain('paid'))
  expect(paths()).toEqual(['create_order/', 'pay/'])
  expect(sent()[0]?.fields).toMatchObject({ spa_id: '61000001', set_user_country: 'true', user_country: 'US' })
  expect(await payments()).toMatchObject([{ item_id: 'grey-lady', payment_method: 'braintree_credit_card' }])

  shop.placeOrder('braintree_credit_card', 'grey-lady')
  await vi.waitFor(() => expect(paths()).toHaveLength(4))
  expect(sent()[2]?.fields).not.toHaveProperty('set_user_country')
})

// Three rounds: another item, another method, and another item while the order itself fails with
// 500. In the second round the new method has the same `payment_method` as the old one, so a
// client that compared just the names would go on to pay.
test('who has chosen another method or gone back meanwhile pays nothing and sees no error', async () => {
  await signIn('SaltyBiscuit')
  for (const [key, fault] of [
    ['purchase_item', undefined],
    ['igp_payment_method', undefined],
    ['purchase_item', { status: 500 }],
  ] as const) {
    if (fault) await app.network.control.send({ fault: { call: 'purchase/create_order', ...fault } })
    const context = choose('braintree_credit_card', 'grey-lady')
    const shownBefore = layoutsShown().length
    const answers = app.log.filter((line) => line.startsWith('create_order')).length
    shop.placeOrder('braintree_credit_card', 'grey-lady')
    // Runs before the order's answer can arrive, because nothing is awaited since `placeOrder`.
    // The object has both an id and a method, so it fits either key.
    context[key] = { payment_method: 'braintree_credit_card', id: 'paper-crane' }
    await vi.waitFor(() => expect(app.log.filter((line) => line.startsWith('create_order'))).toHaveLength(answers + 1))
    // The answer has been logged by now, and neither the success nor the error layout may have
    // followed.
    expect(layoutsShown()).toHaveLength(shownBefore)
  }
  expect(paths()).not.toContain('pay/')
})

// The answer to the order for US must not clear the mark set for DE meanwhile. It is still set
// when the second order goes out, which carries DE, and is false once that one is paid.
test('who changes his country while an order is slow pays nothing, and the next order has the new one kept', async () => {
  await signIn('SaltyBiscuit')
  choose('braintree_credit_card', 'grey-lady')
  app.controller.UserCountrySet = true
  shop.placeOrder('braintree_credit_card', 'grey-lady')
  Object.assign(app.controller, { userStatedCountry: 'DE', UserCountrySet: true })
  await vi.waitFor(() => expect(app.log).toContain('create_order/ is answered'))
  // The order was created but not paid, and 'app' is the layout that the login has shown.
  expect([paths(), layoutsShown()]).toEqual([['create_order/'], ['app']])

  shop.placeOrder('braintree_credit_card', 'grey-lady')
  await vi.waitFor(() => expect(layoutsShown()).toContain('paid'))
  expect(sent()[1]?.fields).toMatchObject({ set_user_country: 'true', user_country: 'DE' })
  expect(app.controller.UserCountrySet).toBe(false)
})

// The item carries the country its price was for, DE, while the player's is US. The refusal comes
// before `placeOrder` returns, so nothing is awaited here.
test('who has moved to another country since he saw the price orders nothing, and is told so', async () => {
  await signIn('SaltyBiscuit')
  const context = choose('braintree_credit_card', 'grey-lady')
  Object.assign(context['purchase_item'] as object, { country: 'DE' })
  shop.placeOrder('braintree_credit_card', 'grey-lady')
  expect(layoutsShown().at(-1)).toBe('failed')
  expect(paths()).toEqual([])
})

test('an SMS confirms an order: a wrong code pays nothing, two taps with the right one pay once', async () => {
  await signIn('DoubleKnot')
  const context = choose('igp_yandex_money', 'premium-30')
  shop.placeOrder('igp_yandex_money', 'premium-30')
  // The order's id is written onto the chosen item, from where `makePayment` is given it.
  const item = context['purchase_item'] as { order_uuid?: string }
  await vi.waitFor(() => expect(item.order_uuid).toBeTruthy())
  expect(paths()).toEqual(['create_order/'])

  shop.makePayment('igp_yandex_money', item.order_uuid!, '1')
  await vi.waitFor(() => expect(layoutsShown()).toContain('PremiumPurchase_Refused'))
  expect(await payments()).toEqual([])
  // The refused code has not used up the order: the same id is paid below with the code from the
  // SMS.
  const code = await lastCode()
  // Both taps come before an answer. Of the two 'pay/' in the list below, the first belongs to the
  // wrong code, so the two taps have sent one request between them.
  for (let tap = 0; tap < 2; tap++) shop.makePayment('igp_yandex_money', item.order_uuid!, code)
  await vi.waitFor(() => expect(layoutsShown()).toContain('paid'))
  expect(paths()).toEqual(['create_order/', 'pay/', 'pay/'])
  expect(await payments()).toHaveLength(1)
})

// The host may say yes as a boolean, a text or a number. In each case `onCodeSent` is called and
// no payment follows; a client that knew only `true` would try to pay without the code.
test.each([true, 'true', 1])('an order that says %j of an SMS waits for its code', async (isSent) => {
  await signIn('SaltyBiscuit')
  const json = { order_uuid: 'order', '2fa_sent': isSent }
  await app.network.control.send({ fault: { call: 'purchase/create_order', json } })
  choose('braintree_credit_card', 'grey-lady')
  await new Promise<void>((onCodeSent) => shop.placeOrder('braintree_credit_card', 'grey-lady', onCodeSent))
  expect(paths()).toEqual(['create_order/'])
})

/**
 * A page in place of the host's answer, such as a public network gives before one has signed in to
 * it.
 */
const webPage = { text: ' <html>Welcome to the hotel network</html>' }
// A payment whose outcome is unclear (a web page, a bare error status, 500) leads to a layout of
// its own, apart from a refusal by 400 or 402. An empty text or an empty list of errors counts as
// paid. An order without an `order_uuid` fails even if it says that an SMS was sent.
test.each<[call: string, answer: Partial<Fault>, layoutName: string]>([
  ['pay', webPage, 'PremiumPurchase_Unanswered'],
  ['pay', { json: { status: 'error' } }, 'PremiumPurchase_Unanswered'],
  ['pay', { status: 500 }, 'PremiumPurchase_Unanswered'],
  ['pay', { status: 400 }, 'PremiumPurchase_Refused'],
  ['pay', { status: 402, statusText: 'not_enough_funds' }, 'failed'],
  ['pay', { text: '' }, 'paid'],
  ['pay', { json: { error: [] } }, 'paid'],
  ['create_order', webPage, 'failed'],
  ['create_order', { json: { '2fa_sent': true } }, 'failed'],
])('"%s/" answered with %j leads to %s', async (call, answer, layoutName) => {
  await signIn('SaltyBiscuit')
  await app.network.control.send({ fault: { call: `purchase/${call}`, ...answer } })
  choose('braintree_credit_card', 'grey-lady')
  shop.placeOrder('braintree_credit_card', 'grey-lady')
  await vi.waitFor(() => expect(layoutsShown().at(-1)).toBe(layoutName))
  // The last request is the one that was disturbed, so a failed order has led to no payment.
  expect(paths().at(-1)).toBe(`${call}/`)
})

// A known code gets its own message with `igp_qiwi` but the general one with a card. Text that
// already reads as a sentence is passed on, while an unknown code is not shown to the player.
test.each([
  ['igp_qiwi', 'not_enough_funds', 'Not enough funds.'],
  ['igp_qiwi', 'some_other_code', 'Unable to complete transaction.'],
  ['igp_qiwi', 'Card expired', 'Card expired'],
  ['braintree_credit_card', 'not_enough_funds', 'Unable to complete transaction.'],
])('%s: "%s" is told as "%s"', async (payment_method, refusal, message) => {
  await signIn(payment_method === 'igp_qiwi' ? 'DeepPocket' : 'SaltyBiscuit')
  // The item's id tells the simulated host which refusal to give.
  choose(payment_method, `refused-${refusal}`)
  shop.placeOrder(payment_method, `refused-${refusal}`)
  await vi.waitFor(() => expect(app.controller.transition).toHaveBeenCalledWith('maincontent', 'failed'))
  expect(app.controller.context['purcahse_error']).toBe(message)
})

test('an e-wallet is linked with the code from the SMS, and can be removed', async () => {
  await signIn('SaltyBiscuit')
  // Fetches the methods anew at each step, so the checks see what the host holds and not what the
  // client assumes.
  const qiwi = async () => {
    const [, methods] = await answerTo(shop.getPurchasingMethods)
    return (methods as shop.PaymentMethodInfo[]).find(({ payment_method }) => payment_method === 'igp_qiwi')
  }
  app.controller.igp_qiwi_username = 'salty'
  // Replaces the method that `choose` has just set by one with the user name in `metaUpdate`,
  // which comes back as JSON text in `meta`.
  choose('igp_qiwi', '')['igp_payment_method'] = { payment_method: 'igp_qiwi', metaUpdate: { username: 'salty' } }
  await answerTo((callback) => shop.bindIGPPaymentMethod('igp_qiwi', {}, callback))
  expect(await qiwi()).toMatchObject({ is_bound: false })
  const code = await lastCode()
  await answerTo((callback) => shop.confirmBindIGPPaymentMethod('igp_qiwi', code, callback))
  expect(await qiwi()).toMatchObject({ is_bound: true, meta: '{"username":"salty"}' })
  await answerTo((callback) => shop.unbindIGPPaymentMethod('igp_qiwi', callback))
  expect(await qiwi()).toMatchObject({ is_bound: false })
})

// Three ways of having left the page before the failure arrives: a new context object, a payment
// under way, and another page in the history. An interruption would then disturb something
// unrelated.
test.each<[who: string, act: () => void]>([
  ['goes back, or signs out,', () => Object.assign(app.controller, { context: {} })],
  ['pays', () => Object.assign(app.controller, { purchase: { isPaying: true } })],
  ['has ordered for sarvels', () => app.controller.pushNavHistory('maincontent', 'shopProcessing')],
])('who %s before the removal of a payment method has failed stays where he is', async (_, act) => {
  await signIn('SaltyBiscuit')
  choose('braintree_credit_card', '')
  await app.network.control.send({ fault: { call: 'purchase/unbind', status: 402 } })
  // The promise's function runs at once, so the removal has been asked for before `act` changes
  // the state. The end callback must come even though the removal fails, or the wait below would
  // not finish.
  const end = new Promise<void>((onEnd) =>
    shop.unbindIGPPaymentMethod('braintree_credit_card', () => expect.unreachable(), onEnd),
  )
  act()
  await end
  expect(app.controller.interrupt).not.toHaveBeenCalled()
})

// The changes add up from one step to the next. With nothing changed an SMS goes to the known
// number; a bad new number leaves the old one in place, and a good one is stored as digits.
// Switching the SMS off needs a step of its own until `igp_2fa_enabledOld` is false as well.
test('which SMS comes before a payment method is linked', async () => {
  await signIn('DeepPocket')
  const { controller } = app
  const steps = (changes: object) => {
    Object.assign(controller, changes)
    return shop.CheckSMSToggle()
  }
  expect(steps({})).toBe('bindSMS')
  expect(steps({ igp_2fa_phoneChanged: true, igp_2fa_phoneUpdate: '12.3' })).toBe('badPhone')
  expect(controller.igp_2fa_phone).toBe('79161234567')
  expect(steps({ igp_2fa_phoneUpdate: '+7 (916) 765-43-21' })).toBe('enableSMS')
  expect(controller.igp_2fa_phone).toBe('79167654321')
  expect(steps({ igp_2fa_enabled: false })).toBe('disableSMS')
  expect(steps({ igp_2fa_enabledOld: false })).toBe('bindNoSMS')
})

test('what the card provider hands over leads on, unless the phone number is none', async () => {
  await signIn('SaltyBiscuit')
  const { controller } = app
  const method: Record<string, unknown> = { payment_method: 'braintree_credit_card' }
  controller.context['igp_payment_method'] = method
  const details = { cardType: 'Visa', lastTwo: '81' }
  shop.HandleBrainTreePaymentReceived({ details })
  expect(method['metaUpdate']).toEqual({ type: 'Visa', lastTwo: '81' })
  const shown = layoutsShown().length

  Object.assign(controller, { igp_2fa_enabled: true, igp_2fa_phoneChanged: true, igp_2fa_phoneUpdate: '?' })
  // Details and an email come together here, and the email replaces the card's details. The number
  // '?' holds the player on the page, so the count of layouts stays the same.
  shop.HandleBrainTreePaymentReceived({ nonce: 'once', details, email: 'a@b.test' })
  expect([method['metaUpdate'], layoutsShown().length]).toEqual([{ email: 'a@b.test' }, shown])
  // Without a changed number the typed '?' is no longer looked at, and the same kind of result
  // leads to the code's screen.
  controller.igp_2fa_phoneChanged = false
  shop.HandleBrainTreePaymentReceived({ nonce: 'once' })
  expect(controller.transition).toHaveBeenLastCalledWith('@curr', 'PremiumPurchase_EnterSMSCode', {
    igp_nonce: 'once',
    IGPProcessingReason: 'bindBTSame2fa',
  })
})

test('no token, code or phone number gets into the log', async () => {
  await signIn('DoubleKnot')
  const { jvniToken = '', access_token = '' } = app.controller
  choose('igp_yandex_money', 'premium-30')
  shop.placeOrder('igp_yandex_money', 'premium-30')
  await vi.waitFor(() => expect(app.log).toContain('create_order/ is answered'))
  // `signIn` empties the requests but not the log, so the lines of the login are searched along
  // with those of the order.
  const log = app.log.join('\n')
  for (const secret of [jvniToken!, access_token, '12125550123', 'test-cards-only']) expect(log).not.toContain(secret)
})
