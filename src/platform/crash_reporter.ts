declare global {
  interface PhoneBridge {
    plugins?: PhonePlugins
  }
  interface PhonePlugins {
    firebase?: { crashlytics?: { logError(message: string): void } }
  }
}

/** Hands a message to the phone's crash reporter as a failure that the app has survived; false without a reporter. */
export function reportCrash(message: string): boolean {
  const reporter = window.cordova?.plugins?.firebase?.crashlytics
  reporter?.logError(message)
  return reporter !== undefined
}
