/*
 * Drives accordions in a test app with taps and checks what then stands on the page. `open` puts
 * the given elements into a page inside a frame, with a foot tile below the page, so that changes
 * of height can be followed beyond it. Box tiles write their names in bold, which `shown` collects
 * in document order, and `topOf` tells where a tile begins. A box is 40 px high, so expected
 * positions are multiples of 40.
 */
import { expect, test, vi } from 'vitest'
import { component, definitionOf } from '../../../test/support/composite.ts'
import { createTestApp } from '../../../test/support/testApp.ts'
import { tap } from '../../../test/support/touch.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { AppController } from '../../appController.ts'
import { AppConfig } from '../../config.ts'
import type { DataRecord } from '../../core/data.ts'
import { TileRenderer, TouchHandler } from '../../core/elementBase.ts'
import { onEvent } from '../../core/groups.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { LayoutDefinition, LayoutElement } from '../../core/tilex/layout_types.ts'
import type { Composite } from '../composite/composite.ts'
import { definitions } from '../composite/library.ts'
import type { CheckboxComponent } from '../infographic_components/checkbox.ts'

/**
 * Records the name of each box drawn. It is shared by the tests and not reset between them, so a
 * test that looks at the draws clears it first.
 */
const RenderHTML = vi.fn()

/** Shows the picture of its component, in a box of 40 px. */
class Box_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    RenderHTML(tile.data['name'])
    const { arrow } = (tile.data['components'] ?? {}) as Record<string, DataRecord | undefined>
    // The arrow's image is appended to the name, so a closed header called `first` reads
    // "firstright" and an open one "firstdown". One text thus shows both which tile is there and
    // its state.
    const text = `${tile.data['name']}${arrow?.['image'] ?? ''}`
    // The nested paragraph and bold text give the tests inner targets to touch. Without a margin
    // the paragraph cannot push the box out of place.
    tile.UpdateHTML(`<div style="height: 40px"><p style="margin: 0"><b>${text}</b></p></div>`)
  }
}

/** Puts a mark beside its tile's name, once and for all, as handlers do that give a button its channel. */
class Mark_TouchHandler extends TouchHandler {
  private isDone = false

  override initializeTile(tile: Tile): void {
    // The mark is written at the first initialization of this handler only. If a later draw lost
    // the value, nothing would write it again and the test would see the mark vanish.
    if (!this.isDone && tile.data['marked']) this.setDataValue('components.arrow.image', '!')
    this.isDone = true
  }
}

const arrow = { toggleImage: { open: 'down', close: 'right' } }

/**
 * The header has no name of its own and shows the accordion's, while the body is called "in" and
 * that name. `data` is spread last, so a test can replace the header or body as a whole.
 */
const accordion = (name: string, data: DataRecord = {}): LayoutElement => ({
  renderer: 'Accordion',
  touchHandler: 'Accordion',
  id: name,
  data: {
    name,
    headerElement: { renderer: 'Box', toggleComponent: 'arrow', data: { components: { arrow } } },
    bodyElement: { renderer: 'Box', data: { name: `in ${name}` } },
    ...data,
  },
})

const box = (name: string): LayoutElement => ({ renderer: 'Box', id: name, data: { name } })

const layoutOf = (...elements: LayoutElement[]): LayoutDefinition => ({
  layout: { numColumns: 1, layoutList: [[1, '#']], noBottomMargin: true },
  elements,
})

/**
 * With a single element the page gets `storeExpandedState`; with several it does without. The
 * layouts `other` and `inner` are there for tests that change the page or nest a container.
 */
function open(...elements: LayoutElement[]): AppController {
  const page: LayoutElement = { id: 'page', content: 'accordions', data: { storeExpandedState: true } }
  return createTestApp({
    layouts: {
      app: { default: layoutOf({ id: 'frame', content: 'frame' }, box('foot')) },
      frame: { default: layoutOf(elements.length === 1 ? page : { id: 'page', content: 'accordions' }) },
      accordions: { default: layoutOf(...elements) },
      other: { default: layoutOf(box('other')) },
      inner: { default: layoutOf(accordion('inner', { accordionGroup: 'g' })) },
    },
    renderers: { Box_Renderer },
    touchHandlers: { Mark_TouchHandler },
  })
}

const elementOf = (controller: AppController, id: string) => controller.elementMap[id]!.element!
const shown = () => [...document.querySelectorAll('#outercontainer b')].map(({ textContent }) => textContent)
const topOf = (controller: AppController, id: string) => elementOf(controller, id).getBoundingClientRect().top
/**
 * An accordion's element has the header as its first child. While it is open, the tests take its
 * last child as the body.
 */
const header = (controller: AppController, name: string) => elementOf(controller, name).firstElementChild!

test('a tap opens and closes the body, turns the arrow and moves what stands below, also outside the page', async () => {
  const controller = open(accordion('first'), box('second'))
  const resize = vi.fn()
  const listener = onEvent('global', 'resize', resize)
  expect(shown()).toEqual(['firstright', 'second', 'foot'])
  await tap(header(controller, 'first'))
  expect(shown()).toEqual(['firstdown', 'in first', 'second', 'foot'])
  // Header and body take 40 px each, so the second tile begins at 80 and the foot, outside the
  // page, at 120.
  expect(['second', 'foot'].map((id) => topOf(controller, id))).toEqual([80, 120])
  await tap(header(controller, 'first'))
  listener.off()
  expect(shown()).toEqual(['firstright', 'second', 'foot'])
  expect(['second', 'foot'].map((id) => topOf(controller, id))).toEqual([40, 80])
  // Each tap sends one global resize event, which tells whether the page grows or shrinks.
  expect(resize.mock.calls.map(([{ growing }]) => growing)).toEqual([true, false])
})

test('in a group one accordion is open; its events tell when it opens and closes', async () => {
  const events = { emit: { open: [{ group: 'test', eventName: 'opened' }] } }
  const controller = open(
    accordion('first', { accordionGroup: 'g', expanded: true }),
    accordion('second', { accordionGroup: 'g', events }),
  )
  const opened = vi.fn()
  const listener = onEvent('test', 'opened', opened)
  // The three taps open, close and open the second accordion, hence two `opened` events. The first
  // one closes at the first tap and does not come back when the second closes.
  await tap(header(controller, 'second'))
  await tap(header(controller, 'second'))
  await tap(header(controller, 'second'))
  listener.off()
  expect(shown()).toEqual(['firstright', 'seconddown', 'in second', 'foot'])
  expect(opened).toHaveBeenCalledTimes(2)
})

test('a group reaches over several containers', async () => {
  // The accordion in the nested layout `inner` belongs to the same group `g` as the one beside its
  // container.
  const controller = open(
    accordion('first', { accordionGroup: 'g', expanded: true }),
    { content: 'inner' },
    box('last'),
  )
  await tap(header(controller, 'inner'))
  expect(shown()).toEqual(['firstright', 'innerdown', 'in inner', 'last', 'foot'])
  // The first header keeps 40 px after its body has closed. The inner accordion then reaches from
  // 40 to 120, where the last box follows.
  expect(['inner', 'last'].map((id) => topOf(controller, id))).toEqual([40, 120])
})

test('the container around an accordion can keep its state over visits', async () => {
  const controller = open(accordion('first', { expanded: true }))
  await tap(header(controller, 'first'))
  expect(shown()).toEqual(['firstright', 'foot'])
  // Leaving the page and coming back builds it from a layout that still says `expanded: true`.
  // That it shows closed proves that the stored state wins over the data.
  controller.transition('page', 'other', {}, true)
  controller.transition('page', 'accordions', {}, true)
  expect(shown()).toEqual(['firstright', 'foot'])
  await tap(header(controller, 'first'))
  expect(shown()).toEqual(['firstdown', 'in first', 'foot'])
})

test('an accordion can leave the tiles below it undrawn, and keep open when its body is touched', async () => {
  const controller = open(
    accordion('first', { disableParentContainerRerender: true, disableBodyTouch: true }),
    box('second'),
  )
  // Forgets the draws made while opening the page, so that the next check sees those of the tap
  // alone.
  RenderHTML.mockClear()
  await tap(header(controller, 'first'))
  expect(RenderHTML).not.toHaveBeenCalledWith('second')
  // The tile below was not drawn again but has still moved down by the height of the body.
  expect(topOf(controller, 'second')).toBe(80)
  const body = elementOf(controller, 'first').lastElementChild!
  // Touches on the paragraph and the bold text leave the accordion open. One on the box's outer
  // `div` closes it, which brings the next tile back to 40.
  for (const part of ['p', 'b']) {
    await tap(body.querySelector(part)!)
    expect(topOf(controller, 'second')).toBe(80)
  }
  await tap(body.querySelector('div')!)
  expect(topOf(controller, 'second')).toBe(40)
})

test.each([
  ['a list', { collapseNonSelected: true, rerenderOnUpdate: true }, {}],
  ['a group', {}, { accordionGroup: 'g' }],
])('of %s only the items are drawn that a tap opens or closes', async (_, listData, listDataTemplate) => {
  // The same nameless part serves as header and body, so both show the item's name and an open
  // item appears twice.
  const part = { renderer: 'Box' }
  const data = {
    listItemRenderer: 'Accordion',
    listItemTouchHandler: 'Accordion',
    listdata: ['a', 'b', 'c'].map((name) => ({ name })),
    listDataTemplate: { headerElement: part, bodyElement: part, ...listDataTemplate },
    ...listData,
  }
  const controller = open({ renderer: 'TileList', id: 'list', data })
  const tapItem = (index: number) => tap(elementOf(controller, 'list').children[index]!)
  await tapItem(0)
  RenderHTML.mockClear()
  await tapItem(2)
  expect(shown()).toEqual(['a', 'b', 'c', 'c', 'foot'])
  // Item `c` opens and draws its header and body, then `a` closes and draws its header. `b`
  // changes nothing and is not drawn.
  expect(RenderHTML.mock.calls.flat()).toEqual(['c', 'c', 'a'])
  // Three headers and one body make 4 * 40 = 160.
  expect(topOf(controller, 'foot')).toBe(160)
})

test('a disabled accordion stays closed and looks so', async () => {
  const controller = open(accordion('first', { disabled: true, enabledClass: 'on', disabledClass: 'off' }))
  await tap(header(controller, 'first'))
  expect(shown()).toEqual(['firstright', 'foot'])
  expect([...elementOf(controller, 'first').classList]).toEqual(expect.arrayContaining(['off']))
})

test('a button in the body leads to its page', async () => {
  const style = document.createElement('style')
  // The touch feedback gets a short animation here, and the check at the end waits, since the page
  // need not change at once.
  style.textContent = '.uifeedback { animation: dip 0.05s } @keyframes dip { from { opacity: 0.5 } }'
  const data = { name: 'in first', target: 'page', targetLayout: 'other' }
  const controller = open(accordion('first', { bodyElement: { renderer: 'Box', touchHandler: 'Button', data } }))
  document.body.append(style)
  await tap(header(controller, 'first'))
  await tap(elementOf(controller, 'first').lastElementChild!)
  // The button replaces the content of `page`, the accordion included; the foot stands outside it
  // and stays.
  await vi.waitFor(() => expect(shown()).toEqual(['other', 'foot']))
})

test('a padded body stays within its accordion', () => {
  const bodyElement = { renderer: 'Text', padding: '8', data: { text: 'body' } }
  const controller = open(accordion('first', { bodyElement, expanded: true }))
  const body = elementOf(controller, 'first').lastElementChild!
  expect(getComputedStyle(body).padding).toBe('8px')
  // The padding has to come out of the body's width: added to it, it would push the right edge
  // beyond 360.
  expect(body.getBoundingClientRect().right).toBe(360)
})

test('labels keep their language when an accordion is drawn again', async () => {
  AppConfig['defaultEnglishLocalizationStrings'] = true
  const headerElement = { renderer: 'Text', data: { text: '::sort_by' } }
  const controller = open(accordion('first', { headerElement }))
  await tap(header(controller, 'first'))
  // The flag sits in the shared configuration. It is removed before the check, as a failing check
  // would otherwise leave it set for the tests after this one.
  delete AppConfig['defaultEnglishLocalizationStrings']
  expect(header(controller, 'first').textContent).toBe('sort by')
})

test('a list in the body follows the data of its accordion', () => {
  const bodyElement = { renderer: 'MultiColumnTileList', data: { listItemRenderer: 'Box', listAspectRatio: 4 } }
  // The list data belongs to the accordion, not to the body element, so the list has to take it
  // from there at each draw.
  const controller = open(accordion('first', { bodyElement, expanded: true, listdata: [{ name: 'a' }] }))
  expect(shown()).toEqual(['firstdown', 'a', 'foot'])
  controller.elementMap['first']!.data['listdata'] = [{ name: 'b' }, { name: 'c' }]
  controller.DoReRender()
  expect(shown()).toEqual(['firstdown', 'b', 'c', 'foot'])
})

test.each([
  ['values of its own', { components: { arrow: { side: 'left' } } }],
  ['none', undefined],
])('what a touch handler writes into a part with %s stays, and stays there', async (_, data) => {
  // One part object is used for the header and body of both items. A mark written into it
  // directly, and not into a tile's own data, would also show up in `b`.
  const part = { renderer: 'Box', touchHandler: 'Mark', data }
  const listDataTemplate = { headerElement: part, bodyElement: part }
  const listdata = [
    { name: 'a', marked: true },
    { name: 'b', components: { arrow: { image: '?' } } },
  ]
  const controller = open({
    renderer: 'TileList',
    id: 'list',
    data: { listItemRenderer: 'Accordion', listItemTouchHandler: 'Accordion', listdata, listDataTemplate },
  })
  expect(shown()).toEqual(['a!', 'b?', 'foot'])
  await tap(elementOf(controller, 'list').querySelector('b')!)
  // The body of `a` gets the mark too when it is first drawn, and `b` keeps the image from its own
  // data.
  expect(shown()).toEqual(['a!', 'a!', 'b?', 'foot'])
  const [, second] = controller.elementMap['list']!.container!.tileList
  // The item's data changes after its header has been drawn. The header must show the new image,
  // so it may not hold on to values copied at the first draw.
  Object.assign(second!.data['components'] as DataRecord, { arrow: { image: '+' } })
  controller.DoReRender()
  expect(shown()).toEqual(['a!', 'a!', 'b+', 'foot'])
})

test('a ticked row stays ticked when another one opens, and when its list is built anew', async () => {
  // The definition goes into the library's shared map, where the renderer finds it by the id
  // `row`.
  definitions.set('row', definitionOf([component('CheckboxComponent', { id: 'tick', width: 0.2 })], { cols: 4 }))
  const headerElement = { renderer: 'SimpleComposite', data: { compositeId: 'row', selected: false } }
  const data = {
    listItemRenderer: 'Accordion',
    listItemTouchHandler: 'Accordion',
    rerenderOnUpdate: true,
    listdata: [{}, {}],
    listDataTemplate: { headerElement },
  }
  const controller = open({ renderer: 'TileList', id: 'list', data })
  const rows = () => controller.elementMap['list']!.container!.tileList
  // Goes from the first row to its header tile and on to that tile's renderer, whose composite is
  // read by name past the type checker. It starts from the current rows each time, because
  // rebuilding the list replaces them.
  const composite = (): Composite => Reflect.get(rows()[0]!.container!.tileList[0]!.renderer!, 'composite')
  const isTicked = () => (composite().getComponent('tick') as CheckboxComponent).selected
  sendTap(composite().container!, { x: 20, y: 20 })
  const [ticked, second] = rows()
  expect(isTicked()).toBe(true)
  await tap(second!.element!)
  expect(isTicked()).toBe(true)
  controller.DoReRender()
  // Makes sure that the list really has new tiles; with the old ones still there, the last check
  // would prove nothing.
  expect(rows()[0]).not.toBe(ticked)
  expect(isTicked()).toBe(true)
})
