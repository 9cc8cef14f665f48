import type { Page } from 'playwright'
import { expect } from 'vitest'
import type { DataRecord } from '../../src/core/data.ts'
import { waitForRest } from './rest.ts'

/** Opens a screen of the game, as a button does that leads there. */
export async function openScreen(page: Page, layoutName: string, context: DataRecord | null = {}): Promise<void> {
  await waitForRest(page)
  await page.evaluate(([name, updates]) => window.app.controller.transition('maincontent', name, updates, true), [
    layoutName,
    context,
  ] as const)
}

/** The layout of the page: in the app's frame, or without one, as at the login and after an error. */
export const shownScreen = (page: Page): Promise<string | undefined> =>
  page.evaluate(() => {
    const { controller } = window.app
    return (controller.GetContainer('maincontent') ?? controller.app)?.container?.layoutName
  })

export async function waitForScreen(page: Page, layoutName: string): Promise<void> {
  await expect.poll(() => shownScreen(page)).toBe(layoutName)
}

/** One step back, by the phone's own button. */
export async function goBack(page: Page): Promise<void> {
  await waitForRest(page)
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')))
}

/** The player comes back from another app. */
export const resume = (page: Page): Promise<boolean> => page.evaluate(() => document.dispatchEvent(new Event('resume')))

/** The address of the page that a tap opens outside the app. */
export async function openedBy(page: Page, tap: () => Promise<void>): Promise<string> {
  const [opened] = await Promise.all([page.waitForEvent('popup'), tap()])
  const address = opened.url()
  await opened.close()
  return address
}
