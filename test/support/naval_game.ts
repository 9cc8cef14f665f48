import type { Page } from 'playwright'
import type { Answer } from '../../services/web_api/call.ts'
import type { navalMethods } from '../../services/web_api/naval/index.ts'
import { appAddress } from './app_server.ts'
import { watchDrawings } from './drawings.ts'
import { waitForScreen } from './navigation.ts'
import { openApp } from './open_app.ts'
import { waitForRest } from './rest.ts'

/** Whom the login page offers. */
export const captains = { SaltyBiscuit: 61000001, DryDock: 61000002, LowTide: 61000003, DoubleKnot: 61000004 }

/** The naval game on the phone of somebody who has accepted its agreements before: a player, or else a guest. */
export async function openNavalGame(
  screen: 'phone' | 'tablet',
  captain?: keyof typeof captains,
  platform: 'Android' | 'iOS' = 'Android',
) {
  const page = await openApp({ platform, game: 'zeph', screen })
  await page.evaluate(() => localStorage.setItem('Zeph_EulaAcceptedTimeStamp', String(Date.now())))
  await page.reload()
  await waitForScreen(page, 'loginScreen')
  const drawings = await watchDrawings(page)
  if (captain) {
    await signIn(page, captain)
    await drawings.shows(captain)
  } else {
    await drawings.shows('ENTER WITHOUT LOGIN')
    await page.locator('canvas').last().tap()
    await page.locator('#maincontent').waitFor()
  }
  return { page, ...drawings }
}

export async function signIn(page: Page, captain: keyof typeof captains): Promise<void> {
  await waitForRest(page)
  await page.evaluate(() => window.app.controller.authHandler.DoLogin())
  await page.frameLocator('iframe').getByText(`Sign in as ${captain}`).tap()
}

type Methods = typeof navalMethods

/** What the services answer the app. */
export async function askNavalService<Name extends keyof Methods>(
  method: Name,
  query = '',
): Promise<Answer<Methods, Name>> {
  const address = new URL(`services/us/zeph/${method}/?application_id=${'0'.repeat(32)}&${query}`, appAddress)
  return (await (await fetch(address)).json()).data
}

/** The menu at the left edge. */
export const openDrawer = (page: Page): Promise<void> =>
  page
    .locator('canvas')
    .first()
    .tap({ position: { x: 20, y: 20 } })

/** As the menu leads there, past the questions that are still open. */
export async function enterShop({ page, shows }: Awaited<ReturnType<typeof openNavalGame>>): Promise<void> {
  await openDrawer(page)
  await shows('SHOP')
  await page.locator('#drawerTop canvas').last().tap()
}
