import type { Page } from 'playwright'
import type { Answer } from '../../services/web_api/call.ts'
import type { tankMethods } from '../../services/web_api/tank_game.ts'
import { appAddress } from './app_server.ts'

/** Whom the login page offers. */
export const players = { xbox: 52000001, psn: 52000002 }

export async function signIn(page: Page, provider: keyof typeof players = 'xbox'): Promise<void> {
  await page.locator(`#loginbutton_${provider}`).tap()
  await page.frameLocator('iframe').getByText('Sign in as').tap()
  await page.locator('img[src*=bottombar_home_lit1]').waitFor()
}

type Methods = typeof tankMethods

/** @param query begins with "&" */
export async function askWebApi<Name extends keyof Methods>(method: Name, query = ''): Promise<Answer<Methods, Name>> {
  const address = `services/xbox/vrkx/${method}/?application_id=${'0'.repeat(32)}${query}`
  return (await (await fetch(new URL(address, appAddress))).json()).data
}

type EntryOf<Entries> = Entries extends Record<string, infer Entry> ? NonNullable<Entry> : never

/** What the web API knows of a player. */
export async function ask<Name extends keyof Methods>(method: Name, player: number, more = '') {
  const answer = await askWebApi(method, `&account_id=${player}${more}`)
  return (answer as Record<number, EntryOf<Answer<Methods, Name>>>)[player]!
}

/** All that the encyclopedia has. */
export const allVehicles = async () => Object.values(await askWebApi('encyclopedia/vehicles'))

export type Vehicle = Awaited<ReturnType<typeof allVehicles>>[number]

/** In the order in which the wheel shows them. */
export async function packagesOf({ tank_id }: Vehicle) {
  const answer = await askWebApi('encyclopedia/vehiclepackages', `&tank_id=${tank_id}`)
  return Object.values(answer[tank_id]!.packages)
}

export type Package = Awaited<ReturnType<typeof packagesOf>>[number]

/** How a player stands among all others in a period. */
export async function askRatings(player: number, type: '28' | 'all') {
  return (await askWebApi('ratings/accounts', `&account_id=${player}&type=${type}`))[type]![player]!
}
