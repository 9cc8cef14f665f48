import { AppConfig } from './config.ts'
import { type App, app } from './core/app.ts'
import { appProfile, loadProfileEndFunc } from './core/profiler.ts'
import { reportCrash } from './platform/crash_reporter.ts'
import { appVersion, deviceFacts } from './platform/device.ts'
import './platform/lazy_pictures.ts'
import { onBackButton, onDeviceReady, onResume } from './platform/lifecycle.ts'
import { loadProtectedStorage } from './platform/protected_storage.ts'
import { canLockOrientation, lockOrientation } from './platform/screen_orientation.ts'
import { hideSplashScreen } from './platform/splash_screen.ts'
import { readSettings } from './settings.ts'
import { OnBackButton, OnResume, preloadApplet, realApp } from './start.ts'

declare global {
  interface Window {
    /** For the console of a device, and for tests of the built app. */
    app: App
    appProfile: typeof appProfile
  }
}

/** Until the error reporter is set up, an error goes to the phone's own one. */
function provisionalErrorHook(message: unknown, error?: Error): void {
  try {
    const trace = error?.stack ? `, stacktrace: ${error.stack}` : ''
    if (!reportCrash(`ERROR: ${message}${trace}`)) console.log(message)
  } catch {
    console.log(message)
  }
}

async function initialize(): Promise<void> {
  app.container = document.getElementById('outercontainer') as HTMLElement
  onDeviceReady(deviceReady)
  await Promise.all([
    readSettings()
      .catch((error) => provisionalErrorHook(`settings.json can't be read: ${error}`))
      .then(upgradeRequests)
      .then(preloadApplet),
    loadProtectedStorage(),
    deviceFacts(),
  ])
  app.ripple = appVersion() === undefined
  realApp((controller) => {
    controller.buildApp()
    hideSplashScreen()
  })
}

function deviceReady(): void {
  loadProfileEndFunc()
  console.log('Received Event: deviceready')
  if (canLockOrientation()) lockOrientation('portrait')
  onBackButton(OnBackButton)
  onResume(OnResume)
}

/**
 * Feeds and answers may name pictures by "http:", which phones don't load into a page with a secure address. Such a page
 * asks for them by "https:" too, unless its services have no other addresses, as on a developer's machine.
 */
function upgradeRequests(): void {
  if (location.protocol === 'http:' || String(AppConfig['papiHost']).startsWith('http:')) return
  const policy = { httpEquiv: 'Content-Security-Policy', content: 'upgrade-insecure-requests' }
  document.head.append(Object.assign(document.createElement('meta'), policy))
}

window.onerror = (message, _file, _line, _column, error) => provisionalErrorHook(message, error)
window.onunhandledrejection = ({ reason }) => provisionalErrorHook(reason, reason)
Object.assign(window, { app: Object.assign(app, { initialize }), appProfile })
// With the module itself on the stack, a debugger would parse all of it again to note who sends the first request.
queueMicrotask(initialize)
