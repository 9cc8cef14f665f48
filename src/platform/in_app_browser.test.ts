/*
 * Opens windows inside the page and listens to what they report: pages loaded, errors and the
 * exit. Without `cordova` the window is part of the page, and its content speaks through messages.
 * With a stubbed `cordova` the phone's own window is used, and a plain event target plays its
 * part.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { type InAppWindow, openInAppBrowser } from './in_app_browser.ts'

// A `cordova` left behind would send later tests to the phone's window.
afterEach(() => vi.unstubAllGlobals())

const listeners = () => ({ loadstart: vi.fn(), loadstop: vi.fn(), loaderror: vi.fn(), exit: vi.fn() })

/** A page that says to the window around it what it is told. */
const pageThatSays = (...reports: unknown[]) => {
  const script = reports.map((report) => `parent.postMessage(${JSON.stringify(report)}, '*')`).join(';')
  // A blob's address carries the origin of the page that made it, so this page counts as one of
  // the window's own.
  return URL.createObjectURL(new Blob([`<script>${script}</script>`], { type: 'text/html' }))
}

const done = `${location.origin}/done?status=ok`

test('a browser hears what the window’s own pages say of their own origin', async () => {
  const heard = listeners()
  const opened = openInAppBrowser(
    pageThatSays(
      { type: 'loadstart', url: 'https://login.example/?status=ok' },
      { type: 'loadstart', url: 'no address' },
      { type: 'exit', url: done },
      'loadstart',
      { type: 'loadstart', url: done },
      { type: 'loaderror', url: `${location.origin}/broken` },
    ),
    '',
    heard,
  )
  // Nobody but the window may speak for it.
  window.postMessage({ type: 'loadstart', url: `${location.origin}/forged` }, '*')
  // The error is the last report sent, so the earlier ones have been dealt with once it is heard.
  await vi.waitUntil(() => heard.loaderror.mock.calls.length)
  expect(heard.loadstart.mock.calls).toEqual([[done]])
  expect(heard.loaderror.mock.calls).toEqual([[`${location.origin}/broken`]])
  expect(heard.exit).not.toHaveBeenCalled()
  opened.close()
  await vi.waitUntil(() => heard.exit.mock.calls.length)
})

/**
 * The window hangs at the end of the root element, outside the body, with its button in an open
 * shadow root.
 */
const closeButton = () =>
  [...document.documentElement.children].at(-1)?.shadowRoot?.querySelector<HTMLElement>('button')

test.each<[by: string, close: (opened: InAppWindow) => void]>([
  ['the app', (opened) => opened.close()],
  ['its button', () => closeButton()?.click()],
  ['the device’s back button', () => document.dispatchEvent(new Event('backbutton'))],
])('closed by %s, the window says so once and leaves nothing behind', async (_, close) => {
  const elements = document.documentElement.childElementCount
  const heard = listeners()
  const back = vi.fn()
  // Added before the window opens, this listener must still hear nothing until the window is
  // closed.
  document.addEventListener('backbutton', back)
  const opened = openInAppBrowser('about:blank', '', heard)
  close(opened)
  await vi.waitUntil(() => heard.exit.mock.calls.length)
  // Closing again must not report a second exit.
  opened.close()
  expect(document.documentElement.childElementCount).toBe(elements)
  expect(back).not.toHaveBeenCalled()
  document.dispatchEvent(new Event('backbutton'))
  document.removeEventListener('backbutton', back)
  expect(back).toHaveBeenCalledOnce()
  expect(heard.exit).toHaveBeenCalledOnce()
})

test('a phone opens its own window with the options and reports its events', () => {
  const phoneWindow = Object.assign(new EventTarget(), { close: vi.fn() })
  const open = vi.fn(() => phoneWindow)
  vi.stubGlobal('cordova', { InAppBrowser: { open } })
  const heard = listeners()
  // The stubbed `close` sends no event, so the one exit heard is the one dispatched below.
  openInAppBrowser('https://login.example/', 'location=yes', heard).close()
  phoneWindow.dispatchEvent(Object.assign(new Event('loadstart'), { url: done }))
  phoneWindow.dispatchEvent(new Event('exit'))
  expect(open).toHaveBeenCalledWith('https://login.example/', '_blank', 'location=yes')
  expect(heard.loadstart).toHaveBeenCalledWith(done)
  expect(heard.exit).toHaveBeenCalledOnce()
  expect(phoneWindow.close).toHaveBeenCalledOnce()
})
