import { image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure, title } from './texts.ts'

/** What a guest can't see yet: a dim picture over the sign for no value. */
const noValue = { ...figure, valueMode: 'text', text: '--' } as const

/** The home screens of players and guests. */
export const home: CompositeTable = {
  MainPageStatsButton: {
    cols: 1,
    rows: 1,
    components: [
      {
        design: { id: 'ring', type: 'WeightedCircleComponent', x: 0.17, y: 0.06, width: 0.66, height: 0.66 },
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
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.35, y: 0.24, width: 0.3, height: 0.3 },
        runtime: { ...image, image: 'statsIcon' },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.05, y: 0.78, width: 0.9, height: 0.14, ...title },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  xpElement: {
    cols: 2,
    rows: 1,
    components: [
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.05, y: 0.2, width: 0.25, height: 0.6 },
        runtime: image,
      },
      {
        design: { id: 'figure', type: 'TextComponent', x: 0.33, y: 0.22, width: 0.62, height: 0.3, ...figure },
        runtime: { roundingMode: 'round', digits: 0, pctScaleValue: true },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.33, y: 0.6, width: 0.62, height: 0.14, ...caption },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  playerResources: {
    cols: 4,
    rows: 0.25,
    components: [
      {
        design: { id: 'gold', type: 'ImageComponent', x: 0.1, y: 0.14, width: 0.06, height: 0.72 },
        runtime: { ...image, image: 'gold', halign: 'max' },
      },
      {
        design: {
          id: 'goldValue',
          type: 'TextComponent',
          x: 0.17,
          y: 0.14,
          width: 0.1,
          height: 0.72,
          ...noValue,
          halign: 'min',
        },
        styles: { TextColor: style('666666') },
      },
      {
        design: { id: 'credit', type: 'ImageComponent', x: 0.42, y: 0.14, width: 0.06, height: 0.72 },
        runtime: { ...image, image: 'credit', halign: 'max' },
      },
      {
        design: {
          id: 'creditValue',
          type: 'TextComponent',
          x: 0.49,
          y: 0.14,
          width: 0.1,
          height: 0.72,
          ...noValue,
          halign: 'min',
        },
        styles: { TextColor: style('666666') },
      },
      {
        design: { id: 'freexp', type: 'ImageComponent', x: 0.74, y: 0.14, width: 0.06, height: 0.72 },
        runtime: { ...image, image: 'freexp', halign: 'max' },
      },
      {
        design: {
          id: 'freexpValue',
          type: 'TextComponent',
          x: 0.81,
          y: 0.14,
          width: 0.1,
          height: 0.72,
          ...noValue,
          halign: 'min',
        },
        styles: { TextColor: style('666666') },
      },
    ],
  },

  HomeGuestCircleValueGraph: {
    cols: 1,
    rows: 1,
    components: [
      {
        design: {
          id: 'graph',
          type: 'CircleValueComponent',
          x: 0.17,
          y: 0.07,
          width: 0.66,
          height: 0.66,
          font: 'fontbold',
        },
        runtime: { segments: 24 },
        styles: { emptyColor: style('333333'), circleColor: style('7F3300'), valueColor: style('999999') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.05, y: 0.8, width: 0.9, height: 0.11, ...title },
        runtime: { text: '::label_log_in_to_see_stats' },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  GuestHome_DisabledBar: {
    cols: 4,
    rows: 1,
    components: [
      {
        design: { id: 'victories', type: 'ImageComponent', x: 0.05, y: 0.16, width: 0.15, height: 0.42 },
        runtime: { ...image, image: 'gen_icon_victory', alpha: 0.35 },
      },
      {
        design: { id: 'battles', type: 'ImageComponent', x: 0.3, y: 0.16, width: 0.15, height: 0.42 },
        runtime: { ...image, image: 'gen_icon_fight', alpha: 0.35 },
      },
      {
        design: { id: 'hits', type: 'ImageComponent', x: 0.55, y: 0.16, width: 0.15, height: 0.42 },
        runtime: { ...image, image: 'gen_icon_target', alpha: 0.35 },
      },
      {
        design: { id: 'experience', type: 'ImageComponent', x: 0.8, y: 0.16, width: 0.15, height: 0.42 },
        runtime: { ...image, image: 'gen_icon_avgxp', alpha: 0.35 },
      },
      {
        design: { id: 'victoriesValue', type: 'TextComponent', x: 0.05, y: 0.66, width: 0.15, height: 0.2, ...noValue },
        styles: { TextColor: style('444444') },
      },
      {
        design: { id: 'battlesValue', type: 'TextComponent', x: 0.3, y: 0.66, width: 0.15, height: 0.2, ...noValue },
        styles: { TextColor: style('444444') },
      },
      {
        design: { id: 'hitsValue', type: 'TextComponent', x: 0.55, y: 0.66, width: 0.15, height: 0.2, ...noValue },
        styles: { TextColor: style('444444') },
      },
      {
        design: { id: 'experienceValue', type: 'TextComponent', x: 0.8, y: 0.66, width: 0.15, height: 0.2, ...noValue },
        styles: { TextColor: style('444444') },
      },
    ],
  },
}
