/*
 * Checks both sides of a filter: a composite whose buttons choose items by taps, and a header that
 * shows what is chosen. Both work with a record in the context that holds true or false under each
 * touched item's id, and the number of chosen items under `__count`. The first test taps the
 * buttons and reads the record; the second writes the record and reads what the header draws.
 */
import { expect, test, vi } from 'vitest'
import { component, definitionOf } from '../../test/support/composite.ts'
import { column, createTestApp } from '../../test/support/testApp.ts'
import { sendTap } from '../../test/support/touch_events.ts'
import type { DataRecord } from '../core/data.ts'
import type { LayoutElement } from '../core/tilex/layout_types.ts'
import { definitions } from './composite/library.ts'

const items = [
  { id: 'Destroyer', label: 'D', icon: 'destroyer' },
  { id: 'Cruiser', label: 'C' },
  { id: 5, label: 'V' },
]

function open(element: LayoutElement, context: DataRecord = {}) {
  const controller = createTestApp()
  Object.assign(controller.context, context)
  controller.layouts['app'] = column('#', element)
  controller.goHome()
  return controller
}

test('each item gets a button of the composite; taps choose it and count', () => {
  // A button that is off would not answer taps otherwise.
  const buttons = items.map((_, index) =>
    component('ButtonComponent', {
      id: `type${index + 1}Button`,
      disableBehavior: 'darken',
      x: index / 3,
      width: 1 / 3,
    }),
  )
  definitions.set('filter', definitionOf(buttons, { cols: 3 }))
  const controller = open({
    renderer: 'SimpleComposite',
    touchHandler: 'FilterSelectionController',
    id: 'types',
    data: {
      compositeId: 'filter',
      items,
      selectedRef: 'filterTypesSelected',
      saveToRef: 'context.filterTypesSelected',
      buttonTypeName: 'type',
      components: { type1Button: { font: 'kept', enabled: 'replaced' } },
      refreshContainer: { target: 'counter', targetLayout: 'shipfilterCounter' },
    },
  })
  const tile = controller.elementMap['types']!
  const settings = () => tile.data['components'] as Record<string, DataRecord>
  expect(Object.keys(settings())).toEqual(['type1Button', 'type2Button', 'type3Button'])
  // The layout's own `font` survives, but its `enabled` gives way to the state of the selection,
  // which is still empty.
  expect(settings()['type1Button']).toMatchObject({ font: 'kept', label: 'D', enabled: false })

  // Only records the calls, since this test sets up no container `counter`.
  const transition = vi.spyOn(controller, 'transition').mockImplementation(() => {})
  const composite = tile.element!.firstElementChild!
  const tapButton = (index: number) => {
    const { left, top, width, height } = composite.getBoundingClientRect()
    // Aims at the middle of a third of the width: index 1 gives 1.5 / 3, the centre of the
    // composite.
    sendTap(composite, { x: left + ((index + 0.5) / 3) * width, y: top + height / 2 })
  }
  tapButton(1)
  expect(controller.context['filterTypesSelected']).toEqual({ Cruiser: true, __count: 1 })
  tile.Render()
  expect(settings()['type2Button']).toMatchObject({ enabled: true })
  for (const index of [0, 2, 1]) tapButton(index)
  // The second tap on `Cruiser` leaves its key with false instead of removing it. Over the four
  // taps the count goes 1, 2, 3, 2.
  expect(controller.context['filterTypesSelected']).toEqual({ Cruiser: false, Destroyer: true, 5: true, __count: 2 })
  expect(transition).toHaveBeenCalledTimes(4)
  expect(transition).toHaveBeenLastCalledWith('counter', 'shipfilterCounter', controller.context)
  // The library is shared by the whole module, so the composite must not stay behind for other
  // tests.
  definitions.clear()
})

test('the header shows what is chosen, in the order of the items, at one height', () => {
  const log = vi.spyOn(console, 'log')
  const controller = open({
    renderer: 'FilterHeader',
    id: 'header',
    data: {
      items,
      label: 'Type',
      selectedRef: 'chosen',
      noSelectionsItem: { label: 'Any' },
      listenForContextChange: true,
    },
    // It changes the context before the tile is drawn.
    dataResolver: { resolver: 'ContextInitializer', contextItem: 'page', value: 'filters' },
  })
  // The header hears of that change with nothing drawn yet, and has to take it without a word in
  // the log.
  expect(log).not.toHaveBeenCalled()
  const { element } = controller.elementMap['header']!
  const shown = () => [...element!.querySelectorAll('.filter_item')].map(({ textContent }) => textContent)
  const height = element!.offsetHeight
  expect(height).toBeGreaterThan(0)
  expect(shown()).toEqual(['Any'])
  // JavaScript lists the key `5` before `Destroyer` however the record is written, so `D` before
  // `V` proves that the order comes from the items.
  const steps: [DataRecord | null, string[]][] = [
    [{ 5: true, Destroyer: true, __count: 2 }, ['D', 'V']],
    [{ 5: true, Destroyer: false, __count: 1 }, ['V']],
    [{ 5: false, __count: 0 }, ['Any']],
    [null, ['Any']],
  ]
  for (const [chosen, expected] of steps) {
    controller.UpdateContext({ chosen })
    expect(shown()).toEqual(expected)
    expect(element!.offsetHeight).toBe(height)
  }
  // Five drawings later there is still one header, so each replaces the one before.
  expect(element!.querySelectorAll('.filter_header')).toHaveLength(1)
})
