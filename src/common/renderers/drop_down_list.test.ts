/*
 * Mounts a drop-down as the right one of two tiles and drives it through taps, as a user would.
 * The opening helper fills the context before the first drawing, and the tests then compare the
 * context, the line's text and the entries found in the document. An open list is not part of the
 * line, so it is looked up by the ids of its entries, and an empty result means that it is closed.
 * The later tests cover where the list stands, a choice that changes the page, and what stays open
 * when the tile goes.
 */
import { expect, test } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import { tap } from '../../../test/support/touch.ts'
import type { AppController } from '../../appController.ts'
import { CreateControl, ShowControl } from '../../core/controls.ts'
import type { DataRecord } from '../../core/data.ts'
import type { LayoutDefinition, LayoutElement } from '../../core/tilex/layout_types.ts'

/**
 * Without gutters each of the two columns is exactly half the width, which keeps the expected
 * pixel values whole.
 */
const layoutOf = (...elements: LayoutElement[]): LayoutDefinition => ({
  layout: { numColumns: 2, layoutList: [[1, 0.2]], gutterPct: 0 },
  elements,
})

const items = [
  { context: 1, text: 'Name' },
  { context: 2, text: 'Battles fought' },
  { context: 3, text: 'Class' },
]

/** The drop-down is the right one of two tiles. */
function open(data: DataRecord = {}, context: DataRecord = {}): AppController {
  // The data of a test comes last, so it can override any of the defaults, doNotAnimate included.
  const list = { label: 'Sort by', contextItem: 'sort', items, doNotAnimate: true, ...data }
  const controller = createTestApp({
    layouts: {
      app: {
        default: { ...layoutOf({ id: 'page', content: 'sorted' }), layout: { numColumns: 1, layoutList: [[1, '*']] } },
      },
      sorted: {
        default: layoutOf(
          { renderer: 'Text', data: { text: 'Friends' } },
          { renderer: 'DropDownList', touchHandler: 'DropDownList', id: 'list', data: list },
        ),
      },
      byClass: { default: layoutOf({ renderer: 'Text', data: { text: 'Classes' } }) },
    },
  })
  // This has to come before the first drawing, which writes the first item's value into the
  // context if it finds no choice there.
  Object.assign(controller.context, context)
  controller.goHome()
  return controller
}

const line = (controller: AppController) => controller.elementMap['list']!.element!
const entries = () => [...document.querySelectorAll<HTMLElement>('[id*="_dropdown_"]')]

test('a choice goes into the context and shows in the line, which keeps its places', async () => {
  // The choice is the text '2' while the item has the number 2; the loose comparison still finds
  // "Battles fought".
  const controller = open({}, { sort: '2' })
  // The left edges hold because the choice is laid out as wide as the longest text of all items,
  // not of the current one.
  const places = () => [...line(controller).children].map((part) => part.getBoundingClientRect().left)
  const before = places()
  expect(line(controller).textContent).toBe('Sort byBattles fought')
  await tap(line(controller))
  expect(entries().map(({ textContent }) => textContent)).toEqual(items.map(({ text }) => text))
  await tap(entries()[2]!)
  expect(controller.context['sort']).toBe(3)
  expect(line(controller).textContent).toBe('Sort byClass')
  expect(places()).toEqual(before)
  expect(entries()).toEqual([])
})

test('the first item is the choice until there is one; a touch beside the list leaves it', async () => {
  // Null counts as no choice, just like a missing key, so the drawing itself puts 1, the first
  // item's value, into the context.
  const controller = open({ arrowImage: 'down', enabledArrowImage: 'up' }, { sort: null })
  // Both arrows stay in the line and the box around the image is what gets hidden, hence the look
  // at the parent.
  const arrow = () =>
    [...line(controller).querySelectorAll('img')].find((img) => img.parentElement!.style.display !== 'none')
  expect(controller.context['sort']).toBe(1)
  await tap(line(controller))
  expect(arrow()?.src).toMatch(/up\.png$/)
  await tap(controller.controlMask!)
  expect(entries()).toEqual([])
  expect(arrow()?.src).toMatch(/down\.png$/)
  expect(controller.context['sort']).toBe(1)
})

test('the arrow of the open list closes it', async () => {
  const style = document.createElement('style')
  style.textContent = '.uifeedback { animation: feedback 10ms } @keyframes feedback { from { opacity: 0.5 } }'
  document.head.append(style)
  // With doNotAnimate off, feedback ends with its animation, which the style above makes short.
  const controller = open({ arrowImage: 'down', enabledArrowImage: 'up', doNotAnimate: false })
  await tap(line(controller))
  // No entry is registered for the arrow, so the list closes without a choice.
  await tap(line(controller).querySelector('img[src$="up.png"]')!.parentElement!)
  await expect.poll(entries).toEqual([])
  style.remove()
})

test.each([
  [{ listWidth: 0.8 }, 216, 144],
  [{ listWidth: 'full', listAlign: 'left' }, 0, 360],
  [{ listAlign: 'center' }, 90, 180],
])('the list with %j has its place below the line', async (data, left, width) => {
  // The tile covers 180 to 360 px. A share of 0.8 gives floor(0.8 * 180) = 144, and with the right
  // edges in line the list starts at 360 - 144 = 216. Centred, it keeps 180 and starts at (360 -
  // 180) / 2 = 90.
  const controller = open(data)
  await tap(line(controller))
  const place = entries()[0]!.parentElement!.getBoundingClientRect()
  expect([place.left, place.width]).toEqual([left, width])
  expect(place.top).toBeCloseTo(line(controller).getBoundingClientRect().bottom, 0)
})

test('a choice can show another page in place of this one', async () => {
  const controller = open({ transitionOnUpdate: true, target: 'page', payload: 'byClass' })
  const entry = controller.curNavEntry
  await tap(line(controller))
  await tap(entries()[2]!)
  expect(controller.elementMap['page']?.element?.textContent).toBe('Classes')
  // Nothing asked for a new page in the history, so the entry stays the same object and takes the
  // choice into its own context.
  expect(controller.curNavEntry).toBe(entry)
  expect(entry?.context['sort']).toBe(3)
})

test.each([true, false])(
  'a drop-down that goes leaves whatever else is open; its own list is open: %s',
  async (isOpen) => {
    const controller = open()
    if (isOpen) await tap(line(controller))
    // Opened after the list, the drawer is the current control when the tile goes. The tile may
    // close only the list in its own cache.
    const drawer = CreateControl()
    ShowControl(drawer, 0, 0)
    controller.transition('page', 'sorted')
    expect(entries()).toEqual([])
    expect(controller.currentControl).toBe(drawer)
    expect(controller.controlMask?.style.left).toBe('0px')
  },
)
