import type { Page } from 'playwright'
import { expect, test } from 'vitest'
import { openNavalGame } from './support/naval_game.ts'
import { openLoginScreen } from './support/open_app.ts'
import { signIn } from './support/tank_player.ts'

/** Without the region and the game, which stand before it, and the ticket that gets a payment token, which stands behind. */
const callOf = (url: string) =>
  new URL(url).pathname.replace(/^.*\/services\/(\w+\/(vrkx|zeph)\/)?/, '').replace(/(\/payment\/token\/).*/, '$1')

/** What the app asks for from its start on until its home screen is complete. */
async function callsOfStart(page: Page): Promise<string[]> {
  const calls = new Set<string>()
  page.on('request', (request) => {
    if (request.resourceType() === 'fetch' && request.url().includes('/services/')) calls.add(callOf(request.url()))
  })
  await page.reload()
  // A busy machine leaves the network quiet before the app has asked for anything.
  await expect.poll(() => shown(page)).toBe('app homeScreen')
  await page.waitForLoadState('networkidle')
  return [...calls]
}

/** The app's layout, and the page in its frame once that is complete. */
const shown = (page: Page) =>
  page.evaluate(() => {
    const { app, activeTransition, elementMap } = window.app?.controller ?? {}
    const layouts = [app, activeTransition ? null : elementMap?.['maincontent']].map(
      (tile) => tile?.container?.layoutName,
    )
    return layouts.filter(Boolean).join(' ')
  })

const openTankGame = async () => {
  const page = await openLoginScreen()
  await signIn(page)
  return page
}

const noNetwork = 'networkInitFailureErrorScreen'

test.each([
  ['tank', openTankGame, { 'account/info/': 'loginScreen' }],
  [
    'naval',
    async () => (await openNavalGame('phone', 'SaltyBiscuit')).page,
    {
      'account/info/': 'loginScreen',
      'version.json': noNetwork,
      'encyclopedia/info/': noNetwork,
      'encyclopedia/accountlevels/': noNetwork,
    },
  ],
])(
  'home comes in the %s game whichever service fails, but for those that say who plays what',
  async (_, open, others) => {
    const page = await open()
    const expected: Record<string, string> = others
    const calls = await callsOfStart(page)
    expect(calls).toEqual(expect.arrayContaining(Object.keys(expected)))
    expect(calls.length).toBeGreaterThan(Object.keys(expected).length + 3)
    let lastStart = Promise.resolve()
    const screens = calls.flatMap((call) =>
      ['refused', 'silent'].map(async (failure) => {
        const isMeant = ({ href }: URL) => href.includes('/services/') && callOf(href) === call
        const start = await page.context().newPage()
        await start.route(isMeant, (route) => (failure === 'refused' ? route.fulfill({ status: 503 }) : undefined))
        // All at once they would keep each other waiting for services that do answer, and the app would give these up.
        lastStart = lastStart.then(async () => {
          const request = start.waitForRequest((request) => isMeant(new URL(request.url())))
          await Promise.all([request, start.goto(page.url())])
        })
        await lastStart
        await expect
          .poll(() => shown(start), { message: `${call} ${failure}` })
          .toBe(expected[call] ?? 'app homeScreen')
        await start.close()
      }),
    )
    await Promise.all(screens)
  },
)
