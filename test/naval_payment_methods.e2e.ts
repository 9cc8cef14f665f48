import type { Page } from 'playwright'
import { afterEach, expect, inject, test } from 'vitest'
import { servicesControl } from '../services/control_client.ts'
import { type captains, openNavalGame } from './support/naval_game.ts'

const services = servicesControl(new URL(inject('address')).origin)

afterEach(() => services.send({ reset: true }))

const payments = async () => (await services.look()).payments

/** The list of methods, as the player reads it. */
const methods = (page: Page) => page.locator('.methodname').allInnerTexts()

const method = (page: Page, name: string) => page.locator('.method').filter({ hasText: name })

/** Signed in, with a country to pay in. */
async function openGame(captain: keyof typeof captains, screen: 'phone' | 'tablet' = 'phone') {
  const opened = await openNavalGame(screen, captain)
  opened.page.on('dialog', (dialog) => dialog.accept())
  await opened.page.evaluate(() => {
    window.app.controller.userStatedCountry ||= 'US'
  })
  return opened
}

async function openSettings(captain: keyof typeof captains, screen?: 'phone' | 'tablet') {
  const opened = await openGame(captain, screen)
  const { page } = opened
  // Somebody who has looked at an item of the shop before.
  await page.evaluate(() => {
    const { controller } = window.app
    controller.context['purchase_item'] = { id: 'grey-lady', name: 'Grey Lady' }
    controller.transition('maincontent', 'optionMainScreen', {}, true)
  })
  await opened.shows('SETTINGS')
  await page.evaluate(() => window.app.controller.transition('maincontent', 'imageSizeSub', {}, true))
  await page.getByText('New Paypal').waitFor()
  return opened
}

test.each(['phone', 'tablet'] as const)(
  'in the settings on a %s a player removes a card, and a tap on it buys nothing',
  async (screen) => {
    const { page } = await openSettings('SaltyBiscuit', screen)
    await page.getByText('Visa ending in xx11').tap()
    await method(page, 'Visa').getByText('Remove').tap()
    await page.getByText('Remove this payment method?').waitFor()
    await page.getByText('NO', { exact: true }).tap()
    await page.getByText('Remove this payment method?').waitFor({ state: 'detached' })
    expect(await methods(page)).toContain('Visa ending in xx11')

    await method(page, 'Visa').getByText('Remove').tap()
    await page.getByText('YES', { exact: true }).tap()
    await page.getByText('New Credit card').waitFor()
    expect(await payments()).toEqual([])
  },
)

test('a card that is removed on its own form leads back to the settings', async () => {
  const { page } = await openSettings('SaltyBiscuit')
  await method(page, 'Visa').getByText('Edit').tap()
  await page.getByRole('button', { name: 'OK' }).waitFor()
  await page.getByText('Remove this payment method').tap()
  await page.getByText('New Credit card').waitFor()
  await page.getByText('Shop Country').waitFor()
})

/** Types the code that was sent for it. */
async function enterCode(page: Page, purpose: string): Promise<void> {
  const field = page.locator('#smscode')
  await field.waitFor()
  const findCode = async () => (await services.look()).sms.find((sms) => sms.purpose === purpose)?.code ?? ''
  await expect.poll(findCode).toBeTruthy()
  await field.fill(await findCode())
  await page.locator('#maincontent').getByText('CONTINUE').tap()
}

/** Fills in the form that the row of an unlinked method has opened. */
const fillIn: Record<string, (page: Page) => Promise<void>> = {
  'New Credit card': async (page) => {
    await page.locator('#payment-form select').selectOption({ index: 1 })
    await page.locator('#submitButton').tap()
  },
  // Its form is the phone's own.
  'New Paypal': async () => {},
  'New Yandex': async (page) => {
    await page.locator('#yandexLoginId').fill('salty')
    await page.getByText('Continue').tap()
    await page.locator('#yandexSumId').fill('500')
    await page.getByText('Continue').tap()
    await enterCode(page, 'Link igp_yandex_money')
  },
  'New Qiwi': async (page) => {
    await page.locator('#qiwiUserNameId').fill('salty')
    await page.getByText('Continue').tap()
    await enterCode(page, 'Link igp_qiwi')
  },
  'New Platbox': async (page) => {
    await page.locator('#platboxIdId').fill('salty')
    await page.getByText('Continue').tap()
    await enterCode(page, 'Link igp_platbox')
  },
}

test('in the settings a player links every kind of method, and buys nothing', async () => {
  const { page } = await openSettings('DryDock')
  for (const [name, link] of Object.entries(fillIn)) {
    await page.getByText(name).tap()
    await link(page)
    await page.getByText('Shop Country').waitFor()
    await page.getByText(name).waitFor({ state: 'detached' })
  }
  expect(await methods(page)).toEqual(['MasterCard ending in xx44', 'Paypal', 'Yandex', 'Qiwi', 'Platbox'])
  expect(await payments()).toEqual([])
})

async function openItem(captain: keyof typeof captains) {
  const { page } = await openGame(captain)
  await page.evaluate(() => window.app.controller.transition('maincontent', 'shopMain', {}, true))
  await page.getByText('Paper Crane').tap()
  await page.locator('#maincontent').getByText('PURCHASE').tap()
  await page.getByText('New Paypal').waitFor()
  return page
}

test.each([
  ['Visa ending in xx11', 'braintree_credit_card'],
  ['New Paypal', 'braintree_paypal'],
  ['New Yandex', 'igp_yandex_money'],
  ['New Qiwi', 'igp_qiwi'],
  ['New Platbox', 'igp_platbox'],
])('an item is paid for once with: %s', async (name, payment_method) => {
  const page = await openItem('SaltyBiscuit')
  await page.getByText(name).tap()
  await fillIn[name]?.(page)
  await page.getByText('BACK TO SHOP').waitFor()
  expect(await payments()).toMatchObject([{ item_id: 'paper-crane', payment_method }])
})

test('a double tap on a method opens the form of a new card, and pays nothing yet', async () => {
  const page = await openItem('DryDock')
  const row = await page.getByText('New Credit card').boundingBox()
  const [x, y] = [row!.x + 20, row!.y + 10]
  await page.touchscreen.tap(x, y)
  await page.touchscreen.tap(x, y)
  await page.locator('#submitButton').waitFor()
  expect(await payments()).toEqual([])
})
