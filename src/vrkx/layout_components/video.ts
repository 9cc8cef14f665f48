import type { LayoutConfig, LayoutDefinition, LayoutTable, TileData } from '../../core/tilex/layout_types.ts'

const videoList = (grid: Partial<LayoutConfig>, list: TileData): LayoutDefinition => ({
  layout: {
    numColumns: 4,
    borderSize: 1,
    layoutList: [
      [4, 1],
      [4, '#'],
    ],
    ...grid,
  },
  loadingLayout: 'genericLoadingScreen',
  elements: [
    {
      elementDef: 'pageHeader',
      data: { icon: 'videoGuideIcon', title: '::header_video_guides', background: 'header_page_videoguide' },
    },
    {
      renderer: 'MultiColumnTileList',
      dataResolver: {
        resolver: 'RSSFeed',
        feed: 'videos',
        saveToRef: 'listdata',
        mapping: {
          'components.videoImage.image': 'enclosure_Attributes.url',
          'components.videoName.text': 'title',
          'components.videoDate.text': 'pubDate',
          embeddedSrc: 'link',
        },
      },
      data: {
        listItemGutter: 4,
        listItemRenderer: 'SimpleComposite',
        listItemTouchHandler: 'EmbeddedVideo',
        noDataText: '::text_no_videos_available',
        ...list,
      },
    },
  ],
})

const player = {
  layout: { numColumns: 6, borderSize: 0, sideGutters: false, pinBottom: true, layoutList: [[6, '*']] },
  elements: [{ renderer: 'EmbeddedVideo', touchHandler: 'EmbeddedVideo', data: {} }],
} satisfies LayoutDefinition

const playerBelowBackButton = {
  layout: {
    ...player.layout,
    layoutList: [
      [6, 0.4],
      [6, '*'],
    ],
  },
  elements: ['pageBackButton', ...player.elements],
} satisfies LayoutDefinition

/** The video guides, and the player that fills the turned screen. */
export const layoutdefs = {
  videoGuideHomeScreen: {
    default: videoList(
      {},
      { numColumns: 1, listAspectRatio: 3.33, listDataTemplate: { compositeId: 'videoGuideLarge' } },
    ),
    tablet_noNav: videoList(
      { sideGutters: true },
      {
        numColumns: 2,
        listAspectRatio: 1.33,
        listItemStyleClass: 'border',
        listItemBorderSize: 1,
        listDataTemplate: { compositeId: 'videoGuide' },
      },
    ),
  },

  fsvideo: { default: player, tablet_withNav: playerBelowBackButton, phone_withNav: playerBelowBackButton },
} satisfies LayoutTable
