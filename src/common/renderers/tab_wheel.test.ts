/*
 * Turns a tab wheel by tapping the buttons beside it, and watches the context, the page shown and
 * the navigation history. `openWheel` registers a composite of a wheel and two buttons, and opens
 * it with the second tab in the context. `tapButton` then sends a touch at one side of the
 * composite. The choice arrives only after the wheel has turned, so the tests wait for it, or
 * pause to show that nothing more happens.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { component, definitionOf } from '../../../test/support/composite.ts'
import { pause } from '../../../test/support/pause.ts'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { AppController } from '../../appController.ts'
import type { DataRecord } from '../../core/data.ts'
import { definitions } from '../composite/library.ts'

// The definitions are shared by the whole module, so what one test registers would otherwise
// remain for the next.
afterEach(() => definitions.clear())

/** A wheel between two buttons, with the second tab in the context. */
function openWheel(data: DataRecord = {}): AppController {
  // Both scroll times are equal, so a turn takes equally long however far it goes. The wheel
  // covers 0.2 to 0.8 of the width, and the buttons fill the fifths at either side.
  const wheel = {
    itemClass: 'tabtext',
    itemSize: 3,
    itemSeparation: 0,
    minScrollTime: 40,
    maxScrollTime: 40,
    x: 0.2,
    width: 0.6,
  }
  const buttons = [
    component('ButtonComponent', { id: 'back', value: 'decrement', width: 0.2 }),
    component('ButtonComponent', { id: 'on', value: 'increment', x: 0.8, width: 0.2 }),
  ]
  // Has to be registered before the layout opens, since the tile looks its composite up by this
  // name.
  definitions.set(
    'TabTextWheel',
    definitionOf([component('ScrollWheelComponent', { id: 'TabText', ...wheel }), ...buttons]),
  )
  const controller = createTestApp({
    layouts: {
      app: column(0.2),
      wheel: column(
        0.2,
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
      first: column(0.2, { renderer: 'Text', data: { text: 'First' } }),
      last: column(0.2, { renderer: 'Text', data: { text: 'Last' } }),
    },
  })
  // Set before the wheel's layout opens, so that the wheel is built with `total`, its second tab.
  controller.context['stattype'] = 'total'
  controller.transition('outercontainer', 'wheel', null, true)
  return controller
}

function tapButton(controller: AppController, side: 'back' | 'on'): void {
  const composite = controller.elementMap['wheel']!.element!.firstElementChild!
  const { left, top, width, height } = composite.getBoundingClientRect()
  // 0.1 and 0.9 of the width are the middles of the two buttons.
  sendTap(composite, { x: left + (side === 'on' ? 0.9 : 0.1) * width, y: top + height / 2 })
}

test('the wheel begins at the tab that the context names, and its buttons go round', async () => {
  const controller = openWheel()
  const entry = controller.curNavEntry
  // From `total`, the second tab, one step on gives `best`. The next goes past the end to `avg`,
  // and the first step back passes the beginning to `best` again.
  const steps = [
    ['on', 'best'],
    ['on', 'avg'],
    ['back', 'best'],
    ['back', 'total'],
  ] as const
  for (const [side, expected] of steps) {
    tapButton(controller, side)
    await vi.waitFor(() => expect(controller.context['stattype']).toBe(expected))
  }
  expect(controller.curNavEntry).toBe(entry)
  expect(entry?.context['stattype']).toBe('total')
  // The changes of context have not put a second composite beside the first.
  expect(controller.elementMap['wheel']!.element!.childElementCount).toBe(1)
})

test('with pages each tab opens its own, to which the way back leads', async () => {
  const controller = openWheel({ target: 'details', targetLayout: ['first', 'first', 'last'] })
  const entry = controller.curNavEntry
  const shown = () => controller.elementMap['details']!.element!.textContent
  expect(shown()).toBe('First')
  tapButton(controller, 'on')
  await vi.waitFor(() => expect(shown()).toBe('Last'))
  expect(controller.curNavEntry).not.toBe(entry)
})

test('after a step back the wheel stands at the tab that has come back, and goes on from there', async () => {
  const controller = openWheel({ target: 'details', targetLayout: ['first', 'first', 'last'] })
  const chosen = () => controller.context['stattype']
  for (const expected of ['best', 'avg']) {
    tapButton(controller, 'on')
    await vi.waitFor(() => expect(chosen()).toBe(expected))
  }
  controller.handleBackButton()
  expect(chosen()).toBe('best')
  const entry = controller.curNavEntry
  // Gives the wheel time to turn to the restored tab. That turn must not count as a choice and add
  // a step of its own.
  await pause(100)
  expect(controller.curNavEntry).toBe(entry)
  // One step back from `best` is `total`. A wheel still standing at `avg` would give `best`
  // instead.
  tapButton(controller, 'back')
  await vi.waitFor(() => expect(chosen()).toBe('total'))
})

test('a wheel that has gone while it turned changes nothing any more', async () => {
  const controller = openWheel()
  tapButton(controller, 'on')
  // Follows the tap without waiting, so the wheel leaves before its turn is over. Had the turn
  // counted, the context would hold `best`.
  controller.transition('outercontainer', 'first', null, true)
  await pause(100)
  expect(controller.context['stattype']).toBe('total')
})
