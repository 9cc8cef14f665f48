import type { Page } from 'playwright'
import { inject } from 'vitest'

/** Whom the login page offers. */
export const players = { xbox: 52000001, psn: 52000002 }

export async function signIn(page: Page, provider: keyof typeof players = 'xbox'): Promise<void> {
  await page.locator(`#loginbutton_${provider}`).tap()
  await page.frameLocator('iframe').getByText('Sign in as').tap()
  await page.locator('img[src*=bottombar_home_lit1]').waitFor()
}

/** @param query begins with "&" */
export async function askWebApi(method: string, query = '') {
  const address = `services/xbox/vrkx/${method}/?application_id=${'0'.repeat(32)}${query}`
  return (await (await fetch(new URL(address, inject('address')))).json()).data
}

/** What the web API knows of a player; ratings stand below their period. */
export async function ask<Answer>(method: string, player: number, more = ''): Promise<Answer> {
  const data = await askWebApi(method, `&account_id=${player}${more}`)
  return (data.all ?? data['28'] ?? data)[player]
}

export type Figures = Record<string, number>

export interface Account {
  nickname: string
  global_rating: number
  last_battle_time: number
  statistics: { max_xp: number; all: Figures }
}

/** A figure as the app writes it. */
export const write = (value = 0, digits = 0): string => value.toLocaleString('en-US', { maximumFractionDigits: digits })

/** The phone's own back button. */
export const goBack = (page: Page): Promise<boolean> =>
  page.evaluate(() => document.dispatchEvent(new Event('backbutton')))
