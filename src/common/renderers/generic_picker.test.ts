/*
 * Opens a picker whose context says "tier" while its preset says "name", then reports wheel values
 * straight to the composite. What counts is which reports reach the context: a value equal to the
 * last one taken over is dropped.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { definitionOf } from '../../../test/support/composite.ts'
import { createTestApp } from '../../../test/support/testApp.ts'
import type { Composite } from '../composite/composite.ts'
import { definitions } from '../composite/library.ts'

afterEach(() => definitions.clear())

/** A list that is sorted by tier, though by name where nobody has chosen. */
function open() {
  definitions.set('sort', definitionOf([]))
  const picker = {
    renderer: 'GenericPicker',
    id: 'picker',
    data: {
      compositeId: 'sort',
      pickerComponentName: 'wheel',
      initialSelectionRef: 'context.sortBy',
      selectedItemId: 'name',
      contextItem: 'sortBy',
    },
  }
  const layout = { numColumns: 1, layoutList: [[1, 0.5] as const] }
  const controller = createTestApp({ layouts: { page: { default: { layout, elements: [picker] } } } })
  controller.context['sortBy'] = 'tier'
  controller.transition('outercontainer', 'page')

  const tile = controller.elementMap['picker']!
  // The renderer keeps its composite to itself, so it is read by reflection.
  const composite = Reflect.get(tile.renderer!, 'composite') as Composite
  // The spy comes after the opening, so only updates caused by choices are counted.
  return { tile, composite, updateContext: vi.spyOn(controller, 'UpdateContext') }
}

test('each new choice goes into the context once, and a new drawing leaves the wheel where it is', () => {
  const { tile, composite, updateContext } = open()
  expect(tile.data).toMatchObject({ wheel: 'tier', value: 'name' })
  const updateData = vi.spyOn(composite, 'updateCompositeData')
  // The comparison starts at "tier", so the first two reports change nothing. "nation" is written
  // once, its repeat is dropped, and the last "tier" is new again.
  for (const value of ['tier', 'tier', 'nation', 'nation', 'tier']) composite.onValueChanged('wheel', value)
  expect(updateContext.mock.calls.map(([update]) => update)).toEqual([{ sortBy: 'nation' }, { sortBy: 'tier' }])
  expect(tile.data['selectedItemId']).toBe('tier')
  expect(updateData).not.toHaveBeenCalled()
})

test('the preset can be chosen again', () => {
  const { composite, updateContext } = open()
  // "name" equals the preset but not the choice in force. Compared with the preset, it would be
  // lost.
  composite.onValueChanged('wheel', 'name')
  expect(updateContext.mock.calls.map(([update]) => update)).toEqual([{ sortBy: 'name' }])
})
