import { picture, twoLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, dark, dim, figure, title } from './texts.ts'

/** What a guest can't see yet: a dim picture over the sign for no value. */
const noValue = { ...figure, valueMode: 'text', text: '--' } as const

/** The home screens of players and guests. */
export const home = {
  MainPageStatsButton: {
    cols: 1,
    rows: 1,
    components: {
      ring: {
        type: 'WeightedCircleComponent',
        at: [0.17, 0.06, 0.66, 0.66],
        runtime: { values: [0.3, 0.25, 0.2, 0.15, 0.1], outerCircleThickness: 0.12, showInnerCircle: true },
        styles: {
          color0: style('7F3300'),
          color1: style('993300'),
          color2: style('CC3300'),
          color3: style('FF6600'),
          color4: style('FF9900'),
          innerCircleColor: style('444444'),
        },
      },
      picture: { ...picture('statsIcon'), at: [0.35, 0.24, 0.3, 0.3] },
      label: { ...title, at: [0.05, 0.78, 0.9, 0.14] },
    },
  },

  xpElement: {
    cols: 2,
    rows: 1,
    components: {
      picture: { ...picture(), at: [0.05, 0.2, 0.25, 0.6] },
      figure: {
        ...figure,
        at: [0.31, 0.2, 0.66, 0.3],
        runtime: { roundingMode: 'round', digits: 0, pctScaleValue: true },
      },
      label: { ...caption, at: [0.31, 0.58, 0.66, 0.115], valign: 'min', runtime: twoLines },
    },
  },

  playerResources: {
    cols: 4,
    rows: 0.25,
    components: {
      gold: { ...picture('gold', { halign: 'max' }), at: [0.1, 0.14, 0.06, 0.72] },
      goldValue: { ...noValue, at: [0.17, 0.14, 0.1, 0.72], halign: 'min', styles: dim },
      credit: { ...picture('credit', { halign: 'max' }), at: [0.42, 0.14, 0.06, 0.72] },
      creditValue: { ...noValue, at: [0.49, 0.14, 0.1, 0.72], halign: 'min', styles: dim },
      freexp: { ...picture('freexp', { halign: 'max' }), at: [0.74, 0.14, 0.06, 0.72] },
      freexpValue: { ...noValue, at: [0.81, 0.14, 0.1, 0.72], halign: 'min', styles: dim },
    },
  },

  HomeGuestCircleValueGraph: {
    cols: 1,
    rows: 1,
    components: {
      graph: {
        type: 'CircleValueComponent',
        at: [0.17, 0.07, 0.66, 0.66],
        font: 'fontbold',
        runtime: { segments: 24 },
        styles: { emptyColor: style('333333'), circleColor: style('7F3300'), valueColor: style('999999') },
      },
      label: { ...title, at: [0.05, 0.8, 0.9, 0.11], runtime: { text: '::label_log_in_to_see_stats' } },
    },
  },

  GuestHome_DisabledBar: {
    cols: 4,
    rows: 1,
    components: {
      victories: { ...picture('gen_icon_victory', { alpha: 0.35 }), at: [0.05, 0.16, 0.15, 0.42] },
      battles: { ...picture('gen_icon_fight', { alpha: 0.35 }), at: [0.3, 0.16, 0.15, 0.42] },
      hits: { ...picture('gen_icon_target', { alpha: 0.35 }), at: [0.55, 0.16, 0.15, 0.42] },
      experience: { ...picture('gen_icon_avgxp', { alpha: 0.35 }), at: [0.8, 0.16, 0.15, 0.42] },
      victoriesValue: { ...noValue, at: [0.05, 0.66, 0.15, 0.2], styles: dark },
      battlesValue: { ...noValue, at: [0.3, 0.66, 0.15, 0.2], styles: dark },
      hitsValue: { ...noValue, at: [0.55, 0.66, 0.15, 0.2], styles: dark },
      experienceValue: { ...noValue, at: [0.8, 0.66, 0.15, 0.2], styles: dark },
    },
  },
} satisfies CompositeTable
