import { AppConfig } from '../../config.ts'
import { getMessageAndStack, mapFields } from '../../core/apptools.ts'
import type { DataRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { formatDate } from '../../core/localization.ts'
import { logErrorMsg } from '../../core/logging.ts'
import { getFeed, type RSSItem } from '../../core/rss.ts'
import { addressInSaveTo } from './output.ts'

const unreadText = '::text_there_was_an_error_accessing_the_quelmar_servers_try_again_in_a_few_minutes'

/**
 * Shows a feed as a list. Where there is nothing to list, the setting `placeholder` gives an entry in its place, and
 * `errorPlaceholder` where the feed can't be read.
 */
export class RSSFeed_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const feedType = String(this.getValue('feed') ?? '')
    const category = this.getValue('category')
    const maxArticles = this.getValue('maxArticles')
    const mapping = this.getValue('mapping') as Record<string, string> | undefined
    const address = addressInSaveTo(this, 'listdata')
    getFeed(feedType, (error, feed) => {
      const list = feed?.items(category, maxArticles).map((item) => mapItem(item, mapping))
      if (!list) logErrorMsg(`RSS Request ${feedType} failed with error:${getMessageAndStack(error)}`, 'rss')
      this.tile.data['errorText'] = list ? undefined : unreadText
      const placeholder = this.getValue(list ? 'placeholder' : 'errorPlaceholder')
      if (!list?.length && placeholder) this.setValue(address, [placeholder])
      else if (list) this.setValue(address, list)
      callback()
    })
  }
}

/** An entry of the list: its addresses with the fields of the item that they get. */
function mapItem(item: RSSItem, mapping: Record<string, string> | undefined): DataRecord | null {
  const fields = { ...item, icon: item.icon || undefined, pubDate: formatDate(item.pubDate) }
  const entry = mapFields(fields, mapping)
  const link = entry?.['embeddedSrc']
  return typeof link === 'string' ? { ...entry, embeddedSrc: embedAddress(link) } : entry
}

/** The player's address for a link to the page of a video. */
function embedAddress(link: string): string {
  const id = /.v=([^&#]*)/.exec(link)?.[1]
  if (id === undefined) return link
  return `${AppConfig['videoPlayerUrl']}${id}?showinfo=0&controls=1&rel=0&fs=0&autohide=1&html5=1`
}
