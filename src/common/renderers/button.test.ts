/*
 * Checks what a tap on a button does to the page, the context and the navigation history, and how
 * buttons show their state. Each test opens an app whose container `page` starts with the text A,
 * taps tiles by their id, and reads the result from the elements and from `tile.data`. Most
 * buttons skip the feedback animation and so act at once; the tests about pop-ups and feedback
 * leave it on for a tile and wait for the page to change.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { tap } from '../../../test/support/touch.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { AppController } from '../../appController.ts'
import type { DataRecord } from '../../core/data.ts'
import { onEvent } from '../../core/groups.ts'
import type { LayoutElement } from '../../core/tilex/layout_types.ts'

/**
 * Gives the feedback a real but short animation, so that a tap that waits for its end gets there
 * within 50 ms.
 */
const style = document.createElement('style')
style.textContent = '.uifeedback { animation: dip 0.05s } @keyframes dip { from { opacity: 0.5 } }'
beforeAll(() => document.head.append(style))
afterAll(() => style.remove())

/**
 * The given data comes last, so a test can override the defaults, as `yes` does to get its
 * feedback back.
 */
const button = (id: string, data: DataRecord): LayoutElement => ({
  renderer: 'Button',
  touchHandler: 'Button',
  id,
  data: { title: id, doNotAnimate: true, ...data },
})

const text = (text: string): LayoutElement => ({ renderer: 'Text', data: { text } })

/** A page with the container "page" above the given tiles. */
function open(...elements: LayoutElement[]): AppController {
  // The context's `choice` picks the page: `a` gives pageA, `b` gives pageB, and without a choice
  // it is pageA.
  const content = { targetLayout: { a: 'pageA', b: 'pageB' }, contextItem: 'choice', defaultLayout: 'pageA' }
  return createTestApp({
    layouts: {
      app: column(0.2, { id: 'page', content }, ...elements),
      pageA: column(0.2, text('A')),
      pageB: column(0.2, text('B')),
      question: column(
        0.2,
        button('yes', { doNotAnimate: false, closePopup: true, target: 'page', targetLayout: 'pageB' }),
      ),
      note: column(0.2, button('more', { disableButton: true, buttonDisabledAction: ask })),
    },
  })
}

/**
 * Declared below `open`, which is fine because `open` reads it only when a test calls it.
 */
const ask = { popUpLayout: 'question' }
const elementOf = (controller: AppController, id: string) => controller.elementMap[id]!.element!
const shown = (controller: AppController) => elementOf(controller, 'page').textContent

// Each row holds the name, the button's data, the text then shown, the values that the context
// must contain, and whether the history has moved to another entry.
test.each<[string, DataRecord, string, DataRecord, boolean]>([
  ['shows a page', { target: 'page', targetLayout: 'pageB', targetContext: { x: 1 } }, 'B', { x: 1 }, true],
  [
    'shows a page outside the history',
    { target: 'page', targetLayout: 'pageB', addPageToNavHistory: false },
    'B',
    {},
    false,
  ],
  ['changes the context alone', { targetContext: { x: 1 } }, 'A', { x: 1 }, false],
  ['reads values for the context', { value: 7, targetContextRef: { x: 'data.value' } }, 'A', { x: 7 }, false],
  ['turns a toggle on', { contextToggle: { on: { x: 1 }, off: { x: 0 } } }, 'A', { x: 1 }, false],
  ['turns a toggle off', { contextToggle: { on: { lit: true }, off: { x: 0 } } }, 'A', { x: 0 }, false],
  [
    'shows the layout that a container has for the new value',
    { contextToggle: { on: { choice: 'b' } }, contextItem: 'choice', target: 'page' },
    'B',
    { choice: 'b' },
    false,
  ],
  ['goes where a toggle leads', { navToggle: { on: { target: 'page', targetLayout: 'pageB' } } }, 'B', {}, true],
])('a tap %s', async (_name, data, page, context, isNewEntry) => {
  const controller = open(button('tapped', data))
  // Makes the toggle with `lit: true` count as on before the tap, so that row gets its `off`
  // values. The 1 has to match `true` there. The toggles on `x` and `choice` find no such value
  // yet and turn on.
  controller.UpdateContext({ lit: 1 }, true)
  const entry = controller.curNavEntry
  await tap(elementOf(controller, 'tapped'))
  expect(shown(controller)).toBe(page)
  // Checks only the keys that are named, so the `lit` set above doesn't disturb it and an empty
  // object accepts whatever the context holds.
  expect(controller.context).toMatchObject(context)
  expect(controller.curNavEntry !== entry).toBe(isNewEntry)
})

test('of two radio buttons one is lit; a tap on that one puts it out', async () => {
  // Both write the same key `side`, each with its own id. The three taps below leave it at `left`,
  // `right` and then the empty string, because the last one hits the button that is already on.
  const radio = (id: string) =>
    button(id, { buttonGroup: 'sides', contextToggle: { on: { side: id }, off: { side: '' } } })
  const controller = open(radio('left'), radio('right'))
  const lit = () => ['left', 'right'].map((id) => controller.elementMap[id]?.data['litState'])
  await tap(elementOf(controller, 'left'))
  expect(lit()).toEqual([1, 0])
  await tap(elementOf(controller, 'right'))
  expect(lit()).toEqual([0, 1])
  await tap(elementOf(controller, 'right'))
  expect(lit()).toEqual([0, 0])
  expect(controller.context['side']).toBe('')
})

test('tiles with composites put each other out through their channel, and tell of their state', async () => {
  const events = { emit: { on: [{ group: 'test', eventName: 'on' }], off: [{ group: 'test', eventName: 'off' }] } }
  // The `data` here replaces that of `text(id)` as a whole, so just the renderer is kept from it.
  const member = (id: string): LayoutElement => ({
    ...text(id),
    touchHandler: 'Button',
    id,
    data: { compositeId: 'x', buttonGroup: 'pages', haslit: true, doNotAnimate: true, events },
  })
  const controller = open(member('first'), member('second'))
  const on = vi.fn()
  const listener = onEvent('test', 'on', on)
  await tap(elementOf(controller, 'first'))
  await tap(elementOf(controller, 'second'))
  // Removed before the checks, so that a failing one doesn't leave the listener behind for later
  // tests. The mock keeps its count: one `on` for each tap, while `off` goes out under a name it
  // doesn't listen to.
  listener.off()
  expect(['first', 'second'].map((id) => controller.elementMap[id]?.data['litState'])).toEqual([0, 1])
  expect(on).toHaveBeenCalledTimes(2)
})

test('a disabled button asks in a pop-up; a button in it closes all that lie around it before it acts', async () => {
  // The chain runs from `locked` to the pop-up `note`, whose disabled button `more` opens
  // `question`, whose button `yes` shows pageB. `targetContext` belongs to the action that
  // `locked` must not perform, hence the last check for `x`.
  const disabled = { disableButton: true, buttonDisabledAction: { popUpLayout: 'note' }, targetContext: { x: 1 } }
  const controller = open(button('locked', disabled))
  const popUps = () => document.querySelectorAll('[id^="_popup_"]').length
  await tap(elementOf(controller, 'locked'))
  await tap(elementOf(controller, 'more'))
  expect(popUps()).toBe(2)
  await tap(elementOf(controller, 'yes'))
  // `yes` plays its feedback first, so the page changes some time after the tap.
  await vi.waitFor(() => expect(shown(controller)).toBe('B'))
  expect(popUps()).toBe(0)
  expect(controller.context).not.toHaveProperty('x')
})

test('a tap acts when the feedback has ended, for the part that the finger was on', async () => {
  // The tile's own data leads to pageA, which is already shown, and the part's data to pageB. Only
  // a handler that uses the part can bring up B.
  const part = { name: 'part', target: 'page', targetLayout: 'pageB' }
  const html = '{{list.items}}<p {{touch.data}}>{{data.name}}</p>{{/list}}'
  const data = { html, items: [part], target: 'page', targetLayout: 'pageA' }
  const controller = open({ renderer: 'HtmlTemplate', touchHandler: 'Button', id: 'list', data }, text('elsewhere'))
  sendTap(elementOf(controller, 'list').querySelector('p')!)
  // Sent before the feedback of the first tap has ended: the part has to be remembered from that
  // tap, not looked up when the action runs. That A still shows right afterwards proves the wait.
  sendTap(document.getElementById('outercontainer')!.lastElementChild!)
  expect(shown(controller)).toBe('A')
  await vi.waitFor(() => expect(shown(controller)).toBe('B'))
})

test('a badge shows a count, once, and none for zero', () => {
  const invites: LayoutElement = {
    renderer: 'ButtonWithNotification',
    id: 'invites',
    data: { title: 'Invites', notificationImg: 'ribbon', notificationPos: 'lowerleft', notificationValue: 3 },
  }
  const controller = open(invites)
  const tile = controller.elementMap['invites']!
  // Finds a badge by its structure, a picture directly followed by the element with the count.
  // Listing all of them makes a second badge left over from an earlier render fail the test.
  const badges = () =>
    [...tile.element!.querySelectorAll<HTMLElement>('div:has(> img + div)')].map(({ textContent, style }) => [
      textContent,
      style.left,
      style.bottom,
    ])
  expect(badges()).toEqual([['3', '36px', `${0.1 * tile.height!}px`]])
  tile.data['notificationValue'] = 12
  tile.Render()
  expect(badges()).toEqual([['12', '36px', `${0.1 * tile.height!}px`]])
  tile.data['notificationValue'] = 0
  tile.Render()
  expect(badges()).toEqual([])
})
