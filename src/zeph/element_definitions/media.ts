import type { ElementTable } from '../../core/tilex/layout_types.ts'

/** News and videos. Each use brings its own contents. */
export const mediaElements = {
  homeNewsElement: {
    renderer: 'SimpleComposite',
    touchHandler: 'NewsPreview',
    data: { compositeId: 'NewsComponentTextOnly', target: 'maincontent', targetLayout: 'newsScreen' },
  },
  videoGuideLink: {
    renderer: 'SimpleComposite',
    touchHandler: 'EmbeddedVideo',
    styleClass: 'tilex border3',
    data: { compositeId: 'zeph_videoGuide' },
  },
} satisfies ElementTable
