/*
 * Sends touch events to composites shown on the page and compares what listeners at their input
 * handler hear with what was sent. Most cases collect strings through record(), which turns
 * drawing pixels back into page pixels. Cases that depend on time fake the performance clock
 * alone, the one the handler reads for taps, for the spacing of moves and for speeds.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { component, showComposite } from '../../../test/support/composite.ts'
import { tap } from '../../../test/support/touch.ts'
import { sendTap, sendTouch } from '../../../test/support/touch_events.ts'
import { TouchController } from '../../core/tilex/index.ts'
import type { CompositeInputEvent } from '../infographic_components/component_host.ts'
import { compositeScaleFactor } from '../infographic_tools.ts'
import type { Composite } from './composite.ts'

beforeEach(() => {
  // The expected places equal the sent client coordinates only while the body's margin doesn't
  // shift the composite.
  document.body.style.margin = '0'
  vi.spyOn(console, 'log').mockReturnValue()
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.useRealTimers()
  document.body.replaceChildren()
})

const picture = (id: string, design = {}) => component('ImageComponent', { id, ...design })
/**
 * Two halves that meet at x 0.5, so a touch on that line lies within both rectangles.
 */
const parts = [picture('left', { width: 0.5 }), picture('right', { x: 0.5, width: 0.5 })]

/** Writes down all that the listeners of a component hear. */
function record(composite: Composite, id?: string): string[] {
  const heard: string[] = []
  const listener = ({ name, coords: { x, y } }: CompositeInputEvent) => {
    heard.push(`${name} ${x / compositeScaleFactor} ${y / compositeScaleFactor}`)
  }
  const component = id === undefined ? undefined : composite.getComponent(id)
  for (const name of ['down', 'move', 'up', 'tap'] as const) composite.input?.onEvent(name, listener, component)
  return heard
}

test("a finger's tap reaches the component under it, in that component's own coordinates", async () => {
  const composite = showComposite(parts, { height: 60 })
  const [all, left, right] = [record(composite), record(composite, 'left'), record(composite, 'right')]
  const listening = vi.fn()
  // A listener ended through its own handle, before any touch, must stay silent although the tap
  // hits its component.
  composite.input?.onEvent('tap', listening, composite.getComponent('left')).off()
  await tap(composite.container!)
  expect(all).toEqual(['down 50 28', 'tap 50 32'])
  // The edge belongs to both.
  expect([left, right]).toEqual([
    ['down 50 28', 'tap 50 32'],
    ['down 0 28', 'tap 0 32'],
  ])
  expect(listening).not.toHaveBeenCalled()
})

// Each finger starts at x 10. Ending at 14 it is 4 pixels away, within the 5 allowed; at 16 it is
// 6 away and ends as an up. 1100 ms exceeds the second a tap may last, and a cancelled touch gives
// no tap however short and still it was.
test.each([
  ['lifts near its start within a second', 'touchend', { x: 14, time: 900 }, 'tap'],
  ['has moved', 'touchend', { x: 16, time: 100 }, 'up'],
  ['rests too long', 'touchend', { x: 10, time: 1100 }, 'up'],
  ['the phone takes for itself', 'touchcancel', { x: 10, time: 100 }, 'up'],
] as const)('a finger that %s', (_, end, { x, time }, expected) => {
  vi.useFakeTimers({ toFake: ['performance'] })
  const composite = showComposite(parts)
  const heard = record(composite)
  sendTouch('touchstart', composite.container!, { x: 10, y: 10 })
  vi.advanceTimersByTime(time)
  sendTouch(end, composite.container!, { x, y: 10 })
  expect(heard).toEqual(['down 10 10', `${expected} ${x} 10`])
})

test('the first listener that claims a touch keeps it from the others and from the tiles', () => {
  const composite = showComposite([picture('below'), picture('hidden', { visible: false }), picture('above')])
  // The listeners of "hidden" and "below" would both claim the touch, but an invisible component
  // isn't asked. "below" is therefore the first to claim, and "above" hears nothing although it is
  // drawn on top: the order of subscribing counts here, not that of drawing.
  const listeners = ['hidden', 'below', 'above'].map((id, index) => {
    const listener = vi.fn(() => index < 2)
    composite.input?.onEvent('move', listener, composite.getComponent(id))
    return listener
  })
  sendTouch('touchstart', composite.container!)
  const move = sendTouch('touchmove', composite.container!)
  expect(listeners.map(({ mock }) => mock.calls.length)).toEqual([0, 1, 0])
  expect(TouchController.shouldIgnoreEvent(move)).toBe(true)
  // The page stays where it is.
  expect(move.defaultPrevented).toBe(true)
})

test('listeners end one by one, or with all others of their component', async () => {
  const composite = showComposite(parts, { height: 60 })
  const { input } = composite
  const [left, right] = [composite.getComponent('left'), composite.getComponent('right')]
  const [gone, kept, ofLeft, ofRight] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()]
  for (const listener of [gone, kept]) input?.onEvent('tap', listener)
  input?.onEvent('tap', ofLeft, left)
  input?.onEvent('tap', ofRight, right)
  input?.offEvent('tap', gone)
  // Without a handler, the component alone selects what ends, so the listener "kept", which
  // belongs to no component, goes on.
  input?.offEvent('tap', null, left)
  await tap(composite.container!)
  expect([gone, kept, ofLeft, ofRight].map(({ mock }) => mock.calls.length)).toEqual([0, 1, 0, 1])
})

test('a component that holds the capture hears of the finger wherever that goes', () => {
  const composite = showComposite(parts)
  const left = record(composite, 'left')
  // The capture has to be taken during the touch, since each new down releases the earlier one
  // before its listeners run.
  composite.input?.onEvent('down', () => composite.input?.capture(composite.getComponent('left')!))
  sendTouch('touchstart', composite.container!, { x: 20, y: 20 })
  sendTouch('touchmove', composite.container!, { x: 90, y: 200 })
  sendTouch('touchend', composite.container!, { x: 90, y: 200 })
  expect(left).toEqual(['down 20 20', 'move 90 200', 'up 90 200'])
})

test('the speed of a drag counts its last tenth of a second', () => {
  vi.useFakeTimers({ toFake: ['performance'] })
  const composite = showComposite(parts)
  const { input, container } = composite
  // Without a listener the handler wouldn't follow touches at all, and there would be no speed to
  // measure.
  input?.onEvent('move', () => {})
  sendTouch('touchstart', container!)
  for (let step = 1; step <= 8; step++) {
    vi.advanceTimersByTime(15)
    sendTouch('touchmove', container!, { y: step * 30 })
    vi.advanceTimersByTime(5)
    // Too soon after the last one.
    sendTouch('touchmove', container!, { y: 999 })
  }
  expect(input?.lastOffset).toEqual({ x: 0, y: 240 * compositeScaleFactor })
  // Moves count at 15, 35 and so on up to 155 ms. The five samples kept run from y 120 at 75 ms to
  // y 240 at 155 ms: 120 pixels in 0.08 s make 1500 a second.
  expect(input?.calcVelocity().y).toBeCloseTo(1500 * compositeScaleFactor)
  // At 260 ms the newest sample, from 155 ms, is older than 100 ms, so the finger counts as
  // resting.
  vi.advanceTimersByTime(100)
  expect(input?.calcVelocity()).toEqual({ x: 0, y: 0 })
})

test('a composite that captures touches lets none of them reach the page', () => {
  const reached = vi.fn()
  document.body.addEventListener('touchend', reached, { once: true })
  const composite = showComposite(parts, { tileSettings: { captureInputEvents: true } })
  sendTap(composite.container!)
  expect(reached).not.toHaveBeenCalled()
  // Taken before destroy(), so that the same element can be touched afterwards.
  const { container } = composite
  const heard = record(composite)
  composite.destroy()
  sendTap(container!)
  expect(heard).toEqual([])
  expect(reached).toHaveBeenCalledOnce()
})
