/*
 * Lays out list rows, 4 columns by 1.2 rows, on a common `plate` that fills the tile. In the news
 * the title is aligned to the bottom of its box and the story to the top of the next, so a short
 * title still sits close to its story: on the phone the one ends at 0.44 and the other starts at
 * 0.47. In the video row the play button, 0.21 to 0.33 across, lies over the image, which ends at
 * 0.53.
 */
import { picture, threeLines, twoLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { plate } from './plate.ts'
import { leftCaption, leftTitle, orange, rightCaption } from './texts.ts'

/**
 * Spread into a new `runtime` together with `maxLines`, so that the two story boxes differ in that
 * number alone.
 */
const cut = { multiline: true, fitMode: 'truncate' } as const

/** The news and the larger form of the video guides. */
export const news = {
  NewsComponent: {
    cols: 4,
    rows: 1.2,
    components: {
      plate,
      NewsIcon: { ...picture('bottombar_news'), at: [0.03, 0.13, 0.16, 0.52] },
      NewsTitle: { ...leftTitle, at: [0.23, 0.28, 0.73, 0.16], valign: 'max', runtime: twoLines },
      NewsStory: { ...leftCaption, at: [0.23, 0.47, 0.73, 0.12], valign: 'min', runtime: { ...cut, maxLines: 2 } },
      NewsType: { ...leftTitle, at: [0.23, 0.8, 0.39, 0.11], styles: orange },
      NewsDate: { ...rightCaption, at: [0.64, 0.8, 0.32, 0.11] },
    },
  },

  /** Twice the size leaves room for more of the story. */
  NewsComponentTablet: {
    cols: 4,
    rows: 1.2,
    components: {
      plate,
      NewsIcon: { ...picture('bottombar_news'), at: [0.03, 0.13, 0.2, 0.67] },
      NewsTitle: { ...leftTitle, at: [0.27, 0.24, 0.69, 0.13], valign: 'max', runtime: twoLines },
      NewsStory: { ...leftCaption, at: [0.27, 0.42, 0.69, 0.09], valign: 'min', runtime: { ...cut, maxLines: 3 } },
      NewsType: { ...leftTitle, at: [0.27, 0.81, 0.33, 0.08], styles: orange },
      NewsDate: { ...rightCaption, at: [0.63, 0.81, 0.33, 0.08] },
    },
  },

  videoGuideLarge: {
    cols: 4,
    rows: 1.2,
    components: {
      plate,
      videoImage: { ...picture(), at: [0, 0, 0.53, 1] },
      playButton: { ...picture('gen_videoplay', { alpha: 0.85 }), at: [0.21, 0.3, 0.12, 0.41] },
      videoName: { ...leftTitle, at: [0.57, 0.18, 0.39, 0.15], valign: 'min', runtime: threeLines },
      videoDate: { ...leftCaption, at: [0.57, 0.75, 0.39, 0.11] },
    },
  },
} satisfies CompositeTable
