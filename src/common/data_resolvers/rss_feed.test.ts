/*
 * Runs the feed resolver against the services of the test network and has a list draw what it
 * finds. A test may first send a command that sets the number of articles or a fault. Then `show`
 * opens a page with the list and waits for its transition to end, and the test compares the
 * entries, the text drawn, the requests or the log. Log, texts and configuration are replaced
 * before each test and put back after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Command } from '../../../services/control.ts'
import { restoreConfig } from '../../../test/support/config.ts'
import { connectServices } from '../../../test/support/services.ts'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { AppConfig } from '../../config.ts'
import type { DataRecord } from '../../core/data.ts'
import { locstrings } from '../../core/locstr.ts'

let network: ReturnType<typeof connectServices>
let log: string[]

beforeEach(() => {
  log = []
  vi.spyOn(console, 'log').mockImplementation((line) => log.push(String(line)))
  network = connectServices()
  const key = '::text_there_was_an_error_accessing_the_quelmar_servers_try_again_in_a_few_minutes'
  // `Try again` can appear on the page only if the resolver has set `errorText` and its key has
  // been translated.
  locstrings.locstr = { en: { [key]: 'Try again' } }
  const realm = { rssBaseUrl: '/services/eu/portal/', rssSupportedLanguages: { de: 'de', default: 'pl' } }
  Object.assign(AppConfig, {
    useRemoteLogging: false,
    rssBaseUrl: '/services/portal/',
    defaultRssVideoFeed: '/media/rss/videoguides/',
    videoPlayerUrl: 'player/',
    realmOverride: 'eu',
    defaultProviderId: 'own',
    providerDetails: { own: { realms: { eu: realm } } },
  })
})

afterEach(() => {
  delete locstrings.locstr
  vi.restoreAllMocks()
  restoreConfig()
})

/** Shows a feed as a list of texts and gives what the list was made of. */
async function show(settings: DataRecord, language = 'en') {
  const list = {
    renderer: 'MultiColumnTileList',
    id: 'list',
    dataResolver: { resolver: 'RSSFeed', saveToRef: 'listdata', mapping: { text: 'title' }, ...settings },
    data: { numColumns: 1, listAspectRatio: 9, listItemRenderer: 'Text', noDataText: 'No news' },
  }
  const controller = createTestApp({
    layouts: {
      app: column('*', { id: 'page', content: 'blank' }),
      blank: column('*', { renderer: 'Text' }),
      news: column('*', list),
    },
  })
  controller.language = language
  controller.transition('page', 'news')
  // The page waits for the feed, so the end of the transition means that the answer has been dealt
  // with, unless `patience` has cut the wait short.
  await vi.waitFor(() => expect(controller.activeTransition).toBe(null))
  const tile = controller.elementMap['list']!
  // The list is undefined after a failure without a placeholder, because the resolver then writes
  // nothing to its address.
  return { list: tile.data['listdata'] as DataRecord[] | undefined, shown: tile.element?.textContent, tile }
}

/**
 * XML allows its declaration only at the very start of a text, so the line break in front has to
 * go before this can be parsed.
 */
const feedBelowBlankLine = `
<?xml version="1.0"?>
<rss><channel><item><title>New Map</title></item></channel></rss>`

// A count of undefined marks a feed that can't be read, while an empty feed gives 0 and its own
// text. `<html>Hotel` is not even well-formed, whereas `<html/>` parses and still is no feed.
test.each<[string, Command, settings: DataRecord, count: number | undefined, shown: string]>([
  ['with one article', { newsItems: 1 }, {}, 1, 'New Map: The Old Quarry'],
  ['with sixty articles', { newsItems: 60 }, {}, 60, 'New Map'],
  ['of which two are wanted', { newsItems: 60 }, { maxArticles: 2 }, 2, 'Weekend of Double Experience'],
  ['of which one kind is wanted', { newsItems: 3 }, { category: 'Events' }, 1, 'Weekend of Double Experience'],
  ['below a blank line', { fault: { call: 'news', text: feedBelowBlankLine } }, {}, 1, 'New Map'],
  ['without articles', { newsItems: 0 }, {}, 0, 'No news'],
  ['in whose place a web page comes', { fault: { call: 'news', text: '<html>Hotel' } }, {}, undefined, 'Try again'],
  ['in whose place a sound page comes', { fault: { call: 'news', text: '<html/>' } }, {}, undefined, 'Try again'],
  ['that a server refuses', { fault: { call: 'news', status: 503 } }, {}, undefined, 'Try again'],
])('a feed %s', async (_name, command, settings, count, shown) => {
  await network.control.send(command)
  const page = await show({ feed: 'vrkx-assistant/news', ...settings })
  expect(page.shown).toContain(shown)
  expect(page.list?.length).toBe(count)
  const failed = 'ERROR(rss): RSS Request vrkx-assistant/news failed with error:'
  expect(log.filter((line) => line.startsWith(failed))).toHaveLength(count === undefined ? 1 : 0)
})

// A feed under `zeph/` uses the realm's address and a language that the realm supports: `de`
// stays, `fr` falls back to the default `pl`. The others use the general address and the user's
// language as it is.
test.each([
  ['vrkx-assistant/news', 'de', 'portal/de/vrkx-assistant/news/rss/'],
  ['zeph/news', 'de', 'eu/portal/de/rss/news/'],
  ['zeph/news', 'fr', 'eu/portal/pl/rss/news/'],
  ['videos', 'fr', 'portal/fr/media/rss/videoguides/'],
])('the feed "%s" in the language %s comes from %s', async (feed, language, path) => {
  const { list } = await show({ feed }, language)
  expect(list?.length).toBeGreaterThan(0)
  expect(network.requests).toMatchObject([{ method: 'GET', path }])
})

test('a tile that may come late keeps no page waiting, and shows what there is in the end', async () => {
  // The delay is three times the patience of 500 given below, so the page opens before the feed is
  // there.
  await network.control.send({ fault: { call: 'news', delay: 1500 } })
  const errorPlaceholder = { text: 'Nobody knows' }
  const { shown, tile } = await show({ patience: 500, errorPlaceholder, maxArticles: 1 })
  expect(shown).toBe('No news')
  await vi.waitFor(() => expect(tile.element?.textContent).toContain('New Map'))

  await network.control.send({ reset: true, fault: { call: 'news', status: 503 } })
  const late = await show({ patience: 500, errorPlaceholder })
  // The placeholder is an entry like any other, so the list is no longer empty and draws it in
  // place of a message.
  expect(late).toMatchObject({ list: [errorPlaceholder], shown: 'Nobody knows' })
})

/**
 * Only the first `div` counts. Its tags go, `&amp;` becomes `&` and the line breaks become single
 * blanks, which leaves `Tanks & guns`.
 */
const teaser = `<![CDATA[ <h1>Title</h1><div>
  Tanks <b>&amp;</b>
  guns</div><div>Second</div> ]]>`
/**
 * The ampersand is escaped twice: reading the XML turns `&amp;amp;` into `&amp;`, and reading the
 * HTML inside turns that into `&`.
 */
const escapedTeaser = '&lt;div&gt;Tanks &amp;amp; guns&lt;/div&gt;&lt;div&gt;Second&lt;/div&gt;'
/**
 * The id stands between two other parameters, so the search must skip `list` and stop at the next
 * `&` to get `AbC`.
 */
const video = '<link>/watch?list=1&amp;v=AbC&amp;t=5</link>'
const player = 'player/AbC?showinfo=0&controls=1&rel=0&fs=0&autohide=1&html5=1'

// An address with a dot, such as `a.text`, makes a nested record. Among the missing parts the date
// alone comes out as an empty text, because it passes through `formatDate`; the others stay
// undefined.
test.each<[what: string, content: string, mapping: Record<string, string>, entry: DataRecord]>([
  ['teaser', `<description>${teaser}</description>`, { 'a.text': 'description' }, { a: { text: 'Tanks & guns' } }],
  ['escaped teaser', `<description>${escapedTeaser}</description>`, { a: 'description' }, { a: 'Tanks & guns' }],
  ['date', '<pubDate>Sat, 20 Dec 2025 12:00:00</pubDate>', { date: 'pubDate' }, { date: '12.20.25' }],
  ['icon', '<source><icon> a.png </icon></source>', { icon: 'icon' }, { icon: 'a.png' }],
  ['picture', '<enclosure url="b.png"/>', { picture: 'enclosure_Attributes.url' }, { picture: 'b.png' }],
  ['categories', '<category>a</category><category>b</category>', { kinds: 'category' }, { kinds: [{}, {}] }],
  ['missing parts', '<title/>', { a: 'icon', b: 'pubDate', c: 'guid' }, { a: undefined, b: '', c: undefined }],
  ['link', video, { link: 'link' }, { link: '/watch?list=1&v=AbC&t=5' }],
  ['video in the player', video, { embeddedSrc: 'link' }, { embeddedSrc: player }],
  ['video elsewhere', '<link>/film.mp4</link>', { embeddedSrc: 'link' }, { embeddedSrc: '/film.mp4' }],
])("an item's %s", async (_what, content, mapping, entry) => {
  const text = `<rss><channel><item>${content}</item></channel></rss>`
  await network.control.send({ fault: { call: 'news', text } })
  const { list } = await show({ mapping })
  expect(list).toMatchObject([entry])
})
