import type { Frame, Page } from 'playwright'
import type { AppController } from '../../src/appController.ts'

const impatient = new WeakSet<Page | Frame>()

/**
 * Waits until the app is at rest: the feedback of the last tap is over, no plug-ins are on their way, and the page stands.
 * All that a test does to a page waits for it, since a page that is still being built would miss it.
 */
export async function waitForRest(page: Page | Frame): Promise<void> {
  if (impatient.has(page)) return
  await page.waitForFunction(() => {
    const controller = window.app?.controller as AppController | undefined
    const isOnItsWay = controller?.activeTransition || controller?.['openWhenLoaded']
    return !isOnItsWay && !document.querySelector('.uifeedback')
  })
}

/** For what a test does on purpose while the app is busy, as it is for as long as it waits for a silent service. */
export async function meanwhile(page: Page, act: () => Promise<unknown>): Promise<void> {
  impatient.add(page)
  try {
    await act()
  } finally {
    impatient.delete(page)
  }
}
