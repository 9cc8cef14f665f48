import { afterEach, expect, test, vi } from 'vitest'
import { definitionOf } from '../../../test/support/composite.ts'
import { createTestApp } from '../../../test/support/testApp.ts'
import type { Composite } from '../composite/composite.ts'
import { definitions } from '../composite/library.ts'

afterEach(() => definitions.clear())

test('each new choice goes into the context once, and a new drawing leaves the wheel where it is', () => {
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
  expect(tile.data).toMatchObject({ wheel: 'tier', value: 'name' })
  const composite = Reflect.get(tile.renderer!, 'composite') as Composite
  const updateData = vi.spyOn(composite, 'updateCompositeData')
  const updateContext = vi.spyOn(controller, 'UpdateContext')
  for (const value of ['tier', 'tier', 'nation', 'nation', 'tier']) composite.onValueChanged('wheel', value)
  expect(updateContext.mock.calls.map(([update]) => update)).toEqual([{ sortBy: 'nation' }, { sortBy: 'tier' }])
  expect(tile.data['selectedItemId']).toBe('tier')
  expect(updateData).not.toHaveBeenCalled()
})
