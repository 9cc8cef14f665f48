/*
 * Checks how the touch controller turns dispatched page events into presses, taps and cancels,
 * with mocked tiles in place of real ones. Before each test a root controller starts listening to
 * the page over one tile, and events sent to elements inside that tile bubble up to it. Tests with
 * pop-ups push further controllers that are never initialized, as the root hands them their
 * events. The cancel stack, and a tap whose handler throws, are tested by calling the controller
 * directly.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { sendDrag, sendTap, sendTouch } from '../../../test/support/touch_events.ts'
import { emit } from '../groups.ts'
import type { Tile } from './index.ts'
import { startScrolling } from './scrolling.ts'
import { TouchController } from './touch_controller.ts'

/** A tile that takes the touches on elements inside its own. */
function createTile(id: string) {
  const element = document.createElement('div')
  element.id = id
  element.innerHTML = '<b></b><i></i>'
  // Events reach the controller's listeners on the body only by bubbling, so the element has to be
  // in the page.
  document.body.append(element)
  const tile = {
    elementId: id,
    OnPress: vi.fn(),
    OnTap: vi.fn(),
    OnCancel: vi.fn(),
    FindTileByElementId: (touched: Element): unknown => (element.contains(touched) ? tile : null),
  }
  return tile as typeof tile & Tile
}

const inside = (id: string, tag = 'b') => document.querySelector(`#${id} ${tag}`) as HTMLElement

let page: ReturnType<typeof createTile>
let root: TouchController

beforeEach(() => {
  page = createTile('page')
  root = new TouchController(page)
  root.Initialize()
})

afterEach(() => {
  // The body outlives each test: a root left listening would go on handling the touches of later
  // tests.
  root.Destroy()
  document.body.replaceChildren()
})

test('a finger that moves less than 20 px taps where it went down', () => {
  const target = inside('page')
  sendTouch('touchstart', target, { x: 100, y: 50 })
  expect(page.OnPress).toHaveBeenCalledExactlyOnceWith(100, 50, root)
  // 13² + 14² = 365, below the threshold of 400. The tap still reports the start, 100 and 50, not
  // where the finger lifts.
  sendTouch('touchmove', target, { x: 113, y: 64 })
  sendTouch('touchend', target, { x: 113, y: 64 })
  expect(page.OnTap).toHaveBeenCalledExactlyOnceWith(100, 50, root)
  expect([root.touchElement, root.touchTile]).toEqual([target, null])
})

test('a finger that has moved 20 px taps nothing, even when it comes back', () => {
  const target = inside('page')
  sendTouch('touchstart', target)
  // 12² + 16² = 400 is exactly the threshold, which already counts as a scroll. Moving back can't
  // restore the tap, since only a new touch start does.
  sendTouch('touchmove', target, { x: 12, y: 16 })
  sendTouch('touchmove', target)
  sendTouch('touchend', target)
  expect(page.OnTap).not.toHaveBeenCalled()
})

test('a quick flick taps nothing, though the page may hear of none of its moves', () => {
  sendTouch('touchstart', inside('page'))
  sendTouch('touchend', inside('page'), { y: 200 })
  expect(page.OnTap).not.toHaveBeenCalled()
})

test('a finger that stops a gliding page taps nothing', () => {
  const target = inside('page')
  const stopScrolling = startScrolling(target)
  target.dispatchEvent(new Event('scroll'))
  stopScrolling()
  // The touch is registered first and then dropped as a tap, so only the tap is missing here.
  sendTap(target, { cancelable: false })
  expect(page.OnTap).not.toHaveBeenCalled()
  // What the app itself has scrolled stands still.
  sendTap(target)
  expect(page.OnTap).toHaveBeenCalledOnce()
})

test('a touch beside the tiles and a click tap nothing', () => {
  sendTap(document.body)
  inside('page').click()
  expect(page.OnPress).not.toHaveBeenCalled()
  expect(page.OnTap).not.toHaveBeenCalled()
})

test('a second finger on the element changes nothing, one elsewhere starts anew', () => {
  sendTouch('touchstart', inside('page'), { x: 5 })
  sendTouch('touchstart', inside('page'), { x: 50, fingers: 2 })
  // This end completes the tap and clears the touch, so the next one finds nothing to tap.
  sendTouch('touchend', inside('page'), { fingers: 2 })
  sendTouch('touchend', inside('page'))
  expect(page.OnPress).toHaveBeenCalledOnce()
  expect(page.OnTap).toHaveBeenCalledExactlyOnceWith(5, 0, root)

  sendTouch('touchstart', inside('page'))
  // The first touch never ends. A start with a single finger on its element replaces whatever was
  // there before.
  sendTouch('touchstart', inside('page', 'i'), { x: 7 })
  sendTouch('touchend', inside('page', 'i'))
  expect(page.OnTap).toHaveBeenLastCalledWith(7, 0, root)
})

test('an event that a composite has claimed is passed over', () => {
  const target = inside('page')
  const claim = (event: Event) => emit('ignoreEvent', { type: 'ignoreEvent', event })
  // This listener runs before the one on the body, so the start is already ignored there. The end
  // does get through, but finds no touch begun.
  target.addEventListener('touchstart', claim, { once: true })
  sendTap(target)
  expect(page.OnPress).not.toHaveBeenCalled()
  sendTap(target)
  expect(page.OnTap).toHaveBeenCalledOnce()
})

test('the innermost controller gets every touch', () => {
  const popup = createTile('popup')
  const child = new TouchController(popup)
  root.pushController(child)
  sendTap(inside('popup'))
  sendTap(inside('page'))
  sendDrag(inside('popup'), 30)
  expect(popup.OnTap).toHaveBeenCalledOnce()
  expect(page.OnPress).not.toHaveBeenCalled()
  expect(() => root.pushController(new TouchController(popup))).toThrow(
    "Can't have multiple child controllers on one Touch Controller",
  )

  child.Suspend()
  // A suspended child swallows the touch; it doesn't fall back to the root.
  sendTap(inside('popup'))
  expect(popup.OnTap).toHaveBeenCalledOnce()
  root.popController(child)
  sendTap(inside('page'))
  expect(page.OnTap).toHaveBeenCalledOnce()
  expect(() => root.popController(child)).toThrow("Tried to pop a controller that isn't our child. ")
})

test('a controller that leaves the middle of the chain leaves its child in its place', () => {
  const [outer, inner] = [new TouchController(createTile('outer')), new TouchController(createTile('inner'))]
  root.pushController(outer)
  outer.pushController(inner)
  // Popping itself goes through the parent, which takes the inner controller as its new child.
  outer.popController(outer)
  expect(root.innermost()).toBe(inner)
  inner.popController(inner)
  expect(root.innermost()).toBe(root)
})

test('a finger that was down when a controller was pushed taps nothing later', () => {
  const child = new TouchController(createTile('popup'))
  sendTouch('touchstart', inside('page'))
  root.pushController(child)
  sendTouch('touchend', inside('page'))
  sendTouch('touchstart', document.body)
  root.popController(child)
  // Had the push not ended the root's touch, this end would tap the page, as an end on another
  // element isn't measured for distance.
  sendTouch('touchend', document.body)
  expect(page.OnTap).not.toHaveBeenCalled()
})

test('a tap that fails is over all the same', () => {
  page.OnTap.mockImplementationOnce(() => {
    throw new Error('bad handler')
  })
  const event = sendTouch('touchstart', document.body)
  root.handleEvent('touchstart', event, page)
  // Called directly, because an error thrown in an event listener doesn't reach the code that
  // dispatches the event.
  expect(() => root.handleEvent('touchend', event, page)).toThrow('bad handler')
  expect(root.touchState).toBe(TouchController.NO_TOUCH)
})

test('a cancel acts on what was opened last', () => {
  const other = createTile('other')
  const closePopup = vi.fn()
  root.RegisterForCancel(page)
  root.RegisterForCancel(other, { popupCancelHandler: closePopup, popupCancelHandlerData: 'data' })
  expect([root.Cancel(), root.Cancel(), root.Cancel()]).toEqual([true, true, false])
  expect(closePopup).toHaveBeenCalledExactlyOnceWith('data')
  expect(other.OnCancel).not.toHaveBeenCalled()
  expect(page.OnCancel).toHaveBeenCalledExactlyOnceWith(null, root)

  root.RegisterForCancel(page)
  root.pushController(new TouchController(other))
  // The root's entry is not used: only the innermost stack counts, and it is empty.
  expect(root.Cancel()).toBe(false)
  // No entry belongs to this tile, so the search empties the whole stack.
  root.PopCancelStack(other)
  expect(root.cancelStack).toEqual([])
})
