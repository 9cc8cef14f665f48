/**
 * Hides the phone's splash screen, or does nothing without the plug-in.
 */
declare global {
  interface Navigator {
    splashscreen?: { hide(): void }
  }
}

export const hideSplashScreen = (): void => navigator.splashscreen?.hide()
