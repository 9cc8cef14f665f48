import type { Orientation } from '../core/tilex/layout_types.ts'
import { deviceRecord } from '../platform/device.ts'
import { isScreenHeld, lockOrientation } from '../platform/screen_orientation.ts'

/** The longest wait for the next event: a screen that doesn't turn after all sends none. */
const TIMEOUT_MS = 2000

/**
 * One change of the screen's orientation. It is complete when the web view has reported both the new orientation and
 * its new size, in either order, and has the shape asked for: only then can a layout be sized. The reports of a turn
 * that was under way before don't end it.
 */
export class OrientationChangeManager {
  state: 'ready' | 'waiting' | 'complete' | 'cancelled' = 'ready'
  private orientationChanged = false
  private sizeChanged = false
  private orientation: Orientation = 'portrait'
  private callback: (() => void) | undefined
  private timer: ReturnType<typeof setTimeout> | undefined

  /**
   * @param callback also called when the phone doesn't turn its screen: the layout is shown as the screen stands
   * @param isTurning another turn is under way, which may yet take the screen out of the right orientation
   */
  setOrientation(orientation: Orientation, callback: () => void, isTurning = false): void {
    if (this.state !== 'ready') return
    const isThere = !isTurning && isScreenHeld(orientation)
    this.state = 'waiting'
    this.orientation = orientation
    this.callback = callback
    window.addEventListener('resize', this.onSizeChange)
    window.addEventListener('orientationchange', this.onOrientationChange)
    this.timer = setTimeout(this.complete, TIMEOUT_MS)
    lockOrientation(orientation, this.complete)
    if (isThere) this.complete()
  }

  cancel(): void {
    if (this.state !== 'waiting') return
    this.state = 'cancelled'
    this.cleanup()
  }

  private readonly onOrientationChange = () => {
    this.orientationChanged = true
    const { platform, version } = deviceRecord()
    // These systems send no "resize".
    if (platform === 'iOS' && Number.parseFloat(version) < 8) this.sizeChanged = true
    this.checkChangeComplete()
  }

  private readonly onSizeChange = () => {
    this.sizeChanged = true
    this.checkChangeComplete()
  }

  private checkChangeComplete(): void {
    clearTimeout(this.timer)
    if (this.orientationChanged && this.sizeChanged && isScreenHeld(this.orientation)) this.complete()
    else this.timer = setTimeout(this.complete, TIMEOUT_MS)
  }

  private readonly complete = () => {
    if (this.state !== 'waiting') return
    this.state = 'complete'
    const { callback } = this
    this.cleanup()
    callback?.()
  }

  private cleanup(): void {
    clearTimeout(this.timer)
    window.removeEventListener('resize', this.onSizeChange)
    window.removeEventListener('orientationchange', this.onOrientationChange)
    this.callback = undefined
  }
}
