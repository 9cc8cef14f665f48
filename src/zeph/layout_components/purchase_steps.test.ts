/*
 * Drives the purchase steps in the running app and disturbs each request to the purchase host in
 * turn, to see that an item is paid at most once and that the page tells the truth about it.
 * openShop signs in and swaps the pages before the payment for plain ones. The main test wraps
 * fetch, so that an event happens when the host has already acted but the app has not yet heard of
 * it. Each round then compares the new payments and the page shown with what endAfter predicts.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { stubLoginWindow } from '../../../test/support/login_window.ts'
import { createNavalApp } from '../../../test/support/naval_app.ts'
import { column } from '../../../test/support/testApp.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import { app, type Controller } from '../../core/app.ts'

afterEach(() => vi.unstubAllGlobals())

/** The real shop from the choice of a payment method on, with a plain page for the items before it. */
async function openShop(nickname: string) {
  const { log, network, controller, applet } = createNavalApp()
  const shop: Controller = controller
  // The start reports through a callback; signing in has to wait for it.
  await new Promise<void>((done) => applet.appCheckVersionAndStartForData(done))
  const login = stubLoginWindow()
  controller.authHandler.DoLogin()
  await login.press(`Sign in as ${nickname}`)
  // buy() copies its method out of igp_methods, and before they arrive it would get an empty
  // choice.
  await vi.waitFor(() => expect(shop.igp_methods).toBeDefined())

  // Brings back the real transition; with the mock in place no page would change.
  vi.mocked(controller.transition).mockRestore()
  controller.EulaAcceptedTimeStamp = Date.now()
  // Has to happen before buildApp. The item page prints the name from the context, which is how
  // the test later tells which item is on show.
  Object.assign(controller.layouts, {
    splashScreen: column('*'),
    app: column('*', { id: 'maincontent', content: 'item' }),
    methods: column(1),
    item: column(1, { renderer: 'HtmlTemplate', data: { html: '{{context.purchase_item.name}}' } }),
  })
  document.body.innerHTML = '<div id="outercontainer"></div>'
  app.container = document.getElementById('outercontainer')!
  controller.buildApp()
  // It brings the shop's plug-ins.
  controller.transition('maincontent', 'PremiumPurchase_Error')
  await vi.waitFor(() => expect(document.body.textContent).toContain('no funds'))
  return { log, network, controller, shop }
}

const IN_PROGRESS = 'PremiumPurchase_InProgress'
const ENTER_CODE = 'PremiumPurchase_EnterSMSCode'

interface Way {
  captain: string
  method: string
  /** The first page after the method is chosen, or linked, and why it is shown. */
  page: string
  reason: string
  /** To the purchase host, in this order. */
  requests: string[]
}

/**
 * The captain decides whether a code is asked for: the same card and reason lead SaltyBiscuit
 * straight to the progress page and DoubleKnot to the code. Every request listed is disturbed by
 * every event, so the 19 requests here make 95 purchases.
 */
const ways: Record<string, Way> = {
  'a linked card': {
    captain: 'SaltyBiscuit',
    method: 'braintree_credit_card',
    page: IN_PROGRESS,
    reason: 'purchaseOTP',
    requests: ['create_order', 'pay'],
  },
  'a linked card, and a code': {
    captain: 'DoubleKnot',
    method: 'braintree_credit_card',
    page: 'PremiumPurchase_EnterSMSCodeToConfirmPurchase',
    reason: 'purchaseOTP',
    requests: ['create_order', 'pay'],
  },
  'a new account': {
    captain: 'SaltyBiscuit',
    method: 'braintree_paypal',
    page: IN_PROGRESS,
    reason: 'bindBT',
    requests: ['bind', 'create_order', 'pay'],
  },
  'a new account, and a code': {
    captain: 'DoubleKnot',
    method: 'braintree_paypal',
    page: ENTER_CODE,
    reason: 'bindBTSame2fa',
    requests: ['bind', 'create_order', 'pay'],
  },
  'a new account, and codes from now on': {
    captain: 'DoubleKnot',
    method: 'braintree_paypal',
    page: ENTER_CODE,
    reason: 'bindBTEnable2fa',
    requests: ['2fa/enable', '2fa/enable/confirm', 'bind', 'create_order', 'pay'],
  },
  'a new e-wallet': {
    captain: 'DoubleKnot',
    method: 'igp_qiwi',
    page: ENTER_CODE,
    reason: 'bindYandexQiwiSame2fa',
    requests: ['bind/init', 'bind/confirm', 'create_order', 'pay'],
  },
}

/** What may happen between a request and its answer. */
type Event = 'double taps' | 'back, and the same again' | 'another item' | 'the app is left and resumed' | 'no answer'

/** How a purchase ends after that: what is paid, and what the page says. */
function endAfter(event: Event, request: string): string {
  const isPaying = request === 'pay'
  // Before the payment, leaving for another item ends the purchase. During 'pay' it comes too
  // late, and the case falls through to the last line.
  if (event === 'another item' && !isPaying) return 'nothing is paid: item, Paper Crane'
  // The host has taken the money before the answer is lost, so the page must not claim a failure.
  if (event === 'no answer' && isPaying) return 'grey-lady is paid: PremiumPurchase_Unanswered'
  // Stands before the general case, which would otherwise expect the error page.
  if (event === 'no answer' && request === '2fa/enable/confirm') return 'nothing is paid: PremiumPurchase_EnterSMSCode'
  // Without an answer to "2fa/enable" the code has come all the same.
  if (event === 'no answer' && request !== '2fa/enable') return 'nothing is paid: PremiumPurchase_Error'
  return 'grey-lady is paid: PremiumPurchase_Success, Grey Lady'
}

/**
 * The type does not notice an event missing from this list; it would just go untested.
 */
const events: Event[] = [
  'double taps',
  'back, and the same again',
  'another item',
  'the app is left and resumed',
  'no answer',
]

// One app and one sign-in serve all rounds of a way, so whatever a round leaves behind is still
// there in the next.
test.each(Object.entries(ways))('by %s an item is paid once or not at all, and the page says so', async (_, way) => {
  const { log, network, controller, shop } = await openShop(way.captain)
  const { control } = network
  shop.igp_qiwi_username = 'knot'
  const shown = () => controller.GetContainer('maincontent')?.container?.layoutName

  // What the player does

  let taps = 1
  const openItem = (id: string, name: string) =>
    controller.transition('maincontent', 'item', { purchase_item: { id, name } }, true)
  function buy(): void {
    controller.transition('maincontent', 'methods', null, true)
    const choice = {
      igp_payment_method: { ...shop.igp_methods?.[way.method], metaUpdate: {} },
      igp_nonce: 'once',
      payment_target: 'maincontent',
      IGPProcessingReason: way.reason,
    }
    // Two taps follow each other with no wait, before any answer can arrive.
    for (let tap = 0; tap < taps; tap++) controller.transition('maincontent', way.page, choice)
  }
  function enter(code: string): void {
    const field = document.querySelector<HTMLInputElement>('#smscode')!
    field.value = code
    // Setting the value from code fires no event, so the input event is sent by hand.
    field.dispatchEvent(new Event('input'))
    // The class comes from the styleClass of the confirm button in purchase_steps.ts.
    const button = document.querySelector('.tilex16')!
    for (let tap = 0; tap < taps; tap++) sendTap(button)
  }
  // Double taps need nothing here, as they are made by buy() and enter().
  const acts: Record<Event, () => void> = {
    'double taps': () => {},
    'back, and the same again': () => {
      controller.handleBackButton()
      buy()
    },
    'another item': () => openItem('paper-crane', 'Paper Crane'),
    'the app is left and resumed': () => controller.refreshFromNavHistory(),
    'no answer': () => {
      // Makes the wrapped fetch reject with a TypeError, as a real one does when the network
      // fails.
      throw new TypeError('Failed to fetch')
    },
  }

  // What comes between

  let next: { request: string; event: Event } | undefined
  // Taken before the mock is replaced, or the new one would call itself.
  const ask = vi.mocked(window.fetch).getMockImplementation()!
  vi.mocked(window.fetch).mockImplementation(async (input, init) => {
    // Waiting first lets the host act on the request; only its answer is held back.
    const answer = await ask(input, init)
    // The closing "/?" keeps 'bind' from matching 'bind/init', and '2fa/enable' from matching its
    // confirm call.
    if (next && String(input).includes(`/purchase/${next.request}/?`)) {
      const { event } = next
      // Cleared before the act, because buying again may send the same request, which has to pass
      // undisturbed.
      next = undefined
      acts[event]()
    }
    return answer
  })
  /** The app has heard every answer of the purchase host, and says so in its log. */
  const settle = () =>
    vi.waitUntil(
      () => {
        // Both counts run from the start of the test, so they are equal when no request is still
        // open. A failed request needs its log line too, or the wait times out.
        const asked = network.requests.filter(({ path }) => path.includes('/purchase/'))
        return asked.length === log.filter((line) => /^[\w/]+\/ /.test(line)).length
      },
      { interval: 1, timeout: 10_000 },
    )

  const ends: Record<string, string> = {}
  const expected: Record<string, string> = {}
  for (const request of way.requests) {
    for (const event of events) {
      // Messages and payments pile up over the rounds, so each round counts from here.
      const before = await control.look()
      let codes = before.sms.length
      next = { request, event }
      taps = event === 'double taps' ? 2 : 1
      openItem('grey-lady', 'Grey Lady')
      buy()
      await settle()
      // Enters the newest code as long as another has come and the field is on the page. After a
      // lost confirmation no new message arrives, so the loop ends and the same code is not tried
      // twice.
      for (let { sms } = await control.look(); sms.length > codes && document.querySelector('#smscode'); ) {
        codes = sms.length
        enter(sms.at(-1)!.code)
        await settle()
        sms = (await control.look()).sms
      }
      const paid = (await control.look()).payments.slice(before.payments.length)
      expect(paid.every(({ payment_method }) => payment_method === way.method)).toBe(true)
      const page = document.querySelector('#maincontent')!.textContent ?? ''
      const named = ['Grey Lady', 'Paper Crane'].filter((name) => page.includes(name))
      const name = `${request}, ${event}`
      // A double payment would read 'grey-lady,grey-lady' and fail the comparison.
      ends[name] =
        `${paid.map(({ item_id }) => item_id).join() || 'nothing'} is paid: ${[shown(), ...named].join(', ')}`
      expected[name] = endAfter(event, request)
    }
  }
  expect(ends).toEqual(expected)
})

test('an item and its order may have numbers for ids', async () => {
  const { network, controller } = await openShop('SaltyBiscuit')
  // The order is answered with the number 8, and the payment has to send it on as the text '8'.
  await network.control.send({ fault: { call: 'purchase/create_order', json: { order_uuid: 8 } } })
  const igp_payment_method = { payment_method: 'braintree_credit_card' }
  const choice = { purchase_item: { id: 7 }, igp_payment_method, IGPProcessingReason: 'purchaseOTP' }
  controller.transition('maincontent', IN_PROGRESS, choice)
  const [order, payment] = [{ item_id: '7' }, { order_uuid: '8' }]
  await vi.waitFor(() => expect(network.requests.slice(-2)).toMatchObject([{ fields: order }, { fields: payment }]))
})
