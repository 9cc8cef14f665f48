/*
 * Ties a ring of five shares to its legends through the `VehicleUsed_` styles. The ring takes its
 * colours by number, 0 to 4 for light, medium, heavy, destroyer and artillery, and both legends
 * list the classes in that order with the same style names, so a colour changed in the palette
 * changes in all three. A class moved in one place has to move in the others, or the legend would
 * name the wrong share. The ring's box is nearly square, 0.92 by 0.922 of a tile of 4 by 4, and
 * the faded tank picture sits in its middle third.
 */
import { filled, picture, twoLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, leftCaption, light } from './texts.ts'

/**
 * For the phone legend, where five columns stand 0.2 apart and picture, bar and label share a
 * centre line: in the first, 0.04 plus half of 0.12, 0.03 plus half of 0.14 and 0.004 plus half of
 * 0.192 each make 0.1. Text starts at the top of its box, so labels of one line and of two begin
 * at the same height under the bars. The boxes nearly touch, 0.196 against 0.204, so there is no
 * room to widen them.
 */
const label = { ...caption, valign: 'min' } as const
/**
 * For the tablet legend, where each class is a row of bar, picture and label, 0.185 below the
 * last: 0.067, 0.252, 0.437, 0.622 and 0.807. The light colour replaces the grey of `leftCaption`,
 * which the phone labels keep.
 */
const rowLabel = { ...leftCaption, styles: light } as const

/** How the battles are spread over the classes of vehicles, with the legends for phones and tablets. */
export const vehicleUsage = {
  /** The shares of the five classes, from light tanks to artillery. */
  vehicleUsedGraph: {
    cols: 4,
    rows: 4,
    components: {
      ring: {
        type: 'WeightedCircleComponent',
        at: [0.04, 0.039, 0.92, 0.922],
        font: 'fontbold',
        runtime: { outerCircleThickness: 0.25, showInnerCircle: true, showPercentageText: true },
        styles: {
          color0: style('VehicleUsed_LT'),
          color1: style('VehicleUsed_MT'),
          color2: style('VehicleUsed_HT'),
          color3: style('VehicleUsed_TD'),
          color4: style('VehicleUsed_SPG'),
          text0: style('CCCCCC'),
          text1: style('CCCCCC'),
          text2: style('CCCCCC'),
          text3: style('CCCCCC'),
          text4: style('CCCCCC'),
          innerCircleColor: style('444444'),
        },
      },
      picture: { ...picture('gen_infographic_tank', { alpha: 0.5 }), at: [0.33, 0.333, 0.33, 0.333] },
      /** In the place of the shares when nobody knows them. */
      notice: { ...caption, at: [0.1, 0.79, 0.8, 0.05] },
    },
  },

  vehicleUsedSmLabel: {
    cols: 4,
    rows: 1,
    components: {
      light: { ...picture('gen_tanklight'), at: [0.04, 0.09, 0.12, 0.33] },
      lightColor: { ...filled(style('VehicleUsed_LT')), at: [0.03, 0.47, 0.14, 0.04] },
      lightLabel: { ...label, at: [0.004, 0.58, 0.192, 0.16], runtime: { text: '::label_light_tanks', ...twoLines } },
      medium: { ...picture('gen_tankmedium'), at: [0.24, 0.09, 0.12, 0.33] },
      mediumColor: { ...filled(style('VehicleUsed_MT')), at: [0.23, 0.47, 0.14, 0.04] },
      mediumLabel: { ...label, at: [0.204, 0.58, 0.192, 0.16], runtime: { text: '::label_medium_tanks', ...twoLines } },
      heavy: { ...picture('gen_tankheavy'), at: [0.44, 0.09, 0.12, 0.33] },
      heavyColor: { ...filled(style('VehicleUsed_HT')), at: [0.43, 0.47, 0.14, 0.04] },
      heavyLabel: { ...label, at: [0.404, 0.58, 0.192, 0.16], runtime: { text: '::label_heavy_tanks', ...twoLines } },
      destroyer: { ...picture('gen_tankdestroyer'), at: [0.64, 0.09, 0.12, 0.33] },
      destroyerColor: { ...filled(style('VehicleUsed_TD')), at: [0.63, 0.47, 0.14, 0.04] },
      destroyerLabel: {
        ...label,
        at: [0.604, 0.58, 0.192, 0.16],
        runtime: { text: '::label_tank_destroyers', ...twoLines },
      },
      artillery: { ...picture('gen_tankspg'), at: [0.84, 0.09, 0.12, 0.33] },
      artilleryColor: { ...filled(style('VehicleUsed_SPG')), at: [0.83, 0.47, 0.14, 0.04] },
      artilleryLabel: { ...label, at: [0.804, 0.58, 0.192, 0.16], runtime: { text: '::label_artillery', ...twoLines } },
    },
  },

  vehicleUsedLrgLabel: {
    cols: 2,
    rows: 3,
    components: {
      lightColor: { ...filled(style('VehicleUsed_LT')), at: [0.04, 0.067, 0.02, 0.126] },
      light: { ...picture('gen_tanklight'), at: [0.11, 0.067, 0.21, 0.126] },
      lightLabel: { ...rowLabel, at: [0.38, 0.108, 0.58, 0.052], runtime: { text: '::label_light_tanks' } },
      mediumColor: { ...filled(style('VehicleUsed_MT')), at: [0.04, 0.252, 0.02, 0.126] },
      medium: { ...picture('gen_tankmedium'), at: [0.11, 0.252, 0.21, 0.126] },
      mediumLabel: { ...rowLabel, at: [0.38, 0.294, 0.58, 0.052], runtime: { text: '::label_medium_tanks' } },
      heavyColor: { ...filled(style('VehicleUsed_HT')), at: [0.04, 0.437, 0.02, 0.126] },
      heavy: { ...picture('gen_tankheavy'), at: [0.11, 0.437, 0.21, 0.126] },
      heavyLabel: { ...rowLabel, at: [0.38, 0.479, 0.58, 0.052], runtime: { text: '::label_heavy_tanks' } },
      destroyerColor: { ...filled(style('VehicleUsed_TD')), at: [0.04, 0.622, 0.02, 0.126] },
      destroyer: { ...picture('gen_tankdestroyer'), at: [0.11, 0.622, 0.21, 0.126] },
      destroyerLabel: { ...rowLabel, at: [0.38, 0.664, 0.58, 0.052], runtime: { text: '::label_tank_destroyers' } },
      artilleryColor: { ...filled(style('VehicleUsed_SPG')), at: [0.04, 0.807, 0.02, 0.126] },
      artillery: { ...picture('gen_tankspg'), at: [0.11, 0.807, 0.21, 0.126] },
      artilleryLabel: { ...rowLabel, at: [0.38, 0.849, 0.58, 0.052], runtime: { text: '::label_artillery' } },
    },
  },
} satisfies CompositeTable
