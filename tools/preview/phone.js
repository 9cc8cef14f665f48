// Runs in the frame before the app: the phone around the web view, by the names that phone bridges use.
import './finger.js'

const platform = new URLSearchParams(location.search).get('platform') ?? 'Android'

/** @param {Event} event */
const tellPreview = (event) => frameElement?.dispatchEvent(event)

Object.assign(window, {
  cordova: { platformId: platform.toLowerCase() },
  device: { uuid: 'preview', platform, version: platform === 'iOS' ? '17.0' : '14' },
  AppVersion: { version: '0.2.1', build: 1 },
})

// No app ends itself on iOS.
if (platform !== 'iOS') Object.assign(navigator, { app: { exitApp: () => tellPreview(new Event('exit')) } })

let shown = 'portrait'
Object.assign(screen.orientation, {
  /** @param {string} wanted */
  async lock(wanted) {
    if (wanted === shown) return
    shown = wanted
    tellPreview(new CustomEvent('turn', { detail: wanted }))
  },
})

// The app's sizes are made for the fine screens of phones.
const pixelRatio = Math.max(2, devicePixelRatio)
Object.defineProperty(window, 'devicePixelRatio', { get: () => pixelRatio })

addEventListener('load', () => document.dispatchEvent(new Event('deviceready')))
