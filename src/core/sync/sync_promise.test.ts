/*
 * Checks in which order the handlers of SyncPromise run and what its promises come to. The tests
 * need no await: a settling call returns only after the handlers have run, so results are read on
 * the next line. Most tests get a pending promise from open, settle it by hand and look at it
 * through outcome, which subscribes like any other handler.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { SyncPromise } from './sync_promise.ts'

beforeEach(() => {
  // Failing handlers and odd rejection reasons are logged on the way, so the console is muted for
  // the time of a test.
  vi.spyOn(console, 'log').mockReturnValue()
})
afterEach(() => vi.restoreAllMocks())

/** A promise with the functions that settle it. */
function open<T>() {
  // The cast holds by the time of the return, because the constructor runs its executor before it
  // comes back.
  const functions = {} as { accept: (value: T | SyncPromise<T>) => void; reject: (reason: unknown) => void }
  const promise = new SyncPromise<T>((accept, reject) => Object.assign(functions, { accept, reject }))
  return { promise, ...functions }
}

/** What a promise has come to by now. */
function outcome(promise: SyncPromise<unknown>): unknown[] {
  // Stays the answer when neither handler has run by the return. A later settling only reassigns
  // the local variable, so the caller keeps the list it got.
  let result: unknown[] = ['pending']
  promise.then(
    (value) => {
      result = ['accepted', value]
    },
    (reason) => {
      result = ['rejected', reason instanceof Error ? reason.message : reason]
    },
  )
  return result
}

test('handlers have run when the settling code goes on, each with all that follows from it', () => {
  const calls: string[] = []
  const { promise, accept } = open<number>()
  // A settles the child promise, whose handler A2 runs inside that settling, before the loop over
  // the subscribers reaches B.
  promise.then(() => calls.push('A')).then(() => calls.push('A2'))
  promise.then(() => calls.push('B'))
  accept(1)
  promise.then(() => calls.push('late'))
  expect(calls).toEqual(['A', 'A2', 'B', 'late'])
})

test('a promise follows another one, but not itself', () => {
  const inner = open<string>()
  // The outer promise is settled already, so the handler runs within then, and the child
  // subscribes to the inner promise it returns.
  const chained = SyncPromise.resolve(1).then(() => inner.promise)
  expect(outcome(chained)).toEqual(['pending'])
  inner.accept('done')
  expect(outcome(chained)).toEqual(['accepted', 'done'])

  const circle = open<unknown>()
  // Without the check for itself the promise would subscribe to itself and stay pending for good.
  circle.accept(circle.promise)
  expect(outcome(circle.promise)).toEqual(['rejected', 'Cannot accept promise with itself.'])
})

test('the first outcome stays', () => {
  const promise = new SyncPromise<number>((accept, reject) => {
    // This call ends the pending state. Later settlings return early, and the constructor's catch
    // logs the throw but can't change the outcome either.
    accept(1)
    accept(2)
    reject('no')
    throw new Error('broken')
  })
  expect(outcome(promise)).toEqual(['accepted', 1])
})

test.each([
  ['a text', 'no', 'no'],
  ['an error', new Error('broken'), 'broken'],
  ['a number', 5, 'Promise Rejected.'],
])('%s that nobody handled goes on as an error', (_, reason, message) => {
  const { promise, reject } = open<number>()
  const child = promise.then((value) => value + 1)
  reject(reason)
  expect((child.result as Error).message).toBe(message)
})

test('a handler that fails rejects only what hangs on it', () => {
  const { promise, accept } = open<number>()
  const failed = promise.then(() => {
    throw new Error('broken')
  })
  const fine = promise.then((value) => value + 1)
  accept(1)
  expect(outcome(failed)).toEqual(['rejected', 'broken'])
  expect(outcome(fine)).toEqual(['accepted', 2])
})

test('finally turns a rejection into its own result', () => {
  // Unlike a native promise, the handler gets the reason, and what it returns replaces the
  // rejection.
  expect(outcome(SyncPromise.reject('no').finally((reason) => `had: ${reason}`))).toEqual(['accepted', 'had: no'])
})

test('all gives the results in the order of the entries, whoever was first', () => {
  const slow = open<string>()
  const all = SyncPromise.all({
    b: slow.promise,
    a: 'plain',
    // Objects list integer-like keys first, so this entry comes before b and a although it is
    // written last.
    1: (accept: (value: string) => void) => accept('executor'),
  })
  expect(outcome(all)).toEqual(['pending'])
  slow.accept('slow')
  expect(outcome(all)).toEqual(['accepted', ['executor', 'slow', 'plain']])
  expect(outcome(SyncPromise.all([]))).toEqual(['accepted', []])
  expect(outcome(SyncPromise.all([open().promise, SyncPromise.reject('no')]))).toEqual(['rejected', 'no'])
})

test('an error-first function becomes a promise', () => {
  const shop = {
    price: 5,
    // Reads the price through this, so it works only if promisify passes the receiver on: 2 * 5
    // gives 10.
    buy(count: number, callback: (error: string | null, total?: number) => void) {
      if (count > 0) callback(null, count * this.price)
      else callback('nothing to buy')
    },
  }
  const buy = SyncPromise.promisify(shop, shop.buy)
  expect(outcome(buy(2))).toEqual(['accepted', 10])
  expect(outcome(buy(0))).toEqual(['rejected', 'nothing to buy'])
})
