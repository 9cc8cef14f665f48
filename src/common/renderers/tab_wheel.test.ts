import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import type { DataRecord } from '../../core/data.ts'
import type { LayoutDefinition } from '../../core/tilex/layout_types.ts'
import { Composite } from '../composite/composite.ts'
import { definitions } from '../composite/library.ts'

const layoutOf = (...elements: LayoutDefinition['elements']): LayoutDefinition => ({
  layout: { numColumns: 1, layoutList: [[1, 0.2]] },
  elements,
})

let composite: Composite

/** A wheel that is at its goal at once. */
const wheel = {
  index: 0,
  getSelectedIndex: () => wheel.index,
  scrollToIndex(index: number) {
    wheel.index = (index + 3) % 3
    composite.onValueChanged('TabText', wheel.index)
  },
}

beforeEach(() => {
  definitions.set('TabTextWheel', {
    id: '1',
    name: 'TabTextWheel',
    tileSettings: { cols: 5, rows: 1 },
    tileDesign: { components: [] },
  })
  vi.spyOn(Composite.prototype, 'getController').mockImplementation(function (this: Composite, id) {
    composite = this
    return id === 'TabText' ? (wheel as never) : undefined
  })
})

afterEach(() => {
  vi.restoreAllMocks()
  definitions.clear()
})

function openWheel(data: DataRecord = {}) {
  const controller = createTestApp({
    layouts: {
      app: { default: layoutOf() },
      wheel: {
        default: layoutOf(
          {
            renderer: 'TabDataWheelSelector',
            id: 'wheel',
            data: {
              compositeId: 'TabTextWheel',
              tabs: ['::first', '::second', '::third'],
              tabContext: [{ stattype: 'avg' }, { stattype: 'total' }, { stattype: 'best' }],
              ...data,
            },
          },
          { content: 'first', id: 'details' },
        ),
      },
      first: { default: layoutOf({ renderer: 'Text', data: { text: 'First' } }) },
      last: { default: layoutOf({ renderer: 'Text', data: { text: 'Last' } }) },
    },
  })
  controller.context['stattype'] = 'total'
  const create = vi.spyOn(Composite.prototype, 'create')
  controller.transition('outercontainer', 'wheel', null, true)
  composite = create.mock.contexts[0] as Composite
  wheel.index = Number(controller.elementMap['wheel']!.data['TabText'])
  return controller
}

const tapButton = (value: string) => composite.emit({ type: 'tap', value })

test('the wheel begins at the tab that the context names, and its buttons go round', () => {
  const controller = openWheel()
  const entry = controller.curNavEntry
  expect(wheel.index).toBe(1)
  const seen = ['increment', 'increment', 'decrement'].map((value) => {
    tapButton(value)
    return controller.context['stattype']
  })
  expect(seen).toEqual(['best', 'avg', 'best'])
  expect(controller.curNavEntry).toBe(entry)
  expect(entry?.context['stattype']).toBe('best')
  expect(controller.elementMap['wheel']!.element!.childElementCount).toBe(1)
})

test('with pages a tab opens its own; the tab that is there already does nothing', () => {
  const controller = openWheel({ target: 'details', targetLayout: ['first', 'first', 'last'] })
  const entry = controller.curNavEntry
  composite.onValueChanged('TabText', 1)
  expect(controller.curNavEntry).toBe(entry)
  tapButton('increment')
  expect(controller.elementMap['details']!.element!.textContent).toBe('Last')
  expect(controller.curNavEntry).not.toBe(entry)
})

test('a wheel that has gone changes nothing any more', () => {
  const controller = openWheel()
  controller.transition('outercontainer', 'first', null, true)
  composite.onValueChanged('TabText', 2)
  expect(controller.context['stattype']).toBe('total')
})
