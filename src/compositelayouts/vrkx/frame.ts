import { box, fourLines, framed, picture, solidLine } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, dim, figure, grey, leftTitle, light, orange, title, white } from './texts.ts'

/** The frame's back button, and the screens that say what has gone wrong. */
export const frame = {
  appBackButton: {
    cols: 4,
    rows: 0.4,
    components: {
      arrow: { ...picture('gen_icon_back', { halign: 'min' }), at: [0.015, 0.15, 0.08, 0.7] },
      label: { ...leftTitle, at: [0.1, 0.2, 0.5, 0.6], runtime: { text: '::button_label_back' }, styles: grey },
    },
  },

  errorMessage: {
    cols: 4,
    rows: 2,
    components: {
      plate: { ...framed(style('161616'), style('313131')), at: [0, 0, 1, 1] },
      error: { ...title, at: [0.05, 0.12, 0.9, 0.18], styles: orange },
      line: { ...solidLine(style('greyGradient'), 0.15), at: [0.1, 0.36, 0.8, 0.03] },
      description: { ...caption, at: [0.07, 0.46, 0.86, 0.1], valign: 'min', runtime: fourLines, styles: light },
    },
  },

  errorButton: {
    cols: 4,
    rows: 0.75,
    components: {
      plate: {
        type: 'ShapeComponent',
        at: [0.1, 0.12, 0.8, 0.76],
        runtime: { ...box, borderTop: false, borderLeft: false, borderRight: false, lineWidth: 0.08 },
        styles: { fillStyle: style('FF6600'), strokeStyle: style('CC3300') },
      },
      label: { ...title, at: [0.15, 0.3, 0.7, 0.4], styles: white },
    },
  },

  DebugMemoryDisplay: {
    cols: 4,
    rows: 1,
    components: {
      usedLabel: { ...caption, at: [0, 0.2, 0.5, 0.15], runtime: { text: '!!Used !!memory' }, styles: dim },
      freeLabel: { ...caption, at: [0.5, 0.2, 0.5, 0.15], runtime: { text: '!!Free !!memory' }, styles: dim },
      UsedMemory: { ...figure, at: [0, 0.45, 0.5, 0.25], styles: grey },
      FreeMemory: { ...figure, at: [0.5, 0.45, 0.5, 0.25], styles: grey },
    },
  },
} satisfies CompositeTable
