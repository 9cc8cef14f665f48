import { vi } from 'vitest'

/** A phone's in-app browser. A test presses the buttons of the login page in it, and can send it any event. */
export function stubLoginWindow() {
  const open = vi.fn((_address: string, _target: string, _options: string) => {
    const phoneWindow = new EventTarget()
    login.window = Object.assign(phoneWindow, { close: () => phoneWindow.dispatchEvent(new Event('exit')) })
    return login.window
  })
  const login = {
    open,
    window: undefined as (EventTarget & { close: () => void }) | undefined,
    load(url: string, type = 'loadstart'): void {
      login.window?.dispatchEvent(Object.assign(new Event(type), { url }))
    },
    async press(button: string): Promise<void> {
      const address = new URL(open.mock.lastCall![0], location.href)
      const page = new DOMParser().parseFromString(await (await fetch(address)).text(), 'text/html')
      const link = [...page.querySelectorAll('a')].find(({ textContent }) => textContent === button)
      login.load(new URL(link!.getAttribute('href')!, address).href)
    },
  }
  vi.stubGlobal('cordova', { InAppBrowser: { open } })
  return login
}
