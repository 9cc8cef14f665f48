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

async function openSettings(captain: keyof typeof captains, screen: 'phone' | 'tablet' = 'phone') {
  const opened = await openNavalGame(screen, captain)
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
