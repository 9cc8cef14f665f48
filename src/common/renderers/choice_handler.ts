import { TouchHandler } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { type IsMeant, type Stakes, watchDoubleTap } from '../../platform/double_tap.ts'

/**
 * Answers taps that change more than the page, such as the language. A double tap chooses once, and one that has opened
 * the page has chosen nothing there.
 */
export abstract class ChoiceHandler extends TouchHandler {
  protected readonly stakes: Stakes = 'passing'
  private isMeant: IsMeant | undefined

  override initializeTile(): void {
    this.isMeant ??= watchDoubleTap()
  }

  override ShowUIFeedback(...feedback: Parameters<TouchHandler['ShowUIFeedback']>): SyncPromise<void> {
    if (this.isMeant?.(this.stakes) === false) return new SyncPromise(() => {})
    return super.ShowUIFeedback(...feedback).then(() => {
      this.isMeant = watchDoubleTap()
    })
  }
}
