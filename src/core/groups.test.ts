/*
 * Follows named channels from the first join or subscription to their removal, then sends events
 * between two `EventBinding` objects. The channels live in one map shared by the whole module, so
 * each test must leave and unsubscribe at its end, or "lamps" would survive into the next test.
 */
import { expect, test, vi } from 'vitest'
import { EventBinding, emit, join, offEvent, onEvent, part } from './groups.ts'

test('a channel lasts until its last member has left and its last listener is off', () => {
  const member = {}
  const listener = vi.fn()
  const channel = join('lamps', member)
  onEvent('lamps', 'lit', listener)

  // The member alone still holds the channel, so joining again finds the same object and doesn't
  // list the member twice.
  offEvent('lamps', 'lit', listener)
  expect(join('lamps', member)).toBe(channel)
  expect(channel.members).toEqual([member])

  part('lamps', member)
  expect(channel.members).toBeUndefined()
  expect(join('lamps', member)).not.toBe(channel)
  part('lamps', member)
})

test('a handle kept from a destroyed channel leaves the new channel of that name alone', () => {
  const old = onEvent('lamps', 'lit', () => {})
  old.off(true)
  const listener = vi.fn()
  const current = onEvent('lamps', 'lit', listener)

  old.on()
  old.off()
  emit('lamps', { type: 'lit' })
  expect(listener).toHaveBeenCalledTimes(1)
  current.off()
})

test('an events block names what its owner hears and sends', () => {
  const heard = vi.fn()
  const receiver = new EventBinding()
  receiver.configureEvents({ group: 'buttons', prefix: 'release', listen: { enable: true } }, { release_enable: heard })

  const sender = new EventBinding()
  sender.configureEvents({
    emit: {
      on: [{ group: 'buttons', prefix: 'release', eventName: 'enable' }],
      off: { release_enable: { group: 'buttons' } },
    },
  })
  sender.emit('on', 1)
  // "on" builds `release_enable` from prefix and event name; this entry has neither, so its key
  // goes out as the event name.
  sender.emit('off', 2)
  sender.emit('unknown', 3)
  expect(heard.mock.calls).toEqual([[{ type: 'release_enable', payload: 1 }], [{ type: 'release_enable', payload: 2 }]])

  receiver.destroy()
  sender.emit('on', 4)
  expect(heard).toHaveBeenCalledTimes(2)
})
