/*
 * Follows tiles that take turns inside one tile, through fades of a second and a stay of two. Time
 * is faked, frames included, so each test moves the clock to a chosen moment and looks at the
 * text, the target and the opacity. `Math.random` gives 0, which makes the first item the one that
 * the rotation starts from.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import type { AppController } from '../../appController.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { LayoutElement } from '../../core/tilex/layout_types.ts'

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'requestAnimationFrame', 'cancelAnimationFrame'] })
  vi.spyOn(Math, 'random').mockReturnValue(0)
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const first = { renderer: 'Text', data: { text: 'first', targetLayout: 'one', targetContext: { ship: 1 } } }
const second = { renderer: 'Text', data: { text: 'second', target: 'list' } }

function open(elements: LayoutElement[]): AppController {
  // The tile's own `targetLayout` shows later whether an item's way has replaced it.
  const data = { rotateDelay: 2, elements, targetLayout: 'none' }
  const rotating = { renderer: 'RotatingElement', dataResolver: 'RotatingElement', id: 'rotating', data }
  const layouts = { app: column('*', { id: 'page', content: 'home' }), home: column('*', rotating) }
  return createTestApp({ layouts: { ...layouts, other: column('*') } })
}

/** What a tile shows and where a tap on it would lead. */
const state = ({ element, data }: Tile) => [element?.textContent, data['target'], data['targetLayout']]

test('the items take turns, each with its own way', () => {
  const tile = open([first, second]).elementMap['rotating']!
  const opacity = () => Number((tile.element!.firstElementChild as HTMLElement).style.opacity)
  // The rotation starts by fading out the first item, which was never put on the page, so for a
  // second nothing is seen.
  expect(state(tile)[0]).toBe('')
  vi.advanceTimersByTime(1100)
  // The second item has no `targetLayout`, so the tile's own 'none' has to go; otherwise a tap
  // would lead by a mixture of both.
  expect(state(tile)).toEqual(['second', 'list', undefined])
  expect(opacity()).toBeLessThan(0.5)
  vi.advanceTimersByTime(1000)
  expect(opacity()).toBe(1)
  // Now at 4 s: the stay, from about 2 s on, is just ending, and the item is removed only after
  // another second of fading.
  vi.advanceTimersByTime(1900)
  expect(state(tile)[0]).toBe('second')
  vi.advanceTimersByTime(1200)
  // The first item names no `target` and gets the default one.
  expect(state(tile)).toEqual(['first', 'maincontent', 'one'])
})

test('after an update the new items go on; none of the old ones stays behind, nor any when the page goes', () => {
  const controller = open([first, second])
  const tile = controller.elementMap['rotating']!
  const before = tile.data['map'] as Tile[]
  vi.advanceTimersByTime(2200)
  controller.UpdateContext({}, true)
  const after = tile.data['map'] as Tile[]
  expect(state(tile)[0]).toBe('second')
  // The old second item is on show and may finish its turn; the old first one is of no more use.
  expect(before.map(({ destroyed }) => destroyed)).toEqual([true, false])
  vi.advanceTimersByTime(4000)
  // The old item is not among the new ones, so `indexOf` gives -1 and the turn passes to index 0,
  // the new first item.
  expect(state(tile)[0]).toBe('first')
  expect(before.every(({ destroyed }) => destroyed)).toBe(true)

  controller.transition('page', 'other')
  expect(after.every(({ destroyed }) => destroyed)).toBe(true)
  // Long enough for several turns: a timer or fade left running would put an item back.
  vi.advanceTimersByTime(10_000)
  expect(tile.element?.childElementCount).toBe(0)
})

test('without items nothing happens', () => {
  const tile = open([]).elementMap['rotating']!
  vi.advanceTimersByTime(10_000)
  // The tile's own target stays untouched as well.
  expect(state(tile)).toEqual(['', undefined, 'none'])
})
