/*
 * Declares one composite for a video guide: a picture in the upper 0.7, a dark ground for name and
 * date below, a thin line over the seam and a play button drawn last, on top. Two places count on
 * being moved back inside the composite: `TextBackground` starts at 1 with height 0.3 and so lands
 * at 0.7, and `videoDate`, reaching 0.928 + 0.115 = 1.043, moves up to 0.885. The written `id`
 * stands in for the key, which then serves only as the name.
 */
import { filled, picture, text } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { dim, grey } from './texts.ts'

/**
 * Has no colour, text or place of its own: name and date each add `at`, `runtime` and `styles`,
 * grey for the one and dim for the other.
 */
const caption = { type: 'TextComponent', font: 'fontnormal', halign: 'center', valign: 'center' } as const

/** The video guides. */
export const videos = {
  videoGuide: {
    id: '8b18de',
    cols: 2,
    rows: 1,
    components: {
      videoImage: { ...picture('top_modules_suspension'), at: [0, 0, 1, 0.7] },
      TextBackground: { ...filled(style('161616')), at: [0, 1, 1, 0.3] },
      lineSeperator: {
        type: 'DotRowComponent',
        at: [0, 0.691, 1, 0.012],
        radius: 0.3,
        separation: 0,
        rowType: 2,
        linecap: 0,
        length: 0.4,
        styles: { style: style('333333') },
      },
      videoName: { ...caption, at: [0.025, 0.733, 0.95, 0.16], runtime: text, styles: grey },
      videoDate: { ...caption, at: [0, 0.928, 1, 0.115], runtime: text, styles: dim },
      playButton: { ...picture('gen_videoplay', { alpha: 0.85 }), at: [0.352, 0.216, 0.25, 0.25] },
    },
  },
} satisfies CompositeTable
