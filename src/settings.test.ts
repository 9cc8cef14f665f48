/*
 * Feeds `readSettings` made-up files through a mocked `fetch` and looks at what reaches
 * `AppConfig`. That object is shared and changed in place, so it is restored after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../test/support/config.ts'
import { AppConfig } from './config.ts'
import { readSettings } from './settings.ts'

const before = { ...AppConfig }

afterEach(() => {
  vi.restoreAllMocks()
  restoreConfig()
})

const answerWith = (text: string) => vi.spyOn(window, 'fetch').mockResolvedValue(new Response(text))

test('the configured applet gets its own addresses over the common ones, whole', async () => {
  answerWith(
    JSON.stringify({
      common: { appFile: './zeph/zeph', portalUrl: './portal/', forumURL: 'https://forum.test/' },
      vrkx: { portalUrl: 'https://tanks.test/' },
      zeph: { forumURL: null, providerDetails: { pc: { api: './us' } } },
    }),
  )
  // `common` is applied first and brings `appFile`, whose folder `zeph` then picks the section;
  // `vrkx` is passed over.
  await readSettings()
  const page = (path: string) => new URL(path, document.baseURI).href
  expect(AppConfig).toMatchObject({
    appFile: './zeph/zeph',
    portalUrl: page('portal/'),
    forumURL: null,
    providerDetails: { pc: { api: page('us') } },
  })
})

test('a file that is not there is reported, not taken for settings', async () => {
  answerWith('<!doctype html>')
  await expect(readSettings()).rejects.toThrow()
  // Parsing throws before the first assignment, so nothing is half applied.
  expect(AppConfig).toEqual(before)
})
