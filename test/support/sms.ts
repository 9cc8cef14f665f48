import type { Page } from 'playwright'
import { expect } from 'vitest'
import { services } from './app_server.ts'

/** The code that is sent for a purpose, or sent for it again, as soon as it has been. */
export async function codeFor(purpose: string, count = 1): Promise<string> {
  const findCode = async () =>
    (await services.look()).sms.filter((sms) => sms.purpose === purpose)[count - 1]?.code ?? ''
  await expect.poll(findCode).toBeTruthy()
  return findCode()
}

export async function enterCode(page: Page, code: string): Promise<void> {
  await page.locator('#smscode').fill(code)
  await page.locator('#maincontent').getByText('CONTINUE').tap()
}
