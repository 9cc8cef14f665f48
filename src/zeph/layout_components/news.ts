import type { LayoutDefinition, LayoutElement, LayoutTable, TileData } from '../../core/tilex/layout_types.ts'
import { seaPage } from './app.ts'
import { screenTitle } from './title.ts'

/** What a tile shows of an article, and where a tap on it leads. */
export const articleFields = {
  'components.NewsIcon.image': 'icon',
  'components.NewsTitle.text': 'title',
  'components.NewsStory.text': 'description',
  'components.NewsType.text': 'category',
  'components.NewsDate.text': 'pubDate',
  link: 'link',
}

const articles = {
  renderer: 'MultiColumnTileList',
  dataResolver: {
    resolver: 'RSSFeed',
    feed: 'zeph/news',
    maxArticles: 50,
    mapping: articleFields,
    saveToRef: 'listdata',
  },
} satisfies LayoutElement

const listData = {
  numColumns: 1,
  listItemRenderer: 'SimpleComposite',
  listItemStyleClass: 'font3 news_none_message',
  listItemBorderSize: 0,
  noDataText: '::text_no_news_items_available',
} satisfies TileData

const newsList = (list: LayoutElement): LayoutDefinition => ({
  layout: {
    numColumns: 1,
    tileAspectRatio: 4,
    borderSize: 0,
    layoutList: [
      [1, 0],
      [1, '#'],
    ],
  },
  ...seaPage,
  elements: [screenTitle('::header_news'), list],
})

/** The region's latest articles. A tap opens one outside the app. */
export const layoutdefs = {
  newsScreen: {
    default: newsList({
      ...articles,
      data: {
        ...listData,
        listAspectRatio: 7,
        listItemGutter: 4,
        listDataTemplate: { compositeId: 'NewsComponentTextOnly', listItemTouchHandler: 'ExternalLink' },
      },
    }),
    tablet_noNav: newsList({
      ...articles,
      layout: { marginBottom: 0 },
      data: {
        ...listData,
        listAspectRatio: 8,
        listItemGutter: 0,
        listDataTemplate: { compositeId: 'NewsComponentTextOnly_tablet', listItemTouchHandler: 'ExternalLink' },
      },
    }),
  },
} satisfies LayoutTable
