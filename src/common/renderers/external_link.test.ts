/*
 * Calls the handler directly with a bare tile, since it reads nothing but the data. A page target
 * without a link must open nothing.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { app, type Controller } from '../../core/app.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { systemBrowser } from '../../platform/system_browser.ts'
import { ExternalLink_TouchHandler } from './external_link.ts'

afterEach(() => {
  vi.restoreAllMocks()
})

test.each([
  [{ link: 'http://host/' }, ['http://host/']],
  [{ target: 'maincontent', targetLayout: 'guestOptionHomeScreen' }, []],
])('a tap on %j opens %j, and no page of the app', (data, opened) => {
  const open = vi.spyOn(systemBrowser, 'open').mockReturnValue(undefined)
  const transition = vi.fn()
  app.controller = { transition } as unknown as Controller
  new ExternalLink_TouchHandler().OnTap({ data } as Partial<Tile> as Tile)
  expect([open.mock.calls.flat(), transition.mock.calls]).toEqual([opened, []])
})
