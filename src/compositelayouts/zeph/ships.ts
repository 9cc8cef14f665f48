/*
 * Lays out the head of a ship's page and two kinds of statistics rows, one with a fixed title and
 * an arrow, one for a label with its value. Components spread a preset first and then override it,
 * so the order of keys matters: a preset spread last would undo the `halign: 'center'` of `tier`.
 * Spreads are shallow, which is why a `runtime` that changes one key starts from `text` or `box`
 * again. `name` and `premName` take nearly the same place; the button starts with `visible:
 * false`, so the two titles don't cover each other.
 */
import { box, filled, picture, text } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { white } from './texts.ts'

/**
 * Holds no position, colour or runtime, so each use must add `at` and whatever else it needs. `as
 * const` keeps 'min' and 'center' as literal types; otherwise they would widen to plain strings
 * before `satisfies CompositeTable` checks the table.
 */
const label = { type: 'TextComponent', font: 'roboto-medium', halign: 'min', valign: 'center' } as const
/**
 * Aligned to the far edge, so a longer number grows to the left and its end stays put. `xpValue`
 * spans 0.095 to 0.311 and its icon starts at 0.318, so the last digit stands next to the icon
 * however many there are. In `zeph_StatsIdent` the label's box runs to 0.557 while the value's
 * starts at 0.514: as they are aligned to opposite edges, only long texts meet there.
 */
const value = { ...label, halign: 'max' } as const
/**
 * Used by `zeph_Stats`, where the boxes stay apart: the label ends at 0.094 + 0.524 = 0.618 and
 * the value starts at 0.625.
 */
const boldLabel = { ...label, font: 'roboto-bold' } as const
/**
 * Must come from `value`, not from `label`, to keep the alignment to the far edge.
 */
const boldValue = { ...value, font: 'roboto-bold' } as const

/** The head of a ship's page. */
export const ships = {
  shipHeader: {
    id: 's925594o3k',
    cols: 4,
    rows: 2,
    components: {
      nation: { ...picture('', { scaleMode: 'stretch' }), at: [0, 0.072, 0.835, 0.843] },
      titleBacker: { ...picture('gradbar_blue_03', { scaleMode: 'stretch' }), at: [0, 0.869, 0.97, 0.216] },
      typeBacker: { ...picture('gradbar_blue_03', { scaleMode: 'stretch' }), at: [0, 0, 0.53, 0.208] },
      image: { ...picture(''), at: [0.141, 0.191, 1, 0.699] },
      backer2: { ...picture('water_graphic', { visible: false }), at: [0, 0.809, 1, 0.309] },
      name: { ...label, at: [0.223, 0.049, 0.742, 0.12], runtime: text, styles: white },
      premName: {
        type: 'ButtonComponent',
        at: [0.223, 0.047, 0.742, 0.131],
        runtime: {
          label: '!!Ship',
          label_x: 0,
          label_y: 0,
          label_w: 1,
          label_h: 1,
          labelHalign: 'center',
          labelValign: 'center',
          labelFitMode: 'scale',
          labelMultiline: false,
          labelMaxLines: 0,
          font: 'roboto-medium',
          image: '',
          image_x: 0,
          image_y: 0,
          image_w: 1,
          image_h: 1,
          lit: false,
          litState: '0',
          enabledImage: '',
          enabledLit: false,
          enabledLitState: '0',
          enabledShadowSize: 0,
          enabled: true,
          disableBehavior: 'darken',
          value: '',
          visible: false,
        },
        styles: { textColor: style('#FFFFFF'), enabledColor: style('#FBB041') },
      },
      typeIcon: { ...picture(''), at: [0, 0, 0.148, 0.22] },
      tier: {
        ...label,
        at: [0.127, 0.055, 0.064, 0.126],
        halign: 'center',
        runtime: { ...text, valueMode: 'romanize', value: '--' },
        styles: { TextColor: style('CCCCCC') },
      },
      tierLabel: {
        ...value,
        at: [0.758, 0.236, 0.182, 0.11],
        runtime: { ...text, text: '::label_tier', visible: false },
        styles: { TextColor: style('999999') },
      },
      typeName: {
        ...label,
        at: [0.089, 0.236, 0.403, 0.11],
        runtime: { ...text, visible: false },
        styles: { TextColor: style('999999') },
      },
      mastery: { ...picture('', { visible: false }), at: [0.004, 0, 0.14, 0.648] },
      xpIcon: { ...picture('icon_freexp'), at: [0.318, 0.861, 0.072, 0.09] },
      xpValue: {
        ...value,
        at: [0.095, 0.869, 0.216, 0.08],
        valign: 'min',
        runtime: { ...text, valueMode: 'normal', value: '--' },
      },
      crImage: { ...picture('gen_icon_silver'), at: [0.672, 0.861, 0.067, 0.09] },
      crValue: {
        ...value,
        at: [0.419, 0.869, 0.247, 0.08],
        valign: 'min',
        runtime: { ...text, valueMode: 'normal', value: '--' },
      },
      hpImage: { ...picture('icon_hp', { visible: false }), at: [0.923, 0.861, 0.072, 0.08] },
      hpValue: {
        ...value,
        at: [0.741, 0.869, 0.191, 0.08],
        valign: 'min',
        runtime: { ...text, valueMode: 'normal', value: '--', visible: false },
      },
    },
  },

  zeph_Stats: {
    id: '16i638ja60v',
    cols: 4,
    rows: 0.3,
    components: {
      backer: {
        type: 'ShapeComponent',
        at: [0.025, 0, 1, 1],
        runtime: { ...box, borderTop: false, borderLeft: false, borderRight: false },
        styles: { fillStyle: style('#19A5A5'), strokeStyle: style('#094C5F') },
      },
      label: {
        ...boldLabel,
        at: [0.094, 0.36, 0.524, 0.35],
        runtime: { ...text, text: '::text_survivability' },
        styles: white,
      },
      value: {
        ...boldValue,
        at: [0.625, 0.386, 0.335, 0.35],
        runtime: { ...text, text: '::st', valueMode: 'normal' },
        styles: white,
      },
      downArrow: { ...picture('icon_arrow_down_01'), at: [0.03, 0.235, 0.075, 0.496] },
    },
  },

  zeph_StatsIdent: {
    id: 'nbtgits2dc',
    cols: 4,
    rows: 0.33,
    components: {
      backer: { ...filled(style('#001E28')), at: [0.025, 0, 1, 1] },
      label: { ...label, at: [0.057, 0.261, 0.5, 0.55], runtime: text, styles: white },
      value: { ...value, at: [0.514, 0.263, 0.452, 0.55], runtime: { ...text, text: '::st', valueMode: 'normal' } },
    },
  },
} satisfies CompositeTable
