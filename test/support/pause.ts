import type { Page } from 'playwright'

/** For what only time can bring, or can show not to come. */
export const pause = (ms: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms))

/** Between two taps on one place: the second half of a double tap counts for nothing on the next page. */
export const pauseBetweenTaps = (): Promise<void> => pause(500)

/** The same before what pays, costs gold or can't be undone. */
export const pauseBeforePaying = (): Promise<void> => pause(1200)

/**
 * From now on the app takes all taps for those of one moment, as the halves of a double tap are, also on a busy machine.
 *
 * @param passed how long after the present one it is, ms
 */
export const stopClock = (page: Page, passed = 0): Promise<void> =>
  page.evaluate((ms) => {
    const now = performance.now() + ms
    performance.now = () => now
  }, passed)

/** Keeps the next such request from the services until the test lets it go. */
export async function holdUp(page: Page, address: RegExp): Promise<() => void> {
  let letGo = () => {}
  const wait = new Promise<void>((resolve) => {
    letGo = resolve
  })
  await page.route(address, (route) => wait.then(() => route.continue()), { times: 1 })
  return letGo
}
