/*
 * Defines the list of video guides and the full-screen player. Both variants of the list pass the
 * same `videos` to `feedPage` and differ only in grid and item template; the player's variants are
 * all derived from `player`.
 */
import type { LayoutDefinition, LayoutTable } from '../../core/tilex/layout_types.ts'
import { feedPage } from './feed_page.ts'

/**
 * In `mapping` the left side is the place in a list item and the right side the field of the
 * feed's entry. `embeddedSrc` lies outside `components`, so the link belongs to the item itself
 * and not to a visible part.
 */
const videos = {
  header: { icon: 'videoGuideIcon', title: '::header_video_guides', background: 'header_page_videoguide' },
  feed: 'videos',
  mapping: {
    'components.videoImage.image': 'enclosure_Attributes.url',
    'components.videoName.text': 'title',
    'components.videoDate.text': 'pubDate',
    embeddedSrc: 'link',
  },
  listItemTouchHandler: 'EmbeddedVideo',
  noDataText: '::text_no_videos_available',
}

const player = {
  layout: {
    numColumns: 6,
    borderSize: 0,
    sideGutters: false,
    pinBottom: true,
    orientation: 'landscape',
    layoutList: [[6, '*']],
  },
  elements: [{ renderer: 'EmbeddedVideo', touchHandler: 'EmbeddedVideo', data: {} }],
} satisfies LayoutDefinition

/**
 * `layoutList` has to follow the spread, or the player's single row would win. The row of 0.4
 * comes first because the button is the first element.
 */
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
    default: feedPage(videos, {
      numColumns: 1,
      listAspectRatio: 3.33,
      listDataTemplate: { compositeId: 'videoGuideLarge' },
    }),
    tablet_noNav: feedPage(
      videos,
      {
        numColumns: 2,
        listAspectRatio: 1.33,
        listItemStyleClass: 'border',
        listItemBorderSize: 1,
        listDataTemplate: { compositeId: 'videoGuide' },
      },
      { sideGutters: true },
    ),
  },

  fsvideo: { default: player, tablet_withNav: playerBelowBackButton, phone_withNav: playerBelowBackButton },
} satisfies LayoutTable
