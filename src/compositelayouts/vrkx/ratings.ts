/*
 * Stacks a rating's icon or circle above its numbers, with texts that span the full width of the
 * tile. In `ratingIconGraph` the boxes run from 0 down to exactly 1 without overlapping: the icon
 * ends at 0.25, the value takes 0.3 to 0.55, and the change 0.9 to 1. The circle ends at 0.775,
 * just above the rank at 0.784. Its angles are in radians, 2.426 being 139 degrees and 1.728 being
 * 99.
 */
import { picture, text } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { dim, grey, light, orange } from './texts.ts'

/**
 * Unlike the `caption` of the common texts, this one has no colour and no `valueMode`, so each
 * user adds `styles`, and the two numbers below the circle set `valueMode` in their `runtime`.
 */
const caption = { type: 'TextComponent', font: 'fontnormal', halign: 'center', valign: 'center' } as const

/** Leaves a colour to the component. */
const ownColor = { id: '' }

/** Ratings with their ranks and changes. */
export const ratings = {
  ratingIconGraph: {
    id: '2b5098',
    cols: 1,
    rows: 1,
    components: {
      rankAvgXpIcon: { ...picture('gen_icon_xp'), at: [0, 0, 1, 0.25] },
      rankAvgXValue: { ...caption, at: [0, 0.3, 1, 0.25], runtime: text, styles: orange },
      rankAvgXLabel: { ...caption, at: [0, 0.6, 1, 0.12], runtime: text, styles: dim },
      rankAvgXRank: { ...caption, at: [0, 0.777, 1, 0.1], runtime: text, styles: grey },
      rankAvgXDelta: { ...caption, at: [0, 0.9, 1, 0.1], runtime: text, styles: { TextColor: style('FF3A12') } },
    },
  },

  ratingCircleValueGraph: {
    id: '835f62',
    cols: 2,
    rows: 2,
    components: {
      circleInfoGraph: {
        type: 'CircleValueComponent',
        at: [0, 0, 1, 0.775],
        font: 'fontnormal',
        labelfont: 'fontbold',
        runtime: {
          value: 0,
          maxvalue: 1,
          segments: 12,
          label: '',
          units: '??%',
          startAngleRadians: 2.42600766027212,
          endOffsetAngleRadians: 1.72787595947439,
        },
        styles: {
          emptyColor: ownColor,
          circleColor: ownColor,
          segmentColor: ownColor,
          valueColor: ownColor,
          labelColor: ownColor,
        },
      },
      rank: {
        ...caption,
        at: [0, 0.784, 1, 0.08],
        runtime: { ...text, text: '::123456', valueMode: 'normal' },
        styles: light,
      },
      delta: {
        ...caption,
        at: [0, 0.886, 1, 0.08],
        runtime: { ...text, text: '::123456', valueMode: 'normal' },
        styles: light,
      },
    },
  },
} satisfies CompositeTable
