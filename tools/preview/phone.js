// Runs in the frame before the app: the phone around the web view, by the names that phone bridges use.
import './finger.js'

const query = new URLSearchParams(location.search)
const platform = query.get('platform') ?? 'Android'
const game = query.get('game')

/** @param {Event} event */
const tellPreview = (event) => frameElement?.dispatchEvent(event)

Object.assign(window, {
  cordova: { platformId: platform.toLowerCase() },
  device: { uuid: 'preview', platform, version: platform === 'iOS' ? '17.0' : '14' },
  AppVersion: { version: '0.2.1', build: 1 },
})

if (game) {
  // The package of a phone brings its own settings, which choose the game.
  const { fetch } = window
  window.fetch = async (...request) => {
    const answer = await fetch(...request)
    if (request[0] !== 'settings.json') return answer
    const settings = await answer.json()
    return Response.json({ ...settings, common: { ...settings.common, appFile: `./${game}/${game}` } })
  }
}

// The phone shows a picture over the app until it has its first screen.
Object.assign(navigator, { splashscreen: { hide: () => tellPreview(new Event('started')) } })

// No app ends itself on iOS.
if (platform !== 'iOS') Object.assign(navigator, { app: { exitApp: () => tellPreview(new Event('exit')) } })

let shown = 'portrait'
Object.defineProperty(screen, 'orientation', {
  value: {
    /** @param {string} wanted */
    async lock(wanted) {
      if (wanted === shown) return
      shown = wanted
      tellPreview(new CustomEvent('turn', { detail: wanted }))
    },
  },
})

// The app's sizes are made for the fine screens of phones.
const pixelRatio = Math.max(2, devicePixelRatio)
Object.defineProperty(window, 'devicePixelRatio', { get: () => pixelRatio })

// Phones tell late listeners too: in WebKit the app listens only once `load` is over.
addEventListener('load', () => setTimeout(() => document.dispatchEvent(new Event('deviceready'))))
