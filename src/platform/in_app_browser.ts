import { readUrl } from './read_url.ts'

export interface InAppWindow {
  close(): void
}

interface InAppWindowListeners {
  /** A page starts to load. */
  loadstart?(address: string): void
  loadstop?(address: string): void
  loaderror?(address: string): void
  /** The window has closed, by `close` or by the user. */
  exit?(): void
}

declare global {
  interface PhoneBridge {
    InAppBrowser?: {
      open(address: string, target: string, options?: string): PhoneWindow
    }
  }
}

type WindowEvent = keyof InAppWindowListeners

interface PhoneWindow {
  addEventListener(type: WindowEvent, listener: (event: { url?: string }) => void): void
  close(): void
}

const events: WindowEvent[] = ['loadstart', 'loadstop', 'loaderror', 'exit']

/**
 * Opens a page in a window over the app, which hears of each page that the window goes on to.
 *
 * @param options the phone's own, such as "location=yes,clearcache=yes"
 */
export function openInAppBrowser(address: string, options: string, listeners: InAppWindowListeners): InAppWindow {
  const { InAppBrowser } = window.cordova ?? {}
  if (!InAppBrowser) return openFrame(address, listeners)
  const phoneWindow = InAppBrowser.open(address, '_blank', options)
  for (const type of events) phoneWindow.addEventListener(type, ({ url = '' }) => listeners[type]?.(url))
  return phoneWindow
}

// While the frame arrives, the second half of the double tap that has opened it presses nothing in it.
const frameMarkup = `
  <style>
    dialog { position: fixed; inset: 0; width: 100%; height: 100%; max-width: none; max-height: none; padding: 0;
      border: 0; background: #101214; color: #999; font: 14px/44px system-ui, sans-serif }
    dialog[open] { display: flex; flex-direction: column; animation: 0.5s arrive }
    @keyframes arrive { from, to { pointer-events: none } }
    header { display: flex; padding-left: 12px; outline: 0 }
    span { flex: 1; overflow: hidden; white-space: nowrap; text-overflow: ellipsis }
    button { width: 44px; border: 0; background: none; color: #fff; font: inherit; font-size: 20px }
    iframe { flex: 1; border: 0; background: #fff }
  </style>
  <dialog>
    <header tabindex="-1" autofocus><span></span><button type="button" aria-label="Close">✕</button></header>
    <iframe></iframe>
  </dialog>`

/** A browser's stand-in: a frame, whose pages have to say themselves where they are. */
function openFrame(address: string, listeners: InAppWindowListeners): InAppWindow {
  const host = document.createElement('div')
  const root = host.attachShadow({ mode: 'open' })
  root.innerHTML = frameMarkup
  const dialog = root.querySelector('dialog')!
  const frame = root.querySelector('iframe')!
  const shownAddress = root.querySelector('span')!

  const hear = ({ source, origin, data }: MessageEvent) => {
    const report = source === frame.contentWindow ? readReport(data, origin) : undefined
    if (!report) return
    if (report.type === 'loadstart') shownAddress.textContent = report.url
    listeners[report.type]?.(report.url)
  }
  // The device's back button closes the window; the app below is not to hear it.
  const goBack = (event: Event) => {
    event.stopImmediatePropagation()
    dialog.close()
  }
  dialog.addEventListener('close', () => {
    window.removeEventListener('message', hear)
    window.removeEventListener('backbutton', goBack, true)
    host.remove()
    listeners.exit?.()
  })
  window.addEventListener('message', hear)
  window.addEventListener('backbutton', goBack, true)
  root.querySelector('button')!.addEventListener('click', () => dialog.close())

  shownAddress.textContent = address
  frame.src = address
  // Outside the body, where the app hears no touch of it.
  document.documentElement.append(host)
  dialog.showModal()
  return { close: () => dialog.close() }
}

/** A page speaks for its own origin only. */
function readReport(data: unknown, origin: string) {
  if (typeof data !== 'object' || data === null) return undefined
  const { type, url } = data as Record<string, unknown>
  const isReport = type === 'loadstart' || type === 'loadstop' || type === 'loaderror'
  if (!isReport || typeof url !== 'string' || readUrl(url)?.origin !== origin) return undefined
  return { type, url } as const
}
