/*
 * Drives real wheels inside a composite with touches and direct calls, and checks where they come
 * to rest and what the composite reports. Time is faked, so a wheel turns only as far as a test
 * advances the clock. `show` builds the wheel and gathers its reports, `drag` plays a finger, and
 * `comeToRest` lets the scroll finish. Without that last step a report is expected only where the
 * controller finishes at once.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import { component, picture, showComposite, stubController } from '../../../../test/support/composite.ts'
import { sendTap, sendTouch } from '../../../../test/support/touch_events.ts'
import type { DataRecord } from '../../../core/data.ts'
import { Composite } from '../../composite/composite.ts'
import type { ScrollWheelController } from './controller.ts'
import type { ScrollWheelComponent, ScrollWheelData } from './index.ts'

stubController()

beforeAll(() => void vi.useFakeTimers())

const fast = { minScrollTime: 40, maxScrollTime: 40 }

/** Longer than a fast wheel turns. */
const comeToRest = () => vi.advanceTimersByTime(80)

/** An upright wheel, 20 px an entry, whose middle is at 50 px. */
function show(data: ScrollWheelData = {}, ownerData?: DataRecord) {
  // The id is also the key under which the owner's data names the chosen value. `data` is spread
  // last, so a test can replace each of these defaults.
  const design = {
    ...fast,
    id: 'wheel',
    orientation: 'vertical',
    itemClass: 'tabtext',
    items: ['a', 'b', 'c'],
    itemSize: 0.2,
    itemSeparation: 0,
    allowDrag: true,
    ...data,
  }
  const composite = showComposite([component('ScrollWheelComponent', design)], { data: ownerData })
  const reports: unknown[] = []
  // Joins after the wheel is built, so the value it begins with is not among the reports.
  composite.onEvent('data', ({ value }) => reports.push(value))
  const controller = composite.getController('wheel') as ScrollWheelController
  return { composite, controller, reports, element: composite.container! }
}

/** A finger that goes down in the middle of the element and moves up by the distances. */
function drag(element: Element, distances: number[], restTime = 0): void {
  const { left, top } = element.getBoundingClientRect()
  // Moving up lowers y and raises the wheel's position, so a distance of 20 leads one entry on.
  const at = (distance: number) => ({ x: left + 50, y: top + 50 - distance })
  sendTouch('touchstart', element, at(0))
  for (const distance of distances) {
    vi.advanceTimersByTime(20)
    sendTouch('touchmove', element, at(distance))
  }
  // A rest before the finger lifts takes the speed out of the drag; without it the release counts
  // as a fling.
  vi.advanceTimersByTime(restTime)
  sendTouch('touchend', element, at(distances.at(-1) ?? 0))
}

test('the wheel begins with the value under its own name, read loosely', () => {
  expect(show({}, { wheel: 'c' }).controller.getSelectedValue()).toBe('c')
  expect(show({ itemClass: 'tier', items: [4, 5] }, { wheel: '5' }).controller.getSelectedIndex()).toBe(1)
  // An unknown value is found nowhere, so the wheel keeps the index it has, which is 0.
  expect(show({}, { wheel: 'unknown' }).controller.getSelectedValue()).toBe('a')
  expect(show({ items: [] }).controller.getSelectedValue()).toBeNull()
})

test('those who listen from the beginning hear the first value, also when its picture comes late', async () => {
  const items = ['red', 'blue'].map((color) => ({ value: color, image: picture(color) }))
  const reports: unknown[] = []
  // The spy must be in place before `show`, whose own listener joins too late for the first value.
  const emit = vi.spyOn(Composite.prototype, 'emit').mockImplementation(({ value }) => reports.push(value))
  show({ itemClass: 'generic', items }, { wheel: 'blue' })
  // While the picture loads, `configure` returns before it reports.
  expect(reports).toEqual([])
  await vi.waitFor(() => expect(reports).toContain('blue'))
  // Otherwise the composites of later tests would emit nothing to their listeners.
  emit.mockRestore()
})

test('a tapped entry comes into the middle and is reported; a tap on the chosen one does nothing', () => {
  const { element, reports, controller } = show()
  const { left, top } = element.getBoundingClientRect()
  sendTap(element, { x: left + 50, y: top + 50 })
  // 18 px below the middle lies in the second entry, which reaches from 10 to 30 px.
  sendTap(element, { x: left + 50, y: top + 68 })
  comeToRest()
  expect(reports).toEqual(['b'])
  expect(controller.getSelectedIndex()).toBe(1)
})

test('buttons turn the wheel past the ends of its list, also faster than it can follow', () => {
  const { controller, reports, composite } = show()
  const turn = (step: number) => controller.scrollToIndex(controller.getSelectedIndex() + step, step)
  turn(-1)
  comeToRest()
  // Index -1 becomes 2, one turn of the list back: 40 - 60 = -20, a single step instead of two
  // steps forward.
  expect((composite.getComponent('wheel') as ScrollWheelComponent).position).toBe(-20)
  turn(1)
  // The second step counts from the goal of the first, not from where the wheel is. The first
  // scroll is killed before it ends, so 'a' is never reported.
  turn(1)
  comeToRest()
  expect(reports).toEqual(['c', 'b'])

  const ending = show({ dontWrap: true }, { wheel: 'c' })
  // Index 3 would be the first entry of the next turn, at 60 px, but is clamped to the last at 40.
  // There the wheel already stands, so no scroll starts.
  ending.controller.scrollToIndex(3, 1)
  comeToRest()
  expect(ending.reports).toEqual([])
})

test('a fling goes on, a drag that has come to rest snaps', () => {
  const flung = show({ items: Array.from({ length: 50 }, (_, index) => index) })
  drag(flung.element, [10, 25, 45])
  comeToRest()
  // The finger itself covers 45 px, little more than two entries; the rest comes from its speed.
  expect(Number(flung.reports[0])).toBeGreaterThan(5)

  const dragged = show()
  // 26 px is nearest to the entry at 20 px.
  drag(dragged.element, [10, 26], 120)
  comeToRest()
  expect(dragged.reports).toEqual(['b'])

  // Exactly where the entry rests nothing is left to scroll.
  const exact = show()
  drag(exact.element, [10, 20], 120)
  // The report comes with the lifted finger, as no tween is there to finish later.
  expect(exact.reports).toEqual(['b'])
})

test('a fling ends at the ends of the list', () => {
  const { element, reports } = show({ dontWrap: true })
  drag(element, [-10, -25, -45])
  comeToRest()
  // The wheel was pulled to -45 px and scrolls back to 0, which counts as coming to rest and is
  // reported though the choice is the same.
  expect(reports).toEqual(['a'])
})

test.each([
  ['a short swipe', [8, 15], 0, 60],
  ['one over more than the whole list', [10, 45, 75], 0, 60],
  ['one the other way', [-10, -25, -45], 0, 20],
  ['a long drag that comes to rest', [20, 44], 120, 60],
  ['one that comes back', [12, 4], 120, 40],
  ['a finger that turns back', [20, 40, 36, 30, 25], 0, 40],
])('%s turns a wheel by one entry at most where it may not go further', (_, distances, restTime, position) => {
  // The wheel begins at 40 px, so one entry on is 60 and one back is 20. At rest 84 px is clamped
  // to 60, while 44 snaps back to 40. A finger that turns back ends at 65 px with its speed
  // against the way it came, and that leads home to 40.
  const { composite, element } = show({ maxItemScroll: 1 }, { wheel: 'c' })
  drag(element, distances, restTime)
  comeToRest()
  expect((composite.getComponent('wheel') as ScrollWheelComponent).position).toBe(position)
})

test.each([
  ['goes up the page, and a little aside', { x: -4, y: -30 }, 0, false, 'a'],
  ['goes along the wheel, and a little down', { x: -30, y: 12 }, 0, true, 'b'],
  ['trembles during a long press', { x: -6, y: 4 }, 1050, false, 'a'],
])('a finger that %s belongs to a sideways wheel or to the page', (_, place, time, isKept, value) => {
  const { element, controller } = show({ orientation: 'horizontal', maxItemScroll: 1 })
  sendTouch('touchstart', element)
  vi.advanceTimersByTime(time)
  // Of two moves at once the wheel follows only the first.
  const moves = [place, place].map((place) => sendTouch('touchmove', element, place))
  sendTouch('touchend', element, place)
  expect(moves.map(({ defaultPrevented }) => defaultPrevented)).toEqual([isKept, isKept])
  // Needs no waiting, since the selection is read from the goal of the running scroll.
  expect(controller.getSelectedValue()).toBe(value)
})

test('a wheel that cannot be dragged stays where it is', () => {
  const { element, reports } = show({ allowDrag: false })
  // `allowDrag` is checked before the position is touched, so there is nothing to snap when the
  // finger lifts.
  drag(element, [10, 25, 45])
  comeToRest()
  expect(reports).toEqual([])
})

test('a touch brings a turning wheel to its goal before it drags', () => {
  // Five seconds that this test never lets pass, so the report can only come from the touch.
  const { controller, element, reports } = show({ minScrollTime: 5000, maxScrollTime: 5000 })
  controller.scrollToIndex(1, 1)
  const { left, top } = element.getBoundingClientRect()
  sendTouch('touchstart', element, { x: left + 50, y: top + 50 })
  expect(reports).toEqual(['b'])
  sendTouch('touchend', element, { x: left + 50, y: top + 50 })
})

test('spacers are passed over in the direction of the finger', async () => {
  const modules = ['gun', 'hull', 'engine'].map((name) => ({ name }))
  const data = { itemClass: 'module', modules, spacerImage: 'line' } as const
  const { controller, element } = show(data)
  const { left, top } = element.getBoundingClientRect()
  await vi.waitFor(() => expect(controller.getSelectedValue()).toBe(modules[0]))
  // The spacer's middle is at 20 px and the finger at 25, beyond it, so the wheel goes on to the
  // module at 40.
  sendTap(element, { x: left + 50, y: top + 75 })
  comeToRest()
  expect(controller.getSelectedValue()).toBe(modules[1])
  // Index 3 is the second spacer; the wheel passes on to the module at index 4.
  controller.scrollToIndex(3, 1)
  comeToRest()
  expect(controller.getSelectedValue()).toBe(modules[2])
})

test('the vehicle wheel follows the choices of the others, and keeps its own wherever that fits', () => {
  // Sorted by name the vehicles stand in the order of their ids, and with the empty entry at 0
  // each index equals the id.
  const vehicle = (tank_id: number, level: number) => ({ tank_id, level, name: `T${tank_id}`, type: '', nation: '' })
  const allTanks = [vehicle(1, 5), vehicle(2, 8), vehicle(3, 5)]
  const { composite, reports, controller } = show({ itemClass: 'tank', allTanks, dontWrap: true }, { wheel: 1 })
  controller.scrollToIndex(3, 1)
  // It still turns.
  vi.advanceTimersByTime(20)
  composite.onValueChanged('TankTier', 8)
  composite.onValueChanged('TankTier', 5)
  // The turning wheel first ends at 3. Tier 8 leaves only vehicle 2, reported before the tier
  // itself. The finished scroll had stored 3 in the wheel's data, and choosing 2 by filter did not
  // replace it, so 3 returns with tier 5.
  expect(reports).toEqual([3, 2, 8, 3, 5])
})

test('a composite that goes while its wheel turns reports nothing more', () => {
  const { composite, controller, reports } = show()
  const onFinished = vi.fn()
  controller.onEvent('scroll_finished', onFinished)
  controller.scrollToIndex(1, 1)
  // Half of the 40 ms, so the tween is still running when the composite goes.
  vi.advanceTimersByTime(20)
  composite.destroy()
  comeToRest()
  expect(reports).toEqual([])
  expect(onFinished).not.toHaveBeenCalled()
})
