/*
 * Builds the news screen from one feed description and two row templates, so the tablet layout
 * differs from the default one in nothing but the composite that draws a row.
 */
import type { LayoutTable } from '../../core/tilex/layout_types.ts'
import { feedPage } from './feed_page.ts'

/**
 * Each key of `mapping` is a place in the row, each value the item's field that fills it.
 */
const news = {
  header: { icon: 'newsIcon', title: '::header_news', background: 'header_page_events' },
  feed: 'vrkx-assistant/news',
  mapping: {
    'components.NewsIcon.image': 'icon',
    'components.NewsTitle.text': 'title',
    'components.NewsStory.text': 'description',
    'components.NewsType.text': 'category',
    'components.NewsDate.text': 'pubDate',
    link: 'link',
  },
  listItemTouchHandler: 'ExternalLink',
  noDataText: '::text_no_news_items_available',
}

const rows = (compositeId: string) => ({ numColumns: 1, listAspectRatio: 3.33, listDataTemplate: { compositeId } })

/** The game's news. An article opens outside the app. */
export const layoutdefs = {
  newsScreen: {
    default: feedPage(news, rows('NewsComponent')),
    tablet_noNav: feedPage(news, rows('NewsComponentTablet')),
  },
} satisfies LayoutTable
