import { filled, framed, picture, solidLine, tabWheel } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { leftTitle, orange, rightTitle, title } from './texts.ts'

/** Buttons and titles that stand between the parts of a screen. */
export const buttons = {
  helpButton: {
    cols: 1,
    rows: 0.2,
    components: {
      label: { ...rightTitle, at: [0, 0.2, 0.74, 0.68], runtime: { text: '::button_label_help' }, styles: orange },
      picture: { ...picture('gen_icon_help'), at: [0.79, 0.06, 0.18, 0.88] },
    },
  },

  textButton: {
    cols: 4,
    rows: 0.75,
    components: {
      plate: { ...framed(style('1a1a1a'), style('444444')), at: [0.04, 0.12, 0.92, 0.76] },
      edge: { ...filled(style('FF6600')), at: [0.04, 0.12, 0.011, 0.76] },
      label: { ...title, at: [0.12, 0.38, 0.76, 0.28] },
      arrow: { ...picture('gen_icon_wheelnext'), at: [0.89, 0.36, 0.05, 0.28] },
    },
  },

  redSubTitle: {
    cols: 4,
    rows: 0.35,
    components: {
      label: { ...leftTitle, at: [0.05, 0.16, 0.9, 0.55], styles: { TextColor: style('FF3A12') } },
      line: { ...solidLine(style('333333'), 0.1), at: [0.05, 0.86, 0.9, 0.1] },
    },
  },

  /** `TabText` is turned by a swipe or by the buttons beside it. */
  TabTextWheel: {
    cols: 4,
    rows: 0.5,
    components: {
      // The edges fade into black, whatever the tile's own ground.
      ground: { ...filled(style('000000')), at: [0, 0, 1, 1] },
      TabText: {
        ...tabWheel('fontbold'),
        at: [0.14, 0.3, 0.72, 0.48],
        styles: { selectionColor: style('FF6600'), defaultColor: style('444444') },
      },
      leftEdge: { ...picture('gen_linegradL', { scaleMode: 'stretch' }), at: [0.14, 0.2, 0.12, 0.6] },
      rightEdge: { ...picture('gen_linegradR', { scaleMode: 'stretch' }), at: [0.74, 0.2, 0.12, 0.6] },
      previous: {
        type: 'ButtonComponent',
        at: [0, 0, 0.14, 1],
        value: 'decrement',
        runtime: { image: 'gen_icon_wheelprev', image_y: 0.28, image_h: 0.44 },
      },
      next: {
        type: 'ButtonComponent',
        at: [0.86, 0, 0.14, 1],
        value: 'increment',
        runtime: { image: 'gen_icon_wheelnext', image_y: 0.28, image_h: 0.44 },
      },
    },
  },
} satisfies CompositeTable
