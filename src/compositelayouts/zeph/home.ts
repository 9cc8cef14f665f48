import { box } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

const line = { type: 'TextComponent', halign: 'min', valign: 'center', valueMode: 'text' } as const
const title = { ...line, font: 'roboto-medium' } as const
const caption = { ...line, font: 'roboto-regular' } as const

const centeredCaption = { ...caption, halign: 'center' } as const
const figure = { ...line, font: 'roboto-bold', halign: 'center', valueMode: 'normal' } as const
const rounded = { roundingMode: 'round', digits: 0, pctScaleValue: true } as const

/** The whole composite is the button; its arrow stands at the right. */
const arrowButton = { type: 'ButtonComponent', x: 0, y: 0, width: 1, height: 1 } as const
const arrow = { enabled: true, enabledImage: 'icon_arrow_right_02', image_x: 0.91 } as const

const white = { TextColor: style('#FFFFFF') }
const pale = { TextColor: style('#CCE5E2') }
const yellow = { TextColor: style('#FBB041') }

/** Below a section's title. */
const titleLine = {
  design: { id: 'line', type: 'DotRowComponent', x: 0, y: 0.94, width: 1, height: 0.06 },
  runtime: { rowType: 2, radius: 0.3 },
  styles: { style: style('#19A5A5') },
} as const

const titleArrow = {
  design: { id: 'image', ...arrowButton },
  runtime: { ...arrow, image_y: 0.3, image_w: 0.06, image_h: 0.4 },
} as const

const badgePlate = {
  design: { id: 'plate', type: 'ShapeComponent', x: 0, y: 0, width: 1, height: 1 },
  runtime: box,
  styles: { fillStyle: style('#13313C'), strokeStyle: style('#115159') },
} as const

/** The home screen. */
export const home: CompositeTable = {
  homeSectionTitle: {
    cols: 4,
    rows: 0.45,
    components: [
      {
        design: { id: 'title', ...title, x: 0.03, y: 0.27, width: 0.84, height: 0.47 },
        styles: white,
      },
      titleLine,
      titleArrow,
    ],
  },

  homeSectionTitle_Tablet: {
    cols: 4,
    rows: 0.28,
    components: [
      {
        design: { id: 'title', ...title, x: 0.02, y: 0.26, width: 0.86, height: 0.48 },
        styles: white,
      },
      titleLine,
      titleArrow,
    ],
  },

  homeStatBadge: {
    cols: 4,
    rows: 1.6,
    components: [
      badgePlate,
      { design: { id: 'userName', ...title, x: 0.05, y: 0.12, width: 0.82, height: 0.155 }, styles: white },
      { design: { id: 'title', ...caption, x: 0.05, y: 0.32, width: 0.82, height: 0.095 }, styles: pale },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.05, y: 0.485, width: 0.9, height: 0.03 },
        runtime: { rowType: 2, radius: 0.1 },
        styles: { style: style('#458497') },
      },
      {
        design: { id: 'statValueLeft', ...figure, x: 0.03, y: 0.6, width: 0.3, height: 0.15 },
        runtime: rounded,
        styles: yellow,
      },
      {
        design: { id: 'labelLeft', ...centeredCaption, x: 0.03, y: 0.79, width: 0.3, height: 0.08 },
        runtime: { text: '::label_battles' },
        styles: pale,
      },
      {
        design: { id: 'statValueCenter', ...figure, x: 0.35, y: 0.6, width: 0.3, height: 0.15 },
        runtime: rounded,
        styles: yellow,
      },
      {
        design: { id: 'labelCenter', ...centeredCaption, x: 0.35, y: 0.79, width: 0.3, height: 0.08 },
        runtime: { text: '::label_avg_xp' },
        styles: pale,
      },
      {
        design: { id: 'statValueRight', ...figure, x: 0.67, y: 0.6, width: 0.3, height: 0.15 },
        runtime: { ...rounded, units: '??%' },
        styles: yellow,
      },
      {
        design: { id: 'labelRight', ...centeredCaption, x: 0.67, y: 0.79, width: 0.3, height: 0.08 },
        runtime: { text: '::label_victories' },
        styles: pale,
      },
      {
        design: { id: 'statsButton', ...arrowButton },
        runtime: { ...arrow, image_y: 0.19, image_w: 0.05, image_h: 0.13 },
      },
    ],
  },

  homeStatBadge_Tablet: {
    cols: 4,
    rows: 0.95,
    components: [
      badgePlate,
      { design: { id: 'userName', ...title, x: 0.03, y: 0.12, width: 0.85, height: 0.155 }, styles: white },
      { design: { id: 'title', ...caption, x: 0.03, y: 0.32, width: 0.85, height: 0.095 }, styles: pale },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.03, y: 0.485, width: 0.94, height: 0.03 },
        runtime: { rowType: 2, radius: 0.1 },
        styles: { style: style('#458497') },
      },
      {
        design: { id: 'statValueLeftLeft', ...figure, x: 0.02, y: 0.6, width: 0.18, height: 0.15 },
        runtime: rounded,
        styles: yellow,
      },
      {
        design: { id: 'labelLeftLeft', ...centeredCaption, x: 0.02, y: 0.79, width: 0.18, height: 0.08 },
        runtime: { text: '::label_battles' },
        styles: pale,
      },
      {
        design: { id: 'statValueLeft', ...figure, x: 0.215, y: 0.6, width: 0.18, height: 0.15 },
        runtime: { ...rounded, units: '??%' },
        styles: yellow,
      },
      {
        design: { id: 'labelLeft', ...centeredCaption, x: 0.215, y: 0.79, width: 0.18, height: 0.08 },
        runtime: { text: '::label_victories' },
        styles: pale,
      },
      {
        design: { id: 'statValueCenter', ...figure, x: 0.41, y: 0.6, width: 0.18, height: 0.15 },
        runtime: rounded,
        styles: yellow,
      },
      {
        design: { id: 'labelCenter', ...centeredCaption, x: 0.41, y: 0.79, width: 0.18, height: 0.08 },
        runtime: { text: '::label_avg_xp' },
        styles: pale,
      },
      {
        design: { id: 'statValueRight', ...figure, x: 0.605, y: 0.6, width: 0.18, height: 0.15 },
        runtime: rounded,
        styles: yellow,
      },
      {
        design: { id: 'labelRight', ...centeredCaption, x: 0.605, y: 0.79, width: 0.18, height: 0.08 },
        runtime: { text: '::label_avg_damage_caused' },
        styles: pale,
      },
      {
        design: { id: 'statValueRightRight', ...figure, x: 0.8, y: 0.6, width: 0.18, height: 0.15 },
        runtime: { ...rounded, digits: 2 },
        styles: yellow,
      },
      {
        design: { id: 'labelRightRight', ...centeredCaption, x: 0.8, y: 0.79, width: 0.18, height: 0.08 },
        runtime: { text: '::label_kills_per_death' },
        styles: pale,
      },
      {
        design: { id: 'statsButton', ...arrowButton },
        runtime: { ...arrow, image_x: 0.94, image_y: 0.2, image_w: 0.03, image_h: 0.13 },
      },
    ],
  },

  NewsComponentTextOnly: {
    cols: 4,
    rows: 1.2,
    components: [
      {
        design: { id: 'NewsTitle', ...title, valign: 'max', x: 0.04, y: 0.24, width: 0.92, height: 0.16 },
        runtime: { multiline: true, maxLines: 2 },
        styles: white,
      },
      {
        design: { id: 'NewsStory', ...caption, valign: 'min', x: 0.04, y: 0.45, width: 0.92, height: 0.12 },
        runtime: { multiline: true, fitMode: 'truncate', maxLines: 2 },
        styles: pale,
      },
      { design: { id: 'NewsType', ...title, x: 0.04, y: 0.79, width: 0.5, height: 0.11 }, styles: yellow },
      {
        design: { id: 'NewsDate', ...caption, halign: 'max', x: 0.56, y: 0.79, width: 0.4, height: 0.11 },
        styles: { TextColor: style('#458497') },
      },
    ],
  },

  NewsComponentTextOnly_tablet: {
    cols: 4,
    rows: 0.7,
    components: [
      { design: { id: 'NewsTitle', ...title, x: 0.03, y: 0.13, width: 0.94, height: 0.16 }, styles: white },
      {
        design: { id: 'NewsStory', ...caption, valign: 'min', x: 0.03, y: 0.37, width: 0.94, height: 0.12 },
        runtime: { multiline: true, fitMode: 'truncate', maxLines: 2 },
        styles: pale,
      },
      { design: { id: 'NewsType', ...title, x: 0.03, y: 0.77, width: 0.5, height: 0.11 }, styles: yellow },
      {
        design: { id: 'NewsDate', ...caption, halign: 'max', x: 0.56, y: 0.77, width: 0.41, height: 0.11 },
        styles: { TextColor: style('#458497') },
      },
    ],
  },
}
