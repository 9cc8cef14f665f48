/*
 * Drives pop-ups, message boxes and plain controls by simulated touches and checks what is in
 * sight, which tile hears a touch and what a cancel takes away. Each test gets a fresh app whose
 * page holds the tiles `first` and `second`; a tap that reaches one of them lands in the `OnTap`
 * mock under that tile's name. Expected sizes follow from a screen of 360 by 640 px. Data for the
 * `late` layout arrives when a test runs the callbacks in `pending`, so a pop-up can be caught
 * while it is still being built.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { tap } from '../../../test/support/touch.ts'
import { sendDrag, sendTap, sendTouch } from '../../../test/support/touch_events.ts'
import type { AppController } from '../../appController.ts'
import {
  ClosePopup,
  CreateControl,
  DestroyControl,
  HideControlMask,
  type PopupParams,
  type PopupState,
  ShowControl,
  ShowMessageBox,
  ShowPopup,
  topOwner,
} from '../controls.ts'
import { DataResolver, TileRenderer, TouchHandler } from '../elementBase.ts'
import type { Tile } from '../tilex/index.ts'
import type { LayoutElement, LayoutTable } from '../tilex/layout_types.ts'

const OnTap = vi.fn()
const pending: (() => void)[] = []

class Empty_Renderer extends TileRenderer {}

class Tapped_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile): void {
    OnTap(tile.data['name'])
  }
}

/**
 * Keeps the callback instead of calling it, so a pop-up with such a tile stays unfinished until
 * the test plays the arrival of its data.
 */
class Late_Resolver extends DataResolver {
  Resolve(callback: () => void): void {
    pending.push(callback)
  }
}

/**
 * The tiles `inner` and `other` have no touch handler on purpose: a tap on them has to travel on
 * to the tile that owns the pop-up. A tile is half as high as its column is wide, so 169 px in a
 * panel of 338.
 */
const layouts = {
  app: column(
    0.5,
    { renderer: 'Empty', id: 'first', touchHandler: 'Tapped', data: { name: 'first' } },
    { renderer: 'Empty', id: 'second', touchHandler: 'Tapped', data: { name: 'second' } },
  ),
  question: column(0.5, { renderer: 'Empty', id: 'inner' }, { renderer: 'Empty', id: 'other' }),
  detail: column(0.5, { renderer: 'Empty', id: 'detail' }),
  long: column(0.5, ...Array<LayoutElement>(20).fill({ renderer: 'Empty' })),
  late: column(0.5, { renderer: 'Empty', id: 'late', dataResolver: 'Late' }),
} satisfies LayoutTable

let controller: AppController

beforeEach(() => {
  controller = createTestApp({
    layouts,
    renderers: { Empty_Renderer },
    touchHandlers: { Tapped_TouchHandler },
    resolvers: { Late_Resolver },
  })
})

// The mock and the array outlive a test, so both are emptied here; left-over callbacks would
// otherwise run in a later test. Real timers come back because some tests replace the clock.
afterEach(() => {
  vi.useRealTimers()
  OnTap.mockClear()
  pending.length = 0
})

const tileOf = (id: string) => controller.elementMap[id] as Tile
const elementOf = (id: string) => tileOf(id).element as HTMLElement
const popupOf = (id: string) => tileOf(id).cache['popup'] as PopupState | undefined
/**
 * The mask stays in the page all the time and is hidden by moving it to -9999px, so its left edge
 * tells whether it shows.
 */
const isMaskShown = () => (controller.controlMask?.getBoundingClientRect().left ?? 0) >= 0

/**
 * The default parent is read at each call, so it belongs to the app of the running test. Pass
 * another pop-up's touch controller to open one over it.
 */
const open = (id: string, layout = 'question', data: PopupParams['data'] = {}, parent = controller.touchController) =>
  ShowPopup(tileOf(id), layout, parent, { data })

test('a pop-up shows its layout over the screen, high enough for its content and buttons', () => {
  open('first', 'question', { closeText: 'no', okayText: 'yes' })
  const { control, container } = popupOf('first') as PopupState
  const { left, top, width, height } = control.getBoundingClientRect()
  const okay = document.getElementById(`${tileOf('first').elementId}_OkayButton`) as HTMLElement
  const close = document.getElementById(`${tileOf('first').elementId}_CloseButton`) as HTMLElement
  // The panel is 360 - 22 = 338 px wide, plus 2 px of border on both sides; its left edge is half
  // of the 22 px that are left free.
  expect([width, left]).toEqual([338 + 4, 11])
  // A precision of -1 allows a deviation of less than 5 px, which leaves room for the border.
  expect(top + height / 2).toBeCloseTo(320, -1)
  expect(okay.getBoundingClientRect().top).toBeGreaterThanOrEqual(elementOf('other').getBoundingClientRect().bottom)
  // Each button takes half the panel, 169 px, so the gap between two of them is 0 and they touch.
  expect(okay.getBoundingClientRect().right).toBe(close.getBoundingClientRect().left)
  expect(close.getBoundingClientRect().bottom).toBeLessThan(top + height)
  expect([okay.textContent, close.textContent]).toEqual(['yes', 'no'])
  expect(controller.curPopupContainer).toBe(container)
  expect(isMaskShown()).toBe(true)
})

test('a pop-up that is longer than the screen scrolls between its edges, above its buttons', () => {
  open('first', 'long', { closeText: 'no', allowscroll: true })
  const { control, container } = popupOf('first') as PopupState
  // The content tile is the first child of the panel and the buttons follow it; with `closeText`
  // alone there is one button.
  const [panel, content, button] = [control, ...control.children].map((element) => element.getBoundingClientRect())
  // Compared in tens of pixels, so that border widths don't matter: 0 is the upper edge of the
  // screen and 64 the lower one.
  expect([panel?.top, panel?.bottom].map((y) => Math.round((y ?? 0) / 10))).toEqual([0, 64])
  expect(button?.top).toBeGreaterThan(content?.bottom ?? 0)
  expect(button?.bottom).toBeLessThan(panel?.bottom ?? 0)
  // Twenty tiles of 169 px make 3380 px; what can be scrolled is that less the part in sight.
  expect(container.container?.scrollYMax).toBe(20 * 169 - (content?.height ?? 0))
})

test('a touch on a tile of a pop-up goes on to the owner; one beside its tiles goes nowhere', () => {
  open('first')
  // Devices lose touch ends: this touch must not close the pop-up later.
  sendTouch('touchstart', controller.controlMask as HTMLElement)
  sendTap(elementOf('inner'))
  expect(OnTap.mock.calls).toEqual([['first']])
  // The panel itself is no tile, and the page's tiles are cut off while the pop-up is open, so
  // neither of these taps adds a call.
  sendTap((popupOf('first') as PopupState).control)
  sendTap(elementOf('second'))
  expect(OnTap).toHaveBeenCalledOnce()
})

test.each([
  ['its own button', () => sendTap(document.querySelector('[id$=_CloseButton]') as HTMLElement)],
  ['the back button', () => controller.handleBackButton()],
  ['a touch on the mask', () => sendTap(controller.controlMask as HTMLElement)],
  ['its owner', () => tileOf('first').touchHandler && ClosePopup(tileOf('first'))],
])('a pop-up is closed by %s', (_name, close) => {
  open('first', 'question', { closeText: 'no' })
  const { control } = popupOf('first') as PopupState
  close()
  // Closing has to clear the tile's cache, the page and the mask together: a state left in the
  // cache would make the next `ShowPopup` on this tile do nothing.
  expect([popupOf('first'), control.isConnected, isMaskShown()]).toEqual([undefined, false, false])
  expect([controller.currentControl, controller.curPopupContainer]).toEqual([null, null])
  // Showing the panel also puts an entry on the page's own cancel stack. If it stayed, a later
  // back button would be spent on a control that is gone.
  expect(controller.touchController?.cancelStack).toEqual([])
  expect(controller.elementMap).not.toHaveProperty('inner')
  sendTap(elementOf('second'))
  expect(OnTap).toHaveBeenCalledExactlyOnceWith('second')
  open('first')
  expect(isMaskShown()).toBe(true)
})

test.each([
  ['beside it', () => controller.controlMask],
  ['on its button', () => document.querySelector('[id$=_CloseButton]')],
])('the tap that closes a pop-up, %s, presses no text box behind it', async (_name, find) => {
  // The text box fills the screen behind the mask, so a press that falls through the closing
  // pop-up would give it the focus.
  const box = document.createElement('textarea')
  box.style.cssText = 'position: fixed; inset: 0; width: 100%; height: 100%'
  document.body.append(box)
  // The offset puts the panel's top at 640 * 0.6 + 12 = 396 px, which leaves the middle of the
  // mask uncovered.
  open('first', 'question', { closeText: 'no', popupTopOffset: 0.6 })
  await tap(find() as HTMLElement)
  const focused = document.activeElement
  // The second tap shows that the box can take the focus, so the first check doesn't pass merely
  // because it never could.
  await tap(box)
  expect([isMaskShown(), focused, document.activeElement]).toEqual([false, document.body, box])
  box.remove()
})

test.each([
  ['beside it', () => controller.controlMask],
  ['on its button', () => document.querySelector('[id$=_CloseButton]')],
])('the second half of a double tap, %s, leaves open what the first has opened', (_name, find) => {
  // Only the `performance` clock is faked; the pauses between taps are then exact, and nothing
  // else waits for the test.
  vi.useFakeTimers({ toFake: ['performance'] })
  sendTap(elementOf('second'), { x: 100 })
  open('first', 'question', { closeText: 'no' })
  const target = find() as HTMLElement
  // The pauses add up: the first tap comes 250 ms after the opening and is ignored, the second 500
  // ms after that and closes the pop-up. The taps lie 2 px from the opening one, close enough for
  // a double tap.
  const isOpenAfter = (pause: number) => {
    vi.advanceTimersByTime(pause)
    sendTap(target, { x: 102 })
    return isMaskShown()
  }
  expect([isOpenAfter(250), isOpenAfter(500)]).toEqual([true, false])
})

/**
 * Lays a message box over the pop-up and taps it away after 5 s, long enough for that tap to
 * count. The pop-up is then on top again, which starts the watch for a double tap anew.
 * `messageBox` is defined further down, which works because this runs only inside a test.
 */
function uncover(): void {
  ShowMessageBox('Title')
  vi.advanceTimersByTime(5000)
  sendTap(messageBox(), { x: 100 })
}

test.each([
  ['opened', () => {}],
  ['uncovered', uncover],
])('what can’t be undone and was just %s is okayed later than all else', (_name, act) => {
  vi.useFakeTimers({ toFake: ['performance'] })
  sendTap(elementOf('second'), { x: 100 })
  const touchHandler = Object.assign(new TouchHandler(), { OnPopupOkay: vi.fn() })
  const data = { okayText: 'yes' }
  ShowPopup(tileOf('first'), 'question', controller.touchController, { touchHandler, data, stakes: 'final' })
  act()
  const okaysAfter = (pause: number) => {
    vi.advanceTimersByTime(pause)
    sendTap(document.querySelector('[id$=_OkayButton]') as HTMLElement, { x: 102 })
    return touchHandler.OnPopupOkay.mock.calls.length
  }
  // With `final` stakes even 700 ms is too soon, though 500 ms are enough to close an ordinary
  // pop-up. The ignored tap doesn't mark the answer as accepted, so the next one still gets
  // through.
  expect([okaysAfter(700), okaysAfter(500)]).toEqual([0, 1])
})

test('of two pop-ups the inner one is closed first, and the outer one works on', () => {
  open('first')
  const outer = popupOf('first') as PopupState
  // The outer pop-up's controller is the parent here, so the inner one is stacked on it and not on
  // the page.
  open('inner', 'detail', {}, outer.popupTouchController)
  expect(controller.currentControl).toBe(popupOf('inner')?.control)
  controller.handleBackButton()
  expect([controller.currentControl, controller.curPopupContainer]).toEqual([outer.control, outer.container])
  expect(isMaskShown()).toBe(true)
  sendTap(elementOf('other'))
  expect(OnTap).toHaveBeenCalledExactlyOnceWith('first')
  sendTap(controller.controlMask as HTMLElement)
  expect([popupOf('first'), isMaskShown()]).toEqual([undefined, false])
})

test('closing the outer pop-up leaves one that was opened over it at work', () => {
  open('first')
  open('second', 'question', { closeText: 'no' }, popupOf('first')?.popupTouchController)
  ClosePopup(tileOf('first'))
  expect(controller.currentControl).toBe(popupOf('second')?.control)
  // `ClosePopup` changes `curPopupContainer` only if it belongs to the pop-up being closed; here
  // it already belongs to the later one.
  expect(controller.curPopupContainer).toBe(popupOf('second')?.container)
  sendTap(document.querySelector('[id$=_CloseButton]') as HTMLElement)
  expect([popupOf('second'), isMaskShown()]).toEqual([undefined, false])
  // A controller left behind in the chain would go on taking the touches that are meant for the
  // page.
  expect(controller.touchController?.childController).toBeNull()
})

// The second pop-up belongs to a tile inside the first, so destroying the first one's container
// has to take it along.
test('a pop-up goes with its tile, also with one that hears no touches', () => {
  open('first')
  open('inner', 'detail', {}, popupOf('first')?.popupTouchController)
  ClosePopup(tileOf('first'))
  expect([controller.curPopupContainer, isMaskShown()]).toEqual([null, false])
})

test('a pop-up outlives what its tile shows, and two can lie over one tile', () => {
  open('first')
  const { control } = popupOf('first') as PopupState
  tileOf('first').Renew()
  // A second pop-up on `first` itself would be refused while one is open. `topOwner` gives the
  // container of the open one, which can own another.
  ShowPopup(topOwner(tileOf('first')), 'detail', null, {})
  expect(controller.currentControl).not.toBe(control)
  controller.handleBackButton()
  expect([controller.currentControl, popupOf('first')?.control]).toEqual([control, control])
  tileOf('first').Destroy()
  expect(isMaskShown()).toBe(false)
})

test('a pop-up that is closed before its data is there never shows', () => {
  open('first', 'late')
  const { control } = popupOf('first') as PopupState
  expect(isMaskShown()).toBe(false)
  ClosePopup(tileOf('first'))
  // The data arrives after the close. Since the transition was cancelled, its callback must not
  // bring the panel back.
  for (const callback of pending) callback()
  expect([control.isConnected, isMaskShown(), controller.curPopupContainer]).toEqual([false, false, null])
  // Closing twice, or closing nothing, has to pass without an error.
  ClosePopup(tileOf('first'))
  ClosePopup(null)
})

test('of two pop-ups that are built for the same touches the later one shows', () => {
  open('first', 'late')
  open('second', 'late')
  // Both would hang on the page's controller, so opening the second closes the first while it is
  // still unfinished.
  expect(popupOf('first')).toBeUndefined()
  for (const callback of pending) callback()
  expect(controller.currentControl).toBe(popupOf('second')?.control)
  expect(controller.touchController?.innermost()).toBe(popupOf('second')?.popupTouchController)
})

test('a touch handler that answers closes the pop-up itself, and hears one okay only', () => {
  const touchHandler = Object.assign(new TouchHandler(), { OnPopupOkay: vi.fn(), OnPopupCancel: vi.fn() })
  const data = { okayText: 'yes', closeText: 'no' }
  ShowPopup(tileOf('first'), 'question', controller.touchController, { touchHandler, data })
  const { popupTouchController } = popupOf('first') as PopupState
  const okay = document.querySelector('[id$=_OkayButton]') as HTMLElement
  // A drag of 30 px is a scroll and not a tap, even when it ends on the button.
  sendDrag(okay, 30)
  expect(touchHandler.OnPopupOkay).not.toHaveBeenCalled()
  sendTap(okay)
  sendTap(okay)
  expect(touchHandler.OnPopupOkay).toHaveBeenCalledExactlyOnceWith(tileOf('first'), popupTouchController)

  // A handler that leaves the pop-up open uses up the cancel entry, so it is registered again
  // after each cancel; without that the second back button would miss the pop-up.
  controller.handleBackButton()
  controller.handleBackButton()
  expect(touchHandler.OnPopupCancel).toHaveBeenCalledTimes(2)
  expect(popupOf('first')).toBeDefined()
})

// Places are left, top, width and height in whole px. A height of 0.9 gives 638 * 0.9 = 574.2, and
// centred (640 - 574.2) / 2 = 32.9, cut to 32. A width of '.5' gives 180 - 22 = 158, and a top
// offset of 0.25 gives 160 + 12 = 172.
test.each([
  [{ popupTopOffset: 0, popupLeftOffset: 0.1 }, [36, 12]],
  [{ popupHeight: 1, popupTopOffset: 0 }, [11, 12, 338, 638]],
  [{ popupHeight: 0.9 }, [11, 32, 338, 574]],
  [{ popupWidth: '.5', popupHeight: 0.5, popupTopOffset: 0.25 }, [11, 172, 158, 319]],
])('a pop-up can have a place of its own: %j', (data, place) => {
  open('first', 'question', data)
  const { left, top, width, height } = (popupOf('first') as PopupState).control.style
  expect([left, top, width, height].map((px) => Number.parseInt(px, 10)).slice(0, place.length)).toEqual(place)
})

/**
 * Gives whatever control lies on top, so it is the message box only while nothing has been shown
 * over it.
 */
const messageBox = () => controller.currentControl as HTMLElement

test('a message box is as high as its text needs, and a tap closes it', () => {
  ShowMessageBox('Don\ufffdt panic', 'short', 'Close')
  const [text, button] = ['_msgbox_scrollingsection', '_CloseButton'].map((id) => document.getElementById(id))
  const { top, bottom } = messageBox().getBoundingClientRect()
  expect(Math.abs((top + bottom) / 2 - 320)).toBeLessThan(10)
  expect(bottom - top).toBeLessThan(300)
  expect(button?.getBoundingClientRect().bottom).toBeLessThanOrEqual(bottom)
  // Equal heights mean that the section is exactly as high as its text and has nothing to scroll.
  expect(text?.scrollHeight).toBe(text?.clientHeight)
  expect(messageBox().textContent).toBe("Don't panicshortClose")
  sendTap(text as HTMLElement)
  expect([isMaskShown(), controller.OnCancel()]).toEqual([false, false])
})

test('a long message can be scrolled without closing its box', () => {
  ShowMessageBox('Title', 'A long text. '.repeat(200), 'Close', null, 'own')
  const text = document.getElementById('_msgbox_scrollingsection') as HTMLElement
  expect(text.scrollHeight).toBeGreaterThan(text.clientHeight)
  // A style given as a class name replaces the inline defaults, so no background may be set on the
  // element.
  expect(messageBox().style.background).toBe('')
  // 25 px count as scrolling and keep the box open, while 10 px still pass as a tap.
  sendDrag(text, 25)
  expect(isMaskShown()).toBe(true)
  sendDrag(text, 10)
  expect(isMaskShown()).toBe(false)
})

// Up to 600 px the box takes the screen less 22 px: 578. Above that it takes the width divided by
// 1.6, at least 400, less 22: for 700 that is 437 - 22 = 415.
test.each([
  [600, 578],
  [700, 415],
  [800, 478],
])('on a screen %s px wide a message box is %s px wide', (screenWidth, width) => {
  controller.curWidth = screenWidth
  ShowMessageBox('Title')
  expect(messageBox().style.width).toBe(`${width}px`)
})

test('closing a message box leaves the pop-up under it as it was', () => {
  open('first')
  ShowMessageBox('Title', 'text', 'Close')
  sendTap(messageBox())
  expect([controller.currentControl, isMaskShown()]).toEqual([popupOf('first')?.control, true])

  ShowMessageBox('Title', 'text', 'Close')
  const box = messageBox()
  // The pop-up under the box goes, but the mask has to stay for the box that still lies on it.
  ClosePopup(tileOf('first'))
  expect([messageBox(), isMaskShown()]).toEqual([box, true])
  sendTap(box)
  expect(isMaskShown()).toBe(false)
})

test('a control over a pop-up is cancelled before the pop-up', () => {
  open('first')
  const { control } = popupOf('first') as PopupState
  ShowMessageBox('Title', 'text', 'Close')
  controller.handleBackButton()
  expect(controller.currentControl).toBe(control)

  const tile = tileOf('inner')
  // The real cancel is replaced, so the list stays in sight until the test destroys it itself.
  const OnCancel = vi.spyOn(tile, 'OnCancel').mockReturnValue()
  const list = CreateControl()
  ShowControl(list, 0, 0, tile)
  sendTap(controller.controlMask as HTMLElement)
  expect(OnCancel).toHaveBeenCalledOnce()
  DestroyControl(list)
  controller.handleBackButton()
  expect([popupOf('first'), isMaskShown()]).toEqual([undefined, false])
})

test("a control's touches and its cancel go to its tile, and its anchor stays in sight", () => {
  const tile = tileOf('first')
  const OnCancel = vi.spyOn(tile, 'OnCancel')
  const anchor = elementOf('first')
  anchor.style.zIndex = '2'
  const control = CreateControl({ width: '50px' })
  const entry = document.createElement('p')
  control.append(entry)
  ShowControl(control, 10.7, 20, tile, anchor)
  // The mask has the z-index 3, so 4 lifts the anchor above it.
  expect([control.style.left, anchor.style.zIndex]).toEqual(['10px', '4'])
  sendTap(entry)
  expect(OnTap).toHaveBeenCalledExactlyOnceWith('first')
  expect(controller.touchController?.touchElement).toBe(entry)
  sendTap(controller.controlMask as HTMLElement)
  expect(OnCancel).toHaveBeenCalledOnce()

  HideControlMask()
  expect([anchor.style.zIndex, isMaskShown()]).toEqual(['2', false])
  // Showing the same control again must replace its cancel entry, not add a second one.
  ShowControl(control, 0, 0, tile)
  expect(controller.touchController?.cancelStack).toHaveLength(1)
  DestroyControl(control)
  DestroyControl(control)
  expect([controller.touchController?.cancelStack.length, control.isConnected, isMaskShown()]).toEqual([
    0,
    false,
    false,
  ])
})

test('the anchor of a control stays in sight on a page that scrolls', () => {
  const page = controller.app as Tile
  // At 100 px the page is lower than its two tiles, so it has to scroll. It also needs full
  // opacity below: anything less makes it a stacking context, and the anchor's z-index would no
  // longer count against the mask's.
  page.SetSize(360, 100)
  controller.DoRender()
  expect(page.container?.scrollYMax).toBeGreaterThan(0)
  // The page has faded in.
  if (page.element) page.element.style.opacity = '1'
  const anchor = elementOf('first')
  ShowControl(CreateControl(), 0, 300, tileOf('first'), anchor)
  expect(document.elementFromPoint(50, 50)).toBe(anchor)
})
