/*
 * Walks through the developer screens of both games and fails on what the app writes to the
 * browser console meanwhile. The screen names are the keys of the layout definitions, so a screen
 * added there is tested without a change here. The first two tests hand a started page to openAll
 * and expect no complaints; the last one works two naval screens by hand.
 */
import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { layoutdefs as tankScreens } from '../src/vrkx/layout_components/tests.ts'
import { layoutdefs as navalScreens } from '../src/zeph/layout_components/test.ts'
import { openNavalGame } from './support/naval_game.ts'
import { openScreen, shownScreen, waitForScreen } from './support/navigation.ts'
import { openLoginScreen } from './support/open_app.ts'
import { tapIn } from './support/swipe.ts'
import { signIn } from './support/tank_player.ts'

/** Opens the screens one after another, and gives what the app has complained of. */
async function openAll(page: Page, names: readonly string[]): Promise<string[]> {
  const complaints: string[] = []
  // The console listener reads this when a message comes, so it lives outside the loop, which
  // assigns to it; each complaint thus carries the name of the screen being opened.
  let name = ''
  page.on('console', (message) => {
    const text = message.text()
    if (message.type() === 'error' || /default group|no element found|No such|Unknown Style/.test(text))
      complaints.push(`${name}: ${text}`)
  })
  for (name of names) {
    await openScreen(page, name)
    await waitForScreen(page, name)
    // What comes late, such as pictures and the answers that a drawn tile has asked for.
    await page.waitForLoadState('networkidle')
  }
  return complaints
}

test('every developer screen of the naval game opens', async () => {
  const { page } = await openNavalGame('phone', 'SaltyBiscuit')
  expect(await openAll(page, Object.keys(navalScreens))).toEqual([])
})

test('every developer screen of the tank game opens', async () => {
  const page = await openLoginScreen()
  await signIn(page)
  expect(await openAll(page, Object.keys(tankScreens))).toEqual([])
})

test('the naval menu stays where a button leads to no screen, and the filters name what is chosen', async () => {
  const { page } = await openNavalGame('phone', 'SaltyBiscuit')
  await openScreen(page, 'debugMenu')
  // The wait starts before the tap, or a message logged during the tap would be missed.
  const complaint = page.waitForEvent('console', (message) => message.text().startsWith('purchaseTest doesn'))
  await page.getByText('purchaseTest').tap()
  await complaint
  expect(await shownScreen(page)).toBe('debugMenu')

  await openScreen(page, 'tavinFilterTest')
  const chosen = page.locator('.filter_item_list')
  await expect.poll(() => chosen.allTextContents()).toEqual(['Any', 'Any', 'Any'])
  await page.getByText('Tier:').tap()
  const tiers = page.locator('#maincontent canvas').first()
  // Tier 5 gives 0.2 * 4 + 0.1 = 0.9 and tier 2 gives 0.3, the middles of the fifth and the second
  // of five equal columns.
  const tap = (tier: number) => tapIn(tiers, 0.2 * ((tier - 1) % 5) + 0.1, 0.25)
  await tap(5)
  await expect.poll(() => chosen.allTextContents()).toEqual(['Any', 'V', 'Any'])
  await tap(2)
  // The texts of the chosen tiers run together without a gap: II and V read as IIV.
  await expect.poll(() => chosen.allTextContents()).toEqual(['Any', 'IIV', 'Any'])
  await tap(2)
  await expect.poll(() => chosen.allTextContents()).toEqual(['Any', 'V', 'Any'])
  // The second tap on tier 2 has to take it out of the context as well, which leaves a count of 1
  // for tier 5.
  expect(await page.evaluate(() => window.app.controller.context['filterTiersSelected'])).toMatchObject({ __count: 1 })
})
