/*
 * Covers the life of a clan from founding through renaming to disbanding, along with the refusals
 * on the way. The tests hold up requests, stop or advance the clock and reload the page to catch
 * the app between a player's tap and the server's answer. Each result is checked on the screen and
 * again in the membership on the server. A delay on the server's operations stays in force until
 * it is changed, so the order of these settings and the taps matters.
 */
import type { Page } from 'playwright'
import { beforeEach, expect, test } from 'vitest'
import { clanSettings } from '../services/data/glossary.ts'
import { pass, services } from './support/app_server.ts'
import { confirm, goOn, membership, openClan } from './support/clans.ts'
import { watchDrawings } from './support/drawings.ts'
import { write, writeDay } from './support/figures.ts'
import { goBack } from './support/navigation.ts'
import { holdUp, stopClock } from './support/pause.ts'
import { players } from './support/tank_player.ts'
import { turnAndBack } from './support/turn.ts'

// Changes are carried out before anybody asks again.
beforeEach(() => services.send({ clanOperations: { seconds: 0 } }))

const nameBox = (page: Page) => page.locator('#maincontent textarea')
const tagBox = (page: Page) => page.locator('#maincontent input')

/** What a button doesn't do can only be seen after some time. */
async function asksNothing(page: Page): Promise<void> {
  // Waits 300 milliseconds, since a question that opened late would otherwise be missed.
  await page.waitForTimeout(300)
  expect(await page.getByText('Yes', { exact: true }).count()).toBe(0)
}

test('a founding is paid for once, however impatient the player is, is told wherever he is, and outlives the app', async () => {
  const { page } = await openClan('psn')
  await page.getByText('Create Clan').tap()
  // Cancels once and starts over by the home screen, to see that an abandoned founding leaves
  // nothing in the way.
  await page.getByText('Cancel').tap()
  await page.getByText('Cancel').waitFor({ state: 'detached' })
  await goBack(page)
  await page.getByText('Clan Management').tap()
  await page.getByText('Create Clan').tap()
  await page.getByText('3,150').waitFor()
  await page.getByText(write(clanSettings.create_fee_gold)).waitFor()
  // The words occur more than once on this page; the last match is the button.
  const create = page.getByText('Create Clan').last()
  // The name looks like markup and like a template. Its 10 characters leave 60, so up to 70 are
  // allowed, and it must come out unchanged at the end.
  await nameBox(page).fill('<b>${text}')
  await page.getByText('60 Characters Remaining').waitFor()
  // A tag with '$' in it isn't accepted: the tap asks nothing until a proper tag is entered.
  await tagBox(page).fill('X$')
  await create.tap()
  await asksNothing(page)
  await tagBox(page).fill('FOX')
  await create.tap()

  await services.send({ clanOperations: { seconds: 600 } })
  // Keeps the request on its way while the player taps again and goes home; the second tap must
  // not open another question and so another payment.
  const letGo = await holdUp(page, /clans\/create/)
  await confirm(page)
  await create.tap()
  await asksNothing(page)
  await page.locator('img[src*=bottombar_home]').tap()
  await page.getByText('Clan Management').waitFor()
  // The answer arrives while the home screen is up, and the message has to appear there.
  letGo()
  await page.getByText('Your Clan create request is currently being processed.').waitFor()

  // Installed before the reload, so that the newly loaded app takes its timers from this clock and
  // can be moved on below.
  await page.clock.install()
  await page.reload()
  await page.getByText('Clan Management').tap()
  await page.getByText('Your Clan create request is currently being processed.').waitFor()
  // Moves the server past the 600 seconds; the app learns of it at its next look, which the 30
  // seconds below bring forward without real waiting.
  pass(600)
  await expect.poll(() => membership(players.psn)).toMatchObject({ role: 'commander', clan: { name: '<b>${text}' } })
  await page.clock.fastForward(30_000)
  await goOn(page)
  await (await watchDrawings(page)).shows('[FOX] <b>${text}')
  await page.locator('img[src*=bottombar_home]').tap()
  // The 3,150 shown before the founding have dropped by 2,500, so the fee was taken once.
  await page.getByText('650', { exact: true }).waitFor()
})

test('the commander renames his clan, sees when he can do so again, and disbands it', async () => {
  const { page, tap, shows } = await openClan('xbox', 'tablet')
  await tap('Edit Clan')
  const update = page.getByText('Update Clan Data')
  // The name of another clan: it passes the app's own checks and is refused by the server. The
  // turn before the tap has to keep the text.
  await nameBox(page).fill('Night Shift')
  await turnAndBack(page)
  await update.tap()
  await confirm(page)
  await page.getByText('This Clan name or tag is already in use').waitFor()
  await page.getByText('Close', { exact: true }).tap()

  // The clan's present name is no change, so the button asks nothing.
  await nameBox(page).fill('The Boiling Point')
  await update.tap()
  await asksNothing(page)
  await nameBox(page).fill('Cold Water')
  await update.tap()
  // The look at the clan that comes first belongs to the change.
  await page.evaluate(() => window.app.controller.getPapi()?.flush('clans/info'))
  // Holds up the look at the clan that precedes the change. While it waits, the pending message
  // has to stand over the page, with the question still counted once.
  const letGo = await holdUp(page, /clans\/info/)
  await confirm(page)
  await page.getByText('Pending Clan Request').waitFor()
  expect(await page.getByText('Update Clan data?').count()).toBe(1)
  letGo()
  await page.getByText('Your Clan modification request has been completed.').waitFor()
  await turnAndBack(page)
  await goOn(page)
  await shows('[BOIL] Cold Water')
  await tap('Edit Clan')
  await page.getByText('Changes can not be made to clan name and tag until').waitFor()
  const { clan } = (await membership(players.xbox))!
  // The server gives seconds: the time of the last change plus the cooldown, multiplied by 1000
  // for the date below.
  const editableFrom = clan!.updated_at + clanSettings.rename_cooldown
  // Beside the time of day it has the marks of the phone's locale.
  await page.getByText(writeDay(1000 * editableFrom).replaceAll('.', '/')).waitFor()
  await page.getByText('Close', { exact: true }).tap()

  await page.getByText('View Clan Page').tap()
  await page.getByText('Disband Clan').tap()
  // A single refusal; closing the message leaves the button usable for the next attempt.
  await services.send({ fault: { call: 'clans/disband', error: 'CLAN_IN_TRANSACTION', times: 1 } })
  await confirm(page)
  await page.getByText('This Clan is busy').waitFor()
  await page.getByText('Close', { exact: true }).tap()
  await page.getByText('Disband Clan').tap()
  // The server accepts the request and then lets the operation fail. This stays set until 'ready'
  // restores the normal end below, and only then can the disbanding succeed.
  await services.send({ clanOperations: { end: 'cancel' } })
  await confirm(page)
  await page.getByText('please contact Customer Support').waitFor()
  await goOn(page)

  await services.send({ clanOperations: { end: 'ready' } })
  await page.getByText('View Clan Page').tap()
  await page.getByText('Disband Clan').tap()
  await confirm(page)
  await goOn(page)
  await page.getByText('Create Clan').waitFor()
  expect(await membership(players.xbox)).toBeNull()
})

test('a double tap on the button that disbands a clan asks, and answers nothing', async () => {
  const { page } = await openClan('xbox')
  await page.getByText('View Clan Page').tap()
  const button = page.getByText('Disband Clan')
  await button.waitFor()
  // The position is read while the button is still there, as the second tap has to hit the same
  // spot after the question has covered it.
  const { y, height } = (await button.boundingBox())!
  // There the question has its "Yes".
  const tap = () => page.touchscreen.tap(page.viewportSize()!.width / 4, y + height / 2)
  // Stops the page's clock, so no timer can run between the two taps.
  await stopClock(page)
  await Promise.all([tap(), tap()])
  await page.getByText('Do you really want to disband the clan?').waitFor()
  // Gives a wrongly accepted second tap time to show its effect before the question is counted.
  await page.waitForTimeout(300)
  expect(await page.getByText('Yes', { exact: true }).count()).toBe(1)
  // Still commander: the second tap didn't count as a yes.
  expect(await membership(players.xbox)).toMatchObject({ role: 'commander' })
})
