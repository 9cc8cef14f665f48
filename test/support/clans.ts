import type { Page } from 'playwright'
import { watchDrawings } from './drawings.ts'
import { openLoginScreen } from './open_app.ts'
import { pauseBeforePaying } from './pause.ts'
import { askWebApi, type players, signIn } from './tank_player.ts'

export const membership = async (player: number) =>
  (await askWebApi('clans/accountinfo', `&account_id=${player}&extra=clan`))[player] ?? null

/** The clan's page of a player who has just signed in, with a finger for its drawings. */
export async function openClan(provider: keyof typeof players, screen: 'phone' | 'tablet' = 'phone') {
  const page = await openLoginScreen({ platform: 'Android', screen })
  await signIn(page, provider)
  const drawings = await watchDrawings(page)
  await page.getByText('Clan Management').tap()
  return { page, ...drawings }
}

export async function confirm(page: Page): Promise<void> {
  const yes = page.getByText('Yes', { exact: true })
  await yes.waitFor()
  await pauseBeforePaying()
  await yes.tap()
}

/** From the page that follows a change back to the clan. */
export const goOn = (page: Page) => page.getByText('Next', { exact: true }).tap()
