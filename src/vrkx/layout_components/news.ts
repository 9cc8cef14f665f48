import type { LayoutDefinition, LayoutTable } from '../../core/tilex/layout_types.ts'

const newsList = (compositeId: string): LayoutDefinition => ({
  layout: {
    numColumns: 4,
    borderSize: 1,
    layoutList: [
      [4, 1],
      [4, '#'],
    ],
  },
  loadingLayout: 'genericLoadingScreen',
  elements: [
    {
      elementDef: 'pageHeader',
      data: { icon: 'newsIcon', title: '::header_news', background: 'header_page_events' },
    },
    {
      renderer: 'MultiColumnTileList',
      dataResolver: {
        resolver: 'RSSFeed',
        feed: 'vrkx-assistant/news',
        saveToRef: 'listdata',
        mapping: {
          'components.NewsIcon.image': 'icon',
          'components.NewsTitle.text': 'title',
          'components.NewsStory.text': 'description',
          'components.NewsType.text': 'category',
          'components.NewsDate.text': 'pubDate',
          link: 'link',
        },
      },
      data: {
        numColumns: 1,
        listAspectRatio: 3.33,
        listItemGutter: 4,
        listItemRenderer: 'SimpleComposite',
        listItemTouchHandler: 'ExternalLink',
        listDataTemplate: { compositeId },
        noDataText: '::text_no_news_items_available',
      },
    },
  ],
})

/** The game's news. An article opens outside the app. */
export const layoutdefs = {
  newsScreen: { default: newsList('NewsComponent'), tablet_noNav: newsList('NewsComponentTablet') },
} satisfies LayoutTable
