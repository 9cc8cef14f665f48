/*
 * Serves the news and videos as RSS. Each route turns articles or films into items in the language
 * of its path, and `feed` wraps them in XML with dates that count back from the start of the
 * services. The links are built on `root`, so they lead back to the services' own pages and
 * pictures. `mayFail` stands before each handler, so that a fault can answer in its place.
 */
import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import { inLanguage } from './data/languages.ts'
import { regions, seaArticles } from './data/naval/news.ts'
import { type Article, articles, categories, videos } from './data/news.ts'
import { mayFail } from './faults.ts'
import type { Env } from './state.ts'

interface Item {
  title: string
  link: string
  thumbnail: string
  /**
   * Films have neither category nor icon, and the feed then leaves out the elements.
   */
  category?: string
  icon?: string
  /** Blocks of which readers show the first. */
  description?: string[]
}

const day = 86400_000

/**
 * The template escapes what is put into it, but the description goes in raw. Its blocks may
 * therefore hold markup, but not the characters that close a CDATA section.
 */
const itemElement = (item: Item, published: number) => html`<item>
  <title>${item.title}</title>
  <link>${item.link}</link>
  <pubDate>${new Date(published).toUTCString()}</pubDate>
  <description>${raw(`<![CDATA[${(item.description ?? []).map((block) => `<div>${block}</div>`).join('')}]]>`)}</description>
  ${item.category && html`<category>${item.category}</category>`}
  ${item.icon && html`<source><icon>${item.icon}</icon></source>`}
  <enclosure url="${item.thumbnail}" type="image/png" length="0"/>
</item>`

/** The newest item first, one every three days. */
const feed = (title: string, root: string, language: string, newest: number, items: Item[]) =>
  `<?xml version="1.0" encoding="utf-8"?>
${html`<rss version="2.0"><channel>
  <title>${title}</title>
  <link>${root}pages/news</link>
  <pubDate>${new Date(newest).toUTCString()}</pubDate>
  <language>${language}</language>
  <description>${title}</description>
  ${items.map((item, index) => itemElement(item, newest - index * 3 * day))}
</channel></rss>`}`

const newsItems = (articles: readonly Article[], root: string, language: string, count: number) =>
  Array.from({ length: count }, (_, index): Item => {
    // Starts over when more items are wanted than there are articles. With 10 articles, index 12
    // takes article 2 again in round 1: its title ends in "(2)" and its link in 13, so repeats can
    // be told apart. A count above 0 needs at least one article.
    const article = articles[index % articles.length]!
    const round = Math.floor(index / articles.length)
    const title = inLanguage(article.title, language)
    return {
      title: round ? `${title} (${round + 1})` : title,
      link: `${root}pages/news/${index + 1}`,
      category: inLanguage(categories[article.category], language),
      icon: `${root}pictures/news/${article.category}.png`,
      thumbnail: `${root}pictures/article/${index % articles.length}.png`,
      description: [inLanguage(article.teaser, language), title],
    }
  })

/**
 * The first film in the table counts as the newest.
 */
const videoItems = (root: string, language: string) =>
  Object.entries(videos).map(
    ([id, title]): Item => ({
      title: inLanguage(title, language),
      link: `${root}pages/video?v=${id}`,
      thumbnail: `${root}pictures/film/${id}.png`,
    }),
  )

const xml = { 'content-type': 'application/rss+xml; charset=utf-8' }

export const feeds = new Hono<Env>()
  .get('/portal/:language/vrkx-assistant/news/rss/', mayFail('news'), ({ req, body, var: { state, root } }) => {
    const language = req.param('language')
    const items = newsItems(articles, root, language, state.newsItems)
    // `startedAt` is in seconds, the dates of the feed in ms.
    return body(feed('News', root, language, state.startedAt * 1000, items), 200, xml)
  })
  .get('/:region/portal/:language/rss/news/', mayFail('news'), ({ req, body, var: { state, root } }) => {
    const { region, language } = req.param()
    const items = newsItems(seaArticles, root, language, state.newsItems)
    const place = regions[region]
    // Names the region in the first title, so that the feeds of two regions differ. An unknown
    // region or an empty feed is left as it is. The item was made for this request, so the article
    // itself keeps its title.
    if (items[0] && place) items[0].title = `${inLanguage(place, language)}: ${items[0].title}`
    return body(feed('News', root, language, state.startedAt * 1000, items), 200, xml)
  })
  .on(
    'GET',
    ['/portal/:language/media/rss/videoguides/', '/portal/:language/media/rss/videos/'],
    mayFail('videos'),
    ({ req, body, var: { state, root } }) => {
      const language = req.param('language')!
      return body(feed('Videos', root, language, state.startedAt * 1000, videoItems(root, language)), 200, xml)
    },
  )
