import { afterEach, expect, test, vi } from 'vitest'
import { app, type Controller } from '../../core/app.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { systemBrowser } from '../../platform/system_browser.ts'
import { ExternalLink_TouchHandler } from './external_link.ts'

afterEach(() => {
  vi.restoreAllMocks()
})

const news = { target: 'maincontent', targetLayout: 'newsScreen' }

test.each([
  [{ link: 'http://host/', ...news }, ['http://host/'], undefined],
  [news, [], 'newsScreen'],
  [{ target: 'maincontent' }, [], undefined],
])('a tap on %j', (data, opened, page) => {
  const open = vi.spyOn(systemBrowser, 'open').mockReturnValue(undefined)
  const transition = vi.fn()
  app.controller = { transition } as unknown as Controller
  new ExternalLink_TouchHandler().OnTap({ data } as Partial<Tile> as Tile)
  expect(open.mock.calls.flat()).toEqual(opened)
  expect(transition.mock.lastCall?.[1]).toBe(page)
})
