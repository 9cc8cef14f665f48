import type { LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { seaPage } from './app.ts'
import { screenTitle } from './title.ts'

/** @param name that of the video in the installation's settings */
const guide = (name: string) =>
  ({
    elementDef: 'videoGuideLink',
    dataResolver: {
      resolver: 'Config',
      value: 'videoGuides',
      saveToRef: {
        embeddedSrc: `${name}.player`,
        'components.videoImage.image': `${name}.picture`,
        'components.videoName.text': `${name}.title`,
      },
    },
    data: { components: { videoDate: { text: '' } } },
  }) satisfies LayoutElement

/** The video guides, and the player that one of them fills the turned screen with. Nothing opens them yet. */
export const layoutdefs = {
  videoGuideHomeScreen: {
    default: {
      layout: {
        numColumns: 2,
        tileAspectRatio: 2,
        sideGutters: false,
        borderSize: 0,
        layoutList: [
          [2, 0],
          [1, 1.45],
        ],
      },
      ...seaPage,
      elements: [
        screenTitle('::header_videos'),
        guide('harbour'),
        guide('helm'),
        guide('torpedoes'),
        guide('armour'),
        guide('squadrons'),
        guide('signals'),
      ],
    },
  },

  fsvideo: {
    default: {
      layout: {
        numColumns: 6,
        tileAspectRatio: 1,
        sideGutters: false,
        borderSize: 0,
        pinBottom: true,
        orientation: 'landscape',
        layoutList: [[6, '*']],
      },
      childStyleClass: 'appcontainer',
      elements: [{ renderer: 'EmbeddedVideo', touchHandler: 'EmbeddedVideo' }],
    },
  },
} satisfies LayoutTable
