/*
 * Checks which taps a `ChoiceHandler` lets through, by counting the calls of a mock that runs once
 * the feedback has ended. Each case opens a page by a tap and then taps on its only tile at set
 * times and distances.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { ChoiceHandler } from './choice_handler.ts'

const choose = vi.fn()

class Choice_TouchHandler extends ChoiceHandler {
  override OnTap(tile: Tile): void {
    this.ShowUIFeedback(tile).then(choose)
  }
}

// Only the `performance` clock is faked: it stands still until a test advances it.
beforeEach(() => void vi.useFakeTimers({ toFake: ['performance'] }))
afterEach(() => {
  vi.useRealTimers()
  choose.mockClear()
})

/** Opens a choice by a tap, then taps on it: after so many ms, so many px from that tap. */
test.each<[string, number, ...[pause: number, distance: number][]]>([
  ['the second half of a double tap chooses nothing', 0, [300, 5]],
  ['a finger that hammers on chooses once it can have seen the page', 1, [300, 0], [300, 5], [400, 0]],
  ['whoever has seen the page chooses', 1, [500, 0]],
  ['whoever taps elsewhere chooses at once, and once', 1, [100, 60], [300, 62]],
  ['the next choice counts too', 2, [500, 0], [500, 0]],
])('%s', (_, choices, ...taps) => {
  const controller = createTestApp({
    touchHandlers: { Choice_TouchHandler },
    layouts: {
      choices: column(1, { renderer: 'Text', touchHandler: 'Choice', id: 'choice', data: { doNotAnimate: true } }),
    },
  })
  // This tap comes before the page exists and is the one that the pauses and distances start from.
  sendTap(document.body)
  controller.transition('content', 'choices')
  for (const [pause, distance] of taps) {
    // Pauses add up: 300, 300 and 400 fall 300, 600 and 1000 ms after the opening tap. Distances
    // don't.
    vi.advanceTimersByTime(pause)
    sendTap(controller.elementMap['choice']!.element!, { x: distance })
  }
  expect(choose).toHaveBeenCalledTimes(choices)
})
