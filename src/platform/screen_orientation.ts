/** Only a phone turns its screen for an app: a desktop browser offers the call and refuses it. */
export const canLockOrientation = (): boolean => !!window.cordova && 'orientation' in screen

/**
 * Turns the screen and keeps it there. The phone answers with the window's events "orientationchange" and "resize".
 *
 * @param failed called when the phone refuses
 */
export function lockOrientation(
  orientation: OrientationLockType,
  failed: (error: unknown) => void = console.log,
): void {
  screen.orientation.lock(orientation).catch(failed)
}
