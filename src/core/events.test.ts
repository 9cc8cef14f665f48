/*
 * Checks that a dispatcher calls its listeners in order of registration, and that changes made
 * during an event leave that event's calls alone.
 */
import { expect, test, vi } from 'vitest'
import { EventDispatcher } from './events.ts'

test('listeners that come and go during an event count from the next one on', () => {
  const dispatcher = new EventDispatcher()
  const calls: string[] = []
  const late = () => calls.push('late')
  const first = dispatcher.onEvent('tap', () => {
    calls.push('first')
    first.off()
    second.off(true)
    dispatcher.onEvent('tap', late)
  })
  const second = dispatcher.onEvent('tap', () => calls.push('second'))

  dispatcher.emit({ type: 'tap' })
  expect(calls).toEqual(['first', 'second'])

  // `late` was added during the first event and `second` goes back in behind it, so the order has
  // changed.
  second.on()
  dispatcher.emit({ type: 'tap' })
  expect(calls).toEqual(['first', 'second', 'late', 'second'])
})

test('a function registered twice is called twice and needs two removals', () => {
  const dispatcher = new EventDispatcher()
  const listener = vi.fn()
  dispatcher.onEvent('tap', listener)
  dispatcher.onEvent('tap', listener)
  // A function that was never registered is not found, and both entries stay.
  dispatcher.offEvent('tap', () => {})
  dispatcher.emit({ type: 'tap' })
  expect(listener).toHaveBeenCalledTimes(2)

  dispatcher.offEvent('tap', listener)
  expect(dispatcher.hasListeners()).toBe(true)
  dispatcher.offEvent('tap', listener)
  expect(dispatcher.hasListeners()).toBe(false)
})
