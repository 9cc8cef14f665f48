import { AppConfig } from '../config.ts'
import { request } from '../platform/http.ts'
import { app } from './app.ts'
import { describeHttpFailure } from './apptools.ts'
import { type DataRecord, isRecord, readList, readRecord, readText } from './data.ts'
import { getRealmConfig, getRealmName } from './realms.ts'
import { XMLtoJSONConverter } from './xml_to_json.ts'

/** What a feed and each of its items say of themselves; the empty text where they say nothing. */
class Entry {
  readonly title: string
  readonly link: string
  readonly pubDate: string
  readonly description: string

  constructor(entry: DataRecord) {
    this.title = readText(entry['title'])
    this.link = readText(entry['link'])
    this.pubDate = readText(entry['pubDate'])
    this.description = readText(entry['description'])
  }
}

/** An article or a video. */
export class RSSItem extends Entry {
  /** A list of empty records when the item is in several: the converter loses their texts. */
  readonly category: unknown
  readonly icon: string
  readonly enclosure_Attributes: DataRecord

  constructor(item: DataRecord) {
    super(item)
    this.category = item['category']
    this.icon = readText(readRecord(item['source'])['icon'])
    this.enclosure_Attributes = readRecord(item['enclosure_Attributes'])
  }
}

export class RSSFeed extends Entry {
  readonly language: string
  private readonly item: unknown

  constructor(document: DataRecord) {
    const channel = readRecord(document['rss'])['channel']
    if (!isRecord(channel)) throw new Error('The document is no feed')
    super(channel)
    this.language = readText(channel['language'])
    this.item = channel['item']
  }

  /**
   * The items in the feed's order.
   *
   * @param category one or a list of those wanted; all when it is blank
   * @param limit how many at most
   */
  items(category?: unknown, limit?: unknown): RSSItem[] {
    const categories = readList<unknown>(category || null)
    const all = readList(this.item).filter(isRecord)
    return all
      .filter((item) => !categories.length || categories.includes(item['category']))
      .slice(0, Number(limit ?? all.length))
      .map((item) => new RSSItem(item))
  }
}

/** The naval news come from the sites of the realm, in the languages that each has. */
function buildBaseURL(language: string): string {
  const { rssBaseUrl, rssSupportedLanguages } = getRealmConfig(getRealmName())
  const languages = readRecord(rssSupportedLanguages)
  return readText(rssBaseUrl) + readText(languages[language] ?? languages['default'])
}

function feedAddress(feedType: string): string {
  const { language } = app.controller
  const base = readText(AppConfig['rssBaseUrl']) + language
  switch (feedType) {
    case 'videos':
      return base + (readText(AppConfig['defaultRssVideoFeed']) || '/media/rss/videos/')
    case 'zeph/news':
      return `${buildBaseURL(language)}/rss/news/`
    default:
      return `${base}/vrkx-assistant/news/rss/`
  }
}

/** Text in which "&amp;" and the like stand for their characters. */
function readReferences(markup: string): string {
  const reader = document.createElement('textarea')
  reader.innerHTML = markup
  return reader.value
}

/** The text of the first paragraph block of an article's teaser, on one line. */
function sanitizeDescription(markup: string): string {
  const characterData = /<!\[CDATA\[(.*)\]\]>/s.exec(markup)?.[1] ?? readReferences(markup)
  const firstBlock = /<div>.*?<\/div>/s.exec(characterData)?.[0] ?? characterData
  return readReferences(firstBlock.replace(/<[^>]*>/g, ''))
    .trim()
    .split('\n')
    .map((line) => line.trim())
    .join(' ')
}

function readFeed(xml: string): RSSFeed {
  const converter = new XMLtoJSONConverter()
  converter.parseAttributes = true
  converter.setFieldSanitizer('description', sanitizeDescription)
  // Many templates leave a blank line at the top, which XML doesn't allow.
  return new RSSFeed(converter.convert(xml.trim()))
}

/** Fetches a feed and calls back once, with an error or with the feed. */
export function getFeed(feedType: string, callback: (error: unknown, feed?: RSSFeed) => void): void {
  const url = feedAddress(feedType)
  request({ url }, (failure, answer) => {
    if (failure) {
      callback(new Error(describeHttpFailure(failure, url)))
      return
    }
    let feed: RSSFeed
    try {
      feed = readFeed(String(answer))
    } catch (error) {
      callback(error)
      return
    }
    callback(null, feed)
  })
}
