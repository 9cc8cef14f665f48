/*
 * Checks when the final callback of a SyncObject runs: after wait has been called and the count of
 * outstanding callbacks has dropped to 0 or below, or after the time limit if that was asked for.
 * Whatever the path, it runs once at most.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { SyncObject } from './sync_object.ts'

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

test('the final callback runs once, when all that was handed out has returned', () => {
  const done = vi.fn()
  const sync = new SyncObject(done)
  const early = sync.addCallback()
  let inner: () => void = () => {}
  const late = sync.addCallback((error, result) => {
    expect([error, result]).toEqual([null, 'answer'])
    // Raises the count from 1 to 2 before the outer callback is counted off, so the end is put
    // off.
    inner = sync.addCallback()
  })
  early()
  // Ignored, because the constructor's callback takes precedence.
  sync.wait(() => expect.unreachable())
  late(null, 'answer')
  expect(done).not.toHaveBeenCalled()
  inner()
  inner()
  expect(done).toHaveBeenCalledTimes(1)
})

test('nothing to wait for ends the wait at once', () => {
  const done = vi.fn()
  new SyncObject().wait(done)
  expect(done).toHaveBeenCalledTimes(1)

  const sync = new SyncObject()
  const callback = sync.addCallback()
  callback()
  // Brings the count to -1, which still ends the wait at once.
  callback()
  sync.wait(done)
  expect(done).toHaveBeenCalledTimes(2)
})

test('a callback that throws still counts as returned', () => {
  const done = vi.fn()
  const sync = new SyncObject(done)
  const callback = sync.addCallback(() => {
    throw new Error('broken')
  })
  sync.wait()
  expect(callback).toThrow('broken')
  expect(done).toHaveBeenCalledTimes(1)
})

test('after 20 s what is missing is logged, and only on demand the wait ends', async () => {
  const log = vi.spyOn(console, 'log').mockReturnValue()
  const [patient, hasty] = [vi.fn(), vi.fn()]
  const sync = new SyncObject(true, hasty)
  const missing = sync.addCallback(null, 'clan list')
  sync.wait()
  const other = new SyncObject(false, patient)
  other.addCallback()
  other.wait()

  // Moves the clock past the limit without a real wait of 20 s.
  vi.spyOn(performance, 'now').mockReturnValue(performance.now() + 20_001)
  await vi.waitFor(() => expect(hasty).toHaveBeenCalledTimes(1))
  expect(log).toHaveBeenCalledWith('Callback not called ', 'clan list')
  expect(log).toHaveBeenCalledWith('Sync Object timed out ', 1)
  expect(patient).not.toHaveBeenCalled()

  // A late return finds the final callback already used up.
  missing()
  expect(hasty).toHaveBeenCalledTimes(1)
})
