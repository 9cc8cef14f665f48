/*
 * Runs the picker together with its touch handler in a page that also has a container for it to
 * change. Taps are sent to the table cells, and the tests then look at the context, the lit icons,
 * the layout in the container and the navigation history.
 */
import { expect, test } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { AppController } from '../../appController.ts'
import type { DataRecord } from '../../core/data.ts'
import { VrkXImageResolver } from '../image_helper.ts'
import * as treadexRenderers from '../treadex_renderers.ts'

const item = { img: 'gen_timefilter_all', haslit: true }

/** A picker above the container "below", in a page of its own. */
function openPicker(listdata: DataRecord[], data: DataRecord = {}): AppController {
  const picker = {
    renderer: 'ItemPicker',
    touchHandler: 'ModuleGroupPicker',
    data: { contextItem: 'period', selectedItemId: 'all', listdata, ...data },
  }
  const controller = createTestApp({
    renderers: treadexRenderers,
    touchHandlers: treadexRenderers,
    layouts: {
      page: column(0.3, picker, { id: 'below', content: 'first' }),
      first: column(0.1, { renderer: 'Text', data: { text: 'First' } }),
      second: column(0.1, { renderer: 'Text', data: { text: 'Second' } }),
    },
  })
  controller.imageResolver = new VrkXImageResolver()
  controller.transition('outercontainer', 'page', null, true)
  return controller
}

const cells = () => [...document.querySelectorAll('td')]
/**
 * A cell's id is the item's id as a string, so item 28 is found as '28'. A lit icon is known by
 * the `_lit1` in its address.
 */
const litItems = () => cells().flatMap((cell) => (cell.querySelector('img[src*=_lit1]') ? [cell.id] : []))

// `cells` searches the whole document, so each `openPicker` has to take the place of the page
// before it.
test('two items may be twice as wide as high, more are square; the chosen one has a frame of its own', () => {
  const colors = { selectedBorderColor: '#ff0000', unselectedBorderColor: '#0000ff' }
  const sizes = [2, 3].map((count) => {
    openPicker(['all', 28, 7].slice(0, count).map((id) => ({ ...item, id }), colors))
    const { width, height } = cells()[0]!.firstElementChild!.getBoundingClientRect()
    return width / height
  })
  expect(sizes).toEqual([2, 1])
  openPicker(
    [
      { ...item, id: 'all' },
      { ...item, id: 28 },
    ],
    colors,
  )
  expect(cells().map((cell) => (cell.firstElementChild as HTMLElement).style.borderColor)).toEqual([
    'rgb(255, 0, 0)',
    'rgb(0, 0, 255)',
  ])
})

// The context has no `period` at first, so `selectedItemId` decides. After the tap the context
// holds the number 28, and a change from outside moves the light just as a tap does.
test('a choice goes into the context, which the lit item follows', () => {
  const controller = openPicker([
    { ...item, id: 'all' },
    { ...item, id: 28 },
  ])
  expect(litItems()).toEqual(['all'])
  sendTap(cells()[1]!)
  expect([controller.context['period'], litItems()]).toEqual([28, ['28']])
  controller.UpdateContext({ period: 'all' }, true)
  expect(litItems()).toEqual(['all'])
})

// The first tap on the default item still counts, because the context holds no choice yet; it
// writes `days: 0`. The second finds its id there and leaves the navigation entry as it is.
test('an item shows its layout, or builds anew what is around it, with a step back; the chosen one does nothing', () => {
  const controller = openPicker([
    { ...item, id: 'all', targetContext: { period: 'all', days: 0 }, target: 'below', targetLayout: 'first' },
    { ...item, id: 28, targetContext: { period: 28, days: 28 }, target: 'below', targetLayout: 'second' },
    { ...item, id: 7, targetContext: { period: 7, days: 7 }, refresh: true },
  ])
  const page = () => [controller.context['days'], controller.GetContainer('below')?.container?.layoutName]
  sendTap(cells()[0]!)
  const entry = controller.curNavEntry
  sendTap(cells()[0]!)
  expect([...page(), controller.curNavEntry]).toEqual([0, 'first', entry])
  sendTap(cells()[1]!)
  expect(page()).toEqual([28, 'second'])
  // Kept to show that `refresh` builds the page anew: the cell is another element afterwards, and
  // "below" is back at its first layout until the step back brings the second.
  const [first] = cells()
  sendTap(cells()[2]!)
  expect(page()).toEqual([7, 'first'])
  expect(cells()[0]).not.toBe(first)
  controller.handleBackButton()
  expect(page()).toEqual([28, 'second'])
})
