/*
 * Walks through the ways to pay, both in the settings, which are the screen imageSizeSub, and in
 * the shop. openGame signs in and makes sure of a country; openSettings and openItem go on from
 * there to a list of methods, and fillIn does what the form of each unlinked method asks. Whether
 * something was paid or sent is read from services.look and not from the page. Faults and held
 * answers decide what the app knows at a given moment, so their order among the taps matters.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { services } from './support/app_server.ts'
import { type captains, enterShop, openNavalGame } from './support/naval_game.ts'
import { goBack, openScreen, waitForScreen } from './support/navigation.ts'
import { holdUp, pauseBeforePaying, pauseBetweenTaps, stopClock } from './support/pause.ts'
import { meanwhile, waitForRest } from './support/rest.ts'
import { codeFor, enterCode } from './support/sms.ts'

/**
 * Asks the services anew at each call, so the answer holds what has been paid up to then.
 */
const payments = async () => (await services.look()).payments

const showShop = (page: Page) => openScreen(page, 'shopMain')

/** The list of methods, as the player reads it. */
const methods = (page: Page) => page.locator('.methodname').allInnerTexts()

/**
 * Part of the name is enough: "Visa" finds "Visa ending in xx11". A tap needs exactly one such
 * row.
 */
const method = (page: Page, name: string) => page.locator('.method').filter({ hasText: name })

/** Signed in, with a country to pay in. */
async function openGame(captain: keyof typeof captains, screen: 'phone' | 'tablet' = 'phone') {
  const { page } = await openNavalGame(screen, captain)
  // Playwright dismisses a dialog that nobody listens for. The form for a new Paypal account is
  // such a dialog, and accepting it links the account.
  page.on('dialog', (dialog) => dialog.accept())
  await page.evaluate(() => {
    // A country that the game already has is kept.
    window.app.controller.userStatedCountry ||= 'US'
  })
  return page
}

/**
 * The captain must have no Paypal linked yet, because the row "New Paypal" is the sign that the
 * methods have been read.
 */
async function openSettings(captain: keyof typeof captains, screen?: 'phone' | 'tablet') {
  const page = await openGame(captain, screen)
  // He has looked at an item of the shop before.
  await openScreen(page, 'imageSizeSub', { purchase_item: { id: 'grey-lady', name: 'Grey Lady' } })
  await page.getByText('New Paypal').waitFor()
  return page
}

async function openItem(page: Page) {
  await page.getByText('Paper Crane').tap()
  await page.locator('#maincontent').getByText('PURCHASE').tap()
  // The word is in "New Platbox" as well as in "Platbox", so this works before and after that
  // method has been linked.
  await page.getByText('Platbox').waitFor()
  await pauseBeforePaying()
}

/** Taps a method's picture: in the middle of the row lies the button that pays on the next page. */
const choose = (page: Page, name: string) => page.getByText(name).tap({ position: { x: 20, y: 20 } })

/** Fills in the form that the row of an unlinked method has opened. */
const fillIn: Record<string, (page: Page) => Promise<void>> = {
  'New Credit card': async (page) => {
    await page.locator('#payment-form select').selectOption({ index: 1 })
    await pauseBeforePaying()
    await page.locator('#submitButton').tap()
  },
  // Its form is the phone's own.
  'New Paypal': async () => {},
  'New Yandex': async (page) => {
    await page.locator('#yandexLoginId').fill('salty')
    // Something is missing yet.
    await page.getByText('Continue').tap()
    // The field can still be filled, so the tap without a sum has not sent the form off.
    await page.locator('#yandexSumId').fill('500')
    await page.getByText('Continue').tap()
    await enterCode(page, await codeFor('Link igp_yandex_money'))
  },
  'New Qiwi': async (page) => {
    await page.locator('#qiwiUserNameId').fill('salty')
    await page.getByText('Continue').tap()
    await enterCode(page, await codeFor('Link igp_qiwi'))
  },
  'New Platbox': async (page) => {
    await page.locator('#platboxIdId').fill('salty')
    await page.getByText('Continue').tap()
    await enterCode(page, await codeFor('Link igp_platbox'))
  },
}

test('a slow purchase host holds up no settings: the ways to pay follow', async () => {
  const page = await openGame('SaltyBiscuit')
  // The delay is a minute, so the settings have to appear without this answer. The reset below
  // ends the wait.
  await services.send({ fault: { call: 'purchase/userinfo', delay: 60_000 } })
  await openScreen(page, 'imageSizeSub')
  await page.getByText('Shop Country').waitFor()
  expect(await methods(page)).toEqual([])
  await services.send({ reset: true })
  // Nothing has opened the screen again: the methods have to join the settings that are already
  // shown.
  await method(page, 'Visa').getByText('Remove').tap()
  await page.getByText('Remove this payment method?').waitFor()
})

test('the settings do without ways to pay that can’t be read, and who wants to pay reads so', async () => {
  const page = await openGame('SaltyBiscuit')
  await services.send({ fault: { call: 'purchase/userinfo', status: 503 } })
  // The wait for the response starts together with the opening, since a response that came earlier
  // would be missed.
  await Promise.all([page.waitForResponse(/purchase\/userinfo/), openScreen(page, 'imageSizeSub')])
  await page.getByText('Shop Country').waitFor()
  // The same failure that the settings pass over ends on an error screen here, because nothing can
  // be bought without a way to pay.
  await showShop(page)
  await page.getByText('Paper Crane').tap()
  await page.locator('#maincontent').getByText('PURCHASE').tap()
  await waitForScreen(page, 'genErrorScreen')
})

test('in the settings a player links every kind of method, and buys nothing', async () => {
  const page = await openSettings('DryDock')
  // The methods are linked in the order of fillIn, and the row that offered the new one must go
  // each time. What is left at the end is the list of linked names in that same order.
  for (const [name, link] of Object.entries(fillIn)) {
    await page.getByText(name).tap()
    await link(page)
    await page.getByText('Shop Country').waitFor()
    await page.getByText(name).waitFor({ state: 'detached' })
  }
  expect(await methods(page)).toEqual(['MasterCard ending in xx44', 'Paypal', 'Yandex', 'Qiwi', 'Platbox'])
  expect(await payments()).toEqual([])
})

/**
 * Returns when the question has gone, not when the card has been removed. The list may offer the
 * card a little longer, and the test below relies on that.
 */
async function removeCard(page: Page, answer: 'YES' | 'NO') {
  const question = page.getByText('Remove this payment method?')
  await method(page, 'Visa').getByText('Remove').tap()
  await question.waitFor()
  await pauseBeforePaying()
  await page.getByText(answer, { exact: true }).tap()
  await question.waitFor({ state: 'detached' })
}

test('in the settings a tap on a linked method buys nothing, and it can be removed there and on its form', async () => {
  const page = await openSettings('DoubleKnot', 'tablet')
  await page.getByText('Visa ending in xx11').tap()
  await removeCard(page, 'NO')
  // The next list takes its time: the old one still offers to remove it.
  const letGo = await holdUp(page, /purchase\/userinfo/)
  // The second round removes a card for which the app has already sent a removal. That must do no
  // harm.
  for (let time = 0; time < 2; time++) await meanwhile(page, () => removeCard(page, 'YES'))
  letGo()
  await page.getByText('New Credit card').waitFor()

  await method(page, 'Yandex').getByText('Edit').tap()
  await page.getByText('Remove this payment method').waitFor()
  await pauseBeforePaying()
  await page.getByText('Remove this payment method').tap()
  await page.getByText('New Yandex').waitFor()
  await page.getByText('Shop Country').waitFor()
  // Neither the tap on the linked card nor the removals may have led to a payment or a message.
  const { payments, sms } = await services.look()
  expect([payments, sms]).toEqual([[], []])
})

test('a linked card can be removed, and a new one can’t, where the purchase host lists both', async () => {
  const page = await openGame('SaltyBiscuit')
  const card = { payment_method: 'braintree_credit_card' }
  // The same method comes twice, linked and not, so the app can tell the two apart by is_bound
  // alone. meta is itself a string of JSON, not an object.
  const json = {
    methods: [
      { ...card, is_bound: true, meta: '{"type":"Visa"}' },
      { ...card, is_bound: false },
    ],
  }
  await services.send({ fault: { call: 'purchase/userinfo', json } })
  await openScreen(page, 'imageSizeSub')
  // The fault goes on listing both cards, so the list can't show the removal. The request is the
  // proof.
  await Promise.all([page.waitForRequest(/purchase\/unbind/), removeCard(page, 'YES')])
  await page.getByText('New Credit card').tap()
  await page.locator('#submitButton').waitFor()
  // Counted once the form is there, or a zero would prove nothing.
  expect(await page.getByText('Remove this payment method').count()).toBe(0)
})

test('who cancels the form for a new account sees the ways to pay again, and pays with none by a hasty tap', async () => {
  // openGame would accept the form at once, and this test has to dismiss it.
  const { page } = await openNavalGame('phone', 'SaltyBiscuit')
  const cancel = async () => {
    // The wait begins with the tap, so that the test gets hold of the dialog and Playwright
    // doesn't dismiss it first.
    const [form] = await Promise.all([page.waitForEvent('dialog'), choose(page, 'New Paypal')])
    await form.dismiss()
    await page.getByText('New Paypal').waitFor()
  }
  await openScreen(page, 'imageSizeSub')
  await pauseBetweenTaps()
  await cancel()
  await showShop(page)
  await openItem(page)
  // With the clock stopped the tap on the card comes as hastily on a slow machine as on a fast
  // one.
  await stopClock(page)
  await cancel()
  await stopClock(page, 1000)
  await choose(page, 'Visa ending in xx11')
  await waitForRest(page)
  // The list is still shown, so the tap has not led on to a payment.
  expect(await methods(page)).toContain('New Paypal')
})

test('an item is paid for once with each kind of method, new or known', async () => {
  const page = await openGame('DryDock')
  await showShop(page)
  // Six purchases: five link a new method on the way, and the last one uses the card that the
  // first has linked.
  for (const name of [...Object.keys(fillIn), 'MasterCard ending in xx44']) {
    await openItem(page)
    await choose(page, name)
    // The linked card has no entry in fillIn, as no form opens for it.
    await fillIn[name]?.(page)
    await page.locator('#continueNoSMS').waitFor()
    await pauseBeforePaying()
    await page.locator('#continueNoSMS').tap()
  }
  await page.getByText('Paper Crane').waitFor()
  // The whole list is compared in its order, so a purchase paid twice would fail here too.
  const paid = await payments()
  expect(paid.map(({ payment_method }) => payment_method)).toEqual([
    'braintree_credit_card',
    'braintree_paypal',
    'igp_yandex_money',
    'igp_qiwi',
    'igp_platbox',
    'braintree_credit_card',
  ])
  expect(new Set(paid.map(({ item_id }) => item_id))).toEqual(new Set(['paper-crane']))
})

test('a card form that the provider could not open comes at the next try, and a double tap on its row does not pay', async () => {
  // At the login, and for the list of ways to pay.
  await services.send({ fault: { call: 'purchase/braintree/token', status: 503, times: 2 } })
  const page = await openGame('DryDock')
  await showShop(page)
  await openItem(page)
  await page.getByText('New Credit card').tap()
  await page.getByText("can't be used").waitFor()
  await goBack(page)
  // Both failures are used up by now, so this try gets its token.
  await page.locator('#maincontent').getByText('PURCHASE').tap()

  await page.getByText('New Credit card').waitFor()
  // Measured once, so that the second tap goes to the same place even if the card form lies there
  // by then.
  const row = await page.getByText('New Credit card').boundingBox()
  await stopClock(page)
  for (let tap = 0; tap < 2; tap++) await page.touchscreen.tap(row!.x + 20, row!.y + 10)
  await page.locator('#submitButton').waitFor()
  expect(await payments()).toEqual([])
})

test.each(['phone', 'tablet'] as const)(
  'on a %s who must confirm by SMS gives his number before he buys, however he has come into the shop',
  async (screen) => {
    const game = await openNavalGame(screen, 'LowTide')
    const { page } = game
    // The number is typed with a plus sign and spaces. The last check expects it with the provider
    // as bare digits: 12125550199.
    const giveNumber = async () => {
      await page.locator('#phonenum').fill('+1 212 555 0199')
      await page.locator('#sendSMS').tap()
      await enterCode(page, await codeFor('Confirm purchases by SMS'))
    }
    // On the tablet the way in through the menu already asks for the number. On the phone the shop
    // opens directly, and the question comes with the choice of a method.
    if (screen === 'tablet') {
      await enterShop(game)
    } else {
      // The menu doesn't wait long for the purchase host.
      await showShop(page)
      await openItem(page)
      await choose(page, 'New Credit card')
    }
    await giveNumber()
    await openItem(page)
    await choose(page, 'New Credit card')
    await fillIn['New Credit card']?.(page)
    await enterCode(page, await codeFor('Pay for Paper Crane'))
    await page.locator('#continueNoSMS').waitFor()
    expect(await payments()).toHaveLength(1)
    // The code for the number and the code for the payment go to the same phone, so the set has
    // one entry.
    expect(new Set((await services.look()).sms.map(({ number }) => number))).toEqual(new Set(['12125550199']))
  },
)

test('who is in the shop before his payment token sees the prices of his country, and can pay', async () => {
  // The shop opens while this answer is still out, and the prices have to be there all the same.
  await services.send({ fault: { call: 'auth/paymenttoken', delay: 3000 } })
  const { page } = await openNavalGame('tablet', 'SaltyBiscuit')
  await showShop(page)
  await page.getByText('$ 14.99').waitFor()
  await openItem(page)
  await page.getByText('Visa ending in xx11').tap()
  await page.locator('#continueNoSMS').waitFor()
  expect(await payments()).toHaveLength(1)
})

test('who has too few sarvels and no country yet chooses one before he sees what more of them cost', async () => {
  // openGame would state a country, and the question for it would not come.
  const { page } = await openNavalGame('phone', 'DryDock')
  await openScreen(page, 'shopGetGold')
  await page.getByText('YES', { exact: true }).tap()
  await page.getByText('Germany').tap()
  await page.getByText('YES', { exact: true }).tap()
  await page.getByText('12500 Sarvels').waitFor()
})
