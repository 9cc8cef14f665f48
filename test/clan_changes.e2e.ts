/*
 * Plays clan changes whose outcome the app can't simply read from the next answer: stale lists,
 * operations that take long, failed requests and broken connections. Each test drives the screens
 * as a player would, while it sets the pace and the faults of the test server through its
 * services. What the screen says is then compared with the membership that the server holds.
 * Faults and delays have to be set before the tap that sends the request, and time is moved on
 * once the app has shown the pending state.
 */
import type { Page } from 'playwright'
import { beforeEach, expect, test } from 'vitest'
import { foundedClans } from '../services/data/clans.ts'
import { pass, services } from './support/app_server.ts'
import { confirm, goOn, membership, openClan } from './support/clans.ts'
import { goBack } from './support/navigation.ts'
import { holdUp } from './support/pause.ts'
import { players } from './support/tank_player.ts'

// By default operations finish at once; a test that needs a pending one raises the seconds itself,
// and the next test starts from zero again.
beforeEach(() => services.send({ clanOperations: { seconds: 0 } }))

const processed = 'request is currently being processed'
const sign = (page: Page) => page.getByText('Pending Clan Request')
/**
 * Counts without waiting, so a caller that expects no question has to give it time to appear
 * first.
 */
const asksAgain = (page: Page) => page.getByText('Yes', { exact: true }).count()

test('an invitation that was declined and a clan that was left stay so on every way back', async () => {
  const { page, shows } = await openClan('psn')
  const openInbox = () => page.getByText('Inbox').tap()
  const goHome = () => page.locator('img[src*=bottombar_home]').tap()
  const openClanAgain = () => page.getByText('Clan Management').tap()
  // The number is the position among the invitations still listed, not a fixed clan: after the
  // first is accepted, the same number may mean another one.
  const join = async (invitation: number) => {
    await page.getByText('Join', { exact: true }).nth(invitation).tap()
    await confirm(page)
  }
  const invitations = page.locator('[id^=claninvitationtoggle]')

  // The server goes on with its old list.
  const [answer] = await Promise.all([page.waitForResponse(/joininvitelist/), openInbox()])
  // From here on each request for the list gets the answer recorded before the deletion. The
  // declined invitation can stay away only if the app itself remembers it.
  await services.send({ fault: { call: 'clans/joininvitelist', json: await answer.json() } })
  await invitations.nth(2).tap()
  await page.getByText('Delete Selected').tap()
  await confirm(page)
  // Of at least three invitations the third was ticked, so two remain; the inbox is then opened
  // anew to see that the old list doesn't bring it back.
  await expect.poll(() => invitations.count()).toBe(2)
  await goBack(page)
  await openInbox()
  await expect.poll(() => invitations.count()).toBe(2)

  await join(0)
  await goOn(page)
  await page.getByText('View Clan Page').tap()
  await page.getByText('Leave Clan').tap()
  // Set after the joining is through and before the leaving is confirmed, so that just the leaving
  // hangs for 600 seconds.
  await services.send({ clanOperations: { seconds: 600 } })
  await confirm(page)
  await page.getByText(processed).waitFor()
  await goBack(page)
  await openClanAgain()
  await page.getByText(processed).waitFor()
  await goHome()
  // Lets the 600 seconds go by while the player is on the home screen, away from the clan pages.
  pass(600)
  await expect.poll(() => membership(players.psn)).toBeNull()

  // Nobody has seen how that ended.
  await openClanAgain()
  await openInbox()
  // Takes the second of the two remaining invitations, as the first belonged to the clan that was
  // just left.
  await join(1)
  await page.getByText(processed).waitFor()
  await goHome()
  pass(600)
  await expect.poll(() => membership(players.psn)).not.toBeNull()
  await openClanAgain()
  await shows('[TEA] Five O’Clock Armour')
})

test('after a failure the player stands where he was, with what he has entered, and does it again', async () => {
  // The fifth member of the first clan; the founder of the test's session is the 'xbox' player.
  const member = foundedClans[0]!.members[4]!.player
  const { page, tap } = await openClan('xbox')
  const closeError = async () => {
    await page.getByText('The request could not be completed').waitFor()
    await page.getByText('Close', { exact: true }).tap()
  }
  const dismiss = async () => {
    await page.getByText('Dismiss Selected').tap()
    await confirm(page)
  }
  await tap('Military Personnel')
  await tap(member.nickname, 0.92)
  // The fault strikes one time, so the second attempt, made without ticking the member again,
  // reaches the server. It succeeds only if the tick has survived the error.
  await services.send({ fault: { call: 'clans/excludemember', status: 503, times: 1 } })
  await dismiss()
  await closeError()
  await dismiss()
  await page.getByText('View Clan Page').waitFor()
  expect(await membership(member.account_id)).toBeNull()

  await tap('Edit Clan')
  const rename = async () => {
    await page.getByText('Update Clan Data').tap()
    await confirm(page)
  }
  await page.locator('#maincontent textarea').fill('Cold Water')
  // Cuts the connection after the name was typed. The second attempt doesn't fill the box again,
  // so the final name proves that the entry was kept.
  await page.context().setOffline(true)
  await rename()
  await closeError()
  await page.context().setOffline(false)
  await rename()
  await goOn(page)
  expect((await membership(players.xbox))?.clan?.name).toBe('Cold Water')
})

test('a change is sent once, and told as refused only by a server that has not made it', async () => {
  // Takes the fourth member, index 3, for the first promotion; the others start at index 4 and
  // serve the two broken connections.
  const [, , , member, ...others] = foundedClans[0]!.members.map(({ player }) => player)
  const { page, tap, shows } = await openClan('xbox')
  const roleOf = async ({ account_id }: { account_id: number }) => (await membership(account_id))?.role
  const openMembers = async () => {
    await page.getByText('View Clan Page').tap()
    await page.getByText('View Member List').tap()
  }
  const promote = () => tap('Promote', 0.18, 0.84)

  await openMembers()
  await tap(member!.nickname, 0.2)
  await promote()
  // Held up before the confirmation, so the request can't slip through and the second tap on the
  // button meets a change that is still under way.
  const letGo = await holdUp(page, /changerole/)
  await confirm(page)
  await sign(page).waitFor()
  await promote()
  // A question that doesn't come can't be waited for, hence a fixed time before the count.
  await page.waitForTimeout(300)
  expect(await asksAgain(page)).toBe(0)
  letGo()
  await goOn(page)
  expect(await roleOf(member!)).toBe('executive_officer')
  await page.getByText('View Clan Page').waitFor()
  // To where the player came from before he entered the clan
  await goBack(page)
  await page.getByText('Clan Management').tap()

  // Browsers send a request again when its connection breaks, and hear of the refused repeat only.
  await openMembers()
  await tap(others[0]!.nickname, 0.2)
  // Sends the same request twice: the first answer is dropped, and the page hears just the second
  // one. The server has made or begun the change by then, so the refusal must not be told as a
  // failure.
  await page.route(/changerole/, async (route) => {
    await route.fetch()
    await route.continue()
  })
  // With the operation pending for 600 seconds, the app has to recognise its own request in
  // progress instead of reporting the refused repeat.
  await services.send({ clanOperations: { seconds: 600 } })
  await promote()
  await confirm(page)
  await page.getByText(processed).waitFor()
  pass(600)
  await goOn(page)
  expect(await roleOf(others[0]!)).toBe('executive_officer')

  await services.send({ clanOperations: { seconds: 0 } })
  await openMembers()
  await page.getByText('Dismiss Selected').waitFor()
  // The server carries out the dismissal, but the page sees a reset connection. The app therefore
  // has to find out from the server's state that the member is gone.
  await page.route(/excludemember/, async (route) => {
    await route.fetch()
    await route.abort('connectionreset')
  })
  await tap(others[1]!.nickname, 0.92)
  await page.getByText('Dismiss Selected').tap()
  await confirm(page)
  await page.getByText('View Clan Page').waitFor()
  await expect.poll(() => membership(others[1]!.account_id)).toBeNull()
  // No pending sign may be left behind once the dismissal turned out to be done.
  expect(await sign(page).count()).toBe(0)
  await shows('Military Personnel')
})
