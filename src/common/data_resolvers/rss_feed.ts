import { AppConfig } from '../../config.ts'
import { getMessageAndStack, setObjectValue } from '../../core/apptools.ts'
import type { DataRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { formatDate } from '../../core/localization.ts'
import { logErrorMsg } from '../../core/logging.ts'
import { getFeed, type RSSItem } from '../../core/rss.ts'

/** What an item template may ask for, by the names that layouts use. */
const itemFields: Record<string, (item: RSSItem) => unknown> = {
  title: ({ title }) => title,
  description: ({ description }) => description,
  link: ({ link }) => link,
  category: ({ category }) => category,
  icon: ({ icon }) => icon || undefined,
  pubDate: ({ pubDate }) => (pubDate ? formatDate(pubDate) : ''),
  'enclosure_Attributes.url': ({ enclosure_Attributes }) => enclosure_Attributes['url'],
}

/** The player's address for a link to the page of a video. */
function embedAddress(link: string): string {
  const id = /.v=([^&#]*)/.exec(link)?.[1]
  if (id === undefined) return link
  return `${AppConfig['videoPlayerUrl']}${id}?showinfo=0&controls=1&rel=0&fs=0&autohide=1&html5=1`
}

/** Shows a feed as a list. */
export class RSSFeed_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const feedType = String(this.getValue('feed') ?? '')
    getFeed(feedType, (error, feed) => {
      if (feed) {
        const items = feed.items(this.getValue('category'), this.getValue('maxArticles'))
        // A second run finds the list of the first one under this name.
        const saveTo = this.getValue('saveTo')
        this.setValue(
          typeof saveTo === 'string' ? saveTo : 'listdata',
          items.map((item) => this.mapItem(item)),
        )
      } else {
        logErrorMsg(`RSS Request ${feedType} failed with error:${getMessageAndStack(error)}`, 'rss')
      }
      callback()
    })
  }

  private mapItem(item: RSSItem): DataRecord {
    const mapping = (this.getValue('mapping') ?? {}) as Record<string, string>
    const result: DataRecord = {}
    for (const [path, field] of Object.entries(mapping)) {
      const value = itemFields[field]?.(item)
      setObjectValue(result, path, path === 'embeddedSrc' && typeof value === 'string' ? embedAddress(value) : value)
    }
    return result
  }
}
