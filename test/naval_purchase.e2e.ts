/*
 * Buys items in the shop while something goes wrong on the way: answers that are slow or lost,
 * hasty taps, prices that change, codes that are mistyped. openShop brings a captain to the shop,
 * and buy opens an item there and hands over to pay. What counts in the end is the services' list
 * of payments, where payRequests tells how often a single payment was sent. A long delay or holdUp
 * keeps an answer back until a reset or letGo frees it, and the tests place their steps in
 * between.
 */
import type { Locator, Page } from 'playwright'
import { expect, test } from 'vitest'
import { services } from './support/app_server.ts'
import { type captains, enterShop, openDrawer, openNavalGame } from './support/naval_game.ts'
import { goBack, openScreen, resume, waitForScreen } from './support/navigation.ts'
import { holdUp, pause, pauseBeforePaying, stopClock } from './support/pause.ts'
import { waitForRest } from './support/rest.ts'
import { codeFor, enterCode } from './support/sms.ts'
import { turnAndBack } from './support/turn.ts'

const payments = async () => (await services.look()).payments

/**
 * The captain decides the course of a purchase: SaltyBiscuit has a linked Visa and pays without a
 * code, while DoubleKnot has to enter one for each payment.
 */
async function openShop(screen: 'phone' | 'tablet' = 'phone', captain: keyof typeof captains = 'SaltyBiscuit') {
  const { page } = await openNavalGame(screen, captain)
  await openScreen(page, 'shopMain')
  return page
}

/** Pays for the item that is shown, with the linked card if nothing else is said. */
async function pay(page: Page, method = 'Visa'): Promise<void> {
  await page.getByText('PURCHASE').tap()
  await page.getByText(method).waitFor()
  // A tap that comes together with the methods pays nothing, so the choice needs a moment's
  // distance.
  await pauseBeforePaying()
  await page.getByText(method).tap()
}

/** In the first moment after an end has come the player still means the page before. */
const touchesCount = (page: Page) => page.waitForFunction(() => !window.app.controller.prohibitBackButton)

/**
 * Starts from the shop's main screen and returns after the tap on the method. The caller waits for
 * whatever comes next.
 */
async function buy(page: Page, name: string): Promise<void> {
  await page.getByText(name).tap()
  await pay(page)
}

test.each(['phone', 'tablet'] as const)(
  'on a %s a card pays, and from then on only with a code by SMS',
  async (screen) => {
    const page = await openShop(screen)
    await buy(page, 'Grey Lady')
    await page.getByText('I want to confirm each purchase').waitFor()
    // toMatchObject compares the length of a list too, so this also says that there was one
    // payment and no more.
    expect(await payments()).toMatchObject([{ item_id: 'grey-lady', payment_method: 'braintree_credit_card' }])

    await page.getByText('YES', { exact: true }).tap()
    // Not a phone number: the field has to stay, and the single message counted below shows that
    // none was sent for it.
    await page.locator('#phonenum').fill('12.3')
    await page.locator('#sendSMS').tap()
    await page.locator('#phonenum').fill('(212) 555-0123')
    // The typed number has to survive the turn, since it is sent without being typed again. Its
    // ten digits get a leading 1 and become 12125550123.
    await turnAndBack(page)
    await page.locator('#sendSMS').tap()
    // The button takes no other code before the answer.
    await Promise.all([page.waitForResponse(/2fa\/enable\/confirm/), enterCode(page, '0')])
    // The locator finds the field only while it is marked as wrong. Typing into it takes the mark
    // away, and the count falls to 0.
    const marked = page.locator('#smscode[aria-invalid]')
    await marked.fill('1')
    expect(await marked.count()).toBe(0)
    await enterCode(page, await codeFor('Confirm purchases by SMS'))
    await page.getByText('Paper Crane').waitFor()
    expect((await services.look()).sms.map(({ number }) => number)).toEqual(['12125550123'])

    await buy(page, 'Paper Crane')
    await codeFor('Pay for Paper Crane')
    // Who goes back in the moment when the end comes means the page before.
    await waitForRest(page)
    // The listener is set before the code is sent. It presses back right after the next change of
    // screen, which is sooner than a tap from the test could come.
    await page.evaluate(() => {
      const goBack = () => document.dispatchEvent(new Event('backbutton'))
      window.addEventListener('transitionEvent', () => setTimeout(goBack), { once: true })
    })
    await enterCode(page, '0')
    await page.getByText('The payment was refused').waitFor()
    expect(await payments()).toHaveLength(1)
    await touchesCount(page)
    // Back has an effect again by now, and the refusal is still there: the early press was
    // ignored.
    expect(await page.getByText('The payment was refused').count()).toBe(1)
    await goBack(page)
    await pay(page)
    // The refused try had its own message, so the code for this one is in the second.
    await enterCode(page, await codeFor('Pay for Paper Crane', 2))
    await page.getByText('BACK TO SHOP').waitFor()
    expect(await payments()).toMatchObject([{ item_id: 'grey-lady' }, { item_id: 'paper-crane' }])
  },
)

test('a browser sends a payment again when the connection breaks, and nobody says then that nothing was paid', async () => {
  const page = await openShop()
  // The payment is booked but its answer gets lost. The repeated request must find the same
  // payment, hence one entry with two requests.
  await services.send({ fault: { call: 'purchase/pay', lostAnswer: true, times: 1 } })
  await buy(page, 'Grey Lady')
  await page.getByText('you have received your purchase all the same').waitFor()
  expect(await payments()).toMatchObject([{ item_id: 'grey-lady', payRequests: 2 }])
})

test('while a payment is on its way no way to pay begins another, and the player reads so', async () => {
  const page = await openShop('phone', 'DoubleKnot')
  await buy(page, 'Grey Lady')
  await page.locator('#smscode').fill(await codeFor('Pay for Grey Lady'))
  await services.send({ fault: { call: 'purchase/pay', delay: 60_000 } })
  await page.getByText('CONTINUE').tap()
  // The first payment is still out when the player goes back to the shop.
  await openScreen(page, 'shopMain')
  await buy(page, 'Paper Crane')
  const hint = page.getByText('Your purchase is being processed')
  await hint.waitFor()
  await page.getByText('OK', { exact: true }).tap()
  await hint.waitFor({ state: 'detached' })
  // The linked card was turned away, and a method that isn't linked has to be as well.
  await page.getByText('New Qiwi').tap()
  await hint.waitFor()
  // One message, for Grey Lady: the second purchase has not got as far as a code.
  expect((await services.look()).sms).toHaveLength(1)
  await services.send({ reset: true })
  await page.getByText('BACK TO SHOP').waitFor()
  expect(await page.getByText('Grey Lady').count()).toBe(1)
})

// The functions run inside the page, so they can use window.app but nothing from this test.
test.each<[cover: string, show: () => void]>([
  ['a video', () => window.app.controller.transition('content', 'fsvideo', {}, true)],
  ['an error', () => window.app.controller.ShowError()],
])('an end takes the place of %s, and the way back leads to the page below', async (_cover, show) => {
  const page = await openShop()
  const letGo = await holdUp(page, /purchase\/pay/)
  await buy(page, 'Grey Lady')
  // This becomes the page below. The video or the error is laid over it, and the end of the
  // payment must replace that cover and not pile up on it.
  await openScreen(page, 'optionMainScreen')
  await waitForRest(page)
  await page.evaluate(show)
  await waitForRest(page)
  letGo()
  await page.getByText('BACK TO SHOP').waitFor()
  await resume(page)
  await touchesCount(page)
  await goBack(page)
  await waitForScreen(page, 'optionMainScreen')
})

test('the end of a payment stays when the removal of a way to pay fails after it', async () => {
  const page = await openShop()
  const letGo = await holdUp(page, /purchase\/pay/)
  await services.send({ fault: { call: 'purchase/unbind', delay: 60_000, status: 402 } })
  // The payment has to be on its way before the screen changes, and waiting for the request makes
  // sure of it.
  await Promise.all([page.waitForRequest(/purchase\/pay/), buy(page, 'Grey Lady')])
  await openScreen(page, 'imageSizeSub')
  await page.getByText('Remove').tap()
  await page.getByText('Remove this payment method?').waitFor()
  await pauseBeforePaying()
  await Promise.all([page.waitForRequest(/purchase\/unbind/), page.getByText('YES', { exact: true }).tap()])
  // The payment ends first. The removal is still held back and fails after the reset, when the end
  // is already shown.
  letGo()
  await page.getByText('BACK TO SHOP').waitFor()
  await Promise.all([page.waitForResponse(/purchase\/unbind/), services.send({ reset: true })])
  // That nothing happens can't be waited for, so the late failure gets 300 ms to do its damage.
  await pause(300)
  expect(await page.getByText('BACK TO SHOP').count()).toBe(1)
})

// Some providers ask nothing more before they pay.
test.each(['Visa', 'New Paypal'])(
  'a tap that comes with the payment methods, as the second half of a double tap does, pays nothing with %s',
  async (method) => {
    const page = await openShop()
    await page.getByText('Paper Crane').tap()
    await page.getByText('PURCHASE').waitFor()
    // The clock stops before the methods come, so the next tap falls into their first moment
    // however long the machine takes.
    await stopClock(page)
    await page.getByText('PURCHASE').tap()
    await page.getByText(method).tap()
    await pause(300)
    // The list is still there, so the tap has not led on to a payment.
    expect(await page.getByText('Visa').count()).toBe(1)
    expect(await payments()).toEqual([])
  },
)

/** Taps the place where the button is now, whatever comes to lie there, until it has brought what the player wants. */
async function tapOn(
  button: Locator,
  pauses: number,
  isDone: () => Promise<boolean>,
  heightShare = 0.5,
): Promise<void> {
  // It stands still.
  await button.tap({ trial: true })
  // The place is kept from here on, even when the button has gone and something else lies there.
  const { x, y, width, height } = (await button.boundingBox())!
  const tap = () => button.page().touchscreen.tap(x + width / 2, y + height * heightShare)
  do {
    await tap()
    await pause(pauses)
  } while (!(await isDone()))
  // One tap more than needed, as a player would not stop in time. What has been reached must
  // withstand it.
  await tap()
}

test('a brisk buyer, who taps one place once a second, buys', async () => {
  const page = await openShop()
  await page.getByText('Paper Crane').tap()
  // The first tap opens the methods, and a later one meets a method at the same place. At one tap
  // a second they are far enough apart to count.
  await tapOn(page.getByText('PURCHASE'), 1000, async () => (await payments()).length > 0)
  expect(await payments()).toMatchObject([{ item_id: 'paper-crane' }])
})

test('who hammers on the button that pays sees that he has paid', async () => {
  const page = await openShop('tablet', 'DoubleKnot')
  await buy(page, 'Grey Lady')
  await page.locator('#smscode').fill(await codeFor('Pay for Grey Lady'))
  await services.send({ fault: { call: 'purchase/pay', delay: 1000 } })
  // The clock stops when the payment leaves, so the taps that follow all fall into the same moment
  // for the app.
  await page.route(/purchase\/pay/, (route) => stopClock(page).then(() => route.continue()))
  const wayOn = page.getByText('BACK TO SHOP')
  // The way on from the purchase begins there.
  await tapOn(page.getByText('CONTINUE'), 300, () => wayOn.isVisible(), 0.8)
  await pause(300)
  expect(await wayOn.count()).toBe(1)
  expect(await payments()).toMatchObject([{ item_id: 'grey-lady', payRequests: 1 }])
})

test('a new e-wallet’s second code comes with the item and all that it costs', async () => {
  const page = await openShop('phone', 'DoubleKnot')
  await page.getByText('Paper Crane').tap()
  await page.getByText('PURCHASE').tap()
  // The row answers far from its name, too.
  await page
    .locator('.method')
    .filter({ hasText: 'New Qiwi' })
    .tap({ position: { x: 340, y: 55 } })
  await page.locator('#qiwiUserNameId').fill('knot')
  await page.getByText('Continue').tap()
  await page.getByText('Please enter the SMS code').waitFor()
  // The first code links the wallet and pays nothing. The payment has a code of its own further
  // down.
  await enterCode(page, await codeFor('Link igp_qiwi'))
  // The method's fee is in the sum: 14.99 times 1.035 is 15.51465, shown as $15.51.
  await page.getByText('You are about to spend real money').waitFor()
  // 14.99 and 3.5 %
  await page.getByText('$15.51').waitFor()
  await enterCode(page, await codeFor('Pay for Paper Crane'))
  await page.getByText('BACK TO SHOP').waitFor()
  expect(await payments()).toMatchObject([{ item_id: 'paper-crane', payment_method: 'igp_qiwi' }])
})

/** Opens an item on sale, whose price the shop changes then. */
async function openItem(page: Page, price: object, delay = 0): Promise<void> {
  await page.getByText('Paper Crane').tap()
  // The old price must be on the page before the fault is set, or the item would open with the new
  // one.
  await page.getByText('$ 14.99').waitFor()
  const data = { id: 'paper-crane', attributes: { name: { en: 'Paper Crane' }, price } }
  await services.send({ fault: { call: 'shop/items', json: { data }, delay } })
}

/**
 * The new price has to follow the name directly, so an old price in front of it would not pass.
 */
const showsNewPrice = expect.stringMatching(/^Paper Crane\s+\$ 19.99\s/)

test.each([0, 4000])(
  'a sale that has ended since the item was opened is over when the player sees how to pay (%s ms)',
  async (delay) => {
    const page = await openShop()
    await openItem(page, { US: { USD: 19.99 } }, delay)
    await page.getByText('PURCHASE').tap()
    await page.getByText('Visa').waitFor()
    // Read once, without polling: the new price must already be there when the methods are.
    expect(await page.locator('#maincontent').innerText()).toEqual(showsNewPrice)
  },
)

test('a silent shop keeps nobody from paying, and what it says in the end is shown', async () => {
  const page = await openShop()
  // The answer would take a minute, so the methods have to come without it. After the reset the
  // price may follow later, which is why it is polled.
  await openItem(page, { US: { USD: 19.99 } }, 60_000)
  await page.getByText('PURCHASE').tap()
  await page.getByText('Visa').waitFor()
  await services.send({ reset: true })
  await expect.poll(() => page.locator('#maincontent').innerText()).toEqual(showsNewPrice)
})

test.each(['Visa', 'New Paypal'])(
  'an item that has lost its price since it was opened takes no money from %s',
  async (method) => {
    const page = await openShop()
    // An empty price object: the item is still in the shop but can't be sold in any currency.
    await openItem(page, {})
    await pay(page, method)
    await page.getByText('no funds were withdrawn').waitFor()
    expect(await payments()).toEqual([])
  },
)

test('who must confirm by SMS sets that up on the way into the shop, and may leave the app to read the code', async () => {
  const { page, shows } = await openNavalGame('phone', 'LowTide')
  await openDrawer(page)
  await shows('SHOP')
  // The last picture at the top of the drawer leads into the shop.
  await page.locator('#drawerTop canvas').last().tap()
  await page.getByText('You must confirm each purchase').waitFor()
  await page.locator('#phonenum').fill('+49 30 123456')
  // The first request for a code is lost on its way.
  await services.send({ fault: { call: 'purchase/2fa/enable', status: 503, times: 1 } })
  await page.locator('#sendSMS').tap()

  // The failed request was made once more without another tap, or there would be no message to
  // take the code from.
  const code = await codeFor('Confirm purchases by SMS')
  await page.locator('#smscode').fill('12')
  await resume(page)
  await pause(300)
  // Coming back to the app must neither empty the half-typed field nor, as the next check shows,
  // order a second message.
  expect(await page.locator('#smscode').inputValue()).toBe('12')
  expect((await services.look()).sms).toHaveLength(1)
  await enterCode(page, code)
  await page.getByText('Grey Lady').waitFor()
})

test.each<[end: string, status: number, act: (page: Page) => Promise<void>]>([
  ['is refused', 402, async () => {}],
  ['is lost and its page has gone', 503, goBack],
])('a code is not asked for again when the request for it %s', async (_, status, act) => {
  const game = await openNavalGame('phone', 'LowTide')
  const { page } = game
  await enterShop(game)
  await page.locator('#phonenum').fill('+49 30 123456')
  // Held back for a minute, so that the page for the code is open, or left again, before the bad
  // answer arrives.
  await services.send({ fault: { call: 'purchase/2fa/enable', status, delay: 60_000, times: 1 } })
  await page.locator('#sendSMS').tap()
  await page.locator('#smscode').waitFor()
  await act(page)
  await waitForRest(page)
  // The reset frees the held answer. The wait for it has to begin first.
  await Promise.all([page.waitForResponse(/2fa\/enable/), services.send({ reset: true })])
  await pause(300)
  // The fault is gone, so a repeated request would have succeeded and left a message here.
  expect((await services.look()).sms).toEqual([])
})
