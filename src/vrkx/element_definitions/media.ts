import type { ElementTable } from '../../core/tilex/layout_types.ts'

/** News and video guides. Each use brings its own contents. */
export const mediaElements = {
  videoGuideLink: {
    renderer: 'SimpleComposite',
    touchHandler: 'EmbeddedVideo',
    data: {
      compositeId: 'videoGuide',
      embeddedSrc: 'services/video/embed/1?autoplay=1',
      poster: 'downloaded/assets/vrkx/placeholder/header_placeholder.png',
      components: {
        videoImage: { image: 'placeholder/header_placeholder' },
        videoName: { text: '' },
        videoDate: { text: '' },
      },
    },
  },
  videoGuideDescription: {
    renderer: 'Text',
    data: { text: '::button_label_video_guides', styleClass: 'font2 color3', fontEm: 1.3, multiline: true },
  },
  newsSummary: {
    renderer: 'SimpleComposite',
    touchHandler: 'Button',
    data: {
      compositeId: 'NewsComponent',
      target: 'maincontent',
      targetLayout: 'newsSummaryScreen',
      components: {
        NewsIcon: { image: 'placeholder/icon_placeholder' },
        NewsTitle: { text: '' },
        NewsStory: { text: '' },
        NewsType: { text: '' },
        NewsDate: { text: '' },
      },
    },
  },
} satisfies ElementTable
