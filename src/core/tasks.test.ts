/*
 * Drives a TaskQueue by hand to see what starts when, and checks that delay puts its function off.
 * Tasks return promises that the tests settle themselves, and since these promises are
 * synchronous, whatever a settling releases has started before the next line. Nothing but the
 * delay test needs real time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { SyncPromise } from './syncObject.ts'
import { delay, TaskQueue } from './tasks.ts'

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue()
})
afterEach(() => vi.restoreAllMocks())

test('a blocking task waits for all before it, and holds up all after it, whatever fails', () => {
  const queue = new TaskQueue('test')
  const started: string[] = []
  // Filled in as tasks start, so a name that is still waiting has no entry and end would pass over
  // it.
  const settle: Record<string, (reason?: unknown) => void> = {}
  const task = (name: string) => () => {
    started.push(name)
    return new SyncPromise<void>((accept, reject) => {
      settle[name] = (reason) => (reason ? reject(reason) : accept(undefined))
    })
  }
  const end = (name: string, reason?: unknown) => {
    settle[name]?.(reason)
    return started.join(' ')
  }
  queue.queueTask(task('a'))
  queue.queueTask(task('b'))
  queue.queueBlockingTask(task('FLUSH'))
  queue.queueTask(task('c'))
  queue.queueBlockingTask(task('SWITCH'))
  queue.queueBlockingTask(task('RESET'))
  queue.queueTask(task('d'))

  // FLUSH waits for b too: a failed task counts as finished, but only for itself.
  expect(end('a', 'failed')).toBe('a b')
  expect(end('b')).toBe('a b FLUSH')
  expect(end('FLUSH', 'failed')).toBe('a b FLUSH c')
  expect(end('c')).toBe('a b FLUSH c SWITCH')
  expect(end('SWITCH')).toBe('a b FLUSH c SWITCH RESET')
  expect(end('RESET')).toBe('a b FLUSH c SWITCH RESET d')
})

test('a wait for the tasks under way holds up a blocking task too', () => {
  const queue = new TaskQueue('test')
  const blocking = vi.fn()
  // A placeholder until the task runs, which happens inside queueTask because the fresh queue's
  // root is settled.
  let finish: (value: string) => void = () => {}
  queue.queueTask(() => new SyncPromise<string>((accept) => (finish = accept)))
  // Empties the list of pending tasks and moves the wait into the root, so the blocking task can
  // learn of the running one only from there.
  queue.waitForTasks()
  queue.queueBlockingTask(blocking)
  expect(blocking).not.toHaveBeenCalled()
  finish('done')
  expect(blocking).toHaveBeenCalledOnce()
})

test('what needs no waiting is done inside the call', () => {
  const queue = new TaskQueue('test')
  expect(queue.queueTask(() => 'task')).toMatchObject({ state: 'accepted', result: 'task' })
  expect(queue.queueBlockingTask(() => 'blocking')).toMatchObject({ state: 'accepted', result: 'blocking' })
  expect(queue.queueTask(() => 'after')).toMatchObject({ state: 'accepted', result: 'after' })
})

test('a delayed function runs on a later turn', async () => {
  // Even a time of 0 goes through setTimeout, so the promise is still pending when the call
  // returns.
  const promise = delay(0, () => 'done')
  const failing = delay(0, () => {
    throw new Error('broken')
  })
  expect(promise.state).toBe('pending')
  await vi.waitFor(() => expect(promise.result).toBe('done'))
  await vi.waitFor(() => expect(failing.state).toBe('rejected'))
})
