/*
 * Walks through what members and invited players can do with a clan: invite, decline, join, leave,
 * promote, demote, dismiss and hand over the command. Taps go through the page, while the
 * resulting roles are read from the server, so both sides have to agree. Several steps turn the
 * device or refresh the data midway, to see that ticks and open questions survive. The accounts
 * belong to fixed platforms: 'xbox' commands a clan and 'psn' holds invitations.
 */
import type { Page } from 'playwright'
import { beforeEach, expect, test } from 'vitest'
import { foundedClans } from '../services/data/clans.ts'
import { services } from './support/app_server.ts'
import { confirm, goOn, membership, openClan } from './support/clans.ts'
import { waitForRest } from './support/rest.ts'
import { players } from './support/tank_player.ts'
import { turnAndBack } from './support/turn.ts'

// Changes are carried out before anybody asks again.
beforeEach(() => services.send({ clanOperations: { seconds: 0 } }))

/** Where rows have their box or button, as a share of their width. */
const AT_END = 0.92

/**
 * Starts from the clan's menu and returns when the button below the list is there, so callers can
 * tap rows at once.
 */
async function openMembers(page: Page): Promise<void> {
  await page.getByText('View Clan Page').tap()
  await page.getByText('View Member List').tap()
  await page.getByText('Dismiss Selected').waitFor()
}

test('the commander invites a friend and another player, and takes one invitation back; the other one joins', async () => {
  const { page, tap, shows, readTexts } = await openClan('xbox')
  await page.getByText('Send Clan Invitation').tap()
  await tap('Fresh Paint', AT_END)
  await page.getByText('Your invitation has been sent.').waitFor()
  await page.getByText('Close', { exact: true }).tap()

  await page.locator('img[src*=soc_friendsearch]').tap()
  const box = page.getByRole('searchbox')
  await box.fill('NightF')
  await box.press('Enter')
  // One refusal, then normal service: the same tap on the same row has to work after the error is
  // closed.
  await services.send({ fault: { call: 'clans/joininvitecreate', error: 'TOO_MANY_INVITES', times: 1 } })
  await tap('NightFerry', AT_END)
  await page.getByText('This Clan has sent too many invites recently').waitFor()
  await page.getByText('Close', { exact: true }).tap()
  await tap('NightFerry', AT_END)
  await page.getByText('Your invitation has been sent.').waitFor()
  await page.getByText('Close', { exact: true }).tap()

  // Leaves through the home screen and comes back, so the invitations are shown on a freshly
  // opened page.
  await page.locator('img[src*=bottombar_home]').tap()
  await page.getByText('Clan Management').tap()
  await page.getByText('View Clan Invites').tap()
  await shows('FreshPaint', 'NightFerry')
  // Ticks the row at its box; the turn that follows redraws the list and must not lose the tick.
  await tap('FreshPaint', AT_END)
  await turnAndBack(page)
  // Another row opens; the tick stays.
  await tap('NightFerry', 0.2)
  await shows('View Profile')
  await page.getByText('Delete Selected').tap()
  await confirm(page)
  // Polled, since the row goes away some time after the confirmation; the other invitation has to
  // remain.
  await expect.poll(readTexts).not.toContain('FreshPaint')
  await shows('NightFerry')

  // Opens the app a second time as the invited player, while the server keeps the invitation that
  // the commander sent.
  const invited = await openClan('psn')
  await invited.page.getByText('Inbox').tap()
  // Several elements may match, one inside the other; the last in document order is the innermost,
  // which keeps the tap within the right invitation.
  await invited.page
    .locator('[id^=tile]', { hasText: /^\[BOIL\]/ })
    .last()
    .getByText('Join', { exact: true })
    .tap()
  await confirm(invited.page)
  await goOn(invited.page)
  await invited.shows('[BOIL] The Boiling Point')
  expect(await membership(players.psn)).toMatchObject({ role: 'private', clan: { tag: 'BOIL' } })
})

test('an invited player declines one invitation, joins by another, leaves while the app is closed and declines the rest', async () => {
  const { page, shows } = await openClan('psn', 'tablet')
  await page.getByText('Inbox').tap()
  const toggles = page.locator('[id^=claninvitationtoggle]')
  // The inbox counts down through the test: three at first, two after the declined one, one after
  // the joining, and none after 'Delete All'.
  await expect.poll(() => toggles.count()).toBe(3)
  // The tick is set before the turn and used after it, so a redraw that dropped it would leave
  // nothing to delete.
  await toggles.first().tap()
  await turnAndBack(page)
  await page.getByText('Delete Selected').tap()
  await confirm(page)
  await expect.poll(() => toggles.count()).toBe(2)
  await page.getByText('[TEA]').tap()
  await page.getByText('Clan Commander:').waitFor()

  await page.getByText('Join', { exact: true }).first().tap()
  await page.getByText('Accept Clan invitation?').waitFor()
  // The list comes anew while he reads the question.
  await page.evaluate(() => window.app.controller.UpdateContext({}, true))
  await confirm(page)
  await goOn(page)
  await shows('[TEA] Five O’Clock Armour')
  await page.getByText('View Clan Page').tap()
  await page.getByText('Leave Clan').tap()
  // Holds the answer back for 300 milliseconds, which leaves time to reload the page before it
  // arrives.
  await services.send({ fault: { call: 'clans/excludemember', delay: 300, times: 1 } })
  // The wait for the request has to be in place before the confirmation, or a quick request would
  // be missed. It also makes sure that the request is out before the reload.
  await Promise.all([page.waitForRequest(/excludemember/), confirm(page)])
  // The app is closed before the answer comes.
  await page.reload()
  // The server finishes the leaving without the app; the home screen after the reload then has to
  // lead to the page of a player without a clan.
  await expect.poll(() => membership(players.psn)).toBeNull()

  await page.getByText('Clan Management').tap()
  await page.getByText('Inbox').tap()
  await expect.poll(() => toggles.count()).toBe(1)
  await page.getByText('Delete All').tap()
  await confirm(page)
  await expect.poll(() => toggles.count()).toBe(0)
  expect(await membership(players.psn)).toBeNull()
})

test('the commander changes roles, dismisses members and hands over the command; then the rows are an officer’s', async () => {
  // Picks the second and the fourth member by position, skipping the commander and the third; the
  // rest, from the fifth on, are there to be dismissed.
  const [, officer, , member, ...others] = foundedClans[0]!.members.map(({ player }) => player)
  const { page, tap, shows, readTexts } = await openClan('xbox')
  // Asks the server for both roles, always the officer's first and the member's second.
  const roles = () =>
    Promise.all([officer!, member!].map(async ({ account_id }) => (await membership(account_id))?.role))
  /** Buttons stand in a row below a member's figures. */
  const act = async (button: string, x: number, name: string) => {
    await openMembers(page)
    await tap(name, 0.2)
    await tap(button, x, 0.84)
    await confirm(page)
    await goOn(page)
  }
  await act('Promote', 0.18, member!.nickname)
  // The officer already had this rank; the promotion brings the member up to it, and the demotion
  // below takes the officer down to 'private'.
  expect(await roles()).toEqual(['executive_officer', 'executive_officer'])
  await act('Demote', 0.18, officer!.nickname)
  expect(await roles()).toEqual(['private', 'executive_officer'])

  await openMembers(page)
  const dismissed = others.slice(0, 2)
  // Ticks two rows and turns the device before one tap dismisses both, so a lost tick would leave
  // one of them in the clan.
  for (const { nickname } of dismissed) await tap(nickname, AT_END)
  await turnAndBack(page)
  await page.getByText('Dismiss Selected').tap()
  await confirm(page)
  await page.getByText('View Clan Page').waitFor()
  for (const { account_id } of dismissed) expect(await membership(account_id)).toBeNull()

  // The last change the commander can make: after it the member commands, and the same player
  // opens the list with fewer rights.
  await act('Delegate', 0.5, member!.nickname)
  expect(await roles()).toEqual(['private', 'commander'])
  await openMembers(page)
  await tap(officer!.nickname, 0.2)
  await shows('View Profile')
  // An officer may open the row and see the profile, but is offered no promotion.
  expect(await readTexts()).not.toContain('Promote')
  await page.getByText('Dismiss Selected').tap()
  // Waits until the page has settled, as the missing question can't be waited for itself.
  await waitForRest(page)
  expect(await page.getByText('Yes', { exact: true }).count()).toBe(0)
})
