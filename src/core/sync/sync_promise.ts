type Handler<T, Result = unknown> = ((value: T) => Result | SyncPromise<Result>) | null | undefined
type ErrorFirst<T> = (error: unknown, result?: T) => void
type Executor<T> = (accept: (value: T | SyncPromise<T>) => void, reject: (reason: unknown) => void) => void

interface Subscriber {
  accept: (value: unknown) => void
  reject: (reason: unknown) => void
}

function logError(text: string, error: unknown): void {
  console.log(text, error)
  console.log((error as Error | undefined)?.stack)
}

/** What a rejection becomes on its way to those who didn't handle it. */
function toError(reason: unknown): Error {
  if (reason instanceof Error) return reason
  if (typeof reason === 'string') return new Error(reason)
  console.log('Reject parameter is not a string or an error, please fix.')
  return new Error('Promise Rejected.')
}

/**
 * A promise that settles at once: its handlers have run when the code that settles it goes on. Screens rely on it: what
 * is at hand is drawn in the same turn. Native promises are plain values to it.
 */
export class SyncPromise<T> {
  state: 'pending' | 'accepted' | 'rejected' = 'pending'
  result: unknown
  private subscribers: Subscriber[] = []

  constructor(executor?: Executor<T>) {
    if (!executor) return
    try {
      executor(
        (value) => this.accept(value),
        (reason) => this.settle('rejected', reason),
      )
    } catch (error) {
      logError('Error in call: ', error)
      this.settle('rejected', error)
    }
  }

  static resolve<T>(value: T | SyncPromise<T>): SyncPromise<T> {
    return new SyncPromise<T>((accept) => accept(value))
  }

  static reject<T = never>(reason: unknown): SyncPromise<T> {
    return new SyncPromise<T>((_, reject) => reject(reason))
  }

  /**
   * Joins promises, executors and plain values: accepted with the list of their results, or rejected with the first
   * rejection.
   */
  static all(entries: readonly unknown[] | Record<string, unknown>): SyncPromise<unknown[]> {
    return new SyncPromise((accept, reject) => {
      const results: unknown[] = []
      let remaining = 1
      const countDown = () => {
        if (--remaining === 0) accept(results)
      }
      for (const [index, entry] of Object.values(entries).entries()) {
        const promise =
          entry instanceof SyncPromise
            ? entry
            : typeof entry === 'function'
              ? new SyncPromise(entry as Executor<unknown>)
              : SyncPromise.resolve(entry)
        remaining++
        promise.subscribe({
          accept: (value) => {
            results[index] = value
            countDown()
          },
          reject,
        })
        if (promise.state === 'rejected') return
      }
      countDown()
    })
  }

  /** Turns a function that takes an error-first callback at the end into one that returns a promise. */
  static promisify<T = unknown>(
    // biome-ignore lint/suspicious/noExplicitAny: any function with such a callback will do
    ...receiverAndFunction: [receiver: unknown, func: (...args: any[]) => void] | [func: (...args: any[]) => void]
  ): (...args: unknown[]) => SyncPromise<T> {
    const func = receiverAndFunction.at(-1) as (...args: unknown[]) => void
    const receiver = receiverAndFunction.length > 1 ? receiverAndFunction[0] : undefined
    return (...args) =>
      new SyncPromise<T>((accept, reject) => {
        const callback: ErrorFirst<T> = (error, result) => (error ? reject(error) : accept(result as T))
        func.call(receiver, ...args, callback)
      })
  }

  // biome-ignore lint/suspicious/noThenProperty: chained like any promise; nothing awaits it
  then<A = T, R = never>(onAccept?: Handler<T, A>, onReject?: Handler<unknown, R>): SyncPromise<A | R> {
    const passesThrough = (this.state === 'accepted' && !onAccept) || (this.state === 'rejected' && !onReject)
    if (passesThrough) return this as unknown as SyncPromise<A | R>

    const child = new SyncPromise<A | R>()
    const settleWith = (outcome: () => unknown) => {
      let value: unknown
      try {
        value = outcome()
      } catch (error) {
        logError('Promise Rejected: ', error)
        child.settle('rejected', error)
        return
      }
      child.accept(value)
    }
    this.subscribe({
      accept: (value) => settleWith(() => (typeof onAccept === 'function' ? onAccept(value as T) : value)),
      reject: (reason) =>
        settleWith(() => {
          if (typeof onReject === 'function') return onReject(reason)
          throw toError(reason)
        }),
    })
    return child
  }

  catch<R = unknown>(onReject: Handler<unknown, R>): SyncPromise<T | R> {
    return this.then<T, R>(undefined, onReject)
  }

  /** The handler's outcome replaces the promise's own. */
  finally<R = unknown>(onFinally: Handler<unknown, R>): SyncPromise<R> {
    return this.then<R, R>(onFinally, onFinally)
  }

  private accept(value: unknown): void {
    if (this.state !== 'pending') return
    if (value === this) this.settle('rejected', new Error('Cannot accept promise with itself.'))
    else if (value instanceof SyncPromise) {
      value.subscribe({
        accept: (result) => this.accept(result),
        reject: (reason) => this.settle('rejected', reason),
      })
    } else this.settle('accepted', value)
  }

  private settle(state: 'accepted' | 'rejected', result: unknown): void {
    if (this.state !== 'pending') return
    this.state = state
    this.result = result
    const { subscribers } = this
    this.subscribers = []
    for (const subscriber of subscribers) this.notify(subscriber)
  }

  private subscribe(subscriber: Subscriber): void {
    if (this.state === 'pending') this.subscribers.push(subscriber)
    else this.notify(subscriber)
  }

  private notify({ accept, reject }: Subscriber): void {
    if (this.state === 'accepted') accept(this.result)
    else reject(this.result)
  }
}
