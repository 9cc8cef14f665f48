/*
 * Draws markup tiles in a real page and checks what becomes of their content: that outside markup
 * neither runs nor links away, that templates are filled and escaped, and when a template scrolls
 * its page to the end. Scripts in the samples would leave a global variable behind, which is how
 * running is noticed. The scroll tests compare positions of the scrolling element, so they need a
 * browser layout with real heights.
 */
import { afterEach, expect, test } from 'vitest'
import { pause } from '../../../test/support/pause.ts'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import type { DataRecord } from '../../core/data.ts'
import type { Tile } from '../../core/tilex/index.ts'

// A sample that did run would otherwise make the following ones fail as well.
afterEach(() => Reflect.deleteProperty(window, 'ran'))

/**
 * The context is filled after the app is created, so going home draws the tile again with the
 * values in place.
 */
function open(renderer: string, data: DataRecord, context: DataRecord = {}): Tile {
  const element = { renderer, id: 'tile', data }
  const controller = createTestApp({ layouts: { app: column(1, element) } })
  Object.assign(controller.context, context)
  controller.goHome()
  return controller.elementMap['tile']!
}

/**
 * The renderer's block is the tile's first child, and its content is what the markup became.
 */
const markupOf = (tile: Tile) => tile.element!.firstElementChild!.innerHTML

test.each([
  '<img src="x" onerror="ran = 1">',
  '<script>ran = 1</script>',
  '<a href="javascript:ran = 1">x</a>',
  '<iframe src="javascript:parent.ran = 1"></iframe>',
  '<svg onload="ran = 1"><script>ran = 1</script></svg>',
])('nothing runs in markup from outside: %s', async (html) => {
  const tile = open('Html', { html })
  // A script address in a link runs only on a click. Samples without a link skip this.
  tile.element!.querySelector('a')?.click()
  // Image errors and frames act later than the drawing, so checking at once would miss them.
  await pause(20)
  expect(window).not.toHaveProperty('ran')
})

test('nothing in markup from outside leads away from the app', () => {
  const html = '<a href="/">x</a><svg><a xlink:href="/">x</a></svg><form action="/"><input type="submit"></form>'
  // The namespace wildcard makes the selector find xlink:href as well as a plain href.
  expect(open('Html', { html }).element!.querySelectorAll('form, [*|href]')).toHaveLength(0)
})

test('markup keeps its form and the tags of the app’s own', () => {
  const html = '<helpheader>New</helpheader><ul class="list"><li style="color: red"><bold>A</bold></li></ul>'
  expect(markupOf(open('Html', { html }))).toBe(html)
  expect(markupOf(open('Html', { html: null }))).toBe('')
})

test('a template shows the tile’s data with that of the context over it, in one block', () => {
  // The context's name replaces the tile's, while the count, which the context lacks, stays 1.
  // Double braces escape the value, so its tags appear as text.
  const tile = open(
    'HtmlTemplate',
    { html: '<b>{{data.name}}</b> {{data.count}}', name: 'a', count: 1, mergeContextData: 'item' },
    { item: { name: '<i>b</i>' } },
  )
  expect(markupOf(tile)).toBe('<b>&lt;i&gt;b&lt;/i&gt;</b> 1')
  tile.data['count'] = 2
  tile.Render()
  // The text of the whole tile is compared, so a second block left by the redraw would show up
  // here.
  expect(tile.element!.textContent).toBe('<i>b</i> 2')
})

test('a template can show the end of the page that it stands in, once for each visit', () => {
  const data = { html: '<div style="height: 900px"></div>', forceVertScrollVisible: 'maincontent' }
  const controller = createTestApp({
    layouts: {
      app: column('*', { id: 'maincontent', content: 'page', allowscroll: true }),
      page: column('#', { renderer: 'Text', data: { text: 'above' } }, { renderer: 'HtmlTemplate', data }),
      form: column(0.2, { renderer: 'Text', data: { text: 'form' } }),
    },
  })
  const page = controller.elementMap['maincontent']!.element!
  // The first condition rules out a page too short to scroll, where top and end are the same.
  const scrolledToEnd = () => page.scrollTop > 0 && page.scrollTop + page.clientHeight === page.scrollHeight
  expect(scrolledToEnd()).toBe(true)
  controller.transition('maincontent', 'page', {}, true)
  expect(scrolledToEnd()).toBe(true)

  // Neither a redraw of the current layout nor a context update may move the page, whether it
  // stands at the top or a little below.
  for (const scrollTop of [0, 20]) {
    page.scrollTop = scrollTop
    controller.transition('@curr', '@curr')
    controller.UpdateContext({ choice: scrollTop }, true)
    expect(page.scrollTop).toBe(scrollTop)
  }
  // Without an entry of its own, it leads back to a page that has something new to show.
  controller.transition('maincontent', 'form')
  controller.transition('@curr', '@curr')
  expect(scrolledToEnd()).toBe(true)
})

test('a template that has something to show only when the page stands doesn’t move it', () => {
  const tall = { renderer: 'HtmlTemplate', data: { html: '<div style="height: 900px"></div>' } }
  // Without html this tile has no height at first, so its PostRender returns before scrolling.
  const late = { id: 'late', renderer: 'HtmlTemplate', data: { forceVertScrollVisible: 'maincontent' } }
  const controller = createTestApp({
    layouts: {
      app: column('*', { id: 'maincontent', content: 'page', allowscroll: true }),
      page: column('#', tall, late),
    },
  })
  const { element, container } = controller.elementMap['maincontent']!
  const tile = container!.tileList.at(-1)!
  tile.data['html'] = '<div style="height: 300px"></div>'
  controller.redrawTiles([tile])
  tile.placeAround()
  // The late 300 px add to the 900 above them, which makes 1200, while the page stays at its top.
  expect([element!.scrollTop, element!.scrollHeight]).toEqual([0, 1200])
})
