import { expect, test, vi } from 'vitest'
import { createTestApp } from '../../test/support/testApp.ts'
import type { DataRecord } from '../core/data.ts'
import { emit } from '../core/groups.ts'
import type { LayoutElement } from '../core/tilex/layout_types.ts'

const items = [
  { id: 'Destroyer', label: 'D', icon: 'destroyer' },
  { id: 'Cruiser', label: 'C' },
  { id: 5, label: 'V' },
]

function open(element: LayoutElement, context: DataRecord = {}) {
  const layout = { numColumns: 1, layoutList: [[1, '#']] } as const
  const controller = createTestApp({ layouts: { app: { default: { layout, elements: [] } } } })
  Object.assign(controller.context, context)
  controller.layouts['app'] = { default: { layout, elements: [element] } }
  controller.goHome()
  return controller
}

interface FilterButton {
  enabled: boolean
  buttonGroup: string
  eventData: unknown
  text?: string
}

test('each item gets a button of the composite, and taps keep the choice and its count', () => {
  const controller = open({
    renderer: 'Text',
    touchHandler: 'FilterSelectionController',
    id: 'types',
    data: {
      items,
      selectedRef: 'filterTypesSelected',
      saveToRef: 'context.filterTypesSelected',
      buttonTypeName: 'type',
      components: { type1Button: { text: 'kept', enabled: 'replaced' }, title: { text: 'kept' } },
      refreshContainer: { target: 'counter', targetLayout: 'shipfilterCounter' },
    },
  })
  const tile = controller.elementMap['types']!
  const buttons = () => tile.data['components'] as Record<string, FilterButton>
  expect(Object.keys(buttons())).toEqual(['type1Button', 'title', 'type2Button', 'type3Button'])
  expect(buttons()['type1Button']).toMatchObject({ text: 'kept', enabled: false, eventData: 'Destroyer' })

  const transition = vi.spyOn(controller, 'transition').mockImplementation(() => {})
  const tapButton = (name: string) => {
    const { buttonGroup, eventData } = buttons()[name]!
    emit(buttonGroup, { type: 'tap', eventData })
  }
  tapButton('type2Button')
  expect(controller.context['filterTypesSelected']).toEqual({ Cruiser: true, __count: 1 })
  const firstButtons = buttons()
  tile.Render()
  expect(buttons()['type2Button']!.enabled).toBe(true)
  emit(firstButtons['type1Button']!.buttonGroup, { type: 'tap', eventData: 'Destroyer' })
  tapButton('type3Button')
  tapButton('type2Button')
  expect(controller.context['filterTypesSelected']).toEqual({ Cruiser: false, 5: true, __count: 1 })
  expect(transition).toHaveBeenLastCalledWith('counter', 'shipfilterCounter', controller.context)

  const { buttonGroup } = buttons()['type1Button']!
  tile.Destroy()
  emit(buttonGroup, { type: 'tap', eventData: 'Destroyer' })
  expect(controller.context['filterTypesSelected']).toMatchObject({ __count: 1 })
})

test('the header shows what is chosen, in the order of the items, at one height', () => {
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
  })
  const { element } = controller.elementMap['header']!
  const shown = () => [...element!.querySelectorAll('.filter_item')].map(({ textContent }) => textContent)
  const height = element!.offsetHeight
  expect(height).toBeGreaterThan(0)
  expect(shown()).toEqual(['Any'])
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
  expect(element!.querySelectorAll('.filter_header')).toHaveLength(1)
})
