import { image, text } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

const caption = { font: 'fontnormal', halign: 'center', valign: 'center' } as const

/** Ratings with their ranks and changes. */
export const ratings: CompositeTable = {
  ratingIconGraph: {
    id: '2b5098',
    cols: 1,
    rows: 1,
    components: [
      {
        design: { id: 'rankAvgXpIcon', type: 'ImageComponent', x: 0, y: 0, width: 1, height: 0.25 },
        runtime: { ...image, image: 'gen_icon_xp' },
      },
      {
        design: { id: 'rankAvgXValue', type: 'TextComponent', x: 0, y: 0.3, width: 1, height: 0.25, ...caption },
        runtime: text,
        styles: { TextColor: style('FF6600') },
      },
      {
        design: { id: 'rankAvgXLabel', type: 'TextComponent', x: 0, y: 0.6, width: 1, height: 0.12, ...caption },
        runtime: text,
        styles: { TextColor: style('666666') },
      },
      {
        design: { id: 'rankAvgXRank', type: 'TextComponent', x: 0, y: 0.777, width: 1, height: 0.1, ...caption },
        runtime: text,
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'rankAvgXDelta', type: 'TextComponent', x: 0, y: 0.9, width: 1, height: 0.1, ...caption },
        runtime: text,
        styles: { TextColor: style('FF3A12') },
      },
    ],
  },

  ratingCircleValueGraph: {
    id: '835f62',
    cols: 2,
    rows: 2,
    components: [
      {
        design: {
          id: 'circleInfoGraph',
          type: 'CircleValueComponent',
          x: 0,
          y: 0,
          width: 1,
          height: 0.775,
          font: 'fontnormal',
          labelfont: 'fontbold',
        },
        runtime: {
          value: 0,
          maxvalue: 1,
          segments: 12,
          label: '',
          units: '??%',
          startAngleRadians: 2.42600766027212,
          endOffsetAngleRadians: 1.72787595947439,
        },
      },
      {
        design: { id: 'rank', type: 'TextComponent', x: 0, y: 0.784, width: 1, height: 0.08, ...caption },
        runtime: { ...text, text: '::123456', valueMode: 'normal' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'delta', type: 'TextComponent', x: 0, y: 0.886, width: 1, height: 0.08, ...caption },
        runtime: { ...text, text: '::123456', valueMode: 'normal' },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },
}
