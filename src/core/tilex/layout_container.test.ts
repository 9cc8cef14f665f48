/*
 * Checks how a container turns a layout into child tiles, by what ends up in the document.
 * `textsOf` starts a test app with the given layouts, moves to the page under test and reads its
 * texts from the elements. The two plug-ins work synchronously, so the tests read the result
 * without waiting. Each call puts a new app in the shared `controller`, so a test that inspects
 * tiles has to call `textsOf` first.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import type { AppController } from '../../appController.ts'
import { AppConfig } from '../../config.ts'
import type { DataRecord } from '../data.ts'
import { DataResolver, TileRenderer } from '../elementBase.ts'
import type { LayoutElement, LayoutTable } from './layout_types.ts'
import type { Tile } from './tile.ts'

class Show_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    tile.UpdateHTML(String(tile.data['text'] ?? tile.data['name']))
  }
}

class Fill_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    // The resolver's own `data` setting goes into the tile's data, where `copyDataToContent` and
    // the choice of a layout can find it.
    Object.assign(this.tile.data, this.getDefValue('data'))
    callback()
  }
}

const show = (text?: string): LayoutElement => ({ renderer: 'Show', data: { text } })
/**
 * One size entry is enough for any number of elements, since children beyond the end of
 * `layoutList` use the last entry.
 */
const layout = (...elements: (string | LayoutElement)[]) => ({
  default: { layout: { numColumns: 1, layoutList: [[1, '#'] as const] }, elements },
})

let controller: AppController

/** The texts of the page that holds these elements. */
function textsOf(elements: (string | LayoutElement)[], layouts: LayoutTable = {}, context: DataRecord = {}) {
  // `layouts` is spread last, so a test can replace `app` and `start` as well as add its own.
  controller = createTestApp({
    layouts: { app: layout({ id: 'page', content: 'start' }), start: layout(), page: layout(...elements), ...layouts },
    elements: { template: show('template') },
    renderers: { Show_Renderer },
    resolvers: { Fill_Resolver },
  })
  controller.transition('page', 'page', context)
  return texts(controller.GetContainer('page')?.element)
}
/**
 * Descends until an element has no child elements and takes its markup. An empty container
 * therefore reads as '', just like an empty tile.
 */
const texts = (element?: HTMLElement | null): string[] =>
  [...(element?.children ?? [])].flatMap((child) =>
    child.children.length ? texts(child as HTMLElement) : child.innerHTML,
  )

afterEach(() => {
  vi.restoreAllMocks()
})

test('tiles, containers and templates stand in the order of the layout; what names nothing is left out', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue()
  const elements = [
    show('tile'),
    { content: 'inner' },
    'template',
    'missing',
    { data: {} },
    { ...show('both'), content: 'inner' },
  ]
  // `{ data: {} }` has neither renderer nor content and is dropped. With both, the renderer
  // decides: 'both' becomes a tile, and its 'inner' layout isn't built.
  expect(textsOf(elements, { inner: layout(show('inner')) })).toEqual(['tile', 'inner', 'template', 'both'])
  expect(log).toHaveBeenCalledWith('WARNING, no element found for missing')
})

test('a tile whose renderer nobody knows stays empty', () => {
  vi.spyOn(console, 'log').mockReturnValue()
  expect(textsOf([{ renderer: 'Nobody' }, show('next')])).toEqual(['', 'next'])
})

test("a developer's element is there only while the layout is debugged", () => {
  AppConfig.debugLayout = false
  // Has to be built before the flag changes, because `elementsToBuild` reads `debugLayout` at each
  // build.
  const without = textsOf([{ ...show('debug'), debug: true }, show('tile')])
  AppConfig.debugLayout = true
  expect([without, textsOf([{ ...show('debug'), debug: true }])]).toEqual([['tile'], ['debug']])
})

// A key in the tile data shuts out the context even when the map lacks it: 'three' gives 'other',
// though the context says 'one'. Null counts as no key. 'toString' guards the own-property check
// in `pick`, as every object inherits that name.
test.each<[string, LayoutElement, DataRecord, string]>([
  ['the key in the tile data', { data: { contentKey: 'two' } }, { choice: 'one' }, 'two'],
  ['the context', {}, { choice: 'one' }, 'one'],
  ['the default for a value that the map lacks', {}, { choice: 'toString' }, 'other'],
  ['the default for a key that the map lacks', { data: { contentKey: 'three' } }, { choice: 'one' }, 'other'],
  ['the context where the key is null', { data: { contentKey: null } }, { choice: 'two' }, 'two'],
])('%s chooses a layout', (_name, element, context, expected) => {
  const content = { targetLayout: { one: 'one', two: 'two' }, contextItem: 'choice', defaultLayout: 'other' }
  const layouts = { one: layout(show('one')), two: layout(show('two')), other: layout(show('other')) }
  expect(textsOf([{ content, ...element }], layouts, context)).toEqual([expected])
})

test('a container without a layout name shows the outer layout, but not within itself for ever', () => {
  // With no `choice` in the context and no default, no name is found, so `outerLayout` steps in.
  // It gives nothing once a container further up has that layout.
  const content = { targetLayout: { one: 'one' }, contextItem: 'choice' }
  textsOf([], { app: layout({ id: 'page', content: 'start' }, show('outer')), start: layout({ content }) })
  expect(texts(document.getElementById('outercontainer'))).toEqual(['', 'outer', 'outer'])
})

test('a list gives each item a container of its own, whose tiles get the item', () => {
  const members = [{ name: 'Ann' }, { name: 'Bob' }, { name: 'Cid' }]
  const list = (dataPropertyName: string) => ({
    outer: layout({ content: { list: true, listData: 'members', dataPropertyName, targetLayout: 'item' } }),
    item: layout({ renderer: 'Show' }),
  })
  const outer = {
    content: { targetLayout: 'outer', copyDataToContent: { 'answer.members': 'members' } },
    dataResolver: { resolver: 'Fill', data: { answer: { members } } },
  }
  expect(textsOf([outer], list(''))).toEqual(['Ann', 'Bob', 'Cid'])
  expect(textsOf([outer], list('text'))).toEqual(['[object Object]', '[object Object]', '[object Object]'])
  // Without settings there are no members to pass down, so no item container is made. The single
  // '' is the outer container itself.
  expect(textsOf([{ ...outer, dataResolver: 'Fill' }], list(''))).toEqual([''])
})

test('of two containers with one id the second stays blank, and the first keeps its name', () => {
  vi.spyOn(console, 'log').mockReturnValue()
  const twice = { id: 'twice', content: 'inner' }
  expect(textsOf([twice, show('between'), twice, twice], { inner: layout(show('inner')) })).toEqual([
    'inner',
    'between',
    '',
    '',
  ])
  const page = controller.GetContainer('page')
  // Index 0 is the first 'twice' and 1 is 'between'. `AddTile` puts a numbered blank in place of
  // each later duplicate, so the tiles behind keep their grid places.
  expect(page?.container?.tileList.map(({ elementId }) => elementId).slice(2)).toEqual(['err_1', 'err_2'])
  expect(controller.GetContainer('twice')).toBe(page?.container?.tileList[0])
})

test('a tile that listens to a container is resolved and drawn again when a layout comes, until it is gone', () => {
  textsOf([show('listener')], { next: layout(show('next')), other: layout({ id: 'other', content: 'next' }) })
  const page = controller.GetContainer('page') as Tile
  const root = controller.app?.container
  const listener = page.container?.tileList[0] as Tile
  const changed = vi.spyOn(listener, 'OnContainerChange')
  root?.AddReresolveListener(listener)
  // Adding the same tile again changes nothing, hence the single call below.
  root?.AddReresolveListener(listener)
  root?.SignalReresolveListeners()
  expect(changed).toHaveBeenCalledExactlyOnceWith(root)
  // The new layout replaces the page's tiles and destroys the listener, which the next signal then
  // drops from the list.
  controller.transition('page', 'next')
  root?.SignalReresolveListeners()
  expect(changed).toHaveBeenCalledOnce()
})
