import type { Page } from 'playwright'
import { expect } from 'vitest'
import { services } from './app_server.ts'

/** The code of the first SMS for a purpose, or of the one with that number, as soon as it has been sent. */
export async function codeFor(purpose: string, number = 1): Promise<string> {
  const findCode = async () =>
    (await services.look()).sms.filter((sms) => sms.purpose === purpose)[number - 1]?.code ?? ''
  await expect.poll(findCode).toBeTruthy()
  return findCode()
}

export async function enterCode(page: Page, code: string): Promise<void> {
  await page.locator('#smscode').fill(code)
  await page.locator('#maincontent').getByText('CONTINUE').tap()
}
