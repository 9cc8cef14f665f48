/** Only a phone turns its screen for an app: a desktop browser offers the call and refuses it. */
export const canLockOrientation = (): boolean => !!window.cordova && 'lock' in (screen.orientation ?? {})

/** Whether the page has the shape that it has on a screen held like that. */
export const isScreenHeld = (orientation: 'portrait' | 'landscape'): boolean =>
  window.innerWidth > window.innerHeight === (orientation === 'landscape')

/**
 * Turns the screen and keeps it there. The phone answers with the window's events "orientationchange" and "resize".
 *
 * @param refused called when the phone doesn't turn its screen
 */
export async function lockOrientation(orientation: OrientationLockType, refused?: () => void): Promise<void> {
  try {
    await screen.orientation.lock(orientation)
  } catch (error) {
    console.log(error)
    refused?.()
  }
}
