import type { Orientation } from '../core/tilex/layout_types.ts'
import { deviceRecord } from '../platform/device.ts'
import { lockOrientation } from '../platform/screen_orientation.ts'

/** A screen that already stands as it should sends no events; nobody must wait for them for ever. */
const TIMEOUT_MS = 2000

/**
 * One change of the screen's orientation. It is complete when the web view has reported both the new orientation and
 * its new size, in either order: only then can a layout be sized.
 */
export class OrientationChangeManager {
  state: 'ready' | 'waiting' | 'complete' | 'cancelled' = 'ready'
  private orientationChanged = false
  private sizeChanged = false
  private callback: (() => void) | undefined
  private timer: ReturnType<typeof setTimeout> | undefined

  /** @param callback also called when the phone doesn't turn its screen: the layout is shown as the screen stands */
  setOrientation(orientation: Orientation, callback: () => void): void {
    if (this.state !== 'ready') return
    this.state = 'waiting'
    this.callback = callback
    window.addEventListener('resize', this.onSizeChange)
    window.addEventListener('orientationchange', this.onOrientationChange)
    this.timer = setTimeout(this.complete, TIMEOUT_MS)
    lockOrientation(orientation, this.complete)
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
    if (this.orientationChanged && this.sizeChanged) this.complete()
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
