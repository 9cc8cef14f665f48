import { getLogFunction, start } from './apptools/logs.ts'
import { SyncPromise } from './syncObject.ts'

/** Traces every step of every queue, for developers. */
const debug = false
const trace = getLogFunction(debug, start, 'TASK', '\t')

type Task<T> = () => T | SyncPromise<T>

/**
 * Runs tasks at once, side by side, with now and then a blocking one between them: it waits for all tasks before it, and
 * all after it wait for it.
 */
export class TaskQueue {
  private root: SyncPromise<unknown> = SyncPromise.resolve(undefined)
  private pending: SyncPromise<unknown>[] = []
  private counter = 0

  constructor(readonly name: string) {}

  queueTask<T>(task: Task<T>): SyncPromise<T> {
    return this.queueAfter(this.root, task)
  }

  /** Starts like any task, but no later one waits for its end. */
  queueBackgroundTask<T>(task: Task<T>): SyncPromise<T> {
    return this.root.then<T, T>(task, task)
  }

  queueBlockingTask<T>(task: Task<T>): SyncPromise<T> {
    const promise = this.queueAfter(this.waitForTasks(), task, 'Blocking')
    this.root = promise
    return promise
  }

  /** Settles when every task now under way has, one way or the other. Later tasks wait for it. */
  waitForTasks(): SyncPromise<unknown> {
    const settled = [this.root, ...this.pending].map((promise) => promise.catch(() => {}))
    this.pending = []
    this.root = SyncPromise.all(settled)
    return this.root
  }

  private queueAfter<T>(base: SyncPromise<unknown>, task: Task<T>, kind = ''): SyncPromise<T> {
    const number = this.counter++
    const log = (step: string, ...details: unknown[]) => trace(this.name, number, step, kind, ...details)
    log('Queued')
    const run = () => {
      log('Executing')
      return task()
    }
    // A failure is the business of whoever queued the task.
    const promise = base.then<T, T>(run, run)
    const forget = () => {
      this.pending = this.pending.filter((other) => other !== promise)
    }
    if (promise.state === 'pending') this.pending.push(promise)
    else log('Finished synchronously.')
    promise.then(
      () => {
        log('Complete')
        forget()
      },
      (reason) => {
        log('ERROR', reason)
        forget()
      },
    )
    return promise
  }
}

/** Calls a function after a time in ms. */
export const delay = <T>(t: number, f: () => T): SyncPromise<T> =>
  new SyncPromise((accept, reject) => {
    setTimeout(() => {
      try {
        accept(f())
      } catch (error) {
        reject(error)
      }
    }, t)
  })
