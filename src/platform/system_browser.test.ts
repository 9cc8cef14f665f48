import { afterEach, expect, test, vi } from 'vitest'
import { openStorePage, systemBrowser } from './system_browser.ts'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test.each([
  ['https://forum.example/a?b=c', 'https://forum.example/a?b=c'],
  ['pages/terms', new URL('pages/terms', document.baseURI).href],
  ['mailto:support@example.com', 'mailto:support@example.com'],
  ['javascript:alert(1)', undefined],
  [' java\nscript:alert(1)', undefined],
  ['data:text/html,<script>alert(1)</script>', undefined],
  ['https://', undefined],
])('opens %j as %j', (address, opened) => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const inTab = vi.spyOn(window, 'open').mockReturnValue(null)
  systemBrowser.open(address)
  const onPhone = vi.fn()
  vi.stubGlobal('cordova', { InAppBrowser: { open: onPhone } })
  systemBrowser.open(address)
  expect(inTab.mock.calls).toEqual(opened ? [[opened, '_blank', 'noopener']] : [])
  expect(onPhone.mock.calls).toEqual(opened ? [[opened, '_system']] : [])
})

test('the store page of a phone without a store plug-in is a web page', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  vi.stubGlobal('device', { platform: 'Android' })
  openStorePage('app.local.test')
  expect(open).toHaveBeenCalledWith(
    'https://play.google.com/store/apps/details?id=app.local.test',
    '_blank',
    'noopener',
  )
})
