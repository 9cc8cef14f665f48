import { app } from '../app.ts'
import { addTimeout, removeTimeout, type Timeout } from './timeouts.ts'

// biome-ignore lint/suspicious/noExplicitAny: wraps callbacks of every kind
type Callback = (...args: any[]) => void

/** Knows where a call came from, for the log. On a device finding that out costs more than it helps. */
const captureStack = () => (app.ripple ? new Error() : undefined)

/** Joins several callbacks: the final one is called once, when all have returned. */
export class SyncObject {
  /** Callbacks that haven't returned. One that returns twice counts twice, which can bring it below 0. */
  pending = 0
  private waiting = false
  private timeout: Timeout | undefined
  private readonly callFinalOnTimeout: boolean
  private finalCallback: (() => void) | undefined
  private readonly stack = captureStack()

  /** @param callFinalOnTimeout go on after 20 s even when a callback is still missing */
  constructor(callFinalOnTimeout?: boolean | (() => void), finalCallback?: () => void) {
    const onlyCallback = typeof callFinalOnTimeout === 'function'
    this.callFinalOnTimeout = !onlyCallback && !!callFinalOnTimeout
    this.finalCallback = onlyCallback ? callFinalOnTimeout : finalCallback
  }

  /** Counts one callback and returns the function to hand to the asynchronous operation. */
  addCallback(callback?: Callback | null, debugInfo?: unknown): Callback {
    this.pending++
    const stack = captureStack()
    const timeout = addTimeout(() => {
      console.log('Callback not called ', debugInfo)
      console.log(stack?.stack ?? '')
    })
    return (...args) => {
      removeTimeout(timeout)
      try {
        // It may hand out more callbacks of this object and so put off the end.
        callback?.(...args)
      } finally {
        if (--this.pending <= 0 && this.waiting) this.finish()
      }
    }
  }

  /** All callbacks have been handed out. */
  wait(finalCallback?: () => void): void {
    this.finalCallback ??= finalCallback
    this.waiting = true
    if (this.pending <= 0) {
      this.finish()
      return
    }
    this.timeout = addTimeout(() => {
      console.log('Sync Object timed out ', this.pending)
      console.log(this.stack?.stack ?? '')
      if (this.callFinalOnTimeout) this.finish()
    })
  }

  private finish(): void {
    removeTimeout(this.timeout)
    const { finalCallback } = this
    this.finalCallback = undefined
    finalCallback?.()
  }
}
