import { AppConfig } from '../config.ts'
import { request } from '../platform/http.ts'
import { app } from './app.ts'
import { extractHTTPRequestError } from './apptools.ts'
import { type DataRecord, isRecord } from './data.ts'
import { getRealmConfig, getRealmName } from './realms.ts'
import { XMLtoJSONConverter } from './xml_to_json.ts'

/** The text of the first paragraph block of an article's teaser, on one line. */
function sanitizeDescription(markup: string): string {
  const characterData = /<!\[CDATA\[([\s\S]*)\]\]>/.exec(markup)?.[1] ?? markup
  const firstBlock = /<div>[\s\S]*?<\/div>/.exec(characterData)?.[0] ?? characterData
  return firstBlock
    .replace(/<[^>]*>/g, '')
    .split(/\r?\n/)
    .map((line) => line.trim())
    .join(' ')
    .trim()
}

const text = (value: unknown): string => (typeof value === 'string' ? value : '')
const record = (value: unknown): DataRecord => (isRecord(value) ? value : {})

export class RSSItem {
  constructor(private readonly item: DataRecord) {}

  get title() {
    return text(this.item['title'])
  }
  get link() {
    return text(this.item['link'])
  }
  get pubDate() {
    return text(this.item['pubDate'])
  }
  get description() {
    return text(this.item['description'])
  }
  get category() {
    return this.item['category']
  }
  get icon() {
    return text(record(this.item['source'])['icon'])
  }
  get enclosure_Attributes() {
    return record(this.item['enclosure_Attributes'])
  }
}

export class RSSFeed {
  private readonly channel: DataRecord

  constructor(document: DataRecord) {
    const channel = record(document['rss'])['channel']
    if (!isRecord(channel)) throw new Error('The feed has no channel.')
    this.channel = channel
  }

  get title() {
    return text(this.channel['title'])
  }
  get link() {
    return text(this.channel['link'])
  }
  get pubDate() {
    return text(this.channel['pubDate'])
  }
  get language() {
    return text(this.channel['language'])
  }
  get description() {
    return text(this.channel['description'])
  }

  /** The first items of the given categories, in the feed's order. Blank settings don't narrow the choice. */
  items(category?: unknown, limit?: unknown): RSSItem[] {
    const { item = [] } = this.channel
    const all = (Array.isArray(item) ? item : [item]).filter(isRecord)
    const categories = Array.isArray(category) ? category : category ? [category] : []
    const chosen = categories.length ? all.filter((item) => categories.includes(item['category'])) : all
    return chosen.slice(0, limit ? Number(limit) : undefined).map((item) => new RSSItem(item))
  }
}

/** The naval news come from the sites of the realm, in the languages that each has. */
function buildBaseURL(language: string): string {
  const realm: DataRecord = getRealmConfig(getRealmName()) ?? {}
  const languages = record(realm['rssSupportedLanguages'])
  return `${text(realm['rssBaseUrl'])}${text(languages[language] ?? languages['default'])}`
}

function feedAddress(feedType: string): string {
  const { language } = app.controller
  const base = `${text(AppConfig['rssBaseUrl'])}${language}`
  switch (feedType) {
    case 'videos':
      return base + (text(AppConfig['defaultRssVideoFeed']) || '/media/rss/videos/')
    case 'zeph/news':
      return `${buildBaseURL(language)}/rss/news/`
    default:
      return `${base}/vrkx-assistant/news/rss/`
  }
}

/** Fetches a feed and calls back once, with an error or with the feed. */
export function getFeed(feedType: string, callback: (error: unknown, feed?: RSSFeed) => void): void {
  const url = feedAddress(feedType)
  request({ url }, (failure, answer) => {
    let feed: RSSFeed
    try {
      if (failure) {
        const { status, statusText, error, body } = failure
        throw new Error(extractHTTPRequestError({ status, responseText: body }, statusText, error, url))
      }
      const converter = new XMLtoJSONConverter()
      converter.parseAttributes = true
      converter.setFieldSanitizer('description', sanitizeDescription)
      feed = new RSSFeed(converter.convert(String(answer)))
    } catch (error) {
      callback(error)
      return
    }
    callback(null, feed)
  })
}
