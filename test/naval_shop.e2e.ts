/*
 * Plays a shopper in the naval game, from the choice of a ware to the page that tells how the
 * order went, and checks the texts on the way. openShop brings a signed-in player to a shop page,
 * and buy takes a ware through the question before the purchase. Where a request has to fail or
 * lag, the test first tells the services so through services.send and only then taps, since the
 * request follows from the tap. Most tests end by waiting for a sentence that one outcome alone
 * should bring up.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import type { Fault } from '../services/faults.ts'
import { services } from './support/app_server.ts'
import { enterShop, openNavalGame, signIn } from './support/naval_game.ts'
import { openScreen, resume } from './support/navigation.ts'
import { pauseBeforePaying } from './support/pause.ts'
import { waitForRest } from './support/rest.ts'

/**
 * Returns only when 4,200 can be read, so a test begins with the player's balance already on show.
 * The sums further down count from this figure.
 */
async function openShop(layoutName: 'gold_purchase' | 'shopMain', screen: 'phone' | 'tablet' = 'phone') {
  const opened = await openNavalGame(screen, 'SaltyBiscuit')
  await openScreen(opened.page, layoutName)
  await opened.shows('4,200')
  return opened
}

/**
 * Any answer but YES ends after one tap. YES may need a second tap, and the function returns
 * without waiting for the outcome, so the caller has to wait for the text it expects.
 */
async function buy(page: Page, name: string, answer = 'YES'): Promise<void> {
  await page.getByText(name).tap()
  await page.getByText('Confirm purchase of').waitFor()
  // The exact match matters for short answers: a loose search for "No" would also find longer
  // texts that contain it.
  const button = page.getByText(answer, { exact: true })
  // The second half of a double tap on the item buys nothing. On a busy machine it comes too late to be taken for one.
  await button.tap()
  if (answer !== 'YES') return
  await pauseBeforePaying()
  await waitForRest(page)
  // count() does not wait. If the first tap was taken, the button is gone, the count is 0 and
  // nothing is tapped twice; if the tap was passed over as part of a double tap, the button is
  // still there.
  if (await button.count()) await button.tap()
}

test.each(['phone', 'tablet'] as const)(
  'on a %s a player buys a ware for sarvels and has fewer of them then, and more when he has paid for some',
  async (screen) => {
    const { page, shows } = await openShop('gold_purchase', screen)
    expect(await page.getByText('The app must not show it.').count()).toBe(0)
    await buy(page, '7 days of premium', 'No')
    // The question has to be gone before the next purchase, or buy would find the old one and
    // answer that.
    await page.getByText('Confirm purchase of').waitFor({ state: 'detached' })
    // The network is gone for a moment.
    await page.route(/invoice\/status/, (route) => route.abort(), { times: 1 })
    await buy(page, '7 days of premium')
    await page.getByText('for a week.').waitFor()
    await page.getByText('BACK TO SHOP').tap()
    // He has had 3 days left.
    await shows('2,950', '10')

    // The week of premium has taken the balance from 4,200 to 2,950, a price of 1,250, and the
    // days from 3 to 10.
    await openScreen(page, 'shopMain', { shopCategory: 'gold' })
    await page.getByText('12500 Sarvels').tap()
    await page.locator('#maincontent').getByText('PURCHASE').tap()
    await page.getByText('Visa').waitFor()
    await pauseBeforePaying()
    await page.getByText('Visa').tap()
    await page.locator('#continueNoSMS').waitFor()
    await pauseBeforePaying()
    await page.locator('#continueNoSMS').tap()
    // 2,950 were left and 12,500 have been bought, which makes 15,450. The sum comes out only if
    // both purchases were booked, each of them once.
    await shows('15,450')
  },
)

test.each([
  ['The whole fleet', 'There are not enough sarvels'],
  ['An invoice that fails', 'Unable to complete transaction.'],
  ['No invoice at all', 'Unable to complete transaction.'],
])('%s: "%s"', async (name, message) => {
  const { page } = await openShop('gold_purchase')
  await buy(page, name)
  await page.getByText(message).waitFor()
  // After "Unable to complete transaction." the ware must still be in sight, while the message
  // about too few sarvels has to come without it. The start of the message decides which of the
  // two is awaited.
  await page.getByText(name).waitFor({ state: message.startsWith('Unable') ? 'visible' : 'detached' })
})

test('of an invoice without an answer nobody says that it has failed, nor hides it from who comes back to the app', async () => {
  const { page } = await openShop('gold_purchase')
  // As after a change of language that has failed.
  await page.evaluate(() => Object.assign(window.app.controller, { bNetworkInitializationError: true }))
  // Both faults have to be in place before the purchase: the invoice comes 1.5 seconds late, and
  // questions about its status are answered with 503. The app thus never learns the outcome and
  // may not claim one.
  await services.send({ fault: { call: 'invoice/create', delay: 1500 } })
  await services.send({ fault: { call: 'invoice/status', status: 503 } })
  await buy(page, 'A chest of flags')
  await resume(page)
  await page.getByText('While your order is processing').waitFor()
  // The second return to the app comes when the page of the order is already on show. It must lead
  // to the open-ended message, not to a failure.
  await resume(page)
  await page.getByText('The payment may have gone through all the same').waitFor()
})

// Neither answer gives an id to ask about later: the first is not even JSON, as when a hotel's
// network puts its own page in between, and the second says "ok" with empty data.
test.each<[answer: string, fault: Partial<Fault>]>([
  ['a web page', { text: '<html>Welcome to the hotel network</html>' }],
  ['an invoice without an id', { json: { status: 'ok', data: {} } }],
])('%s doesn’t mean that an order has failed', async (_, answer) => {
  const { page } = await openShop('gold_purchase')
  // A purchase for money has failed before.
  await page.evaluate(() => Object.assign(window.app.controller.context, { purcahse_error: 'Not enough funds.' }))
  await services.send({ fault: { call: 'invoice/create', ...answer } })
  await buy(page, 'A chest of flags')
  await page.getByText('The payment may have gone through all the same').waitFor()
  // This count does not wait, so it comes after the message above. Earlier it would be 0 merely
  // because the page was not there yet.
  expect(await page.getByText('Not enough funds.').count()).toBe(0)
})

test('the second half of a double tap on the answer leaves the page of the order on show', async () => {
  const { page } = await openShop('gold_purchase')
  // The steps of buy are written out here because buy pauses between its taps, and this test needs
  // two taps in quick succession.
  await page.getByText('A chest of flags').tap()
  await page.getByText('Confirm purchase of').waitFor()
  await pauseBeforePaying()
  await page.getByText('YES', { exact: true }).tap()
  // With force Playwright skips its checks that the button stands still and is uncovered, so the
  // tap lands as early as a finger's second tap would. The page of the order must survive it.
  await page.getByText('CONTINUE', { exact: true }).tap({ force: true })
  await page.getByText('Some of them clean.').waitFor()
})

test('while an order is on its way nothing else can be bought, and the player reads so', async () => {
  const { page } = await openShop('gold_purchase')
  // A minute is longer than the test needs, so the order stays on its way until the reset below
  // ends the delay.
  await services.send({ fault: { call: 'invoice/create', delay: 60_000 } })
  await buy(page, 'A chest of flags')
  await page.getByText('7 days of premium').tap()
  // A locator looks anew at each use. The same hint can therefore be awaited now and counted after
  // the page has changed.
  const hint = page.getByText('Your purchase is being processed')
  await hint.waitFor()
  await services.send({ reset: true })
  await page.getByText('While your order is processing').waitFor()
  expect(await hint.count()).toBe(0)
})

test('a player buys while an invoice of the one before him is still on its way', async () => {
  const { page, shows } = await openShop('gold_purchase')
  // With times: 1 only the first player's invoice is held up; the second player's request goes
  // through at once.
  await services.send({ fault: { call: 'invoice/create', delay: 60_000, times: 1 } })
  await buy(page, 'An invoice that fails')
  await page.evaluate(() => window.app.controller.authHandler.DoLogout())
  await shows('ENTER WITHOUT LOGIN')
  await signIn(page, 'DoubleKnot')
  await shows('DoubleKnot')
  await openScreen(page, 'gold_purchase')
  // The two players buy different wares, so the text awaited next can't come from the first order.
  await buy(page, 'A chest of flags')
  await page.getByText('Some of them clean.').waitFor()
})

test('the wares for money are those of the category and the country, without what the app may not sell', async () => {
  const { page } = await openShop('shopMain')
  await page.getByText('$ 14.99').waitFor()
  // allInnerTexts does not wait, hence the wait for a price before it. Comparing whole lists also
  // fixes the number and order of the wares: one too many fails the test as surely as one missing.
  expect(await page.locator('.shopitem').allInnerTexts()).toEqual([
    expect.stringMatching(/Grey Lady\s+\$ 29.99/),
    expect.stringMatching(/Paper Crane\s+\$ 19.99 \$ 14.99/),
  ])
  await page.getByText('Grey Lady').tap()
  await page.getByText('3 Signal flag').waitFor()
  expect(await page.locator('#maincontent li').allInnerTexts()).toEqual([
    '1 Grey Lady',
    '3 Signal flag',
    'Day of premium account',
  ])
  await page.getByText('CANCEL').tap()
  await page.getByText('Paper Crane').waitFor()
})

test.each<[screen: 'phone' | 'tablet', fault?: Fault]>([
  ['phone'],
  ['tablet'],
  // Prices show without it.
  ['phone', { call: 'payment/token', noAnswer: true }],
])('on a %s who has no country yet chooses one on the way into the shop, once (%j)', async (screen, fault) => {
  // The first two rows have no fault, so nothing is sent for them. It must be sent before the game
  // opens, so that no request for the token slips through.
  if (fault) await services.send({ fault })
  const game = await openNavalGame(screen, 'DryDock')
  const { page } = game
  await enterShop(game)
  await page.locator('#countryInput').fill('GERM')
  // The list is filtered while the player types. Waiting for a single row makes sure that "GERM"
  // has taken effect before Germany is tapped.
  await page.waitForFunction(() => document.querySelectorAll('.countryrow').length === 1)
  await page.getByText('Germany').tap()
  await page.getByText('YES', { exact: true }).tap()
  // Without a fault the second argument is undefined and the usual time limit holds. With the
  // token unanswered the price is given ten seconds.
  await page.getByText('€ 26.99').waitFor(fault && { timeout: 10_000 })
  await openScreen(page, 'homeScreen')
  // The second visit goes straight to the price in euros. If the country were asked for again,
  // this wait would run out.
  await enterShop(game)
  await page.getByText('€ 26.99').waitFor()
})
