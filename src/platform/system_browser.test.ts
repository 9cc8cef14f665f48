/*
 * Checks which addresses leave the app, and by which way. Each address goes twice through the same
 * function, first without and then with the phone's plug-in, so one row covers both branches. A
 * refused address must reach neither of them. For store pages the plug-in gets the bare name, the
 * browser a whole address.
 */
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
  // Stubbed between the two calls, which works because `open` looks at `window.cordova` each time
  // it runs.
  vi.stubGlobal('cordova', { InAppBrowser: { open: onPhone } })
  systemBrowser.open(address)
  expect(inTab.mock.calls).toEqual(opened ? [[opened, '_blank', 'noopener']] : [])
  expect(onPhone.mock.calls).toEqual(opened ? [[opened, '_system']] : [])
})

test.each([
  ['Android', 'app.local.test', 'app.local.test', 'https://play.google.com/store/apps/details?id=app.local.test'],
  ['iOS', '100200300', 'id100200300', 'https://apps.apple.com/app/id100200300'],
])('the store page on %s, which is a web page without a store plug-in', (platform, storeId, name, address) => {
  vi.stubGlobal('device', { platform })
  const inTab = vi.spyOn(window, 'open').mockReturnValue(null)
  openStorePage(storeId)
  expect(inTab).toHaveBeenCalledWith(address, '_blank', 'noopener')
  // From here on the market plug-in is found first, so no address is put together.
  const inStore = vi.fn()
  vi.stubGlobal('cordova', { plugins: { market: { open: inStore } } })
  openStorePage(storeId)
  expect(inStore).toHaveBeenCalledWith(name)
})
