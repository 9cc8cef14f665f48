/*
 * Feeds templates to HtmlTemplateApplier and compares the markup that comes back. A plain object
 * stands in for the tile and another for the app's controller, holding just what the tags under
 * test read. The tests cover value lookup and number format, lists, embedded templates, escaping,
 * touch registration and the handling of misplaced braces. The recorded touches and the id counter
 * live for the whole file and are not reset between tests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { app } from '../../core/app.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { HtmlTemplateApplier } from './html_template.ts'

/**
 * Kept so that the real controller can be put back after each test.
 */
const { controller } = app
beforeEach(() => {
  // The clan tag holds characters that need escaping, and the phone is a text that would turn into
  // 7 if it were formatted as a number.
  app.controller = { locale: 'en-US', language: 'en', context: { clan: { tag: '<A&B>' } }, phone: '007' } as never
})
afterEach(() => {
  app.controller = controller
  vi.restoreAllMocks()
})

const touches = new Map<string, unknown>()
/**
 * Only one test uses touch tags, so its ids start at 0; another such test before it would shift
 * them.
 */
let nextId = 0
const tile = {
  width: 320,
  data: { fontEm: 1.5 },
  GenerateUniqueChildId: () => `tile_1_${nextId++}`,
  RegisterTouchElementDataById: (id: string, data: unknown) => touches.set(id, data),
} as unknown as Tile

const apply = (html: string, data: unknown = {}) => new HtmlTemplateApplier().ApplyTemplateToHTML(html, data, tile)

test.each([
  ['a {{data.name}} b', 'a Tiger b'],
  ['{{data.stats.wins}}%', '1,234.5%'],
  ['{{data.id}} {{data.[string].id}}', '7 007'],
  ['{{data.names.1}}', 'Maus'],
  ['<i>{{data.none}}{{data.none.deeper}}{{data.name.deeper}}{{data.nothing}}{{data.off}}{{data.empty}}</i>', '<i></i>'],
  ['{{data.zero}} {{data.on}}', '0 true'],
  ['{{context.clan.tag}}', '&lt;A&amp;B&gt;'],
  ['{{controller.[string].phone}} {{tile.width}}', '007 320'],
  ['{{fontEm}} {{bodyFontEm}} {{headerFontEm}}', '1.5 1.5 1.5'],
  ['{{list.names}}[{{data.@data}}]{{/list}}', '[Tiger][Maus]'],
  ['{{list.tanks}}{{data.name}}{{data.tier}};{{/list}}!', 'T-549;IS7;!'],
  ['x{{list.missing}}{{data.name}}{{/list}}y', 'xy'],
  ['{{embed.data.template}}', '<b>Tiger</b>'],
  ['{{data.entitlementsHtml}}', '<ul></ul>'],
  ['<a href="x">1</a><a href="y">2</a>', '<span href="x">1</span><span href="y">2</span>'],
  ['{{data.name}}}}', 'Tiger}}'],
  ['{{data.name', 'Tiger'],
  ['a{{list.names}}{{data.@data}}', 'a'],
])('%s', (html, markup) => {
  const data = {
    name: 'Tiger',
    id: '007',
    names: ['Tiger', 'Maus'],
    stats: { wins: 1234.5 },
    nothing: null,
    off: false,
    on: true,
    zero: 0,
    empty: '',
    tanks: { b: { name: 'IS', tier: 7 }, 1: { name: 'T-54', tier: 9 } },
    template: '<b>{{data.name}}</b>',
    entitlementsHtml: '<ul></ul>',
  }
  expect(apply(html, data)).toBe(markup)
})

test('what another player calls himself stays text, in an attribute too', () => {
  const name = `"><img src=x onerror=alert(1)>'&`
  const page = document.createElement('div')
  page.innerHTML = apply('<b title="{{data.name}}">{{data.name}}</b>', { name })
  // A second child would mean that the name had broken out of the attribute or the text and become
  // an element.
  expect(page.children).toHaveLength(1)
  expect(page.firstElementChild?.textContent).toBe(name)
  expect(page.firstElementChild?.getAttribute('title')).toBe(name)
})

test('each touch tag registers its own data', () => {
  const html = apply('{{list.items}}<div {{touch.data.@data}}></div>{{/list}}<p {{touch.action.name}}></p>', {
    items: [{ a: 1 }, { a: 2 }],
    name: 'buy',
  })
  expect(html).toBe('<div id=tile_1_0></div><div id=tile_1_1></div><p id=tile_1_2></p>')
  expect([...touches.values()]).toEqual([{ data: { a: 1 } }, { data: { a: 2 } }, { action: 'buy' }])
})

test('a piece out of place empties its level and is reported; an unknown tag only inserts nothing', () => {
  // Silences the console and records the messages for the checks below.
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  expect(apply('a}}{{data.x}}')).toBe('')
  expect(log.mock.calls).toEqual([
    ['ERROR:  HtmlTemplate renderer expected open tag, found }}'],
    ['HtmlIn = a}}{{data.x}}'],
  ])
  // The tag is still open when the next one begins, so the level is dropped as a whole, including
  // what was already filled.
  expect(apply('{{data.x{{data.y}}')).toBe('')
  expect(log).toHaveBeenCalledWith('ERROR:  HtmlTemplate renderer expected close tag, found {{')
  // An embedded template fails alone.
  expect(apply('a{{embed.data.bad}}b', { bad: 'x}}' })).toBe('ab')
  expect(apply('a{{ data.x}}b', { x: 1 })).toBe('ab')
  // The space in the message comes from the tag itself, whose first word is ' data' and so matches
  // no known kind.
  expect(log).toHaveBeenLastCalledWith('unknown tag data.x')
})
