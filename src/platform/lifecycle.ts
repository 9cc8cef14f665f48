declare global {
  interface PhoneDevice {
    exitApp?(): void
  }
  interface Navigator {
    app?: { exitApp?(): void }
  }
}

type PhoneEvent = 'deviceready' | 'backbutton' | 'resume'

const listenTo =
  (event: PhoneEvent) =>
  (listener: () => void): void =>
    document.addEventListener(event, listener)

/** The phone's facilities are all there. Never comes outside a device. */
export const onDeviceReady = listenTo('deviceready')

/** While someone listens, the phone does nothing of its own on its back button. */
export const onBackButton = listenTo('backbutton')

/** The app has come back from the background. */
export const onResume = listenTo('resume')

const exitFacility = () => [navigator.app, window.device].find((facility) => facility?.exitApp)

/** Systems that don't let an app end itself offer no exit; nor does a browser. */
export const canExitApp = (): boolean => exitFacility() !== undefined

export const exitApp = (): void => exitFacility()?.exitApp?.()
