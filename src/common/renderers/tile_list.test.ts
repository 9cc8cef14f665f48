/*
 * Each test builds an app around one list, changes its data or context, and checks the item tiles
 * or the measured page. Data is changed in the list tile's own data object, so nothing shows until
 * the controller draws again. Items are found through the controller's element map, which also
 * tells when the list has left the page. Four tests measure real boxes or heights and therefore
 * need a browser layout with an app 360 px wide.
 */
import { expect, test } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { tap } from '../../../test/support/touch.ts'
import type { AppController } from '../../appController.ts'
import type { DataRecord } from '../../core/data.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { LayoutElement } from '../../core/tilex/layout_types.ts'

/** A page with one list. */
function open(renderer: string, data: DataRecord, settings: Partial<LayoutElement> = {}): AppController {
  // The detail layout is not part of the first page; it is there for tests that leave the list.
  // The settings are spread last, so they can add a data resolver or replace what stands before
  // them.
  return createTestApp({
    layouts: {
      app: column('#', { id: 'page', content: 'lists' }),
      lists: column('#', { renderer, id: 'list', data, ...settings }),
      detail: column('#', { renderer: 'Text', data: { text: 'Detail' } }),
    },
  })
}

/**
 * Looked up anew at each call, because drawing again or leaving can replace the tiles. A list that
 * is not on the page gives an empty array rather than an error.
 */
const itemsOf = (controller: AppController): Tile[] => controller.elementMap['list']?.container?.tileList ?? []
const textsOf = (controller: AppController) => itemsOf(controller).map(({ element }) => element?.textContent)

/**
 * Kept in a constant of its own, so that a test can ask for equal content and for the same object
 * separately.
 */
const shared = { color: 'red' }
const listDataTemplate = { shared, text: 'both', components: { name: { image: 'template', text: 'template' } } }
/**
 * The first item has values that collide with the template at both levels; the second has none and
 * has to get them all.
 */
const listdata = [{ components: { name: { image: 'item' } }, text: 'own' }, { id: 2 }]

test.each([
  ['TileList', true],
  ['MultiColumnTileList', false],
])('the items of a %s take over its template', (renderer, isSameObject) => {
  const controller = open(renderer, { listItemRenderer: 'Text', listAspectRatio: 6, listdata, listDataTemplate })
  const [first, second] = itemsOf(controller).map(({ data }) => data)
  // At the top level the template wins: "both" replaces "own". Within the components the item
  // wins: it keeps its image and gets only the text that it lacks.
  expect(first).toMatchObject({ text: 'both', components: { name: { image: 'item', text: 'template' } } })
  expect(second).toMatchObject({ id: 2, components: listDataTemplate.components })
  expect(first?.['shared']).toEqual(shared)
  // In a TileList the items hold the very same nested object, so a change made through one shows
  // in the others. In a grid each item has its own.
  expect(first?.['shared'] === second?.['shared']).toBe(isSameObject)
})

test.each(['TileList', 'MultiColumnTileList'])('a %s says once that it has no items, until it has', (renderer) => {
  const controller = open(renderer, { listItemRenderer: 'Text', listAspectRatio: 6, noDataText: 'Nothing' })
  const { data, element } = controller.elementMap['list']!
  // Drawing a second time must not add a second message: the text would then be "NothingNothing".
  // The list empties its element first when it has such a text.
  controller.DoReRender()
  expect(element?.textContent).toBe('Nothing')
  data['listdata'] = [{ text: 'a' }]
  controller.DoReRender()
  expect(element?.textContent).toBe('a')
})

test('framed and padded items fill the list, with gaps between them', () => {
  const items = ['a', 'b', 'c'].map((text) => ({ text }))
  const frame = { listItemBorderSize: 2, listItemPadding: 10, listItemGutter: 4 }
  // Each item gets 360 - 2 * (2 + 10) = 336 px for its content; padding and border bring it back
  // to 360.
  const elements = itemsOf(open('TileList', { listItemRenderer: 'Text', ...frame, listdata: items })).map(
    ({ element }) => element!,
  )
  // A border without a style has no width, and the boxes would come out 4 px too narrow.
  for (const { style } of elements) style.borderStyle = 'solid'
  const boxes = elements.map((element) => element.getBoundingClientRect())
  expect(boxes.map(({ width }) => width)).toEqual([360, 360, 360])
  // After the slice, the index points to the item before the one at hand, so each gap is measured
  // from the bottom of its upper neighbour.
  expect(boxes.slice(1).map(({ top }, index) => top - boxes[index]!.bottom)).toEqual([4, 4])
})

test.each([
  [true, ['a', 'b']],
  [false, ['a']],
])('new items show after an update when the list is to be rebuilt: %s', (rerenderOnUpdate, expected) => {
  const controller = open('TileList', { listItemRenderer: 'Text', listdata: [{ text: 'a' }], rerenderOnUpdate })
  const { data } = controller.elementMap['list']!
  data['listdata'] = [...(data['listdata'] as DataRecord[]), { text: 'b' }]
  controller.DoReRender()
  // Without the rebuild, the existing tiles are only drawn again where they are, and the added "b"
  // gets no tile.
  expect(textsOf(controller)).toEqual(expected)
})

test('a list opens the item again that was open when the user left', async () => {
  const group = {
    headerElement: { renderer: 'Text' },
    bodyElement: { renderer: 'Text', data: { text: 'body' } },
  }
  // The resolver's value "Class" is the key under which the contexts hold the items' renderer and
  // touch handler. Without a matching entry the list would draw no items.
  const controller = open(
    'ContextualTileList',
    {
      contextItemRef: 'sortTanksBy',
      contexts: { Class: { listItemRenderer: 'Accordion', listItemTouchHandler: 'Accordion' } },
      allTypes: [{ text: 'light' }, { text: 'medium' }, { text: 'heavy' }],
      listDataTemplate: group,
      collapseNonSelected: true,
    },
    {
      dataResolver: {
        pipeline: [
          { resolver: 'ContextInitializer', contextItem: 'sortTanksBy', value: 'Class' },
          'ContextualTileList',
        ],
      },
    },
  )
  expect(textsOf(controller)).toEqual(['light', 'medium', 'heavy'])
  await tap(itemsOf(controller)[0]!.element!)
  await tap(itemsOf(controller)[1]!.element!)
  // An open item's text is its header and body run together. Opening the second item has closed
  // the first, since at most one may be open.
  expect(textsOf(controller)).toEqual(['light', 'mediumbody', 'heavy'])
  controller.transition('page', 'detail', {}, true)
  expect(itemsOf(controller)).toEqual([])
  controller.handleBackButton()
  // The tiles are new by now. The open item is known from its index, here 1, which was put into
  // the navigation context when it opened.
  expect(textsOf(controller)).toEqual(['light', 'mediumbody', 'heavy'])
})

test('a short list in a tab lets the tab reach down to the end of the page, and no further; the next tab is free', () => {
  const list = {
    renderer: 'ContextualTileList',
    id: 'list',
    data: { contextItem: 'Class', contexts: { Class: { listItemRenderer: 'Text' } }, listdata: [{ text: 'light' }] },
  }
  const controller = createTestApp({
    layouts: {
      app: column(1, { id: 'page', content: 'record', allowscroll: true }),
      record: column('#', { renderer: 'Text', data: { text: 'Record' } }, { id: 'tab', content: 'vehicles' }),
      vehicles: column('#', { renderer: 'Text', data: { text: 'Sort by' } }, list),
      detail: column('#', { renderer: 'Text', data: { text: 'Detail' } }),
    },
  })
  const { page, tab, list: tile } = controller.elementMap
  // One line of text is the unit for all heights below, as the other texts are as high as an item.
  const textHeight = itemsOf(controller)[0]!.GetElementHeight()
  // The tab gets the page's height less what the page's children use, plus its own present height.
  // Its own height cancels out, and only the line "Record" above it is taken off.
  expect([tab!.height, tile!.height]).toEqual([page!.height! - textHeight, textHeight])
  expect([tab!.GetElementHeight(), page!.container!.scrollYMax]).toEqual([tab!.height, 0])

  ;(tile!.data['listdata'] as DataRecord[]).push({ text: 'heavy' })
  // The list drops its old height before it draws and measures itself afterwards; otherwise it
  // would stay one line high.
  controller.DoReRender()
  expect([tile!.height, tile!.GetElementHeight()]).toEqual([2 * textHeight, 2 * textHeight])
  controller.transition('tab', 'detail', {})
  // Leaving destroys the list, which takes back the height it gave the tab. The next content then
  // decides: one line.
  expect([tab!.height, tab!.GetElementHeight()]).toEqual([null, textHeight])
})

test('a grid keeps its items within the width, in rows', () => {
  const items = Array.from({ length: 5 }, (_, id) => ({ id, text: String(id) }))
  const frame = { listItemGutter: 4, listItemBorderSize: 1, listItemStyleClass: 'border', listAspectRatio: 1.7 }
  const controller = open('MultiColumnTileList', { ...frame, numColumns: 3, listItemRenderer: 'Text', listdata: items })
  const boxes = itemsOf(controller).map(({ element }) => element!.getBoundingClientRect())
  // Five items in three columns make a row of three and a row of two, hence two different top
  // edges.
  expect(new Set(boxes.map(({ top }) => top)).size).toBe(2)
  expect(boxes[2]!.right).toBeLessThanOrEqual(360 - 4)
  expect(boxes[3]!.left).toBe(boxes[0]!.left)
  controller.DoReRender()
  // Drawing again has to replace the table, not put another below it.
  expect(document.querySelectorAll('table')).toHaveLength(1)
})

test.each([
  [{}, [], 'Nobody'],
  [{ search: '' }, [], 'Type a name'],
  [{ search: 'x' }, [], 'Nobody'],
  [{ search: 'x' }, null, 'Type a name'],
])('an empty grid says why, with the context %j and the list %j', (context, listdata, expected) => {
  // The search settings are given only with a search in the context, so the first case is a grid
  // that knows of no search at all.
  const search = 'search' in context ? { searchContext: 'search', noSearchTermText: 'Type a name' } : {}
  const controller = open('MultiColumnTileList', { noDataText: 'Nobody', ...search, listdata })
  controller.UpdateContext(context, true)
  // An empty array after a search for "x" means that nobody was found. A list that is null, or an
  // empty term, still asks for a name.
  expect(controller.elementMap['list']?.element?.textContent).toBe(expected)
})
