import { deviceRecord } from './device.ts'
import { readUrl } from './read_url.ts'

declare global {
  interface PhonePlugins {
    market?: { open(storeId: string): void }
  }
}

/** Links come from feeds and answers too: nothing but a page or a letter may come of one. */
const SAFE_PROTOCOLS = ['http:', 'https:', 'mailto:']

const storePages: Record<string, string> = {
  iOS: 'https://apps.apple.com/app/',
  Android: 'https://play.google.com/store/apps/details?id=',
  'amazon-fireos': 'https://www.amazon.com/gp/mas/dl/android?p=',
}

/** None for an address that leads elsewhere, such as a script. */
function safeAddress(address: string): string | undefined {
  const url = readUrl(address, document.baseURI)
  return url && SAFE_PROTOCOLS.includes(url.protocol) ? url.href : undefined
}

/** The browser outside the app; in a browser, a new tab. */
export const systemBrowser = {
  open(address: string): void {
    const href = safeAddress(address)
    const { InAppBrowser } = window.cordova ?? {}
    if (!href) console.log(`Not opened in the system browser: ${address}`)
    else if (InAppBrowser) InAppBrowser.open(href, '_system')
    else window.open(href, '_blank', 'noopener')
  },
}

/** Opens an app's page in the store of the phone's system. */
export function openStorePage(storeId: string): void {
  // One store numbers its apps, and wants "id" before the number.
  const name = /^\d+$/.test(storeId) ? `id${storeId}` : storeId
  const market = window.cordova?.plugins?.market
  if (market) market.open(name)
  else systemBrowser.open((storePages[deviceRecord().platform] ?? '') + encodeURIComponent(name))
}
