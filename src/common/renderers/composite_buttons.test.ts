/*
 * Runs the handlers for composites with several buttons through a real test app. `open` builds a
 * bar with one button above a page; a test taps the button's canvas and then waits for what the
 * tap leads to: another page, a pop-up or a step back. Calls that would leave the test, such as
 * going back, are replaced by spies.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { component, definitionOf } from '../../../test/support/composite.ts'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { tap } from '../../../test/support/touch.ts'
import type { DataRecord } from '../../core/data.ts'
import { definitions } from '../composite/library.ts'

const style = document.createElement('style')
// A real animation of 50 ms for the feedback class, which ends well within the time that
// `vi.waitFor` allows by default.
style.textContent = '.uifeedback { animation: dip 0.05s } @keyframes dip { from { opacity: 0.5 } }'

beforeEach(() => {
  document.head.append(style)
  // The library of definitions is shared by the whole module, so the composite is entered before
  // each test and cleared after it.
  definitions.set('bar', definitionOf([component('ButtonComponent', { id: 'backButton' })]))
})

afterEach(() => {
  style.remove()
  definitions.clear()
})

/** A tile with one button, and a page to go to. */
function open(touchHandler: string, button: DataRecord, data: DataRecord = {}) {
  // One column with a text tile; only the menu gets an id, by which the tests find it once it is
  // open.
  const layoutOf = (text: string, id?: string) => column(0.2, { renderer: 'Text', id, data: { text } })
  const bar = {
    renderer: 'SimpleComposite',
    touchHandler,
    id: 'bar',
    data: { compositeId: 'bar', buttonGroup: 'bar', components: { backButton: button }, ...data },
  }
  const controller = createTestApp({
    layouts: {
      app: column(0.2, bar, { id: 'page', content: 'first' }),
      first: layoutOf('First'),
      second: layoutOf('Second'),
      menu: layoutOf('Menu', 'menu'),
    },
  })
  // Looks the page up at each call, since its content changes after a tap.
  const shown = () => controller.elementMap['page']!.element!.textContent
  return { controller, shown, tapButton: () => tap(controller.elementMap['bar']!.element!.querySelector('canvas')!) }
}

test('the menu button goes back where a screen asks for it, once, and else opens the menu', async () => {
  const { controller, tapButton } = open('TopBar', { eventData: 'topbarDefault', popUpLayout: 'menu' })
  const goBack = vi.spyOn(controller, 'handleBackButton').mockReturnValue()
  // The first tap uses this flag up: the handler unsets it before it goes back. That is why the
  // second tap opens the menu instead.
  controller.context['backButton'] = true
  await tapButton()
  await vi.waitFor(() => expect(goBack).toHaveBeenCalledOnce())
  await tapButton()
  await vi.waitFor(() => expect(controller.elementMap['menu']).toBeDefined())
  // Still one call, which shows that the second tap didn't go back as well.
  expect(goBack).toHaveBeenCalledOnce()

  // Cancelling the bar closes the pop-up that was opened from it.
  controller.elementMap['bar']!.OnCancel(null, controller.touchController!)
  expect(document.querySelector('[id^="_popup_"]')).toBeNull()
})

test('the refresh button drops cached answers and shows the screen anew', async () => {
  const papiClearData = { methods: 'Info', target: 'page', targetLayout: 'second' }
  const { controller, shown, tapButton } = open('TopBar', { eventData: 'papiClear', papiClearData })
  const flush = vi.fn()
  // `flush` is all that this path needs, so the object offers nothing else.
  vi.spyOn(controller, 'getPapi').mockReturnValue({ flush } as never)
  await tapButton()
  await vi.waitFor(() => expect(shown()).toBe('Second'))
  expect(flush).toHaveBeenCalledExactlyOnceWith('Info')
})

test('a button leads to its page with the values of the moment', async () => {
  // The address is read through the renderer when the tap is handled, not when the bar is built.
  const link = { target: 'page', targetLayout: 'second', targetContextRef: { ship: 'data.ship' } }
  const { controller, shown, tapButton } = open('MultiComponent', link, { ship: 1 })
  const entry = controller.curNavEntry
  // Changed between opening and tap: 2 in the context proves the late reading, 1 would be the
  // value from the start.
  controller.elementMap['bar']!.data['ship'] = 2
  await tapButton()
  await vi.waitFor(() => expect(shown()).toBe('Second'))
  expect(controller.context['ship']).toBe(2)
  // The link doesn't mention the history, and then the page gets an entry of its own.
  expect(controller.curNavEntry).not.toBe(entry)
})

test('a button leads to a page outside the history, to a pop-up or back', async () => {
  const link = { target: 'page', targetLayout: 'second', addPageToNavHistory: false }
  const outside = open('MultiComponent', link)
  const entry = outside.controller.curNavEntry
  await outside.tapButton()
  await vi.waitFor(() => expect(outside.shown()).toBe('Second'))
  // The very same entry object, although the page has changed.
  expect(outside.controller.curNavEntry).toBe(entry)

  const help = open('MultiComponent', { popUpLayout: 'menu' })
  await help.tapButton()
  await vi.waitFor(() => expect(help.controller.elementMap['menu']).toBeDefined())

  // This button has a target too, but the event `back` is looked at first, so the page stays as it
  // was.
  const back = open('MultiComponent', { ...link, eventData: 'back' })
  const goBack = vi.spyOn(back.controller, 'handleBackButton').mockReturnValue()
  await back.tapButton()
  await vi.waitFor(() => expect(goBack).toHaveBeenCalledOnce())
  expect(back.shown()).toBe('First')
})
